#pragma once
#include "data/FighterVO.h"
#include "interfaces/BaseGameSprite.h"
#include <memory>

class AssisiterCtrler;

/// A support character that comes for one attack: its movie's root is the whole appearance.
class Assister : public BaseGameSprite {
public:
    /// Throws std::runtime_error when the movie takes no handle.
    explicit Assister(Clip* mainmc);

    std::function<void(Assister*)> onRemove;
    Ref<FighterVO> data;
    bool isAttacking = false;

    const std::string& name() const { return mc()->name; }
    IGameSprite* getOwner() const { return owner_; }
    void setOwner(IGameSprite* v) { owner_ = v; }
    FighterMain* ownerFighter() const { return owner_ ? owner_->asFighter() : nullptr; }
    AssisiterCtrler* getCtrler() const { return ctrler_.get(); }
    /// The owner fighter's; none without one.
    IGameSprite* getTarget() const;
    const std::vector<IGameSprite*>& getTargets() const;

    void goFight();
    void stop();
    void gotoAndPlay(const std::string& frame);
    void gotoAndStop(const std::string& frame);
    std::optional<Rect> getHitCheckRect(const std::string& name) const;
    void finish(bool showEffect = true);
    void removeSelf();

    /// Only with dispose: an assist that left the fight can be called again.
    void destory(bool dispose = true) override;
    void render() override;
    void renderAnimate() override;
    void hit(HitVO* hitvo, IGameSprite* target) override;
    std::span<HitVO* const> getCurrentHits() override;
    Assister* asAssister() override { return this; }

private:
    ~Assister() override;

    std::unique_ptr<AssisiterCtrler> ctrler_;
    Ref<IGameSprite> owner_;
    bool isRenderMainAnimate_ = true;
};
