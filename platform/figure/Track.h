#pragma once
#include "platform/figure/Pose.h"
#include <span>

/// A movement: poses in order of time, from 0 to 1, and the curve that leads to each.
struct Track {
    std::span<const file::Moment> moments;          ///< at least one
    std::span<const file::Pose> poses;              ///< those that the moments number
    bool level = false;                             ///< see mixLevel

    Pose at(double time) const;
};
