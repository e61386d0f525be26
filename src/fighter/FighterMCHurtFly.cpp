/*
 * Runs the knock-down as a state machine that renderHurtFly() advances once a tick. playHurtFly()
 * starts in Flying; touching the floor leads to Landed, and land() then chooses Lying for a heavy
 * blow or Bouncing, which ends in Lying. From there he gets up or stays down dead. playHurtDown()
 * skips the flight and reaches Lying through a delayed call. The poses hold still while
 * curFrameCount_ times them, so each goFrame() also restarts that clock.
 */
#include "GameConfig.h"
#include "fighter/FighterMC.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/events/FighterEventDispatcher.h"
#include <algorithm>

// The knock-down: a chain of poses timed in ticks

void FighterMC::playHurtFly(double hitx, double hity, bool showBeHit)
{
    // He turns to face where the blow came from: pushed right, he looks left. A push of 0 keeps
    // his facing.
    if (hitx != 0) fighter_->setDirect(hitx > 0 ? -1 : 1);
    if (showBeHit) goFrame("被打", false, 0, {.delay = 1, .name = "击飞", .isPlay = false});
    else goFrame("击飞", false);

    isHeavyDownAttack_ = hity > GameConfig::HIT_DOWN_BY_HITY;
    // A blow that starts on the floor finds isInAir still false, so without this wait he would
    // count as landed at once. A heavy blow drives him down and needs none.
    hurtFlyFrame_ = isHeavyDownAttack_ ? 0 : GameConfig::HURT_JUMP_FRAME;
    hurtFlyState_ = HurtFly::Flying;
    hurtYMin_ = fighter_->y;
    hity_ = hity;
    fighter_->setVelocity(hitx, hity);
    fighter_->setDamping(GameConfig::HURT_FLY_DAMPING_X, GameConfig::HURT_FLY_DAMPING_Y);
}

void FighterMC::playHurtDown()
{
    FighterEffectCtrl& effect = *fighter_->getCtrler()->getEffectCtrl();
    // Until this call runs, hurtFlyState_ is left as it was. Another goFrame() before then
    // replaces the pending wait, and he would not lie down by it.
    goFrame("击飞_弹", false, 0, {.delay = 2, .call = [this] {
        lieDown(GameConfig::HIT_DOWN_FRAME);
        mcCtrler_->touchFloor();
    }});
    mcCtrler_->getAction().isHurtFlying = true;
    effect.shake(0, 2);
    effect.hitFloor(1);
    fighter_->setDamping(GameConfig::HIT_FLOOR_DAMPING_X, 0);
}

void FighterMC::lieDown(int ticks)
{
    hurtDownFrame_ = ticks;
    hurtFlyState_ = HurtFly::Lying;
    goFrame("击飞_倒", false);
    fighter_->actionState = FighterActionState::HURT_DOWN;
    FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::HURT_DOWN);
}

void FighterMC::renderHurtFly()
{
    switch (hurtFlyState_) {
    case HurtFly::None: break;
    case HurtFly::Flying: renderFlying(); break;
    case HurtFly::Landed:
        // The jump to the landing pose leaves the count at 1 after its own tick, so land() follows
        // two ticks after the jump.
        if (curFrameCount_ >= 2) land();
        break;
    case HurtFly::Bouncing:
        // The count also gives the bounce time to lift him, as isInAir may still be false just
        // after the upward speed is set.
        if (curFrameCount_ < 2 || fighter_->isInAir) break;
        lieDown(GameConfig::HIT_DOWN_FRAME);
        fighter_->setDamping(GameConfig::HIT_FLOOR_DAMPING_X, 0);
        fighter_->getCtrler()->getEffectCtrl()->shake(0, 1);
        fighter_->getCtrler()->getEffectCtrl()->hitFloor(1);
        break;
    case HurtFly::Lying:
        // Tested before the countdown, so a dead fighter never gets up. With the state at None,
        // this pose stays until something else jumps.
        if (!fighter_->isAlive) {
            hurtFlyState_ = HurtFly::None;
            fighter_->actionState = FighterActionState::DEAD;
            fighter_->isAllowBeHit = false;             // what is left of the winner's move would lift him again
        } else if (--hurtDownFrame_ <= 0) {
            hurtFlyState_ = HurtFly::None;
            goFrame("击飞_起");
        }
        break;
    }
}

void FighterMC::renderFlying()
{
    // The countdown stands first so that it runs on every tick of the flight, in the air or not.
    if (--hurtFlyFrame_ <= 0 && !fighter_->isInAir) {
        hurtFlyState_ = HurtFly::Landed;
        goFrame("击飞_落");
    }
    hurtYMin_ = std::min(hurtYMin_, fighter_->y);
}

void FighterMC::land()
{
    FighterEffectCtrl& effect = *fighter_->getCtrler()->getEffectCtrl();
    // y grows downwards, so the highest point is the smallest y: a peak at 100 and a floor at 350
    // give 250.
    const double height = fighter_->y - hurtYMin_;
    if (isHeavyDownAttack_) {
        lieDown(GameConfig::HIT_DOWN_FRAME_HEAVY);
        fighter_->setDamping(GameConfig::HIT_FLOOR_DAMPING_X_HEAVY, 0);
        // Both the fall and the blow count: a height of 50 with hity_ 10 would give 2 * 2 = 4,
        // within the limits of 2 and 5.
        effect.shake(0, std::clamp(height / 25 * (1 + 0.1 * hity_), 2.0, 5.0));
        effect.hitFloor(2);
    } else {
        hurtFlyState_ = HurtFly::Bouncing;
        goFrame("击飞_弹", false);
        // Negative is upwards. A fall of 250 gives a speed of 10 before the limits apply.
        fighter_->setVecY(-std::clamp(height / 25, GameConfig::HIT_FLOOR_TAN_Y_MIN, GameConfig::HIT_FLOOR_TAN_Y_MAX));
        if (fighter_->getDampingY() <= 0)               // lost to a grab on the way: the fighter would never come down
            fighter_->setDamping(GameConfig::HURT_FLY_DAMPING_X, GameConfig::HURT_FLY_DAMPING_Y);
        fighter_->actionState = FighterActionState::HURT_DOWN_TAN;
        effect.shake(0, 3);
        effect.hitFloor(0);
    }
}
