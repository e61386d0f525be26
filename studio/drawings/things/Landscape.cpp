/*
 * Paints eight things of snow, ice, sky and stone, and landscape() lists them with their painters.
 * Painters work back to front, with y 0 at the foot and about -2 at the top. Where detail has to
 * stay inside a shape, the outline is kept in a variable, painted, passed to pen.clip, and
 * released by pen.end before anything that may reach beyond it. A Local moves or turns what is
 * drawn after it in the same block. Nothing is remembered between calls; all movement comes from
 * stir.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"
#include <array>

namespace drawings {
namespace {

/// A cloud drifts past the snowy peak.
void mountain(Pen& pen, Colour colour, double stir)
{
    // The lower hill goes first, so the peak covers its right side.
    pen.shape({{-1.5, 0, true}, {-1.06, -.78, true}, {-.94, -.72, true}, {-.76, -1.04, true}, {0, 0, true}}, tone(colour, -.3),
        thick, rounded);
    const Outline peak{{-1, 0, true}, {-.52, -.98, true}, {-.4, -1, true}, {-.04, -1.94, true}, {.08, -2, true},
        {.2, -1.82, true}, {.5, -1.12, true}, {.62, -1.1, true}, {1.3, 0, true}};
    pen.shape(peak, colour, thick, {.06, -.04, 0, .4});
    // Shade and snow overshoot the peak on purpose, up to y -2.1 and down to .1, and this cuts
    // them to its slopes. It must end before the cloud, which would otherwise be cut as well.
    pen.clip(peak);
    pen.flat({{.08, -2.1, true}, {-.06, -1.3, true}, {.1, -1, true}, {-.16, -.5, true}, {.04, .1, true}, {-1.2, .1, true},
                 {-.6, -2, true}},
        tone(colour, -.45));
    pen.flat({{-.6, -2.1, true}, {-.5, -1.12, true}, {-.24, -1.3, true}, {-.1, -1.02, true}, {.08, -1.34, true},
                 {.26, -1.06, true}, {.36, -1.3, true}, {.6, -1.1, true}, {.6, -2.1, true}},
        white, thin);
    // The shaded side of the snow repeats three points of the hem above, from (-.1, -1.02) to
    // (-.5, -1.12). Move them in both places or the shade leaves the snow.
    pen.flat(
        {{.08, -2.1, true}, {-.02, -1.5, true}, {-.1, -1.02, true}, {-.24, -1.3, true}, {-.5, -1.12, true}, {-.5, -2.1, true}},
        blend(white, colour, .4));
    pen.end();
    cloud(pen, .62 + .3 * swing(stir), -.62, .36, cream);
}

/// With its larger half, and a penguin on top.
void iceberg(Pen& pen, Colour colour, double stir)
{
    // Tilts everything below, the water and the penguin included.
    const Local whole(pen.c, {.turn = .05 * swing(stir)});
    const Outline berg{{-.62, -1.3, true}, {-.34, -1.6, true}, {.02, -1.52, true}, {.3, -1.86, true}, {.62, -1.5, true},
        {.74, -1.1, true}, {1.12, -.92, true}, {.92, -.4, true}, {.4, 0, true}, {-.3, 0, true}, {-.96, -.36, true},
        {-1.1, -.9, true}, {-.74, -1.08, true}};
    pen.shape(berg, hot(colour, .7), thick, rounded);
    pen.clip(berg);
    pen.flat({{.3, -1.9, true}, {.16, -1.4, true}, {.34, -1, true}, {-.1, -1, true}, {.02, -1.52, true}}, hot(colour, .35));
    pen.flat({{-.34, -1.6, true}, {-.42, -1.3, true}, {-.26, -1, true}, {-1, -1, true}, {-.7, -1.4, true}}, hot(colour, .35));
    // Runs a quarter of stir ahead of the tilt, so water and ice don't move in step.
    const double rise = .05 * swing(stir + .25); // all below the water is deeper
    // Neighbouring points take rise with opposite signs, so crests and hollows change places: at
    // .05 all four lie level at -.93, at -.05 they alternate between -1.03 and -.83. The ends at x
    // -1.3 and 1.3 are outside the berg and get clipped away.
    const Outline sea{{-1.3, -.9, true}, {-.8, -.98 + rise}, {-.3, -.88 - rise}, {.2, -.98 + rise}, {.7, -.88 - rise},
        {1.3, -.96, true}, {1.3, .1, true}, {-1.3, .1, true}};
    pen.flat(sea, tone(colour, -.15), thin);
    pen.flat({{.3, -.9, true}, {.06, -.5, true}, {.3, .1, true}, {-1.2, .1, true}, {-1.2, -.5, true}, {-.5, -.62, true}},
        tone(colour, -.5));
    // Ends here because the penguin stands above the outline and would be cut off by it.
    pen.end();
    pen.shape(oval(-.2, -1.78, .15, .22), tone(ink, .5), thick * .8, flatLight); // he likes it there
    pen.flat(oval(-.17, -1.73, .09, .14), white);
    pen.flat({{-.13, -1.92, true}, {.06, -1.86, true}, {-.13, -1.81, true}}, gold, thin * .7);
    pen.dot(-.18, -1.9, .025, white);
}

/// `colour` is his scarf.
void snowman(Pen& pen, Colour colour, double stir)
{
    const Colour snow = hot(blend(rgb("#cfe4ff"), colour, .06), .6);
    const double wave = .14 * swing(stir), nod = .05 * swing(stir);
    // Multiplying wave by side sends the arms opposite ways: at wave .1 the right hand is at y
    // -1.06 and the left at -1.26. The twig moves by .7 of that, as it sprouts about two thirds
    // along the arm and must stay on it. Both arms precede the body, which hides their inner ends.
    for (const int side : {-1, 1}) {
        const double x = side * 1.02, y = -1.16 + side * wave;
        rod(pen, {{side * .82, -1.04 + side * wave * .7}, {x - side * .06, y - .2}}, .06, rgb("#9a6238"));
        rod(pen, {{side * .4, -.8}, {x, y}}, .06, rgb("#9a6238"));
    }
    pen.shape(oval(0, -.5, .66, .5), snow, thick, rounded);
    pen.dot(.06, -.62, .055, ink), pen.dot(.07, -.38, .055, ink);
    // Puts the origin at the neck, so the head nods about that point and takes scarf, hat and face
    // along. From here on y counts from the neck: the head's centre at -.32 is really at -1.18.
    const Local head(pen.c, {.y = -.86, .turn = nod});
    pen.shape(oval(0, -.32, .42, .39), snow, thick, rounded);
    pen.shape({{-.2, .04, true}, {-.46, .4, true}, {-.24, .46, true}, {-.02, .06, true}}, tone(colour, -.25), thick * .8, slim);
    pen.shape({{-.42, -.12, true}, {0, .02}, {.42, -.12, true}, {.44, .06}, {0, .18}, {-.44, .06}}, colour, thick * .8, slim);
    // Crown, band, then brim: each covers the lower edge of the one before.
    pen.shape({{-.24, -1.12, true}, {.28, -1.12, true}, {.25, -.66, true}, {-.24, -.66, true}}, tone(ink, .9), thick, slim);
    pen.flat({{-.24, -.8, true}, {.26, -.8, true}, {.25, -.66, true}, {-.24, -.66, true}}, colour);
    pen.shape({{-.44, -.68, true}, {.46, -.68, true}, {.44, -.57, true}, {-.42, -.57, true}}, tone(ink, .9), thick, flatLight);
    dotEyes(pen, .08, -.4, .15, .06);
    pen.shape({{.06, -.33, true}, {.5, -.24, true}, {.06, -.2, true}}, rgb("#ff8a2a"), thick * .7, {.03, -.04});
}

/// Tip down; it drips.
void icicle(Pen& pen, Colour colour, double stir)
{
    const Colour pale = hot(colour, .45);
    // Each row is the middle x, the y of the tip and half the width at the top. Only the first row
    // names its type and the others follow it, so it has to hold doubles throughout, hence -1.0.
    // The big one comes last to lie in front.
    for (const auto& [x, low, wide] : {std::array{-.44, -1.0, .17}, {.46, -.76, .19}, {0., 0., .32}}) {
        // The bulges follow the tip: they sit at y -.8 and -.5 for low 0, but at -1.35 and -1.2
        // for low -1, so a short icicle keeps a tapering shape.
        const Outline spike{{x - wide, -1.8, true}, {x + wide, -1.8, true}, {x + wide * .6, low * .55 - .8},
            {x + wide * .5, low * .7 - .5}, {x, low, true}, {x - wide * .45, low * .7 - .5}, {x - wide * .72, low * .55 - .8}};
        pen.shape(spike, pale, thick, {wide * .5, -.04, -.42, .5});
        pen.line({{x + wide * .3, -1.5}, {x + wide * .2, low * .6 - .62}}, thin * 1.4, white);
    }
    // The square makes the drop start slowly: halfway through stir it has only come from -1.5 to
    // -1.125. The sixth power keeps it nearly full until late, .98 at stir .5 and .47 at .9, then
    // brings it to 0 at the tip, so starting again shows no jump.
    const double fall = -1.5 + 1.5 * stir * stir, fat = 1 - std::pow(stir, 6); // a drop runs down to the tip
    pen.shape({{0, fall - .16 * fat, true}, {.09 * fat, fall}, {0, fall + .09 * fat}, {-.09 * fat, fall}}, colour, thin * fat,
        flatLight);
    pen.dot(.02, fall, .03 * fat, white);
    // Last of all, to cover the flat tops at y -1.8 and the place where the drop sets out.
    pen.shape({{-.74, -1.72}, {-.7, -1.94}, {-.2, -2}, {.3, -1.98}, {.72, -1.92}, {.76, -1.7}, {.5, -1.56}, {.3, -1.68, true},
                  {.06, -1.46}, {-.2, -1.66, true}, {-.46, -1.54}},
        white, thick, {.05, -.1, -.22, 0});
}

// Glow first, then the leaning prisms, the tall one, the small ones in front, and finally stones
// over their feet.
void crystal(Pen& pen, Colour colour, double stir)
{
    // Paints one prism standing at the origin: the outlined whole, then a dark left face, a light
    // right face and the lightest at the tip. Its Local ends with the call, so turns don't add up.
    const auto prism = [&](double turn, double high, double wide, Colour tint) {
        const Local own(pen.c, {.turn = turn});
        // Where the tip begins. It depends on the width, so slim and broad prisms get points of
        // like proportions: high 2 and wide .36 give -1.586.
        const double neck = -high + wide * 1.15;
        pen.flat({{-wide, neck, true}, {-wide * .1, -high, true}, {wide, neck + .06, true}, {wide * .8, -.12, true},
                     {-wide * .8, -.12, true}},
            tint, thick);
        pen.flat({{-wide, neck, true}, {-wide * .1, -high, true}, {-wide * .3, neck + .12, true}, {-wide * .3, -.12, true},
                     {-wide * .8, -.12, true}},
            tone(tint, -.5));
        pen.flat({{wide * .45, neck + .12, true}, {wide, neck + .06, true}, {wide * .8, -.12, true}, {wide * .4, -.12, true}},
            hot(tint, .45));
        pen.flat(
            {{-wide * .1, -high, true}, {wide, neck + .06, true}, {wide * .45, neck + .12, true}, {-wide * .3, neck + .12, true}},
            hot(tint, .7));
    };
    light(pen.c, 0, -1, 1.5, colour, .35 + .15 * swing(stir));
    prism(-.5, 1.25, .24, tone(colour, -.15));
    prism(.56, 1.36, .25, tone(colour, -.15));
    prism(.02, 2, .36, colour);
    prism(-.24, .86, .2, colour);
    prism(.3, .7, .17, colour);
    // Rows are x, half width and height. The stones hide the prisms' cut ends at y -.12.
    for (const auto& [x, wide, high] : {std::array{-.62, .3, .3}, {.64, .3, .34}, {-.2, .28, .22}, {.24, .3, .26}})
        pen.shape({{x - wide, 0, true}, {x - wide * .7, -high * .8, true}, {x + wide * .1, -high, true},
                      {x + wide * .8, -high * .6, true}, {x + wide, 0, true}},
            blend(colour, rgb("#7a7288"), .8), thick, slim);
    glint(pen, .16, -1.14 - .36 * swing(stir), .24 + .05 * swing(stir));
}

/// `colour` tints its clouds.
void rainbow(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.squash = .02 * swing(stir)});
    // An open arch from left foot to right foot, its crest at -.5 - r, so -1.98 for the outer
    // edge. The return type must be written out, as a braced list gives the lambda none. Inside
    // this function the name hides the helper arch.
    const auto arch = [](double r) -> Outline {
        return {{-r, -.1, true}, {-r, -.5}, {-r * .71, -.5 - r * .71}, {0, -.5 - r}, {r * .71, -.5 - r * .71}, {r, -.5},
            {r, -.1, true}};
    };
    Outline all = arch(1.48);
    const Outline inside = arch(.7);
    // The inner edge is added backwards, so the outline runs out along one arch and home along the
    // other. Added forwards, it would cross itself between the feet.
    all.insert(all.end(), inside.rbegin(), inside.rend());
    pen.flat(all, rgb("#f2433c"), thick);
    pen.clip(all);
    constexpr const char* bands[]{"#f2433c", "#ff9430", "#ffd93b", "#58c95a", "#3f9df2", "#8a5be0"};
    // Stripes are .14 wide but only .13 apart, so no gap shows between them. The first reaches
    // 1.485 and the last .695, just past the edges at 1.48 and .7, where the clip trims them.
    for (int i = 0; i < 6; ++i) pen.line(arch(1.415 - i * .13), .14, rgb(bands[i]));
    pen.end();
    // The clouds follow pen.end, as they have to spread beyond the arch to cover its feet.
    for (const int side : {-1, 1}) cloud(pen, side * 1.1 + .05 * swing(stir + .25), -.06, .52, hot(colour, .82));
}

/// Ringed; a moon goes round it.
void planet(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.y = -1, .turn = -.3});
    // The whole ring, an ellipse made of x and y from two circles. It runs from -pi / 2 round to 3
    // pi / 2, so its seam is at the back, where the ball covers it.
    const auto ring = [&] {
        Outline round; // it begins behind the planet
        for (int i = -4; i <= 12; ++i) round.push_back({polar(1.42, i * pi / 8).x, polar(.44, i * pi / 8).y});
        rod(pen, round, .19, hot(gold, .3));
        pen.line(round, .05, tone(gold, -.4));
    };
    // One unit of stir is one full round, so the moon ends where it began. The .9 only sets the
    // starting point, and the sign of y tells whether it is behind the planet or before it.
    const Knot way = polar(1, stir * 2 * pi + .9);
    const auto moon = [&] { pen.shape(oval(way.x * 1.2, way.y * .5 - .2, .17, .17), hot(colour, .8), thick, {.06, -.03}); };
    // This test and the one at the end exclude each other, so the moon is drawn once. It changes
    // sides near x 1.2 or -1.2, clear of the ball's radius of .86.
    if (way.y < 0) moon();
    ring();
    const Outline ball = oval(0, 0, .86, .86);
    pen.shape(ball, colour, thick, flatLight);
    pen.clip(ball);
    // Rows are top, height and shade. The bands reach x -1 and 1, wider than the ball, and rely on
    // the clip.
    for (const auto& [y, high, shade] : {std::array{-.56, .16, .4}, {-.1, .2, -.3}, {.4, .12, .4}, {.7, .2, -.3}})
        pen.flat({{-1, y, true}, {0, y + .1}, {1, y, true}, {1, y + high, true}, {0, y + high + .12}, {-1, y + high, true}},
            tone(colour, shade));
    pen.flat(oval(.3 - .1 * swing(stir), -.22, .18, .1), tone(red, .2), thin);
    fill(pen.c, {{-.2, -1, true}, {-.5, -.3}, {-.1, .5}, {.9, .6, true}, {.4, 1.2, true}, {-1.2, 1, true}, {-1, -1, true}}, ink,
        .36);
    pen.end();
    // Limits the second ring to y 0 and below, its near half. The far half stays hidden behind the
    // ball, so the ring seems to pass round it.
    pen.clip({{-2, 0, true}, {2, 0, true}, {2, 1, true}, {-2, 1, true}});
    ring();
    pen.end();
    if (way.y >= 0) moon();
}

/// With what it has picked up.
void snowball(Pen& pen, Colour colour, double stir)
{
    const Colour snow = hot(blend(rgb("#cfe4ff"), colour, .15), .65);
    // Stick and arm begin inside the ball, which is painted over them, so only their outer ends
    // stick out.
    rod(pen, {{.5, -1.5}, {.9, -1.94}}, .07, wood);
    rod(pen, {{-.7, -.7}, {-1.1, -.5}}, .16, colour);
    pen.shape(oval(-1.14, -.56 + .04 * swing(stir), .13, .22, -.4), red, thick, slim);
    pen.shape(fleece(0, -1, .96, .96, 9), snow, thick, {.24, -.2, -.3, .4});
    pen.line({{.1, -1.04}, {-.1, -.86}, {-.3, -1.1}, {0, -1.42}, {.46, -1.14}, {.3, -.56}, {-.3, -.46}}, thick, tone(snow, -.35));
}
}

// The orientation has to suit the painter: icicle has its tip at y 0 and is TipDown, crystal
// points up to -2 and is TipUp. Crystal gives no number and takes Thing's default.
std::vector<Thing> landscape()
{
    return {
        {"mountain", mountain, "popsUp", Thing::Upright, 1.6},
        {"iceberg", iceberg, "popsUp", Thing::Upright, 1.4},
        {"snowman", snowman, "falls", Thing::Upright, 1.2},
        {"icicle", icicle, "rains", Thing::TipDown, 1.2},
        {"rainbow", rainbow, "popsUp", Thing::Upright, 1.4},
        {"planet", planet, "falls", Thing::Upright, 1.2},
        {"crystal", crystal, "popsUp", Thing::TipUp},
        {"snowball", snowball, "rolls", Thing::Tumbles, 1.2},
    };
}
}
