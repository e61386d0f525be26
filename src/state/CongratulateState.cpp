/*
 * Runs the closing screen in two parts. build plays the banner, whose completion calls showScore;
 * that lays picture, score and button below one another and starts render on the frame. render
 * scrolls them up, brings in the background and finally switches on the button's keys.
 */
#include "state/CongratulateState.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/StateCtrl.h"
#include "data/GameData.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"

void CongratulateState::build()
{
    StateCtrl::I().clearTrans();                // it would shine through
    ui_ = makeRef<Container>();
    bg_ = ResUtils::I().createBitmapData(ResUtils::common_ui, "cover_bgimg", GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y);
    // render adds 0.005 a frame, so it takes 200 frames to reach 0 and as many again to reach 1,
    // unless the scroll ends first.
    bg_->alpha = -1;
    ui_->add(bg_);
    innerUI_ = makeRef<Container>();
    ui_->add(innerUI_);

    auto banner = ResUtils::I().createDisplayObject(ResUtils::common_ui, "mc_congratulations");
    innerUI_->add(banner);
    banner->complete.add(this, [this] { showScore(); });
    banner->gotoAndPlay(2);
    SoundCtrl::I().BGM("assets/bgm/congratulation.mp3");
}

void CongratulateState::showScore()
{
    auto picture = ResUtils::I().createDisplayObject(ResUtils::common_ui, "mc_win_all");
    // One screen height down, so the picture scrolls in from below.
    picture->y = GameConfig::GAME_SIZE.y;
    innerUI_->add(picture);

    auto score = UIUtils::fontText("FINAL SCORE " + std::to_string(GameData::I().score));
    UIUtils::centre(score);
    score->y = picture->y + picture->height() + 100;
    innerUI_->add(score);
    // At the end innerUI_ stands at about -exitY_, which leaves the score about 320 pixels below
    // the top.
    exitY_ = score->y - 320;

    btnGroup_ = makeRef<SetBtnGroup>();
    btnGroup_->setBtnData({{"BACK", "返回"}});
    btnGroup_->keyEnable = false;
    btnGroup_->selected.add(this, [](const std::string&) { MainGame::I().goLogo(); });
    btnGroup_->x = 230;
    btnGroup_->y = score->y + score->height() + 100;
    innerUI_->add(btnGroup_);

    GameRender::add(this, [this] { render(); });
    GameEvent::dispatchEvent(GameEvent::GAME_PASS_ALL);
}

void CongratulateState::render()
{
    if (GameInputer::back(1)) {
        // Jumps to the limit; the step of 1 below then crosses it, so the scroll ends in this same
        // frame.
        innerUI_->y = -exitY_;
        SoundCtrl::I().sndSelect();
    }
    innerUI_->y -= 1;
    bg_->alpha += 0.005;
    if (innerUI_->y >= -exitY_) return;
    GameRender::remove(this);
    bg_->alpha = 1;
    btnGroup_->keyEnable = true;
}

void CongratulateState::destory(std::function<void()>)
{
    // The screen may be left while it still scrolls, before render has removed itself.
    GameRender::remove(this);
    // The group exists only once showScore has run.
    if (btnGroup_) btnGroup_->destory();
}
