/*
 * Draws the effects of a fight as filled cairo shapes around the origin of the caller's
 * coordinates, with up at negative y. The age runs from 0 to 1 and drives growth, movement and
 * fading; nothing is remembered between calls, so a picture follows from its arguments alone.
 * Variety comes from scatter, which gives the same number for the same index and seed. Most shapes
 * are laid down from a large dark one to a small hot one, so the order of the fills matters, and
 * glows are added to what is already there.
 */
#include "studio/draw/Effects.h"
#include "platform/core/Geometry.h"
#include "studio/draw/Paint.h"
#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>

namespace {
constexpr double pi = std::numbers::pi;

Knot polar(double radius, double angle, bool sharp = false)
{
    return {std::cos(angle) * radius, std::sin(angle) * radius, sharp};
}
double unit(double value) { return std::clamp(value, 0.0, 1.0); }
// What remains of the life, 1 at age 0. The floor at 0 matters to the callers that raise it to a
// broken power, which would give NaN for a negative number.
double left(double age) { return std::max(0.0, 1 - age); }

/// One shape three times: deep rim, body, hot core. `outline` gives its points, grown or shrunk by a factor.
void layers(cairo_t* c, const std::function<Outline(double)>& outline, Colour colour, double alpha = 1, double rim = .16)
{
    // The outline is asked for with 1.16, 1 and .58 when the rim is .16. What the factor means is
    // up to the caller: a star scales as a whole, while a slash keeps its outer edge nearly in
    // place and gets thinner.
    fill(c, outline(1 + rim), deep(colour), alpha);
    fill(c, outline(1), colour, alpha);
    fill(c, outline(.58), hot(colour, .82), alpha);
}

/// Whatever is drawn until `end` shows as one picture, through a gradient or an alpha.
struct Group {
    // There is no destructor to close the group: one call of end must follow, or later drawing
    // goes on landing in the group instead of on the picture.
    explicit Group(cairo_t* c) : c(c) { cairo_push_group(c); }
    void end(double alpha)
    {
        cairo_pop_group_to_source(c);
        // The alpha falls on the finished picture, so overlapping shapes inside don't shine
        // through each other while it fades.
        cairo_paint_with_alpha(c, unit(alpha));
    }
    void end(cairo_pattern_t* mask)
    {
        cairo_pop_group_to_source(c);
        cairo_mask(c, mask);
        // The mask is used up here; whoever passes a pattern must neither destroy it nor use it
        // again.
        cairo_pattern_destroy(mask);
    }
    cairo_t* c;
};

struct Puff {
    double x, y, radius;
};
/// Rolling clouds, lit from above.
void clouds(cairo_t* c, const std::vector<Puff>& puffs, Colour colour, double alpha)
{
    Group group(c);
    struct Layer {
        double size, tone, shift;
    };
    // The layers are the outer loop, so the dark discs of all puffs lie behind the bodies of all
    // puffs and the cloud has one common rim. A puff of radius 10 gets discs of 11.4, 10 and 8.6,
    // the last moved 1.3 up and .78 to the right.
    for (const auto& [size, shade, shift] : {Layer{1.14, -.75, 0}, {1, -.28, 0}, {.86, 0, -.13}})
        for (const Puff& p : puffs)
            disc(c, p.x - shift * p.radius * .6, p.y + shift * p.radius, std::max(.1, p.radius * size), tone(colour, shade));
    group.end(alpha);
}
}

double scatter(int i, int seed)
{
    // The digits behind the point of a large sine look random but repeat for the same input.
    // Subtracting the floor keeps the result from 0 to below 1 for negative values too: -2.3 gives
    // .7. Other constants here would change the look of all effects that use it.
    const double value = std::sin(i * 12.9898 + seed * 78.233 + 1.7) * 43758.5453;
    return value - std::floor(value);
}

