#pragma once
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include <cstdint>
#include <vector>

/// Pixels, premultiplied RGBA (red in the lowest byte), top row first. The renderer keeps its texture with the image.
class Image : public RefCounted {
public:
    Image(int width, int height);
    Image(int width, int height, std::vector<uint32_t> pixels);

    const int width, height;
    const std::vector<uint32_t>& pixels() const { return pixels_; }     ///< empty once the renderer has taken them

    mutable unsigned texture = 0;                                       ///< the renderer's own
    void releasePixels() const { std::vector<uint32_t>().swap(pixels_); }
    /// Set by the renderer: frees a texture when its image goes.
    static void (*freeTexture)(unsigned texture);

private:
    ~Image() override;
    mutable std::vector<uint32_t> pixels_;
};

/// A part of an image and the place where it is drawn, in the units of whoever draws it.
struct Cutout {
    Ref<Image> image;
    Rect part;              ///< pixels
    Rect place;             ///< units; its x and y are relative to the registration point
};
