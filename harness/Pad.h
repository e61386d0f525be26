#pragma once
#include "input/GameInputer.h"
#include <set>

/// What a player holds down.
struct Pad : IGameInput {
    std::set<GameInputAction> held;
    bool isDown(GameInputAction action) const override { return held.count(action) > 0; }
};
