#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "data/TeamVO.h"
#include "fighter/Bullet.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/events/FighterEventDispatcher.h"
#include "fighter/models/HitType.h"
#include "platform/figure/FigureNode.h"
#include <algorithm>

using State = FighterActionState;

void FighterMcCtrler::beHit(HitVO* hitvo, const std::optional<Rect>& hitRect)
{
    if (!action_.hurtAction.empty()) return doAction(action_.hurtAction);
    pushBackHitter(*hitvo);
    hurtFromBehind_ = hitvo->owner && hitvo->direct() == fighter_->direct();
    const bool fromBehind = hitvo->checkDirect && hitvo->owner && checkDefDirect(*hitvo->owner);
    const bool isThrow = hitvo->isBreakDef && hitvo->hitType == HitType::CATCH;
    if (isDefense_ && !fromBehind && !isThrow) doDefenseHit(hitvo, hitRect);
    else doHurt(hitvo, hitRect);
}

/// A cornered fighter pushes the hitter away instead.
void FighterMcCtrler::pushBackHitter(const HitVO& hitvo)
{
    BaseGameSprite* const hitter = hitvo.owner ? hitvo.owner->asBase() : nullptr;
    if (!hitter || !fighter_->getIsTouchSide() || std::abs(hitter->x - fighter_->x) >= 100) return;
    hitter->setVec2(std::clamp(-hitvo.hitx * hitvo.direct() * 1.4, -20.0, 20.0), 0, 0.3, 0);
}

/// The fighter turns its back on a hitter that faces it.
bool FighterMcCtrler::checkDefDirect(const IGameSprite& hitter) const
{
    const int away = fighter_->x < hitter.x - 5 ? -1 : fighter_->x > hitter.x + 5 ? 1 : 0;
    return away != 0 && fighter_->direct() == away && hitter.direct() == away;
}

// ---- hurt

void FighterMcCtrler::doHurt(HitVO* hitvo, const std::optional<Rect>& hitRect)
{
    effectCtrler->endShadow();
    effectCtrler->endShake();
    if (Clip* const other = fighter_->getCtrler()->target()) other->visible = true;         // the move that hid him ends here
    moveTargetParam_.reset();                           // nor does it pull him: it would go on when the fighter has got up
    const bool again = hitvo->doubleHurtType == 1 && fighter_->hurtHit && fighter_->hurtHit->id == hitvo->id;
    const bool tooOften = comesBackTooOften(*hitvo);
    Bullet* const shot = hitvo->owner ? hitvo->owner->asBullet() : nullptr;
    if (tooOften && shot) shot->hitTimes = 1;           // spent: or it would wait for him to get up
    fighter_->hurtHit = hitvo;
    fighter_->loseHp(hitvo->getDamage());
    if (fighter_->isAlive && GameLogic::checkFighterDie(fighter_)) {
        FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::DIE);
        fighter_->isAlive = false;
    }

    beHitGap_ = GameConfig::HURT_GAP_FRAME;
    fighter_->isAllowBeHit = false;
    fighter_->isApplyG = true;
    isDefense_ = false;
    double vy = hitvo->hity;
    if (fighter_->isInAir) {
        if (vy <= 0) vy -= GameConfig::HURT_Y_ADD_INAIR;
    } else if (vy < 0) {
        vy -= GameConfig::HURT_Y_ADD;
        isTouchFloor_ = false;
    }
    const double vx = hitvo->hitx * hitvo->direct();
    action_.clearState();
    nowDoing({});

    FighterVoiceCtrler& voice = *fighter_->getCtrler()->getVoiceCtrl();
    if (hitvo->hurtType == 0 && !again && !tooOften) {
        hurtInPlace(hitvo->holdFrame(), hitvo->hitType != HitType::CATCH);
        fighter_->setVelocity(vx, vy);
        fighter_->setDamping(GameConfig::HURT_DAMPING_X, GameConfig::HURT_DAMPING_Y);
        if (fighter_->isAlive && HitType::isHeavy(hitvo->hitType)) voice.playVoice(FighterVoice::HURT, 0.5);
    } else {
        startHurtFly();
        mc_->playHurtFly(vx, vy);
        voice.playVoice(fighter_->isAlive ? FighterVoice::HURT_FLY : FighterVoice::DIE);
    }
    if (hitRect) EffectCtrl::I().doHitEffect(hitvo, *hitRect, fighter_);
    isFalling_ = false;
}

