#pragma once
#include <optional>
#include <string>

class FighterAttacker;
class FighterCtrler;
class FighterEffectCtrl;
class FighterMcCtrler;

/// The handle by which an attacker's frame scripts drive it.
class FighterAttackerCtrler {
public:
    explicit FighterAttackerCtrler(FighterAttacker* attacker) : attacker_(attacker) {}

    /// The owner's; null until the attacker has one. The owner's handles are null when it is no fighter.
    FighterEffectCtrl* effect = nullptr;
    FighterMcCtrler* owner_mc_ctrler() const;
    FighterCtrler* owner_fighter_ctrler() const;

    /// Pixels per 1/30 s along the facing and downwards.
    void move(double x = 0, double y = 0);
    void damping(double x = 0, double y = 0);
    void moveToTarget(std::optional<double> offsetX = {}, std::optional<double> offsetY = {});
    void stopFollowTarget();
    void stop();
    void gotoAndPlay(const std::string& frame);
    void gotoAndStop(const std::string& frame);
    /// The label to play at the next landing; an empty one forgets it.
    void setTouchFloor(const std::string& frame);
    /// From now on plays the action whenever that child touches an opponent.
    void setHitTarget(const std::string& checker, const std::string& action);
    /// The owner's target is still hurt by that blow.
    bool justHit(const std::string& hitId) const;
    /// May leave the map's sides and bottom.
    void setCrossMap(bool v);
    /// No longer counts as attacking; its blows go on.
    void endAct();
    void removeSelf();

    /// The handle's part of the attacker's frame.
    void render();

private:
    void renderHitTarget();
    void renderTouchFloor();

    FighterAttacker* attacker_;
    bool touchFloor_ = false;
    std::string touchFloorFrame_, hitTargetChecker_, hitTargetAction_;
};
