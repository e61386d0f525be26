/*
 * Paints small things one might pick up, and lists them in finds() with their movements. The
 * painters work in a frame with y growing downwards, the foot near 0 and the top near -2; round
 * things are centred on or about y = -1. Gloss and patterns that would run over an edge are drawn
 * between pen.clip and pen.end, and what should lie on top follows after end. stir sways, squashes
 * or turns them, and no state is kept.
 */
#include "studio/drawings/things/Details.h"
#include "studio/drawings/things/Thing.h"
#include <tuple>

namespace drawings {
namespace {

/// A spiral one, somebody lives in it.
void shell(Pen& pen, Colour colour, double stir)
{
    const double peep = .1 * swing(stir);
    for (int i = 0; i < 5; ++i) { // whorl on whorl, the lowest in front
        // share goes from 0 at the tip to 1 at the bottom, and the powers space the whorls a
        // little unevenly. The middle one, at share .5, lies at -1.24 and is .52 wide to either
        // side.
        const double share = i / 4.0, high = -1.8 + 1.24 * std::pow(share, 1.15), wide = .16 + .68 * std::pow(share, .9);
        pen.shape(oval(.14 - .14 * share, high, wide, .17 + .34 * share, -.2), i % 2 ? blend(colour, cream, .65) : colour, thick,
            {.05 + .1 * share, -.08, -.45, .4});
    }
    pen.flat({{.1, -.06}, {-.1, -.4}, {.12, -.76}, {.56, -.78}, {.74, -.46}, {.54, -.08}}, blend(colour, cream, .8), thick);
    pen.flat({{.14, -.1}, {.04, -.4}, {.2, -.64}, {.5, -.66}, {.62, -.42}, {.46, -.12}}, tone(colour, -.8));
    for (const int side : {0, 1}) {
        // Both eyes rise together, the left one by .6 of peep, so they do not move as one piece.
        // The stalk ends at the same y as its eye.
        const double x = .26 + side * .26, y = -.62 - peep * (side ? 1 : .6);
        rod(pen, {{x, -.1}, {x, y}}, .05, red);
        pen.shape(oval(x, y, .12, .13), white, thick * .7, flatLight);
        pen.dot(x + .03, y, .06, ink);
    }
    for (const int side : {-1, 1}) { // his claws
        const double x = .38 + side * .26;
        pen.shape({{x - .04, 0}, {x - .19, -.12}, {x - .12, -.34, true}, {x - .01, -.16, true}, {x + .12, -.36, true},
                      {x + .19, -.1}, {x + .06, 0}},
            red, thick * .8, slim);
    }
}

void pearl(Pen& pen, Colour colour, double stir)
{
    const Outline ball = oval(0, -1, .97, .97);
    pen.shape(ball, hot(colour, .55), thick, {.26, -.2, -.3, 0});
    // Keeps the inner ovals and the coloured arcs within the ball until end. The highlight and the
    // glint come after it and are not cut.
    pen.clip(ball);
    pen.flat(oval(-.22, -.82, .68, .68), hot(colour, .68));
    pen.flat(oval(.16, -1.14, .66, .66), hot(colour, .84));
    // Only the first entry names its type and the others take theirs from it, so they need the
    // same kinds of values in the same order: start angle, radius, tint.
    for (const auto& [from, radius, tint] :
        {std::tuple{1.5, .74, rgb("#ffb3d2")}, {2.62, .74, rgb("#a6e6ff")}, {1.9, .58, white}}) {
        Outline arc;
        // Five points .24 apart make an arc of .96 radians; the -1 moves it from the origin to the
        // middle of the ball.
        for (int i = 0; i < 5; ++i) arc.push_back({polar(radius, from + i * .24).x, polar(radius, from + i * .24).y - 1});
        pen.line(arc, radius > .6 ? .11 : .05, tint);
    }
    pen.end();
    pen.flat(oval(.36, -1.42, .24, .15, .6), white);
    glint(pen, .42, -1.44, .46 + .1 * swing(stir));
}

/// One sees through it.
void bubble(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.squash = .04 * swing(stir)});
    const Outline skin = oval(0, -1, .96, .96);
    // Filled at .26 so that the background shows through; the rim is stroked separately below and
    // leaves the inside as it is.
    fill(pen.c, skin, hot(colour, .5), .26);
    // A quarter turn ahead of the squash, so the sheen does not come to rest together with the
    // skin.
    const double turn = .25 * swing(stir + .25);
    for (const auto& [radius, from, tint] :
        {std::tuple{.84, .6, rgb("#ff8fd0")}, {.76, .9, gold}, {.84, 3.3, rgb("#7dffd8")}, {.76, 3.5, white}}) {
        Outline arc;
        for (int i = 0; i <= 5; ++i)
            arc.push_back({polar(radius, from + turn + i * .26).x, -1 + polar(radius, from + turn + i * .26).y});
        pen.line(arc, radius > .8 ? .09 : .05, tint);
    }
    // Two strokes on one outline: the narrower, lighter one leaves (2.6 - 1.1) / 2 = .75 of thick
    // in ink on either side. cairo_stroke clears the path, so it has to be laid again for each
    // pass.
    for (const auto& [width, tint] : {std::pair{thick * 2.6, ink}, {thick * 1.1, hot(colour, .55)}}) {
        path(pen.c, skin);
        cairo_set_source_rgb(pen.c, tint.red, tint.green, tint.blue);
        cairo_set_line_width(pen.c, width);
        cairo_stroke(pen.c);
    }
    pen.flat(oval(.42, -1.46, .25, .13, .75), white);
    pen.dot(.68, -1.12, .06, white);
}

