/*
 * Supplies parts for painters to build with. Some functions only compute an Outline or a number
 * and leave the drawing to the caller, the others draw at once through the Pen, from back to
 * front. Sizes come in as arguments and details are mostly fractions of them, so a part keeps its
 * proportions when scaled. Movement comes in as stir or turn, and nothing is kept between calls.
 */
#include "studio/drawings/things/Details.h"

namespace drawings {

// Three points make a bump: a notch at .88 of the radius, marked true, and two points at 1.07.
// With 5 bumps that is 15 points, 24 degrees apart. With no bumps the outline comes back empty.
Outline fleece(double x, double y, double wide, double high, int bumps)
{
    Outline points;
    for (int i = 0; i < bumps * 3; ++i) {
        const double angle = i * 2 * pi / (bumps * 3), far = i % 3 ? 1.07 : .88;
        points.push_back({x + wide * far * std::cos(angle), y + high * far * std::sin(angle), i % 3 == 0});
    }
    return points;
}

void eye(Pen& pen, double x, double y, double radius, bool grim, Colour colour)
{
    // Discs laid on one another. The ink one is larger by thin and leaves a rim; the pupil sits to
    // the right but reaches only .25 + .62 = .87 of the radius, so it stays inside.
    pen.dot(x, y, radius + thin, ink);
    pen.dot(x, y, radius, colour);
    pen.dot(x + radius * .25, y, radius * .62, ink, .85);
    pen.dot(x + radius * .45, y - radius * .3, radius * .24, white);
    if (grim) pen.line({{x - radius * 1.3, y - radius * 1.35}, {x + radius * 1.4, y - radius * .5}}, thick * 1.7);
}

void legs(Pen& pen, double back, double front, double top, double width, Colour colour, Colour hoof, double stir)
{
    // The far pair first, .24 to the right and darker, so that the near pair covers it.
    for (const bool near : {false, true})
        for (const double hip : {back, front}) {
            // The sign pairs the legs crosswise: near front and far back get .13, near back and
            // far front -.13. Comparing doubles with == works here because hip is a plain copy of
            // front.
            const double x = hip + (near ? 0 : .24), step = swing(stir) * (near == (hip == front) ? .13 : -.13);
            // A near foot is in the air while its step points right: at a step of .13 it is .104
            // up. Far feet stay at -.05, a little higher because they are further off.
            const double foot = x + step, half = width / 2, ground = near ? -std::max(0.0, step) * .8 : -.05;
            pen.shape({{x - half * 1.25, top, true}, {x + half * 1.25, top, true}, {foot + half, ground, true},
                          {foot - half, ground, true}},
                near ? colour : tone(colour, -.5), thick, slim);
            pen.flat({{foot - half, ground - .15, true}, {foot + half, ground - .15, true}, {foot + half, ground, true},
                         {foot - half, ground, true}},
                near ? hoof : tone(hoof, -.4));
        }
}

void spokedWheel(Pen& pen, double x, double y, double radius, Colour colour, double turn)
{
    pen.shape(circle(x, y, radius), colour, thick, slim);
    pen.flat(circle(x, y, radius * .68), tone(colour, -.75), thin);
    for (int i = 0; i < 6; ++i) {
        // turn counts in gaps between spokes, not in whole turns: going from 0 to 1 moves the
        // wheel by 60 degrees, onto itself. The spokes reach .7, past the dark disc at .68, to
        // meet the rim.
        const double angle = (i + turn) * pi / 3;
        pen.line({{x, y}, {x + std::cos(angle) * radius * .7, y + std::sin(angle) * radius * .7}}, radius * .2, tone(colour, .2));
    }
    pen.flat(circle(x, y, radius * .24), gold, thin);
}

Outline cloth(double x, double y, double length, double high, double tip, double stir)
{
    Outline points;
    constexpr int steps = 6;
    const auto at = [&](int i, double side) -> Knot {
        // The wave grows from .039 of high at the pole to .169 at the far end. Subtracting stir
        // makes it run away from the pole, one full cycle for each 1 of stir.
        const double far = i / double(steps), wave = .13 * high * (.3 + far) * std::sin(far * 7 - stir * 2 * pi);
        return {x + length * far, y + wave + side * std::lerp(high, tip, far) / 2, i == 0 || i == steps};
    };
    // Along the upper edge and back along the lower one, 14 points in all, so the outline does not
    // cross itself. With tip 0 the two far corners meet in a point.
    for (int i = 0; i <= steps; ++i) points.push_back(at(i, -1));
    for (int i = steps; i >= 0; --i) points.push_back(at(i, 1));
    return points;
}

// A swing of 1 gives 0, 0 gives .5 and -1 gives 1.
double lift(double stir, int times) { return .5 - .5 * swing(stir * times); }

void shine(Pen& pen, const Outline& points, double width) { pen.line(points, width, white); }

void flame(Pen& pen, Point at, double size, double stir)
{
    // The glow uses the caller's frame and lies behind the flame, so it comes before Local.
    light(pen.c, at.x, at.y - size * .5, size * (2.1 + .2 * swing(stir * 3)), {1, .6, .2}, .7);
    const double lean = .16 * swing(stir), high = 1 + .08 * swing(stir * 3);
    // Scales about the foot of the flame, so the three tongues nest and share their base. The
    // sides take half of lean and the tip all of it.
    const auto tongue = [&](double k) -> Outline {
        return {{0, 0}, {.34 * k, -.22 * k}, {(.22 + lean * .5) * k, -.62 * k}, {lean * k, -high * k, true},
            {(lean * .5 - .24) * k, -.56 * k}, {-.34 * k, -.22 * k}};
    };
    const Local local(pen.c, {.x = at.x, .y = at.y, .size = size});
    // Divided by size because Local scales the line too; size must not be 0.
    pen.flat(tongue(1), {1, .45, .13}, thick / size * .8);
    pen.flat(tongue(.74), {1, .8, .25});
    pen.flat(tongue(.4), white);
}

void steam(Pen& pen, Point at, double high, double stir)
{
    for (const int side : {-1, 1}) {
        // The curls are half a cycle apart. k is 0 at both ends of a life, and the test below
        // skips a curl under .1, which hides its jump back to the start.
        const double age = std::fmod(stir + (side > 0 ? .75 : .25), 1), k = std::sin(age * pi);
        if (k < .1) continue;
        const Local local(pen.c, {.x = at.x + side * .24, .y = at.y - high * .45 * age, .size = high * k});
        pen.flat({{0, 0, true}, {.2, -.2}, {.04, -.46}, {.1, -.8, true}, {-.16, -.48}, {-.02, -.2}}, cream, thin / high);
    }
}

void eyes(Pen& pen, Point at, double apart, double size, Colour colour)
{
    for (const int side : {-1, 1}) {
        pen.dot(at.x + side * apart, at.y, size, colour);
        pen.dot(at.x + side * apart + size * .2, at.y, size * .5, ink);
    }
}

Outline heart(double x, double y, double size)
{
    // Starts at the lower tip. (x, y) is inside the heart, which reaches size below it and .8 of
    // size above.
    return {{x, y + size, true}, {x - size * .95, y - size * .1}, {x - size * .55, y - size * .8}, {x, y - size * .4, true},
        {x + size * .55, y - size * .8}, {x + size * .95, y - size * .1}};
}

void dotEyes(Pen& pen, double x, double y, double apart, double radius)
{
    for (const int side : {-1, 1}) {
        pen.dot(x + side * apart, y, radius, ink, .8);
        pen.dot(x + side * apart + radius * .25, y - radius * .35, radius * .35, white);
    }
}

void cloud(Pen& pen, double x, double y, double radius, Colour colour)
{
    // The first and last points share one height, so the closing edge makes a level underside.
    const Outline puffs{{x - radius, y + radius * .1, true}, {x - radius * 1.02, y - radius * .3},
        {x - radius * .6, y - radius * .5, true}, {x - radius * .2, y - radius * .95}, {x + radius * .32, y - radius * .6, true},
        {x + radius * .85, y - radius * .62}, {x + radius * 1.1, y - radius * .1}, {x + radius * .9, y + radius * .1, true}};
    pen.shape(puffs, colour, thick, {radius * .12, -radius * .16, -.25, 0});
}

void sprig(Pen& pen, double x, double y, double toX, double toY, Colour colour) // one small leaf
{
    pen.shape(lock(x, y, toX, toY, .3, .12), colour, thick * .8, slim);
    // The vein stops at .7 of the way, short of the tip.
    pen.line({{x, y}, {x + (toX - x) * .7, y + (toY - y) * .7}}, thin);
}
}
