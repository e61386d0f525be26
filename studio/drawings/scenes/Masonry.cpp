/*
 * Draws animated scenes through cairo, each computed afresh from an age running from 0 to 1 and a
 * seed, with no state kept between calls. A scene function cuts the age into overlapping phases,
 * sets position, turn and scale with a scoped Local, then calls a draw helper that works in units
 * of the scene's size, with y negative above the ground. Painting runs from back to front, so the
 * order of calls decides what covers what. The table at the end hands the scene functions out;
 * everything else has internal linkage.
 */
#include "studio/drawings/scenes/Rubble.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

// Builds a rough outer rim and a smaller inner face with the same number of corners, so that facet
// i can be the quad between corner i and the next one on both outlines. The seed fixes the
// roughness, which keeps the stone's shape the same from frame to frame while turn changes.
void drawBoulder(cairo_t* c, Colour colour, double turn, int seed)
{
    constexpr int sides = 11;
    Outline rim, face;
    for (int i = 0; i < sides; ++i) {
        const double angle = turn + i * 2 * pi / sides;
        rim.push_back(polar(.9 + .14 * scatter(i, seed), angle, true));
        face.push_back(polar(.5 + .2 * scatter(i, seed + 1), angle + .3 * (scatter(i, seed + 3) - .2), true));
    }
    Pen pen(c);
    pen.flat(rim, colour, thick * 1.2);
    for (int i = 0; i < sides; ++i) { // each facet as light as it faces the sky
        const int next = (i + 1) % sides;
        // The light stays put while the stone rolls, because turn is part of the angle. A facet at
        // -1.05 radians, up and to the right, has lit 1 and gets tone .55; the one opposite has
        // lit -1 and gets -.85.
        const double angle = turn + (i + .5) * 2 * pi / sides, lit = std::cos(angle + 1.05);
        fill(c, {rim[i], rim[next], face[next], face[i]}, tone(colour, lit > 0 ? lit * .55 : lit * .85));
    }
    pen.flat(face, tone(colour, .08));
    for (int i = 0; i < 3; ++i) {
        const double angle = turn + i * 2.2 + seed;
        const Knot from = polar(.98, angle), bend = polar(.66, angle + .14, true), kink = polar(.52, angle - .05, true);
        pen.line({from, bend, kink, polar(.28, angle + .2)}, thin * 1.2);
    }
}

// Stands on y 0 and reaches up to about -3; the shaft goes down to .3 so that its lower edge lies
// under the ground line.
void drawTower(cairo_t* c, Colour colour)
{
    Pen pen(c);
    const Outline shaft{{-.42, .3, true}, {-.36, -1.9, true}, {.36, -1.9, true}, {.42, .3, true}};
    pen.shape(shaft, colour, thick, rounded);
    for (int row = 0; row < 9; ++row) // a few of its stones
        for (int i = 0; i < 2; ++i) {
            // The index row * 2 + i gives each stone its own scatter value, and the fixed 3 keeps
            // the stones in place in every frame and for every seed.
            const double x = -.3 + .48 * scatter(row * 2 + i, 3), y = -.05 - row * .2;
            pen.line({{x - .07, y, true}, {x + .07, y, true}, {x + .07, y - .09, true}}, thin * .8, tone(colour, -.7));
        }
    for (const Point at : {Point{0, -1.4}, {.05, -.72}}) {
        pen.flat({{at.x - .1, at.y + .2, true}, {at.x - .1, at.y - .08}, {at.x, at.y - .2}, {at.x + .1, at.y - .08},
                     {at.x + .1, at.y + .2, true}},
            rgb("#ffe08a"), thick * .8);
        pen.line({{at.x, at.y + .18}, {at.x, at.y - .16}}, thin);
    }
    // The pole comes before the battlements, whose middle tooth reaches up to -2.5 and so hides
    // the pole's foot at -2.3.
    pen.line({{0, -2.3}, {0, -3.02}}, .1);
    pen.shape(
        {{.03, -3, true}, {.3, -2.98}, {.62, -2.84, true}, {.3, -2.74}, {.03, -2.66, true}}, deep(colour), thick, {.04, -.04});
    pen.shape({{-.36, -1.84, true}, {-.56, -2.04, true}, {-.56, -2.5, true}, {-.32, -2.5, true}, {-.32, -2.3, true},
                  {-.13, -2.3, true}, {-.13, -2.5, true}, {.13, -2.5, true}, {.13, -2.3, true}, {.32, -2.3, true},
                  {.32, -2.5, true}, {.56, -2.5, true}, {.56, -2.04, true}, {.36, -1.84, true}},
        tone(colour, .15), thick, {.1, -.06});
    pen.line({{-.5, -2.08}, {.5, -2.08}}, thin, tone(colour, -.7));
}

