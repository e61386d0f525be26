/*
 * Draws heavy things that drop on a spot, and a kettle that pours on it. The scene functions
 * derive every position from `age` and keep no state; `drop` gives the fall and bounces shared by
 * bell, bowl, anvil and weight. The draw functions work in units of `size` with y upwards
 * negative, and apart from the kettle their objects stand on y = 0. Shadows, dust and light mostly
 * come before the object so that it covers them. Bell and bowl are drawn a second time in front,
 * cut to their rim, to enclose whoever stands there.
 */
#include "studio/drawings/scenes/Rubble.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

/// Height over the ground and squash of something heavy that falls, lands at .2 and bounces twice.
struct Drop {
    double height, squash;
};

Drop drop(double age, double bounce)
{
    const double fall = span(age, 0, .2), first = span(age, .2, .4), second = span(age, .4, .5);
    // The fall starts 3.4 sizes up and speeds up with the square of time, while the negative
    // squash stretches the object until it lands.
    if (fall < 1) return {3.4 * (1 - fall * fall), -.16 * fall};
    // x * (1 - x) peaks at a quarter, so the 4 makes `bounce` the height of the first bounce: with
    // .5 it reaches .5 at age .3, and the second .15 at .45. The squash jumps to .26 on landing
    // and dies away, with a smaller push at .4.
    return {4 * bounce * (first * (1 - first) + .3 * second * (1 - second)),
        .26 * std::exp(-(age - .2) * 30) + (age > .4 ? .12 * std::exp(-(age - .4) * 30) : 0)};
}

/// The ground gives way under a weight: cracks run out, lying flat.
void cracks(cairo_t* c, double size, double age, int seed)
{
    const Local local(c, {.size = size});
    cairo_scale(c, 1, .24);
    const double out = std::min(1.0, age * 8 + .2);
    for (int i = 0; i < 9; ++i) {
        const double angle = (i + .6 * scatter(i, seed)) * 2 * pi / 9, length = (1.3 + .7 * scatter(i, seed + 1)) * out;
        const Knot from = polar(.5, angle), bend = polar(length * .62, angle + .16), to = polar(length, angle - .06);
        fill(c, lock(from.x, from.y, bend.x, bend.y, .26), ink, (1 - age) * 2);
        // The second piece starts a fifth of the way back before the bend, so the two overlap and
        // the crack shows no gap at the kink. The cracks keep full strength for half of `age` and
        // then fade.
        fill(c, lock(bend.x - (bend.x - from.x) * .2, bend.y - (bend.y - from.y) * .2, to.x, to.y, .16), ink, (1 - age) * 2);
    }
}

/// One stroke of a bell: a crescent of sound to each side.
void toll(cairo_t* c, double size, Colour colour, double age)
{
    constexpr int steps = 8;
    const double radius = size * (1.15 + 1.25 * age), width = size * .3 * (1 - age);
    for (const auto& [k, tint] : {Layer{1.6, deep(colour)}, {1, colour}, {.45, hot(colour, .85)}})
        for (const int side : {-1, 1}) {
            Outline crescent;
            const auto add = [&](int i, int edge) {
                // The sine makes the depth 0 at both ends, so the crescent runs out into points.
                // One call chain walks the outer edge, the other comes back along the inner one
                // and leaves out the shared ends.
                const double angle = (i / double(steps) - .5) * (1.7 + .12 * k), depth = std::sin(pi * i / steps) * width * k / 2;
                const Knot at = polar(radius + edge * depth, angle, i == 0 || i == steps);
                crescent.push_back({side * at.x, at.y, at.sharp});
            };
            for (int i = 0; i <= steps; ++i) add(i, 1);
            for (int i = steps - 1; i > 0; --i) add(i, -1);
            fill(c, crescent, tint, (1 - age) * 3);
        }
}

