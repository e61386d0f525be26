#pragma once
#include "fighter/vos/BulletParams.h"
#include "fighter/models/HitVO.h"
#include "interfaces/IGameSprite.h"
#include "platform/display/Clip.h"
#include <functional>
#include <string_view>

/// A child of a fighter's action clip that flies on its own.
class Bullet : public IGameSprite {
public:
    explicit Bullet(Clip* mc, const BulletParams& params = {});

    int hp = 100, hpMax = 100;              ///< durability; hpMax is what it takes off another bullet
    int holdFrame = -1;                     ///< frames of life left; -1: endless
    int hitTimes = -1;                      ///< blows left before it bursts; -1: no limit
    Ref<IGameSprite> owner;
    std::function<void(Bullet*)> onRemove;

    Point speed{5, 0}, addSpeed;            ///< pixels per 1/30 s, and their change
    Point maxSpeed{999, 999}, minSpeed{-999, -999};
    std::optional<double> hitSpeedX, hitSpeedY;     ///< taken after a hit

    /// Places the bullet at its firer, with a copy of the definition. Once, right after construction.
    void setHitVO(HitVO* v);
    /// It still hits.
    bool isAttacking() const { return hitAble_; }

    void destory(bool dispose = true) override;
    bool isDestoryed() const override { return destoryed_; }
    void render() override;
    void renderAnimate() override;
    Clip* getDisplay() const override { return mc_; }
    int direct() const override { return direct_; }
    void setDirect(int direct) override;
    void hit(HitVO* hitvo, IGameSprite* target) override;
    void beHit(HitVO* hitvo, const std::optional<Rect>& hitRect = {}) override;
    std::optional<Rect> getArea() override;
    std::optional<Rect> getBodyArea() override { return getArea(); }
    std::span<HitVO* const> getCurrentHits() override;
    bool allowCrossMapXY() const override { return true; }
    bool allowCrossMapBottom() const override { return false; }
    bool getIsTouchSide() const override { return false; }
    void setIsTouchSide(bool) override {}
    void setSpeedRate(double rate) override { speedPlus_ = rate; }
    Bullet* asBullet() override { return this; }

private:
    ~Bullet() override;
    void move();
    bool renderLife();
    void slowAfterHit(IGameSprite* target);
    void burst();
    void removeSelf();

    Ref<Clip> mc_;
    Ref<HitVO> hitVO_;
    HitVO* currentHits_[1] = {};
    std::optional<Rect> area_;              ///< relative to its position, facing right
    double orgScaleX_, orgRotation_;
    double speedPlus_;
    int direct_ = 1;
    bool isHit_ = false, isTimeout_ = false, hitAble_ = true, destoryed_ = false;
};
