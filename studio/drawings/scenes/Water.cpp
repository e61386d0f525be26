/*
 * Builds water effects in layers on a cairo context: a darker rim goes down first and lighter
 * shapes then cover its inner part. A splash shapes its crown from ribbons and discs, then leaves
 * the loose drops to drops and its foot to froth, which hands its puffs on to foam. Everything is
 * worked out afresh from age and seed, so nothing is kept between calls. Ages run from 0 to 1, and
 * up is negative y.
 */
#include "studio/drawings/scenes/Water.h"

namespace drawings {

void rim(cairo_t* c, const Outline& points, Colour colour, double width)
{
    path(c, points);
    const Colour edge = deep(colour);
    cairo_set_source_rgb(c, edge.red, edge.green, edge.blue);
    // Half of the stroke falls outside the path, so twice the width leaves a rim of exactly width
    // once the inside is filled.
    cairo_set_line_width(c, 2 * width);
    cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
    cairo_stroke(c);
}

void water(cairo_t* c, const Outline& points, Colour colour)
{
    rim(c, points, colour);
    fill(c, points, colour);
}

void foam(cairo_t* c, const std::vector<Puff>& puffs, Colour colour)
{
    // All rims come before any body, so puffs that overlap melt into one mass with a single
    // outline.
    for (const Puff& p : puffs)
        if (p.radius > .01) disc(c, p.x, p.y, p.radius + .04, deep(colour));
    for (const Puff& p : puffs) {
        if (p.radius <= .01) continue;
        disc(c, p.x, p.y, p.radius, hot(colour, .45));
        disc(c, p.x - p.radius * .12, p.y - p.radius * .14, p.radius * .84, hot(colour, .93));
    }
}

void drops(cairo_t* c, Colour colour, double age, int seed, double width, double height, int count, double y0)
{
    if (age <= 0 || age >= 1) return;
    for (const bool under : {true, false})
        for (int i = 0; i < count; ++i) {
            const double side = (i + .5) / count * 2 - 1 + .35 * (scatter(i, seed) - .5), own = scatter(i * 3 + 1, seed + 1);
            const double up = height * (.35 + .65 * own) * (1 - .4 * side * side);
            const auto at = [&](double t) -> Knot { return {side * width * (.25 + t), y0 - up * 4 * t * (1 - t)}; };
            // The arc 4t(1 - t) is back at y0 when t is 1; with own at 0 that happens at age .8,
            // and from then on the test on head.y leaves the drop out.
            const double t = age * (1.25 - .3 * own);
            const Knot head = at(t), tail = at(std::max(0.0, t - .055));
            const double thick = (.06 + .1 * scatter(i * 5, seed + 2)) * (1 - .5 * age);
            if (head.y > y0) continue;
            disc(c, head.x, head.y, thick / 2 + (under ? .03 : 0), under ? deep(colour) : hot(colour, .75));
            fill(c, lock(head.x, head.y, tail.x, tail.y, thick + (under ? .06 : 0)), under ? deep(colour) : hot(colour, .75));
        }
}

void froth(cairo_t* c, Colour colour, double x, double width, double strength, double age, int seed)
{
    if (strength <= .02) return;
    std::vector<Puff> puffs;
    for (const int i : {0, 8, 1, 7, 2, 6, 3, 5, 4}) { // the middle in front
        const double side = (i - 4) / 4.0, beat = 1 + .12 * std::sin(age * 22 + i * 2.1);
        const double radius = width * beat * (.34 - .16 * side * side) * (.75 + .5 * scatter(i, seed));
        puffs.push_back({side * width, -.65 * radius, radius});
    }
    cairo_save(c);
    cairo_translate(c, x, .03);
    // Strength squashes the foam towards its foot; above 1 it changes nothing, so the 1.7 * (1 -
    // age) from splash keeps full height until about age .41.
    cairo_scale(c, 1, std::min(1.0, strength));
    foam(c, puffs, colour);
    cairo_restore(c);
}

void splash(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const Local local(c, {.size = size});
    // The crown starts at sin(pi / 4), about .7, peaks near age .22 and is back to 0 near .65,
    // after which drops and foam carry on alone.
    const double high = std::sin(pi * std::min(1.0, .25 + age * 1.15)), wide = .5 + .6 * age, thick = 1 - .55 * age;
    cairo_save(c);
    clipGround(c, .03);
    struct Tongue {
        Outline spine;
        double drop;
    };
    std::vector<Tongue> crown; // tongues that lean out and end in a drop
    for (const int i : {3, 2, 4, 1, 5, 0, 6}) {
        const double side = (i - 3) / 3.0 + .12 * (scatter(i, seed + 7) - .5),
                     up = high * (1.35 - .55 * std::abs(side)) * (.7 + .5 * scatter(i, seed));
        Tongue tongue{{}, (.07 + .05 * scatter(i, seed + 3)) * thick};
        for (int j = 0; j <= 6; ++j) {
            const double t = j / 6.0;
            // Each spine starts .15 under the ground, where the clip hides its blunt foot.
            tongue.spine.push_back({side * wide * (.5 + .85 * t * t), .15 - (up + .15) * std::sin(pi / 2 * t)});
        }
        crown.push_back(tongue);
    }
    const auto draw = [&](double width, double grow, Colour tint) {
        for (const auto& [spine, drop] : crown) {
            fill(c, ribbon(spine, [&](double t) { return width * thick * std::pow(1 - t, 1.3) + .07 * thick + 2 * grow; }), tint);
            disc(c, spine.back().x, spine.back().y, drop + grow, tint);
        }
    };
    if (high > .05) {
        draw(.46, .045, deep(colour));
        draw(.46, 0, colour);
        for (const auto& [spine, drop] : crown) {
            fill(c, ribbon(spine, [&](double t) { return .17 * thick * (1 - t); }), hot(colour, .7));
            disc(c, spine.back().x - drop * .15, spine.back().y - drop * .2, drop * .65, hot(colour, .85));
        }
    }
    cairo_restore(c);
    drops(c, colour, .2 + age * .8, seed, 1.2, 2, 9);
    froth(c, colour, 0, .5 + .5 * age, 1.7 * (1 - age), age, seed);
}
}
