/*
 * Bends a movement to a look's manner and checks the result against the movement as written. The
 * constructor makes one written pose for each key; roleOf says how much of the manner a key takes,
 * the bearing bends the pose by it, and performance and keepBeat turn the poses into timed
 * moments. For a movement that strikes, inOwnManner measures the written one first and then tries
 * smaller shares of the manner until box, impact and knees agree with it. Written poses and keys
 * share one index, so their number and order must match.
 */
#include "studio/fighter/Performer.h"
#include "platform/figure/Skeleton.h"
#include "studio/draw/Figure.h"
#include <numbers>

using file::Curve, file::Joint;

namespace {
// The same direction as angle, but within half a turn of to: 350 near 10 gives 10 - 20 = -10, so a
// blend doesn't go the long way round.
double nearestRound(double angle, double to) { return to + std::remainder(angle - to, 360); }

/// Nobody carries his weapon at ease while a blow makes him reel.
bool walks(const Move& move) { return move.loop && move.use == "basic" && !move.name.ends_with("lingers"); }

bool rests(const Move& move, const Move::Key& key)
{
    return key.pose == "stance" || walks(move) ||
        (key.changes.empty() && key.pose == "stand") || (key.pose.starts_with("walk") && !key.changes.contains("aN"));
}

/// How free the arms are that don't strike. Where they tell something, as in a prayer or a throw, they are not.
double freedomOfArms(const Move& move, const Move::Key& key)
{
    static const std::map<std::string, double> poses{{"crouch", .85}, {"dash", .85}, {"backdash", .85}, {"rise", .55},
        {"apex", .55}, {"fall", .55}, {"reach", .2}, {"hurt", .35}, {"gut", .35}, {"getup", .35}};
    static const std::set<std::string> blows{"blow", "heavy", "lift", "low", "rush", "flurry", "air", "dive"};
    if (rests(move, key)) return 1;
    if (key.changes.contains("aN") || key.changes.contains("aF")) return 0;
    if (const auto found = poses.find(key.pose); found != poses.end()) return found->second;
    return blows.contains(move.use) ? .8 : 0;
}

/// How near to the ground a knee comes, in figure units downwards; a little above it counts as far.
double deepestKnee(const Performance& performance)
{
    // Knees higher than 7 units above the ground all count the same: with written knees at -20 the
    // limit in inOwnManner is -7 + 3 = -4, and above that they may move freely.
    double deepest = -7;
    for (const file::Moment& moment : performance.moments) {
        const Pose pose = performance.pose(moment);
        if (pose.rotation != 0) continue;
        const Skeleton skeleton(pose, performance.body);
        deepest = std::max({deepest, skeleton.joint(Joint::NearKnee).y, skeleton.joint(Joint::FarKnee).y});
    }
    return deepest;
}
}

Performer::Performer(const Cast& cast, const Move& move, const Look& look)
    : move_(move), look_(look), bearing_(look, cast.gesture(look.manner.arms), cast.pose(look.stance))
{
    const auto strikes = [&](Pose::Arm Pose::*arm) { return std::ranges::count(move.strikeWith, arm, armOf) > 0; };
    const bool letsGo = strikes(&Pose::farArm) && !strikes(&Pose::nearArm);             // of a long weapon
    for (const Move::Key& key : move.keys) {
        Pose pose = cast.pose(key.pose == "stance" ? look.stance : key.pose);
        change(pose, key.changes);
        // A key that doesn't set its spin keeps the whole turns made so far, rounded up: after 300
        // it stands at 360, not 0, so the figure doesn't unwind.
        if (!key.changes.contains("spin") && !written_.empty()) pose.spin = 360 * std::ceil(written_.back().spin / 360);
        if (letsGo && key.pose != "stance") pose.bothHands = 0;
        written_.push_back(pose);
    }
}

Performance Performer::asWritten() const { return performance(written_); }

// Works on its own copy. A key at rest turns its weapon towards the key before it, which is
// settled by then; the first has none before it and looks to the second.
Performance Performer::performance(std::vector<Pose> poses) const
{
    // Everybody holds his weapon in another way: it takes the short way out of the stance and back
    for (size_t i = 0; i < poses.size() && poses.size() > 1; ++i)
        if (rests(move_, move_.keys[i]) && !move_.loop)
            poses[i].weapon = nearestRound(poses[i].weapon, poses[i ? i - 1 : 1].weapon);
    Performance result{{}, {}, bodyOf(look_), move_.ticks, move_.level, move_.inAir()};
    for (size_t i = 0; i < poses.size(); ++i) result.add(poses[i], move_.keys[i].curve, move_.keys[i].time);
    return result;
}

Performance Performer::inOwnManner() const
{
    if (look_.manner == Manner{}) return asWritten();
    if (!move_.strikes()) return borne(1);

    constexpr double tolerance = 4;     // game units: less than the margin of a box, so what is seen to strike stays inside
    const auto box = [&](const Performance& p) { return p.sweep(move_.strikeWith, move_.strikeFrom, move_.strikeTo); };
    const auto impact = [&](const Performance& p) { return p.where(move_.strikeWith[0], move_.impact()); };
    const Performance written = asWritten();
    const Rect goal = box(written);
    const Point spot = impact(written);
    const double knee = deepestKnee(written);
    // The largest share that passes wins. If none does, share 0 is left, yet a stance keeps its
    // manner even then, since roleOf returns for a stance before it sets the share.
    for (const double share : {1.0, .8, .6, .4, .2}) {
        Performance own = borne(share);
        const Rect got = box(own);
        const Point at = impact(own);
        const double off = std::max({std::abs(got.right() - goal.right()), std::abs(got.y - goal.y),
            std::abs(got.bottom() - goal.bottom()), std::abs(at.x - spot.x), std::abs(at.y - spot.y)});
        if (off < tolerance && deepestKnee(own) < knee + 3) return own;
    }
    return borne(0);
}

