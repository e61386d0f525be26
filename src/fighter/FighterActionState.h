#pragma once

/// What a fighter is doing, as the other parts of the engine see it: the values of `actionState`.
struct FighterActionState {
    enum : int {
        NORNAL = 0,                 ///< free: standing or walking
        ATTACK_ING = 10,
        SKILL_ING = 11,
        BISHA_ING = 12,
        BISHA_SUPER_ING = 13,
        JUMP_ING = 14,
        DASH_ING = 15,
        HURT_ACT_ING = 16,          ///< counter stance
        DASH_BACK_ING = 17,
        DEFENCE_ING = 20,
        HURT_ING = 21,
        HURT_FLYING = 22,
        HURT_DOWN = 23,             ///< lying on the floor
        HURT_DOWN_TAN = 24,         ///< bouncing off the floor
        DEAD = 30,
        FREEZE = 40,                ///< the action plays out and takes no more commands
        DREVAI_ING = 50,            ///< transform
        KAI_CHANG = 60,             ///< intro
        WIN = 61,
        LOSE = 62,
    };

    static bool isAllowWinState(int v) { return v != BISHA_ING && v != BISHA_SUPER_ING && v != DREVAI_ING; }
    static bool isAttacking(int v) { return v >= ATTACK_ING && v <= BISHA_SUPER_ING; }
    static bool allowGhostStep(int v) { return isAllowWinState(v); }
    static bool isHurting(int v) { return v >= HURT_ING && v <= HURT_DOWN_TAN; }
};
