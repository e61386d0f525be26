/*
 * Runs the end of a round as a chain of steps. A knock-out goes from stillness to the banner, the
 * loser's fall, a pause and the winner; time-over goes from its banner to the pause, or to the
 * draw's banner. Steps with a length count down in render(), while ANNOUNCE is left only by the
 * banner's callback. These callbacks hold this object, so it must live until the banner has
 * finished or been cleared.
 */
#include "ui/fight/RoundEndShow.h"
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameMode.h"
#include "fighter/FighterActionState.h"
#include "state/GameState.h"
#include "ui/fight/FightUI.h"

namespace {

bool inSuperMove(const FighterMain* fighter)
{
    return fighter->actionState == FighterActionState::BISHA_ING || fighter->actionState == FighterActionState::BISHA_SUPER_ING;
}

} // namespace

RoundEndShow::RoundEndShow(FightUI& ui, const RoundResult& result, std::function<void()> finishBack)
    : ui_(ui), winner_(result.winner), loser_(result.loser), drawGame_(result.drawGame), finishBack_(std::move(finishBack))
{
    // The constructor starts the show at once, so the banner of the FightUI passed in must be
    // ready.
    if (GameCtrl::I().gameRunData.isTimerOver) showTimeOver();
    else showKO();
}

void RoundEndShow::render()
{
    if (step_ == FALL && loser_) watchLoser();
    else if (step_ == STILL && --frame_ <= 0) announceKO();
    else if (step_ == PAUSE && --frame_ <= 0) showWinner();
}

void RoundEndShow::showKO()
{
    auto& effects = EffectCtrl::I();
    auto& game = GameCtrl::I();
    // Stays off until the banner's callback, where the fight runs on.
    effects.freezeEnabled = false;
    if (loser_) {
        effects.doEffectById("hit_end", loser_->x, loser_->y);
        effects.shine(0xffffff, 0.5);
        game.gameState->cameraFocusOne(loser_->getDisplay());
    }
    game.pause();

    const FighterMain* p1 = game.gameRunData.p1FighterGroup.currentFighter;
    const FighterMain* p2 = game.gameRunData.p2FighterGroup.currentFighter;
    // Taken now, while the blow's action states still stand. announceKO() picks the sound by it
    // half a second later.
    bySuperMove_ = p1 && p2 && (inSuperMove(p1) || inSuperMove(p2));
    if (bySuperMove_) effects.BGEffect("kobg", 2);
    effects.shake(5, 0, 1);
    SoundCtrl::I().playSwcSound("snd_over_hit");
    step_ = STILL;
    frame_ = GameConfig::FPS_GAME / 2;
}

void RoundEndShow::announceKO()
{
    // Set before the banner starts, so that render() doesn't call this again in the next frame.
    step_ = ANNOUNCE;
    ui_.banner().play("ko", 0, [this] {
        EffectCtrl::I().freezeEnabled = true;
        // Only now does the fight move again, so that the loser can fall. render() then watches
        // him until he is DEAD.
        GameCtrl::I().resume();
        GameCtrl::I().gameState->cameraResume();
        step_ = FALL;
    });
    SoundCtrl::I().playSwcSound(bySuperMove_ ? "snd_ko_bs" : "snd_ko");
    ui_.fadOutQi();
}

void RoundEndShow::showTimeOver()
{
    ui_.fadOutQi();
    ui_.banner().play("timeover", 0, [this] {
        EffectCtrl::I().freezeEnabled = true;
        if (drawGame_) {
            ui_.banner().play("drawgame", 0, [this] {
                // Side 0 means that the draw leaves no single side, and no winner is shown.
                if (const int side = GameCtrl::I().gameRunData.sideLeftByDraw()) ui_.banner().showWinner(side, false);
                finishBack_();
            });
        } else {
            // Nobody falls here, so FALL is skipped and one second passes before the winner.
            step_ = PAUSE;
            frame_ = GameConfig::FPS_GAME;
        }
    });
}

void RoundEndShow::watchLoser()
{
    // Starts at 1 in the first frame of flight and then runs on, even after he has landed. The
    // slow motion is therefore asked for once.
    if (flyFrame_ > 0) {
        ++flyFrame_;
    } else if (loser_->actionState == FighterActionState::HURT_FLYING) {
        EffectCtrl::I().slowDown(2, 0);
        flyFrame_ = 1;
    }
    if (loser_->actionState != FighterActionState::DEAD) return;
    // The pause is two seconds, or one when more than two seconds have passed since the flight
    // began.
    const bool longFlight = flyFrame_ > 2 * GameConfig::FPS_GAME;
    frame_ = (longFlight ? 1 : 2) * GameConfig::FPS_GAME;
    EffectCtrl::I().slowDownResume();
    step_ = PAUSE;
}

void RoundEndShow::showWinner()
{
    step_ = OVER;
    if (!winner_) return;
    auto& game = GameCtrl::I();
    game.gameState->cameraFocusOne(winner_->getDisplay());
    // A winner without a team counts as side 1. Full hit points make the win perfect.
    ui_.banner().showWinner(winner_->team ? winner_->team->id : 1, winner_->hp >= winner_->hpMax);
    if (GameMode::isSingleMode()) ui_.showWins(winner_, game.gameRunData.getWins(winner_));
    if (finishBack_) finishBack_();
}
