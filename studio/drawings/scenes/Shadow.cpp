/*
 * Draws a smoky figure that rises, winds up, lunges and blows away, worked out afresh on each call
 * from age and seed. Three fixed poses are blended into one, the pose becomes a list of outlines,
 * and those are bent by the wind before they are painted. The painting goes into a cairo group, so
 * that one moving gradient can wipe out all its layers together. Loose wisps and the burst at the
 * hand are drawn after that wipe and are not cut by it.
 */
#include "studio/drawings/Sketch.h"
#include "studio/drawings/scenes/Scene.h"

namespace drawings {
namespace {

struct Pose {
    Knot head, neck, hip, elbow, hand, otherElbow, otherHand, knee, foot, otherKnee, otherFoot;
};

// Walks the joints through member pointers and blends each one on its own. A joint added to Pose
// must also be added to this list, or it keeps its initial value in every blend.
Pose mixed(const Pose& from, const Pose& to, double share)
{
    Pose result;
    for (const auto joint : {&Pose::head, &Pose::neck, &Pose::hip, &Pose::elbow, &Pose::hand, &Pose::otherElbow, &Pose::otherHand,
             &Pose::knee, &Pose::foot, &Pose::otherKnee, &Pose::otherFoot})
        result.*joint = between(from.*joint, to.*joint, share);
    return result;
}

constexpr Pose lying{
    {-8, -22}, {-6, -16}, {0, -8}, {14, -8}, {30, -4}, {-20, -8}, {-36, -4}, {12, -4}, {20, 0}, {-12, -4}, {-20, 0}};

constexpr Pose drawn{{10, -150}, {-20, -132}, {-32, -74}, {-74, -128}, {-106, -92}, {24, -104}, {66, -94}, {26, -62}, {32, 0},
    {-68, -46}, {-82, 0}};

constexpr Pose lunging{{92, -134}, {68, -112}, {16, -70}, {112, -104}, {160, -112}, {22, -122}, {-22, -140}, {66, -58}, {78, 0},
    {-26, -40}, {-84, -8}};

// A tapered capsule: half a circle round each end, five points at steps of 45 degrees. For a limb
// that points along angle 0, the first cap runs from 90 to 270 degrees and the second from -90 to
// 90, so the points go round in one direction and the sides join without crossing.
Outline limb(const Knot& from, const Knot& to, double start, double end)
{
    const double angle = std::atan2(to.y - from.y, to.x - from.x);
    Outline points;
    for (int i = 0; i < 5; ++i) {
        const Knot at = polar(start, angle + pi / 2 + i * pi / 4);
        points.push_back({from.x + at.x, from.y + at.y});
    }
    for (int i = 0; i < 5; ++i) {
        const Knot at = polar(end, angle - pi / 2 + i * pi / 4);
        points.push_back({to.x + at.x, to.y + at.y});
    }
    return points;
}

/// Body, claws, and the smoke that trails off it: upwards while it is calm (1), else behind it.
std::vector<Outline> figure(const Pose& p, double age, double calm, int seed)
{
    std::vector<Outline> parts{limb(p.neck, p.hip, 27, 17), limb(p.neck, p.head, 12, 12),
        limb(p.head, {p.head.x + 6, p.head.y + 2}, 20, 17), limb(p.neck, p.elbow, 14, 10), limb(p.elbow, p.hand, 10, 8),
        limb(p.neck, p.otherElbow, 14, 10), limb(p.otherElbow, p.otherHand, 10, 8), limb(p.hip, p.knee, 17, 12),
        limb(p.knee, p.foot, 12, 7), limb(p.hip, p.otherKnee, 17, 12), limb(p.otherKnee, p.otherFoot, 12, 6)};
    // Three claws per hand, fanned by half a radian about the line from elbow to hand, so they
    // follow the forearm in any pose.
    for (const auto& [elbow, hand] : {std::pair{p.elbow, p.hand}, {p.otherElbow, p.otherHand}})
        for (const double spread : {-.5, 0.0, .5}) {
            const Knot claw = polar(40, std::atan2(hand.y - elbow.y, hand.x - elbow.x) + spread);
            parts.push_back(lock(hand.x, hand.y, hand.x + claw.x, hand.y + claw.y, 13, spread * .3));
        }
    for (const Knot& foot : {p.foot, p.otherFoot})
        parts.push_back(lock(foot.x - 8, foot.y - 2, foot.x + 30, foot.y + 3, 15, -.06));
    // A joint named more than once sends out several trails. The loop below counts to 9 and must
    // match the length of this array.
    const Knot roots[]{p.head, p.head, p.neck, p.neck, p.neck, p.hip, p.hip, p.hip, p.otherKnee};
    for (int i = 0; i < 9; ++i) { // smoke trails off behind
        const double length = 52 + 44 * scatter(i, seed), wave = std::sin(age * 16 + i * 1.7);
        // With length 80 and no wave, calm 1 puts the tip 40 to the left and 78 up, while calm 0
        // puts it 100 to the left and only 22 up.
        const Knot tip{roots[i].x - length * (1.25 - .75 * calm) + 9 * wave, roots[i].y - 22 - 8 * wave - length * .7 * calm};
        parts.push_back(lock(roots[i].x - 4, roots[i].y - 4, tip.x, tip.y, 32, wave * .14));
    }
    return parts;
}

/// All outlines as one shape, grown by half of `width`.
void together(cairo_t* c, const std::vector<Outline>& parts, double width, Colour colour)
{
    cairo_set_source_rgb(c, colour.red, colour.green, colour.blue);
    cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_width(c, width);
    for (const Outline& part : parts) {
        path(c, part);
        // The stroke is centred on the outline, so half its width lies outside. The path has to be
        // preserved here because the fill still needs it; the fill then clears it for the next
        // part.
        if (width > 0) cairo_stroke_preserve(c);
        cairo_fill(c);
    }
}

/// Shreds of smoke behind an edge.
void wisps(cairo_t* c, double edge, Colour colour, double gone, int seed)
{
    for (int i = 0; i < 16; ++i) {
        const double own = scatter(i, seed), x = edge - 130 * own, y = -20 - 120 * scatter(i, 3) - 40 * own;
        // The last factor stays at 1 until gone reaches two thirds, then shrinks the wisps to
        // nothing: at .8 it is .6.
        const double length = 54 * (1 - own * .6) * std::min(1.0, (1 - gone) * 3);
        const auto wisp = [&](double grow) {
            return lock(x + 4 * grow, y, x - length, y - 20 * own - 6, (22 - 12 * own) * grow, i % 2 ? .16 : -.16);
        };
        if (length < 2) continue;
        fill(c, wisp(1.5), colour);
        fill(c, wisp(.9), blend(ink, deep(colour), .28));
    }
}

/// A figure of smoke stands up, draws back, and lunges (at .5); `size` is half its height.
void shadow(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The comparison holds lunge at exactly 0 up to .4, whatever spring returns there, so the
    // smoke still counts as fully calm.
    const double lunge = spring(span(age, .4, .54)) * (age > .4), gone = span(age, .72, 1);
    // The first span starts before 0, so at age 0 the figure is already about a ninth of the way
    // into its rise. Both branches share the drawn pose, which is where they meet at .4.
    const Pose p = age < .4 ? mixed(lying, drawn, spring(span(age, -.03, .24))) : mixed(drawn, lunging, lunge);
    const double drift = 40 * gone;
    // The poses are written in units where 100 equals one size, with the ground at y = 0 and up
    // being negative.
    const Local local(c, {.size = size / 100});
    light(c, p.neck.x, p.neck.y, 150, colour, .7 * (1 - gone));
    std::vector<Outline> parts = figure(p, age, 1 - std::min(1.0, lunge), seed);
    for (Outline& part : parts)
        for (Knot& knot : part) {
            const double wave = std::sin(knot.y * .07 + age * 20) * 26 * gone;
            // Height sets the lean: at full drift a knot at y = -160 shifts 40 to the left and one
            // on the ground not at all. The x step comes first because it needs the height before
            // it is stretched.
            knot.x += wave - drift * -knot.y / 160, knot.y = knot.y * (1 + .3 * gone);
        }
    cairo_push_group(c);
    // Wide to narrow, so each pass leaves a rim of the one before. Were each part finished in
    // turn, its rims would cut across its neighbours.
    together(c, parts, 15, deep(colour));
    together(c, parts, 9, colour);
    together(c, parts, 3, hot(colour, .6));
    together(c, parts, 0, blend(ink, deep(colour), .28));
    for (const double x : {0.0, 14.0})
        fill(c, {{p.head.x + x - 2, p.head.y - 6, true}, {p.head.x + x + 9, p.head.y - 1, true}, {p.head.x + x, p.head.y + 3}},
            white);
    cairo_pop_group_to_source(c);
    const double edge = std::lerp(-210, 250, gone); // it blows away from behind
    cairo_pattern_t* left = cairo_pattern_create_linear(edge, 0, edge + 50, -16);
    cairo_pattern_add_color_stop_rgba(left, 0, 0, 0, 0, 0);
    cairo_pattern_add_color_stop_rgba(left, 1, 0, 0, 0, 1);
    // Paints the group through the gradient: clear left of edge, opaque from about edge + 50. The
    // popped group is the current source, so nothing may set another source between the pop and
    // this call.
    cairo_mask(c, left);
    cairo_pattern_destroy(left);
    if (gone > 0) wisps(c, edge + 40, colour, gone, seed);
    if (age > .5 && age < .76) {
        const Local blow(c, {.x = p.hand.x + 24, .y = p.hand.y, .size = .62});
        burst(c, 100, colour, (age - .5) / .26, seed, 7);
    }
}
}

std::vector<Scene> shadows()
{
    return {
        {"shadow", shadow, {.size = 40, .box = {-.3, -1.7, 2.5, 1.7}, .strikes = {.48, .78}, .alpha = .9}, {-1, 0}},
    };
}
}
