/*
 * Draws animated plants through cairo, each frame computed from age and seed alone. Growth and
 * decay are separate values taken from age, usually called grown and gone, and they move, scale or
 * thin the same fixed shapes. Most scenes scale so that 100 units make one size, which is why
 * coordinates run to about two hundred; the branch works in whole sizes instead. Parts further
 * back are painted first, and the vines are split into two passes so that they can wind round a
 * figure.
 */
#include "studio/drawings/scenes/Coils.h"
#include "studio/drawings/scenes/Rubble.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

// Sixteen points alternate between sharp notches at .9 of the radius and smooth bulges at 1.1 or
// more, which gives a leafy edge. The seed also turns the whole, so clumps with different seeds
// don't look alike.
Outline clump(double x, double y, double radius, int seed)
{
    Outline points;
    for (int i = 0; i < 16; ++i) {
        const Knot at = polar(radius * (i % 2 ? 1.1 + .1 * scatter(i, seed) : .9), i * pi / 8 + seed);
        points.push_back({x + at.x * 1.1, y + at.y * .9, i % 2 == 0});
    }
    return points;
}

/// Where the leaves of a grown tree are.
struct Clump {
    // Measured from the foot of the trunk at 100 units to one size, so -216 is a bit over two
    // sizes up.
    double x, y, radius;
};

// The loops in tree and the % 7 in fruit rely on there being seven entries.
constexpr Clump crown[]{
    {-84, -132, 40}, {86, -138, 42}, {-52, -182, 46}, {54, -190, 46}, {0, -216, 46}, {-24, -142, 40}, {34, -146, 40}};

/// Swells below its clump, drops, and bursts on the ground.
void fruit(Pen& pen, Colour colour, double age, int i, int seed)
{
    // Since 3 and 7 share no factor, i * 3 % 7 gives each fruit a different delay from 0 to 6, and
    // they fall in a mixed order: 0, 5, 3, 1, 6, 4, 2.
    const double ripe = spring(span(age, .34 + i * .015, .46 + i * .015)), drop = span(age, .52 + .03 * (i * 3 % 7), .98);
    const double x = crown[i].x + (scatter(i, seed) - .5) * 20, top = crown[i].y + 26, y = top + 1500 * drop * drop;
    if (age < .34 + i * .015 || ripe < .25) return;
    if (y > -12) {
        // Solves the fall for the moment y reaches -12. The first fruit hangs at -106, so it lands
        // at drop sqrt(94 / 1500), about .25, and its fire is over at .65. The root needs top to
        // be no lower than -12, so a clump's y must not exceed -38.
        const double landed = std::sqrt((-12 - top) / 1500), burning = (drop - landed) / .4;
        const Local spot(pen.c, {.x = x, .y = -10, .size = .4});
        if (burning < 1) burst(pen.c, 100, colour, burning, i, 6);
        return;
    }
    light(pen.c, x, y, 44, hot(colour, .5), .8);
    const Local local(pen.c, {.x = x, .y = y, .size = ripe});
    pen.line({{0, -18}, {5, -32}}, 5);
    pen.shape({{0, -22}, {9, -15}, {12, -3}, {19, 9}, {10, 22}, {-10, 22}, {-19, 9}, {-12, -3}, {-9, -15}}, hot(colour, .62), 4.5,
        {7, -6, -.55});
    pen.dot(7, 4, 3.5, white);
}

// Size follows a half sine, so the leaves come from nothing and are gone at the end, while they
// drift right and fall ever faster.
void fallingLeaves(Pen& pen, Colour colour, double gone)
{
    for (int i = 0; i < 14; ++i) {
        const double x = (scatter(i, 2) - .5) * 210 + gone * 90, y = -215 + scatter(i, 3) * 110 + gone * gone * 120;
        const double size = std::sin(gone * pi);
        const Knot tip = polar(26 * size, i + gone * 7);
        pen.shape(lock(x, y, x + tip.x, y + tip.y, 13 * size, .1), i % 3 ? colour : hot(colour, .5), 2.6, flatLight);
    }
}

