/*
 * Draws six scenes of the sea with cairo and lists them in `seafarers`. Each drawing takes its
 * pose from `age` and paints in units of `size`, with y growing downwards and the water near y =
 * 0. Fish, anchor, ship and tentacle hide what is under water with a clip between cairo_save and
 * cairo_restore, and add their last foam and spray after the restore, so that it is not cut.
 * Nothing is kept here between calls, so the pictures of a scene can be drawn in any order.
 */
#include "studio/drawings/scenes/Scene.h"
#include "studio/drawings/scenes/Water.h"

namespace drawings {
namespace {

/// The water that a beast or a thing of this colour stirs up.
Colour sea(Colour colour) { return blend(hot(colour, .3), rgb("#2f9fe0"), .72); }

/// Leaps in an arc from left to right and dives in again; `size` is half the leap.
void fish(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The path starts at .95, under water, peaks at -1.3 for t = .5, and crosses the clip line
    // near t = .12 and .88. The limits of the trail below belong to these two moments.
    const auto at = [](double t) -> Knot { return {-1 + 2.4 * t, .95 - 9 * t * (1 - t)}; };
    const Knot here = at(age), ahead = at(age + .01);
    const double angle = std::atan2(ahead.y - here.y, ahead.x - here.x);
    const Local local(c, {.size = size});
    cairo_save(c);
    clipGround(c, .02);
    // the water it draws behind it
    Outline trail;
    const double wet = 1 - ramp(age, .62, .88);
    // Eleven points back along the path, at most .45 behind the fish. As `wet` falls to 0 they
    // close up on it; times before the leap stay at its start.
    for (int i = 0; i <= 10; ++i) trail.push_back(at(std::max(0.0, age - .045 * i * wet)));
    // Dark, middle and light bands lie on top of each other. With `wet` at 0 the points would
    // coincide and give the ribbon no direction, hence the limit of .05.
    for (const auto& [thick, tint] : {std::pair{.5, deep(sea(colour))}, {.4, sea(colour)}, {.2, hot(sea(colour), .8)}})
        if (age > .12 && wet > .05) fill(c, ribbon(trail, [&](double t) { return thick * std::sqrt(wet * (1 - t)); }), tint);
    {
        const Local body(c, {.x = here.x, .y = here.y, .turn = angle, .size = .78});
        const double flap = std::sin(age * 26 + seed), curve = .22;
        const auto bent = [&](Outline points) {
            // The parts of the body must all pass through here, or they come apart as it bends. At
            // the tail tip, x = -1.25, the curve adds .34 and the beat between -.34 and .34; right
            // of x = 0 there is no beat.
            for (Knot& p : points) p.y += curve * p.x * p.x + (p.x < 0 ? .22 * flap * p.x * p.x : 0);
            return points;
        };
        Pen pen(c);
        constexpr double line = .055;
        const Colour fins = blend(colour, deep(colour), .45), belly = hot(colour, .8);
        pen.shape(
            bent({{-.5, -.07}, {-.85, -.3}, {-1.25, -.5, true}, {-1.08, -.05, true}, {-1.3, .42, true}, {-.85, .26}, {-.5, .07}}),
            fins, line, flatLight);
        pen.shape(bent({{.4, -.25, true}, {.2, -.66, true}, {-.1, -.56}, {-.42, -.48, true}, {-.4, -.14, true}}), fins, line,
            flatLight);
        pen.shape(bent({{-.1, .2, true}, {-.36, .56, true}, {-.42, .12, true}}), fins, line, flatLight);
        const Outline shape =
            bent({{1, 0}, {.82, -.22}, {.42, -.36}, {-.1, -.3}, {-.62, -.1}, {-.62, .1}, {-.1, .26}, {.42, .33}, {.82, .2}});
        pen.shape(shape, colour, line, {.0, -.09, -.4, .5});
        pen.clip(shape);
        fill(c, bent({{1.1, .08}, {.5, .13}, {-.1, .1}, {-.7, .05}, {-.6, .5}, {.4, .6}, {1.1, .4}}), belly);
        for (int row = 0; row < 3; ++row)
            for (int i = 0; i < 5; ++i) {
                const double x = .3 - i * .18 - (row % 2) * .09, y = -.2 + row * .12;
                pen.line(bent({{x, y - .07}, {x - .07, y}, {x, y + .07}}), .028, deep(colour));
            }
        pen.line(bent({{.52, -.36}, {.42, -.05}, {.5, .3}}), .045);
        pen.end();
        // Even a single knot goes through `bent`: the eye moves from y = -.08 to about .04 with
        // the head.
        const Outline eye = bent({{.74, -.08}}), mouth = bent({{1, .05}, {.86, .07}});
        pen.dot(eye[0].x, eye[0].y, .085, ink);
        pen.dot(eye[0].x, eye[0].y, .055, white);
        pen.dot(eye[0].x + .015, eye[0].y, .032, ink);
        pen.line(mouth, .045);
        pen.shape(bent({{.4, .08, true}, {.22, .2}, {.02, .5, true}, {.32, .36}}), fins, .04, flatLight);
    }
    cairo_restore(c);
    // The first splash runs from age .03 to .35. The second starts at .76, before the fish meets
    // the water, and has reached .75 of its course at age 1.
    for (const double moment : {.03, .76}) {
        const double since = (age - moment) / .32, x = at(moment < .5 ? .06 : .94).x;
        if (since < 0 || since > 1) continue;
        const Local foot(c, {.x = x});
        splash(c, .62, sea(colour), since, seed);
    }
}

/// Falls on its chain, sticks, and is torn up again.
void anchor(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr double hit = .2;
    const double fall = std::min(1.0, age / hit), up = ramp(age, .78, 1);
    // `since` is held at 0 before the hit, and `shake` with it. Afterwards the jolt dies down to a
    // quarter within .1 of the age.
    const double since = std::max(0.0, age - hit), shake = std::exp(-since * 14) * std::sin(since * 70);
    // The cube makes the drop start slowly and end fast: at age .1, half the time, the anchor is
    // still 2.54 up. The .1 term lets it settle deeper just before `up` tears it out.
    const double y = -2.9 * (1 - fall * fall * fall) - 5 * up * up + .1 * ramp(age, .7, .79),
                 tilt = age < hit ? 0 : .12 * shake + .1 * (1 - up);
    const Local local(c, {.size = size});
    const Veil sky(c, -5.9, -4);
    if (age > hit) ring(c, 1.7, hot(colour, .5), std::min(1.0, since / .4));
    if (age > hit && since < .4) splash(c, 1.3, sea(colour), since / .4, seed);
    { // its shadow comes first
        const Local ground(c, {.y = .06});
        cairo_scale(c, 1, .16);
        // Grows from .35 to 1.1 as the anchor comes down, and shrinks again as it leaves.
        disc(c, 0, 0, (.35 + .75 * fall) * (1 - up), ink, .45);
    }
    cairo_save(c);
    // At rest the anchor's lowest point lies at about .4, so this cut makes it look stuck.
    clipGround(c, .03);
    if (age < hit)
        for (int i = 0; i < 5; ++i) {
            const double x = (i - 2) * .4;
            fill(c, lock(x, y - .5 - .3 * (i % 2), x, y - 2.6 - .5 * (i % 2), .1), hot(colour, .7), .8);
        }
    {
        const Local body(c, {.y = y + .2, .turn = tilt});
        Pen pen(c);
        constexpr double line = .05;
        const Shading metal{.07, -.05, -.5, .6};
        // the chain sways while it hangs loose
        const double loose = .22 * ramp(age, hit, hit + .1) * (1 - ramp(age, .68, .78));
        // From the top down, so that each link overlaps the one above. The last factor holds link
        // 0 still at the ring, and the sway has its full strength from link 3 on.
        for (int i = 22; i >= 0; --i) {
            const double along = -2.12 - i * .27, x = loose * std::sin(i * .55 + age * 9) * std::min(1.0, i / 3.0);
            const double wide = i % 2 ? .045 : .12;
            const auto link = [&](double width, Colour tint) {
                cairo_save(c);
                cairo_translate(c, x, along);
                cairo_scale(c, wide, .17);
                cairo_new_path(c);
                cairo_arc(c, 0, 0, 1, 0, 2 * pi);
                // Cairo keeps the path across a restore. The ellipse is built in the squeezed
                // scale but stroked in the plain one, so the line is equally thick all round.
                cairo_restore(c);
                cairo_set_line_width(c, width);
                cairo_set_source_rgb(c, tint.red, tint.green, tint.blue);
                cairo_stroke(c);
            };
            link(.17, ink);
            link(.075, i % 2 ? tone(colour, -.4) : hot(colour, .3));
        }
        pen.shape({{-.6, -1.62}, {-.66, -1.52}, {-.6, -1.42}, {0, -1.45}, {.6, -1.42}, {.66, -1.52}, {.6, -1.62}, {0, -1.6}},
            tone(colour, -.35), line, {.0, -.05});
        pen.shape({{-.09, -1.85}, {.09, -1.85}, {.13, -.1}, {-.13, -.1}}, colour, line, metal);
        pen.shape(
            {{-1.02, -.98, true}, {-.98, -.5}, {-.62, -.02}, {0, .2, true}, {.62, -.02}, {.98, -.5}, {1.02, -.98, true},
                {.52, -.62, true}, {.7, -.56, true}, {.48, -.26}, {0, -.1}, {-.48, -.26}, {-.7, -.56, true}, {-.52, -.62, true}},
            colour, line, metal);
        for (const auto& [width, tint] : {std::pair{.2, ink}, {.1, hot(colour, .3)}}) {
            cairo_new_path(c);
            cairo_arc(c, 0, -1.98, .16, 0, 2 * pi);
            cairo_set_line_width(c, width);
            cairo_set_source_rgb(c, tint.red, tint.green, tint.blue);
            cairo_stroke(c);
        }
    }
    cairo_restore(c);
    if (age < hit) return;
    froth(c, sea(colour), 0, .95, .75 * (1 - ramp(age, .84, .98)), age, seed);
    if (up > .1) drops(c, sea(colour), (age - .8) / .22, seed, 1, 1.6, 9);
}

/// Surfaces under full sail, rides over a crest and dives. The colour is that of the sails.
void ship(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double come = spring(span(age, -.05, .32)), dive = ramp(age, .72, 1);
    const double x = -.75 + 1.5 * age, y = 2.3 * (1 - come) + 2.6 * dive * dive - .12 + .06 * std::sin(age * 14);
    // A negative turn lifts the bow, which is on the right. The ship comes up nose first, rocks,
    // and tips over forwards while `dive` also pulls it under.
    const double pitch = -.42 * (1 - ramp(age, .1, .5)) + .1 * std::sin(age * 12) + .75 * dive;
    const Colour blue = sea(colour), wood = blend(rgb("#8a5230"), colour, .12);
    const Local local(c, {.size = size});
    cairo_save(c);
    clipGround(c, -.04);
    {
        const Local body(c, {.x = x, .y = y, .turn = pitch});
        Pen pen(c);
        constexpr double line = .045;
        const double wind = .07 * std::sin(age * 18);
        const auto mast = [&](double at, double top) {
            pen.shape({{at - .04, top, true}, {at + .04, top, true}, {at + .05, -.3, true}, {at - .05, -.3, true}}, wood, line,
                {.03, 0});
            pen.shape({{at, top - .02, true}, {at - .22, top - .2 + wind}, {at - .5, top - .13 - wind, true},
                          {at - .25, top - .04 + wind}, {at, top + .12, true}},
                deep(colour), .035, flatLight);
        };
        const auto sail = [&](double at, double top, double bottom, double width) {
            const double middle = (top + bottom) / 2;
            // Both middle knots lie further right than the corners, so the cloth bellies forward,
            // and `wind` moves them together.
            const Outline cloth{{at - width * .8, top, true}, {at + width, top, true}, {at + width * 1.5 + wind, middle},
                {at + width * 1.08, bottom, true}, {at, bottom - .1}, {at - width, bottom, true},
                {at - width * .45 + wind, middle}};
            pen.shape(cloth, hot(colour, .12), line, {.11, -.05, -.4, .5});
            pen.clip(cloth);
            fill(c,
                {{at - width * 2, middle - .13}, {at + width * 2, middle - .13}, {at + width * 2, middle + .12},
                    {at - width * 2, middle + .12}},
                hot(colour, .85));
            pen.end();
        };
        pen.line({{.9, -.5}, {1.45, -.86}}, .13);
        pen.line({{.9, -.5}, {1.43, -.85}}, .05, wood);
        mast(-.5, -1.75);
        mast(.22, -2.25);
        pen.shape({{1.36, -.82, true}, {.75, -1.3}, {.34, -2.05, true}, {.62, -1.2}, {.72, -.62, true}}, hot(colour, .6), line,
            {.06, -.03});
        sail(-.52, -1.5, -.72, .3);
        sail(.18, -1.98, -1.38, .34);
        sail(.18, -1.32, -.58, .44);
        // Painted after the masts, so that it covers their feet, which end at -.3, below the edge
        // of the deck.
        const Outline hull{{-1.12, -.82, true}, {-.62, -.76, true}, {-.56, -.45, true}, {.5, -.42}, {1.08, -.66, true},
            {.92, -.2}, {.6, .2}, {-.6, .24}, {-.98, -.1}};
        pen.shape(hull, wood, line, {.08, -.08});
        pen.clip(hull);
        pen.line({{-1.1, -.3}, {0, -.24}, {1.1, -.44}}, .1, colour);
        pen.line({{-1.1, -.06}, {0, .02}, {1.1, -.18}}, .035);
        pen.end();
        for (const double port : {-.84, -.3, .05, .4}) pen.dot(port, port < -.5 ? -.56 : -.12, .05, ink);
    }
    cairo_restore(c);
    // the crest it rides on
    const double swell = ramp(age, 0, .15) * (1 - ramp(age, .84, 1));
    // The higher crest at the back comes first and the front one covers its lower part. Both lie
    // over the ship, so that the hull sits in the water.
    for (const double back : {1.0, 0.0}) {
        Outline crest{{-1.75, .04, true}};
        for (int i = 1; i < 14; ++i) {
            const double side = i / 7.0 - 1;
            // 1 - side * side is 0 at side = -1 and 1, so the crest runs out at the water line. In
            // the middle the front one stands .3 high, give or take .1. The phase falls with
            // `age`, which sends the ripples to the right, as the ship goes.
            crest.push_back({side * 1.75,
                .04 - swell * (1 - side * side) * (.3 + .16 * back + .1 * std::sin(i * 1.6 - age * 20 + back * 2))});
        }
        crest.push_back({1.75, .04, true});
        water(c, crest, back > 0 ? hot(blue, .35) : blue);
    }
    const double bow = std::min(1.5, x + .85);
    froth(c, blue, bow - .15, .5, swell, age, seed);
    const Local spray(c, {.x = bow, .size = .8});
    if (age > .8) splash(c, 1.4, blue, (age - .8) / .2, seed);
    // A new burst starts with each third of the age, and its own seed makes the drops differ: age
    // .5 gives progress .5 with seed + 1.
    drops(c, blue, std::fmod(age * 3, 1), seed + int(age * 3), .8, 1, 7);
}

/// Flies in from the left as a bundle, opens, and closes round what stands at (0, 0).
void net(cairo_t* c, double size, Colour colour, double age, int)
{
    const double open = .2 + .8 * spring(span(age, .02, .36)), close = ramp(age, .48, .68), tight = spring(span(age, .64, .76)),
                 gone = ramp(age, .88, 1);
    const double fly = 1 - ramp(age, -.1, .3);
    // The offset counts in units from before the scaling, hence the factor `size`. After the
    // flight the middle of the net hangs one radius above the ground.
    const Local local(c, {.x = -1.2 * size * fly, .y = -size * (1 + .4 * std::sin(pi * fly)), .size = size * (1 + .25 * gone)});
    constexpr int strings = 10, steps = 18;
    // v runs from the middle to the hem; flat it is a wheel, closed a bag
    const auto at = [&](double string, double v) -> Knot {
        const double angle = string * 2 * pi / strings + 3 * fly, wide = 1.02 * open * v;
        // In flight the middle trails up to half a unit behind the hem.
        const Knot flat{std::cos(angle) * wide * .92 - .5 * (1 - v) * fly, std::sin(angle) * wide};
        // Narrow at both ends and wide between. The sine must not go below 0, where std::pow with
        // this exponent gives NaN; the largest `v` in use, 1.02, comes to about .98 * pi.
        const double round = (.86 - .14 * tight) * std::pow(std::sin(pi * (.01 + .95 * std::pow(v, 1.15))), .75);
        const Knot bag{std::cos(angle) * round, -1.02 + 1.96 * v + std::sin(angle) * round * .2};
        return between(flat, bag, close);
    };
    // One group for the whole net, so that crossing ropes do not show through each other when it
    // fades.
    cairo_push_group(c);
    Pen pen(c);
    const auto rope = [&](const Outline& line, double width) {
        pen.line(line, width + .042);
        pen.line(line, width, hot(colour, .2));
    };
    const auto string = [&](int i, int turn) {
        Outline line;
        // On its way to the hem a string moves three places round, 108 degrees, so that the two
        // directions cross.
        for (int j = 0; j <= steps; ++j) line.push_back(at(i + turn * 3.0 * j / steps, double(j) / steps));
        rope(line, .034);
    };
    for (const int turn : {-1, 1}) // two sets of strings cross in diamonds
        for (int i = 0; i < strings; ++i) string(i, turn);
    Outline hem;
    // In half steps; the last point, string 10, is a full turn on from the first and closes the
    // hem.
    for (int i = 0; i <= 2 * strings; ++i) hem.push_back(at(i / 2.0, 1));
    rope(hem, .06);
    for (int i = 0; i < strings; ++i) {
        const Knot lead = at(i + .5, 1.02);
        pen.dot(lead.x, lead.y, .095, ink);
        pen.dot(lead.x, lead.y, .06, blend(colour, deep(colour), .6));
        pen.dot(lead.x - .015, lead.y - .02, .022, white);
    }
    const Knot middle = at(0, .02);
    pen.dot(middle.x, middle.y, .12, ink);
    pen.dot(middle.x, middle.y, .08, hot(colour, .2));
    cairo_pop_group_to_source(c);
    cairo_paint_with_alpha(c, 1 - gone);
    if (age > .66 && age < .86) ring(c, 1.1, hot(colour, .4), .4 + (age - .66) * 3, 1);
    // What follows also shows in the front picture of Scene::at: every second string of one set,
    // over what the net has caught. These strings lie outside the group and would not fade with
    // it, so they stop as soon as `gone` leaves 0.
    const Front front(c);
    for (int i = 0; i < strings && gone == 0; i += 2) string(i, 1);
}

/// An arm with suckers: rises rolled up, draws back, strikes to the right and sinks.
void tentacle(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double rise = spring(span(age, 0, .3)), back = ramp(age, .25, .45), strike = spring(span(age, .48, .62)),
                 sink = ramp(age, .78, 1);
    const double hitting = age < .48 ? 0 : strike, length = (3.2 + .5 * hitting) * std::max(.1, rise) * (1 - .9 * sink * sink);
    const double lean = -.5 * back * (1 - hitting) + 3.05 * hitting - 1.7 * sink;
    const double curl = 6.2 - 2.2 * back - 6 * hitting + 6 * sink, sway = .25 * std::sin(age * 12 + seed);
    constexpr int joints = 30;
    Outline spine{{0, .25}};
    for (int i = 0; i < joints; ++i) {
        // `lean` bends the lower part, while the cube leaves `curl` mostly to the tip. Rolled up,
        // a curl of 6.2 is nearly a full turn. After the strike, lean 3.05 and curl -2 leave the
        // tip at about -.5 before the sway: to the right and a little up.
        const double s = (i + .5) / joints,
                     angle = -pi / 2 + lean * ramp(s, .05, .75) + curl * s * s * s + sway * std::sin(s * 5 - age * 9);
        // Each joint goes on from the last by the same step, so bending does not change the
        // length. The root at .25 is hidden by the clip.
        spine.push_back({spine.back().x + std::cos(angle) * length / joints, spine.back().y + std::sin(angle) * length / joints});
    }
    const auto width = [&](double t) { return .62 * std::pow(1 - t, .75) * (1 - .4 * sink) + .03; };
    const Local local(c, {.size = size});
    if (age > .55) {
        const Local blow(c, {.x = 1.9});
        splash(c, 1, sea(colour), std::min(1.0, (age - .55) / .34), seed + 2);
    }
    cairo_save(c);
    clipGround(c, .02);
    Pen pen(c);
    const Outline arm = ribbon(spine, width);
    pen.shape(arm, colour, .05, {.09, -.05, -.5, .45});
    // the pale inner side with its suckers
    const auto inner = [&](double t, double offset) -> Knot {
        // The spine has 31 points, and the clamp to 1 to 29 gives each place two neighbours. The
        // offset is at right angles to the line between them; where the arm points straight up, a
        // positive one goes right, the side it curls to.
        const int i = std::clamp(int(t * joints), 1, joints - 1);
        const Knot &a = spine[i - 1], &b = spine[i + 1];
        const double reach = std::max(1e-9, std::hypot(b.x - a.x, b.y - a.y)), off = offset * width(t) / reach;
        return {spine[i].x - (b.y - a.y) * off, spine[i].y + (b.x - a.x) * off};
    };
    pen.clip(arm);
    Outline belly;
    for (int i = 1; i < joints; ++i) belly.push_back(inner(double(i) / joints, .42));
    fill(c, ribbon(belly, [&](double t) { return width(t) * .42; }), hot(colour, .6));
    for (int i = 2; i < joints - 2; i += 3) {
        const Knot spot = inner(double(i) / joints, -.2);
        // The spots depend on joint and seed, not on `age`, so they keep their place on the skin.
        pen.dot(spot.x, spot.y, width(double(i) / joints) * (.07 + .06 * scatter(i, seed)), deep(colour));
    }
    pen.end();
    for (int i = 2; i < joints - 1; i += 2) {
        const double t = double(i) / joints, radius = width(t) * .2;
        const Knot cup = inner(t, .4);
        pen.dot(cup.x, cup.y, radius + .025, ink);
        pen.dot(cup.x, cup.y, radius, hot(colour, .85));
        pen.dot(cup.x, cup.y, radius * .45, deep(colour));
    }
    cairo_restore(c);
    froth(c, sea(colour), 0, .62, 1 - ramp(age, .86, 1), age, seed);
    if (age < .34) drops(c, sea(colour), .1 + age / .34, seed, 1.3, 1.9, 11);
}

/// Glows, beats three times upwards and bursts into bubbles.
void jellyfish(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double born = spring(span(age, -.03, .22)), gone = ramp(age, .8, .92), beat = std::sin(age * 6 * pi);
    // The beat has opposite signs in the two, so the bell is wide and flat, then narrow and tall.
    const double wide = .95 * born * (1 + .14 * beat) * (1 - .3 * gone), high = .95 * born * (1 - .12 * beat);
    // The cosine makes it rise in pushes: fastest when the bell is narrowest, with a slight
    // sinking when it is widest.
    const double y = -1.15 - .5 * age - .05 * std::cos(age * 6 * pi) - .6 * gone;
    light(c, 0, y * size, size * 1.9, colour, .9 * (1 - gone));
    const Local local(c, {.y = y * size, .size = size});
    cairo_push_group(c);
    for (int i = 0; i < 7; ++i) {
        const double side = (i - 3) / 3.0;
        Outline spine;
        for (int j = 0; j <= 10; ++j) {
            const double t = j / 10.0;
            // The sway grows with `t`, so the roots stay still under the bell, which is painted
            // over them.
            spine.push_back({side * wide * (.72 - .25 * t) + .15 * t * std::sin(t * 7 - age * 16 + i),
                t * born * (1.15 + .45 * scatter(i, seed)) * (1 + .15 * beat)});
        }
        const double thick = i % 2 ? .2 : .12;
        const Outline arm = ribbon(spine, [&](double t) { return thick * (1 - t) + .02; });
        rim(c, arm, colour, .035);
        fill(c, arm, hot(colour, i % 2 ? .25 : .7));
    }
    const auto bell = [&](double k) {
        Outline outline{{-wide * k, .08 * k, true}, {-wide * .93 * k, -high * .5 * k}, {-wide * .5 * k, -high * .95 * k},
            {0, -high * 1.08 * k}, {wide * .5 * k, -high * .95 * k}, {wide * .93 * k, -high * .5 * k}};
        // Back along the hem from right to left: corners at .08 with round knots at .2 between
        // them make six scallops that end at the first knot.
        for (int i = 6; i >= 1; --i) {
            outline.push_back({wide * k * (i / 3.0 - 1), .08 * k, true});
            outline.push_back({wide * k * ((i - .5) / 3.0 - 1), .2 * k});
        }
        return outline;
    };
    water(c, bell(1), colour);
    fill(c, bell(.8), hot(colour, .3));
    for (int i = 0; i < 4; ++i) {
        const double x = (i - 1.5) * .36 * wide;
        fill(c, lock(x * 1.25, .02, x * .35, -high * .72, .16 * wide, x > 0 ? -.12 : .12), hot(colour, .85));
    }
    fill(c, lock(-wide * .72, -high * .34, -wide * .3, -high * .9, .13, .14), white);
    cairo_pop_group_to_source(c);
    cairo_paint_with_alpha(c, .95 * (1 - gone));
    for (int i = 0; i < 12; ++i) {
        // The bubbles are staggered by their own scatter. They shrink to nothing at 1.2, and the
        // std::max below keeps the square root from a negative number after that.
        const double since = (age - .8) / .2 + scatter(i, 4) * .2;
        if (age < .8) break;
        // 2.4 radians is close to the golden angle, so the bubbles spread all round without lining
        // up.
        const double angle = i * 2.4, far = .35 + .7 * scatter(i, 8) + .7 * since,
                     radius = (.08 + .11 * scatter(i, seed)) * std::sqrt(std::max(0.0, 1.2 - since));
        if (radius < .01) continue;
        disc(c, std::cos(angle) * far, std::sin(angle) * far - .3, radius + .03, deep(colour));
        disc(c, std::cos(angle) * far, std::sin(angle) * far - .3, radius, hot(colour, .6));
        disc(c, std::cos(angle) * far - radius * .3, std::sin(angle) * far - .3 - radius * .3, radius * .35, white);
    }
}
}

std::vector<Scene> seafarers()
{
    // Keep `strikes` in step with the moments in the drawings: the anchor hits at .2 and is pulled
    // up from .78, and its pair is .24 and .75. Only `net` draws through a `Front`, so it alone
    // sets `.front` and gets two sprites.
    return {
        {"fish", fish, {.size = 38, .box = {-1.2, -1.8, 2.6, 1.8}, .strikes = {.52, .88}}},
        {"anchor", anchor, {.size = 34, .box = {-1, -2, 2, 2}, .strikes = {.24, .75}}},
        {"ship", ship,
            {.size = 44,
                .box = {-1.2, -2, 2.6, 2},
                .strikes = {.2, .75},
                .frames = 36,
                .course = Staging::Lasts,
                .way = 3,
                .alpha = .85,
                .flies = true}},
        {"net", net, {.size = 32, .box = {-1, -2, 2, 2}, .strikes = {.25, .85}, .front = true, .flies = true, .hovers = true}},
        {"tentacle", tentacle, {.size = 36, .box = {-.5, -1.5, 2.7, 1.5}, .strikes = {.52, .8}}, {-.6, 0}},
        {"jellyfish", jellyfish,
            {.size = 30,
                .box = {-1, -2.4, 2, 2.4},
                .strikes = {.15, .75},
                .course = Staging::Lasts,
                .alpha = .85,
                .flies = true,
                .hovers = true}},
    };
}
}
