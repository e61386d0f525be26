/*
 * Builds the movie in which fighters and a map are chosen, and the ground shown while the fight
 * loads. Everything goes into one MovieBuilder, where pictures and clips are known by name: a
 * picture is drawn under a name, then placed by that name in a clip, which may in turn be placed
 * in a larger one. Children added later lie above earlier ones, so the order of the calls on a
 * clip is its depth. Names must agree between the place that draws and the place that uses them.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Backdrop.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
/// The select screen. Its first child lies below the big faces; grid, cursors and map choice come above everything.
void stage(MovieBuilder& movie)
{
    drawBackdrop(movie, "select_ground", hue(0x53459a), hue(0x241a44));
    // A quarter of a pixel a unit makes 100 by 100 pixels, which is enough for a light without
    // edges.
    for (int number : {1, 2})
        movie.picture(
            "glow" + std::to_string(number), {-200, -200, 400, 400}, .25, [&](cairo_t* c) { light(c, 0, 0, 200, side(number)); });
    movie.picture("great.bell", {-110, -32, 220, 240}, 1, [](cairo_t* c) {
        cairo_push_group(c);
        bell(c, 0, 0, 2, white);
        cairo_pop_group_to_source(c);
        cairo_paint_with_alpha(c, .1);
    });
    movie.picture("header", {-2, -2, 420, 84}, 1.5, [](cairo_t* c) {
        polygon(c, {{-2, -2}, {418, -2}, {392, 62}, {-2, 66}}, night);
        polygon(c, {{-2, 66}, {392, 62}, {390.4, 66}, {-2, 70}}, gold);
        // The English line starts 18 units after the Chinese one ends: 26 + width + 18.
        const double width = text(c, 26, 46, "备战", {.size = 40, .rim = 0, .spacing = 4});
        text(c, 44 + width, 45, "PREPARE FOR BATTLE", {.size = 27, .font = capitals, .colour = gold, .rim = 0, .spacing = 2});
    });
    movie.picture("grid.ground", {0, 380, 16, 222}, 1, [](cairo_t* c) {
        box(c, {0, 390, 16, 212}, night, .84);
        box(c, {0, 387, 16, 3}, gold);
    });

    // All that belongs behind the big faces is gathered in this one clip, because only the first
    // child of stg_select lies below them. New scenery goes in here, not into stg_select.
    auto& ground = movie.clip("stg_select_ground");
    ground.clip("select_ground");
    ground.picture("glow1").at({.x = 140, .y = 240, .scaleX = 1.9, .scaleY = 1.7, .alpha = .42}).blend("add");
    ground.picture("glow2").at({.x = 660, .y = 240, .scaleX = 1.9, .scaleY = 1.7, .alpha = .42}).blend("add");
    ground.picture("great.bell").at({.x = 400, .y = 70, .scaleX = 1.7, .scaleY = 1.7});
    // The strip looks the same at every x, so it can be stretched: 16 * 60 = 960 units, from -60
    // to 900, which also covers screens wider than 800.
    ground.picture("grid.ground").at({.x = -60, .scaleX = 60});
    auto& screen = movie.clip("stg_select");
    screen.clip("stg_select_ground");
    screen.picture("header");
}

/// The ground on which both fighters are shown while the fight loads.
void versus(MovieBuilder& movie)
{
    movie.picture("versus", {0, 0, 800, 600}, .5, [](cairo_t* c) {
        for (int number : {1, 2}) {
            // A cairo clip can only shrink. Without this save and the restore below, the second
            // half would be cut by the first one's outline as well, and nothing of it would be
            // seen.
            cairo_save(c);
            if (number == 1)
                outline(c, {{0, 0}, {470, 0}, {330, 600}, {0, 600}});
            else
                outline(c, {{470, 0}, {800, 0}, {800, 600}, {330, 600}});
            cairo_clip(c);
            const Colour own = side(number);
            fade(c, {0, 0, 800, 600}, {{blend(own, night, .38)}, {blend(own, night, .8)}});
            light(c, number == 1 ? 200 : 610, 270, 300, own, .4);
            cairo_restore(c);
        }
    });
    // Runs from 70 right of its origin at the top to 70 left of it at the bottom. Placed at x =
    // 400 it lies on the seam of the two halves, from (470, 0) to (330, 600).
    movie.picture("divide", {-90, 0, 180, 600}, 1, [](cairo_t* c) {
        // From wide to narrow: each colour leaves an edge of the one before it on both sides.
        for (auto [half, colour] : {std::pair{13., night}, {7., gold}, {2.2, white}})
            polygon(c, {{70 - half, 0}, {70 + half, 0}, {-70 + half, 600}, {-70 - half, 600}}, colour);
    });
    movie.picture("stripe", {-4, 0, 262, 600}, .5, [](cairo_t* c) { polygon(c, leaning({0, 0, 44, 600}), white, .055); });
    auto& drift = movie.clip("versus_stripes", 90);
    // The stripes stand 88 apart, and 90 frames have 89 steps between them. Each step is 88 / 90
    // units, so when the clip starts over, a stripe appears just one step further, at the place
    // where its right neighbour began, and no jump is seen.
    for (double x = -300; x < 800; x += 88) drift.picture("stripe").at(x, 0).key(90, {.x = x + 88 * 89 / 90.});
    auto& ground = movie.clip("select_bg_mc");
    ground.picture("versus");
    ground.clip("versus_stripes");
    ground.picture("divide").at(400, 0);
}

void faces(MovieBuilder& movie)
{
    const Rect face{0, 0, 238, 238};
    movie.picture("face.ground", {-16, -16, 272, 276}, 1.25, [&](cairo_t* c) {
        plate(c, {{-10, -10}, {248, -10}, {248, 248}, {-10, 248}}, gold, 4);
        box(c, {-5, -5, 248, 248}, paper);
        box(c, face, hue(0x2c2148));
    });
    movie.picture("face.corner", {-16, -16, 60, 60}, 1.25, [](cairo_t* c) {
        plate(c, {{-12, -12}, {34, -12}, {-12, 34}}, night, 0);
        plate(c, {{-7, -7}, {20, -7}, {-7, 20}}, gold, 0);
    });
    movie.picture("face.name", {0, 150, 16, 88}, 1, [](cairo_t* c) {
        fade(c, {0, 150, 16, 88}, {{night, 0}, {night, .7}, {night, .9}});
    }); // below the name
    auto& big = movie.clip("select_fighter");
    // The order matters: what is put into the container covers the ground, while the shade for the
    // name and the two corners stay above it.
    big.picture("face.ground").at(223, 231);
    big.container("ct").at(223, 231);
    big.picture("face.name").at({.x = 223, .y = 231, .scaleX = 238 / 16.});
    big.picture("face.corner").at(223, 231);
    // The same corner turned over both ways; 461 and 469 are 223 and 231 plus the 238 of the face.
    big.picture("face.corner").at({.x = 461, .y = 469, .scaleX = -1, .scaleY = -1});

    // Half of 238 to the left, so that the card's origin is in the middle of its upper edge.
    movie.clip("ctmc").container("ct").at(-119, 0);
    auto& card = movie.clip("selected_fighter_mc"); // a team's column of them
    card.picture("face.ground").at(-119, 0);
    card.clip("ctmc", "ct");

    movie.picture("cell", {-2, -2, 54, 54}, [](cairo_t* c) {
        box(c, {-1, -1, 52, 52}, ink);
        box(c, {0, 0, 50, 50}, hue(0xa89fb8));
        box(c, {2, 2, 46, 46}, hue(0x2c2148));
    });
    auto& cell = movie.clip("slt_item_mc");
    cell.picture("cell");
    cell.container("ct").at(2, 2);
}

/// A side's cursor round a cell. Picking a fighter makes it flash and jump; after that it stands as before.
void cursor(MovieBuilder& movie)
{
    for (int number : {1, 2})
        movie.picture("cursor" + std::to_string(number), {-36, -48, 72, 84}, [&](cairo_t* c) {
            for (auto [colour, width] : {std::pair{night, 8.}, {side(number), 4.6}, {paper, 1.4}}) {
                cairo_rectangle(c, -27, -27, 54, 54);
                cairo_set_source_rgb(c, colour.red, colour.green, colour.blue);
                cairo_set_line_width(c, width);
                cairo_stroke(c);
            }
            // The tag of side 1 stands on the left and that of side 2 on the right, so both can be
            // read if the two cursors share a cell.
            const double left = number == 1 ? -30 : 1;
            plate(c, leaning({left, -42, 26, 16}, .2), side(number), 2.2);
            text(c, left + 14.5, -28.6, std::to_string(number) + "P", {.size = 17, .font = capitals, .align = .5, .rim = 1.6});
        });
    movie.picture("cursor.flash", {-60, -60, 120, 120}, .5, [](cairo_t* c) { light(c, 0, 0, 60, hue(0xfff0c0)); });
    // One frame for each side, with a stop on both: the frame says whose cursor it is, and it does
    // not change by itself.
    movie.clip("cursor_sides", 2).stop(1).stop(2).film({"cursor1", "cursor2"});

    // Frames 1 to 36 go round as the idle pulse; 37 to 56 play once and stop. Both parts end at
    // size 1, so neither the loop nor the end of the flash shows a jump.
    auto& cursor = movie.clip("select_item_mc", 56).label("idle", 1).go(36, "idle").label("select", 37).stop(56);
    // The cursor is drawn round its origin, and (25, 25) is the middle of a cell 50 wide, so it
    // grows evenly to all sides.
    const auto around = [](double size) { return Place{.x = 25, .y = 25, .scaleX = size, .scaleY = size}; };
    cursor.clip("cursor_sides", "mc")
        .at(around(1))
        .key(18, around(1.07), Curve::InOut)
        .key(36, around(1), Curve::InOut)
        .key(37, around(.8))
        .key(42, around(1.5), Curve::Out)
        .key(50, around(.94), Curve::In)
        .key(56, around(1), Curve::Out);
    // Fully faded on frame 50, its last, so nothing is seen to vanish.
    cursor.picture("cursor.flash", 37, 50)
        .at(around(.4))
        .blend("add")
        .key(42, around(1.6), Curve::Out)
        .key(50, {.x = 25, .y = 25, .scaleX = 2, .scaleY = 2, .alpha = 0});
}

void maps(MovieBuilder& movie)
{
    movie.picture("map.frame", {0, 0, 474, 264}, 1, [](cairo_t* c) {
        box(c, {0, 0, 474, 264}, night);
        box(c, {4, 4, 466, 256}, gold);
        box(c, {9, 9, 456, 246}, paper);
        box(c, {12, 12, 450, 240}, hue(0x2c2148));
    });
    movie.picture("map.title", {0, -50, 474, 56}, 1.25, [](cairo_t* c) {
        plate(c, {{84, -46}, {390, -46}, {374, 2}, {100, 2}}, night, 3, gold);
        const double width = text(c, 146, -12, "选择场景", {.size = 28, .rim = 0, .spacing = 3});
        text(c, 156 + width, -13, "STAGE", {.size = 24, .font = capitals, .colour = gold, .rim = 0, .spacing = 2});
    });
    movie.picture("map.arrow", {-34, -34, 70, 68}, [](cairo_t* c) {
        plate(c, {{-24, 0}, {6, -26}, {18, -26}, {2, 0}, {18, 26}, {6, 26}}, gold, 3.6);
    });
    // The arrow is drawn pointing left. For way = 1 it is mirrored, and the sign must be in every
    // key or it would turn over on the way. Each arrow moves 9 units outwards and back.
    for (int way : {-1, 1}) {
        auto& arrow = movie.clip(way < 0 ? "map_previous" : "map_next", 24);
        arrow.picture("map.arrow")
            .at({.scaleX = -1. * way})
            .key(12, {.x = 9. * way, .scaleX = -1. * way}, Curve::InOut)
            .key(24, {.scaleX = -1. * way}, Curve::InOut);
    }
    movie.picture("map.band", {0, -32, 16, 272}, 1, [](cairo_t* c) {
        fade(c, {0, -27, 16, 264}, {{dusk}, {violet}});
        box(c, {0, -30, 16, 3}, gold);
    });
    auto& choice = movie.clip("select_map_mc");
    choice.picture("map.band").at({.x = -223, .scaleX = 60}); // hides the faces that stay behind the map
    choice.picture("map.title");
    choice.picture("map.frame").called("bg");
    // 14 less those 2 is 12, the left edge of the dark field of 450 by 240 inside the frame.
    choice.container("ct").at(14, 12); // the program moves it 2 to the left
    choice.clip("map_previous").at(-42, 132);
    choice.clip("map_next").at(516, 132);

    movie.picture("map.plate", {0, -10, 320, 42}, [](cairo_t* c) {
        plate(c, leaning({4, -5, 304, 28}, .3), hue(0x2c2148), 2.6, gold);
    });
    movie.picture("map.cord", {-2, 0, 4, 8}, 1, [](cairo_t* c) {
        box(c, {-2, 0, 4, 8}, night);
        box(c, {-1, 0, 2, 8}, gold);
    });
    auto& name = movie.clip("select_map_txt_mc");
    // Eight units stretched 8 times make 64, from -64 down to 0; the plate begins at -5 and is
    // added later, so it covers the lower ends.
    for (double x : {60., 252.}) name.picture("map.cord").at({.x = x, .y = -64, .scaleY = 8});      // it hangs from the frame
    name.picture("map.plate");
}
}

void drawSelect(MovieBuilder& movie)
{
    stage(movie);
    versus(movie);
    faces(movie);
    cursor(movie);
    maps(movie);
}
