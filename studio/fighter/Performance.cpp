/*
 * Turns a list of moments and finished poses into a pose, a joint's place or a swept box at asked
 * times.
 */
#include "studio/fighter/Performance.h"
#include "platform/figure/Skeleton.h"
#include "platform/figure/Track.h"

using file::Joint;

void Performance::add(const Pose& pose, file::Curve curve, double time)
{
    // The count before the push is the new pose's index, so the moment goes first.
    moments.emplace_back(uint16_t(poses.size()), curve, float(time));
    poses.push_back(pose.stored());
}

Pose Performance::at(double time) const { return Track{moments, poses, level}.at(time); }

Point Performance::where(Joint joint, double time) const
{
    const Skeleton skeleton(at(time), body);
    return skeleton.toGame() * skeleton.joint(joint);
}

Rect Performance::sweep(const std::vector<Joint>& ends, double from, double to) const
{
    constexpr double margin = 5, ground = 2;
    // Eight steps for each full 4 ticks, and at least 8: from .25 to .75 of 16 ticks makes 16
    // steps, so 17 skeletons.
    const int steps = 8 * std::max(1, int((to - from) * ticks / 4));
    Rect box;
    for (int i = 0; i <= steps; ++i) {
        const Skeleton skeleton(at(std::lerp(from, to, double(i) / steps)), body);
        for (const Joint end : ends)
            for (const Joint joint : {end, limbRoot(end)}) {
                const Point p = skeleton.toGame() * skeleton.joint(joint);
                box = box.united({p.x - margin, p.y - margin, 2 * margin, 2 * margin});
            }
    }
    if (!inAir) box.height = std::min(box.bottom(), ground) - box.y;
    return box;
}
