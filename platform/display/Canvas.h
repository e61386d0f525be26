#pragma once
#include "platform/core/Geometry.h"
#include "platform/display/Colour.h"
#include "platform/display/Image.h"
#include <cstdint>
#include <optional>
#include <span>

/// What nodes draw on. Every call carries the whole state, so that a renderer can put calls together as it likes.
class Canvas {
public:
    struct State {
        Matrix matrix;                  ///< to the pixels of the window
        ColourTransform colour;
        float alpha = 1;
        Blend blend = Blend::Normal;
        Rect clip;                      ///< pixels of the window; nothing outside shows
        bool smooth = true;
        std::optional<int> depth;       ///< shows only nodes of that depth
    };
    virtual ~Canvas() = default;

    /// `opaque`: that part of the image is.
    virtual void picture(const State& state, const Image& image, const Rect& part, const Rect& place, bool opaque = false) = 0;
    /// A strip of triangles, one colour (0xRRGGBB) and alpha per point.
    struct Vertex {
        float x, y;
        uint32_t colour;
        float alpha;
    };
    virtual void strip(const State& state, std::span<const Vertex> vertices) = 0;
};
