/*
 * Builds the final ring from back to front: sky, light beams and town, a stand with two rows of
 * watchers in the dusk, the long beam with its hundred bells, posts and banners, the ring on the
 * floor, and then audience, drums and falling paper. Named pictures are defined before they are
 * placed. The order of the stand's steps matters, since rail, dusk and front wall each cover part
 * of what came before. The banners' cords and the banners come from two loops that must agree in
 * start, step and end.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// The ring of the hundred bells, high over the town: here every tournament ends.
void ring(MapMaker& map)
{
    const Colour night = rgb("#1c2058"), violet = rgb("#6a4a9a"), dawn = rgb("#e88a6a"), gold = rgb("#ffc93c"),
                 brass = rgb("#e0b04a");
    const Colour wood = rgb("#8a3c3c"), stone = rgb("#8a82a0"), tiles = rgb("#34406e");
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{night}, {violet}, {dawn}, {dawn}});
        stars(c, 90, .8);
    }, 1);

    // the town's towers, and beams that search the sky
    map.thing("beam", {-70, -520, 140, 524}, [=](cairo_t* c) {
        // The light is gone at 500 while the shape goes on to 510, so the beam's upper edge is not
        // seen.
        cairo_pattern_t* fading = cairo_pattern_create_linear(0, 0, 0, -500);
        cairo_pattern_add_color_stop_rgba(fading, 0, 1, .92, .7, .55);
        cairo_pattern_add_color_stop_rgba(fading, 1, 1, .92, .7, 0);
        cairo_move_to(c, -5, 0);
        cairo_line_to(c, -62, -510);
        cairo_line_to(c, 62, -510);
        cairo_line_to(c, 5, 0);
        cairo_set_source(c, fading);
        cairo_fill(c);
        // The context keeps its own reference from cairo_set_source; this gives back the one made
        // above.
        cairo_pattern_destroy(fading);
    }, .5);
    for (int i = 0; i < 4; ++i)
        map.sway(MapMaker::Far, "beam", {.x = 170. + i * 320, .y = 470, .alpha = .7}, 24, 520 + 90 * i, i * .3).blend = "add";
    map.paint(MapMaker::Far, {0, 150, width, 500}, [=](cairo_t* c) {
        ridge(c, width, {.y = 470, .height = 120, .step = 110, .seed = 6}, blend(violet, dawn, .35));
        for (int i = 0; i < 10; ++i) {
            // Taller houses get a greater number further down. The cast cuts off the fraction: a
            // height of 150 gives 2 + 1 = 3, and 280 gives 2 + 3 = 5.
            const double height = 150 + 130 * scatter(i, 2);
            house(c, 60 + i * 132, 520,
                {96, height, blend(rgb("#4a3a6a"), violet, .35), blend(tiles, violet, .3), tone(gold, -.25), 2 + int(height / 90),
                    i});
        }
        ridge(c, width, {.y = 528, .height = 26, .step = 70, .seed = 9}, blend(violet, dawn, .25));       // the houses' foot
        haze(c, width, 510, 170, dawn, .7);
    }, 1);

    // the stand behind the ring
    map.paint(MapMaker::Ground, {0, 434, width, 70}, [=](cairo_t* c) {
        box(c, {0, 484, width, 20}, tone(wood, -.75));
        // Both stops have the same colour and only the alpha rises, from 0 to .8, so the stand's
        // back wall emerges softly from the town.
        fade(c, {0, 438, width, 46}, {{tone(wood, -.8), 0}, {tone(wood, -.8), .8}});
    });
    std::vector<double> upper, lower;
    // The rows use different steps, 27 and 31, so heads do not line up one behind the other. The
    // shift of up to 6 here and 8 below is smaller than the step, which keeps the places in rising
    // order and at least 21 and 23 apart.
    for (double x = 26; x < width - 20; x += 27) upper.push_back(x + 6 * scatter(int(x), 1));
    for (double x = 40; x < width - 20; x += 31) lower.push_back(x + 8 * scatter(int(x), 2));
    addWatchers(map, MapMaker::Ground, upper, 502, -.42, 2);
    // Comes between the two rows: it stands before the upper watchers and behind the lower ones.
    map.paint(MapMaker::Ground, {0, 488, width, 26}, [=](cairo_t* c) {
        box(c, {0, 490, width, 24}, tone(wood, -.5));
        box(c, {0, 489, width, 2.5}, tone(wood, .1));
    });
    addWatchers(map, MapMaker::Ground, lower, 532, -.42, 5);
    map.paint(MapMaker::Ground, {0, 410, width, 104}, [=](cairo_t* c) {                   // the stand lies in the dusk
        fade(c, {0, 410, width, 104}, {{night, 0}, {blend(night, violet, .3), .5}, {blend(night, violet, .3), .5}});
    }, .5);
    // Added after the dusk, which reaches down to 514, so the front wall from 512 on keeps its
    // full colour.
    map.paint(MapMaker::Ground, {0, 512, width, edge - 512}, [=](cairo_t* c) {
        box(c, {0, 514, width, edge - 514}, wood);
        box(c, {0, 512, width, 3}, gold);
        box(c, {0, 531, width, 1.6}, tone(gold, -.4));
        for (double x = 25; x < width; x += 50) polygon(c, {{x - 7, 523}, {x, 517}, {x + 7, 523}, {x, 529}}, tone(gold, -.15));
    });

    // a hundred bells on one long beam
    constexpr int bells = 100, perGroup = 5;
    // Leaves 30 free at both ends of the beam. width is a double, so the division keeps its
    // fraction.
    const double apart = (width - 60) / bells;
    // Bells are drawn in groups of five, so 20 things move instead of 100. bells must be a
    // multiple of perGroup, for the group count is a whole-number division: with 7 to a group, 14
    // groups would show only 98.
    map.thing("bells", {-2, -4, apart * perGroup + 4, 26}, [=](cairo_t* c) {
        for (int i = 0; i < perGroup; ++i) {
            // Half a step in from the group's edge, so the spacing carries on across the border:
            // the last bell sits at 4.5 steps and the next group's first at 5.5.
            const double x = apart * (i + .5);
            box(c, {x - .5, -3, 1, 6}, tone(wood, -.8));
            bell(c, x, 2, 11 + 3 * (i % 2), brass);
        }
    }, 2.5);
    for (int i = 0; i < bells / perGroup; ++i)
        map.move(MapMaker::Ground, "bells", 96, [=](double t) { // a wave runs along the beam
            // A group lags the one before by a tenth of a cycle, so ten groups span one wave and
            // the whole beam shows two. The tilt runs a fifth of a cycle ahead of the lift. t
            // covers one whole turn, so the motion closes on itself.
            return Place{.x = 30 + i * apart * perGroup,
                .y = 408 + 1.6 * std::sin(2 * M_PI * (t - i * .1)),
                .rotation = 1.2 * std::sin(2 * M_PI * (t - i * .1 + .2))};
        });
    // Painted after the bells, so the beam, which reaches down to 407, hides the tops of their
    // cords.
    map.paint(MapMaker::Ground, {0, 366, width, edge - 366}, [=](cairo_t* c) {
        for (double x = 60; x < width; x += 236) {
            post(c, x - 7, 386, 14, edge, wood);
            box(c, {x - 10, 498, 20, 6}, gold);
            box(c, {x - 10, 420, 20, 4}, gold);
        }
        box(c, {0, 396, width, 11}, wood);
        box(c, {0, 396, width, 3}, tone(wood, .6));
        box(c, {0, 405, width, 2}, tone(wood, -.7));
        for (double x = 60; x < width; x += 236) roof(c, x, 398, 60, 24, tiles);
        // 178 is 60 + 118, halfway between two posts. The cords end at 427, right above the
        // banners put at 428.
        for (double x = 178; x < width - 20; x += 236)
            for (const double side : {-12., 11.}) box(c, {x + side, 407, 1.2, 20}, tone(gold, -.4));      // the banners' cords
    });
    int number = 0;
    // The lambda needs its own copy of colour, for the pair it comes from is gone once the loop
    // ends.
    for (const auto& [name, colour] : {std::pair{"redbanner", rgb("#d84a3c")}, {"bluebanner", rgb("#2f86c8")}})
        map.film(name, {-20, -4, 40, 86}, 10, 5,
            [=, colour = colour](cairo_t* c, double phase) { banner(c, 0, 0, 25, 62, colour, phase, gold); });
    // number counts the banners, and its parity makes them alternate, starting with red.
    for (double x = 178; x < width - 20; x += 236, ++number)
        map.put(MapMaker::Ground, number % 2 ? "bluebanner" : "redbanner", {.x = x, .y = 428});

    map.paint(MapMaker::Ground, {0, edge - 4, width, 80}, [=](cairo_t* c) {
        ground(c, width, edge, stone, 26, Floor::Planks, tone(gold, -.15));
        for (const auto& [radius, line] : {std::pair{330., 3.}, {300., 1.4}}) {             // the ring itself
            cairo_save(c);
            // Squeezing the height to .075 lays the circle flat on the floor: a radius of 330
            // gives an ellipse 330 by about 25. The restore comes before the stroke, so the line
            // keeps an even width instead of nearly vanishing at front and back.
            cairo_translate(c, width / 2, 567);
            cairo_scale(c, 1, .075);
            cairo_new_path(c);
            cairo_arc(c, 0, 0, radius, 0, 2 * M_PI);
            cairo_restore(c);
            cairo_set_line_width(c, line);
            cairo_set_source_rgba(c, gold.red, gold.green, gold.blue, .6);
            cairo_stroke(c);
        }
    });
    addAudience(map, rgb("#1e1838"), 23);

    map.thing("drum", {-52, -96, 104, 110}, [=](cairo_t* c) {
        // side mirrors one leg into two. They are drawn first, so the drum's body covers their
        // upper ends.
        for (const double side : {-1.0, 1.0})
            polygon(c, {{side * 20, -30}, {side * 30, -34}, {side * 42, 14}, {side * 32, 14}}, tone(wood, -.75));
        disc(c, 0, -52, 42, tone(wood, -.5));
        disc(c, 0, -52, 36, rgb("#c8b49c"));
        disc(c, 0, -52, 36, night, .25);
        // Sixteen studs, 22.5 degrees apart. Their radius of 39 is midway between the skin's 36
        // and the body's 42, so they sit on the rim.
        for (int i = 0; i < 16; ++i) disc(c, 39 * std::cos(i * M_PI / 8), -52 + 39 * std::sin(i * M_PI / 8), 1.8, gold);
        bell(c, 0, -68, 30, tone(wood, -.2));
    });
    // A drum's picture reaches 52 to either side, so 56 from the edge keeps it whole inside the
    // map.
    for (const double x : {56., width - 56}) map.put(MapMaker::Ground, "drum", {.x = x, .y = edge - 6});

    const Colour papers[]{gold, rgb("#ff6a4d"), rgb("#35a7f0"), rgb("#f8f1e0")};
    for (int kind = 0; kind < 4; ++kind)
        map.thing(
            "paper" + std::to_string(kind), {-3, -3, 6, 6},
            [=](cairo_t* c) {
                box(c, {-2, -1.3, 4, 2.6}, papers[kind]);
            },
            2.5);
    for (int i = 0; i < 32; ++i)
        map.move(MapMaker::Air, "paper" + std::to_string(i % 4), 380 + 50 * (i % 5), [=](double way) {
            // The cosine takes the height through zero and below, so a flat scrap seems to turn
            // over as it falls. Neither this nor the spin comes back to its start at way = 1; the
            // alpha, 0 at both ends, hides the break.
            return Place{.x = scatter(i, 1) * width + 14 * std::sin(way * 20 + i),
                .y = 320 + way * 270,
                .scaleY = std::cos(way * 50 + i),
                .rotation = way * 400 + i * 30,
                .alpha = std::min({1.0, way * 8, (1 - way) * 6})};
        }, 30, scatter(i, 2));
}
