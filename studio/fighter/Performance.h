#pragma once
#include "platform/core/Geometry.h"
#include "platform/figure/Pose.h"
#include <vector>

/// A movement as one figure does it: finished poses, and when they are reached.
struct Performance {
    std::vector<file::Moment> moments;
    std::vector<file::Pose> poses;
    file::Body body;
    int ticks;
    bool level;
    bool inAir;                         ///< nothing keeps a blow above the feet

    void add(const Pose& pose, file::Curve curve, double time);
    Pose pose(const file::Moment& moment) const { return Pose(poses[moment.pose()]); }
    Pose at(double time) const;
    /// Where the joint is at that time, in game units from the feet.
    Point where(file::Joint joint, double time) const;
    /// The box that these ends and their limbs sweep in a span of time, in game units from the feet.
    Rect sweep(const std::vector<file::Joint>& ends, double from, double to) const;
};
