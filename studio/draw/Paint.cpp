/*
 * Fills rectangles, polygons, discs and vertical gradients straight on a cairo context, in the
 * context's current coordinates. Each fill uses up the path it made, but the source colour or
 * gradient stays set afterwards.
 */
#include "studio/draw/Paint.h"

void box(cairo_t* c, const Rect& rect, Colour colour, double alpha)
{
    cairo_rectangle(c, rect.x, rect.y, rect.width, rect.height);
    cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, alpha);
    cairo_fill(c);
}

void polygon(cairo_t* c, const std::vector<Point>& points, Colour colour, double alpha)
{
    cairo_new_path(c);
    // Without a current point cairo_line_to acts as a move, so the first point needs no special
    // case.
    for (const Point& p : points) cairo_line_to(c, p.x, p.y);
    cairo_close_path(c);
    cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, alpha);
    cairo_fill(c);
}

void disc(cairo_t* c, double x, double y, double radius, Colour colour, double alpha)
{
    cairo_new_path(c);
    cairo_arc(c, x, y, radius, 0, 2 * M_PI);
    cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, alpha);
    cairo_fill(c);
}

void fade(cairo_t* c, const Rect& rect, const std::vector<Stop>& stops)
{
    cairo_pattern_t* gradient = cairo_pattern_create_linear(0, rect.y, 0, rect.bottom());
    for (size_t i = 0; i < stops.size(); ++i) {
        const auto& [colour, alpha] = stops[i];
        // Three stops land at 0, 0.5 and 1. A single stop sits at 0, which avoids dividing by
        // zero.
        cairo_pattern_add_color_stop_rgba(
            gradient, stops.size() > 1 ? double(i) / (stops.size() - 1) : 0, colour.red, colour.green, colour.blue, alpha);
    }
    cairo_rectangle(c, rect.x, rect.y, rect.width, rect.height);
    cairo_set_source(c, gradient);
    cairo_fill(c);
    cairo_pattern_destroy(gradient);
}
