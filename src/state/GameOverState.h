#pragma once
#include "fighter/FighterMain.h"
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"

/// After a lost arcade fight: the question whether to go on, or the end of the game.
class GameOverState : public Istage {
public:
    GameOverState();

    /// One of these before the screen is shown.
    void showContinue();
    void showGameOver();

    Node* display() const override { return ui_; }
    void build() override {}
    void afterBuild() override;
    void destory(std::function<void()> back = {}) override;

private:
    void playThen(const char* label, void (GameOverState::*then)());
    void showFighter();
    void showScore();
    void offerContinue();
    void offerBack();
    void offer(const std::string& button);
    void removeArrow();
    void choose(const std::string& button);
    void render();
    void select();
    void continueGame();

    Ref<Clip> ui_;
    Ref<Node> arrow_;
    std::string selected_;
    bool keyEnabled_ = false;
    Ref<FighterMain> fighter_;
};
