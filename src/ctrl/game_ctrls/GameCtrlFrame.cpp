// The match's frame: what runs when, the clock, pause, freeze and slow motion.
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "ctrl/game_ctrls/GameEndCtrl.h"
#include "ctrl/game_ctrls/GameMainLogicCtrler.h"
#include "ctrl/game_ctrls/GameStartCtrl.h"
#include "ctrl/game_ctrls/TrainingCtrler.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "interfaces/IGameUI.h"
#include "platform/display/Stage.h"
#include "state/GameState.h"
#include "utils/hostMessage.h"

// The pause keys are read before the pause check, so a press takes effect in this same frame. The
// player's pause leaves only the clips and the shine running; with `isRenderGame_` off, frames are
// still counted and effects and the game state still run.
void GameCtrl::render()
{
    if (clipTicks_.next()) playClips(*gameState->display());
    renderPause();
    if (isPauseGame_) return EffectCtrl::I().renderShine();
    ++gameRunData.frames;
    EffectCtrl::I().render();
    gameState->render();
    if (isRenderGame_) renderMatch();
    // `renderMatch` can finish the fight, after which there may be no state left to place.
    if (!gameState) return;
    gameState->keepInView();
    gameState->placeScenery();
    EffectCtrl::I().follow();
}

void GameCtrl::renderMatch()
{
    // The tick is announced before the pass below, which uses it up. The clock counts the same
    // ticks, so slow motion slows it too.
    if (animateTicks_.next()) {
        mainLogicCtrl_->renderAnimate();
        if (actionEnable && !startCtrl_ && !endCtrl_) renderGameTime();
    }
    mainLogicCtrl_->render(!startCtrl_);                // what one round has left strikes nobody before the next begins
    renderSequences();
    if (trainingCtrl_) trainingCtrl_->render();
}

void GameCtrl::renderPause()
{
    const bool back = GameInputer::back(1);
    // One branch a frame: the press that resumes cannot pause again at once.
    if (isPauseGame_) {
        if (back) resume(true);
    } else if (startCtrl_ || endCtrl_) {
        if (!back && !GameInputer::select(GameInputType::MENU, 1)) return;
        if (startCtrl_) startCtrl_->skip();
        if (endCtrl_) endCtrl_->skip();
    } else if (back) {
        pause(true);
    }
}

void GameCtrl::setAnimateRate(double ticksASecond) { animateTicks_ = TickCounter(GameConfig::FPS_GAME, ticksASecond); }

void GameCtrl::renderGameTime()
{
    if (gameRunData.gameTimeMax == -1 || ++renderTimeFrame_ <= GameConfig::FPS_ANIMATE) return;
    renderTimeFrame_ = 0;
    if (--gameRunData.gameTime <= 0) timeover();
}

void GameCtrl::renderSequences()
{
    // The opening comes first, so one that `runNext` creates below is first run in the next frame.
    // Its end allows the loss of hit points again, which an ending forbids.
    if (startCtrl_) {
        actionEnable = false;
        if (startCtrl_->render()) {
            startCtrl_ = nullptr;
            actionEnable = true;
            gameRunData.setAllowLoseHP(true);
        }
    }
    if (endCtrl_ && endCtrl_->render()) {
        endCtrl_ = nullptr;
        runNext();                                      // may leave the fight
    }
}

void GameCtrl::pause(bool pauseUI)
{
    // Flags, not counters: one resume undoes any number of pauses of its kind.
    if (!gameRunning_) return;
    if (pauseUI) {
        GameEvent::dispatchEvent(GameEvent::PAUSE_GAME);
        isPauseGame_ = true;
        if (ui()) ui()->pause();
        hostMessage("game_pause");
    } else {
        isRenderGame_ = false;
    }
}

void GameCtrl::resume(bool resumeUI)
{
    if (!gameRunning_) return;
    if (resumeUI) {
        GameEvent::dispatchEvent(GameEvent::RESUME_GAME);
        isPauseGame_ = false;
        if (ui()) ui()->resume();
        hostMessage("game_resume");
    } else {
        isRenderGame_ = true;
    }
}

// A rate of 2 halves the animation ticks and the speed and doubles the camera's `tweenSpd`. All
// are worked out from fixed defaults, so a later call replaces an earlier one.
void GameCtrl::slow(double rate)
{
    setAnimateRate(GameConfig::FPS_ANIMATE / rate);
    const double speed = GameConfig::SPEED_PLUS_DEFAULT() / rate;
    if (mainLogicCtrl_) mainLogicCtrl_->setSpeedPlus(speed);
    if (gameState && gameState->camera()) gameState->camera()->tweenSpd = int(GameConfig::CAMERA_TWEEN_SPD / speed);
}

void GameCtrl::slowResume() { slow(1); }

void GameCtrl::setRenderHit(bool v)
{
    if (mainLogicCtrl_) mainLogicCtrl_->renderHit = v;
}
