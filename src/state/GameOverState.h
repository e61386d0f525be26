#pragma once
#include "fighter/FighterMain.h"
#include "pel/stage/Istage.h"

/// After a lost arcade fight: the question whether to go on, and the end of the game.
class GameOverState : public Istage {
public:
    GameOverState();

    // One of these before the screen is shown
    void showContinue();
    void showGameOver();

    Container* display() override { return ui_; }
    void build() override {}
    void afterBuild() override;
    void destory(std::function<void()> back = {}) override;

private:
    /// Plays from a label to the end of its sequence.
    void play(const char* label, void (GameOverState::*then)());
    void showFighter();
    void showScore();
    void offerContinue();
    void offerBack();
    /// Lets the player choose among buttons, with the arrow beside the first.
    void offer(std::vector<std::string> buttons);
    void point(const std::string& button);
    void render();
    void choose();
    void goOn();

    Ref<Clip> ui_, arrow_;
    std::vector<std::string> buttons_;          ///< to choose from now, left to right
    std::string selected_;
    Ref<FighterMain> fighter_;
};
