/*
 * Draws the motes of the themes and holds the table that describes each theme. A mote is painted
 * around (0, 0) and heads to the right; callers place, turn and size the context beforehand.
 * Layered motes begin with the deep, wide shape and put lighter, smaller ones on top, so their
 * order makes the rims. The table's rows point at these functions, and Theme::named finds a row by
 * its name.
 */
#include "studio/drawings/powers/Theme.h"
#include "platform/core/Nearest.h"
#include "studio/drawings/scenes/Sparkle.h"
#include "studio/drawings/scenes/Water.h"

namespace drawings {
namespace {

/// With a deep rim and a hot core.
void glowing(cairo_t* c, const Outline& shape, Colour colour)
{
    water(c, shape, colour);
    fill(c, grown(shape, .6), hot(colour, .8));
}

// The tail stays at y 0 while the seed moves the head up or down, so sparks differ but keep their
// direction.
void spark(cairo_t* c, Colour colour, int seed) { bolt(c, -1.3, 0, 1.5, .5 * scatter(seed) - .25, .3, colour, 1, seed, 1); }

void tongue(cairo_t* c, Colour colour, int seed)
{
    const double bend = seed % 2 ? .14 : -.14;
    // All layers start at x -.8 and shrink with k: at 1 the tongue is 2.1 long with a width of
    // .95, at .4 it is .84 with .26. Naming Layer in the first entry gives the whole list its
    // type.
    for (const auto& [k, tint] : {Layer{1.12, deep(colour)}, {1, colour}, {.7, blend(colour, gold, .6)}, {.4, cream}})
        fill(c, lock(-.8, 0, -.8 + 2.1 * k, 0, k * k * .5 + k * .45, bend), tint);
}

void crystal(cairo_t* c, Colour colour, int)
{
    water(c, {{-1, 0, true}, {.3, -.36, true}, {1.3, 0, true}, {.3, .36, true}}, colour);
    // Lights the upper half alone, which gives the flat outline an edge along its middle.
    fill(c, {{-1, 0, true}, {.3, -.36, true}, {1.3, 0, true}}, hot(colour, .55));
    fill(c, {{.3, -.36, true}, {1.3, 0, true}, {.4, 0, true}}, white);
}

void crest(cairo_t* c, Colour colour, int)
{
    water(c, {{-1.3, .4, true}, {-.5, -.1}, {.1, -.7}, {.8, -.5, true}, {.3, -.2}, {.5, .2}, {1.1, .4, true}, {0, .55}}, colour);
    fill(c, lock(.05, -.3, -.8, .3, .2, -.1), hot(colour, .6));
    foam(c, {{-.1, -.6, .17}, {.25, -.72, .22}, {.6, -.6, .2}, {.86, -.36, .14}}, colour);
}

void hoop(cairo_t* c, Colour colour, int)
{
    const Local narrow(c, {.wide = .42});
    // Three strokes along one circle: widths of .4, .26 and .1 leave rims of .07 and .08 on either
    // side. The path is made anew each time because cairo_stroke clears it.
    for (const auto& [width, tint] : {Layer{.4, deep(colour)}, {.26, colour}, {.1, white}}) {
        path(c, circle(0, 0, .95));
        cairo_set_source_rgb(c, tint.red, tint.green, tint.blue);
        cairo_set_line_width(c, width);
        cairo_stroke(c);
    }
}

void crescent(cairo_t* c, Colour colour, int seed)
{
    const Local tilted(c, {.turn = .7 * (scatter(seed) - .5)});
    water(c, {{-.5, -1.1, true}, {.3, -.6}, {.55, 0}, {.3, .6}, {-.5, 1.1, true}, {.06, 0}}, colour);
    fill(c, {{-.2, -.92, true}, {.5, 0}, {-.2, .92, true}, {.28, 0}}, white);
}

void wisp(cairo_t* c, Colour colour, int seed)
{
    // The tail's tip swings against the body: an odd seed puts it at y -.3 and moves the body down
    // by .15, an even one does the reverse. Changing seeds make it wriggle.
    const double wag = seed % 2 ? .3 : -.3;
    water(
        c, {{.85, 0}, {.3, -.56}, {-.5, -.3 + wag * .5}, {-1.5, -wag, true}, {-.6, .22 + wag * .5}, {.3, .54}}, hot(colour, .55));
    Pen pen(c);
    for (const double x : {.2, .56}) pen.dot(x, -.12, .15, deep(colour), .65);
    pen.dot(.4, .24, .12, deep(colour));
}

void billow(cairo_t* c, Colour colour, int seed)
{
    const Local rolled(c, {.turn = scatter(seed) * 2 * pi});
    // Finishes all four discs of a layer before the next layer, or the deep rim of one disc would
    // cut across its neighbours.
    for (const auto& [k, tint] : {Layer{1.14, deep(colour)}, {1, tone(colour, -.2)}, {.8, hot(colour, .3)}})
        for (int i = 0; i < 4; ++i) disc(c, polar(.4, i * pi / 2).x, polar(.4, i * pi / 2).y, .5 * k, tint);
    Pen(c).line({{0, 0}, {.14, -.16}, {-.1, -.3}, {-.34, 0}, {0, .36}, {.4, .16}}, .08, tone(colour, -.5));
}

void sand(cairo_t* c, Colour colour, int seed)
{
    water(c, lock(.9, .1, -1.4, 0, .42, .22), colour);
    // The x uses the seed and the y the seed + 1; with the same scatter for both, the grains would
    // lie on one line.
    for (int i = 0; i < 5; ++i)
        water(c, star(2 * scatter(i, seed) - 1, 1.4 * scatter(i, seed + 1) - .7, .12, 2, .8, i), hot(colour, .6));
}

void rock(cairo_t* c, Colour colour, int seed)
{
    Outline corners;
    // Corners stand 60 degrees apart. The seed changes their radii and, taken as radians, also
    // turns the stone.
    for (int i = 0; i < 6; ++i) corners.push_back(polar(.6 + .3 * scatter(i, seed), i * pi / 3 + seed, true));
    Pen(c).shape(corners, blend(colour, wood, .45), .07, {.26, -.26});
}

void orb(cairo_t* c, Colour colour, int)
{
    glowing(c, circle(0, 0, .8), colour);
    disc(c, .28, -.3, .2, white);
}

void gleam(cairo_t* c, Colour colour, int) { twinkle(c, 0, 0, .9, colour); }

void column(cairo_t* c, Colour colour, int)
{
    glowing(c, slab(-.17, -.9, .17, .9), colour);
    // The caps follow the shaft, so that they cover its ends at -.9 and .9.
    for (const double y : {-.95, .95}) glowing(c, slab(-.36, y - .1, .36, y + .1), colour);
}

void dart(cairo_t* c, Colour colour, int)
{
    glowing(c, {{1.5, 0, true}, {.7, -.3, true}, {.8, -.1, true}, {-1.9, 0, true}, {.8, .1, true}, {.7, .3, true}}, colour);
}

void bang(cairo_t* c, Colour colour, int seed)
{
    glowing(c, star(0, 0, 1.05, 7, .5, seed), seed % 2 ? colour : blend(colour, gold, .7));
}

// Values follow the order of the members in Theme. A row that stops early takes the defaults:
// "ball" has spread 0, fan 0 and no sheath. The flying and rising names have to match names in the
// lists of powers.
constexpr Theme themes[]{
    {"ball", "ball", "blast", orb, .3, .55, 1},
    {"beam", "ball", "pillar", gleam, 1, .4, .55, 1.2},
    {"burst", "ball", "blast", bang, .4, .8, .95, .35},
    {"dust", "smoke", "cloud", sand, .3, 1.5, 1, .7, .1},
    {"fire", "fire", "blaze", tongue, .6, 1.2, 1.05, .6, .55, true},
    {"ghost", "ball", "pillar", wisp, .4, .7, .9, .65, .1},
    {"ice", "ice", "spikes", crystal, .4, 1.3, .85, .6, .8, true},
    {"lightning", "lightning", "storm", spark, .4, .8, 1.3, .7, .35, true},
    {"lines", "wave", "burst", dart, .2, 1.3, .9, .9},
    {"pillar", "ball", "pillar", column, .6, .6, 1.15},
    {"ring", "ring", "blast", hoop, .4, .7, 1.25},
    {"slash", "wave", "slash", crescent, .2, .8, 1.15},
    {"smoke", "smoke", "cloud", billow, .2, 1.1, .85, .4},
    {"stone", "stone", "rocks", rock, .45, 1.1, .7, .7},
    {"wave", "wave", "blast", crest, .55, .9, 1, .45},
};
}

const Theme& Theme::named(std::string_view name)
{
    // Compares text, since the name sought is a string_view, and upper and lower case differ. The
    // table lives as long as the program, so the reference returned stays valid.
    const Theme* const found = std::ranges::find(themes, name, &Theme::name);
    if (found != std::end(themes)) return *found;
    std::vector<std::string> names;
    for (const Theme& known : themes) names.push_back(known.name);
    // Must not return, because nothing is left to hand back after it.
    refuseName("theme", name, names);
}
}
