#pragma once
#include "interfaces/IInnerSetUI.h"
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"
#include "ui/SetBtnGroup.h"

/// The settings: rows that change them at once, pages for the keys, and APPLY, which keeps them.
class SettingState : public Istage {
public:
    Node* display() const override { return ui_; }
    void build() override;
    void afterBuild() override {}
    void destory(std::function<void()> back = {}) override;

    void goInnerSetPage(Ref<IInnerSetUI> innerUI);

private:
    void onSelect(const std::string& label);
    void backToRows();
    void closeInnerPage();

    Ref<Clip> ui_;
    Ref<SetBtnGroup> btnGroup_;
    Ref<IInnerSetUI> innerSetUI_;
};
