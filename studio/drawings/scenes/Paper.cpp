/*
 * Draws animated paper and ink scenes through cairo, each computed from age and seed alone, so
 * that any frame can be drawn without the ones before it. The scene functions overlap their phases
 * by age, paint light and trails first, and then build outlines point by point. The sheet scenes
 * deform or swap those outlines over time, while the brush scene sweeps many thin outlines along
 * one curve and ends them in a blot. Widths and positions scale with size throughout.
 */
#include "studio/drawings/Sketch.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

/// A paper strip with a painted sign: flies in from behind, slaps on upright, its sign lights up, and it goes up in flames.
void talisman(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The phases overlap a little: the strip begins to stick at .27, before its flight ends at .3.
    const double flight = span(age, 0, .3), stuck = span(age, .27, .42), lit = span(age, .4, .62), burnt = span(age, .66, .98);
    const double x = -size * 2.2 * std::pow(1 - flight, 1.4), wind = size * .2 * (1 - stuck);
    // In flight the strip lies turned by a quarter; sticking springs it upright, apart from a
    // small tilt that depends on the seed.
    const double angle = (scatter(seed, 3) - .5) * .3 + pi / 2 * (1 - spring(stuck));
    // Maps sheet coordinates, -1 to 1 both ways, to the picture. Outline and sign both go through
    // it, so the painted strokes flutter with the paper; once stuck, wind is 0 and the sheet is
    // still.
    const auto at = [&](double u, double v, bool sharp = false) -> Knot {
        return {u * size * .42 + wind * std::sin(v * 2.6 - age * 32), v * size, sharp};
    };
    if (stuck == 0) {
        const Local trail(c, {.x = x - size * .9});
        lines(c, size * .45, colour, .2, seed);
    }
    if (stuck > 0) ring(c, size * 1.3, colour, span(age, .3, .6), 1);
    light(c, x, 0, size * (1.1 + .9 * lit), colour, .35 + .65 * lit - burnt);
    if (burnt > 0) burst(c, size * 1.35, colour, burnt * .95, seed, 8);
    // At burnt 1 the lower edge has reached the upper one and no sheet is left to draw. The burst
    // comes before this return so that it gets its last frame.
    if (burnt >= 1) return;

    const Local local(c, {.x = x, .turn = angle, .wide = 1 + .25 * std::sin(stuck * pi), .high = 1 + .12 * std::sin(lit * pi)});
    Pen pen(c);
    // The lower edge in sheet coordinates, going from 1 up to -1; at burnt .25 it stands at .5.
    const double end = 1 - 2 * burnt; // burns from below
    // The outline runs round once: top, right side down, lower edge from right to left, left side
    // up. Both side loops stop at end, so they lose points as the sheet burns.
    Outline sheet{at(-1, -1, true), at(-.35, -1.1, true), at(.35, -1.1, true), at(1, -1, true)};
    for (double v = -.6; v < end; v += .4) sheet.push_back(at(1, v));
    // Seven points make the lower edge; once it burns, every second one is raised by .22 for a
    // ragged look.
    for (int i = 0; i <= 6; ++i) sheet.push_back(at(1 - i / 3.0, end - (burnt > 0 ? .22 * (i % 2) : 0), true));
    for (double v = end - .2; v > -.9; v -= .4) sheet.push_back(at(-1, v));
    pen.shape(sheet, blend(paper, hot(colour, .75), lit), size * .045, {size * .09, -size * .05, -.35});

    // Clipping to what is left of the sheet makes the sign burn away with it. The clip ends before
    // the fire, which has to rise beyond the paper.
    pen.clip(sheet);
    const Colour sign = blend(deep(colour), colour, lit);
    // Takes the points by value because it maps them in place.
    const auto stroke = [&](Outline points, double width) {
        for (Knot& point : points) point = at(point.x, point.y, point.sharp);
        pen.line(points, size * width, sign);
    };
    stroke({{-.9, -.84}, {.9, -.84}}, .05);
    for (const double dot : {-.5, 0.0, .5}) stroke({{dot, -.7}, {dot * .8, -.6}}, .11);
    stroke({{-.65, -.4}, {0, -.46}, {.65, -.4}}, .1);
    stroke(seed % 2 ? Outline{{-.6, -.02}, {0, -.24}, {.6, -.02}} : Outline{{-.6, -.22}, {0, -.02}, {.6, -.22}}, .09);
    stroke({{0, -.46}, {.04, 0}, {0, .3}}, .1);
    stroke({{0, .3}, {.6, .36}, {.45, .74}, {-.3, .78}, {-.55, .5}, {-.1, .42}, {.1, .58}}, .085);
    pen.end();
    if (burnt == 0) return;
    // Still inside local, so the fire climbs with the burning edge.
    const Local flame(c, {.y = size * end});
    fire(c, size * .62 * (1 - burnt * burnt * .6), colour, .15 + .35 * burnt, seed);
}

