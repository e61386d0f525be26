/*
 * Paints buildings and street furniture and hands them out through buildings() as a list of
 * Things. The painters take a Pen, a colour from which many of the shades are derived, and stir,
 * the place in a looping movement. They share one frame: x runs right from the middle and y grows
 * downwards, so the ground is at 0 and the tops are near -2. Later strokes cover earlier ones, so
 * the order of calls inside a painter matters. Nothing is kept between calls.
 */
#include "studio/drawings/Sketch.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// The roof has the colour.
void house(Pen& pen, Colour colour, double stir)
{
    // Three puffs share one path, a third of it apart: at stir .5, up is .17, .5 and .83. When
    // stir reaches 1, a puff stands where the next one stood at 0, so the loop joins without a
    // jump; the last ends at the radius .01 with which the first begins.
    for (int i = 0; i < 3; ++i) {
        const double up = (stir + i) / 3;
        pen.flat(circle(.56 + .2 * up * up, -1.8 - .55 * up, .17 * std::sin(up * pi) + .01), hot(steel, .6), thin);
    }
    // The chimney comes before the walls and the roof, which cover its foot. At x = .56 it shows
    // from -1.76 down to about -1.42.
    pen.shape(slab(.42, -1.76, .7, -1), tone(colour, -.35), thick, slim);
    pen.shape({{-.72, 0, true}, {-.84, -1, true}, {0, -1.75, true}, {.84, -1, true}, {.72, 0, true}}, blend(colour, cream, .85),
        thick, rounded);
    pen.shape({{-.52, 0, true}, {-.54, -.46}, {-.31, -.68}, {-.08, -.46}, {-.1, 0, true}}, tone(colour, -.3), thin, slim);
    pen.dot(-.18, -.3, .035, gold);
    // Both panes glow together: with swing between -1 and 1 the blend goes from 0 to .6. The two
    // bars after this belong to the square pane, whose middle is (.35, -.46).
    for (const Outline& pane : {slab(.14, -.66, .56, -.26), circle(0, -1.14, .16)})
        pen.flat(pane, blend(gold, cream, .3 + .3 * swing(stir)), thick * .8);
    pen.line({{.35, -.64}, {.35, -.28}}, thin);
    pen.line({{.16, -.46}, {.54, -.46}}, thin);
    // The roof goes on last, as one band over the slanting top edges of the walls.
    pen.shape(
        {{-1.16, -.84, true}, {0, -1.96, true}, {1.16, -.84, true}, {.98, -.62, true}, {0, -1.56, true}, {-.98, -.62, true}},
        colour, thick, slim);
}

// Lays the rows from the eaves up, so that a row covers the heads of the one below it: rows are
// .38 apart and a tile is .46 tall, an overlap of .08. The ridge then hides the heads of the top
// row.
void roof(Pen& pen, Colour colour, double stir)
{
    pen.flat({{-1.5, -.34, true}, {1.5, -.34, true}, {1.2, 0, true}, {-1.2, 0, true}}, tone(wood, -.5), thick);
    for (int row = 0; row < 4; ++row) {
        const int count = 7 - row;
        // A row has one tile fewer than the last but is shorter too: 3.24 / 7 = .46 at the bottom
        // and 1.8 / 4 = .45 at the top, so the tiles look equally wide.
        const double y = -.1 - .38 * row, half = 1.62 - .24 * row, width = 2 * half / count;
        for (int i = 0; i < count; ++i) { // a clatter runs through the tiles
            // The delay grows by .14 a tile and .2 a row. The sixth power keeps a tile nearly
            // still until swing is close to 1: at .5 it lifts by about .001, at 1 by .09. Without
            // max, the even power would turn the negative half into a second jump.
            const double x = -half + i * width, up = y - .09 * std::pow(std::max(0.0, swing(stir - (i * .14 + row * .2))), 6);
            pen.shape({{x + .03, up - .46, true}, {x, up - .12}, {x + width / 2, up}, {x + width, up - .12},
                          {x + width - .03, up - .46, true}},
                tone(colour, .3 * scatter(i, row) - .15), thin * 1.3, slim);
        }
    }
    pen.shape(strip({{-1.1, -1.92}, {-.8, -1.7}, {0, -1.64}, {.8, -1.7}, {1.1, -1.92}}, .24), tone(colour, -.3), thick, slim);
    for (const int side : {-1, 1}) pen.flat(circle(side * 1.1, -1.92, .13), gold, thick);
}

