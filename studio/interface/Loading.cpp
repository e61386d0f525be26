/*
 * Builds two movies: the loading cover with its swinging bell and progress bar, and the VS sign
 * shown before a fight. Small pieces are registered as pictures first, put together in the clips
 * cover_bell and cover_bar, and those are then placed on loading_cover_mc. The sign plays its
 * entrance once and then pulses in a loop. Both movies use the picture cover.light, so a change to
 * it shows in each.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Backdrop.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

void drawLoading(MovieBuilder& movie)
{
    // the first screen: the start-up picture comes alive and gets a bar
    drawBackdrop(movie, "cover_ground", hue(0x3d3378), hue(0x1a1233));
    movie.picture("cover.light", {-250, -250, 500, 500}, .25, [](cairo_t* c) { light(c, 0, 0, 250, gold, .8); });
    movie.picture("cover.bell", {-60, -14, 120, 120}, [](cairo_t* c) { bell(c, 0, 0, 1); });
    movie.picture("cover.name", {-210, -90, 430, 170}, 1.5, [](cairo_t* c) { gameName(c); });
    const Rect track{0, 0, 480, 14};
    movie.picture("cover.track", {-8, -8, 504, 30}, 1.25, [&](cairo_t* c) { plate(c, leaning(track), hue(0x2c2148), 3, gold); });
    movie.picture("cover.fill", {-4, -2, 490, 18}, 1.25, [](cairo_t* c) {
        bar(c, {2, 2, 476, 10}, {hue(0xfff6b0), gold, hue(0xff8f2a)});
    });

    auto& swing = movie.clip("cover_bell", 60);
    // Starts at 9, turns to -9 and comes back to 9, so the clip can repeat without a jerk.
    swing.picture("cover.bell").at({.rotation = 9}).swing(29, {-9, 9});
    auto& progress = movie.clip("cover_bar");
    progress.picture("cover.track");
    // The name bar is used on two levels: cover_bar is placed on the cover as bar, and the fill
    // inside it is bar as well.
    progress.picture("cover.fill").called("bar");
    progress.text("txt", {.font = running, .size = 18, .colour = paperCode, .align = file::Align::Centre, .width = 700})
        .at(-107, 28);
    auto& cover = movie.clip("loading_cover_mc");
    cover.clip("cover_ground");
    cover.picture("cover.light").at({.x = 400, .y = 190, .scaleX = 1.2, .scaleY = 1.2, .alpha = .6}).blend("add");
    cover.clip("cover_bell").at({.x = 400, .y = 62, .scaleX = 1.35, .scaleY = 1.35});
    cover.picture("cover.name").at(400, 292);
    cover.clip("cover_bar", "bar").at(157, 470);

    movie.picture("vs", {-90, -70, 180, 140}, 1.5, [](cairo_t* c) {
        const Lettering letters{
            .size = 122, .font = capitals, .align = .5, .gradient = {white, gold, coral}, .rim = 8, .slant = .14};
        // The same letters in one dark colour, without the gradient. Drawn first and 4 to the
        // right and 6 below, they become the shadow.
        Lettering shade = letters;
        shade.gradient = {};
        shade.colour = shade.rimColour = hue(0x5a1440);
        text(c, -2, 49, "VS", shade);
        text(c, -6, 43, "VS", letters);
    });
    // Goes from 100 back to 21, past the entrance. The letters have their plain size at 20 and at
    // 100, so the pulse between them joins up.
    auto& versus = movie.clip("vs_mc", 100).label("beat", 21).go(100, "beat");
    versus.picture("cover.light", 8, 30)
        .at({.scaleX = .4, .scaleY = .4})
        .blend("add")
        .key(30, {.scaleX = 1.5, .scaleY = 1.5, .alpha = 0}, Curve::Out);
    // Crashes in from five times the size, overshoots to .88 at 9 and settles by 20.
    versus.picture("vs")
        .at({.scaleX = 5, .scaleY = 5, .alpha = 0})
        .key(9, {.scaleX = .88, .scaleY = .88}, Curve::In)
        .key(14, {.scaleX = 1.05, .scaleY = 1.05}, Curve::Out)
        .key(20, {}, Curve::InOut)
        .key(60, {.scaleX = 1.05, .scaleY = 1.05}, Curve::InOut)
        .key(100, {}, Curve::InOut);
}
