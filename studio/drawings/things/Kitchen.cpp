/*
 * Draws kitchen and household things, built up from back to front, and returns them in one table.
 * What is inside or behind a thing is painted first and then partly hidden by its front, which is
 * how pot, bowl and box get their depth. The phase stir drives the motion, and parts that must
 * move together share one value computed from it. Clips are closed before rims, labels or lids are
 * drawn over the edge.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// The lid lifts over its stew.
void pot(Pen& pen, Colour colour, double stir)
{
    // One value moves the lid, the bubbles and the steam, so they cannot get out of step.
    const double up = lift(stir);
    for (const int side : {-1, 1}) {
        rod(pen, {{side * .8, -1.08}, {side * 1.22, -1.08}, {side * 1.2, -.76}, {side * .8, -.7}}, .1, tone(colour, -.4));
        rod(pen, {{side * .5, -.2}, {side * .58, -.05}}, .12, tone(colour, -.5));
    }
    // The opening and the stew come before the body, whose front edge dips in the middle and
    // leaves them in view from above.
    pen.flat(oval(0, -1.3, .88, .2), tone(colour, -.7), thick);
    pen.flat(oval(0, -1.26, .74, .13), green);
    for (const double x : {-.4, .05, .45}) pen.dot(x, -1.3 - .06 * up, .1, tone(green, .7));
    // No steam while the lid is nearly closed; it starts only once up is over .4.
    if (up > .4) steam(pen, {-.1, -1.35}, .6, stir);
    const Outline body{{-.9, -1.32, true}, {-.45, -1.17}, {.45, -1.17}, {.9, -1.32, true}, {1.04, -.74}, {.74, -.16}, {0, -.04},
        {-.74, -.16}, {-1.04, -.74}};
    pen.shape(body, colour, thick, rounded);
    pen.line({{-.94, -1.1}, {-.45, -.97}, {.45, -.97}, {.94, -1.1}}, thin);
    shine(pen, {{.62, -.84}, {.66, -.62}, {.56, -.4}});
    // With up at 0 the lid lies level on the rim at -1.32. At 1 it is .3 higher, .1 further left
    // and tipped by -.2, which raises its right side.
    const Local lid(pen.c, {.x = -.1 * up, .y = -1.32 - .3 * up, .turn = -.2 * up});
    pen.shape({{-.98, .02, true}, {-.66, -.26}, {0, -.4}, {.66, -.26}, {.98, .02, true}, {.45, .16}, {-.45, .16}},
        tone(colour, .15), thick, slim);
    pen.shape(oval(0, -.5, .17, .14), red, thick, slim);
}

/// Its tap drips.
void barrel(Pen& pen, Colour colour, double stir)
{
    const Outline body{{-.66, -1.86, true}, {.66, -1.86, true}, {.9, -1.4}, {.98, -.96}, {.9, -.5}, {.66, -.02, true},
        {-.66, -.02, true}, {-.9, -.5}, {-.98, -.96}, {-.9, -1.4}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    // The staves bend with the belly: the outer one is at .62 in the middle but at about .47 at
    // both ends. They run past top and bottom and are cut by the clip.
    for (const double x : {-.62, -.22, .22, .62}) pen.line({{x * .75, -1.9}, {x, -.96}, {x * .75, 0}}, thin, tone(colour, -.75));
    for (const double y : {-1.42, -.32}) {
        // The same path is drawn twice, .27 wide and then .16, which leaves an edge of about .055
        // on either side as the hoop's outline. A change to one path must be made in the other.
        pen.line({{-1.1, y - .05}, {0, y + .07}, {1.1, y - .05}}, .27);
        pen.line({{-1.1, y - .05}, {0, y + .07}, {1.1, y - .05}}, .16, {.5, .52, .64});
        pen.line({{.4, y + .03}, {.66, y}}, .08, white);
    }
    pen.end();
    // Comes after end(), since the lid rises to -1.99 and the clip would cut it at the barrel's
    // upper edge.
    pen.shape(oval(0, -1.84, .68, .15), tone(colour, .3), thick, {.05, -.03});
    rod(pen, {{0, -.96}, {0, -.74}}, .14, gold);
    rod(pen, {{-.18, -1.02}, {.18, -1.02}}, .1, gold);
    // The drop falls with the square of stir, from -.68 at 0 to -.18 at 1, so it gathers speed.
    // Its size is the least of three: .01 at the start, 1 in the middle, .01 at the end, so the
    // jump back to the tap hardly shows. The .01 keeps the scale above zero for stir from 0 to 1.
    // The 1.0 must stay a double, as std::min needs one type for the whole list.
    const Local drop(pen.c, {.y = -.68 + .5 * stir * stir, .size = std::min({1.0, stir * 4 + .01, (1 - stir) * 6 + .01})});
    pen.flat({{0, 0, true}, {.1, .2}, {0, .3}, {-.1, .2}}, {.4, .8, 1}, thin);
}

/// Somebody peeps out.
void box(Pen& pen, Colour colour, double stir)
{
    const double up = lift(stir);
    // The dark gap is a wedge whose right side rises with the lid while the left stays at the
    // hinge. At up = 1 the right corner is at -2.1.
    pen.flat({{-1.06, -1.1, true}, {-1.06, -1.4, true}, {1.06, -1.4 - .7 * up, true}, {1.06, -1.1, true}},
        blend(colour, ink, .85), thick);
    // The eyes start at -1.16, below the upper edge of the front, which is drawn after them, and
    // rise by .32 as the lid opens.
    eyes(pen, {.66, -1.16 - .32 * up}, .21, .17, gold);
    pen.shape(block(-1.12, -1.24, 1.12, -.02), colour, thick, rounded);
    for (const int side : {-1, 1})
        for (const double y : {-1.22, -.04}) {
            // Turns the corner plates inwards: the upper ones reach down from -1.22 to -.9, the
            // lower ones up from -.04 to -.36.
            const double in = y < -1 ? .32 : -.32;
            pen.flat({{side * 1.1, y, true}, {side * .78, y, true}, {side * 1.1, y + in, true}}, gold, thin);
        }
    pen.flat({{0, -.86, true}, {.24, -.6, true}, {0, -.34, true}, {-.24, -.6, true}}, tone(colour, .6), thin);
    // The origin is the hinge at the upper left corner, so the turn lifts the right end. At up = 1
    // that end, some 2.2 away, rises by about .75, which matches the .7 of the dark gap.
    const Local lid(pen.c, {.x = -1.16, .y = -1.26, .turn = -.34 * up});
    pen.shape(
        {{.22, -.72, true}, {2.1, -.72, true}, {2.38, -.34, true}, {-.06, -.34, true}}, tone(colour, .35), thick, flatLight);
    pen.shape(block(-.08, -.36, 2.4, .03, .04), tone(colour, .08), thick, slim);
    pen.shape(block(.94, -.26, 1.26, .16, .06), gold, thick * .8, slim);
    pen.dot(1.1, -.04, .05, ink);
}

/// Sloshes.
void bottle(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .05 * swing(stir)});
    pen.shape(block(-.15, -2, .15, -1.6, .04), {.82, .58, .36}, thick, slim);
    const Outline glass = mirrored({{.2, -1.74, true}, {.2, -1.4}, {.3, -1.2}, {.6, -.94}, {.64, -.6}, {.62, -.08}, {.5, 0}});
    pen.shape(glass, blend(colour, white, .55), thick, {0, 0});
    pen.clip(glass);
    const double slosh = .12 * swing(stir);
    // The surface tilts around its middle: with slosh at .12 the left end is at -1.12 and the
    // right at -.88. The liquid is far wider than the bottle and gets its shape from the clip
    // alone.
    pen.flat({{-1, -1 - slosh, true}, {0, -1.02}, {1, -1 + slosh, true}, {1, .1, true}, {-1, .1, true}}, colour);
    // Repeats the three knots of the surface, so it has to change along with the liquid above.
    pen.line({{-1, -1 - slosh}, {0, -1.02}, {1, -1 + slosh}}, .06, tone(colour, .8));
    pen.line({{-.6, -.9}, {-.6, -.1}, {-.4, .02}, {.5, .02}}, .16, tone(colour, -.5));
    pen.end();
    pen.shape(block(-.27, -1.8, .27, -1.6, .06), tone(colour, .2), thick, slim);
    pen.flat(block(-.44, -.74, .4, -.22, .03), cream, thin);
    pen.flat(heart(-.02, -.5, .16), red);
    shine(pen, {{.36, -1.04}, {.5, -.88}});
    shine(pen, {{.1, -1.46}, {.1, -1.3}}, .06);
}

/// Steams.
void bowlOfSoup(Pen& pen, Colour colour, double stir)
{
    // The sticks come first, so bowl and soup hide their lower ends.
    rod(pen, {{.3, -1.05}, {1.12, -1.88}}, .07, {.8, .5, .3});
    rod(pen, {{.46, -1.05}, {1.32, -1.76}}, .07, {.8, .5, .3});
    pen.flat(oval(0, -1.1, 1.24, .3), tone(colour, .5), thick);
    const Outline soup = oval(0, -1.07, 1.06, .21);
    pen.flat(soup, {.98, .66, .24}, thin);
    pen.clip(soup);
    // The noodles run past the edge of the soup on purpose of the clip, which trims them to its
    // oval.
    for (const double x : {-.2, -.05, .1}) pen.line({{x, -1.3}, {x + .2, -1.12}, {x - .05, -1}, {x + .2, -.85}}, .05, cream);
    pen.flat(oval(-.52, -1.08, .28, .13), white, thin);
    pen.dot(-.5, -1.08, .08, {1, .6, .1}, 1.6);
    // The sine only spreads the greens so that they do not lie in a row: they come to about -.96,
    // -1.02 and -1.14. It does not depend on stir, so they keep still.
    for (const double x : {.45, .68, .84}) pen.dot(x, -1.04 - .1 * std::sin(x * 9), .05, green, 1.6);
    pen.end();
    pen.shape(block(-.5, -.2, .5, 0, .05), tone(colour, -.3), thick, slim);
    // The front edge dips to -.79 in the middle, just below the soup's lowest point at -.86, so
    // the soup stays in view and only the bowl's outside is covered.
    const Outline body{{-1.24, -1.1, true}, {-.7, -.86}, {0, -.79}, {.7, -.86}, {1.24, -1.1, true}, {1.06, -.56}, {.56, -.14},
        {-.56, -.14}, {-1.06, -.56}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    pen.line({{-1.2, -.76}, {-.6, -.56}, {0, -.5}, {.6, -.56}, {1.2, -.76}}, .1, cream);
    pen.end();
    steam(pen, {-.3, -1.2}, .85, stir);
}

/// Flickers.
void candle(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{.7, -.2}, {1.08, -.4}, {1.2, -.16}, {.8, -.06}}, .09, gold);
    pen.shape({{-.96, -.3, true}, {.96, -.3, true}, {.62, -.01, true}, {-.62, -.01, true}}, gold, thick, slim);
    pen.line({{0, -1.2}, {.02, -1.44}}, .07);
    pen.shape({{-.38, -.26, true}, {-.4, -1.2}, {-.28, -1.32}, {0, -1.25}, {.26, -1.34}, {.4, -1.2}, {.38, -.26, true}}, colour,
        thick, rounded);
    // Starts with the same four knots as the candle's upper edge, so that the melted wax fits it.
    // Change both together.
    pen.flat({{-.4, -1.2}, {-.28, -1.32}, {0, -1.25}, {.26, -1.34}, {.42, -1.2}, {.44, -.74}, {.32, -.66}, {.24, -.98},
                 {.1, -1.04}, {.02, -.88}, {-.1, -1.02}, {-.2, -.56}, {-.32, -.56}, {-.36, -.9}},
        tone(colour, .7), thin);
    flame(pen, {.02, -1.36}, .64, stir);
}

/// An oil lamp; flickers.
void lamp(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{-.5, -.66}, {-1.04, -.66}, {-.98, -.24}, {-.5, -.2}}, .09, tone(colour, -.3));
    const Outline glass = mirrored({{.2, -1.98, true}, {.22, -1.72}, {.46, -1.34}, {.42, -1.08}, {.28, -.88, true}});
    pen.flat(glass, {1, .93, .7}, thick);
    flame(pen, {0, -.96}, .62, stir);
    shine(pen, {{.24, -1.56}, {.34, -1.34}, {.32, -1.16}});
    pen.shape(mirrored({{.36, -.78, true}, {.74, -.56}, {.7, -.26}, {.4, -.14, true}}), colour, thick, rounded);
    pen.shape(block(-.6, -.16, .6, 0, .04), tone(colour, -.3), thick, slim);
    // The burner is drawn after glass, flame and tank because it covers the joint between them:
    // the glass ends at -.88 and the tank begins at -.78.
    pen.shape(block(-.38, -.94, .38, -.74, .04), gold, thick, slim);
    rod(pen, {{.42, -.84}, {.6, -.84}}, .1, gold);
    shine(pen, {{.42, -.6}, {.54, -.46}});
}

/// Laid; the cup rattles.
void table(Pen& pen, Colour colour, double stir)
{
    // Hides the shared colour of the same name within this function. The outline called cloth
    // below does the same to the function cloth().
    const Colour wood{.68, .42, .27};
    for (const double x : {-.86, .86}) rod(pen, {{x, -1.2}, {x, -.3}}, .1, tone(wood, -.5));
    for (const double x : {-1.14, 1.14}) {
        rod(pen, {{x, -1}, {x, -.08}}, .15, wood);
        pen.shape(oval(x, -.5, .15, .1), wood, thin, slim);
    }
    pen.shape({{-1.14, -1.56, true}, {1.14, -1.56, true}, {1.42, -1.24, true}, {-1.42, -1.24, true}}, tone(colour, .45), thick,
        flatLight);
    Outline cloth{{-1.42, -1.24, true}, {1.42, -1.24, true}};
    // Goes on from the right corner, hence the count from 4 down to -4, x from 1.44 to -1.44. Odd
    // knots are the fixed corners at -.92; even ones hang lower, at about -.78, and sway. For
    // negative odd numbers the remainder is -1, which still counts as true.
    for (int i = 4; i >= -4; --i) cloth.push_back({i * .36, i % 2 ? -.92 : -.78 - .04 * swing(stir + i * .1), i % 2 != 0});
    pen.shape(cloth, colour, thick, slim);
    pen.line({{-1.36, -1.06}, {1.36, -1.06}}, .07, cream);
    // Only the cup and its handle use this hop. A new part of the cup has to subtract it as well,
    // or it stays behind on the table.
    const double hop = .07 * lift(stir, 2);
    rod(pen, {{.86, -1.68 - hop}, {1.06, -1.66 - hop}, {.84, -1.52 - hop}}, .05, cream);
    pen.shape({{.34, -1.8 - hop, true}, {.88, -1.8 - hop, true}, {.8, -1.46 - hop}, {.42, -1.46 - hop}}, cream, thick * .8, slim);
    pen.shape(oval(-.44, -1.44, .56, .1), white, thick * .8, flatLight);
    pen.shape(
        {{-.84, -1.46, true}, {-.74, -1.84}, {-.44, -1.98}, {-.14, -1.84}, {-.04, -1.46, true}}, {1, .66, .72}, thick * .8, slim);
    pen.shape(oval(-.44, -2, .11, .11), red, thick * .8, slim);
}

/// Rocks.
void chair(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .13 * swing(stir)});
    // One side of the chair, with two legs and a rocker, placed by an offset. It is used twice:
    // the far side comes first, darker and shifted by .36 and -.1, then back and seat, then the
    // near side over them.
    const auto frame = [&](double x, double y, Colour wood) {
        rod(pen, {{x - .46, y - .1}, {x - .42, y - .9}}, .11, wood);
        rod(pen, {{x + .5, y - .08}, {x + .46, y - 1.3}}, .11, wood);
        rod(pen, {{x - 1.12, y - .3}, {x - .5, y - .08}, {x + .3, y - .06}, {x + 1.04, y - .32}}, .13, wood);
    };
    frame(.36, -.1, tone(colour, -.5));
    rod(pen, {{-.2, -1.42}, {.9, -1.42}}, .11, tone(colour, -.5));
    const Outline back{
        {-.42, -.8, true}, {-.66, -1.4}, {-1, -1.88, true}, {-.8, -2}, {-.56, -1.98, true}, {-.26, -1.5}, {-.02, -.9, true}};
    pen.shape(back, tone(colour, .15), thick, slim);
    // The slats run alongside the left edge of the back: for x = .1 the line goes from -.32 over
    // -.56 to about -.83.
    for (const double x : {.1, .21}) pen.line({{-.42 + x, -.94}, {-.66 + x, -1.46}, {-.94 + x * 1.1, -1.88}}, thin);
    pen.shape(
        {{-.44, -.84, true}, {-.1, -1.04}, {.86, -1.04, true}, {.64, -.84, true}, {.62, -.66}, {-.44, -.66}}, red, thick, slim);
    frame(0, 0, colour);
    rod(pen, {{-.62, -1.34}, {.1, -1.38}, {.62, -1.3}}, .13, colour);
}

/// Sweeps.
void broom(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .08 * swing(stir)});
    // The sign is opposite to the turn of the whole broom, so the tips of the straw drag behind
    // its motion.
    const double sweep = -.2 * swing(stir);
    rod(pen, {{0, -1.92}, {0, -.9}}, .13, {.72, .42, .27});
    Outline straw{{-.2, -.98, true}, {.2, -.98, true}, {.44, -.6}, {.62 + sweep, -.04, true}};
    // Builds the ragged lower edge from right to left, alternating between a notch at -.14 and a
    // tip at 0. The tips step by .2, from .4 down to -.6, all shifted by sweep.
    for (int i = 2; i >= -3; --i) {
        straw.push_back({i * .2 + .1 + sweep, -.14, true});
        straw.push_back({i * .2 + sweep, 0, true});
    }
    // Replaces the last tip, at -.6, with the left corner, the counterpart of the right one at
    // .62. It must come right after the loop, before another knot is added.
    straw.back() = {-.62 + sweep, -.04, true};
    straw.push_back({-.44, -.6});
    pen.shape(straw, colour, thick, slim);
    for (const double x : {-.3, -.1, .1, .3})
        pen.line({{x * .5, -.76}, {x, -.5}, {x * 1.3 + sweep * .8, -.2}}, thin, tone(colour, -.8));
    pen.shape(block(-.27, -1.04, .27, -.78, .05), red, thick, slim);
    pen.line({{-.22, -.91}, {.22, -.91}}, thin);
    pen.dot(0, -1.84, .04, ink);
}
}

std::vector<Thing> kitchen()
{
    // A new drawing shows up only once it has a row here. The bowl's row stops after the motion
    // and leaves the rest to the defaults of Thing, while candle and lamp must spell out Upright
    // to reach the number behind it.
    return {
        {"pot", pot, "falls", Thing::Tumbles},
        {"barrel", barrel, "rolls", Thing::Tumbles},
        {"box", box, "stacks", Thing::Tumbles},
        {"bottle", bottle, "hails", Thing::Tumbles},
        {"bowlOfSoup", bowlOfSoup, "falls"},
        {"candle", candle, "circles", Thing::Upright, 1.2},
        {"lamp", lamp, "circles", Thing::Upright, 1.2},
        {"table", table, "falls", Thing::Tumbles},
        {"chair", chair, "stacks", Thing::Tumbles},
        {"broom", broom, "marches", Thing::Tumbles, 1.4},
    };
}
}
