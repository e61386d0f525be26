/*
 * Runs one fighter's actions as a loop between commands and clip. `render` compares the commands
 * with the slots armed in `action_` and starts an action; `renderAnimate` then advances the clip,
 * whose scripts call back to arm slots, fire or end the action. Starting an action empties the
 * slots, and `idle` brings him back to standing, where all are armed again. A clip must be set
 * through `setMc` before either runs, while the command source may be null.
 */
#include "fighter/ctrler/FighterMcCtrler.h"
#include "GameConfig.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/TeamVO.h"
#include "fighter/FighterAttacker.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterAttackerCtrler.h"
#include "fighter/events/FighterEventDispatcher.h"

using State = FighterActionState;
using Command = IFighterActionCtrl;

FighterMcCtrler::FighterMcCtrler(FighterMain* fighter) : fighter_(fighter) {}

void FighterMcCtrler::destory()
{
    if (actionCtrler_) actionCtrler_->destory();
    actionCtrler_ = nullptr;
    moveTargetParam_.reset();
}

void FighterMcCtrler::setActionCtrler(IFighterActionCtrl* v) { actionCtrler_ = v; }

void FighterMcCtrler::setMc(FighterMC* mc)
{
    mc_ = mc;
    idle();
}

bool FighterMcCtrler::commandsEnabled() const { return actionCtrler_ && actionCtrler_->enabled(); }

// ---- the order of work

void FighterMcCtrler::render()
{
    // In a ghost step no command is read and no counter here runs; `renderAnimate` alone carries
    // it on.
    if (ghostStepIng_) return;
    if (justDefenseFrame_ > 0) --justDefenseFrame_;
    action_.render();
    if (moveTargetParam_) renderMoveTarget();
    if (actionCtrler_) actionCtrler_->render();
    if (action_.isHurtFlying) return renderHurtFlying();
    if (action_.isHurting || action_.isDefenseHiting || !fighter_->isAlive) return;

    if (stepLeft_ > 0) stepAfter();
    if (!action_.hitTarget.empty()) renderCheckTargetHit();
    if (!action_.unHolding.empty()) renderUnHolding();
    // Comes before the other commands, so that a blow or jump on the same keys cannot take the
    // tick.
    if (renderDrevaiCtrl()) return;
    // An action begun in the air keeps the air rules even on the floor, unless landing is meant to
    // cut it.
    if (fighter_->isInAir || (!doingAirAction_.empty() && !action_.touchFloorBreakAct)) renderAirAction();
    else renderFloorAction();
}

void FighterMcCtrler::renderAnimate()
{
    // `idle` leaves him unhittable after a hurt, and this ends it one tick later. The exchange
    // clears the flag, so it happens once.
    if (std::exchange(justHurtResume_, false)) fighter_->isAllowBeHit = true;
    renderAwaited();
    // Taken before the clip moves: going from 12 to 13 is progress, while staying at 12 or jumping
    // back to 8 means a hold or a loop, and only then is a landing awaited.
    const int frameBefore = mc_->clip()->currentFrame();
    mc_->renderAnimate();
    if (ghostStepIng_) return renderGhostStep();

    if (mc_->clip()->currentFrame() <= frameBefore) awaitLanding();
    if (action_.isHurting) renderHurtAnimate();
    if (action_.isDefenseHiting) renderDefensHiting();
    if (action_.isJumping) renderJumpAnimate();
    if (!doingAction_.empty()) ++doActionFrame_;
    if (action_.isDefensing) renderDefenseAnimate();
    // The count reaches 6 on the sixth standing tick, which turns him and starts again from 0.
    if (mc_->currentFrameName() == "站立" && ++autoDirectFrame_ > 5) {
        fighter_->getCtrler()->setDirectToTarget();
        autoDirectFrame_ = 0;
    }
}

void FighterMcCtrler::renderDecision()
{
    if (actionCtrler_) actionCtrler_->renderAnimate();
}

// ---- choosing an action: the first command whose slot is armed and whose start does not refuse

bool FighterMcCtrler::wants(const std::string& slot, bool (Command::*command)()) const
{
    // The source is used without a null check, so callers must have passed `commandsEnabled`. An
    // empty slot is unarmed, and its command is not even asked.
    return !slot.empty() && (*actionCtrler_.*command)();
}