Colour deep(Colour colour)
{
    // Dividing by the strongest channel makes the result depend on the hue and not on the
    // brightness: (1, .5, 0) and (.5, .25, 0) both become about (.62, .13, 0). The tiny fourth
    // value keeps black from dividing by zero.
    const double most = std::max({colour.red, colour.green, colour.blue, 1e-6});
    const auto fuller = [&](double value) { return std::pow(value / most, 2.2) * .62; };
    return {fuller(colour.red), fuller(colour.green), fuller(colour.blue)};
}

void fill(cairo_t* c, const Outline& points, Colour colour, double alpha)
{
    path(c, points);
    cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, unit(alpha));
    cairo_fill(c);
}

void light(cairo_t* c, double x, double y, double radius, Colour colour, double alpha)
{
    if (radius <= 0 || alpha <= 0) return;
    cairo_pattern_t* glow = cairo_pattern_create_radial(x, y, 0, x, y, radius);
    struct Ring {
        double at, strength;
    };
    // The strength falls steeply at first and reaches 0 at the radius, so the disc that is filled
    // below shows no edge.
    for (const auto& [at, strength] : {Ring{0, .8}, {.25, .42}, {.55, .13}, {1, 0}})
        cairo_pattern_add_color_stop_rgba(glow, at, colour.red, colour.green, colour.blue, strength * unit(alpha));
    cairo_save(c);
    // Adding brightens what lies below instead of covering it. The operator would stay in force
    // for later shapes, hence the save and restore around it.
    cairo_set_operator(c, CAIRO_OPERATOR_ADD);
    cairo_set_source(c, glow);
    // Drops whatever path is still open, which the arc would otherwise be joined to.
    cairo_new_path(c);
    cairo_arc(c, x, y, radius, 0, 2 * pi);
    cairo_fill(c);
    cairo_restore(c);
    cairo_pattern_destroy(glow);
}

// ---- blows

void slash(cairo_t* c, double size, Colour colour, double age, double from, double to, double thickness)
{
    // The head runs ahead and the tail catches up: at age 0 the arc covers the first 30% of the
    // sweep, from about .23 on the head is at the end, the tail sets off at about .26, and at age
    // 1 they meet and nothing is left.
    const double head = std::min(1.0, age * 3 + .3), tail = std::pow(std::max(0.0, age * 1.35 - .35), 1.5);
    const double begin = radians(from + (to - from) * tail), end = radians(from + (to - from) * head);
    // Less than about 3 degrees isn't drawn. As the difference is signed, `from` has to be the
    // smaller angle, or the slash doesn't appear at all.
    if (end - begin < .05) return;
    const double width = size * thickness * std::pow(left(age), .6);
    const Knot middle = polar(size * .82, begin + (end - begin) * .75);
    light(c, middle.x, middle.y, size * .75, colour, .7 * left(age));
    constexpr int steps = 14;
    layers(
        c,
        [&](double k) {
            const double outer = size * (.9 + .1 * k);
            Outline points;
            for (int i = 0; i <= steps; ++i)
                points.push_back(polar(outer, begin + (end - begin) * i / steps, i == 0 || i == steps));
            for (int i = steps - 1; i > 0; --i) {
                // The blade is thickest about 65% of the way to the head, where the inner power
                // reaches .5, and runs out to a point at both ends. The extra .01 below keeps the
                // inner edge off the outer one when the width is nearly gone.
                const double depth = width * k * std::pow(std::sin(pi * std::pow(double(i) / steps, 1.6)), .9);
                points.push_back(polar(outer - depth - .01, begin + (end - begin) * i / steps));
            }
            return points;
        },
        colour, 1 - age * age * age);
    for (int i = 0; i < 3; ++i) {
        const double angle = begin + (end - begin) * (.25 + .25 * i);
        const Knot root = polar(size * (1.06 + .05 * i), angle), tip = polar(size * (1.05 + .05 * i), angle + .32 * left(age));
        fill(c, lock(root.x, root.y, tip.x, tip.y, size * .035), hot(colour, .5), left(age));
    }
}

