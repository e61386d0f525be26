/*
 * Builds the title movie: an evening sky, a rack of swinging bells, six fighters who come in from
 * the sides, the falling name and the step to the menu. The smaller clips loop by themselves,
 * while stg_title sets when each of them enters and leaves. All of them go by name into one
 * MovieBuilder, and drawCast and drawSweep add to a clip that the caller has begun. Depth follows
 * the order in which children are added to stg_title, so the calls in drawTitle cannot be moved
 * freely.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Figure.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
// The title rests on frame 50 until the menu is wanted, and the menu part begins on the very next
// frame. Later times are written as menu plus some frames, so they move along with it.
constexpr int waiting = 50, menu = 51;

/// Evening over the harbour: all of it soft or flat, so that few pixels do.
void drawSky(MovieBuilder& movie)
{
    const Colour high = hue(0x2a2f72), rose = hue(0xd65a8a), warm = hue(0xffb57a), sea = hue(0x6a4f8e);
    movie.picture("sky", {0, 0, 800, 600}, .5, [&](cairo_t* c) {
        fade(c, {0, 0, 800, 430}, {{high}, {blend(high, rose, .45)}, {rose}, {warm}});
        fade(c, {0, 430, 800, 170}, {{blend(warm, rose, .5)}, {sea}, {hue(0x33275c)}});
        light(c, 400, 400, 420, hue(0xffa060), .8);
    });
    movie.picture("sun", {-150, -150, 300, 152}, 1.25, [](cairo_t* c) {
        // Keeps only what is above y = 0. That line is put on the horizon at y = 430, so the sun
        // can be stretched upwards from it without leaving the water.
        cairo_rectangle(c, -150, -150, 300, 150);
        cairo_clip(c);
        disc(c, 0, 0, 140, hue(0xfff2c8));
        disc(c, 0, 0, 126, hue(0xffe4a0), .7);
    });
    movie.picture("glitter", {-200, 0, 400, 110}, 1.25, [](cairo_t* c) {
        for (int i = 0; i < 46; ++i) {
            // Strips widen their spread and thicken towards the viewer: at y = 3 they reach about
            // 92 to either side and are 1.5 high, at y = 100 they reach 160 and are 3.9 high.
            const double y = 3 + 104 * std::pow(scatter(i), 1.5), width = 16 + 60 * scatter(i, 2), reach = 90 + y * .7;
            box(c, {(scatter(i, 3) - .5) * 2 * reach - width / 2, y, width, 1.4 + y * .025}, hue(0xffe9b8), .75);
        }
    });
    for (int i = 0; i < 3; ++i)
        movie.picture("cloud" + std::to_string(i), {-220, -74, 440, 84}, 1, [&](cairo_t* c) {
            // All five dark bars come first, then the five light ones. Done bar by bar, the dark
            // of one would cut through the light of another; this way they join into one cloud
            // with a dark edge. The light bars have a radius of 15 against 17.
            for (int lit : {0, 1})
                for (int k = 0; k < 5; ++k) {
                    const double width = 150 + 90 * scatter(k, i), height = 17, x = (scatter(k, i + 5) - .5) * 190,
                                 y = -k * 11. - 10;
                    cairo_new_path(c);
                    // Two half circles; cairo joins them with straight lines into a bar with round
                    // ends.
                    cairo_arc(c, x - width / 2 + height, y, height - lit * 2, M_PI / 2, 3 * M_PI / 2);
                    cairo_arc(c, x + width / 2 - height, y, height - lit * 2, -M_PI / 2, M_PI / 2);
                    cairo_close_path(c);
                    const bool low = i == 2;                        // where the sky itself is as bright as the others
                    const Colour colour = lit ? hue(low ? 0xffc4a0 : 0xf58aa0) : hue(low ? 0xf08a90 : 0xc25288);
                    cairo_set_source_rgb(c, colour.red, colour.green, colour.blue);
                    cairo_save(c);
                    if (lit) cairo_translate(c, 0, -3);
                    cairo_fill(c);
                    cairo_restore(c);
                }
        });
    movie.picture("dark", {0, 0, 16, 200}, .5, [](cairo_t* c) {
        fade(c, {0, 0, 16, 200}, {{night, 0}, {night, .55}, {night, .95}});
    });
    movie.picture("quay", {0, 0, 16, 70}, 1, [](cairo_t* c) {
        box(c, {0, 0, 16, 70}, hue(0x2a1a40));
        box(c, {0, 0, 16, 3}, hue(0x8c4a68));
        for (double y : {3., 20., 44.}) box(c, {0, y, 16, 2}, hue(0x1a1030));
    });
    // Stretched 100 times, 8 by 6 covers the whole 800 by 600.
    movie.picture("dusk", {0, 0, 8, 6}, 1, [](cairo_t* c) { box(c, {0, 0, 8, 6}, night); });

    // Each cloud drifts for 600 frames and is back where it started on frame 1200, so the loop
    // shows no jump. The first one goes from x = 130 to 190 and back.
    auto& drift = movie.clip("title_clouds", 1200);
    for (auto [number, x, y, scale, way] : {std::tuple{0, 130., 150., 1., 60.}, {1, 690., 210., .85, -50.},
             {2, 330., 300., .7, 45.}, {2, 60., 345., .6, 70.}, {2, 760., 330., .6, -40.}})
        drift.picture("cloud" + std::to_string(number))
            .at({.x = x, .y = y, .scaleX = scale, .scaleY = scale, .alpha = .8})
            .key(600, {.x = x + way, .y = y, .scaleX = scale, .scaleY = scale, .alpha = .8}, Curve::InOut)
            .key(1200, {.x = x, .y = y, .scaleX = scale, .scaleY = scale, .alpha = .8}, Curve::InOut);
}

/// The frame from which the hundred bells hang: one beam across the screen, and two lower ones at the sides.
void drawRack(MovieBuilder& movie)
{
    const Colour wood = hue(0x5a2f56), edge = hue(0x8c4a68), shade = hue(0x3a1f44);
    movie.picture("beam", {0, -4, 830, 34}, 1.25, [&](cairo_t* c) {
        box(c, {0, 0, 830, 22}, wood);
        box(c, {0, 0, 830, 4}, edge);
        box(c, {0, 17, 830, 5}, shade);
        for (int i = 0; i < 14; ++i) disc(c, 30 + i * 60, 10.5, 4, gold, .55);
    });
    movie.picture("post", {-14, 0, 28, 600}, 1, [&](cairo_t* c) {
        box(c, {-11, 0, 22, 600}, wood);
        box(c, {-11, 0, 6, 600}, shade);
        box(c, {7, 0, 4, 600}, edge);
    });
    movie.picture("small.bell", {-60, -18, 120, 120}, .8, [&](cairo_t* c) {
        cairo_push_group(c);
        bell(c, 0, 0, 1, hue(0xd88a5a));
        // The group is kept as a pattern because it is needed twice: painted as the bell, then
        // used as a mask so that the wood colour falls on the bell alone and not on the square
        // around it. The pattern belongs to this function and has to be destroyed at the end.
        cairo_pattern_t* shape = cairo_pop_group(c);
        cairo_set_source(c, shape);
        cairo_paint(c);
        cairo_set_source_rgba(c, wood.red, wood.green, wood.blue, .68); // far away, against the light
        cairo_mask(c, shape);
        cairo_pattern_destroy(shape);
    });
    auto& rack = movie.clip("title_rack", 120);
    for (double x : {52., 748.}) rack.picture("post").at(x, 0);
    const auto row = [&](double left, double right, double y, int count, double size) {
        // The beam is drawn 830 wide, so this factor fits it to the row; from -15 to 815 it is 1.
        rack.picture("beam").at({.x = left, .y = y, .scaleX = (right - left) / 830});
        for (int i = 0; i < count; ++i) {
            // Each bell hangs in the middle of its equal share of the beam. With 15 bells on 830
            // units a share is about 55.3, and the first hangs at x = 12.7.
            const double x = left + (right - left) * (i + .5) / count, swing = 3 + 4 * scatter(i, int(y));
            // Says how far into its swing a bell is on frame 1, so that they do not move in step.
            // With phase 20 a bell starts at half its swing, is at the far side on frame 41, at
            // the near side on 101, and back at half on 120, ready to loop. Phase 0 would ask for
            // frame 121, so that key is held to 120, the clip's last.
            const int phase = int(60 * scatter(i, int(y) + 1));
            const auto hang = [&](double turn) {
                // The beam is 22 high, so the bell hangs from its lower edge and turns about that
                // point.
                return Place{.x = x, .y = y + 22, .scaleX = size, .scaleY = size, .rotation = turn};
            };
            rack.picture("small.bell")
                .at(hang(swing * std::cos(phase * M_PI / 60)))
                .key(60 - phase + 1, hang(-swing), Curve::InOut)
                .key(120 - phase + 1 > 120 ? 120 : 121 - phase, hang(swing), Curve::InOut)
                .key(120, hang(swing * std::cos(phase * M_PI / 60)), Curve::InOut);
        }
    };
    row(-15, 815, 250, 15, .42);
    row(-15, 815, 118, 12, .54);
    row(-15, 815, -6, 9, .7);
}

// One fighter of the title: who it is, how it stands, where it ends up and when it comes in.
struct Actor {
    const char *fighter, *pose;
    Pose::Mood mood;
    // The origin of the figure on the screen. It may lie below 600; the picture is then cut at the
    // screen's edge. With y = 740 it ends 140 above the origin, at 600, and with y = 532 it keeps
    // the full 60 below it.
    double x, y, size;
    bool left; ///< faces left
    Colour tint;
    int enters;
};

void drawCast(MovieBuilder& movie, const Cast& cast, ClipBuilder& title)
{
    const Colour far{.62, .5, .74}, middle{.78, .7, .88}, near{1, .96, .95};
    // From far to near, which is also the order of depth: later ones stand in front. They enter in
    // this order too, from frame 4 to frame 16.
    const Actor actors[] = {
        {"M108", "wild", Pose::Mood::Shout, 168, 532, 1.28, false, far, 4},
        {"M073", "pole", Pose::Mood::Calm, 646, 548, 1.4, true, far, 6},
        {"M042", "heavy", Pose::Mood::Calm, 48, 610, 1.5, false, middle, 9},
        {"M174", "caster", Pose::Mood::Calm, 764, 610, 1.5, true, middle, 11},
        {"M001", "fist", Pose::Mood::Calm, 132, 740, 1.86, false, near, 14},
        {"M097", "heavy", Pose::Mood::Calm, 682, 764, 1.82, true, near, 16},
    };
    for (const Actor& actor : actors) {
        const std::string name = actor.fighter;
        Pose pose = cast.pose(actor.pose);
        pose.mood = actor.mood;
        // only what can be seen: nothing below the screen
        movie.picture(name, {-200, -420, 440, 420 + std::min(60., 600 - actor.y)}, actor.size > 1.6 ? 1.6 : 1.3, [&](cairo_t* c) {
            cairo_scale(c, actor.size, actor.size);
            figure(c, pose, cast.fighter(name).forms[0], actor.tint, .72);
        });
        // Adding the time of entry gives each breath its own length, 68 to 80 frames, so the six
        // do not breathe together. The mirroring for those who face left is repeated in every key,
        // or they would turn over between two keys.
        auto& breath = movie.clip("title_" + name, 64 + actor.enters);
        breath.picture(name)
            .at({.scaleX = actor.left ? -1. : 1.})
            .key(32, {.scaleX = actor.left ? -1. : 1., .scaleY = 1.012}, Curve::InOut)
            .key(breath.frames, {.scaleX = actor.left ? -1. : 1.}, Curve::InOut);
        // Each comes from the side it will stand on. The picture reaches at most 240 from its
        // origin, so at -260 and at 1060 nothing of it shows on a screen 800 wide.
        const double outside = actor.x < 400 ? -260 : 1060;
        // Waits outside until its frame, then takes 10 frames to its place; the last arrives on
        // frame 26.
        title.clip("title_" + name)
            .at(outside, actor.y)
            .key(actor.enters, {.x = outside, .y = actor.y})
            .key(actor.enters + 10, {.x = actor.x, .y = actor.y}, Curve::Back);
    }
}

/// A band of light that runs through the letters of the name.
void drawSweep(MovieBuilder& movie, ClipBuilder& logo)
{
    constexpr int frames = 12;
    std::vector<std::string> film;
    for (int i = 0; i < frames; ++i) {
        film.push_back("sweep" + std::to_string(i));
        const double x = -230 + i * 36.;
        movie.picture(film.back(), {-200, -70, 400, 110}, 1.5, [&](cairo_t* c) {
            // The letters' outline becomes the clip, so the two slanted bands drawn next colour
            // only the letters.
            textPath(c, 0, 26, "百钟擂台", {.size = 104, .align = .5, .spacing = 4});
            cairo_clip(c);
            polygon(c, leaning({x, -70, 34, 110}, .4), white, .85);
            polygon(c, leaning({x + 44, -70, 9, 110}, .4), white, .7);
        });
    }
    // One picture a frame, from 60 to 71. The name's clip has 150 frames, so the light passes once
    // in each round.
    logo.film(film, 60, 60 + frames - 1);
}
}

void drawTitle(MovieBuilder& movie, const Cast& cast)
{
    drawSky(movie);
    drawRack(movie);
    // Frames 1 to 50 bring in the picture and the name, and 51 to 75 make room for the menu. The
    // stops on 1, 50 and 75 hold the title until it is sent on.
    auto& title = movie.clip("stg_title", 75).stop(1).complete(43).stop(waiting).label("menu", menu).stop(75).complete(75);
    title.picture("sky");
    title.picture("sun").at({.x = 400, .y = 430, .scaleY = .4}).key(30, {.x = 400, .y = 430}, Curve::Out);
    title.clip("title_clouds");
    title.picture("glitter").at(400, 430);
    title.clip("title_rack").at(0, -40).key(20, {}, Curve::Out);
    title.picture("dark").at({.y = 400, .scaleX = 50});
    title.picture("quay").at({.y = 530, .scaleX = 50});
    // night falls behind the menu, so that its faint entries can be read
    title.picture("dusk", menu)
        .at({.scaleX = 100, .scaleY = 100, .alpha = 0})
        .key(menu + 12, {.scaleX = 100, .scaleY = 100, .alpha = .62});
    // Added after the dusk, so the night darkens the sky, the rack and the quay but leaves the
    // fighters bright.
    drawCast(movie, cast, title);
    // The dark strip once more, only 80 high and in front of the fighters, so that they sink into
    // shadow at the lower edge.
    title.picture("dark").at({.y = 520, .scaleX = 50, .scaleY = .4});

    // the name: it falls into place, and moves up to make room for the menu
    movie.picture("name.chinese", {-210, -90, 430, 150}, [](cairo_t* c) { chineseName(c); });
    movie.picture("name.english", {-170, 30, 340, 50}, [](cairo_t* c) { englishName(c); });
    movie.picture("name.bell", {-60, -14, 120, 120}, [](cairo_t* c) { bell(c, 0, 0, 1); });
    movie.picture("name.light", {-200, -200, 400, 400}, .5, [](cairo_t* c) { light(c, 0, 0, 200, hue(0xffd080)); });
    auto& logo = movie.clip("title_name", 150);
    logo.picture("name.chinese");
    logo.picture("name.english");
    drawSweep(movie, logo);
    auto& swing = movie.clip("title_bell", 60);
    swing.picture("name.light").at({.y = 50, .scaleX = .9, .scaleY = .9, .alpha = .8}).blend("add");
    swing.picture("name.bell").at({.rotation = 9}).swing(29, {-9, 9});

    // The name lands on frame 25 at 1.08, swells to home by 29 and rests there. From the menu on
    // it goes to top, at less than half the size, and arrives on frame 60.
    const Place home{.x = 400, .y = 226, .scaleX = 1.16, .scaleY = 1.16}, top{.x = 398, .y = 50, .scaleX = .54, .scaleY = .54};
    // Held above the screen until frame 24, down by 34, and gone upwards again by 58, before the
    // name has reached its place at the top.
    title.clip("title_bell")
        .at({.x = 400, .y = -180, .scaleX = 1.25, .scaleY = 1.25})
        .stay(24)
        .key(34, {.x = 400, .y = 16, .scaleX = 1.25, .scaleY = 1.25}, Curve::Back)
        .stay(waiting)
        .key(menu + 7, {.x = 400, .y = -190, .scaleX = 1.25, .scaleY = 1.25}, Curve::In);
    title.clip("title_name", "", 20)
        .at({.x = 400, .y = 226, .scaleX = 4, .scaleY = 4, .alpha = 0})
        .key(25, {.x = 400, .y = 226, .scaleX = 1.08, .scaleY = 1.08}, Curve::In)
        .key(29, home, Curve::Out)
        .stay(waiting)
        .key(menu + 9, top, Curve::Back);
    // A flash for the landing: it starts one frame before the name arrives and has faded out on
    // its last frame, 36.
    title.picture("name.light", 24, 36)
        .at({.x = 400, .y = 226, .scaleX = 2, .scaleY = 1.2})
        .blend("add")
        .key(36, {.x = 400, .y = 226, .scaleX = 4, .scaleY = 2, .alpha = 0}, Curve::Out);

    movie.picture("press", {-190, -36, 380, 68}, [](cairo_t* c) {
        text(c, 0, 0, "按任意键开始", {.size = 30, .align = .5, .rim = 4, .spacing = 4});
        text(c, 2, 24, "PRESS ANY KEY", {.size = 19, .font = capitals, .align = .5, .colour = gold, .rim = 3, .spacing = 4});
    });
    auto& press = movie.clip("title_press", 40);
    // Fades to a quarter and back in 40 frames, ending as it began so that the blinking goes on
    // evenly.
    press.picture("press").key(20, {.alpha = .25}, Curve::InOut).key(40, {}, Curve::InOut);
    // Present only from frame 38 to 55. When the menu begins, it is pressed flat and wide within
    // four frames while it fades.
    title.clip("title_press", "", 38, menu + 4)
        .at({.x = 400, .y = 430, .alpha = 0})
        .key(44, {.x = 400, .y = 430})
        .stay(menu)
        .key(menu + 4, {.x = 400, .y = 430, .scaleX = 1.5, .scaleY = .1, .alpha = 0}, Curve::In);

    // the chosen entry always stands on this plate
    movie.picture("choice", {-150, -46, 300, 92}, [](cairo_t* c) { panel(c, {-126, -35, 232, 70}, coral, .3, 3.6); });
    // Comes in from the right: at x = 1000 its left edge is at 850, outside the screen. It sets
    // out on frame 53 and arrives on 62.
    title.picture("choice", menu + 2).at({.x = 1000, .y = 297}).key(menu + 11, {.x = 395, .y = 297}, Curve::Back);
    // Added last, so the entries lie above the plate.
    title.container("btnct", menu);
}
