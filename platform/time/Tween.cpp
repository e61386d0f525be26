/*
 * Moves fields of a node, or a free value, to a target along a curve timed by deviceTime. tween
 * and tweenValue append to one shared list, and runTweens steps its entries. Entries that finish,
 * are replaced or are stopped are only marked as ended and leave the list after the pass, so step
 * and end calls may start and stop tweens in the middle of it.
 */
#include "platform/time/Tween.h"
#include "platform/core/Guard.h"
#include "platform/display/Node.h"
#include "platform/time/Clock.h"
#include "platform/time/Timer.h"
#include <array>
#include <cmath>
#include <list>
#include <numbers>

namespace {
constexpr std::array<double Node::*, 6> fields{&Node::x, &Node::y, &Node::scaleX, &Node::scaleY, &Node::rotation, &Node::alpha};

struct Tween {
    const void* owner;
    Ref<Node> node;                                 // null for a free value
    std::array<std::optional<double>, 6> to;        // a free value uses the first
    std::array<double, 6> from;
    std::function<void(double)> set;
    double start, duration;
    TweenOptions options;
    bool begun = false, ended = false;

    bool empty() const
    {
        for (auto& value : to)
            if (value) return false;
        return true;
    }
    void step(double time)
    {
        if (ended || time < start) return;
        // The start values are read at the first step after the delay, not when tween() is called,
        // so what moves the node in between is respected. A free value brings its own.
        if (!begun && node)
            for (size_t i = 0; i < fields.size(); ++i) from[i] = node->*fields[i];
        begun = true;
        // Also true at once for a duration of 0, so the division below never meets a zero.
        const bool last = time >= start + duration;
        const double k = last ? 1 : ease(options.ease, (time - start) / duration);
        for (size_t i = 0; i < fields.size(); ++i)
            if (to[i]) {
                // From 100 to 200 with QuadOut, half the time gives k = 0.75 and the value 175.
                // The last step writes the target itself, free of rounding.
                const double value = last ? *to[i] : from[i] + (*to[i] - from[i]) * k;
                if (node) node.get()->*fields[i] = value;
                else set(value);
            }
        // Marked before the calls below, so a tween whose call throws is not stepped again.
        ended = last;
        if (options.step) options.step();
        if (last && options.end) options.end();
    }
};
std::list<Tween> tweens;        // its elements stay where they are while calls add more
}

double ease(Ease curve, double t)
{
    switch (curve) {
    case Ease::Linear: return t;
    case Ease::QuadOut: return t * (2 - t);
    // Runs past the target and comes back: about 1.088 at t = 0.5, exactly 1 at the end.
    case Ease::BackOut: return 1 + 2.70158 * std::pow(t - 1, 3) + 1.70158 * std::pow(t - 1, 2);
    case Ease::ElasticOut:
        // The ends are fixed by hand, since the formula itself would give about 1.0005 at t = 1.
        return t <= 0 ? 0 : t >= 1 ? 1 : std::pow(2, -10 * t) * std::sin((t - .075) * 2 * std::numbers::pi / .3) + 1;
    }
    return t;
}

void tween(Node* node, double seconds, const TweenTarget& target, const TweenOptions& options)
{
    Tween next{
        node, node, {target.x, target.y, target.scaleX, target.scaleY, target.rotation, target.alpha}, {}, {}, 0, 0, options};
    for (Tween& old : tweens)
        if (old.node == node) {
            // Takes over only the values that the new tween names: an old one that moves x and
            // alpha goes on with alpha when the new one sets x. One with nothing left ends without
            // its end call.
            for (size_t i = 0; i < fields.size(); ++i)
                if (next.to[i]) old.to[i].reset();
            if (old.empty()) old.ended = true;
        }
    next.start = deviceTime() + options.delay * 1000;
    next.duration = seconds * 1000;
    tweens.push_back(std::move(next));
}

void tweenValue(
    const void* owner, double from, double to, double seconds, std::function<void(double)> set, const TweenOptions& options)
{
    stopTweens(owner);
    const double start = deviceTime() + options.delay * 1000;
    tweens.push_back({owner, nullptr, {to}, {from}, std::move(set), start, seconds * 1000, options});
}

void stopTweens(const void* nodeOrOwner)
{
    for (Tween& tween : tweens)
        if (tween.owner == nodeOrOwner) tween.ended = true;
}

void runTweens()
{
    // New tweens are appended, so the first `count` entries are those that were there before the
    // pass.
    const size_t count = tweens.size();     // what a call starts waits for the next frame
    auto tween = tweens.begin();
    for (size_t i = 0; i < count; ++i, ++tween) guarded("Tween", [&] { tween->step(deviceTime()); });
    tweens.remove_if([](const Tween& tween) { return tween.ended; });
}
