/*
 * Draws short stage-like animations, each computed from age and seed alone, so a frame can be
 * drawn without the ones before it. A scene first cuts age into overlapping spans for entrance,
 * action and exit, then turns them into positions, scales and opacities. Glows and bursts mostly
 * go down first and the solid shapes over them. Where detail has to stay inside a shape, the shape
 * is set as a clip, and pen.end() must close it before anything that may reach outside. The table
 * at the end pairs each drawing function with its staging.
 */
#include "studio/drawings/scenes/Scene.h"
#include "studio/drawings/scenes/Sparkle.h"

namespace drawings {
namespace {

/// Torn bits that fly apart, tumble, fall and shrink away.
void scraps(Pen& pen, double size, Colour colour, double t, int seed, int count = 10)
{
    // Besides skipping empty frames, this keeps t inside the range where both square roots below
    // are real.
    if (t <= 0 || t >= 1) return;
    for (int i = 0; i < count; ++i) {
        // Each scrap gets its own slice of the circle and a random place within it, so they
        // scatter without bunching. The square root makes them leave fast and slow down: at t =
        // .25 they have covered half their reach.
        const double angle = 2 * pi * (i + scatter(i, seed)) / count,
                     reach = size * 1.7 * std::sqrt(t) * (.5 + .6 * scatter(i, seed + 1));
        const double bit = size * (.13 + .13 * scatter(i, seed + 2)) * std::sqrt(1 - t);
        // The t * t term is the fall, added to the outward flight. Squeezing the height between
        // .35 and 1 looks like a flat scrap turning over in depth, and it never gets thin enough
        // to vanish.
        const Local local(pen.c,
            {.x = std::cos(angle) * reach,
                .y = std::sin(angle) * reach + size * t * t * .9,
                .turn = angle + t * 9 * (scatter(i, 3) - .5),
                .high = .35 + .65 * std::abs(std::cos(t * 8 + i))});
        pen.flat(scaled({{-1.2, -.2, true}, {0, -.9}, {1.3, -.5, true}, {.7, .5, true}, {0, .1}, {-.7, .7, true}}, bit),
            i % 3 ? colour : hot(colour, .6), size * .03);
    }
}

void cog(Pen& pen, double radius, int teeth, double angle, Colour colour)
{
    // The caller passes a radius proportional to the number of teeth, so this comes out the same
    // for wheels of any size, as it must for them to mesh.
    const double tooth = radius * 2.6 / teeth, line = std::max(1.2, radius * .04);
    const Local local(pen.c, {.turn = angle});
    Outline rim;
    // Four points per tooth: root, tip, tip, root, placed as fractions of one tooth's share of the
    // circle. Tooth 0 is centred on angle 0, and the mesh formula in gears depends on that.
    for (int i = 0; i < teeth; ++i)
        for (const auto& [turn, out] : {std::pair{-.3, -1.0}, {-.17, 1.0}, {.17, 1.0}, {.3, -1.0}})
            rim.push_back(polar(radius + out * tooth * .42, (i + turn) * 2 * pi / teeth, true));
    pen.shape(rim, colour, line, {radius * .1, -radius * .08, -.5, .6});
    pen.dot(0, 0, radius * .68, ink);
    pen.dot(0, 0, radius * .63, tone(deep(colour), -.5));
    for (int i = 0; i < 5; ++i) {
        const Local spoke(pen.c, {.turn = i * 2 * pi / 5});
        pen.flat({{0, -radius * .13, true}, {radius * .68, -radius * .08, true}, {radius * .68, radius * .08, true},
                     {0, radius * .13, true}},
            tone(colour, -.15), line * .6);
    }
    // Covers the inner ends of the spokes, which all start at the centre.
    pen.dot(0, 0, radius * .27, ink);
    pen.dot(0, 0, radius * .23, hot(colour, .45));
    pen.dot(0, 0, radius * .1, ink);
}

/// Three wheels that mesh and grind, jam, and fly apart.
void gears(cairo_t* c, double size, Colour colour, double age, int seed)
{
    struct Wheel {
        int teeth;
        double direction; ///< seen from the first wheel
        Colour colour;
    };
    // The square makes the wheels speed up. From .6 a quick shake is mixed in and grows until .76,
    // when they come apart.
    const double apart = span(age, .76, 1), turn = 5 * age * age + .1 * std::sin(age * 90) * span(age, .6, .76);
    constexpr int first = 14;
    // Radius per tooth. A wheel's radius is this times its teeth, which gives the first wheel .66
    // of size.
    const double module = size * .66 / first;
    light(c, 0, 0, size * 1.7, colour, .6 * (1 - apart));
    if (apart > 0) burst(c, size * 1.5, colour, apart, seed);
    // The factor keeps this at 1 or more until apart reaches .6, so the wheels fade only in the
    // last part of their flight.
    const Veil veil(c, (1 - apart) * 2.5);
    Pen pen(c);
    int i = 0;
    // The first wheel is listed last so that it is painted over the other two. It is recognised by
    // its tooth count, so neither of the others may have 14 teeth.
    for (const auto& [teeth, direction, tint] : {Wheel{9, -.55 + .3 * scatter(seed), tone(colour, -.3)},
             {7, 2.5 + .4 * scatter(seed, 2), blend(colour, gold, .6)}, {first, 0, colour}}) {
        const bool middle = teeth == first;
        // The delay runs against the painting order: the middle wheel starts to grow at 0, the one
        // before it at .06 and the first listed at .12. The distance is the sum of the two radii
        // plus 2% play; for size 30 and 9 teeth it is about 33.2.
        const double grown = spring(span(age, .06 * (2 - i), .16 + .06 * (2 - i))),
                     distance = middle ? 0 : module * (first + teeth) * 1.02;
        // Sets a gap of this wheel against a tooth of the first at the point of contact. With
        // direction and turn both 0, the first wheel has a tooth there and this one is turned by
        // pi - pi / teeth, half a tooth off. As turn grows, this angle falls by first / teeth,
        // about 1.56 times as fast for 9 teeth, so the wheels run in opposite directions without
        // slipping.
        const double mesh = middle ? turn : direction + pi - (pi - (direction - turn) * first) / teeth;
        const double off = size * 1.3 * std::pow(apart, .7);
        const double flight = middle ? pi / 2 : direction;
        // The middle wheel has no sideways flight and hops up a little before it drops; the others
        // leave along the line on which they sat. The falling term is shared by all three.
        const Local local(c,
            {.x = std::cos(flight) * off * (middle ? 0 : 1) + std::cos(direction) * distance,
                .y = std::sin(flight) * off * (middle ? -.3 : 1) + std::sin(direction) * distance + size * 1.6 * apart * apart,
                .turn = apart * (i - 1) * 2,
                .size = grown});
        ++i;
        if (grown > .02) cog(pen, module * teeth, teeth, mesh, tint);
    }
    if (age > .25 && apart == 0) { // sparks where the teeth meet
        // Must repeat the direction given to the 9-toothed wheel above, or the sparks leave the
        // contact point. The radius is that of the first wheel.
        const Knot touch = polar(module * first, -.55 + .3 * scatter(seed));
        const Local local(c, {.x = touch.x, .y = touch.y});
        // The phase restarts seven times per unit of age and stays between .15 and .45, while the
        // seed changes thirty times per unit, so the sparks flicker instead of growing into one
        // burst.
        burst(c, size * .42, gold, .15 + .3 * std::fmod(age * 7, 1), int(age * 30), 6);
    }
}

/// Falls to the ground at (0, 0) from a rail that hangs in the sky, and is drawn up in folds; `size` is half its width.
void curtain(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double fall = span(age, 0, .3), rise = smooth(span(age, .68, 1)), height = size * 2.1;
    // Squaring the fall makes the cloth gather speed. The bounce is a single sine wave that dies
    // out by .55, and it lifts the hem first because hem subtracts it.
    const double drop = fall * fall, bounce = std::sin(span(age, .3, .55) * 2 * pi) * .05 * (1 - span(age, .3, .55));
    constexpr int folds = 12;
    // Height of the lower edge at u, measured from the rail at -height. Fully down, full equals
    // height and the hem lies at 0 give or take the ripple. Drawn up, .15 of the height is left,
    // and the outer maximum keeps at least .12 of size hanging in any case. The swag is weighted
    // by sin(rise * pi), so it is absent at both ends of the lift and strongest halfway.
    const auto hem = [&](double u) { // u from -1 to 1
        const double swag = std::sqrt(std::abs(std::cos(u * pi * 1.5))) - .5; // three bows between the cords that lift it
        const double full = height * std::max(.1, drop - bounce) * (1 - .85 * rise);
        return -height +
            std::max(size * .12, full + size * .06 * std::cos(u * folds * pi) + size * .85 * std::sin(rise * pi) * swag);
    };
    if (age > .3) dust(c, size * 1.05, hot(colour, .55), span(age, .27, .62), seed);
    light(c, 0, -height * .5, size * 1.7, colour, .5 * drop * (1 - rise));
    // Appears within the first .06 of age, and holds full strength until over a third of the
    // closing span has passed.
    const Veil veil(c, std::min(age * 12 + .3, (1 - span(age, .86, 1)) * 1.6));
    Pen pen(c);
    Outline cloth{{-size, -height, true}, {size, -height, true}};
    // Goes from right to left because the top edge went from left to right, so the outline closes
    // without crossing itself. Four samples per fold fall on the crests, troughs and midpoints of
    // the ripple in hem.
    for (int i = 4 * folds; i >= 0; --i) {
        const double u = i / (2.0 * folds) - 1;
        cloth.push_back({size * u * (1 + .04 * std::sin(age * 20)), hem(u), i == 0 || i == 4 * folds});
    }
    pen.flat(cloth, colour, size * .03);
    pen.clip(cloth);
    // Starts half a fold outside the left edge, and each strip reaches below the hem; the clip
    // trims both. Folds lie 2 * size / folds apart, so `wide` is half that spacing. Only the foot
    // sways, since the top hangs from the rail.
    for (int i = 0; i <= folds; ++i) {
        const double u = (i - .5) * 2 / folds - 1, x = size * u, sway = size * .05 * std::sin(age * 14 + i);
        const double foot = hem(u) + size * .1, wide = size / folds;
        pen.flat({{x - wide * .2, -height}, {x + wide * .3, -height}, {x + wide * .62 + sway, foot, true},
                     {x - wide * .5 + sway, foot, true}},
            tone(colour, -.62));
        pen.flat({{x + wide * .8, -height}, {x + wide, -height}, {x + wide * 1.25 + sway, foot, true},
                     {x + wide * .85 + sway, foot, true}},
            tone(colour, .5));
    }
    Outline trim;
    // Samples hem at the same places as the cloth, raised a little, so the gold band follows the
    // edge through the fall, the bounce and the lift.
    for (int i = 0; i <= 4 * folds; ++i)
        trim.push_back({size * (i / (2.0 * folds) - 1), hem(i / (2.0 * folds) - 1) - size * .09});
    rod(pen, trim, size * .075, gold, size * .02);
    pen.end();

    // Drawn after the clip has ended because it rises above the cloth. The pieces are .46 of size
    // wide but .42 apart, so they overlap slightly and leave no gap.
    for (int i = 0; i < 5; ++i) { // the valance
        const double x = size * (i - 2) * .42, wide = size * .23;
        pen.shape({{x - wide, -height - size * .1, true}, {x + wide, -height - size * .1, true},
                      {x + wide, -height + size * .12, true}, {x, -height + size * .34}, {x - wide, -height + size * .12, true}},
            tone(colour, -.2), size * .03, {size * .04, -size * .05});
        pen.line({{x - wide * .9, -height + size * .12}, {x, -height + size * .28}, {x + wide * .9, -height + size * .12}},
            size * .045, gold);
    }
    {
        // The braces end this veil after the two cords, so that it does not touch the rail drawn
        // next.
        const Veil sky(c, -height - size, -height - size * .1);
        for (const double x : {-size * .85, size * .85})
            rod(pen, {{x, -height - size}, {x, -height - size * .1}}, size * .05, gold, size * .025);
    }
    rod(pen, {{-size * 1.1, -height - size * .1}, {size * 1.1, -height - size * .1}}, size * .09, gold, size * .025);
}

/// Floats up, sways, and bursts into light and scraps.
void lantern(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // Rises from .75 of size below the origin to .75 above it. The swelling starts at .6, before
    // the climb has ended, and leads straight into the burst at .72.
    const double gone = span(age, .72, 1), swell = span(age, .6, .72), y = size * (.75 - 1.5 * smooth(span(age, 0, .75)));
    const double grown = spring(span(age, 0, .16)) * (1 + .2 * swell * std::sin(swell * 9)),
                 sway = .16 * std::sin(age * 11 + seed);
    const Local local(c, {.x = size * .18 * std::sin(age * 7 + seed), .y = y, .turn = sway, .size = grown});
    light(c, 0, 0, size * (1.9 + .5 * swell), colour, .95 - gone);
    Pen pen(c);
    // From here the body is gone and only light, fire and scraps remain. The fire enters a quarter
    // of the way through its course, so it is already large when the body disappears.
    if (gone > 0) {
        burst(c, size * 1.5, colour, gone, seed, 10);
        fire(c, size * .75, colour, .25 + .75 * gone, seed);
        scraps(pen, size * 1.2, colour, gone, seed, 14);
        return;
    }
    const double line = size * .045;
    rod(pen, {{0, -size * .95}, {size * .04, -size * 1.25}}, size * .04, gold, size * .02);
    // The frame is already turned by sway, so these offsets work against it, more at the tip (1.6)
    // than at the middle (.5), which bends the threads.
    for (int i = -2; i <= 2; ++i) // the tassel lags behind the sway
        rod(pen, {{0, size * .8}, {size * (.05 * i - sway * .5), size * 1.1}, {size * (.07 * i - sway * 1.6), size * 1.45}},
            size * .04, gold, size * .02);
    const Outline body{{-size * .34, -size * .78, true}, {size * .34, -size * .78, true}, {size * .86, -size * .38},
        {size * .95, 0}, {size * .86, size * .38}, {size * .34, size * .78, true}, {-size * .34, size * .78, true},
        {-size * .86, size * .38}, {-size * .95, 0}, {-size * .86, -size * .38}};
    pen.shape(body, colour, line, {size * .13, -size * .07, -.45, .3});
    // Keeps the inner glow and the ribs within the paper; both reach past its lower edge.
    pen.clip(body);
    light(c, 0, size * .12, size * .95, hot(colour, .55), .95);
    for (const double rib : {-.62, -.22, .22, .62})
        pen.line(
            {{size * rib * .45, -size * .8}, {size * rib * 1.1, 0}, {size * rib * .45, size * .8}}, size * .035, deep(colour));
    pen.end();
    // The caps come after the clip has ended and overlap the body from .72 to .92 of size, hiding
    // the rib ends.
    for (const int side : {-1, 1})
        pen.shape({{-size * .42, side * size * .72, true}, {size * .42, side * size * .72, true},
                      {size * .34, side * size * .92, true}, {-size * .34, side * size * .92, true}},
            gold, line, {size * .05, -size * .03});
}

// In units of size and symmetric about x = 0. Both sides of the mask use it, so the silhouette
// stays the same when the view changes from one to the other.
const Outline maskOutline{
    {0, -1.02}, {.55, -.95}, {.84, -.5}, {.8, .1}, {.55, .72}, {0, 1.12}, {-.55, .72}, {-.8, .1}, {-.84, -.5}, {-.55, -.95}};

/// The hollow side: light shines through its eyes and its mouth.
void back(Pen& pen, double size, Colour colour)
{
    pen.shape(scaled(maskOutline, size), tone(deep(colour), -.7), size * .045, {-size * .12, -size * .06, 0, .8});
    for (const int side : {-1, 1}) {
        pen.flat(scaled({{side * .14, -.16, true}, {side * .4, -.44}, {side * .68, -.2, true}, {side * .4, -.2}}, size),
            hot(colour, .7));
        light(pen.c, side * size * .4, -size * .28, size * .5, colour);
    }
    pen.flat(scaled({{-.45, .36, true}, {0, .48}, {.45, .36, true}, {0, .72}}, size), hot(colour, .7));
}

void face(Pen& pen, double size, Colour colour, double laugh, int seed)
{
    const double line = size * .045;
    // Odd seeds lower the inner ends of the brows and open the eyes downwards; even seeds arch the
    // brows and leave narrow crescents for eyes.
    const bool angry = seed % 2;
    for (const int side : {-1, 1}) // a crest of flames
        pen.shape(scaled({{side * .05, -.85, true}, {side * .12, -1.2}, {side * .42, -1.55, true}, {side * .5, -1.2},
                             {side * .62, -1.1, true}, {side * 1.1, -1.3, true}, {side * .98, -.9}, {side * .74, -.5, true}},
                      size),
            gold, line, {size * .07, -size * .06});
    pen.shape(scaled(maskOutline, size), paper, line, {size * .12, -size * .06, -.35});
    pen.flat(scaled({{0, -1}, {.2, -.7}, {.1, -.2, true}, {-.1, -.2, true}, {-.2, -.7}}, size), colour);
    for (const int side : {-1, 1}) {
        // Mirrors points written for the right half. It takes them by value, as it changes them in
        // place.
        const auto both = [&](Outline points) {
            for (Knot& point : points) point.x *= side;
            return scaled(points, size);
        };
        pen.flat(both({{.76, -.12, true}, {.42, .12}, {.36, .4}, {.62, .5, true}, {.78, .15}}), colour);
        pen.flat(both({{.1, angry ? -.3 : -.46, true}, {.4, angry ? -.62 : -.78}, {.78, angry ? -.72 : -.48, true},
                     {.42, angry ? -.46 : -.6}}),
            ink);
        pen.flat(both({{.14, -.16, true}, {.4, angry ? -.3 : -.4}, {.66, -.2, true}, {.4, angry ? -.02 : -.22}}), ink);
        pen.dot(side * size * .4, -size * (angry ? .16 : .3), size * .055, hot(colour, .5));
    }
    pen.line(scaled({{-.1, .14}, {0, .2}, {.1, .14}}, size), size * .05);
    // Runs from .1 to .46 as long as laugh is at most 1, which the caller ensures. The lower lip
    // then lies between .56 and .92 and stays above the chin at 1.12.
    const double open = .1 + .36 * laugh;
    const Outline mouth =
        scaled({{-.5, .3, true}, {0, .42}, {.5, .3, true}, {.34, .4 + open * .8}, {0, .46 + open}, {-.34, .4 + open * .8}}, size);
    pen.flat(mouth, ink, line * .5);
    // Teeth and tongue are larger than a nearly closed mouth. The teeth hang from the fixed upper
    // lip, while the tongue moves down with the lower one, so the clip decides how much of each is
    // seen.
    pen.clip(mouth);
    pen.flat(scaled({{-.45, .28, true}, {.45, .28, true}, {.4, .46}, {0, .53}, {-.4, .46}}, size), white);
    pen.flat(scaled({{-.25, .6 + open}, {0, .3 + open}, {.25, .6 + open}}, size), colour);
    pen.end();
}

/// Turns to the front, laughs, and splits in two.
void mask(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double turned = smooth(span(age, .03, .27)), laughing = span(age, .3, .68), split = span(age, .72, 1);
    // Runs from almost -1 to 1 as the mask turns. While it is negative the hollow side is shown,
    // and it crosses zero near the middle of the turn, where the mask is seen edge on. Laughing
    // ends on a full peak, so the mouth is wide open when the split begins, and split then pushes
    // laugh above 1.
    const double wide = std::cos((1 - turned) * pi * .98), laugh = laughing * std::abs(std::cos(laughing * 3 * pi)) + split;
    const double grown = spring(span(age, 0, .2)) * (1 + .08 * laugh);
    light(c, 0, 0, size * 2, colour, .8 * (1 - split));
    if (split > 0) burst(c, size * 1.7, colour, split, seed);
    const Veil veil(c, (1 - split) * 4);
    Pen pen(c);
    // Until the split one pass draws the whole mask and the left one is skipped. After it, each
    // pass draws the full face again and keeps only its own half through the clip.
    for (const int side : {-1, 1}) {
        const Local local(c,
            {.x = side * size * 1.1 * std::sqrt(split),
                .y = size * (1.5 * split * split - .12 * laugh * (1 - split)),
                .turn = side * split * 1.1 + .08 * std::sin(laughing * 6 * pi),
                .wide = wide * grown,
                .high = grown});
        // Two outer corners, nine points down the crack, one last corner. The zigzag is not
        // multiplied by side, so both halves share the same edge and fit together. The corners at
        // twice the size leave room for the crest and the chin.
        Outline half{{side * size * 2, -size * 2, true}, {0, -size * 2, true}};
        const double crack = size * .13 * (age > .64);
        for (int i = 0; i <= 8; ++i) half.push_back({i % 2 ? crack : -crack, size * (-1.2 + .32 * i), true});
        half.push_back({side * size * 2, size * 2, true});
        if (split > 0)
            pen.clip(half);
        else if (side < 0)
            continue;
        wide < 0 ? back(pen, size, colour) : face(pen, size, colour, std::min(1.0, laugh), seed);
        // Drops the corner points and strokes only the crack. It already shows between .64 and
        // .72, while the mask is still whole.
        if (age > .64) pen.line(Outline(half.begin() + 2, half.end() - 1), size * .05);
        if (split > 0) pen.end();
    }
}

/// A staff of music that streams out with its notes; then its lines pull straight and cut.
void notes(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double out = 1 - std::pow(1 - span(age, 0, .3), 2), cut = smooth(span(age, .58, .7)), gone = span(age, .76, 1);
    // Lines and notes both take their places from here, so they move together. As cut goes to 1
    // the wave dies and the staff stretches and fans out: at cut 1 and gone 0, the far end lies at
    // x = 2.9 size and its outer rows at 1.16 size above and below.
    const auto at = [&](double t, double row) -> Knot { // t from 0 to 1 along the staff, row from -2 to 2
        const double wave = std::sin(t * 5.5 - age * 12 + seed) * .32 * (1 - cut),
                     spread = .17 + .12 * std::sin(t * pi) * (1 - cut) + .12 * cut;
        return {size * (-1.6 + 3.2 * t + 1.3 * cut * t * (1 - gone)), size * (wave + row * spread * (1 + cut * t))};
    };
    light(c, 0, 0, size * 1.8, colour, .6 * out * (1 - gone));
    struct Layer {
        double width;
        Colour colour;
    };
    for (const auto& [width, tint] : {Layer{.13, deep(colour)}, {.08, colour}, {.04, hot(colour, .85)}})
        for (int row = -2; row <= 2; ++row) {
            // Traces one line as a closed blade: along the upper edge to the tip, then back along
            // the lower edge. The tip is added after the last upper point, which keeps the order
            // right.
            Outline blade{at(gone, row)};
            blade[0].sharp = true;
            const double thick = size * width * (1 + 1.6 * cut) * (1 - gone) / 2;
            for (const int side : {-1, 1})
                for (int i = 1; i < 12; ++i) {
                    // Share stays strictly between 0 and 1, so the sine is positive and its root
                    // is real. The thickness falls to nothing at both ends, where the sharp points
                    // are.
                    const double share = (side < 0 ? i : 12 - i) / 12.0;
                    const Knot p = at(std::lerp(gone, out, share), row);
                    blade.push_back({p.x, p.y + side * thick * std::sqrt(std::sin(share * pi))});
                    if (side < 0 && i == 11) blade.push_back(at(out, row)), blade.back().sharp = true;
                }
            // With out at 0 or gone at 1 the blade has no area, so it is left out.
            if (gone < 1 && out > 0) fill(c, blade, tint);
        }
    Pen pen(c);
    for (int i = 0; i < 5; ++i) {
        // Notes appear in order along the staff: the first grows from .13 to .25 of age, the last
        // from .32 to .44.
        const double t = .12 + .19 * i, grown = spring(span(age, .1 + t * .25, .22 + t * .25)) * (1 - gone);
        if (grown < .03) continue;
        // For scatter values from 0 up to but not including 1 this gives rows -1.5, -.5, .5 or
        // 1.5, the four gaps between the five lines.
        const Knot p = at(t, int(scatter(i, seed) * 4) - 1.5);
        const double head = size * .2, stem = size * .7;
        // As the lines cut, odd notes are thrown up and even ones down, with more spin for later
        // notes.
        const Local local(c,
            {.x = p.x + size * gone,
                .y = p.y - size * cut * (.4 + scatter(i, seed + 3)) * (i % 2 ? 1 : -1),
                .turn = .2 * std::sin(age * 16 + i) + cut * i,
                .size = grown});
        const Colour tint = i % 2 ? colour : hot(colour, .45);
        rod(pen, {{head * .85, -head * .2}, {head * .85, -stem}}, size * .05, tint, size * .03);
        if (i % 2)
            pen.flat({{head * .8, -stem, true}, {head * 2, -stem * .66}, {head * 1.9, -stem * .3, true},
                         {head * 1.5, -stem * .55}, {head * .8, -stem * .7, true}},
                tint, size * .03);
        // An ellipse whose y is sheared by its x, which lifts the right side, where the stem is
        // attached.
        Outline round;
        for (int k = 0; k < 8; ++k)
            round.push_back(
                {head * 1.15 * std::cos(k * pi / 4), head * .8 * std::sin(k * pi / 4) - head * .3 * std::cos(k * pi / 4)});
        pen.shape(round, tint, size * .03, {size * .04, -size * .04});
    }
}

/// Opens wide, sweeps from above to the front with a gust, and snaps shut. It is held at (0, 0).
void fan(cairo_t* c, double size, Colour colour, double age, int seed)
{
    const double open = spring(span(age, .04, .26)) * (1 - smooth(span(age, .78, .9))), sweep = smooth(span(age, .4, .62)),
                 gone = span(age, .88, 1);
    // Fully open is 2.5 radians, about 143 degrees; the floor leaves a thin closed fan instead of
    // a line. The middle starts at about 110 degrees above the horizontal, swings back by up to
    // .35 just before the sweep, and ends almost level.
    const double wide = 2.5 * std::max(.05, open),
                 middle = -pi / 2 - .35 + sweep * 1.9 - .35 * std::sin(pi * span(age, .28, .42));
    light(c, 0, 0, size * 1.5, colour, .6 * (1 - gone));
    if (sweep > 0) {
        slash(c, size * 1.45, colour, span(age, .42, .88), -150, 75, .3);
        slash(c, size * 1.15, hot(colour, .5), span(age, .46, .84), -130, 60, .16);
    }
    const Veil veil(c, 1 - gone);
    // Turned back by half the opening, so the code below can count angles from 0 to wide while the
    // fan opens evenly about its middle.
    const Local local(c, {.turn = middle - wide / 2, .size = 1 + .2 * gone});
    Pen pen(c);
    constexpr int folds = 12;
    const double line = size * .035;
    // A ring segment traced outwards along the outer edge and back along the inner one. Pulling in
    // every other outer point gives the pleated rim.
    const auto band = [&](double inner, double outer) {
        Outline points;
        for (int i = 0; i <= folds; ++i) points.push_back(polar(size * outer * (i % 2 ? .96 : 1), wide * i / folds, true));
        for (int i = folds; i >= 0; --i) points.push_back(polar(size * inner, wide * i / folds, true));
        return points;
    };
    // The ribs lie on the even folds and run on under the leaf, which is painted over their ends.
    for (int i = 0; i <= folds; i += 2) rod(pen, {{0, 0}, polar(size * .6, wide * i / folds)}, size * .045, gold, size * .02);
    const Outline leaf = band(.42, 1.12);
    pen.flat(leaf, colour, line);
    pen.flat(band(.93, 1.12), hot(colour, .65));
    pen.flat(band(.42, .5), gold);
    pen.clip(leaf);
    for (const double row : {.62, .72, .82}) { // painted waves or discs
        Outline wave;
        for (int i = 0; i <= 24; ++i) wave.push_back(polar(size * (row + .03 * std::sin(i * pi / 2)), wide * i / 24));
        // Odd seeds get these waves and even seeds the three discs below. Each wave takes four
        // samples per period, so the 24 steps give six periods.
        if (seed % 2) pen.line(wave, size * .04, row == .72 ? gold : hot(colour, .65));
    }
    for (int i = 0; i < 3 && seed % 2 == 0; ++i) {
        const Knot p = polar(size * .73, wide * (.2 + .3 * i));
        pen.dot(p.x, p.y, size * (i == 1 ? .17 : .11), i == 1 ? gold : hot(colour, .65));
    }
    for (int i = 1; i < folds; i += 2) { // every other fold lies in shadow
        // Reaches slightly past the leaf on both edges and relies on the clip for a clean border.
        const Outline fold{polar(size * .4, wide * i / folds, true), polar(size * 1.15, wide * i / folds, true),
            polar(size * 1.15, wide * (i + 1) / folds, true), polar(size * .4, wide * (i + 1) / folds, true)};
        fill(c, fold, ink, .2);
    }
    pen.end();
    // The two outer sticks go on top once the clip is off, because they stand out beyond the leaf.
    for (const int i : {0, folds})
        rod(pen, {{0, 0}, polar(size * 1.14, wide * i / folds)}, size * .07, tone(gold, -.3), size * .025);
    pen.dot(0, 0, size * .1, ink);
    pen.dot(0, 0, size * .065, gold);
}

/// Its frame has the colour. Catches a gleam, cracks, and flies forward in shards.
void mirror(cairo_t* c, double size, Colour colour, double age, int seed)
{
    constexpr int parts = 9;
    constexpr double broken = .5;
    const double up = spring(age / .2), crack = span(age, .28, broken - .04), fly = span(age, broken, 1);
    const Colour glass = blend(hot(colour, .6), {.56, .84, 1}, .8);
    // Angle is the parameter of an ellipse .7 as wide as it is high, not the true direction of the
    // point.
    const auto oval = [&](double radius, double angle, bool sharp = false) -> Knot {
        return {std::cos(angle) * radius * size * .7, std::sin(angle) * radius * size, sharp};
    };
    // The index wraps, so ray(parts) is ray(0) and the last shard closes the ring. Radii from .9
    // up share one random offset, which lines up the breaks in pane and frame; smaller radii use
    // another, which bends each crack at its inner point.
    const auto ray = [&](int i, double radius) {
        const int own = i % parts;
        return oval(radius, own * 2 * pi / parts + (radius < .9 ? .5 * scatter(own, seed) : .2 * scatter(own, seed + 1)), true);
    };
    // Both the drawn cracks and the shards use these points, so the glass comes apart along the
    // lines already seen.
    const auto inner = [&](int i) { return ray(i, .36 + .24 * scatter(i % parts, seed + 2)); };
    light(c, 0, 0, size * 1.8, glass, .4 * unit(up) + .6 * std::sin(pi * span(age, .44, .7)) - fly * .5);
    Pen pen(c);
    if (fly == 0) {
        cairo_save(c);
        // The width opens as a sine, like a mirror turning to the front. The floor of .05 keeps
        // the scale away from zero, which cairo would reject as a matrix that cannot be inverted.
        cairo_scale(c, std::max(.05, std::sin(unit(up) * pi / 2)) * (.3 + .7 * up), .3 + .7 * up);
        const double shake = size * .03 * crack * std::sin(age * 190);
        cairo_translate(c, shake, 0);
        Outline frame, pane;
        for (int i = 0; i < 24; ++i)
            frame.push_back(oval(1.18 + (i % 2 ? .05 : -.02), i * pi / 12)), pane.push_back(oval(.96, i * pi / 12));
        pen.shape(star(0, -size * 1.24, size * .2, 4, .5), hot(colour, .4), size * .045, flatLight);
        pen.shape(frame, colour, size * .05, {size * .06, -size * .05});
        pen.flat(pane, glass, size * .035);
        pen.clip(pane);
        // Starts and ends far enough out that both slanted bars lie outside the pane, so the gleam
        // enters and leaves without a jump.
        const double gleam = size * (-1.6 + 3.4 * span(age, .08, .45));
        for (const auto& [x, width] : {std::pair{-.1, .34}, {.36, .12}})
            fill(c,
                {{gleam + (x + .35) * size, -size, true}, {gleam + (x + .35 + width) * size, -size, true},
                    {gleam + (x - .35 + width) * size, size, true}, {gleam + (x - .35) * size, size, true}},
                white);
        for (int i = 0; i < parts && crack > 0; ++i) {
            const Knot near = inner(i), far = ray(i, 1), next = inner(i + 1);
            // The first half of crack draws the lines from the centre to the inner points, the
            // second half carries them to the rim. Links between neighbours appear from crack .75,
            // with every third left out.
            const double out = unit(crack * 2), further = unit(crack * 2 - 1);
            pen.line({{0, 0}, {near.x * out, near.y * out}}, size * .035);
            if (further > 0) pen.line({near, {std::lerp(near.x, far.x, further), std::lerp(near.y, far.y, further)}}, size * .03);
            if (further > .5 && i % 3) pen.line({near, next}, size * .025);
        }
        pen.end();
        cairo_restore(c);
        return;
    }
    if (fly < .4) burst(c, size * 1.5, glass, fly * 2.5, seed, 11);
    // Moves the corners so that their mean is the origin, then shrinks and turns them there, and
    // places the piece by the translation. Just after fly leaves 0 that translation is nearly the
    // old mean, so pieces set off from where they sat in the mirror.
    const auto shard = [&](Outline corners, int i, Colour tint, double speed) {
        Knot middle;
        for (const Knot& corner : corners) middle.x += corner.x / corners.size(), middle.y += corner.y / corners.size();
        const double out = 1 - std::pow(1 - fly, 1.5), small = 1 - std::pow(fly, 3), turn = (scatter(i, seed + 3) - .5) * 7 * fly;
        for (Knot& corner : corners) {
            const double x = (corner.x - middle.x) * small, y = (corner.y - middle.y) * small;
            corner.x = x * std::cos(turn) - y * std::sin(turn), corner.y = x * std::sin(turn) + y * std::cos(turn);
        }
        cairo_save(c);
        // The part scaled by speed points to the right for every piece; that is the forward flight
        // on top of the outward spread.
        cairo_translate(c, middle.x * (1 + 1.1 * out) + size * speed * out * (.5 + scatter(i, seed + 4)),
            middle.y * (1 + .9 * out) + size * .7 * fly * fly);
        pen.shape(corners, tint, size * .035 * small, {size * .07, -size * .06, -.35, .9});
        cairo_restore(c);
    };
    // Frame pieces are slowest, the outer glass faster and the centre fastest, which pulls the
    // layers apart. The offsets 20 and 40 give each layer its own random values.
    for (int i = 0; i < parts; ++i) shard({ray(i, .98), ray(i, 1.2), ray(i + 1, 1.2), ray(i + 1, .98)}, i, colour, .3);
    for (int i = 0; i < parts; ++i) {
        shard({inner(i), ray(i, .96), ray(i + 1, .96), inner(i + 1)}, i + 20, i % 2 ? glass : hot(glass, .5), 1.6);
        shard({{0, 0, true}, inner(i), inner(i + 1)}, i + 40, i % 2 ? white : glass, 2.4);
    }
    // The negative half of each sine becomes radius 0, which twinkle skips, so the lights blink
    // out of step.
    for (int i = 0; i < 7; ++i)
        twinkle(c, size * (2.6 * fly * scatter(i, seed) + scatter(i, 8) - .5), size * 1.6 * (scatter(i, 9) - .5),
            size * .3 * std::max(0.0, std::sin(fly * 14 + i * 2)) * (1 - fly), glass, 1, i);
}

/// Two of them draw apart, crash together, and ring.
void cymbal(cairo_t* c, double size, Colour colour, double age, int seed)
{
    // The plates draw apart, then close with growing speed until the gap is 0 at .36. The last
    // term opens them again from .42, so they rest against each other for a moment.
    const double gap = (1 + .4 * ramp(age, .05, .25)) * (1 - std::pow(span(age, .25, .36), 2)) + .9 * ramp(age, .42, .9);
    if (age > .36) ring(c, size * 1.6, colour, span(age, .36, .95), 1);
    for (const int side : {-1, 1}) {
        // The frame is scaled by size, so coordinates below are in units of size, unlike in the
        // other scenes here. A width of -1 mirrors the left plate, and one drawing serves both.
        // The shrinking is timed to end at 1.04, so at age 1 about a fifth of the size is left.
        const Local half(c,
            {.x = side * size * (.14 + gap),
                .turn = side * .16 * tremble(age - .38, 50, 3),
                .size = size * spring(span(age, -.03, .12)) * (1 - span(age, .86, 1.04)),
                .wide = double(side)});
        Pen pen(c);
        // Drawn first, so the plate covers the inner end of the strap.
        rod(pen, {{.3, 0}, {.62, -.14}, {.72, .1}, {.56, .5}}, .09, red);
        pen.shape(oval(.2, 0, .26, .32), colour, thick, slim);
        pen.shape(oval(0, 0, .24, 1), colour, thick, slim);
        pen.flat(oval(-.04, 0, .14, .7), tone(colour, -.25), thin);
        pen.flat(oval(-.03, 0, .07, .26), tone(colour, -.65));
    }
    if (age > .34 && age < .7) burst(c, size * 1.2, gold, span(age, .34, .7), seed);
}
}

std::vector<Scene> theatre()
{
    // Fields named with a dot must stay in the order their struct declares them, and those left
    // out keep its defaults.
    return {
        {"gears", gears, {.size = 30, .box = {-1.5, -1, 3, 2}, .strikes = {.2, .76}, .course = Staging::Loops, .flies = true},
            {0, -1.1}},
        {"curtain", curtain,
            {.size = 40,
                .box = {-1, -1.9, 2, 1.9},
                .strikes = {.28, .72},
                .course = Staging::Lasts,
                .alpha = .8}},
        {"lantern", lantern, {.size = 28, .box = {-1.2, -1.3, 2.4, 2.6}, .strikes = {.2, .95}, .late = true, .flies = true},
            {0, -1.2}},
        {"mask", mask,
            {.size = 30,
                .box = {-1, -1.1, 2, 2.2},
                .strikes = {.25, .85},
                .late = true,
                .alpha = .9,
                .flies = true},
            {0, -1.2}},
        {"notes", notes, {.size = 36, .box = {-1.3, -.7, 2.8, 1.4}, .strikes = {.2, .8}, .place = Staging::Hand, .flies = true},
            {1.3, 0}},
        {"fan", fan, {.size = 42, .box = {-.1, -1.1, 1.6, 1.9}, .strikes = {.42, .75}, .place = Staging::Hand}},
        {"mirror", mirror, {.size = 30, .box = {-.8, -1.1, 3, 2.2}, .strikes = {.5, .85}}, {-.5, -1.2}},
        {"cymbal", cymbal, {.size = 32, .box = {-1.2, -1.1, 2.4, 2.2}, .strikes = {.35, .7}, .frames = 26}, {0, -1.1}},
    };
}
}
