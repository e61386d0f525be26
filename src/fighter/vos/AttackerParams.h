#pragma once
#include <limits>
#include <optional>

/// Where an attacker starts along one axis. `{30}` stands 30 beyond where the clip is drawn; with `offset` the drawn place
/// does not count.
struct AttackerPlace {
    struct Range {
        double min = -std::numeric_limits<double>::infinity(), max = std::numeric_limits<double>::infinity();
    };
    double add = 0;
    std::optional<double> offset;
    bool moveToTarget = false;      ///< placed at the target when added
    bool followTarget = false;      ///< kept at the target
    Range range;                    ///< limits of the distance from the owner when placed at the target
};

/// What a movie passes to `addAttacker`:  {.x = {.offset = 0, .moveToTarget = true, .range = {0, 200}}, .applyG = false}
struct AttackerParams {
    AttackerPlace x, y;
    bool applyG = true;
};
