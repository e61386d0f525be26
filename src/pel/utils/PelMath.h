#pragma once
#include "platform/core/Geometry.h"
#include <functional>
#include <vector>

/// Numbers, points and angles.
class PelMath {
public:
    static double fixRange(double number, double min, double max) { return number < min ? min : number > max ? max : number; }
    static bool inRange(double number, double min, double max) { return min <= number && number <= max; }
    /// Rounded to so many digits after the point; halves go up.
    static double decimal(double num, int n, const std::function<double(double)>& mathFun = {});
    /// NaN for none.
    static double average(const std::vector<double>& numbers) { return sum(numbers) / double(numbers.size()); }
    static double sum(const std::vector<double>& numbers);

    /// The way from A to B in whole degrees from -180 to 180: 0 is to the right, 90 down.
    static int getAngleByPoints(Point a, Point b);
    static double getDistanceByPoints(Point a, Point b) { return std::hypot(b.x - a.x, b.y - a.y); }
    /// The point turned round (0, 0).
    static Point getPointByRadians(Point point, double radians, double scale = 1);
    static double asRadians(double degrees);
    /// In whole pixels.
    static Point velocityFromAngle(int angle, int speed, bool isDegree = true);
};
