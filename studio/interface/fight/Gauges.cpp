/*
 * Draws the gauge with three levels that each side has at the bottom of the screen, and the frame
 * and meter of the assist. drawParts and assist register the pictures once; gauge then builds a
 * set of clips from them for each side, mirroring side 2 by a direction of -1. The resulting clip
 * slides in, rests, and slides out again, and its frames are tied together by the two constants
 * for shown and hidden.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/fight/Fight.h"
using namespace ui;

namespace {
constexpr int shown = 15, hidden = 38;
// The levels start at -71, -13 and 45, each 54 long with a gap of 4, so the row ends at 99.
// Troughs, levels and the full bar all use these numbers and would drift apart if one of them had
// its own.
constexpr double start = -71, step = 58, length = 54; ///< of the three levels, in units round the gauge's middle
constexpr double face = 46, assistWidth = 59; ///< of the assist, below the gauge
constexpr double drop = 9; ///< makes room for the energy's name above the gauge

void drawParts(MovieBuilder& movie)
{
    const Colour levels[] = {hue(0x5f86ff), hue(0xb45cff), hue(0xff5c9a)};
    movie.picture("gauge.troughs", {-90, -12, 210, 30}, [&](cairo_t* c) {
        for (int i = 0; i < 3; ++i) {
            // The dark plate is one unit higher and lower than the bar and so shows as its edge.
            plate(c, leaning({start + i * step, -5, length, 14}, -.3), night, 2.6);
            bar(c, {start + i * step, -4, length, 12}, {hue(0x2c2148), hue(0x3a2c5c)}, -.3);
        }
    });
    // Each level is drawn from x = 0, not at its place in the row, so that gauge() can set it
    // there and it scales from its own left end.
    for (int i = 0; i < 3; ++i)
        movie.picture("gauge.level" + std::to_string(i + 1), {-6, -6, length + 12, 18}, [&](cairo_t* c) {
            bar(c, {0, -4, length, 12}, {tone(levels[i], .9), levels[i], tone(levels[i], -.35)}, -.3);
        });
    movie.picture("gauge.full", {-90, -12, 210, 30}, [&](cairo_t* c) {
        for (int i = 0; i < 3; ++i) bar(c, {start + i * step, -4, length, 12}, {hue(0xfff6b0), gold, hue(0xff8f2a)}, -.3);
    });
    movie.picture("gauge.max", {-50, -24, 100, 40}, [](cairo_t* c) {
        text(c, 0, 11, "MAX",
            {.size = 27, .font = capitals, .align = .5, .gradient = {white, hue(0xffe27a)}, .rim = 3.4, .spacing = 2});
    });
    movie.picture("gauge.light", {-34, -34, 68, 68}, 1, [](cairo_t* c) { light(c, 0, 0, 34, hue(0xffe8a0)); });

    std::vector<std::string> numbers;
    const Colour signs[] = {hue(0x5a5072), levels[0], levels[1], gold};
    // The film has level 0 on frame 1, so level n is shown by frame n + 1. Signs for 1 and 2 take
    // the colour of the level just filled, and 3 is gold like the full bar.
    for (int level = 0; level <= 3; ++level) {
        numbers.push_back("gauge.number" + std::to_string(level));
        movie.picture(numbers.back(), {-24, -26, 48, 52}, [&](cairo_t* c) {
            plate(c, {{0, -21}, {17, 0}, {0, 21}, {-17, 0}}, signs[level], 3);
            polygon(c, {{0, -21}, {17, 0}, {-17, 0}}, white, .18);
            text(c, 0, 10.5, std::to_string(level), {.size = 29, .font = capitals, .align = .5, .rim = 2.6});
        });
    }
    movie.clip("gauge_number", 4).stop(1).film(numbers);
}

/// A frame round the assist's face, and beside it how far he is ready. The program turns the filling upside down.
void assist(MovieBuilder& movie)
{
    constexpr Rect filling{0, 0, 9, face};
    movie.picture("assist.frame", {-6, -6, assistWidth + 12, face + 12}, [&](cairo_t* c) {
        // The gold line goes over the wider dark one, which leaves a dark edge of 2.3 on both
        // sides of it.
        for (auto [colour, width] : {std::pair{night, 7.}, {gold, 2.4}}) {
            cairo_rectangle(c, 0, 0, assistWidth, face);
            cairo_set_source_rgb(c, colour.red, colour.green, colour.blue);
            cairo_set_line_width(c, width);
            cairo_stroke(c);
        }
        box(c, {face, 0, assistWidth - face, face}, night);
    });
    movie.picture("assist.ready", filling, [&](cairo_t* c) { fade(c, filling, {{hue(0x23a58c)}, {mint}, {tone(mint, .7)}}); });
    auto& bar = movie.clip("qbar_fzqi_mc");
    bar.picture("assist.frame");
    // The strip beside the face runs from 46 to 59. The filling lands at 59 - 9 - 1 = 49 and ends
    // at 58, clear of the strip's edge.
    bar.picture("assist.ready").called("barmc").at(assistWidth - filling.width - 1, 0);
    movie.clip("gauge_face").container("ct");
}

/// One side's gauge fills from its outer end. The number's clip is turned round with the gauge, as the program expects it.
void gauge(MovieBuilder& movie, const std::string& symbol, int direction)
{
    const double turned = direction;
    auto& full = movie.clip(symbol + "_full", 40);
    full.picture("gauge.full");
    // The light crosses the whole row in 30 frames. The clip has 40, so there is a pause before it
    // comes again.
    full.picture("gauge.light", 1, 30)
        .at({.x = -80, .scaleX = .6, .scaleY = .5, .alpha = 0})
        .blend("add")
        .key(12, {.x = -10, .scaleX = .8, .scaleY = .5, .alpha = .9})
        .key(30, {.x = 104, .scaleX = .6, .scaleY = .5, .alpha = 0});
    // The bars are mirrored as a whole for side 2; mirroring the word once more here, -1 times -1,
    // keeps it readable.
    full.picture("gauge.max").at({.x = 16, .y = 1, .scaleX = turned});
    auto& bars = movie.clip(symbol + "_bar");
    for (int i = 0; i < 3; ++i) {
        const std::string number = std::to_string(i + 1);
        bars.picture("gauge.level" + number).called("bar" + number).at(start + i * step, 0);
    }
    // The full bar is the fourth child beside the three levels and has the same extent, so it
    // covers them when it is shown.
    bars.clip(symbol + "_full", "bar4");
    auto& frame = movie.clip(symbol + "_barmc");
    frame.picture("gauge.troughs");
    frame.clip(symbol + "_bar", "bar");
    movie.clip(symbol + "_numc").clip("gauge_number", "txtmc").at({.scaleX = turned});

    auto& whole = movie.clip(symbol, 39)
                      .stop(1)
                      .label("fadin", 2)
                      .label("fadin_fin", shown)
                      .label("fadout", shown + 1)
                      .label("fadout_fin", hidden)
                      .label("destory", hidden + 1);
    // Frame 15 ends the way in and 38 the way out. Frame 1 has a stop too, so the gauge waits
    // until it is sent to a label.
    for (int frame : {shown, hidden}) whole.stop(frame).complete(frame);
    // Enters from the outer side, 240 to the left for side 1 and to the right for side 2, and
    // leaves the same way. With its last frame at 38, the child is gone on 39, where the last
    // label stands.
    const auto slide = [&](ChildBuilder& child, Place place) {
        Place outside = place;
        outside.x -= 240 * direction, outside.alpha = 0;
        child.last = hidden;
        child.at(outside).key(shown, place, file::Curve::Back).stay(shown + 1).key(hidden, outside, file::Curve::In);
    };
    slide(whole.clip(symbol + "_barmc", "barmc"), {.y = drop, .scaleX = turned});
    slide(whole.clip(symbol + "_numc", "numc"), {.x = -90. * direction, .y = drop + 2});
    // The assist isn't mirrored, since a face must not be. Taking off its width gives the same
    // margins instead: -86 to -27 on one side, 27 to 86 on the other.
    slide(whole.clip("gauge_face", "facemc"), {.x = direction > 0 ? -86 : 86 - assistWidth, .y = 32});
}
}

void drawGauges(MovieBuilder& movie)
{
    drawParts(movie);
    assist(movie);
    gauge(movie, "qbar_mc", 1);
    gauge(movie, "qbar_mc2", -1);
}
