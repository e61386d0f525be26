/*
 * Finds the two moments around a time and blends their poses along the later one's curve; times
 * outside the range get the first or last pose.
 */
#include "platform/figure/Track.h"
#include "platform/movie/Curve.h"

Pose Track::at(double time) const
{
    const auto pose = [this](const file::Moment& moment) { return Pose(poses[moment.pose()]); };
    if (time <= moments.front().time()) return pose(moments.front());
    for (size_t i = 1; i < moments.size(); ++i) {
        const file::Moment &from = moments[i - 1], &to = moments[i];
        // Of two moments at .5, time .5 ends on the first.
        if (time > to.time()) continue;
        const double length = to.time() - from.time();
        const double share = length > 0 ? along(to.curve(), (time - from.time()) / length) : 1;
        return (level ? mixLevel : mix)(pose(from), pose(to), share);
    }
    return pose(moments.back());
}
