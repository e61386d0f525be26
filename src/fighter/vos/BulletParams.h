#pragma once
#include <optional>

/// How a bullet flies along one axis; what is left out keeps the bullet's own value.
struct BulletMotion {
    std::optional<double> start;    ///< pixels per 1/30 s
    std::optional<double> add;      ///< the speed changes by twice this per 1/30 s
    std::optional<double> max, min;
    std::optional<double> hit;      ///< speed after a hit
};

/// What a movie passes to `fire`:  {.x = {10, 2.5, 25}, .y = {.start = -4, .min = -10}, .hold = 5, .hits = 1}
/// A plain speed is written {5}; x is along the facing. A life, number of hits or durability of 0 counts as left out.
struct BulletParams {
    BulletMotion x, y;
    double hold = 0;                ///< seconds of life; 0 or -1: no end
    int hits = 0;                   ///< hits before it bursts; 0: no limit
    int hp = 0;                     ///< durability; 0: 100
};
