#pragma once
#include "platform/display/Shape.h"
#include <cstdint>

/// A filled rectangle. `orgin` is the point of it that stands at (0, 0).
class Box : public Shape {
public:
    Box(double width, double height, uint32_t colour = 0, double alpha = 1, Point orgin = {})
    {
        rect({-orgin.x, -orgin.y, width, height}, colour, alpha);
    }
};
