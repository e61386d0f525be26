#pragma once
#include "interfaces/IInnerSetUI.h"
#include "pel/stage/Istage.h"
#include "ui/SetBtnGroup.h"

class KeyConfigVO;

/// The settings: rows that change them at once, pages for the keys, and APPLY, which keeps them.
class SettingState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

    void goInnerSetPage(Ref<IInnerSetUI> innerUI);

private:
    void choose(const std::string& label);
    void goKeySet(KeyConfigVO& keys);
    void backToRows();
    void closeInnerPage();
    void apply();

    Ref<Clip> ui_;
    Ref<SetBtnGroup> btnGroup_;
    Ref<IInnerSetUI> innerSetUI_;
};
