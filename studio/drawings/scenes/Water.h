#pragma once
#include "studio/drawings/scenes/Rubble.h"

/// Water and foam, for all that comes out of the sea. Lengths are radii.
namespace drawings {

/// A deep rim of even width, which the fill then covers on its inner side.
void rim(cairo_t* c, const Outline& points, Colour colour, double width = .045);
void water(cairo_t* c, const Outline& points, Colour colour);
void foam(cairo_t* c, const std::vector<Puff>& puffs, Colour colour);
/// Drops on their way up and down again, drawn out along their flight.
void drops(cairo_t* c, Colour colour, double age, int seed, double width, double height, int count = 12, double y0 = 0);
/// Foam where something breaks through the ground.
void froth(cairo_t* c, Colour colour, double x, double width, double strength, double age, int seed = 0);
/// Drops thrown up in a crown, with foam at the foot.
void splash(cairo_t* c, double size, Colour colour, double age, int seed);
}
