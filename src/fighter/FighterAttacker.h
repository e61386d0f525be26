#pragma once
#include "fighter/OwnedSprite.h"
#include "fighter/ctrler/FighterAttackerCtrler.h"
#include "fighter/vos/AttackerParams.h"

/// A child of a fighter's action clip that acts on its own: a summoned creature, a pillar of fire, a trap.
class FighterAttacker : public OwnedSprite {
public:
    explicit FighterAttacker(Clip* mainmc, const AttackerParams& params = {});

    std::function<void(FighterAttacker*)> onRemove;

    /// The fighter or assist that added it.
    void setOwner(IGameSprite* v);
    /// Places it. Once, right after `setOwner`.
    void init();
    FighterAttackerCtrler* getCtrler() { return &ctrler_; }

    /// To the target, plus these offsets along the facing and downwards. An axis without a value stays.
    void moveToTarget(std::optional<double> offsetX = {}, std::optional<double> offsetY = {});
    void stopFollowTarget();
    void removeSelf() override;

    void destory(bool dispose = true) override;
    void render() override;
    FighterAttacker* asAttacker() override { return this; }

private:
    ~FighterAttacker() override;
    void ended() override { removeSelf(); }
    std::vector<HitArea> findHits() const override;

    FighterAttackerCtrler ctrler_{this};
    AttackerParams params_;
    const Point org_;                       ///< where the clip stood in its parent
};
