/*
 * A horizontal stretch of ground with a test for standing on it.
 */
#pragma once
#include <sstream>
#include <string>

/// A platform on which sprites can stand.
struct FloorVO {
    double y = 0, xFrom = 0, xTo = 0;

    std::string toString() const
    {
        std::ostringstream text;
        text << "FloorVO::{xFrom:" << xFrom << ",xTo:" << xTo << ",y:" << y << '}';
        return text.str();
    }
    // Bounds are exclusive: with y 100 and speed 5, 96 hits but 95 misses.
    bool hitTest(double X, double Y, double speed) const { return Y > y - speed && Y < y + speed && X > xFrom && X < xTo; }
};
