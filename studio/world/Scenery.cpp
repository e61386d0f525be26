/*
 * Paints scenery straight onto a cairo context, back to front, so the order of calls within a
 * function decides what covers what. Shapes are mostly given as shares of a thing's size through a
 * small local at(), and shading comes from tone() on one base colour. Variety comes from
 * scatter(), fed with an index and a seed, not from state kept here. Things that move take a phase
 * and use it only inside sines and cosines of a full turn, so phase 1 joins up with phase 0. Where
 * a function clips or transforms, it saves the context before and restores it after.
 */
#include "studio/world/Scenery.h"
#include <cmath>

void sun(cairo_t* c, double x, double y, double radius, Colour colour, double glow)
{
    // The glow goes first, so that the disc stays crisp on top. It reaches radius * glow: 104 for
    // a radius of 40 at the default 2.6.
    light(c, x, y, radius * glow, colour, .7);
    disc(c, x, y, radius, colour);
}

void stars(cairo_t* c, int count, double alpha)
{
    // The powers bend an even spread: a scatter of .5 lands at y 144 instead of 190, so stars
    // crowd towards the top, and gives a radius of .66, so large ones are rare. They spread over
    // 800 across, whatever the width of the stage.
    for (int i = 0; i < count; ++i)
        disc(c, scatter(i, 1) * 800, std::pow(scatter(i, 2), 1.4) * 380, .5 + 1.3 * std::pow(scatter(i, 3), 3), {1, 1, .92},
            alpha * scatter(i, 4));
}

void cloud(cairo_t* c, double x, double y, double width, Colour colour, int seed)
{
    cairo_save(c);
    // The discs below reach under y; clipping them there gives the bank its flat bottom.
    cairo_rectangle(c, x - width, y - width, 2 * width, width);
    cairo_clip(c);
    // The shaded discs come first. The lit ones then cover them a little higher and to the left,
    // 6.6 and 2 at width 300, which leaves a dark rim below.
    for (const bool lit : {false, true})
        for (int i = 0; i < 9; ++i) {
            // out runs from -1 to 1, and the radius shrinks with its square: at width 300 from
            // 49.5 in the middle to 15 at the ends, before scatter varies it.
            const double out = (i - 4) / 4.0, radius = width * (.165 - .115 * out * out) * (.78 + .4 * scatter(i, seed)),
                         lift = lit ? -.022 * width : 0;
            disc(c, x + out * width * .44 + lift * .3, y - radius * .25 + lift, radius, lit ? colour : tone(colour, -.16));
        }
    cairo_restore(c);
}

void ridge(cairo_t* c, double width, const Ridge& form, Colour colour)
{
    Outline top;
    int i = 0;
    // Starts a step before the left edge and runs on past the right one, so the outline's ends
    // stay out of view. Odd knots take their full height and even ones .55 of it, which makes
    // peaks and dips take turns: with height 100 and a scatter of .6 that is 70 or 38.5. The step
    // must be above 0, or the loop would not end.
    for (double x = -form.step; x < width + 2 * form.step; x += form.step, ++i)
        top.push_back({x, form.y - form.height * (.25 + .75 * scatter(i, form.seed)) * (i % 2 ? 1 : .55), form.jagged});
    // Two corners at y 660 close the shape below the screen, further out than the first and last
    // knots.
    Outline all{{-2 * form.step, 660, true}};
    all.insert(all.end(), top.begin(), top.end());
    all.push_back({width + 2 * form.step, 660, true});
    fill(c, all, colour);
    if (!form.lit) return;
    // The first and last knots are left out, since a flank needs a neighbour on both sides.
    for (size_t k = 1; k + 1 < top.size(); ++k) {
        const Knot &left = top[k - 1], &peak = top[k], &right = top[k + 1];
        // y grows downwards, so a knot with a greater y than a neighbour is no peak.
        if (peak.y > left.y || peak.y > right.y) continue;
        // A point on the line from the crest to a neighbour: share 0 is the crest, 1 the
        // neighbour.
        const auto down = [&](const Knot& side, double share) {
            return Point{peak.x + (side.x - peak.x) * share, peak.y + (side.y - peak.y) * share};
        };
        // A point within the mountain: across counts in halves of the span between the neighbours,
        // share goes down towards their mean height. With the crest at (60, 20) and neighbours at
        // (0, 60) and (120, 60), inside(.2, .46) is (72, 38.4), below the flank.
        const auto inside = [&](double across, double share) {
            return Point{peak.x + (right.x - left.x) * across * .5, peak.y + ((left.y + right.y) / 2 - peak.y) * share};
        };
        const Point crest{peak.x, peak.y};
        polygon(c,
            {crest, down(right, .62), inside(.2, .46), inside(.1, .66), inside(-.06, .36), inside(-.16, .5), down(left, .4)},
            *form.lit);
        // Covers the left part of the patch just painted with a mix of light and hill colour, so
        // the ridge line parts a sunny from a shaded flank. It repeats the patch's last points, so
        // change both together.
        polygon(c, {crest, inside(.02, .3), inside(-.06, .36), inside(-.16, .5), down(left, .4)}, blend(*form.lit, colour, .45));
    }
}

