/*
 * Flies a bullet from its firer until it bursts, runs out of life or leaves the range. The
 * constructor takes the motion and limits, setHitVO then places it, and after that render moves it
 * while renderAnimate plays its frames and obeys their labels. Hits come in through hit and beHit,
 * which share burst as their end. Removal goes through onRemove, and destory lets go of the clip,
 * the firer and the hit definition.
 */
#include "fighter/Bullet.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "fighter/FighterMain.h"
#include "fighter/utils/worldBox.h"

namespace {
void read(Bullet::Motion& motion, const BulletMotion& given)
{
    // Values left out keep their defaults, but a missing add sets 0. A given add of 0.5 becomes an
    // addSpeed of 1.
    motion.speed = given.start.value_or(motion.speed);
    motion.addSpeed = 2 * given.add.value_or(0);
    motion.maxSpeed = given.max.value_or(motion.maxSpeed);
    motion.minSpeed = given.min.value_or(motion.minSpeed);
    motion.hitSpeed = given.hit;
}

/// Against a wall each hit costs half of the speed.
void slowAtWall(Bullet::Motion& motion)
{
    const double speed = motion.hitSpeed.value_or(motion.speed);
    // Repeated hits at the wall take a speed of 8 to 4, 2, 1, 0.5 and then 0.
    motion.hitSpeed = std::abs(speed) < 1 ? 0 : speed / 2;
}

void takeHitSpeed(Bullet::Motion& motion) { motion.speed = motion.hitSpeed.value_or(motion.speed); }
}

Bullet::Bullet(Clip* mc, const BulletParams& params)
    : mc_(mc), orgScaleX_(mc->scaleX), orgRotation_(int(mc->rotation)), speedPlus_(GameConfig::SPEED_PLUS)
{
    mc->stop();                                         // a close-up that holds the fight holds it, too
    read(motionX, params.x);
    read(motionY, params.y);
    // Both 0 and -1 leave the bullet endless.
    if (params.hold != 0 && params.hold != -1) holdFrame = int(params.hold * GameConfig::FPS_GAME);
    if (params.hits != 0) hitTimes = params.hits;
    if (params.hp != 0) hp = hpMax = params.hp;
}

void Bullet::setHitVO(HitVO* v)
{
    owner = v->owner;
    hitVO_ = v->clone();
    // The copy names the bullet as its owner, which lets beHit of another bullet recognise it.
    hitVO_->owner = this;
    // Measured before setDirect mirrors the clip, because the area is kept as facing right.
    bulletArea_ = Matrix::place(0, 0, mc_->scaleX, mc_->scaleY, mc_->rotation) * mc_->area("main").value_or(mc_->bounds());
    x = mc_->x;
    y = mc_->y;
    // The position is still relative to the firer here, so mirroring must come before his position
    // is added. A clip at 30, fired to the left by a sprite at 400, starts at 370, plus the offset
    // of the clip when that sprite is a fighter.
    setDirect(owner->direct());
    x += owner->x;
    y += owner->y;
    if (const FighterMain* fighter = owner->asFighter()) {
        x += fighter->getMC()->x();
        y += fighter->getMC()->y();
    }
    mc_->x = x;
    mc_->y = y;
}

void Bullet::setDirect(int direct)
{
    direct_ = direct;
    mc_->scaleX = orgScaleX_ * direct;
    mc_->rotation = orgRotation_ * direct;
    // Position and speeds are multiplied in place, unlike scale and rotation, which start from the
    // original values.
    x *= direct;
    motionX.speed *= direct;
    motionX.addSpeed *= direct;
    if (motionX.hitSpeed) *motionX.hitSpeed *= direct;
}

void Bullet::destory(bool)
{
    // The destructor calls this again, so a second run must do nothing.
    if (!mc_) return;
    stopAllClips(mc_);
    mc_ = nullptr;
    if (hitVO_) hitVO_->owner = nullptr;                // whom it hurt may still know it
    hitVO_ = nullptr;
    owner = nullptr;
    onRemove = nullptr;
    bulletArea_.reset();
}

// ---- frames

void Bullet::render()
{
    // A burst bullet stands still and no longer ages, while renderAnimate plays it to its end.
    if (!mc_ || isHit_) return;
    move();
    if (!live()) return;
    if (GameLogic::isTouchBottomFloor(this)) {
        // The floor uses up a blow but is no target, so no damage or change of speed follows.
        hit(hitVO_, nullptr);
        EffectCtrl::I().shake(0, 1, 200);
    } else if (GameLogic::isOutRange(this)) {
        removeSelf();
    }
}

