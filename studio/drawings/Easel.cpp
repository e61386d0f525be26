/*
 * Registers pictures with the movie under names made of drawing, colour and size, so that equal
 * requests share one name.
 */
#include "studio/drawings/Easel.h"
#include "studio/drawings/Palette.h"
#include <cstdio>

namespace drawings {

std::string Easel::picture(const std::string& name, const Rect& reach, double pixels, const MovieBuilder::Drawing& draw) const
{
    // Rounds to thirds of a doubling, then to whole pixels: 95 and 100 both become 102. `pixels`
    // must be above 0 for the logarithm.
    const double level = std::round(std::exp2(std::round(std::log2(pixels) * 3) / 3)); // near sizes share their pictures
    const std::string full = name + hexOf(colour) + ":" + std::to_string(int(level));
    movie_.fleetingPicture(full, Matrix{radius, 0, 0, radius} * reach, level / radius, [&](cairo_t* c) {
        draw(c);
        reduceShades(cairo_get_target(c));
    });
    return full;
}

std::string hexOf(Colour colour)
{
    const auto byte = [](double value) { return unsigned(std::lround(value * 255)) & 255; };
    // Room for "#", six digits and the closing zero.
    char text[8];
    std::snprintf(text, sizeof text, "#%02X%02X%02X", byte(colour.red), byte(colour.green), byte(colour.blue));
    return text;
}
}
