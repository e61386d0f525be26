/*
 * Runs the screen after a lost fight as a chain of clip sequences. `play` starts a labelled
 * sequence and names the method to call when it completes; that method offers buttons, starts the
 * next sequence or leaves the screen. `render`, registered in `afterBuild`, does nothing while
 * `buttons_` is empty, so a choice counts only after `offer` has filled it. The fighter shown
 * comes from the match data, where `destory` clears it again.
 */
#include "state/GameOverState.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/GameLogic.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/StateCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameData.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "platform/core/Guard.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"
#include "utils/hostMessage.h"

GameOverState::GameOverState() : ui_(ResUtils::I().createDisplayObject(ResUtils::gameover, "stg_gameover_mc"))
{
    StateCtrl::I().clearTrans();
    ui_->gotoAndStop(1);
    arrow_ = ResUtils::I().createDisplayObject(ResUtils::common_ui, "select_arrow_mc");
}

void GameOverState::afterBuild()
{
    GameRender::add(this, [this] { render(); });
    hostMessage("show_continue");
}

void GameOverState::destory(std::function<void()>)
{
    GameRender::remove(this);
    ui_->complete.clear();
    if (fighter_) fighter_->getDisplay()->removeFromParent();
    fighter_ = nullptr;
    GameCtrl::I().gameRunData.continueLoser = nullptr;
    GameCtrl::I().destory();
}

// Buttons, arrow and the former handler go first: nothing can be chosen while the sequence runs,
// and its end calls `then` alone.
void GameOverState::play(const char* label, void (GameOverState::*then)())
{
    buttons_.clear();
    arrow_->removeFromParent();
    ui_->complete.clear();
    ui_->complete.add(this, [this, then] { (this->*then)(); });
    ui_->gotoAndPlay(label);
}

void GameOverState::showContinue()
{
    play("continue", &GameOverState::offerContinue);
    guarded("GameOverState", [this] { showFighter(); });
    SoundCtrl::I().BGM(AssetManager::I().getSound("continue"));
}

void GameOverState::showGameOver()
{
    play("gameover", &GameOverState::offerBack);
    SoundCtrl::I().playSwcSound("snd_gameover");
    SoundCtrl::I().BGM(nullptr);
    showScore();
}

void GameOverState::showFighter()
{
    fighter_ = GameCtrl::I().gameRunData.continueLoser;
    // Without a loser the question is asked all the same, over an empty place; `choose` therefore
    // tests `fighter_` too.
    if (!fighter_) return;
    fighter_->setScale(3);
    fighter_->x = fighter_->y = 0;
    fighter_->setVelocity();
    fighter_->setVec2();
    fighter_->renderSelf();
    fighter_->lose();
    ui_->child<Container>("ct_char")->add(fighter_->getDisplay());
}

void GameOverState::showScore()
{
    auto score = UIUtils::fontText("SCORE " + std::to_string(GameData::I().score));
    // Centres the text on the origin of "ct_score": a width of 200 gives x = -100.
    score->x = -score->width() / 2;
    ui_->child<Container>("ct_score")->add(score);
}

void GameOverState::offerContinue() { offer({"btn_yes", "btn_no"}); }

void GameOverState::offerBack()
{
    // Sent when the "gameover" sequence has ended, not when it starts.
    GameEvent::dispatchEvent(GameEvent::GAME_OVER);
    offer({"btn_back"});
}

void GameOverState::offer(std::vector<std::string> buttons)
{
    buttons_ = std::move(buttons);
    ui_->add(arrow_);
    point(buttons_[0]);
    GameInputer::enabled = true;
    GameInputer::clearInput();                          // a blow that he still holds is no answer
}

void GameOverState::point(const std::string& button)
{
    selected_ = button;
    const Node* place = ui_->child(button);
    arrow_->x = place->x;
    arrow_->y = place->y;
    SoundCtrl::I().sndSelect();
}

void GameOverState::render()
{
    if (buttons_.empty()) return;
    // With "btn_yes" and "btn_no", left points at the first and right at the second. A lone
    // "btn_back" is already selected and needs no pointing.
    if (buttons_.size() > 1) {
        if (GameInputer::left(GameInputType::MENU, 1)) point(buttons_.front());
        if (GameInputer::right(GameInputType::MENU, 1)) point(buttons_.back());
    }
    const bool back = GameInputer::back(1);                         // to the last button, which leaves, and then out
    // From "btn_yes" the first press of back only moves the arrow to "btn_no", and the next one
    // chooses it. With "btn_back" alone the first press chooses.
    if (back && selected_ != buttons_.back()) return point(buttons_.back());
    if (!back && !GameInputer::select(GameInputType::MENU, 1)) return;
    // Choosing may replace this screen, so this reference keeps the object alive until the method
    // returns.
    const Ref<GameOverState> keep(this);
    choose();
    SoundCtrl::I().sndConfrim();
}

void GameOverState::choose()
{
    if (selected_ == "btn_yes") {
        play("continue_yes", &GameOverState::goOn);
        if (fighter_) fighter_->idle();
    } else if (selected_ == "btn_no") {
        // "No" goes through two sequences: "continue_no", then "gameover", whose end offers
        // "btn_back".
        play("continue_no", &GameOverState::showGameOver);
    } else {
        MainGame::I().goLogo();
    }
}

void GameOverState::goOn()
{
    GameLogic::loseScoreByContinue();
    MainGame::I().goSelect();
}
