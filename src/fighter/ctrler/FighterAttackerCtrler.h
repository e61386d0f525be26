#pragma once
#include "fighter/ctrler/OwnedSpriteCtrler.h"
#include <optional>

class FighterAttacker;
class FighterEffectCtrl;

/// The handle by which an attacker's frame scripts drive it.
class FighterAttackerCtrler : public OwnedSpriteCtrler {
public:
    explicit FighterAttackerCtrler(FighterAttacker* attacker);

    FighterEffectCtrl* effect = nullptr;                ///< its owner's; null until it has one

    /// To the target, plus x along the facing and y. An axis without a value stays.
    void moveToTarget(std::optional<double> offsetX = {}, std::optional<double> offsetY = {});
    void stopFollowTarget();
    /// The owner's target is still hurt by that blow.
    bool justHit(HitId hitId) const { return targetHit(hitId, false); }
    void setCrossMap(bool v);                           ///< may leave the map's sides and bottom

private:
    FighterAttacker* attacker_;
};
