#pragma once
#include "platform/core/Geometry.h"
#include "studio/draw/Pen.h"
#include <vector>

/// An upright body of elliptic rings, seen turned: 0 faces the viewer, 90 looks right, 180 shows the back.
/// A place on the cloth is named by its compass direction (0 breastbone, 90 the left side, 180 spine) and its height,
/// so that one drawing of a coat fits every turn.
class Trunk {
public:
    struct Ring {
        double height, halfWidth, halfDepth, forward;
    };
    Trunk(std::vector<Ring> rings, double turn, double unit);

    /// Hidden places slide to the edge.
    Point at(double direction, double height) const;
    /// Down one side and up the other.
    Outline outline(const std::vector<double>& heights) const;
    /// The visible half of a band.
    Outline hoop(double from, double to) const;

private:
    Ring ring(double height) const;
    Knot edge(double height, int side) const;

    std::vector<Ring> rings_;
    double turn_, unit_;
};
