/*
 * Holds the ways in which things come, strike and go, and the table that names and stages them.
 * Each function works out its moment from `now` alone and keeps nothing between calls, so ages can
 * be asked in any order. `span` cuts the life into phases that stay at 0 before and at 1 after,
 * and so terms for different phases can simply be added or multiplied. The ages in the table
 * belong to those phases: whoever moves a blow in a function has to move its `strikes` as well.
 */
#include "studio/drawings/Sketch.h"
#include "studio/drawings/lives/Life.h"

namespace drawings {
namespace {
using Pose = Actor::Pose;
using Moment = Life::Moment;

/// The shock of a blow at an age, which calms down trembling.
double shock(double age, double blow, double speed = 45, double calm = 16)
{
    // Jumps to 1 at the blow itself and swings from there. With the usual numbers it first crosses
    // 0 after .035 of the life, and its swings shrink to about a third every .0625.
    return age < blow ? 0 : std::cos((age - blow) * speed) * std::exp((blow - age) * calm);
}

/// Hangs high up while its shadow grows, drops, bounces, and breaks.
void falls(Actor& actor, const Moment& now)
{
    // `first` and `second` are the two bounces, and `apart` is the breaking. The thing is on the
    // ground from .3 on, when `high` has come to 0.
    const double age = now.age, first = span(age, .3, .52), second = span(age, .52, .62), apart = span(age, .74, 1);
    // The square makes the drop gather speed: at .22, half way through its time, it is still 2.7
    // of 3.6 up. The arch lifts it a little before that.
    const auto high = [](double at) { return 3.6 * (1 - std::pow(span(at, .14, .3), 2)) + .35 * arch(span(at, .05, .15)); };
    const double y = high(age) + .4 * arch(first) + .1 * arch(second);
    // Until it lands the shadow is given a height of 0, so that it doesn't pale; it grows from .25
    // to 1.1 instead and tells where the blow will come. Afterwards it follows the bounces.
    actor.shadow({}, age < .3 ? 0 : y, std::min(span(age, -.04, .2), 1 - apart), .25 + .85 * ramp(age, 0, .3));
    actor.ring({}, 2.2, .2, span(age, .29, .6));
    // While the thing hangs still, the trail has next to no length and `Actor::trail` fades it
    // out. It lasts a little beyond the landing at .3.
    if (age < .34) actor.trail({0, -1.2 - high(age)}, {0, -1.2 - high(age - .1)}, .9);
    Pose pose{.y = -y, .grown = spring(span(age, 0, .09)), .stir = age * 4};
    // The quick shaking stops at .14, just when the drop begins.
    pose.turn = .2 * arch(first) * (1 - .4 * first) - .07 * arch(second) + .12 * std::sin(age * 90) * (age < .14);
    // Stretched while it falls, then flat at once: the factor (age < .3) ends the stretching in
    // the moment in which the shock starts.
    pose.squash = -.22 * span(age, .14, .24) * (age < .3) + .3 * shock(age, .3) + .2 * shock(age, .52);
    apart > 0 ? actor.pieces(pose, apart) : actor.show(pose);
    actor.dust(0, 1.4, span(age, .29, .62));
    actor.dust(0, 1.2, apart);
}

/// Rocks back, rolls along its way, bumps into something and leaps off backwards.
void rolls(Actor& actor, const Moment& now)
{
    const double age = now.age, run = span(age, .14, .84), off = span(age, .84, 1), grown = spring(span(age, 0, .1));
    // The whole drawing is moved by `way` elsewhere, so here it only turns: 7 radii make 7
    // radians, which is rolling without slipping. The 6 keeps it turning for nearly a round when
    // there is little or no way. The arch rocks it back first.
    const double turn = std::max(6.0, now.way) * run - .5 * arch(span(age, .04, .18));
    // The leap stops at arch(.8), about 1.1 above the ground, so it vanishes in the air and
    // doesn't land.
    const double high = .28 * std::abs(std::sin(turn)) * (run > 0) * (1 - off) + 1.7 * arch(off * .8);
    actor.shadow({-1.6 * off}, high, 1 - off * off, grown);
    // Two puffs, half a round apart, drift back as they age. At a run of .1 the second would be .9
    // old, but only .4 of a round has been rolled, so it is left out; the first is .4 old and
    // shows.
    for (int i = 0; i < 2; ++i)
        if (const double old = std::fmod(run * 4 + i / 2.0, 1); run * 4 >= old && off == 0) // none where it has not been
            actor.puff({-.5 - 2.6 * old, -.25}, .3 + .25 * old, old);
    if (run > .02 && run < 1) actor.trail({-.4, -1 - high}, {-3 - .5 * std::sin(age * 70), -1 - high}, .8);
    actor.burst({1, -1}, 1.1, off * 1.5);
    actor.show({.x = -2 * off,
        .y = -high,
        .grown = grown * (1 - off * off * off),
        .turn = turn - 7 * off,
        .squash = -.25 * shock(age, .84),
        .stir = age * 4});
    actor.puff({-2 * off, -high - .7}, .7, span(age, .9, 1));
}

/// Peeps out of a hole, shoots up with its foot in it, stays a while, and goes back down.
void popsUp(Actor& actor, const Moment& now)
{
    const double age = now.age, up = span(age, .15, .2), back = span(age, .84, .95);
    // The hole opens twice: up to .1 for the coming, closing from .28 to .4, and again from .72
    // for the going.
    const double open =
        spring(span(age, 0, .1)) * (1 - ramp(age, .28, .4)) + spring(span(age, .72, .8)) * (1 - ramp(age, .92, 1));
    // The peep reaches .35 at .09 and is over before `up` starts at .15, where the larger of the
    // two takes over.
    const double out = std::max(.35 * arch(span(age, .03, .15)), up) * (1 - back * back); // of the hole
    actor.shadow({}, 0, up * (1 - back));
    actor.hole(open);
    const double squash = -.26 * shock(age, .17, 30, 9) - .16 * arch(span(age, .74, .84));
    // `show` knows only one size and a squash, so width and height are turned into those. With
    // `out` .5 and no squash they are .8 and .5, which gives .65 and .23: .65 * 1.23 = .8 and .65
    // * .77 = .5. The foot stays at 0 meanwhile.
    const double wide = (1 + squash) * (.6 + .4 * out), tall = (1 - squash) * out;
    if (out > .05)
        actor.show({.grown = (wide + tall) / 2, .squash = (wide - tall) / (wide + tall), .stir = age * 4});
    actor.dust(0, 1.4, span(age, .15, .42));
    actor.dust(0, 1, span(age, .86, 1));
}

/// Waits small in the back, swoops through its place to the front, and ends as a twinkle in the sky.
void fliesBy(Actor& actor, const Moment& now)
{
    // x runs from -4.6 to 5, and the height follows x squared, so the way is lowest, at -1, where
    // x is 0. `wait` draws it back a little before it starts.
    const auto way = [](double at) -> Point { // of its middle
        const double wait = .35 * arch(span(at, .1, .26)), x = -4.6 + 9.6 * span(at, .2, .84) - wait;
        return {x, -1 - .16 * x * x * (x < 0 ? .75 : 1) - .2 * wait};
    };
    const double age = now.age, flown = span(age, .2, .84), gone = span(age, .82, .9);
    // From .4 it grows to 1.25 at three quarters of the flight and keeps that size, because the
    // sine is held at its top, until `gone` shrinks it.
    const double grown = (.4 + .85 * std::sin(std::min(flown, .75) * pi / 1.5)) * spring(span(age, 0, .1)) * (1 - gone);
    const Point at = way(age);
    actor.trail(at, way(age - .2), .8 * grown);
    // The way gives the middle while a pose wants the foot, hence at.y + grown. The turn follows
    // the slope of the way roughly, and is blended in from .1 to .3, so that it doesn't start
    // tilted.
    actor.show({.x = at.x,
        .y = at.y + grown,
        .grown = grown,
        .turn = actor.bearing(std::atan(-.26 * at.x) * span(age, .1, .3), 9.6 * flown),
        .squash = -.1 * arch(flown),
        .stir = age * 7});
    actor.burst(at, .7, span(age, .84, 1));
}

/// They go round somebody, faster and faster, and rush at him.
void circles(Actor& actor, const Moment& now)
{
    const double age = now.age, off = span(age, .8, 1);
    // The square speeds up the round: .7 rounds are done at .5, and 1.8 at the end.
    const auto angle = [&](int i, double at) { return (double(i) / now.count + at + .8 * at * at) * 2 * pi; };
    const auto come = [&](int i, double at) { return spring(span(at - .12 * i / now.count, 0, .14)); };
    const auto middle = [&](int i, double at) -> Point {
        // They first draw out to 1.25 of the ring, then close in to .19 of it at .8; the line
        // below throws them out again.
        const double wide = come(i, at) * (1 + .25 * ramp(at, .58, .71)) * (1 - .85 * std::pow(span(at, .71, .8), 2));
        const Knot round = polar(3.2 * (wide + 1.1 * span(at, .8, 1)), angle(i, at));
        // Flattened to .3, the ring is seen from slightly above, round a middle at (1.2, -2),
        // where the burst comes too.
        return {1.2 + round.x, round.y * .3 - 2 - .2 * std::sin(at * 30 + i * 2) - 1.8 * arch(span(at, .8, 1))};
    };
    std::vector<int> order;
    for (int i = 0; i < now.count; ++i) order.push_back(i);
    // y runs down, so a low sine is at the back. Sorted this way, the nearest ones are added last,
    // and they are also drawn larger: 1.04 against .6.
    std::ranges::sort(order, {}, [&](int i) { return std::sin(angle(i, age)); });
    for (const int i : order) {
        const Point at = middle(i, age);
        const double depth = std::sin(angle(i, age)), grown = come(i, age) * (.82 + .22 * depth) * (1 - off * off);
        if (age > .2 && off == 0) actor.trail(at, middle(i, age - .05), .6 * grown);
        actor.show({.x = at.x,
            .y = at.y + grown,
            .grown = grown,
            .turn = off * (i % 2 ? 6 : -6) - .16 * depth,
            .stir = age * 5 + i * .37});
    }
    actor.burst({1.2, -2}, 2.4, off);
}

/// A row hops along its way, the first one at (0, 0); then they run into each other.
void marches(Actor& actor, const Moment& now)
{
    const double age = now.age;
    // Backwards, so that the first of the row is added last.
    for (int i = now.count - 1; i >= 0; --i) {
        const double rank = double(i) / now.count, come = span(age - .1 * rank, 0, .1), bump = span(age - .08 * rank, .8, .86);
        // Six beats to a life, counted from .14 and held at .8, with each one .22 of a beat behind
        // the one before it. Below 0 they are still waiting, which the tests on `beat` rely on.
        const double gone = span(age - .05 * rank, .89, .95), beat = std::max(0.0, (std::min(age, .8) - .14) * 6 - .22 * i);
        // The first fifth of a beat is spent on the ground, where it ducks; the hop takes the
        // rest.
        const double step = beat - std::floor(beat), air = span(step, .2, 1);
        const double hop = .7 * arch(air) * (1 - bump) + .8 * arch(span(age, .86, .95));
        // The gap of 2.35 is that of `apart` in the table; it closes to 1.4 when they bump.
        const double x = -i * (2.35 - .95 * smooth(bump)) + .25 * std::sin(air * pi) * (1 - bump);
        actor.shadow({x}, hop, 1 - gone, come);
        Pose pose{.x = x, .y = -hop, .grown = spring(come) * (1 - gone * gone), .stir = age * 6 + i * .3};
        pose.squash =
            beat > 0 && bump == 0 ? .2 * arch(unit(step / .2)) - .12 * std::sin(air * pi) : -.2 * shock(age, .84 + .08 * rank);
        // It leans back on leaving the ground and forward on landing. In the bump the first one is
        // thrown back and the others forward.
        pose.lean = bump == 0 ? -.16 * std::cos(air * pi) * (beat > 0) : .3 * arch(bump) * (i ? 1 : -1);
        actor.show(pose);
        // From the second beat on only, as dust belongs to a landing; it stays behind as the row
        // moves on.
        if (beat >= 1 && bump == 0) actor.dust(x - 1.1 * step, .5, step);
        actor.puff({x, -1}, .7, span(age, .89 + .05 * rank, 1));
    }
}

/// Many slant down on the ground ahead, thickest at half time, and bounce off.
void rains(Actor& actor, const Moment& now)
{
    constexpr double slant = .42, high = 10;
    for (int i = 0; i < now.count; ++i) {
        // `order` runs from -1 to 1, and the bracket crowds the blows round .52: an order of .5
        // hits at .65, and one of 1 would at .86. With 16 of them the last bounce is over at .98,
        // within the life.
        const double order = 2 * (i + .5) / now.count - 1, blow = .52 + .34 * order * (.5 + .5 * std::abs(order));
        // Steps of .618 spread them evenly for any count without a visible row: the first land at
        // .6 and 5.54.
        const double x = -1 + 8 * std::fmod(i * .618 + .2, 1), own = .7 + .3 * scatter(i, 2);
        const double fall = span(now.age, blow - .2, blow), off = span(now.age, blow, blow + .15), up = high * (1 - fall);
        if (fall <= 0 || off >= 1) continue;
        // Its middle ends `own` above the ground, so that the foot touches it. 10 up it is 4.2 to
        // the left, and the trail runs along the same slant.
        const Point at{x - slant * up + 1.1 * off, -own - up - 1.5 * arch(off)};
        if (fall < 1) actor.trail(at, {at.x - slant * 3.5, at.y - 3.5}, own * .7);
        // It grows to its size in the first fifth of the fall, so it doesn't pop up in the sky.
        const double grown = own * unit(fall * 5) * (1 - off * off);
        actor.show({.x = at.x,
            .y = at.y + grown,
            .grown = grown,
            .turn = actor.bearing(std::atan2(1, slant), i - up * .5) + 5 * off,
            .stir = now.age * 4 + i * .37});
        actor.dust(x, own, off);
    }
}

/// Grows out of a point in three gulps, holds its breath and bursts.
void swells(Actor& actor, const Moment& now)
{
    const double age = now.age, hold = span(age, .54, .7), apart = span(age, .7, 1);
    // The gulps in the loop bring it to .96. While it holds its breath it first shrinks by about
    // .1, and then the fourth power drives it up to 1.31 at .7.
    double grown = .12 * spring(span(age, 0, .08)) + .35 * std::pow(hold, 4) - .12 * arch(hold);
    double wobble = .05 * hold * std::sin(age * 160);
    for (int i = 0; i < 3; ++i) {
        grown += .28 * spring(span(age - .14 * i, .1, .22));
        wobble += .2 * shock(age, .13 + .14 * i, 50, 14);
    }
    actor.shadow({}, 0, 1 - apart, grown);
    actor.glow({0, -grown}, 2.6 * hold, hold * (1 - apart));
    // Whole until `apart` starts; what follows is for the burst only.
    if (apart == 0) return actor.show({.grown = grown, .squash = wobble, .stir = age * (4 + 4 * hold)});
    actor.ring({0, -grown}, 2.2, 1, apart);
    actor.burst({0, -grown}, 1.9, apart);
    actor.pieces({.grown = grown}, apart, 1.3);
    actor.dust(0, 1.6, apart);
}

/// They drop on each other, sway, and topple to the front.
void stacks(Actor& actor, const Moment& now)
{
    // With 4 of them `each` is .085, so they land at .06, .145, .23 and .315, before the swaying
    // back and the topple. The square lets the topple gather speed.
    const double age = now.age, each = .34 / now.count, topple = std::pow(span(age, .58, .74), 2), off = span(age, .74, 1);
    const double lean = .05 * std::sin(age * 50) * (age > .2) * (1 - topple) - .16 * arch(span(age, .38, .62)) + pi / 2 * topple;
    actor.shadow({}, 0, (1 - off) * span(age, 0, .06));
    for (int i = 0; i < now.count; ++i) {
        const double blow = .06 + each * i, fall = span(age, blow - .06, blow), up = 2.5 * (1 - fall * fall);
        if (fall <= 0) continue;
        // While they sway, the upper ones bend further, the fourth 1.54 times as far as the
        // lowest. In the topple they lag instead, and the factor comes to 1 at its end, so that
        // they lie in one line.
        const double bend = lean * (1 + (topple > 0 ? -.07 : .18) * i * (1 - topple)), height = 1.92 * i + 1;
        double squash = -.15 * (fall < 1);
        // Each landing is felt by those below it, .26 by the one that lands and .13 by the next
        // one down.
        for (int k = i; k < now.count; ++k) squash += .26 / (1 + k - i) * shock(age, .06 + each * k, 60, 22); // down through all
        const double hop = (.5 + .5 * scatter(i)) * arch(unit(off * 1.7)), roll = off * (1 + i * .3);
        // `height` is that of the middle, so 1 is added for the foot. When they lie, the cosine is
        // 0 and the .85 leaves their middles that far above the ground.
        actor.show({.x = std::sin(bend) * height + roll,
            .y = 1 - std::cos(bend) * height - .85 * topple - hop - up,
            .grown = 1 - std::pow(off, 4),
            .turn = bend + roll * 1.2,
            .squash = squash,
            .stir = age * 4 + i * .3});
        actor.dust(height, .9, off * 1.4);
    }
    actor.dust(0, 1.2, span(age, .06, .3));
}

/// A fan of them opens in the hand, is drawn back and thrown along its way.
void hails(Actor& actor, const Moment& now)
{
    // Drawn back by up to 1.1 until .18; the throw gives that up again by .26, the age at which
    // the strike starts.
    const double age = now.age, flown = span(age, .2, .8), back = 1.1 * ramp(age, .1, .18) * (1 - span(age, .18, .26));
    for (int i = 0; i < now.count; ++i) {
        // From -1 to 1 across the fan: 5 of them get -1, -.5, 0, .5 and 1. One alone goes straight
        // ahead, as it would otherwise divide by 0.
        const double side = now.count > 1 ? 2.0 * i / (now.count - 1) - 1 : 0, rank = double(i) / now.count;
        const double fan = .9 * side * ramp(age, .04, .14), gone = span(age - .1 * rank, .78, .9);
        const double grown = .85 * spring(span(age - .1 * rank, 0, .1)) * (1 - gone * gone);
        const Knot held = polar(1.6, fan);
        // The flight itself is the way of the whole drawing; this only pulls some ahead of others
        // and widens the fan by half.
        const Point at{held.x - back + std::sqrt(flown) * (1.4 + 1.6 * scatter(i, 4)), held.y * (1 + .5 * flown)};
        // The trail grows with the way flown up to 3 radii, so it doesn't reach back behind the
        // hand.
        if (flown > 0) actor.trail(at, {at.x - std::min(3.0, now.way * flown), at.y - .2 * side}, .6 * grown);
        // In the hand they point along the fan, and once thrown nearly straight ahead.
        actor.show({.x = at.x,
            .y = at.y + grown,
            .grown = grown,
            .turn = actor.bearing(std::lerp(fan, .1 * side, span(age, .18, .26)), 10 * flown + i) + 4 * gone,
            .stir = age * 6 + i * .3});
        actor.puff(at, .6, gone);
    }
}
}

// The strikes start where the functions have their blow: .3 is the landing of `falls`, .7 the
// burst of `swells`, and .74 the end of the topple in `stacks`. `apart` repeats the gaps in
// `marches` and `stacks`, so further ones add as much to the box as they take up.
std::vector<Life> lives()
{
    return {
        {"falls", falls, {.size = 28, .box = {-1.2, -2.2, 2.4, 2.2}, .strikes = {.3, .8}}},
        {"rolls", rolls, {.size = 23, .box = {-1, -2, 2, 2}, .strikes = {.14, .84}, .way = 7}},
        {"popsUp", popsUp, {.size = 26, .box = {-1.2, -3, 2.4, 3}, .strikes = {.18, .76}, .alpha = .92}},
        {"fliesBy", fliesBy, {.size = 24, .box = {-2, -2.6, 4.6, 2.6}, .strikes = {.58, .74}, .hovers = true}},
        {"circles", circles,
            {.size = 14, .box = {-2.8, -3.8, 8, 3.8}, .strikes = {.2, .86}, .frames = 36, .late = true, .hovers = true,
                .apart = 0},
            5},
        {"marches", marches,
            {.size = 18,
                .box = {-1, -2.5, 2.2, 2.5},
                .strikes = {.14, .82},
                .frames = 36,
                .way = 10,
                .apart = -2.35},
            3},
        {"rains", rains, {.size = 13, .box = {-2, -7, 10, 7}, .strikes = {.34, .76}, .apart = 0}, 16},
        {"swells", swells, {.size = 26, .box = {-2, -3, 4, 3}, .strikes = {.7, .88}}},
        {"stacks", stacks,
            {.size = 15, .box = {-1, -2.6, 2.4, 2.6}, .strikes = {.74, .94}, .frames = 36, .apart = 1.92}, 4},
        {"hails", hails,
            {.size = 14,
                .box = {0, -2.4, 4, 4.8},
                .strikes = {.26, .8},
                .place = Staging::Hand,
                .frames = 24,
                .way = 9,
                .apart = 0},
            5},
    };
}
}
