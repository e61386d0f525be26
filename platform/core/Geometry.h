/*
 * Plane geometry for the display: points, upright rectangles and affine matrices, all plain
 * values. Matrices chain with *, the right one acting first, and map points as well as rectangles;
 * y grows downwards.
 */
#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

inline double radians(double degrees) { return degrees * std::numbers::pi / 180; }

struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
};

struct Rect {
    double x = 0, y = 0, width = 0, height = 0;
    bool operator==(const Rect&) const = default;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    bool empty() const { return width <= 0 || height <= 0; }
    // The left and top edges belong to it, the right and bottom ones don't, so a point on the
    // border of two neighbours lies in one of them.
    bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }

    /// The common part; empty where the two only touch.
    Rect intersection(const Rect& other) const
    {
        const double left = std::max(x, other.x), top = std::max(y, other.y);
        // Rectangles apart give a negative size: 0 to 10 and 15 to 20 make a width of 10 - 15 =
        // -5. That counts as empty and becomes the plain zero rectangle.
        const Rect common{left, top, std::min(right(), other.right()) - left, std::min(bottom(), other.bottom()) - top};
        return common.empty() ? Rect{} : common;
    }
    bool intersects(const Rect& other) const { return !intersection(other).empty(); }
    /// The smallest rectangle round both; an empty one adds nothing.
    Rect united(const Rect& other) const
    {
        if (empty()) return other;
        if (other.empty()) return *this;
        const double left = std::min(x, other.x), top = std::min(y, other.y);
        return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
    }
};

/// x' = a x + c y + tx, y' = b x + d y + ty
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    /// Scaled, then turned by degrees (clockwise on the screen), then moved.
    static Matrix place(double x, double y, double scaleX, double scaleY, double rotation)
    {
        if (rotation == 0) return {scaleX, 0, 0, scaleY, x, y};
        const double angle = radians(rotation), cosine = std::cos(angle), sine = std::sin(angle);
        // With scaleX 2 and a quarter turn, the point (1, 0) goes to about (0, 2), straight down,
        // before it is moved.
        return {cosine * scaleX, sine * scaleX, -sine * scaleY, cosine * scaleY, x, y};
    }
    /// First inner, then this one.
    Matrix operator*(const Matrix& inner) const
    {
        return {a * inner.a + c * inner.b, b * inner.a + d * inner.b, a * inner.c + c * inner.d,
                b * inner.c + d * inner.d, a * inner.tx + c * inner.ty + tx, b * inner.tx + d * inner.ty + ty};
    }
    Point operator*(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    /// The smallest upright rectangle round the mapped one.
    Rect operator*(const Rect& r) const
    {
        const Point corner = *this * Point{r.x, r.y};
        const double ax = a * r.width, ay = b * r.width, bx = c * r.height, by = d * r.height;
        // (ax, ay) and (bx, by) are the mapped sides, so the four corners are sums of them. A
        // quarter turn of a 4 x 2 rectangle at the origin gives (0, 4) and (-2, 0): left -2, top
        // 0, width 2, height 4.
        const double left = corner.x + std::min({0.0, ax, bx, ax + bx}), top = corner.y + std::min({0.0, ay, by, ay + by});
        return {left, top, std::abs(ax) + std::abs(bx), std::abs(ay) + std::abs(by)};
    }
    Matrix inverse() const
    {
        const double determinant = a * d - b * c;
        // A matrix that flattens the plane has no inverse; the result then sends every point to
        // (0, 0) instead of dividing by zero.
        if (determinant == 0) return {0, 0, 0, 0, 0, 0};
        const double k = 1 / determinant;
        // Doubling and moving by 10 takes 3 to 16; the inverse has a = 0.5 and tx = -5, and takes
        // 16 back to 3.
        return {d * k, -b * k, -c * k, a * k, (c * ty - d * tx) * k, (b * tx - a * ty) * k};
    }
};
