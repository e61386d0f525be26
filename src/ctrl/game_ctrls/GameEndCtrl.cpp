/*
 * Plays the ending of a round as a chain of steps, one `render` call a frame, until that returns
 * true and `GameCtrl` moves on. `holdFrame_` delays whichever step comes next, and callbacks from
 * the interface and the transition move the chain along. Without a winner it is a draw, which
 * skips the pose and often the transition.
 */
#include "ctrl/game_ctrls/GameEndCtrl.h"
#include "GameConfig.h"
#include "ctrl/StateCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameMode.h"
#include "fighter/FighterMain.h"
#include "interfaces/IGameUI.h"

namespace {
/// Who has won keeps on fighting where teams or survivors fight: the faster he was, the more hit points he gets back.
double survivalBonus(const FighterMain& winner)
{
    const GameRunDataVO& data = GameCtrl::I().gameRunData;
    // With `hpMax` 1000 and half the time left this gives 100; below a quarter the floor of 50
    // takes over. Without a clock the full 200 is given.
    const double timeLeft = data.gameTime == -1 ? 1 : double(data.gameTime) / data.gameTimeMax;
    return std::max(int(int(winner.hpMax * 0.2) * timeLeft), int(winner.hpMax * 0.05));
}
}

GameEndCtrl::~GameEndCtrl() = default;

void GameEndCtrl::initlize(FighterMain* winner, FighterMain* loser)
{
    winner_ = winner;
    loser_ = loser;
    GameCtrl::I().gameRunData.setAllowLoseHP(false);
}

void GameEndCtrl::drawGame() { GameCtrl::I().gameRunData.setAllowLoseHP(false); }

bool GameEndCtrl::render()
{
    if (holdFrame_ > 0) {
        --holdFrame_;
        return false;
    }
    switch (step_) {
    case Step::Show: show(); return false;
    case Step::Pose:
        if (winner_) {
            poseWinner();
            return false;
        }
        // In a team fight a side left over means that this draw settles the match, so it is held
        // and covered like a win.
        if (GameCtrl::I().gameRunData.sideLeftByDraw()) {
            holdResult();
            return false;
        }
        GameCtrl::I().ui()->clearStartAndEnd();                        // a draw ends here
        return true;
    case Step::Cover: cover(); return false;
    case Step::Covering: return false;
    case Step::Done:
        GameCtrl::I().ui()->clearStartAndEnd();
        GameCtrl::I().ui()->fadOut(false);
        return true;
    }
    return true;
}

void GameEndCtrl::show()
{
    step_ = Step::Pose;
    // Set before `showEnd`, so that a callback that comes at once is not overwritten.
    holdFrame_ = 10 * GameConfig::FPS_GAME;             // at most: the show calls when it is over
    GameCtrl::I().ui()->showEnd([self = Ref<GameEndCtrl>(this)] { self->holdFrame_ = 0; }, {winner_, loser_, !winner_});
}

void GameEndCtrl::poseWinner()
{
    const bool inSuper =
        !FighterActionState::isAllowWinState(winner_->actionState) || !FighterActionState::isAllowWinState(loser_->actionState);
    // Called anew each frame until both waits are over; the landing count starts only after this
    // one.
    if (inSuper && ++superFrame_ < 10 * GameConfig::FPS_GAME) return;              // one may lie in wait for ever
    const bool onHisFeet = !winner_->isInAir && !FighterActionState::isHurting(winner_->actionState);
    if (!onHisFeet && ++landingFrame_ < 3 * GameConfig::FPS_GAME) return;          // one who flies may never come down
    winner_->win();
    if (GameMode::isTeamMode() || GameMode::currentMode == GameMode::SURVIVOR) winner_->hp += survivalBonus(*winner_);
    // Taken after the bonus, since `startNextRound` restores the winner's hit points from it in
    // team fights.
    GameCtrl::I().gameRunData.lastWinnerHp = int(winner_->hp);
    holdResult();
}

void GameEndCtrl::holdResult()
{
    step_ = Step::Cover;
    holdFrame_ = 3 * GameConfig::FPS_GAME;
}

void GameEndCtrl::cover()
{
    winner_ = loser_ = nullptr;
    // Set before `transIn`: set afterwards, it could overwrite `Done` and the ending would never
    // finish.
    step_ = Step::Covering;
    StateCtrl::I().transIn([self = Ref<GameEndCtrl>(this)] { self->step_ = Step::Done; });
}

void GameEndCtrl::skip()
{
    // Earlier steps ignore the key; only the hold before the transition is cut.
    if (step_ == Step::Cover) holdFrame_ = 0;
}
