#pragma once

/// Kinds of blow: they choose the effects.
struct HitType {
    enum : int {
        NONE = 0,                   ///< shows and sounds nothing
        KAN = 1,                    ///< slash
        DA = 2,                     ///< blow
        DA_HEAVY = 3,
        MAGIC = 4,
        MAGIC_HEAVY = 5,
        KAN_HEAVY = 6,
        FIRE = 7,
        ICE = 8,
        ELECTRIC = 9,
        STONE = 10,
        CATCH = 11,                 ///< throw
    };
    static bool isHeavy(int v) { return v == DA_HEAVY || (v >= MAGIC_HEAVY && v <= ELECTRIC); }
};
