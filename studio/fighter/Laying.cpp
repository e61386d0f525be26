#include "studio/fighter/Laying.h"
#include <algorithm>
#include <cmath>

// How much slower than its own speed a movement may be shown before it waits instead
static constexpr double slowestStart = 1.6, slowestEnd = 2.2;

Laying::Laying(const Move& move, Span frames, std::optional<Span> strike) : move_(move), frames_(frames)
{
    const int length = frames.last - frames.first;
    if (move.loop) {
        pinLoop();
    } else if (!move.strikes()) {
        pins_ = {{double(frames.first), 0}, {frames.first + std::min<double>(length, move.ticks * slowestEnd), 1}};
    } else {
        const double speed = std::clamp(double(length) / move.ticks, .5, 1.5);
        const bool single = (move.strikeTo - move.strikeFrom) * move.ticks < 8;
        const int lands = frames.first + int(std::lround((single ? move.impact() : move.strikeFrom) * move.ticks * speed));
        const int ends = single ? lands + 2 : frames.first + int(std::lround(move.strikeTo * move.ticks * speed));
        strike_ = strike.value_or(Span{std::min(lands, frames.last), std::min(ends, frames.last)});
        pinBlow();
    }
}

void Laying::pinBlow()
{
    const bool single = strike_.last - strike_.first < 8 && (move_.strikeTo - move_.strikeFrom) * move_.ticks < 8;
    const double begins = single ? strike_.first - 1 : strike_.first, ends = strike_.last + 1;
    const double start = std::max<double>(frames_.first, begins - move_.strikeFrom * move_.ticks * slowestStart);
    if (start < begins) pins_.push_back({start, 0});
    pins_.push_back({begins, move_.strikeFrom});
    if (single) pins_.push_back({double(strike_.first), move_.impact()});
    pins_.push_back({ends, move_.strikeTo});
    const double end = std::min<double>(frames_.last, ends + (1 - move_.strikeTo) * move_.ticks * slowestEnd);
    if (end > ends) pins_.push_back({end, 1});
}

void Laying::pinLoop()
{
    const int length = frames_.last + 1 - frames_.first, rounds = std::max(1, int(std::lround(double(length) / move_.ticks)));
    pins_ = {{double(frames_.first), 0}, {frames_.first + double(length) / rounds, 1}};
}

double Laying::timeOn(double frame) const
{
    if (frame <= pins_.front().frame) return pins_.front().time;
    for (size_t i = 1; i < pins_.size(); ++i)
        if (frame <= pins_[i].frame)
            return std::lerp(pins_[i - 1].time, pins_[i].time, (frame - pins_[i - 1].frame) / (pins_[i].frame - pins_[i - 1].frame));
    return pins_.back().time;
}

double Laying::frameAt(double time) const
{
    size_t i = 1;
    while (i + 1 < pins_.size() && time > pins_[i].time) ++i;
    const Pin &from = pins_[i - 1], &to = pins_[i];
    return from.frame + (time - from.time) * (to.frame - from.frame) / (to.time - from.time);
}

ClipBuilder::Act Laying::act(MovieBuilder& movie, const Moves& moves, const Look& look, unsigned colour) const
{
    ClipBuilder::Act act{.first = frames_.first, .last = frames_.last, .colour = colour};
    const double length = std::max(1, frames_.last - frames_.first);
    const auto share = [&](double frame) { return float((frame - frames_.first) / length); };
    const double round = pins_.back().frame - pins_.front().frame;
    const int rounds = move_.loop ? int(std::ceil((length + 1) / round - 1e-6)) : 1;
    for (int i = 0; i < rounds; ++i)
        for (const Move::Key& key : move_.keys)
            if (i == 0 || key.time > 0)
                act.track.emplace_back(movie.pose(moves.pose(key, look)), key.curve, share(frameAt(key.time) + i * round));
    static const std::string streaks[]{"slash", "burst", "lines", "stone", "wave", "dust"};
    if (move_.strikes() && std::find(std::begin(streaks), std::end(streaks), move_.effect) != std::end(streaks)) {
        act.strikeFrom = share(frameAt(move_.strikeFrom)), act.strikeTo = share(frameAt(move_.strikeTo));
        act.strikeWith = {move_.strikeWith[0]}, act.level = move_.level;
    }
    return act;
}