/// A written sheet that folds itself into a bird (even seed) or a plane (odd) and darts off.
void letter(cairo_t* c, double size, Colour colour, double age, int seed)
{
    struct Face {
        Outline corners;
        double shade;
    };
    const double creased = smooth(span(age, .1, .28)), folded = spring(span(age, .3, .44)), off = span(age, .74, 1);
    // Swings between -1.12 and .12, which carries the wing tips from high above the body to just
    // below it.
    const double tip = -.5 - .62 * std::sin(age * 34 + 1); // of the beating wings
    // Faces are painted in list order, so the far wing comes first and the near wing last. Only
    // these two use tip.
    const std::vector<Face> bird{{{{.34, .08}, {-.22, .06}, {-.02, tip * 1.05 - .16}}, -.55},
        {{{-.02, .12}, {-.34, .36}, {-1.25, -.52}}, -.25}, {{{.38, .3}, {.1, .08}, {.84, -.78}}, -.1},
        {{{.84, -.78}, {.7, -.58}, {1.26, -.42}}, -.45}, {{{.44, .1}, {.04, .6}, {-.44, .14}, {0, -.06}}, -.2},
        {{{.38, .1}, {-.36, .16}, {-.66, tip}}, .25}};
    const std::vector<Face> plane{{{{1.2, -.1}, {-.75, -.66}, {-.3, .04}}, -.15}, {{{1.2, -.1}, {-.36, .2}, {-.52, .62}}, -.6},
        {{{1.2, -.1}, {-1.1, .04}, {-.36, .28}}, .25}};

    // Squaring off makes the start slow and the end fast, up to three sizes right and 1.1 up.
    const double appear = spring(span(age, 0, .12)), x = size * 3 * off * off, y = -size * 1.1 * off * off;
    light(c, x, y, size * 1.5, colour, .55 * (1 - off));
    if (age > .34) ring(c, size * 1.2, colour, span(age, .34, .6), 1);
    // The value stays above 1 until off passes two thirds, so the fading is kept for the last
    // stretch.
    const Veil veil(c, (1 - off) * 3);
    if (off > 0) {
        const Local trail(c, {.x = x - size * .8, .y = y});
        lines(c, size * .6, colour, off * .4, seed);
    }
    Pen pen(c);
    const double line = size * .04;
    // The sheet ends at a turn of -.2 + .9 = .7, the very turn the folded figure starts from
    // below, which hides the swap at .3.
    if (age < .3) { // both upper corners fold in, then the sheet narrows
        const Local local(
            c, {.turn = -.2 + creased * .9, .wide = appear * (1 - .35 * creased), .high = appear * (1 - .25 * creased)});
        // Both upper corners move by the same amount, in to the side and down the edge, so the
        // crease runs at 45 degrees. At creased 1 they meet at x 0 and the top is a point.
        const double in = .72 * creased, down = -.95 + .72 * creased;
        const Colour sheet = blend(paper, colour, .12);
        pen.shape(scaled({{.72, down, true}, {.72, .95, true}, {-.72, .95, true}, {-.72, down, true}, {in - .72, -.95, true},
                             {.72 - in, -.95, true}},
                      size),
            sheet, line, {size * .07, -size * .05, -.3});
        for (int i = 0; i < 6; ++i)
            pen.line({{-size * .5, size * (-.5 + .23 * i)}, {size * (.5 - .35 * scatter(i, seed)), size * (-.5 + .23 * i)}},
                size * .06, deep(colour));
        // The flap is the cut-off corner mirrored in that crease, which puts its free tip at (.72
        // - in, down). At the very start it would be a mere speck and is left out.
        for (const int side : {-1, 1})
            if (creased > .05)
                pen.flat(
                    scaled({{side * .72, down, true}, {side * (.72 - in), -.95, true}, {side * (.72 - in), down, true}}, size),
                    tone(sheet, -.35), line * .7);
        return;
    }
    const Local local(c, {.x = x, .y = y, .turn = .7 * (1 - folded) - .35 * off, .size = .6 + .4 * folded});
    for (const auto& [corners, shade] : seed % 2 ? plane : bird) {
        // Works on a scaled copy, so the corners can be made sharp without touching the list.
        Outline face = scaled(corners, size);
        for (Knot& corner : face) corner.sharp = true;
        pen.flat(face, tone(blend(paper, colour, .45), shade), line);
    }
}

