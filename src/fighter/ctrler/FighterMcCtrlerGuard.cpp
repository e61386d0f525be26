/*
 * Holds the guard stance and settles blows that land on it. doDefense() enters the stance,
 * renderDefense() turns it, and renderDefenseAnimate() raises the guard or lets it drop when the
 * key is released. A guarded blow goes to doDefenseHit(), which ends in a short hold, a broken
 * guard, or doHurt() if the reduced damage kills. isDefensing marks the stance, while isDefense_
 * decides whether beHit() treats a blow as blocked.
 */
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "fighter/Bullet.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include <algorithm>

using State = FighterActionState;

// ---- the stance

void FighterMcCtrler::doDefense()
{
    // Without this, repeated calls would restart the stance and its delay.
    if (action_.isDefensing) return;
    fighter_->actionState = State::DEFENCE_ING;
    dampingPercent(1, 1);
    setDefenseAction();
}

void FighterMcCtrler::setDefenseAction()
{
    // Clearing comes first, since the flag and the moves allowed out of guard are written into the
    // same action_.
    action_.clear();
    action_.isDefensing = true;
    setSkill1();
    setZhao2();
    setBishaSUPER();
    setJumpDown();
    setDashBack();
    // The guard blocks at once only while justDefenseFrame_ is running; otherwise
    // renderDefenseAnimate() raises it after the delay.
    isDefense_ = justDefenseFrame_ > 0;
    defenseFrameDelay_ = 1;
    mc_->goFrame("防御", true, 3);
}

void FighterMcCtrler::renderDefense()
{
    renderBeHitGap();
    const int direct = actionCtrler_->moveLEFT() ? -1 : actionCtrler_->moveRIGHT() ? 1 : fighter_->direct();
    if (direct == fighter_->direct()) return;
    fighter_->setDirect(direct);
    // Turning starts the stance afresh, delay included.
    setDefenseAction();
}

void FighterMcCtrler::renderDefenseAnimate()
{
    // The counter starts at 1 and keeps falling: the first call returns, the second can raise the
    // guard, and the sixth, at -5, is the earliest that can drop it. A brief tap therefore still
    // shows a short guard.
    if (action_.isDefenseHiting || defenseFrameDelay_-- > 0) return;
    if (commandsEnabled() && actionCtrler_->defense()) {
        isDefense_ = true;
    } else if (defenseFrameDelay_ <= -5) {
        action_.isDefensing = false;
        mc_->goFrame("防御恢复", false, 0, {.delay = 1, .call = [this] { idle(); }});
    }
}

// ---- guarded blows

void FighterMcCtrler::doDefenseHit(HitVO* hitvo, const std::optional<Rect>& hitRect)
{
    const int damage = hitvo->getDamage();
    fighter_->loseHp(damage * GameConfig::DEFENSE_LOSE_HP_RATE);
    // The reduced damage is already taken here; a death leaves guarding altogether and runs
    // through doHurt().
    if (GameLogic::checkFighterDie(fighter_)) return doHurt(hitvo, hitRect);
    fighter_->defenseHit = hitvo;
    const int cost = hitvo->isBreakDef ? GameConfig::ENERGY_DEFENSE_BREAK_HIT
                                       : std::min(int(damage * GameConfig::ENERGY_DEFENSE_RATE), GameConfig::ENERGY_DEFENSE_MAX);
    // Asked before paying, because afterwards the answer would concern what is left.
    const bool holds = fighter_->hasEnergy(cost);
    fighter_->useEnergy(cost);
    if (!holds) return doBreakDefense(hitvo, hitRect);
    constexpr int mostAtWall = 10;                      // of one shot, or it would hold him there as long as it lives
    Bullet* const shot = hitvo->owner ? hitvo->owner->asBullet() : nullptr;
    // A hitTimes of -1 needs its own test, as the comparison with the cap would miss it.
    if (shot && fighter_->getIsTouchSide() && (shot->hitTimes == -1 || shot->hitTimes > mostAtWall)) shot->hitTimes = mostAtWall;

    const bool flies = hitvo->hurtType == 1;
    beHitGap_ = flies ? GameConfig::DEFENSE_GAP_FRAME_DOWN : GameConfig::DEFENSE_GAP_FRAME;
    fighter_->isAllowBeHit = false;
    action_.isDefenseHiting = true;
    // Milliseconds become frames, and a fifth of them is kept: 1000 at 30 frames a second gives 6,
    // before the limits apply.
    defenseHoldFrame_ = flies ? GameConfig::DEFENSE_HOLD_FRAME_DOWN
                              : int(std::clamp<double>(hitvo->hurtTime / 1000 * GameConfig::FPS_GAME / 5,
                                    GameConfig::DEFENSE_HOLD_FRAME_MIN, GameConfig::DEFENSE_HOLD_FRAME_MAX));
    fighter_->setVelocity(hitvo->hitx * hitvo->direct(), 0);
    fighter_->setDamping(GameConfig::DEFENSE_DAMPING_X, 0);
    if (hitRect) EffectCtrl::I().doDefenseEffect(hitvo, *hitRect, fighter_->defenseType, fighter_);
}

void FighterMcCtrler::doBreakDefense(HitVO* hitvo, const std::optional<Rect>& hitRect)
{
    // Comes on top of the share already lost in doDefenseHit().
    fighter_->loseHp(hitvo->getDamage() / 10.0);
    beHitGap_ = hitvo->hurtType == 1 ? GameConfig::BREAK_DEF_DOWN_GAP_FRAME : GameConfig::BREAK_DEF_GAP_FRAME;
    fighter_->isAllowBeHit = false;
    fighter_->energyOverLoad = false;
    isDefense_ = false;
    action_.clearState();
    // Must follow clearState(), since it raises isHurting for the new stun.
    hurtInPlace(GameConfig::BREAK_DEF_HOLD_FRAME);
    // A hitx of 2 becomes 5 and 14 becomes 10; a negative one also becomes 5, so a broken guard is
    // always pushed along the blow.
    fighter_->setVelocity(std::clamp(hitvo->hitx, 5.0, 10.0) * hitvo->direct(), 0);
    fighter_->setDamping(GameConfig::HURT_DAMPING_X, 0);
    if (!hitRect) return;
    EffectCtrl::I().doDefenseEffect(hitvo, *hitRect, fighter_->defenseType, fighter_);
    const double x = hitRect->x + hitRect->width / 2, y = hitRect->y + hitRect->height / 2;
    EffectCtrl::I().doEffectById("break_def", x, y, fighter_->direct(), fighter_);
}

void FighterMcCtrler::renderDefensHiting()
{
    renderBeHitGap();
    // The hold runs out first, then the slide must come to a full stop. Only then does
    // renderDefenseAnimate() go on counting.
    if (defenseHoldFrame_ > 0) --defenseHoldFrame_;
    else if (fighter_->getVecX() == 0) action_.isDefenseHiting = false;
}
