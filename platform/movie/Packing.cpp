/*
 * Squeezes runs of bytes with zstd, and lays out a page of pixels tile by tile before squeezing
 * it. packPage writes a head for each tile, then either its whole pixels or a table of its shades
 * with one byte per pixel, and packs the lot in one go. unpackPage walks the same layout in the
 * same order, so the two have to change together. Heads and pixels are copied as they lie in
 * memory, so both sides need the same byte order and struct layout.
 */
#include "platform/movie/Packing.h"
#include <algorithm>
#include <array>
#include <cstring>
#include <unordered_map>
#include <zstd.h>

std::vector<std::byte> pack(std::span<const std::byte> bytes, int effort)
{
    // The bound is the most that this much input can come to, so the compressor has room enough;
    // the resize then cuts the buffer to what was used.
    std::vector<std::byte> packed(ZSTD_compressBound(bytes.size()));
    packed.resize(ZSTD_compress(packed.data(), packed.size(), bytes.data(), bytes.size(), effort));
    return packed;
}

std::vector<std::byte> unpack(std::span<const std::byte> packed, size_t most)
{
    const auto size = ZSTD_getFrameContentSize(packed.data(), packed.size());      // its errors are huge numbers
    // Comes before the buffer is made, so that a size claimed by the data cannot take more memory
    // than the caller allows.
    if (size > most) return {};
    std::vector<std::byte> bytes(size);
    if (ZSTD_decompress(bytes.data(), size, packed.data(), packed.size()) != size) return {};
    return bytes;
}

namespace {
constexpr size_t mostShades = 256;

/// Stands before the shades and the pixels of each tile.
struct TileHead {
    Tile tile;
    // Two bytes, because a full table of 256 does not fit into one.
    uint16_t shades;                    ///< 0: whole pixels follow
};

/// The most frequent first, so that pictures of one film get the same numbers. None where there are too many.
std::vector<uint32_t> shadesOf(std::span<const uint32_t> pixels)
{
    std::unordered_map<uint32_t, int> counts;
    // Gives up at the 257th different value, since one byte can tell only 256 apart.
    for (const uint32_t pixel : pixels)
        if (++counts[pixel] == 1 && counts.size() > mostShades) return {};
    std::vector<uint32_t> shades;
    for (const auto& [shade, count] : counts) shades.push_back(shade);
    // Equal counts are ordered by the shade itself, because the order of an unordered map is not
    // fixed. With 5 of shade 20, 9 of shade 30 and 5 of shade 10, the result is 30, 10, 20.
    std::ranges::sort(shades, {}, [&](uint32_t shade) { return std::pair(-counts[shade], shade); });
    return shades;
}
}

std::vector<std::byte> packPage(const Pixels& page, std::span<const Tile> tiles)
{
    std::vector<std::byte> bytes;
    const auto add = [&](auto values) { std::ranges::copy(std::as_bytes(values), std::back_inserter(bytes)); };
    for (const Tile& tile : tiles) {
        std::vector<uint32_t> pixels;
        for (int y = tile.y; y < tile.y + tile.height; ++y)
            std::copy_n(&page.data[size_t(y) * page.width + tile.x], tile.width, std::back_inserter(pixels));
        const std::vector<uint32_t> shades = shadesOf(pixels);
        const TileHead head{tile, uint16_t(shades.size())};
        add(std::span(&head, 1));
        add(std::span<const uint32_t>(shades.empty() ? pixels : shades));
        // A pixel becomes its place in the table. A tile of 10 by 10 with 3 shades takes 10 bytes
        // of head, 12 of table and 100 of numbers, against 410 with whole pixels.
        if (!shades.empty())
            for (const uint32_t pixel : pixels) bytes.push_back(std::byte(std::ranges::find(shades, pixel) - shades.begin()));
    }
    return pack(bytes, 16);
}

std::vector<uint32_t> unpackPage(std::span<const std::byte> packed, int width, int height)
{
    std::vector<uint32_t> pixels(size_t(width) * height);
    // Whole pixels take four bytes each, so this limit leaves as much again for heads and tables.
    const std::vector<std::byte> bytes = unpack(packed, 8 * pixels.size());
    std::span<const std::byte> left = bytes;
    const auto take = [&](void* to, size_t size) {
        // All or nothing: with too few bytes left, neither the target nor the rest changes.
        if (size > left.size()) return false;
        std::memcpy(to, left.data(), size);
        left = left.subspan(size);
        return true;
    };
    // Has an entry for each number that a byte can hold, so the lookup below needs no check.
    std::array<uint32_t, mostShades> shades{};
    std::vector<uint8_t> numbers(width);
    for (TileHead head; take(&head, sizeof head);) {
        const Tile& tile = head.tile;
        // The sums are made as int and cannot wrap at 65536. Past this check a row fits into both
        // the page and numbers, and the table fits into shades. A tile that fails it ends the
        // reading, but the tiles before it stay.
        if (tile.x + tile.width > width || tile.y + tile.height > height || head.shades > mostShades) break;
        take(shades.data(), head.shades * sizeof(uint32_t));
        for (int y = tile.y; y < tile.y + tile.height; ++y) {
            uint32_t* const row = pixels.data() + size_t(y) * width + tile.x;
            if (head.shades == 0) take(row, tile.width * sizeof(uint32_t));
            else if (take(numbers.data(), tile.width))
                std::transform(
                    numbers.begin(), numbers.begin() + tile.width, row, [&](uint8_t number) { return shades[number]; });
        }
    }
    return pixels;
}
