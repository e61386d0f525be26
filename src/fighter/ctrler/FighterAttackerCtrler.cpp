/*
 * Forwards an attacker's script commands to its FighterAttacker. Only a plain pointer is kept, so
 * the attacker must stay alive for as long as commands arrive.
 */
#include "fighter/ctrler/FighterAttackerCtrler.h"
#include "fighter/FighterAttacker.h"

FighterAttackerCtrler::FighterAttackerCtrler(FighterAttacker* attacker) : OwnedSpriteCtrler(attacker), attacker_(attacker) {}

void FighterAttackerCtrler::moveToTarget(std::optional<double> offsetX, std::optional<double> offsetY)
{
    attacker_->moveToTarget(offsetX, offsetY);
}

void FighterAttackerCtrler::stopFollowTarget() { attacker_->stopFollowTarget(); }
void FighterAttackerCtrler::setCrossMap(bool v) { attacker_->isAllowCrossX = attacker_->isAllowCrossBottom = v; }
