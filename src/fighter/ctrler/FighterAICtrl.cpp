/*
 * Builds the decision logic from level and fighter, runs it each animation tick, and drops it on
 * teardown.
 */
#include "fighter/ctrler/FighterAICtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"

void FighterAICtrl::initlize() { logic_ = std::make_unique<FighterAILogic>(AILevel, fighter); }
void FighterAICtrl::renderAnimate() { logic_->render(); }
bool FighterAICtrl::enabled() { return GameCtrl::I().actionEnable; }

void FighterAICtrl::destory()
{
    fighter = nullptr;
    logic_ = nullptr;
}
