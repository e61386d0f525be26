/*
 * Lays a movement's own time, 0 to 1, over a range of frames and writes the result as the track of
 * an act. The constructor sets pins, pairs of frame and time, for the first round alone; rounds_
 * and round_ shift its repeated part to the later ones. timeOn and frameAt read the pins in
 * opposite directions, and act places the key poses with frameAt.
 */
#include "studio/fighter/Laying.h"
#include <algorithm>
#include <cmath>

// How much slower than its own speed a movement may be shown before it waits instead
static constexpr double slowestStart = 1.6, slowestEnd = 2.2;

// Gives 0xRRGGBB: 1, .5, 0 becomes 0xFF8000. A part above 1 would spill into its neighbour.
static unsigned packed(Colour colour)
{
    const auto byte = [](double value) { return unsigned(std::lround(value * 255)); };
    return byte(colour.red) << 16 | byte(colour.green) << 8 | byte(colour.blue);
}

Laying::Laying(const Move& move, Span frames, std::optional<Span> strike) : move_(move), frames_(frames)
{
    const double length = frames.last + 1 - frames.first;
    if (move.loop) {
        rounds_ = std::max(1, int(std::lround(length / move.ticks)));
        round_ = length / rounds_;
        pins_ = {{double(frames.first), 0}, {frames.first + round_, 1}};
    } else if (!move.strikes()) {
        // The first showing counts whole, each later one by the share `again`. With 100 frames, 20
        // ticks and again = .5, 100 / 20 / 1.6 = 3.125 leads to 5 rounds; once = 99 / 3 = 33 and
        // round_ = 16.5, and 33 + 4 * 16.5 fills the 99.
        const double again = 1 - roundFrom();
        if (move.gathers() && again > 0)
            rounds_ = std::max(1, int(std::lround((length / move.ticks / slowestStart - 1) / again)) + 1);
        const double once = (length - 1) / (1 + (rounds_ - 1) * again);
        round_ = once * again;
        // At least one frame, so that the two pins never coincide; after the upper limit the last
        // pose is held.
        pins_ = {{double(frames.first), 0}, {frames.first + std::clamp(once, 1.0, move.ticks * slowestEnd), 1}};
    } else {
        layBlow(strike);
    }
}

void Laying::layBlow(std::optional<Span> strike)
{
    const double own = (move_.strikeTo - move_.strikeFrom) * move_.ticks, recovery = (1 - move_.strikeTo) * move_.ticks;
    const bool single = !move_.strikesOn();
    if (!strike) {
        const double speed = std::clamp(double(frames_.last - frames_.first) / move_.ticks, .5, single ? 1.5 : 1);
        strike = Span{frames_.first + int(std::lround((single ? move_.impact() : move_.strikeFrom) * move_.ticks * speed)), 0};
    }
    if (!strike->last) strike->last = single ? strike->first + 2 : std::max(strike->first + 2, frames_.last - int(recovery));
    strike_ = {std::min(strike->first, frames_.last), std::min(strike->last, frames_.last)};

    // A single blow reaches strikeFrom a frame early, so that its impact falls on the first frame
    // of the strike.
    const double begins = single ? strike_.first - 1 : strike_.first, ends = strike_.last + 1;
    const double start = std::max<double>(frames_.first, begins - move_.strikeFrom * move_.ticks * slowestStart);
    // Without room for a wind-up this pin is left out: timeOn divides by the distance between two
    // pins.
    if (start < begins) pins_.push_back({start, 0});
    pins_.push_back({begins, move_.strikeFrom});
    if (single) {
        pins_.push_back({double(strike_.first), move_.impact()});
    } else {
        rounds_ = std::max(1, int(std::lround((ends - begins) / own)));
        round_ = (ends - begins) / rounds_;
    }
    pins_.push_back({single ? ends : begins + round_, move_.strikeTo});
    // The pins know only the first round, so the end moves back by the later ones. Blows on frames
    // 10 to 33 with 10 ticks of their own make 2 rounds of 12: strikeTo is pinned to 22, and an
    // end on 40 becomes 28.
    const double end = std::min<double>(frames_.last, ends + recovery * slowestEnd) - (single ? 0 : (rounds_ - 1) * round_);
    if (end > pins_.back().frame) pins_.push_back({end, 1});
}

double Laying::roundFrom() const
{
    // Only the names of the poses count: A, B, B at 0, .4 and 1 give .4.
    return move_.strikes() ? move_.strikeFrom : std::ranges::find(move_.keys, move_.keys.back().pose, &Move::Key::pose)->time;
}

