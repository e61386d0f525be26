/*
 * Draws twelve household objects and lists them with their movements. Each routine works out a few
 * values from stir and builds its outlines from them, so parts that touch share the same numbers
 * and stay joined. Painting runs from back to front. Patterns are kept inside a shape by pairs of
 * pen.clip and pen.end, and details that reach outside it follow after the pair. Nothing is
 * remembered from one call to the next.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// Rings its two bells.
void clock(Pen& pen, Colour colour, double stir)
{
    // Shakes at three times the pace of stir. The hammer below uses the same swing(stir * 3), so
    // it strikes in step with the shaking.
    const Local whole(pen.c, {.turn = .05 * swing(stir * 3)});
    for (const int side : {-1, 1}) rod(pen, {{side * .4, -.4}, {side * .62, -.06}}, .13, tone(colour, -.4));
    for (const int side : {-1, 1}) {
        const Local bell(pen.c, {.x = side * .6, .y = -1.5, .turn = side * .66});
        pen.shape({{-.36, .06, true}, {-.28, -.22}, {0, -.36}, {.28, -.22}, {.36, .06, true}}, gold, thick, slim);
    }
    const double strike = .13 * swing(stir * 3);
    rod(pen, {{0, -1.6}, {strike, -1.86}}, .07, tone(colour, -.4));
    pen.shape(oval(strike, -1.88, .15, .11), tone(colour, .3), thick, slim);
    pen.shape(oval(0, -.86, .82, .82), colour, thick, rounded);
    pen.flat(oval(0, -.86, .61, .61), cream, thin);
    for (int i = 0; i < 12; ++i) {
        const double x = std::cos(i * pi / 6), y = std::sin(i * pi / 6);
        pen.line({{x * .5, y * .5 - .86}, {x * .54, y * .54 - .86}}, i % 3 ? .04 : .08);
    }
    // The red hand goes round once while stir runs from 0 to 1. Sine for x and minus cosine for y
    // make it start upright and go clockwise: at stir .25 it points to (.42, -.86), straight
    // right. The other hand stands still.
    const double angle = stir * 2 * pi;
    pen.line({{0, -.86}, {-.2, -1.06}}, .1);
    pen.line({{0, -.86}, {.42 * std::sin(angle), -.86 - .42 * std::cos(angle)}}, .07, red);
    pen.dot(0, -.86, .08, ink);
}

/// Opens and closes a little, as if swimming.
void umbrella(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -1.9}, {0, -1}, {0, -.3}, {.12, -.08}, {.32, -.1}, {.38, -.3}}, .09, {.8, .5, .3});
    // Both follow one swing: at 1 the canopy reaches 1.28 to each side with its rim at -.92, at -1
    // it is 1.08 and -1.08. The top stays at -1.86.
    const double wide = 1.18 + .1 * swing(stir), low = -1 + .08 * swing(stir);
    const Outline canopy{{0, -1.86}, {wide * .66, -1.62}, {wide, low, true}, {wide * .72, low - .14},
        {wide * .4, low + .03, true}, {0, low - .1}, {-wide * .4, low + .03, true}, {-wide * .72, low - .14}, {-wide, low, true},
        {-wide * .66, -1.62}};
    pen.shape(canopy, colour, thick, rounded);
    // Its three lower points repeat those of the canopy, so panel and rim stay together as they
    // move. Change them in both outlines.
    const Outline panel{{0, -1.86, true}, {wide * .3, -1.5}, {wide * .4, low + .03, true}, {0, low - .1},
        {-wide * .4, low + .03, true}, {-wide * .3, -1.5}};
    pen.flat(panel, cream, thin);
    shine(pen, {{wide * .6, -1.52}, {wide * .76, -1.32}});
    rod(pen, {{0, -1.9}, {0, -1.95}}, .07, gold);
}

/// Tips, its feather waves.
void hat(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.y = -.06, .turn = .07 * swing(stir)});
    const double wave = .12 * swing(stir);
    pen.shape({{-1.3, -.42, true}, {-.8, -.3}, {0, -.24}, {.8, -.3}, {1.3, -.42, true}, {1.1, -.1}, {0, .06}, {-1.1, -.1}},
        tone(colour, -.1), thick, slim);
    const Outline crown{{-.72, -.24, true}, {-.66, -1}, {-.82, -1.76, true}, {0, -1.66}, {.82, -1.76, true}, {.66, -1},
        {.72, -.24, true}, {0, -.1}};
    pen.shape(crown, colour, thick, rounded);
    pen.clip(crown);
    // The wider stroke shows as an edge of .04 above and below the red band. Both run past the
    // crown, and the clip cuts their ends off.
    pen.line({{-.9, -.5}, {0, -.36}, {.9, -.5}}, .36);
    pen.line({{-.9, -.5}, {0, -.36}, {.9, -.5}}, .28, red);
    pen.end();
    pen.shape(oval(0, -1.76, .82, .15), tone(colour, .3), thick, flatLight);
    // The wave is added once in the middle and twice at the tip but not at the foot, so the
    // feather bends instead of sliding.
    const Outline feather{
        {.5, -.42, true}, {.62, -.9}, {1 + wave, -1.5}, {1.3 + wave * 2, -1.72, true}, {1.28 + wave, -1.2}, {.96, -.7}};
    pen.shape(feather, gold, thick, slim);
    pen.line({{.52, -.44}, {.86, -.96}, {1.18 + wave * 1.6, -1.52}}, thin);
}

/// Its sole snaps like a mouth.
void shoe(Pen& pen, Colour colour, double stir)
{
    // Never 0, so the mouth stays a little open: up goes from .1 to 1.
    const double up = .1 + .9 * lift(stir);
    // The inside of the mouth rises with the upper, whose toe, 2.16 from the pivot, climbs 2.16 *
    // sin(.2), about .43, at up 1; the front edge here climbs .42. Change this factor together
    // with the turn of upper, or a gap opens.
    pen.flat({{-.7, -.3, true}, {1.1, -.4 - .42 * up, true}, {1.16, -.14, true}, {-.7, -.14, true}}, blend(red, ink, .5), thick);
    for (int i = 0; i < 4; ++i) {
        const double x = .3 + .22 * i;
        pen.flat({{x - .08, -.18, true}, {x, -.2 - .2 * up, true}, {x + .08, -.18, true}}, white);
    }
    pen.shape(block(-1, -.22, 1.24, 0, .06), {.78, .52, .34}, thick, slim);
    const Local upper(pen.c, {.x = -.9, .y = -.2, .turn = -.2 * up});
    pen.shape({{.06, -1.5, true}, {.1, -1.8, true}, {.8, -1.8, true}, {.84, -1.5, true}}, red, thick, slim);
    pen.shape({{-.02, -1.58, true}, {.94, -1.58, true}, {.98, -1.06}, {1.3, -.82}, {1.9, -.66}, {2.16, -.3}, {2.14, -.02, true},
                  {-.08, -.02, true}, {-.04, -.6}, {.04, -1.1}},
        colour, thick, rounded);
    pen.line({{1.56, -.74}, {1.5, -.4}, {1.66, -.04}}, thin);
    for (int i = 0; i < 3; ++i) pen.line({{.66 + .13 * i, -1.3 + .24 * i}, {.98 + .14 * i, -1.2 + .23 * i}}, .09, cream);
    pen.line({{-.02, -.3}, {.3, -.4}, {.42, -.04}}, thin);
}

/// Nobody in it; swings its sleeves.
void coat(Pen& pen, Colour colour, double stir)
{
    for (const int side : {-1, 1}) {
        // The slant of .55 is mirrored by side but the swing is not: both sleeves sway the same
        // way while hanging apart.
        const Local sleeve(pen.c, {.x = side * .46, .y = -1.6, .turn = -side * .55 - .22 * swing(stir)});
        pen.shape({{-.2, -.06}, {.2, -.06}, {.27, .5}, {.27, 1.02, true}, {-.25, 1.02, true}, {-.24, .5}}, tone(colour, -.08),
            thick, slim);
        pen.shape(block(-.3, .86, .32, 1.08, .04), cream, thick, slim);
    }
    const double hem = .08 * swing(stir);
    // The hem shifts the lower points except (.06, -.06), because the front seam drawn below ends
    // there.
    pen.shape({{-.3, -1.86, true}, {.3, -1.86, true}, {.64, -1.62}, {.58, -1}, {.86 + hem, -.04, true}, {.4 + hem, .0},
                  {.06, -.06, true}, {-.4 + hem, .0}, {-.86 + hem, -.04, true}, {-.58, -1}, {-.64, -1.62}},
        colour, thick, rounded);
    pen.line({{.02, -1.3}, {.06, -.06}}, thin * 1.2);
    pen.line({{-.6, -.98}, {.6, -.98}}, .2);
    pen.line({{-.57, -.98}, {.57, -.98}}, .12, tone(colour, -.55));
    pen.flat(oval(0, -1.84, .28, .12), blend(colour, ink, .85), thick);
    for (const int side : {-1, 1}) {
        pen.shape({{side * .26, -1.98, true}, {side * .46, -1.72, true}, {side * .32, -1.4, true}, {0, -1.24, true},
                      {side * .06, -1.56, true}},
            cream, thick * .8, slim);
        pen.line({{side * .34, -.56}, {side * .58, -.6}}, .06);
    }
    for (const double y : {-.74, -.44}) pen.dot(-.14, y, .075, gold);
    pen.flat(block(-.12, -1.09, .14, -.87, .03), gold, thin);
}

/// Puffs, and loses a feather.
void pillow(Pen& pen, Colour colour, double stir)
{
    // One value drives both: at puff .05 the pillow is taller (top -1.81) and narrower (side
    // 1.15), at -.05 lower and wider. Tassels and outline are placed from these two, so they keep
    // together.
    const double puff = .05 * swing(stir), top = -1.76 - puff, side = 1.2 - puff;
    for (const int x : {-1, 1})
        for (const double y : {top, -.12}) pen.shape(oval(x * (side + .14), y, .13, .13), gold, thick, slim);
    const Outline body{{-side - .06, top, true}, {-.8, top - .04}, {0, top - .16}, {.8, top - .04}, {side + .06, top, true},
        {side + .02, -1.4}, {side + .12, -.94}, {side + .02, -.48}, {side + .06, -.12, true}, {.8, -.06}, {0, .02}, {-.8, -.06},
        {-side - .06, -.12, true}, {-side - .02, -.48}, {-side - .12, -.94}, {-side - .02, -1.4}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    for (int i = -2; i <= 2; ++i) pen.line({{i * .4, top - .2}, {i * .54, -.94}, {i * .4, .1}}, .12, cream);
    pen.end();
    for (const int x : {-1, 1})
        for (const int y : {-1, 1}) pen.line({{x * (side - .06), -.94 + y * .68}, {x * (side - .3), -.94 + y * .5}}, thin * 1.3);
    pen.flat({{-.86, -.7, true}, {-.4, -.76, true}, {-.36, -.34, true}, {-.82, -.28, true}}, red, thick * .8);
    // The feather starts and ends tiny, which hides its jump back to the seam when stir begins
    // again. The .01 keeps the scale from becoming 0, which Cairo cannot invert.
    const Local feather(
        pen.c, {.x = .5 + .3 * stir, .y = top + .06 - .2 * stir, .size = std::sin(stir * pi) + .01}); // slips out of the seam
    pen.flat(lock(-.1, .1, .46, -.3, .26, .16), white, thick * .8);
    pen.line({{-.06, .06}, {.2, -.2}}, thin);
}

/// Stands on its tip; the thread waves.
void needle(Pen& pen, Colour colour, double stir)
{
    const double wave = .1 * swing(stir);
    const Outline thread{{0, -1.66}, {.34, -1.76 + wave}, {.56, -1.4}, {.3, -1.1 - wave}, {.44, -.74}, {.8, -.66 + wave * 2}};
    // This end of the thread is painted before the needle and the rest after it, both from (0,
    // -1.66), so the thread seems to pass through the eye.
    rod(pen, {{0, -1.66}, {-.24, -1.5}, {-.3 - wave, -1.2}}, .07, red);
    pen.shape({{0, 0, true}, {.1, -.7}, {.16, -1.5}, {.14, -1.84}, {0, -1.98}, {-.14, -1.84}, {-.16, -1.5}, {-.1, -.7}}, colour,
        thick, slim);
    pen.flat(oval(0, -1.66, .06, .17), ink);
    shine(pen, {{.05, -1.3}, {.03, -.6}}, .05);
    rod(pen, thread, .07, red);
}

/// Two sticks beat it.
void drum(Pen& pen, Colour colour, double stir)
{
    const Outline body{{-1, -1.26, true}, {1, -1.26, true}, {1.04, -.7}, {.98, -.2, true}, {.5, -.04}, {-.5, -.04},
        {-.98, -.2, true}, {-1.04, -.7}};
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    Outline rope;
    // Zigzags between the rims: odd i gives an upper point, even i a lower one. The last term
    // makes both rows sag towards the middle like the round front, by .192 at i = 0 and by nothing
    // at i = 4.
    for (int i = -4; i <= 4; ++i) rope.push_back({i * .28, (i % 2 ? -1.02 : -.24) + .012 * (16 - i * i), true});
    pen.line(rope, .13);
    pen.line(rope, .065, cream);
    pen.line({{-1.1, -.24}, {-.5, -.08}, {.5, -.08}, {1.1, -.24}}, .2);
    pen.line({{-1.1, -.22}, {-.5, -.06}, {.5, -.06}, {1.1, -.22}}, .13, gold);
    pen.end();
    pen.flat(oval(0, -1.18, 1.04, .28), gold, thick);
    pen.shape(oval(0, -1.27, 1.02, .26), cream, thick, {.05, -.04, -.25, 0});
    for (const int side : {-1, 1}) {
        // One stick is up when the other is down. At up 1 the turn of .2 lifts the stick's head,
        // at 0 the turn of -.1 drops it onto the skin.
        const double up = side > 0 ? lift(stir) : 1 - lift(stir);
        const Local stick(pen.c, {.x = side * 1.1, .y = -1.76, .turn = side * (.3 * up - .1)});
        rod(pen, {{side * .16, -.12}, {-side * .72, .32}}, .08, {.8, .5, .3});
        pen.shape(oval(-side * .74, .33, .13, .11), red, thick * .8, slim);
    }
}

/// One of them; tips and changes its mind.
void dice(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .1 * swing(stir)});
    const Outline cube{{-.08, -1.97}, {.08, -1.97}, {.9, -1.58}, {.96, -1.46}, {.94, -.56}, {.88, -.44}, {.08, -.02},
        {-.08, -.02}, {-.88, -.44}, {-.94, -.56}, {-.96, -1.46}, {-.9, -1.58}};
    pen.shape(cube, colour, thick, flatLight);
    pen.clip(cube);
    pen.flat({{0, -1.06, true}, {1, -1.56, true}, {1, 0, true}, {0, .1, true}}, tone(colour, -.22));
    pen.flat({{0, -1.06, true}, {-1, -1.56, true}, {-1, 0, true}, {0, .1, true}}, tone(colour, -.5));
    pen.end();
    pen.line({{-.86, -1.48, true}, {0, -1.06, true}, {.86, -1.48, true}}, .06, tone(colour, .8));
    pen.line({{0, -1.04}, {0, -.1}}, .06, tone(colour, .8));
    const int turn = stir < .25 || stir >= .75 ? 0 : 1;
    // Paints pips on a face thought of as a square from -1 to 1; plane maps that square onto the
    // drawing. Save and restore keep one face's matrix from carrying over to the next. The tests
    // add up: odd numbers get the middle pip, above 1 one diagonal, above 3 the other, above 5 the
    // two at the sides. So 5 is the middle and both diagonals.
    const auto face = [&](int number, const cairo_matrix_t& plane) {
        cairo_save(pen.c);
        cairo_transform(pen.c, &plane);
        const Colour pip = number == 1 ? red : ink;
        if (number % 2) pen.dot(0, 0, number == 1 ? .34 : .2, pip);
        if (number > 1) pen.dot(-.52, -.52, .2, pip), pen.dot(.52, .52, .2, pip);
        if (number > 3) pen.dot(.52, -.52, .2, pip), pen.dot(-.52, .52, .2, pip);
        if (number > 5) pen.dot(-.52, 0, .2, pip), pen.dot(.52, 0, .2, pip);
        cairo_restore(pen.c);
    };
    // The matrix lists xx, yx, xy, yy, x0, y0. Here (1, 1) lands at x = .46 - .46 = 0 and y = .23
    // + .23 - 1.52 = -1.06, the corner where the three faces meet.
    face(turn ? 6 : 1, {.46, .23, -.46, .23, 0, -1.52});
    face(turn ? 3 : 5, {.46, -.23, 0, .47, .47, -.79});
    face(turn ? 2 : 3, {.46, .23, 0, .47, -.47, -.79});
}

/// Turns round once.
void playingCard(Pen& pen, Colour colour, double stir)
{
    // The card turns by shrinking sideways: above 0 the front shows, otherwise the back. The floor
    // of .13 keeps it visible edge on, and keeps cairo_scale from getting a 0, which would put the
    // context into an error state.
    const double turned = swing(stir), wide = std::max(.13, std::abs(turned));
    // This scale stays on the context when the function returns.
    cairo_scale(pen.c, wide, 1);
    const Outline card = block(-.74, -1.98, .74, -.02, .1);
    pen.shape(card, turned > 0 ? cream : colour, thick, {.05, -.03, -.2, .5});
    if (turned > 0) {
        pen.flat(heart(0, -.94, .4), colour, thin);
        pen.flat({{-.3, -1.28, true}, {-.36, -1.66, true}, {-.14, -1.48, true}, {0, -1.74, true}, {.14, -1.48, true},
                     {.36, -1.66, true}, {.3, -1.28, true}},
            gold, thin);
        eyes(pen, {0, -1.02}, .15, .09, white);
        pen.line({{-.1, -.82}, {0, -.77}, {.1, -.82}}, .04);
        pen.flat(heart(-.52, -1.72, .11), colour);
        pen.flat(heart(.52, -.3, .11), colour);
        return;
    }
    pen.flat(block(-.6, -1.84, .6, -.16, .06), tone(colour, -.4), thin);
    for (int row = 0; row < 4; ++row)
        for (const double x : {-.3, .3}) {
            const double y = -1.6 + .4 * row;
            pen.flat({{x, y - .2, true}, {x + .26, y, true}, {x, y + .2, true}, {x - .26, y, true}},
                row % 2 ? gold : tone(colour, .5));
        }
}

/// A corner flaps.
void newspaper(Pen& pen, Colour colour, double stir)
{
    const double flap = .16 * lift(stir), text = -.7;
    pen.shape({{-.7, -1.9, true}, {.98, -1.98, true}, {1.02, -.1, true}, {-.7, 0, true}}, tone(colour, -.35), thick, flatLight);
    pen.shape({{-.94, -1.9, true}, {.8, -1.9, true}, {.84, -1}, {.8, -.42, true}, {.4 - flap, -.02, true}, {-.94, -.02, true},
                  {-.9, -1}},
        colour, thick, slim);
    for (const Rect& word : {Rect{-.8, -1.74, .5, .22}, {-.22, -1.74, .3, .22}, {.16, -1.74, .48, .22}})
        pen.flat(block(word.x, word.y, word.right(), word.bottom(), .02), ink);
    pen.line({{-.8, -1.4}, {.66, -1.4}}, .04);
    const Outline picture = block(-.8, -1.28, .02, -.62, .02);
    pen.flat(picture, red, thin);
    pen.clip(picture);
    pen.dot(-.38, -.98, .15, cream);
    pen.dot(-.38, -.6, .26, cream);
    pen.end();
    for (int i = 0; i < 4; ++i)
        pen.line({{.16, -1.24 + .19 * i}, {i == 3 ? .46 : .66, -1.24 + .19 * i}}, .07, tone(colour, text));
    for (int i = 0; i < 2; ++i) pen.line({{-.78, -.44 + .19 * i}, {.3 - .1 * i, -.44 + .19 * i}}, .07, tone(colour, text));
    // The folded corner. Its first two points are the cut edge of the page above, and the third
    // swings in as flap grows, from (.34, -.46) to about (.08, -.62) at flap .16. It is painted
    // last to cover the text.
    pen.shape(
        {{.8, -.42, true}, {.4 - flap, -.02, true}, {.34 - flap * 1.6, -.46 - flap, true}}, tone(colour, .4), thick * .8, slim);
}

/// Waves.
void doll(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .05 * swing(stir)});
    for (const int side : {-1, 1}) {
        rod(pen, {{side * .2, -.4}, {side * .24, -.12}}, .17, flesh);
        rod(pen, {{side * .22, -.07}, {side * .34, -.06}}, .12, red);
        // side flips the sign, so one hand goes up while the other goes down; the elbow moves half
        // as far.
        const double up = side * swing(stir) * .4;
        rod(pen, {{side * .26, -.86}, {side * .56, -.8 - up * .5}, {side * .8, -.78 - up}}, .17, flesh);
    }
    pen.shape({{-.26, -1, true}, {.26, -1, true}, {.42, -.6}, {.62, -.26, true}, {.2, -.2}, {-.2, -.2}, {-.62, -.26, true},
                  {-.42, -.6}},
        colour, thick, slim);
    pen.flat(heart(0, -.62, .13), cream);
    const Colour yarn{.95, .5, .2};
    for (const int side : {-1, 1}) {
        pen.shape(oval(side * .68, -1.16 + .05 * side * swing(stir), .19, .26), yarn, thick, slim);
        pen.dot(side * .56, -1.34, .1, red);
    }
    pen.shape(oval(0, -1.42, .6, .52), flesh, thick, rounded);
    pen.shape({{-.62, -1.4, true}, {-.56, -1.78}, {0, -1.99}, {.56, -1.78}, {.62, -1.4, true}, {.4, -1.62}, {.2, -1.58, true},
                  {0, -1.7}, {-.2, -1.58, true}, {-.4, -1.62}},
        yarn, thick, slim);
    for (const int side : {-1, 1}) {
        pen.dot(side * .23, -1.36, .115, ink);
        for (const double hole : {-.035, .035}) pen.dot(side * .23 + hole, -1.36 - hole, .026, white);
        pen.dot(side * .4, -1.2, .08, {1, .55, .5});
    }
    pen.line({{-.18, -1.17}, {0, -1.1}, {.18, -1.17}}, .04);
    // x == 0 counts as 1, so the middle stitch sits .03 lower, where the mouth dips. The 0. must
    // stay a double, as a list mixing int and double has no single type.
    for (const double x : {-.1, 0., .1}) pen.line({{x, -1.17 + .03 * (x == 0)}, {x, -1.07 + .03 * (x == 0)}}, .03);
}
}

std::vector<Thing> belongings()
{
    return {
        {"clock", clock, "swells"},
        {"umbrella", umbrella, "circles", Thing::TipUp, 1.3},
        {"hat", hat, "falls"},
        {"shoe", shoe, "marches"},
        {"coat", coat, "fliesBy", Thing::Upright, 1.2},
        {"pillow", pillow, "hails", Thing::Tumbles},
        {"needle", needle, "rains", Thing::TipDown, 1.2},
        {"drum", drum, "swells"},
        {"dice", dice, "rolls", Thing::Tumbles},
        {"playingCard", playingCard, "hails", Thing::Tumbles},
        {"newspaper", newspaper, "hails", Thing::Tumbles},
        {"doll", doll, "marches"},
    };
}
}