/// Grows out of the ground, bears, and drops its fruit; a bit over twice `size` high.
void tree(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double grown = spring(span(age, -.04, .26)), gone = span(age, .76, 1), sway = std::sin(age * 8 + seed) * 5;
    const Colour bark = blend(deep(colour), rgb("#7a5340"), .72);
    light(c, 0, -size * 1.4 * grown, size * 1.6, colour, .6 * (1 - gone));
    if (age < .5) dust(c, size * .7, hot(bark, .45), age * 2, seed);
    const Local local(c, {.size = size * (1 - std::pow(gone, 4)) / 100});
    Pen pen(c);
    // In decay the tree sinks to .4 of its height while the limbs thin out to nothing.
    const double up = grown * (1 - gone * gone * .6), thick = 1 - gone * gone;
    // The sway of a limb's end grows with its height: a tip at -190 gets .95 of it, a root at 6
    // hardly moves.
    const auto branch = [&](double x0, double y0, double x1, double y1, double width, double bend) {
        return lock(x0, y0 * up, x1 * grown + sway * y1 / -200, y1 * up, width * thick, bend);
    };
    pen.locks({branch(-6, -70, -82, -138, 24, .12), branch(6, -64, 84, -146, 24, -.12), branch(0, -90, 20, -214, 26, .06),
                  branch(-8, -8, -60, 6, 24, .16), branch(8, -8, 58, 6, 24, -.16), branch(0, 4, -2, -190, 48, .03)},
        bark, 4.5);
    std::vector<Outline> leaves;
    for (int i = 0; i < 7; ++i) {
        // Clumps open one after another from the first to the last, and close in the same order.
        const double open = spring(span(age, .08 + i * .02, .3 + i * .02)) * (1 - smooth(span(gone, i * .06, .5 + i * .06)));
        if (open > .02 && age > .08 + i * .02)
            leaves.push_back(clump(crown[i].x * grown + sway, crown[i].y * up, crown[i].radius * open, i + seed));
    }
    if (!leaves.empty()) pen.locks(leaves, colour, 4.5);
    // Fruit comes after the leaves so that it hangs in front of them.
    for (int i = 0; i < 7; ++i) fruit(pen, colour, age, i, seed);
    if (gone > 0) fallingLeaves(pen, colour, gone);
}

