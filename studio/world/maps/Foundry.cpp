/*
 * Builds the foundry's scenery from back to front: a sky and melting hall, a workshop floor with
 * two walkways, an audience, and sparks in the air. Still scenery goes in through paint; things
 * that move or recur are first defined under a name with thing or film and then placed by that
 * name with put, sway, glow or move, so both spellings must agree. The crucible positions, the
 * girder's height and the floor edge are used by several drawings, which line up only while they
 * share these values.
 */
#include "studio/world/Maps.h"
#include <cmath>

/// Where glass bells are poured; two walkways hang over the floor.
void foundry(MapMaker& map)
{
    const Colour dark = rgb("#1d1a2a"), smoke = rgb("#4a3240"), hotGlass = rgb("#ff8a30"), steel = rgb("#5f6a86"),
                 brick = rgb("#6a4a48");
    const Colour glass[]{rgb("#5ae0cc"), rgb("#f0608a"), rgb("#ffd04a"), rgb("#7a9aff"), rgb("#c08aff")};
    const double width = map.width, edge = MapMaker::floorEdge;

    map.paint(MapMaker::Sky, {0, 0, 800, 600}, [=](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{dark}, {rgb("#33243a")}, {rgb("#a8442c")}});
        for (const double x : {140., 420., 700.}) light(c, x, 460, 300, hotGlass, .5);
    }, 1);

    // the melting hall: crucibles that pour, wheels that turn
    const std::array crucibles{230., 600., 970.};
    map.paint(MapMaker::Far, {0, 0, width, 640}, [=](cairo_t* c) {
        // The crossbeams start 30 left of their pillar and are 150 long, while the pillars stand
        // 140 apart, so one reaches 10 past the start of the next. i % 3 puts them at 220, 280 and
        // 340 in turn.
        for (int i = 0; i < 9; ++i) {
            const double x = 30 + i * 140;
            box(c, {x, 0, 30, 640}, blend(dark, smoke, .7));
            box(c, {x, 0, 8, 640}, blend(smoke, hotGlass, .3));
            box(c, {x - 30, 220. + 60 * (i % 3), 150, 14}, blend(dark, smoke, .9));
        }
        // The two bars, 5 wide at -61 and 56, hang evenly on both sides of the crucible's rim of
        // 60. They end at 330, 8 below the 322 at which the crucibles are put, so no gap opens
        // between bar and pot.
        for (const double x : crucibles)
            for (const double side : {-61., 56.}) box(c, {x + side, 0, 5, 330}, blend(smoke, steel, .35));
    }, 1);
    map.thing("gear", {-62, -62, 124, 124}, [=](cairo_t* c) {
        const Colour iron = blend(smoke, steel, .35);
        // Twelve turns of 30 degrees bring the teeth round the wheel. A tooth's root lies 48 from
        // the centre, inside the disc of 50 drawn next, so no seam shows.
        for (int i = 0; i < 12; ++i) {
            cairo_save(c);
            cairo_rotate(c, i * M_PI / 6);
            polygon(c, {{-9, -48}, {-6, -60}, {6, -60}, {9, -48}}, iron);
            cairo_restore(c);
        }
        disc(c, 0, 0, 50, iron);
        // Covers all but the outer 12 of the iron disc and so leaves a rim. The spokes must come
        // later, or this disc would hide them.
        disc(c, 0, 0, 38, tone(iron, -.5));
        // Three bars make six spokes, since a bar runs right through the centre. They reach out to
        // 42, past the dark disc's 38, and so join the rim.
        for (int i = 0; i < 3; ++i) {
            cairo_save(c);
            cairo_rotate(c, i * M_PI / 3);
            box(c, {-6, -42, 12, 84}, iron);
            cairo_restore(c);
        }
        disc(c, 0, 0, 13, tone(iron, .4));
    }, 1);
    struct Gear {
        double x, y, size, turns;
    };
    // The list takes its type from the first entry, which is why only that one names Gear. The
    // lambda copies the four values, so it can outlive the loop's list.
    for (const auto& [x, y, size, turns] : {Gear{410, 250, 1, 1}, {502, 300, .7, -1.43}, {800, 210, 1.2, -1}, {1090, 280, .8, 1}})
        map.move(MapMaker::Far, "gear", 2100, [=, x = x, y = y, size = size, turns = turns](double t) {
            // Comes to 360 * t times a whole number, so a gear stands at t = 1 just as it did at t
            // = 0. A turns of 1 gives 7 rounds and -1.43 gives -10; with sizes 1 and .7, both rims
            // of the first pair run at the same speed, in opposite directions.
            return Place{.x = x, .y = y, .scaleX = size, .scaleY = size, .rotation = 360 * t * std::round(turns * 7) / 7 * 7};
        }, 84);
    map.thing("crucible", {-130, -130, 260, 300}, [=](cairo_t* c) {
        fill(c, {{-60, 0, true}, {-70, 100}, {-36, 168, true}, {36, 168, true}, {70, 100}, {60, 0, true}}, rgb("#3a3044"));
        // The right side in warmer light. It reuses the outline's points on that side, so a change
        // to the pot's shape has to be made in both lists.
        fill(c, {{20, 0, true}, {30, 100}, {12, 168, true}, {36, 168, true}, {70, 100}, {60, 0, true}}, rgb("#5a3c44"));
        cairo_save(c);
        // Flattened to a fifth, the circle of 60 becomes an ellipse of 60 by 12, the pot's mouth
        // seen from a low angle. The restore has to come before the glow, or that would be
        // flattened too.
        cairo_scale(c, 1, .2);
        disc(c, 0, 0, 60, hotGlass);
        disc(c, 0, 0, 42, hot(hotGlass, .5));
        cairo_restore(c);
        light(c, 0, -8, 120, hotGlass, .8);
    }, 1);
    map.film("pour", {-30, -30, 60, 280}, 6, 3, [=](cairo_t* c, double phase) {
        // Eight glows 30 apart with a radius of 28 overlap and read as one column of light.
        for (int i = 0; i < 8; ++i) light(c, 0, i * 30 + 10, 28, hotGlass, .5);
        Outline stream;
        // The outline goes down the right edge and back up the left, which closes it without
        // crossing. The edges ripple at different rates, 1.7 and 1.3, so the stream's width of 10
        // swells and thins; a full phase shifts both by one whole wave, so the film loops without
        // a jump.
        for (int i = 0; i <= 12; ++i) stream.push_back({5 + 1.6 * std::sin(i * 1.7 - phase * 2 * M_PI), i * 20.});
        for (int i = 12; i >= 0; --i) stream.push_back({-5 + 1.6 * std::sin(i * 1.3 - phase * 2 * M_PI), i * 20.});
        fill(c, stream, hot(hotGlass, .45));
    }, 1);
    for (const double x : crucibles) {
        map.put(MapMaker::Far, "crucible", {.x = x, .y = 322});
        map.put(MapMaker::Far, "pour", {.x = x + 54, .y = 322, .scaleY = 1.2});       // over its brim
    }
    map.paint(MapMaker::Far, {0, 320, width, 340}, [=](cairo_t* c) { haze(c, width, 520, 200, rgb("#b04828"), .6); }, .5);

    // the workshop floor, under a girder that bears all that hangs
    constexpr double girder = 290;
    map.thing("fire", {-130, -130, 260, 260}, [=](cairo_t* c) { light(c, 0, 0, 128, hotGlass, .8); }, .5);
    map.paint(MapMaker::Ground, {0, girder, width, edge - girder}, [=](cairo_t* c) {
        for (double x = 40; x < width; x += 230) {
            post(c, x, 300, 13, edge, tone(steel, -.2));
            for (double y = 310; y < 530; y += 20) disc(c, x + 6.5, y, 1.6, tone(steel, -.8));
        }
        for (const double x : {170., 630., 1090.}) {
            post(c, x - 8, 300, 16, 466, tone(brick, .2));
            for (const double y : {330., 378., 426.}) box(c, {x - 10, y, 20, 4}, tone(brick, -.4));
            // Draws a pointed arch about x: its feet stand on the floor edge and its shoulders lie
            // half of half below the top. With 52 and 454 the shoulders come to 480.
            const auto arch = [&](double half, double top, Colour colour) {
                fill(c,
                    {{x - half, edge, true}, {x - half, top + half * .5}, {x, top}, {x + half, top + half * .5},
                        {x + half, edge, true}},
                    colour);
            };
            // From the largest to the smallest, since each smaller arch is painted over the last
            // and leaves only a band of it showing.
            arch(52, 454, brick);
            arch(38, 470, tone(brick, -.6));
            arch(33, 477, rgb("#ffb040"));
            arch(20, 496, rgb("#fff0a0"));
        }
        box(c, {0, 396, width, 6}, tone(steel, -.3));
        box(c, {0, 396, width, 1.6}, tone(steel, .4));
        box(c, {0, girder, width, 14}, tone(steel, -.2));
        box(c, {0, girder, width, 2}, tone(steel, .4));
        box(c, {0, girder + 12, width, 2}, tone(steel, -.6));
        for (double x = 10; x < width; x += 23) disc(c, x, girder + 7, 1.6, tone(steel, -.8));
    });
    for (const double x : {170., 630., 1068.}) map.glow(MapMaker::Ground, "fire", {.x = x, .y = 506}, 50 + int(x) % 17, x);
    addWatchers(map, MapMaker::Ground, {60, 92, 262, 470, 500, 716, 744, 900, 990, 1016, 1172}, edge + 1, -.34, 4);
    for (int kind = 0; kind < 5; ++kind)
        map.thing("glass" + std::to_string(kind), {-7, 0, 14, 40}, [=](cairo_t* c) {
            const Colour colour = glass[kind];
            // Lengths run 17, 21, 25, 29, 33. The longest ends at 5 + 33 = 38, inside the
            // picture's height of 40; a sixth kind would not fit.
            const double length = 17 + 4 * kind;
            box(c, {-.6, 0, 1.2, 6}, tone(steel, -.6));
            polygon(c, {{-2.4, 5}, {2.4, 5}, {5.4, 5 + length}, {-5.4, 5 + length}}, colour, .92);
            polygon(c, {{-2.4, 5}, {-.6, 5}, {-2.2, 5 + length}, {-5.4, 5 + length}}, white, .5);
        }, 2.5);
    // i * 3 % 5 runs 0, 3, 1, 4, 2 and so mixes the five lengths along the row. The glasses hang
    // at 402, the underside of the thin rail painted at 396 with a height of 6.
    for (int i = 0; i < 60; ++i)
        map.sway(MapMaker::Ground, "glass" + std::to_string(i * 3 % 5), {.x = 14 + i * 19.8, .y = 402}, 4 + 3 * scatter(i, 1),
            66 + 7 * (i % 6), scatter(i, 2));

    // the walkways
    const auto walkway = [=](cairo_t* c, double x, double y, double length) {
        // The hangers fill the space from the girder's underside to the deck. The right one starts
        // at length - 15 because it is 3 wide, which leaves 12 free at both ends.
        for (const double at : {x + 12, x + length - 15}) box(c, {at, girder + 14, 3, y - girder - 14}, tone(steel, -.5));
        box(c, {x, y, length, 8}, tone(steel, .05));
        box(c, {x, y, length, 2}, tone(hotGlass, .1));
        for (double at = x + 4; at < x + length - 6; at += 12)
            polygon(c, {{at, y + 8}, {at + 6, y + 3}, {at + 8, y + 3}, {at + 2, y + 8}}, tone(steel, -.6));
    };
    map.paint(MapMaker::Ground, {0, 296, width, 180}, [=](cairo_t* c) {
        walkway(c, 285, 458, 200);
        walkway(c, 745, 458, 200);
    });
    // These numbers repeat those of the painted walkways; change one set without the other and the
    // ledge no longer lies where it is seen.
    map.platform(285, 458, 200);
    map.platform(745, 458, 200);
    map.paint(MapMaker::Ground, {0, edge - 4, width, 80},
        [=](cairo_t* c) { ground(c, width, edge, rgb("#565068"), 26, Floor::Lines, rgb("#e08a3c")); });
    addAudience(map, rgb("#18131f"), 17);
    map.thing("hook", {-16, -4, 32, 196}, [=](cairo_t* c) {
        for (int i = 0; i < 14; ++i) {
            // Without a new path, cairo would join this link to the last point of whatever path is
            // still open.
            cairo_new_path(c);
            cairo_save(c);
            cairo_translate(c, 0, i * 11 + 6);
            // Every second link is squeezed to .45 of its width, as if seen edge-on. Links are
            // about 14 high and 11 apart, so they interlock.
            cairo_scale(c, i % 2 ? .45 : 1, 1.5);
            cairo_arc(c, 0, 0, 4.6, 0, 2 * M_PI);
            cairo_restore(c);
            // Stroked only after the restore: the path keeps its squeezed shape, but the line is 3
            // wide all round instead of being scaled with it.
            cairo_set_line_width(c, 3);
            cairo_set_source_rgb(c, .1, .08, .13);
            cairo_stroke(c);
        }
        fill(c,
            {{-5, 154, true}, {5, 154, true}, {5, 166}, {13, 176}, {6, 190}, {-9, 186}, {-12, 174, true}, {-5, 180}, {3, 180},
                {5, 175}, {-4, 168}},
            rgb("#1a1520"));
    });
    for (const double x : {128., 1062.}) map.sway(MapMaker::Ground, "hook", {.x = x, .y = girder + 12}, 3, 180, x);

    map.thing("spark", {-5, -5, 10, 10}, [=](cairo_t* c) {
        light(c, 0, 0, 5, hotGlass, 1);
        disc(c, 0, 0, 1, rgb("#fff0b0"));
    });
    for (int i = 0; i < 30; ++i)
        map.move(MapMaker::Air, "spark", 130 + 23 * (i % 4), [=](double way) {
            // The sparks are dealt to the three furnaces in turn. Their sideways spread is
            // multiplied by way, so they leave the mouth close together and fan out as they climb
            // from 510 to 320; they have faded to nothing at the top, which hides the jump back
            // down.
            const double from = std::array{170., 630., 1090.}[i % 3];
            return Place{.x = from + (scatter(i, 3) - .5) * 240 * way + 12 * std::sin(way * 14 + i),
                .y = 510 - way * 190,
                .alpha = 1 - way};
        }, 10, scatter(i, 2)).blend = "add";
}
