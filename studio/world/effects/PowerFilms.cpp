/*
 * Draws the light of gathered and released power, the lasting flames, ice and sparks on a fighter,
 * and some puffs of smoke, and returns them as films. The two largest follow a script: strokes
 * gather, a flare swells, then rays and rings break out on a clock of their own that restarts at
 * zero. The lasting ones pass their time through turn(), which splits it into a repeating part and
 * a fading end. Nothing is remembered between frames.
 */
#include "studio/world/effects/EffectFilms.h"
#include "studio/draw/Paint.h"
#include <cmath>

namespace {
/// Rays of light that turn slowly round a heart.
void rays(cairo_t* c, double size, Colour colour, double age, int count, double alpha)
{
    for (int i = 0; i < count; ++i) {
        const double angle = i * 2 * M_PI / count + age * .7 + scatter(i, 2) * .3, reach = size * (.55 + .6 * scatter(i, 3)),
                     spread = .05 + .05 * scatter(i, 4);
        // Each ray has its own reach and so needs its own gradient. Full transparency at the reach
        // hides the straight outer edge of the wedge.
        cairo_pattern_t* fading = cairo_pattern_create_radial(0, 0, 0, 0, 0, reach);
        cairo_pattern_add_color_stop_rgba(fading, 0, 1, 1, 1, alpha);
        cairo_pattern_add_color_stop_rgba(fading, .3, colour.red, colour.green, colour.blue, alpha * .8);
        cairo_pattern_add_color_stop_rgba(fading, 1, colour.red, colour.green, colour.blue, 0);
        cairo_move_to(c, 0, 0);
        cairo_line_to(c, std::cos(angle - spread) * reach, std::sin(angle - spread) * reach);
        cairo_line_to(c, std::cos(angle + spread) * reach, std::sin(angle + spread) * reach);
        cairo_close_path(c);
        cairo_set_source(c, fading);
        cairo_fill(c);
        // The context holds its own reference to the source, so ours can go at once; without this
        // each ray would leak a pattern.
        cairo_pattern_destroy(fading);
    }
}

/// Strokes that rush in from all sides, before the power breaks out.
void gather(cairo_t* c, double size, Colour colour, double age, int count)
{
    for (int i = 0; i < count; ++i) {
        // Strokes have a head start of their own: with .3 added, one arrives at age .7 and is
        // skipped from then on.
        const double angle = i * 2 * M_PI / count + scatter(i, 5), turn = age + .5 * scatter(i, 6);
        if (turn > 1) continue;
        const double near = size * (1 - turn) * 1.1, far = near + size * .35 * (1 - turn * .5), x = std::cos(angle),
                     y = std::sin(angle);
        fill(c, lock(x * near, y * near, x * far, y * far, size * .035), hot(colour, .5), turn * 1.4);
    }
}

/// The long thin cross of a lens when something flashes.
void flare(cairo_t* c, double size, Colour colour, double strength)
{
    // Callers count on this exit: the hitover film passes 1 - t * 2, which is negative in its
    // second half.
    if (strength <= 0) return;
    const auto stroke = [&](double x, double y, double width, Colour tint) {
        // The side points are the end point turned by a right angle and scaled, so one formula
        // serves both arms. Strength thins the arms but does not shorten them.
        fill(c, {{-x, -y, true}, {y * width, -x * width}, {x, y, true}, {-y * width, x * width}}, tint);
    };
    light(c, 0, 0, size * .7, colour, strength);
    stroke(size, 0, .05 * strength, colour);
    stroke(0, size * .6, .06 * strength, colour);
    stroke(size * .8, 0, .02 * strength, white);
    stroke(0, size * .45, .025 * strength, white);
    disc(c, 0, 0, size * .07 * strength, white);
}

/// A loop of this many frames, then its end: (turn within the loop, how much is left).
struct Turn {
    double phase, left;
};
// With a share of .5, age .25 gives phase .5 and left 1, while age .75 gives phase .5 and left .5.
// The share must lie strictly between 0 and 1, as both it and its remainder are divisors.
Turn turn(double age, double loopShare)
{
    return {std::fmod(age / loopShare, 1), age < loopShare ? 1 : 1 - (age - loopShare) / (1 - loopShare)};
}
}

