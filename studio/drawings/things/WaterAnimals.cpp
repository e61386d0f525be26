/*
 * Draws nine water animals and lists them in waterAnimals(). Limbs that go behind the body are
 * painted first and the body hides their roots; belly patches and shell plates are clipped to the
 * outline, and the clip is closed before eyes, fins and rims follow. One or two values taken from
 * stir carry the motion, and parts that belong together, such as a stalk and its eye, must use the
 * same offsets or they come apart. Paired parts are drawn once and mirrored, by a Local of width
 * -1 or by a factor side.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void crab(Pen& pen, Colour colour, double stir)
{
    for (const int side : {-1, 1}) {
        // Everything in this pass is drawn for the right side; a width of -1 mirrors it, the
        // claw's own Local included.
        const Local half(pen.c, {.wide = double(side)});
        for (int i = 0; i < 3; ++i) {
            // Neighbouring legs are half a cycle apart, as are the left and right of a pair, since
            // side * .25 is .25 or -.25. Only the knee takes lift; the foot, at x .62, .89 or
            // 1.16, stays planted.
            const double x = .62 + .27 * i, lift = .09 * swing(stir + i * .5 + side * .25);
            pen.shape(
                tube({{.4, -.6}, {x + .12, -.62 + .1 * i + lift}, {x, -.02 - .1 * i}}, .2, .07), tone(colour, -.3), thick, slim);
        }
        pen.shape(tube({{.6, -.8}, {1.1, -.86}, {1.16, -1.2}}, .22, .2), tone(colour, -.2), thick, slim);
        // The side factor sets the claws against each other: with swing at 1 the right one has .2
        // and the left 0. open also turns the claw, by .1 - open, and parts its two tips.
        const double open = .1 + .1 * side * swing(stir);
        const Local claw(pen.c, {.x = 1.14, .y = -1.36, .turn = .1 - open});
        pen.shape({{-.12, .26}, {-.42, 0}, {-.42, -.38}, {-.1 - open, -.68, true}, {-.12, -.34}, {0, -.1, true}, {.14, -.3},
                      {.22 + open, -.56, true}, {.38, -.2}, {.3, .12}, {.1, .26}},
            colour, thick, rounded);
        pen.dot(-.25, -.16, .06, tone(colour, .6));
    }
    for (const double x : {-.26, .26}) pen.shape(tube({{x, -1}, {x * 1.15, -1.45}}, .13, .13), colour, thick, slim);
    pen.shape({{0, -1.2}, {.6, -1.12}, {.95, -.8}, {.68, -.36}, {0, -.22}, {-.68, -.36}, {-.95, -.8}, {-.6, -1.12}}, colour,
        thick, rounded);
    for (const double x : {-.3, .3}) eye(pen, x, -1.5, .17);
    pen.line({{-.26, -.62}, {0, -.5}, {.26, -.62}}, thick);
    for (const double x : {-.55, .55}) pen.dot(x, -.68, .1, tone(colour, .55), 1.3);
}

void whale(Pen& pen, Colour colour, double stir)
{
    const Local middle(pen.c, {.x = .24, .size = .96});
    // The two jets mirror each other about x .42. Their foot at y -1.25 is below the line of the
    // back, so the body covers it.
    for (const int side : {-1, 1}) { // the spout
        const double high = .06 * swing(stir);
        pen.shape({{.42, -1.25, true}, {.42 + side * .04, -1.75}, {.42 + side * .3, -1.98 - high},
                      {.42 + side * .56, -1.7 - high, true}, {.42 + side * .28, -1.74}, {.42 + side * .14, -1.25, true}},
            {.66, .9, 1}, thick, slim);
    }
    {
        const Local tail(pen.c, {.x = -1.3, .y = -1.05, .turn = -.35 + .16 * swing(stir)});
        pen.shape({{.12, .2}, {-.1, -.2}, {-.55, -.32}, {-.7, -.7, true}, {-.2, -.68}, {0, -.42, true}, {.2, -.7},
                      {.66, -.68, true}, {.5, -.26}, {.3, -.1}},
            colour, thick, slim);
    }
    const Outline body{{1.35, -.75}, {1, -1.25}, {.3, -1.38}, {-.4, -1.05}, {-1.05, -.98}, {-1.35, -1.3, true}, {-1.5, -1.02},
        {-1.2, -.45}, {-.5, -.06}, {.4, 0}, {1.1, -.2}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    pen.flat({{1.5, -.62}, {.9, -.56}, {.3, -.34}, {-.5, -.26}, {-1.2, -.4}, {-.8, .3}, {1.2, .3}}, cream, thin);
    for (const double x : {.1, .45, .8}) pen.line({{x + .25, -.42}, {x, -.2}, {x - .4, -.04}}, thin, tone(cream, -.5));
    pen.end();
    pen.shape({{.16, -.5}, {.4, -.42}, {.1, -.12 - .08 * swing(stir)}, {-.34, -.12 - .14 * swing(stir), true}, {-.12, -.3}},
        tone(colour, -.2), thick, slim);
    eye(pen, .78, -.8, .12);
    pen.dot(.58, -.62, .08, rose, 1.4);
}

void shark(Pen& pen, Colour colour, double stir)
{
    const Local middle(pen.c, {.x = .15});
    // open is the drop of the jaw and is used by the mouth's red, the lower lip and the lower
    // teeth alike; sway moves only the tips of the tail.
    const double open = .1 + .1 * swing(stir), sway = .1 * swing(stir);
    pen.shape({{-1.2, -.82, true}, {-1.5, -1.2}, {-1.85 + sway, -1.72, true}, {-1.25, -1.4}, {-.95, -1, true}, {-1.2, -.6, true},
                  {-1.7 + sway, -.25, true}, {-1.5, -.66}},
        tone(colour, -.15), thick, slim);
    pen.shape({{-.35, -1.25, true}, {-.3, -1.75}, {-.5, -2, true}, {.1, -1.85}, {.42, -1.25, true}}, colour, thick, slim);
    // The red and the teeth come before the body, whose outline has a notch with its corner at
    // (.62, -.58). They show through the notch, and the body covers the roots of the teeth.
    pen.flat({{.3, -.8, true}, {1.36, -.9, true}, {1.18, -.34 + open, true}, {.5, -.3, true}}, rgb("#7a1830"), thick);
    const Outline body{{1.62, -1.12}, {1.1, -1.42}, {.2, -1.5}, {-.6, -1.2}, {-1.3, -.92, true}, {-1.25, -.72, true}, {-.6, -.32},
        {.3, -.1}, {1.22, -.2 + open, true}, {1.1, -.4 + open}, {.62, -.58, true}, {1.05, -.86}, {1.5, -.92}};
    // Four teeth above, three below, .18 apart. The lower ones sink by open * i * .4, so the one
    // at the corner of the mouth stays and the third goes down .8 of open, as on a jaw that turns
    // on its hinge.
    for (int i = 0; i < 4; ++i) { // teeth
        const double x = .78 + i * .18;
        pen.flat({{x - .08, -.82 - .03 * i, true}, {x + .1, -.86 - .03 * i, true}, {x + .02, -.6 - .03 * i, true}}, white, thin);
        if (i < 3)
            pen.flat({{x - .06, -.38 + open * i * .4, true}, {x + .1, -.34 + open * i * .4, true},
                         {x + .04, -.58 + open * i * .4, true}},
                white, thin);
    }
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    pen.flat({{1.4, -.5}, {.62, -.56}, {.1, -.62}, {-.6, -.62}, {-1.3, -.76}, {-.6, .1}, {1.3, .2}}, cream);
    pen.end();
    for (const double x : {.02, .16, .3}) pen.line({{x, -1.02}, {x - .06, -.84}, {x, -.68}}, thick * .8);
    pen.shape({{.2, -.42, true}, {-.1, -.1}, {-.5, .02, true}, {-.42, -.3}, {-.2, -.52, true}}, tone(colour, -.2), thick, slim);
    eye(pen, .86, -1.13, .11, true);
}

void turtle(Pen& pen, Colour colour, double stir)
{
    const Local middle(pen.c, {.x = -.12});
    const Colour skin = blend(colour, {.86, .9, .4}, .6);
    // Head, eye and mouth all shift by out while the knots at the root of the neck stay, so the
    // neck stretches from the shell.
    const double out = .08 * swing(stir);
    pen.shape({{-1.1, -.5, true}, {-1.5, -.3 + out, true}, {-1.05, -.24, true}}, skin, thick, slim);
    legs(pen, -.75, .5, -.5, .42, skin, tone(skin, .4), stir);
    pen.shape({{.6, -.4}, {.85, -.95}, {1.1 + out, -1.5}, {1.5 + out, -1.52}, {1.72 + out, -1.2}, {1.5 + out, -.92}, {1.25, -.8},
                  {1.1, -.35}},
        skin, thick, rounded);
    eye(pen, 1.4 + out, -1.24, .13);
    pen.line({{1.36 + out, -.98}, {1.52 + out, -.99}, {1.64 + out, -1.07}}, thick * .8);
    const Outline shell{
        {-1.2, -.45, true}, {-1.08, -1.2}, {-.55, -1.8}, {0, -1.95}, {.55, -1.75}, {.98, -1.15}, {1.08, -.45, true}};
    pen.shape(shell, colour, thick, rounded);
    pen.clip(shell);
    // Seven plates, of which the outer ones reach past the shell: one centred at y -1.88 goes up
    // to about -2.16, over the shell's -1.95. The clip trims them, and the gold rim hides the
    // lower cut.
    for (const auto& [x, y] :
        {Point{-.06, -1.25}, {-.82, -1.08}, {.7, -1.05}, {-.48, -1.88}, {.38, -1.86}, {-.44, -.52}, {.32, -.52}}) {
        Outline plate;
        for (int i = 0; i < 6; ++i) plate.push_back({x + .34 * std::cos(i * pi / 3), y + .32 * std::sin(i * pi / 3), true});
        pen.shape(plate, tone(colour, .35), thin, slim);
    }
    pen.end();
    pen.shape({{-1.28, -.6}, {0, -.5}, {1.16, -.6}, {1.2, -.38}, {0, -.26}, {-1.32, -.38}}, gold, thick, slim);
}

void frog(Pen& pen, Colour colour, double stir)
{
    // Takes swing from -1 to 1 into 0 to 1, so the throat only grows from its resting size, from a
    // half width of .5 to .7.
    const double swell = .5 + .5 * swing(stir);
    for (const int side : {-1, 1}) {
        const Local half(pen.c, {.wide = double(side)});
        pen.shape({{.5, -.2}, {.7, -.85}, {1.1, -.9}, {1.25, -.45}, {1.05, -.1}}, tone(colour, -.2), thick, rounded);
        pen.shape({{.6, -.16}, {1.1, -.22}, {1.5, -.1, true}, {1.3, 0, true}, {.6, 0, true}}, colour, thick, slim);
    }
    pen.shape({{0, -1.5}, {.6, -1.46}, {.98, -1.1}, {.82, -.5}, {.5, -.1}, {-.5, -.1}, {-.82, -.5}, {-.98, -1.1}, {-.6, -1.46}},
        colour, thick, rounded);
    pen.shape(oval(0, -.5 - .06 * swell, .5 + .2 * swell, .32 + .16 * swell), blend(colour, cream, .75), thin, slim);
    for (const int side : {-1, 1}) {
        pen.shape(oval(side * .52, -1.56, .36, .36), colour, thick, slim);
        eye(pen, side * .52, -1.6, .23, false, gold);
        pen.shape({{side * .3, -.5}, {side * .46, -.1}, {side * .6, 0, true}, {side * .16, 0, true}, {side * .2, -.2}},
            tone(colour, .2), thick, slim);
        pen.dot(side * .74, -1, .1, rose, 1.3);
        pen.dot(side * .1, -1.26, .03, ink);
    }
    pen.line({{-.72, -1.14}, {-.4, -1}, {0, -.96}, {.4, -1}, {.72, -1.14}}, thick * 1.2);
}

void snail(Pen& pen, Colour colour, double stir)
{
    const Colour skin = blend(colour, {.95, .86, .55}, .75);
    const double stretch = .08 * swing(stir);
    for (const double x : {1.3, .94})
        pen.shape(tube({{1.08, -1}, {x + stretch * .5, -1.62 - stretch}}, .13, .09), skin, thick, slim);
    // The ends of the foot move apart by stretch each, so the snail grows longer without shifting
    // its middle or its shell.
    pen.shape({{-1.45 - stretch, 0, true}, {-.8, -.36}, {.3, -.4}, {.72, -.7}, {.82, -1.12}, {1.12, -1.3}, {1.42, -1.06},
                  {1.4, -.5}, {1.2 + stretch, 0, true}},
        skin, thick, rounded);
    for (const double x : {1.3, .94}) eye(pen, x + stretch * .5, -1.68 - stretch, .15);
    pen.line({{1.12, -.86}, {1.24, -.8}, {1.36, -.88}}, thick * .8);
    const Local shell(pen.c, {.x = -.25, .y = -1.06, .turn = .05 * swing(stir)});
    pen.shape(oval(0, 0, .9, .86), colour, thick, rounded);
    Outline spiral;
    // Twenty knots make nearly two turns. The radii reach .78 across and .74 up, inside the
    // shell's .9 and .86, and differ so that the spiral is flattened like the shell.
    for (int i = 0; i < 20; ++i)
        spiral.push_back({(.04 + .039 * i) * std::cos(i * .62 + 1.6), (.04 + .037 * i) * std::sin(i * .62 + 1.6)});
    pen.line(spiral, .18, tone(colour, .5));
    pen.line(spiral, thick * 1.3);
}

/// Snaps open on its pearl.
void clam(Pen& pen, Colour colour, double stir)
{
    pen.shape(oval(0, -.6, 1, .24), rose, thick, slim);
    {
        // Local y 0 is the hinge at -.62, so scaling the height opens the lid without lifting it
        // off. The pearl is drawn after the lid and before the lower shell, and so lies between
        // them.
        const Local lid(pen.c, {.y = -.62, .high = .55 + .45 * lift(stir + .4)});
        const Outline fan = mirrored({{0, -1.36}, {.22, -1.24, true}, {.52, -1.26}, {.68, -1.02, true}, {.98, -.9},
            {1, -.62, true}, {1.18, -.36}, {.7, 0, true}});
        pen.shape(fan, colour, thick, slim);
        pen.shape(grown(fan, .78), blend(colour, cream, .75), thin, {-.1, .12, -.3, 0});
        // The ribs end on a parabola that follows the fan: near the middle, at x .16, they reach
        // -1.1, at .74 only -.74.
        for (const double x : {-.74, -.46, -.16, .16, .46, .74})
            pen.line({{x * .3, -.1}, {x, -1.12 + .7 * x * x}}, thin, tone(colour, -.2));
    }
    pen.shape(circle(0, -.82, .3), white, thick, {.08, -.08, -.3, 0});
    pen.shape(mirrored({{0, -.52}, {.6, -.56}, {1.16, -.68, true}, {.9, -.2}, {0, 0}}), colour, thick, rounded);
    for (const double x : {-.8, -.4, 0., .4, .8}) pen.line({{x, -.54}, {x * .6, -.1}}, thin);
    glint(pen, .16, -.98, .3 * lift(stir));
}

void seahorse(Pen& pen, Colour colour, double stir)
{
    // Fin and crest go first, so that the body and head cover their roots.
    for (int i = 0; i < 3; ++i) pen.shape(lock(-.2, -.9, -.74, -1.2 + .24 * i + .08 * swing(stir), .24), cream, thin, slim);
    for (int i = 0; i < 3; ++i) pen.shape(lock(-.04, -1.62, -.5 + .22 * i, -1.8 - .11 * i, .2), gold, thin, slim);
    pen.shape(tube({{0, -.8}, {-.16, -.4}, {-.04, -.1}, {.26, -.08}, {.36, -.3}, {.18, -.36}}, .4, .08), colour, thick, slim);
    const Outline body{{-.24, -1.6}, {.14, -1.4}, {.46, -1}, {.3, -.62}, {-.1, -.5}, {-.32, -.9}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    pen.flat(oval(.42, -.92, .3, .46), cream, thin);
    for (const double y : {-1.1, -.94, -.78}) pen.line({{.14, y}, {.5, y}}, thin);
    pen.end();
    pen.shape({{-.26, -1.6}, {0, -1.86}, {.3, -1.7}, {.46, -1.56}, {.8, -1.56, true}, {.76, -1.3, true}, {.4, -1.36}, {0, -1.32}},
        colour, thick, slim);
    eye(pen, .14, -1.6, .1);
}

void manta(Pen& pen, Colour colour, double stir)
{
    // flap is taken from one wing tip and added to the other, so both spread and fold together,
    // and the two bends of the tail move against each other with it.
    const double flap = .25 * swing(stir);
    rod(pen, {{-.6, -1}, {-1.2, -.94 + flap * .3}, {-1.8, -1.06 - flap * .4}}, .05, colour);
    for (const int side : {-1, 1})
        pen.shape(lock(.7, -1 + side * .24, 1.26, -1 + side * .16, .2, side * .14), tone(colour, -.3), thick, slim);
    pen.shape({{.96, -1}, {.76, -1.34}, {.3, -1.64}, {-.4, -1.9 - flap * .5, true}, {-.3, -1.4}, {-.8, -1, true}, {-.3, -.6},
                  {-.4, -.1 + flap * .5, true}, {.3, -.36}, {.76, -.66}},
        colour, thick, rounded);
    pen.flat(oval(.16, -1, .62, .2), tone(colour, -.3));
    for (const int side : {-1, 1}) {
        // Spots run back and outward while they shrink: x .24, .09, -.06 at .36, .48, .6 from the
        // middle line.
        for (int i = 0; i < 3; ++i) pen.dot(.24 - .15 * i, -1 + side * (.36 + .12 * i), .07 - .012 * i, cream);
        eye(pen, .66, -1 + side * .2, .08);
    }
}
}

std::vector<Thing> waterAnimals()
{
    return {
        {"crab", crab, "marches"},
        {"whale", whale, "falls", Thing::Upright, 1.2},
        {"shark", shark, "fliesBy"},
        {"frog", frog, "popsUp"},
        {"snail", snail, "marches"},
        {"turtle", turtle, "rolls"},
        {"clam", clam, "popsUp"},
        {"seahorse", seahorse, "circles", Thing::Upright, 1.3},
        {"manta", manta, "fliesBy"},
    };
}
}