double Laying::timeOn(double frame) const
{
    // With 2 rounds of 12 from frame 10, frame 25 is read as 13. The limit of rounds_ - 1 lets
    // later frames run on into the recovery: 40 becomes 28.
    if (rounds_ > 1) {                  // back into the first round
        const double begins = frameAt(roundFrom());
        if (frame > begins) frame -= std::min(rounds_ - 1.0, std::floor((frame - begins) / round_)) * round_;
    }
    if (frame <= pins_.front().frame) return pins_.front().time;
    for (size_t i = 1; i < pins_.size(); ++i)
        if (frame <= pins_[i].frame)
            return std::lerp(
                pins_[i - 1].time, pins_[i].time, (frame - pins_[i - 1].frame) / (pins_[i].frame - pins_[i - 1].frame));
    return pins_.back().time;
}

// A time beyond the pins is carried on along the nearest stretch, so the frame may lie outside
// them.
double Laying::frameAt(double time) const
{
    size_t i = 1;
    while (i + 1 < pins_.size() && time > pins_[i].time) ++i;
    const Pin &from = pins_[i - 1], &to = pins_[i];
    return from.frame + (time - from.time) * (to.frame - from.frame) / (to.time - from.time);
}

ClipBuilder::Act Laying::act(MovieBuilder& movie, const Moves& moves, const Look& look, Colour colour) const
{
    const Performance& own = moves.performance(move_, look);
    const Pose begins = own.pose(own.moments.front());
    const bool falls = move_.use == "basic" && std::min(begins.nearFoot.height, begins.farFoot.height) > 0;
    ClipBuilder::Act act{.first = frames_.first, .last = frames_.last, .level = move_.level, .air = move_.inAir() || falls,
        .colour = packed(colour)};
    const double length = std::max(1, frames_.last - frames_.first);
    const auto share = [&](double frame) { return float((frame - frames_.first) / length); };
    double shown = frames_.first;               // as far as the track goes
    const auto add = [&](const Pose& pose, file::Curve curve, double frame) {
        const auto number = movie.pose(pose);
        const bool waits = !act.track.empty() && act.track.back().pose() == number;
        // A wait of 45 frames gives 2 breaths: lower, upright and lower poses in between, then the
        // awaited one.
        const int breaths = waits ? int((frame - shown) / 20) : 0;              // nobody stands there like a statue
        Pose lower = pose;
        lower.hipHeight -= 3, lower.lean += 3;
        for (int half = 1; half < 2 * breaths; ++half)
            act.track.emplace_back(half % 2 ? movie.pose(lower) : number, file::Curve::InOut,
                share(std::lerp(shown, frame, half / (2.0 * breaths))));
        act.track.emplace_back(number, breaths ? file::Curve::InOut : curve, share(frame));
        shown = frame;
    };

    const double from = roundFrom(), to = move_.strikes() ? move_.strikeTo : 1;
    int round = 0;
    // One round ends and the next begins on the same frame, where the pose jumps back. Afterwards
    // `round` stays at the last round, so further calls add nothing and the remaining keys are
    // shifted by it.
    const auto repeat = [&] {
        for (; round + 1 < rounds_; ++round) {
            add(own.at(to), file::Curve::Linear, frameAt(to) + round * round_);
            add(own.at(from), file::Curve::Linear, frameAt(to) + round * round_);
            for (const file::Moment& key : own.moments)
                if (float(from) < key.time() && key.time() < float(to))
                    add(own.pose(key), key.curve(), frameAt(key.time()) + (round + 1) * round_);
        }
    };
    for (const file::Moment& key : own.moments) {
        if (key.time() >= float(to)) repeat();
        add(own.pose(key), key.curve(), frameAt(key.time()) + round * round_);
    }
    // Goes through add, so that a long rest breathes too.
    if (shown < frames_.last) add(own.pose(own.moments.back()), file::Curve::Linear, frames_.last);

    if (move_.strikes() && move_.streaks) {
        // A blow that snaps has made most of its way when it begins to hit: the streak shows all of it
        const auto next = std::ranges::upper_bound(move_.keys, move_.strikeFrom, {}, &Move::Key::time);
        act.strikeFrom = share(frameAt(next->curve == file::Curve::Snap ? next[-1].time : move_.strikeFrom));
        act.strikeTo = share(frameAt(move_.strikeTo) + (rounds_ - 1) * round_);
        for (const file::Joint end : move_.strikeWith)
            if (act.strikeWith.empty() || (end == file::Joint::FarTip && look.twoWeapons)) act.strikeWith.push_back(end);
    }
    return act;
}
