#include "fighter/FighterAction.h"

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
    for (std::string* slot : {&touchFloor, &hitTarget, &hitTargetChecker, &unHolding, &moveLeft, &moveRight, &defense, &jump, &jumpQuick,
             &jumpDown, &dash, &dashBack, &attack, &skill1, &skill2, &zhao1, &zhao2, &zhao3, &catch1, &catch2, &bisha, &bishaUP,
             &bishaSUPER, &hurtAction, &drevai, &attackAIR, &skillAIR, &bishaAIR})
        slot->clear();
    unHoldingChecker = nullptr;
    bishaQi = bishaUPQi = bishaAIRQi = 100;
    bishaSUPERQi = 300;
    airMove = false;
}
