/*
 * Builds tea fields in spring, from misty hills through six terraces to a fenced path with plum
 * trees, and petals in the air over it. The terraces hang on one function, step, which gives the
 * height of each edge at any x; field, rim and bushes ask it, so they bend together. Within a
 * drawing function, order alone decides what hides what, so nearer things have to be drawn later.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// Tea fields in spring, when the plum trees lose their petals.
void terraces(MapMaker& map)
{
    const Colour blue = rgb("#6cb4d0"), pale = rgb("#f0ead0"), leaf = rgb("#639a54"), mist = rgb("#e2ecdc"),
                 petal = rgb("#ffc8d8");
    const Colour straw = rgb("#b08a60"), stone = rgb("#9a9488");
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{blue}, {pale}, {pale}});
        sun(c, 200, 140, 40, rgb("#fff6d8"), 2.2);
    }, 1);
    addClouds(map, rgb("#fbfaf4"), .9, {{.05, 210, 1}, {.35, 250, .7}, {.62, 190, 1.1}, {.85, 280, .6}});
    map.paint(MapMaker::Far, {0, 190, width, 460}, [=](cairo_t* c) {
        // Each ridge gets its own haze before the next is drawn, so the furthest lies under three
        // veils and the nearest under one.
        for (int i = 0; i < 3; ++i) {
            ridge(c, width, {400. + i * 46, 200. - i * 50, 150. - i * 20, i + 2, true, blend(mist, rgb("#8fc0a0"), .4 + .15 * i)},
                  blend(mist, rgb("#5f9a8c"), .35 + .2 * i));
            haze(c, width, 430 + i * 40, 80, mist, .7);
        }
    }, 1);
    addBirds(map, rgb("#fffaf0"), 20, 290, {0, .03, .06, .55});

    // the terraces, each in front of the one above
    const auto step = [=](int i, double x) { return 420 + i * 19 + 9 * std::sin(x * .008 + i * 1.7); };
    // Terraces lie 19 apart and their waves are shifted by 1.7 radians, so two neighbouring waves
    // differ by at most 18 * sin(.85), about 13.5. At least 5.5 is left and the edges do not
    // cross; with waves higher than about 12.6 instead of 9 they would.
    map.paint(MapMaker::Ground, {0, 390, width, edge - 390}, [=](cairo_t* c) {
        for (int i = 0; i < 6; ++i) {
            const Colour green = tone(leaf, .36 - .15 * i);
            // The house comes after three terraces and before the fourth, whose edge runs at about
            // 471 here, so the field hides the foot of the wall at 480.
            if (i == 3) house(c, 850, 480, {92, 60, rgb("#f0e4c8"), rgb("#9a5a48")});
            Outline field{{-80, 660, true}}, rim;
            for (double x = -60; x < width + 80; x += 40) field.push_back({x, step(i, x)});
            field.push_back({width + 80, 660, true});
            fill(c, field, green);
            for (double x = -60; x < width + 80; x += 40) rim.push_back({x, step(i, x) + 1.5});
            Pen(c).line(rim, 2.4, tone(green, .22));
            for (int k = 0; k < int(width / 14) + 1; ++k) {
                const double x = k * 14 + i * 5;
                // A bush is the upper half of a disc, cut off by the clip at the height of its
                // centre: where step is 420, the part from 425.5 to 430.5 shows. A clip can only
                // shrink, so without the restore the next bush would be cut away.
                cairo_save(c);
                cairo_rectangle(c, x - 6, 0, 12, step(i, x) + 10.5);
                cairo_clip(c);
                disc(c, x, step(i, x) + 10.5, 5, tone(green, -.35));
                cairo_restore(c);
            }
        }
        fill(c, {{758, 487, true}, {774, 483}, {806, 483}, {822, 487, true}, {806, 491}, {774, 491}}, rgb("#9ad0d8"));  // a pond
    });
    map.thing("wheel", {-24, -24, 48, 48}, [=](cairo_t* c) {
        cairo_arc(c, 0, 0, 17, 0, 2 * M_PI);
        cairo_set_line_width(c, 2.6);
        cairo_set_source_rgb(c, .44, .34, .28);
        cairo_stroke(c);
        for (int i = 0; i < 8; ++i) {
            cairo_save(c);
            cairo_rotate(c, i * M_PI / 4);
            box(c, {-1.2, -20, 2.4, 20}, tone(straw, -.3));
            box(c, {-5, -23, 10, 4.5}, tone(straw, i % 2 ? .1 : -.15));
            cairo_restore(c);
        }
        disc(c, 0, 0, 4, tone(straw, -.6));
    });
    // The paddles reach 23 below the hub, to 485, and so dip into the pond, whose surface begins
    // at 483. Move wheel and pond together.
    map.move(MapMaker::Ground, "wheel", 420, [](double t) { return Place{.x = 792, .y = 462, .rotation = 360 * t}; });
    struct Plum {
        double x, height;
        int seed;
    };
    // The seed shapes the tree and also makes its name, so two trees need different seeds. Each is
    // drawn with its foot at the origin, which is then set just below the floor's edge.
    for (const auto& [x, height, seed] : {Plum{212, 130, 4}, {470, 104, 7}, {990, 136, 5}}) {
        const std::string name = "plum" + std::to_string(seed);
        map.thing(name, {-height * .5, -height * 1.2, height, height * 1.22}, [=, height = height, seed = seed](cairo_t* c) {
            tree(c, 0, 0, height, rgb("#f0a4b8"), rgb("#5a3f3a"), seed);
        });
        map.sway(MapMaker::Ground, name, {.x = x, .y = edge + 2}, 1, 230, x);
    }
    map.paint(MapMaker::Ground, {0, 480, width, edge - 480}, [=](cairo_t* c) {
        for (const double x : {330., 690.}) {                       // stone lamps
            box(c, {x - 4, 508, 8, 28}, stone);
            box(c, {x - 9, 496, 18, 13}, tone(stone, .3));
            box(c, {x - 4, 499, 8, 7}, rgb("#ffe8a0"));
            polygon(c, {{x - 15, 497}, {x, 486}, {x + 15, 497}}, tone(stone, -.2));
            box(c, {x - 9, 531, 18, 5}, tone(stone, -.2));
        }
        for (double x = 0; x < width; x += 40) post(c, x, 516, 3, edge, tone(straw, -.1));
        box(c, {0, 520, width, 2.2}, tone(straw, .2));
    });
    addWatchers(map, MapMaker::Ground, {244, 270, 386, 560, 586, 628, 790, 930, 956, 1130}, edge + 1, -.2, 3);
    map.paint(MapMaker::Ground, {0, edge - 12, width, 88}, [=](cairo_t* c) {
        ground(c, width, edge, rgb("#b4a484"), 26, Floor::Planks, rgb("#d0c4a4"));
        grass(c, width, edge + 2, 8, leaf, 200);
    });
    addAudience(map, rgb("#2c3c38"), 11);
    map.thing("branch", {-10, -12, 210, 92}, [=](cairo_t* c) {
        fill(c, {{-10, -4, true}, {60, 8}, {130, 30}, {186, 34, true}, {128, 38}, {56, 18}, {-10, 14, true}}, rgb("#4a3438"));
        // x and y both follow along, so the blossoms keep to the slope of the branch, from 16
        // above to 24 below its line.
        for (int i = 0; i < 46; ++i) {
            const double along = scatter(i, 1), x = 20 + along * 168, y = 8 + along * 26 + (scatter(i, 2) - .4) * 40;
            disc(c, x, y, 4 + 7 * scatter(i, 3), tone(rgb("#f0a4b8"), (scatter(i, 4) - .6) * .6));
        }
    });
    map.sway(MapMaker::Near, "branch", {.x = 0, .y = 372, .scaleX = .7, .scaleY = .7}, 1.5, 210);
    map.sway(MapMaker::Near, "branch", {.x = width, .y = 360, .scaleX = -.7, .scaleY = .7}, 1.5, 240, .4);

    map.thing("petal", {-4, -4, 8, 8}, [=](cairo_t* c) { fill(c, lock(-3, 0, 3, 1, 3.6), petal); }, 2.5);
    // Petals drift 200 to the left on their way down. Their starts are spread over width + 200, so
    // that the right side does not run empty: one that starts at the far end is just at width when
    // it lands.
    for (int i = 0; i < 34; ++i)
        map.move(MapMaker::Air, "petal", 420 + 60 * (i % 5), [=](double way) {
            return Place{.x = scatter(i, 1) * (width + 200) - way * 200,
                .y = 330 + way * 260,
                .rotation = way * 900 + i * 40,
                .alpha = std::min({1.0, way * 8, (1 - way) * 6})};
        }, 16, scatter(i, 2));
}