void FighterMcCtrler::renderFloorAction()
{
    if (!isTouchFloor_) touchFloor();
    if (!commandsEnabled()) {
        // Without commands nobody would let go of the key, so a walk or a guard is ended here.
        if (mc_->currentFrameName() == "走" || mc_->currentFrameName() == "防御") idle();
        return;
    }
    const FighterAction& a = action_;
    // `a` refers to the live slots, so a start empties them for the lines below. A refused start
    // leaves them: with left and attack down but nobody in reach, the throw fails and
    // `renderFloorBlows` can still start the plain attack.
    if (wants(a.catch1, &Command::catch1)) doCatch(a.catch1);
    if (wants(a.catch2, &Command::catch2)) doCatch(a.catch2);
    renderFloorBlows();
    if (wants(a.defense, &Command::defense)) doDefense();
    if (wants(a.dash, &Command::dash)) doDash(a.dash);
    if (wants(a.dashBack, &Command::dashBack)) doDashBack(a.dashBack);
    if (wants(a.moveLeft, &Command::moveLEFT)) doMove(a.moveLeft);
    if (wants(a.moveRight, &Command::moveRIGHT)) doMove(a.moveRight);
    if (wants(a.jump, &Command::jump)) doJump();
    if (wants(a.jumpDown, &Command::jumpDown)) doJumpDown(a.jumpDown);

    if (a.isMoving) renderMoving();
    if (a.isDefensing) renderDefense();
    // During an attack on the floor, its script may also have armed air blows as follow-ups;
    // `renderAirAction` does the reverse.
    if (State::isAttacking(fighter_->actionState)) renderAirBlows();
}

void FighterMcCtrler::renderAirAction()
{
    if (!action_.isJumping) fall();
    // Makes the next tick in `renderFloorAction` count as a landing.
    isTouchFloor_ = false;
    if (!commandsEnabled()) return;

    const FighterAction& a = action_;
    renderAirBlows();
    if (wants(a.jump, &Command::jump)) doAirJump();
    if (wants(a.jumpQuick, &Command::jumpQuick)) doAirJump();
    if (State::isAttacking(fighter_->actionState)) renderFloorBlows();
    if (wants(a.dash, &Command::dash)) doDashAir(a.dash);

    if (a.isFlying) doFly();
    else if (a.airMove) doAirMove();
}

void FighterMcCtrler::renderFloorBlows()
{
    const FighterAction& a = action_;
    // If several commands hold at once, the first in this order that is armed and not refused
    // wins, supers before skills.
    if (wants(a.bishaSUPER, &Command::bishaSUPER)) doBisha(a.bishaSUPER, a.bishaSUPERQi, true);
    if (wants(a.bishaUP, &Command::bishaUP)) doBisha(a.bishaUP, a.bishaUPQi);
    if (wants(a.bisha, &Command::bisha)) doBisha(a.bisha, a.bishaQi);
    if (wants(a.skill2, &Command::skill2)) doSkill(a.skill2);
    if (wants(a.skill1, &Command::skill1)) doSkill(a.skill1);
    if (wants(a.zhao3, &Command::zhao3)) doSkill(a.zhao3);
    if (wants(a.zhao2, &Command::zhao2)) doSkill(a.zhao2);
    if (wants(a.attack, &Command::attack)) doAttack(a.attack);
    if (wants(a.zhao1, &Command::zhao1)) doSkill(a.zhao1);
}

void FighterMcCtrler::renderAirBlows()
{
    const FighterAction& a = action_;
    if (wants(a.attackAIR, &Command::attackAIR)) doAirAttack(a.attackAIR);
    if (wants(a.skillAIR, &Command::skillAIR)) doAirSkill(a.skillAIR);
    if (wants(a.bishaAIR, &Command::bishaAIR)) doAirBisha(a.bishaAIR, a.bishaAIRQi);
}

/// True when the transform command takes this frame.
bool FighterMcCtrler::renderDrevaiCtrl()
{
    if (!commandsEnabled() || !actionCtrler_->drevai()) return false;
    // The two keys seldom come down together, so the first has begun a blow or a jump.
    const bool strikes = (doingAction_ == "砍1" || doingAction_ == "摔1") && doActionFrame_ < 2;
    // Only the ticks before take-off count; once he is in the air, the jump can no longer be
    // turned into a transform this way.
    const bool takesOff = action_.isJumping && jumpDelayFrame_ > 0 && !fighter_->isInAir;
    if (!action_.drevai.empty()) doDrevaiAction(action_.drevai);
    else if (strikes || takesOff) doDrevaiAction("drevai");
    else return false;
    return !action_.isMoving;                           // who is refused walks on
}

