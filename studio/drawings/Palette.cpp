/*
 * Reduces the number of different pixel values in a cairo image, in place. Shades are counted,
 * then visited from frequent to rare; each is either mapped to a close one already kept or kept
 * itself.
 */
#include "studio/drawings/Palette.h"
#include <algorithm>
#include <cstdint>
#include <span>
#include <unordered_map>
#include <vector>

namespace drawings {

/// In the channel in which two pixels differ most.
static int difference(uint32_t one, uint32_t other)
{
    int most = 0;
    for (int shift = 0; shift < 32; shift += 8)
        most = std::max(most, std::abs(int(one >> shift & 255) - int(other >> shift & 255)));
    return most;
}

/// By how much a shade may change: faint light would show rings, and wide areas their change from picture to picture.
static int tolerance(uint32_t shade, int count)
{
    const int alpha = int(shade >> 24);
    // An opaque shade on 50 pixels may change by 8, on 5 pixels by 34; one with alpha 40 by 14.
    return alpha > 180 && count > 40 ? 8 : std::min(34, 4 + alpha / 4);
}

void reduceShades(cairo_surface_t* picture)
{
    // Cairo asks for a flush before its pixels are touched directly, and for `mark_dirty`
    // afterwards. The pixels are read as 32 bits each.
    cairo_surface_flush(picture);
    const std::span pixels(reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(picture)),
        size_t(cairo_image_surface_get_stride(picture) / 4) * cairo_image_surface_get_height(picture));
    std::unordered_map<uint32_t, int> counts;
    for (const uint32_t pixel : pixels)
        if (pixel) ++counts[pixel];
    std::vector<std::pair<int, uint32_t>> byCount;
    for (const auto& [shade, count] : counts) byCount.emplace_back(count, shade);
    // Equal counts are ordered by shade, so the result does not depend on the order of the hash
    // map.
    std::ranges::sort(byCount, std::greater());

    // Full transparency is kept from the start, so the very faintest shades can vanish into it.
    std::vector<uint32_t> palette{0};
    std::unordered_map<uint32_t, uint32_t> replaced;
    for (const auto& [count, shade] : byCount) {
        const uint32_t nearest =
            std::ranges::min(palette, {}, [shade = shade](uint32_t kept) { return difference(shade, kept); });
        // A newly kept shade stands for itself and can absorb rarer ones after it.
        replaced[shade] = difference(shade, nearest) <= tolerance(shade, count) ? nearest : palette.emplace_back(shade);
    }
    for (uint32_t& pixel : pixels)
        if (pixel) pixel = replaced[pixel];
    cairo_surface_mark_dirty(picture);
}
}
