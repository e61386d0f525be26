/*
 * Draws the flash of a blow that lands, whether by blade, fist, magic, element or grab, and lists
 * the films. Shapes are layered from dark and wide to bright and narrow, and they open within the
 * first fifth of their life, then thin out. Films combine local shapes with shared ones such as
 * burst and ring, giving each its own speed or delay by changing the time passed on. A shift or
 * turn of the context affects all that is drawn after it in the same film.
 */
#include "studio/world/effects/EffectFilms.h"
#include "studio/draw/Paint.h"
#include <cmath>

namespace {
/// A blade's cut: a long thin lens that opens in a blink, and what sprays from it. Its thickness and its light go by `size`.
void cut(cairo_t* c, double length, double size, Colour colour, double age, int sparks)
{
    // The blade starts at half its length and is full from age .125, while its thickness only
    // shrinks. Both age and 1 - age are raised to fractional powers here and below, so age has to
    // stay between 0 and 1.
    const double open = std::min(1.0, age * 4 + .5), thin = std::pow(1 - age, 1.6), half = length * open;
    light(c, 0, 0, size * .8, colour, thin);
    const auto lens = [&](double reach, double width, Colour tint) {
        // The two ends are corners and the two middle points are not, which makes a lens instead
        // of a diamond.
        fill(c, {{-half * reach, 0, true}, {0, -size * width * thin}, {half * reach, 0, true}, {0, size * width * thin}}, tint);
    };
    // The blade goes out for the last quarter, when it has thinned to about a tenth; the sparks
    // fly on alone.
    if (age < .75) {
        lens(1.08, .17, deep(colour));
        lens(1, .12, colour);
        lens(.92, .07, white);
    }
    for (int i = 0; i < sparks; ++i) {
        // Sparks leave from along the blade, alternately to either side of it.
        const double along = (scatter(i, 1) - .5) * 1.3 * length, up = i % 2 ? 1 : -1;
        const double way = std::pow(age, .6) * length * (.25 + .75 * scatter(i, 2)), x = along * (1 + age * .5), y = up * way;
        const double drop = size * .28 * (1 - age) * (.4 + scatter(i, 3));
        fill(c, lock(x, y, x + along * .25 * (1 - age), y + up * drop, size * .07 * (1 - age)), hot(colour, i % 3 ? .7 : .1));
    }
}

/// Magic that bursts: a ring with points on it and a clear heart.
void flower(cairo_t* c, double size, Colour colour, double age, int petals, int seed)
{
    const double open = std::min(1.0, age * 3 + .45), fading = std::pow(1 - age, .8);
    light(c, 0, 0, size * 1.3, colour, fading * .5);
    ring(c, size * .9, colour, std::min(1.0, age * .9 + .1), 1);
    for (int i = 0; i < petals; ++i) {
        // The roots move outwards with age, which clears the heart, and the whole flower turns by
        // .8 radians over its life.
        const double angle = i * 2 * M_PI / petals + seed + age * .8, near = size * (.26 + age * .6),
                     far = size * open * (i % 2 ? .72 : 1.1);
        // A short petal is used up when its root reaches its tip: .26 + .6 * age passes .72 at
        // about age .77. The long ones, at 1.1, last to the end.
        if (far <= near) continue;
        const double x = std::cos(angle), y = std::sin(angle), width = size * .2 * (1 - age);
        fill(c, lock(x * near, y * near, x * far, y * far, width * 1.5), deep(colour), fading);
        fill(c, lock(x * near, y * near, x * far * .97, y * far * .97, width), colour, fading);
        fill(c, lock(x * near, y * near, x * far * .8, y * far * .8, width * .5), white, fading);
    }
}

/// Embers thrown out in a ring; they fall in the end.
void embers(cairo_t* c, double size, Colour colour, double age, int count, int seed)
{
    for (int i = 0; i < count; ++i) {
        // The offset can exceed the even spacing, .45 radians for 14 embers, so the ring looks
        // irregular.
        const double angle = i * 2 * M_PI / count + scatter(i, seed),
                     way = size * (.4 + 1.1 * std::sqrt(age) * (.5 + .5 * scatter(i, seed + 1)));
        const double x = std::cos(angle) * way, y = std::sin(angle) * way,
                     radius = size * .07 * (1 - age) * (.5 + scatter(i, seed + 2));
        disc(c, x, y, radius * 1.6, deep(colour), .8);
        disc(c, x, y, radius, hot(colour, .5));
    }
}

/// A hand closes: claws of light that snap together round the grip, and the jolt.
void grip(cairo_t* c, double size, Colour colour, double age)
{
    const double close = std::min(1.0, age * 4 + .5), fading = std::min(1.0, (1 - age) * 2.2);
    // The comparison is exact, since std::min hands back the literal 1.0 once the claws are shut,
    // at age .125. The jolt therefore starts only then.
    if (close == 1) ring(c, size, colour, .1 + .9 * age, 1);
    for (int i = 0; i < 6; ++i) {
        // The inner ends run from 1.125 of the size at age 0 to .65 when shut, while the claws
        // twist with the closing.
        const double angle = i * M_PI / 3 + .5 + close * .6, from = size * (1.6 - .95 * close), to = from + size * .55;
        const double x = std::cos(angle), y = std::sin(angle);
        fill(c, lock(x * to, y * to, x * from, y * from, size * .3 * fading, .4), ink, fading);
        fill(c, lock(x * to * .98, y * to * .98, x * from * 1.04, y * from * 1.04, size * .2 * fading, .4), colour, fading);
    }
}
}