void FighterMcCtrler::renderUnHolding()
{
    // Asks the source directly, so letting go counts even while commands are disabled.
    if (action_.unHoldingChecker && actionCtrler_ && !(*actionCtrler_.*action_.unHoldingChecker)()) doAction(action_.unHolding);
}

// ---- starting an action

void FighterMcCtrler::nowDoing(std::string_view label, bool airAct)
{
    doingAction_ = label;
    doingAirAction_ = airAct ? label : std::string_view();
    // What the former action still awaited dies with it, as does its remaining step towards the
    // target.
    awaitedBullets_.clear();
    awaitedAttackers_.clear();
    stepLeft_ = 0;
}

// Wipes what the last action left: speed, guard, dash and immunity to blows. It does not set
// `actionState`, which is left to the callers, and whoever wants him unhittable must say so
// afterwards, as `doDrevaiAction` does.
void FighterMcCtrler::doAction(std::string_view label, bool airAct, GoFrameDelay delay)
{
    if (label.empty()) return;
    effectCtrler->endShadow();
    effectCtrler->endShake();
    fighter_->setVelocity(0, 0);
    action_.isMoving = action_.isDefensing = action_.isDashing = false;
    // Copies the label before the slots are cleared; from there on `doingAction_` is used, since
    // `label` may view a slot that is now empty.
    nowDoing(label, airAct);
    action_.clearAction();                              // the label may have been one of its slots
    isFalling_ = isDefense_ = false;
    fighter_->isAllowBeHit = fighter_->isApplyG = true;
    fighter_->isCross = false;
    doActionFrame_ = 0;
    justHurtResume_ = false;
    mc_->goFrame(doingAction_, true, 0, std::move(delay));
    fighter_->event(FighterEvent::DO_ACTION);
}

void FighterMcCtrler::doAttack(const std::string& label)
{
    doAction(label);
    fighter_->actionState = State::ATTACK_ING;
}

/// Starts the action towards who still reels from the blow before, and steps after him if he is near: that blow drives him off.
void FighterMcCtrler::followUp(const std::string& label)
{
    constexpr double near = 140, farthest = 50;
    const ScriptRef<FighterMain> target = fighter_->getCtrler()->getTargetSP();
    const bool reels = target && target->actionState == State::HURT_ING;
    if (reels && target->x != fighter_->x) fighter_->setDirect(target->x < fighter_->x ? -1 : 1);
    doAction(label);                                    // its first cues may already drive him ahead
    // Must follow `doAction`, which sets the allowance to 0. A target 139 pixels away gives him 50
    // pixels, one at 140 none.
    if (reels && std::abs(target->x - fighter_->x) < near) stepLeft_ = farthest;
}

/// Up to his body, as long as he reels. Cues that move the fighter come first.
void FighterMcCtrler::stepAfter()
{
    const ScriptRef<FighterMain> target = fighter_->getCtrler()->getTargetSP();
    if (!target || target->actionState != State::HURT_ING || fighter_->isInAir) stepLeft_ = 0;
    // While a cue moves him the step only waits, and what is left of it is kept.
    if (stepLeft_ <= 0 || fighter_->getVecX() != 0) return;
    const auto own = fighter_->getBodyArea(), other = target->getBodyArea();
    if (!own || !other) return;                             // a new pose has none until its first tick
    const double ahead = fighter_->direct() > 0 ? other->x - own->right() : own->x - other->right();
    // With a gap of 30 and 12 pixels left, he goes 12 at most. Overlapping bodies, or a target
    // behind him, give a negative gap and no step.
    const double step = std::min({GameConfig::PUSH_SPEED * GameConfig::SPEED_PLUS, ahead, stepLeft_});
    if (step <= 0) return;
    fighter_->x += step * fighter_->direct();
    stepLeft_ -= step;
}

void FighterMcCtrler::doSkill(const std::string& label)
{
    followUp(label);
    fighter_->actionState = State::SKILL_ING;
}

void FighterMcCtrler::doCatch(const std::string& label)
{
    if (allowCatch()) doSkill(label);
}

