/*
 * Answers questions about a form's clip from two sources: its labels, which cut it into sequences,
 * and its script calls, which tell how those hang together and how fast he moves. Labels are
 * looked up afresh on each question, but the speeds are worked out once in the constructor, by
 * frame.
 */
#include "studio/fighter/Course.h"
#include "studio/fighter/Speeds.h"
#include <algorithm>
#include <cmath>
#include <numeric>

Course::Course(const ClipBuilder& clip, const FormScripts& scripts, int frames) : frames(frames), clip_(clip), scripts_(scripts)
{
    for (const Point& speed : speedsOn(scripts, 0, frames, scripts.speed)) speeds_.push_back(speed.x);
}

int Course::startOfSequence(int frame) const
{
    // Frames ahead of the first label count as a sequence that starts on 1.
    int start = 1;
    for (const auto& [label, first] : clip_.labels)
        if (first <= frame) start = std::max(start, first);
    return start;
}

int Course::endOfSequence(int frame) const
{
    int end = frames;
    for (const auto& [label, start] : clip_.labels)
        if (start > frame) end = std::min(end, start - 1);
    return end;
}

bool Course::goesRound(int first) const
{
    const int last = endOfSequence(first);
    return std::ranges::any_of(scripts_.calls, [&](const ScriptCall& call) {
        const auto begins = [&](const auto& label) { return label.second == first && label.first == call.named(Named::Label); };
        const bool jumps = call.name == "loop" || call.name.ends_with("gotoAndPlay");
        return jumps && first <= call.frame && call.frame <= last && std::ranges::any_of(clip_.labels, begins);
    });
}

int Course::startOfMove(int frame) const
{
    const int start = startOfSequence(frame);
    if (start == 1) return start;
    const int before = startOfSequence(start - 1);
    static constexpr std::string_view endings[]{"idle", "stop", "loop", "gotoAndPlay", "gotoAndStop", "hurtFly"};
    // Only a call that runs unconditionally cuts the move; otherwise the search steps back a
    // sequence, and ends at frame 1 at the latest.
    const auto ends = [&](const ScriptCall& call) {
        return before <= call.frame && call.frame < start && call.always && std::ranges::count(endings, memberOf(call));
    };
    return std::ranges::any_of(scripts_.calls, ends) ? start : startOfMove(before);
}

double Course::fastest(int from, int to) const
{
    double fastest = 0;
    for (int frame = from; frame <= to; ++frame) fastest = std::max(fastest, std::abs(speeds_[frame]));
    return fastest;
}

double Course::travelled(int from, int to) const
{
    // Both ends count, hence the + 1: 3 to 5 adds three speeds.
    return std::accumulate(speeds_.begin() + from, speeds_.begin() + to + 1, 0.0);
}
