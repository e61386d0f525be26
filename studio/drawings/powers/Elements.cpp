/*
 * Paints powers that look the same whatever the fighter's theme, from fire and ice to a thrown
 * weapon. elements() ties a painter to each name, with its number of pictures, its staging and two
 * rectangles; Power::on hands that painter an age worked out from the picture's number. Painters
 * draw around (0, 0) in units of p.size, and what comes later covers what came before. A turn or
 * scale of the context acts on everything drawn after it, so moving a step across such a call
 * changes its place and shape.
 */
#include "studio/draw/Parts.h"
#include "studio/drawings/Sketch.h"
#include "studio/drawings/powers/Power.h"

namespace drawings {
namespace {
using Painting = Power::Painting;

void fireball(const Painting& p)
{
    cairo_save(p.c);
    // Turns up into left, so that rising flames trail behind a shot that flies to the right. The
    // restore keeps the ball out of this turn.
    cairo_rotate(p.c, -pi / 2);
    fire(p.c, p.size, p.colour, .3 + .25 * p.age, int(p.age * 12));
    cairo_restore(p.c);
    ball(p.c, p.size * .5, hot(p.colour, .3), p.age);
}

void iceBolt(const Painting& p)
{
    cairo_rotate(p.c, pi / 2);
    cairo_scale(p.c, .38, 1);
    ice(p.c, p.size, p.colour, .3 + .1 * p.age);
}

void ballLightning(const Painting& p)
{
    lightning(p.c, p.size, p.colour, .5 * p.age);
    ball(p.c, p.size * .42, p.colour, p.age);
}

void thrownStone(const Painting& p)
{
    Pen pen(p.c);
    // Picture n of 8 is turned by n * 45 degrees, and the one after the last would complete the
    // circle, so the loop closes.
    cairo_rotate(p.c, p.age * 2 * pi);
    Outline edge;
    for (int i = 0; i < 7; ++i) {
        const double radius = p.size * (.82 + .3 * scatter(i, 2));
        edge.push_back({radius * std::cos(i * 2 * pi / 7), radius * std::sin(i * 2 * pi / 7), true});
    }
    pen.shape(edge, blend(p.colour, rgb("#8a7660"), .55), p.size * .09, {p.size * .3, -p.size * .3});
}

void whirl(const Painting& p)
{
    // In one loop each puff moves a fifth of a turn, to where its neighbour began. All take seed
    // 0, so one can stand in for the next without a jump.
    for (int i = 0; i < 5; ++i) {
        const double angle = (i + p.age) * 2 * pi / 5;
        const Knot at = polar(p.size * .6, angle);
        const Local puff(p.c, {.x = at.x, .y = at.y, .turn = angle, .size = p.size * .6});
        Theme::named("smoke").mote(p.c, p.colour, 0);
    }
    const Local middle(p.c, {.turn = -p.age * pi / 2, .size = p.size * .6});
    Theme::named("smoke").mote(p.c, hot(p.colour, .4), 0);
}

void arrow(const Painting& p)
{
    Pen pen(p.c);
    const double s = p.size;
    fill(p.c, lock(0, 0, -s * 2.1, 0, s * .35), p.colour, .5);
    pen.shape({{-s * 1.1, -s * .07, true}, {s * .7, -s * .07, true}, {s * .7, s * .07, true}, {-s * 1.1, s * .07, true}},
        rgb("#8a5a3a"), s * .06, flatLight);
    pen.shape(
        {{s * .6, -s * .26, true}, {s * 1.2, 0, true}, {s * .6, s * .26, true}}, rgb("#d6e3f7"), s * .07, {s * .1, -s * .1});
    for (const int side : {-1, 1})
        pen.shape({{-s * .7, 0, true}, {-s * 1.15, side * s * .26, true}, {-s * 1.3, side * s * .26, true}, {-s * 1.05, 0, true}},
            p.colour, s * .05, flatLight);
}

void thrownWeapon(const Painting& p)
{
    if (p.look.weapon.empty()) return ball(p.c, p.size, p.colour, p.age);
    cairo_rotate(p.c, p.age * 2 * pi);
    // Makes the weapon two radii long whatever its own reach, which must not be 0. With a size of
    // 30 and a reach of 50 the scale is 1.2, and the shift of -25 below, in weapon units, comes to
    // 30.
    const double scale = 2 * p.size / p.look.reach;
    cairo_scale(p.c, scale, scale);
    cairo_translate(p.c, 0, -p.look.reach / 2);
    Pen pen(p.c);
    drawPart(pen, p.look, file::BodyPart::Weapon);
}

void frost(const Painting& p)
{
    for (int i = 7; i >= 0; --i) { // crystals that run along the ground
        cairo_save(p.c);
        cairo_translate(p.c, p.size * 2 * i, 0);
        // There are 6 pictures, so int(p.age * 6) is the picture's number and each crystal's age
        // jumps a little from one to the next.
        const double age = std::min(.75, .05 + p.age * .5 + .2 * scatter(i, int(p.age * 6)));
        ice(p.c, p.size * (1.1 + .5 * scatter(i, 4)), p.colour, age, i, true);
        cairo_restore(p.c);
    }
}

void blaze(const Painting& p) { fire(p.c, p.size, p.colour, .1 + .85 * p.age); }

void spikes(const Painting& p) { ice(p.c, p.size, p.colour, p.age * .95, 0, true); }

void storm(const Painting& p)
{
    // Ages lie at (n + .5) / 7, so this gives back picture n, and the half keeps rounding from
    // yielding n - 1. Another number of pictures in elements() needs the same change here.
    const int flash = int(p.age * 7);
    const double top = -p.size * 5.2;
    {
        const Veil sky(p.c, top, top * .55);
        // The doubled seed gives all three bolts the parity of the flash: flash 1 yields 7, 9, 11
        // and flash 2 yields 12, 14, 16.
        for (int i = 0; i < 3; ++i) // all bend to the same side at once, or they look like a net
            bolt(p.c, (i - 1 + .5 * scatter(i, flash)) * p.size * .7, top, (i - 1 + .5 * scatter(i, flash + 3)) * p.size * .35, 0,
                p.size * (i == 1 ? .34 : .2), p.colour, std::min(1.0, 2.4 * (1 - p.age)), 2 * (i + flash * 3) + flash % 2, 1);
    }
    light(p.c, 0, -p.size * .3, p.size * 1.6, p.colour, 1 - p.age);
    ring(p.c, p.size, p.colour, p.age);
}

/// Crags that burst out of the ground and sink back.
void rocks(const Painting& p)
{
    const Colour rock = blend(p.colour, rgb("#8a7660"), .5);
    const Local whole(p.c, {.size = p.size});
    Pen pen(p.c);
    for (const int i : {2, 1, 3, 0, 4}) {
        // The rise starts before age 0, so the first picture, at .06, already shows rock. The
        // middle crag is up by .22 and the outer ones by .32; the sinking would end at 1.05, past
        // the last picture at .94.
        const double side = (i - 2) / 2.0,
                     up = spring(span(p.age, -.08, .22 + .1 * std::abs(side))) * (1 - ramp(p.age, .7, 1.05));
        const Local crag(
            p.c, {.x = side * .7, .y = .06, .turn = side * .3, .high = up * (1.8 - .9 * std::abs(side) + .2 * scatter(i))});
        pen.shape({{-.36, 0, true}, {-.26, -.6, true}, {-.1, -.7, true}, {.04, -1, true}, {.24, -.76, true}, {.36, 0, true}},
            tone(rock, .3 * scatter(i, 1) - .1), thick * .7, {.2, -.03});
    }
    // Undoes the scale of `whole`, because stone() is given the size itself and it would otherwise
    // count twice.
    const Local flying(p.c, {.size = 1 / p.size, .high = 1.3});
    stone(p.c, p.size, rock, p.age * .95);
}

void risingSmoke(const Painting& p)
{
    const Veil thinning(p.c, (1 - p.age) * 3);
    // From the top down, so that lower puffs cover higher ones. The remainder by 3 sends them
    // left, middle and right in turn.
    for (int i = 6; i >= 0; --i) {
        const double out = .45 + .55 * std::sqrt(p.age), side = i % 3 - 1;
        const Local puff(p.c,
            {.x = p.size * side * out * (.7 - .05 * i),
                .y = -p.size * (.3 + .22 * i * out + .4 * p.age * p.age),
                .turn = side * p.age,
                .size = p.size * out * (.5 + .2 * scatter(i))});
        Theme::named("smoke").mote(p.c, p.colour, i);
    }
}
}

std::vector<Power> elements()
{
    // Themes name their shots and risers by these strings, and Power::on looks for "weapon", so a
    // new name here must be carried over there.
    return {
        {"fire", 6, Staging::Loops, Staging::Hand, {-2.9, -1.7, 4.6, 3.4}, {-1.1, -.8, 2, 1.6}, fireball},
        {"ice", 3, Staging::Loops, Staging::Hand, {-1.6, -1.6, 3.4, 3.2}, {-.4, -.7, 1.8, 1.4}, iceBolt},
        {"lightning", 5, Staging::Loops, Staging::Hand, {-2, -2, 4, 4}, {-1, -1, 2, 2}, ballLightning},
        {"stone", 8, Staging::Loops, Staging::Hand, {-1.3, -1.3, 2.6, 2.6}, {-.9, -.9, 1.8, 1.8}, thrownStone},
        {"smoke", 8, Staging::Loops, Staging::Hand, {-1.6, -1.6, 3.2, 3.2}, {-.9, -.9, 1.8, 1.8}, whirl},
        {"arrow", 1, Staging::Loops, Staging::Hand, {-2.2, -.6, 3.6, 1.2}, {-1, -.4, 2.2, .8}, arrow},
        {"weapon", 8, Staging::Loops, Staging::Hand, {-2.1, -2.1, 4.2, 4.2}, {-1, -1, 2, 2}, thrownWeapon},
        {"frost", 6, Staging::Lasts, Staging::Ground, {-1.8, -2.4, 18, 3.2}, {-1.2, -1.8, 16.5, 1.9}, frost},
        {"blaze", 8, Staging::Once, Staging::Ground, {-1.7, -3, 3.4, 3.7}, {-.8, -1.7, 1.6, 1.8}, blaze},
        {"spikes", 8, Staging::Once, Staging::Ground, {-1.9, -1.9, 3.8, 2.4}, {-1, -1.3, 2, 1.4}, spikes},
        {"storm", 7, Staging::Once, Staging::Ground, {-2.6, -5.6, 4.4, 6.6}, {-.7, -4.6, 1.4, 4.6}, storm},
        {"rocks", 9, Staging::Once, Staging::Ground, {-2.6, -3, 5.2, 3.6}, {-1.1, -1.7, 2.2, 1.8}, rocks},
        {"cloud", 8, Staging::Once, Staging::Ground, {-2, -2.8, 4, 3.4}, {-.9, -1.7, 1.8, 1.8}, risingSmoke},
    };
}
}
