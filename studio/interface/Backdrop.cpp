/*
 * Builds a looping clip from a gradient stretched over the screen and leaning stripes that drift
 * to the right above it.
 */
#include "studio/interface/Backdrop.h"
#include "studio/draw/Ui.h"

void drawBackdrop(MovieBuilder& movie, const std::string& name, Colour top, Colour bottom)
{
    constexpr double width = 44, lean = .35, height = 600;
    constexpr int turn = 150; // frames until a stripe stands where its neighbour stood
    movie.picture("stripe", {-4, 0, width + height * lean + 8, height}, .5, [&](cairo_t* c) {
        polygon(c, ui::leaning({0, 0, width, height}, lean), white, .055);
    });
    movie.picture(name + ".ground", {0, 0, 16, height}, .5, [&](cairo_t* c) { fade(c, {0, 0, 16, height}, {{top}, {bottom}}); });

    auto& clip = movie.clip(name, turn);
    clip.picture(name + ".ground").at({.x = -100, .scaleX = 64});
    // The first stripe starts off the screen, at -298. By frame 150 a stripe has gone 149/150 of
    // the 88 to its neighbour's place; the return to frame 1 makes the last step, so the loop
    // shows no jump.
    for (double x = -height * lean - 2 * width; x < 800; x += 2 * width)
        clip.picture("stripe").at(x, 0).key(turn, {.x = x + 2 * width * (turn - 1) / turn});
}