void haze(cairo_t* c, double width, double y, double height, Colour colour, double alpha)
{
    // Two fades meet at y with the same alpha, hence no seam. A height of 100 gives 100 of mist
    // above y and 60 below.
    fade(c, {0, y - height, width, height}, {{colour, 0}, {colour, alpha}});
    fade(c, {0, y, width, height * .6}, {{colour, alpha}, {colour, 0}});
}

// ---- plants

void tree(cairo_t* c, double x, double y, double height, Colour leaf, Colour trunk, int seed)
{
    const auto at = [&](double across, double up) { return Point{x + across * height, y - up * height}; };
    // The trunk's forks end at .7 of the height, where the crown, painted later, covers them.
    polygon(c, {at(-.05, 0), at(-.03, .5), at(-.16, .66), at(0, .55), at(.14, .7), at(.03, .48), at(.06, 0)}, trunk);
    struct Layer {
        double lift, shade;
    };
    // Three layers of leaves, dark to light, shrink from 1 to .8 to .6 and move up and to the
    // right, so the darker ones keep showing at the lower left.
    double shrink = 1;
    for (const auto& [lift, shade] : {Layer{0, -.35}, {.03, 0}, {.07, .25}}) {
        for (int i = 0; i < 10; ++i) {
            // Nine discs form a ring and the tenth, larger one fills its middle.
            const double radius = height * (.1 + .09 * scatter(i, seed) + .07 * (i == 9)) * shrink,
                         out = i < 9 ? .25 * (1.25 * shrink - .25) : 0;
            // Steps of 2.4 radians, close to the golden angle, spread the nine discs round without
            // lining them up.
            const Point middle = at(std::cos(i * 2.4) * out + lift * .6, .78 - std::sin(i * 2.4) * out * .56 + lift);
            disc(c, middle.x, middle.y, radius, tone(leaf, shade));
        }
        shrink -= .2;
    }
}

void pine(cairo_t* c, double x, double y, double height, Colour colour, std::optional<Colour> snow)
{
    for (int i = 0; i < 4; ++i) {
        // Tiers start at .12, .34, .56 and .78 of the height and rise .34 each, so a tier covers
        // the tip of the one below, and the treetop stands at 1.12 times the height.
        const double foot = y - height * (.12 + .22 * i), half = height * (.25 - .05 * i);
        const auto at = [&](double across, double up) { return Point{x + across * half, foot - up * height}; };
        polygon(c, {at(-1, 0), at(-.3, .14), at(0, .34), at(.3, .14), at(1, 0), at(0, -.04)}, tone(colour, i % 2 ? -.25 : 0));
        if (snow) polygon(c, {at(-.55, .06), at(0, .34), at(.55, .06), at(.2, .1), at(0, .05), at(-.25, .11)}, *snow);
    }
}

void grass(cairo_t* c, double width, double y, double height, Colour colour, int count, int seed)
{
    for (int i = 0; i < count; ++i) {
        // A blade's tip shifts by half its length times (scatter - .3), so blades lean to the
        // right more often than to the left.
        const double x = scatter(i, seed) * width, blade = height * (.5 + .9 * scatter(i, seed + 1));
        fill(c, lock(x, y, x + blade * .5 * (scatter(i, 3) - .3), y - blade, blade * .22, .08),
            tone(colour, (scatter(i, 5) - .6) * .7));
    }
}

// ---- buildings