Bearing::Role Performer::roleOf(size_t i, double share) const
{
    const std::vector<Move::Key>& keys = move_.keys;
    const Move::Key &key = keys[i], &before = keys[i ? i - 1 : 0], &after = keys[std::min(i + 1, keys.size() - 1)];
    const double free = freedomOfArms(move_, key);
    const bool plain = move_.use == "basic";
    Bearing::Role role{.share = share, .rests = rests(move_, key), .plain = plain, .nearArm = free, .farArm = free};
    if (key.pose == "stance") return {.rests = true, .plain = plain, .nearArm = 1, .farArm = 1};

    role.walks = walks(move_);
    if (!move_.strikes() && !plain) role.share *= .6;                           // a scene has its own things to say
    if (plain && written_[i].mood == Pose::Mood::Pain) role.share *= .25;       // pain leaves little of a manner
    // A key after the strike's end still hits if it repeats the pose before it, and one before its
    // start if the next key has reached the strike with the same pose. So a blow that is held
    // keeps its aim at both ends.
    if (key.time >= move_.strikeFrom) role.hits = key.time <= move_.strikeTo || key.pose == before.pose;
    else role.hits = after.time >= move_.strikeFrom && key.pose == after.pose;
    role.hits &= move_.strikes();
    // Whole swings, so the sway ends where it began: 72 ticks give 2, and a loop has exactly 1 and
    // closes without a jump.
    const double sways = move_.loop ? 1 : std::round(move_.ticks / 36.0);
    if (!role.hits) role.sway = -std::cos(2 * std::numbers::pi * key.time * sways);
    for (const Joint end : move_.strikeWith) {
        if (armOf(end) == &Pose::nearArm) role.nearArm = 0;
        if (armOf(end) == &Pose::farArm) role.farArm = 0;
        role.kicks |= end == Joint::NearFoot || end == Joint::NearKnee;
    }
    return role;
}

/// With a share of the manner; the stance has all of it.
Performance Performer::borne(double share) const
{
    const Pose middle = move_.loop ? mix(written_.front(), written_[written_.size() / 2], .5) : Pose();
    std::vector<Pose> poses;
    for (size_t i = 0; i < written_.size(); ++i) {
        const Bearing::Role role = roleOf(i, share);
        const Move::Key &key = move_.keys[i], &before = move_.keys[i ? i - 1 : 0];
        if (i > 0 && role.hits && key.pose == before.pose && key.changes == before.changes && roleOf(i - 1, share).hits) {
            poses.push_back(poses.back());      // a blow that is held
            continue;
        }
        Pose pose = bearing_.of(written_[i], move_.loop ? middle : written_[i], role);
        if (role.hits) bearing_.aim(pose, written_[i], move_.strikeWith);
        poses.push_back(pose);
    }
    Performance own = performance(std::move(poses));
    keepBeat(own);
    return own;
}

void Performer::keepBeat(Performance& performance) const
{
    const Manner& manner = look_.manner;
    std::vector<file::Moment>& moments = performance.moments;
    const auto set = [&](size_t i, Curve curve, double time) { moments[i] = {moments[i].pose(), curve, float(time)}; };
    if (move_.loop) {
        // A low or wide manner makes a loop slower: 40 ticks with low 1 and wide 0 become 40 *
        // 2^.45, about 55.
        performance.ticks = int(std::lround(move_.ticks * std::exp2(.45 * manner.low + .25 * manner.wide)));
        for (size_t i = 0; i < moments.size() && manner.beat > .3; ++i)
            if (moments[i].curve() == Curve::InOut) set(i, manner.beat > .7 ? Curve::Back : Curve::Out, moments[i].time());
    }
    if (!move_.strikes()) return;

    // After the blow he stays as he is, or glides back at once
    const std::vector<Move::Key>& keys = move_.keys;
    const size_t hold = keys.size() - 2;
    if (hold > 1 && keys[hold].pose == keys[hold - 1].pose && keys[hold].time > move_.strikeTo) {
        // With beat 1 a hold at .7 goes halfway to the end, to .85. With beat -1 and earliest at
        // .5 it goes back by .8 of .2, to .54, and so stays behind the strike and the key before.
        const double time = keys[hold].time, earliest = std::max(move_.strikeTo, keys[hold - 1].time);
        set(hold, keys[hold].curve, time + manner.beat * (manner.beat > 0 ? .5 * (1 - time) : .8 * (time - earliest)));
    }
    // Before it he is ready early, and waits
    size_t ready = 0;
    while (keys[ready + 1].time < move_.strikeFrom) ++ready;
    // Doubles the ready pose: the copy is reached sooner, the old moment keeps its time, and
    // between them he waits. With keys at .2 and .5 and beat 1 the copy is at .32. This comes
    // last, since the insertion shifts the later moments against the keys.
    if (manner.beat > .1 && ready > 0) {
        moments.insert(moments.begin() + ready, moments[ready]);
        set(ready, keys[ready].curve, std::lerp(keys[ready - 1].time, keys[ready].time, 1 - .6 * manner.beat));
    }
}
