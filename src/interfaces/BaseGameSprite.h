#pragma once
#include "interfaces/IGameSprite.h"
#include "platform/display/Clip.h"
#include <functional>
#include <vector>

struct FloorVO;

/// What fighters, attackers and assists share: place, facing, movement, gravity, hit points and delayed calls.
/// Velocities are pixels per 1/30 s at any frame rate.
class BaseGameSprite : public IGameSprite {
public:
    explicit BaseGameSprite(Clip* mainMc);

    const int id;                       ///< unique in the run
    bool isInAir = false;
    bool isTouchBottom = false;         ///< stands on the map's ground rather than on a platform
    const FloorVO* floor = nullptr;     ///< the platform on which it stands
    std::optional<double> walksFrom;    ///< x before this frame's step, if he stands, walks or guards
    bool isAllowBeHit = true;
    bool isCross = false;               ///< passes through other bodies
    bool isAlive = true;                ///< only live sprites are targets
    bool isAllowLoseHP = true;
    bool isApplyG = true;
    double heavy = 2;                   ///< weight: shares the push when two bodies overlap
    double hp = 1000, hpMax = 1000;
    double defense = 0;                 ///< taken off every loss of hit points
    bool isAllowCrossX = false, isAllowCrossBottom = false;

    virtual double attackRate() const { return attackRate_; }
    virtual void setAttackRate(double rate) { attackRate_ = rate; }

    Clip* mc() const { return mainMc_; }
    double scale() const { return scale_; }
    /// Sizes the clip and leaves it facing right until the next `setDirect`.
    void setScale(double scale);
    int direct() const override { return direct_; }
    void setDirect(int direct) override;
    void updatePosition();

    void destory(bool dispose = true) override;
    bool isDestoryed() const override { return destoryed_; }
    void render() override;
    void renderAnimate() override;
    Clip* getDisplay() const override { return mainMc_; }

    /// Moves at once, by this many pixels at full speed.
    void move(double x = 0, double y = 0);
    void setSpeedRate(double rate) override;

    /// The first velocity and its damping. Setting the velocity takes the damping away.
    Point& getVelocity() { return velocity_; }
    double getVecX() const { return velocity_.x; }
    double getVecY() const { return velocity_.y; }
    void setVecX(double v) { velocity_.x = v; }
    void setVecY(double v) { velocity_.y = v; }
    void setVelocity(double x = 0, double y = 0);
    void addVelocity(double x = 0, double y = 0);
    double getDampingX() const { return damping_.x; }
    double getDampingY() const { return damping_.y; }
    void setDampingX(double v) { damping_.x = v; }
    void setDampingY(double v) { damping_.y = v; }
    void setDamping(double x = 0, double y = 0);
    void addDamping(double x = 0, double y = 0);

    /// The second velocity: a push that runs beside the first.
    Point& getVec2() { return velocity2_; }
    void setVec2(double x = 0, double y = 0, double dampingX = 0, double dampingY = 0);

    /// One frame of falling, at no more than g.
    void applayG(double g);
    virtual void setInAir(bool inAir);
    double getFallSpeed() const { return g_; }
    void setFallSpeed(double v) { g_ = v; }

    /// Brings this sprite in front of the target.
    void hit(HitVO* hitvo, IGameSprite* target) override;
    void beHit(HitVO*, const std::optional<Rect>& = {}) override {}
    std::span<HitVO* const> getCurrentHits() override { return {}; }
    std::optional<Rect> getArea() override;
    std::optional<Rect> getBodyArea() override { return {}; }
    bool allowCrossMapXY() const override { return isAllowCrossX; }
    bool allowCrossMapBottom() const override { return isAllowCrossBottom; }
    bool getIsTouchSide() const override { return isTouchSide_; }
    void setIsTouchSide(bool touches) override { isTouchSide_ = touches; }

    void addHp(double v);
    virtual void loseHp(double v);

    /// Calls the function after this many logic frames, or animation ticks.
    void delayCall(std::function<void()> func, int frame);
    void setAnimateFrameOut(std::function<void()> func, int frame);

    /// Drives itself from the frame loop, for a sprite that is shown outside a fight.
    void renderSelf();
    void stopRenderSelf();

    BaseGameSprite* asBase() override { return this; }

protected:
    ~BaseGameSprite() override;

    Ref<Clip> mainMc_;

private:
    struct DelayedCall {
        std::function<void()> func;
        int frames;
    };
    static void runDelayed(std::vector<DelayedCall>& calls);
    void renderVelocity();

    double attackRate_ = 1;
    double g_ = 0;
    bool isTouchSide_ = false;
    Rect area_;
    int direct_ = 1;
    double scale_ = 1;
    double speedPlus_, dampingRate_ = 1;
    bool destoryed_ = false;
    std::vector<DelayedCall> frameFuncs_, frameAnimateFuncs_;
    Point velocity_, damping_, velocity2_, damping2_;
};
