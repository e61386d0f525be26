/*
 * Passes the calls of frame scripts on to one sprite and remembers which frames to jump to on a
 * hit or a landing. The setters just store labels; render() compares them with the sprite's state
 * in every frame and makes the jump. Hits are handled before the landing, and either jump is left
 * out once the sprite is destroyed.
 */
#include "fighter/ctrler/OwnedSpriteCtrler.h"
#include "fighter/FighterMain.h"
#include "fighter/OwnedSprite.h"

FighterCtrler* OwnedSpriteCtrler::owner_fighter_ctrler() const
{
    const FighterMain* const fighter = sprite_->getOwner() ? sprite_->getOwner()->asFighter() : nullptr;
    return fighter ? fighter->getCtrler() : nullptr;
}

FighterMcCtrler* OwnedSpriteCtrler::owner_mc_ctrler() const
{
    const FighterCtrler* const ctrler = owner_fighter_ctrler();
    return ctrler ? ctrler->getMcCtrl() : nullptr;
}

// Only x is mirrored: with a facing of -1, move(5, 2) gives the velocity (-5, 2).
void OwnedSpriteCtrler::move(double x, double y) { sprite_->setVelocity(x * sprite_->direct(), y); }
void OwnedSpriteCtrler::damping(double x, double y) { sprite_->setDamping(x, y); }
void OwnedSpriteCtrler::stop() { sprite_->stop(); }
void OwnedSpriteCtrler::gotoAndPlay(Label frame) { sprite_->gotoAndPlay(frame); }
void OwnedSpriteCtrler::gotoAndStop(Label frame) { sprite_->gotoAndStop(frame); }
void OwnedSpriteCtrler::setTouchFloor(Label frame) { touchFloorFrame_ = frame; }

void OwnedSpriteCtrler::setHitTarget(Checker checker, Label action)
{
    hitTargetChecker_ = checker;
    hitTargetAction_ = action;
}

void OwnedSpriteCtrler::endAct() { sprite_->isAttacking = false; }
void OwnedSpriteCtrler::removeSelf() { sprite_->removeSelf(); }

bool OwnedSpriteCtrler::targetHit(std::string_view hitId, bool includeDefense) const
{
    const FighterMain* const fighter = sprite_->ownerFighter();
    return fighter && fighter->getCtrler()->justHit(hitId, includeDefense);
}

void OwnedSpriteCtrler::render()
{
    renderHitTarget();
    if (!sprite_->isDestoryed()) renderTouchFloor();
}

void OwnedSpriteCtrler::renderHitTarget()
{
    if (hitTargetChecker_.empty()) return;
    const auto checker = sprite_->getHitCheckRect(hitTargetChecker_);
    if (!checker) return;
    const auto& targets = sprite_->getTargets();
    // Counted to the end before the first jump, so the loop over the targets is over when frames
    // change.
    auto met = std::count_if(targets.begin(), targets.end(), [&checker](IGameSprite* target) {
        const auto body = target->getBodyArea();
        return body && body->intersects(*checker);
    });
    for (; met > 0 && !sprite_->isDestoryed(); --met) sprite_->gotoAndPlay(hitTargetAction_);       // once for each that it meets
}

void OwnedSpriteCtrler::renderTouchFloor()
{
    // True only in the frame where the sprite comes down. touchFloor_ starts as false, so a sprite
    // that begins on the floor lands in its first frame.
    const bool landed = !sprite_->isInAir && !touchFloor_;
    touchFloor_ = !sprite_->isInAir;
    // The label is emptied before the jump, so it serves one landing, and a label set during the
    // jump is kept.
    if (landed && !touchFloorFrame_.empty()) sprite_->gotoAndPlay(std::exchange(touchFloorFrame_, {}));
}