void drawWheel(cairo_t* c, Colour colour, double turn)
{
    Pen pen(c);
    const Colour wood = tone(colour, -.35);
    // Each spoke is drawn twice, wide and then narrower in wood, which leaves an edge of .045 on
    // both sides. The rim below uses the same trick.
    for (int i = 0; i < 8; ++i) {
        const Knot from = polar(.1, turn + i * pi / 4), to = polar(.84, turn + i * pi / 4);
        pen.line({from, to}, .2);
        pen.line({from, to}, .11, wood);
    }
    pen.line(circle(0, 0, .86), .32);
    pen.line(circle(0, 0, .86), .21, wood);
    pen.line(circle(0, 0, .94), .07, hot(colour, .7)); // the glowing tyre
    // These short marks sit halfway between the spokes. The circles look the same at any turn, so
    // only the marks and the spokes show the rim rolling.
    for (int i = 0; i < 8; ++i) pen.line({polar(.78, turn + (i + .5) * pi / 4), polar(.9, turn + (i + .5) * pi / 4)}, thin);
    pen.flat(circle(0, 0, .24), wood, thick);
    pen.flat(circle(0, 0, .1), hot(colour, .7), thin);
}

/// One wing of the gate, `side` -1 or 1; opens towards the viewer.
void drawWing(cairo_t* c, Colour colour, int side, double open)
{
    // Fully open is 2 radians, past edge-on at pi / 2. With open 0 the reach is -side * .84, so
    // the free edges of both wings meet at x 0; with open 1 the cosine is about -.42 and the free
    // edge lies outside the hinge, near side * 1.19.
    const double angle = open * 2, hinge = side * .84, reach = -side * .84 * std::cos(angle), near = .13 * std::sin(angle);
    // Fakes perspective: the free edge comes nearer, so its foot sinks by near and its top rises
    // by 1.6 * near, while the hinge edge keeps its height.
    const auto at = [&](double along, double up) -> Knot { // 0 at the hinge, 1 at the free edge; 0 below, 1 above
        return {hinge + reach * along, -1.84 * up + near * along * (1 - 2.6 * up), true};
    };
    Pen pen(c);
    // Past pi / 2, at open of about .79, the other face of the wing is seen, hence the darker
    // tone.
    pen.shape({at(0, 0), at(0, 1), at(1, 1), at(1, 0)}, angle > pi / 2 ? tone(colour, -.45) : colour, thick, {.05, -.04});
    for (const double plank : {.25, .5, .75}) pen.line({at(plank, .02), at(plank, .98)}, thin * .8, tone(colour, -.75));
    for (const double bar : {.2, .8}) {
        pen.line({at(.02, bar), at(.98, bar)}, .15);
        pen.line({at(.04, bar), at(.96, bar)}, .08, tone(colour, .7));
    }
    const Knot handle = at(.84, .5);
    // The factor is 1 while the wing faces the viewer and 0 when it is edge-on, in step with the
    // wing's own width.
    pen.dot(handle.x, handle.y, .1, ink, std::abs(std::cos(angle)));
    pen.dot(handle.x, handle.y, .06, hot(colour, .6), std::abs(std::cos(angle)));
}

