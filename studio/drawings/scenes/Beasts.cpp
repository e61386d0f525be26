/*
 * Draws five animated creatures with cairo and lists them as scenes. A scene function rebuilds its
 * whole picture from `age`, which runs from 0 to 1, and keeps nothing between calls; spans of
 * `age` mark its phases, such as arrival, attack and breaking up. `scatter` gets indices, counts
 * and seeds, never the age, so a part's random traits don't hang on the moment. Parts are drawn in
 * a space of about 100 units and scaled to `size` through Local. Later strokes cover earlier ones,
 * so the order of calls sets what lies in front.
 */
#include "studio/drawings/scenes/Coils.h"
#include "studio/drawings/scenes/Rubble.h"
#include "studio/drawings/scenes/Scene.h"
#include <tuple>

namespace drawings {
namespace {

/// A deep rim, the colour, and a hot core.
void aglow(cairo_t* c, const Outline& rim, const Outline& body, const Outline& core, Colour colour, double alpha)
{
    fill(c, rim, deep(colour), alpha);
    fill(c, body, colour, alpha);
    fill(c, core, hot(colour, .8), alpha);
}

/// A feather with its quill, from (0, 0) to the right.
void feather(Pen& pen, Colour colour)
{
    pen.shape({{0, -5}, {30, -17}, {74, -15}, {104, 3, true}, {72, 15}, {52, 12}, {46, 5, true}, {38, 14}, {12, 10}}, colour, 8,
        {5, -7});
    pen.line({{-24, 2}, {20, -1}, {78, 0}}, 5);
}

/// Feathers fanned out from an arm; `lift` from -1 (down) to 1 (up).
void wing(Pen& pen, const Knot& shoulder, double lift, Colour colour)
{
    // y grows downwards, so a positive lift raises the arm. With the shoulder at (0, 0), lift 1
    // puts the tip at y = -156 and lift -1 at y = 144, while `back` moves just from -18 to 22.
    const Knot wrist{shoulder.x + 30, shoulder.y - lift * 62}, tip{shoulder.x - 30, shoulder.y - lift * 150 - 6};
    const Knot back{shoulder.x - 76, shoulder.y - lift * 20 + 2};
    const auto fan = [&](int count, double reach, double width) {
        std::vector<Outline> feathers;
        for (int i = 0; i < count; ++i) {
            // `count` must be at least 2, or this divides by zero. The sine is 0 at both ends of
            // the fan and pushes the middle feathers up to 20 outwards, which rounds the wing.
            const double share = i / (count - 1.0), bulge = std::sin(share * pi) * 20;
            const Knot root = between(shoulder, wrist, share), end = between(back, tip, std::pow(share, .8));
            const Knot to = between(root, {end.x - bulge, end.y - lift * bulge * .4}, reach);
            feathers.push_back(lock(root.x, root.y, to.x, to.y, width));
        }
        return feathers;
    };
    pen.locks(fan(8, 1, 25), colour, 4.5);
    pen.locks(fan(6, .52, 25), hot(colour, .38), 2);
    pen.shape(lock(shoulder.x - 6, shoulder.y + lift * 4, wrist.x + 2, wrist.y - lift * 8, 24, -.08 * lift), colour, 2, {4, -4});
}

/// Flaps, and bursts into feathers; by `seed` each of a flock beats its wings at another time.
void bird(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // Three wingbeats fit into the whole age. The body is drawn until `gone` is .3, about age .83,
    // while the loose feathers already fly from .76 on, so the change is covered.
    const double gone = span(age, .76, 1), beat = std::cos(age * 6 * pi + scatter(seed) * 6);
    light(c, 0, 0, size * 1.5, colour, .8 * (1 - gone) * (1 - age * .4));
    if (age < .2) burst(c, size * .9, colour, .25 + age * 3.5, seed, 8);
    const Local local(c, {.y = beat * size * .1, .size = size * .92 * (.35 + .65 * spring(span(age, -.02, .12))) / 100});
    Pen pen(c);
    if (gone < .3) {
        // Just before the body is dropped the factor is still .28. Past `gone` = .42 it would turn
        // negative and mirror the bird, so the limit above and the 2.4 belong together.
        const Local shrinking(c, {.turn = -.14 + beat * .08, .size = (1 - gone * 2.4)});
        const Colour far = tone(colour, -.6);
        wing(pen, {38, -12}, beat * .82 + .2, far);
        pen.locks({lock(-28, 0, -112, -22, 24), lock(-28, 8, -108, 26, 24), lock(-28, 4, -124, 3, 24)}, far, 4.5);
        pen.shape({{74, -17}, {92, -13}, {102, 6, true}, {84, 1}, {66, 1}}, hot(colour, .85), 4.5, {3, -3});
        pen.shape(
            {{-46, 2}, {-10, -17}, {28, -20}, {50, -33}, {72, -26}, {79, -8}, {62, 6}, {34, 21}, {-6, 18}}, colour, 4.5, {5, -8});
        pen.locks({lock(58, -28, 14, -52, 14, -.1), lock(50, -23, 4, -36, 14, -.1)}, hot(colour, .45), 3.5);
        pen.shape({{52, -22, true}, {69, -14, true}, {58, -8}}, white, 3, flatLight);
        wing(pen, {14, -4}, beat, colour);
    }
    if (gone <= 0) return;
    light(c, 0, 0, 130, hot(colour, .4), 1 - gone * 2);
    for (int i = 0; i < 11; ++i) {
        // The square root throws the feathers out fast and then slows them: a quarter of the time
        // brings half the spread. The squared term below makes them fall ever faster.
        const Knot at = polar(30 + 100 * std::sqrt(gone) * (.45 + scatter(i, seed)), i * .57 * 2 + scatter(i, 3));
        const Local own(c,
            {.x = at.x,
                .y = at.y + 60 * gone * gone,
                .turn = i * 1.9 + std::sin(gone * 7 + i) * .7,
                .size = .46 * (1 - gone * gone * gone) * (.7 + .5 * scatter(i, 8))});
        feather(pen, i % 3 ? colour : hot(colour, .6));
    }
}

/// Seen from above, flies towards -y; `open` is how wide it spreads its wings.
void moth(cairo_t* c, double open, Colour colour)
{
    Pen pen(c);
    for (const int side : {-1, 1}) {
        // One drawing serves both sides, as a negative width mirrors it. The floor of .12 keeps
        // the scale off 0, which cairo does not accept, and the turn swings closing wings towards
        // the tail.
        const Local half(c, {.turn = side * (1 - open) * .3, .wide = side * std::max(.12, open)});
        pen.shape({{4, 8, true}, {52, 14}, {62, 52}, {40, 84, true}, {26, 62}, {8, 40}}, tone(colour, -.45), 7, {6, -6});
        pen.shape({{4, 12, true}, {30, -40}, {98, -72, true}, {100, -30}, {74, 18}, {34, 24}}, colour, 7, {6, -8});
        pen.dot(66, -30, 17, ink);
        pen.dot(66, -30, 11, hot(colour, .85));
        pen.line({{2, -36}, {10, -62}, {30, -78}}, 7);
    }
    pen.shape({{0, -42}, {13, -22}, {10, 20}, {0, 62, true}, {-10, 20}, {-13, -22}}, hot(colour, .7), 6, {6, -3});
}

/// A swarm that whirls up out of one point and leaves upwards.
void moths(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int count = 13;
    const double open = spring(span(age, 0, .35)), gone = span(age, .68, 1);
    light(c, 0, -gone * size, size * 1.7, colour, .9 * (1 - gone));
    for (int i = 0; i < count; ++i) { // the largest in front
        // 2.4 radians is close to the golden angle, which spreads the moths round the circle
        // without rows. The large near ones circle slower: 3.5 radians over the whole age against
        // 5 for the smallest.
        const double own = scatter(i, seed), near = i / (count - 1.0), turn = i * 2.4 + seed + age * (5 - near * 1.5);
        const double out = size * (1.1 - .55 * near) * open * (.5 + .7 * own) * (1 - .6 * gone);
        const double rise = size * gone * gone * (1.3 + own), x = std::cos(turn) * out, y = std::sin(turn) * out * .8 - rise;
        const double radius = size * (.17 + .26 * near) * std::min(1.0, age * 7 + .3) * (1 - gone * gone);
        for (int k = 1; k < 5; ++k) { // dust off the wings
            const Knot at = polar(out, turn - k * .13);
            disc(c, at.x, at.y * .8 - rise * (1 - k * .08), radius * .16 * (1 - k * .17), hot(colour, .35), .9 * (1 - gone));
        }
        // At angle `turn` on the circle a moth moves towards turn + pi / 2. The drawing looks
        // towards -pi / 2, so a turn by turn + pi lines it up. As `gone` grows this fades to 0,
        // and the moths face upwards as they leave.
        const Local local(
            c, {.x = x, .y = y, .turn = (turn + pi) * (1 - gone) + std::sin(age * 14 + i) * .3, .size = radius / 100});
        moth(c, .35 + .65 * std::abs(std::cos(age * 16 + i * 1.3)), i % 3 == 1 ? hot(colour, .5) : colour);
    }
}

/// The neck ends at (0, 0); `open` from 0 to 1.
void serpentHead(Pen& pen, Colour colour, double open)
{
    const Knot hinge{6, 10};
    // A positive turn swings the chin down, by .75 radians when fully open. The throat below uses
    // chin[2] and chin[3], both on the upper edge, so the order of these points matters.
    const Outline chin = turned({{-22, 8}, {8, 6}, {50, 8}, {84, 6, true}, {70, 24}, {30, 32}, {-10, 28}}, hinge, open * .75);
    const Colour bone = hot(colour, .88);
    pen.locks({lock(-4, -26, -92, -66, 26, .14), lock(-14, -12, -104, -26, 24, .1), lock(-10, 18, -84, 40, 22, -.12)},
        hot(colour, .45), 4.5);
    if (open > .05) pen.flat({{-6, 6}, {70, 2}, between(hinge, chin[3], .8), between(hinge, chin[2], .7)}, deep(colour), 4);
    pen.shape(chin, tone(colour, -.25), 4.5, {5, -6});
    for (const double x : {44.0, 66.0})
        pen.shape(turned({{x - 6, 10, true}, {x + 2, -10 * open - 2, true}, {x + 7, 10, true}}, hinge, open * .75), bone, 2.4,
            flatLight);
    // Point serves as a pair of position and length here. The longest fang grows from 9 to 30
    // units as the mouth opens; the skull comes later and covers the roots.
    for (const auto& [x, length] : {Point{78, 30}, {58, 17}, {42, 13}})
        pen.shape({{x - 8, 0, true}, {x + 7, 0, true}, {x - 3, length * (.3 + .7 * open), true}}, bone, 2.4, flatLight);
    pen.shape({{-30, -20}, {0, -38}, {30, -36}, {58, -20}, {90, -20}, {101, -6}, {92, 5, true}, {50, 5}, {10, 14}, {-28, 20}},
        colour, 4.5, {6, -8});
    pen.shape({{10, -42, true}, {52, -24, true}, {34, -19}, {14, -26}}, hot(colour, .45), 3, flatLight);
    pen.shape({{20, -21, true}, {46, -15, true}, {32, -7}}, white, 2.8, flatLight);
    pen.dot(87, -10, 3, ink);
}

/// A long beast that winds in from behind, rears, and bites in front (at .55).
void serpent(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double strike = smooth(span(age, .46, .55)), gone = span(age, .72, 1);
    if (gone == 1) return;
    // The head gets to .84 of its way by age .34, draws back to .79 by .46 and shoots forward by
    // .21 to exactly 1, the end of the way, at .55.
    const double head = .84 * std::pow(span(age, -.1, .34), .8) - .05 * smooth(span(age, .34, .46)) + .21 * strike;
    const double tail = std::lerp(std::max(0.0, head - .92), head - .03, smooth(gone));
    const auto way = [&](double t) -> Knot {
        // Almost two turns fit into the way, and they narrow from a height of 72 to 38. An odd
        // seed adds half a turn, which flips the waves upside down.
        const double turn = t * 3.9 * pi + .9 + seed * pi, high = 72 - 34 * t * t;
        return {-158 + 238 * t + 15 * std::sin(2 * turn), high * std::cos(turn) + std::sin(age * 12 + t * 9) * 4};
    };
    const Local local(c, {.size = size / 100});
    // The number follows the visible length, so the joints stay about equally dense: some 123 for
    // the full .92, 11 for the last .03. The 8 also keeps `count` well off 0, by which `joints`
    // divides.
    const int count = 8 + int(125 * (head - tail));
    const std::vector<Joint> spine = joints(way, tail, head, count, [&](double t) {
        // The body swells from about 5 units at the tail to its full thickness at .59 of its
        // length. The cap at .5 holds the sine at its peak from there, so the neck does not thin
        // out again.
        return 36 * (1 - gone * gone) * std::pow(std::sin(std::min(.5, t * .8 + .03) * pi), .8) * (1 - .12 * t);
    });
    for (int i = 5; i < count; i += 18) light(c, spine[i].at.x, spine[i].at.y, 75, colour, .5 * (1 - gone));
    Pen pen(c);
    coils(c, spine, 0, count, colour, [&](const Joint& joint, int i) {
        // Counting from the head keeps the spikes at a fixed distance from it while the number of
        // joints changes. The first sits 12 joints back, as the one at 6 falls under the limit of
        // 8.
        if ((count - i) % 6 || count - i < 8) return;
        const Knot root = polar(joint.width * .3, joint.angle - pi / 2), tip = polar(joint.width * 1.05, joint.angle - pi * .68);
        pen.shape(lock(joint.at.x + root.x, joint.at.y + root.y, joint.at.x + tip.x, joint.at.y + tip.y, joint.width * .42),
            hot(colour, .55), 3.6, flatLight);
    });
    const Joint& neck = spine.back();
    const double open = smooth(span(age, .3, .42)) * (1 - smooth(span(age, .52, .57)));
    if (gone < .95) {
        // The sine tilts the head by at most .45 radians, so it keeps looking right even where the
        // body runs steeply; opening the mouth lifts the snout.
        const Local face(c,
            {.x = neck.at.x, .y = neck.at.y, .turn = std::sin(neck.angle) * .45 - open * .25, .size = .74 * (1 - gone * gone)});
        serpentHead(pen, colour, open);
    }
    if (age > .53 && age < .76) {
        const Local bite(c, {.x = neck.at.x + 74, .y = neck.at.y + 6, .size = .52});
        burst(c, 100, colour, (age - .53) / .23, seed, 7);
    }
    for (int i = 0; i < 20 && gone > 0; ++i) { // its scales stay behind
        // The scales sit at fixed shares of the way, and the loop stops where the body still lies:
        // with the head at 1 and the tail at .5, the first eleven show.
        const Knot at = way(head * i / 20);
        if (head * i / 20 > tail) break;
        const double scale = 15 * std::sin(gone * pi) * (.5 + scatter(i, seed)), y = at.y + 70 * gone * (scatter(i, 2) - .2);
        pen.shape({{at.x, y - scale, true}, {at.x + scale * .7, y, true}, {at.x, y + scale, true}, {at.x - scale * .7, y, true}},
            i % 2 ? colour : hot(colour, .6), 3, flatLight);
    }
}

/// One of five in the left half of a bite; they reach to x = 0 and a bit beyond.
void tooth(Pen& pen, Colour colour, int i, double shift)
{
    const double y = (i - 2) * 36 + shift, in = -62 + std::abs(y) * .36, reach = 16 - std::abs(y) * .16;
    pen.shape({{in - 8, y - 18}, {in + 26, y - 13}, {reach, y * .94, true}, {in + 26, y + 13}, {in - 8, y + 18}},
        hot(colour, .9), 4, {4, -7, -.35});
}

// Draws the left half of the bite; the caller mirrors it for the right. The rim comes last and
// hides the roots of the teeth.
void jaw(Pen& pen, Colour colour, double shift)
{
    pen.locks({lock(-92, -62, -140, -108, 40, .12), lock(-112, -14, -172, -34, 42, .1), lock(-108, 34, -164, 46, 40, -.1),
                  lock(-82, 74, -122, 116, 36, -.12)},
        tone(colour, -.5), 5);
    pen.flat({{-34, -88}, {-66, -66}, {-84, 0}, {-66, 66}, {-34, 88}, {-40, 50}, {-50, 0}, {-40, -50}}, deep(colour), 5);
    for (int i = 0; i < 5; ++i) tooth(pen, colour, i, shift);
    pen.shape(
        {{-6, -122, true}, {-70, -106}, {-118, -54}, {-130, 0}, {-118, 54}, {-70, 106}, {-6, 122, true}, {-46, 78},
            {-58, 52, true}, {-52, 36}, {-68, 18, true}, {-60, 0}, {-68, -18, true}, {-52, -36}, {-58, -52, true}, {-46, -78}},
        colour, 5, {9, -9});
}

/// They draw apart, snap shut from left and right (at .34), and break.
void jaws(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double shut = std::pow(span(age, .24, .34), 2), after = span(age, .34, .5);
    // The gap widens from 52 to 82 and closes to 0 at .34. Then it rebounds in one and a half
    // swings that die away by .5, so the halves briefly overlap.
    const double apart = (52 + 30 * smooth(span(age, .06, .24))) * (1 - shut) + 9 * std::sin(after * 3 * pi) * (1 - after);
    const double shake = age > .34 ? std::sin(age * 130) * 5 * (1 - span(age, .34, .6)) : 0;
    light(c, 0, 0, size * 1.8, colour, (.35 + .6 * shut) * (1 - age));
    const Local local(c, {.turn = shake * .008, .size = size * .8 * spring(span(age, -.05, .1)) / 100});
    Pen pen(c);
    breaking(c, span(age, .72, 1), [&] {
        // Side 1 is the left half. Shifts of 9 and -9 set the halves 18 apart in height, half the
        // spacing of the teeth, so that tooth meets gap when they close.
        for (const int side : {1, -1}) {
            const Local half(c, {.x = -side * apart, .y = shake, .turn = -side * apart * .0012, .wide = double(side)});
            jaw(pen, colour, side * 9);
            if (side < 0 || age > .72) continue;
            const Front front(c);
            // The left part of this clip repeats the inner edge of the rim in `jaw`, so the two
            // must change together. The teeth get the left half's own shift of 9 and land exactly
            // on the first ones.
            pen.clip({{-46, 78}, {-58, 52, true}, {-52, 36}, {-68, 18, true}, {-60, 0}, {-68, -18, true}, {-52, -36},
                {-58, -52, true}, {-46, -78}, {40, -78, true}, {40, 78, true}}); // without their roots
            for (const int i : {1, 3}) tooth(pen, colour, i, 9);
            pen.end();
        }
    });
    if (age > .33 && age < .66) burst(c, 80, hot(colour, .25), .1 + (age - .33) / .37, seed, 8);
}

/// Looks right; `open` from 0 to 1.
void maned(Pen& pen, Colour colour, double open, double wind)
{
    const Knot hinge{2, 14};
    const double drop = open * .78;
    const Colour bone = hot(colour, .9), dark = tone(colour, -.6);
    for (const auto& [count, length, width, tint] : {std::tuple{13, 138.0, 52.0, dark}, {11, 108.0, 48.0, hot(colour, .25)}}) {
        std::vector<Outline> mane;
        for (int i = 0; i < count; ++i) {
            // The locks run from 66 degrees, below the muzzle, round the back to 288, above the
            // brow, and leave the face free.
            const double angle = (66 + 222.0 * i / (count - 1)) * pi / 180, own = length * (.88 + .24 * scatter(i, count));
            const Knot root = polar(34, angle), tip = polar(own, angle);
            mane.push_back(lock(root.x - 14, root.y, tip.x - 14 - wind * 34, tip.y + std::sin(wind * 20 + i) * 5, width,
                i * 2 < count ? .1 : -.1));
        }
        pen.locks(mane, tint, 4.5);
    }
    const Outline chin = turned({{-20, 12}, {20, 14}, {62, 12}, {84, 10}, {84, 26}, {56, 42}, {14, 48}, {-22, 36}}, hinge, drop);
    pen.flat({{-8, 4}, {86, -4}, between(hinge, chin[3], .94), between(hinge, chin[2], .8), {0, 30}}, deep(colour), 4);
    pen.flat(turned({{12, 14}, {40, 4}, {66, 8}, {60, 18}, {20, 22}}, hinge, drop * .9), hot(colour, .35), 2);
    for (const double x : {46.0, 72.0})
        pen.shape(turned({{x - 8, 16, true}, {x + 1, -4 - (x > 60) * 10 * open, true}, {x + 8, 16, true}}, hinge, drop), bone, 3,
            flatLight);
    pen.shape(chin, colour, 4.5, {6, -7});
    for (const auto& [x, length] : {Point{84, 34}, {64, 17}, {48, 14}})
        pen.shape({{x - 9, -4, true}, {x + 8, -4, true}, {x - 1, -2 + length * (.3 + .7 * open), true}}, bone, 3, flatLight);
    pen.shape({{-44, -34}, {-14, -62}, {22, -62}, {44, -46}, {76, -42}, {100, -34}, {104, -14}, {94, 2}, {68, 4}, {40, 2},
                  {14, 16}, {-10, 36}, {-42, 20}},
        colour, 4.5, {8, -9});
    pen.shape({{-40, -42}, {-50, -76}, {-42, -108, true}, {-12, -88}, {4, -54}, {-18, -40}}, colour, 4.5, {6, -6});
    pen.shape({{-30, -54}, {-36, -90, true}, {-12, -62}}, deep(colour), 2, flatLight);
    pen.shape({{84, -44}, {104, -38}, {108, -24, true}, {94, -26}}, ink, 2, flatLight);
    pen.shape({{14, -52, true}, {52, -34, true}, {40, -27}, {18, -36}}, hot(colour, .4), 3, flatLight);
    pen.shape({{18, -36, true}, {54, -23, true}, {42, -14}, {28, -18}}, white, 3.4, flatLight);
    pen.line({{62, -34}, {70, -26}, {66, -18}}, 3);
    pen.line({{52, -10}, {60, -16}, {72, -12}}, 3);
}

/// A cone out of the mouth, and in it the waves.
void sound(cairo_t* c, Colour colour, double age, double roar)
{
    const Local mouth(c, {.x = 52, .y = 14});
    if (roar > 0) {
        const double far = 250 * std::min(1.0, (age - .24) * 8), wide = far * .55;
        // The outer radius is held at 31 or more, so it stays outside the inner circle of 30 while
        // the cone is still short.
        cairo_pattern_t* fading = cairo_pattern_create_radial(0, 0, 30, 0, 0, std::max(31.0, far));
        cairo_pattern_add_color_stop_rgba(fading, 0, colour.red, colour.green, colour.blue, .75 * std::min(1.0, roar));
        cairo_pattern_add_color_stop_rgba(fading, 1, colour.red, colour.green, colour.blue, 0);
        path(c, {{0, -8, true}, {far, -wide, true}, {far * 1.1, 0}, {far, wide, true}, {0, 8, true}});
        cairo_set_source(c, fading);
        cairo_fill(c);
        // The context holds its own reference to the pattern as its source, so this gives up just
        // ours.
        cairo_pattern_destroy(fading);
    }
    for (int i = 0; i < 6; ++i) {
        // The waves start .075 apart and run for .28, so up to four are under way at once; the
        // last starts at .615 and ends at .895.
        const double run = (age - .24 - i * .075) / .28;
        if (run <= 0 || run >= 1) continue;
        const double x = 34 + 205 * std::pow(run, .75), high = x * .5, bow = high * .62, thick = bow * (.75 - .45 * run);
        const auto arc = [&](double grow) {
            // `grow` thickens the arc about its middle, which stays at x - thick / 2. At 1 it
            // spans x - thick to x; 1.6 adds .3 of the thickness on both sides. So rim, body and
            // core stay centred.
            const double tall = high + 4 * grow, front = x + thick * (grow - 1) * .5, back = front - thick * grow;
            return Outline{{x - bow, -tall, true}, {front - bow * .3, -tall * .6}, {front, 0}, {front - bow * .3, tall * .6},
                {x - bow, tall, true}, {back - bow * .26, tall * .5}, {back, 0}, {back - bow * .26, -tall * .5}};
        };
        aglow(c, arc(1.6), arc(1), arc(.45), colour, std::min(1.0, (1 - run) * 2.5));
    }
}

/// A maned head that roars a cone of sound forwards (full from .46), two and a half times `size` far; then it breaks.
void beastHead(cairo_t* c, double size, Colour colour, double age, int)
{
    const double roar = spring(span(age, .24, .34)) * (age > .24) * (1 - smooth(span(age, .74, .82))), gone = span(age, .8, 1);
    const double back = smooth(span(age, .08, .24)) * (1 - span(age, .24, .3)), shake = std::sin(age * 120) * 2.5 * roar;
    const Local local(c, {.size = size * .8 / 100});
    light(c, 0, 0, 190, colour, .7 * (1 - gone));
    if (age > .24) sound(c, colour, age, roar);
    Pen pen(c);
    const Local head(c,
        {.x = -back * 16 + roar * 8 + shake,
            .y = shake,
            .turn = back * -.1 - roar * .14,
            .size = (.3 + .7 * spring(span(age, -.03, .12)))});
    breaking(c, gone, [&] { maned(pen, colour, std::max(0.0, roar), roar * .5 + .06 * std::sin(age * 40)); });
}
}

std::vector<Scene> beasts()
{
    // The strikes repeat moments from the functions above, such as .34 when the jaws meet and .72
    // when they start to break, so a change of timing there has to be carried over here.
    return {
        {"bird", bird,
            {.size = 26,
                .box = {-1, -.8, 2, 1.6},
                .strikes = {.12, .72},
                .place = Staging::Hand,
                .course = Staging::Loops,
                .way = 6,
                .flies = true}},
        {"moths", moths, {.size = 32, .box = {-1, -1, 2, 2}, .strikes = {.15, .75}, .course = Staging::Lasts, .flies = true},
            {0, -1}},
        {"serpent", serpent,
            {.size = 40,
                .box = {-.6, -.8, 2.6, 1.6},
                .strikes = {.52, .76},
                .place = Staging::Hand,
                .flies = true},
            {.4, -.1}},
        {"jaws", jaws,
            {.size = 36, .box = {-1, -.9, 2, 1.8}, .strikes = {.34, .72}, .frames = 24, .alpha = .9, .front = true,
                .flies = true},
            {0, -.85}},
        {"beastHead", beastHead,
            {.size = 34,
                .box = {-.4, -.9, 2.9, 1.8},
                .strikes = {.46, .76},
                .place = Staging::Hand,
                .course = Staging::Lasts,
                .flies = true},
            {.2, -.2}},
    };
}
}
