/*
 * Builds the snowy pass from back to front: sky, northern lights, hazy peaks, two stone gates with
 * lanterns and flags, watchers, snow-covered ground, an audience and falling flakes. Pictures that
 * move or recur are defined by name before they are placed by that name. The gates are painted
 * from their left post's x, and the lanterns and flags are placed apart from them with absolute
 * numbers, so moving a gate means moving those as well.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// A pass that ice lanterns guard, under northern lights.
void frost(MapMaker& map)
{
    const Colour deepBlue = rgb("#1f3a6e"), pale = rgb("#8fc0dc"), snow = rgb("#dceaf4"), stone = rgb("#6a7f9c"),
                 crystal = rgb("#4fc8e0");
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{deepBlue}, {rgb("#4a7ab0")}, {pale}});
        stars(c, 80, .8);
    }, 1);

    // northern lights that wander behind the peaks
    const Colour lights[]{rgb("#5af0b8"), rgb("#6ab8ff"), rgb("#b088f4")};
    for (int i = 0; i < 3; ++i) {
        const std::string name = "light" + std::to_string(i);
        map.film(name, {-420, -150, 840, 230}, 12, 7, [=](cairo_t* c, double phase) {
            // The curtain is made of 200 upright strips, 4 wide, with a height and strength of
            // their own.
            for (double x = -400; x < 400; x += 4) {
                // The two waves travel in opposite directions, so the curtain changes its shape
                // instead of merely sliding. The phase is multiplied by whole turns here and in
                // the strength below, which lets the last frame run into the first.
                const double wave =
                    34 * std::sin(x * .011 + i * 1.4 + 2 * M_PI * phase) + 12 * std::sin(x * .03 - 2 * M_PI * phase);
                // Flickers between .08 and .4, then fades towards the sides: full strength up to
                // 240 from the middle, half at 320 and none at 400, so the film shows no hard
                // edge.
                const double strength =
                    (.24 + .16 * std::sin(x * .05 + i + 4 * M_PI * phase)) * std::min(1.0, (400 - std::abs(x)) / 160);
                // The gradient spans the strip's 134 exactly and peaks at .8 of it, so the light
                // trails off far upwards and ends quickly below.
                cairo_pattern_t* ray = cairo_pattern_create_linear(0, wave - 110, 0, wave + 24);
                cairo_pattern_add_color_stop_rgba(ray, 0, lights[i].red, lights[i].green, lights[i].blue, 0);
                cairo_pattern_add_color_stop_rgba(ray, .8, lights[i].red, lights[i].green, lights[i].blue, strength);
                cairo_pattern_add_color_stop_rgba(ray, 1, lights[i].red, lights[i].green, lights[i].blue, 0);
                cairo_rectangle(c, x, wave - 110, 4, 134);
                cairo_set_source(c, ray);
                cairo_fill(c);
                // cairo_set_source holds its own reference, so ours is given back here; left out,
                // a pattern would leak for every strip drawn.
                cairo_pattern_destroy(ray);
            }
        }, .25);
        // The centres lie 270 apart, but a curtain is 1092 wide after the stretch, so the three
        // overlap and their colours add up.
        map.put(MapMaker::Far, name, {.x = 330. + i * 270, .y = 210. + i * 26, .scaleX = 1.3}).blend = "add";
    }
    map.paint(MapMaker::Far, {0, 230, width, 420}, [=](cairo_t* c) {
        // Back to front: a haze veils the ridge drawn before it, while the next ridge and the
        // pines stay clear in front.
        ridge(c, width, {470, 220, 120, 4, true, rgb("#c8dfee")}, rgb("#6f97c4"));
        haze(c, width, 470, 130, pale, .7);
        ridge(c, width, {500, 120, 80, 9, true, rgb("#a8c8de")}, rgb("#4f7aa8"));
        haze(c, width, 500, 90, pale, .7);
        for (int i = 0; i < 26; ++i) pine(c, 20 + i * 46, 520, 60 + 34 * scatter(i, 4), rgb("#3f6a80"), blend(snow, pale, .3));
    }, 1);

    // the gates with their lanterns of ice
    map.paint(MapMaker::Ground, {0, 362, width, edge - 362}, [=](cairo_t* c) {
        // The pines stand clear of the gates, which take up 350 to 518 and 830 to 998.
        for (const auto& [x, height] : {std::array{60., 120.}, {120., 90.}, {250., 104.}, {290., 80.}, {700., 96.}, {760., 124.},
                 {1100., 110.}, {1150., 130.}})
            pine(c, x, edge + 3, height, rgb("#2f5a70"), snow);
        // x is the left edge of the left post. The right post starts at x + 150 and is 18 wide, so
        // the gate's middle is x + 84, and the beam from x - 24 to x + 192 juts out evenly on both
        // sides.
        for (const double x : {350., 830.}) {
            for (const double side : {0., 150.}) {
                post(c, x + side, 392, 18, edge, stone);
                box(c, {x + side - 5, 516, 28, edge - 516}, tone(stone, -.2));
                for (double y = 404; y < 510; y += 15) box(c, {x + side + 2, y, 14, 1.4}, tone(stone, -.6), .6);
            }
            box(c, {x - 24, 384, 216, 12}, tone(stone, .2));
            box(c, {x - 24, 393, 216, 3}, tone(stone, -.5));
            fill(c, {{x - 38, 388, true}, {x - 20, 372}, {x + 84, 366}, {x + 188, 372}, {x + 206, 388, true}, {x + 84, 383}},
                snow);
            // The icicles grow from 396, the beam's underside. Seeding their length with their own
            // position gives the two gates different rows.
            for (double icicle = x - 20; icicle < x + 190; icicle += 8)
                fill(c, lock(icicle, 396, icicle, 402 + 12 * scatter(int(icicle)), 4), snow, .95);
        }
    });
    map.thing("icelamp", {-74, -30, 148, 150}, [=](cairo_t* c) {
        box(c, {-1, 0, 2, 14}, rgb("#3a4a60"));
        light(c, 0, 30, 70, crystal, .9);
        polygon(c, {{0, 12}, {14, 28}, {0, 48}, {-14, 28}}, crystal);
        // Repeats the right half of the crystal in a lighter colour, which makes the edge down its
        // middle.
        polygon(c, {{0, 12}, {14, 28}, {0, 48}}, rgb("#a8f4f8"));
        polygon(c, {{0, 18}, {6, 28}, {0, 34}, {-5, 28}}, white, .8);
    }, 1.6);
    // The middles of the gates, 350 + 84 and 830 + 84, at the height of the beam's underside. The
    // picture's origin is the top of its cord, so it hangs from there.
    for (const double x : {434., 914.}) map.sway(MapMaker::Ground, "icelamp", {.x = x, .y = 396}, 5, 170, x);
    map.film("flag", {-14, -4, 28, 62}, 10, 4,
        [=](cairo_t* c, double phase) { banner(c, 0, 0, 17, 42, rgb("#c84a5a"), phase, snow); });
    // The centre lines of the four posts, 9 right of their left edges: 350 + 9, 350 + 159, and the
    // same for the gate at 830.
    for (const double x : {359., 509., 839., 989.}) map.put(MapMaker::Ground, "flag", {.x = x, .y = 424});
    addWatchers(map, MapMaker::Ground, {176, 204, 410, 456, 574, 602, 634, 872, 950, 1030, 1056}, edge, -.3, 1);
    map.paint(MapMaker::Ground, {0, edge - 16, width, 92}, [=](cairo_t* c) {
        // A drift reaches from x - 4 to x + 70 while the step is 64, so neighbours overlap by 10
        // and the snow has no gaps. The ground is drawn afterwards, over their feet.
        for (double x = 0; x < width; x += 64) {
            const double drift = 5 * scatter(int(x));
            fill(c, {{x - 4, edge + 1, true}, {x + 20, edge - 9 + drift}, {x + 50, edge - 6}, {x + 70, edge + 1, true}}, snow);
        }
        ground(c, width, edge, rgb("#7c9cbe"), 22, Floor::Lines, snow);
    });
    addAudience(map, rgb("#26405e"), 29);

    map.thing("flake", {-3, -3, 6, 6}, [=](cairo_t* c) { disc(c, 0, 0, 2, white, .9); });
    for (int i = 0; i < 56; ++i) {
        const double size = .4 + .7 * scatter(i, 4);
        map.move(MapMaker::Air, "flake", 260 + 70 * (i % 5), [=](double way) {
            // A flake drifts 80 to the left as it falls, so the starting places spread 80 beyond
            // the width; otherwise the right side would thin out. The alpha rises in the first
            // eighth of the way and sinks in the last, for example .4 at way = .05, so the jump
            // from 600 back to 300 is not seen.
            return Place{.x = scatter(i, 1) * (width + 80) - way * 80 + 10 * std::sin(way * 12 + i),
                .y = 300 + way * 300,
                .scaleX = size,
                .scaleY = size,
                .alpha = std::min({1.0, way * 8, (1 - way) * 8})};
        }, 16, scatter(i, 2));
    }
}
