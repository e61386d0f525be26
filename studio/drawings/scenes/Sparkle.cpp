/*
 * Builds small lights by stacking fills, the widest in a deep tone and narrower ones over it, so
 * what stays uncovered forms the rim.
 */
#include "studio/drawings/scenes/Sparkle.h"

namespace drawings {

void twinkle(cairo_t* c, double x, double y, double radius, Colour colour, double alpha, double turn)
{
    if (radius <= 0) return;
    fill(c, star(x, y, radius * 1.32, 4, .37, turn), deep(colour), alpha);
    fill(c, star(x, y, radius, 4, .34, turn), hot(colour, .3), alpha);
    fill(c, star(x, y, radius * .62, 4, .42, turn), white, alpha);
}

void streak(cairo_t* c, double x0, double y0, double x1, double y1, double width, Colour colour, double alpha)
{
    // Begins 4% of the length behind the head, so the rim also shows round the blunt end.
    fill(c, lock(x0 + (x0 - x1) * .04, y0 + (y0 - y1) * .04, x1, y1, width * 1.8), deep(colour), alpha);
    fill(c, lock(x0, y0, x0 + (x1 - x0) * .9, y0 + (y1 - y0) * .9, width), colour, alpha);
}
}
