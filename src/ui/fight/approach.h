#pragma once
#include <cmath>

/// A bar's next value on its way to the target: a part of the gap each frame, and all of it once it is too small to see.
inline double approach(double value, double target, double falling, double rising)
{
    const double gap = target - value;
    if (std::abs(gap) < 0.01) return target;
    return value + gap * (gap < 0 ? falling : rising);
}