bool FighterMcCtrler::allowCatch() const
{
    IGameSprite* const target = fighter_->getCurrentTarget();
    if (!target || (target->asFighter() && target->asFighter()->actionState == State::HURT_ING)) return false;
    const auto own = fighter_->getCtrler()->getHitCheckRect("bdmn");       // his first step has no body area yet
    const auto other = target->getBodyArea();
    if (!own || !other || std::abs(fighter_->y - target->y) >= 1) return false;
    const bool isRight = own->x < other->x;
    const double gap = isRight ? other->x - own->right() : own->x - other->right();
    // If his area ends at 140 and the other body starts at 141, the gap is 1 and the throw works;
    // at 142 it is 2 and fails. Overlap gives a negative gap, which passes.
    return fighter_->direct() == (isRight ? 1 : -1) && gap < 2;
}

void FighterMcCtrler::doBisha(const std::string& label, int qi, bool isSuper)
{
    // A refusal changes neither the action nor the slots, so the next command still gets its
    // chance.
    if (!fighter_->useQi(qi)) return;
    fighter_->actionState = isSuper ? State::BISHA_SUPER_ING : State::BISHA_ING;
    followUp(label);
}

/// A follow-up in the air needs no air attack left.
bool FighterMcCtrler::allowAirHit() const { return !doingAction_.empty() || action_.airHitTimes > 0; }

void FighterMcCtrler::doAirAttack(const std::string& label)
{
    if (!allowAirHit()) return;
    // Follow-ups count too and may take this below 0: with one left, the first attack makes it 0
    // and its follow-up -1. Once the action is over, no further one starts until `idle` on the
    // floor refills it.
    --action_.airHitTimes;
    action_.jumpTimes = 0;
    doAction(label, true);
    fighter_->actionState = State::ATTACK_ING;
}

void FighterMcCtrler::doAirSkill(const std::string& label)
{
    if (!allowAirHit()) return;
    action_.airHitTimes = action_.jumpTimes = 0;
    doAction(label, true);
    fighter_->actionState = State::SKILL_ING;
}

void FighterMcCtrler::doAirBisha(const std::string& label, int qi)
{
    // The air check comes first, so that a refused super costs no qi. Unlike `doAirSkill`, this
    // keeps the jumps that are left.
    if (!allowAirHit() || !fighter_->useQi(qi)) return;
    fighter_->actionState = State::BISHA_ING;
    action_.airHitTimes = 0;
    doAction(label, true);
}

void FighterMcCtrler::doDrevaiAction(std::string_view label)
{
    // The label is checked before paying, so a form without that sequence loses no qi.
    if (!mc_->checkFrame(label) || !fighter_->useQi(FighterMain::qiMax)) return;
    fighter_->actionState = State::DREVAI_ING;
    doAction(label);
    fighter_->isAllowBeHit = false;
}

// ---- what the scripts of an action do with it

void FighterMcCtrler::idle(Label frame)
{
    // Hits are cleared below only on the floor, so a stun that ran out in the air still shows here
    // on landing and counts as a hurt that ends now.
    const bool landsFromStun = isTouchFloor_ && fighter_->getLastHurtHitVO();       // it ended in the air
    if (State::isHurting(fighter_->actionState) || landsFromStun) {
        justHurtResume_ = true;
        beHitGap_ = 0;
        fighter_->getCtrler()->setDirectToTarget();         // or no guard would save him from the next blow
    }
    // Has to be sent before `clearState`, while `isHurting` still tells that he was hurt.
    if (action_.isHurting) FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::HURT_RESUME);
    mc_->stopHurtFly();
    endAct();
    nowDoing({});
    justDefenseFrame_ = int(0.1 * GameConfig::FPS_GAME);
    effectCtrler->endShadow();
    effectCtrler->endShake();
    effectCtrler->endOwnBisha();
    action_.clearState();
    fighter_->actionState = State::NORNAL;
    fighter_->isAllowBeHit = !justHurtResume_;
    fighter_->isApplyG = true;
    fighter_->isCross = false;
    fighter_->hurtHit = fighter_->defenseHit = nullptr;
    if (isTouchFloor_) fighter_->clearHurtHits();       // in the air he can still be kept up
    fighter_->getDisplay()->visible = true;
    isDefense_ = false;
    autoDirectFrame_ = 0;

    // In the air he ends here: jumps and air attacks are not refilled and no floor command is
    // armed.
    if (!isTouchFloor_) return fall();
    fighter_->setVelocity(0, 0);
    if (frame != "站立") return mc_->goFrame(frame);
    action_.jumpTimes = fighter_->jumpTimes;
    action_.airHitTimes = fighter_->airHitTimes;
    setAllAct();
    // Read before the jump below, after which the answer would no longer tell where he came from.
    const bool stands = mc_->currentFrameName() == frame;
    mc_->goFrame(frame, false);
    if (stands) mc_->clip()->repeatFrame();             // the jump ran none of its cues, and they arm moves
}

