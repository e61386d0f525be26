#pragma once
#include "studio/drawings/Sketch.h"
#include <functional>

/// Long round bodies: serpents and vines.
namespace drawings {

/// A point on a body, the direction towards its head, and its thickness there.
struct Joint {
    Knot at;
    double angle, width;
};

/// What a body wears at a joint; drawn below it.
using Dress = std::function<void(const Joint&, int)>;

/// A round body along joints `first` to `last`; it lies over itself where it crosses.
void coils(cairo_t* c, const std::vector<Joint>& joints, int first, int last, Colour colour, const Dress& dress);
/// Joints along a way from `tail` to `head`, both from 0 to 1; `taper` gives the thickness along the body.
std::vector<Joint> joints(
    const std::function<Knot(double)>& way, double tail, double head, int count, const std::function<double(double)>& taper);
}
