/*
 * Runs the parts of a move that go on from tick to tick: steered flight, dragging a grabbed
 * target, the check for contact, and the ghost step. A starter stores parameters or a counter, and
 * the matching render or do method uses them up on later calls until it ends the state itself.
 * Flight and grab live in optionals, flyParam_ and moveTargetParam_, whose absence means there is
 * nothing to do. The three ghost moves share one entry, startGhostStep(), and one exit,
 * endGhostStep().
 */
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"

// ---- flight

void FighterMcCtrler::setFly(bool flying, const FlyParams& params)
{
    action_.isFlying = flying;
    fighter_->isApplyG = false;
    if (!flying) return;
    flyParam_ = params;
    // A speed of zero or less means the fighter's own speed, so doFly() can use all three
    // unchecked.
    for (double* speed : {&flyParam_->lrSpd, &flyParam_->upSpd, &flyParam_->downSpd})
        if (*speed <= 0) *speed = fighter_->speed;
    // hold is in seconds and overrides holdFrame: 2 gives twice FPS_GAME frames. If the count
    // still isn't positive, the next line makes it five seconds.
    if (params.hold != 0) flyParam_->holdFrame = int(params.hold * GameConfig::FPS_GAME);
    if (flyParam_->holdFrame <= 0) flyParam_->holdFrame = 5 * GameConfig::FPS_GAME;
}

void FighterMcCtrler::doFly()
{
    if (!flyParam_) return;
    // Counted down before the test: a holdFrame of 3 steers on two calls and ends the flight on
    // the third.
    if (--flyParam_->holdFrame <= 0) {
        // A copy, so the label stays valid even if the action it starts resets flyParam_, as
        // touchFloor() does.
        const std::string endAction = flyParam_->endAction;
        if (endAction.empty()) idle();
        else gotoAndPlay(endAction);
        action_.isFlying = false;
        flyParam_.reset();
        return;
    }
    // With opposite keys held, right beats left and down beats up. Positive y points down.
    const double x = actionCtrler_->moveRIGHT() ? flyParam_->lrSpd : actionCtrler_->moveLEFT() ? -flyParam_->lrSpd : 0;
    const double y = actionCtrler_->moveDOWN() ? flyParam_->downSpd : actionCtrler_->moveUP() ? -flyParam_->upSpd : 0;
    fighter_->move(x, y);
}

// ---- grab

void FighterMcCtrler::moveTarget(const MoveTargetParams& params)
{
    moveTargetParam_.emplace(params);
    // The target is bound here, once; a later change of the fighter's current target doesn't move
    // the grab to someone else.
    moveTargetParam_->setTarget(fighter_->getCurrentTarget());
}

void FighterMcCtrler::moveTarget(std::nullptr_t)
{
    if (moveTargetParam_) moveTargetParam_->clear();
    moveTargetParam_.reset();
}

void FighterMcCtrler::renderMoveTarget()
{
    // The caller must make sure that moveTargetParam_ is set. This reference dies when
    // moveTarget(nullptr) resets it, hence the immediate return there.
    const MoveTargetParamVO& grab = *moveTargetParam_;
    IGameSprite* const target = grab.target;
    if (!target || fighter_->getCtrler()->getTargetState() == FighterActionState::WIN) return;
    const FighterMain* const held = target->asFighter();        // who gets up slips out: in the air no guard would save him
    if (held && held->getMC()->currentFrameName() == "击飞_起") return moveTarget(nullptr);
    Point to{grab.x, grab.y};
    if (!grab.followMcName.empty()) {
        const auto place = mc_->getPoint(grab.followMcName);
        if (!place) return;
        // The point is mirrored with the facing: at x 300, facing -1, a point at 40 puts the
        // target at 260.
        to = {fighter_->x + place->x * fighter_->direct(), fighter_->y + place->y};
    }
    // Without a speed the target snaps to the spot; with one it approaches step by step.
    if (!grab.speed) {
        target->x = to.x;
        target->y = to.y;
        return;
    }
    const auto [stepX, stepY] = *grab.speed;
    if (stepX <= 0) return;
    // A gap no wider than one step is left alone, or the target would jitter around the spot. With
    // a step of 5, a gap of 12 shrinks to 7, then 2, and stays.
    if (std::abs(target->x - to.x) > stepX) target->x += target->x > to.x ? -stepX : stepX;
    if (std::abs(target->y - to.y) > stepY) {
        const double way = target->y > to.y ? -stepY : stepY;
        if (BaseGameSprite* const base = target->asBase()) {
            base->setVecY(way);
            base->setDampingY(1);
        } else {
            target->y += way;
        }
    }
}

