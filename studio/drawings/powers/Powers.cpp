/*
 * Builds a list of powers, each a row of plain data with a painter at its end. The painters are
 * lambdas without captures, which is what lets them convert to the function pointer in
 * Power::draw, so whatever they need has to come through Painting. They read size, colour, age
 * and, for the thrown weapon, the look, but not the theme. Simple ones pass a rescaled age to a
 * single drawing function; the others turn the context or lay several drawings over each other,
 * beginning with what lies behind.
 */
#include "studio/draw/Parts.h"
#include "studio/drawings/Sketch.h"
#include "studio/drawings/powers/Power.h"

namespace drawings {

std::vector<Power> powers()
{
    using Painting = Power::Painting;
    // Rectangles are left, top, width and height in radii, the reach before the box that hits.
    // Lengths in the painters belong with them: the beam is 18 radii long, as wide as its box,
    // inside a reach from -3 to 21. Rescaled ages keep to a part of a drawing's course: the 4 beam
    // pictures, at .125 to .875, are drawn at .215 to .785, without the very start or end.
    return {
        {"ball", 6, Staging::Loops, Staging::Hand, {-2.3, -2.3, 4.6, 4.6}, {-1, -1, 2, 2},
            [](const Painting& p) { ball(p.c, p.size, p.colour, p.age); }},
        {"wave", 4, Staging::Loops, Staging::Hand, {-1.9, -1.7, 3.4, 3.4}, {-.6, -1, 1.3, 2},
            [](const Painting& p) { wave(p.c, p.size, p.colour, .3 + .3 * p.age); }},
        {"fire", 6, Staging::Loops, Staging::Hand, {-2.9, -1.7, 4.6, 3.4}, {-1.1, -.8, 2, 1.6},
            [](const Painting& p) {
                cairo_save(p.c);
                cairo_rotate(p.c, -pi / 2);
                // The last argument goes 0, 2, 4 and so on to 10 over the 6 pictures, while the
                // age moves just from .3 to .51, so the flame flickers but keeps its stage.
                fire(p.c, p.size, p.colour, .3 + .25 * p.age, int(p.age * 12));
                cairo_restore(p.c);
                ball(p.c, p.size * .5, hot(p.colour, .3), p.age);
            }},
        {"ice", 3, Staging::Loops, Staging::Hand, {-1.6, -1.6, 3.4, 3.2}, {-.4, -.7, 1.8, 1.4},
            [](const Painting& p) {
                cairo_rotate(p.c, pi / 2);
                // Acts on the crystals before the turn above does, so it slims them across the
                // flight. With the two calls swapped they would be squashed along it.
                cairo_scale(p.c, .38, 1);
                ice(p.c, p.size, p.colour, .3 + .1 * p.age);
            }},
        {"lightning", 5, Staging::Loops, Staging::Hand, {-2, -2, 4, 4}, {-1, -1, 2, 2},
            [](const Painting& p) {
                // Half the age keeps the lightning between 0 and .4 over the 5 pictures. The ball
                // comes second and covers its middle.
                lightning(p.c, p.size, p.colour, .5 * p.age);
                ball(p.c, p.size * .42, p.colour, p.age);
            }},
        {"stone", 8, Staging::Loops, Staging::Hand, {-1.3, -1.3, 2.6, 2.6}, {-.9, -.9, 1.8, 1.8},
            [](const Painting& p) {
                Pen pen(p.c);
                cairo_rotate(p.c, p.age * 2 * pi);
                Outline edge;
                for (int i = 0; i < 7; ++i) {
                    // The radius depends on the corner and not on the age, so the lumps keep their
                    // places while the stone turns.
                    const double radius = p.size * (.82 + .3 * scatter(i, 2));
                    edge.push_back({radius * std::cos(i * 2 * pi / 7), radius * std::sin(i * 2 * pi / 7), true});
                }
                pen.shape(edge, blend(p.colour, rgb("#8a7660"), .55), p.size * .09, {p.size * .3, -p.size * .3});
            }},
        {"smoke", 8, Staging::Loops, Staging::Hand, {-1.6, -1.6, 3.2, 3.2}, {-.9, -.9, 1.8, 1.8},
            [](const Painting& p) {
                // One full turn in a loop. The quarter turns below add up on top of it, so the
                // arms stand at 90, 180, 270 and 360 degrees from here.
                cairo_rotate(p.c, p.age * 2 * pi);
                for (int arm = 0; arm < 4; ++arm) { // a whirl
                    cairo_rotate(p.c, pi / 2);
                    // The deep arm is longer and wider than the bright one, 1.25 and .8 against
                    // 1.15 and .6, and is left showing as a rim.
                    fill(p.c, lock(p.size * .15, 0, p.size * 1.25, p.size * .1, p.size * .8, -.3), deep(p.colour));
                    fill(p.c, lock(p.size * .15, 0, p.size * 1.15, p.size * .08, p.size * .6, -.3),
                        arm % 2 ? p.colour : hot(p.colour, .5));
                }
            }},
        {"ring", 5, Staging::Loops, Staging::Hand, {-1.4, -1.7, 2.8, 3.4}, {-.6, -1.1, 1.2, 2.2},
            [](const Painting& p) {
                cairo_scale(p.c, .5, 1);
                // The second ring's age runs from .1 towards .28, just where this one starts, so
                // when the loop begins again one ring takes over from the other.
                ring(p.c, p.size, p.colour, .28 + .2 * p.age, 1);
                ring(p.c, p.size, p.colour, .1 + .18 * p.age, 1);
            }},
        {"arrow", 1, Staging::Loops, Staging::Hand, {-2.2, -.6, 3.6, 1.2}, {-1, -.4, 2.2, .8},
            [](const Painting& p) {
                Pen pen(p.c);
                const double s = p.size;
                // The streak goes under the shaft. It ends at -2.1 radii, just inside the reach,
                // which begins at -2.2.
                fill(p.c, lock(0, 0, -s * 2.1, 0, s * .35), p.colour, .5);
                pen.shape(
                    {{-s * 1.1, -s * .07, true}, {s * .7, -s * .07, true}, {s * .7, s * .07, true}, {-s * 1.1, s * .07, true}},
                    rgb("#8a5a3a"), s * .06, flatLight);
                pen.shape({{s * .6, -s * .26, true}, {s * 1.2, 0, true}, {s * .6, s * .26, true}}, rgb("#d6e3f7"), s * .07,
                    {s * .1, -s * .1});
                // One feather drawn twice, mirrored by the sign of its y.
                for (const int side : {-1, 1})
                    pen.shape({{-s * .7, 0, true}, {-s * 1.15, side * s * .26, true}, {-s * 1.3, side * s * .26, true},
                                  {-s * 1.05, 0, true}},
                        p.colour, s * .05, flatLight);
            }},
        {"weapon", 8, Staging::Loops, Staging::Hand, {-2, -2, 4, 4}, {-1, -1, 2, 2},
            [](const Painting& p) {
                // Without a weapon a plain ball flies, and the division by the reach below is not
                // made.
                if (p.look.weapon.empty()) return ball(p.c, p.size, p.colour, p.age);
                cairo_rotate(p.c, p.age * 2 * pi);
                const double scale = 2 * p.size / p.look.reach;
                cairo_scale(p.c, scale, scale);
                // Comes after the scale, so it counts in the weapon's own units: half its length,
                // which makes it spin around its middle.
                cairo_translate(p.c, 0, -p.look.reach / 2);
                Pen pen(p.c);
                drawPart(pen, p.look, file::BodyPart::Weapon);
            }},
        {"burst", 7, Staging::Once, Staging::Hand, {-2.2, -2.2, 4.4, 4.4}, {-1, -1, 2, 2},
            [](const Painting& p) { burst(p.c, p.size, p.colour, p.age * .9); }},
        {"slash", 6, Staging::Once, Staging::Hand, {-1.6, -1.7, 3.2, 3.4}, {-.3, -1, 1.4, 2},
            [](const Painting& p) { slash(p.c, p.size, p.colour, p.age * .85); }},
        {"beam", 4, Staging::Lasts, Staging::Hand, {-3, -3, 24, 6}, {0, -1, 18, 2},
            [](const Painting& p) { beam(p.c, p.size, p.colour, .12 + .76 * p.age, p.size * 18); }},
        {"frost", 6, Staging::Lasts, Staging::Ground, {-1.8, -2.4, 18, 3}, {-1.2, -1.8, 16.5, 1.9},
            [](const Painting& p) {
                for (int i = 7; i >= 0; --i) { // crystals that run along the ground
                    // Each crystal is shifted from the same origin. Without the restore the shifts
                    // would add up.
                    cairo_save(p.c);
                    cairo_translate(p.c, p.size * 2 * i, 0);
                    // Picture 2 has age .42, so its crystals get .05 + .21 and .2 times a scatter
                    // of their own, up to .75.
                    const double age = std::min(.75, .05 + p.age * .5 + .2 * scatter(i, int(p.age * 6)));
                    ice(p.c, p.size * (1.1 + .5 * scatter(i, 4)), p.colour, age, i);
                    cairo_restore(p.c);
                }
            }},
        {"blaze", 8, Staging::Once, Staging::Ground, {-1.7, -2.9, 3.4, 3.6}, {-.8, -1.7, 1.6, 1.8},
            [](const Painting& p) { fire(p.c, p.size, p.colour, .1 + .85 * p.age); }},
        {"spikes", 8, Staging::Once, Staging::Ground, {-1.9, -1.9, 3.8, 2.4}, {-1, -1.3, 2, 1.4},
            [](const Painting& p) { ice(p.c, p.size, p.colour, p.age * .95); }},
        {"storm", 7, Staging::Once, Staging::Ground, {-1.8, -5.6, 3.6, 6.6}, {-.7, -4.6, 1.4, 4.6},
            [](const Painting& p) {
                const int flash = int(p.age * 7);
                // Each flash has numbers of its own, 6, 7 and 8 for flash 2, so the bolts change
                // from picture to picture. Their feet spread half as wide as their tops, .8
                // against 1.6.
                for (int i = 0; i < 3; ++i)
                    bolt(p.c, (scatter(i, flash) - .5) * p.size * 1.6, -p.size * 5.2, (scatter(i, flash + 3) - .5) * p.size * .8,
                        0, p.size * .3, p.colour, std::min(1.0, 2.4 * (1 - p.age)), i + flash * 3, 1);
                light(p.c, 0, -p.size * .3, p.size * 1.6, p.colour, 1 - p.age);
                ring(p.c, p.size, p.colour, p.age);
            }},
        {"rocks", 9, Staging::Once, Staging::Ground, {-2.6, -3, 5.2, 3.6}, {-1.1, -1.7, 2.2, 1.8},
            [](const Painting& p) { stone(p.c, p.size, blend(p.colour, rgb("#8a7660"), .5), p.age * .95); }},
        {"pillar", 8, Staging::Lasts, Staging::Ground, {-2, -6.4, 4, 7.2}, {-.7, -5.4, 1.4, 5.4},
            [](const Painting& p) { pillar(p.c, p.size * .6, p.colour, .05 + .9 * p.age, p.size * 6); }},
        {"cloud", 8, Staging::Once, Staging::Ground, {-2, -2.8, 4, 3.4}, {-.9, -1.7, 1.8, 1.8},
            [](const Painting& p) { smoke(p.c, p.size, p.colour, .08 + .88 * p.age); }},
        {"blast", 8, Staging::Once, Staging::Body, {-2.2, -2.2, 4.4, 4.4}, {-1.1, -1.1, 2.2, 2.2},
            [](const Painting& p) {
                // Painted first, so that the burst lies over the ring.
                ring(p.c, p.size * 1.1, p.colour, p.age, 1);
                burst(p.c, p.size * .9, p.colour, p.age * .9, 3, 13);
            }},
    };
}
}