/// Vines crawl in along the ground, climb round whoever stands there, and close (at .55); twice `size` high.
void thorns(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The comparison counts as 0 or 1 and holds shut at exactly 0 until .46.
    const double shut = spring(span(age, .46, .58)) * (age > .46), gone = span(age, .76, 1);
    const double grown = .1 + .9 * std::pow(span(age, -.03, .42), .8);
    // The origin lies one size above the ground, so the ground is near y 90 here and the vines end
    // at -110.
    const Local local(c, {.y = -size, .size = size / 100});
    light(c, 0, 0, 170, colour, (.3 + .5 * shut) * (1 - gone));
    Pen pen(c);
    const auto vine = [&](int side, bool behind) {
        const auto way = [&](double t) -> Knot {
            // Up to t .26 the vine crawls and climb stays 0; after that it makes one and a quarter
            // turns while rising. Shutting tightens the radius from 82 to 50, less up to 10
            // towards the top.
            const double climb = std::max(0.0, t - .26) / .74, turn = climb * 2.5 * pi, round = 82 - 32 * shut - 10 * climb;
            // At t .26 both branches give side * round and 90, so the vine has no break where it
            // leaves the ground.
            if (t < .26) return {side * (round + (.26 - t) * 290), 90 - std::abs(std::sin((.26 - t) * 12)) * 20};
            return {side * std::cos(turn) * round, 90 - climb * 200};
        };
        // The number of joints grows with the length, from 16 to 130, which keeps them about
        // evenly close and the thorns from sliding along the stem.
        const int count = 4 + int(126 * grown);
        const std::vector<Joint> stem = joints(
            way, 0, grown, count, [&](double t) { return 21 * (.2 + .8 * std::min(1.0, (1 - t) * 5)) * (1 + .12 * shut); });
        const auto away = [&](int i) { return std::cos(stem[i].angle) * side; }; // 1: runs backwards, behind whoever stands there
        const auto tint = [&](int i) { return tone(colour, -.64 * span(away(i), -.3, .5)); };
        const auto thorn = [&](const Joint& joint, int i) {
            // Small thorns sit on odd joints and large ones on even joints, so the two kinds point
            // to opposite sides.
            const double out = joint.angle + (i % 2 ? 1.15 : -1.15), length = joint.width * (1.3 + .7 * shut);
            const Knot tip = polar(length, out), foot = polar(joint.width * .45, joint.angle);
            const auto& [x, y, sharp] = joint.at;
            if (i % 30 == 20 && !behind)
                pen.shape(lock(x, y, x + tip.x * 1.5, y + tip.y * 1.5, joint.width * .95, .14), hot(colour, .3), 4, {4, -4});
            else if (i % 10 == 5)
                pen.shape({{x + foot.x, y + foot.y, true}, {x + tip.x, y + tip.y, true}, {x - foot.x, y - foot.y, true}},
                    hot(tint(i), behind ? .3 : .8), 4, flatLight);
        };
        // Each piece belongs to exactly one pass: those running backwards are drawn first, the
        // rest over them.
        for (int i = 0; i < count; ++i)
            if ((away(i) > 0) == behind) coils(c, stem, i, i + 1, tint(i), thorn);
    };
    breaking(c, gone, [&] {
        for (const int side : {-1, 1}) vine(side, true);
        // Made between the two passes and alive until the callback ends, so it spans just the near
        // pieces. It is left out once the vines break up.
        std::optional<Front> front;
        if (gone == 0) front.emplace(c);
        for (const int side : {-1, 1}) vine(side, false);
    });
    if (age > .5 && age < .76) burst(c, 74, hot(colour, .25), (age - .5) / .26, seed, 8);
}

/// Opens with a turn; then its petals fly.
void blossom(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double gone = span(age, .58, 1);
    light(c, 0, 0, size * 1.7, colour, .9 * span(age, 0, .2) * (1 - gone));
    const Local local(c, {.turn = seed * .8, .size = size / 100});
    Pen pen(c);
    struct Row {
        int count;
        double length;
        Colour colour;
    };
    // Longest petals first, so that each shorter row lies on top.
    const Row rows[]{
        {8, 108, blend(colour, deep(colour), .55)}, {8, 88, colour}, {6, 62, hot(colour, .35)}, {5, 38, hot(colour, .68)}};
    for (int r = 0; r < 4; ++r) {
        const auto& [count, length, tint] = rows[r];
        // Inner rows open first, the innermost from .03 and the outermost from .18, but the
        // outermost row flies off first.
        const double open = spring(span(age, .03 + .05 * (3 - r), .24 + .06 * (3 - r))), off = span(gone, r * .1, .7 + r * .1);
        // A closed petal keeps at least .3 of its length, so a bud is there from the start.
        const double reach = length * std::max(.3 + .1 * r, open) * (1 - off * off);
        // Also keeps the division by reach below from running towards infinity.
        if (reach < 1) continue;
        for (int i = 0; i < count; ++i) {
            // The shift of .39 is half the step between eight petals, so the second row fills the
            // gaps of the first.
            const double turn = i * 2 * pi / count + r * .39 - (1 - open) * 1.5 + off * .9;
            const Knot at = polar(off * (120 + 70 * scatter(i, r + seed)), turn);
            const Local petal(c, {.x = at.x, .y = at.y, .turn = turn + off * (scatter(i, 7) - .2) * 4, .size = reach / 100});
            // Makes up for the petal's scale: at reach 50 the shape is halved and fine is 2. It
            // has to go back to 1 before the heart, which is drawn at the outer scale.
            pen.fine = 100 / reach;
            pen.shape({{4, -12}, {44, -37}, {78, -27}, {104, 0, true}, {78, 27}, {44, 37}, {4, 12}}, tint, 4, {8, -9, -.42});
            pen.line({{22, 0}, {70, 0}}, 2.2, tone(tint, -.5));
        }
    }
    pen.fine = 1;
    const double heart = spring(span(age, .16, .34)) * (1 - smooth(span(gone, .25, .7)));
    if (age < .16 || heart < .2) return;
    for (int i = 0; i < 9; ++i) {
        const Knot at = polar(23 * heart, i * 2 * pi / 9);
        pen.line({{0, 0}, at}, 3);
        pen.shape({{at.x - 5, at.y}, {at.x, at.y - 5}, {at.x + 5, at.y}, {at.x, at.y + 5}}, white, 2.4, flatLight);
    }
    disc(c, 0, 0, 13 * heart, ink);
    disc(c, 0, 0, 9.5 * heart, hot(colour, .85));
    light(c, 0, 0, 60 * heart, hot(colour, .5), .7);
}

