#pragma once
#include "interfaces/IGameInput.h"
#include "mob/data/JoyStickConfigVO.h"

/// A game controller, read by its map.
class GameJoystickInput : public IGameInput {
public:
    explicit GameJoystickInput(const JoyStickConfigVO& map) : map_(map) {}
    bool isDown(GameInputAction action) const override;

private:
    const JoyStickConfigVO& map_;
};
