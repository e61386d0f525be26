/*
 * Paints four instruments that seem to play by themselves, and music() lists them with their
 * painters. In each, fixed parts and moving parts are kept apart: stir reaches only the plate, the
 * strings, the keys, the boards and the glints, while frames and cases stay put. Painting goes
 * from back to front, so frames can hide the ends of what they hold.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// Hums in its frame.
void gong(Pen& pen, Colour colour, double stir)
{
    for (const double x : {-1., 1.}) rod(pen, {{x, -1.86}, {x, -.06}}, .12, red);
    for (const double x : {-.3, .3}) rod(pen, {{x, -1.86}, {x, -1.5}}, .04, cream, thin);
    pen.shape(strip({{-1.26, -2}, {-.9, -1.88}, {0, -1.86}, {.9, -1.88}, {1.26, -2}}, .16), red, thick, slim);
    // Comes after frame and cords, so only the plate quivers, at twice the pace of its glint. The
    // cords end at y -1.5, behind the plate.
    const Local plate(pen.c, {.y = -.9, .squash = .03 * swing(stir * 2)});
    pen.shape(circle(0, 0, .78), colour, thick, rounded);
    pen.shape(circle(0, 0, .58), tone(colour, -.2), thin, {-.06, .05});
    pen.shape(circle(0, 0, .22), gold, thin, slim);
    glint(pen, .44, -.44, .3 * swing(stir));
}

void harp(Pen& pen, Colour colour, double stir)
{
    // Strings shorten to the right: the first runs from y -1.72 to -.3, the last from -1.42 to
    // -1.25. Only the middle point swings, and i * .3 keeps them out of step. The frame is painted
    // afterwards, over their ends.
    for (int i = 0; i < 6; ++i) {
        const double x = -.42 + .19 * i, top = -1.72 + .06 * i, bottom = -.3 - .19 * i;
        rod(pen, {{x, top}, {x + .04 * swing(stir + i * .3), (top + bottom) / 2}, {x, bottom}}, .03, cream, .015);
    }
    pen.shape(strip({{-.5, -.1}, {.84, -1.42}}, .36, .16), tone(colour, -.2), thick, slim);
    pen.shape(tube({{-.66, -1.78}, {-.26, -1.82}, {.24, -1.46}, {.62, -1.52}, {.86, -1.44}}, .24, .18), colour, thick, slim);
    rod(pen, {{-.66, -1.8}, {-.66, -.1}}, .15, colour);
    pen.shape(circle(-.66, -1.86, .16), gold, thick, slim);
    pen.shape(block(-.9, -.18, -.06, 0), gold, thick, slim);
}

/// Plays by itself.
void piano(Pen& pen, Colour colour, double stir)
{
    const Colour body = tone(colour, -.35);
    pen.shape(slab(-1.06, -1.8, 1.06, -.14), body, thick, rounded);
    pen.shape(block(-1.16, -1.94, 1.16, -1.76), colour, thick, slim);
    pen.flat(slab(-.36, -1.62, .36, -1.14), paper, thin);
    for (const double y : {-1.5, -1.38, -1.26}) pen.line({{-.26, y}, {.26, y}}, thin * .7);
    for (const double x : {-1.04, 1.04}) pen.shape(strip({{x, -.7}, {x, 0}}, .22, .13), colour, thick, slim);
    for (const double x : {-.16, .16}) pen.flat(oval(x, -.12, .09, .06), gold, thin);
    pen.shape(block(-1.2, -1.06, 1.2, -.62), colour, thick, slim);
    // Ten keys of .21 fill the case from x -1.05 to 1.05.
    for (int i = 0; i < 10; ++i) {
        const double x = -1.05 + .21 * i;
        // A key is steel when i plus the step divides by 4. At stir 0 these are keys 0, 4 and 8,
        // at .25 keys 3 and 7, so the pattern walks to the left.
        pen.flat(slab(x, -1, x + .21, -.72), (i + int(stir * 4)) % 4 ? white : steel, thin * .6);
        // A black key straddles the left edge of its white one. Leaving out 0 and 3 of every seven
        // gives the usual groups of two and three.
        if (i % 7 != 0 && i % 7 != 3) pen.flat(slab(x - .06, -1, x + .06, -.84), ink);
    }
}

/// Two boards on a cord that clap.
void clapper(Pen& pen, Colour colour, double stir)
{
    for (const int side : {-1, 1}) {
        // side mirrors place and turn, so the boards open from .04 each way to .4 when lift is 1.
        // The Local ends with each pass, which leaves the cord below unturned.
        const Local board(pen.c, {.x = side * .14, .y = -.3, .turn = side * (.04 + .36 * lift(stir))});
        pen.shape({{-.14, .24, true}, {-.22, -1.56}, {0, -1.68}, {.22, -1.56}, {.14, .24, true}}, tone(colour, side * .15), thick,
            slim);
        for (const double y : {-1.3, -1.16}) pen.line({{-.18, y}, {.18, y}}, .06, gold);
        pen.line({{0, -.3}, {.03, -.9}}, thin, tone(colour, -.6));
    }
    rod(pen, {{-.3, -.3}, {0, -.24}, {.3, -.3}, {.6, -.1}}, .08, red);
    glint(pen, 0, -1.8, .5 * swing(stir));
}
}

// Only clapper stops after the third value and takes Thing's defaults for the rest.
std::vector<Thing> music()
{
    return {
        {"gong", gong, "falls", Thing::Upright, 1.2},
        {"harp", harp, "popsUp", Thing::Upright, 1.2},
        {"piano", piano, "falls", Thing::Upright, 1.2},
        {"clapper", clapper, "swells"},
    };
}
}
