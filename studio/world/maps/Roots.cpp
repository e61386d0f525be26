/*
 * Builds a forest library: far trees and shafts of light at the back, then four trunks with
 * shelves cut into them, two boughs to stand on, hanging lamps, and a floor with stacks of books.
 * Most shapes get their variety from scatter, called with the loop counters as seeds, and the
 * lamps and their cords rely on getting the same value for the same seeds. What fighters stand on
 * is declared apart from what is painted, so the two have to be kept in line by hand.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// A library that grew: the shelves are roots, and two boughs carry readers and fighters alike.
void roots(MapMaker& map)
{
    const Colour dark = rgb("#1e3a34"), leaf = rgb("#4f8a50"), sunlight = rgb("#f4f0a8"), bark = rgb("#7c5a3e"),
                 lamp = rgb("#ffe07a");
    const Colour backs[]{rgb("#c0584a"), rgb("#4a8a9a"), rgb("#d4a850"), rgb("#8a5a8c"), rgb("#ccc4ac"), rgb("#5e9258")};
    const double width = map.width, edge = MapMaker::floorEdge, top = -200;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{rgb("#a8c888")}, {rgb("#74aa7a")}, {rgb("#44705e")}});
        light(c, 420, 60, 420, sunlight, .35);
    }, .6);
    map.paint(MapMaker::Far, {0, 0, width, 640}, [=](cairo_t* c) {
        for (int i = 0; i < 11; ++i) {
            const double x = 10 + i * 118, half = 17 + 15 * scatter(i, 2);
            fill(c,
                {{x - half * 2, 640, true}, {x - half, 470}, {x - half * .8, 250}, {x - half * .9, -20, true},
                    {x + half * .9, -20, true}, {x + half * .8, 250}, {x + half, 470}, {x + half * 2, 640, true}},
                blend(rgb("#74b072"), dark, .3 + .2 * (i % 2)));
        }
        haze(c, width, 520, 200, rgb("#a8d090"), .55);
    }, .9);
    map.thing("shaft", {-190, -20, 260, 600}, [=](cairo_t* c) {
        // The light fades from .22 at the top to nothing at 560, and the slanted shape ends there
        // too, so no lower edge shows. cairo_set_source takes its own reference to the pattern,
        // and ours is given back once the shape is filled.
        cairo_pattern_t* fading = cairo_pattern_create_linear(0, 0, 0, 560);
        cairo_pattern_add_color_stop_rgba(fading, 0, sunlight.red, sunlight.green, sunlight.blue, .22);
        cairo_pattern_add_color_stop_rgba(fading, 1, sunlight.red, sunlight.green, sunlight.blue, 0);
        cairo_move_to(c, 0, -10);
        cairo_line_to(c, 60, -10);
        cairo_line_to(c, -50, 560);
        cairo_line_to(c, -180, 560);
        cairo_set_source(c, fading);
        cairo_fill(c);
        cairo_pattern_destroy(fading);
    }, .4);
    for (int i = 0; i < 5; ++i) map.glow(MapMaker::Far, "shaft", {.x = 180. + i * 220, .y = 0}, 260 + 40 * i, i * .37);

    // four trunks full of books
    struct Trunk {
        double x, half;
    };
    const std::vector<Trunk> trunks{{120, 62}, {470, 50}, {800, 58}, {1110, 64}};
    map.paint(MapMaker::Ground, {0, top, width, edge - top}, [=](cairo_t* c) {
        for (const auto& [x, half] : trunks) {
            // Fills a trunk from its left edge to a chosen right one, measured in half widths from
            // the middle. The first call, with .9, gives the whole trunk; the second, with -.55,
            // lays a shadow over it that follows the same left edge down to the roots.
            const auto side = [&, x = x, half = half](double right, Colour colour) {
                const auto at = [&](double across, double y, bool sharp = false) { return Knot{x + across * half, y, sharp}; };
                fill(c,
                    {at(-1.75, edge + 4, true), at(-1.05, 492), at(-.86, 380), at(-.9, top - 20, true), at(right, top - 20, true),
                        at(right, 380), at(right + .15, 492), at(right * 1.8 + .1, edge + 4, true)},
                    colour);
            };
            side(.9, bark);
            side(-.55, tone(bark, -.4));
            for (int line = 0; line < 26; ++line) {                 // the bark
                const double from = top + 560 * scatter(line, int(x)), at = x + half * (-.75 + 1.5 * scatter(line, int(x) + 1));
                fill(c, lock(at, from, at + 3, from + 40 + 60 * scatter(line, 2), 4), tone(bark, line % 3 ? -.3 : .2));
            }
            // Shelves are cut after the bark is drawn and so cover its lines. A niche is 25 high
            // and books are 14 to 23, standing on the board at y + 25. A trunk of half width 62
            // gets int(13.5) = 13 books per shelf, about 5.9 apart and 5.2 wide, which leaves a
            // thin gap. The colour index stays within the six backs only while scatter is below 1.
            for (int shelf = 0; shelf < 4; ++shelf) {
                const double y = 388 + shelf * 34;
                box(c, {x - half * .66, y, half * 1.32, 25}, tone(bark, -.75));
                const int count = int(half / 4.6);
                for (int book = 0; book < count; ++book) {
                    const double high = 14 + 9 * scatter(book, shelf + int(x));
                    box(c, {x - half * .62 + book * half * 1.24 / count, y + 25 - high, half * 1.08 / count, high},
                        backs[int(6 * scatter(book, shelf + int(x) + 1))]);
                }
                box(c, {x - half * .74, y + 25, half * 1.48, 3.6}, tone(bark, .35));
            }
        }
    }, 1.1);

    // the boughs
    const auto bough = [=](cairo_t* c, double x, double y, double length) {
        fill(c,
            {{x, y, true}, {x + length, y, true}, {x + length + 16, y + 5}, {x + length - 6, y + 13}, {x + length / 2, y + 10},
                {x + 8, y + 15}, {x - 14, y + 6}},
            tone(bark, -.1));
        fill(c, {{x - 6, y + 1}, {x + length + 6, y + 1}, {x + length, y + 5}, {x, y + 5}}, tone(leaf, .15));
        for (int i = 0; i < length / 6; ++i)
            fill(c, lock(x + i * 6, y + 2, x + i * 6 + 3 * scatter(i), y - 3 - 4 * scatter(i, 2), 3),
                tone(leaf, scatter(i, 3) * .5 - .1));
        for (int i = 0; i < 5; ++i)
            fill(c, lock(x + 14 + i * length / 5, y + 9, x + 18 + i * length / 5, y + 24 + 14 * scatter(i, 5), 3.4, .1),
                tone(leaf, -.3));
    };
    map.paint(MapMaker::Ground, {0, 444, width, 60}, [=](cairo_t* c) {
        bough(c, 190, 460, 224);
        bough(c, 868, 460, 176);
    });
    // The platforms share the height 460 with the flat tops of the painted boughs. Move one
    // without the other and fighters stand in the air or sink into the wood.
    map.platform(206, 460, 198);
    map.platform(862, 460, 188);

    map.thing("lamp", {-24, -8, 48, 48}, [=](cairo_t* c) { lantern(c, 0, 0, 5.5, lamp, 10); });
    for (int i = 0; i < 20; ++i) {
        const double x = 40 + i * 59, y = 378 + 36 * scatter(i, 3);
        map.sway(MapMaker::Ground, "lamp", {.x = x, .y = y}, 2.5, 120 + 8 * (i % 4), scatter(i, 4));
    }
    // The cords repeat the x and y formulas of the lamps, seeds included, so each ends at its own
    // lamp. They start at x 39.2 and are 1.6 wide, which centres the first on its lamp at 40.
    map.paint(MapMaker::Ground, {0, top, width, 620}, [=](cairo_t* c) {
        for (int i = 0; i < 20; ++i) box(c, {39.2 + i * 59, top, 1.6, 378 + 36 * scatter(i, 3) - top}, {.2, .12, .14});
    }, 1.25);
    addWatchers(map, MapMaker::Ground, {246, 272, 352, 560, 588, 664, 690, 930, 1004}, edge + 1, -.34, 7);
    map.paint(MapMaker::Ground, {0, edge - 26, width, 102}, [=](cairo_t* c) {
        for (const double x : {310., 630., 970.}) {
            polygon(c, {{x - 20, edge}, {x - 16, edge - 11}, {x + 20, edge - 11}, {x + 24, edge}}, rgb("#9a6e48"));
            // Each book lies 4 higher, starts 1 further right and is 2 narrower than the one
            // below, so the stack stays centred. Three indices in a row, modulo 6, give three
            // different colours.
            for (int book = 0; book < 3; ++book)
                box(c, {x - 13 + book, edge - 15. - book * 4, 26. - book * 2, 4}, backs[(book + int(x)) % 6]);
        }
        ground(c, width, edge, rgb("#84744f"), 26, Floor::Planks, rgb("#a89a6c"));
        grass(c, width, edge + 3, 10, leaf, 240);
    });
    addAudience(map, rgb("#1a2c28"), 31);

    map.thing("leaf", {-6, -6, 12, 12}, [=](cairo_t* c) { fill(c, lock(-5, 0, 5, 0, 4.4, .1), rgb("#b8d070")); });
    // One sine drives both the sideways swing and the tilt, so a leaf leans as it drifts. It fades
    // in over the first eighth of the way and out over the last sixth: alpha is .4 at way .05 and
    // .3 at .95. It is thus unseen at both ends, where it would otherwise pop in or vanish.
    for (int i = 0; i < 22; ++i)
        map.move(MapMaker::Air, "leaf", 560 + 60 * (i % 4), [=](double way) {
            return Place{.x = scatter(i, 1) * width + 34 * std::sin(way * 11 + i),
                .y = 300 + way * 290,
                .rotation = 70 * std::sin(way * 11 + i),
                .alpha = std::min({1.0, way * 8, (1 - way) * 6})};
        }, 24, scatter(i, 2));
}
