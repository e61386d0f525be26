/*
 * Draws five pieces of gear and lists them with the way each moves. Every routine paints from back
 * to front and takes its movement from stir alone. Where a part must turn or travel as a whole, as
 * the arrow and the stirrup do, a Local gives it an origin of its own, and what follows is
 * measured from there.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void helmet(Pen& pen, Colour colour, double stir)
{
    for (int i = 0; i < 3; ++i)
        pen.shape(lock(0, -1.56, -.96 + .12 * i, -1.36 - .28 * i + .06 * swing(stir), .3, .25), colour, thick, slim);
    pen.shape(mirrored({{0, -1.62}, {.6, -1.38}, {.8, -.7}, {.92, -.04, true}, {0, -.1}}), steel, thick, rounded);
    pen.flat({{-.3, -.9, true}, {.74, -.9, true}, {.76, -.66, true}, {.4, -.62, true}, {.4, -.12, true}, {.12, -.12, true},
                 {.1, -.62, true}, {-.3, -.68, true}},
        ink);
    rod(pen, {{-.74, -1.04}, {0, -1.06}, {.74, -1.04}}, .11, colour, thin);
    for (const double x : {-.5, -.1, .3}) pen.dot(x, -1.05, .04, gold);
    pen.shape(circle(0, -1.64, .12), gold, thick, slim);
}

void spear(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -1.4}, {0, 0}}, .06, wood, thin * 1.2);
    // The middle tuft goes last and lies on the other two. Their common root at y = -1.38 is
    // covered by the gold knob below.
    for (const int side : {-1, 1, 0}) pen.flat(lock(0, -1.38, side * .2 + .06 * swing(stir), -.9, .15), colour, thin);
    pen.shape(mirrored({{0, -2.1, true}, {.17, -1.6, true}, {.05, -1.4, true}}), hot(colour, .75), thin * 1.3, {.12, 0, -.4, 0});
    pen.flat(circle(0, -1.38, .07), gold, thin);
}

/// Draws itself.
void bow(Pen& pen, Colour colour, double stir)
{
    // The nock moves from x = -.5 to -.9 as lift goes from 0 to 1. The string bends at this point
    // and the arrow starts from it, so both stay together; the stave does not flex.
    const double nock = -.5 - .4 * lift(stir);
    rod(pen, {{-.2, -1.88}, {nock, -1, true}, {-.2, -.12}}, .025, cream, .02);
    pen.shape(ribbon({{-.26, -2}, {-.12, -1.76}, {.36, -1.44}, {.4, -1}, {.36, -.56}, {-.12, -.24}, {-.26, 0}},
                  [](double along) { return .07 + .13 * arch(along); }),
        colour, thick, slim);
    pen.flat(block(.28, -1.16, .52, -.84), cream, thin);
    const Local arrow(pen.c, {.x = nock, .y = -1});
    for (const int side : {-1, 1}) pen.flat(lock(.36, 0, -.04, side * .18, .15), red, thin);
    rod(pen, {{0, 0}, {1.6, 0}}, .05, wood, thin);
    pen.flat({{1.52, -.14, true}, {1.9, 0, true}, {1.52, .14, true}}, steel, thin);
}

/// Nobody on it, and no horse below; its stirrup swings.
void saddle(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-.9, -1.5, true}, {.84, -1.5, true}, {.8, -.72}, {0, -.62}, {-.92, -.72}}, colour, thick, rounded);
    pen.line({{-.8, -.86}, {0, -.76}, {.7, -.86}}, .08, gold);
    pen.shape({{-.92, -1.92, true}, {-.5, -1.66}, {.2, -1.6}, {.56, -1.8}, {.72, -1.98, true}, {.86, -1.8}, {.7, -1.4},
                  {.36, -1.02}, {-.2, -1.04}, {-.4, -1.32}, {-.84, -1.46}},
        wood, thick, slim);
    // Turns about the strap's upper end, which the gold dot covers. Hanging straight, the iron's
    // foot lies at -1.36 + 1.3 = -.06, just above the ground.
    const Local stirrup(pen.c, {.x = .08, .y = -1.36, .turn = .3 * swing(stir)});
    rod(pen, {{0, 0}, {0, .9}}, .09, tone(wood, -.4), thin);
    rod(pen, {{0, .92}, {.2, 1.1}, {.2, 1.3, true}, {-.2, 1.3, true}, {-.2, 1.1}, {0, .92}}, .06, steel, thin);
    pen.dot(0, 0, .08, gold);
}

void firecracker(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -1.3}, {.04, -1.56}, {.3, -1.7}}, .05, cream, thin);
    pen.shape(block(-.36, -1.36, .36, 0, .08), colour, thick, rounded);
    for (const double y : {-1.24, -.26}) pen.flat(slab(-.36, y, .36, y + .14), gold, thin);
    pen.flat(star(0, -.68, .26, 4, .6), gold, thin);
    // The spark sits at the end of the fuse and pulses at twice the pace of stir, its radius
    // running from .22 to .34.
    pen.flat(star(.38, -1.72, .28 + .06 * swing(stir * 2), 7, .4, stir), gold, thin);
    pen.dot(.38, -1.72, .08, white);
}
}

std::vector<Thing> arms()
{
    return {
        {"helmet", helmet, "rolls", Thing::Tumbles},
        {"spear", spear, "hails", Thing::TipUp, 1.7},
        {"bow", bow, "popsUp", Thing::Upright, 1.3},
        {"saddle", saddle, "marches", Thing::Upright, 1.2},
        {"firecracker", firecracker, "marches", Thing::Tumbles},
    };
}
}
