/*
 * Models a torso as stacked ellipses and draws chest, pelvis and belt with it. `ring` interpolates
 * an ellipse at a height; `at` puts a place on the cloth onto the picture, while `edge` gives the
 * silhouette, from which `outline` is built. The draw functions choose rings from the measurements
 * of the look, paint the body shape, and then lay strokes over it through a `Fit` that maps stroke
 * coordinates to the picture. Heights grow upwards, picture y downwards, hence the minus signs
 * before `unit_`.
 */
#include "studio/draw/Trunk.h"
#include "platform/core/Geometry.h"
#include "studio/draw/Parts.h"
#include <algorithm>
#include <cmath>

Trunk::Trunk(std::vector<Ring> rings, double turn, double unit) : rings_(std::move(rings)), turn_(turn), unit_(unit) {}

Trunk::Ring Trunk::ring(double height) const
{
    // Finds the pair of rings round the height. The search stops at the last pair, so heights
    // beyond either end are extrapolated. It needs at least two rings, in rising order and at
    // different heights, since `k` divides by their distance.
    size_t i = 0;
    while (i + 2 < rings_.size() && height > rings_[i + 1].height) ++i;
    const Ring &p = rings_[i], &q = rings_[i + 1];
    const double k = (height - p.height) / (q.height - p.height);
    return {height, p.halfWidth + (q.halfWidth - p.halfWidth) * k, p.halfDepth + (q.halfDepth - p.halfDepth) * k,
        p.forward + (q.forward - p.forward) * k};
}

Point Trunk::at(double direction, double height) const
{
    const Ring r = ring(height);
    // Wraps the angle as the viewer sees it into -180 up to 180; the second `fmod` is for negative
    // sums. Direction 200 at turn 60 gives -100.
    const double seen = std::fmod(std::fmod(direction + turn_ + 180, 360) + 360, 360) - 180;
    // Clamping happens in the viewer's angle, then the turn is taken off again to find the place
    // on the ellipse: -100 becomes -90, and -90 - 60 = -150 on the body.
    const double t = radians(turn_), p = radians(std::clamp(seen, -90.0, 90.0)) - t;
    const double across = r.halfWidth * std::sin(p), deep = r.halfDepth * std::cos(p);
    // The last term lowers points that are nearer to the viewer by .16 of their depth, so level
    // bands look curved, as if seen slightly from above.
    return {across * std::cos(t) + (deep + r.forward) * std::sin(t),
        -height * unit_ + (deep * std::cos(t) - across * std::sin(t)) * .16};
}

Knot Trunk::edge(double height, int side) const
{
    const Ring r = ring(height);
    const double t = radians(turn_);
    // Half the breadth of a turned ellipse: `halfWidth` at turn 0, `halfDepth` at 90. With 20 and
    // 10 at turn 90 the edge lies 10 to either side, moved by the whole of `forward`.
    return {side * std::hypot(r.halfWidth * std::cos(t), r.halfDepth * std::sin(t)) + r.forward * std::sin(t), -height * unit_};
}

Outline Trunk::outline(const std::vector<double>& heights) const
{
    Outline result;
    for (const double height : heights) result.push_back(edge(height, 1));
    // The test comes before the decrement, so the unsigned index ends after 0 and an empty list is
    // no problem.
    for (size_t i = heights.size(); i-- > 0;) result.push_back(edge(heights[i], -1));
    return result;
}

Outline Trunk::hoop(double from, double to) const
{
    Outline result;
    const auto add = [&](int direction, double height) {
        // `at` adds the turn, so it is subtracted here: the sweep runs in the viewer's angles and
        // shows the near half at every turn.
        const Point p = at(direction - turn_, height);
        result.push_back({p.x, p.y, std::abs(direction) == 90});
    };
    // Steps of 20 from -90 land exactly on 90, so both ends of each edge get the flag of the third
    // field.
    for (int direction = -90; direction <= 90; direction += 20) add(direction, to);
    for (int direction = 90; direction >= -90; direction -= 20) add(direction, from);
    return result;
}

void drawChest(Pen& pen, const Look& look, double turn)
{
    const double w = look.waist, s = look.shoulder, d = look.depth, bust = look.female ? 3.2 : 0, neck = std::sqrt(look.arm);
    // Each ring is height, half width, half depth, forward. The bust deepens only the ring at .64
    // and pushes it forward.
    const Trunk trunk({{-.3, w * 1.06, w * .8 * d, -1}, {0, w, w * .76 * d, 0}, {.35, (w + s) / 2, w * .84 * d, 1},
                          {.64, s * .97, s * .62 * d + bust * .5, 2 + bust}, {.88, s * .96, s * .5 * d, -.5},
                          {1.02, s * .62, s * .38 * d, -2}, {1.16, 6 * neck, 5.5 * neck, -2}},
        turn, 38);
    const Fit fit = [&](double x, double y) { return trunk.at(x, y); };
    const bool bare = look.wear == "bare" || look.wear == "vest" || look.wear == "wrap" || look.wear == "strap";
    const Outline outline = trunk.outline({-.25, 0, .35, .64, .86, 1, 1.12});
    pen.shape(outline, look.colour(bare ? "skin" : "top"), 2.6, {6, -2});
    // The clothes are clipped to the body until `end`; beads and fur come after it so that they
    // may stand out over the outline.
    pen.clip(outline);
    if (bare) drawStrokes(pen, look, look.female ? "wear.band" : "wear.muscle", fit, &trunk);
    drawStrokes(pen, look, "wear." + look.wear, fit, &trunk);
    pen.end();
    for (const char* cloth : {"beads", "fur"})
        if (look.cloth.contains(cloth)) drawStrokes(pen, look, std::string("wear.") + cloth, fit, &trunk);
}

void drawPelvis(Pen& pen, const Look& look)
{
    const double w = look.waist, h = look.hip, d = look.depth;
    const Trunk trunk({{-1.1, h * .6, h * .6 * d, 0}, {-.7, h * .98, h * .8 * d, -.5}, {-.3, h, h * .84 * d, -1},
                          {.15, w * 1.02, w * .8 * d, -.5}, {.5, w, w * .76 * d, 0}},
        60, 20);
    pen.shape(trunk.outline({.45, .15, -.3, -.7, -1}), look.colour(look.pants == "bare" ? "skin" : "legs"), 2.6, {6, -2});
}

void drawBelt(Pen& pen, const Look& look)
{
    const double w = look.waist, d = look.depth;
    const Trunk trunk({{-1, w * 1.13, w * .86 * d, -.6}, {1, w * 1.06, w * .82 * d, 0}}, 60, 7);
    pen.shape(trunk.hoop(-.7, .75), look.colour(look.wear == "suit" ? "under" : "acc"), 2.2, {4, -1.5});
    const Point front = trunk.at(0, 0);
    const bool knot = look.wear == "gi" || look.wear == "robe" || look.wear == "bare" || look.wear == "wrap";
    // These strokes are plain offsets from the front of the belt, not direction and height as on
    // the chest, so no trunk is passed.
    drawStrokes(pen, look, knot ? "belt.knot" : "belt.buckle", [&](double x, double y) {
        return Point{front.x + x, front.y + y};
    });
}
