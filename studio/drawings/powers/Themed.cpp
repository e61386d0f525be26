/*
 * Paints the powers that take their stuff from the fighter's theme. Each painter joins plain
 * light, such as a ball, ring or beam, with motes that p.theme draws, and the theme's numbers set
 * how many there are, how large, and how they lie. mote() is the one way to a theme's drawing;
 * stream, scatterMotes and wake arrange motes for the painters that share a pattern. The order of
 * light and motes decides which covers which, and themedPowers() lists the painters with their
 * staging.
 */
#include "studio/drawings/Sketch.h"
#include "studio/drawings/powers/Power.h"

namespace drawings {
namespace {
using Painting = Power::Painting;

/// One mote of the theme; `where` is in radii.
void mote(const Painting& p, Local::Where where, int seed)
{
    where.x *= p.size, where.y *= p.size, where.size *= p.size;
    // Place and size were turned from radii into the context's units above; turn, wide and high
    // are angles or factors and stay as they are.
    const Local local(p.c, where);
    p.theme.mote(p.c, p.colour, seed);
}

/// Motes that run to the right, so many radii far. They are where they were when `flow` has gone from 0 to 1.
void stream(const Painting& p, double length, double width, double flow)
{
    const Theme& theme = p.theme;
    // Fire has density 1.2, so over 17.5 radii at width 1 this gives int(10.5) + 1 = 11 pairs. The
    // 1 added keeps it from being 0, as the step below divides by it.
    const int pairs = int(length / width * theme.density / 2) + 1;
    for (int i = 2 * pairs - 1; i >= 0; --i) {
        // Each pair owns one slot of the way, and its two motes run half a slot apart on opposite
        // sides. With 11 pairs and flow .75, mote 5 is at (2 + .25) / 11 = .2 of the length.
        const double along = (i / 2 + std::fmod(flow + i % 2 * .5, 1)) / pairs, side = i % 2 ? 1 : -1;
        // Motes start at half size, are full after a twelfth of the way and shrink again over the
        // last ninth or so, so they don't pop in or out.
        const double grown = std::min({1.0, .5 + along * 6, .3 + (1 - along) * 8}) * (.85 + .3 * scatter(i, 1));
        mote(p,
            {.x = along * length,
                .y = side * width * theme.spread * (.6 + .6 * scatter(i)),
                .turn = side * theme.fan,
                .size = width * theme.size * grown,
                .high = -side},
            i + int(flow * 3));
    }
}

/// Motes that fly apart and shrink away.
void scatterMotes(const Painting& p, int count, double size)
{
    for (int i = 0; i < count; ++i) {
        const double angle = (i + .5 * scatter(i)) * 2 * pi / count;
        // The square root makes them leave fast and slow down. Odd ones stay at .8 of the
        // distance, which breaks up the circle.
        const Knot at = polar((.25 + 1.05 * std::sqrt(p.age)) * (i % 2 ? .8 : 1), angle);
        mote(p,
            {.x = at.x,
                .y = at.y,
                .turn = angle,
                .size = size * unit(.6 + p.age * 3) * (1 - p.age * p.age),
                .high = at.x < 0 ? -1. : 1.},
            i);
    }
}

/// Motes that fall behind a shot.
void wake(const Painting& p, double size)
{
    for (int i = 0; i < 3; ++i) {
        // Staggers the three by a third of the trail, which runs from x -.4 to -1.7 while they
        // shrink to .4 of their size.
        const double old = (i + p.age) / 3, side = i - 1;
        mote(p, {.x = -.4 - 1.3 * old, .y = side * .6, .size = size * (1 - .6 * old) * unit(.4 + p.age * 3)}, i);
    }
}

void themedBall(const Painting& p)
{
    // A theme with little plain light gets a smaller ball: core .2 gives .71 of the size, core 1
    // gives .95.
    ball(p.c, p.size * (.65 + .3 * p.theme.core), p.colour, p.age);
    for (int i = 0; i < 3; ++i) {
        // A third of a turn in a loop brings each mote to its neighbour's place, and they share
        // seed 0, so the loop closes.
        const double angle = (i + p.age) * 2 * pi / 3;
        const Knot at = polar(.88, angle);
        mote(p, {.x = at.x, .y = at.y, .turn = angle + pi / 2 - p.theme.fan, .size = .5 * p.theme.size}, 0);
    }
}

void themedWave(const Painting& p)
{
    wake(p, .5);
    wave(p.c, p.size, p.colour, .3 + .3 * p.age);
}

void themedRing(const Painting& p)
{
    wake(p, .55);
    // Made after the wake, so that it narrows the rings and not the motes.
    const Local narrow(p.c, {.wide = .5});
    ring(p.c, p.size * 1.3, p.colour, .2 + .15 * p.age, 1);
    ring(p.c, p.size, p.colour, .08 + .15 * p.age, 1);
}

void themedBurst(const Painting& p)
{
    burst(p.c, p.size, p.colour, p.age * .9);
    scatterMotes(p, 5, .42);
}

void themedBlast(const Painting& p)
{
    ring(p.c, p.size * 1.1, p.colour, p.age * .85, 1);
    burst(p.c, p.size * (.55 + .35 * p.theme.core), p.colour, p.age * .9, 3, 13);
    scatterMotes(p, 10, .4);
}

void themedSlash(const Painting& p)
{
    slash(p.c, p.size * 1.1, p.colour, p.age * .7, -115, 60, .48);
    for (int i = 0; i < 5; ++i) {
        // Motes set off one after another, .06 apart. In the first picture, at age .083, two have
        // started; the others still have old at 0 and are left out below.
        const double old = span(p.age - .06 * i, 0, .85), angle = -1.5 + .55 * i + .3 * old;
        const Knot at = polar(1 + .3 * old, angle);
        if (old > 0) mote(p, {.x = at.x, .y = at.y, .turn = angle + 1 - p.theme.fan, .size = .32 * (1 - old * old)}, i);
    }
}

/// Of what lasts: narrow in its first and last picture.
double opened(const Painting& p) { return p.age < .2 || p.age > .8 ? .55 : 1; }

void themedBeam(const Painting& p)
{
    // The 5 pictures have flows of 0, .17, .5, .83 and 1. While the beam stands, the middle three
    // repeat in steps of a third, and .83 runs on into .17 without a jump. Another number of
    // pictures would need other limits.
    const double flow = span(p.age, .2, .8);
    if (p.theme.sheath) stream(p, 17.5, opened(p), flow);
    beam(p.c, p.size * p.theme.core * opened(p), p.colour, .2 + .6 * p.age, p.size * 17.5);
    if (!p.theme.sheath) stream(p, 17.5, opened(p), flow);
    // Comes last, so that it covers the start of both the beam and the motes.
    burst(p.c, p.size * 1.3 * opened(p), p.colour, .15, int(flow * 3), 7);
}

void themedPillar(const Painting& p)
{
    // Turns the stream's right into up. The turn ends with the lambda, so the pillar itself isn't
    // turned, and the sheath decides whether the motes go behind or in front.
    const auto rising = [&] {
        const Local upwards(p.c, {.turn = -pi / 2});
        stream(p, 5.2, .68 * opened(p), span(p.age, .2, .8));
    };
    ring(p.c, p.size * 1.3, p.colour, .1 + .6 * p.age);
    if (p.theme.sheath) rising();
    pillar(p.c, p.size * (.16 + .42 * p.theme.core) * opened(p), p.colour, .2 + .4 * p.age, p.size * 6);
    if (!p.theme.sheath) rising();
}
}

std::vector<Power> themedPowers()
{
    // The reach of "wave" and "ring" goes further left than right, to -2.4, to hold the wake
    // behind the shot.
    return {
        {"ball", 6, Staging::Loops, Staging::Hand, {-2.3, -2.3, 4.6, 4.6}, {-1, -1, 2, 2}, themedBall},
        {"wave", 4, Staging::Loops, Staging::Hand, {-2.4, -1.7, 4, 3.4}, {-.6, -1, 1.3, 2}, themedWave},
        {"ring", 5, Staging::Loops, Staging::Hand, {-2.4, -1.7, 3.8, 3.4}, {-.6, -1.1, 1.2, 2.2}, themedRing},
        {"burst", 7, Staging::Once, Staging::Hand, {-2.2, -2.2, 4.4, 4.4}, {-1, -1, 2, 2}, themedBurst},
        {"slash", 6, Staging::Once, Staging::Hand, {-1.6, -1.9, 3.6, 3.8}, {-.3, -1, 1.4, 2}, themedSlash},
        {"beam", 5, Staging::Lasts, Staging::Hand, {-3, -3, 24, 6}, {0, -1, 18, 2}, themedBeam},
        {"pillar", 5, Staging::Lasts, Staging::Ground, {-2, -6.4, 4, 7.4}, {-.7, -5.4, 1.4, 5.4}, themedPillar},
        {"blast", 8, Staging::Once, Staging::Body, {-2.2, -2.2, 4.4, 4.4}, {-1.1, -1.1, 2.2, 2.2}, themedBlast},
    };
}
}