/// Grows ahead, four radii long; blossoms open along it and blow away.
void branch(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const Local whole(c, {.size = size});
    // Above 1 until age 5/6, so the fading comes only at the very end.
    const Veil fading(c, (1 - age) * 6);
    Pen pen(c);
    const double grown = .1 + .9 * ramp(age, 0, .3), gone = span(age, .72, 1);
    const auto at = [](double along) -> Knot { return {4 * along, .16 * std::sin(along * 9) - .2 * along}; };
    const auto twigEnd = [&](int i) -> Knot {
        return {at(i / 9.0).x + .4, at(i / 9.0).y + (i % 2 ? -1 : 1) * (.3 + .35 * scatter(i, seed))};
    };
    // Twig i appears once the branch has grown past (i + .5) / 9 of its length. Twigs are drawn
    // first, so the branch covers where they start.
    for (int i = 1; i < 9 * grown - .5; ++i) pen.flat(strip({at(i / 9.0), twigEnd(i)}, .1, .04), tone(wood, -.3), thin);
    Outline way;
    // The same nine points are spread over whatever has grown, so the shape gets longer without
    // gaining points.
    for (int i = 0; i <= 8; ++i) way.push_back(at(grown * i / 8));
    pen.shape(strip(way, .3, .05), tone(wood, -.2), thick * .8, slim);
    for (int i = 1; i < 9; ++i) {
        // Each flower opens .03 after the one before, the first from .15 and the last from .36,
        // following the growing branch.
        const double open = spring(span(age - .03 * i, .12, .28));
        const Local flower(
            c, {.x = twigEnd(i).x + gone, .y = twigEnd(i).y + gone * gone * scatter(i), .turn = i + 3 * gone, .size = open});
        for (int k = 0; k < 5; ++k) {
            // The petals move away from the centre as the flower itself drifts right and falls.
            const Knot petal = polar(.16 + .5 * gone, k * 2 * pi / 5);
            pen.flat(oval(petal.x, petal.y, .15, .11, k * 2 * pi / 5), hot(colour, .2 + .3 * (i % 2)), thin * .8);
        }
        pen.dot(0, 0, .08, gold);
    }
}
}

// Hands out the scenes; the branch's box starts at x 0 and is four sizes wide, because it grows to
// the right from its origin.
std::vector<Scene> plants()
{
    return {
        {"tree", tree, {.size = 42, .box = {-1.2, -2.5, 2.4, 2.5}, .strikes = {.15, .85}, .frames = 36, .alpha = .9}},
        {"thorns", thorns, {.size = 32, .box = {-1.1, -2, 2.2, 2}, .strikes = {.25, .72}, .late = true, .front = true}},
        {"blossom", blossom,
            {.size = 32, .box = {-1.1, -1.1, 2.2, 2.2}, .strikes = {.22, .8}, .alpha = .85, .flies = true},
            {0, -1}},
        {"branch", branch, {.size = 32, .box = {0, -.8, 4, 1.5}, .strikes = {.26, .76}, .place = Staging::Hand}},
    };
}
}
