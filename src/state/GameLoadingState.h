#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"

/// The first screen of a run: loads what every part of the game needs.
class GameLoadingState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> = {}) override {}

    /// Calls one of the two, once. After a failure the screen stays and tells what failed.
    void loadGame(std::function<void()> succ, std::function<void(const std::string&)> fail = {});

private:
    void loadConfig();
    void loadAssets();
    void show(const std::string& message, double fraction = 0);
    void stopAt(const std::string& failure, const std::string& error);

    Ref<Clip> ui_;
    std::function<void()> initBack_;
    std::function<void(const std::string&)> initFail_;
};
