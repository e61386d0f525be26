#pragma once
#include <cairo.h>

namespace drawings {

/// Gives the rare shades of a picture, those of its edges and glows, the nearest of its frequent ones. Nobody sees that in a
/// fight, and it packs to a third of its size.
void reduceShades(cairo_surface_t* picture);
}
