/*
 * Draws tools, toys and regalia and lists them in tools(). A Local shifts or turns what is drawn
 * after it until its scope ends, so its place matters: parts meant to stay on the ground or hang
 * free are painted before it. Other motion is worked into the coordinates from stir, and parts
 * that must stay joined take the same value. The bearing in the table has to agree with the
 * drawing: sword and plug have their points at y 0 and go TipDown, trowel has its point at -2 and
 * goes TipUp.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {
namespace {

/// To the right.
void plough(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .02 * swing(stir)});
    for (int i = 0; i < 4; ++i) { // earth flies up behind the share
        // Four clods a quarter of a cycle apart, each on an arc from x -.5 back to -1.4. turn * (1
        // - turn) is 0 at both ends and .25 halfway, so a clod leaves and lands at y -.1 and rises
        // at most .6 times its own scatter factor. It shrinks from .12 to .048 on the way.
        const double turn = std::fmod(stir + i * .25, 1);
        pen.flat(circle(-.5 - .9 * turn, -.1 - 2.4 * turn * (1 - turn) * (.6 + .4 * scatter(i)), .12 * (1 - turn * .6)),
            tone(wood, -.5), thin);
    }
    pen.shape(strip({{-1.18, -1.92}, {-.86, -1.72}, {-.3, -.8}, {.1, -.4}}, .13), tone(colour, -.4), thick, slim);
    pen.shape(strip({{-.4, -.5}, {.1, -1.04}, {.7, -1.1}, {1.34, -.74}}, .24, .18), colour, thick, slim);
    pen.shape(strip({{-1.5, -1.72}, {-1.16, -1.56}, {-.6, -.8}, {-.2, -.3}}, .15), colour, thick, slim);
    pen.flat(strip({{-1.52, -1.73}, {-1.26, -1.62}}, .2), red, thick);
    spokedWheel(pen, 1.24, -.36, .34, tone(colour, -.2), stir);
    pen.shape({{.98, 0, true}, {.42, -.26}, {.12, -.94, true}, {-.34, -.78}, {-.4, -.3}, {-.72, 0, true}}, steel, thick, rounded);
    pen.line({{.1, -.78}, {.26, -.32}, {.66, -.08}}, thick, hot(steel, .8));
}

void kite(Pen& pen, Colour colour, double stir)
{
    Outline tail;
    // The sway grows from 0 at the top knot through half at the next to full from the third on,
    // which keeps the tail fastened to the kite's low corner at (0, -.78). Taking stir off the
    // angle sends the wave down the tail, one full period a cycle. The last knot ends at y 0.
    for (int i = 0; i <= 6; ++i)
        tail.push_back({.17 * std::sin(i * 1.25 - stir * 2 * pi) * std::min(1.0, i / 2.0), -.78 + i * .13});
    pen.flat(strip(tail, .05), cream, thin * 1.2);
    // Bows are tied to knots already reckoned, so they ride the wave. The indices must stay within
    // the seven knots of the tail.
    for (const int i : {2, 4, 6})
        for (const int side : {-1, 1})
            pen.flat({{tail[i].x, tail[i].y, true}, {tail[i].x + side * .2, tail[i].y - .11, true},
                         {tail[i].x + side * .2, tail[i].y + .08, true}},
                i == 4 ? gold : colour, thin * 1.3);
    // Declared only after the tail, so that the kite turns about the corner where the tail hangs
    // and the tail doesn't turn with it.
    const Local local(pen.c, {.y = -.78, .turn = .1 * swing(stir)});
    const Knot top{0, -1.22, true}, right{.66, -.74, true}, low{0, 0, true}, left{-.66, -.74, true}, middle{0, -.74, true};
    pen.shape({top, right, low, left}, colour, thick, slim);
    pen.flat({top, right, middle}, blend(colour, cream, .8));
    pen.flat({low, left, middle}, blend(colour, cream, .8));
    pen.line({top, low}, thin);
    pen.line({left, right}, thin);
    pen.flat(circle(0, -.74, .14), gold, thin);
}

/// On its back wheels.
void skateboard(Pen& pen, Colour colour, double stir)
{
    // The origin moves to the hub of the near back wheel, whose radius is also .24, so however the
    // board tips about it, the wheel still touches the ground.
    const Local whole(pen.c, {.x = -.8, .y = -.24, .turn = -.42 + .06 * swing(stir)});
    const auto roll = [&](double x, double y, double radius, Colour tint) {
        pen.shape(circle(x, y, radius), tint, thick, slim);
        pen.flat(circle(x, y, radius * .45), steel, thin);
        pen.line({{x, y}, {x + std::cos(stir * 2 * pi) * radius * .7, y + std::sin(stir * 2 * pi) * radius * .7}}, thin);
    };
    for (const double x : {.16, 1.76}) roll(x, -.1, .2, tone(gold, -.5));
    for (const double x : {.0, 1.6})
        pen.shape({{x - .12, -.36, true}, {x + .16, -.36, true}, {x + .06, 0, true}, {x - .04, 0, true}}, steel, thick, slim);
    for (const double x : {.0, 1.6}) roll(x, 0, .24, gold);
    pen.shape({{-.82, -.72}, {-.5, -.82}, {.1, -.7, true}, {1.7, -.7, true}, {2.26, -.84}, {2.5, -.74}, {2.2, -.46},
                  {1.6, -.34, true}, {0, -.26, true}, {-.54, -.4}},
        colour, thick, {0, -.1, -.55, 0});
    pen.flat(strip({{.3, -.57}, {1.34, -.57}}, .1), cream);
}

/// A dial that walks on two pointed legs.
void compass(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .04 * swing(stir)});
    for (const int side : {-1, 1}) {
        // Hangs each leg from the hinge at y -1.3. The side factor mirrors the spread, and the
        // phases, stir - .25 and stir + .25, put the legs half a cycle apart.
        const Local leg(pen.c, {.y = -1.3, .turn = side * (-.4 + .06 * swing(stir - side * .25))});
        // Of side * swing only one sign is above 0, so just one steel point is drawn in at a time:
        // a swing of .5 shortens the right one by .05 and leaves the left alone.
        const double lift = .1 * std::max(0.0, side * swing(stir));
        pen.shape({{-.13, 0, true}, {-.12, .8, true}, {.12, .8, true}, {.13, 0, true}}, colour, thick, slim);
        pen.flat({{-.09, .78, true}, {0, 1.38 - lift, true}, {.09, .78, true}}, steel, thick);
        pen.flat(strip({{-.15, .76}, {.15, .76}}, .13), tone(colour, -.3), thin);
    }
    pen.shape(strip({{0, -1.8}, {0, -2}}, .2), tone(colour, -.3), thick, slim);
    pen.shape(circle(0, -1.36, .54), colour, thick, slim);
    pen.flat(circle(0, -1.36, .39), cream, thin);
    for (int i = 0; i < 4; ++i) pen.dot(std::cos(i * pi / 2) * .31, -1.36 + std::sin(i * pi / 2) * .31, .03, ink);
    const Local needle(pen.c, {.y = -1.36, .turn = .6 + .5 * swing(stir)});
    pen.flat({{-.1, 0, true}, {0, -.34, true}, {.1, 0, true}}, red, thin * .6);
    pen.flat({{-.1, 0, true}, {0, .34, true}, {.1, 0, true}}, rgb("#3f6fb5"), thin * .6);
}

/// The ink has the colour.
void stamp(Pen& pen, Colour colour, double stir)
{
    // For a swing between -1 and 1 this runs from 0, with the stamp down on its ink, to .24. The
    // puddle is drawn before the Local and stays, while the drops fly out with the height: at .24
    // they're at x 1.04 and y -.224.
    const double up = .12 + .12 * swing(stir);
    pen.flat(oval(0, -.04, .07 * 11, .07), colour);
    for (const int side : {-1, 1}) pen.flat(circle(side * (.92 + up * .5), -.08 - up * .6, .06), colour, thin);
    const Local tool(pen.c, {.y = -up});
    pen.shape(slab(-.78, -.2, .78, 0), colour, thick, slim);
    pen.shape({{-.2, -.5, true}, {-.13, -.9}, {-.36, -1.3}, {-.28, -1.66}, {0, -1.78}, {.28, -1.66}, {.36, -1.3}, {.13, -.9},
                  {.2, -.5, true}},
        wood, thick, rounded);
    pen.shape({{-.86, -.18, true}, {-.84, -.46}, {-.6, -.56, true}, {.6, -.56, true}, {.84, -.46}, {.86, -.18, true}},
        tone(wood, -.25), thick, slim);
    pen.shape(strip({{-.17, -.66}, {.17, -.66}}, .12), gold, thin * 1.3, slim);
    pen.line({{-.2, -1.5}, {-.12, -1.62}}, thick, cream);
}

/// Turns once.
void coin(Pen& pen, Colour colour, double stir)
{
    // face is the cosine of the turn: above 0 shows the front, below 0 the back, and its size is
    // how wide the coin looks, held at .04 or more so that it's still there edge on. side moves
    // the near face off the middle to leave the rim in view. At stir .125 it's about -.09, at .375
    // about .09.
    const double face = std::cos(stir * 2 * pi), wide = std::max(.04, std::abs(face)),
                 side = std::sin(stir * 2 * pi) * (face < 0 ? 1 : -1) * .13;
    Outline edge; // the hull of both faces
    for (int i = 0; i < 12; ++i) {
        // Knots 0 to 5 lie between -75 and 75 degrees and move right by the size of side, 6 to 11
        // lie opposite and move left, so the outline spans both faces.
        const double angle = (i - 2.5) * pi / 6;
        edge.push_back({(i < 6 ? 1 : -1) * std::abs(side) + std::cos(angle) * .97 * wide, -1 + std::sin(angle) * .97});
    }
    pen.flat(edge, tone(colour, -.45), thick);
    pen.shape(oval(side, -1, .97 * wide, .97), colour, thin, slim);
    if (wide < .2) return;
    pen.flat(oval(side, -1, .74 * wide, .74), tone(colour, -.2), thin);
    Outline star;
    for (int i = 0; i < 10; ++i) {
        // Odd knots lie in, even ones out. Taking off 2.5 steps of 36 degrees points the first tip
        // straight up, and wide squeezes only x.
        const double radius = i % 2 ? .26 : .58, angle = (i - 2.5) * pi / 5;
        star.push_back({side + std::cos(angle) * radius * wide, -1 + std::sin(angle) * radius, true});
    }
    if (face > 0)
        pen.shape(star, hot(colour, .45), thin, slim);
    else
        pen.flat({{side - .3 * wide, -1.3, true}, {side + .3 * wide, -1.3, true}, {side + .3 * wide, -.7, true},
                     {side - .3 * wide, -.7, true}},
            ink, thick);
    pen.line({{side - .8 * wide, -1.26}, {side - .62 * wide, -1.58}, {side - .34 * wide, -1.78}}, thick, white);
}

void crown(Pen& pen, Colour colour, double stir)
{
    pen.flat({{-.84, -.3, true}, {-.86, -.9}, {0, -1.3}, {.86, -.9}, {.84, -.3, true}}, tone(red, -.3), thick); // velvet
    pen.shape(
        {{-.86, -.2, true}, {-1.08, -1.42, true}, {-.62, -.9, true}, {-.52, -1.6, true}, {-.2, -.96, true}, {0, -1.76, true},
            {.2, -.96, true}, {.52, -1.6, true}, {.62, -.9, true}, {1.08, -1.42, true}, {.86, -.2, true}, {0, -.1}},
        colour, thick, rounded);
    const Knot tips[] = {{-1.08, -1.44}, {-.52, -1.64}, {0, -1.82}, {.52, -1.64}, {1.08, -1.44}};
    for (int i = 0; i < 5; ++i) pen.shape(circle(tips[i].x, tips[i].y, .13), i % 2 ? cream : red, thick, slim);
    pen.shape(strip({{-.9, -.26}, {0, -.14}, {.9, -.26}}, .3), hot(colour, .35), thick, slim);
    // i % 2 is -1 for i = -1, which still counts as true, so both sides get the same colours. The
    // square term lifts the outer gems to -.26, along the curve of the band.
    for (int i = -2; i <= 2; ++i) pen.flat(circle(i * .36, -.14 - .03 * i * i, .085), i % 2 ? rgb("#4fb6e8") : red, thin);
    glint(pen, -.62, -1.1, .3 * swing(stir));
    glint(pen, .5, -.9, .3 * swing(stir - .5));
}

void horseshoe(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .08 * swing(stir)});
    const Outline way{{-.5, -1.9}, {-.74, -1.3}, {-.62, -.62}, {0, -.24}, {.62, -.62}, {.74, -1.3}, {.5, -1.9}};
    pen.shape(strip(way, .46), colour, thick, slim);
    pen.flat(strip({way.begin() + 1, way.end() - 1}, .16), tone(colour, -.55));
    for (const Knot at : {Knot{-.73, -1.2}, {-.7, -.84}, {-.48, -.48}, {.73, -1.2}, {.7, -.84}, {.48, -.48}})
        pen.flat(circle(at.x, at.y, .06), gold, thin * .8);
    for (const int side : {-1, 1})
        pen.shape(strip({{side * .24, -1.84}, {side * .76, -1.94}}, .17), tone(colour, .3), thick, slim);
    glint(pen, -.8, -1.5, .32 * swing(stir));
    glint(pen, .3, -.26, .32 * swing(stir - .5));
}

/// On its point.
void sword(Pen& pen, Colour colour, double stir)
{
    // The turn is about (0, 0), where the point is, so the sword sways without leaving its spot.
    const Local whole(pen.c, {.turn = .2 + .03 * swing(stir)});
    pen.flat({{-.13, -1.5, true}, {-.13, -.28, true}, {0, 0, true}, {.13, -.28, true}, {.13, -1.5, true}}, colour, thick);
    pen.flat({{0, -1.5, true}, {0, 0, true}, {.13, -.28, true}, {.13, -1.5, true}}, tone(colour, -.45));
    pen.line({{-.065, -1.34}, {-.065, -.36}}, .05, white);
    pen.shape(strip({{0, -1.5}, {0, -1.88}}, .12), tone(red, -.2), thick, slim);
    pen.shape(strip({{-.42, -1.46}, {-.2, -1.53}, {.2, -1.53}, {.42, -1.46}}, .12), gold, thick, slim);
    pen.shape(circle(0, -1.92, .11), gold, thick, slim);
    glint(pen, .02, -.3 - .8 * (.5 - .5 * swing(stir)), .32 * swing(stir * 2));
}

void axe(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .1 + .04 * swing(stir)});
    pen.shape(strip({{-.06, 0}, {.02, -.6}, {-.06, -1.3}, {-.04, -2}}, .24, .18), wood, thick, slim);
    pen.flat(strip({{-.05, -.04}, {-.02, -.34}}, .28), red, thick);
    pen.shape(
        {{-.42, -1.8, true}, {.14, -1.78}, {.66, -2.02, true}, {.92, -1.46}, {.7, -.8, true}, {.2, -1.22}, {-.42, -1.32, true}},
        colour, thick, slim);
    // Shares its first three knots with the head's cutting edge; move them in both places or the
    // bright bevel comes off the edge.
    pen.flat({{.66, -2.02, true}, {.92, -1.46}, {.7, -.8, true}, {.62, -1.02}, {.7, -1.46}, {.54, -1.92}}, hot(colour, .75),
        thin * .7);
    pen.flat(circle(-.05, -1.56, .09), gold, thin);
    glint(pen, .78, -1.7, .32 * swing(stir));
}

/// A pair of scales that tips.
void scales(Pen& pen, Colour colour, double stir)
{
    const double tip = .2 * swing(stir);
    pen.shape(mirrored({{0, -1.9, true}, {.08, -1.6}, {.08, -.36}, {.46, -.14}, {.5, 0, true}}), colour, thick, slim);
    rod(pen, {{-.9, -1.6 - tip}, {0, -1.66}, {.9, -1.6 + tip}}, .1, gold);
    for (const int side : {-1, 1}) {
        // The pan's origin is the beam's end on its side, -1.6 plus or minus tip, so the two stay
        // joined. With no turn of its own it hangs level however the beam leans.
        const Local pan(pen.c, {.x = side * .9, .y = -1.6 + side * tip});
        rod(pen, {{-.34, .76, true}, {0, 0, true}, {.34, .76, true}}, .025, cream, thin * .7);
        pen.shape(mirrored({{.42, .76, true}, {.26, .96}, {0, 1}}), colour, thick, slim);
    }
    pen.shape(circle(0, -1.66, .13), red, thick, slim);
}

void trowel(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -.6}, {0, -1}}, .08, iron);
    pen.shape(block(-.14, -.66, .14, 0, .08), colour, thick, slim);
    pen.shape(mirrored({{0, -2, true}, {.54, -.98, true}, {0, -.8, true}}), steel, thick, rounded);
    pen.line({{0, -.84}, {0, -1.3}}, thick, iron);
    pen.shape(fleece(.14, -1.3, .2, .16, 4), cream, thin, slim);
    glint(pen, 0, -1.8, .26 * swing(stir));
}

void plug(Pen& pen, Colour colour, double stir)
{
    rod(pen, {{0, -1.4}, {.06, -1.8}, {.5, -1.92}, {.8, -1.66 + .08 * swing(stir)}, {1.1, -1.84}}, .12, iron);
    for (const double x : {-.28, .28}) pen.shape(block(x - .08, -.6, x + .08, 0, .06), gold, thick, slim);
    pen.shape(mirrored({{.16, -1.56, true}, {.22, -1.3, true}, {.52, -1.1}, {.56, -.6, true}}), colour, thick, rounded);
    pen.shape(block(-.68, -.68, .68, -.48), tone(colour, -.25), thick, slim);
    for (const double x : {-.2, 0., .2}) pen.line({{x, -1.08}, {x, -.82}}, thin);
    // The cast makes four steps of a cycle, 0 to 3 for stir below 1, so this value jumps instead
    // of gliding.
    bolt(pen.c, -.28, -.12, .3, -.14, .1, gold, 1, int(stir * 4), 0);
}
}

std::vector<Thing> tools()
{
    return {
        {"kite", kite, "fliesBy"},
        {"skateboard", skateboard, "fliesBy"},
        {"compass", compass, "marches", Thing::Upright, 1.3},
        {"stamp", stamp, "falls"},
        {"coin", coin, "rains", Thing::Tumbles},
        {"crown", crown, "falls"},
        {"horseshoe", horseshoe, "hails", Thing::Tumbles},
        {"plough", plough, "marches", Thing::Upright, 1.3},
        {"sword", sword, "rains", Thing::TipDown, 1.3},
        {"axe", axe, "hails", Thing::Tumbles, 1.3},
        {"scale", scales, "popsUp", Thing::Upright, 1.3},
        {"trowel", trowel, "hails", Thing::TipUp, 1.2},
        {"plug", plug, "falls", Thing::TipDown},
    };
}
}
