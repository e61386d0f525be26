#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"
#include "platform/time/Timer.h"

/// An animated lesson with the first player's keys; then the select screen.
class HowToPlayState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

private:
    void showKeys();
    void render();

    Ref<Clip> ui_;
    Timer keyTimer_;
};
