/*
 * Paints five things with a Pen, and landmarks() hands them out as a table of entries, each
 * pairing a name with its painter. The painters are hidden in the unnamed namespace and leave this
 * file only as pointers in that table. Each paints back to front, so the order of calls decides
 * what covers what. Things stand on y 0 and rise towards y -2, so smaller y is higher. No state is
 * kept here: colour and stir alone make one picture differ from the next.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// Spits a letter.
void mailbox(Pen& pen, Colour colour, double stir)
{
    pen.shape(slab(-.46, -1.6, .46, -.1), colour, thick, rounded);
    pen.shape(block(-.56, -.22, .56, 0), iron, thick, slim);
    pen.shape(mirrored({{0, -1.96}, {.4, -1.84}, {.6, -1.56, true}}), colour, thick, slim);
    pen.flat(block(-.32, -1.38, .32, -1.22), ink);
    pen.flat(slab(-.22, -.86, .22, -.46), cream, thin);
    pen.line({{-.12, -.72}, {.12, -.72}}, thin);
    // Starts in the slot, which spans y -1.38 to -1.22, and moves right and turns with stir: x
    // runs from .2 at stir 0 to .9 at stir 1, the turn from -.2 to .8. The box has to be finished
    // before this, as the lines below use the letter's own coordinates.
    const Local letter(pen.c, {.x = .2 + .7 * stir, .y = -1.26 - .4 * arch(stir), .turn = stir - .2});
    pen.flat(slab(-.26, -.16, .26, .16), white, thin);
    pen.line({{-.26, -.16}, {0, .04, true}, {.26, -.16}}, thin);
}

/// Quivers in the wind.
void weathercock(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -1}, {0, -.05}}, .07, iron);
    pen.shape(circle(0, -.34, .13), gold, thick, slim);
    // Rod and ball come before this, so they keep their width while arrow and bird narrow and
    // widen together.
    const Local vane(pen.c, {.wide = .85 + .15 * swing(stir)});
    rod(pen, {{-.7, -.68}, {.6, -.68}}, .05, iron);
    pen.flat({{.54, -.82, true}, {.92, -.68, true}, {.54, -.54, true}}, gold, thin);
    pen.flat({{-.5, -.68, true}, {-.86, -.84, true}, {-.76, -.68, true}, {-.86, -.52, true}}, gold, thin);
    // The three tail feathers start at one point and end at (-.84, -1.2), (-.76, -1.48) and (-.68,
    // -1.76). The body is painted later and hides where they meet.
    for (int i = 0; i < 3; ++i)
        pen.shape(lock(-.2, -1.2, -.84 + .08 * i, -1.2 - .28 * i, .22, .3), tone(colour, -.2), thick, slim);
    pen.flat(fleece(.34, -1.86, .17, .12, 4), red, thin);
    pen.flat(lock(.44, -1.68, .74, -1.64, .14), gold, thin);
    pen.shape(
        {{-.36, -1.34}, {.1, -1.38}, {.22, -1.74}, {.48, -1.74}, {.5, -1.26}, {.1, -.94}, {-.24, -1.04}}, colour, thick, slim);
    pen.dot(.38, -1.68, .04, ink);
}

/// Its keystone rattles.
void archway(Pen& pen, Colour colour, double stir)
{
    const Colour stone = blend(colour, paper, .4);
    // Three stones a side, each .32 high, so the pillars end at y -.96. The lowest reaches out to
    // 1.02, the others to .94.
    for (const int side : {-1, 1})
        for (int i = 0; i < 3; ++i)
            pen.shape(slab(side * .54, -.32 * (i + 1), side * (i ? .94 : 1.02), -.32 * i), tone(stone, -.3 * scatter(i, side)),
                thick * .8, slim);
    // Moves the origin to the top of the pillars, 3 * .32 up, which is the centre of the arch.
    // Change the stone height and this must follow.
    const Local middle(pen.c, {.y = -.96});
    // The keystone, 3, goes last so that its edges lie over both neighbours.
    for (const int i : {0, 1, 2, 4, 5, 6, 3}) {
        // Seven wedges of pi / 7 share the half circle, from the right end over the top to the
        // left. Wedge 3 spans -3 pi / 7 to -4 pi / 7 and so sits upright in the middle; it alone
        // has a rim that moves.
        const double from = -i * pi / 7, to = from - pi / 7, out = i == 3 ? .06 + .05 * swing(stir) : 0;
        pen.shape({polar(.54, from, true), polar(.94 + out, from, true), polar(.94 + out, to, true), polar(.54, to, true)},
            i == 3 ? colour : tone(stone, -.3 * scatter(i)), thick * .8, slim);
    }
}

// Takes stir without using it, since the table needs one signature for all painters.
void millstone(Pen& pen, Colour colour, double)
{
    const Colour stone = blend(colour, steel, .55);
    const Local middle(pen.c, {.y = -1});
    pen.shape(circle(0, 0, .98), stone, thick, rounded);
    // Eighteen grooves, 20 degrees apart, in a cycle of three: they begin at radius .42, .56 and
    // .7 and slant by .5, .34 and .18, so the shorter ones fit between the longer.
    for (int i = 0; i < 18; ++i)
        pen.line(
            {polar(.42 + .14 * (i % 3), i * pi / 9), polar(.88, i * pi / 9 + .5 - .16 * (i % 3))}, thin * 1.4, tone(stone, -.65));
    pen.shape(circle(0, 0, .34), colour, thin, slim);
    pen.flat(slab(-.15, -.15, .15, .15), ink);
}

/// A stone whose sign glows.
void rune(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-.6, 0, true}, {-.74, -1.3, true}, {-.34, -1.96, true}, {.44, -1.88, true}, {.74, -1.1, true}, {.62, 0, true}},
        blend(iron, colour, .2), thick, rounded);
    // Sign and dot share this colour, so they change together.
    const Colour glow = hot(colour, .3 + .4 * lift(stir));
    rod(pen, {{0, -1.2}, {.1, -1.06}, {-.12, -.96}, {-.28, -1.26}, {.04, -1.56}, {.36, -1.2}, {.06, -.66}, {-.3, -.42}}, .1, glow,
        thin);
    pen.flat(circle(.3, -.56, .09), glow, thin);
}
}

// Builds a new list on each call. The entry "arch" uses archway, because arch is the helper that
// mailbox calls.
std::vector<Thing> landmarks()
{
    return {
        {"mailbox", mailbox, "popsUp", Thing::Upright, 1.2},
        {"weathercock", weathercock, "popsUp", Thing::Upright, 1.4},
        {"arch", archway, "popsUp", Thing::Upright, 1.5},
        {"millstone", millstone, "rolls", Thing::Tumbles, 1.1},
        {"rune", rune, "hails", Thing::Tumbles, 1.2},
    };
}
}
