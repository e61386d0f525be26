/*
 * Declares the credits screen: build fills ui_, which display hands out, and destory ends the
 * button group.
 */
#pragma once
#include "pel/stage/Istage.h"
#include "ui/SetBtnGroup.h"

/// Who made the game.
class CreditsState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

private:
    Ref<Container> ui_;
    Ref<SetBtnGroup> btnGroup_;
};
