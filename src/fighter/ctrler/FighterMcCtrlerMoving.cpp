/*
 * Moves the fighter by walking, dashing, jumping, falling and landing, and offers the small speed
 * and damping calls that animation scripts use. Entering a state empties action_, arms the moves
 * that state allows and starts its label; the render methods then watch keys, counters and
 * vertical speed to leave it. A jump runs from orderJump() through takeOff() to
 * renderJumpAnimate(), which hands over to falling once the rise is spent. touchFloor() closes the
 * cycle and gives back the jumps and air hits. doingAction_ being empty is what tells plain
 * movement from a move in progress.
 */
#include "GameConfig.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"

using State = FighterActionState;

// ---- what movies ask for

void FighterMcCtrler::move(double x, double y)
{
    // A sideways push in the air takes steering away from the player until setAirMove(true) gives
    // it back; a purely vertical one leaves it.
    if (x != 0 && fighter_->isInAir) action_.airMove = false;
    fighter_->setVelocity(x * fighter_->direct(), y);
}

/// A walk speed that has been turned round leaves up and down as they are.
void FighterMcCtrler::movePercent(double x, double y) { move(fighter_->speed * x, std::abs(fighter_->speed) * y); }

void FighterMcCtrler::dampingPercent(double x, double y)
{
    // Damping needs a size, not a direction: speeds of 6 and -6 at 0.5 both give 3.
    const double speed = std::abs(fighter_->speed);
    fighter_->setDamping(speed * x, speed * y);
}

void FighterMcCtrler::stopMove() { fighter_->setVelocity(0, 0); }
void FighterMcCtrler::damping(double x, double y) { fighter_->setDamping(x, y); }
void FighterMcCtrler::isApplyG(bool v) { fighter_->isApplyG = v; }
void FighterMcCtrler::setAirMove(bool v) { action_.airMove = v; }

void FighterMcCtrler::dash(double speedPlus)
{
    action_.isDashing = true;
    fighter_->setVelocity(fighter_->speed * speedPlus * fighter_->direct(), 0);
    fighter_->isCross = true;
    fighter_->isAllowBeHit = false;
}

void FighterMcCtrler::dashStop(double loseSpdPercent)
{
    // The share is taken from the speed at this moment: -20 with 0.2 gives a damping of 4.
    fighter_->setDamping(std::abs(fighter_->getVecX()) * loseSpdPercent, 0);
    fighter_->isAllowBeHit = true;
    fighter_->actionState = State::NORNAL;
    // What the dash had armed goes too; the next state has to arm its own moves.
    action_.clearAction();
    action_.isDashing = false;
    fighter_->isCross = false;
}

// ---- walking, and steering in the air

void FighterMcCtrler::doMove(const std::string& label)
{
    // Called again while walking, it must not restart the animation.
    if (action_.isMoving) return;
    mc_->goFrame(label);
    fighter_->actionState = State::NORNAL;
    // The ground set leaves out skill1, zhao2, bishaSUPER and jumpDown, which setDefenseAction()
    // arms instead, so those moves start from guard.
    action_.clearAction();
    action_.isMoving = true;
    setMove();
    setAttack();
    setZhao1();
    setZhao3();
    setSkill2();
    setJump();
    setDash();
    setDashBack();
    setBisha();
    setBishaUP();
    setDefense();
    setCatch1();
    setCatch2();
    setDrevai();
}

void FighterMcCtrler::renderMoving()
{
    const int direct = actionCtrler_->moveLEFT() ? -1 : actionCtrler_->moveRIGHT() ? 1 : 0;
    if (direct == 0) return idle();
    fighter_->setDirect(direct);
    // move() multiplies by the facing just set, so the speed goes in without a sign for left or
    // right.
    move(fighter_->speed);
}

void FighterMcCtrler::doAirMove()
{
    // Goes through fighter_->move() because this class's own move() would clear airMove and
    // replace the velocity, vertical part included.
    if (actionCtrler_->moveLEFT()) fighter_->move(-fighter_->speed);
    if (actionCtrler_->moveRIGHT()) fighter_->move(fighter_->speed);
}

// ---- dashes

/// Unhittable and without weight: the label's script moves the fighter.
void FighterMcCtrler::startDash(const std::string& label, double energy, int actionState)
{
    // Callers have checked the energy already. State, hit and gravity flags come after doAction(),
    // so that they have the last word over what it sets.
    fighter_->useEnergy(energy);
    doAction(label);
    fighter_->actionState = actionState;
    fighter_->isAllowBeHit = false;
    fighter_->isApplyG = false;
}

void FighterMcCtrler::doDash(const std::string& label)
{
    if (!fighter_->hasEnergy(GameConfig::ENERGY_DASH, true)) return;
    // The facing must be settled before the script starts, since move() and dash() both go by it.
    // With both keys held, right wins.
    if (actionCtrler_->moveLEFT()) fighter_->setDirect(-1);
    if (actionCtrler_->moveRIGHT()) fighter_->setDirect(1);
    startDash(label, GameConfig::ENERGY_DASH, State::DASH_ING);
}

void FighterMcCtrler::doDashBack(const std::string& label)
{
    if (!fighter_->hasEnergy(GameConfig::ENERGY_DASH_BACK, true)) return;
    startDash(label, GameConfig::ENERGY_DASH_BACK, State::DASH_BACK_ING);
}

