#pragma once
#include "platform/display/Colour.h"
#include <optional>
#include <string>

/// One entry of the effect table: a clip and a sound of the effect movie, and what happens with them.
struct EffectVO {
    struct Shake {
        int pow = 0, time = 0;              ///< up and down; milliseconds
    };
    struct Shine {
        uint32_t color = 0xffffff;
        double alpha = 0.2;
    };

    std::string className;                  ///< of the clip; empty: only the fighter changes
    std::string sound;
    Blend blendMode = Blend::Normal;
    int freeze = 0;                         ///< milliseconds for which the match stands still
    Shake shake = {};
    std::optional<Shine> shine = {};
    bool randRotate = false;                ///< starts at a random turn
    bool followDirect = false;              ///< faces as the one who hits
    std::string specialEffectId = {};       ///< what the blow leaves on the one it hurts
    /// On the hurt fighter while the effect lasts; an effect that has one is bound to its fighter.
    std::optional<ColourTransform> targetColour = {};
};
