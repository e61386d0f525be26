/*
 * Draws a chain and a rope that wind up round a figure from the ground, tighten and run off
 * upwards. Both follow the same curve, computed anew from size and age, and show the stretch of it
 * between `gone` and `wound`. A scene draws its glow first, then the half of the loops that lies
 * behind, and the near half last while a Front is alive, which is what puts the figure inside the
 * loops.
 */
#include "studio/drawings/Sketch.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

/// A line that whirls up from the ground in wide loops, and on into the air.
struct Winding {
    Winding(double size, double age)
        : size(size), wound(span(age, 0, .4)), gone(span(age, .4, .95)), tight(.4 * spring(span(age, .36, .52)))
    {
    }
    static constexpr double turns = 3.25; // ends in front
    double size, wound, gone, tight; // of its length, from `gone` to `wound` is there

    Knot at(double t) const
    {
        const double angle = t * turns * 2 * pi, loose = 1 - tight;
        // The ninth power flares the loop at the free end alone: it adds half a size at t =
        // `wound`, before tightening, but 1/512 of that halfway. The floor of .01 avoids a
        // division by zero at age 0.
        const double radius =
            size * (.56 + .6 * loose + .1 * std::sin(t * 9) * loose + .5 * std::pow(t / std::max(wound, .01), 9) * loose);
        return {std::cos(angle) * radius, size * (.78 - 1.3 * t) * (1 + .25 * loose) + std::sin(angle) * radius * .27};
    }
    static bool isBehind(double t) { return std::sin(t * turns * 2 * pi) < 0; }
};

void squeeze(cairo_t* c, double size, Colour colour, double age)
{
    light(c, 0, 0, size * 1.6, colour, .8 * std::sin(pi * span(age, .34, .8)));
    if (age > .4) ring(c, size * 1.25, colour, span(age, .4, .66), .5);
    if (age > .8) burst(c, size * 1.3, colour, span(age, .8, 1), 2);
}

/// Draw the half `behind` first.
void chainHalf(cairo_t* c, double size, Colour colour, double age, bool behind)
{
    const Winding winding(size, age);
    Pen pen(c);
    std::vector<double> places; // as far from each other as the links are long
    // `way` counts link spacings of a fifth of `size`. It starts at 1 so that a link sits right at
    // the beginning, and small steps of t keep the spacing even although the curve's speed varies.
    for (double t = winding.gone, way = 1; t < winding.wound; t += .001) {
        const Knot p = winding.at(t), q = winding.at(t + .001);
        way += std::hypot(q.x - p.x, q.y - p.y) / (size * .2);
        if (way >= 1) places.push_back(t), way = 0;
    }
    const double edge = size * .03, steel = size * .07, half = size * .14;
    // Links with even indices are seen edge-on and drawn first; the flat odd ones then lie over
    // their ends, which makes the chain look linked.
    for (const bool upright : {true, false})
        for (int i = !upright; i < int(places.size()); i += 2) {
            if (Winding::isBehind(places[i]) != behind) continue;
            const Knot p = winding.at(places[i]), q = winding.at(places[i] + .004);
            const double high = upright ? 0 : size * .08;
            const Local local(c, {.x = p.x, .y = p.y, .turn = std::atan2(q.y - p.y, q.x - p.x)});
            const Outline link{{-half, 0}, {-half * .6, -high}, {half * .6, -high}, {half, 0}, {half * .6, high},
                {-half * .6, high}, {-half, 0}};
            rod(pen, link, steel, behind ? tone(colour, -.6) : upright ? tone(colour, -.35) : colour, edge);
            if (!upright && !behind)
                pen.line({{-half * .6, -high - steel * .15}, {half * .5, -high - steel * .15}}, steel * .4, hot(colour, .75));
        }
    // The blade belongs to one half alone, the one its end is in, and goes when the chain has
    // fully run off.
    if (Winding::isBehind(winding.wound) == behind && winding.gone < 1) { // the blade at its end
        const Knot p = winding.at(winding.wound), q = winding.at(winding.wound + .004);
        const Local local(c, {.x = p.x, .y = p.y, .turn = std::atan2(q.y - p.y, q.x - p.x)});
        pen.shape(scaled({{0, -.06, true}, {.12, -.15, true}, {.5, 0, true}, {.12, .15, true}, {0, .06, true}}, size),
            hot(colour, .4), edge, {size * .04, -size * .04});
    }
}

void chain(cairo_t* c, double size, Colour colour, double age, int)
{
    squeeze(c, size, colour, age);
    chainHalf(c, size, colour, age, true);
    const Front front(c);
    chainHalf(c, size, colour, age, false);
}

/// The same with a twisted rope.
void ropeHalf(cairo_t* c, double size, Colour colour, double age, bool behind)
{
    const Winding winding(size, age);
    Pen pen(c);
    const double thick = size * .15;
    // Even half turns lie in front, odd ones behind, so starting at `behind` and stepping by 2
    // picks one side. Half turn 1, for example, covers t from .154 to .308, cut to the part
    // between `gone` and `wound`.
    for (int half = behind; half < 2 * Winding::turns; half += 2) {
        const double from = half / 2.0 / Winding::turns, begin = std::max(winding.gone, from);
        const double end = std::min(winding.wound, from + .5 / Winding::turns);
        if (end <= begin) continue;
        const auto at = [&](double share) { return winding.at(std::lerp(begin, end, share)); };
        Outline line;
        for (int i = 0; i <= 10; ++i) line.push_back(at(i / 10.0));
        rod(pen, line, thick, behind ? tone(colour, -.6) : colour, size * .03);
        // A full half turn gets 13 strands and a cut one its share, so the twist stays about
        // equally dense.
        const int strands = std::max(1, int(13 * (end - begin) * 2 * Winding::turns));
        for (int i = 0; i < strands; ++i) {
            const Knot p = at((i + .5) / strands), q = at((i + .6) / strands);
            const Local strand(c, {.x = p.x, .y = p.y, .turn = std::atan2(q.y - p.y, q.x - p.x)});
            pen.line({{-thick * .34, thick * .4}, {thick * .05, 0}, {thick * .34, -thick * .4}}, size * .028, tone(colour, -.85));
            if (!behind) pen.line({{thick * .1, thick * .05}, {thick * .42, -thick * .22}}, size * .03, hot(colour, .6));
        }
    }
}

void rope(cairo_t* c, double size, Colour colour, double age, int)
{
    squeeze(c, size, colour, age);
    ropeHalf(c, size, colour, age, true);
    const Front front(c);
    ropeHalf(c, size, colour, age, false);
}
}

std::vector<Scene> cords()
{
    return {
        {"chain", chain, {.size = 28, .box = {-1, -1, 2, 2}, .strikes = {.2, .85}, .front = true}, {0, -1}},
        {"rope", rope, {.size = 28, .box = {-1, -1, 2, 2}, .strikes = {.2, .85}, .front = true}, {0, -1}},
    };
}
}
