/*
 * Draws small cartoon figures and hands them out as a list of things. Each routine takes a pen, a
 * main colour and stir, the one number that moves its picture, and keeps no state between calls.
 * Parts are painted from back to front, so the order of statements matters: later shapes hide the
 * roots of earlier ones. Heights are negative, with the ground at y = 0 and the top near -2. The
 * routines are local and reach the outside only through the table at the end.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void bee(Pen& pen, Colour colour, double stir)
{
    const Local hover(pen.c, {.y = -.05 * (1 + swing(stir))});
    for (const double lean : {-.75, -.1}) {
        const Local flap(pen.c, {.x = -.06, .y = -1.16, .turn = lean + .28 * swing(stir)});
        pen.shape({{0, .1, true}, {-.3, -.4}, {-.2, -.86}, {.14, -.88}, {.26, -.4}}, {.8, .94, 1}, thick, slim);
        pen.line({{0, -.1}, {-.02, -.62}}, thin, {.5, .7, .86});
    }
    pen.flat({{-.9, -.72, true}, {-1.34, -.5, true}, {-.86, -.46, true}}, ink, thick);
    // Used twice: to paint the body, then to clip the stripes, which run on past it at both ends.
    // The head has to wait for pen.end(), or it would be cut off too.
    const Outline body{{-1.04, -.56}, {-.76, -1.06}, {-.1, -1.26}, {.5, -1.1}, {.6, -.6}, {.3, -.16}, {-.3, -.08}, {-.84, -.24}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    for (const double x : {-.66, -.2, .26}) pen.line({{x + .06, -1.4}, {x - .08, -.7}, {x + .04, .1}}, .2);
    pen.end();
    for (const double x : {.62, .9}) {
        pen.line({{x, -1.1}, {x + .06, -1.45}, {x + .26, -1.56}}, thick * 1.3);
        pen.dot(x + .27, -1.56, .08, ink);
    }
    pen.shape(oval(.72, -.76, .46, .46), blend(colour, cream, .4), thick, rounded);
    eye(pen, .84, -.84, .17);
    pen.line({{.8, -.52}, {.94, -.48}, {1.04, -.56}}, thick * .8);
    pen.dot(.6, -.6, .08, rose, 1.3);
}

void rooster(Pen& pen, Colour colour, double stir)
{
    const double crow = .5 + .5 * swing(stir);
    for (int i = 0; i < 5; ++i)
        pen.shape(lock(-.4, -.85, -1.35 + .14 * i, -.7 - .28 * i - .05 * crow * i, .36, .3),
            i % 2 ? tone(colour, -.5) : rgb("#1f8a86"), thick, slim);
    for (const double x : {-.12, .22})
        pen.shape({{x - .05, -.5, true}, {x + .05, -.5, true}, {x + .06, -.12}, {x + .28, -.02, true}, {x, -.05, true},
                      {x - .2, 0, true}, {x - .05, -.14}},
            gold, thick, slim);
    pen.shape(
        {{-.75, -1.05}, {-.2, -1.05}, {.2, -1.5}, {.5, -1.6}, {.78, -1.3}, {.74, -.8}, {.36, -.36}, {-.24, -.34}, {-.62, -.6}},
        colour, thick, rounded);
    pen.shape({{.2, -.9}, {.1, -.58}, {-.3, -.5}, {-.72, -.76, true}, {-.4, -.94}}, tone(colour, -.4), thick, slim);
    const Local head(pen.c, {.x = .54, .y = -1.5, .turn = -.3 * crow});
    pen.shape(
        {{-.3, -.12, true}, {-.4, -.44}, {-.2, -.4}, {-.08, -.58}, {.06, -.4}, {.26, -.48}, {.26, -.12, true}}, red, thick, slim);
    pen.shape({{.2, .1}, {.36, .2}, {.32, .48}, {.16, .46}}, red, thick, slim);
    // Both halves of the beak move: their tips lie at .12 and .06 when crow is 0, at .28 and .02
    // when it is 1, so the gap grows from .06 to .26.
    pen.shape({{.2, .06, true}, {.58, .12 + .16 * crow, true}, {.2, .22, true}}, tone(gold, -.3), thick, slim);
    pen.shape({{.2, -.16, true}, {.48, -.1}, {.68, .06 - .04 * crow, true}, {.2, .08, true}}, gold, thick, slim);
    pen.shape({{-.34, 0}, {-.2, -.26}, {.12, -.28}, {.3, -.02}, {.24, .24}, {.34, .5, true}, {.1, .4}, {0, .62, true},
                  {-.16, .42}, {-.36, .56, true}},
        tone(colour, .45), thick, slim);
    eye(pen, .08, -.04, .11);
}

void owl(Pen& pen, Colour colour, double stir)
{
    const double up = .5 + .5 * swing(stir);
    for (const int side : {-1, 1}) {
        // The mirrored side needs its own sign in the turn for both wings to rise outwards. The
        // cast is there because braces refuse to narrow an int variable to a double.
        const Local half(pen.c, {.x = side * .55, .y = -1.05, .turn = -side * .75 * up, .wide = double(side)});
        pen.shape({{-.1, -.2}, {.3, -.22}, {.56, .2}, {.66, .8, true}, {.4, .66}, {.36, .92, true}, {.14, .66}, {.02, .84, true},
                      {-.1, .4}},
            tone(colour, -.35), thick, slim);
    }
    for (const double x : {-.24, .24}) pen.shape(fleece(x, -.06, .2, .1, 3), gold, thick, slim);
    pen.shape({{-.72, -1.96, true}, {-.3, -1.78}, {.3, -1.78}, {.72, -1.96, true}, {.8, -1.35}, {.72, -.5}, {.3, -.08},
                  {-.3, -.08}, {-.72, -.5}, {-.8, -1.35}},
        colour, thick, rounded);
    pen.shape({{0, -1}, {.48, -.86}, {.46, -.4}, {0, -.14}, {-.46, -.4}, {-.48, -.86}}, blend(colour, cream, .65), 0, slim);
    // Odd rows shift by half a step. Row 1 would have marks at -.125, .125 and .375; the test
    // drops the last, so the rows hold three, two and three.
    for (int row = 0; row < 3; ++row)
        for (int i = -1; i <= 1; ++i)
            if (const double x = (i + .5 * (row % 2)) * .25, y = -.78 + row * .19; x < .3)
                pen.line({{x - .07, y}, {x, y + .08, true}, {x + .07, y}}, thin * 1.5, tone(colour, -.5));
    for (const double x : {-.34, .34}) {
        pen.shape(oval(x, -1.36, .38, .38), blend(colour, cream, .75), thin, slim);
        pen.dot(x, -1.36, .25, ink);
        pen.dot(x, -1.36, .21, gold);
        pen.dot(x, -1.36, .13, ink);
        pen.dot(x + .07, -1.43, .05, white);
    }
    pen.shape({{-.11, -1.26, true}, {0, -1.34}, {.11, -1.26, true}, {0, -.98, true}}, tone(gold, -.25), thick * .8, slim);
}

/// A right wing, its root at the lower left; it spreads and folds.
void wing(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.size = .86});
    const double fold = .13 - .13 * swing(stir);
    struct Row {
        int count;
        double length, width, shade;
    };
    // Long feathers come first and shorter rows overlap them. Naming Row once is enough, as the
    // list takes its type from the first entry.
    for (const auto& [count, length, width, shade] : {Row{7, 1.75, .2, -.25}, {6, 1.15, .19, .15}, {5, .68, .19, .55}})
        for (int i = 0; i < count; ++i) { // from the root to the tip
            // A count of 1 would divide zero by zero here. In the first row the length grows from
            // 1.19 at the root to 1.75 about two thirds along, then falls to 1.62.
            const double share = i / (count - 1.0), far = length * (.6 + .4 * std::sin(.2 + share * 2));
            // Folding turns the root feather by 1.5 * fold but the last by .5 * fold, so the fan
            // narrows from 1.24 at fold 0 to .98 at fold .26.
            const Local feather(
                pen.c, {.x = -.92 + .42 * share, .y = -.3 - .62 * share, .turn = .2 - 1.24 * share - fold * (1.5 - share)});
            pen.shape({{0, -width * .5}, {far * .5, -width}, {far * .86, -width * .8}, {far, width * .2, true}, {far * .8, width},
                          {far * .4, width}, {0, width * .5}},
                tone(colour, shade), thick * .9, slim);
        }
    pen.shape({{-1.2, 0}, {-1.2, -.5}, {-.92, -1.02}, {-.52, -1.26}, {-.36, -1.04}, {-.68, -.62}, {-.84, -.06}}, tone(colour, .7),
        thick, rounded);
    pen.dot(-1.01, -.26, .11, ink);
    pen.dot(-1.01, -.26, .075, gold);
}

void spider(Pen& pen, Colour colour, double stir)
{
    for (const int side : {-1, 1})
        for (int i = 0; i < 4; ++i) {
            // The feet stay put, 1.62 to .63 from the middle, and only the knees move.
            // Neighbouring legs, and the two of a pair, are half a unit of stir apart.
            const double foot = side * (1.62 - .33 * i), knee = -1.84 + .3 * i + .07 * swing(stir + i * .5 + side * .25);
            pen.shape({{side * .2, -.95, true}, {foot * .74, knee, true}, {foot, 0, true}, {foot * .72, knee + .24, true},
                          {side * .2, -.7, true}},
                tone(colour, i % 2 ? -.5 : -.1), thick, slim);
        }
    pen.shape(oval(0, -1.3, .56, .58), colour, thick, rounded);
    pen.shape(
        {{-.18, -1.74, true}, {.18, -1.74, true}, {.05, -1.5, true}, {.18, -1.26, true}, {-.18, -1.26, true}, {-.05, -1.5, true}},
        red, thin, slim);
    // The fangs start inside the head, which is painted next and ends at y = -.38, so only their
    // tips show.
    for (const int side : {-1, 1})
        pen.shape(lock(side * .16, -.5, side * .1, -.14 - .04 * swing(stir), .17, side * -.2), cream, thick, slim);
    pen.shape(oval(0, -.78, .46, .4), tone(colour, .2), thick, rounded);
    for (const double x : {-.2, .2}) {
        eye(pen, x, -.78, .16);
        pen.dot(x * 1.1, -1.05, .06, white);
        pen.dot(x * 1.1, -1.05, .035, ink);
    }
}

void ghost(Pen& pen, Colour colour, double stir)
{
    const double sway = swing(stir);
    // The outline runs clockwise: top and right side here, the hem from right to left in the loop,
    // then the left side. Keep that order, or the edge crosses itself.
    Outline sheet{{0, -2}, {.56, -1.82}, {.78, -1.3}, {.86, -.7}};
    // For even i, i % 4 - 1 is -1 or 1, so neighbouring folds of the hem rise and fall against
    // each other.
    for (int i = 0; i <= 6; ++i)
        sheet.push_back({.92 - i * .32 - .1 * sway, i % 2 ? -.3 + .06 * sway : -.04 - .05 * sway * (i % 4 - 1), i % 2 == 1});
    sheet.insert(sheet.end(), {{-.86, -.7}, {-.78, -1.3}, {-.56, -1.82}});
    pen.shape(sheet, colour, thick, rounded);
    for (const int side : {-1, 1}) {
        pen.shape({{side * .6, -1.06}, {side * .98, -1.24 - .1 * sway * side}, {side * 1.2, -1.08 - .16 * sway * side},
                      {side * 1.02, -.84 - .06 * sway * side}, {side * .62, -.72}},
            colour, thick, slim);
        pen.dot(side * .28 + .06, -1.38, .17, ink, .72);
        pen.dot(side * .28 + .1, -1.45, .05, white);
        pen.dot(side * .5 + .04, -1.12, .1, rose, 1.4);
    }
    pen.shape(oval(.06, -1.02, .13, .15 + .04 * sway), rgb("#7a1830"), thin, flatLight);
    pen.dot(.06, -.94, .07, rose, 1.2);
}

void bat(Pen& pen, Colour colour, double stir)
{
    const Colour fur = tone(colour, -.5);
    for (const double side : {-1, 1}) {
        // With the mirror on the outer Local, one turn without a sign serves both wings, unlike in
        // the owl.
        const Local half(pen.c, {.y = -1, .wide = side});
        pen.shape(lock(.18, -.44, .36, -.96, .26), fur, thick, slim);
        const Local wing(pen.c, {.x = .2, .turn = .35 * swing(stir) - .1});
        pen.shape({{0, -.14, true}, {.6, -.66, true}, {1.2, -.42}, {1.5, .16, true}, {1.16, .06}, {.96, .36, true}, {.68, .16},
                      {.44, .44, true}, {0, .3, true}},
            colour, thick, slim);
        for (const double x : {.44, .96}) pen.line({{.6, -.62}, {x, .36}}, thin);
    }
    pen.shape(oval(0, -.72, .3, .44), fur, thick, slim);
    pen.shape(oval(0, -1.24, .38, .32), fur, thick, slim);
    eyes(pen, {0, -1.3}, .15, .1, gold);
    for (const double x : {-.09, .09}) pen.flat(lock(x, -1.1, x, -.92, .09), white);
}

/// Two chicks cry from it.
void nest(Pen& pen, Colour colour, double stir)
{
    for (const double side : {-1, 1}) {
        const double cry = lift(stir + side * .25);
        const Local chick(pen.c, {.x = side * .42, .y = -1.1 - .2 * cry, .turn = side * .15});
        pen.shape(oval(0, 0, .36, .52), colour, thick, rounded);
        pen.flat({{-.14, -.2, true}, {0, -.34, true}, {.14, -.2, true}, {0, -.08 + .16 * cry, true}}, gold, thin);
        dotEyes(pen, 0, -.32, .2, .06);
    }
    // Painted after the chicks to hide their lower ends: at cry 1 a chick still reaches down to
    // about -.78, below the rim's lowest point at -.82.
    pen.shape(mirrored({{0, -.82}, {1.14, -.94, true}, {.94, -.3}, {0, 0}}), wood, thick, rounded);
    for (int i = 0; i < 11; ++i) {
        // The twigs spread over 1.9 at the top but .6 at the bottom, as the bowl tapers. The
        // second argument sets the values for slope and shade apart from the one for place.
        const double y = -.86 + .065 * i, x = (scatter(i) - .5) * (1.9 - .13 * i), slope = .36 * (scatter(i, 1) - .5);
        rod(pen, {{x - .42, y - slope}, {x, y + .04}, {x + .42, y + slope}}, .06, tone(wood, .6 * scatter(i, 2)), thin);
    }
}
}

std::vector<Thing> airAnimals()
{
    // The last two fields may be left out. Where a number is wanted, the pose must be spelled out
    // before it, because fields go by position.
    return {
        {"bee", bee, "circles"},
        {"rooster", rooster, "marches"},
        {"owl", owl, "circles"},
        {"wing", wing, "fliesBy", Thing::Upright, 1.2},
        {"spider", spider, "falls"},
        {"ghost", ghost, "circles", Thing::Upright, 1.2},
        {"bat", bat, "circles"},
        {"nest", nest, "falls"},
    };
}
}