void roof(cairo_t* c, double x, double y, double width, double height, Colour colour)
{
    // Gives the roof's outline at a size and a lift, so one form serves twice. The eaves reach .62
    // of the width to either side: a width of 100 makes a roof 124 across.
    const auto sweep = [&](double size, double lift) {
        const auto at = [&](double across, double up, bool sharp = false) {
            return Knot{x + across * width, y - up * height - lift, sharp};
        };
        return Outline{at(-.62 * size, .12, true), at(-.3 * size, .3), at(-.13, 1, true), at(.13, 1, true), at(.3 * size, .3),
            at(.62 * size, .12, true), at(.5 * size, 0, true), at(-.5 * size, 0, true)};
    };
    fill(c, sweep(1, 0), tone(colour, -.45));
    // Slightly smaller and raised by a tenth of the height, so the dark shape beneath shows as the
    // edge of the eaves.
    fill(c, sweep(.96, height * .1), colour);
    cairo_save(c);
    path(c, sweep(.96, height * .1));
    cairo_clip(c);                                          // straight rows would leave the swept sides
    cairo_set_line_width(c, 1.5);
    // Eleven rows of tiles fan out from the ridge: at width 100 the outermost goes from 11 to 44
    // beside the middle.
    for (int i = -5; i <= 5; ++i) {
        const Colour row = tone(colour, -.5);
        cairo_move_to(c, x + i * width * .022, y - height * 1.05);
        cairo_line_to(c, x + i * width * .088, y - height * .14);
        cairo_set_source_rgba(c, row.red, row.green, row.blue, .5);
        cairo_stroke(c);
    }
    cairo_restore(c);
}

void house(cairo_t* c, double x, double y, const House& form)
{
    // Built from the ground up, since the next floor has to stand in front of the roof below it
    // and leave just the eaves in sight.
    for (int floor = 0; floor < form.floors; ++floor) {
        // Floors narrow by a fifth of the ground floor's width each, so a sixth would have no
        // width left. The height counts walls alone; with one floor of 100 the roof ends near 143.
        const double narrow = 1 - floor * .2, high = form.height / form.floors, foot = y - floor * high,
                     half = form.width * .42 * narrow;
        box(c, {x - half, foot - high, 2 * half, high}, tone(form.wall, -.1 * floor));
        box(c, {x - half, foot - high, form.width * .2 * narrow, high}, tone(form.wall, -.35));
        for (int i = -2; i <= 2; ++i) {
            const double middle = x + i * form.width * .15 * narrow;
            // Without a lamp colour all windows stay dark. Steps of 7 keep the five windows of one
            // floor from sharing scatter values with the next.
            const bool lit = form.lamp && scatter(i + floor * 7, form.seed) > .35;
            box(c, {middle - form.width * .045, foot - high * .62, form.width * .09, high * .42},
                lit ? *form.lamp : tone(form.wall, -.7));
            box(c, {middle - 1, foot - high * .62, 2, high * .42}, tone(form.wall, -.6));
        }
        roof(c, x, foot - high * .97, form.width * 1.12 * narrow, high * .42, form.roof);
    }
}

void post(cairo_t* c, double x, double top, double width, double foot, Colour colour)
{
    // The two strips go over the full box: dark on the left 35%, light on the right 20%. Barrel
    // and crate are dark on the left as well.
    box(c, {x, top, width, foot - top}, colour);
    box(c, {x, top, width * .35, foot - top}, tone(colour, -.4));
    box(c, {x + width * .8, top, width * .2, foot - top}, tone(colour, .35));
}

// ---- things

void barrel(cairo_t* c, double x, double y, double height, Colour colour)
{
    // Fills from a given left edge to a fixed right one. The second call starts further right and
    // covers the rest of the first, which stays visible as the shaded side.
    const auto side = [&](double left, double bulge, Colour tint) {
        const auto at = [&](double across, double up, bool sharp = false) {
            return Knot{x + across * height, y - up * height, sharp};
        };
        fill(c, {at(left, 0, true), at(left - bulge, .5), at(left, 1, true), at(.32, 1, true), at(.4, .5), at(.32, 0, true)},
            tint);
    };
    side(-.32, .08, tone(colour, -.35));
    side(-.1, .02, colour);
    for (const double up : {.2, .76}) box(c, {x - height * .38, y - height * up, height * .76, height * .07}, tone(colour, -.8));
}

void crate(cairo_t* c, double x, double y, double size, Colour colour)
{
    const double left = x - size * .55, top = y - size;
    box(c, {left, top, size * 1.1, size}, colour);
    box(c, {left, top, size * .3, size}, tone(colour, -.35));
    for (const double up : {1.0, .54, .1}) box(c, {left, y - size * up, size * 1.1, size * .08}, tone(colour, -.6));
    // Painted after the slats, as a bright edge on the top one: at size 50 it covers 2.5 of that
    // slat's 4.
    box(c, {left, top, size * 1.1, size * .05}, tone(colour, .5));
}

