#pragma once
#include "ui/SetBtnGroup.h"
#include <functional>

/// What the dialogs share: a dark band across the screen with an English text, a Chinese text and a row of buttons.
class DialogUI : public Container {
public:
    void setMsg(const std::string& en, const std::string& cn);
    void destory();

protected:
    DialogUI(double height, double leading, const std::vector<SettingEntry>& buttons);
    ~DialogUI() override;
    virtual void choose(const std::string& label) = 0;

private:
    Ref<BitmapFontText> enTxt_;
    Ref<TextField> cnTxt_;
    Ref<SetBtnGroup> btnGroup_;
};
