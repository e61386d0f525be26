/*
 * Draws harbour pictures as layers of vector shapes and hands them out through the table at the
 * end. A drawing gets a pen, its main colour and stir, the phase of its small motion, and it keeps
 * no state of its own between calls. Heights are negative: a figure stands near y = 0 and reaches
 * up to about -2. Later shapes cover earlier ones, so the order of calls is the order of depth. A
 * clip lasts until end(), and a Local sets the coordinates for the rest of its block.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

void cart(Pen& pen, Colour colour, double stir)
{
    // Rocks the cart as a whole. The bell and the wheel are given stir again below, so their own
    // motion comes on top of this one.
    const Local whole(pen.c, {.turn = .015 * swing(stir)});
    for (const double x : {-.74, .74}) pen.shape(strip({{x, -.9}, {x, -1.6}}, .1), wood, thick, slim);
    pen.shape(strip({{-.8, -.86}, {-1.1, -.9}, {-1.32, -1.04}}, .11), wood, thick, slim);
    pen.shape(strip({{.68, -.5}, {.72, 0}}, .13), wood, thick, slim);
    // The three positions pick the colours: -.5 is below -.3 and gives red, -.22 gives gold, .06
    // gives green. The goods reach down to y = -.87, but the box drawn next starts at -1 and hides
    // their lower part.
    for (const double x : {-.5, -.22, .06})
        pen.shape(circle(x, -1.04, .17), x < -.3 ? red : x < 0 ? gold : green, thin * 1.3, slim);
    pen.shape({{-.92, -1, true}, {.92, -1, true}, {.82, -.44, true}, {-.82, -.44, true}}, colour, thick, rounded);
    pen.line({{-.8, -.86}, {.8, -.86}}, thick, cream);
    // Six awning stripes that widen downwards. The step equals the stripe's width, .267 above and
    // .367 below, so neighbours share an edge: the first starts at -.8 and -1.1, the last ends at
    // about .8 and 1.1. Change step and width together, or gaps appear.
    for (int i = 0; i < 6; ++i) {
        const double top = -.8 + i * .267, low = -1.1 + i * .367;
        pen.shape(
            {{top, -1.96, true}, {top + .267, -1.96, true}, {low + .367, -1.54, true}, {low + .183, -1.36}, {low, -1.54, true}},
            i % 2 ? cream : colour, thick * .8, slim);
    }
    {
        // The block ends the bell's Local, so the wheel below is placed in the cart's coordinates
        // again. The bell's turn is far wider than the cart's, .4 against .015.
        const Local bell(pen.c, {.x = 1.02, .y = -1.4, .turn = .4 * swing(stir), .size = .8});
        pen.shape(
            {{-.05, 0, true}, {-.1, .2}, {-.19, .32, true}, {.19, .32, true}, {.1, .2}, {.05, 0, true}}, gold, thin * 1.3, slim);
        pen.flat(circle(0, .34, .05), ink);
    }
    spokedWheel(pen, -.2, -.44, .42, wood, stir);
}

/// The pennant has the colour.
void mast(Pen& pen, Colour colour, double stir)
{
    // Rungs get shorter as they go up: half the width is .48 at y = -.24 and .24 at y = -.96. That
    // keeps their ends just inside the two slanting ropes drawn next.
    for (int i = 1; i < 5; ++i) rod(pen, {{-.56 + .08 * i, -.24 * i}, {.56 - .08 * i, -.24 * i}}, .05, cream, thin);
    for (const int side : {-1, 1}) rod(pen, {{side * .56, -.02}, {side * .08, -1.6}}, .05, cream, thin);
    pen.shape(cloth(.02, -1.9, .8, .24, .03, stir), colour, thick, slim);
    pen.shape(strip({{0, 0}, {0, -2}}, .19, .1), wood, thick, slim);
    pen.shape({{-.25, -1.77, true}, {.25, -1.77, true}, {.18, -1.53, true}, {-.18, -1.53, true}}, tone(wood, .3), thick, slim);
    Outline furled{{-.58, -1.3, true}, {.58, -1.3, true}};
    // The outline has its upper edge already, left to right, so the bulges are added from right to
    // left. Each is .38 wide and starts where the one before it ended, at .57, .19 and -.19; the
    // knot after the loop closes the last at -.57. Each bulge lags its neighbour by a quarter of
    // stir.
    for (int i = 0; i < 3; ++i) {
        const double x = .57 - .38 * i, low = -1.06 + .03 * swing(stir - i * .25);
        furled.insert(furled.end(), {{x, -1.2, true}, {x - .09, low}, {x - .29, low}});
    }
    furled.push_back({-.57, -1.2, true});
    pen.shape(furled, cream, thick, slim);
    // The ties sit at x = .19 and -.19, where two bulges of the furled sail meet.
    for (const double x : {-.19, .19}) pen.line({{x, -1.3}, {x, -1.18}}, .09, colour);
    pen.shape(strip({{-.72, -1.33}, {.72, -1.33}}, .11), tone(wood, -.2), thick, slim);
}

void sail(Pen& pen, Colour colour, double stir)
{
    const double full = .07 * swing(stir);
    pen.shape(strip({{0, 0}, {0, -2}}, .17), wood, thick, slim);
    for (const int side : {-1, 1}) rod(pen, {{side * .9, -.4}, {side * .08, -.08}}, .05, cream, thin);
    // One value, full, widens both sides and raises the middle of the lower edge. The same outline
    // serves as shape and as clip, so the stripes stay within the canvas as it swells.
    const Outline canvas{{-.86, -1.76, true}, {0, -1.72}, {.86, -1.76, true}, {1.08 + full, -1.05}, {.96, -.36, true},
        {0, -.56 - full}, {-.96, -.36, true}, {-1.08 - full, -1.05}};
    pen.shape(canvas, cream, thick, rounded);
    pen.clip(canvas);
    // A stripe's middle follows the swelling side: for x = .72 and full = .07 it lies at about .91
    // instead of .86. The stripe at x = 0 stays straight, as the factor has nothing to act on.
    for (const double x : {-.72, .0, .72}) pen.flat(strip({{x * .9, -1.9}, {x * (1.2 + full), -1.05}, {x, -.2}}, .34), colour);
    pen.line({{-.9, -.56}, {0, -.76 - full}, {.9, -.56}}, thin, tone(colour, -.5));
    pen.line({{-.86, -1.6}, {-.98 - full, -1.05}, {-.86, -.6}}, thick, white);
    pen.end();
    // Comes after end() because the yard reaches to 1.06 on either side, beyond the canvas, whose
    // upper corners are at .86.
    pen.shape(strip({{-1.06, -1.8}, {1.06, -1.8}}, .14), wood, thick, slim);
    for (const int side : {-1, 1}) pen.flat(circle(side * 1.06, -1.8, .1), gold, thick);
}

void buoy(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .12 * swing(stir)});
    // Negative swings count as 0, so the lamp stays dark for that part of the motion. The glow and
    // the lamp's glass both use this value and brighten together, a little later than the buoy
    // tilts.
    const double lit = std::max(0.0, swing(stir - .1));
    const Outline tower{{-.46, -.5, true}, {-.2, -1.5, true}, {.2, -1.5, true}, {.46, -.5, true}};
    pen.shape(tower, cream, thick, rounded);
    pen.clip(tower);
    for (const double y : {-1.38, -.84}) pen.shape(slab(-.6, y - .14, .6, y + .14), colour, 0, {.12, 0, -.5, 0});
    pen.end();
    light(pen.c, 0, -1.74, .9, gold, lit);
    pen.flat({{-.15, -1.56, true}, {-.17, -1.76}, {0, -1.94}, {.17, -1.76}, {.15, -1.56, true}},
        blend(tone(gold, -.4), hot(gold, .6), lit), thick);
    pen.shape(slab(-.28, -1.58, .28, -1.46), tone(colour, -.4), thick, slim);
    pen.shape({{-.84, -.5, true}, {.84, -.5, true}, {.86, -.26}, {.5, -.02}, {0, 0}, {-.5, -.02}, {-.86, -.26}}, colour, thick,
        rounded);
    pen.line({{-.74, -.36}, {.74, -.36}}, thick, cream);
}

void oar(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .2 + .05 * swing(stir)});
    const Outline blade{{-.06, -1.18, true}, {-.19, -1.4}, {-.22, -1.7}, {-.2, -2, true}, {.2, -2, true}, {.22, -1.7},
        {.19, -1.4}, {.06, -1.18, true}};
    pen.shape(strip({{0, 0}, {0, -1.3}}, .12), wood, thick, slim);
    pen.shape(blade, colour, thick, slim);
    pen.clip(blade);
    pen.flat(slab(-.3, -1.86, .3, -1.7), cream);
    pen.end();
    pen.flat(strip({{0, -.6}, {0, -.7}}, .19), red, thick);
    // A falling drop that starts anew whenever stir + .3 passes a whole number: stir 0 gives .3,
    // and stir .7 starts at the blade again. Halfway down it has sunk by .4 and its width has gone
    // from .16 to .12. This counts on stir not being negative.
    const double fall = std::fmod(stir + .3, 1);
    pen.flat(lock(.3, -1.26 + fall * .8, .3, -1.52 + fall * .8, .16 * (1 - fall * .5)), rgb("#8fdcff"), thin);
}

void hook(Pen& pen, Colour colour, double stir)
{
    // The origin moves to the top, so the hook swings from its ring and its own heights run
    // downwards: y = 2 at the bend is y = 0 on the ground.
    const Local whole(pen.c, {.y = -2, .turn = .1 * swing(stir)});
    pen.shape({{-.04, 1.3, true}, {-.3, 1.24, true}, {-.62, .7, true}, {-.78, 1.3}, {-.5, 1.84}, {.02, 2}, {.5, 1.76}, {.6, 1.2},
                  {.36, .8}, {.32, .44, true}, {.02, .44, true}, {.04, .86}, {.26, 1.26}, {.2, 1.54}, {-.06, 1.66}, {-.36, 1.54},
                  {-.44, 1.26, true}},
        colour, thick, slim);
    pen.flat(circle(.17, .22, .24), colour, thick);
    // The ring's hole is not cut out but painted over it, so it has to follow the ring.
    pen.flat(circle(.17, .22, .1), ink);
    pen.shape(strip({{-.02, .52}, {.36, .52}}, .16), red, thick, slim);
    glint(pen, .42, 1.5, .26 * swing(stir));
}

/// Aims to the right, its fuse burns.
void cannon(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-1.3, 0, true}, {-1.16, -.3}, {-.5, -.94, true}, {.42, -.94, true}, {.56, -.5}, {.3, -.34}, {-.5, -.3},
                  {-.96, 0, true}},
        wood, thick, rounded);
    {
        // Only what is in this block recoils and is tilted with the muzzle up. The wheel comes
        // after it, so it covers the barrel and stands still under the recoil.
        const Local barrel(pen.c, {.x = -.06 - .03 * swing(stir), .y = -1.1, .turn = -.36});
        pen.flat(circle(-1.02, 0, .14), colour, thick);
        pen.shape(
            {{-.86, -.34, true}, {-.2, -.36}, {1.02, -.24, true}, {1.02, .24, true}, {-.2, .36}, {-.86, .34, true}, {-.98, 0}},
            colour, thick, rounded);
        // The hoops follow the taper of the barrel: half their height is about .43 at x = -.6 and
        // .36 at x = .22, nearer the muzzle.
        for (const double x : {-.6, .22})
            pen.shape(strip({{x, -.38 + x * .08}, {x, .38 - x * .08}}, .13), gold, thin * 1.3, slim);
        pen.shape({{.98, -.33, true}, {1.24, -.36, true}, {1.24, .36, true}, {.98, .33, true}}, tone(colour, .2), thick, slim);
        pen.flat(oval(1.25, 0, .27 * .4, .27), ink);
        pen.line({{-.78, -.34}, {-.82, -.5}, {-.94, -.58}}, thick, cream);
        light(pen.c, -.96, -.6, .5, gold, .8);
        // Nested in the barrel's Local, so the spark stays on the end of the fuse through tilt and
        // recoil. The glow above uses the same point; move both together.
        const Local spark(pen.c, {.x = -.96, .y = -.6});
        burst(pen.c, .4 + .06 * swing(stir), gold, .2, int(stir * 8), 7);
    }
    spokedWheel(pen, 0, -.48, .48, tone(wood, -.2), stir);
}

/// Upwards, on its flame.
void rocket(Pen& pen, Colour colour, double stir)
{
    // Twice the phase makes the flame flicker two times while stir goes from 0 to 1. The outer and
    // the inner tip both add this value and so keep .12 apart.
    const double flicker = .06 * swing(stir * 2);
    light(pen.c, 0, -.2, .7, gold, .6);
    pen.flat({{-.24, -.5, true}, {-.3, -.26}, {-.12, -.16}, {0, flicker, true}, {.12, -.16}, {.3, -.26}, {.24, -.5, true}},
        rgb("#ff7a2a"), thin);
    pen.flat({{-.13, -.5, true}, {-.14, -.3}, {0, -.12 + flicker, true}, {.14, -.3}, {.13, -.5, true}}, hot(gold, .5));
    for (const int side : {-1, 1})
        pen.shape({{side * .3, -1.1, true}, {side * .68, -.76}, {side * .74, -.24, true}, {side * .26, -.5, true}},
            tone(colour, -.25), thick, slim);
    const Outline body{
        {0, -2, true}, {.34, -1.6}, {.42, -1.1}, {.28, -.46, true}, {-.28, -.46, true}, {-.42, -1.1}, {-.34, -1.6}};
    pen.shape(body, cream, thick, rounded);
    pen.clip(body);
    // Nose and lower band are drawn wider than the body, out to .6, and the clip gives them its
    // curved sides.
    pen.shape({{-.6, -2.1, true}, {.6, -2.1, true}, {.6, -1.56, true}, {0, -1.48}, {-.6, -1.56, true}}, colour, thin, rounded);
    pen.shape({{-.6, -.7, true}, {0, -.64}, {.6, -.7, true}, {.6, -.4, true}, {-.6, -.4, true}}, colour, thin, {.12, 0, -.5, 0});
    pen.end();
    pen.flat(circle(0, -1.16, .2), gold, thick);
    pen.flat(circle(0, -1.16, .12), rgb("#5cc8f2"), thin);
    pen.dot(-.04, -1.2, .04, white);
    pen.shape(strip({{0, -.76}, {0, -.32}}, .1), tone(colour, -.25), thin * 1.3, slim);
}

void flag(Pen& pen, Colour colour, double stir)
{
    Outline sheet = cloth(-.7, -1.4, 1.8, .96, .86, stir);
    // Both knots are copied before the insert, which moves the elements behind it. The new knot
    // lies halfway between them and .34 further in, which cuts the notch.
    const Knot top = sheet[6], low = sheet[7];
    sheet.insert(sheet.begin() + 7, {top.x - .34, (top.y + low.y) / 2, true}); // swallow-tailed
    pen.shape(sheet, colour, thick, slim);
    pen.clip(sheet);
    // Folds hang from knots of the upper edge and so travel with the waving cloth. Indices below 7
    // are not shifted by the insert.
    for (const int i : {2, 4}) // folds
        pen.flat(lock(sheet[i].x, sheet[i].y - .1, sheet[i].x - .1, sheet[i].y + .8, .16, .05), tone(colour, -.3));
    // Centres the emblem between the upper and the lower edge. Index 12 was 11 before the notch
    // went in, so this line depends on the insert and on the number of knots that cloth() returns.
    const double x = -.12, y = (sheet[2].y + sheet[12].y) / 2;
    pen.flat({{x, y - .3, true}, {x + .32, y + .03, true}, {x, y + .3, true}, {x - .32, y - .03, true}}, cream, thin);
    pen.flat(circle(x, y, .1), gold, thin);
    pen.end();
    pen.shape(strip({{-.74, 0}, {-.74, -1.92}}, .15), wood, thick, slim);
    pen.flat(circle(-.74, -1.94, .14), gold, thick);
}

/// The same on a pole as tall as a man.
void standard(Pen& pen, Colour colour, double stir)
{
    pen.shape(strip({{0, 0}, {0, -1.9}}, .06), wood, thick * .5, slim);
    // Shifts and shrinks the flag so that its own pole lies on the long one: x = -.74 becomes .3 -
    // .74 * .4, about 0, and its top at -1.92 becomes about -1.91.
    const Local top(pen.c, {.x = .3, .y = -1.14, .size = .4});
    flag(pen, colour, stir);
}

/// A fisherman's float.
void cork(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .08 * swing(stir)});
    rod(pen, {{0, -1.96}, {0, -.04}}, .08, colour);
    const Outline body = oval(0, -.96, .6, .66);
    pen.shape(body, blend(wood, cream, .5), thick, rounded);
    pen.clip(body);
    pen.shape(slab(-.7, -1.7, .7, -1.06), colour, thin, rounded);
    // The specks are placed by their index and not by stir. With scatter at .5 for both values, a
    // speck lands at x = 0, y = -.68, in the lower half.
    for (int i = 0; i < 7; ++i) pen.dot(.8 * scatter(i) - .4, -.9 + .44 * scatter(i, 1), .04, wood, 1.5);
    pen.end();
}

void lighthouse(Pen& pen, Colour colour, double stir)
{
    // The sign of the swing decides the side the beam points to; at 0 it shrinks to nothing and
    // then grows on the other side. It is drawn first, so the tower covers its root.
    const double far = 1.7 * swing(stir);
    fill(pen.c, {{0, -1.56, true}, {far, -1.92, true}, {far, -1.2, true}}, cream, .55);
    // Only the right half is given here; mirrored() adds the left one, so a change to a knot keeps
    // the tower symmetric.
    const Outline tower = mirrored({{.24, -1.34, true}, {.42, 0, true}});
    pen.shape(tower, cream, thick, slim);
    pen.clip(tower);
    for (const double y : {-1.04, -.5}) pen.shape(strip({{-.6, y + .1}, {.6, y - .1}}, .26), colour, thin, slim);
    pen.end();
    pen.flat(mirrored({{0, -.28}, {.1, -.2}, {.1, 0, true}}), ink);
    pen.flat(slab(-.19, -1.72, .19, -1.4), gold, thick);
    pen.shape(block(-.36, -1.42, .36, -1.32, .03), iron, thin, flatLight);
    pen.shape(mirrored({{0, -2, true}, {.32, -1.72, true}}), colour, thick, slim);
    glint(pen, 0, -1.56, .3);
}
}

std::vector<Thing> harbour()
{
    // The drawings are local to this source, so a figure can be had only through its row here. The
    // values go by position: a row that gives the last number must name its pose too, and shorter
    // rows keep the defaults of Thing. The motion is plain text, so the compiler does not notice a
    // misspelt one.
    return {
        {"flag", flag, "marches", Thing::Upright, 1.3},
        {"standard", standard, "marches", Thing::Upright, 2},
        {"cart", cart, "marches", Thing::Upright, 1.3},
        {"mast", mast, "popsUp", Thing::Upright, 1.5},
        {"sail", sail, "fliesBy", Thing::Upright, 1.3},
        {"buoy", buoy, "popsUp"},
        {"oar", oar, "popsUp", Thing::TipUp, 1.3},
        {"hook", hook, "fliesBy", Thing::Tumbles},
        {"cannon", cannon, "popsUp"},
        {"rocket", rocket, "hails", Thing::TipUp, 1.3},
        {"cork", cork, "rains", Thing::Tumbles},
        {"lighthouse", lighthouse, "popsUp", Thing::Upright, 1.6},
    };
}
}
