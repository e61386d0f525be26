/*
 * Draws effects that rise from or lie along the floor and returns them as a list of films, each a
 * name, some numbers and a lambda that paints a single moment t. The local helpers work round the
 * origin, with y growing downwards, and derive their motion from age alone, so any frame can be
 * drawn by itself. The lambdas copy the colours, because they outlive the locals of groundFilms().
 */
#include "studio/world/effects/EffectFilms.h"
#include "studio/draw/Paint.h"
#include <cmath>

namespace {
/// Chips that jump up from the floor and fall back.
void chips(cairo_t* c, double size, Colour colour, double age, int count, int seed)
{
    for (int i = 0; i < count; ++i) {
        const double out = (scatter(i, seed) - .5) * 2.6 * size, up = size * (1 + 1.8 * scatter(i, seed + 1));
        // The height is zero at age 0 and again at 1 / 1.1 = .91, and peaks near .45 at half of
        // `up`; after .91 the chip would sink below the floor, so it is skipped.
        const double x = out * (.2 + age), y = -up * 2.2 * age * (1 - age * 1.1), side = size * .09 * (.5 + scatter(i, seed + 2));
        if (y > 0) continue;
        const double turn = age * 9 * (scatter(i, seed + 3) - .5);
        Outline chip;
        for (int k = 0; k < 3; ++k)
            chip.push_back({x + std::cos(turn + k * 2.1) * side, y + std::sin(turn + k * 2.1) * side, true});
        fill(c, chip, tone(colour, i % 2 ? -.5 : 0), std::min(1.0, (1 - age) * 4));
    }
}

/// Cracks that run out along the floor.
void cracks(cairo_t* c, double size, double age)
{
    const double open = std::min(1.0, age * 5 + .3), fading = std::min(1.0, (1 - age) * 2);
    // The squeeze lays the cracks flat on the floor. It must be undone before returning, since the
    // heavy hit goes on drawing in the same context.
    cairo_save(c);
    cairo_scale(c, 1, .3);
    for (int i = 0; i < 9; ++i) {
        const double angle = i * 2 * M_PI / 9 + scatter(i, 4) * .4, length = size * open * (.7 + .5 * scatter(i, 5));
        bolt(c, 0, 0, std::cos(angle) * length, std::sin(angle) * length, size * .07, rgb("#ffca80"), fading, i, 1);
    }
    cairo_restore(c);
}

/// A gust that stays where a fighter shot off to the right.
void gust(cairo_t* c, double size, Colour colour, double age)
{
    for (int i = 0; i < 9; ++i) {
        const double x = -size * (.25 + age * 1.1 + .7 * scatter(i, 3)), y = (i - 4 + scatter(i, 1) * .8) / 4 * size * .75;
        const double long_ = size * (.7 + 1.7 * scatter(i, 2)) * (1 - age * .8),
                     width = size * (.03 + .08 * scatter(i, 8)) * (1 - age);
        // The wide dark streak goes first so that the narrower hot one leaves it as a rim.
        fill(c, lock(x, y, x - long_, y * .94, width * 1.9), deep(colour), .55 * (1 - age));
        fill(c, lock(x - 1, y, x - long_ * .94, y * .94, width), hot(colour, .75), 1 - age);
    }
}
}

std::vector<EffectFilm> groundFilms()
{
    const Colour sand = rgb("#e6d6be"), air = rgb("#a8dcf4"), earth = rgb("#a88a70"), smoky = rgb("#b8b0b4");
    return {
        {"XG_rush", 10, 100, [=](cairo_t* c, double t) {
            dust(c, 17, sand, t);
            // Dust stays at floor level because it is drawn before the shift; only the gust is
            // lifted to 26 above it.
            cairo_translate(c, 4, -26);
            gust(c, 28, air, t);
        }},
        {"XG_rush_air", 10, 100, [=](cairo_t* c, double t) {
            cairo_translate(c, 0, -26);
            gust(c, 30, air, t);
            // Squashing comes after the gust, so only the ring becomes a narrow upright one.
            cairo_scale(c, .3, 1);
            ring(c, 30, air, t, 1);
        }},
        {"XG_jump", 11, 70, [=](cairo_t* c, double t) {
            dust(c, 16, sand, t);
            ring(c, 22, sand, t, .3);
        }, 1.7},
        {"XG_jump_air", 10, 70, [=](cairo_t* c, double t) {
            ring(c, 30, air, t, .3);
            // The second ring runs .15 late: at t = .4 its age is .25. The test keeps that age
            // above zero.
            if (t > .15) ring(c, 19, air, t - .15, .3);
        }, 1.7},
        {"XG_luodi", 10, 70, [=](cairo_t* c, double t) { dust(c, 19, sand, t, 3); }, 1.7},
        {"xg_hitfloor_low", 11, 90, [=](cairo_t* c, double t) {
            dust(c, 24, sand, t, 1);
            chips(c, 22, earth, t, 7, 1);
        }},
        {"XG_hitfloor", 13, 120, [=](cairo_t* c, double t) {
            ring(c, 46, sand, t, .26);
            dust(c, 32, sand, t, 5);
            chips(c, 30, earth, t, 12, 3);
        }},
        {"xg_hitfllor_heavy", 18, 160, [=](cairo_t* c, double t) {
            cracks(c, 72, t);
            ring(c, 74, rgb("#ffd8a0"), t, .24);
            stone(c, 36, earth, t, 4);
            dust(c, 44, sand, t, 2);
            chips(c, 44, earth, t, 14, 6);
        }},
        {"xg_hitfloor_yan", 20, 130, [=](cairo_t* c, double t) { smoke(c, 46, smoky, t, 3); }, 1},
    };
}
