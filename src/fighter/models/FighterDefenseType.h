#pragma once

/// How a fighter guards: it chooses the guard effects.
struct FighterDefenseType {
    enum : int { SWOARD = 0, HAND = 1 };
};