void lantern(cairo_t* c, double x, double y, double radius, Colour colour, double string)
{
    const Colour dark{.2, .12, .14};
    box(c, {x - .8, y, 1.6, string}, dark);
    // The string ends where the round body begins: with string 8 and radius 10 the middle hangs 18
    // below y. The glow reaches 4.2 radii from there, so a picture of a lantern needs far more
    // room than its body.
    const double middle = y + string + radius;
    light(c, x, middle, radius * 4.2, colour, .5);
    struct Layer {
        double width, shade;
    };
    // Three discs of equal height and lessening width lie on one another, and their edges look
    // like the ribs of a paper lantern. Scaling happens about the middle, hence the translation
    // first.
    for (const auto& [width, shade] : {Layer{1, -.3}, {.74, 0}, {.4, .8}}) {
        cairo_save(c);
        cairo_translate(c, x, middle);
        cairo_scale(c, width, .86);
        disc(c, 0, 0, radius, tone(colour, shade));
        cairo_restore(c);
    }
    for (const double edge : {-.98, .78}) box(c, {x - radius * .4, middle + radius * edge, radius * .8, radius * .2}, dark);
}

void bell(cairo_t* c, double x, double y, double height, Colour colour)
{
    // down is measured from y, so here y is the top and the clapper ends at 1.1 heights below it.
    const auto at = [&](double across, double down, bool sharp = false) {
        return Knot{x + across * height, y + down * height, sharp};
    };
    box(c, {x - height * .06, y + height * .9, height * .12, height * .2}, tone(colour, -.9));
    fill(c,
        {at(-.2, .04, true), at(-.3, .58), at(-.48, .9, true), at(.48, .9, true), at(.3, .58), at(.2, .04, true), at(0, -.04)},
        tone(colour, -.5));
    // Shares its right edge with the dark body beneath but starts near the middle, so the left
    // stays in shadow.
    fill(c, {at(-.05, .0, true), at(-.1, .58), at(-.15, .9, true), at(.48, .9, true), at(.3, .58), at(.2, .04, true)}, colour);
    fill(c, {at(.08, .06, true), at(.14, .55), at(.22, .88, true), at(.33, .88, true), at(.22, .55), at(.15, .06, true)},
        tone(colour, .6));
    box(c, {x - height * .43, y + height * .74, height * .86, height * .06}, tone(colour, -.7));
}

void banner(cairo_t* c, double x, double y, double width, double height, Colour colour, double phase, std::optional<Colour> sign)
{
    constexpr int rows = 10;
    const auto edge = [&](int row, double side) {                     // waves run down the cloth and grow towards its end
        const double down = double(row) / rows;
        return Point{x + side * width / 2 + std::sin(2 * M_PI * (phase - down * .9)) * width * .12 * down, y + height * down};
    };
    for (int row = 0; row < rows; ++row) {
        // The cosine of the same angle that moves the edges gives the slope of the wave, so light
        // and shade travel with the folds. tone() gets from -.36 to .2.
        const double slope = std::cos(2 * M_PI * (phase - row * .9 / rows));
        const Point left = edge(row, -1), right = edge(row, 1), nextLeft = edge(row + 1, -1), nextRight = edge(row + 1, 1);
        // The strips reach .3 into the next one, to hide the seams between them.
        polygon(
            c, {left, right, {nextRight.x, nextRight.y + .3}, {nextLeft.x, nextLeft.y + .3}}, tone(colour, slope * .28 - .08));
    }
    const Point left = edge(rows, -1), right = edge(rows, 1), middle{(left.x + right.x) / 2, left.y + width * .34};
    polygon(c, {left, right, middle}, tone(colour, -.2));
    if (sign) {
        // Taken from the cloth's own middle, four tenths down, so the sign sways with it. A
        // smaller disc in the cloth's colour turns it into a ring.
        const Point at = edge(rows / 2 - 1, 0);
        disc(c, at.x, at.y, width * .26, *sign);
        disc(c, at.x, at.y, width * .13, colour);
    }
    box(c, {x - width * .62, y - 2, width * 1.24, 2.6}, tone(colour, -.9));
}

