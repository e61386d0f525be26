/*
 * Draws what is seen when a blow is guarded, either as a curved wall with sparks or as a lattice
 * of panes, and lists the films built from them. Both shapes face left, towards negative x, and
 * everything is computed from the film's time, with no state kept between frames. The elemental
 * films paint the wall first and then move or turn the context for their element, so that order
 * matters.
 */
#include "studio/world/effects/EffectFilms.h"
#include "studio/draw/Paint.h"
#include <cmath>

namespace {
/// A guard holds: a bent wall of light towards the hitter, and sparks thrown back at him.
void shield(cairo_t* c, double size, Colour colour, double age, int sparks)
{
    // The wall is fully open from age .1125 on. Age must not pass 1, because a negative base with
    // these fractional powers gives no number.
    const double open = std::min(1.0, age * 4 + .55), fading = std::pow(1 - age, .7), width = size * .3 * std::pow(1 - age, 1.2);
    light(c, -size * .1, 0, size * 1.1, colour, fading);
    const auto wall = [&](double k, Colour tint) {                  // a crescent that bends towards the hitter
        constexpr int steps = 7;
        // The circle's centre lies .62 of the size to the right, so with a radius of 1.05 the
        // wall's middle stands at .62 - 1.05 = -.43 of the size.
        const double radius = size * 1.05, spread = 1.1 * open, middle = size * .62;
        Outline crescent;
        const auto add = [&](int i, double side) {
            // Depth falls to zero at both ends, where the outer and inner edges meet in a point.
            const double share = double(i) / steps, angle = M_PI + spread * share, depth = width * k * (1 - share * share) * side;
            crescent.push_back(
                {middle + std::cos(angle) * (radius + depth), std::sin(angle) * (radius + depth), std::abs(i) == steps});
        };
        for (int i = -steps; i <= steps; ++i) add(i, .65);
        // The way back leaves out both tips, which the first loop has already placed: 15 points
        // out, 13 back.
        for (int i = steps - 1; i > -steps; --i) add(i, -.35);
        fill(c, crescent, tint, fading);
    };
    // The walls go from widest to narrowest, each leaving a rim of the one below.
    wall(1.4, deep(colour));
    wall(1, colour);
    wall(.4, white);
    for (int i = 0; i < sparks; ++i) {
        // Sparks fan out about 75 degrees to either side of straight left. The square root makes
        // them leave fast and slow down: half of the extra way is done at age .25.
        const double angle = M_PI + (scatter(i, 1) - .5) * 2.6,
                     way = size * (.35 + 1.2 * std::sqrt(age) * (.4 + .6 * scatter(i, 2)));
        const double x = std::cos(angle), y = std::sin(angle), length = size * .4 * (1 - age) * (.4 + scatter(i, 3));
        fill(c, lock(x * way, y * way, x * (way + length), y * (way + length), size * .1 * (1 - age)), deep(colour), fading);
        fill(c, lock(x * way, y * way, x * (way + length), y * (way + length), size * .06 * (1 - age)), hot(colour, .6), fading);
    }
}

/// The same in magic: a wall of six-sided panes that light up one after another.
void panes(cairo_t* c, double size, Colour colour, double age)
{
    const double fading = std::min(1.0, (1 - age) * 1.8);
    light(c, 0, 0, size * 1.2, colour, fading * .5);
    for (int row = -2; row <= 2; ++row)
        for (int column = 0; column < 2; ++column) {
            // The second column sits half a row lower, like a honeycomb, and the outer rows are
            // pushed right, which bends the wall.
            const double x = size * (column * .36 - .34 + .05 * row * row), y = size * (row * .42 + column * .21),
                         away = std::hypot(x, y) / size;
            // A pane shines brightest when age * 1.8 equals away * .8, so the glow travels
            // outwards: a pane .34 away peaks at age .15, one 1.07 away at about .48.
            const double lit = std::max(0.0, 1 - std::abs(age * 1.8 - away * .8) * 1.6),
                         radius = size * .235 * (.6 + .4 * fading);
            Outline pane;
            for (int i = 0; i < 6; ++i)
                pane.push_back({x + std::cos(i * M_PI / 3) * radius * .8, y + std::sin(i * M_PI / 3) * radius, true});
            fill(c, pane, colour, fading * .25);
            path(c, pane);                                          // the rest is frame: the guard shows through
            cairo_set_line_width(c, radius * .22);
            const Colour frame = hot(colour, lit * .9);
            cairo_set_source_rgba(c, frame.red, frame.green, frame.blue, fading * (.3 + .7 * lit));
            cairo_stroke(c);
        }
}
}

std::vector<EffectFilm> guardFilms()
{
    const Colour mint = rgb("#10c890"), sea = rgb("#0888f0"), steel = rgb("#ffa018"), violet = rgb("#5a3cff");
    const Colour flame = rgb("#ff4a08"), frost = rgb("#10a0ff"), spark = rgb("#9048ff");
    return {
        {"XG_fykan", 9, 60, [=](cairo_t* c, double t) { shield(c, 24, steel, t, 12); }, 1.7},
        {"XG_fykanx", 14, 100, [=](cairo_t* c, double t) { shield(c, 42, steel, t, 22); }},
        {"XG_fyq", 9, 55, [=](cairo_t* c, double t) { shield(c, 24, mint, t, 6); }, 1.7},
        {"XG_fyqx", 14, 100, [=](cairo_t* c, double t) {
            shield(c, 42, sea, t, 12);
            ring(c, 50, sea, t, 1);
        }},
        {"XG_mffy", 9, 55, [=](cairo_t* c, double t) { panes(c, 27, violet, t); }, 1.7},
        {"XG_mffyx", 14, 100, [=](cairo_t* c, double t) {
            panes(c, 46, violet, t);
            ring(c, 58, violet, t, 1);
        }},
        {"XG_fire_fy", 14, 100, [=](cairo_t* c, double t) {
            shield(c, 42, flame, t, 10);
            cairo_translate(c, -14, 24);
            fire(c, 26, flame, t, 4);
        }},
        {"XG_ice_fy", 14, 100, [=](cairo_t* c, double t) {
            shield(c, 42, frost, t, 8);
            // A quarter turn to the left makes up in the ice's own frame point to negative x,
            // where the shield bulges.
            cairo_rotate(c, -M_PI / 2);
            ice(c, 32, frost, t, 3);
        }},
        {"XG_dian_fy", 14, 100, [=](cairo_t* c, double t) {
            shield(c, 42, spark, t, 8);
            cairo_translate(c, -12, 0);
            lightning(c, 34, spark, t, 2);
        }},
    };
}
