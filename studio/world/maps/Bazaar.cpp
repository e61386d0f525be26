/*
 * Builds a night market map by handing the map maker painted areas, named sprites and the motions
 * that place them. Calls go from the sky through the far town to the street, and within the street
 * from the houses to sellers, stalls and buyers, so the depth of the scene follows their order. A
 * sprite is defined under a name first and then placed by that name, often several times. Houses,
 * stalls, people and lantern strings share a spacing of 174, so a change to it has to be made in
 * all of them.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// A night market that never goes to sleep.
void bazaar(MapMaker& map)
{
    const Colour night = rgb("#151638"), plum = rgb("#4a2f66"), glow = rgb("#a8506a"), lamp = rgb("#ffb04a");
    const Colour wall = rgb("#6a4660"), tiles = rgb("#3d5a78"), coral = rgb("#ff6a50"),
                 cloths[]{rgb("#c0443c"), rgb("#2f8a80"), rgb("#cc8434"), rgb("#6464b8")};
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{night}, {plum}, {glow}});
        stars(c, 110);
        sun(c, 620, 110, 34, rgb("#f6ecd0"), 3.4);
    }, 1);

    // fireworks and sky lanterns over the old town
    for (int kind = 0; kind < 3; ++kind)
        map.film("firework" + std::to_string(kind), {-80, -80, 160, 160}, 18, 3, [=](cairo_t* c, double phase) {
            // Indexed by `kind`, so the loop outside must not go beyond these three.
            const Colour colours[]{coral, rgb("#7ae0d0"), rgb("#ffd060")};
            // The last tenth of the film is left dark.
            if (phase > .9) return;
            for (int i = 0; i < 22; ++i) {
                // The cube makes the sparks shoot out and then hang: at phase .5 they have gone
                // 50.75 of 58 and dropped 5.5. Reach and drop together stay under 80, the lower
                // border of the sprite.
                const double angle = i * 2 * M_PI / 22, reach = 58 * (1 - std::pow(1 - phase, 3)) * (i % 2 ? 1 : .68),
                             drop = 22 * phase * phase;
                const double x = std::cos(angle), y = std::sin(angle);
                fill(c, lock(x * reach, y * reach + drop, x * reach * .72, y * reach * .72 + drop * .6, 3.4 * (1 - phase)),
                    hot(colours[kind], .3), 1 - phase);
            }
            light(c, 0, 0, 60, colours[kind], .5 * (1 - phase * 2));
        }, .6);
    struct Firework {
        double x, y;
        int kind, turn;
    };
    // The 54 frames equal the film's 18 times 3, so a turn is as long as one run of the firework.
    constexpr int turns = 9, frames = 54;                       // each shows in one of nine turns
    // The first element names its type so that the bare braces after it can be deduced. x and y
    // are captured by name because C++17 did not let a lambda capture structured bindings
    // directly.
    for (const auto& [x, y, kind, turn] : {Firework{260, 190, 0, 0}, {820, 150, 1, 3}, {560, 230, 2, 5}, {1010, 240, 0, 7}})
        map.move(MapMaker::Far, "firework" + std::to_string(kind), turns * frames, [=, x = x, y = y](double way) {
            return Place{.x = x, .y = y, .alpha = way < 1. / turns ? 1. : 0.};
        }, turns * 6, double(turn) / turns);
    // The houses stand between two ridges, and the haze goes over all of them to push the town
    // back.
    map.paint(MapMaker::Far, {0, 230, width, 420}, [=](cairo_t* c) {
        ridge(c, width, {.y = 400, .height = 130, .step = 90, .seed = 3}, blend(night, plum, .6));
        for (int i = 0; i < 9; ++i)
            house(c, 70 + i * 135, 500,
                {120, 130 + 70 * scatter(i, 4), blend(wall, plum, .6), blend(tiles, plum, .5), tone(lamp, -.25), 2 + i % 2, i});
        ridge(c, width, {.y = 508, .height = 26, .step = 70, .seed = 9}, blend(plum, wall, .4));          // the houses' foot
        haze(c, width, 490, 130, glow, .55);
    }, 1);
    map.thing("skylantern", {-26, -30, 52, 60}, [=](cairo_t* c) {
        light(c, 0, 0, 26, lamp, .7);
        fill(c, {{-6, -9}, {6, -9}, {7, 4}, {4, 8, true}, {-4, 8, true}, {-7, 4}}, hot(lamp, .2));
        fill(c, {{-3, -2}, {3, -2}, {3.4, 6}, {-3.4, 6}}, hot(lamp, .7));
    }, 1.4);
    // Each lantern climbs from y = 430 to -30, where even the largest, at scale .7, ends above y =
    // 0. It fades in over the first eighth, so its return to the start is not seen. The starts are
    // spread by ninths; i / 9.0 has to stay a floating-point division.
    for (int i = 0; i < 9; ++i)
        map.move(MapMaker::Far, "skylantern", 2600, [=](double way) {
            return Place{.x = 80 + i * 125 + 26 * std::sin(way * 9 + i),
                .y = 430 - way * 460,
                .scaleX = .5 + .1 * (i % 3),
                .scaleY = .5 + .1 * (i % 3),
                .alpha = std::min(1.0, way * 8)};
        }, 36, i / 9.0);

    // the street with its stalls
    map.paint(MapMaker::Ground, {0, 352, width, edge - 352}, [=](cairo_t* c) {
        for (int i = 0; i < 7; ++i) house(c, 84 + i * 174, edge, {126, 112, tone(wall, -.1), tiles, tone(lamp, -.15), 1, i + 3});
        fade(c, {0, 440, width, edge - 440}, {{plum, 0}, {plum, .5}});
        for (int i = 0; i < 6; ++i) {
            // Stalls stand midway between houses: 84 + 174 / 2 = 171.
            const double x = 171 + i * 174;
            light(c, x, 494, 60, lamp, .55);
            // The offsets differ because a post is 3 wide: the pair covers -33 to -30 and 30 to
            // 33.
            for (const double side : {-33.0, 30.0}) post(c, x + side, 470, 3, edge, tone(wall, -.3));
        }
    });
    std::vector<double> sellers, buyers;
    for (int i = 0; i < 6; ++i) sellers.insert(sellers.end(), {155. + i * 174, 188. + i * 174});
    for (int i = 0; i < 7; ++i)
        buyers.insert(buyers.end(), {66. + i * 174 + 20 * scatter(i, 8), 98. + i * 174 + 12 * scatter(i, 9)});
    // Sellers are added before the stalls and buyers after, which puts the counters between them.
    addWatchers(map, MapMaker::Ground, sellers, edge - 1, -.3, 2);
    map.paint(MapMaker::Ground, {0, 458, width, edge - 458}, [=](cairo_t* c) {
        for (int i = 0; i < 6; ++i) {
            const double x = 171 + i * 174;
            // Eight strips of 9.5 make an awning 76 wide, a little more than the counter's 72.
            // Every other strip takes the stall's own cloth, which repeats after four stalls.
            for (int k = 0; k < 8; ++k) {
                const double left = x - 38 + k * 9.5;
                polygon(c, {{left, 462}, {left + 9.5, 462}, {left + 9, 477}, {left + 4, 481}, {left - 1, 477}},
                    k % 2 ? cloths[i % 4] : rgb("#e8d4b8"));
            }
            box(c, {x - 34, 514, 68, edge - 514}, tone(wall, -.35));
            box(c, {x - 36, 511, 72, 4}, rgb("#b07a5a"));
            const Colour goods[]{rgb("#f0a840"), rgb("#d8504a"), rgb("#9ac04a"), rgb("#f0dc8a")};
            // Adding the stall's number shifts the colours, so neighbouring counters do not start
            // with the same goods.
            for (int k = 0; k < 8; ++k) disc(c, x - 29 + k * 8.4, 508, 3.6, goods[(k + i) % 4]);
        }
    });
    addWatchers(map, MapMaker::Ground, buyers, edge + 1, -.22, 5);

    // strings of lanterns from house to house
    const auto sag = [](double x) { return 398 + 14 * std::abs(std::sin(x * .0181)); };
    // sag() serves the string here and the lamps below, which keeps them attached to it. Its bows
    // are about 174 long, and its values, 398 to 412, fit the painted strip from 392 to 418.
    map.paint(MapMaker::Ground, {0, 392, width, 26}, [=](cairo_t* c) {
        Outline string;
        for (double x = 0; x <= width; x += 20) string.push_back({x, sag(x)});
        Pen(c).line(string, 1.2, rgb("#1c1428"));
    });
    map.thing("lamp", {-28, -16, 56, 56}, [=](cairo_t* c) { lantern(c, 0, 0, 6.5, lamp, 5); });
    map.thing("redlamp", {-24, -13, 48, 48}, [=](cairo_t* c) { lantern(c, 0, 0, 5.5, coral, 5); });
    int number = 0;
    // Every third lantern is red, starting with the first. Changing the period and the offset from
    // one to the next keeps the row from swinging in step.
    for (double x = 30; x < width - 28; x += 31, ++number)
        map.sway(
            MapMaker::Ground, number % 3 ? "lamp" : "redlamp", {.x = x, .y = sag(x)}, 5, 84 + 6 * (number % 5), number * .13);

    map.paint(MapMaker::Ground, {0, edge - 4, width, 80},
        [=](cairo_t* c) { ground(c, width, edge, rgb("#7a5a70"), 40, Floor::Planks, rgb("#a8848c")); });
    map.thing("lamppost", {-62, -116, 124, 120}, [=](cairo_t* c) {
        const Colour dark = rgb("#241a34");
        box(c, {-4, -94, 8, 96}, dark);
        box(c, {1, -94, 3, 96}, tone(dark, .9));
        box(c, {-30, -98, 60, 6}, dark);
        for (const double side : {-24.0, 24.0}) lantern(c, side, -92, 9, rgb("#ff8a48"), 5);
    });
    // The two posts mirror each other about x = 600; they are fixed numbers and do not follow
    // map.width.
    for (const double x : {62., 1138.}) map.put(MapMaker::Ground, "lamppost", {.x = x, .y = edge + 4});
    addAudience(map, rgb("#241a34"), 7);
    map.thing("great", {-100, 0, 200, 190}, [=](cairo_t* c) { lantern(c, 0, 0, 24, rgb("#ff7a40"), 90); });
    for (const double x : {40., 1160.}) map.sway(MapMaker::Front, "great", {.x = x, .y = -60}, 3, 190, x);
}
