/*
 * Paints plants and what grows on them, and lists them in growth(). The frame has y growing
 * downwards, with the ground at 0 and the tops near -2. Many of the painters follow one pattern:
 * lay the outline, clip to it, draw markings that may run over the edge, end the clip, then add
 * what stands free. Stalks and branches come before the body that hides their foot. stir moves
 * tips and leaves while roots stay put, and nothing is kept between calls.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"
#include <array>

namespace drawings {
namespace {

void mushroom(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.squash = .05 * swing(stir)});
    // From the ground up: stem, the dark underside with its gills, then the cap, whose lower edge
    // closes over them.
    pen.shape(mirrored({{.24, -1.1, true}, {.26, -.6}, {.42, -.16}, {.26, 0}, {0, .0}}), cream, thick, rounded);
    dotEyes(pen, .05, -.44, .13, .065);
    pen.line({{0, -.31}, {.05, -.28}, {.1, -.31}}, thin);
    pen.shape(oval(0, -.92, .8, .17), tone(cream, -.4), thick, flatLight);
    for (int i = -3; i <= 3; ++i) pen.line({{i * .1, -.98}, {i * .2, -.8}}, thin * .8);
    const Outline cap{{0, -2}, {.62, -1.78}, {.98, -1.2}, {.94, -.92}, {.5, -.98}, {0, -1.02}, {-.5, -.98}, {-.94, -.92},
        {-.98, -1.2}, {-.62, -1.78}};
    pen.shape(cap, colour, thick, rounded);
    // Spots near the rim reach over it and are cut off here, so they look as if they went on round
    // the cap.
    pen.clip(cap);
    // The first entry names the type and has to hold doubles throughout; the others follow it. The
    // values are the middle and the radius, with the height .84 of the width.
    for (const auto& [x, y, r] :
        {std::array{.1, -1.56, .24}, {-.56, -1.32, .17}, {.68, -1.3, .16}, {-.3, -1.9, .13}, {.06, -1.1, .1}, {.54, -1.84, .1}})
        pen.shape(oval(x, y, r, r * .84), cream, 0, {.04, -.03, -.3, 0});
    pen.end();
}

/// An acorn.
void nut(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .1 * swing(stir)});
    pen.shape(mirrored({{0, -1.4}, {.66, -1.2}, {.62, -.62}, {.3, -.18}, {.07, -.1, true}, {0, 0, true}}), tone(colour, .25),
        thick, rounded);
    pen.flat(oval(.34, -.8, .07, .24, .12), hot(colour, .75));
    // The stalk comes before the cap, which covers its foot at -1.64.
    pen.shape({{-.06, -1.64, true}, {-.14, -1.94, true}, {.04, -2, true}, {.1, -1.64, true}}, tone(colour, -.4), thick, slim);
    const Outline cap{{0, -1.78}, {.5, -1.64}, {.82, -1.24}, {.74, -1.04}, {.3, -1.0}, {0, -.98}, {-.3, -1.0}, {-.74, -1.04},
        {-.82, -1.24}, {-.5, -1.64}};
    pen.shape(cap, tone(colour, -.35), thick, rounded);
    pen.clip(cap);
    // Two sets of slanting lines, one for each way, cross to make the scales. They start and end
    // beyond the cap and rely on the clip.
    for (int i = -4; i <= 4; ++i)
        for (const int way : {-1, 1})
            pen.line({{i * .24 - way * .3, -1.8}, {i * .24 + way * .04, -1.3}, {i * .24 + way * .2, -.94}}, thin);
    pen.end();
    sprig(pen, .06, -1.82, .66, -1.96 - .06 * swing(stir), green);
}

/// Roasted, about to pop.
void chestnut(Pen& pen, Colour colour, double stir)
{
    // The shaking runs at twice the pace of the squash.
    const Local whole(pen.c, {.turn = .04 * swing(stir * 2), .squash = .04 * swing(stir)});
    const Outline body = mirrored({{0, -2, true}, {.1, -1.76}, {.62, -1.44}, {.98, -.8}, {.76, -.16}, {.3, 0}, {0, 0}});
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    // The pale base is drawn far too wide and deep, and the clip gives it the curve of the shell.
    pen.flat({{-1, -.3, true}, {-.5, -.42}, {0, -.34}, {.5, -.42}, {1, -.3, true}, {1, .1, true}, {-1, .1, true}},
        blend(colour, cream, .6), thin);
    for (const double x : {-.62, -.3, .3, .62}) pen.line({{x * .2, -1.8}, {x, -1.2}, {x * 1.15, -.5}}, thin, tone(colour, -.45));
    pen.end();
    // open goes from .07 to .19. The four outer tips of the cut stay in place and just the inner
    // corners move: at .19 they are at -1.19 and -.81. The cream oval inside grows with it, at .9
    // of open.
    const double open = .13 + .06 * swing(stir); // the cut that lets the steam out
    pen.flat({{-.44, -1, true}, {-.1, -1 - open}, {0, -1.5, true}, {.1, -1 - open}, {.44, -1, true}, {.1, -1 + open},
                 {0, -.56, true}, {-.1, -1 + open}},
        gold, thick * .8);
    pen.flat(oval(0, -1.02, open * .9, open * .9), cream);
    pen.flat(oval(.6, -1.08, .07, .2, -.4), hot(colour, .7));
}

void chilli(Pen& pen, Colour colour, double stir)
{
    // Only the lower end moves. Taking abs lifts it by a fifth of the way on both sides, as a
    // hanging thing rises when it swings: at .1 it is .02 up.
    const double tip = .1 * swing(stir);
    pen.shape({{-.42, -1.42}, {-.1, -1.6}, {.3, -1.5}, {.46, -1.1}, {.34, -.56}, {-.1, -.12},
                  {-.72 + tip, 0 - std::abs(tip) * .2, true}, {-.34, -.4}, {-.32, -.9}},
        colour, thick, rounded);
    pen.flat(lock(.26, -1.26, .12, -.52, .13, -.14), hot(colour, .75));
    pen.shape(
        {{.02, -1.56, true}, {.04, -1.8}, {.3, -2, true}, {.42, -1.9, true}, {.22, -1.72}, {.2, -1.5, true}}, green, thick, slim);
    // The green cap goes over the root of the stalk and the shoulders of the fruit.
    pen.shape({{-.5, -1.26, true}, {-.44, -1.56}, {.02, -1.7}, {.4, -1.54}, {.46, -1.2, true}, {.24, -1.36}, {.06, -1.14, true},
                  {-.14, -1.38}},
        green, thick, slim);
}

/// A ladybird walks on it.
void leaf(Pen& pen, Colour colour, double stir)
{
    // flap pushes the sides of the blade over while base and tip stay, and the same value turns
    // the whole leaf.
    const double flap = .12 * swing(stir);
    const Local whole(pen.c, {.turn = flap * .8});
    rod(pen, {{0, 0}, {.06, -.2}, {0, -.5}}, .07, tone(colour, -.2));
    const Outline blade{{0, -.3, true}, {.5, -.42}, {.8 - flap, -.9}, {.6 - flap, -1.5}, {.1, -2, true}, {-.5 - flap, -1.56},
        {-.78 - flap, -.94}, {-.5, -.42}};
    pen.shape(blade, colour, thick, {.08, -.06, -.4, .45});
    pen.clip(blade);
    // Shades the left half. Its right edge follows the midrib drawn next, so if one is moved, the
    // other has to follow.
    pen.flat({{0, -.2, true}, {-.04, -1}, {.1, -2.1, true}, {-1.2, -2.1, true}, {-1.2, -.2, true}}, tone(colour, -.32));
    pen.line({{0, -.3}, {-.04, -1}, {.09, -1.86}}, thin * 1.6, hot(colour, .6));
    for (int i = 0; i < 4; ++i)
        for (const int side : {-1, 1})
            pen.line({{-.02, -.56 - i * .3}, {side * .34, -.76 - i * .3}, {side * .8, -.86 - i * .34}}, thin, hot(colour, .45));
    pen.end();
    // Drawn after end so that its legs and shell are not cut, but still within whole, so it turns
    // with the leaf. The two swings are .1 apart, which makes it wander round a little instead of
    // sliding to and fro on a line.
    const Local bug(pen.c, {.x = .3 - .1 * swing(stir), .y = -1.08 - .12 * swing(stir + .1), .turn = .3});
    pen.dot(0, -.15, .1, ink);
    pen.shape(oval(0, 0, .15, .17), red, thick * .7, {.04, -.03});
    pen.line({{0, -.16}, {0, .16}}, thin);
    for (const int side : {-1, 1}) pen.dot(side * .07, -.03, .03, ink), pen.dot(side * .06, .08, .025, ink);
}

void grass(Pen& pen, Colour colour, double stir)
{
    // One wind for stalk, blades and flower keeps them in step.
    const double wind = .14 * swing(stir);
    rod(pen, {{-.1, -.1}, {-.16, -.9}, {-.3 + wind, -1.6}}, .06, colour);
    // The order of the entries is the order of depth: dark, tall blades at the back, light ones in
    // front. The four values are root, tip, height and shade.
    for (const auto& [x, toX, high, shade] : {std::array{-.2, -1.05, 1.05, -.4}, {.24, 1.12, 1.1, -.4}, {.06, .3, 1.9, -.25},
             {-.16, -.62, 1.3, 0.}, {.18, .74, 1.44, 0.}, {0., .04, 1.2, .15}, {-.3, -.84, .6, .15}, {.32, .9, .64, .15}})
        pen.shape(lock(x, 0, toX + wind * high * .8, -high, .26, toX > .1 ? .1 : -.1), tone(colour, shade), thick,
            {.05, -.03, -.35, .4});
    // Takes the same sideways shift as the end of the stalk, so the flower stays on it.
    const Local flower(pen.c, {.x = -.3 + wind, .y = -1.68, .turn = wind});
    for (int i = 0; i < 6; ++i) {
        const Knot p = polar(.19, i * pi / 3);
        pen.shape(oval(p.x, p.y, .13, .1, i * pi / 3), white, thick * .7, flatLight);
    }
    // A second round of petals without outlines, a little further in, covers the lines where the
    // first ones overlap.
    for (int i = 0; i < 6; ++i) pen.flat(oval(polar(.17, i * pi / 3).x, polar(.17, i * pi / 3).y, .13, .09, i * pi / 3), white);
    pen.shape(oval(0, 0, .11, .11), gold, thin, {.03, -.02});
}

/// Lies, three sizes long; not the logarithm.
void log(Pen& pen, Colour colour, double stir)
{
    // Hides the shared colour of the same name inside this function, so the cut face is derived
    // from the log's own colour.
    const Colour wood = blend(colour, cream, .65);
    // The stub of a branch starts at -1.3, below the trunk's upper edge at -1.46, so the trunk has
    // to come after it.
    pen.shape({{-.5, -1.3, true}, {-.66, -1.74, true}, {-.36, -1.84, true}, {-.1, -1.3, true}}, colour, thick, slim);
    sprig(pen, -.5, -1.76, -.02, -1.98 + .07 * swing(stir), green);
    const Outline trunk{{-1.16, -1.46, true}, {1, -1.46, true}, {1.3, -.74}, {1, 0, true}, {-1.16, 0, true}, {-1.42, -.3},
        {-1.5, -.73}, {-1.42, -1.16}};
    pen.shape(trunk, colour, thick, {.05, -.24, -.45, .0});
    pen.clip(trunk);
    for (const auto& [x, y, long_] : {std::array{-1.3, -1.2, .7}, {-.3, -1.14, .6}, {-1.1, -.84, .5}, {-.3, -.76, .8},
             {-1.36, -.5, .6}, {-.4, -.4, .5}, {.1, -.18, .5}, {-1, -.2, .6}})
        pen.line({{x, y}, {x + long_ * .5, y + .05}, {x + long_, y}}, thin * 1.3, tone(colour, -.55));
    pen.end();
    // The cut face covers the pointed right end of the trunk. The rings are the same oval made
    // smaller, about the same middle.
    pen.shape(oval(1.02, -.73, .46, .73), wood, thick, {.05, -.05, -.3, .3});
    for (const double ring : {.74, .48, .22}) pen.flat(oval(1.02, -.73, .46 * ring, .73 * ring), wood, thin * .6);
}

void stump(Pen& pen, Colour colour, double stir)
{
    // As in log, this wood stands in for the shared one and follows colour.
    const Colour wood = blend(colour, cream, .65);
    const Outline trunk{{-.74, -1.2, true}, {.74, -1.2, true}, {.74, -.6}, {.9, -.22}, {1.26, 0, true}, {.66, -.04},
        {.4, -.12, true}, {.2, .0}, {-.16, 0}, {-.36, -.12, true}, {-.7, -.02}, {-1.24, 0, true}, {-.88, -.24}, {-.74, -.6}};
    pen.shape(trunk, colour, thick, rounded);
    for (const auto& [x, y, high] :
        {std::array{-.46, -.86, .5}, {-.1, -.8, .34}, {.2, -.84, .56}, {.5, -.76, .4}, {-.24, -.34, .2}})
        pen.line({{x, y}, {x - .04, y + high * .5}, {x, y + high}}, thin * 1.3, tone(colour, -.6));
    // The oval's lower half comes down over the straight upper edge of the trunk. The rings are
    // set .06 to the left, so they lie off centre.
    pen.shape(oval(0, -1.22, .76, .26), wood, thick, {.04, -.04, -.3, .3});
    for (const double ring : {.74, .48, .22}) pen.flat(oval(-.06, -1.22, .76 * ring, .26 * ring), wood, thin * .6);
    // The shoot's root is fixed and its end moves by sway. Both leaves start from that end, and
    // their tips take sway with opposite signs, so one rises as the other sinks.
    const double sway = .08 * swing(stir); // it has not given up
    rod(pen, {{.34, -1.2}, {.32, -1.44}, {.36 + sway, -1.66}}, .055, green);
    sprig(pen, .36 + sway, -1.64, -.06 + sway, -1.92 - sway, green);
    sprig(pen, .36 + sway, -1.64, .84 + sway, -1.96 + sway, tone(green, .3));
}

void honeycomb(Pen& pen, Colour colour, double stir)
{
    // The half step in the angle puts a corner at the top and one at the bottom, with upright
    // sides to left and right.
    const auto cell = [](double x, double y, double radius) {
        Outline six;
        for (int i = 0; i < 6; ++i)
            six.push_back({x + polar(radius, (i + .5) * pi / 3).x, y + polar(radius, (i + .5) * pi / 3).y, true});
        return six;
    };
    const Colour honey = blend(colour, rgb("#ff9a1e"), .6);
    // Such a cell is 1.732 times its radius wide, the root of 3, so neighbours are .693 apart.
    // Rows are 1.5 * .4 = .6 apart, which makes the cells fit without gaps.
    constexpr double edge = .4, wide = edge * 1.732;
    const Point cells[]{{-wide / 2, -1.6}, {wide / 2, -1.6}, {-wide, -1}, {0, -1}, {wide, -1}, {-wide / 2, -.4}, {wide / 2, -.4}};
    // First the cells with outlines, then slightly larger ones without: the second pass covers the
    // lines between neighbours and leaves one around the whole comb.
    for (const Point& at : cells) pen.flat(cell(at.x, at.y, edge * 1.02), colour, thick);
    for (const Point& at : cells) pen.shape(cell(at.x, at.y, edge * 1.03), tone(colour, .15), 0, {.04, -.05, -.3, .5});
    for (int i = 0; i < 7; ++i) {
        // Leaves cells 1 and 4 empty. The loop's 7 is the length of the list above and has to
        // change with it.
        const bool full = i % 3 != 1;
        pen.shape(
            cell(cells[i].x, cells[i].y, edge * .68), full ? honey : tone(colour, -.7), thin, {-.06, .07, full ? -.3 : -.4, 0});
        if (full) pen.flat(oval(cells[i].x + .08, cells[i].y - .1, .07, .04, .5), cream);
    }
    // Honey runs from the lower left cell. The upper points stay and the lower ones move, so the
    // drop grows longer and shorter, its tip between 0 and .2.
    const double run = .1 * swing(stir);
    pen.shape(
        {{-.54, -.3, true}, {-.18, -.3, true}, {-.22, -.1}, {-.25, 0 + run}, {-.35, .1 + run}, {-.45, 0 + run}, {-.47, -.1}},
        honey, thick * .8, {.04, -.02, -.3, .5, -.12});
    // The sideways swing is a quarter turn ahead of the one up and down, so the bee circles. The
    // wings come first and the body covers their roots.
    const Local bee(pen.c, {.x = .56 + .06 * swing(stir + .25), .y = -1.42 + .08 * swing(stir), .turn = -.15});
    for (const int side : {0, 1})
        pen.shape(oval(-.04 + side * .12, -.2, .08, .15, side * .5 - .2 + .3 * swing(stir)), white, thin, flatLight);
    const Outline body = oval(0, 0, .24, .16);
    pen.shape(body, gold, thick * .8, {.04, -.04});
    pen.clip(body);
    for (const double x : {-.12, .02}) pen.line({{x, -.2}, {x, .2}}, .06);
    pen.end();
    pen.dot(.15, -.02, .03, ink);
}

void bamboo(Pen& pen, Colour colour, double stir)
{
    // The right side ends at -.34 and the left at 0, a slanting cut; the cream oval after it is
    // tilted to lie along that edge.
    pen.shape({{-.17, -2, true}, {.17, -2, true}, {.17, -.34, true}, {-.17, 0, true}}, colour, thick, slim);
    pen.flat(oval(0, -.2, .06, .18, .75), cream, thin);
    for (const double y : {-1.96, -1.4, -.8})
        pen.shape(block(-.22, y - .05, .22, y + .05, .03), tone(colour, .4), thin, flatLight);
    // The leaves start .02 away from the height of a joint, and their tips move in opposite
    // directions.
    sprig(pen, .16, -1.42, .8, -1.8 + .08 * swing(stir), green);
    sprig(pen, -.16, -.82, -.76, -1.24 - .08 * swing(stir), green);
}

void wreath(Pen& pen, Colour colour, double stir)
{
    // 28 steps of pi / 14 go round once. Odd leaves point outwards to 1.02, even ones inwards to
    // .5 and darker. A tip is .6 radians ahead of its root, so the leaves lean the same way round.
    // The -1 moves the ring's middle up from the ground.
    for (int i = 0; i < 28; ++i) {
        const Knot root = polar(.66, i * pi / 14), tip = polar(i % 2 ? 1.02 : .5, i * pi / 14 + .6);
        pen.shape(lock(root.x, root.y - 1, tip.x, tip.y - 1, .28), tone(green, i % 2 ? 0 : -.35), thin, flatLight);
    }
    // Five blossoms 72 degrees apart; subtracting pi / 2 puts the first at the top.
    for (int i = 0; i < 5; ++i) {
        const Knot at = polar(.72, i * 2 * pi / 5 - pi / 2);
        pen.flat(fleece(at.x, at.y - 1, .19, .19, 5), hot(colour, .3), thin);
        pen.dot(at.x, at.y - 1, .06, gold);
    }
    // The ribbon ends both take the swing with the same sign, so they blow to one side together.
    for (const int side : {-1, 1})
        pen.shape(strip({{0, -.4}, {side * .2, -.2}, {side * .3 + .06 * swing(stir), .04}}, .12, .22), colour, thin, slim);
}
}

std::vector<Thing> growth()
{
    // log here is the painter above: the name is found in this namespace before the global
    // function from the maths library is looked at. The painters are local to the file, so a new
    // one needs an entry to be seen elsewhere.
    return {
        {"mushroom", mushroom, "popsUp"},
        {"nut", nut, "hails", Thing::Tumbles},
        {"chestnut", chestnut, "rains", Thing::Tumbles},
        {"chilli", chilli, "hails", Thing::Tumbles},
        {"leaf", leaf, "circles", Thing::Tumbles},
        {"grass", grass, "popsUp"},
        {"log", log, "rolls", Thing::Tumbles},
        {"stump", stump, "popsUp"},
        {"honeycomb", honeycomb, "falls"},
        {"bamboo", bamboo, "rains", Thing::TipDown, 1.5},
        {"wreath", wreath, "hails", Thing::Tumbles, 1.3},
    };
}
}
