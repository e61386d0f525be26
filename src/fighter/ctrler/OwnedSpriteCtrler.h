#pragma once
#include "fighter/cues/Names.h"

class FighterCtrler;
class FighterMcCtrler;
class OwnedSprite;

/// What the frame scripts of attackers and assists have in common to drive their sprite.
class OwnedSpriteCtrler {
public:
    explicit OwnedSpriteCtrler(OwnedSprite* sprite) : sprite_(sprite) {}

    /// Null when the owner is no fighter.
    FighterMcCtrler* owner_mc_ctrler() const;
    FighterCtrler* owner_fighter_ctrler() const;

    void move(double x = 0, double y = 0);              ///< pixels per 1/30 s along the facing and downwards
    void damping(double x = 0, double y = 0);
    void stop();
    void gotoAndPlay(Label frame);
    void gotoAndStop(Label frame);
    /// Played at the next landing; without a label nothing is.
    void setTouchFloor(Label frame = {});
    /// Played from now on whenever the named area meets an opponent's body.
    void setHitTarget(Checker checker, Label action);
    void endAct();                                      ///< no longer counts as attacking; its blows go on
    void removeSelf();

    /// The handle's part of the sprite's frame.
    void render();

protected:
    /// The fighter's target is still hurt by that blow or, if asked, guarded it.
    bool targetHit(std::string_view hitId, bool includeDefense) const;

private:
    void renderHitTarget();
    void renderTouchFloor();

    OwnedSprite* sprite_;
    bool touchFloor_ = false;
    std::string touchFloorFrame_, hitTargetChecker_, hitTargetAction_;
};