// `doingAction_` stays set and the clip plays on, so this is not yet the end of the action; only
// `idle` clears the label. A grab is let go here.
void FighterMcCtrler::endAct()
{
    action_.clearAction();
    fighter_->actionState = State::FREEZE;
    moveTargetParam_.reset();
}

/// A dive goes round, or holds its frame, until he lands: also one that has never left the floor, or whose speed a pull took.
void FighterMcCtrler::awaitLanding()
{
    if (doingAction_.empty() || action_.touchFloor.empty() || fighter_->getVecY() < 0) return;
    // Lets `renderFloorAction` call `touchFloor` although he never left the floor; in the air, a
    // dive that has lost its speed gets gravity back instead.
    if (!fighter_->isInAir) isTouchFloor_ = false;
    else if (fighter_->getVecY() == 0 && !action_.isFlying) fighter_->isApplyG = true;
}

void FighterMcCtrler::stop() { mc_->stopRenderMainAnimate(); }
void FighterMcCtrler::loop(Label frame) { mc_->goFrame(frame); }
void FighterMcCtrler::gotoAndPlay(Label frame) { mc_->goFrame(frame); }
void FighterMcCtrler::gotoAndStop(Label frame) { mc_->goFrame(frame, false); }

void FighterMcCtrler::justHitToPlay(HitId hitid, Label frame, bool noIdle, bool inCludeDefense)
{
    if (fighter_->getCtrler()->justHit(hitid, inCludeDefense)) mc_->goFrame(frame);
    else if (noIdle) idle();
}

void FighterMcCtrler::addQi(double qi) { fighter_->addQi(qi); }

// ---- bullets and attackers

template <class Params>
void FighterMcCtrler::await(std::vector<Awaited<Params>>& list, std::string_view mcName, const Params& params)
{
    // Asking again for the same child replaces its parameters, so a looping script does not fire
    // it twice.
    for (Awaited<Params>& known : list)
        if (known.mcName == mcName) {
            known.params = params;
            return;
        }
    list.push_back({std::string(mcName), params});
}

void FighterMcCtrler::fire(BulletChild mcName, const BulletParams& params)
{
    Clip* const child = mc_->getChildByName(mcName);
    if (!child) return await(awaitedBullets_, mcName, params);
    HitVO* const hitvo = fighter_->getCtrler()->hitModel->getHitVOByDisplayName(mcName);
    FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::FIRE_BULLET, FireBullet{child, hitvo, params});
}

void FighterMcCtrler::addAttacker(AttackerChild mcName, const AttackerParams& params)
{
    Clip* const child = mc_->getChildByName(mcName);
    if (!child) return await(awaitedAttackers_, mcName, params);
    HitVO* const hitvo = fighter_->getCtrler()->hitModel->getHitVOByDisplayName(mcName);
    FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::ADD_ATTACKER, AddAttacker{child, hitvo, params});
}

void FighterMcCtrler::renderAwaited()
{
    // The list is emptied before the loop because `fire` puts a child that is still absent back
    // into it, to be tried again next tick.
    for (auto& [mcName, params] : std::exchange(awaitedBullets_, {})) fire(mcName, params);
    for (auto& [mcName, params] : std::exchange(awaitedAttackers_, {})) addAttacker(mcName, params);
}

ScriptRef<FighterAttackerCtrler> FighterMcCtrler::getAttacker(std::string_view name)
{
    // Gives null both for a fighter without a team and when no such attacker is found.
    FighterAttacker* const attacker = fighter_->team ? GameCtrl::I().getAttacker(name, fighter_->team->id) : nullptr;
    return attacker ? attacker->getCtrler() : nullptr;
}
