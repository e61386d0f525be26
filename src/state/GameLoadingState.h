#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"

/// The first screen of a run: loads what every part of the game needs.
class GameLoadingState : public Istage {
public:
    Node* display() const override { return ui_; }
    void build() override;
    void afterBuild() override {}
    void destory(std::function<void()> back = {}) override;

    /// Calls one of the two, once; after a failure the screen stays and tells what failed.
    void loadGame(std::function<void()> succ, std::function<void(const std::string&)> fail);

private:
    Ref<Clip> ui_;
};
