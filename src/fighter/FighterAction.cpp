/*
 * Resets a fighter's command slots and flags and runs his cooldowns down. clear() joins both
 * resets but leaves the cooldowns, airHitTimes and jumpTimes as they are. Cooldowns go from
 * setCD() through render() to CDOK(), and an id with no entry counts as ready.
 */
#include "fighter/FighterAction.h"
#include "platform/core/Log.h"

void FighterAction::clear()
{
    clearState();
    clearAction();
}

void FighterAction::clearState()
{
    isMoving = isJumping = isDefensing = isDashing = isDashingBack = false;
    isHurting = isHurtFlying = isDefenseHiting = touchFloorBreakAct = isFlying = false;
}

void FighterAction::clearAction()
{
    for (std::string* slot : {&touchFloor, &hitTarget, &hitTargetChecker, &unHolding, &moveLeft, &moveRight, &defense, &jump,
             &jumpQuick, &jumpDown, &dash, &dashBack, &attack, &skill1, &skill2, &zhao1, &zhao2, &zhao3, &catch1, &catch2, &bisha,
             &bishaUP, &bishaSUPER, &hurtAction, &drevai, &attackAIR, &skillAIR, &bishaAIR})
        slot->clear();
    unHoldingChecker = nullptr;
    bishaQi = bishaUPQi = bishaAIRQi = GameConfig::QI_BISHA;
    bishaSUPERQi = GameConfig::QI_BISHA_SUPER;
    airMove = false;
}

void FighterAction::render()
{
    for (auto& [id, frames] : cooldowns_) --frames;
    std::erase_if(cooldowns_, [](const auto& cooldown) { return cooldown.second <= 0; });
}

void FighterAction::setCD(const std::string& id, double time)
{
    // Fractions round up in effect: a stored 2.5 goes to 1.5, 0.5 and -0.5, so the third render()
    // drops it. Setting an id again restarts its wait.
    cooldowns_[id] = time / GameConfig::FPS_GAME;
    trace(std::to_string(cooldowns_[id]));
}

bool FighterAction::CDOK(const std::string& id) const
{
    const auto found = cooldowns_.find(id);
    return found == cooldowns_.end() || found->second == 0;
}