void drawBell(cairo_t* c, Colour colour, double swing)
{
    Pen pen(c);
    // The clapper swings against the bell and comes first, so the body hides all but what hangs
    // below the rim.
    pen.flat(block(-.2 - swing, -.2, .2 - swing, .17, .14), tone(colour, -.7), thick); // the clapper
    pen.line({{-.13, -2}, {-.17, -2.2}, {0, -2.34}, {.17, -2.2}, {.13, -2}}, .2);
    pen.line({{-.13, -2}, {-.17, -2.2}, {0, -2.34}, {.17, -2.2}, {.13, -2}}, .1, colour);
    const Outline body =
        mirrored({{.0, -2.08}, {.36, -2.02}, {.58, -1.76}, {.66, -1.2}, {.74, -.66}, {.98, -.16}, {1.04, .0, true}, {.5, .07}});
    pen.shape(body, colour, thick, rounded);
    // From here to pen.end() the strokes are cut to the body, which lets the bands run out past
    // its edges.
    pen.clip(body);
    const auto band = [&](double y, double width, Colour tint) {
        pen.line({{-1.2, y - .08}, {0, y}, {1.2, y - .08}}, width, tint);
    };
    for (const double y : {-1.56, -.34}) {
        band(y, .19, tone(colour, -.75));
        band(y, .1, tone(colour, .6));
    }
    for (int i = -2; i <= 2; ++i)
        for (const double y : {-1.2, -.92}) {
            pen.dot(i * .25 + .01, y + .02, .085, tone(colour, -.75));
            pen.dot(i * .25 + .02, y - .01, .055, tone(colour, .7));
        }
    pen.line({{.36, -1.86}, {.44, -1.3}, {.5, -.7}, {.66, -.2}}, .09, hot(colour, .75));
    pen.end();
}

void drawAnvil(cairo_t* c, Colour colour)
{
    Pen pen(c);
    pen.shape({{-.72, 0, true}, {-.66, -.2, true}, {-.34, -.34}, {-.28, -.62}, {-.5, -.78, true}, {-.98, -.86, true},
                  {-.98, -1.22, true}, {.5, -1.22, true}, {1.42, -1.16, true}, {1.0, -.88}, {.44, -.74}, {.3, -.56}, {.36, -.34},
                  {.68, -.2, true}, {.74, 0, true}},
        colour, thick * 1.2, rounded);
    pen.line({{-.92, -1.14}, {.52, -1.14}}, .09, hot(colour, .65));
    pen.line({{.62, -1.12}, {1.16, -1.1}}, .05, hot(colour, .65));
    pen.line({{.54, -1.2, true}, {.54, -.84, true}}, thin);
    pen.dot(-.74, -1.02, .05, ink);
}

void drawWeight(cairo_t* c, Colour colour)
{
    Pen pen(c);
    const Outline loop{{-.2, -1.3}, {-.3, -1.58}, {0, -1.84}, {.3, -1.58}, {.2, -1.3}};
    pen.line(loop, .3);
    pen.line(loop, .18, colour);
    pen.shape({{-.92, 0, true}, {-.98, -.12}, {-.62, -1.2}, {-.5, -1.34, true}, {.5, -1.34, true}, {.62, -1.2}, {.98, -.12},
                  {.92, 0, true}},
        colour, thick * 1.2, rounded);
    pen.line({{-.84, -.26}, {.84, -.26}}, thin * 1.3);
    pen.line({{.44, -1.18}, {.72, -.4}}, .09, hot(colour, .65));
    pen.shape({{0, -1.04, true}, {.24, -.74, true}, {0, -.44, true}, {-.24, -.74, true}}, tone(colour, .6), thin);
}

void drawBowl(cairo_t* c, Colour colour)
{
    Pen pen(c);
    const Outline body = mirrored({{0, -1.5}, {.56, -1.4}, {1, -1}, {1.18, -.5}, {1.22, -.06, true}, {.6, .05}});
    pen.shape(body, colour, thick, rounded);
    pen.clip(body);
    const auto band = [&](double y, double width, Colour tint) {
        pen.line({{-1.3, y - .1}, {0, y}, {1.3, y - .1}}, width, tint);
    };
    band(.02, .2, hot(colour, .8));
    band(-.12, .05, ink);
    for (int i = -3; i <= 3; ++i) { // waves round the bowl
        // The waves rise towards the sides by .012 i², .11 at the outermost, and so follow the
        // bend of the bands.
        const double x = i * .36, y = -.5 - .012 * i * i;
        for (const double radius : {.19, .1})
            pen.line({{x - radius, y}, {x, y - radius}, {x + radius, y}}, .045, hot(colour, .8));
    }
    band(-.36, .05, hot(colour, .8));
    pen.line({{.62, -1.2}, {.86, -.98}, {1, -.7}}, .1, hot(colour, .8));
    pen.end();
    // The foot stands above the top of the body, so it has to wait until the clip has ended.
    pen.shape({{-.42, -1.68, true}, {.42, -1.68, true}, {.5, -1.38, true}, {0, -1.34}, {-.5, -1.38, true}}, hot(colour, .8),
        thick, {.07, -.03});
}

