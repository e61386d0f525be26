#pragma once
#include "platform/draw/Pixels.h"
#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

// How movie files are kept small. The studio packs, the game unpacks.

std::vector<std::byte> pack(std::span<const std::byte> bytes, int effort);
/// Nothing for what is not packed, is broken, or would be larger than `most`.
std::vector<std::byte> unpack(std::span<const std::byte> packed, size_t most);

/// What one picture covers of a page.
struct Tile {
    uint16_t x, y, width, height;
};
/// Tile by tile; one of few shades takes one byte a pixel. What lies between them is empty.
std::vector<std::byte> packPage(const Pixels& page, std::span<const Tile> tiles);
/// A broken one shows as much as can be read of it.
std::vector<uint32_t> unpackPage(std::span<const std::byte> packed, int width, int height);
