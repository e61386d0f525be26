/*
 * Draws four weather and sand effects for ages 0 to 1 and lists them with their staging in the
 * table that weather returns. Each scene derives a growing and a fading phase from age and
 * multiplies them into its lengths, so shapes grow in and shrink away. Coordinates are multiplied
 * by size by hand, with the ground at y 0 and up negative, apart from the dune's wave, which
 * scales the context instead. Repeating motion comes from fmod, in several places arranged so that
 * the jump back is hidden.
 */
#include "studio/drawings/scenes/Scene.h"
#include "studio/drawings/scenes/Sparkle.h"

namespace drawings {
namespace {

/// Rolling clouds: rim, shade, body, and a lit top.
void clouds(cairo_t* c, const std::vector<Puff>& puffs, Colour rim, Colour shade, Colour body, Colour top)
{
    struct Layer {
        double size, shift;
        Colour colour;
    };
    // Each layer covers all puffs before the next begins, so they join into one cloud with one
    // rim. shift moves the lighter discs up and to the right; for radius 1 the top disc reaches .6
    // + .36 = .96 and stays inside the shade.
    for (const auto& [size, shift, colour] : {Layer{1.13, 0, rim}, {1, 0, shade}, {.86, .14, body}, {.6, .32, top}})
        for (const Puff& p : puffs)
            if (p.radius > 0) disc(c, p.x + shift * p.radius * .5, p.y - shift * p.radius, p.radius * size, colour);
}

/// Ground: a turning funnel, some three sizes tall.
void whirlwind(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int steps = 12;
    const double grown = spring(age / .24), off = span(age, .78, 1), height = size * 2.8 * grown, thin = 1 - off * off;
    struct Level {
        double x, y, radius;
    };
    // t runs from the foot at 0 to the mouth at 1. The phase of the sway depends on t, so it
    // travels along the funnel, and it widens with height. Funnel, ribbons, mouth and carried bits
    // all take their place from here and so move together.
    const auto level = [&](double t) -> Level {
        return {size * (.3 * std::sin(t * 4 - age * 13 + seed) * (.2 + t) + .25 * t * t), -height * t - size * .5 * off * off,
            size * (.1 + .74 * std::pow(t, 1.4)) * (.4 + .6 * grown)};
    };
    // a ribbon round the front between two angles, sharp at both ends; its ends stand off the funnel
    const auto ribbon = [&](double t, double from, double to, double thick, double wide, Colour tint) {
        const Level at = level(t);
        Outline upper, outline;
        for (int i = 0; i <= steps; ++i) {
            // The fourth power is 1 at both ends and 0 in the middle, so the ends stand off by a
            // further .22. The .16 slope below is the same as on the funnel's sides and in the
            // mouth's rotation; changing one alone would tilt them differently.
            const double share = double(i) / steps, angle = std::lerp(from, to, share),
                         out = at.radius * (wide + .22 * std::pow(2 * share - 1, 4));
            const double x = at.x + out * std::cos(angle),
                         y = at.y + at.radius * .3 * std::sin(angle) + at.radius * .16 * std::cos(angle);
            upper.push_back({x, y, i == 0 || i == steps});
            if (i > 0 && i < steps) outline.push_back({x, y + thick * std::sin(pi * share)});
        }
        outline.insert(outline.end(), upper.rbegin(), upper.rend());
        fill(c, outline, tint);
    };
    dust(c, size * .8, hot(colour, .3), std::lerp(std::fmod(age * 2.5, 1) * .6 + .1, 1, off), seed);
    light(c, 0, -height * .6, size * 1.9, colour, .4 * (1 - off));
    for (const auto& [rim, tint] : {std::pair{.07, deep(colour)}, {0, blend(colour, deep(colour), .45)}}) {
        Outline funnel;
        for (int i = -steps; i <= steps; ++i) {
            const Level at = level(std::abs(i) / double(steps));
            const double side = i < 0 ? -1 : 1;
            funnel.push_back(
                {at.x + side * (at.radius + size * rim) * thin, at.y + (i ? 0 : size * rim) + side * at.radius * .16});
        }
        if (thin > .1) fill(c, funnel, tint);
    }
    for (int i = 11; i >= 0; --i) { // ribbons climb while they turn
        // A ribbon climbs one slot and then hands over to the next index. The top one thins out
        // through 12 * (1 - t), half thick at t .958, and so is gone when it would jump.
        const double t = (i + std::fmod(age * 12, 1)) / 12, thick = size * (.12 + .26 * t) * thin * std::min(1.0, 12 * (1 - t));
        // Subtracting the floor keeps each ribbon's angle through the hand-over: slot 3 before the
        // first wrap and slot 4 after it both give 3.
        const double turn = .5 * std::sin(i * 2.4 - std::floor(age * 12) * 2.4), wide = 1.04 + .5 * off;
        ribbon(t, pi + .35 + turn * .5, -.35 + turn * .5, thick * 1.3, wide + .04, deep(colour));
        ribbon(t, pi + .25 + turn * .5, -.2 + turn * .5, thick * .95, wide, colour);
        ribbon(t, pi * .5 + 1.1 + turn, pi * .5 - .7 + turn, thick * .5, wide, hot(colour, .75));
    }
    const Level top = level(1);
    cairo_save(c); // the mouth, and what is flung out of it
    cairo_translate(c, top.x, top.y);
    cairo_rotate(c, .16);
    // The .01 keeps both scales above 0 when thin is 0, since cairo puts the whole context into an
    // error state for a matrix it cannot invert.
    cairo_scale(c, (1 + .4 * off) * std::min(1.0, 3 * thin + .01), .3 * thin + .01);
    const double mouth = top.radius * 1.08;
    for (const auto& [k, tint] : {std::pair{1.0, deep(colour)}, {.7, hot(colour, .45)}})
        for (int i = 0; i < 7; ++i) {
            const double angle = i * 2 * pi / 7 + age * 14;
            const Knot root = polar(mouth * .85, angle), tip = polar(mouth * (1.35 + .3 * scatter(i, seed)), angle + .75);
            fill(c, lock(root.x, root.y, tip.x, tip.y, mouth * .5 * k, -.16), tint);
        }
    disc(c, 0, 0, mouth * 1.04, hot(colour, .45));
    disc(c, 0, mouth * .06, mouth * .9, blend(colour, deep(colour), .5));
    disc(c, 0, mouth * .2, mouth * .66, blend(deep(colour), ink, .4));
    cairo_restore(c);
    for (int i = 0; i < 8; ++i) { // what it carries along
        const double t = .15 + .8 * scatter(i, seed + 4), angle = age * 16 + i * 2.4;
        if (std::sin(angle) < -.2) continue;
        const Level at = level(t);
        const double x = at.x + at.radius * (1.4 + off) * std::cos(angle), y = at.y + at.radius * .4 * std::sin(angle);
        Pen(c).shape(star(x, y, size * .12 * grown * (1 - off), 2, .6, angle), blend(colour, ink, .3), size * .03, flatLight);
    }
}

/// Ground: gathers two sizes above it and rains bolts.
void thundercloud(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int strikes = 5;
    const double off = span(age, .84, 1);
    double flash = 0;
    for (int i = 0; i < strikes; ++i) {
        // Bolt i lives from .3 + .1 * i for .14, so two neighbours overlap for .04; flash takes
        // the brighter one instead of the sum.
        const double start = .3 + .1 * i, own = span(age, start, start + .14);
        if (own <= 0 || own >= 1) continue;
        flash = std::max(flash, 1 - own);
        // i * 2 % strikes gives 0, 2, 4, 1, 3, so the bolts start at -1, 0, 1, -.5 and .5 times
        // .95 size and not in a row from left to right.
        const double x = size * ((i * 2 % strikes) / 2.0 - 1) * .95, foot = x + size * .3 * (scatter(i, seed) - .3);
        light(c, foot, 0, size * .9, colour, 1 - own);
        bolt(c, x, -size * 1.6, foot, 0, size * .46 * (1 - own * .5), colour, std::min(1.0, 3 * (1 - own)),
            seed + i + int(own * 3), 2);
        cairo_save(c);
        cairo_translate(c, foot, 0);
        ring(c, size * .7, colour, own);
        burst(c, size * .6, colour, own * .9, i, 7);
        cairo_restore(c);
    }
    light(c, 0, -size * 1.9, size * 2, colour, .35 + .65 * flash - off);
    const Colour dark = blend(deep(colour), ink, .6);
    // The rows must come after the bolts, since the final flash lights the clouds and the clouds
    // are painted over the bolts. count must be at least 2, or count - 1 divides by 0.
    const auto row = [&](int count, double wide, double high, double large, double lit) {
        std::vector<Puff> puffs;
        for (int i = 0; i < count; ++i) {
            const double side = 2.0 * i / (count - 1) - 1, own = scatter(i, seed + count);
            const double in = spring((age - .06 * own) / .26), gone = span(off, .2 * own, 1);
            puffs.push_back({side * size * wide * (1 + .7 * (1 - in) - .2 * gone),
                -size * (high + .3 * gone) + std::sin(age * 9 + i) * size * .03,
                size * large * (1 - .45 * side * side) * (.68 + .64 * own) * (.4 + .6 * in) * (1 - gone * gone)});
        }
        lit += .4 * flash;
        clouds(c, puffs, blend(ink, colour, .4 * flash), blend(dark, colour, lit), blend(dark, colour, lit + .16),
            blend(dark, hot(colour, .5), lit + .34));
    };
    row(3, .5, 2.25, .72, .2);
    row(5, 1.15, 1.8, .56, .04);
}

/// Ground: a slanting wall of snow that sweeps forward.
void blizzard(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // y is negative upwards, so x - y * slant leans right: two sizes up, the wall is .84 size
    // ahead of its foot.
    constexpr double slant = .42; // the wall leans forward
    const double in = spring(age / .25), off = span(age, .72, 1), x = size * (-.9 + 1.1 * in + .5 * age + 1.2 * off * off);
    light(c, x - size * .3, -size, size * 2, colour, .5 * unit(in) * (1 - off));
    for (const auto& [thick, tint] : {std::pair{1.0, deep(colour)}, {.68, colour}, {.3, white}})
        for (int i = 0; i < 13; ++i) { // gusts behind it
            const double own = scatter(i, seed + 6), y = -size * (.1 + 2 * (i + .7 * own) / 13);
            const double wag = std::sin(age * 20 + i * 2.3),
                         length = size * (1 + 1.5 * scatter(i, seed) + .25 * wag) * unit(in) * (1 - off * .4);
            fill(c,
                lock(x - y * slant, y, x - y * slant - length * (.6 + .4 * thick), y - length * (.16 + .2 * own),
                    size * (.2 + .26 * own) * thick * (1 - off), .1 * wag),
                tint);
        }
    const auto column = [&](double back, double large, double shade) {
        std::vector<Puff> puffs;
        for (int i = 0; i < 9; ++i) {
            const double up = std::fmod(i / 9.0 + age * .6, 1), y = -size * 2.1 * up, own = scatter(i, seed + int(back * 9));
            // min keeps a puff small at the foot and brings it to 0 at the top, at up .9 already
            // to half, so the wrap of up from 1 to 0 is hardly seen.
            puffs.push_back({x - y * slant + size * (.5 * own - back + .3 * up * up), y - size * .12,
                size * large * (.6 + .7 * own) * std::min({1.0, up * 6 + .2, (1 - up) * 5}) * unit(in) * (1 - off)});
        }
        clouds(c, puffs, deep(colour), blend(colour, deep(colour), .3 + shade), blend(hot(colour, .45), colour, shade),
            blend(white, colour, shade));
    };
    column(1.05, .3, .62);
    column(.62, .38, .4);
    column(.2, .36, .15);
    column(-.1, .22, 0);
    Pen pen(c);
    for (int i = 0; i < 11; ++i) { // flakes run ahead
        const double run = std::fmod(scatter(i, seed + 1) + age * 1.7, 1),
                     radius = size * (.1 + .11 * scatter(i, 7)) * std::sin(pi * run) * unit(in) * (1 - std::pow(off, 4));
        const double y = -size * 2.2 * scatter(i, 5) + size * .45 * run,
                     fx = x - y * slant + size * (-.7 + 1.9 * run) * (1 + off * .4);
        // Three strokes through the centre, a third of pi apart, make six arms; the dark ones go
        // first, so the white lies inside them.
        for (const auto& [width, tint] : {std::pair{.62, deep(colour)}, {.24, white}})
            for (int arm = 0; arm < 3; ++arm) {
                const Knot tip = polar(radius, arm * pi / 3 + age * 6 + i);
                pen.line({{fx - tip.x, y - tip.y}, {fx + tip.x, y + tip.y}}, radius * width, tint);
            }
    }
}

/// Ground: a wave of sand that rears up, rolls forward and breaks.
void dune(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double up = spring(age / .3), rear = span(age, .04, .4), crash = span(age, .68, 1), roll = size * (1.5 * age - .8),
                 fall = crash * crash;
    const Colour shade = blend(colour, deep(colour), .45);
    if (crash > 0) dust(c, size * 1.5, hot(colour, .25), crash, seed);
    for (int i = 0; i < 16; ++i) { // grains torn off the crest
        const double run = std::fmod(scatter(i, seed) + age * 2, 1), own = scatter(i, 3);
        const double x = roll + size * (.1 + .5 * own + 1.6 * run),
                     y = -size * up * (1 - fall) * (.95 + .6 * rear + .35 * (own - .3) * run - .5 * run * run);
        streak(c, x, y, x - size * .4, y + size * .1 * (1 - 2 * run), size * .07 * std::sin(pi * run) * (1 - crash),
            hot(colour, .2));
    }
    cairo_save(c);
    // Clips at the ground before the context is moved, because the outlines dip .1 below it and
    // would otherwise show their lower rim.
    cairo_rectangle(c, -size * 6, -size * 6, size * 12, size * 6);
    cairo_clip(c);
    cairo_translate(c, roll, 0);
    cairo_scale(c, size * (1 + .35 * fall), size * std::max(.002, up * (1 - fall)));
    // a mound rears up to a wave, and the wave breaks
    static const Outline mound{{-2.3, .1, true}, {-1.6, -.1}, {-1, -.35}, {-.4, -.75}, {.1, -1}, {.5, -.98}, {.8, -.8},
        {.95, -.6, true}, {1, -.5}, {1.05, -.42}, {1.1, -.34}, {1.15, -.25}, {1.25, -.1}, {1.4, .1, true}};
    // Same 14 roles as in the mound, with the lip at index 7. Only x and y are blended and the
    // sharp flags stay the mound's, so a new pose must keep its sharp points at the same indices.
    static const Outline reared{{-2.3, .1, true}, {-1.5, -.22}, {-.85, -.66}, {-.3, -1.22}, {.3, -1.6}, {.88, -1.54},
        {1.26, -1.16}, {1.24, -.74, true}, {1, -1.02}, {.68, -1.06}, {.44, -.8}, {.46, -.4}, {.78, -.1}, {1.3, .1, true}};
    static const Outline broken{{-2.3, .1, true}, {-1.5, -.2}, {-.8, -.58}, {-.2, -1.08}, {.4, -1.4}, {1.1, -1.34}, {1.66, -.86},
        {1.78, -.05, true}, {1.46, -.7}, {1.04, -.92}, {.7, -.76}, {.6, -.38}, {.8, -.1}, {1.2, .1, true}};
    const double over = span(age, .45, .74);
    Outline wave = mound;
    for (size_t i = 0; i < wave.size(); ++i) {
        // rear is done at age .4, before over starts at .45, so at most two poses mix at a time.
        wave[i].x = std::lerp(std::lerp(mound[i].x, reared[i].x, rear), broken[i].x, over);
        wave[i].y = std::lerp(std::lerp(mound[i].y, reared[i].y, rear), broken[i].y, over);
    }
    Pen pen(c);
    pen.flat(wave, hot(colour, .55), .055 * (1 - fall));
    pen.clip(wave);
    for (int i = -2; i < 6; ++i) { // sheets of sand run up and over
        // The offset wraps at 2, not 1, because the tints alternate: sheet 0 just before the wrap
        // and sheet 2 just after it both stand at .26 with the same tint.
        const double in = (i + std::fmod(age * 8, 2)) * .13;
        // The first 8 points are the back up to the lip; each copy is drawn in towards (1.25, .1),
        // and the clip keeps it inside the wave.
        Outline sheet(wave.begin(), wave.begin() + 8);
        for (Knot& point : sheet) point.x += (1.25 - point.x) * in, point.y += (.1 - point.y) * in;
        sheet.push_back({1.3, .2, true});
        fill(c, sheet, blend(hot(colour, i % 2 ? .4 : .05), shade, unit(in * 1.3)));
    }
    pen.end();
    cairo_restore(c);
}
}

// An entry that leaves out a member, as dune does with course, gets that member's default.
std::vector<Scene> weather()
{
    return {
        {"whirlwind", whirlwind,
            {.size = 34,
                .box = {-.9, -3.2, 1.8, 3.2},
                .strikes = {.14, .8},
                .course = Staging::Loops,
                .alpha = .8,
                .flies = true,
                .hovers = true}},
        {"thundercloud", thundercloud,
            {.size = 36, .box = {-1.2, -2.4, 2.4, 2.4}, .strikes = {.34, .8}, .course = Staging::Loops}},
        {"blizzard", blizzard,
            {.size = 36,
                .box = {-1.3, -2, 2.8, 2},
                .strikes = {.15, .75},
                .course = Staging::Lasts,
                .way = 1.5,
                .alpha = .75,
                .flies = true,
                .hovers = true}},
        {"dune", dune, {.size = 42, .box = {-1.1, -1.4, 2.6, 1.4}, .strikes = {.3, .8}, .way = 1.5, .flies = true}},
    };
}
}