/// The way of a brush, t from 0 to 1.
Knot strokeAt(int kind, double t)
{
    // The circle sweeps 5.6 of 6.28 radians and so stays open. Values slightly above 1 must work
    // for all kinds, since bristle looks .01 ahead.
    if (kind == 1) return polar(.88, -2.3 + t * 5.6);
    if (kind == 2) return {-1.1 + 2.2 * t, .5 * std::sin(t * 2.4 * pi + .6)};
    return {-1.3 + 2.4 * t, -.7 + 1.9 * t - .95 * t * t + .12 * std::sin(t * 2 * pi)};
}

/// One bristle of a brush: full where the stroke begins, thin and apart from the others where it runs dry.
Outline bristle(int kind, int i, int count, double begin, double end, double grow)
{
    constexpr int steps = 24;
    // Spreads the bristles evenly from -1 to 1 across the stroke; count must be at least 2, as
    // count - 1 is the divisor.
    const double side = 2.0 * i / (count - 1) - 1, dries = .3 + .45 * scatter(i, 5);
    Outline above, below;
    for (int k = 0; k <= steps; ++k) {
        const double t = std::lerp(begin, end, double(k) / steps);
        const Knot p = strokeAt(kind, t), q = strokeAt(kind, t + .01);
        // The normal comes from the step to a point just ahead, so a curve that stood still there
        // would divide by zero.
        const double length = std::hypot(q.x - p.x, q.y - p.y), nx = -(q.y - p.y) / length, ny = (q.x - p.x) / length;
        // The brush presses hardest where t^.55 is .5, at t of about .28. The power needs t to be
        // 0 or more.
        const double press = .09 + .16 * std::sin(pi * std::pow(t, .55)), off = side * press;
        // The ends taper but never reach 0 under the root, because the sine runs from .03 to .97
        // of pi. A positive grow widens the bristle for an outline, a negative one thins it for a
        // gleam.
        const double half =
            grow + press * .3 * (1 - .72 * span(t, dries, dries + .3)) * std::pow(std::sin(pi * (.03 + .94 * k / steps)), .5);
        above.push_back({p.x + nx * (off + half), p.y + ny * (off + half)});
        // Inserting in front reverses this side, so that both halves join into one closed outline
        // of 50 points.
        below.insert(below.begin(), {p.x + nx * (off - half), p.y + ny * (off - half)});
    }
    above.insert(above.end(), below.begin(), below.end());
    return above;
}

