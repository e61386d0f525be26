/*
 * Draws three things to ride on, each as a stack of strokes and filled outlines painted from back
 * to front, so moving a call changes what covers what. Up is negative y, with the ground at 0. The
 * table at the end is the only way in: it ties each drawing function to a name, a life and, where
 * the defaults don't suit, a bearing and bulk. Nothing is kept between calls.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void raft(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{-.1, -.5}, {-.1, -1.96}}, .08, wood);
    pen.shape(cloth(-.04, -1.42, 1, .9, .5, stir), colour, thick, slim);
    pen.flat(slab(.2, -1.44, .44, -1.2), cream, thin);
    // Each log lies .2 lower and .12 further left than the one before, so the last, from -1.34 to
    // 1.02 at y -.16, overlaps those behind it.
    for (int i = 0; i < 3; ++i) {
        const double y = -.56 + .2 * i, left = -1.1 - .12 * i, right = 1.26 - .12 * i;
        rod(pen, {{left, y}, {right, y}}, .2, tone(wood, .12 * i - .2));
        pen.flat(oval(right + .02, y, .07, .1), paper, thin * .7);
    }
    for (const double x : {-.7, .66}) rod(pen, {{x + .14, -.66}, {x - .14, -.06}}, .06, cream, thin);
}

/// On its own foam.
void surfboard(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.y = -1, .turn = -.25 + .05 * swing(stir)});
    for (int i = 0; i < 5; ++i)
        pen.shape(
            circle(-1.2 + .42 * i, .4 + .05 * swing(stir + i * .3), .4 - .05 * i), {.8, .94, 1}, thin, {.06, -.08, -.3, .5});
    const Outline board{{1.6, 0, true}, {.7, -.34}, {-.6, -.34}, {-1.44, -.18, true}, {-1.26, 0, true}, {-1.44, .18, true},
        {-.6, .34}, {.7, .34}};
    pen.shape(board, colour, thick, slim);
    pen.line({{-1.2, 0}, {1.36, 0}}, .12, cream);
    pen.flat(star(.4, 0, .24, 5, .55), red, thin);
}

void sleigh(Pen& pen, Colour colour, double stir)
{
    // Only the upper knots of the pale shape take the hop; those at y -1, -1.4 and -.9 stay put,
    // so it stretches instead of leaving its seat.
    const double hop = .05 * swing(stir);
    pen.shape({{-.94, -1}, {-.86, -1.56 + hop}, {-.5, -1.74 + hop, true}, {-.62, -1.96 + hop, true}, {-.26, -1.94 + hop, true},
                  {-.34, -1.72 + hop, true}, {.06, -1.4}, {.1, -.9}},
        paper, thick, rounded);
    for (const double x : {-.6, .5}) rod(pen, {{x, -.4}, {x, -.1}}, .07, gold);
    rod(pen, {{-1.3, -.08}, {.8, -.08}, {1.3, -.24}, {1.4, -.6}, {1.2, -.66}}, .08, gold);
    pen.shape({{-1.26, -1.5, true}, {-.86, -1.36}, {-.5, -.96}, {.3, -.9}, {.7, -1.2}, {1.06, -1.24, true}, {.96, -.7},
                  {.6, -.38, true}, {-.8, -.38, true}, {-1.08, -.8}},
        colour, thick, rounded);
    pen.line({{-.92, -1.1}, {-.6, -.64}, {.3, -.58}, {.74, -.84}}, .07, gold);
}
}

std::vector<Thing> rides()
{
    return {
        {"raft", raft, "fliesBy", Thing::Upright, 1.2},
        {"surfboard", surfboard, "fliesBy"},
        {"sleigh", sleigh, "fliesBy", Thing::Upright, 1.1},
    };
}
}
