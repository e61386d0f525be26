#pragma once
#include "mob/input/JoySticker.h"

/// A game controller, read by its map.
class GameJoystickInput : public IGameInput {
public:
    explicit GameJoystickInput(const JoyStickConfigVO& map) : map_(map) {}
    void clear(PressMeaning most) override { JoySticker::clear(most); }
    bool isDown(GameInputAction action) const override;

private:
    const JoyStickConfigVO& map_;
};