void drawGate(cairo_t* c, Colour colour, double open, double shine)
{
    Pen pen(c);
    const Outline opening{{-.86, .05, true}, {-.86, -1.86, true}, {.86, -1.86, true}, {.86, .05, true}};
    fill(c, opening, blend(deep(colour), ink, .5));
    if (open > .02) {
        // The clip acts on the shared cairo context, so it holds for the plain fill calls too. It
        // must end before the posts and wings are drawn, as they reach beyond the opening.
        pen.clip(opening);
        fill(c, opening, colour);
        for (const auto& [k, tint] : {Layer{1, hot(colour, .4)}, {.76, hot(colour, .75)}, {.5, white}})
            for (int i = -3; i <= 3; ++i) { // tongues of light, highest in the middle
                // The middle tongue has a base height of 2.1, the outer ones 2.1 - .13 * 9 = .93;
                // the flicker then scales it between .7 and 1. The phase i * 2.1 keeps neighbours
                // from moving together.
                const double x = i * .24, high = (2.1 - .13 * i * i) * (.85 + .15 * std::sin(shine * 9 + i * 2.1));
                fill(c, lock(x * k, .3, x * k * .9, -high * k, .62 * k, i % 2 ? .05 : -.05), tint);
            }
        pen.end();
    }
    const Colour post = tone(colour, -.4);
    for (const int side : {-1, 1}) pen.shape(block(side * .97 - .14, -2.05, side * .97 + .14, .3, .02), post, thick, {.08, -.04});
    pen.shape(block(-1.22, -2.08, 1.22, -1.82, .03), post, thick, {.04, -.08});
    for (const int side : {-1, 1}) drawWing(c, colour, side, open);
    pen.shape(mirrored({{0, -2.62}, {.8, -2.58, true}, {1.06, -2.3}, {1.52, -2.18, true}, {1.1, -2.02}, {0, -1.98}}),
        tone(colour, .1), thick, {.06, -.1});
    for (int i = -4; i <= 4; ++i) pen.line({{i * .18, -2.54}, {i * .21, -2.3}, {i * .26, -2.06}}, thin, tone(colour, -.7));
}

/// Rolls to the right and splits; the path is the caller's. Over its life it rolls `way` radii far.
void boulder(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr double way = 8; // radii
    // The hop fades with apart, so the stone is back on the ground when it has split.
    const double apart = span(age, .8, 1), grown = spring(span(age, 0, .14)),
                 hop = std::abs(std::sin(age * 14)) * .1 * (1 - apart);
    groundShadow(c, size * grown, hop, 1 - apart);
    for (int i = 0; i < 3; ++i) {
        // Three puffs run a third of a cycle apart and each starts over three times in a life.
        // They drift from .5 to 1.6 sizes behind the stone and stop once it splits, when dust
        // takes their place.
        const double puff = std::fmod(age * 3 + i / 3.0, 1);
        const Local behind(c, {.x = -size * (.5 + 1.1 * puff)});
        if (apart == 0) smoke(c, size * .32, hot(colour, .6), .15 + .85 * puff, seed + i);
    }
    if (apart > 0) dust(c, size * 1.2, hot(colour, .5), apart, seed);
    // The centre is lifted by the grown radius, so the stone touches the ground at every stage of
    // its growth.
    const Local local(c, {.y = -size * (grown + hop), .size = size * grown});
    // Rolling without sliding turns a body by one radian for each radius of way, so age * way
    // serves directly as the angle. It stops at .8, where the splitting begins.
    shatter(c, {{-1, -1, 2, 2}, 1}, apart, seed, [&] { drawBoulder(c, colour, std::min(age, .8) * way, seed); });
}