/// A blot with fingers, and drops that fly on from it.
void splat(cairo_t* c, double size, Colour colour, double grow, double t, int seed)
{
    // Opens quickly and shrinks away towards t 1; beyond 1 the root would have no real value, and
    // brush calls this only below it.
    const double open = spring(span(t, 0, .3)) * std::sqrt(1 - t);
    Outline blot;
    // Three points make a finger: one in the valley before it and two close together at its tip.
    // Only odd ones get the extra length.
    for (int i = 0; i < 9; ++i) {
        const double angle = (i + .6 * scatter(i, seed)) * 2 * pi / 9,
                     finger = size * open * (.5 + .55 * (i % 2) * scatter(i, seed + 1)) + grow;
        blot.push_back(polar(size * open * .36 + grow, angle - .3));
        blot.push_back(polar(finger, angle - .07));
        blot.push_back(polar(finger, angle + .07));
    }
    fill(c, blot, colour);
    for (int i = 0; i < 13; ++i) {
        const double angle = i * 2.4 + scatter(i, seed),
                     out = size * (.3 + 1.5 * std::sqrt(t) * (.5 + .5 * scatter(i, seed + 2)));
        // Every third drop is three times as large. The term size * t * t below lets the drops
        // fall, and each tail points back to the blot.
        const double round = size * (i % 3 ? .03 : .09) * std::sqrt(1 - t) + grow, x = std::cos(angle) * out,
                     y = std::sin(angle) * out + size * t * t;
        fill(c, lock(x, y, x - std::cos(angle) * round * 3.2, y - std::sin(angle) * round * 3.2, round * 2), colour);
        disc(c, x, y, round, colour);
    }
}

/// A brush stroke that writes itself, splashes at its end and runs dry. Three strokes by seed: slash, circle, wave.
void brush(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double written = std::pow(span(age, 0, .36), .8), dry = span(age, .6, 1), splash = span(age, .32, .86);
    constexpr int bristles = 11;
    const int kind = seed % 3;
    const Knot head = strokeAt(kind, written), end = strokeAt(kind, .96);
    light(c, head.x * size, head.y * size, size, colour, .5 * (1 - splash));
    light(c, 0, 0, size * 1.7, colour, .45 * written * (1 - dry));
    struct Layer {
        double grow;
        Colour colour;
    };
    // Every layer paints all bristles and the blot before the next one starts, so the wide dark
    // tint forms an edge around the whole stroke and not around each hair.
    for (const auto& [grow, tint] : {Layer{.06, deep(colour)}, {.038, colour}, {0, blend(ink, deep(colour), .35)}}) {
        for (int i = 0; i < bristles; ++i) {
            // Drying moves the start of each bristle forward at its own pace, and the ends are
            // uneven too. Once the start passes the end there is nothing left to fill.
            const double from = .05 * scatter(i, seed) + dry * (.6 + .5 * scatter(i, seed + 4)),
                         to = written * (1 - .16 * scatter(i, seed + 2));
            if (to > from) fill(c, scaled(bristle(kind, i, bristles, from, to, grow), size), tint);
        }
        const Local local(c, {.x = end.x * size, .y = end.y * size});
        if (splash > 0 && splash < 1) splat(c, size * .72, tint, grow * size, splash, seed);
    }
    // Gleams keep .08 behind the brush's head and take the full value of dry, and are drawn last
    // to lie on the ink.
    for (const int i : {1, 3, 6, 8}) // the hairs leave gleams
        if (const double to = std::min(written - .08, .4 + .5 * scatter(i, 6)), from = .06 + .3 * scatter(i, 7) + dry; to > from)
            fill(c, scaled(bristle(kind, i, bristles, from, to, i == 3 ? -.03 : -.045), size), i == 3 ? hot(colour, .6) : colour);
}
}

// Hands out the scenes with their staging. The talisman's box surrounds the origin, since its
// sheet is centred there and doesn't stand on the ground.
std::vector<Scene> papers()
{
    return {
        {"talisman", talisman, {.size = 24, .box = {-1, -1.1, 2, 2.2}, .strikes = {.28, .85}, .flies = true}, {0, -1.2}},
        {"letter", letter, {.size = 30, .box = {-1, -.9, 3, 1.8}, .strikes = {.45, .85}, .place = Staging::Hand, .flies = true},
            {.9, 0}},
        {"brush", brush, {.size = 42, .box = {-1.1, -.8, 2.2, 1.6}, .strikes = {.34, .65}, .frames = 24, .alpha = .9}, {0, -.8}},
    };
}
}
