/*
 * Maps the elapsed share of a movement to the share of the way covered, one formula for each
 * curve.
 */
#pragma once
#include "platform/movie/movie_generated.h"
#include <algorithm>
#include <cmath>

/// How far a movement has come at t, from 0 to 1.
inline double along(file::Curve curve, double t)
{
    switch (curve) {
    case file::Curve::Hold: return t < 1 ? 0 : 1;
    case file::Curve::Linear: return t;
    case file::Curve::In: return t * t * t;
    case file::Curve::Out: return 1 - std::pow(1 - t, 3);
    case file::Curve::InOut: return t * t * (3 - 2 * t);
    // Overshoots before it settles: 0 at t = 0, about 1.09 at 0.5, 1 at the end.
    case file::Curve::Back: return 1 + 2.7 * std::pow(t - 1, 3) + 1.7 * std::pow(t - 1, 2);
    case file::Curve::Snap: return std::sqrt(std::min(1.0, t * 2.2));
    }
    return t;
}
