/*
 * Rounding, sums and plane geometry, with angles in radians inside and degrees converted at the
 * edges.
 */
#include "pel/utils/PelMath.h"
#include <numbers>
#include <numeric>

double PelMath::decimal(double num, int n, const std::function<double(double)>& mathFun)
{
    const double factor = std::pow(10, n), shifted = num * factor;
    // Halves go up, also below zero: 2.5 becomes 3 and -2.5 becomes -2.
    return (mathFun ? mathFun(shifted) : std::floor(shifted + 0.5)) / factor;
}

double PelMath::sum(const std::vector<double>& numbers) { return std::accumulate(numbers.begin(), numbers.end(), 0.0); }

int PelMath::getAngleByPoints(Point a, Point b)
{
    // Cut towards zero, within -180 to 180: from (0, 0) to (1, 2) is 63.
    return int(std::atan2(b.y - a.y, b.x - a.x) * 180 / std::numbers::pi);
}

Point PelMath::getPointByRadians(Point point, double radians, double scale)
{
    const double cosine = std::cos(radians), sine = std::sin(radians);
    // The scale weighs only the part that comes from y; with 1 this is a plain rotation.
    return {point.x * cosine - point.y * sine * scale, point.x * sine + point.y * cosine * scale};
}

double PelMath::asRadians(double degrees) { return degrees * std::numbers::pi / 180; }

Point PelMath::velocityFromAngle(int angle, int speed, bool isDegree)
{
    const double radians = isDegree ? asRadians(angle) : angle;
    // Both parts lose their fraction: 60 degrees at speed 5 gives (2, 4).
    return {std::trunc(std::cos(radians) * speed), std::trunc(std::sin(radians) * speed)};
}
