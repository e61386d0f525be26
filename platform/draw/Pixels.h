#pragma once
#include <cstdint>
#include <vector>

/// Premultiplied RGBA, red in the lowest byte, top row first.
struct Pixels {
    int width = 0, height = 0;
    std::vector<uint32_t> data;
};

/// The same picture at half the size, each pixel the mean of four; a side of one pixel stays.
Pixels halved(const Pixels& pixels);
/// Sets one level of the bound texture, or a part of it, from (x, y) on.
void upload(const Pixels& pixels, int level, int x, int y);
/// A new texture of that size, bound, with room for so many levels.
unsigned makeTexture(int width, int height, int levels);