/// Its spout shows to the right; (0, 0) is the middle of its belly.
void drawKettle(cairo_t* c, Colour colour, double lid)
{
    Pen pen(c);
    const Outline handle{{-.62, -.5}, {-.6, -1.16}, {0, -1.42}, {.6, -1.16}, {.62, -.5}};
    pen.line(handle, .26);
    pen.line(handle, .14, tone(colour, -.4));
    pen.shape({{.5, -.1, true}, {.94, -.2}, {1.06, -.62}, {1.3, -.84, true}, {1.54, -.66, true}, {1.34, -.4}, {1.2, .1},
                  {.6, .48, true}},
        colour, thick, {.08, -.06});
    {
        // The lid lifts, slides and tilts together with `lid`. It is drawn before the body, which
        // covers its lower edge when it is shut.
        const Local top(c, {.x = .1 * lid, .y = -.62 - .3 * lid, .turn = .5 * lid});
        pen.dot(0, -.24, .16, ink);
        pen.dot(0, -.24, .1, tone(colour, .6));
        pen.shape(
            {{-.5, .06, true}, {-.34, -.12}, {0, -.18}, {.34, -.12}, {.5, .06, true}}, tone(colour, .1), thick, {.06, -.04});
    }
    const Outline body{{-.5, -.62, true}, {.5, -.62, true}, {.86, -.28}, {.94, .16}, {.62, .7, true}, {-.62, .7, true},
        {-.94, .16}, {-.86, -.28}};
    pen.shape(body, colour, thick * 1.2, rounded);
    pen.clip(body);
    for (int row = 0; row < 3; ++row) // cast iron: rows of knobs
        for (int i = -3; i <= 3; ++i) {
            const double x = (i + .5 * (row % 2)) * .26, y = -.2 + row * .2;
            pen.dot(x, y + .02, .06, tone(colour, -.7));
            pen.dot(x + .01, y, .04, tone(colour, .5));
        }
    pen.line({{.56, -.5}, {.74, -.24}, {.8, .08}}, .08, hot(colour, .7));
    pen.end();
}

/// What is poured falls from the spout to (0, 0); `head` and `tail` tell how far its ends have come.
void pour(cairo_t* c, double size, Colour filling, Point spout, double head, double tail, double age)
{
    light(c, 0, -size * .8, size * 1.6, filling, .6);
    constexpr int steps = 9;
    for (const auto& [k, tint] : {Layer{1.5, deep(filling)}, {1, filling}, {.62, hot(filling, .5)}, {.3, hot(filling, .95)}}) {
        Outline stream;
        const auto add = [&](int i, int side) {
            // `fall` is 0 at the spout and 1 on the ground, so `tail` must stay below `head`. At
            // .25 the stream has already covered half its sideways way but a quarter of its
            // height, which bends it into an arc. The sway grows with `fall` and leaves the spout
            // end still.
            const double fall = std::lerp(tail, head, i / double(steps)), sway = .07 * std::sin(fall * 9 - age * 70);
            stream.push_back(
                {spout.x * (1 - std::sqrt(fall)) + size * (sway * fall + side * k * (.13 + .12 * fall)), spout.y * (1 - fall)});
        };
        for (int i = 0; i <= steps; ++i) add(i, 1);
        for (int i = steps; i >= 0; --i) add(i, -1);
        fill(c, stream, tint);
    }
}

