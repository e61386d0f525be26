#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"
#include "platform/time/Timer.h"
#include "ui/MenuBtnGroup.h"

/// The title screen: its animation, and the menu that any key opens.
class MenuState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void afterBuild() override;
    void destory(std::function<void()> back = {}) override;

private:
    void waitForKey();
    void showMenu();

    Ref<Clip> ui_;
    Ref<MenuBtnGroup> btnGroup_;
    Timer timer_;
};
