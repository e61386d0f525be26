/*
 * Fits one life of a drawing to the frames of a blow. The constructor settles which frames strike,
 * which are seen, and which ages the strike covers. `ageOn` and `alphaOn` only read that, so the
 * frames can be asked in any order.
 */
#include "studio/drawings/Schedule.h"

namespace drawings {

Schedule::Schedule(const Staging& staging, Frames hits, Frames room, bool pinned)
    : staging_(staging), strike_(hits), ages_(staging.strikes)
{
    const auto frames = [&](double ages) { return int(std::lround(ages * staging.frames)); };
    if (staging.late) {
        // With 36 frames and an end at .86, a blow of 6 frames starts at .86 - 6 / 36 = .69.
        ages_.from = std::max(ages_.from, ages_.to - std::max(3.0, double(hits.count())) / staging.frames);
    } else if (!pinned) { // it goes on after a short blow, and leaves its end a share of the room
        const double share = (ages_.to - ages_.from) / (1 - ages_.from);
        const int fitting = int(std::lround((room.last + 1 - hits.first) * share));
        // `hits.last` is the least, so the strike doesn't end before the blow does.
        strike_.last = std::max(hits.last, hits.first - 1 + std::min(frames(ages_.to - ages_.from), fitting));
    }
    seen_ = {std::max(room.first, hits.first - frames(ages_.from)), std::min(room.last, strike_.last + frames(1 - ages_.to))};
}

double Schedule::ageOn(int frame) const
{
    const auto share = [&](int first, int last) { return (frame + .5 - first) / (last + 1 - first); };
    if (frame < strike_.first) return ages_.from * share(seen_.first, strike_.first - 1);
    if (frame > strike_.last) return std::lerp(ages_.to, 1.0, share(strike_.last + 1, seen_.last));
    double along = share(strike_.first, strike_.last);
    const double rounds = strike_.count() / staging_.strikingFrames();
    if (staging_.course == Staging::Loops) along = std::fmod(along * std::max(1.0, std::round(rounds)), 1);
    // When the strike has room for two rounds, this makes 3 passes: there, back, and there again.
    if (staging_.course == Staging::Lasts) // an odd number of times, so that it ends at its end
        along = 1 - std::abs(1 - std::fmod(along * (2 * std::floor(rounds / 2 + .15) + 1), 2));
    return std::lerp(ages_.from, ages_.to, along);
}

double Schedule::alphaOn(int frame) const
{
    // The last frame gets .4 and the one before it .8, but the first of the strike stays whole.
    const bool cut = seen_.last - strike_.last < 2 && frame > strike_.first;
    return cut ? std::min(1.0, (seen_.last + 1 - frame) * .4) : 1;
}
}
