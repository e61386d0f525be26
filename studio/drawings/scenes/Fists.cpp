/*
 * Paints two fists and a hammer, working out the pose from age and seed on each call, so nothing
 * is kept between frames. The two fists share the outlines from fistParts, though the fist of
 * light swaps the arm for a flame. glowing paints the shapes of light and drawStoneFist the stone
 * one; shatter receives that painting as a callback, together with how far the shape has come
 * apart. fists() ties the functions to their size, box and strike ages.
 */
#include "studio/drawings/scenes/Rubble.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

/// Power in the shape of a thing: one deep rim round all parts, each with a hot core.
void glowing(cairo_t* c, const std::vector<Outline>& parts, Colour colour)
{
    const auto stroke = [&](const Outline& part, double width) {
        path(c, part);
        cairo_set_source_rgb(c, deep(colour).red, deep(colour).green, deep(colour).blue);
        cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
        cairo_set_line_width(c, width);
        cairo_stroke(c);
    };
    // The wide rims go down first in a pass of their own; in one loop with the fills, a part's rim
    // would cover its finished neighbour.
    for (const Outline& part : parts) stroke(part, .2);
    for (const Outline& part : parts) {
        stroke(part, .09);
        fill(c, part, colour);
        fill(c, grown(part, .78), hot(colour, .45));
        fill(c, grown(part, .52), hot(colour, .9));
    }
}

/// Points up, stands on its arm: arm, hand, four fingers, thumb.
std::vector<Outline> fistParts()
{
    // The arm must stay first, since lightFist replaces parts[0]. Order is also depth: the thumb
    // comes last and lies over the fingers.
    std::vector<Outline> parts{
        {{-.5, .4, true}, {-.44, -.3}, {-.4, -.95}, {.4, -.95}, {.46, -.3}, {.54, .4, true}}, block(-.8, -1.8, .78, -.74, .28)};
    const double tops[] = {-1.98, -2.1, -2.07, -1.93};
    // Step and width are both .41, so neighbours touch: the first finger spans x from -.83 to
    // -.42, and the next starts at -.42. The creases in drawStoneFist use the same step.
    for (int i = 0; i < 4; ++i) parts.push_back(block(-.83 + .41 * i, tops[i], -.42 + .41 * i, -1.24 + .03 * i, .13));
    parts.push_back({{-.9, -1.14}, {-.74, -1.36}, {-.3, -1.34}, {.14, -1.3}, {.34, -1.16}, {.2, -.98}, {-.2, -.96}, {-.56, -.8},
        {-.84, -.88}});
    return parts;
}

void drawStoneFist(cairo_t* c, Colour colour)
{
    Pen pen(c);
    const std::vector<Outline> parts = fistParts();
    for (const Outline& part : parts) pen.shape(part, colour, thick, {.1, -.07, -.5, .5});
    for (int i = 0; i < 4; ++i) pen.line({{-.74 + .41 * i, -1.66}, {-.62 + .41 * i, -1.62}, {-.52 + .41 * i, -1.66}}, thin);
    pen.line({{.62, -1.16, true}, {.5, -1, true}, {.58, -.9, true}}, thin);
    pen.line({{-.42, -.5, true}, {-.2, -.42, true}, {-.12, -.22, true}, {.06, -.14, true}}, thin);
    pen.line({{.42, -.66, true}, {.24, -.56, true}, {.26, -.4, true}}, thin);
}

/// A stone fist punches up through the floor and crumbles.
void stoneFist(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The rise has two stages: .12 of the way by age .08, a pause until .12, then the rest by .26.
    const double up = .12 * span(age, 0, .08) + .88 * spring(span(age, .12, .26)), apart = span(age, .76, 1);
    {
        const Ground ground(c, size);
        if (age > .12) {
            const Local upwards(c, {.y = -size * 1.7, .turn = -pi / 2});
            lines(c, size * 1.15, hot(colour, .3), span(age, .12, .5), seed);
        }
        const double stretch = .2 * std::sin(span(age, .12, .26) * pi);
        // At up = .12 the shape sits 2.3 * .88 = 2.02 sizes low, so its highest finger, at -2.1,
        // just shows above the ground.
        const Local local(
            c, {.x = size * .04 * tremble(age, 160, 12), .y = 2.3 * (1 - up) * size, .size = size, .squash = -stretch});
        shatter(c, {{-.85, -2.1, 1.7, 2.1}}, apart, seed, [&] { drawStoneFist(c, colour); });
    }
    rubble(c, size * .8, colour, std::min(up, 1.0) * (1 - apart), seed);
    if (age > .1) stone(c, size * .85, colour, span(age, .1, .62), seed);
    if (apart > 0) dust(c, size, hot(colour, .4), apart, seed);
}

