#pragma once
#include "platform/core/Geometry.h"
#include <optional>
#include <string>

/// Numbers, points and rectangles, and how they are written.
class NumberUtils {
public:
    /// k nearer to 0, but not beyond it.
    static double num_wake(double n, double k) { return n > 0 ? std::max(0.0, n - k) : std::min(0.0, n + k); }
    /// k further from 0.
    static double num_strong(double n, double k) { return n < 0 ? n - k : n + k; }
    /// Kept between the x and the y of the range.
    static double num_fixRange(double n, Point range) { return std::min(std::max(n, range.x), range.y); }
    /// Kept between the rectangle's x and y and, as upper limits, its width and height.
    static void point_fixRange(Point& p, const Rect& range);
    /// Both ends count, in either order.
    static bool math_is_between(double num, double num1, double num2);

    static bool matchPoint(std::optional<Point> a, std::optional<Point> b) { return a && a == b; }
    static bool matchRectangel(const std::optional<Rect>& a, const std::optional<Rect>& b) { return a && a == b; }
    /// The common part, or nothing. Turns sizes below 0 round, in the rectangles themselves.
    static std::optional<Rect> rect_is_hit(Rect& rectA, Rect& rectB);

    /// Cuts off all digits but so many after the point.
    static double num_decimal(double num, int decimal = 1);
    /// 0.256 is "25.6%". -1 keeps all digits.
    static std::string num_toPersent(double v, int decimal = -1);
    /// At least so many characters before the point: 5 is "05".
    static std::string addZeroBeforNumber(double n, int bit = 2);
    /// In Chinese numerals, from 0 to 99,999.
    static std::string number2CN(int n);
};
