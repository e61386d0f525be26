#include "studio/drawings/Easel.h"
#include <cstdio>

namespace drawings {

/// Fewer shades, which nobody sees in a fight, pack to half the size.
static void coarsen(cairo_surface_t* surface)
{
    cairo_surface_flush(surface);
    unsigned char* const bytes = cairo_image_surface_get_data(surface);
    const size_t count = size_t(cairo_image_surface_get_stride(surface)) * cairo_image_surface_get_height(surface);
    for (unsigned char* pixel = bytes; pixel < bytes + count; pixel += 4) {
        if (pixel[3] == 0) continue;
        const int step = pixel[3] < 64 ? 5 : 17; // faint light would show rings
        for (int i = 0; i < 4; ++i) pixel[i] = (pixel[i] + step / 2) / step * step;
    }
    cairo_surface_mark_dirty(surface);
}

std::string Easel::picture(const std::string& name, const Rect& reach, double pixels, const MovieBuilder::Drawing& draw) const
{
    const double level = std::round(std::exp2(std::round(std::log2(pixels) * 3) / 3)); // near sizes share their pictures
    const std::string full = name + hexOf(colour) + ":" + std::to_string(int(level));
    movie_.picture(full, Matrix{radius, 0, 0, radius} * reach, level / radius, [&](cairo_t* c) {
        draw(c);
        coarsen(cairo_get_target(c));
    });
    return full;
}

std::string hexOf(Colour colour)
{
    const auto byte = [](double value) { return unsigned(std::lround(value * 255)) & 255; };
    char text[8];
    std::snprintf(text, sizeof text, "#%02X%02X%02X", byte(colour.red), byte(colour.green), byte(colour.blue));
    return text;
}
}
