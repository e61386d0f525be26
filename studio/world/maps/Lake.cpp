/*
 * Builds the lake at night from back to front: sky and moon, hills and water with drifting lights
 * and a leaping fish, then reeds, lanterns, watchers and the landing stage, fireflies, and a dark
 * bank in front. Named pictures are defined first and placed afterwards. The moon and its glitter
 * share one x, and the water, the glitter, the floating lights and the fish all take their height
 * from shore, so that value moves them together.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// A landing stage among reeds; on such a night the lake is wider than the sky.
void lake(MapMaker& map)
{
    const Colour night = rgb("#0f1c3c"), water = rgb("#3f7a94"), moon = rgb("#eafce8"), reed = rgb("#2a5f5a"),
                 lamp = rgb("#ffd880");
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 430}, {{night}, {rgb("#1f4468")}, {water}});
        // The fade ends in the water colour at 430 and this box carries it on to the bottom, so no
        // seam shows.
        box(c, {0, 430, 800, 170}, water);
        stars(c, 130);
    }, 1);
    map.thing("moon", {-140, -140, 280, 280}, [=](cairo_t* c) {
        sun(c, 0, 0, 58, moon, 2.4);
        for (const auto& [x, y, radius] : {std::array{-21., -14., 12.}, {18., 19., 16.}, {26., -23., 7.}, {-30., 25., 6.}})
            disc(c, x, y, radius, blend(moon, water, .2));
    }, 1.2);
    map.put(MapMaker::Far, "moon", {.x = width / 2, .y = 298});         // over its glitter
    addClouds(map, blend(water, moon, .2), .55, {{.1, 300, .9}, {.5, 250, .7}, {.8, 330, 1.1}});

    // hills, the shining water, and lights set afloat
    const double shore = 416;
    map.paint(MapMaker::Far, {0, 320, width, 320}, [=](cairo_t* c) {
        // The ridges come before the water because the nearer one has its foot at 422, below the
        // shore at 416; the water covers that foot and draws a level line.
        ridge(c, width, {.y = 412, .height = 80, .step = 80, .seed = 5}, rgb("#1d4058"));
        ridge(c, width, {.y = 422, .height = 42, .step = 46, .seed = 8}, rgb("#17344a"));
        fade(c, {0, shore, width, 224}, {{water}, {rgb("#1c4460")}, {night}});
        for (int i = 0; i < 60; ++i) {
            // The power crowds the streaks towards the far shore, as distance would: a scatter of
            // .25 lands 15 below the start, not 30, and .5 lands 42 below.
            const double y = shore + 4 + std::pow(scatter(i), 1.5) * 120;
            box(c, {scatter(i, 3) * width, y, 8 + 40 * scatter(i, 4), 1.4}, moon, .16);
        }
    }, 1);
    map.film("glitter", {-130, 0, 260, 124}, 6, 8, [=](cairo_t* c, double phase) {
        for (int i = 0; i < 34; ++i) {
            // A glint swells and dies as a half sine of its own shifted phase. fmod wraps where
            // the sine is zero, so nothing jumps: with a shift of .7 and a phase of .8 the rest is
            // .5, and the glint is at its fullest.
            const double y = 1 + std::pow(scatter(i, 4), 1.5) * 120, shown = std::sin(M_PI * std::fmod(phase + scatter(i, 5), 1));
            // The band of light widens towards the viewer, from about 70 at the top to 250 at the
            // bottom. Length and alpha both follow shown, so a glint shrinks as it dims.
            const double x = (scatter(i, 6) - .5) * (70 + y * 1.5), length = (10 + 30 * scatter(i, 7)) * shown;
            box(c, {x - length / 2, y, length, 1.5}, moon, .8 * shown);
        }
    }, 1);
    map.put(MapMaker::Far, "glitter", {.x = width / 2, .y = shore});
    map.thing("afloat", {-24, -26, 48, 46}, [=](cairo_t* c) {
        light(c, 0, -5, 22, lamp, .7);
        fill(c, {{-5, -10}, {5, -10}, {6, 0, true}, {-6, 0, true}}, lamp);
        polygon(c, {{-9, -1}, {9, -1}, {6, 3}, {-6, 3}}, rgb("#7a4a3a"));
        // Two fainter, shorter strokes below the lamp serve as its reflection.
        box(c, {-4, 5, 8, 1.4}, lamp, .5);
        box(c, {-2.5, 9, 5, 1.2}, lamp, .3);
    }, 1.5);
    for (int i = 0; i < 12; ++i) {
        // The size follows from the height on the water, so lamps further down look nearer: 8
        // below the shore gives about .47, 84 below gives about 1.15.
        const double y = shore + 8 + 76 * scatter(i, 2), size = .4 + .8 * (y - shore) / 90;
        map.move(MapMaker::Far, "afloat", 4200, [=](double way) {
            // The way runs from 30 left of the map to 30 right of it. The picture reaches 24 to
            // either side, at most about 28 when scaled, so a lamp is out of sight when it starts
            // over, and the break in its bobbing does not show.
            return Place{.x = way * (width + 60) - 30, .y = y + 1.5 * std::sin(way * 160), .scaleX = size, .scaleY = size};
        }, 120, scatter(i, 1));
    }

    // a fish that leaps now and then: frames 2 to 30 are the leap, the others still water
    const auto leap = [=](cairo_t* c, double phase) {
        // The leap takes the first half of the phase. Both ends return early, so the water is
        // empty at rest and through the whole second half.
        const double way = phase * 2;
        if (way == 0 || way >= 1) return;
        // A parabola over 46 units: halfway, at x = 23, the fish is 35 above the water. The turn
        // below goes from -1.1 to 1.1 radians, so it rises nose up and falls nose down.
        const double x = 46 * way, y = -70 * way * (1 - way) * 2;
        cairo_save(c);
        cairo_translate(c, x, y);
        cairo_rotate(c, (way - .5) * 2.2);
        fill(c, {{-9, 0, true}, {0, -3.4}, {9, 0, true}, {0, 3}}, rgb("#b8dce0"));
        polygon(c, {{-7, 0}, {-14, -4}, {-12, 0}, {-14, 4}}, rgb("#88b4c0"));
        cairo_restore(c);
        // One ring where the fish leaves and one where it lands. The first shows in the first
        // third of the leap, the second in the last third, where age counts down towards the
        // landing; 1 - age turns that round, so both rings are given a value that grows with time.
        for (const double splash : {0., 46.})
            if (const double age = std::abs(way - (splash ? 1 : 0)) * 3; age < 1) {
                cairo_save(c);
                cairo_translate(c, splash, 2);
                ring(c, 13, moon, splash ? 1 - age : age, .25);
                cairo_restore(c);
            }
    };
    // Must stay a reference: the script and labels below are set on the thing the film call
    // returned, and on a copy they would be lost.
    MapMaker::Thing& fish = map.film("fish", {-18, -48, 84, 56}, 30, 2, leap, 1.2);
    fish.script = "M220";
    fish.labels = {{"ks", 2}, {"js", 31}};
    map.put(MapMaker::Far, "fish", {.x = width / 2 - 320, .y = shore + 40});

    // reeds that bend together in the wind
    for (int kind = 0; kind < 4; ++kind)
        map.thing("reeds" + std::to_string(kind), {-34, -112, 74, 116}, [=](cairo_t* c) {
            for (int i = 0; i < 9; ++i) {
                // Gives the 36 blades of the four kinds a seed each, so no kind repeats another:
                // blade 3 of kind 2 has seed 21.
                const int own = kind * 9 + i;
                const double x = (i - 4) * 6 + 4 * scatter(own, 6), height = 34 + 62 * scatter(own, 7),
                             tip = x + 10 * (scatter(own, 8) - .3);
                // Blades 0, 4 and 8 bear a head. Their stalk is 15 longer and the head ends 9
                // above height, so a tip of 6 stands out over it. The tallest comes to 34 + 62 +
                // 15 = 111, just inside the picture's 112.
                const bool blooms = i % 4 == 0;
                fill(c, lock(x, 3, tip, -height - (blooms ? 15 : 0), 3, blooms ? 0 : .05),
                    tone(reed, scatter(own, 9) * .8 - .35));
                if (blooms)
                    fill(c,
                        {{tip, -height - 9}, {tip + 2.2, -height - 6}, {tip + 2.2, -height + 3}, {tip, -height + 5},
                            {tip - 2.2, -height + 3}, {tip - 2.2, -height - 6}},
                        rgb("#8a5a40"));
            }
        });
    // The offset grows by .06 from clump to clump, so the bending passes along the shore instead
    // of striking all reeds at once.
    for (int i = 0; i < 19; ++i)
        map.sway(
            MapMaker::Ground, "reeds" + std::to_string(i % 4), {.x = 42 + i * 56.2, .y = edge}, 2.2, 150 + 9 * (i % 3), -i * .06);
    map.paint(MapMaker::Ground, {0, 430, width, edge - 430}, [=](cairo_t* c) {
        for (const double x : {180., 550., 920.}) {
            post(c, x - 2, 440, 4, edge, rgb("#5a4a4a"));
            box(c, {x - 2, 440, 20, 3}, rgb("#5a4a4a"));
        }
    });
    map.thing("lantern", {-28, -17, 56, 56}, [=](cairo_t* c) { lantern(c, 0, 0, 6.5, lamp, 4); });
    // The same three x as the posts above. An arm runs from x - 2 to x + 18 and its underside is
    // at 443, so the lantern hangs near its end.
    for (const double x : {180., 550., 920.}) map.sway(MapMaker::Ground, "lantern", {.x = x + 15, .y = 443}, 6, 110, x);
    addWatchers(map, MapMaker::Ground, {212, 238, 500, 596, 622, 884, 968}, edge + 1, -.5, 6);
    map.paint(MapMaker::Ground, {0, edge - 12, width, 88}, [=](cairo_t* c) {
        ground(c, width, edge, rgb("#4c6a74"), 30, Floor::Planks, rgb("#7a9c9e"));
        grass(c, width, edge + 3, 8, rgb("#3a786a"), 200);
    });

    map.thing("firefly", {-9, -9, 18, 18}, [=](cairo_t* c) {
        light(c, 0, 0, 9, rgb("#c8ff7a"), 1);
        disc(c, 0, 0, 1.1, rgb("#f4ffd0"));
    });
    for (int i = 0; i < 26; ++i)
        map.move(MapMaker::Ground, "firefly", 520 + 40 * (i % 5), [=](double t) {
            // t enters each sine as a whole number of turns, so the path closes and the firefly
            // never jumps. own shifts the flies against one another; the alpha stays between .25
            // and 1, so none goes out entirely.
            const double turn = 2 * M_PI * t, own = scatter(i, 3) * 6;
            return Place{.x = 50 + scatter(i, 1) * (width - 100) + 24 * std::sin(turn + own) + 8 * std::sin(3 * turn),
                .y = 400 + 120 * scatter(i, 2) + 14 * std::cos(2 * turn + own),
                .alpha = .25 + .75 * std::abs(std::sin(turn * 3 + own))};
        }, 24).blend = "add";

    // the near bank
    map.thing("bank", {-60, -46, 120, 60}, [=](cairo_t* c) {
        for (int i = 0; i < 24; ++i) {
            const double x = (i - 12) * 4.6, height = 14 + 26 * scatter(i, 1);
            fill(c, lock(x, 12, x + 12 * (scatter(i, 2) - .4), -height, 5, .08), tone(rgb("#0e2030"), scatter(i, 3) * .4));
        }
    }, 1.6);
    // The clumps stand 91 apart and are about 106 wide at the roots, so they overlap into one
    // unbroken bank.
    for (int i = 0; i < 12; ++i) map.sway(MapMaker::Near, "bank", {.x = 50. + i * 91, .y = 606}, 2.5, 140 + 11 * (i % 3), i * .2);
}