/// It gathers in a pool, and drops leap up.
void puddle(cairo_t* c, double size, Colour filling, double age, int seed)
{
    const double fade = 1 - span(age, .78, .98), pool = spring(span(age, .38, .5)) * fade;
    {
        const Local flat(c, {.size = size * pool});
        cairo_scale(c, 1, .22);
        disc(c, 0, 0, 1.3, deep(filling));
        disc(c, 0, -.04, 1.12, filling);
        disc(c, 0, -.1, .72, hot(filling, .6));
    }
    // All the dark rims are drawn before the first body, so no drop's rim cuts into another drop.
    for (const bool body : {false, true}) // what it pours leaps up again
        for (int i = 0; i < 22; ++i) {
            // The remainder restarts a drop's leap five times over the whole age, and `scatter`
            // shifts the start so that they don't leap together. A leap peaks at a quarter of
            // `high`, halfway through.
            const double turn = std::fmod(age * 5 + scatter(i, seed), 1), side = scatter(i, seed + 1) * 2 - 1;
            const double high = size * (2.2 + 3.2 * scatter(i, seed + 3)) * (1 - .5 * std::abs(side)),
                         drop = size * .5 * (1 - turn * .7) * fade;
            const double x = side * turn * size * 2, y = -high * turn * (1 - turn), k = body ? 1 : 1.5;
            // This is the slope of the path above, its derivative by `turn`, so the drop points
            // along its flight; a change to x or y needs the same change here.
            const double way = std::atan2(-high * (1 - 2 * turn), side * size * 2);
            const Knot tail = polar(drop, way);
            fill(c, lock(x + tail.x * .2 * k, y + tail.y * .2 * k, x - tail.x * k, y - tail.y * k, drop * .5 * k),
                !body       ? deep(filling)
                    : i % 3 ? filling
                            : hot(filling, .7));
        }
}

/// Falls, bounces, lies for a moment, and sinks into the ground.
void heavy(cairo_t* c, double size, Colour colour, double age, int seed, double high, void (*draw)(cairo_t*, Colour))
{
    const auto [height, squash] = drop(age, .5);
    const double sunk = std::pow(span(age, .72, .98), 1.6);
    groundShadow(c, size, height, 1 - sunk);
    if (age > .2) {
        cracks(c, size, span(age, .2, 1), seed);
        dust(c, size * 1.1, hot(colour, .55), span(age, .2, .75), seed);
        const Local sparks(c, {.y = -size * .2});
        burst(c, size * 1.35, rgb("#ffc23c"), span(age, .2, .55), seed, 11);
    }
    {
        const Ground ground(c, size);
        const double lean = (seed % 2 ? -1 : 1) * (.3 * std::sin(span(age, .2, .4) * pi) - .1 * std::sin(span(age, .4, .5) * pi));
        // `high` is how far the object must sink to be gone, so it has to be at least its drawn
        // height: 1.25 for the anvil, which is 1.22 tall. The Ground above has to be alive while
        // this is drawn.
        const Local local(c,
            {.y = (high * sunk - height) * size, .turn = lean + tremble(age - .72, 90, 9) * .05, .size = size, .squash = squash});
        draw(c, colour);
    }
    if (age > .74) dust(c, size * .9, hot(colour, .55), span(age, .74, 1), seed + 1);
}

/// Whoever is inside a bell or bowl shows above its rim.
void frontRim(cairo_t* c, double height, const std::function<void()>& draw)
{
    const Front front(c);
    // The clip uses the coordinates of the caller's Local, so this must be called while that one
    // is alive. It lets through just the strip from `height` above the rim downwards. `draw` has
    // to repeat the first drawing exactly, or the strip would show a seam.
    cairo_rectangle(c, -2, -height, 4, 1);
    cairo_clip(c);
    draw();
}

/// Drops over somebody, tolls with sound rings flying out, and leaps away.
void bell(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const auto [height, squash] = drop(age, .06);
    const double away = std::pow(span(age, .84, 1), 2) * 4.5, swing = tremble(age - .24, 30, 2.2) * (seed % 2 ? -1 : 1);
    const double crouch = .14 * std::sin(span(age, .76, .86) * pi);
    groundShadow(c, size, std::min(4.0, height + away));
    if (age > .2) dust(c, size, hot(colour, .6), span(age, .2, .6), seed);
    // The tolls start .12 apart and last .3, so up to three spread at once, as at age .48.
    for (const double start : {.21, .33, .45, .57}) {
        const Local middle(c, {.y = -size});
        if (age > start && age < start + .3) toll(c, size, colour, span(age, start, start + .3));
    }
    const Local local(c,
        {.x = swing * size * .12,
            .y = -(height + away) * size,
            .turn = swing * .2,
            .size = size,
            .squash = squash + crouch - std::min(.2, away * .2)});
    drawBell(c, colour, swing * .5);
    frontRim(c, .26, [&] { drawBell(c, colour, swing * .5); });
}