void wall(Pen& pen, Colour colour, double stir)
{
    // This dark slab is the mortar. Bricks are drawn .02 smaller on each side, so .04 of it shows
    // in the joints. It ends at -1.5, below the top row, so the gaps up there stay open.
    pen.flat(slab(-1.14, -1.5, 1.14, 0), tone(colour, -.8), thick);
    for (int row = 0; row < 5; ++row)
        for (int i = 0; i < 5; ++i) {
            // Odd rows start half a brick further left, and max and min cut them to the wall: row
            // 1 gets a half brick from -1.14 to -.855, three whole ones, and a half from .855 to
            // 1.14.
            const double start = -1.14 + (i - row % 2 * .5) * .57, left = std::max(start, -1.14),
                         right = std::min(start + .57, 1.14);
            // In even rows the fifth brick would start at 1.14 with no width, and the .1 test
            // drops it. The top row also leaves out 1 and 3 for the battlements, so 0 and 2
            // remain.
            if (right - left < .1 || (row == 4 && (i == 1 || i == 3))) continue;
            const double y = -.38 * row - (row == 4 && i == 2 ? .05 + .05 * swing(stir) : 0); // a loose one
            pen.shape(slab(left + .02, y - .36, right - .02, y - .02), tone(colour, .5 * scatter(i + row * 5, 2) - .3),
                row == 4 ? thick : thin, slim);
        }
    // A flower in the first gap of the top row. The root stays, the middle of the stem moves by
    // lean and the head by twice that, so it bends instead of sliding. Leaves and blossom take the
    // same offsets to stay on the stem.
    const double lean = .05 * swing(stir);
    pen.line({{-.42, -1.5}, {-.4 + lean, -1.74}, {-.36 + lean * 2, -1.9}}, thick, green);
    for (const int side : {-1, 1}) pen.flat(lock(-.4 + lean, -1.72, -.4 + side * .24 + lean * 2, -1.86, .15), green, thin);
    pen.flat(circle(-.36 + lean * 2, -1.96, .09), gold, thin);
}

/// With two lamps.
void bridge(Pen& pen, Colour colour, double stir)
{
    // The lamps come before the span, which covers the feet of their posts at -.6. Halo and glass
    // share lit and so brighten together, and side * .2 puts the two lamps .4 of a turn out of
    // step.
    for (const int side : {-1, 1}) {
        const double x = side * 1.4, lit = .3 * swing(stir - side * .2);
        light(pen.c, x, -1.66, .6, gold, .5 + lit);
        pen.shape(strip({{x, -.6}, {x, -1.5}}, .13), tone(colour, -.4), thick, slim);
        pen.flat(slab(x - .14, -1.82, x + .14, -1.5), hot(gold, .35 + lit), thick);
        pen.flat({{x - .24, -1.8, true}, {x, -2, true}, {x + .24, -1.8, true}}, red, thick);
    }
    // One closed outline: over the top from left to right, then back along the arch, so the
    // opening lies outside the shape and needs no hole.
    pen.shape({{-1.62, 0, true}, {-1.62, -.66, true}, {-.9, -1.06}, {0, -1.24}, {.9, -1.06}, {1.62, -.66, true}, {1.62, 0, true},
                  {.92, 0, true}, {.68, -.54}, {0, -.82}, {-.68, -.54}, {-.92, 0, true}},
        colour, thick, rounded);
    // The joints fan out from (0, 0). For i = 4 the line goes from -.84 up to -1.04, just above
    // the crown of the opening at -.82. Angles 0 and 8 are left out, as they would lie flat on the
    // ground.
    for (int i = 1; i < 8; ++i) { // the stones of the arch
        const double x = std::cos(i * pi / 8), y = -std::sin(i * pi / 8);
        pen.line({{x * .95, y * .84}, {x * 1.16, y * 1.04}}, thin, tone(colour, -.7));
    }
    pen.shape(strip({{-1.7, -.74}, {-.9, -1.16}, {0, -1.34}, {.9, -1.16}, {1.7, -.74}}, .22), tone(colour, .35), thick, slim);
}