std::vector<EffectFilm> hitFilms()
{
    const Colour gold = rgb("#ff9410"), amber = rgb("#ff5a08"), steel = rgb("#38a0ff"), azure = rgb("#1478ff");
    const Colour violet = rgb("#7a48ff"), rose = rgb("#f030b8"), flame = rgb("#ff4a08"), frost = rgb("#10a0ff");
    const Colour spark = rgb("#c8a4ff"), slab = rgb("#a88a6c"), paper = rgb("#fff0d0");
    return {
        {"XG_kan2", 9, 60, [=](cairo_t* c, double t) { cut(c, 38, 38, steel, t, 9); }, 1.7},
        {"XG_kanx2", 15, 110, [=](cairo_t* c, double t) {                  // reaches out from behind two bodies
            cut(c, 94, 52, azure, t, 18);
            cairo_rotate(c, 1.25);
            // The second cut lies across the first, as the turn comes between them. It must wait
            // for t > .08, because a negative age would break the powers in cut().
            if (t > .08) cut(c, 74, 36, steel, t - .08, 8);
        }},
        {"XG_qdj", 9, 55, [=](cairo_t* c, double t) { burst(c, 19, gold, t * .8, 1, 7); }, 1.7},
        {"XG_qdjx", 15, 110, [=](cairo_t* c, double t) {
            ring(c, 46, gold, t, 1);
            embers(c, 40, amber, t, 14, 5);
            burst(c, 37, amber, t * .85, 3, 9);
        }},
        {"XG_mfdj", 10, 55, [=](cairo_t* c, double t) { flower(c, 27, violet, t, 8, 0); }, 1.7},
        {"XG_mfdjx", 16, 115, [=](cairo_t* c, double t) {
            flower(c, 56, rose, t, 12, 1);
            burst(c, 34, violet, t, 6, 8);
            embers(c, 58, rose, t, 16, 2);
        }, 1},
        {"XG_fire", 18, 125, [=](cairo_t* c, double t) {
            // The burst runs faster than the film and is dropped at age .7, before the fire is
            // moved down; the other elements do the same at about .65.
            if (t < .5) burst(c, 40, flame, t * 1.4, 2, 9);
            cairo_translate(c, 0, 22);
            fire(c, 44, flame, t, 3);
        }, 1.05},
        {"XG_ice", 18, 110, [=](cairo_t* c, double t) {
            if (t < .4) burst(c, 36, frost, t * 1.6, 4, 8);
            ice(c, 52, frost, t, 2);
            cairo_rotate(c, M_PI);
            ice(c, 38, frost, t, 7);
        }, 1.05},
        {"XG_leidian", 16, 120, [=](cairo_t* c, double t) {
            lightning(c, 54, spark, t, 1);
            if (t < .5) burst(c, 30, spark, t * 1.3, 5, 7);
        }, 1},
        {"XG_stone", 16, 130, [=](cairo_t* c, double t) {
            if (t < .35) burst(c, 34, rgb("#e8c890"), t * 1.8, 7, 8);
            cairo_translate(c, 0, 14);
            stone(c, 42, slab, t, 1);
        }},
        {"xg_catch_hit", 12, 60, [=](cairo_t* c, double t) { grip(c, 30, paper, t); }, 1.7},
    };
}
