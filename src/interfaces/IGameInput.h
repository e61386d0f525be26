#pragma once
#include "platform/core/Ref.h"

class KeyConfigVO;

/// What a player can do with a device.
enum class GameInputAction {
    anyKey, back, select, up, down, left, right, attack, jump, dash, skill, superSkill, special, drevai, count
};

/// What a key that is down may still mean: also a choice in a menu, or only a move, or nothing until it has been released.
/// Directions always go on.
enum class PressMeaning { ANYTHING, MOVE, NOTHING };

/// An input device: a keyboard, a touch pad, a controller, or the other end of a LAN game.
class IGameInput : public RefCounted {
public:
    virtual void initlize() {}
    /// A key map, for devices that have keys.
    virtual void setConfig(const KeyConfigVO*) {}
    virtual bool enabled() const { return enabled_; }
    virtual void setEnabled(bool enabled) { enabled_ = enabled; }
    /// Each key that has been pressed since the last time means no more than this, as long as it is down.
    virtual void clear(PressMeaning) {}
    /// Whether a control of this action is down now, and may mean it.
    virtual bool isDown(GameInputAction action) const = 0;

    bool anyKey() const { return isDown(GameInputAction::anyKey); }
    bool back() const { return isDown(GameInputAction::back); }
    bool select() const { return isDown(GameInputAction::select); }
    bool up() const { return isDown(GameInputAction::up); }
    bool down() const { return isDown(GameInputAction::down); }
    bool left() const { return isDown(GameInputAction::left); }
    bool right() const { return isDown(GameInputAction::right); }
    bool attack() const { return isDown(GameInputAction::attack); }
    bool jump() const { return isDown(GameInputAction::jump); }
    bool dash() const { return isDown(GameInputAction::dash); }
    bool skill() const { return isDown(GameInputAction::skill); }
    bool superSkill() const { return isDown(GameInputAction::superSkill); }
    bool special() const { return isDown(GameInputAction::special); }
    bool drevai() const { return isDown(GameInputAction::drevai); }

private:
    bool enabled_ = true;
};