void Bullet::move()
{
    x += motionX.speed * speedPlus_;
    y += motionY.speed * speedPlus_;
    mc_->x = x;
    mc_->y = y;
    motionX.speed += motionX.addSpeed * speedPlus_;
    motionY.speed += motionY.addSpeed * speedPlus_;
    // The limits apply to speed in the facing direction. Facing left at -12 with a maximum of 10,
    // forward is 12, is cut to 10 and goes back as -10.
    const double forward = motionX.speed * direct_;
    motionX.speed = std::max(std::min(forward, motionX.maxSpeed), motionX.minSpeed) * direct_;
    motionY.speed = std::max(std::min(motionY.speed, motionY.maxSpeed), motionY.minSpeed);
}

bool Bullet::live()
{
    // With holdFrame 3 the third call ends the life. Once the timeout frame is shown, the
    // countdown stops and the clip's own frames decide the end.
    if (holdFrame == -1 || isTimeout_ || --holdFrame > 0) return true;
    if (!mc_->hasLabel("timeout")) {
        removeSelf();
        return false;
    }
    isTimeout_ = true;
    mc_->gotoAndStop("timeout");
    return true;
}

void Bullet::renderAnimate()
{
    if (!mc_) return;
    mc_->nextFrame();
    const std::string_view label = mc_->currentLabel();
    // Labels are looked at before the end of the clip, so a loop there goes back instead of
    // removing the bullet.
    if (label == "loop") {
        if (mc_->hasLabel("loop_start")) mc_->gotoAndStop("loop_start");
        else mc_->gotoAndStop(1);
    } else if (label == "remove") {
        removeSelf();
    } else if (label == "hit_over") {
        hitAble_ = false;
    } else if (mc_->currentFrame() == mc_->totalFrames() - 1) {
        removeSelf();
    }
}

void Bullet::removeSelf()
{
    // The listener may drop the last reference, and destory clears onRemove, so both the bullet
    // and the function are held during the call.
    const Ref<Bullet> kept(this);
    if (const auto remove = onRemove) remove(this);
}

// ---- blows

std::optional<Rect> Bullet::getArea()
{
    return bulletArea_ ? std::optional(worldBox(*bulletArea_, *this)) : std::nullopt;
}

std::span<HitVO* const> Bullet::getCurrentHits()
{
    if (!hitVO_ || !bulletArea_ || !hitAble_) return {};
    hitVO_->currentArea = getArea();
    // The returned span points at this member, so it stays valid after the call.
    currentHit_ = hitVO_;
    return {&currentHit_, 1};
}

void Bullet::hit(HitVO* hitvo, IGameSprite* target)
{
    // Two bullets that meet change speed without using up a blow; their durability is settled in
    // beHit.
    if (target && target->asBullet()) {
        takeHitSpeed(motionX);
        takeHitSpeed(motionY);
        return;
    }
    // With hitTimes 3 the third blow bursts the bullet.
    if (hitTimes != -1 && --hitTimes <= 0) burst();
    if (!target) return;
    // Without a fighter as owner no damage is dealt here, but the speed may still change.
    if (FighterMain* fighter = owner ? owner->asFighter() : nullptr) {
        fighter->addQi(hitvo->power * GameConfig::QI_ADD_HIT_BULLET_RATE);
        GameLogic::hitTarget(hitvo, fighter, target);
    }
    if (motionX.hitSpeed == 0.0 && motionY.hitSpeed == 0.0) return;
    // The halved speed is stored as hitSpeed first, and the calls below then put it into effect.
    if (target->asBase() && target->getIsTouchSide()) {
        slowAtWall(motionX);
        slowAtWall(motionY);
    }
    takeHitSpeed(motionX);
    takeHitSpeed(motionY);
}

void Bullet::beHit(HitVO* hitvo, const std::optional<Rect>&)
{
    const Bullet* const bullet = hitvo->owner ? hitvo->owner->asBullet() : nullptr;
    // Another bullet takes off its full hpMax, whatever it has left. Against an hpMax of 60, a
    // bullet with 100 keeps 40. A fraction is cut off.
    hp = int(hp - (bullet ? bullet->hpMax : hitvo->power));
    if (hp <= 0) burst();
}

void Bullet::burst()
{
    if (isHit_ || !mc_) return;
    if (mc_->hasLabel("hit")) mc_->gotoAndStop("hit");
    else Debugger::log("Bullet", "no label \"hit\" in " + mc_->name);
    // Set even without a "hit" label, so the bullet stops and deals no more blows either way.
    isHit_ = true;
    hitAble_ = false;
}