void burst(cairo_t* c, double size, Colour colour, double age, int seed, int points)
{
    const double open = std::min(1.0, age * 5 + .45), alpha = std::pow(left(age), .7);
    light(c, 0, 0, size * 1.6 * open, colour, std::pow(left(age), 2.2));
    if (age < .4) {                             // or it would hide whom it is on
        const double inner = .28 * left(age);
        layers(
            c,
            [&](double k) {
                Outline star;
                for (int i = 0; i < 2 * points; ++i) {
                    const int ray = i / 2;
                    // Even points are tips and odd ones the notches between them. Every third ray
                    // is about twice as long as the others, 1.25 against .62, before scatter
                    // changes it by up to a fifth either way.
                    const double reach = i % 2 ? inner : (ray % 3 ? .62 : 1.25) * (.8 + .4 * scatter(ray, seed));
                    star.push_back(
                        polar(size * open * k * reach, i * pi / points + .25 * scatter(ray, seed + 1) + seed * .7, true));
                }
                return star;
            },
            colour, 1, .14);
        // The core shrinks to nothing at age .4, just where the branch ends; to move one of the
        // two numbers, move the other with it, or the core vanishes with a jump.
        disc(c, 0, 0, size * .3 * (1 - age * 2.5), white);
    }
    for (int i = 0; i < 2 * points; ++i) {
        const double angle = i * pi / points + scatter(i, seed + 3) * .5;
        // The sparks start at .35 of the size and fly out fast, then slower; by age 1 their near
        // ends are between .98 and 1.61 of it, while their length has gone to 0.
        const double near = size * (.35 + 1.05 * std::pow(age, .45) * (.6 + .6 * scatter(i, seed + 5)));
        const double length = size * .5 * left(age) * (.4 + scatter(i, seed + 2));
        const Knot root = polar(near, angle), tip = polar(near + length, angle);
        fill(c, lock(root.x, root.y, tip.x, tip.y, size * .15 * left(age)), deep(colour), alpha);
        fill(c, lock(root.x, root.y, tip.x, tip.y, size * .09 * left(age)), hot(colour, i % 2 ? .75 : 0), alpha);
    }
}

void ring(cairo_t* c, double size, Colour colour, double age, double flatness)
{
    // The ring opens quickly and then slows down: its radius is .25 of the size at age 0, about
    // 1.02 at .5 and 1.2 at 1, and its width shrinks to 0 meanwhile.
    const double radius = size * (.25 + .95 * (1 - std::pow(left(age), 2.4))), width = size * .3 * std::pow(left(age), 1.5);
    cairo_save(c);
    // The flatness must not be 0: cairo takes no scale that can't be inverted and puts the context
    // into an error state.
    cairo_scale(c, 1, flatness);
    // Both circles run the same way round, so under the usual winding rule the hole would be
    // filled as well.
    cairo_set_fill_rule(c, CAIRO_FILL_RULE_EVEN_ODD);
    const auto stroke = [&](double thickness, Colour tint) {        // like a brush: wide in front, thin behind
        const double band = width * thickness / 2, middle = radius - width / 2;
        cairo_new_path(c);
        cairo_arc(c, 0, 0, middle + band, 0, 2 * pi);
        cairo_new_sub_path(c);
        // The inner circle is a little smaller and moved up, which leaves 1.94 bands of colour at
        // the bottom and .34 at the top.
        cairo_arc(c, -band * .3, -band * .8, std::max(0.0, middle - band * .14), 0, 2 * pi);
        cairo_set_source_rgba(c, tint.red, tint.green, tint.blue, std::pow(left(age), .5));
        cairo_fill(c);
    };
    stroke(1.35, deep(colour));
    stroke(1, colour);
    stroke(.5, hot(colour, .8));
    cairo_restore(c);
}

void lines(cairo_t* c, double size, Colour colour, double age, int seed)
{
    for (int i = 0; i < 11; ++i) {
        const double y = (i - 5) / 5.0 * size * .8, length = size * (1.2 + 1.4 * scatter(i, seed)) * (1 - age * .5);
        // The streaks point to negative x and drift that way as they age, as behind something that
        // moves to positive x. The seed changes their lengths; places and widths use fixed seeds
        // and stay the same.
        const double x = size * .4 * scatter(i, 6) - size * .5 - age * size * .6,
                     width = size * .1 * left(age) * (.5 + scatter(i, 8));
        fill(c, lock(x + 2, y, x - length, y, width * 1.8), deep(colour), .8 * left(age));
        fill(c, lock(x, y, x - length * .9, y, width), hot(colour, .6), left(age));
    }
}

