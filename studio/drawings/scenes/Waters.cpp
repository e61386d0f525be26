/*
 * Draws five water effects from an age of 0 to 1 and a seed, and lists them, together with splash,
 * in the table that waters returns. A scene first turns age into a few overlapping phases, such as
 * rising, open and sinking, and then draws with sizes driven by these. Inside a Local of the
 * scene's size lengths are radii, with the ground at y 0 and up negative; what is drawn before
 * that multiplies by size itself. Helpers such as splash and drops get ages rescaled to their own
 * 0 to 1.
 */
#include "studio/drawings/scenes/Scene.h"
#include "studio/drawings/scenes/Water.h"

namespace drawings {
namespace {

/// A great wave: swells, rears, curls over and breaks to the right.
void breaker(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // Every pose needs the same 13 points in the same roles, since they are blended index by
    // index: 0 and 12 are the feet, 6 is the lip. The list must stay sorted by at, from 0 to 1.
    struct Pose {
        double at;
        Outline points;
    };
    // back foot, back, crest, lip (the sharp one in the middle), hollow, front foot
    static const std::vector<Pose> poses{
        {0,
            {{-1.2, 0, true}, {-.9, -.06}, {-.6, -.14}, {-.3, -.2}, {0, -.22}, {.25, -.19}, {.4, -.15, true}, {.46, -.13},
                {.52, -.11}, {.6, -.09}, {.7, -.06}, {.85, -.03}, {1.1, 0, true}}},
        {.14,
            {{-1.5, 0, true}, {-1, -.14}, {-.6, -.42}, {-.2, -.7}, {.15, -.78}, {.42, -.62}, {.56, -.46, true}, {.58, -.38},
                {.62, -.3}, {.68, -.2}, {.78, -.12}, {1, -.05}, {1.3, 0, true}}},
        {.3,
            {{-1.5, 0, true}, {-1, -.3}, {-.68, -.95}, {-.35, -1.6}, {.1, -1.98}, {.55, -1.9}, {.82, -1.5, true}, {.52, -1.6},
                {.2, -1.42}, {.04, -1}, {.12, -.5}, {.5, -.13}, {1.3, 0, true}}},
        {.55,
            {{-1.5, 0, true}, {-1, -.26}, {-.66, -.82}, {-.2, -1.45}, {.42, -1.72}, {1.02, -1.45}, {1.28, -.78, true}, {1, -1.08},
                {.6, -1.22}, {.24, -.92}, {.24, -.42}, {.6, -.1}, {1.4, 0, true}}},
        {.74,
            {{-1.5, 0, true}, {-1, -.15}, {-.6, -.42}, {-.1, -.78}, {.55, -.98}, {1.2, -.8}, {1.55, -.04, true}, {1.25, -.46},
                {.9, -.6}, {.6, -.44}, {.55, -.22}, {.75, -.06}, {1.4, 0, true}}},
        {1,
            {{-1.2, 0, true}, {-.8, -.02}, {-.4, -.05}, {.1, -.08}, {.7, -.1}, {1.3, -.08}, {1.7, 0, true}, {1.5, -.03},
                {1.3, -.03}, {1.1, -.02}, {1, -.02}, {1, -.01}, {1.6, 0, true}}}};
    // Finds the two poses around age: .4 passes .14 and .3 and stops at .55, so the wave lies
    // between the third and fourth pose. Stopping at the last index keeps next valid at age 1.
    int next = 1;
    while (next + 1 < int(poses.size()) && poses[next].at < age) ++next;
    const Pose &from = poses[next - 1], &to = poses[next];
    Outline wave;
    for (int i = 0; i < 13; ++i) wave.push_back(between(from.points[i], to.points[i], ramp(age, from.at, to.at)));

    const double crest = ramp(age, .08, .3) * (1 - ramp(age, .84, 1));
    light(c, 0, -size * .8, size * 2, colour, .5 * crest);
    const Local local(c, {.size = size});
    cairo_save(c);
    clipGround(c, .04);
    water(c, wave, colour);
    // bands that follow the wave from its foot into the lip
    const auto band = [&](double begin, double end, Colour tint) {
        // Pairs point i on the back with 12 - i on the hollow side; begin and end are shares of
        // the way across. At i = 6 both are the lip, so the band runs to a point there, and that
        // is entry 5 of the outline.
        Outline outline;
        for (int i = 1; i <= 6; ++i) outline.push_back(between(wave[i], wave[12 - i], begin));
        for (int i = 5; i >= 1; --i) outline.push_back(between(wave[i], wave[12 - i], end));
        outline.front().sharp = outline[5].sharp = true;
        fill(c, outline, tint);
    };
    band(.6, 1, blend(colour, deep(colour), .55));
    band(.14, .24, hot(colour, .45));
    band(.4, .5, hot(colour, .45));
    band(.76, .83, colour);

    std::vector<Puff> puffs;
    for (int i = 0; i < 12; ++i) {
        // Walks the crest from knot 3 to the lip at 6. The last puff has way 6; capping knot at 5
        // makes that the end of the last stretch instead of a step past the lip.
        const double way = 3 + 3.0 * i / 11;
        const int knot = std::min(5, int(way));
        const Knot at = between(wave[knot], wave[knot + 1], way - knot);
        puffs.push_back({at.x, at.y, crest * (.07 + .012 * i) * (.8 + .5 * scatter(i, seed))});
    }
    // claws of foam hang from the lip
    for (const bool under : {true, false})
        for (int i = 0; i < 6; ++i) {
            // Three claws sit at 0, .4 and .8 of the way from the lip back along the crest and
            // lean forward; the others start under the lip and lean back a little.
            const Knot root = i < 3 ? between(wave[6], wave[5], i * .4) : between(wave[6], wave[7], (i - 2) * .36);
            const double length = crest * (.3 + .16 * scatter(i, seed + 4));
            const Outline claw =
                lock(root.x, root.y - .04, root.x + (i < 3 ? .22 : -.06) * crest, root.y + length, .17 * crest, -.18);
            under ? rim(c, claw, colour, .04) : fill(c, claw, hot(colour, .93));
        }
    foam(c, puffs, colour);
    cairo_restore(c);

    // Runs from age .2 to .7; drops itself ignores ages outside 0 to 1, so no test is needed here.
    drops(c, colour, (age - .2) / .5, seed, .9, .8, 7, -1.3);
    froth(c, colour, .85, .7, .3 * ramp(age, .05, .2) * (1 - ramp(age, .9, 1)), age, seed + 1);
    if (age > .66) {
        const Local crash(c, {.x = 1});
        splash(c, .95, colour, (age - .66) / .34, seed);
    }
}

/// A column of water that shoots out of the ground and falls apart to both sides.
void geyser(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The .12 keeps a low mound even when rise is 0 or sink is 1, and max catches a rise below 0.
    // With rise at 1 and sink at 0, top is 2.72.
    const double rise = spring(span(age, .08, .32)), sink = ramp(age, .68, .94),
                 top = 2.6 * std::max(0.0, rise) * (1 - sink * sink) + .12;
    const double thick = (.3 + .26 * (1 - ramp(age, .05, .25))) * (1 - .6 * sink) * std::min(1.0, top);
    light(c, 0, -size * top * .6, size * 1.9, colour, .7 * (1 - sink) * std::min(1.0, top));
    const Local local(c, {.size = size});
    cairo_save(c);
    clipGround(c, .05);
    // two arches to each side, the far ones darker
    const double open = ramp(age, .2, .5), full = 1 - ramp(age, .66, .82);
    for (const bool far : {true, false})
        for (const int side : {-1, 1}) {
            if (open < .05 || full < .05) continue;
            const double reach = (far ? .78 : 1.25) * (.92 + .16 * scatter(side + 1, seed));
            Outline spine;
            for (int j = 0; j <= 9; ++j) {
                // The arch grows outwards from the column with open, while sink moves its near end
                // along: with sink .5 and open 1 it starts at t .425, so the arch runs dry from
                // its root.
                const double t = std::lerp(sink * .85, 1.0, j / 9.0) * open;
                spine.push_back(
                    {side * reach * std::pow(t, .8), -top * .92 - (far ? 1.3 : 1.1) * t + 2.9 * t * t + 1.2 * sink * sink});
            }
            const Colour body = far ? blend(colour, deep(colour), .35) : colour;
            const auto strip = [&](double width) {
                return ribbon(spine, [&](double t) { return width * full * (.75 + .35 * t); });
            };
            water(c, strip(.34), body);
            fill(c, strip(.12), hot(body, .65));
            std::vector<Puff> end;
            for (int i = 0; i < 5; ++i)
                end.push_back({spine.back().x + (i - 2) * .1 * open, spine.back().y + .07 * std::sin(i * 2.4 + age * 20),
                    (.1 + .07 * scatter(i, seed + side)) * (1 - .6 * sink)});
            foam(c, end, colour);
        }
    // k scales the whole half width, swing included, so the three nested columns waver as one. The
    // foot flares to about 2.1 times thick and narrows quickly, as the fifth power fades with
    // height.
    const auto column = [&](double k) {
        Outline outline;
        const auto edge = [&](int i, int sign) {
            const double y = i / 8.0, swing = .05 * std::sin(i * 2.3 - age * 40 + sign) * std::min(1.0, top);
            outline.push_back({sign * k * (thick * (1 + 1.1 * std::pow(1 - y, 5) + .35 * y * y) + swing), -top * y});
        };
        for (int i = 0; i <= 8; ++i) edge(i, 1);
        for (int i = 8; i >= 0; --i) edge(i, -1);
        return outline;
    };
    water(c, column(1), colour);
    fill(c, column(.66), hot(colour, .45));
    fill(c, column(.34), hot(colour, .95));
    for (int i = 0; i < 7; ++i) {
        // Each streak climbs three lengths in a life; the factor sin(pi * way) given to fill is 0
        // at both ends, which hides the jump back to the foot.
        const double x = (scatter(i, seed) - .5) * thick * 1.5, way = std::fmod(scatter(i, 3) + age * 3, 1), y = -top * way * .9;
        fill(c, lock(x, y, x, y - .5 * std::min(1.0, top), .07), i % 2 ? colour : white, std::sin(pi * way));
    }
    std::vector<Puff> head;
    for (int i = 0; i < 10; ++i) {
        const double angle = i * 2.4 + age * 3, far = i < 7 ? 1.2 : .4, beat = 1 + .15 * std::sin(age * 30 + i * 2);
        head.push_back({std::cos(angle) * thick * far, -top + std::sin(angle) * .14 * far,
            thick * .62 * beat * (.7 + .5 * scatter(i, seed + 6))});
    }
    foam(c, head, colour);
    cairo_restore(c);
    drops(c, colour, (age - .14) / .6, seed, 1.1, 1.1, 11, -top * .8);
    drops(c, colour, (age - .06) / .4, seed + 5, 1.3, .9, 9);
    froth(c, colour, 0, .8, ramp(age, -.05, .1) * (1 - ramp(age, .85, 1)), age, seed);
    if (age > .82) splash(c, 1, colour, (age - .82) / .18, seed);
}

/// A turning pit in the ground that closes and spits; `size` is half its width.
void whirlpool(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The opening begins before age 0, so the pit is already under way at the start, and it closes
    // to 4 per cent of its width rather than to none. The turn speeds up from 11 to 23 radians per
    // life.
    const double open = spring(span(age, -.05, .27)) * (1 - .96 * ramp(age, .74, .95)), turn = age * 11 + 6 * age * age;
    light(c, 0, 0, size * 1.5 * open, colour, .6);
    if (age > .84) splash(c, size * .8, colour, (age - .84) / .16, seed); // what it swallowed comes up again
    if (age > .94) return;
    const Local local(c, {.size = size * std::max(.02, open)});
    const auto at = [&](double radius, double angle) -> Knot { // the pit is seen from above, its middle lies deeper
        // radius must not exceed 1: pow of a negative base with exponent 1.6 is NaN. Points
        // outside the rim are therefore taken at 1 and scaled afterwards, as for the torn drops.
        return {std::cos(angle) * radius, std::sin(angle) * radius * .36 + .3 * std::pow(1 - radius, 1.6)};
    };
    const auto oval = [&](double radius) {
        Outline outline;
        for (int i = 0; i < 16; ++i) outline.push_back(at(radius, i * pi / 8));
        return outline;
    };
    const auto rimFoam = [&](bool front) {
        std::vector<Puff> puffs;
        for (int i = 0; i < 26; ++i) {
            const double angle = std::fmod(i * pi / 13 + turn * .35, 2 * pi);
            // Keeps just the half asked for: the far one is drawn before the inside of the pit and
            // the near one after it, so the foam seems to stand round the hole.
            if ((std::sin(angle) > 0) != front) continue;
            const Knot p = at(1, angle);
            puffs.push_back({p.x, p.y, (.085 + .04 * std::sin(angle)) * (.75 + .7 * scatter(i, seed))});
        }
        std::sort(puffs.begin(), puffs.end(), [](const Puff& a, const Puff& b) { return a.y < b.y; });
        foam(c, puffs, colour);
    };
    water(c, oval(1), colour);
    rimFoam(false);
    for (int i = 1; i < 7; ++i) fill(c, oval(1 - i * .13), blend(colour, deep(deep(colour)), i / 6.0));
    for (int arm = 0; arm < 5; ++arm) {
        Outline spine;
        for (int i = 0; i <= 16; ++i) {
            const double radius = 1 - .86 * i / 16;
            spine.push_back(at(radius, turn + arm * 2 * pi / 5 + 3.6 * (1 - radius)));
        }
        fill(c, ribbon(spine, [](double t) { return .17 * std::pow(1 - t, .8) * std::min(1.0, t * 6 + .2); }),
            hot(colour, arm % 2 ? .35 : .85));
    }
    fill(c, oval(.13), blend(deep(colour), ink, .7));
    rimFoam(true);
    for (int i = 0; i < 9; ++i) { // drops torn along above the rim
        const double angle = turn * .8 + i * 2 * pi / 9, radius = 1.05 + .12 * scatter(i, seed);
        const Knot head = at(1, angle), tail = at(1, angle - .35);
        const double up = .14 + .5 * scatter(i, seed + 2);
        const Outline drop = lock(head.x * radius, head.y - up, tail.x * radius, tail.y - up + .05, .08);
        rim(c, drop, colour, .025);
        fill(c, drop, hot(colour, .75));
    }
}

/// Banks with curls that close in from both sides and draw apart.
void fog(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double come = spring(span(age, -.06, .36)), go = ramp(age, .66, 1);
    const Local local(c, {.size = size});
    // The banks go into a group that is then painted once; fading each by itself would let the
    // ones behind show through.
    cairo_push_group(c);
    for (int i = 0; i < 8; ++i) { // the nearest and largest last
        const double side = i % 2 ? 1 : -1, near = i / 7.0, own = scatter(i, seed);
        const double swell = (.5 + .42 * near) * std::max(.05, .35 + .65 * come) * (1 - .75 * go);
        const double x = side * (.62 * own + .25 + 1.1 * (1 - come) + 1.2 * go) - side * .5 * (age - .5) * (1 - .4 * near);
        const Local bank(c, {.x = x, .y = -1.25 * (1 - near) * (.7 + .5 * own) - .5 * go * own, .size = swell});
        cairo_scale(c, side, 1);
        const double roll = .04 * std::sin(age * 15 + i * 2);
        const std::vector<Puff> puffs{{-.62, -.2, .2}, {.62, -.26, .27 - roll}, {-.2, -.36, .35 + roll}, {.25, -.48, .42 - roll}};
        const auto bar = [&](double grow, Colour tint) { // a flat foot that runs out into a tail
            fill(c,
                {{-1.9 - 2 * grow, -.1, true}, {-.9, -.2 - grow}, {.7, -.3 - grow}, {.98 + grow, -.14}, {.8, .02 + grow},
                    {-.8, .02 + grow}},
                tint);
        };
        const Colour edge = blend(colour, deep(colour), .55 + .25 * near),
                     body = blend(blend(colour, deep(colour), .3), hot(colour, .55), near);
        for (const Puff& p : puffs) disc(c, p.x, p.y, p.radius + .05, edge);
        bar(.05, edge);
        for (const Puff& p : puffs) disc(c, p.x, p.y, p.radius, body);
        bar(0, body);
        // side cancels against the mirroring above, so the highlight sits to the left in both
        // kinds of bank: on the left, .03 times -1 gives the same -.03 as on the right.
        for (const Puff& p : puffs) disc(c, p.x - .03 * side, p.y - .06, p.radius * .74, hot(body, .55));
        for (const Puff& p : {puffs[1], puffs[3]}) { // a curl in each great roll
            Outline curl;
            for (int j = 0; j <= 12; ++j) {
                const double angle = -.6 * pi + j * .5 + age * 3, far = p.radius * (.62 - .045 * j);
                curl.push_back({p.x + std::cos(angle) * far, p.y - .04 + std::sin(angle) * far});
            }
            Pen(c).line(curl, .05, edge);
        }
    }
    cairo_pop_group_to_source(c);
    cairo_paint_with_alpha(c, .95 * (1 - go * go * go));
}

/// Pours out of a cloud, three radii high, and runs dry from above.
void waterfall(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const Local whole(c, {.size = size});
    // Both edges fall with a squared share, so they speed up: at a share of .5 the head is at
    // -2.25, a quarter of the drop. The tail follows later and empties the sheet from above.
    const double head = -3 * (1 - std::pow(span(age, .04, .22), 2)), tail = -3 * (1 - std::pow(span(age, .72, .92), 2));
    // Notches bite up to .32 into the sheet from each edge, .64 in all, so with this gap the
    // ragged edges cannot cross.
    if (head > tail + .65) {
        const auto ragged = [&](double y, double wide, double notch) {
            Outline edge;
            for (int i = 0; i <= 8; ++i)
                edge.push_back({wide * (i / 4.0 - 1), y + (i % 2 ? notch * (.5 + .5 * scatter(i, seed)) : 0), i % 8 == 0});
            return edge;
        };
        Outline sheet = ragged(tail, .55, .32);
        const Outline foot = ragged(head, .72, -.32);
        sheet.insert(sheet.end(), foot.rbegin(), foot.rend());
        water(c, sheet, colour);
        Pen pen(c);
        pen.clip(sheet);
        for (int i = 0; i < 14; ++i) {
            // At the start of a run a streak lies wholly above -3, and at its end all but .1 of it
            // has passed the ground, so the clip hides the jump.
            const double x = (i % 7 - 3) * .18, y = -3 + 4 * std::fmod(scatter(i, seed) + age * 4, 1);
            fill(c, lock(x * 1.1, y, x, y - 1.1, .13), i % 3 ? hot(colour, .7) : tone(colour, -.35));
        }
        pen.end();
    }
    const double cloud = spring(span(age, -.03, .12)) * (1 - span(age, .75, .95));
    foam(c, {{-.6, -3, .3 * cloud}, {.6, -3, .32 * cloud}, {-.22, -3.1, .42 * cloud}, {.25, -3.04, .38 * cloud}}, colour);
    froth(c, colour, 0, 1.3, 1.5 * span(age, .18, .28) * (1 - span(age, .86, 1)), age, seed);
    // From age .2 to 1 this makes two full bursts, each .4 long.
    if (age > .2) drops(c, colour, std::fmod((age - .2) * 2.5, 1), seed, 1.4, 1.2);
}
}

// Each entry joins a name to its function and staging. C++ wants designated members in the order
// of their declaration, so a new entry must keep the order used here.
std::vector<Scene> waters()
{
    return {
        {"splash", splash, {.size = 32, .box = {-1.2, -1.6, 2.4, 1.6}, .strikes = {.08, .55}, .frames = 20, .alpha = .9}},
        {"breaker", breaker,
            {.size = 40,
                .box = {-1, -1.9, 2.8, 1.9},
                .strikes = {.35, .8},
                .way = 1.5,
                .alpha = .9,
                .flies = true}},
        {"geyser", geyser, {.size = 40, .box = {-.8, -3, 1.6, 3}, .strikes = {.14, .72}, .course = Staging::Lasts, .alpha = .85}},
        {"whirlpool", whirlpool, {.size = 46, .box = {-1.1, -.7, 2.2, .8}, .strikes = {.15, .75}, .course = Staging::Loops}},
        {"fog", fog,
            {.size = 40,
                .box = {-1.6, -1.7, 3.2, 1.7},
                .strikes = {.2, .72},
                .course = Staging::Lasts,
                .alpha = .7,
                .hovers = true}},
        {"waterfall", waterfall,
            {.size = 36, .box = {-.9, -3, 1.8, 3}, .strikes = {.22, .74}, .course = Staging::Loops, .alpha = .85}},
    };
}
}