/// A burning cart wheel rolls to the right and comes apart; the path is the caller's, `way` as for the boulder.
void wheel(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr double way = 10; // radii
    const double apart = span(age, .82, 1), grown = spring(span(age, 0, .14)), burning = span(age, .05, .25) * (1 - apart);
    groundShadow(c, size * grown * .8, 0, 1 - apart);
    light(c, -size * .2, -size, size * 2, colour, .8 * burning);
    const Local local(c, {.y = -size * grown, .size = size * grown});
    // Layers go from the largest and darkest to the small hot core, each covering the middle of
    // the one before.
    for (const auto& [k, tint] : {Layer{1.25, deep(colour)}, {1, colour}, {.66, hot(colour, .45)}, {.36, hot(colour, .9)}})
        for (int i = 0; i < 16; ++i) { // flames lag behind the turn and the way
            // The wheel's turn is left out on purpose of this angle: the flames keep their places
            // around the rim while the spokes pass beneath. The flicker changes in steps, 24 in a
            // life.
            const double angle = i * pi / 8 + .3 * scatter(i, seed), flicker = .7 + .5 * scatter(i, int(age * 24));
            const Knot root = polar(.86, angle), tip = polar(1.25, angle - .5);
            // Flames on the leading side, where root.x is .2 or more, get just over half the
            // height.
            const double high = burning * flicker * (root.x < .2 ? 1 : .55) * (.45 + .55 * k);
            fill(c,
                lock(root.x, root.y, root.x + (tip.x - root.x - .55) * high, root.y + (tip.y - root.y - .22) * high,
                    .44 * k * burning, .16),
                tint);
        }
    shatter(c, {{-1, -1, 2, 2}, 1}, apart, seed, [&] { drawWheel(c, colour, age * way); });
}

/// Rises out of the ground and topples forward; it lies from .74 on, some three radii long.
void tower(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double up = spring(span(age, .02, .3)), apart = span(age, .78, 1);
    // Leans back by up to .07 radians around age .5, then falls ever faster. Halfway through the
    // fall, at .63, the first term is pi / 2 * .5^2.6, about .26 radians; at .74 it is a full
    // quarter turn.
    const double turn = pi / 2 * std::pow(span(age, .52, .74), 2.6) - .07 * std::sin(span(age, .42, .58) * pi);
    {
        // The inner block ends the lifetime of ground and local, so dust and rubble are drawn
        // without their effect.
        const Ground ground(c, size);
        const double shake = size * .04 * std::sin(age * 150) * (1 - span(age, .2, .3));
        // The origin is the right foot of the shaft, and the translate below moves the drawing
        // back by the same .42; the two must stay equal for the tower to tip over that corner. The
        // start depth of 3.1 exceeds the pole's height of 3.02, so nothing shows at first.
        const Local local(c, {.x = size * .42 + shake, .y = 3.1 * (1 - up) * size, .turn = turn, .size = size});
        cairo_translate(c, -.42, 0);
        shatter(c, {{-.5, -2.5, 1, 2.5}, .42, turn}, apart, seed, [&] { drawTower(c, colour); });
    }
    if (age > .74) {
        const Local fallen(c, {.x = size * 1.7});
        dust(c, size * 1.5, hot(colour, .5), span(age, .74, 1), seed);
    }
    // The spring may overshoot, so up is capped before it sets the amount of rubble.
    rubble(c, size * .58, colour, std::min(up, 1.0) * (1 - apart), seed);
    if (age < .6) dust(c, size * .9, hot(colour, .5), span(age, 0, .6), seed);
}