/// A fist of light draws back, punches forward and scatters; (0, 0) is its middle.
void lightFist(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double punch = spring(span(age, .16, .3)), apart = span(age, .78, 1), grown = spring(span(age, 0, .12));
    // x goes back to -.5 size by age .14 and stands at +.5 size once punch is 1.
    const double x = size * (-.5 * span(age, 0, .14) + 1.0 * punch), stretch = .25 * std::sin(span(age, .16, .32) * pi);
    light(c, x, 0, size * 2, colour, .9 * (1 - apart));
    if (punch > 0 && apart < 1) {
        const Local behind(c, {.x = x - size * .5});
        lines(c, size * 1.05, colour, span(age, .16, 1), seed);
    }
    if (apart > 0) burst(c, size * 1.7, colour, apart, seed);
    if (age > .22 && age < .6) {
        const Local front(c, {.x = x + size * (.5 + .5 * span(age, .22, .6))});
        ring(c, size * .62, colour, span(age, .22, .6), 2.5);
    }
    const Local local(c, {.x = x, .turn = pi / 2, .size = size * grown, .squash = -stretch});
    // This has to follow Local, so that 1.35 counts in shape units along the turned arm: it brings
    // the hand's middle, near y = -1.35, to the origin.
    cairo_translate(c, 0, 1.35);
    std::vector<Outline> parts = fistParts();
    // The three tips swing by .2 at different rates, so they don't move in step. The root at -.9
    // stays hidden under the hand, which reaches down to -.74.
    parts[0] = {{-.42, -.9, true}, {-.5, -.5}, {-.16, .5 + .2 * std::sin(age * 60), true}, {-.05, -.1},
        {.12, .9 + .2 * std::sin(age * 47), true}, {.24, -.1}, {.5, .4 + .2 * std::sin(age * 53), true},
        {.46, -.9, true}}; // the arm is a flame
    shatter(c, {{-.9, -2.1, 1.8, 2.2}, 0, 0, true}, apart, seed, [&] { glowing(c, parts, colour); });
}

/// A hammer of light swings over from behind, strikes the ground at (0, 0) at .36 and flies to pieces.
void hammer(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // high equals the head's half length, .96, so at turn 0 the lower face just touches the ground
    // and the head stands over x = 0.
    constexpr double reach = 2.3, high = .96;
    const double grown = spring(span(age, 0, .14)), strike = std::pow(span(age, .24, .36), 2), apart = span(age, .72, 1);
    // Starts at -1.4, winds back to -1.74 at age .2, and is brought to 0 by strike at .36. The
    // last term then lifts the head again by up to .16, at .44, as a rebound.
    const double turn = (-1.4 - .34 * std::sin(span(age, .1, .3) * pi)) * (1 - strike) - .16 * std::sin(span(age, .36, .52) * pi);
    const Point hand{-reach * size, -high * size};
    if (age > .26 && age < .6) {
        const Local arc(c, {.x = hand.x, .y = hand.y});
        slash(c, size * (reach + .5), colour, span(age, .24, .6), -110, 12, .3);
    }
    if (age > .36) {
        ring(c, size * 2, colour, span(age, .36, .8));
        burst(c, size * 1.5, colour, span(age, .36, .75), seed);
    }
    const Knot head = polar(reach * size, turn);
    light(c, hand.x + head.x, hand.y + head.y, size * 1.7, colour, .9 * (1 - apart));
    const Local local(c, {.x = hand.x, .y = hand.y, .turn = turn, .size = size * grown});
    std::vector<Outline> parts{block(-.1, -.1, reach, .1, .06), block(-.24, -.17, .08, .17, .1), block(.5, -.16, .68, .16, .05),
        block(reach - .44, -.5, reach + .44, .5, .05)};
    for (const int side : {-1, 1}) // both faces of the head
        parts.push_back({{reach - .5, side * .42, true}, {reach + .5, side * .42, true}, {reach + .76, side * .62, true},
            {reach + .7, side * .96, true}, {reach - .7, side * .96, true}, {reach - .76, side * .62, true}});
    parts.push_back({{reach, -.3, true}, {reach + .24, 0, true}, {reach, .3, true}, {reach - .24, 0, true}});
    shatter(c, {{0, -1, reach + .8, 2}, 0, 0, true}, apart, seed, [&] { glowing(c, parts, colour); });
}
}

std::vector<Scene> fists()
{
    // Strike ages repeat timing from the code, such as .36 for the hammer's blow and .72 for its
    // break-up, so retime both together.
    return {
        {"stoneFist", stoneFist, {.size = 34, .box = {-.9, -2.2, 1.8, 2.2}, .strikes = {.16, .72}}},
        {"lightFist", lightFist,
            {.size = 26,
                .box = {-.8, -.9, 2.2, 1.8},
                .strikes = {.22, .74},
                .place = Staging::Hand,
                .frames = 24,
                .course = Staging::Lasts,
                .alpha = .9,
                .flies = true},
            {.6, 0}},
        {"hammer", hammer, {.size = 28, .box = {-1.2, -2, 2.4, 2}, .strikes = {.36, .72}, .alpha = .9}},
    };
}
}
