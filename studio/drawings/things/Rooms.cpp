/*
 * Paints parts and furnishings of a house from back to front: what burns, floats or stands behind
 * goes down first, and walls, rims and bars go over it. Stir drives the motion in each drawing,
 * through swing for a sway or directly for something that travels, such as smoke or writing. Rows
 * of like parts, such as bubbles, take it at shifted phases so as not to move as one. rooms()
 * hands the functions out with the life, bearing and bulk that suit them.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void chimney(Pen& pen, Colour colour, double stir)
{
    // Three puffs, a third of the climb apart: at stir 0 they stand at 0, 1/3 and 2/3, and at stir
    // 1 puff i has reached the place where puff i + 1 began, so the smoke seems to go on. Counting
    // down paints the highest first and lets the younger ones overlap it.
    for (int i = 2; i >= 0; --i) {
        const double up = (stir + i) / 3, radius = .16 + .2 * arch(up);
        pen.shape(fleece(.5 * up * up, -1.5 - .7 * up, radius * 1.2, radius, 5), tone(steel, -.3), thin, slim);
    }
    pen.flat(slab(-.5, -1.2, .5, 0), tone(colour, -.7), thick);
    for (int row = 0; row < 5; ++row)
        for (int i = 0; i < 2 + row % 2; ++i) {
            // Odd rows start half a brick further left and hold three instead of two; the clamps
            // cut the outer ones at the wall. In row 1 the first brick would run from -.75 to -.25
            // and is drawn from -.5, the last from .25 to .5.
            const double left = -.5 + (i - row % 2 * .5) * .5;
            pen.flat(slab(std::max(left, -.5), -.24 * (row + 1), std::min(left + .5, .5), -.24 * row),
                tone(colour, .4 * scatter(i, row) - .25), thin * .7);
        }
    pen.shape(block(-.66, -1.44, .66, -1.18), blend(colour, cream, .6), thick, slim);
}

/// Of iron, with a fire behind its grate.
void stove(Pen& pen, Colour colour, double stir)
{
    const Colour body = blend(iron, colour, .25);
    rod(pen, {{-.2, -1.3}, {-.2, -1.76}, {-.36, -1.86}, {-.74, -1.86}}, .24, body);
    for (const int side : {-1, 1}) rod(pen, {{side * .44, -.3}, {side * .56, -.16}, {side * .66, -.06}}, .12, body);
    pen.shape(mirrored({{.56, -1.34, true}, {.8, -.8}, {.56, -.24, true}}), body, thick, rounded);
    pen.shape(block(-.74, -1.46, .74, -1.3), colour, thick, slim);
    pen.flat(block(-.34, -1.1, .5, -.42, .12), tone(red, -.6), thick);
    flame(pen, {.08, -.44}, .68, stir);
    for (const double x : {-.14, .08, .3}) pen.line({{x, -.66}, {x, -.42}}, thick);
    pen.shape({{.52, -1.08, true}, {1 + .08 * swing(stir), -1.18, true}, {1 + .08 * swing(stir), -.34, true}, {.52, -.44, true}},
        colour, thick, slim);
}

/// A clay kiln that cracks with heat.
void oven(Pen& pen, Colour colour, double stir)
{
    const Colour clay = blend(wood, colour, .4);
    // Half a cycle off the fire in the mouth, so that the two don't flicker together. The clay
    // goes over its foot.
    flame(pen, {0, -1.6}, .5, stir + .5);
    pen.shape(mirrored({{.26, -1.66, true}, {.3, -1.44, true}, {.86, -1}, {1.06, 0, true}}), clay, thick, rounded);
    pen.flat(mirrored({{0, -.94}, {.4, -.7}, {.48, 0, true}}), blend(clay, cream, .5), thin);
    pen.flat(mirrored({{0, -.8}, {.28, -.6}, {.34, 0, true}}), tone(red, -.7), thin);
    flame(pen, {0, -.04}, .66, stir);
    for (const int side : {-1, 1})
        rod(pen,
            {{side * .24, -1.3, true}, {side * .5, -1.04, true}, {side * .5, -.86, true}, {side * .78, -.6, true},
                {side * .72, -.34, true}},
            .04 + .02 * swing(stir), gold, thin * .7);
}

/// Its shutters fly open on the sun.
void window(Pen& pen, Colour colour, double stir)
{
    pen.shape(slab(-.66, -1.96, .66, -.14), wood, thick, slim);
    pen.flat(slab(-.54, -1.84, .54, -.26), {.6, .85, 1}, thin);
    // Ten rays are pi / 5 apart, and that's just how far the star turns in one cycle, so stir 1
    // looks like stir 0.
    pen.flat(star(0, -1.2, .5, 10, .68, stir * pi / 5), gold);
    pen.dot(0, -1.2, .26, cream);
    for (const Outline& bar : {Outline{{0, -1.82}, {0, -.28}}, Outline{{-.52, -.8}, {.52, -.8}}}) rod(pen, bar, .05, wood, thin);
    for (const int side : {-1, 1}) {
        // The hinge is at local x 0, so changing the width leaves it at the frame while the free
        // edge swings. A negative width mirrors the left shutter.
        const Local shutter(pen.c, {.x = side * .66, .wide = side * (.8 + .2 * swing(stir))});
        pen.shape({{0, -1.9, true}, {.56, -2.02, true}, {.56, -.1, true}, {0, -.22, true}}, colour, thick, slim);
        // The outer ends are spaced wider than the inner ones, .256 against .24, so the slats fan
        // out with the shutter's slanting edges: the first rises by .04, the last drops by .04.
        for (int i = 0; i < 6; ++i) pen.line({{.12, -1.66 + .24 * i}, {.44, -1.7 + .256 * i}}, thin);
    }
    pen.shape(block(-.8, -.2, .8, 0), cream, thick, slim);
}

void bed(Pen& pen, Colour colour, double stir)
{
    const double breath = .08 * swing(stir);
    pen.shape(slab(-1.3, -.56, 1.3, -.28), wood, thick, slim);
    pen.shape(block(-1.26, -.84, 1.26, -.54, .1), cream, thick, slim);
    pen.shape(oval(-.88, -1.02, .38, .2, .3), white, thick, slim);
    pen.shape({{-.56, -.44, true}, {-.54, -1.06, true}, {.1, -1.26 + breath}, {.8, -1.06}, {1.24, -.96}, {1.26, -.44, true}},
        colour, thick, rounded);
    for (int i = 0; i < 4; ++i) pen.flat(star(-.24 + .4 * i, -.7 - .2 * (i % 2), .12, 5, .5), cream);
    for (const auto& [x, top] : {Point{-1.34, -1.6}, {1.34, -1.14}}) {
        rod(pen, {{x, top}, {x, -.06}}, .14, wood);
        pen.shape(circle(x, top - .08, .14), gold, thick, slim);
    }
    rod(pen, {{-.6, -1.86 + breath, true}, {-.3, -1.86 + breath, true}, {-.6, -1.54 + breath, true}, {-.3, -1.54 + breath, true}},
        .06, white, thin);
}

void bathtub(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{-1.1, -1}, {-1.1, -1.76}, {-.86, -1.92}, {-.66, -1.74}}, .09, gold);
    pen.shape(oval(-.62, -1.68, .18, .08, -.3), gold, thin, slim);
    for (int i = 0; i < 5; ++i)
        pen.shape(
            circle(-.76 + .4 * i, -1.14 - .05 * swing(stir + i * .3), .24 + .08 * scatter(i)), white, thin, {.06, -.06, -.2, 0});
    pen.flat(circle(.7, -1.6 - .3 * stir, .1), hot(colour, .8), thin);
    for (const int side : {-1, 1}) rod(pen, {{side * .7, -.3}, {side * .8, -.14}, {side * .94, -.07}}, .13, gold);
    pen.shape(mirrored({{1.26, -1, true}, {1.06, -.42}, {.6, -.2}, {0, -.18}}), colour, thick, rounded);
    pen.shape(block(-1.38, -1.1, 1.38, -.92, .08), cream, thick, slim);
}

/// Slops over, and leaks.
void bucket(Pen& pen, Colour colour, double stir)
{
    const Colour water{.4, .78, 1};
    rod(pen, {{-.74, -1.24}, {-.5, -1.8}, {0, -1.96}, {.5, -1.8}, {.74, -1.24}}, .06, steel);
    // The opposite signs tilt the water: one side rises as the other sinks, about a middle fixed
    // at -1.36.
    pen.shape({{-.7, -1.2, true}, {-.5, -1.42 + .1 * swing(stir)}, {0, -1.36}, {.5, -1.42 - .1 * swing(stir)}, {.7, -1.2, true}},
        water, thin, slim);
    pen.shape(mirrored({{.76, -1.26, true}, {.56, 0, true}}), colour, thick, rounded);
    // Times .74 because the bucket itself narrows from .76 to .56, so the lines lean with its
    // sides.
    for (const double x : {-.38, 0., .38}) pen.line({{x, -1.24}, {x * .74, 0}}, thin);
    for (const auto& [half, y] : {Point{.74, -1.02}, {.62, -.26}})
        rod(pen, {{-half, y}, {0, y + .04}, {half, y}}, .09, steel, thin);
    pen.flat(lock(.5, -.66, 1.16 + .08 * swing(stir), -.1, .14, -.25), water, thin);
}

void blackboard(Pen& pen, Colour colour, double stir)
{
    for (const int side : {-1, 1}) rod(pen, {{side * .5, -1}, {side * .8, -.06}}, .1, wood);
    pen.shape(block(-1.1, -1.96, 1.1, -.56), colour, thick, slim);
    pen.flat(slab(-.96, -1.82, .96, -.7), {.14, .3, .27}, thin);
    pen.line({{-.8, -.9, true}, {-.2, -.9, true}, {-.2, -1.6, true}, {-.8, -.9, true}}, .05, white);
    // One line of writing from stir 0, two from 1/3 and three from 2/3, the last in gold.
    for (int i = 0; i <= int(stir * 3); ++i) {
        const double y = -1.54 + .28 * i;
        pen.line(
            {{.06, y}, {.2, y - .08}, {.34, y + .04}, {.5, y - .07}, {.62, y + .03}, {.8, y - .03}}, .05, i == 2 ? gold : white);
    }
    pen.flat(slab(.4, -.68, .7, -.6), white, thin);
}
}

std::vector<Thing> rooms()
{
    // Trailing fields may be left out: bed gets Upright and bulk 1 from Thing, bucket only the
    // bulk.
    return {
        {"chimney", chimney, "popsUp", Thing::Upright, 1.3},
        {"stove", stove, "popsUp", Thing::Upright, 1.2},
        {"oven", oven, "swells", Thing::Upright, 1.2},
        {"window", window, "popsUp", Thing::Upright, 1.2},
        {"bed", bed, "falls"},
        {"bathtub", bathtub, "fliesBy", Thing::Upright, 1.1},
        {"bucket", bucket, "falls", Thing::Tumbles},
        {"blackboard", blackboard, "popsUp", Thing::Upright, 1.3},
    };
}
}
