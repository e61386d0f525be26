#pragma once
#include "fighter/utils/McAreaCacher.h"
#include "interfaces/BaseGameSprite.h"

/// What a fighter has sent into the fight and what plays its own timeline there: an attacker or an assist.
/// It plays one frame a tick up to its last frame but one. Its blows count as the fighter's.
class OwnedSprite : public BaseGameSprite {
public:
    bool isAttacking = false;               ///< the computer opponent guards against it

    const std::string& name() const { return mc()->name; }
    IGameSprite* getOwner() const { return owner_; }
    /// The owner, or the fighter whom an owning assist serves. Null without one.
    FighterMain* ownerFighter() const;
    /// Those of that fighter.
    IGameSprite* getCurrentTarget() const;
    const std::vector<IGameSprite*>& getTargets() const;

    void stop() { isRenderMainAnimate_ = false; }
    void gotoAndPlay(std::string_view frame);
    void gotoAndStop(std::string_view frame);
    /// The box of a named area, in the clip and in the world.
    std::optional<Rect> getCheckHitRect(std::string_view name) const { return mc()->area(name); }
    std::optional<Rect> getHitCheckRect(std::string_view name) const;
    virtual void removeSelf() = 0;

    void destory(bool dispose = true) override;
    void renderAnimate() override;
    void hit(HitVO* hitvo, IGameSprite* target) override;
    std::span<HitVO* const> getCurrentHits() override;

protected:
    explicit OwnedSprite(Clip* mainmc);
    ~OwnedSprite() override;

    /// The last frame but one has been reached.
    virtual void ended() = 0;
    /// The boxes of the present frame that deal blows.
    virtual std::vector<HitArea> findHits() const = 0;

    Ref<IGameSprite> owner_;

private:
    bool isRenderMainAnimate_ = true;
    McAreaCacher<std::vector<HitArea>> hitAreaCache_;
    std::vector<HitVO*> currentHits_;
};
