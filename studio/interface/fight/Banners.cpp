/*
 * Builds startKOmc, the single long timeline that holds the announcements of a fight, one section
 * after another. drawPieces and winner first register the pictures and smaller clips; drawBanners
 * then sets the labels and fills each section through band, slam, tag and impact, which add
 * children to the banner between given frames. These helpers share the names of the pictures and
 * count their keys from the first or last frame they are given, so each needs a section of a
 * certain length. Landings, flashes and tags are timed against each other by these frame numbers,
 * and moving one means moving the others.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/fight/Fight.h"
using namespace ui;
using file::Curve;

namespace {
// Gradients from light to dark, shared by the call-outs, the round numbers and the PERFECT sign.
const std::vector<Colour> golden{white, hue(0xffe27a), hue(0xff8f2a)}, fiery{white, hue(0xffd05a), hue(0xff4a36), hue(0xc0183c)};

/// Large capitals with a Chinese line on a leaning tag below them, round (0, 0).
void callOut(MovieBuilder& movie, const std::string& name, const std::string& english, const std::string& chinese, double size,
    const std::vector<Colour>& colours)
{
    // Rim, spacing and offsets all grow with the size: at 200 the rim is 14, the spacing 6 and the
    // baseline lies at 74.
    const Lettering large{
        .size = size, .font = capitals, .align = .5, .gradient = colours, .rim = size * .07, .spacing = size * .03, .slant = .14};
    // The width is measured with the same lettering that is drawn, plus half a size of room for
    // slant, rim and shade.
    const double width = textWidth(english, large) + size * .5;
    movie.fleetingPicture(name, {-width / 2, -size * .7, width, size * 1.25}, 1.5, [&](cairo_t* c) {
        // A copy without the gradient and with fill and rim in one dark colour. It is drawn first,
        // a little to the right and lower, so that the real letters cover all but its edge.
        Lettering shade = large;
        shade.gradient = {};
        shade.colour = shade.rimColour = hue(0x5a1440);
        text(c, size * .035, size * .37 + size * .07, english, shade);
        text(c, 0, size * .37, english, large);
    });
    const Lettering small{.size = 30, .align = .5, .rim = 0, .spacing = 5};
    const double tag = textWidth(chinese, small) + 56;
    // tag() finds this picture by the same ".tag" suffix, so every call-out shown with a tag must
    // come from here.
    movie.fleetingPicture(name + ".tag", {-tag / 2 - 30, -30, tag + 60, 60}, 2, [&](cairo_t* c) {
        panel(c, {-tag / 2 - 6, -20, tag, 40}, coral, .3);
        text(c, 0, 11, chinese, small);
    });
}

void drawPieces(MovieBuilder& movie)
{
    // Just 12 wide, because band() stretches it 84 times to 1008. Only its height is drawn as it
    // will be seen.
    movie.fleetingPicture("call.band", {0, -70, 12, 140}, 1, [](cairo_t* c) {
        box(c, {0, -64, 12, 128}, night, .78);
        for (double y : {-65., 64.}) box(c, {0, y, 12, 1}, night, .3);       // a flush edge would show steps where it slants
        for (double y : {-64., 60.}) box(c, {0, y, 12, 4}, gold);
        for (double y : {-55., 53.}) box(c, {0, y, 12, 2}, gold, .45);
    });
    movie.fleetingPicture("call.flash", {-160, -160, 320, 320}, .5,
        [](cairo_t* c) { light(c, 0, 0, 160, hue(0xffe2a0)); });
    movie.fleetingPicture("call.rays", {-210, -210, 420, 420}, .75, [](cairo_t* c) {
        cairo_pattern_t* shine = cairo_pattern_create_radial(0, 0, 30, 0, 0, 205);
        cairo_pattern_add_color_stop_rgba(shine, 0, 1, .95, .75, .95);
        cairo_pattern_add_color_stop_rgba(shine, .6, 1, .72, .25, .6);
        cairo_pattern_add_color_stop_rgba(shine, 1, 1, .5, .15, 0);
        // 22 rays at steps of pi / 11 go once round the circle; scatter varies the angle, length
        // and width of each. The longest reach, 130 + 75, equals the gradient's outer radius of
        // 205, where the colour has faded to nothing.
        for (int i = 0; i < 22; ++i) {
            const double angle = i * M_PI / 11 + .1 * scatter(i), reach = 130 + 75 * scatter(i, 2),
                         half = .03 + .07 * scatter(i, 3);
            outline(c,
                {{0, 0}, {reach * std::cos(angle - half), reach * std::sin(angle - half)},
                    {reach * std::cos(angle + half), reach * std::sin(angle + half)}});
            cairo_set_source(c, shine);
            cairo_fill(c);
        }
        // Cairo's context holds its own reference to a source, so this only gives up the one from
        // the creation.
        cairo_pattern_destroy(shine);
    });
    movie.fleetingPicture("call.ring", {-200, -200, 400, 400}, .6, [](cairo_t* c) {
        // A broad faint stroke first and a narrow bright one over it give the ring a glow. The
        // outer edge, 188 + 8, stays inside the area of 200.
        for (auto [width, alpha] : {std::pair{16., .35}, {6., 1.}}) {
            // Without a fresh path, the arc would be joined by a line to any point left from
            // earlier drawing.
            cairo_new_path(c);
            cairo_arc(c, 0, 0, 188, 0, 2 * M_PI);
            cairo_set_line_width(c, width);
            cairo_set_source_rgba(c, 1, .93, .7, alpha);
            cairo_stroke(c);
        }
    });
    movie.fleetingPicture("call.bell", {-90, -26, 180, 196}, 1.5, [](cairo_t* c) { bell(c, 0, 0, 1.6); });

    callOut(movie, "call.fight", "FIGHT!", "开战", 200, fiery);
    callOut(movie, "call.final", "FINAL ROUND", "最终回合", 112, golden);
    callOut(movie, "call.ko", "K.O.", "击倒", 165, fiery);
    callOut(movie, "call.time", "TIME OVER", "时间到", 128, golden);
    callOut(movie, "call.draw", "DRAW GAME", "平局", 128, {white, hue(0xcfe8ff), hue(0x6aa8f0)});

    const Lettering word{.size = 112, .font = capitals, .align = 1, .gradient = golden, .rim = 8, .spacing = 3, .slant = .14};
    // The word ends at x = 0, so that the number can follow to the right of it whatever the word's
    // width.
    movie.fleetingPicture("call.round", {-300, -80, 320, 134}, 2, [&](cairo_t* c) { text(c, 0, 41, "ROUND", word); });
    const char* counted[] = {"第一回合", "第二回合", "第三回合", "第四回合", "第五回合"};
    auto& number = movie.clip("round_number", 5);
    std::vector<std::string> film;
    // Frame, label and picture share the round's number, and counted is read at round - 1. A sixth
    // round would need a longer clip and a sixth entry there as well.
    for (int round = 1; round <= 5; ++round) {
        film.push_back("call.round" + std::to_string(round));
        movie.fleetingPicture(film.back(), {-110, -100, 220, 220}, 1.5, [&](cairo_t* c) {
            text(c, -8, 58, std::to_string(round),
                {.size = 160, .font = capitals, .align = .5, .gradient = fiery, .rim = 10, .slant = .14});
            panel(c, {-92, 64, 150, 38}, coral, .3);
            text(c, -13, 93, counted[round - 1], {.size = 27, .align = .5, .rim = 0, .spacing = 3});
        });
        number.label("r" + std::to_string(round), round).stop(round);
    }
    number.film(film);
}

constexpr double middle = 400;

/// The dark band behind a call: it opens in three frames and closes in three.
void band(ClipBuilder& banner, int first, int last, double y, double tilt = -3)
{
    // Turning about the left end at x = -100 lifts the band on its way to the right: 500 * tan 3
    // is about 26, so with the usual tilt its centre line crosses the given y at x = 400.
    const Place open{.x = -100, .y = y + 26, .scaleX = 84, .scaleY = 1, .rotation = tilt};
    Place shut = open;
    shut.scaleY = 0;
    // For frames 2 to 49 the band is open at 5, rests until 46 and is shut at 49. It needs more
    // than six frames between first and last to keep the keys in order.
    banner.picture("call.band", first, last).at(shut).key(first + 3, open, Curve::Out).stay(last - 3).key(last, shut, Curve::In);
}

/// Falls on the screen from close to the eye, shakes, and grows a little while it stands.
void slam(ClipBuilder& banner, const std::string& name, int first, int last, double y, double from = 3.4)
{
    // The word starts to vanish here. This must come after the last jolt at first + 6, so last has
    // to lie more than 11 frames after first; for 70 to 87 the jolts end at 76 and the leaving
    // starts at 82.
    const int leave = last - 5;
    auto& word = banner.picture(name, first, last)
                     .at({.x = middle, .y = y, .scaleX = from, .scaleY = from, .alpha = .2})
                     .key(first + 3, {.x = middle, .y = y, .scaleX = .94, .scaleY = .94}, Curve::In);
    // Three held positions, each on the other side and weaker than the one before: x is off by -7,
    // 3.5 and -2.3, y by 5, -2.5 and 1.7. The decimal points keep the division from being cut to
    // whole numbers.
    for (int i = 0; i < 3; ++i)
        word.key(first + 4 + i,
            {.x = middle + (i % 2 ? 7. : -7.) / (i + 1), .y = y + (i % 2 ? -5. : 5.) / (i + 1), .scaleX = 1, .scaleY = 1},
            Curve::Hold);
    word.key(leave, {.x = middle, .y = y, .scaleX = 1.05, .scaleY = 1.05})
        .key(last, {.x = middle, .y = y, .scaleX = 1.5, .scaleY = 1.2, .alpha = 0}, Curve::In);
}

void tag(ClipBuilder& banner, const std::string& name, int first, int last, double y)
{
    // Comes in from the left within six frames, drifts 8 to the right while it can be read and
    // runs out on the right in the last four. It needs more than ten frames from first to last.
    banner.picture(name + ".tag", first, last)
        .at({.x = -160, .y = y})
        .key(first + 6, {.x = middle, .y = y}, Curve::Back)
        .key(last - 4, {.x = middle + 8, .y = y})
        .key(last, {.x = 980, .y = y}, Curve::In);
}

/// A flash with rays and a ring that runs outwards.
void impact(ClipBuilder& banner, int first, double x, double y, double size)
{
    // Scales are given for size 1 and multiplied here, so the whole burst grows or shrinks about
    // one point.
    const auto at = [&](double scale, double alpha, double turn = 0) {
        return Place{.x = x, .y = y, .scaleX = scale * size, .scaleY = scale * size, .rotation = turn, .alpha = alpha};
    };
    banner.picture("call.flash", first, first + 12)
        .at(at(1, 1))
        .blend("add")
        .key(first + 3, at(3.2, 1), Curve::Out)
        .key(first + 12, at(3.8, 0));
    banner.picture("call.rays", first, first + 9)
        .at(at(.5, 1))
        .blend("add")
        .key(first + 3, at(1.5, .9, 4), Curve::Out)
        .key(first + 9, at(2, 0, 9));
    // The ring starts a frame after the flash and lasts longest, so a burst takes up the frames to
    // first + 14. A section has to leave room for that, as 72 does with 86 before its end at 87.
    banner.picture("call.ring", first + 1, first + 14).at(at(.3, 1)).blend("add").key(first + 14, at(2.6, 0), Curve::Out);
}

void winner(MovieBuilder& movie)
{
    movie.picture("winner.plate", {-6, -6, 240, 84}, [](cairo_t* c) {
        panel(c, {0, 0, 206, 68}, gold, .26, 3.6);
        text(c, 112, 42, "WINNER", {.size = 48, .font = capitals, .align = .5, .rim = 4.6, .spacing = 2, .slant = .1});
        text(c, 106, 62, "胜 者", {.size = 16, .align = .5, .colour = night, .rim = 0});
    });
    movie.picture("winner.perfect", {-6, -8, 240, 66}, [](cairo_t* c) {
        panel(c, {0, 0, 206, 44}, hue(0xc8283c), .26, 3);
        text(c, 88, 33, "PERFECT",
            {.size = 36, .font = capitals, .align = .5, .gradient = golden, .rim = 3.6, .spacing = 2, .slant = .1});
        text(c, 176, 31, "完胜", {.size = 24, .align = .5, .rim = 2.6});
    });
    auto& plate = movie.clip("winnermc", 56).script("winnermc");
    // Waits at a place that lies within the plate, from 14 to about 56 of its height of 68, then
    // slides out and rests 6 below the plate's lower edge.
    plate.picture("winner.perfect", 32).at({.x = 6, .y = 14, .scaleX = .96}).key(38, {.x = -20, .y = 74}, Curve::Back);
    // The plate lands at frame 5 slightly too small and settles at 8. The empty Place is its
    // resting position.
    plate.picture("winner.plate")
        .at({.x = 100, .y = -20, .scaleX = 2.4, .scaleY = 2.4, .alpha = 0})
        .key(5, {.scaleX = .96, .scaleY = .96}, Curve::In)
        .key(8, {}, Curve::Out);
    // Each of the two flashes starts on the frame where its sign arrives: the plate at 5, the
    // PERFECT sign at 38.
    plate.picture("call.flash", 5, 16)
        .at({.x = 112, .y = 34, .scaleX = .7, .scaleY = .5})
        .blend("add")
        .key(16, {.x = 112, .y = 34, .scaleX = 1.3, .scaleY = .8, .alpha = 0});
    plate.picture("call.flash", 38, 50)
        .at({.x = 90, .y = 96, .scaleX = .8, .scaleY = .4})
        .blend("add")
        .key(50, {.x = 90, .y = 96, .scaleX = 1.5, .scaleY = .7, .alpha = 0});
}
}

void drawBanners(MovieBuilder& movie)
{
    drawPieces(movie);
    winner(movie);

    // Only frame 1 is given a stop here. The later frames labelled "stop" mark where a section's
    // moves are over, and by themselves they are just labels.
    auto& banner = movie.clip("startKOmc", 357).script("startKOmc").stop(1);
    // The type is spelled out because a list of bare braces gives the compiler nothing to deduce
    // it from. A label may occur more than once, as "stop" and "go:fight" do, so a name alone
    // doesn't tell which frame is meant.
    for (auto [label, frame] : std::initializer_list<std::pair<const char*, int>>{{"stop", 1}, {"start", 2}, {"go:fight", 50},
             {"fight", 70}, {"stop", 88}, {"ko", 119}, {"stop", 190}, {"winner", 191}, {"stop", 210}, {"timeover", 211},
             {"stop", 263}, {"drawgame", 264}, {"stop", 309}, {"start_final", 310}, {"go:fight", 357}})
        banner.label(label, frame);

    // the start of a round stands 50 higher than it is drawn
    band(banner, 2, 49, 280);
    // Starts a frame before the round's number lands at 30, on the place where it lands.
    impact(banner, 29, 520, 280, .6);
    const Place word{.x = 430, .y = 280};
    // When the number appears at 27, the word is knocked back from 444 to 436. From 45 on the two
    // leave side by side, both 30 higher at the end.
    banner.picture("call.round", 3, 49)
        .at({.x = -20, .y = 300})
        .key(9, word, Curve::Back)
        .key(26, {.x = 444, .y = 280})
        .key(27, {.x = 436, .y = 280})
        .key(45, {.x = 442, .y = 280})
        .key(49, {.x = 1200, .y = 250}, Curve::In);
    // Shrinks from three times its size to just under 1 in three frames, then settles. Which round
    // it shows depends on the frame of the clip called nummc, not on this timeline.
    banner.clip("round_number", "nummc", 27, 49)
        .at({.x = 520, .y = 268, .scaleX = 3, .scaleY = 3, .alpha = 0})
        .key(30, {.x = 520, .y = 268, .scaleX = .92, .scaleY = .92}, Curve::In)
        .key(32, {.x = 520, .y = 268})
        .key(45, {.x = 526, .y = 268})
        .key(49, {.x = 1280, .y = 238}, Curve::In);

    band(banner, 310, 357, 280);                        // the curtain opens before it
    impact(banner, 331, middle, 272, .8);
    // The word starts at 328 and lands three frames later, at 331, which is also where the burst
    // and the tag begin.
    slam(banner, "call.final", 328, 357, 272, 2.4);
    tag(banner, "call.final", 331, 357, 340);

    // The bell swings above the word, which stands at 280, and both are gone at 87, the frame
    // before the label "stop".
    banner.picture("call.bell", 70, 87)
        .at({.x = middle, .y = 120, .scaleX = 1.5, .scaleY = 1.5, .rotation = -16, .alpha = 0})
        .key(73, {.x = middle, .y = 130, .scaleX = 1.5, .scaleY = 1.5, .rotation = 14}, Curve::Out)
        .swing(5, {-10, 7})
        .key(87, {.x = middle, .y = 130, .scaleX = 1.8, .scaleY = 1.8, .alpha = 0}, Curve::In);
    impact(banner, 72, middle, 270, 1);
    slam(banner, "call.fight", 70, 87, 280);
    tag(banner, "call.fight", 74, 87, 384);

    band(banner, 122, 189, 176, -4);                    // all of it above the two, who stand close to the eye
    impact(banner, 121, middle, 166, 1);
    slam(banner, "call.ko", 119, 189, 160, 5);
    // A second, smaller burst for the tag, which starts at 134 and reaches the middle at 140.
    impact(banner, 138, middle, 252, .5);
    tag(banner, "call.ko", 134, 189, 252);

    banner.clip("winnermc", "winnermc", 200, 210);

    band(banner, 211, 262, 240);
    // The bell is let down from above the screen, swings less and less, comes to rest upright and
    // is pulled up again by 262.
    banner.picture("call.bell", 212, 262)
        .at({.x = middle, .y = -260, .scaleX = .85, .scaleY = .85, .rotation = 10})
        .key(219, {.x = middle, .y = 80, .scaleX = .85, .scaleY = .85, .rotation = -12}, Curve::Back)
        .swing(9, {10, -8, 6, 0})
        .key(262, {.x = middle, .y = -260, .scaleX = .85, .scaleY = .85}, Curve::In);
    slam(banner, "call.time", 214, 262, 240, 2.4);
    tag(banner, "call.time", 220, 262, 318);

    // A draw gets the same band, word and tag as the other calls, but no burst.
    band(banner, 264, 308, 240);
    slam(banner, "call.draw", 265, 308, 232, 2.4);
    tag(banner, "call.draw", 271, 308, 310);
}
