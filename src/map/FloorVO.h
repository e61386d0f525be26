#pragma once

/// A platform on which sprites can stand.
struct FloorVO {
    double y = 0, xFrom = 0, xTo = 0;

    bool hitTest(double X, double Y, double speed) const { return Y > y - speed && Y < y + speed && X > xFrom && X < xTo; }
};