// ---- elements

void fire(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double alpha = std::min(1.0, left(age) * 2.2);
    light(c, 0, -size * .5, size * 1.5, colour, .9 * alpha);
    Group group(c);
    struct Tongue {
        double x, y, tipX, tipY, width, bend;
    };
    // The tongues are worked out before any is drawn, since the layers below go over the whole set
    // one after the other; tongue by tongue, the dark rim of one would cut through the core of its
    // neighbour.
    std::vector<Tongue> tongues;
    for (int i = 0; i < 9; ++i) {
        const double side = (i - 4) / 4.0, own = scatter(i, seed), x = side * size * .62;
        // The middle tongue reaches highest, with a factor of 1.5 against .74 for the outer two.
        // At age 0 they stand at 45% of their height and are full grown from about .18 on.
        const double height = size * (1.5 - std::abs(i - 4) * .19) * (.55 + .6 * own) * std::min(1.0, age * 3 + .45);
        const double rise = size * age * age * .9 * (.5 + own), sway = std::sin(age * 9 + i * 1.9) * size * .16;
        tongues.push_back(
            {x, size * (.18 - .3 * side * side) - rise, x * .75 + sway, -height - rise, size * .52 * (1 - age * .45),
                i % 2 ? -.16 : .16});
    }
    struct Layer {
        double size;
        Colour colour;
    };
    // A smaller layer keeps near the foot of its tongue: at .36 it covers 36% of the height and
    // starts .064 of the size lower, so the flame is hottest at the bottom.
    for (const auto& [k, tint] : {Layer{1.2, deep(colour)}, {1, colour}, {.68, hot(colour, .35)}, {.36, hot(colour, .85)}})
        for (const Tongue& t : tongues)
            fill(c, lock(t.x * k, t.y + (1 - k) * size * .1, t.x * k + (t.tipX - t.x * k) * k, t.y + (t.tipY - t.y) * k,
                         t.width * k, t.bend), tint);
    for (int i = 0; i < 7; ++i) {
        // Adding each spark's own offset before the wrap spreads them over the climb; one that
        // gets to 2.1 sizes above the origin starts again at .4.
        const double x = (scatter(i, seed + 9) - .5) * size * 1.6, y = -size * (.4 + 1.7 * std::fmod(age + scatter(i, seed), 1));
        fill(c, lock(x, y, x + size * .05, y - size * .16, size * .06), hot(colour, .4));
    }
    group.end(alpha);
}

void ice(cairo_t* c, double size, Colour colour, double age, int seed, bool grounded)
{
    const double grown = std::min(1.0, age * 5 + .25), alpha = std::min(1.0, left(age) * 3);
    // The flattening is undone before the spikes are drawn, so that the glow alone lies flat and
    // the ice stands upright.
    cairo_save(c);
    if (grounded) cairo_scale(c, 1, .4);            // it lies on the floor
    light(c, 0, 0, size * 1.2, colour, .6 * alpha);
    cairo_restore(c);
    Group group(c);
    // Drawn from the sides inwards: number 3 points at about -91 degrees, nearly straight up, and
    // comes last to lie over its neighbours.
    for (const int i : {8, 9, 0, 6, 1, 5, 2, 4, 3}) {
        if (grounded && i > 6) continue;            // these point down
        const Knot way = polar(1, radians(-172 + i * 27 + 10 * scatter(i, seed)));
        const double length = size * (.75 + .6 * scatter(i, seed + 1)) * grown * (i > 6 ? .6 : 1), width = size * .15;
        // From age .6 on the pieces drift apart along their own directions, by a fifth of the size
        // at age 1, and sink a little with the square of that distance.
        const double apart = size * .5 * std::max(0.0, age - .6);
        const double x = way.x * apart, y = way.y * apart + apart * apart / size * 1.5;
        // Coordinates along the spike and across it, turned to its direction and moved with its
        // piece; the facets below can be written as if the spike lay flat.
        const auto at = [&](double along, double across) -> Knot {
            return {x + way.x * along - way.y * across, y + way.y * along + way.x * across, true};
        };
        const Knot tip = at(length, 0), edge = at(length * .7, width), root = at(0, width * .5);
        fill(c, {at(-width, -width * .6), at(length * .72, -width * 1.25), at(length * 1.08, 0), at(length * .72, width * 1.25),
                 at(-width, width * .6)}, deep(colour));
        fill(c, {at(0, -width * .5), at(length * .7, -width), tip, edge, root}, hot(colour, .25));
        fill(c, {at(0, 0), at(length * .66, 0), tip, edge, root}, colour);
        fill(c, {at(length * .2, -width * .4), at(length * .66, -width * .72), at(length * .72, -width * .3),
                 at(length * .25, -width * .2)}, white);
    }
    group.end(alpha);
}