std::vector<EffectFilm> powerFilms()
{
    const Colour gold = rgb("#ffa818"), amber = rgb("#ff6a10"), sky = rgb("#2898ff"), rose = rgb("#ff4a6a"),
                 violet = rgb("#8a60ff");
    const Colour flame = rgb("#ff5208"), frost = rgb("#18a0ff"), spark = rgb("#7a50ff"), smoky = rgb("#c4bccc");
    return {
        {"XG_bs", 18, 140, [=](cairo_t* c, double t) {
            if (t < .4) gather(c, 100, gold, t / .4, 22);
            // Leaving here keeps `out` below from going negative. The gathering strokes last until
            // .4 and so overlap the start of the outbreak.
            if (t < .32) return flare(c, 60, gold, t * 2);
            // Stretches the rest of the film to 0 to 1: t = .66 gives .5, where the rays' alpha is
            // .4.
            const double out = (t - .32) / .68;
            rays(c, 130, gold, out, 14, (1 - out) * .8);
            ring(c, 100, gold, out, 1);
            flare(c, 130, gold, std::pow(1 - out, 1.5));
        }, .8},
        {"XG_cbs", 26, 200, [=](cairo_t* c, double t) {
            if (t < .45) gather(c, 150, sky, t / .45, 34);
            if (t < .38) return flare(c, 90, sky, t * 2);
            const double out = (t - .38) / .62;
            rays(c, 190, amber, out, 20, (1 - out) * .5);
            ring(c, 150, gold, out, 1);
            // This ring starts later but is stretched by .88, so it ends together with the first.
            if (out > .12) ring(c, 90, sky, (out - .12) / .88, .3);
            flare(c, 115, gold, std::pow(1 - out, 1.4));
        }, .8},
        {"xg_hitover", 22, 190, [=](cairo_t* c, double t) {
            cairo_translate(c, 0, -28);
            ring(c, 130, gold, t, 1);
            burst(c, 60, rose, t * .9, 8, 13);
            if (t < .7) burst(c, 34, gold, t * 1.2, 2, 9);
            flare(c, 180, gold, 1 - t * 2);
        }, .8},
        {"xg_fire_ing", 16, 100, [=](cairo_t* c, double t) {
            const auto [phase, left] = turn(t, .5);
            aura(c, 24 * (.5 + .5 * left), flame, phase, 2);
            // The fire's age swings only between .2 and .55, so it keeps burning while `left`
            // shrinks it.
            fire(c, 17 * left, hot(flame, .15), .2 + .35 * phase, 5);
        }, 1.5, 8},
        {"xg_ice_ing", 16, 80, [=](cairo_t* c, double t) {
            const auto [phase, left] = turn(t, .5);
            cairo_translate(c, 0, -4);
            // The same ice is drawn on both sides by mirroring. The shift follows the mirror and
            // so leads outwards each time; restoring keeps the second pass from building on the
            // first.
            for (const int side : {-1, 1}) {
                cairo_save(c);
                cairo_scale(c, side, 1);
                cairo_translate(c, 7, 0);
                // The age stands still at .5 during the loop and runs from .6 to 1 only in the
                // ending.
                ice(c, 27, frost, left < 1 ? .6 + .4 * (1 - left) : .5, side + 4);
                cairo_restore(c);
            }
            // The glint goes round once per loop, so it is back at its start when phase returns to
            // 0.
            light(c, 10 * std::cos(phase * 2 * M_PI), -26 + 16 * std::sin(phase * 2 * M_PI), 14, white, left * .7);
        }, 1.5, 8},
        {"xg_dian_ing", 16, 80, [=](cairo_t* c, double t) {
            const auto [phase, left] = turn(t, .5);
            cairo_translate(c, 0, -28);
            // The last argument steps through 0, 3, 6 and 9, which changes the bolt four times per
            // loop: phase .3 gives 3.
            lightning(c, 30 * (.6 + .4 * left), spark, phase * .6, int(phase * 4) * 3);
        }, 1.5, 8},
        {"XG_fz_varsel_mc", 8, 90, [=](cairo_t* c, double t) { smoke(c, 26, smoky, t, 1); }, 1},
        {"XG_fz_tessic_mc", 8, 60, [=](cairo_t* c, double t) { pillar(c, 9, sky, t, 52); }, 1},
        {"XG_tishen", 10, 100, [=](cairo_t* c, double t) { smoke(c, 30, smoky, t, 5); }, .8},
        {"XG_tishen2", 10, 90, [=](cairo_t* c, double t) { smoke(c, 24, smoky, t, 8); }, .8},
        {"XG_bsq", 12, 130, [=](cairo_t* c, double t) {
            cairo_translate(c, 0, -28);
            gather(c, 64, violet, t, 20);
        }, .7},
        {"XG_baoqi", 14, 150, [=](cairo_t* c, double t) {
            cairo_translate(c, 0, -28);
            ring(c, 84, violet, t, 1);
            burst(c, 44, violet, t, 4, 11);
        }, .5},
        {"XG_ghost_step", 9, 40, [=](cairo_t* c, double t) { ring(c, 18, violet, t, .3); }, 1},
    };
}