/// A string may go on for ever only with new blows. What one action deals counts once, up to `HURT_ACTION_TIMES` of a blow.
bool FighterMcCtrler::comesBackTooOften(const HitVO& hitvo)
{
    const HitVO* const last = fighter_->getLastHurtHitVO();
    if (!last) hurtReturns_ = 0;
    const FighterMain* const hitter = fighter_->getCtrler()->getTargetSP();
    const int sinceLast = last ? last->holdFrame() - hurtHoldFrame_ : 0;
    const bool sameAction = action_.isHurting && hitter && sinceLast < hitter->getCtrler()->getMcCtrl()->doActionFrame_;
    const int times = fighter_->timesHurtBy(hitvo);
    if (hitvo.isBisha() || times == 0) return false;
    if (!sameAction) ++hurtReturns_;
    return times >= GameConfig::HURT_ACTION_TIMES || hurtReturns_ > GameConfig::HURT_STRING_RETURNS ||
        (hurtReturns_ > 0 && fighter_->currentHurtDamage() >= GameConfig::HURT_STRING_DAMAGE);
}

void FighterMcCtrler::hurtInPlace(int holdFrame, bool isPlay)
{
    mc_->stopHurtFly();                                 // or he would get up in the middle of whatever he does next
    action_.isHurting = true;
    hurtHoldFrame_ = holdFrame;
    mc_->goFrame("被打", isPlay, 7);
    fighter_->actionState = State::HURT_ING;
}

void FighterMcCtrler::startHurtFly()
{
    action_.isHurtFlying = true;
    fighter_->actionState = State::HURT_FLYING;
    hurtDownFrame_ = 0;
    isFalling_ = false;
}

void FighterMcCtrler::hurtFly(double x, double y)
{
    mc_->playHurtFly(x * fighter_->direct(), y, false);
    startHurtFly();
}

void FighterMcCtrler::renderBeHitGap()
{
    if (beHitGap_ > 0 && --beHitGap_ == 0) fighter_->isAllowBeHit = true;
}

/// A long stun waits for the blow that follows. None does when the other is stunned as well, or when that one stands idle and has
/// sent nothing out. The dead waits only for what still strikes him.
void FighterMcCtrler::cutIdleStun()
{
    constexpr int MOST = GameConfig::HURT_IDLE_FRAME_MAX;
    const FighterMain* const target = fighter_->getCtrler()->getTargetSP();
    if (!fighter_->isAlive && !isStruckOnBy(target)) hurtHoldFrame_ = std::min(hurtHoldFrame_, GameConfig::HURT_DEAD_FRAME_MAX);
    if (hurtHoldFrame_ <= MOST) return;
    FighterMcCtrler* const other = target ? target->getCtrler()->getMcCtrl() : nullptr;
    if (other && other->action_.isHurting && other->hurtHoldFrame_ > MOST) hurtHoldFrame_ = other->hurtHoldFrame_ = MOST;
    const bool isIdle = other && other->doingAction_.empty() && !other->action_.isHurting && target->team->children.size() == 1;
    if (!fighter_->isAlive || isIdle) hurtHoldFrame_ = MOST;
}

/// The rest of a super or of a throw still meets the dead.
bool FighterMcCtrler::isStruckOnBy(const FighterMain* target) const
{
    if (!target || !State::isAttacking(target->actionState)) return false;
    return !State::isAllowWinState(target->actionState) || (fighter_->hurtHit && fighter_->hurtHit->hitType == HitType::CATCH);
}

