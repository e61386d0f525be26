/*
 * Declares a display node that keeps its figures as ready triangle strips, with bounds that grow
 * as figures are added, so that neither drawing nor asking for the bounds has to work them out
 * again.
 */
#pragma once
#include "platform/display/Node.h"
#include <cstdint>
#include <vector>

/// Filled rectangles, lines and polygons, drawn by code.
class Shape : public Node {
public:
    void clear();
    void rect(const Rect& rect, uint32_t colour, double alpha = 1);
    void line(Point from, Point to, double thickness, uint32_t colour, double alpha = 1);
    void polygon(const std::vector<Point>& convex, uint32_t colour, double alpha = 1);

    Rect bounds() const override { return bounds_; }

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;

private:
    std::vector<std::vector<Canvas::Vertex>> strips_;
    Rect bounds_;
};
