/*
 * Turns poses and effects into sprites. Each part is a named picture with a place, and `add`
 * appends it to `shown`, so the order of the calls is the order of the parts. Movement, size and
 * fading lie mostly in the place; the picture is one of a few numbered ones, or the same at every
 * age.
 */
#include "studio/drawings/lives/Actor.h"
#include "studio/drawings/Sketch.h"

namespace drawings {
namespace {
constexpr double r = Easel::radius;
constexpr Rect thingReach{-2.4, -1.9, 4.8, 3.4}; // round its middle
constexpr Colour earth{.86, .8, .7};

double degrees(double angle) { return angle * 180 / pi; }
double pixelsFor(double size) { return std::clamp(size * 2.4, 24.0, 100.0); }
}

void Actor::paint(cairo_t* c, double stir) const
{
    // Things stand on (0, 0) when drawn. Moving them down by a radius puts their middle there,
    // which is what the place turns them round.
    const Local middle(c, {.y = r, .size = r});
    Pen pen(c);
    thing_.draw(pen, easel_.colour, stir);
}

void Actor::add(const std::string& name, const Rect& reach, double pixels, const Place& place, const MovieBuilder::Drawing& draw)
{
    if (place.alpha > .02 && place.scaleX > .02 && place.scaleY > .01)
        shown.push_back({easel_.picture(name, reach, pixels, draw), place});
}

void Actor::addFilm(const std::string& name, int pictures, double age, const Place& place, const Painter& draw)
{
    // This keeps `number` below `pictures` too. An age of .5 in 5 pictures gives number 2, drawn
    // as at 2.4 / 5 = .48.
    if (age <= 0 || age >= 1) return;
    const int number = int(age * pictures);
    add(name + "." + std::to_string(number), {-2.2, -2.6, 4.4, 4.8}, pixelsFor(size_), place,
        [&](cairo_t* c) { draw(c, (number + .4) / pictures); });
}

void Actor::show(const Pose& pose)
{
    constexpr int pictures = 4;
    // Only the fraction of a round counts, below 0 as well: 2.6 gives picture 2, and -.1 gives 3.
    // The last % catches a fraction that is rounded up to 1.
    const int number = int((pose.stir - std::floor(pose.stir)) * pictures) % pictures;
    const double wide = pose.grown * (1 + pose.squash), high = pose.grown * (1 - pose.squash);
    // The place wants the middle, which is `high` above the foot. With a squash of .3 it sinks to
    // .7, and the foot stays on the ground.
    add(thing_.name + ("." + std::to_string(number)), thingReach, pixelsFor(size_),
        {pose.x + high * std::sin(pose.lean), pose.y - high * std::cos(pose.lean), wide, high, degrees(pose.lean + pose.turn)},
        [&](cairo_t* c) { paint(c, (number + .2) / pictures); });
}

double Actor::bearing(double heading, double flown) const
{
    // A heading of 0 is to the right, so a tip that is drawn upwards needs a quarter turn. What
    // tumbles turns one radian for each radius flown, as a wheel would.
    switch (thing_.bearing) {
    case Thing::TipUp: return heading + pi / 2;
    case Thing::TipDown: return heading - pi / 2;
    case Thing::Tumbles: return flown;
    default: return .6 * std::sin(heading);
    }
}

void Actor::pieces(const Pose& pose, double apart, double force)
{
    constexpr int count = 6;
    const double flight = 1 - (1 - apart) * (1 - apart), left = pose.grown * (1 - apart);
    const auto crack = [](int k, double radius, double bend) {
        // k % count gives the last crack the same shift as the first, so that neighbours share an
        // edge and the whole has no gap.
        return polar(radius * r, (k + .5 * scatter(k % count)) * 2 * pi / count + bend, true);
    };
    for (int i = 0; i < count; ++i) {
        const Knot own = crack(i, .55, pi / count);
        // At `apart` 0 this is grown / r, which puts each piece where it belongs in the whole.
        const double far = pose.grown / r * (1 + force * flight * (1.6 + 1.6 * scatter(i, 1)));
        // The square is small at first, so a piece can hop before it drops; the place then holds
        // it at -.25, just above the ground.
        const double fall = force * (5 * apart * apart - 2.4 * apart * scatter(i, 3));
        const Place place{pose.x + own.x * far, std::min(pose.y - pose.grown + own.y * far + fall, -.25), left, left,
            degrees((scatter(i, 2) - .5) * 5 * flight)};
        add(thing_.name + (".piece" + std::to_string(i)), {-3, -2.5, 6, 5}, pixelsFor(size_) * .6, place, [&](cairo_t* c) {
            const Outline part{{0, 0, true}, crack(i, .36, .3), crack(i, .66, -.16), crack(i, 4, 0), crack(i + 1, 4, 0),
                crack(i + 1, .66, -.16), crack(i + 1, .36, .3)};
            // The piece's own middle comes to (0, 0), so that it turns round itself. The clip has
            // to be set before `paint`, and the operator after it.
            const Local piece(c, {.x = -own.x, .y = -own.y});
            path(c, part);
            cairo_clip(c);
            paint(c, 0);
            cairo_set_operator(c, CAIRO_OPERATOR_ATOP); // the edge of the break, only where the thing is
            Pen(c).line(part, r * .1);
        });
    }
}

void Actor::shadow(const Point& at, double height, double alpha, double grown)
{
    // At a height of 3.6 `near` is about .5, so the shadow is half as wide and its alpha falls
    // from .5 to .35.
    const double near = 1 / (1 + .28 * std::max(0.0, height)), wide = .95 * near * grown;
    add("shadow", {-1, -1, 2, 2}, 16, {at.x, at.y, wide, wide * .16, 0, .5 * unit(alpha) * std::sqrt(near)},
        [](cairo_t* c) { disc(c, 0, 0, r * .95, ink); });
}

void Actor::hole(double open)
{
    add("hole", {-1.8, -.6, 3.6, 1.3}, std::max(40., pixelsFor(size_)), {0, 0, open, open}, [](cairo_t* c) {
        const Local whole(c, {.size = r});
        Pen pen(c);
        pen.flat(oval(0, 0, 1.4, .3), tone(earth, -.6));
        pen.flat(oval(0, 0, 1.25, .24), ink);
        for (int i = 0; i < 7; ++i) {
            const Knot at = polar(1.3, pi * (i + .2 + .6 * scatter(i)) / 7);
            const double clod = .14 + .1 * scatter(i, 1);
            pen.shape(oval(at.x, at.y * .24, clod, clod * .65, scatter(i, 2) - .5), tone(earth, -.25), thin, slim);
        }
    });
}

void Actor::trail(const Point& head, const Point& tail, double width)
{
    constexpr double drawn = 4;
    const double dx = head.x - tail.x, dy = head.y - tail.y, length = std::hypot(dx, dy);
    // The picture is 4 radii long and gets stretched to `length`. Up to .6 nothing shows, and from
    // 1.6 on it has its full alpha.
    const Place place{head.x, head.y, length / drawn, width, degrees(std::atan2(dy, dx)), unit(length - .6)};
    add("trail", {-drawn, -1, drawn + .1, 2}, 25, place, [&](cairo_t* c) {
        for (const auto& [side, share] : {std::pair{-.62, .85}, {.05, 1.}, {.6, .7}}) {
            fill(c, lock(0, side * r, -drawn * r * share, side * r, r * .34), deep(easel_.colour), .8);
            fill(c, lock(0, side * r, -drawn * r * share * .9, side * r, r * .18), hot(easel_.colour, .65));
        }
    });
}

void Actor::dust(double x, double radius, double age)
{
    addFilm("dust", 5, age, {x, 0, radius, radius}, [](cairo_t* c, double at) { ::dust(c, r, earth, at); });
}

void Actor::puff(const Point& at, double radius, double age)
{
    addFilm("puff", 3, age, {at.x, at.y + radius * .7, radius, radius},
        [](cairo_t* c, double now) { smoke(c, r, earth, .1 + .8 * now); });
}

void Actor::burst(const Point& at, double radius, double age)
{
    addFilm("flash", 4, age, {at.x, at.y, radius, radius}, [&](cairo_t* c, double now) { ::burst(c, r, easel_.colour, now); });
}

void Actor::ring(const Point& at, double radius, double flatness, double age)
{
    if (age <= 0 || age >= 1) return;
    // One picture serves the whole life: the place widens it from .4 to 1.2 of the radius, quickly
    // at first, and fades it.
    const double wide = radius * (.4 + .8 * std::sqrt(age));
    add("hoop", {-1.3, -1.3, 2.6, 2.6}, 40, {at.x, at.y, wide, wide * flatness, 0, 1 - age * age},
        [&](cairo_t* c) { ::ring(c, r, easel_.colour, .5, 1); });
}

void Actor::glow(const Point& at, double radius, double alpha)
{
    add("glow", {-1, -1, 2, 2}, 16, {at.x, at.y, radius, radius, 0, unit(alpha)},
        [&](cairo_t* c) { light(c, 0, 0, r, easel_.colour); });
}
}