void bolt(cairo_t* c, double x0, double y0, double x1, double y1, double width, Colour colour, double alpha, int seed, int forks)
{
    constexpr int steps = 6;
    // The lower limit keeps the division valid when both ends fall together. The pair (nx, ny) is
    // the unit vector across the bolt.
    const double length = std::max(1e-6, std::hypot(x1 - x0, y1 - y0)), nx = -(y1 - y0) / length, ny = (x1 - x0) / length;
    std::vector<Point> points;
    for (int i = 0; i <= steps; ++i) {
        const bool inner = i > 0 && i < steps;
        // The inner points jump from side to side: for a length of 100 they lie 6.5 to 13 off the
        // line. The two end points get no offset, so the bolt begins and ends exactly where it was
        // told to.
        const double off = inner ? (.5 + .5 * scatter(i, seed)) * ((i + seed) % 2 ? -1 : 1) * length * .13 : 0;
        // The shift along the bolt stays within .05, less than half of the step of 1/6, so the
        // points can't change their order.
        const double along = double(i) / steps + (inner ? (scatter(i, seed + 4) - .5) * .1 : 0);
        points.push_back({x0 + (x1 - x0) * along + nx * off, y0 + (y1 - y0) * along + ny * off});
    }
    for (int fork = 0; fork < forks; ++fork) {
        // A fork grows from point 2, 4 or 6. There are seven points, so no more than 3 forks may
        // be asked for. The inner call passes 0, which ends the recursion after one level.
        const int i = 2 + 2 * fork;
        const double angle = std::atan2(y1 - y0, x1 - x0) + .7;
        bolt(c, points[i].x, points[i].y, points[i].x + std::cos(angle) * length * .38,
            points[i].y + std::sin(angle) * length * .38, width * .6, colour, alpha, seed + i, 0);
    }
    struct Layer {
        double size;
        Colour colour;
    };
    for (const auto& [k, tint] : {Layer{1.9, deep(colour)}, {1.1, colour}, {.5, white}}) {
        Outline outline;
        const auto add = [&](int i, double side) {
            // The bolt tapers to 15% of its width at the far end. One side is walked forwards and
            // the other back, so the points form one closed outline.
            const double half = width * k * (1 - i / double(steps) * .85) * side * .5;
            outline.push_back({points[i].x + nx * half, points[i].y + ny * half, true});
        };
        for (int i = 0; i <= steps; ++i) add(i, 1);
        for (int i = steps; i >= 0; --i) add(i, -1);
        fill(c, outline, tint, alpha);
    }
}

void lightning(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The bolts hold still for a sixth of the life and then jump to new angles, lengths and kinks,
    // since this number goes into all three; odd steps also glow brighter.
    const int flicker = int(age * 6);
    const double alpha = std::min(1.0, left(age) * 2.5);
    light(c, 0, 0, size * 1.5, colour, alpha * (flicker % 2 ? 1 : .6));
    Group group(c);
    for (int i = 0; i < 5; ++i) {
        const double angle = i * 2 * pi / 5 + flicker * .9 + seed;
        const Knot from = polar(size * .06, angle), to = polar(size * (.9 + .45 * scatter(i, flicker)), angle + .3);
        bolt(c, from.x, from.y, to.x, to.y, size * .17, colour, 1, seed + i + flicker * 7);
    }
    group.end(alpha);
}

