#pragma once
#include "studio/drawings/Sketch.h"

/// Small lights and scraps round larger drawings.
namespace drawings {

void twinkle(cairo_t* c, double x, double y, double radius, Colour colour, double alpha = 1, double turn = 0);
/// A streak with a deep rim, from its thick head to its thin end.
void streak(cairo_t* c, double x0, double y0, double x1, double y1, double width, Colour colour, double alpha = 1);
}