/// Rises, opens both wings on a blaze of light, slams at .66 and folds up.
void gate(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double up = spring(span(age, 0, .17)), slam = span(age, .58, .66), folded = std::pow(span(age, .86, 1), 1.3);
    // Cubing slam makes the wings hesitate and then bang shut: halfway through, they have lost
    // only an eighth of their opening.
    const double open = spring(span(age, .22, .4)) * (1 - slam * slam * slam), shake = tremble(age - .66, 120, 14) * .09;
    light(c, 0, -size, size * 2.6, colour, open);
    {
        const Ground ground(c, size);
        const Local local(c, {.x = shake * size, .y = 2.7 * (1 - up) * size, .size = size});
        // The width stops at .01 because cairo rejects a scale of zero and puts the context into
        // an error state.
        cairo_scale(c, std::max(.01, 1 - folded), 1 + .25 * folded);
        drawGate(c, colour, open, age * 4);
    }
    if (age < .5) dust(c, size * 1.1, hot(colour, .5), span(age, 0, .5), seed);
    if (age > .66) {
        dust(c, size * 1.3, hot(colour, .5), span(age, .66, 1), seed);
        const Local middle(c, {.y = -size * .95});
        burst(c, size * 1.1, rgb("#ffc23c"), .3 + .7 * span(age, .66, .9), seed);
    }
    if (folded > 0) light(c, 0, -size, size * 1.6, hot(colour, .4), std::sin(folded * pi));
}

/// Runs ahead through the ground, gapes with light from beneath, and closes.
void crack(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int steps = 10;
    const Local whole(c, {.size = size});
    // The range starts before 0, so the crack already has some length in its first frame.
    const double head = span(age, -.04, .3) * steps, open = (.35 + .65 * spring(span(age, .2, .4))) * (1 - ramp(age, .75, 1));
    Outline way;
    // At least two points are needed to give the ribbon a direction. At full length there are
    // eleven, the last at x -1 + 4.8 = 3.8.
    for (int i = 0; i <= std::max(1, int(head)); ++i)
        way.push_back({-1 + .48 * i, (i % 2 ? .1 : -.04) * (.5 + scatter(i, seed)), true});
    for (const auto& [k, tint] : {Layer{1.5, ink}, {.9, colour}, {.4, white}})
        fill(c, ribbon(way, [&, k = k](double along) { return .26 * k * open * (.15 + arch(along)); }), tint);
    // Flames stand on inner points only. Their height follows i / steps and not the present
    // length, so a flame doesn't change size just because the crack runs on.
    for (size_t i = 1; i + 1 < way.size(); ++i) {
        const double high = open * (1 + scatter(i, int(age * 14))) * (.5 + .5 * arch(double(i) / steps)), x = way[i].x;
        for (const auto& [k, tint] : {Layer{1.15, deep(colour)}, {1, colour}, {.6, hot(colour, .85)}})
            fill(c, lock(x, 0, x + .3 * high * k * (scatter(i, 3) - .3), -high * k, .36 * k * k * open), tint, .9);
    }
    for (size_t i = 1; i < way.size(); i += 4) {
        const Local edge(c, {.x = way[i].x, .y = .12});
        rubble(c, .5, blend(colour, wood, .7), open, seed + i);
    }
}
}

// The only way to the scenes from outside. Designated fields must follow the order of their
// declaration, and those left out keep their defaults; box is measured in sizes, as the crack's
// right edge at 3.8 shows.
std::vector<Scene> masonry()
{
    return {
        {"boulder", boulder,
            {.size = 28, .box = {-1, -2, 2, 2}, .strikes = {.14, .78}, .course = Staging::Loops, .way = 6, .flies = true}},
        {"wheel", wheel,
            {.size = 26, .box = {-1, -2, 2, 2}, .strikes = {.14, .8}, .course = Staging::Loops, .way = 7, .flies = true}},
        {"tower", tower, {.size = 40, .box = {-.6, -1.6, 3.4, 1.6}, .strikes = {.72, .9}, .frames = 36}, {-.6, 0}},
        {"gate", gate, {.size = 40, .box = {-1.1, -2, 2.2, 2}, .strikes = {.26, .78}, .frames = 36, .late = true, .alpha = .85}},
        {"crack", crack,
            {.size = 32, .box = {-1, -1.5, 4.8, 1.6}, .strikes = {.32, .78}, .frames = 26, .course = Staging::Lasts}},
    };
}
}
