/*
 * Paints figures made by hand, from a toy soldier to a ship's carved lady, and lists them in
 * effigies() with the movement that suits each. Heads are near -2 and feet or post near 0, with y
 * growing downwards. Limbs are drawn before the clothes that hide their joints, and hands after
 * what they hold. Pairs come from a loop over side, -1 for left and 1 for right, which also sets
 * their movements against each other.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// Of tin or clay, with a bayonet.
void soldier(Pen& pen, Colour colour, double stir)
{
    for (const int side : {-1, 1}) {
        // The frame moves to the hip, so the leg turns about it and the boot goes along. side
        // gives the legs opposite turns. The left one is drawn first and is darker, as the far
        // leg, and the coat, which reaches down to -.56, hides both hips at -.66.
        const Local leg(pen.c, {.y = -.66, .turn = side * .4 * swing(stir)});
        pen.shape(slab(-.11, 0, .11, .5), tone(cream, side * .2 - .2), thick, slim);
        pen.shape({{-.12, .44, true}, {.12, .44, true}, {.28, .64, true}, {-.12, .64, true}}, iron, thick, flatLight);
    }
    pen.shape(block(-.27, -1.2, .27, -.56, .08), colour, thick, slim);
    pen.line({{-.22, -1.14}, {.22, -.74}}, .08, cream);
    pen.flat(slab(-.27, -.74, .27, -.64), gold, thin);
    pen.shape(circle(.02, -1.36, .23), flesh, thick, slim);
    pen.dot(.13, -1.38, .04, ink);
    pen.dot(.03, -1.28, .06, rose);
    pen.shape({{-.22, -1.48, true}, {-.27, -1.94, true}, {.27, -1.94, true}, {.24, -1.56, true}, {.4, -1.48, true}},
        tone(colour, -.5), thick, slim);
    pen.dot(.08, -1.76, .08, gold);
    // The order builds the grip: blade, then the shaft over its root, then arm and hand on top.
    // The hand at (.34, -.92) lies on the line of the shaft, so the two have to be moved together.
    pen.flat(lock(.74, -1.3, 1.12, -1.66, .12), steel, thin);
    rod(pen, {{.06, -.68}, {.76, -1.32}}, .08, wood);
    rod(pen, {{-.04, -1.08}, {.08, -.86}, {.3, -.9}}, .14, colour);
    pen.flat(circle(.34, -.92, .08), flesh, thin);
}

/// Dances on its strings.
void puppet(Pen& pen, Colour colour, double stir)
{
    const double step = .14 * swing(stir);
    for (const int side : {-1, 1}) {
        // side * step moves the hands against each other: with step at .14 the right one sinks to
        // -.8 and the left one rises to -1.08. The feet follow by .6 of that.
        const Knot hand{side * .62, -.94 + side * step}, foot{side * .26, -.14 + side * step * .6};
        // The upper end of a string moves by half a step, which keeps it on the crossbar drawn
        // below, as that tilts by the same half step at its ends.
        rod(pen, {{side * .6, -1.9 + side * step * .5}, hand}, .02, cream, .012);
        rod(pen, {{side * .1, -.6}, {side * .3, -.4 + side * step, true}, foot}, .1, wood);
        pen.shape(oval(foot.x + side * .06, foot.y + .03, .15, .08), red, thin, slim);
        rod(pen, {{side * .16, -1}, {side * .42, -.8, true}, hand}, .09, wood);
        pen.flat(circle(hand.x, hand.y, .08), flesh, thin);
    }
    rod(pen, {{-.64, -1.9 - step * .5}, {.64, -1.9 + step * .5}}, .08, wood);
    // mirrored needs just the right half of the outline. The tunic comes after the limbs and
    // covers shoulders and hips.
    pen.shape(mirrored({{.16, -1.08, true}, {.3, -.52, true}}), colour, thick, slim);
    for (const double y : {-.88, -.7}) pen.dot(0, y, .045, gold);
    pen.shape(circle(0, -1.3, .26), flesh, thick, slim);
    pen.shape({{-.28, -1.42, true}, {step, -1.84, true}, {.28, -1.42, true}}, colour, thick, slim);
    dotEyes(pen, .03, -1.3, .1, .045);
    pen.flat(lock(.04, -1.22, .46, -1.22, .08), rose, thin);
}

void scarecrow(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .04 * swing(stir)});
    rod(pen, {{0, -1}, {0, -.05}}, .1, wood);
    // Straw for hands and legs, three stalks in each place. It comes before the coat, whose
    // sleeves end at .82 and so cover the stalks' roots at .7.
    for (const int side : {-1, 1})
        for (int i = -1; i <= 1; ++i) {
            pen.flat(lock(side * .7, -1.06, side * 1.12, -1.04 + i * .16, .12), gold, thin);
            pen.flat(lock(side * .16, -.5, side * .2 + i * .12, -.2, .12), gold, thin);
        }
    pen.shape(mirrored({{.1, -1.24, true}, {.82, -1.2, true}, {.8, -.9, true}, {.32, -.92, true}, {.42, -.4, true},
                  {.2, -.5, true}, {0, -.38, true}}),
        colour, thick, slim);
    pen.flat(slab(.04, -.84, .24, -.64), red, thin);
    pen.shape(circle(0, -1.42, .27), paper, thick, slim);
    dotEyes(pen, 0, -1.45, .11, .05);
    pen.line({{-.14, -1.31}, {0, -1.26}, {.14, -1.31}}, thin);
    pen.shape(
        {{-.56, -1.52, true}, {-.22, -1.68}, {.06, -2, true}, {.24, -1.7}, {.56, -1.6, true}}, tone(colour, -.45), thick, slim);
}

/// A carved lady on the prow of a ship.
void figurehead(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-1.2, -1.1, true}, {.1, -1.16, true}, {-.1, -.5}, {-.7, 0, true}, {-1.2, 0, true}, {-1.06, -.3, true},
                  {-1.26, -.56, true}, {-1.06, -.8, true}},
        wood, thick, rounded);
    for (const double y : {-.8, -.5}) pen.line({{-1.06, y}, {-.2, y - .04}}, thin);
    // The hair is the one part that moves, a lock .3 behind the last. The locks start inside the
    // circle of the head, which is drawn later and hides their roots.
    for (int i = 0; i < 3; ++i)
        pen.shape(lock(.6, -1.74 + .08 * i, -.36, -1.86 + .2 * i + .06 * swing(stir + i * .3), .26, .1), gold, thick, slim);
    pen.shape({{.3, -1.36}, {.72, -1.3}, {.66, -.96}, {.3, -.66}, {0, -.24}, {-.5, -.06, true}, {-.22, -.56}, {.06, -1}}, colour,
        thick, rounded);
    pen.line({{.3, -.88}, {.02, -.5}, {-.26, -.24}}, thin);
    pen.shape(circle(.74, -1.6, .25), flesh, thick, slim);
    pen.shape(lock(.9, -1.82, .44, -1.5, .24, .2), gold, thin, slim);
    pen.dot(.86, -1.62, .04, ink);
    rod(pen, {{.46, -1.2}, {.86, -1.08}, {1.24, -1.26}}, .11, flesh);
    pen.flat(star(1.36, -1.36, .24, 5, .5), gold, thin);
}
}

std::vector<Thing> effigies()
{
    // The first three values are the name, the painter and the movement. The painters are local to
    // this file, so this list is how others get at them.
    return {
        {"soldier", soldier, "marches", Thing::Upright, 1.3},
        {"puppet", puppet, "marches", Thing::Upright, 1.4},
        {"scarecrow", scarecrow, "popsUp", Thing::Upright, 1.3},
        {"figurehead", figurehead, "fliesBy", Thing::Upright, 1.2},
    };
}
}
