#pragma once
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

/// Pixels, premultiplied RGBA (red in the lowest byte), top row first. The renderer keeps its texture with the image.
class Image : public RefCounted {
public:
    Image(int width, int height, std::vector<uint32_t> pixels);
    /// Unpacked when first asked for, and again after a release; so what is never drawn costs nothing.
    Image(int width, int height, std::function<std::vector<uint32_t>()> unpack, bool fleeting = false);

    const int width, height;
    /// Seen for moments only, and quickly unpacked: it takes memory only round those moments.
    const bool fleeting = false;
    const std::vector<uint32_t>& pixels() const;
    /// For whoever makes something else of them: what can be unpacked again is not kept here.
    std::vector<uint32_t> takePixels() const;
    /// The same at half the size, made when first asked for; a side of one pixel stays.
    const Image& half() const;

    mutable unsigned texture = 0;                       ///< the renderer's own; 0 until first drawn
    /// Set by the renderer: frees a texture when its image goes.
    inline static void (*freeTexture)(unsigned texture) = nullptr;

private:
    ~Image() override;
    mutable std::vector<uint32_t> pixels_;
    std::function<std::vector<uint32_t>()> unpack_;
    mutable Ref<Image> half_;
};

/// A part of an image and the place where it is drawn, in the units of whoever draws it.
struct Cutout {
    Ref<Image> image;
    Rect part;              ///< pixels
    Rect place;             ///< units; its x and y are relative to the registration point
    struct Piece {
        Rect part, place;
        bool opaque;        ///< covers all that lies below it
    };
    std::shared_ptr<const std::vector<Piece>> pieces;           ///< of a large one: all that shows of it; null: the whole
};
