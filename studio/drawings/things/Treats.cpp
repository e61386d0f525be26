/*
 * Draws sweets, fruit and a mill, and offers them through treats(). Shapes are stacked from back
 * to front, and where a pattern runs over its shape, a clip cuts it; each clip is closed by end()
 * before the next part, or that would be cut too. The lollipop and the swirl of the pill turn by a
 * whole step of their own symmetry in a cycle, so the motion closes when stir goes round.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void icecream(Pen& pen, Colour colour, double stir)
{
    const Outline cone{{-.46, -.94, true}, {.46, -.94, true}, {0, 0, true}};
    pen.shape(cone, tone(gold, -.1), thick, slim);
    pen.clip(cone);
    for (int i = -2; i <= 2; ++i)
        for (const int side : {-1, 1}) pen.line({{i * .24, -1}, {i * .24 + side * .7, 0}}, thin, wood);
    pen.end();
    pen.shape(fleece(-.27, -1.1, .36, .3, 6), cream, thick, slim);
    pen.shape(fleece(.27, -1.1, .36, .3, 6), rose, thick, slim);
    pen.shape(fleece(.03 * swing(stir), -1.48, .4, .33, 6), colour, thick, slim);
    pen.shape(circle(.06 * swing(stir), -1.88, .12), red, thick, slim);
}

/// A lollipop whose spiral turns.
void candy(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -.8}, {0, -.05}}, .1, cream);
    const Outline sweet = circle(0, -1.34, .64);
    pen.shape(sweet, colour, thick, slim);
    pen.clip(sweet);
    const Outline arm = lock(0, -1.34, .8, -1.34, .24, .3);
    // Arms are a fifth of a turn apart and stir adds up to one fifth, so at stir 1 arm i lies
    // where arm i + 1 was at 0.
    for (int i = 0; i < 5; ++i) pen.flat(turned(arm, {0, -1.34}, (i + stir) * 2 * pi / 5), white);
    pen.end();
    for (const int side : {-1, 1})
        pen.shape({{0, -.6, true}, {side * .34, -.72, true}, {side * .32, -.4, true}}, red, thin, slim);
}

void cake(Pen& pen, Colour colour, double stir)
{
    pen.shape(oval(0, -.08, 1.14, .1), steel, thick, slim);
    for (int tier = 0; tier < 3; ++tier) {
        // Each tier is .26 narrower on each side and sits on the one below: their tops are at
        // -.58, -1.04 and -1.5, the last just under the candle.
        const double half = .94 - .26 * tier, bottom = -.12 - .46 * tier, top = bottom - .46;
        pen.shape(block(-half, top, half, bottom), colour, thick, slim);
        Outline icing{{half, top, true}, {-half, top, true}};
        // The lower edge of the icing runs back from left to right, its drips alternating between
        // .12 and .24. count is even, 10, 8 or 6, so both ends are short ones.
        for (int i = 0, count = 10 - 2 * tier; i <= count; ++i)
            icing.push_back({half * (2.0 * i / count - 1), top + (i % 2 ? .24 : .12)});
        pen.flat(icing, cream, thin);
        for (const int side : {-1, 1}) pen.flat(circle(side * (half - .12), top - .06, .08), red, thin);
    }
    rod(pen, {{0, -1.54}, {0, -1.7}}, .07, white, thin);
    flame(pen, {0, -1.72}, .34, stir);
}

/// A pomegranate that has split.
void fruit(Pen& pen, Colour colour, double stir)
{
    pen.shape(
        mirrored({{0, -2, true}, {.12, -1.82, true}, {.34, -1.96, true}, {.2, -1.56, true}}), tone(colour, -.2), thick, slim);
    pen.shape(oval(0, -.84, .92, .84), colour, thick, rounded);
    const double open = .36 + .05 * swing(stir);
    pen.flat({{.1, -1.5, true}, {.14 + open, -1.04}, {.16 + open, -.6}, {.1, -.16, true}, {.1 - open, -.6}, {.06 - open, -1.04}},
        cream, thin);
    // i % 3 - 1 spreads the seeds over three columns; the factor i != 0 is 0 for the first and
    // sets it in the middle, where the split is still narrow.
    for (int i = 0; i < 8; ++i) pen.flat(oval(.11 + (i % 3 - 1) * .19 * (i != 0), -1.24 + .11 * i, .08, .1), red, thin * .7);
    shine(pen, {{-.66, -.9}, {-.58, -1.2}, {-.4, -1.38}});
}

/// An elixir, with a swirl of gold.
void pill(Pen& pen, Colour colour, double stir)
{
    light(pen.c, 0, -1, 1.4, colour, .7);
    pen.shape(circle(0, -1, .84), colour, thick, {.2, -.16, -.5, .6});
    Outline swirl;
    for (int i = 0; i < 12; ++i) swirl.push_back(polar(.06 + .045 * i, i * .8 + stir * 2 * pi));
    {
        // The block ends the shift, so the glint below is again measured from the base.
        const Local middle(pen.c, {.y = -1});
        rod(pen, swirl, .09, gold, thin * .7);
    }
    glint(pen, .5, -1.56, .26 + .12 * swing(stir));
}

void peppermill(Pen& pen, Colour colour, double stir)
{
    pen.shape(mirrored({{.32, -1.3, true}, {.22, -.86}, {.42, -.3}, {.46, 0, true}}), colour, thick, rounded);
    pen.shape(oval(0, -1.5, .38, .27), colour, thick, rounded);
    for (const auto& [half, y] : {Point{.36, -1.26}, {.46, -.2}})
        pen.flat(block(-half, y - .05, half, y + .05, .03), steel, thin);
    const double crank = .6 * swing(stir);
    rod(pen, {{0, -1.76}, {0, -1.86, true}, {crank, -1.86}}, .05, steel);
    pen.shape(circle(crank, -1.95, .09), wood, thin, slim);
    // Six grains a sixth of a cycle apart, on alternate sides. Each rises from y -.1 to -1.1 and
    // starts anew, and keeps its x, which doesn't depend on stir.
    for (int i = 0; i < 6; ++i)
        pen.flat(circle((i % 2 ? 1 : -1) * (.56 + .3 * scatter(i)), -.1 - std::fmod(stir + i / 6.0, 1), .04), iron, thin);
}
}

std::vector<Thing> treats()
{
    return {
        {"icecream", icecream, "falls", Thing::TipDown},
        {"candy", candy, "marches", Thing::Tumbles, 1.4},
        {"cake", cake, "swells", Thing::Upright, 1.2},
        {"fruit", fruit, "swells", Thing::Tumbles},
        {"pill", pill, "swells"},
        {"peppermill", peppermill, "popsUp", Thing::Tumbles, 1.2},
    };
}
}
