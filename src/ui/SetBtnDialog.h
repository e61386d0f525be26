#pragma once
#include "platform/display/Clip.h"
#include <string>

class BitmapFontText;

/// Asks for the next key.
class SetBtnDialog : public RefCounted {
public:
    SetBtnDialog();

    Clip* ui() const { return ui_; }
    void show(const std::string& name, const std::string& cn);
    void hide();
    bool isShow() const { return ui_->visible; }

private:
    Ref<Clip> ui_;
    Ref<BitmapFontText> keyNameTxt_;
};