/// Up to the right.
void stairs(Pen& pen, Colour colour, double stir)
{
    // From the highest step down, because each slab reaches right to 1.25 and down to the ground,
    // and a lower one has to lie in front. Step 4 starts at .75 and is 1.95 tall, step 0 starts at
    // -1.25 and is .39 tall.
    for (int i = 4; i >= 0; --i) { // they ripple like piano keys
        const double left = -1.25 + .5 * i, top = -.39 * (i + 1) + .05 * swing(stir - i * .2);
        pen.shape(slab(left, top, 1.25, 0), tone(colour, .2 - .12 * i), thick, slim);
        // The tread is .5 deep, as far as the next riser, and the front hangs .36 down, just short
        // of the step below at .39.
        pen.flat({{left - .06, top - .06, true}, {left + .5, top - .06, true}, {left + .5, top + .07, true},
                     {left + .07, top + .07, true}, {left + .07, top + .36, true}, {left - .06, top + .36, true}},
            tone(red, -.1 * i), thin * 1.3); // the carpet
        pen.line({{left, top}, {left + .4, top}}, thin, tone(red, .6));
        if (i > 0) pen.flat(circle(left - .04, top + .3, .06), gold, thin);
    }
}

/// Walks on its two legs.
void ladder(Pen& pen, Colour colour, double stir)
{
    // Local has to be a named object: its change to the drawing frame lasts as long as it lives,
    // and a nameless one would end on this line.
    const Local whole(pen.c, {.turn = .07 * swing(stir)});
    for (int i = 0; i < 6; ++i) {
        // Rungs shrink from .5 to .375 on either side as the rails lean in. They come first, so
        // the rails cover their ends. Rung 3 hangs crooked.
        const double y = -.24 - .31 * i, half = .5 - .025 * i, tilt = i == 3 ? .08 : 0;
        pen.shape(strip({{-half, y - tilt}, {half, y + tilt}}, .13), i == 3 ? gold : tone(colour, .35), thin * 1.3, slim);
    }
    for (const int side : {-1, 1}) {
        // side * swing is positive for one leg at a time, so one foot lifts while the other
        // stands: at swing .5 the right one rises by .05. The top stays at -2, and the red boot
        // takes the same lift.
        const double lift = std::max(0.0, side * swing(stir)) * .1;
        pen.shape(strip({{side * .54, -lift}, {side * .38, -2}}, .18), colour, thick, slim);
        pen.flat(strip({{side * .54, -lift}, {side * .525, -.14 - lift}}, .2), red, thin);
    }
}

void post(Pen& pen, Colour colour, double stir)
{
    pen.shape({{-.42, 0, true}, {-.37, -.9}, {-.42, -1.82, true}, {.42, -1.82, true}, {.37, -.9}, {.42, 0, true}}, colour, thick,
        rounded);
    for (const double x : {-.2, .02, .2})
        pen.line({{x, -.1 - x * .4}, {x * .9, -.4}, {x, -.66 + x * .3}}, thin, tone(colour, -.6));
    pen.shape(strip({{-.41, -1.68}, {0, -1.56}, {.41, -1.68}}, .14), red, thin, slim);
    // .16 * 2.65 = .424, so the flat top meets the edges of the post at .42.
    pen.flat(oval(0, -1.82, .16 * 2.65, .16), tone(colour, .7), thick);
    pen.line({{-.16, -1.81}, {0, -1.88}, {.18, -1.82}, {.02, -1.76}, {-.08, -1.81}}, thin, tone(colour, -.3));
    // The loose rope end bends from above: two points stay, the third takes half of swung, the
    // last takes it whole along with the knot. The three turns are drawn later and cover its
    // start.
    const double swung = .1 * swing(stir);
    pen.shape(strip({{.3, -1.1}, {.52, -.9}, {.56 + swung * .5, -.6}, {.54 + swung, -.3}}, .13), cream, thick, slim);
    pen.flat(circle(.54 + swung, -.3, .1), cream, thick);
    for (int i = 0; i < 3; ++i)
        pen.shape(strip({{-.44, -1.36 + i * .16}, {0, -1.27 + i * .16}, {.44, -1.36 + i * .16}}, .15), cream, thin * 1.3, slim);
    for (const Knot at : {Knot{-.3, -.12}, {-.12, -.07}, {-.26, -.32}}) pen.flat(circle(at.x, at.y, .08), hot(colour, .75), thin);
}