void FighterMcCtrler::doDashAir(const std::string& label)
{
    if (action_.jumpTimes < 1 || !fighter_->hasEnergy(GameConfig::ENERGY_DASH_AIR, true)) return;
    startDash(label, GameConfig::ENERGY_DASH_AIR, State::DASH_ING);
    // An air dash needs one jump left and uses up all of them: with two left, none remains until
    // touchFloor() restores them.
    action_.jumpTimes = 0;
}

// ---- jumping

void FighterMcCtrler::doJump()
{
    if (action_.jumpTimes <= 0) return;
    // Only orders the jump. takeOff() charges it when the delay runs out, so one interrupted
    // before that costs nothing.
    orderJump(GameConfig::JUMP_DELAY_FRAME);
    mc_->goFrame("起跳", false);
}

void FighterMcCtrler::doAirJump()
{
    if (action_.jumpTimes > 0) orderJump(GameConfig::JUMP_DELAY_FRAME_AIR);
}

void FighterMcCtrler::orderJump(int delayFrame)
{
    // Order matters: the old script stops before its state is wiped, and isJumping is set after
    // clear().
    mc_->stopRenderMainAnimate();                       // no script of what it leaves, such as a super's freeze, may still run
    action_.clear();
    nowDoing({});
    jumpDelayFrame_ = delayFrame;
    action_.isJumping = true;
    fighter_->actionState = State::JUMP_ING;
}

void FighterMcCtrler::renderJumpAnimate()
{
    if (!doingAction_.empty()) return;                  // a blow in the air
    if (jumpDelayFrame_ > 0) {
        // A delay of 3 leaves the floor on the third call; until then none of the checks below
        // run.
        if (--jumpDelayFrame_ == 0) takeOff();
        return;
    }
    if (mc_->currentFrameCount() == 2) setJumpQuick();
    const double vy = fighter_->getVecY();
    // Switches the pose shortly before the top: with a jumpPower of 20, once vy is above -7. The
    // label test keeps it from restarting each tick.
    if (mc_->currentFrameName() != "跳中" && vy > -fighter_->jumpPower * 0.35) {
        mc_->goFrame("跳中", false);
        fighter_->setAnimateFrameOut([this] {
            if (doingAction_.empty()) setJump();        // a key still held would cut off a super that has just been paid
        }, 5);
    }
    // Zero or downward speed ends the rise. isFalling_ is what lets touchFloor() play the plain
    // landing when no landing label is armed.
    if (vy >= 0) {
        action_.isJumping = false;
        isFalling_ = true;
        isTouchFloor_ = false;                          // he lands also when a pull has kept him from leaving the floor
    }
}

void FighterMcCtrler::takeOff()
{
    isFalling_ = false;
    fighter_->isApplyG = true;                          // the jump may have cut short a move that hovers
    --action_.jumpTimes;
    mc_->goFrame("跳", false);
    fighter_->jump();
    // orderJump() emptied the slots, so the air moves are armed only now. The jump itself waits
    // for renderJumpAnimate().
    setAirAllAct();
    if (fighter_->isInAir) effectCtrler->jumpAir();
    else effectCtrler->jump();
}

// ---- falling and landing

void FighterMcCtrler::fall()
{
    // Safe to call repeatedly while falling, and a move in progress isn't cut off.
    if (isFalling_ || !doingAction_.empty()) return;
    action_.clear();
    setAirAllAct();
    setJump();
    setTouchFloor();
    isFalling_ = true;
    isTouchFloor_ = isDefense_ = false;
    fighter_->setVecX(0);
    if (fighter_->getVecY() < 0 && fighter_->getDampingY() <= 0) fighter_->setVecY(0);       // nothing else would end the rise
    mc_->goFrame("落", false);
}

// The label is taken by value: a caller may pass a slot of action_, which clear() empties before
// goFrame() reads it.
void FighterMcCtrler::doJumpDown(std::string label)
{
    if (fighter_->isTouchBottom) return;                // only platforms let through
    action_.clear();
    // No air jump is left during the drop until landing restores the count.
    action_.jumpTimes = 0;
    fighter_->setVecY(5);
    fighter_->setDamping(0, 1);
    fighter_->y += 1;
    isDefense_ = false;
    mc_->goFrame(label, false);
    setTouchFloor();
}

void FighterMcCtrler::touchFloor()
{
    if (!fighter_->isAlive) return;
    // An empty slot lands only if he was falling, "落地" lands plainly, and another label plays as
    // its own landing move.
    const bool plain = action_.touchFloor.empty() ? isFalling_ : action_.touchFloor == "落地";
    // The attack is armed from the delayed callback, after doAction() has set up the landing.
    if (plain) doAction("落地", false, {.delay = 1, .call = [this] { setAttack(); }});
    else if (!action_.touchFloor.empty()) doAction(action_.touchFloor);
    else return;                                        // an air action without a landing plays on
    effectCtrler->touchFloor();
    action_.airHitTimes = fighter_->airHitTimes;
    action_.jumpTimes = fighter_->jumpTimes;
    isTouchFloor_ = true;
    isFalling_ = false;
    flyParam_.reset();
}
