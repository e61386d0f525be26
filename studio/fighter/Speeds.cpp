/*
 * Walks through the frames once with the cues beside them and carries the speed from one frame to
 * the next: cues change it, the frame records it, and damping then acts on it for the frame after.
 */
#include "studio/fighter/Speeds.h"
#include "GameConfig.h"
#include "pel/utils/NumberUtils.h"
#include <algorithm>

std::vector<Point> speedsOn(const ClipScripts& scripts, int first, int last, double walk, Point speed)
{
    std::vector<Point> speeds;
    Point damping;
    // Needs the calls sorted by frame. Those before `first` are passed over, so their effect must
    // come in through `speed`.
    auto call = std::ranges::lower_bound(scripts.calls, first, {}, &ScriptCall::frame);
    for (int frame = first; frame <= last; ++frame) {
        bool jumps = false;
        for (; call != scripts.calls.end() && call->frame == frame; ++call) {
            const std::string_view cue = memberOf(*call);
            // With a walk of 5, movePercent 1.2 gives 6 pixels a tick.
            const double unit = cue.ends_with("Percent") ? walk : 1;
            const Point given{call->number(0) * unit, call->number(1) * unit};
            if (cue == "move" || cue == "movePercent") speed = given, damping = {};
            if (cue == "damping" || cue == "dampingPercent") damping = given;
            jumps |= call->always && cue == "loop";
            if (cue == "stopMove" || (cue == "idle" && call->always)) speed = {};       // who has not idled moves on
        }
        speeds.push_back(speed);
        if (jumps) speed = {};              // what stands behind it begins anew
        speed.x = NumberUtils::num_wake(speed.x, damping.x * GameConfig::DAMPING_A_TICK);
        speed.y = NumberUtils::num_wake(speed.y, damping.y * GameConfig::DAMPING_A_TICK);
    }
    return speeds;
}