void signpost(Pen& pen, Colour colour, double stir)
{
    pen.shape(strip({{0, 0}, {.02, -1.92}}, .22), wood, thick, slim);
    pen.flat(circle(.02, -1.93, .13), gold, thick);
    for (int i = 0; i < 3; ++i) {
        // The second board points left. side multiplies the points and the turn alike, so the
        // slope is mirrored with the shape.
        const double side = i == 1 ? -1 : 1, reach = 1.02 - .12 * i;
        // This Local ends with each pass, so the shifts and turns of the boards do not add up.
        const Local board(pen.c, {.y = -1.6 + .42 * i, .turn = side * (-.09 + .05 * swing(stir - i * .3))});
        pen.shape({{-side * .36, -.18, true}, {side * reach * .72, -.18, true}, {side * reach, 0, true},
                      {side * reach * .72, .18, true}, {-side * .36, .18, true}},
            i == 1 ? blend(colour, cream, .75) : tone(colour, -.2 * i), thick, slim);
        for (int word = 0; word < 3; ++word) {
            // Measured in the board's own frame. The last word ends at .36 + .17 = .53, just
            // before the shortest board begins to taper at .78 * .72 = .56.
            const double x = side * (-.2 + .28 * word);
            pen.line({{x, .02}, {x + side * .07, -.05}, {x + side * .17, .03}}, thick, i == 1 ? tone(colour, -.5) : cream);
        }
    }
    for (const double x : {-.24, -.1, .1, .26})
        pen.flat(lock(x * .6, .02, x * 1.5 + .03 * swing(stir - x), -.3 + std::abs(x) * .4, .13), green, thin);
}

void plank(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .1});
    // bend moves the middle and leaves both ends, so the splinters and the steel dots at the foot
    // have fixed places, while grain, knot and bent nail have to add it.
    const double bend = .07 * swing(stir);
    Outline board = strip({{0, 0}, {bend, -.6}, {bend, -1.2}, {0, -1.8}}, .62);
    // Position 4 is the number of points in the spine above: it counts on strip giving one whole
    // side first, foot to top, so that the splinters fall between the two sides. If the spine gets
    // more points, the 4 has to follow.
    board.insert(board.begin() + 4, {{-.2, -2, true}, {-.08, -1.66, true}, {.06, -1.92, true}, {.16, -1.7, true}}); // broken off
    pen.shape(board, colour, thick, {.1, -.05, -.5, .5});
    for (const double x : {-.17, .16})
        pen.line({{x, -.12}, {x + bend, -.5}, {x * .7 + bend, -1}, {x, -1.56}}, thin, tone(colour, -.55));
    pen.flat(oval(bend, -.84, .1 * .7, .1), tone(colour, -.5), thin);
    for (const Knot at : {Knot{-.16, -.2}, {.16, -.2}}) pen.flat(circle(at.x, at.y, .055), steel, thin);
    pen.flat(strip({{.3 + bend, -1.3}, {.52 + bend, -1.36}}, .06), steel, thin * 1.3);
    pen.flat(strip({{.5 + bend, -1.46}, {.54 + bend, -1.26}}, .07), steel, thin * 1.3);
}
}

std::vector<Thing> buildings()
{
    // An entry holds the name, the painter and the name of a movement; roof leaves the remaining
    // values to their defaults. The painters sit in an unnamed namespace, so a new one can be
    // reached from other files only through a line here.
    return {
        {"house", house, "falls", Thing::Upright, 1.3},
        {"roof", roof, "falls"},
        {"wall", wall, "popsUp", Thing::Upright, 1.3},
        {"bridge", bridge, "popsUp", Thing::Upright, 1.3},
        {"stairs", stairs, "popsUp", Thing::Upright, 1.3},
        {"ladder", ladder, "marches", Thing::Upright, 1.5},
        {"post", post, "popsUp", Thing::Upright, 1.2},
        {"signpost", signpost, "popsUp", Thing::Upright, 1.2},
        {"plank", plank, "hails", Thing::Tumbles, 1.3},
    };
}
}
