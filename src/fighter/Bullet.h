#pragma once
#include "fighter/models/HitVO.h"
#include "fighter/vos/BulletParams.h"
#include "interfaces/IGameSprite.h"
#include "platform/display/Clip.h"
#include <functional>

/// A child of a fighter's action clip that flies on its own.
///
/// Its frame labels steer it: "loop" goes back to "loop_start" or frame 1, "hit_over" ends its blows, "remove" takes it away;
/// "hit" is shown when it bursts, "timeout" when its life has run out.
class Bullet : public IGameSprite {
public:
    explicit Bullet(Clip* mc, const BulletParams& params = {});

    int hp = 100, hpMax = 100;              ///< durability; hpMax is what it takes off another bullet
    int holdFrame = -1;                     ///< frames of life left; -1: endless
    int hitTimes = -1;                      ///< blows left before it bursts; -1: no limit
    Ref<IGameSprite> owner;                 ///< who fired it
    std::function<void(Bullet*)> onRemove;

    /// Pixels per 1/30 s along one axis.
    struct Motion {
        double speed, addSpeed = 0, maxSpeed = 999, minSpeed = -999;
        std::optional<double> hitSpeed;     ///< the speed after a hit
    };
    Motion motionX{5}, motionY{0};

    /// Places the bullet at its firer, with a copy of the definition. Once, right after construction.
    void setHitVO(HitVO* v);
    /// It still hits.
    bool isAttacking() const { return hitAble_; }

    void destory(bool dispose = true) override;
    bool isDestoryed() const override { return !mc_; }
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
    ~Bullet() override { destory(); }
    void move();
    /// False when the bullet's life has ended.
    bool live();
    void burst();
    void removeSelf();

    Ref<Clip> mc_;
    Ref<HitVO> hitVO_;
    HitVO* currentHit_ = nullptr;
    std::optional<Rect> bulletArea_;        ///< relative to its position, facing right
    const double orgScaleX_;
    const int orgRotation_;
    double speedPlus_;
    int direct_ = 1;
    bool isHit_ = false;                    ///< burst: stays where it is
    bool isTimeout_ = false;
    bool hitAble_ = true;
};