void FighterMcCtrler::renderHurtAnimate()
{
    renderBeHitGap();
    cutIdleStun();
    if (hurtHoldFrame_-- > 0) return;
    if (fighter_->isAlive) return hurtResume();

    action_.clearState();
    const Point push = fighter_->getVec2();
    if (fighter_->isInAir) hurtFly(push.x, push.y);
    else mc_->playHurtDown();
    fighter_->getCtrler()->getVoiceCtrl()->playVoice(FighterVoice::DIE);
}

void FighterMcCtrler::hurtResume()
{
    if (!fighter_->isInAir) isTouchFloor_ = true;
    idle();
}

// ---- what one sees of a blow

/// The sequence of the template that shows what the last blow does to him, if it isn't the one that plays.
std::string_view FighterMcCtrler::reaction() const
{
    const std::string_view playing = mc_->clip()->currentLabel();
    if (action_.isDefenseHiting && playing.starts_with("防御")) return "防御震";
    if (playing != "被打") return {};                     // he flies, or dodges even while a blow holds him
    const bool isFlung = action_.isHurtFlying;          // as long as the blow freezes the fight
    constexpr double armsLength = 40;
    const IGameSprite* const hitter = fighter_->hurtHit ? fighter_->hurtHit->owner : nullptr;
    if (hitter && fighter_->hurtHit->hitType == HitType::CATCH && std::abs(hitter->x - fighter_->x) < armsLength) return "被抓";
    constexpr int toRightHimself = 5;                   // ticks before he lands on his feet
    const double speed = fighter_->getFallSpeed() + fighter_->getVecY();
    if (fighter_->isInAir && (isFlung || GameLogic::heightOf(fighter_) > toRightHimself * speed)) return "被打空";
    return hurtFromBehind_ && !isFlung ? "被打后" : "";
}

void FighterMcCtrler::poseFigure() const
{
    if (mc_) ::poseFigure(*mc_->clip(), !fighter_->isInAir, reaction());
}

// ---- knocked down, and the quick way up

void FighterMcCtrler::renderHurtFlying()
{
    if (!fighter_->isInAir) isTouchFloor_ = true;
    if (!fighter_->isAlive) return;
    if (fighter_->actionState == State::HURT_DOWN_TAN) hurtDownFrame_ = 1;
    if (hurtDownFrame_ > 0 && ++hurtDownFrame_ < GameConfig::HURT_DOWN_JUMP_FRAME && actionCtrler_ && actionCtrler_->dashJump()) {
        doHurtDownJump();
        hurtDownFrame_ = 0;
    }
}

void FighterMcCtrler::doHurtDownJump()
{
    if (doingAction_ == "起身" || fighter_->currentHurtDamage() > 240) return;
    if (!fighter_->hasEnergy(GameConfig::ENERGY_HURT_DOWN_JUMP)) return;
    mc_->stopHurtFly();
    fighter_->useEnergy(GameConfig::ENERGY_HURT_DOWN_JUMP);
    const double vx = fighter_->getVecX();
    doAction("起身");
    fighter_->isAllowBeHit = false;
    fighter_->setVelocity(vx, 0);
    fighter_->setDamping(std::abs(vx) * 0.1, 0);
    FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::HURT_RESUME);
}

// ---- poses of a round's start and end

void FighterMcCtrler::sayIntro()
{
    fighter_->actionState = State::KAI_CHANG;
    mc_->goFrame("开场");
}

void FighterMcCtrler::doWin()
{
    FighterEventDispatcher::dispatchEvent(fighter_, FighterEvent::HURT_RESUME);         // no count of hits beside his pose
    effectCtrler->endOwnBisha();                        // the cue that would have ended it never comes
    mc_->stopHurtFly();
    action_.clear();                                    // no fall, landing or guard may take the pose from him
    nowDoing("胜利");
    isFalling_ = false;
    fighter_->getDisplay()->visible = true;             // the loser's last move may have hidden him, and still run
    fighter_->isAllowBeHit = false;
    justHurtResume_ = false;
    fighter_->isApplyG = true;
    fighter_->setVelocity();
    fighter_->actionState = State::WIN;
    mc_->goFrame("胜利");
}

void FighterMcCtrler::doLose()
{
    fighter_->actionState = State::LOSE;
    mc_->goFrame("失败");
}
