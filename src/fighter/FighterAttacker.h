#pragma once
#include "fighter/vos/AttackerParams.h"
#include "fighter/models/HitVO.h"
#include "interfaces/BaseGameSprite.h"
#include <memory>
#include <vector>

class FighterAttackerCtrler;
class FighterHitModel;

/// A child of a fighter's action clip that acts on its own: a summoned creature, a pillar of fire, a trap.
class FighterAttacker : public BaseGameSprite {
public:
    explicit FighterAttacker(Clip* mainmc, const AttackerParams& params = {});

    std::function<void(FighterAttacker*)> onRemove;
    bool isAttacking = false;               ///< the computer opponent guards against it

    /// The fighter or assist that added it.
    void setOwner(IGameSprite* v);
    IGameSprite* getOwner() const { return owner_; }
    /// The owner, or the fighter whom an owning assist serves; null without one.
    FighterMain* ownerFighter() const;
    /// Places it. Once, right after `setOwner`.
    void init();
    const std::string& name() const { return mc()->name; }
    FighterAttackerCtrler* getCtrler() const { return ctrler_.get(); }
    IGameSprite* getTarget() const;
    const std::vector<IGameSprite*>& getTargets() const;

    /// Offsets along the facing and downwards; an absent one leaves that axis alone.
    void moveToTarget(std::optional<double> offsetX = {}, std::optional<double> offsetY = {});
    void stopFollowTarget();
    void stop();
    void gotoAndPlay(const std::string& frame);
    void gotoAndStop(const std::string& frame);
    /// A named child's box in the world.
    std::optional<Rect> getHitCheckRect(const std::string& name) const;
    void removeSelf();

    void destory(bool dispose = true) override;
    void render() override;
    void renderAnimate() override;
    void hit(HitVO* hitvo, IGameSprite* target) override;
    std::span<HitVO* const> getCurrentHits() override;
    FighterAttacker* asAttacker() override { return this; }

private:
    ~FighterAttacker() override;

    std::unique_ptr<FighterAttackerCtrler> ctrler_;
    Ref<IGameSprite> owner_;
    AttackerParams params_;
    Point start_;                           ///< offsets at which it is placed
    double orgY_;                           ///< where the clip stood in its parent
    bool isRenderMainAnimate_ = true;
};
