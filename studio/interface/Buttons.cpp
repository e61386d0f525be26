/*
 * Draws command buttons and direction arrows with cairo about the origin, so a caller translates
 * first; their measures are shares of the radius or size.
 */
#include "studio/interface/Buttons.h"
#include "studio/draw/Ui.h"
using namespace ui;

void drawButton(cairo_t* c, const CommandSign& sign, double radius)
{
    const Colour colour = hue(sign.colour);
    // With no English word below it, the Chinese sign of a small button is set at 1.22 radii
    // instead of 1 and sits lower.
    const bool large = radius > 24;
    disc(c, 0, 0, radius, night);
    disc(c, 0, 0, radius * .93, tone(colour, -.9));
    disc(c, 0, -radius * .04, radius * .87, colour);
    cairo_save(c);
    // The gloss is wider than the coloured face, so it is clipped to it; the restore lifts the
    // clip before the text is drawn.
    cairo_arc(c, 0, -radius * .04, radius * .87, 0, 2 * M_PI);
    cairo_clip(c);
    disc(c, -radius * .1, -radius * .72, radius * 1.02, white, .2);
    cairo_restore(c);
    text(c, -radius * .02, radius * (large ? .26 : .42), sign.chinese,
        {.size = radius * (large ? 1 : 1.22), .align = .5, .rim = radius * .07});
    if (large)
        text(c, 0, radius * .66, sign.english,
            {.size = radius * .36, .font = capitals, .align = .5, .rim = radius * .06, .spacing = radius * .015});
}

void drawDirection(cairo_t* c, double turn, double size)
{
    cairo_save(c);
    // Cairo's y axis points down, so a positive turn goes clockwise: at 90 the tip (0, -1) lands
    // on (1, 0).
    cairo_rotate(c, turn * M_PI / 180);
    cairo_scale(c, size, size);
    plate(c, {{0, -1}, {.95, 0}, {.42, 0}, {.42, .95}, {-.42, .95}, {-.42, 0}, {-.95, 0}}, paper, .2);
    cairo_restore(c);
}