/// Falls, bounces with sparks, and is too heavy for the ground.
void anvil(cairo_t* c, double size, Colour colour, double age, int seed) { heavy(c, size, colour, age, seed, 1.25, drawAnvil); }

/// The same with a cast weight with a ring.
void weight(cairo_t* c, double size, Colour colour, double age, int seed) { heavy(c, size, colour, age, seed, 1.9, drawWeight); }

/// Closes over somebody, who knocks from inside until it breaks.
void bowl(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const auto [height, squash] = drop(age, .1);
    const double apart = span(age, .8, 1);
    groundShadow(c, size * 1.1, height, 1 - apart);
    if (age > .2) dust(c, size * 1.1, hot(colour, .6), span(age, .2, .6), seed);
    const double since = age - .42,
                 knock = since > 0 && apart == 0 ? std::sin(since * 16 * pi) : 0; // up on one edge, then on the other
    const double lift = std::abs(knock) * .1, lean = knock * .13;
    if (knock != 0) light(c, -knock * size, 0, size * .9, hot(colour, .4), std::abs(knock));
    if (apart > 0) burst(c, size * 1.5, colour, apart * .9, seed);
    const Local local(c, {.y = -(height + lift) * size, .turn = lean, .size = size, .squash = squash});
    shatter(c, {{-1.2, -1.7, 2.4, 1.7}}, apart, seed, [&] { drawBowl(c, colour); });
    // The rim in front goes as soon as the bowl starts to break, so the whole rim doesn't stay
    // behind among the shards.
    if (apart == 0) frontRim(c, .17, [&] { drawBowl(c, colour); });
}

/// Hangs in the air, tips over and pours its filling (embers, tea, gold) on (0, 0); some four radii tall.
void kettle(cairo_t* c, double size, Colour filling, double age, int seed)
{
    const double grown = spring(span(age, 0, .14)), away = std::pow(span(age, .84, 1), 2);
    // The kettle leans back a little before it tips, so this value is negative for a while around
    // age .15.
    const double tipped = spring(span(age, .18, .34)) * (1 - span(age, .74, .86)) - .25 * std::sin(span(age, .08, .22) * pi);
    const double head = std::pow(span(age, .26, .4), 1.6), tail = std::pow(span(age, .72, .86), 1.6);
    // The spout's position is set by hand, not taken from the kettle, so a change to its place,
    // its turn or the spout's outline needs a new one here. The stream starts at .26, lands at .4
    // and breaks off above from .72 on. The kettle is drawn later and covers its start.
    if (head > tail) pour(c, size, filling, {-.1 * size, -2.1 * size}, head, tail, age);
    if (age > .38 && age < .98) puddle(c, size, filling, age, seed);
    const Local local(c,
        {.x = size * (-1.25 - 2.5 * away),
            .y = size * (-2.9 - 3 * away),
            .turn = tipped * .95 - away * 5,
            .size = size * grown * (1 - .5 * away)});
    // The clamp keeps the lid shut while the kettle leans back. When it pours, the lid rattles
    // between .3 and .7 of `tipped`.
    drawKettle(c, blend(filling, iron, .8), std::max(0.0, tipped) * (.5 + .2 * std::sin(age * 80)));
}
}

std::vector<Scene> falling()
{
    // The first strike of the four falling things is .2, the moment `drop` lets them land, so both
    // have to change together.
    return {
        {"bell", bell,
            {.size = 34, .box = {-1.5, -2, 3, 2}, .strikes = {.2, .76}, .course = Staging::Lasts, .alpha = .9, .front = true}},
        {"anvil", anvil, {.size = 30, .box = {-1.2, -1.6, 2.4, 1.6}, .strikes = {.2, .7}}},
        {"weight", weight, {.size = 30, .box = {-1.1, -1.9, 2.2, 1.9}, .strikes = {.2, .7}}},
        {"bowl", bowl, {.size = 36, .box = {-1.2, -1.7, 2.4, 1.7}, .strikes = {.2, .85}, .alpha = .9, .front = true}},
        {"kettle", kettle, {.size = 28, .box = {-1, -2.4, 2, 2.4}, .strikes = {.36, .78}, .course = Staging::Lasts}},
    };
}
}
