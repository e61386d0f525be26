/*
 * Plays the opening of a round as a chain of steps that repeated calls of render move on. start1v1
 * parks the chain in Opening until the transition calls back; renderStep then does one step per
 * call and names its successor through next. Three things hold the chain up in render: the
 * announcement, a fighter in KAI_CHANG, and the frames left in holdFrame_. startNextRound leaves
 * step_ alone, so after a finished opening render waits just for the announcement.
 */
#include "ctrl/game_ctrls/GameStartCtrl.h"
#include "GameConfig.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/StateCtrl.h"
#include "data/FighterVO.h"
#include "fighter/FighterMain.h"
#include "state/GameState.h"
#include "ui/GameUI.h"

GameStartCtrl::GameStartCtrl(GameState* state) : state_(state) {}
GameStartCtrl::~GameStartCtrl() = default;

void GameStartCtrl::start1v1(FighterMain* p1, FighterMain* p2, int introTeamId)
{
    p1_ = p1;
    p2_ = p2;
    introTeamId_ = introTeamId;
    const FighterVO* const musician = (introTeamId == 1 ? p1 : p2)->data;
    SoundCtrl::I().playFightBGM(musician ? musician->id : "map");

    Step first = Step::LookAtP1;
    if (introTeamId == 1) {
        state_->cameraFocusOne(p1->getDisplay());
        first = Step::IntroOfP1;
    } else if (introTeamId == 2) {
        state_->cameraFocusOne(p2->getDisplay());
        first = Step::LookAtP2;
    }
    state_->camera()->updateNow();
    step_ = Step::Opening;
    StateCtrl::I().transOut([self = Ref<GameStartCtrl>(this), first] {
        // skip may have moved on to Done while the transition ran; the test keeps this late call
        // from starting the intros again.
        if (self->step_ == Step::Opening) self->step_ = first;
    });
}

void GameStartCtrl::startNextRound()
{
    StateCtrl::I().transOut();
    announce();
}

void GameStartCtrl::announce()
{
    uiPlaying_ = true;
    state_->gameUI()->getUI()->showStart([self = Ref<GameStartCtrl>(this)] { self->uiPlaying_ = false; });
}

bool GameStartCtrl::render()
{
    if (uiPlaying_) return false;
    // Tested before the countdown, so the pause set after an intro does not run while a fighter is
    // in KAI_CHANG.
    for (const FighterMain* fighter : {p1_.get(), p2_.get()})
        if (fighter && fighter->actionState == FighterActionState::KAI_CHANG) return false;
    if (holdFrame_ > 0) {
        --holdFrame_;
        return false;
    }
    if (step_ == Step::Done) return true;
    renderStep();
    return false;
}

void GameStartCtrl::renderStep()
{
    switch (step_) {
    case Step::LookAtP1:
        if (introTeamId_ == 2) return next(Step::LookAtP2);
        state_->cameraFocusOne(p1_->getDisplay());
        return next(Step::IntroOfP1, 0.5);
    case Step::IntroOfP1:
        p1_->sayIntro();
        return next(Step::LookAtP2, 0.3);
    case Step::LookAtP2:
        if (introTeamId_ == 1) return next(Step::LookAtBoth);
        state_->cameraFocusOne(p2_->getDisplay());
        return next(Step::IntroOfP2, 0.5);
    case Step::IntroOfP2:
        p2_->sayIntro();
        return next(Step::LookAtBoth, 0.3);
    case Step::LookAtBoth:
        state_->cameraResume();
        return next(Step::Announce, 0.1);
    case Step::Announce:
        announce();
        return next(Step::Done);
    case Step::Opening:
    case Step::Done: break;
    }
}

void GameStartCtrl::next(Step step, double seconds)
{
    step_ = step;
    // At 60 frames a second 0.5 gives 30 calls of render that return false; a fraction of a frame
    // is cut off.
    holdFrame_ = int(seconds * GameConfig::FPS_GAME);
}

void GameStartCtrl::skip()
{
    // Relies on the order of Step: Announce and Done come last, and from there on the call does
    // nothing.
    if (step_ >= Step::Announce) return;
    StateCtrl::I().quickTrans();
    state_->cameraResume();
    state_->gameUI()->fadIn();
    p1_->idle();
    p2_->idle();
    next(Step::Done, 0.5);
}
