/*
 * Builds hpbar_mc, the bar along the top of the screen with health, energy, faces, clock, score
 * and marks for rounds won. The helpers each register one kind of part, mostly drawn for the left
 * side with its origin at the end near the clock; drawTopBar then places the parts twice, flipping
 * the right-hand one. Its local slide gives every part the same way in from above and out again,
 * timed by the two frame constants. Parts that show a choice, such as digits or the colour of the
 * energy, are clips with one picture for each frame, halted on the first.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/fight/Fight.h"
using namespace ui;

namespace {
constexpr double lean = -.3; ///< everything in the bar leans towards the clock
constexpr int barShown = 25, barHidden = 46;

/// A digit for each frame, so that a number can be put together from clips.
void digits(MovieBuilder& movie, const std::string& symbol, double step, double baseLine, const Lettering& style)
{
    std::vector<std::string> film;
    // Digit d stands on frame d + 1. Each is centred in a column step wide, so clips set side by
    // side at that distance line up whatever the shape of the digit.
    for (char digit = '0'; digit <= '9'; ++digit) {
        film.push_back(symbol + digit);
        movie.picture(
            film.back(), {-8, -8, step + 20, baseLine + 20}, [&](cairo_t* c) { text(c, step / 2, baseLine, {digit}, style); });
    }
    movie.clip(symbol, 10).stop(1).film(film);
}

/// Hit points, emptying away from the clock: from (0, 0) 335 to the left.
void healthBar(MovieBuilder& movie)
{
    // The three layers share this rectangle and so lie exactly on each other. Its right end is the
    // origin, so a change of scale in x keeps the end near the clock in place.
    const Rect fill{-335, 0, 335, 18};
    movie.picture("health.trough", {-350, -8, 366, 34}, [&](cairo_t* c) {
        plate(c, leaning({-337, -2, 339, 22}, lean), night, 2.4);
        bar(c, fill, {hue(0x2c2148), hue(0x3a2c5c)}, lean);
    });
    movie.picture("health.lost", {-350, -2, 360, 22}, [&](cairo_t* c) {
        bar(c, fill, {tone(crimson, .5), crimson, hue(0x8e1a30)}, lean);
    });
    movie.picture("health.left", {-350, -2, 360, 22}, [&](cairo_t* c) {
        bar(c, fill, {hue(0xfff6b0), gold, hue(0xff8f2a)}, lean);
    });
    auto& health = movie.clip("hpbar_barmc");
    health.picture("health.trough");
    // The red layer and the golden one are separate children with names of their own, so the two
    // can be set to different lengths.
    health.picture("health.lost").called("redbar");
    health.picture("health.left").called("bar");
}

/// Energy, from (0, 0) 190 to the left, its label behind the far end.
void energyBar(MovieBuilder& movie)
{
    const Rect fill{-190, 0, 190, 8};
    movie.picture("energy.trough", {-230, -12, 240, 34}, [&](cairo_t* c) {
        plate(c, leaning({-191, -1, 192, 10}, lean), night, 2.2);
    });
    movie.picture("energy.normal", {-200, -2, 210, 12}, [&](cairo_t* c) {
        bar(c, fill, {tone(mint, .7), mint, hue(0x23a58c)}, lean);
    });
    movie.picture("energy.alert", {-200, -2, 210, 12}, [&](cairo_t* c) {
        bar(c, fill, {hue(0xffc0a0), hue(0xff5a3c), hue(0xb02a30)}, lean);
    });
    // Frame 1 is the usual colour and frame 2 the alert. The label's film below keeps the same
    // order, so one frame number suits both.
    movie.clip("energy_fill", 2).stop(1).film({"energy.normal", "energy.alert"});
    movie.clip("energy_barmc").clip("energy_fill", "bar");

    for (auto [name, colour] : {std::pair{"energy.name", paper}, {"energy.warning", hue(0xff8a6a)}}) {
        movie.picture(name, {-30, -12, 60, 24}, [&](cairo_t* c) {
            // The first text starts at -25, so the second one begins one unit after it, at width -
            // 24.
            const double chinese = text(c, -25, 4.2, "耐力", {.size = 12, .colour = colour, .rim = 2.2});
            text(c, chinese - 24, 4, "STAMINA", {.size = 11, .font = capitals, .colour = colour, .rim = 2.2});
        });
    }
    movie.clip("energy_label", 2).stop(1).film({"energy.name", "energy.warning"});
    movie.clip("energy_txtmc").clip("energy_label", "mc");

    auto& energy = movie.clip("energy_bar");
    energy.picture("energy.trough");
    energy.clip("energy_barmc", "barmc");
    energy.clip("energy_txtmc", "txtmc").at(-217, 5);
}

/// The faces of a team: a large one, and below it two small ones.
void faces(MovieBuilder& movie, const std::string& symbol, Colour own)
{
    const std::string frame = symbol + ".frame";
    movie.picture(frame, {-6, -6, 114, 76}, [&](cairo_t* c) {
        outline(c, barFace);
        cairo_set_line_width(c, 9);
        cairo_set_source_rgb(c, night.red, night.green, night.blue);
        // The path is kept for the next, narrower stroke; only the last one uses it up. Widths 9,
        // 5 and 1.6 leave 2 of the dark edge and 1.7 of the team's colour visible on either side
        // of the pale line.
        cairo_stroke_preserve(c);
        cairo_set_line_width(c, 5);
        cairo_set_source_rgb(c, own.red, own.green, own.blue);
        cairo_stroke_preserve(c);
        cairo_set_line_width(c, 1.6);
        cairo_set_source_rgb(c, paper.red, paper.green, paper.blue);
        cairo_stroke(c);
    });
    auto& face = movie.clip(symbol + "_face");
    face.container("ct");
    face.picture(frame);
    auto& group = movie.clip(symbol);
    group.clip(symbol + "_face", "face");
    // The small faces are the same clip at .44 of its size, so their frames and containers work
    // just like the large one's.
    group.clip(symbol + "_face", "face2").at({.x = 6, .y = 69, .scaleX = .44, .scaleY = .44});
    group.clip(symbol + "_face", "face3").at({.x = 52, .y = 69, .scaleX = .44, .scaleY = .44});
}

/// A bell that is hung up for each round won: golden for the people of the harbour, of jade for those of the mountains.
void winMarks(MovieBuilder& movie)
{
    movie.picture("win.gold", {-12, -4, 24, 26}, [](cairo_t* c) { bell(c, 0, 1, .19); });
    movie.picture("win.jade", {-12, -4, 24, 26}, [](cairo_t* c) { bell(c, 0, 1, .19, jade); });
    movie.picture("win.flash", {-24, -24, 48, 48}, 1, [](cairo_t* c) { light(c, 0, 0, 24, hue(0xffe8a0)); });
    // Two animations of 16 frames lie one after the other, 2 to 17 and 18 to 33. Each ends on a
    // stop, where the bell stays hanging, and frame 1 is the empty hook.
    auto& mark = movie.clip("win_mark", 33).stop(1).label("in_varsel", 2).stop(17).label("in_tessic", 18).stop(33);
    for (auto [name, first] : {std::pair{"win.gold", 2}, {"win.jade", 18}}) {
        // The flash spreads fastest up to first + 4, the same frame on which the bell reaches its
        // proper size.
        mark.picture("win.flash", first, first + 14)
            .at({.y = 10, .scaleX = .3, .scaleY = .3})
            .blend("add")
            .key(first + 4, {.y = 10, .scaleX = 1.7, .scaleY = 1.7}, file::Curve::Out)
            .key(first + 14, {.y = 10, .scaleX = 2, .scaleY = 2, .alpha = 0});
        // Falls into place, tips to 20, swings back and forth and hangs straight on the last
        // frame, 17 or 33. That frame must remain the stop, or the mark would run on.
        mark.picture(name, first, first + 15)
            .at({.scaleX = 3.4, .scaleY = 3.4, .alpha = 0})
            .key(first + 4, {}, file::Curve::In)
            .key(first + 7, {.rotation = 20}, file::Curve::Out)
            .swing(3, {-13, 6})
            .key(first + 15, {}, file::Curve::InOut);
    }
    auto& marks = movie.clip("winmc");
    // Together with the places of win_p1 and win_p2 this meets the hooks of the clock: 375 - 9 and
    // 375 + 9 are 366 and 384, which is 34 and 16 left of 400.
    marks.clip("win_mark", "w1").at(-9, 0);
    marks.clip("win_mark", "w2").at(9, 0);
}

/// What stands still: the clock's housing with a hook for every bell to be won, and the coloured ends of the bars.
void frame(MovieBuilder& movie)
{
    for (int number : {1, 2})
        movie.picture("bar.end" + std::to_string(number), {-10, 8, 30, 30}, [&](cairo_t* c) {
            polygon(c, leaning({0, 11, 6, 22}, lean), side(number));
        });
    movie.picture("bar.clock", {-56, 0, 112, 84}, [](cairo_t* c) {
        Pen pen(c);
        for (double x : {-34., -16., 16., 34.}) {
            // Each hook is drawn round its own origin, and the move is undone before the next one,
            // as otherwise the shifts would add up.
            cairo_save(c);
            cairo_translate(c, x, 59);
            pen.flat({{-3.4, 2}, {-5.4, 10}, {-8, 15, true}, {8, 15, true}, {5.4, 10}, {3.4, 2}}, hue(0x4a4166), 1.8);
            cairo_restore(c);
        }
        const Outline housing{{-25, 6}, {-36, 14}, {-38, 34}, {-52, 50, true}, {-50, 55, true}, {50, 55, true}, {52, 50, true},
            {38, 34}, {36, 14}, {25, 6}};
        pen.flat(housing, gold, 3.4);
        // A smaller dark shape over the golden one turns it into a rim, which is broadest at the
        // bottom, from 49 to 55.
        pen.flat({{-23, 9}, {-33, 16}, {-35, 35}, {-45, 49, true}, {45, 49, true}, {35, 35}, {33, 16}, {23, 9}}, hue(0x231a3e));
    });
}
}

void drawTopBar(MovieBuilder& movie)
{
    // The columns are 20 wide for the clock and 10 for the score; whoever sets several digits in a
    // row has to use the same distance.
    digits(
        movie, "time_txtmc", 20, 33, {.size = 42, .font = capitals, .align = .5, .gradient = {white, hue(0xffe9a8)}, .rim = 0});
    digits(movie, "txtmc_score", 10, 15, {.size = 18, .font = capitals, .align = .5, .rim = 2.4});
    healthBar(movie);
    energyBar(movie);
    faces(movie, "hpbar_facegroup", coral);
    faces(movie, "hpbar_facegroup2", blue);
    winMarks(movie);
    frame(movie);
    movie.picture("time.endless", {-4, -4, 50, 44}, [](cairo_t* c) {
        // Centred on x = 20, the middle of two clock digits. With timemc at 380 both the sign and
        // a pair of digits stand round 400.
        cairo_translate(c, 20, 17);
        endless(c, 20, 7, hue(0xffe9a8));
        endless(c, 20, 3.4, white);
    });
    movie.clip("time_mc").picture("time.endless").called("wuxian");
    movie.clip("score_mc").container("ct");

    auto& top = movie.clip("hpbar_mc", 47)
                    .stop(1)
                    .label("fadin", 2)
                    .label("fadin_fin", barShown)
                    .label("fadout", barShown + 1)
                    .label("fadout_fin", barHidden)
                    .label("destory", barHidden + 1);
    // The bar halts when it is fully in and when it is fully out, on the frames just before the
    // labels "fadout" and "destory".
    for (int frame : {barShown, barHidden}) top.stop(frame).complete(frame);
    // Starts 130 above its place, arrives at frame 25, rests until 26 and is back above at 46. The
    // child ends there, so frame 47 holds nothing.
    const auto slide = [](ChildBuilder& child, Place place) {
        Place above = place;
        above.y -= 130;
        child.last = barHidden;
        child.at(above).key(barShown, place, file::Curve::Out).stay(barShown + 1).key(barHidden, above, file::Curve::In);
    };
    // Pairs lie at equal distances from 400, for instance 352 and 448, and a scale of -1 makes the
    // second one fill and lean the other way.
    slide(top.clip("hpbar_barmc", "bar1"), {.x = 352, .y = 13});
    slide(top.clip("hpbar_barmc", "bar2"), {.x = 448, .y = 13, .scaleX = -1});
    slide(top.clip("energy_bar", "energy1"), {.x = 246, .y = 39});
    slide(top.clip("energy_bar", "energy2"), {.x = 554, .y = 39, .scaleX = -1});
    slide(top.clip("hpbar_facegroup", "face1"), {.x = 244, .y = 38});
    // The faces have a symbol for each side because the colour of the frame differs; the flip
    // alone would not change it.
    slide(top.clip("hpbar_facegroup2", "face2"), {.x = 556, .y = 38, .scaleX = -1});
    slide(top.picture("bar.end1"), {.x = 9});
    slide(top.picture("bar.end2"), {.x = 791, .scaleX = -1});
    slide(top.picture("bar.clock"), {.x = 400});
    slide(top.clip("time_mc", "timemc"), {.x = 380, .y = 12});
    // The marks aren't flipped: w1 and w2 already lie evenly round the clip's origin, so shifting
    // the pair is enough.
    slide(top.clip("winmc", "win_p1"), {.x = 375, .y = 58});
    slide(top.clip("winmc", "win_p2"), {.x = 425, .y = 58});
    slide(top.clip("score_mc", "scoremc"), {.x = 350, .y = 84});
}
