/*
 * Assembles ui_fight, the movie clip that holds the whole display of a fight. drawFight first lets
 * the other drawing functions and the local helpers register their symbols, then places the
 * finished gauges, bars, banners and hit counters under the names by which they are addressed. The
 * player markers and the loading panel are registered too, but stand as clips of their own outside
 * ui_fight.
 */
#include "studio/interface/fight/Fight.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
void hitCounter(MovieBuilder& movie)
{
    std::vector<std::string> film;
    for (char digit = '0'; digit <= '9'; ++digit) {
        // Wrapping the prefix in a string matters: a char added to a bare literal would move the
        // pointer instead of appending. Digit d ends up on frame d + 1.
        film.push_back(std::string("hits.") + digit);
        movie.picture(film.back(), {-12, -6, 62, 70}, [&](cairo_t* c) {
            text(c, 14, 52, {digit},
                {.size = 66, .font = capitals, .align = .5, .gradient = {white, hue(0xffe27a), coral}, .rim = 4.6, .slant = .12});
        });
    }
    movie.clip("hits_num_mc", 10).stop(1).film(film);
    movie.picture("hits.word", {-60, -20, 190, 84}, [](cairo_t* c) {
        text(c, 52, 26, "HITS", {.size = 26, .font = capitals, .spacing = 1, .slant = .12});
        text(c, 48, 50, "连击", {.size = 22, .colour = gold});
    });
    movie.picture("hits.streak", {-150, -14, 290, 84}, 1, [](cairo_t* c) {
        cairo_pattern_t* ends = cairo_pattern_create_linear(-140, 0, 130, 0);
        // The streak is clear at both ends and darkest from .35 to .8 of its length, so it has no
        // hard edge to the left or right.
        for (auto [at, alpha] : {std::pair{0., 0.}, {.35, .62}, {.8, .62}, {1., 0.}})
            cairo_pattern_add_color_stop_rgba(ends, at, night.red, night.green, night.blue, alpha);
        outline(c, {{-130, 4}, {134, -8}, {122, 54}, {-146, 66}});
        cairo_set_source(c, ends);
        cairo_fill(c);
        cairo_pattern_destroy(ends);
    });

    auto& counter =
        movie.clip("hits_mc", 56).script("hits_mc").label("hidden", 1).label("fadin", 10).label("update", 21).label("fadout", 39);
    // The three stops are the states hidden, shown and updated. Fading out from 39 runs without a
    // halt to 56 and then returns to the hidden state.
    counter.stop(1).stop(20).stop(38).go(56, "hidden");
    // All three parts share these keys, which must fit the labels: in by 15, a jump to the
    // enlarged size at 21 that dies down by 28, and out from 39 to 56. Going to "update" again
    // replays the jump for a new hit.
    const auto animate = [](ChildBuilder& child, double away, double bounce) {
        child.at({.x = away, .alpha = 0})
            .stay(10)
            .key(15, {}, Curve::Back)
            .stay(20)
            .key(21, {.y = -7 * (bounce - 1) * 8, .scaleX = bounce, .scaleY = bounce})
            .key(28, {}, Curve::Out)
            .stay(39)
            .key(43, {.y = -4, .scaleX = 1.06, .scaleY = 1.06})
            .key(56, {.y = -30, .alpha = 0}, Curve::In);
    };
    animate(counter.picture("hits.streak"), -60, 1);
    animate(counter.container("ct"), 40, 1.35);
    animate(counter.picture("hits.word").called("hitsmc"), 90, 1);
}

void markers(MovieBuilder& movie)
{
    for (int number : {1, 2}) {
        const std::string picture = "marker" + std::to_string(number);
        movie.picture(picture, {-24, -46, 48, 54}, [&](cairo_t* c) {
            // The tip of the triangle is the origin, so the marker points at exactly the spot
            // where it is placed.
            plate(c, {{0, 0}, {-9, -13}, {9, -13}}, side(number), 2.4);
            text(c, 0, -18, std::to_string(number) + "P",
                {.size = 20, .font = capitals, .align = .5, .colour = side(number), .rim = 2.8});
        });
        auto& marker = movie.clip("player_pos_p" + std::to_string(number), 24);
        // Four up and back within the clip's 24 frames, so it repeats without a jump.
        marker.picture(picture).key(12, {.y = -4}, Curve::InOut).key(24, {}, Curve::InOut);
    }
}

/// What loads before a fight; it slides away downwards.
void loadingPanel(MovieBuilder& movie)
{
    const Rect track{0, 0, 640, 14};
    movie.picture("load.panel", {-30, -44, 720, 84}, 1.25, [&](cairo_t* c) {
        plate(c, leaning({-22, -38, 680, 68}), night, 0, night, .86);
        plate(c, leaning(track), hue(0x2c2148), 3, gold);
        text(c, 6, -12, "LOADING", {.size = 20, .font = capitals, .colour = gold, .rim = 0, .spacing = 2});
    });
    movie.picture("load.fill", {-4, -2, 660, 18}, 1.25, [&](cairo_t* c) {
        // Inset by 2 on each side of the track: 640 by 14 leaves 636 by 10. As a child of its own
        // called bar, it can change without the panel behind it.
        bar(c, {2, 2, 636, 10}, {hue(0xfff6b0), gold, hue(0xff8f2a)});
    });
    auto& progress = movie.clip("loading_bar");
    progress.picture("load.panel");
    progress.picture("load.fill").called("bar");
    progress
        .text("txt", {.text = "", .font = running, .size = 18, .colour = paperCode, .align = file::Align::Centre, .width = 640})
        .at(6, -31);
    movie.clip("loading_sltui").clip("loading_bar", "bar").at(78, 568);
    // Nested clips with fixed names: the filling is reached as sltui, bar, bar and the line of
    // text as sltui, bar, txt.
    movie.clip("loading_fight_mc").clip("loading_sltui", "sltui");
}
}

void drawFight(MovieBuilder& movie)
{
    drawTopBar(movie);
    drawGauges(movie);
    drawBanners(movie);
    hitCounter(movie);
    markers(movie);
    loadingPanel(movie);

    // The gauges stand 280 to either side of the middle at 400. Side 2 has a gauge symbol of its
    // own, while both hit counters are instances of the same clip.
    auto& whole = movie.clip("ui_fight");
    whole.clip("qbar_mc", "fzqi1").at(120, 515);
    whole.clip("qbar_mc2", "fzqi2").at(680, 515);
    whole.clip("hpbar_mc", "hpbarmc");
    whole.clip("startKOmc", "startKOmc");
    whole.clip("hits_mc", "hits1").at(30, 108);         // stand on the band of a K.O.
    whole.clip("hits_mc", "hits2").at(646, 108);
}