void stone(cairo_t* c, double size, Colour colour, double age, int seed)
{
    dust(c, size * .8, hot(colour, .4), age);
    Pen pen(c);
    for (int i = 0; i < 9; ++i) {
        const double out = (i - 4) / 4.0 * size * 1.15, up = size * (2.5 - std::abs(i - 4) * .3) * (.6 + .6 * scatter(i, seed));
        const double slab = size * (.15 + .15 * scatter(i, seed + 1)) * (1 - std::max(0.0, age - .7) * 2.5);
        // A throw with gravity: a middle chunk with a scatter of .5 has an upward speed of 2.25
        // sizes, is highest at an age of about .39 and is back at the height it started from at
        // about .78.
        const double x = out * (age + .12) * 1.2, y = size * 2.9 * age * age - up * age;
        // A chunk that has fallen below the ground is dropped, but not before age .4, as the
        // weakest throws at the sides come down earlier and would be gone almost at once.
        if ((y > size * .1 && age > .4) || slab < size * .02) continue;
        Outline corners;
        for (int j = 0; j < 6; ++j) {
            const Knot corner = polar(slab * (.75 + .5 * scatter(j, i)), j * pi / 3 + age * 10 * (scatter(i) - .5));
            corners.push_back({x + corner.x, y + corner.y, true});
        }
        pen.shape(corners, colour, size * .045, {slab * .4, -slab * .4});
    }
}

void dust(cairo_t* c, double size, Colour colour, double age, int seed)
{
    std::vector<Puff> puffs;
    for (const int side : {-1, 1})
        for (int i = 0; i < 6; ++i) {                               // the largest roll in front
            const double front = i / 5.0, own = scatter(i, 4 + side + seed);
            // The puffs grow towards the outside, so the later ones in the loop are the larger and
            // cover the inner ones. They start at half their size, are blown up by age .1 and
            // shrink all the while.
            const double radius = size * (.1 + .26 * front * (.6 + .4 * own)) * (1 - age * .8) * std::min(1.0, age * 5 + .5);
            puffs.push_back({side * size * (.1 + 1.55 * std::sqrt(age) * (.25 + .75 * front)),
                             -radius * .7 - size * .45 * age * age * own, radius});
        }
    clouds(c, puffs, colour, .75 * std::min(1.0, left(age) * 1.8));
}

void smoke(cairo_t* c, double size, Colour colour, double age, int seed)
{
    std::vector<Puff> puffs;
    // Each puff starts .07 of the size above the one before, which makes a column of them; beyond
    // age .5 they shrink again while they go on climbing.
    for (int i = 0; i < 11; ++i)
        puffs.push_back({(scatter(i, seed) - .5) * size * (.8 + .7 * age),
            -size * (.1 + 1.5 * age * (.4 + .8 * scatter(i, 2))) - i * size * .07,
            size * (.26 + .3 * scatter(i, 4)) * (.6 + age * .6) * (1 - std::max(0.0, age - .5) * 1.2)});
    // The group limits the alpha to 1, so the smoke stays solid for the first third of its life
    // and fades after that.
    clouds(c, puffs, colour, left(age) * 1.5);
}

// ---- shots and power

