/*
 * Builds a town at sunset by handing MapMaker one drawing function after another, from the sky
 * down to the ground. Still scenery is painted straight onto a layer, while pieces that move or
 * appear more than once are first drawn under a name and then placed by that name. The functions
 * copy the colours and sizes they use, so they do not lean on the locals here. Pieces that must
 * touch are tied only by equal numbers or a shared formula, so move them together.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// Roofs over a town at sunset; the sky train passes behind.
void rooftop(MapMaker& map)
{
    const Colour blue = rgb("#3a4a9a"), peach = rgb("#f4a884"), glare = rgb("#fff4d0"), tower = rgb("#5a5a94"),
                 brick = rgb("#80628a"), coral = rgb("#e8584e");
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{blue}, {rgb("#b8709a")}, {peach}, {glare}});
        sun(c, 250, 330, 52, glare, 4);
    }, 1);
    addClouds(map, rgb("#f8ccb8"), .85, {{.08, 200, 1.1}, {.4, 260, .7}, {.7, 180, .9}});

    // three rows of towers, and the rail
    map.paint(MapMaker::Far, {0, 230, width, 420}, [=](cairo_t* c) {
        // Rows go from back to front. The greatest height shrinks from 290 to 170, and the haze
        // after each row veils it and those behind it, but not the next.
        for (int row = 0; row < 3; ++row) {
            for (int i = 0; i < 19; ++i) {
                const double x = i * 68 - 20 + row * 24, wide = 36 + 26 * scatter(i, row),
                             high = (290 - row * 60) * (.45 + .55 * scatter(i, row + 3));
                const Colour wall = blend(peach, tower, .35 + .27 * row);
                box(c, {x, 560 - high, wide, high + 90}, wall);
                box(c, {x + wide * .74, 560 - high, wide * .26, high + 90}, tone(blend(wall, glare, .3), .1));
                if ((i + row) % 3 == 0) box(c, {x + wide * .4, 530 - high, 3, 30}, wall);
                // Windows keep to .68 of the width, clear of the lit side that begins at .74. A
                // tower 50 wide gets int(4.25) = 4 columns; the last ends at x + 33, before the
                // side at x + 37.
                for (double y = 568 - high; y < 552; y += 16)
                    for (int window = 0; window < int(wide * .68 / 8); ++window)
                        if (scatter(int(y) * 5 + window, i + row) > .55) box(c, {x + 5 + window * 8, y, 4, 7}, glare, .75);
            }
            haze(c, width, 540, 120, peach, .4);
        }
    }, 1);
    map.thing("train", {-4, -4, 360, 40}, [=](cairo_t* c) {
        for (int car = 0; car < 4; ++car) {
            const double x = car * 86;
            fill(c, {{x, 0, true}, {x + 80, 0, true}, {x + (car == 3 ? 94 : 82), 25, true}, {x, 25, true}}, coral);
            for (int window = 0; window < 4; ++window) box(c, {x + 8 + window * 18, 5, 12, 9}, glare);
            box(c, {x, 19, 82, 3}, rgb("#f4e4d0"));
        }
    }, 1.3);
    // The train is 352 long and starts at -420, so its nose is still outside at -68. It reaches
    // width + 100 when t is 1 / 1.7, about .59, and min holds it there, beyond the right border,
    // for the rest of the round.
    map.move(
        MapMaker::Far, "train", 620,
        [=](double t) { return Place{.x = -420 + std::min(1.0, t * 1.7) * (width + 520), .y = 345}; }, 17);
    map.paint(MapMaker::Far, {0, 368, width, 280}, [=](cairo_t* c) {
        for (double x = 40; x < width; x += 180) box(c, {x, 377, 8, 270}, tower);
        box(c, {0, 371, width, 6}, tower);
        box(c, {0, 377, width, 2}, tone(tower, -.5));
    }, .9);

    // the roof next door
    map.paint(MapMaker::Ground, {0, 380, width, edge - 380}, [=](cairo_t* c) {
        for (const double x : {70., 700.}) {
            box(c, {x, 440, 96, edge - 440}, brick);
            box(c, {x + 78, 440, 18, edge - 440}, tone(brick, .35));
            box(c, {x - 5, 435, 106, 7}, tone(brick, .25));
            box(c, {x + 16, 476, 34, edge - 476}, tone(brick, -.6));
            box(c, {x + 20, 480, 26, 18}, rgb("#ffd890"));
            sun(c, x + 33, 468, 3, glare, 9);
        }
        const Colour tank = rgb("#b8745e");
        // Each tank is drawn whole in shade, then its lit part from x + 14 over that. The legs
        // come first, so that the tank hides their tops.
        for (const double x : {240., 980.}) {
            for (const double leg : {2., 44.}) post(c, x + leg, 452, 4, edge, tone(brick, -.5));
            fill(c, {{x - 6, 400, true}, {x + 25, 384}, {x + 56, 400, true}, {x + 56, 456, true}, {x - 6, 456, true}},
                tone(tank, -.3));
            fill(c, {{x + 14, 392, true}, {x + 25, 384}, {x + 56, 400, true}, {x + 56, 456, true}, {x + 14, 456, true}}, tank);
            for (const double band : {416., 440.}) box(c, {x - 8, band, 66, 2.5}, tone(tank, -.8));
        }
        for (const double x : {440., 566.}) post(c, x, 470, 5, edge, tone(brick, -.6));
        post(c, 100, 402, 3, 436, tone(brick, -.6));        // holds a washing line
        box(c, {420, 392, 170, 78}, tone(brick, -.7));
    });
    // The sines make whole turns while phase goes from 0 to 1, so the last picture leads back to
    // the first without a jump.
    map.film("sign", {425, 397, 160, 68}, 12, 7, [=](cairo_t* c, double phase) {            // a bell that rings in lights
        box(c, {425, 397, 160, 68}, rgb("#1f7a7c"));
        const double swing = std::sin(2 * M_PI * phase);
        for (int i = 0; i < 3; ++i) {
            // The rings flash twice in a swing, each .8 radians after the one inside it, and are
            // dark while the sine is negative. At phase .125 they stand at 1, about .7 and 0.
            const double shown = std::max(0.0, std::sin(2 * M_PI * phase * 2 - i * .8));
            for (const double side : {-1.0, 1.0}) {
                cairo_new_path(c);
                cairo_arc(c, 505, 428, 34 + i * 13, side < 0 ? 2.6 : -.55, side < 0 ? 3.7 : .55);
                cairo_set_line_width(c, 4);
                cairo_set_source_rgba(c, .96, .85, .38, shown);
                cairo_stroke(c);
            }
        }
        cairo_save(c);
        // The origin moves to the bell's hanging point before the rotation, which would otherwise
        // swing it about the corner of the map.
        cairo_translate(c, 505, 402);
        cairo_rotate(c, swing * .25);
        bell(c, 0, 2, 46, rgb("#f4d860"));
        cairo_restore(c);
    });
    map.put(MapMaker::Ground, "sign", {});
    map.thing("fan", {-12, -12, 24, 24}, [=](cairo_t* c) {
        for (int i = 0; i < 4; ++i) {
            cairo_save(c);
            cairo_rotate(c, i * M_PI / 2);
            fill(c, lock(0, 0, 0, -11, 7, .2), tone(brick, -.2));
            cairo_restore(c);
        }
        disc(c, 0, 0, 2.4, tone(brick, .5));
    });
    map.paint(MapMaker::Ground, {0, 494, width, edge - 494}, [=](cairo_t* c) {
        for (const double x : {136., 766., 880.}) {
            box(c, {x - 17, 500, 34, edge - 500}, tone(brick, .1));
            disc(c, x, 518, 13, tone(brick, -.7));
        }
    });
    // These three x and the height 518 repeat those of the dark discs above, or the fans would
    // turn beside their housings.
    for (const double x : {136., 766., 880.})
        map.move(MapMaker::Ground, "fan", 40, [=](double t) { return Place{.x = x, .y = 518, .rotation = 360 * t}; });

    // washing lines
    const Colour cloths[]{rgb("#e8e0d0"), coral, rgb("#4a98b0"), rgb("#e0c450")};
    for (int kind = 0; kind < 4; ++kind)
        map.film("cloth" + std::to_string(kind), {-11, -2, 22, 34}, 8, 5, [=](cairo_t* c, double phase) {
            const double blow = std::sin(2 * M_PI * phase + kind);
            fill(c,
                {{-7, 0, true}, {7, 0, true}, {7 + blow * 2, 12}, {6 + blow * 3.6, 22 + kind * 2., true},
                    {-6 + blow * 3, 22 + kind * 2., true}, {-7 + blow * 1.6, 12}},
                cloths[kind]);
            // The shaded strip repeats the left edge of the cloth point for point; change only one
            // and the shade comes loose when the cloth blows.
            fill(c,
                {{-7, 0, true}, {-2, 0, true}, {-1 + blow * 2, 12}, {-1 + blow * 3.2, 22 + kind * 2., true},
                    {-6 + blow * 3, 22 + kind * 2., true}, {-7 + blow * 1.6, 12}},
                tone(cloths[kind], -.3));
        });
    // A parabola: 404 at both ends and lowest in the middle, at 404 + 72 * .25 = 422, which fits
    // the area from 400 to 426 painted for the string.
    const auto sag = [](double from, double to, double x) {
        return 404 + 72 * ((x - from) / (to - from)) * (1 - (x - from) / (to - from));
    };
    for (const auto& [from, to] : {std::pair{100., 420.}, {588., 985.}}) {
        map.paint(MapMaker::Ground, {from, 400, to - from, 26}, [=, from = from, to = to](cairo_t* c) {
            Outline string;
            for (int i = 0; i <= 16; ++i) {
                const double x = std::lerp(from, to, i / 16.);
                string.push_back({x, sag(from, to, x)});
            }
            Pen(c).line(string, 1.2, rgb("#3a2c54"));
        });
        int number = 0;
        // Cloths take their height from sag, so they hang on the string. The first line gets 11,
        // from x 150 to 360, and number * 3 % 4 runs through the kinds 0, 3, 2, 1 and round again.
        for (double x = from + 50; x < to - 50; x += 21, ++number)
            map.put(MapMaker::Ground, "cloth" + std::to_string(number * 3 % 4), {.x = x, .y = sag(from, to, x)});
    }
    addWatchers(map, MapMaker::Ground, {206, 312, 340, 486, 520, 634, 660, 838, 1044, 1074, 1102}, edge + 1, -.28, 2);
    map.paint(MapMaker::Ground, {0, edge - 26, width, 102}, [=](cairo_t* c) {
        for (double x = 0; x < width; x += 13) box(c, {x, edge - 22, 1.6, 22}, tone(brick, -.5));
        box(c, {0, edge - 24, width, 3.4}, tone(brick, .3));
        for (const double x : {366., 392., 1140.}) crate(c, x, edge + 2, 20, rgb("#7a8aa8"));
        ground(c, width, edge, rgb("#947c90"), 24, Floor::Lines, rgb("#ccaaac"));
    });
    addBirds(map, rgb("#f0e4ec"), 16, 300, {0, .018, .036, .054, .47, .49});
    addAudience(map, rgb("#2a2040"), 37);
    map.thing("vent", {-30, -112, 60, 126}, [=](cairo_t* c) {
        const Colour dark = rgb("#2a2040");
        box(c, {-9, -84, 18, 100}, tone(dark, .2));
        box(c, {3, -84, 6, 100}, tone(dark, .9));
        fill(c, {{-9, -84, true}, {-9, -100}, {4, -108}, {24, -106, true}, {24, -86, true}, {12, -86}, {9, -80, true}},
            tone(dark, .4));
        box(c, {22, -109, 5, 26}, tone(dark, 1));
        for (const double ring : {-60., -20.}) box(c, {-11, ring, 22, 4}, tone(dark, -.3));
    });
    map.put(MapMaker::Ground, "vent", {.x = 52, .y = edge - 8});
    // The negative scaleX mirrors the vent, so both mouths face the middle of the map.
    map.put(MapMaker::Ground, "vent", {.x = width - 52, .y = edge - 8, .scaleX = -1});
}
