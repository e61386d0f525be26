#pragma once
#include "pel/display/BitmapFontText.h"
#include "platform/display/Clip.h"

/// Asks for the next key. Hidden at first.
class SetBtnDialog {
public:
    SetBtnDialog();

    Clip* ui() const { return ui_; }
    void show(const std::string& name, const std::string& cn);
    void hide() { ui_->visible = false; }
    bool isShow() const { return ui_->visible; }

private:
    Ref<Clip> ui_;
    Ref<BitmapFontText> keyNameTxt_;
};