void drop(Pen& pen, Colour colour, double stir)
{
    // The same wobble squashes the drop and pushes its tip sideways, between .01 and .11.
    const double wobble = .05 * swing(stir);
    const Local whole(pen.c, {.squash = wobble});
    const Outline water{{.06 + wobble, -2, true}, {.2, -1.5}, {.66, -.94}, {.68, -.34}, {.3, -.02}, {-.3, -.02}, {-.68, -.34},
        {-.66, -.94}, {-.16, -1.5}};
    pen.shape(water, colour, thick, rounded);
    pen.flat(lock(-.3, -.2, .46, -.5, .16, .22), hot(colour, .45));
    pen.flat(oval(.26, -.98, .1, .24, -.4), white);
    pen.dot(.42, -.64, .06, white);
}

void feather(Pen& pen, Colour colour, double stir)
{
    // sway enters just the upper points, and the quill's end takes it too, so the tip bends while
    // the foot stays. .12 + .6 * sway keeps the whole leaning to one side, from .05 to .19.
    const double sway = .12 * swing(stir);
    const Local whole(pen.c, {.turn = .12 + sway * .6});
    const Outline vane{{-.1, -.34, true}, {.14, -.36}, {.36, -.62}, {.22, -.72, true}, {.46, -.88}, {.52, -1.2},
        {.36, -1.2, true}, {.54, -1.36}, {.48 + sway, -1.72}, {.16 + sway, -2.04, true}, {-.2 + sway * .5, -1.72}, {-.38, -1.36},
        {-.22, -1.32, true}, {-.42, -1.06}, {-.4, -.76}, {-.24, -.78, true}, {-.3, -.5}};
    pen.shape(vane, colour, thick, {.08, -.06, -.4, .45});
    // Barbs and bands run out past the vane and are cut to it here. The quill waits until after
    // end, because it sticks out below.
    pen.clip(vane);
    for (int i = 0; i < 5; ++i)
        for (const int side : {-1, 1}) pen.line({{-.02, -.42 - i * .2}, {side * .5, -.8 - i * .2}}, thin * .8, tone(colour, -.5));
    // Cream first, then the dark tip over it from .14 higher up, which leaves a cream band of that
    // height.
    pen.flat({{-.6, -1.6, true}, {.04, -1.36}, {.8, -1.6, true}, {.8, -2.1, true}, {-.6, -2.1, true}}, cream);
    pen.flat({{-.6, -1.74, true}, {.04, -1.5}, {.8, -1.74, true}, {.8, -2.1, true}, {-.6, -2.1, true}}, tone(colour, -.6));
    pen.end();
    rod(pen, {{-.12, 0}, {-.06, -.6}, {0, -1.2}, {.12 + sway, -1.8}}, .05, cream);
}

void bone(Pen& pen, Colour colour, double stir)
{
    const Local whole(pen.c, {.turn = .14 + .1 * swing(stir)});
    // The right half only. The points at x = 0 dip in between the knobs at both ends.
    pen.shape(mirrored({{0, -1.8, true}, {.24, -2}, {.56, -1.86}, {.56, -1.54}, {.24, -1.36}, {.19, -1}, {.24, -.64}, {.56, -.46},
                  {.56, -.14}, {.24, 0}, {0, -.2, true}}),
        colour, thick, {.13, -.07, -.36, .5});
    pen.line({{-.2, -1.08}, {-.04, -1}, {-.08, -.92}, {.06, -.86}}, thin * 1.2);
    pen.flat(oval(.32, -1.78, .1, .06, .5), white);
}

/// A string of them, with a tassel.
void beads(Pen& pen, Colour colour, double stir)
{
    // The tassel goes first, with its middle strand on top, and the gold bead covers the knot.
    for (const int side : {-1, 1, 0}) pen.flat(lock(0, -.5, side * .16 + .08 * swing(stir), .04, .18), red, thin);
    for (int i = 1; i <= 10; ++i) {
        // Bead 10 comes round to the bottom. Neighbours are .38 apart: two common beads take .36
        // and just fit, while the gold one needs .4 and so is drawn last, over both.
        const Knot at = polar(.62, i * pi / 5 + pi / 2);
        pen.shape(circle(at.x, at.y - 1.2, i == 10 ? .22 : .18), i == 10 ? gold : colour, thick * .8, slim);
    }
}
}

std::vector<Thing> finds()
{
    // The painter goes by its address, so its parameters have to stay as they are for the list to
    // take it.
    return {
        {"shell", shell, "rolls", Thing::Tumbles},
        {"pearl", pearl, "rolls"},
        {"bubble", bubble, "swells"},
        {"drop", drop, "rains"},
        {"feather", feather, "hails", Thing::TipUp, 1.2},
        {"bone", bone, "hails", Thing::Tumbles},
        {"beads", beads, "circles", Thing::Tumbles, 1.2},
    };
}
}
