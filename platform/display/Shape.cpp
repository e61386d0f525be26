/*
 * Turns rectangles, lines and convex polygons into triangle strips, all by way of the polygon
 * method, and hands the strips to the canvas in the order in which they were added.
 */
#include "platform/display/Shape.h"
#include <cmath>

void Shape::clear()
{
    strips_.clear();
    bounds_ = {};
}

void Shape::rect(const Rect& rect, uint32_t colour, double alpha)
{
    polygon({{rect.x, rect.y}, {rect.right(), rect.y}, {rect.right(), rect.bottom()}, {rect.x, rect.bottom()}}, colour, alpha);
}

void Shape::line(Point from, Point to, double thickness, uint32_t colour, double alpha)
{
    const double length = std::hypot(to.x - from.x, to.y - from.y);
    // Without a length there is no direction to divide by, so such a line adds nothing.
    if (length == 0) return;
    // Half the thickness to either side, at right angles to the line: from (0, 0) to (10, 0) with
    // thickness 4 the corners lie at y = 2 and y = -2.
    const double nx = -(to.y - from.y) / length * thickness / 2, ny = (to.x - from.x) / length * thickness / 2;
    polygon(
        {{from.x + nx, from.y + ny}, {to.x + nx, to.y + ny}, {to.x - nx, to.y - ny}, {from.x - nx, from.y - ny}}, colour, alpha);
}

// Needs at least one point, since the bounds start from the first.
void Shape::polygon(const std::vector<Point>& convex, uint32_t colour, double alpha)
{
    std::vector<Canvas::Vertex> strip;
    for (size_t i = 0; i < convex.size(); ++i) {            // zigzag from both ends: 0, 1, n-1, 2, n-2 ...
        // Four corners come out as 0, 1, 3, 2, which makes the triangles 0 1 3 and 1 3 2.
        const size_t corner = i == 0 ? 0 : i % 2 ? (i + 1) / 2 : convex.size() - i / 2;
        strip.push_back({float(convex[corner].x), float(convex[corner].y), colour, float(alpha)});
    }
    strips_.push_back(std::move(strip));
    double left = convex[0].x, top = convex[0].y, right = left, bottom = top;
    for (const Point& p : convex) {
        left = std::min(left, p.x), right = std::max(right, p.x);
        top = std::min(top, p.y), bottom = std::max(bottom, p.y);
    }
    bounds_ = bounds_.united({left, top, right - left, bottom - top});
}

void Shape::draw(Canvas& canvas, const Canvas::State& state) const
{
    for (auto& strip : strips_) canvas.strip(state, strip);
}