void FighterMcCtrler::moveMC(Node* mmc, double x, double y)
{
    // Zero means "leave this axis", and the offset isn't mirrored by the facing.
    if (x != 0) mmc->x = fighter_->x + x;
    if (y != 0) mmc->y = fighter_->y + y;
}

// ---- contact

void FighterMcCtrler::renderCheckTargetHit()
{
    const auto checker = fighter_->getCtrler()->getHitCheckRect(action_.hitTargetChecker);
    if (!checker) return;
    const auto& targets = fighter_->getTargets();
    for (size_t i = 0; i < targets.size(); ++i) {               // the follow-up may ask for them anew
        const auto body = targets[i]->getBodyArea();
        if (body && body->intersects(*checker)) doAction(action_.hitTarget);
    }
}

// ---- ghost step

bool FighterMcCtrler::startGhostStep(Ghost type)
{
    // Energy is tested before useQi() and spent only after it succeeds, so a refusal by either
    // costs no energy.
    if (!fighter_->hasEnergy(GameConfig::ENERGY_GHOST_STEP, true) || !fighter_->useQi(GameConfig::QI_GHOST_STEP)) return false;
    fighter_->useEnergy(GameConfig::ENERGY_GHOST_STEP);
    fighter_->getCtrler()->setDirectToTarget();
    ghostType_ = type;
    ghostStepIng_ = true;
    // renderGhostStep() tests before it decrements, so twelve calls pass and the thirteenth ends
    // the step.
    ghostStepFrame_ = 12;
    fighter_->isAllowBeHit = false;
    fighter_->isCross = true;
    effectCtrler->ghostStep();
    return true;
}

void FighterMcCtrler::doGhostStep()
{
    if (!startGhostStep(Ghost::Step)) return;
    move(8, 0);
    mc_->goFrame("走");
}

void FighterMcCtrler::doGhostJump()
{
    if (!startGhostStep(Ghost::Jump)) return;
    move(0, -12);
    damping(0, 0.1);
    mc_->goFrame("跳", false);
    --action_.jumpTimes;
}

void FighterMcCtrler::doGhostJumpDown()
{
    if (!startGhostStep(Ghost::Drop)) return;
    move(0, 15);
    mc_->goFrame("落", false);
}

void FighterMcCtrler::renderGhostStep()
{
    const bool landed = ghostType_ == Ghost::Drop && GameLogic::isTouchBottomFloor(fighter_);
    if (ghostStepFrame_-- > 0 && !landed) return;
    // Read before endGhostStep(), so that nothing idle() does to the speed can lose it.
    const double vy = fighter_->getVecY();
    endGhostStep();
    if (ghostType_ != Ghost::Jump) return;
    fighter_->setVelocity(0, vy);
    // The damping opposes the rise and scales with it: a vy of -8 gives 0.8.
    fighter_->setDamping(0, -vy / 10);
    setAirMove(true);
}

void FighterMcCtrler::endGhostStep()
{
    ghostStepIng_ = false;
    effectCtrler->endGhostStep();
    // The fighter may have changed sides during the step, so it is turned to the target again
    // before it idles.
    fighter_->getCtrler()->setDirectToTarget();
    idle();
}