void ball(cairo_t* c, double size, Colour colour, double age, int)
{
    // The pulse goes round twice, the ripple of the edge three times and the crescents once in a
    // life. So age 1 looks like age 0 and a flying ball can repeat without a jump; for the same
    // reason it doesn't fade.
    const double pulse = size * (1 + .06 * std::sin(age * 4 * pi));
    light(c, 0, 0, size * 2.3, colour, .9);
    layers(
        c,
        [&](double k) {
            Outline round;
            for (int i = 0; i < 10; ++i)
                round.push_back(polar(pulse * k * (1 + .05 * std::sin(i * 3 + age * 6 * pi)), i * pi / 5));
            return round;
        },
        colour, 1, .13);
    for (int i = 0; i < 3; ++i) {
        cairo_save(c);
        cairo_rotate(c, age * 2 * pi + i * 2.1);
        // Scaled after the rotation, so a crescent runs along a tilted ellipse, and the three have
        // different widths.
        cairo_scale(c, 1, .45 + .2 * i);
        Outline crescent;
        for (int k = 0; k < 8; ++k) crescent.push_back(polar(pulse * 1.18, k * .3, k == 0 || k == 7));
        for (int k = 6; k > 0; --k) crescent.push_back(polar(pulse * (1.18 - std::sin(k * pi / 7) * .18), k * .3));
        fill(c, crescent, hot(colour, .6), .95);
        cairo_restore(c);
    }
}

void wave(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double alpha = std::min({1.0, left(age) * 4, age * 6 + .4});
    light(c, size * .2, 0, size * 1.5, colour, .8 * alpha);
    for (int i = 0; i < 6; ++i) {
        // The lengths are drawn anew eight times in a life, which makes the trail flicker.
        const double y = (i - 2.5) * size * .3, length = size * (.8 + .7 * scatter(i + int(age * 8), seed)),
                     inset = std::abs(y) * .35;
        fill(c, lock(size * .3 - inset, y, size * .2 - inset - length, y * 1.08, size * .13), i % 2 ? colour : hot(colour, .4),
            alpha * .8);
    }
    struct Crescent {
        double x, height;
    };
    for (const auto& [x, height] : {Crescent{-.42, .68}, {0, 1}})
        layers(
            c,
            [&](double k) {
                const double tip = height * (.9 + .1 * k);
                // The factor moves the edges towards each other instead of scaling about the
                // origin: at half height of the crescent the rim reaches from x + .15 to x + .71
                // and the core from x + .33 to x + .67, so the core stays inside the band.
                Outline points{{x - .25, -tip, true}, {x + .42 + .06 * k, -.5 * height}, {x + .62 + .08 * k, 0},
                    {x + .42 + .06 * k, .5 * height}, {x - .25, tip, true}, {x + .36 - .24 * k, .42 * height},
                    {x + .5 - .3 * k, 0}, {x + .36 - .24 * k, -.42 * height}};
                // The points above are in units of the size until here.
                for (Knot& point : points) point.x *= size, point.y *= size;
                return points;
            },
            colour, alpha);
}

void beam(cairo_t* c, double size, Colour colour, double age, double length, int seed)
{
    // The beam opens within the first ninth of its life and closes in the last eighth; the small
    // added numbers leave a thin line at both ends of it.
    const double width = size * std::min({1.0, age * 8 + .15, left(age) * 8 + .02}) * (1 + .07 * std::sin(age * 50));
    // The size must be greater than 0, or x doesn't advance and the loop has no end.
    for (double x = 0; x < length; x += size * 1.4) light(c, x, 0, width * 2.6, colour, .42);
    struct Layer {
        double size;
        Colour colour;
    };
    constexpr int steps = 16;
    for (const auto& [k, tint] : {Layer{1.22, deep(colour)}, {1, colour}, {.74, hot(colour, .45)}, {.42, white}}) {
        Outline edge{{size * .1, -width * k * .8}};
        // The ripple's phase falls with age, so the waves run away from the origin. Only the upper
        // edge is worked out; it is mirrored below, backwards, to close the outline.
        for (int i = 0; i <= steps; ++i)
            edge.push_back({size * .5 + length * i / steps, -width * k * (1 + .07 * std::sin(i * 1.9 - age * 60))});
        Outline outline{{-width * .5 * k, 0}};
        outline.insert(outline.end(), edge.begin(), edge.end());
        for (auto point = edge.rbegin(); point != edge.rend(); ++point) outline.push_back({point->x, -point->y});
        fill(c, outline, tint);
    }
    for (int i = 0; i < 9; ++i) {
        const double x = std::fmod(length * scatter(i, seed) + age * length * 2.4, length),
                     y = (scatter(i, 3) - .5) * width * 1.5;
        fill(c, lock(x, y, x - size * 1.6, y, size * .13), hot(colour, .7), .9);
    }
    // The age passed on stays between .12 and .22, below the .4 at which a burst loses its star,
    // so the source blazes as long as the beam lasts. Its seed changes 14 times in a life.
    burst(c, size * 1.7, colour, .12 + .1 * std::fmod(age * 9, 1), int(age * 14), 7);
}

