/*
 * Paints five sky scenes: a moon that is cut in two, a sun, a comet, a constellation and
 * fireworks. A scene turns age into overlapping phases with span, then paints from back to front,
 * often the same shape several times from wide and dark to narrow and bright, so that a rim
 * remains. seed varies the detail, and for the constellation and the fireworks also the figure.
 * Nothing is kept between calls; the constellations' stars and lines sit in a constant table.
 * heavens() lists the scenes with their staging.
 */
#include "studio/drawings/scenes/Scene.h"
#include "studio/drawings/scenes/Sparkle.h"
#include <array>

namespace drawings {
namespace {

/// The lit side of a moon, from new (0) to full (1).
Outline litSide(double radius, double share)
{
    // The outline runs down the right limb from top to bottom, then back up with x scaled by 1 - 2
    // * share: share 0 retraces the limb and leaves no area, .5 gives a straight edge, 1 mirrors
    // it to a full disc. The way back skips both poles, which are already in.
    constexpr int steps = 10;
    Outline outline;
    for (int i = 0; i <= steps; ++i) outline.push_back(polar(radius, i * pi / steps - pi / 2, i == 0 || i == steps));
    for (int i = steps - 1; i > 0; --i) {
        const Knot limb = polar(radius, i * pi / steps - pi / 2);
        outline.push_back({limb.x * (1 - 2 * share), limb.y});
    }
    return outline;
}

void moonDisc(cairo_t* c, double radius, Colour colour, double share, int seed)
{
    // The dark disc stays as the unlit side; the surface is clipped to the lit outline, so craters
    // end at the shadow's edge.
    disc(c, 0, 0, radius * 1.09, deep(colour));
    disc(c, 0, 0, radius, blend(deep(colour), ink, .5));
    cairo_save(c);
    path(c, litSide(radius, share));
    cairo_clip(c);
    disc(c, 0, 0, radius, colour);
    disc(c, radius * .12, -radius * .1, radius * .93, hot(colour, .5));
    for (int i = 0; i < 7; ++i) {
        const Knot middle = polar(radius * (i ? .62 : .1), i * 1.05 + seed);
        const double crater = radius * (.09 + .13 * scatter(i, seed));
        disc(c, middle.x, middle.y, crater, blend(colour, deep(colour), .22));
        disc(c, middle.x - crater * .2, middle.y + crater * .2, crater * .78, hot(colour, .22));
    }
    cairo_restore(c);
}

/// Rises, waxes from a sickle to full, is cut through, and its halves slide apart.
void moon(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr double cut = -.5; // the angle of the blade
    const double up = spring(age / .22), apart = span(age, .6, 1), stay = 1 - std::pow(span(age, .76, 1), 2);
    const double low = size * .9 * (1 - up), share = .14 + .86 * std::pow(span(age, .12, .5), .8);
    light(c, 0, low, size * 2.1, colour, .75 * unit(up) * (1 - apart));
    for (const int half : {-1, 1}) {
        if (apart == 0 && half > 0) break;
        // The halves move both along the cut and square to it, in opposite directions, since half
        // carries the sign.
        const Knot slide = polar(size * apart * .6 * half, cut), fall = polar(size * apart * .6 * half, cut + pi / 2);
        cairo_save(c);
        cairo_translate(c, slide.x + fall.x, low + slide.y + fall.y + size * .5 * apart * apart);
        cairo_rotate(c, cut + half * .7 * apart);
        // The floor keeps the scale above 0, which cairo would reject as a matrix that can't be
        // inverted, leaving the context in an error state.
        const double large = std::max(.02, stay * up);
        cairo_scale(c, large, large);
        if (apart > 0) {
            // The canvas is turned to the blade here, so the cut is the x axis and a plain
            // rectangle takes one side of it: above for -1, below for 1. Turning back by -cut
            // afterwards sets the moon's face upright again while the clip stays on the cut.
            cairo_rectangle(c, -size * 2, half < 0 ? -size * 2 : 0, size * 4, size * 2);
            cairo_clip(c);
        }
        cairo_rotate(c, -cut);
        moonDisc(c, size, colour, share, seed);
        if (apart > 0) { // the fresh edge
            const Knot end = polar(size * 1.1, cut);
            Pen(c).line({{-end.x, -end.y}, end}, size * .2, deep(colour));
            Pen(c).line({{-end.x, -end.y}, end}, size * .1, white);
        }
        cairo_restore(c);
    }
    const double swing = span(age, .5, .58), gone = span(age, .56, .74);
    if (swing > 0 && gone < 1) {
        // Head and tail cross from -2 to 2 sizes, the tail leaving at .56 and landing at .74, so
        // the streak first stretches and then closes up. The head is across by .58, before the
        // halves part at .6.
        const Knot head = polar(size * (4 * swing - 2), cut), tail = polar(size * (4 * gone - 2), cut);
        streak(c, head.x, head.y, tail.x, tail.y, size * .28 * (1 - gone), colour);
        fill(c, lock(head.x, head.y, tail.x, tail.y, size * .2 * (1 - gone)), white);
    }
    for (int i = 0; i < 12 && apart > 0; ++i) {
        const double far = size * (.2 + 1.9 * std::sqrt(apart) * scatter(i, seed + 2));
        const Knot way = polar(far, cut + (i % 2 ? pi : 0) + .9 * (scatter(i) - .5));
        twinkle(c, way.x, way.y, size * .26 * std::sin(pi * std::sqrt(apart)) * (.4 + scatter(i, 3)), colour, 1, i);
    }
}

/// A disc whose two wreaths of rays turn against each other, flare up and fly off.
void sun(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int rays = 12;
    // body reaches 0 at off = 1 / 1.6 = .625, about age .90, while the rays are still flying; past
    // that it is negative, which the early return below catches.
    const double flare = std::sin(pi * span(age, .42, .74)), off = span(age, .74, 1),
                 body = spring(age / .16) * (1 - std::pow(off * 1.6, 2));
    light(c, 0, 0, size * (2 + .7 * flare), colour, (.7 + .3 * flare) * unit(age * 8) * (1 - off));
    struct Layer {
        double size;
        Colour colour;
    };
    for (const auto& [k, tint] : {Layer{1, deep(colour)}, {.72, blend(colour, deep(colour), .22)}, {.36, hot(colour, .35)}})
        for (int i = 0; i < 2 * rays; ++i) { // straight ones behind, bent ones in front
            const bool bent = i >= rays;
            const double grown = spring((age - .06 - (bent ? .07 : 0)) / .16) * (1 - off * off);
            if (grown <= .02) continue;
            const double angle = (i + (bent ? .5 : 0)) * 2 * pi / rays + (bent ? -1.1 : 1.3) * age + seed;
            // The roots start at .5 size, under the disc of .62, and move out to 2.2 (straight) or
            // 1.6 (bent). The last factor shortens the inner layers, to .91 at k = .36, so the rim
            // shows at the tips too.
            const double near = size * (.5 + (bent ? 1.1 : 1.7) * off),
                         far = near + size * grown * ((bent ? .62 : .85) + .35 * flare) * (.86 + .14 * k);
            const Knot root = polar(near, angle), tip = polar(far, angle);
            fill(c, lock(root.x, root.y, tip.x, tip.y, size * (bent ? .3 : .26) * k * (1 - off), bent ? .16 : 0), tint);
        }
    if (off > .4) twinkle(c, 0, 0, size * 1.1 * std::sin(pi * (off - .4) / .6), colour);
    if (body <= 0) return;
    const double radius = size * .62 * body * (1 + .1 * flare);
    disc(c, 0, 0, radius * 1.12, deep(colour));
    disc(c, 0, 0, radius, colour);
    disc(c, 0, 0, radius * .84, blend(colour, deep(colour), .3));
    disc(c, 0, 0, radius * .76, hot(colour, .35));
    for (int i = 0; i < rays; ++i) {
        // Turns at the same 1.3 as the straight rays, so beads and rays keep together; the whirl
        // below runs the other way.
        const Knot bead = polar(radius * .92, i * 2 * pi / rays + age * 1.3);
        disc(c, bead.x, bead.y, radius * .05, white);
    }
    for (int i = 0; i < 5; ++i) { // a whirl in the middle
        const double angle = i * 2 * pi / 5 - age * 5;
        const Knot root = polar(radius * .2, angle), tip = polar(radius * .72, angle + .75);
        fill(c, lock(root.x, root.y, tip.x, tip.y, radius * .26, .22), colour);
    }
    disc(c, 0, 0, radius * (.3 + .3 * flare), white);
}

/// Ground: falls from behind, above, and strikes at (0, 0).
void comet(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr double hit = .42, angle = .72;
    const double fall = std::pow(span(age, 0, hit), 1.4), after = span(age, hit, 1), sunk = span(age, hit, hit + .2);
    // The negative radius points back up the path: the head starts about 2.5 sizes to the left and
    // 2.2 above. back is the unit vector from the head toward its tail.
    const Knot head = polar(-size * 3.3 * (1 - fall), angle), back = polar(-1, angle);
    if (after > 0) {
        ring(c, size * 2, colour, after);
        light(c, 0, -size * .4, size * 2.8, colour, 1 - after);
        stone(c, size * .95, blend(colour, ink, .5), after, seed);
        const double shoot = std::min(1.0, after * 7 + .35), lift = size * 1.5 * after * after;
        // 1.0 must stay a double: it sets the pair's type, and with 1 the factors .74 and .42
        // would be cut to 0.
        for (const auto& [k, tint] : {std::pair{1.0, deep(colour)}, {.74, colour}, {.42, hot(colour, .8)}})
            for (int i = 0; i < 11; ++i) { // a crown out of the ground, which flies off in sparks
                // side runs from -1 to 1; dividing by 5.0 avoids whole-number division. Even
                // spikes are longer, and height drops off outwards: 2.48 at i = 4, 1.6 at i = 0.
                const double side = (i - 5) / 5.0, tall = (i % 2 ? 1.7 : 2.7) - 1.1 * std::abs(side), own = scatter(i, seed);
                const double x = side * size * (.45 + .7 * after), up = size * tall * (.8 + .4 * own) * shoot * (1 - after);
                fill(c,
                    lock(x, size * .06 - lift * (.5 + own), x + side * size * .5, -lift * (.5 + own) - up * (.85 + .15 * k),
                        size * .5 * k * std::pow(1 - after, .8), -.12 * side),
                    tint);
            }
        if (after < .5) burst(c, size * 1.3, colour, after * 2, seed, 8);
    }
    if (sunk >= 1) return;
    const double length = size * (1.9 + fall) * (1 - sunk), radius = size * .5 * (1 - sunk);
    light(c, head.x, head.y, size * 1.5, colour, 1 - sunk);
    for (const auto& [k, tint] : {std::pair{1.0, deep(colour)}, {.76, colour}, {.5, hot(colour, .45)}, {.26, white}})
        for (int i = 0; i < 5; ++i) {
            const double side = (i - 2) * .36, wag = std::sin(age * 40 + i * 2) * .1;
            const double reach = length * (1.1 - .2 * std::abs(i - 2)) * (.55 + .45 * k);
            // (-back.y, back.x) is square to the path, so the roots spread across the head, from
            // -.72 to .72 of its radius.
            const Knot root{head.x - back.y * side * radius, head.y + back.x * side * radius};
            const Knot tip = polar(reach, angle + pi + (i - 2) * .09 + wag * .4);
            fill(c, lock(root.x, root.y, head.x + tip.x, head.y + tip.y, radius * 1.25 * k, wag), tint);
        }
    disc(c, head.x, head.y, radius * 1.1, deep(colour));
    disc(c, head.x, head.y, radius * .95, colour);
    disc(c, head.x - back.x * radius * .12, head.y - back.y * radius * .12, radius * .74, hot(colour, .55));
    disc(c, head.x - back.x * radius * .22, head.y - back.y * radius * .22, radius * .48, white);
    for (int i = 0; i < 6; ++i) {
        // age * 12 cut to a whole number picks a new set of sparks twelve times over the scene, so
        // they flicker.
        const double away = length * (.5 + .7 * scatter(i, seed + int(age * 12)));
        const double aside = (scatter(i, 4) - .5) * size * 1.1;
        twinkle(c, head.x + back.x * away - back.y * aside, head.y + back.y * away + back.x * aside, size * .13, colour, 1, i);
    }
}

/// The first star is the one that shoots.
struct Figure {
    std::vector<Knot> stars;
    // Index pairs into stars, used unchecked. Their order matters: line i starts growing .03 * i
    // after the first.
    std::vector<std::pair<int, int>> lines;
};

const std::array<Figure, 3> figures{{
    {{{1.05, 0}, {-.7, 0}, {-.3, -1}, {.32, -.66}, {.56, 0}, {.32, .66}, {-.3, 1}},
        {{1, 0}, {1, 2}, {2, 3}, {3, 4}, {4, 5}, {5, 6}, {6, 1}}},
    {{{1.15, -.5}, {.72, -.66}, {.42, -.2}, {.12, .2}, {-.28, -.3}, {-.62, -1.05}, {-.95, .36}, {-.05, .95}},
        {{0, 1}, {1, 2}, {2, 3}, {2, 4}, {4, 5}, {5, 6}, {6, 3}, {3, 7}}},
    {{{1.1, -.3}, {.62, -.82}, {.4, -.2}, {-.5, -.3}, {-1.1, -.8}, {-.72, .8}, {-.3, .2}, {.2, .2}, {.42, .85}},
        {{0, 1}, {1, 2}, {2, 3}, {3, 4}, {3, 5}, {5, 6}, {6, 7}, {7, 8}, {7, 0}}},
}};

/// Stars join to a figure (seed: bow, crane, wolf), which shoots a star forward.
void constellation(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // size() is unsigned, so the index stays within the table for a negative seed too.
    const auto& [stars, lines] = figures[seed % figures.size()];
    const double flash = std::sin(pi * span(age, .46, .66)), shot = span(age, .56, .95), off = span(age, .68, 1);
    const double recoil = size * .16 * std::sin(pi * span(age, .4, .62));
    // Gives a star's place at this moment: kicked back by the recoil and, at the end, sinking by
    // its own share. Lines and stars both ask here, so they stay joined.
    const auto at = [&](int i) -> Knot {
        return {stars[i].x * size - recoil, stars[i].y * size + off * off * size * .5 * scatter(i)};
    };
    light(c, 0, 0, size * 1.9, colour, (.3 + .6 * flash) * (1 - off));
    Pen pen(c);
    for (const auto& [width, tint] : {std::pair{.13, deep(colour)}, {.06, hot(colour, .3 + .7 * flash)}})
        for (size_t i = 0; i < lines.size(); ++i) {
            // A line grows from its first star to its second, and torn later eats it from the same
            // end; it is gone at off = .625.
            const double grown = span(age, .1 + .03 * i, .2 + .03 * i), torn = unit(off * 1.6);
            const Knot a = at(lines[i].first), b = at(lines[i].second);
            if (grown <= torn) continue;
            pen.line({{std::lerp(a.x, b.x, torn), std::lerp(a.y, b.y, torn)},
                         {std::lerp(a.x, b.x, grown), std::lerp(a.y, b.y, grown)}},
                size * width * (1 + .5 * flash) * (1 - torn), tint);
        }
    for (size_t i = 0; i < stars.size(); ++i) {
        const Knot p = at(i);
        const double radius = size * (i ? .2 + .1 * scatter(i, seed) : .34) * spring((age - .025 * i) / .14) * (1 + .4 * flash);
        // Star 0 leaves the figure once shot starts; the code below then draws it on its own path.
        if (i || shot == 0) twinkle(c, p.x, p.y, radius * (1 - off), colour, 1, off * 2);
    }
    if (shot == 0) return;
    const double x = stars[0].x * size + size * 2.6 * shot, y = stars[0].y * size, rest = 1 - std::pow(shot, 4);
    light(c, x, y, size * 1.1, colour, rest);
    streak(c, x, y, x - size * 2.2 * std::min(1.0, shot * 2.5), y, size * .3 * rest, colour);
    streak(c, x, y, x - size * 1.3 * std::min(1.0, shot * 2.5), y, size * .1 * rest, white);
    twinkle(c, x, y, size * .52 * rest, colour);
}

/// Three shells that open as star, heart, wheel or flower; seed: which comes first.
void fireworks(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int sparks = 26;
    // Gives the place of a spark, with t from 0 up to 1 round the curve. The default case turns t
    // back into the spark's number; the .5 guards against t * sparks landing just under a whole
    // number.
    const auto shape = [](int kind, double t) -> Knot {
        const double angle = t * 2 * pi;
        switch (kind) {
        case 0: return polar(1.05 - 1.1 * std::abs(std::fmod(t * 5, 1) - .5), angle - pi / 2 + pi / 5);
        case 1:
            // y points down, so the minus keeps the heart upright: its tip, at t = .5, lands at y
            // = 17 / 15 = 1.13.
            return {std::pow(std::sin(angle), 3),
                -(13 * std::cos(angle) - 5 * std::cos(2 * angle) - 2 * std::cos(3 * angle) - std::cos(4 * angle)) / 15};
        case 3: return polar(.74 + .26 * std::cos(angle * 5), angle);
        default: return polar(int(t * sparks + .5) % 2 ? 1.05 : .8, angle);
        }
    };
    struct Shell {
        double x, y, radius, start;
    };
    // The first shell starts at -.1, so at age 0 it is already .1 / .16 = .63 through its rise;
    // the third bursts last, at .33.
    constexpr Shell shells[]{{-.85, -.35, .8, -.1}, {.85, -.5, .85, .03}, {.02, .25, 1.1, .17}};
    for (int i = 0; i < 3; ++i) {
        const auto& [across, down, reach, start] = shells[i];
        const double x = across * size, y = down * size, rise = span(age, start, start + .16),
                     open = span(age, start + .16, start + .8);
        const Colour tint = i == 0 ? Colour{1, .74, .26} : i == 1 ? hot(colour, .4) : colour;
        if (rise > 0 && open == 0) {
            const double high = std::lerp(size * 1.7, y, 1 - std::pow(1 - rise, 2));
            streak(c, x, high, x * .8, high + size * (1.1 - .4 * rise), size * .17, tint);
            twinkle(c, x, high, size * .22, tint);
        }
        if (open == 0 || open == 1) continue;
        // The fifth power makes the burst open fast and then hang: at open = .25 it has .76 of its
        // width.
        const double wide = size * reach * (1 - std::pow(1 - open, 5)), stay = 1 - std::pow(open, 3),
                     drop = size * .6 * open * open;
        const double tail = .16 + .62 * std::pow(1 - open, 2.2), width = size * .12 * stay;
        light(c, x, y, size * 1.7 * reach, tint, std::pow(1 - open, 1.5));
        const auto wreath = [&](double large, double thick, double longer, Colour shade) {
            for (int j = 0; j < sparks; ++j) {
                // i + seed picks the kind, so the shells differ: seed 0 gives star, heart, wheel;
                // seed 1 gives heart, wheel, flower.
                const Knot way = shape((i + seed) % 4, double(j) / sparks);
                const double px = way.x * wide * large, py = way.y * wide * large, back = 1 - tail * longer,
                             rim = 1 + .03 * thick;
                // The mark runs from the spark back toward the middle. Its inner end takes just .6
                // of the drop, so the tail trails above as the spark falls.
                fill(c,
                    lock(x + px * rim, y + py * rim + drop, x + px * back, y + py * back + drop * .6,
                        width * thick * (.4 + .6 * large)),
                    shade);
            }
        };
        for (const double large : {.52, 1.0}) {
            wreath(large, 1.8, 1.1, deep(tint));
            wreath(large, 1, 1, large < 1 ? hot(tint, .5) : tint);
            wreath(large, .5, .5, white);
        }
        if (open < .25) disc(c, x, y, size * .3 * reach * (1 - open * 4), white);
    }
}
}

std::vector<Scene> heavens()
{
    // Boxes are in units of size, as left, top, width and height: the comet's starts at -1.6 and
    // is 1.6 high, so it ends on the ground. Its first strike repeats hit, .42, so change both
    // together.
    return {
        {"moon", moon,
            {.size = 38,
                .box = {-1.1, -1.1, 2.2, 2.2},
                .strikes = {.2, .72},
                .late = true,
                .alpha = .85,
                .flies = true},
            {0, -1.1}},
        {"sun", sun,
            {.size = 34,
                .box = {-1.3, -1.3, 2.6, 2.6},
                .strikes = {.2, .76},
                .course = Staging::Lasts,
                .alpha = .85,
                .flies = true},
            {0, -1.3}},
        {"comet", comet, {.size = 32, .box = {-1.3, -1.6, 2.6, 1.6}, .strikes = {.42, .75}, .frames = 26}},
        {"constellation", constellation, {.size = 36, .box = {-.6, -.9, 3.6, 1.8}, .strikes = {.76, .92}, .place = Staging::Hand},
            {.5, 0}},
        {"fireworks", fireworks, {.size = 40, .box = {-1.4, -1.3, 2.8, 2.5}, .strikes = {.25, .8}}, {0, -1.3}},
    };
}
}
