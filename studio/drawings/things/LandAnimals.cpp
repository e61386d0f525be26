/*
 * Draws land animals, seen from the side for the most part and facing right, and returns them in
 * one table. Tail, legs and far parts come first, then the body over their roots, then the head
 * with its near parts. The head usually has a Local of its own at the neck, so its shapes are
 * given around that point and nod as one. The phase stir moves tail, legs and head together;
 * outlines and overlaps depend on the order of the calls.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void bull(Pen& pen, Colour colour, double stir)
{
    // Shifts the whole animal a little to the left, to make up for head and horns on the right.
    // The head's Local below is nested in it and shifts as well.
    const Local middle(pen.c, {.x = -.04});
    const double sway = swing(stir);
    pen.shape(tube({{-1, -1.25}, {-1.35, -1.2}, {-1.5, -.85 + .1 * sway}}, .12, .07), colour, thick, slim);
    // The tuft adds the same .1 * sway as the end of the tail above, so the two do not come apart.
    pen.shape(lock(-1.48, -.95 + .1 * sway, -1.6 - .1 * sway, -.45 + .1 * sway, .24), ink, thin, slim);
    // Legs come before the body, which then covers their upper ends.
    legs(pen, -.8, .4, -.75, .3, colour, rgb("#4a3a48"), stir);
    pen.shape({{-1.12, -1}, {-.95, -1.42}, {-.2, -1.46}, {.3, -1.88}, {.85, -1.66}, {1, -1}, {.5, -.46}, {-.3, -.6}, {-.9, -.5}},
        colour, thick, rounded);
    const Local head(pen.c, {.x = 1.06, .y = -1.14 + .05 * sway, .turn = .1 * sway});
    // The far horn, darker and drawn before the skull, which hides its root. The near one is drawn
    // after the skull.
    pen.shape(lock(-.12, -.26, .46, -.86, .24, .3), tone(cream, -.3), thick, slim);
    pen.shape({{-.3, -.2, true}, {-.62, -.3}, {-.72, -.04, true}, {-.3, .06, true}}, tone(colour, -.2), thick, slim);
    pen.shape({{-.38, -.2}, {-.02, -.42}, {.3, -.2}, {.5, .22}, {.44, .56}, {.08, .58}, {-.28, .24}}, colour, thick, rounded);
    pen.shape({{.14, .2}, {.46, .14}, {.62, .4}, {.42, .64}, {.1, .58}}, blend(colour, cream, .6), thick, slim);
    pen.dot(.44, .34, .05, ink);
    // The ring is one path drawn twice, .12 and then .06 wide, which leaves a rim of .03 on either
    // side. Keep the two paths equal.
    pen.line({{.4, .54}, {.36, .74}, {.52, .8}, {.6, .62}}, .12);
    pen.line({{.4, .54}, {.36, .74}, {.52, .8}, {.6, .62}}, .06, gold);
    pen.shape(lock(-.26, -.22, .1, -.92, .26, .34), cream, thick, slim);
    eye(pen, .12, -.02, .11, true);
}

void boar(Pen& pen, Colour colour, double stir)
{
    const Local middle(pen.c, {.x = -.14});
    // The first pass is the broad dark line, the second the narrow one in the boar's colour,
    // leaving .05 of outline on each side. The other order would bury the colour.
    for (const bool inside : {false, true})
        pen.line({{-1, -1}, {-1.26, -1.12}, {-1.34, -.9}, {-1.2, -.92}, {-1.42, -1.3 + .08 * swing(stir)}}, inside ? .07 : .17,
            inside ? colour : ink);
    legs(pen, -.7, .35, -.6, .25, colour, rgb("#3a2c3c"), stir);
    for (int i = 0; i < 8; ++i) { // bristles
        // The sine lets the bristles follow the arch of the back: the first stands at about -1.33,
        // the fourth at -1.56, the last at -1.29. Their roots reach .2 lower and vanish under the
        // body drawn next. Each tip lags a quarter of stir behind its neighbour, so a ripple runs
        // along the back.
        const double x = -.85 + i * .22, y = -1.2 - .36 * std::sin((i + 1) * .36);
        pen.shape(lock(x + .1, y + .2, x - .14, y - .36 - .05 * swing(stir + i * .25), .3), tone(colour, -.65), thick, slim);
    }
    pen.shape({{-1.14, -.9}, {-.85, -1.36}, {0, -1.64}, {.7, -1.46}, {1.08, -1.1}, {1.5, -.86}, {1.52, -.5}, {1, -.4}, {.5, -.42},
                  {-.2, -.38}, {-.9, -.48}},
        colour, thick, rounded);
    pen.shape(
        {{.4, -1.3, true}, {.36, -1.74}, {.5, -1.94, true}, {.78, -1.6}, {.78, -1.28, true}}, tone(colour, -.2), thick, slim);
    pen.shape(oval(1.54, -.68, .13, .23), rose, thick, slim);
    for (const double y : {-.75, -.61}) pen.dot(1.56, y, .035, ink);
    pen.line({{1.4, -.44}, {1.1, -.52}, {.9, -.64}}, thick);
    // The tusk comes after the line of the mouth, so it seems to stick out of it.
    pen.shape(lock(1.08, -.46, 1.3, -1.02, .2, .25), cream, thick, slim);
    eye(pen, .9, -1.02, .11, true);
}

void sheep(Pen& pen, Colour colour, double stir)
{
    // The face keeps only a small share of the wool's colour, so it stays dark for light and dark
    // sheep alike.
    const Colour face = blend(colour, rgb("#3c3050"), .82);
    // Tail, fleece, curls and head all add this value, but the legs do not, so the sheep bobs on
    // feet that keep their height. A new part of the body has to add it too.
    const double hop = .04 * swing(stir * 2);
    legs(pen, -.55, .3, -.6, .19, face, tone(face, .5), stir);
    pen.shape(fleece(-1, -1.2 + hop, .26, .24, 5), colour, thick, slim);
    pen.shape(fleece(-.1, -1.04 + hop, .98, .7, 11), colour, thick, rounded);
    // Only the first entry names its type. The others are bare braces, from which the compiler
    // could not work out a type, so the first must keep its Point.
    for (const auto& [x, y] : {Point{-.5, -1.2}, {-.1, -.85}, {-.65, -.75}, {.05, -1.4}})
        pen.line({{x - .12, y + hop}, {x, y + .1 + hop}, {x + .13, y + hop}}, thin * 1.6, tone(colour, -.5));
    const Local head(pen.c, {.x = .88, .y = -1.3 + hop, .turn = .08 * swing(stir)});
    pen.shape({{-.3, -.1, true}, {-.62, -.06}, {-.66, .2, true}, {-.3, .14, true}}, face, thick, slim);
    pen.shape({{-.34, -.3}, {.1, -.42}, {.4, -.1}, {.54, .26}, {.34, .46}, {0, .42}, {-.3, .14}}, face, thick, rounded);
    // The wool on the head comes after the face and covers its upper edge.
    pen.shape(fleece(-.04, -.4, .4, .25, 6), colour, thick, slim);
    eye(pen, .14, -.02, .13);
    pen.dot(.42, .24, .045, rose);
}

void goat(Pen& pen, Colour colour, double stir)
{
    // One value drives tail, beard, ear and head, so the goat moves in a single rhythm.
    const double nod = swing(stir);
    pen.shape(lock(-.85, -1.05, -1.2, -1.45 - .06 * nod, .26, -.15), colour, thick, slim);
    legs(pen, -.62, .24, -.65, .19, colour, rgb("#3a2c3c"), stir);
    pen.shape({{-1, -.85}, {-.8, -1.16}, {0, -1.1}, {.38, -1.3}, {.6, -1.6}, {.95, -1.4}, {.8, -.8}, {.45, -.45}, {-.2, -.5},
                  {-.85, -.45}},
        colour, thick, rounded);
    pen.shape({{-.5, -1.17}, {.1, -1.12}, {.1, -.8, true}, {-.2, -.72}, {-.5, -.8, true}}, red, thick, slim);
    const Local head(pen.c, {.x = .86, .y = -1.46, .turn = .12 * nod});
    // Beard and far horn come before the skull, which hides their roots. The near horn and the ear
    // follow after it and lie on top.
    pen.shape(lock(.26, .3, .18 - .08 * nod, .86, .24), cream, thick, slim);
    pen.shape(lock(.08, -.2, -.56, -.5, .22, -.46), tone(gold, -.5), thick, slim);
    pen.shape({{-.3, -.12}, {.02, -.32}, {.3, -.16}, {.62, .14}, {.6, .36}, {.28, .4}, {-.16, .24}}, colour, thick, rounded);
    pen.shape(lock(-.06, -.16, -.86, -.26, .28, -.46), tone(gold, -.2), thick, slim);
    pen.shape(lock(-.16, 0, -.56, .2 + .05 * nod, .2), tone(colour, -.3), thick, slim);
    eye(pen, .14, -.02, .11);
    pen.dot(.54, .17, .035, ink);
    pen.line({{.56, .3}, {.4, .28}, {.3, .22}}, thick * .7);
}

void cat(Pen& pen, Colour colour, double stir)
{
    // The tail's root is fixed, the bend moves by sway and the tip by twice that: at a swing of 1
    // the bend goes from -.95 to -1.11 and the tip from -1.12 to -1.44. So the tail whips instead
    // of shifting sideways.
    const double sway = .16 * swing(stir);
    pen.shape(tube({{-.3, -.14}, {-.95, -.16}, {-1.15, -.65}, {-.95 - sway, -1.1}, {-1.12 - sway * 2, -1.45}}, .24, .17), colour,
        thick, slim);
    pen.shape(
        {{0, -1.2}, {.36, -.9}, {.54, -.3}, {.5, 0, true}, {-.6, 0, true}, {-.76, -.36}, {-.4, -.95}}, colour, thick, rounded);
    for (const double x : {-.02, .32})
        pen.shape({{x - .14, -.12}, {x, -.2}, {x + .15, -.12}, {x + .14, 0}, {x - .14, 0}}, tone(colour, .3), thin, slim);
    pen.line({{.15, -.5}, {.15, -.1}}, thin * 1.6);
    const Local head(pen.c, {.x = .08, .y = -1.3, .turn = .3 * sway});
    // The collar is drawn before the head, which covers its upper edge, while the bell on it is
    // drawn last and stays in full view.
    pen.shape({{-.3, .28}, {0, .38}, {.3, .28}, {.26, .42}, {0, .52}, {-.26, .42}}, red, thick, slim);
    pen.shape({{-.66, .02}, {-.64, -.7, true}, {-.26, -.42}, {.26, -.42}, {.64, -.7, true}, {.66, .02}, {.36, .34}, {-.36, .34}},
        colour, thick, rounded);
    for (const int side : {-1, 1}) {
        pen.flat({{side * .55, -.52, true}, {side * .36, -.36, true}, {side * .56, -.24, true}}, rose);
        // The eye is stacked from large to small, .18, .15, .13, so each layer leaves a rim of the
        // one below.
        pen.dot(side * .28, -.04, .18, ink);
        pen.dot(side * .28, -.04, .15, gold);
        pen.dot(side * .28, -.04, .13, ink, .42);
        // The offset of .05 is not multiplied by side, so both highlights sit on the right of
        // their pupils, as if lit from one place.
        pen.dot(side * .28 + .05, -.09, .035, white);
        // The factor fans the whiskers out: the upper one goes from .12 to about .10, the lower
        // one from .2 to .24.
        for (const double y : {.12, .2}) pen.line({{side * .44, y}, {side * .82, y * 1.7 - .1}}, thin, cream);
    }
    pen.flat({{-.07, .1, true}, {.07, .1, true}, {0, .18, true}}, rose, thin);
    pen.dot(0, .48, .1, ink);
    pen.dot(0, .48, .07, gold);
}

void dog(Pen& pen, Colour colour, double stir)
{
    const double wag = swing(stir);
    pen.shape(tube({{-.75, -.9}, {-1.1, -1.2}, {-1.15 + .2 * wag, -1.62}}, .22, .1), colour, thick, slim);
    legs(pen, -.62, .3, -.55, .25, colour, cream, stir);
    pen.shape({{-.95, -.75}, {-.8, -1.08}, {0, -1.05}, {.5, -1.25}, {.82, -.9}, {.6, -.42}, {-.2, -.4}, {-.8, -.36}}, colour,
        thick, rounded);
    const Local head(pen.c, {.x = .62, .y = -1.36, .turn = .06 * wag});
    pen.shape({{-.3, .3}, {.1, .46}, {.4, .4}, {.36, .58}, {.04, .64}, {-.36, .46}}, red, thick, slim);
    // The tongue is drawn before the head, so the jaw hides its root; only its lower end moves
    // with the wag.
    pen.shape({{.4, .28}, {.64, .28}, {.66, .62 + .06 * wag}, {.5, .72 + .06 * wag}, {.38, .58}}, rose, thick, slim);
    pen.shape({{-.48, 0}, {-.3, -.5}, {.14, -.62}, {.46, -.34}, {.86, -.1}, {.92, .18}, {.6, .36}, {.1, .44}, {-.36, .32}},
        colour, thick, rounded);
    // The light muzzle has no outline of its own. It lies on the head, and nose and mouth are
    // drawn over it.
    pen.shape({{.42, -.04}, {.8, -.12}, {.92, .16}, {.62, .34}, {.3, .3}}, cream, 0, slim);
    pen.shape(oval(.86, -.1, .14, .11), ink, thin, slim);
    pen.line({{.86, .02}, {.74, .2}, {.44, .2}}, thick * .8);
    eye(pen, .28, -.18, .13);
    // The near ear comes last because it hangs over the side of the head. Its root is fixed and
    // only the lower tip sways.
    pen.shape({{-.14, -.5}, {-.46, -.56}, {-.78, -.1}, {-.74 - .05 * wag, .34}, {-.46, .36}, {-.24, 0}}, tone(colour, -.55),
        thick, slim);
}

void weasel(Pen& pen, Colour colour, double stir)
{
    const Local middle(pen.c, {.x = .06});
    // Only the two knots of the back rise by arch: at .14 they go from -.95 to -1.09 and from -1.2
    // to -1.34. Rump, chest and neck stay where they are, so legs and head still fit.
    const double arch = .14 * swing(stir);
    pen.shape(tube({{-.8, -.6}, {-1.2, -.7}, {-1.38, -1.05}, {-1.66, -1.3 - arch}}, .24, .28), colour, thick, slim);
    // The dark tip has to follow the end of the tail; its root moves by .6 of arch and its point
    // by twice arch.
    pen.shape(lock(-1.5, -1.14 - arch * .6, -1.86, -1.62 - arch * 2, .36), rgb("#3a2438"), thick, slim);
    legs(pen, -.75, .4, -.78, .2, colour, tone(colour, -.6), stir);
    pen.shape(tube({{-.95, -.42}, {-.6, -.95 - arch}, {-.1, -1.2 - arch}, {.35, -.8}, {.72, -.92}, {1, -1.4}}, .6, .44), colour,
        thick, rounded);
    pen.shape(tube({{.5, -.55}, {.86, -.78}, {1.12, -1.24}}, .14, .26), cream, 0, slim);
    const Local head(pen.c, {.x = 1.06, .y = -1.5, .turn = .8 * arch});
    for (const double x : {.08, -.2}) pen.shape(oval(x, -.3, .14, .16), tone(colour, -.2), thick, slim);
    pen.shape({{-.36, 0}, {-.16, -.32}, {.2, -.3}, {.62, .06}, {.56, .2}, {.1, .28}, {-.24, .22}}, colour, thick, rounded);
    pen.flat({{.16, .1}, {.6, .06}, {.56, .2}, {.1, .27}}, cream);
    pen.dot(.61, .06, .07, ink);
    eye(pen, .16, -.06, .11, true);
}

/// Raised, with its pads towards us; the claws come and go.
void paw(Pen& pen, Colour colour, double stir)
{
    // Turns the swing into a share from 0 to 1: -1 gives 0, 0 gives .5, 1 gives 1. The claws thus
    // reach between .3 and .54 above the middle of their toe and do not shrink to nothing.
    const double out = .5 + .5 * swing(stir);
    const std::vector<Point> toes{{-.68, -1.2}, {-.25, -1.52}, {.25, -1.52}, {.68, -1.2}};
    // The factor 1.22 spreads the claws outwards, from .68 to about .83 for an outer toe. They
    // come before the toes, which hide their roots.
    for (const auto& [x, y] : toes) pen.shape(lock(x, y, x * 1.22, y - .3 - .24 * out, .26), cream, thick, slim);
    pen.shape({{-.5, 0, true}, {-.48, -.4}, {-.4, -.8, true}, {.4, -.8, true}, {.48, -.4}, {.5, 0, true}, {.25, -.1, true},
                  {0, 0, true}, {-.25, -.1, true}},
        colour, thick, rounded);
    for (const auto& [x, y] : toes) pen.shape(oval(x, y, .29, .34), colour, thick, slim);
    // The ball of the paw has no outline. Drawn over wrist and toes, it covers their lines, so
    // that the three look like one piece.
    pen.shape({{0, -1.42}, {.6, -1.24}, {.82, -.85}, {.56, -.42}, {0, -.34}, {-.56, -.42}, {-.82, -.85}, {-.6, -1.24}}, colour, 0,
        {.14, -.09, -.5, 0});
    for (const auto& [x, y] : toes) pen.shape(oval(x, y - .02, .15, .19), rose, thin, slim);
    pen.shape(
        {{0, -1.12}, {.3, -.96}, {.46, -.66}, {.26, -.5}, {0, -.56}, {-.26, -.5}, {-.46, -.66}, {-.3, -.96}}, rose, thin, slim);
}

void camel(Pen& pen, Colour colour, double stir)
{
    pen.shape(lock(-.9, -1.1, -1.16, -.6 + .08 * swing(stir), .14, .15), tone(colour, -.4), thick, slim);
    legs(pen, -.72, .14, -.85, .17, colour, tone(colour, -.6), stir);
    // The neck comes before the body, which covers its lower end. Its upper end at -1.76 is where
    // the head is attached.
    pen.shape(tube({{.3, -.95}, {.78, -.98}, {.92, -1.4}, {.9, -1.76}}, .42, .26), colour, thick, slim);
    pen.shape({{-1, -1}, {-.84, -1.36}, {-.62, -1.7}, {-.3, -1.36, true}, {.02, -1.72}, {.3, -1.34}, {.54, -1}, {.3, -.68},
                  {-.7, -.66}},
        colour, thick, rounded);
    // The rug lies in the dip between the humps, whose lowest point is at x = -.3, y = -1.36, the
    // rug's own upper edge.
    pen.shape(block(-.54, -1.36, -.04, -.84), red, thin, slim);
    pen.line({{-.5, -.94}, {-.08, -.94}}, .07, gold);
    // The origin is at the end of the neck, so the head nods around that joint and does not come
    // off it.
    const Local head(pen.c, {.x = .94, .y = -1.76, .turn = .08 * swing(stir)});
    pen.shape(lock(-.1, -.06, -.3, -.26, .14), colour, thick, slim);
    pen.shape({{-.2, 0}, {0, -.2}, {.3, -.14}, {.52, -.04}, {.46, .16}, {0, .18}}, colour, thick, slim);
    pen.line({{.48, .07}, {.24, .07}}, thin);
    eye(pen, .08, -.04, .07);
}

/// Gnaws at a nut.
void squirrel(Pen& pen, Colour colour, double stir)
{
    // Shared by the upper part of the tail with its stripe and by the nut with the paw, so both
    // pairs keep together. The tail's lower knots do not use it and stay attached to the body.
    const double wave = .06 * swing(stir);
    pen.shape(
        {{-.2, -.1}, {-.9, -.4}, {-.9, -1.1}, {-1.24 + wave, -1.3, true}, {-1.1 + wave, -1.8}, {-.56 + wave, -1.96}, {-.2, -1.4}},
        tone(colour, -.15), thick, rounded);
    pen.line({{-.6, -.5}, {-.56, -1.2}, {-.66 + wave, -1.62}, {-.94 + wave, -1.56}}, .1, tone(colour, .5));
    pen.shape(oval(.14, -.58, .5, .56), colour, thick, rounded);
    pen.flat(oval(.38, -.54, .22, .38), cream);
    pen.shape(oval(.26, -.08, .34, .09), tone(colour, -.25), thick, slim);
    for (const double x : {.3, .08}) pen.shape(lock(x + .08, -1.44, x, -1.94, .24), tone(colour, -.15), thick, slim);
    pen.shape({{-.04, -1.3}, {.3, -1.62}, {.66, -1.46}, {.88, -1.2}, {.56, -.98}, {.14, -1}}, colour, thick, slim);
    pen.dot(.86, -1.23, .06, ink);
    eye(pen, .5, -1.34, .1);
    // Nut, cup and the end of the arm all add wave to their height. The arm is drawn last, so the
    // paw seems to hold the nut from the front.
    pen.shape(oval(.8, -.82 + wave, .18, .21), wood, thick, slim);
    pen.shape(oval(.8, -.68 + wave, .21, .1), tone(wood, -.5), thin, slim);
    pen.shape(tube({{.24, -.84}, {.66, -.74 + wave}}, .2, .14), colour, thick, slim);
}

void tapir(Pen& pen, Colour colour, double stir)
{
    const Colour dark = tone(colour, -.55);
    legs(pen, -.74, .24, -.7, .27, dark, tone(dark, -.5), stir);
    const Outline body{{-1.14, -1}, {-.7, -1.62}, {.1, -1.6}, {.8, -1.36}, {.74, -.66}, {0, -.48}, {-.9, -.54}};
    pen.shape(body, dark, thick, rounded);
    // The light patch is drawn larger than the body, up to -1.9 and out to -1.3, and the clip
    // gives it the line of the back.
    pen.clip(body);
    pen.shape({{-1.3, -.9, true}, {-1, -1.9, true}, {.1, -1.8, true}, {.16, -1}, {0, -.4, true}, {-.5, -.66}}, hot(colour, .7),
        thin, rounded);
    pen.end();
    // Runs at twice the pace of the legs' phase. Only the two knots at the tip of the snout use
    // it: at .14 they sink from -1.02 to -.88 and from -.74 to -.6. The snout is drawn after end()
    // because it reaches beyond the body.
    const double sniff = .14 * swing(stir * 2);
    pen.shape({{.5, -1.3}, {.9, -1.52}, {1.26, -1.3}, {1.58, -1.02 + sniff}, {1.54, -.74 + sniff}, {1.3, -.94}, {1.06, -.76},
                  {.6, -.84}},
        dark, thick, slim);
    pen.shape(oval(.68, -1.56, .13, .19, -.3), cream, thick, slim);
    eye(pen, 1.02, -1.2, .09);
}
}

std::vector<Thing> landAnimals()
{
    // A row ties a name to its drawing and its motion by position. The larger animals also give a
    // number, and to reach it they must write out the pose before it; the short rows take both
    // from the defaults of Thing.
    return {
        {"bull", bull, "marches", Thing::Upright, 1.4},
        {"boar", boar, "marches", Thing::Upright, 1.2},
        {"sheep", sheep, "marches"},
        {"goat", goat, "marches"},
        {"cat", cat, "popsUp"},
        {"dog", dog, "marches"},
        {"weasel", weasel, "marches"},
        {"paw", paw, "falls"},
        {"camel", camel, "marches", Thing::Upright, 1.3},
        {"squirrel", squirrel, "popsUp"},
        {"tapir", tapir, "marches", Thing::Upright, 1.2},
    };
}
}
