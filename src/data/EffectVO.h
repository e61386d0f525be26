#pragma once
#include "platform/display/Colour.h"
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

/// One entry of the effect table: a clip and a sound of the effect movie, and what happens with them.
struct EffectVO {
    struct Shake {
        int pow, time;                      ///< up and down; milliseconds
    };
    struct Shine {
        uint32_t color;
        double alpha;
    };

    struct SlowDown {
        double rate = 1.5;
        double time = 1000;                 ///< milliseconds
    };

    std::string className;                  ///< of the clip; empty: only the fighter changes
    std::string sound = {};
    Blend blendMode = Blend::Normal;
    int freeze = 0;                         ///< milliseconds for which the match stands still
    std::optional<Shake> shake = {};
    std::optional<Shine> shine = {};
    std::string specialEffectId = {};       ///< what the blow leaves on the one it hurts
    bool randRotate = false;                ///< starts at a random turn
    bool followDirect = false;              ///< faces as the one who hits
    bool overFighters = false;              ///< so small that it hides nobody; all else shows behind them
    bool isSpecial = false;                 ///< stays with the hurt fighter until he recovers; he looks so meanwhile:
    std::array<float, 3> targetColorOffset = {};        ///< red, green and blue, added to his colours
    std::vector<ColourTransform> targetFilters = {};    ///< one after the other, after the offset
    std::optional<SlowDown> slowDown = {};
};
