#pragma once
#include <cstdint>
#include <vector>

/// Premultiplied RGBA, red in the lowest byte, top row first.
struct Pixels {
    int width = 0, height = 0;
    std::vector<uint32_t> data;
};

/// The picture with its first pixel at (margin, margin) of a larger one, in which its edge goes on.
Pixels extended(const Pixels& picture, int margin, int width, int height);

/// Whether this machine draws without a graphics chip.
bool drawsInSoftware();
/// Sets a part of the bound texture, from (x, y) on.
void upload(Pixels pixels, int x, int y);
/// A new texture of that size, bound.
unsigned makeTexture(int width, int height);