void bird(cairo_t* c, double x, double y, double size, Colour colour, double phase)
{
    // At phase .25 the wing tips stand .6 of the size above the middle, at .75 they hang .4 below;
    // a film's frame must leave room for both.
    const double lift = std::sin(2 * M_PI * phase) * size * .5;
    fill(c, {{x - size * .4, y, true}, {x, y - size * .08}, {x + size * .45, y - size * .02, true}, {x, y + size * .1}}, colour);
    for (const double side : {-1.0, 1.0})
        fill(c, lock(x + side * size * .02, y, x + side * size * .34 - size * .25, y - lift - size * .1, size * .24, side * .12),
            tone(colour, side < 0 ? -.3 : .1));
}

// ---- people who watch

void watcher(cairo_t* c, double x, double y, int look, double shade, double phase)
{
    static const Colour coats[]{rgb("#b8503c"), rgb("#3f7a90"), rgb("#c89040"), rgb("#6a5a9a"),
                                rgb("#5a8a5c"), rgb("#a85a7a"), rgb("#d8ccb4"), rgb("#4a5468")};
    static const Colour skins[]{rgb("#e8bc94"), rgb("#c08a60"), rgb("#8a5a40"), rgb("#f0cca8")};
    static const Colour hairs[]{rgb("#2c2430"), rgb("#5a3a2c"), rgb("#8a8490"), rgb("#b87838")};
    const auto of = [&](Colour colour) { return tone(colour, shade); };
    // look alone decides the clothes and must not be negative, as it indexes the tables. Coat and
    // legs never match: look 0 takes coat 0 and legs 3, and 5 * look + 3 always differs from look
    // by an odd number.
    const Colour coat = of(coats[look % 8]), legs = of(coats[(look * 5 + 3) % 8]), skin = of(skins[look * 3 % 4]),
                 hair = of(hairs[look * 7 % 4]);
    const Colour dark = of(rgb("#3a2a38"));
    const bool cheers = look % 3 == 0;
    // The scatter shifts the beat by look, so people beside each other do not move as one.
    const double size = .8 + .14 * scatter(look, 4), beat = std::sin(2 * M_PI * (phase + scatter(look, 5)));
    // A cheering one hops up to 4 and stays on the ground for half of the turn, as max cuts off
    // the lower half of the wave. The others only breathe, by .5 up and down.
    const double hop = cheers ? std::max(0.0, beat) * 4 : 0, breath = cheers ? 0 : beat * .5;
    cairo_save(c);
    cairo_translate(c, x, y - hop);
    // All that follows is drawn facing right with the feet at (0, 0); a negative scale mirrors
    // even looks to face left.
    cairo_scale(c, size * (look % 2 ? 1 : -1), size);
    for (const double side : {-1.0, 1.0}) {
        fill(c,
            {{side * 3.4 - 2.8, -18, true}, {side * 3.6 - 2.6, -2, true}, {side * 3.6 + 3.4, 0, true},
                {side * 3.4 + 2.8, -18, true}},
            tone(legs, side < 0 ? -.45 : -.15));
        box(c, {side * 3.6 - 2.8, -2.6, 6.4, 2.6}, dark);
    }
    // Shoulders, arms and head hang on this height, so breathing lifts them while the feet stay
    // put.
    const double top = -37 - breath;
    fill(c,
        {{-7.4, -13, true}, {-7.4, -26}, {-7, top + 2}, {-3, top - 1}, {3, top - 1}, {7, top + 2}, {7.4, -26}, {7.4, -13, true}},
        coat);
    fill(c, {{-7.4, -13, true}, {-7.4, -26}, {-7, top + 2}, {-3, top - 1}, {-3.4, -26}, {-2.6, -13, true}}, tone(coat, -.4));
    fill(c, {{-2.4, top - 1, true}, {0, top + 7, true}, {2.8, top - 1, true}}, tone(coat, .5));
    box(c, {-7.4, -22, 14.8, 2.4}, tone(legs, -.2));
    for (const double side : {-1.0, 1.0}) {
        const Colour sleeve = tone(coat, side < 0 ? -.45 : .12);
        // Cheering hands go above the head, 15 to 17 over the shoulders at the top of a hop;
        // otherwise they rest near the belt.
        const double handX = side * (cheers ? 11 : 4.4), handY = cheers ? top - 15 - 2 * beat : -25 - breath;
        fill(c, lock(side * 6, top + 4, handX, handY, 6.4, side * (cheers ? .12 : -.34)), sleeve);
        disc(c, handX, handY, 2.3, skin);
    }
    const double head = top - 6.6;
    disc(c, 0, head, 5.9, skin);
    // Both eyes sit right of the middle, which turns the face to the side.
    for (const double eye : {.4, 3.8}) disc(c, eye, head, .75, dark);
    if (cheers) disc(c, 2.2, head + 3, 1.3, dark);
    fill(c,
        {{-6.2, head + 2, true}, {-6.6, head - 4}, {-1, head - 7.4}, {5.6, head - 5}, {5.8, head - 1, true}, {2, head - 3.2},
            {-2.6, head - 2.4}, {-3.6, head + 2, true}},
        hair);
    if (look % 4 == 1) polygon(c, {{-11, head - 3}, {0, head - 11}, {11, head - 3}}, of(rgb("#c8a870")));
    cairo_restore(c);
}

