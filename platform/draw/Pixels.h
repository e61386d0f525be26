#pragma once
#include <cstdint>
#include <vector>

/// Premultiplied RGBA, red in the lowest byte, top row first.
struct Pixels {
    int width = 0, height = 0;
    std::vector<uint32_t> data;
};

/// Whether this machine draws without a graphics chip.
bool drawsInSoftware();
/// Sets a part of the bound texture, from (x, y) on.
void upload(Pixels pixels, int x, int y);
/// A new texture of that size, bound.
unsigned makeTexture(int width, int height);
