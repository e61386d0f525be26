#pragma once
#include "platform/core/Geometry.h"

/// The constants that tune a fight, and the few switches that settings change while the game runs.
/// Speeds and dampings are pixels per 1/30 s; a tick is one step of the movies, 30 a second.
struct GameConfig {
    // Frame rates
    inline static int FPS_GAME = 60;                    ///< logic frames a second of a fight; see `setGameFps`
    static constexpr int FPS_UI = 30;                   ///< all other screens
    static constexpr int FPS_ANIMATE = 30;              ///< ticks a second
    inline static int FPS_SHINE_EFFECT = 15;            ///< steps a second of a screen flash; 0 switches flashes off
    inline static double SPEED_PLUS = 0.5;              ///< movement per logic frame; lower in slow motion
    static double SPEED_PLUS_DEFAULT() { return 30.0 / FPS_GAME; }
    static void setGameFps(int fps)
    {
        FPS_GAME = fps;
        SPEED_PLUS = SPEED_PLUS_DEFAULT();
    }

    inline static bool SHOW_HOW_TO_PLAY = true;         ///< arcade begins with the how-to-play screen
    inline static int MAP_LOGO_STATE = 0;               ///< 1 shows the logo of maps that have one
    inline static int HURT_FRAME_OFFSET = 3;            ///< ticks added to the hurt time of a hit
    static constexpr Point GAME_SIZE{800, 600};         ///< the logical screen
    static constexpr int FIGHTER_HP_MAX = 1000;

    // Gravity and movement
    static constexpr double G = 12, G_ADD = 1.2, G_ON_FLOOR = 4;
    static constexpr double DAMPING_A_TICK = 2;         ///< what a damping of 1 takes off a speed in each tick
    static constexpr double PUSH_SPEED = 12;            ///< up to it a touch pushes the other ahead; who is faster runs into him
    static constexpr int X_SIDE_OFFSET = 10;            ///< fighters stay this far inside the map's sides
    static constexpr double CAMERA_TWEEN_SPD = 2.5;

    // Jumping, in ticks
    static constexpr double BULLET_HOLD_FRAME_PLUS = 2;
    static constexpr int JUMP_DELAY_FRAME = 2, JUMP_DELAY_FRAME_AIR = 1;
    static constexpr double JUMP_DAMPING = 0.5;

    // Being hit: gaps without further hits, and how long it holds; DOWN means a blow that knocks flying
    static constexpr int HURT_JUMP_FRAME = 15;          ///< least flight before landing
    static constexpr int HURT_GAP_FRAME = 4;
    static constexpr int HURT_STRING_DAMAGE = 400, HURT_STRING_RETURNS = 3;     ///< then a blow that comes back knocks flying
    static constexpr int HURT_ACTION_TIMES = 20;        ///< so often may one action deal the same blow before that
    static constexpr int HURT_IDLE_FRAME_MAX = 90;      ///< of a stun that nobody uses: see `cutIdleStun`
    static constexpr int HURT_DEAD_FRAME_MAX = 8;       ///< until the dead falls
    static constexpr int BREAK_DEF_GAP_FRAME = 4, BREAK_DEF_DOWN_GAP_FRAME = 10, BREAK_DEF_HOLD_FRAME = 42;
    static constexpr int DEFENSE_GAP_FRAME = 4, DEFENSE_GAP_FRAME_DOWN = 8;
    static constexpr double DEFENSE_DAMPING_X = 1;
    static constexpr double DEFENSE_LOSE_HP_RATE = 0.05;
    static constexpr int DEFENSE_HOLD_FRAME_MIN = 5, DEFENSE_HOLD_FRAME_MAX = 10, DEFENSE_HOLD_FRAME_DOWN = 10;
    static constexpr double HURT_DAMPING_X = 0.1, HURT_DAMPING_Y = 0.5;
    static constexpr double HURT_Y_ADD_INAIR = 3, HURT_Y_ADD = 6;
    static constexpr double HURT_FLY_DAMPING_X = 0, HURT_FLY_DAMPING_Y = 0.5;
    static constexpr double HIT_FLOOR_DAMPING_X = 2, HIT_FLOOR_DAMPING_X_HEAVY = 4;
    static constexpr double HIT_FLOOR_TAN_Y_MIN = 3, HIT_FLOOR_TAN_Y_MAX = 8;   ///< bounce off the floor
    static constexpr int HIT_DOWN_FRAME = 15, HIT_DOWN_FRAME_HEAVY = 30;
    static constexpr int HIT_DOWN_BY_HITY = 5;          ///< a faster downward blow drives the fighter into the floor
    static constexpr int NO_TOUCH_BAN_ON_VECY = 5;
    static constexpr int HURT_DOWN_JUMP_FRAME = 20, HURT_DOWN_JUMP_DAMPING = 1;

    // What energy pays for
    static constexpr int ENERGY_DASH = 15, ENERGY_DASH_AIR = 30, ENERGY_DASH_BACK = 35, ENERGY_GHOST_STEP = 80;
    static constexpr int ENERGY_HURT_DOWN_JUMP = 30;
    static constexpr double ENERGY_DEFENSE_RATE = 0.2;  ///< by the damage of the guarded blow
    static constexpr int ENERGY_DEFENSE_MAX = 50;
    static constexpr int ENERGY_DEFENSE_BREAK_HIT = 90; ///< for a blow that breaks guards

    // The super-move gauge, and what it pays for; a transformation takes all of it
    static constexpr int QI_MAX = 300, QI_BISHA = 100, QI_BISHA_SUPER = QI_MAX, QI_GHOST_STEP = 60;

    // Energy and gauges, per tick
    static constexpr double USE_ENERGY_CD = 0.8;        ///< seconds without regain after spending
    static constexpr double ENERGY_ADD_NORMAL = 2, ENERGY_ADD_DEFENSE = 0.8;
    static constexpr double ENERGY_ADD_OVER_LOAD_PERFRAME = 0.6, ENERGY_ADD_OVER_LOAD_RESUME = 30;
    // Super-move gauge gained for a hit made, by the power of the hit
    static constexpr double QI_ADD_HIT_RATE = 0.17, QI_ADD_HIT_BISHA_RATE = 0.02, QI_ADD_HIT_BULLET_RATE = 0.1;
    static constexpr double QI_ADD_HIT_ATTACKER_RATE = 0.13, QI_ADD_HIT_ASSISTER_RATE = 0.15, QI_ADD_HIT_MAX = 15;
    static constexpr double QI_ADD_HURT_RATE = 0.08, QI_ADD_HURT_MAX = 20;
    static constexpr double FUZHU_QU_ADD_PERFRAME = 0.2;
};
