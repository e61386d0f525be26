/*
 * Paints six parts of bodies, from a footprint to a bird's claw, and limbs() returns them as a
 * list of entries with their painters. Each painter gets the same three arguments and works from
 * back to front, with roots and cut ends placed where a later shape hides them. Repeated parts
 * such as toes, lashes and feathers come from loops whose index sets place and size. Nothing is
 * kept between calls.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void footprint(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.y = -1, .turn = .3 + .15 * swing(stir)});
    light(pen.c, 0, 0, 1.3, colour, .5);
    pen.shape({{-.42, -.34}, {0, -.54}, {.46, -.3}, {.36, .24}, {.28, .8}, {0, .96}, {-.26, .74}, {-.1, .24}}, colour, thick,
        {-.1, .1, -.5, .5});
    // The squared terms draw the toes closer together and bend their row: x goes -.32, .015, .3,
    // .535 while y falls from -.78 to -.546. The radius shrinks from .15 to .075.
    for (int i = 0; i < 4; ++i) {
        const double radius = .15 - .025 * i;
        pen.flat(oval(-.32 + .36 * i - .025 * i * i, -.78 + .026 * i * i, radius, radius * 1.25), colour, thick * .8);
    }
}

/// A giant's, in a sandal.
void foot(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-.9, -2, true}, {-.04, -2, true}, {-.08, -1.1}, {.4, -.72}, {1, -.52}, {1.06, -.16, true}, {-.86, -.16, true},
                  {-.96, -.5}, {-.8, -1}},
        colour, thick, rounded);
    // Runs from the big toe at the front backwards, each toe smaller and laid over the last. The i
    // * .2 lets them lift one after another instead of together.
    for (int i = 0; i < 4; ++i)
        pen.shape(oval(1.06 - .22 * i, -.34 - .05 * lift(stir + i * .2), .2 - .025 * i, .19 - .02 * i), colour, thick * .8, slim);
    rod(pen, {{-.3, -.2}, {.14, -.86}}, .12, wood);
    rod(pen, {{-.8, -1.06}, {-.1, -1.14}}, .12, wood);
    pen.line({{-.6, -.74}, {-.5, -.62}, {-.58, -.52}}, thin);
    pen.shape(block(-1.02, -.18, 1.3, 0), wood, thick, slim);
    // Lies over the flat cut of the leg, which spans x -.9 to -.04 at y -2.
    cloud(pen, -.48, -1.8, .7, cream);
}

void ear(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .06 * swing(stir)});
    pen.shape({{-.56, -1.4}, {-.1, -1.96}, {.56, -1.8}, {.7, -1.14}, {.3, -.56}, {0, -.14}, {-.4, -.24}, {-.46, -.8}}, colour,
        thick, rounded);
    pen.flat(
        {{-.3, -1.36}, {0, -1.7}, {.4, -1.56}, {.44, -1.14}, {.06, -.66}, {-.24, -.7}, {-.14, -1}}, tone(colour, -.35), thin);
    pen.line({{-.1, -1.3}, {.16, -1.4}, {.24, -1.14}, {.06, -.9}}, .12, colour);
    pen.dot(-.1, -.88, .11, ink, .8);
    rod(pen, {{-.2, -.3}, {-.38, -.12}, {-.2, .02}, {-.04, -.12}}, .05, gold, thin);
}

/// Looks about.
void greatEye(Pen& pen, Colour colour, double stir)
{
    // The lashes come before the lids, which cover their roots.
    for (int i = -2; i <= 2; ++i)
        pen.flat(lock(i * .4, -1.5 + .06 * i * i, i * .58, -2 + .09 * i * i, .16), tone(colour, -.6), thin);
    // Half an outline, from top middle to bottom middle. Both ends are at x 0, where the mirrored
    // half joins.
    const Outline lids = mirrored({{0, -1.66}, {.7, -1.46}, {1.26, -.96, true}, {.7, -.48}, {0, -.32}});
    pen.shape(lids, white, thick * 1.6, {0, .16, -.25, 0});
    // Lets the iris slide under the lids when the eye looks aside.
    pen.clip(lids);
    // Iris, pupil and gleam all take their place from x, so they move as one.
    const double x = .2 + .2 * swing(stir);
    pen.shape(circle(x, -1, .56), colour, thick, {0, .2, -.5, .5});
    pen.dot(x, -1, .3, ink, .7);
    pen.dot(x + .2, -1.22, .12, white);
    pen.end();
}

// The crown along the top is painted after the tooth to cover its straight edge at y -1.7. The tip
// is at y 0, which goes with TipDown in the table.
void tooth(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-.6, -1.7, true}, {.6, -1.7, true}, {.44, -.84}, {-.06, 0, true}, {-.3, -.84}}, hot(colour, .88), thick,
        {.16, -.04, -.35, .3});
    pen.shape({{-.7, -1.7}, {-.44, -1.98}, {0, -1.84}, {.44, -1.98}, {.7, -1.7}, {0, -1.56}}, colour, thick, slim);
    glint(pen, .24, -1.1, .34 * swing(stir));
}

/// A great bird's; it grips.
void claw(Pen& pen, Colour colour, double stir)
{
    pen.shape(tube({{-.8, -1.8}, {-.1, -1.1}}, .42, .36), gold, thick, slim);
    for (const double turn : {1.9, -.5, .15, .8}) {
        // Each toe closes towards 1.2 by a fifth of its distance: with lift at 1, 1.9 becomes
        // 1.76, -.5 becomes -.16, .15 becomes .36 and .8 becomes .88. Only the toe at 1.9 passes
        // the test for high, so it alone is flipped and curls against the others.
        const Local toe(pen.c, {.x = -.1, .y = -1.1, .turn = turn - (turn - 1.2) * .2 * lift(stir), .high = turn > 1 ? -1. : 1.});
        pen.shape(lock(.6, 0, 1.16, .44, .24, -.2), cream, thick, slim);
        pen.shape(tube({{-.05, 0}, {.36, -.08}, {.72, .02}}, .3, .26), gold, thick, slim);
        for (const double x : {.3, .5}) pen.line({{x, -.17}, {x, 0}}, thin);
    }
    // The feathers go over the top of the leg, every second one in another tone.
    for (int i = 0; i < 4; ++i)
        pen.shape(lock(-1, -1.9, -.74 + .2 * i, -1.16 - .2 * i, .36), tone(colour, -.1 * (i % 2)), thick, slim);
}
}

// Entries that stop after the third value leave the rest to Thing's defaults.
std::vector<Thing> limbs()
{
    return {
        {"footprint", footprint, "marches"},
        {"foot", foot, "falls", Thing::Upright, 1.4},
        {"ear", ear, "swells"},
        {"eye", greatEye, "swells"},
        {"tooth", tooth, "rains", Thing::TipDown},
        {"claw", claw, "fliesBy", Thing::Upright, 1.2},
    };
}
}
