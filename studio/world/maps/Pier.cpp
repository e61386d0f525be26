/*
 * Builds the pier at dusk from back to front: sky, sun, clouds, a sea with glitter and passing
 * boats, birds, then the bell gates, rails and planks, and an audience with mooring posts in
 * front. Pictures that are placed or moved are defined by name first. The horizon ties the sea to
 * its glitter, the sun and the glitter share an x, and the gates and their bells come from two
 * separate loops that must keep the same start, step and end.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// A pier at dusk, where bells call the tide.
void pier(MapMaker& map)
{
    const Colour night = rgb("#2d3a78"), rose = rgb("#d9678a"), gold = rgb("#ffc48a"), glare = rgb("#fff0c0");
    const Colour sea = rgb("#4a5a96"), wood = rgb("#a06a48"), brass = rgb("#e0b45a"), shade = rgb("#2a1c36");
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 400}, {{night}, {blend(night, rose, .55)}, {rose}, {gold}});
        box(c, {0, 400, 800, 200}, gold);
    }, 1);
    map.thing("sun", {-120, -120, 240, 240}, [=](cairo_t* c) { sun(c, 0, 0, 46, glare); }, 1.2);
    map.put(MapMaker::Far, "sun", {.x = width / 2 + 70, .y = 364});     // over its glitter

    // the sea, with boats that pass
    const double horizon = 396;
    addClouds(map, blend(rose, gold, .45), .85, {{.1, 170, 1}, {.42, 240, .8}, {.7, 130, 1.2}, {.9, 270, .7}});
    map.paint(MapMaker::Far, {0, horizon, width, 240}, [=](cairo_t* c) {
        fade(c, {0, horizon, width, 240}, {{blend(gold, rose, .4)}, {sea}, {tone(sea, -.5)}});
        for (int i = 0; i < 70; ++i) {
            // The power gathers the streaks near the horizon, and those further down are drawn
            // thicker, about 1.3 at the top and 3.9 at the bottom, which gives the water its
            // depth.
            const double y = horizon + 3 + std::pow(scatter(i), 1.6) * 130, x = scatter(i, 3) * width,
                         length = 14 + 50 * scatter(i, 2);
            box(c, {x, y, length, 1.2 + (y - horizon) * .02}, blend(sea, gold, .55), .6);
        }
    }, 1);
    map.film("glitter", {-110, 0, 220, 130}, 6, 7, [=](cairo_t* c, double phase) {
        for (int i = 0; i < 26; ++i) {
            // Despite its name, half is the whole width of the band at this height: x runs only
            // from -half / 2 to half / 2. shown rises from 0 to 1 and back, and its wrap falls
            // where it is zero, so the loop is smooth.
            const double y = 2 + std::pow(scatter(i, 4), 1.5) * 124, half = 40 + y * .45,
                         shown = std::sin(M_PI * std::fmod(phase + scatter(i, 5), 1));
            const double x = (scatter(i, 6) - .5) * half, length = (10 + 26 * scatter(i, 7)) * shown;
            box(c, {x - length / 2, y, length, 1.4 + y * .02}, glare, .85 * shown);
        }
    }, 1);
    // The same x as the sun, so the glitter lies right under it; move both or neither.
    map.put(MapMaker::Far, "glitter", {.x = width / 2 + 70, .y = horizon});
    map.thing("boat", {-60, -112, 130, 130}, [=](cairo_t* c) {
        polygon(c, {{-46, -2}, {-36, 14}, {34, 14}, {52, -6}, {10, 4}}, tone(sea, -.7));
        polygon(c, {{0, 0}, {0, -100}, {48, -16}}, rgb("#f6dcc6"));
        polygon(c, {{-5, 0}, {-5, -84}, {-34, -10}}, rgb("#e0a08a"));
    }, 1);
    // The smaller a boat, the closer it sails to the horizon at 396: .55 at 399, .8 at 402 and 1
    // at 408. Only size and y are needed inside the lambda; start is handed to move directly.
    for (const auto& [start, size, y] : {std::array{.15, .8, 402.}, {.6, .55, 399.}, {.85, 1., 408.}})
        map.move(MapMaker::Far, "boat", 4800, [=, size = size, y = y](double way) {
            // 24 whole swings of up to 3 degrees to a crossing, so the boat is level at both ends.
            const double rocked = 3 * std::sin(way * 2 * M_PI * 24);
            // Starts 130 left of the map and ends 130 right of it. The picture reaches from -60 to
            // 70, so even the largest boat is wholly out of sight when it begins again.
            return Place{.x = way * (width + 260) - 130, .y = y, .scaleX = size, .scaleY = size, .rotation = rocked};
        }, 120, start);
    addBirds(map, rgb("#fff4e6"), 18, 260, {0, .035, .5});

    // the gates of the tide bells
    map.thing("bell", {-32, -4, 64, 62}, [=](cairo_t* c) {
        box(c, {-1, -2, 2, 10}, tone(wood, -.8));
        bell(c, 0, 6, 44, brass);
    }, 2.5);
    map.paint(MapMaker::Ground, {0, 366, width, edge - 366}, [=](cairo_t* c) {
        // x is the middle of a gate. The posts are 9 wide and placed by their left edge, hence -62
        // and 54 for a pair that stands almost evenly about x.
        for (double x = 80; x < width; x += 260) {
            post(c, x - 62, 380, 9, edge, tone(wood, -.2));
            post(c, x + 54, 380, 9, edge, tone(wood, -.2));
            box(c, {x - 76, 373, 154, 10}, wood);
            box(c, {x - 76, 373, 154, 2.5}, tone(wood, .5));
            box(c, {x - 76, 383, 154, 2}, tone(wood, -.7));
            // side mirrors the brace, so one set of points serves both corners between post and
            // beam.
            for (const double side : {-1.0, 1.0})
                polygon(
                    c, {{x + side * 58, 400}, {x + side * 40, 383}, {x + side * 34, 383}, {x + side * 58, 408}}, tone(wood, -.4));
        }
        for (double x = 0; x < width; x += 65) {
            post(c, x, 510, 5, edge, tone(wood, -.25));
            // The rope's outline runs along its upper edge and back along the lower. It ends at x
            // + 67, which is x + 2 of the next post, so the lengths join; in the middle it sags
            // from 516 to 525.
            fill(c,
                {{x + 2, 516, true}, {x + 34, 525}, {x + 67, 516, true}, {x + 67, 518, true}, {x + 34, 527.5},
                    {x + 2, 518, true}},
                rgb("#f0dcb8"));
        }
        for (const auto& [x, height] : {std::array{190., 26.}, {213., 21.}, {735., 26.}, {1010., 24.}})
            barrel(c, x, edge + 2, height, rgb("#b87848"));
        for (const auto& [x, size] : {std::array{470., 24.}, {492., 16.}, {942., 22.}})
            crate(c, x, edge + 2, size, rgb("#c89058"));
    });
    int number = 0;
    // Walks the gates again with the loop values used to paint them. The bells hang at 384, just
    // under the beam that ends at 383. Their numbers go up by 14 from 130 and their offsets by .3,
    // so neighbours do not swing in step.
    for (double x = 80; x < width; x += 260, ++number)
        map.sway(MapMaker::Ground, "bell", {.x = x, .y = 384}, 7, 130 + 14 * number, number * .3);
    map.paint(MapMaker::Ground, {0, edge - 4, width, 80},
        [=](cairo_t* c) { ground(c, width, edge, wood, 34, Floor::Planks, tone(wood, .4)); });

    // those who watch from the boats below, and the mooring posts between them
    addAudience(map, shade, 3);
    map.paint(MapMaker::Near, {0, 566, width, 40}, [=](cairo_t* c) {
        for (double x = 60; x < width; x += 270) {
            box(c, {x - 8, 576, 16, 40}, tone(shade, -.3));
            // Drawn after its post, the cap overlaps the top by 3 and juts out 3 on both sides.
            box(c, {x - 11, 573, 22, 6}, tone(shade, .6));
        }
    });
}
