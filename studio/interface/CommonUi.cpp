/*
 * Draws the pictures and builds the clips that screens share: a cover ground, the screen
 * transition, the makers' sign, the congratulations, the crowd of fighters, a pair of caption
 * texts and the selection arrow. `drawCommonUi` runs the helpers in turn on one MovieBuilder. They
 * are tied together by picture names: a helper registers a drawing under a name, and clips place
 * it by that name, at times in another helper. Positions are laid out for a screen of 800 by 600,
 * and the keys of one clip are timed against each other, so moving one frame number mostly means
 * moving others.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Figure.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
/// Night in the bell foundry: the ground of the credits and of the last scene.
void drawCover(cairo_t* c)
{
    fade(c, {0, 0, 800, 600}, {{hue(0x1b2350)}, {hue(0x4a2f66)}, {hue(0x1a1233)}});
    light(c, 560, 330, 420, hue(0xc85a6a), .45);
    for (int row = 0; row < 4; ++row) {
        // Rows lower down hold smaller bells: the size falls from 1.02 at y 20 to .63 at y 434.
        const double y = 20 + row * 138, size = 1.02 - row * .13;
        box(c, {0, y - 14, 800, 12}, hue(0x2a1b45));
        for (int i = 0; i < 9; ++i) {
            cairo_save(c);
            // Nine bells stand 800 / 8.5, about 94, apart. Odd rows are shifted by half of that
            // against even ones: the first bell is at about 71 there, and at 24 in an even row.
            cairo_translate(c, 800 * (i + .5 + (row % 2 ? .25 : -.25)) / 8.5, y);
            cairo_rotate(c, (scatter(i, row) - .5) * .28);
            // The bell is drawn opaque into a group and faded as a whole; fading its parts one by
            // one would let them show through each other.
            cairo_push_group(c);
            bell(c, 0, 0, size, hue(0x9a6aa0));
            cairo_pop_group_to_source(c);
            cairo_paint_with_alpha(c, .34);
            cairo_restore(c);
        }
    }
    // This veil has to come last, as it darkens the bells along with the ground.
    fade(c, {0, 0, 800, 600}, {{night, .35}, {night, .1}, {night, .7}});
}

/// Leaning boards close over the screen one after another, a bell rings on them, and they open again.
void transition(MovieBuilder& movie)
{
    constexpr int boards = 8;
    // Eight boards of 124, the first at -124, close the screen in spite of the lean: their upper
    // edge begins at -4 and their lower edge ends at 871. Each is drawn 3 wider than its step, so
    // that no gap shows between neighbours.
    constexpr double width = 124, lean = 120; // the upper edge of a board stands this much further right
    for (int i : {0, 1})
        movie.fleetingPicture("board" + std::to_string(i), {-4, 0, width + lean + 12, 640}, 1, [&](cairo_t* c) {
            const Colour colour = i ? hue(0x241b45) : hue(0x1d1636);
            polygon(c, {{lean, 0}, {lean + width + 3, 0}, {width + 3, 640}, {0, 640}}, colour);
            polygon(c, {{lean, 0}, {lean + 3, 0}, {3, 640}, {0, 640}}, hue(0x4a3f8a));
        });
    movie.fleetingPicture("cover", {0, 0, 8, 8}, 1, [](cairo_t* c) { box(c, {0, 0, 8, 8}, hue(0x1d1636)); });
    // The makers' sign and the congratulations place this bell too without drawing it, so the name
    // has to stay. It hangs from a point near its top, about which rotations swing it.
    movie.fleetingPicture("cover.bell", {-90, -20, 180, 180}, 2, [](cairo_t* c) { bell(c, 0, 0, 1.5); });
    movie.fleetingPicture("cover.name", {-150, -22, 300, 44}, 2,
        [](cairo_t* c) { text(c, 0, 11, "百钟擂台", {.size = 30, .align = .5, .rim = 0, .spacing = 12}); });

    // The clip waits on frame 1. From `fadin` it closes and halts on 26 with the screen covered;
    // from `fadout` on 27 it opens and halts on 61, when the last board, shown until 60, is gone.
    auto& clip = movie.clip("trans_mc", 61).stop(1).label("fadin", 2).label("stop", 26).label("fadout", 27).label("stop", 61);
    for (int frame : {26, 61}) clip.stop(frame).complete(frame);
    for (int i = 0; i < boards; ++i) {
        // Even boards come from above and leave below, odd ones the other way round, since the
        // last key uses -`away`. At 660 either way a board of 640 is off the screen; at -20 it
        // covers it from edge to edge.
        const double x = -124 + i * width, away = i % 2 ? 660 : -660;
        clip.picture("board" + std::to_string(i % 2), 2, 60)
            .at({.x = x, .y = away})
            .stay(2 + i)
            .key(12 + i, {.x = x, .y = -20}, Curve::Out)
            .stay(36 + i)
            .key(48 + i, {.x = x, .y = -away}, Curve::In);
    }
    // A plain sheet behind which the joints of the boards vanish. It begins on 20, just after the
    // last board has landed on 19, and is gone by 35, before the first one leaves after 36. Scaled
    // from 8 by 8 it measures 816 by 616, a little more than the screen.
    clip.picture("cover", 20, 35)
        .at({.x = -8, .y = -8, .scaleX = 102, .scaleY = 77, .alpha = 0})
        .key(24, {.x = -8, .y = -8, .scaleX = 102, .scaleY = 77})
        .stay(31)
        .key(35, {.x = -8, .y = -8, .scaleX = 102, .scaleY = 77, .alpha = 0});
    // The bell has swung back upright by 26, so it hangs still for as long as the clip is halted
    // there.
    clip.picture("cover.bell", 16, 42)
        .at({.x = 400, .y = 180, .scaleX = .2, .scaleY = .2, .alpha = 0})
        .key(21, {.x = 400, .y = 190, .rotation = 13}, Curve::Back)
        .key(26, {.x = 400, .y = 190}, Curve::InOut)
        .stay(27)
        .key(32, {.x = 400, .y = 190, .rotation = -16}, Curve::Out)
        .key(42, {.x = 400, .y = -220, .rotation = 10}, Curve::In);
    clip.picture("cover.name", 20, 38)
        .at({.x = 400, .y = 380, .scaleX = 1.5, .alpha = 0})
        .key(25, {.x = 400, .y = 372}, Curve::Out)
        .stay(29)
        .key(38, {.x = 400, .y = 372, .scaleX = 1.6, .alpha = 0}, Curve::In);
}

/// The makers' sign: a hammer strikes a bell, and its ring carries their name.
void makersSign(MovieBuilder& movie)
{
    movie.picture("sign.ground", {0, 0, 800, 600}, .5, [](cairo_t* c) {
        fade(c, {0, 0, 800, 600}, {{hue(0x120d26)}, {hue(0x241a44)}, {hue(0x120d26)}});
        light(c, 400, 250, 330, hue(0x6a4a9a), .7);
    });
    movie.picture("sign.hammer", {-150, -40, 190, 80}, [](cairo_t* c) {
        // The head lies about the origin and the handle to its left, so the keys below place the
        // head, and the hammer turns about it.
        Pen pen(c);
        pen.shape({{-140, -7, true}, {-20, -8, true}, {-20, 8, true}, {-140, 7, true}}, hue(0x9a5a3a), 4, {0, -4});
        pen.shape(
            {{-30, -30, true}, {14, -30, true}, {20, -22}, {20, 22}, {14, 30, true}, {-30, 30, true}}, hue(0x8a94a8), 4, {5, -5});
    });
    movie.picture("sign.ring", {-150, -150, 300, 300}, 1, [](cairo_t* c) {
        cairo_arc(c, 0, 0, 140, 0, 2 * M_PI);
        cairo_set_line_width(c, 5);
        cairo_set_source_rgb(c, gold.red, gold.green, gold.blue);
        cairo_stroke(c);
    });
    movie.picture("sign.name", {-200, -50, 400, 110}, [](cairo_t* c) {
        text(c, 0, 8, "百钟组", {.size = 56, .align = .5, .rim = 0, .spacing = 18});
        text(c, 3, 42, "THE BELL TEAM", {.size = 24, .font = capitals, .align = .5, .colour = gold, .rim = 0, .spacing = 10});
    });

    auto& sign = movie.clip("logo_movie", 66).stop(1).stop(66).complete(66);
    sign.picture("sign.ground");
    // The rings start on 16, 21 and 26, right after the hammer lands on 15. Each grows from a
    // radius of 70 to 560 in 28 frames while it fades; the last is done on 54, before the sign
    // itself fades from 58.
    for (int wave : {0, 5, 10})
        sign.picture("sign.ring", 16 + wave, 44 + wave)
            .at({.x = 400, .y = 235, .scaleX = .5, .scaleY = .5, .alpha = .9})
            .key(44 + wave, {.x = 400, .y = 235, .scaleX = 4, .scaleY = 4, .alpha = 0}, Curve::Out);
    // The bell has to hang still until 15, the frame on which the hammer reaches it; only then
    // does it swing out. The swings die down to 0, so it is upright when it fades.
    sign.picture("cover.bell")
        .at({.x = 400, .y = -220})
        .stay(2)
        .key(9, {.x = 400, .y = 150}, Curve::Back)
        .stay(15)
        .key(18, {.x = 400, .y = 150, .rotation = 24}, Curve::Out)
        .swing(8, {-17, 11, -6, 0})
        .stay(58)
        .key(66, {.x = 400, .y = 150, .alpha = 0});
    sign.picture("sign.hammer", 6, 24)
        .at({.x = 120, .y = 60, .rotation = -70})
        .key(12, {.x = 210, .y = 170, .rotation = -50}, Curve::Out)
        .key(15, {.x = 318, .y = 240, .rotation = 6}, Curve::In)
        .key(24, {.x = 60, .y = 120, .rotation = -60, .alpha = 0}, Curve::Out);
    // The hold until 58 and the fade to 66 match those of the bell, so both vanish together.
    sign.picture("sign.name", 20)
        .at({.x = 400, .y = 420, .scaleX = 1.5, .alpha = 0})
        .key(30, {.x = 400, .y = 400}, Curve::Out)
        .stay(58)
        .key(66, {.x = 400, .y = 400, .alpha = 0});
}

void congratulations(MovieBuilder& movie)
{
    movie.picture("bravo.rays", {-260, -260, 520, 520}, .6, [](cairo_t* c) {
        // The glow runs out at 255, the length of a ray, so the far ends show no edge. One pattern
        // serves all rays: cairo holds its own reference while it is the source, and the destroy
        // after the loop gives up ours.
        cairo_pattern_t* shine = cairo_pattern_create_radial(0, 0, 20, 0, 0, 255);
        cairo_pattern_add_color_stop_rgba(shine, 0, 1, .8, .35, .7);
        cairo_pattern_add_color_stop_rgba(shine, 1, 1, .6, .2, 0);
        for (int i = 0; i < 14; ++i) {
            const double angle = i * M_PI / 7;
            outline(c,
                {{0, 0}, {255 * std::cos(angle - .12), 255 * std::sin(angle - .12)},
                    {255 * std::cos(angle + .12), 255 * std::sin(angle + .12)}});
            cairo_set_source(c, shine);
            cairo_fill(c);
        }
        cairo_pattern_destroy(shine);
    });
    movie.picture("bravo.chinese", {-250, -90, 500, 130}, 1.5, [](cairo_t* c) {
        text(c, 0, 20, "恭喜通关",
            {.size = 108, .align = .5, .gradient = {white, hue(0xfff0b0), hue(0xffb03a), hue(0xff6a3c)}, .rim = 9, .spacing = 6});
    });
    movie.picture("bravo.english", {-240, -40, 480, 60}, 1.5, [](cairo_t* c) {
        text(c, 0, 10, "CONGRATULATIONS", {.size = 44, .font = capitals, .align = .5, .rim = 5, .spacing = 7});
    });
    auto& turning = movie.clip("bravo_rays", 240);
    // Two sevenths of a circle are four steps of the 14 rays, so the last frame looks like the
    // first and the clip can go round without a jump.
    turning.picture("bravo.rays")
        .at({.scaleX = 1.7, .scaleY = 1.7})
        .key(240, {.scaleX = 1.7, .scaleY = 1.7, .rotation = 360 / 7. * 2});
    auto& clip = movie.clip("mc_congratulations", 50).stop(1).stop(50).complete(50);
    // The rays turn in a clip of their own, so they go on turning while this one halts on 50. Its
    // scale multiplies with the 1.7 inside.
    clip.clip("bravo_rays", "", 2)
        .at({.x = 400, .y = 270, .scaleX = .1, .scaleY = .1, .alpha = 0})
        .blend("add")
        .key(20, {.x = 400, .y = 270}, Curve::Out);
    clip.picture("cover.bell", 2).at({.x = 400, .y = -200}).key(12, {.x = 400, .y = 70}, Curve::Back).swing(9, {14, -12, 7, 0});
    // The title falls in from four times its size, dips to .94 on 16 and settles on 20, the frame
    // on which the English line starts from beyond the left edge.
    clip.picture("bravo.chinese", 10)
        .at({.x = 400, .y = 300, .scaleX = 4, .scaleY = 4, .alpha = 0})
        .key(16, {.x = 400, .y = 300, .scaleX = .94, .scaleY = .94}, Curve::In)
        .key(20, {.x = 400, .y = 300}, Curve::Out);
    clip.picture("bravo.english", 20).at({.x = -260, .y = 368}).key(30, {.x = 400, .y = 368}, Curve::Back);
}

/// The whole cast in a crowd, row before row.
void everybody(MovieBuilder& movie, const Cast& cast)
{
    constexpr int columns = 13;
    constexpr double rowHeight = 64, top = 140;
    const auto& fighters = cast.fighters();
    // Rounds up: 27 fighters give (27 + 12) / 13 = 3 rows, and none give 0.
    const int rows = int(fighters.size() + columns - 1) / columns;
    const char* poses[] = {"win", "cross", "calm", "raise", "boxer"};
    movie.picture("everybody", {0, 0, 800, top + rows * rowHeight + 30}, 1, [&](cairo_t* c) {
        text(c, 400, 46, "百钟齐鸣，为你而响", {.size = 40, .align = .5, .colour = gold, .rim = 5, .spacing = 3});
        text(c, 400, 78, "A HUNDRED BELLS RING FOR YOU", {.size = 22, .font = capitals, .align = .5, .rim = 3, .spacing = 4});
        for (size_t i = 0; i < fighters.size(); ++i) {
            // The last row may be short and is centred by its own count: of 27 fighters it holds
            // 27 - 26 = 1, who stands in the middle but for the row's shift of 12.
            const int row = int(i) / columns, column = int(i) % columns,
                      inRow = std::min(columns, int(fighters.size()) - row * columns);
            cairo_save(c);
            cairo_translate(c, 400 + (column - (inRow - 1) / 2.) * 58 + (row % 2 ? 12 : -12), top + (row + 1) * rowHeight);
            // A negative x scale mirrors the right half of a row, so that the two halves face
            // opposite ways.
            cairo_scale(c, column < inRow / 2 ? .39 : -.39, .39);
            // 7 i mod 5 steps through the poses by two, as 0, 2, 4, 1, 3, so neighbours differ; so
            // do those 13 apart, one behind the other. Later rows are painted over earlier ones,
            // as nearer people would be.
            Pose pose = cast.pose(poses[i * 7 % 5]);
            pose.mood = i % 3 ? Pose::Mood::Smile : Pose::Mood::Shout;
            figure(c, pose, fighters[i].forms[0], white, 1);
            cairo_restore(c);
        }
    });
    movie.clip("mc_win_all").picture("everybody");
}
}

void drawCommonUi(MovieBuilder& movie, const Cast& cast)
{
    movie.picture("cover_bgimg", {0, 0, 800, 600}, 1, drawCover);
    transition(movie);
    makersSign(movie);
    congratulations(movie);
    everybody(movie, cast);

    auto& entry = movie.clip("mc_wzbtn");
    entry
        .text("txt_en",
            {.text = "",
                .font = capitals,
                .size = 40,
                .colour = paperCode,
                .align = file::Align::Centre,
                .rim = 3,
                .spacing = 2,
                .rimColour = nightCode})
        .at(0, -34);
    entry
        .text("txt_cn",
            {.text = "",
                .font = heading,
                .size = 20,
                .colour = paperCode,
                .align = file::Align::Centre,
                .rim = 2.4,
                .spacing = 2,
                .rimColour = nightCode})
        .at(0, 4);

    // a small bell rings beside what is chosen, and points at it
    movie.fleetingPicture("pointer.bell", {-20, -6, 40, 40}, 2, [](cairo_t* c) { bell(c, 0, 0, .32); });
    // The tip points right and ends just left of the origin, so the clip is placed where the
    // chosen thing begins.
    movie.fleetingPicture("pointer", {-16, -14, 20, 28}, 2, [](cairo_t* c) {
        plate(c, {{-11, -8}, {-2, 0}, {-11, 8}}, coral, 2.4);
    });
    auto& arrow = movie.clip("select_arrow_mc", 30);
    // Bell and pointer both end in the position they started from, which keeps the loop of 30
    // frames smooth.
    arrow.picture("pointer.bell").at({.x = -31, .y = -16, .rotation = 14}).swing(14, {-14, 14});
    arrow.picture("pointer").at(0, 0).key(15, {.x = -3}, Curve::InOut).key(30, {}, Curve::InOut);
}