void heads(cairo_t* c, double from, double to, double y, Colour colour, int seed)
{
    int i = 0;
    // Gaps go from 13 up with the scatter, narrower than most shoulders, so the crowd closes up.
    // The bodies run down to y 640, below the screen.
    for (double x = from + 8; x < to - 6; x += 13 + 9 * scatter(i, seed), ++i) {
        const double size = .8 + .45 * scatter(i, seed + 1), top = y - 17 * size;
        const Colour own = tone(colour, (scatter(i, seed + 2) - .5) * .3);
        fill(c,
            {{x - 11 * size, 640, true}, {x - 11 * size, y + 4}, {x - 5 * size, y - 4 * size}, {x + 5 * size, y - 4 * size},
                {x + 11 * size, y + 4}, {x + 11 * size, 640, true}},
            own);
        disc(c, x, top + 6 * size, 6.4 * size, own);
        // Hat and bun go by index: 1, 6, 11 wear a hat, 3, 8, 13 a bun. They take the body's own
        // tone and thus read as one silhouette.
        if (i % 5 == 1) polygon(c, {{x - 13 * size, top + 5 * size}, {x, top - 5 * size}, {x + 13 * size, top + 5 * size}}, own);
        if (i % 5 == 3) disc(c, x, top - 1.5 * size, 3 * size, own);
    }
}

// ---- the ground

void ground(cairo_t* c, double width, double y, Colour colour, int columns, Floor kind, Colour edge)
{
    // The floor goes 12 past the screen's lower edge: from y 480 it is 132 deep.
    const double deep = 600 - y + 12;
    fade(c, {0, y, width, deep}, {{tone(colour, .22)}, {colour}, {tone(colour, -.3)}});
    // Rows grow from .09 to .36 of the depth towards the viewer, which makes the floor look flat
    // and receding.
    static constexpr double rows[]{0, .09, .22, .4, .64, 1};
    // Columns spread from the middle, by .84 at the far edge and 1.34 at the near one. At width
    // 1200 with 12 columns, the last line runs from x 1104 to 1404.
    const auto at = [&](double column, double row) {
        return Point{width / 2 + (column - columns / 2.0) * width / columns * (.84 + .5 * row), y + deep * row};
    };
    const Colour gap = tone(colour, -.6);
    cairo_set_source_rgba(c, gap.red, gap.green, gap.blue, .34);
    for (int row = 0; row < 5; ++row) {
        const double shift = kind == Floor::Planks && row % 2 ? .5 : 0, near = rows[row + 1], far = rows[row];
        // A quarter more columns on both sides fill the corners that the narrower far edge would
        // leave bare.
        for (int i = -columns / 4; i < columns + columns / 4; ++i) {
            const Point a = at(i + shift, far), b = at(i + shift, near);
            if (scatter(i * 7 + row, columns) > .62)
                polygon(c, {a, at(i + 1 + shift, far), at(i + 1 + shift, near), b}, tone(colour, i % 2 ? .3 : -.35), .2);
            // With Lines, every second line ends after the first row. The tint comes before this,
            // so it still falls on any column.
            if (kind == Floor::Lines && row > 0 && i % 2) continue;
            cairo_move_to(c, a.x, a.y);
            cairo_line_to(c, b.x, b.y);
            cairo_set_line_width(c, .7 + .5 * far);
            cairo_set_source_rgba(c, gap.red, gap.green, gap.blue, .34);
            cairo_stroke(c);
        }
        box(c, {0, y + deep * far, width, .8 + far * .7}, gap, .34);
    }
    // Painted last, to cover the far ends of the lines with a lit edge and a shadow under it.
    box(c, {0, y - 3, width, 4}, edge);
    box(c, {0, y + 1, width, 2}, tone(edge, -.7));
}
