/*
 * Builds an indoor map whose wall is painted with real holes in it, so that the night on the sky
 * layer shows through the arches. The bell, beams, galleries and lamps are then added on the
 * ground layer in front of that wall. Most positions are measured from the middle of the map and
 * mirrored by a side of -1 or 1. Painted boards and the platforms to stand on are given separately
 * and have to agree.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// The loft of the great bell. Indoors nothing stands far off or in front: there is only the room, and the night in its arches.
void belfry(MapMaker& map)
{
    const Colour wall = rgb("#5e5068"), wood = rgb("#6e4a38"), brass = rgb("#c89a44"), flame = rgb("#ffb050");
    const double width = map.width, edge = MapMaker::floorEdge, top = -200, sill = 486, radius = 52;
    const std::vector<double> arches{130, 330, width - 330, width - 130};

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{rgb("#16224e")}, {rgb("#3a5294")}, {rgb("#8aa0cc")}});
        stars(c, 160);
        sun(c, 620, 210, 34, rgb("#f4f4e0"));
        for (int i = 0; i < 5; ++i) cloud(c, 40 + i * 190, 440 + 40 * scatter(i), 280, rgb("#a8b4d8"), i);
        box(c, {0, 439, 800, 161}, rgb("#a8b4d8"));
    }, 1);

    map.paint(MapMaker::Ground, {0, top, width, edge - top}, [=](cairo_t* c) {
        const auto arch = [&](double x, double foot, double rim) {
            // Starting a new sub-path stops cairo from drawing a line from the previous arch to
            // this one.
            cairo_new_sub_path(c);
            // With y pointing down, the arc from pi to 0 runs over the top. `rim` widens the arch
            // on all sides, so one shape serves both opening and border.
            cairo_arc(c, x, foot - 70, radius + rim, M_PI, 0);
            cairo_line_to(c, x + radius + rim, foot + rim);
            cairo_line_to(c, x - radius - rim, foot + rim);
            cairo_close_path(c);
        };
        const auto allArches = [&](double rim) {
            for (const double foot : {sill, sill - 260})
                for (const double x : arches) arch(x, foot, rim);
        };
        cairo_save(c);
        cairo_new_path(c);
        cairo_rectangle(c, -10, top - 10, width + 20, edge - top + 20);
        allArches(0);
        // Under the even-odd rule a point inside both the rectangle and an arch counts as outside,
        // so the arches become holes in the clip. The openings must not overlap, or the shared
        // part would be filled again.
        cairo_set_fill_rule(c, CAIRO_FILL_RULE_EVEN_ODD);
        cairo_clip(c);
        box(c, {0, top, width, edge - top}, tone(wall, -.4));
        // Bricks are 1.4 smaller than their 44 by 18 grid, and the dark wall shows as joints. Odd
        // rows start half a brick to the left, so the loop runs 44 past the width to cover the
        // right end.
        for (int row = 0; top + row * 18 < edge; ++row)
            for (int i = 0; i * 44 < width + 44; ++i)
                box(c, {i * 44. - row % 2 * 22, top + row * 18, 42.6, 16.6}, tone(wall, scatter(i, row) * .3 - .2));
        const Colour rim = tone(wall, .35);
        // The clip still holds the openings free, so filling arches larger by 7 leaves just a
        // border round each.
        allArches(7);
        cairo_set_source_rgb(c, rim.red, rim.green, rim.blue);
        cairo_fill(c);
        fade(c, {0, top, width, 560}, {{tone(wall, -.9), .8}, {tone(wall, -.9), 0}});
        // Clip and fill rule both end here; the shading above needs them, or it would darken the
        // sky as well.
        cairo_restore(c);
    }, 1.25);

    // the bell in its frame, and a gallery on either side
    map.thing("bell", {-80, -4, 160, 170}, [=](cairo_t* c) { bell(c, 0, 0, 140, brass); });
    // The bell hangs at 322, the underside of the beam painted below: 304 + 18.
    map.sway(MapMaker::Ground, "bell", {.x = width / 2, .y = 322}, 5, 200);
    map.paint(MapMaker::Ground, {0, 296, width, edge - 296}, [=](cairo_t* c) {
        for (const double side : {-1.0, 1.0}) {
            const double x = width / 2 + side * 104, gallery = width / 2 + side * 270;
            polygon(c, {{x, 366}, {x, 354}, {x - side * 36, 320}, {x - side * 48, 320}}, tone(wood, -.3));
            post(c, x - 8, 304, 16, edge, wood);
            post(c, gallery - 4, 462, 8, edge, tone(wood, -.2));
            polygon(c, {{gallery - 40, 468}, {gallery + 40, 468}, {gallery, 496}}, tone(wood, -.45));
            box(c, {gallery - 70, 460, 140, 9}, wood);
            box(c, {gallery - 70, 460, 140, 2.5}, tone(wood, .6));
        }
        // The beam comes last to cover the tops of posts and braces.
        box(c, {0, 304, width, 18}, wood);
        box(c, {0, 304, width, 3}, tone(wood, .5));
    });
    // Left edge, height and length repeat those of the gallery boards painted above; move them
    // together.
    for (const double side : {-1.0, 1.0}) map.platform(width / 2 + side * 270 - 70, 460, 140);

    // the lamps' light lies on the wall like paint: it is not added to it
    map.thing("lamp", {-50, -36, 100, 100}, [=](cairo_t* c) {
        light(c, 0, 14, 50, flame, .35);
        lantern(c, 0, 0, 7, flame, 8);
    });
    for (const double side : {-1.0, 1.0})
        for (const double away : {104., 270.})
            map.sway(MapMaker::Ground, "lamp", {.x = width / 2 + side * away, .y = away < 200 ? 440. : 380.}, 4, 130, away / 90);
    // Cords for the two outer lamps, from the beam at 322 to 381, just past the lamps' 380.
    map.paint(MapMaker::Ground, {0, 322, width, 60}, [=](cairo_t* c) {
        for (const double side : {-1.0, 1.0}) box(c, {width / 2 + side * 270 - .6, 322, 1.2, 59}, tone(wood, -.8));
    });

    addWatchers(map, MapMaker::Ground, {96, 158, 312, 346, 664, 690, 842, 900}, edge + 1, -.42, 3);
    map.paint(MapMaker::Ground, {0, edge - 34, width, 110}, [=](cairo_t* c) {
        barrel(c, 52, edge, 28, wood), crate(c, width - 58, edge, 26, wood);
        // Each bell is 4 smaller and placed 4 lower than the one before, so position plus size
        // comes to `edge` for all three.
        for (int i = 0; i < 3; ++i) bell(c, width / 2 - 36 + i * 36, edge - 26 + i * 4, 26 - i * 4, tone(brass, -.3));
        ground(c, width, edge, rgb("#84624a"), 24, Floor::Planks, rgb("#a88460"));
    });
}
