#pragma once
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include <optional>
#include <span>

class Assister;
class BaseGameSprite;
class Bullet;
class Clip;
class FighterAttacker;
class FighterMain;
class HitVO;
class TeamVO;

/// Everything that takes part in a fight: fighters, bullets, attackers and assists.
class IGameSprite : public RefCounted {
public:
    /// Position in the world; the clip follows in `render`.
    double x = 0, y = 0;
    TeamVO* team = nullptr;

    /// Takes the sprite out of play; with dispose also lets go of its clip.
    virtual void destory(bool dispose = true) = 0;
    virtual bool isDestoryed() const = 0;

    /// Once every logic frame.
    virtual void render() = 0;
    /// Once every animation tick, 30 a second.
    virtual void renderAnimate() = 0;

    virtual Clip* getDisplay() const = 0;
    /// Facing: 1 right, -1 left.
    virtual int direct() const = 0;
    virtual void setDirect(int direct) = 0;

    /// A blow of this sprite landed on the target.
    virtual void hit(HitVO* hitvo, IGameSprite* target) = 0;
    /// This sprite was hit; hitRect is where the blow met the body.
    virtual void beHit(HitVO* hitvo, const std::optional<Rect>& hitRect = {}) = 0;

    /// In the world; nothing for a sprite without one.
    virtual std::optional<Rect> getArea() = 0;
    virtual std::optional<Rect> getBodyArea() = 0;
    /// The hit definitions whose areas are live now, each with its `currentArea` set. Good until the next call.
    virtual std::span<HitVO* const> getCurrentHits() = 0;

    /// May leave the map's sides, and its bottom.
    virtual bool allowCrossMapXY() const = 0;
    virtual bool allowCrossMapBottom() const = 0;
    virtual bool getIsTouchSide() const = 0;
    virtual void setIsTouchSide(bool touches) = 0;
    virtual void setSpeedRate(double rate) = 0;

    /// This sprite as what it is, or null: asked for every pair of sprites on every frame.
    virtual BaseGameSprite* asBase() { return nullptr; }
    virtual FighterMain* asFighter() { return nullptr; }
    virtual Bullet* asBullet() { return nullptr; }
    virtual FighterAttacker* asAttacker() { return nullptr; }
    virtual Assister* asAssister() { return nullptr; }
};