void pillar(cairo_t* c, double size, Colour colour, double age, double height, int seed)
{
    const double width = size * std::min({1.0, age * 6 + .1, left(age) * 2.6}), top = height * std::min(1.0, age * 4 + .25);
    ring(c, size * 2.4, colour, age * .9);
    // Begun after the ring, which would otherwise fade upwards with the pillar.
    Group group(c);
    struct Layer {
        double size;
        Colour colour;
    };
    for (const auto& [k, tint] : {Layer{1.25, deep(colour)}, {1, colour}, {.7, hot(colour, .45)}, {.38, white}}) {
        Outline outline{{0, size * .22 * k}};
        const auto side = [&](int i, int sign) {
            // The foot flares to 2.1 times the width and narrows at once: an eighth of the way up
            // it is about 1.5 times, and halfway up nearly straight.
            outline.push_back({sign * width * k * (1 + 1.1 * std::pow(1 - i / 8.0, 6)), -top * i / 8});
        };
        for (int i = 0; i <= 8; ++i) side(i, 1);
        for (int i = 8; i >= 0; --i) side(i, -1);
        fill(c, outline, tint);
    }
    for (int i = 0; i < 14; ++i) {
        const double x = (scatter(i, seed) - .5) * size * 3.4, y = -std::fmod(scatter(i, 5) + age * 1.6, 1) * top;
        fill(c, lock(x, y, x, y - size * 1.1, size * .14), hot(colour, .5));
    }
    const double alpha = std::min(1.0, left(age) * 3);
    // Just the alpha of this gradient counts as a mask: the pillar is solid at the foot, at .9 of
    // that 45% of the way up, and gone at the top. Ending the group also destroys the pattern.
    cairo_pattern_t* upwards = cairo_pattern_create_linear(0, 0, 0, -top);
    cairo_pattern_add_color_stop_rgba(upwards, 0, 0, 0, 0, alpha);
    cairo_pattern_add_color_stop_rgba(upwards, .45, 0, 0, 0, .9 * alpha);
    cairo_pattern_add_color_stop_rgba(upwards, 1, 0, 0, 0, 0);
    group.end(upwards);
    // Outside the group, so that the glow is added to the scene itself and the mask doesn't cut
    // it. This loop, too, needs a size above 0.
    for (double y = 0; y < top * .8; y += size) light(c, 0, -y, width * 2.6, colour, .4 * (1 - y / top));
}

void aura(cairo_t* c, double size, Colour colour, double age, int seed)
{
    light(c, 0, -size, size * 1.8, colour, .8);
    struct Layer {
        double size;
        Colour colour;
    };
    for (const auto& [k, tint] : {Layer{1.1, deep(colour)}, {1, colour}, {.84, hot(colour, .45)}, {.7, hot(colour, .85)}})
        for (int i = 0; i < 15; ++i) {
            // Each flame is at its own point of the cycle, and age 1 brings it back to where it
            // was at age 0, so the aura can repeat. Within a cycle it grows from .72 to 1.02 of
            // its height and gets narrower.
            const double side = (i - 7) / 7.0, turn = std::fmod(age + scatter(i, seed), 1), x = side * size * .84;
            const double height = size * (2.3 - 1.25 * std::pow(std::abs(side), 1.5)) * (.72 + .3 * turn);
            fill(c,
                lock(x * k, size * (.08 - .5 * side * side), x * .74 * k + std::sin(turn * 2 * pi + i) * size * .09, -height * k,
                    size * .4 * k * (1.1 - .5 * turn), side > 0 ? .1 : -.1),
                tint);
        }
}
