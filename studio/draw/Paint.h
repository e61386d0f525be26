#pragma once
#include "platform/core/Geometry.h"
#include "studio/draw/Pen.h"

/// Plain fills without an outline: stages, panels, skies.

void box(cairo_t* c, const Rect& rect, Colour colour, double alpha = 1);
/// Straight edges between the points.
void polygon(cairo_t* c, const std::vector<Point>& points, Colour colour, double alpha = 1);
void disc(cairo_t* c, double x, double y, double radius, Colour colour, double alpha = 1);

/// One colour of a gradient; a gradient spreads its stops evenly.
struct Stop {
    Colour colour;
    double alpha = 1;
};
/// From the top of the rectangle to its bottom.
void fade(cairo_t* c, const Rect& rect, const std::vector<Stop>& stops);
