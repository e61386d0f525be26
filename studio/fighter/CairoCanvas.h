/*
 * Declares a canvas that draws into a borrowed cairo context and owns the surfaces it makes.
 */
#pragma once
#include "platform/display/Canvas.h"
#include "platform/display/Image.h"
#include <cairo.h>
#include <map>

/// Shows what nodes draw in a cairo picture.
class CairoCanvas : public Canvas {
public:
    // The context is neither referenced nor destroyed here, so it must outlive the canvas.
    explicit CairoCanvas(cairo_t* c) : c_(c) {}
    ~CairoCanvas() override;

    void picture(const State& state, const Image& image, const Rect& part, const Rect& place, bool opaque) override;
    void strip(const State& state, std::span<const Vertex> vertices) override;

private:
    using Tint = std::array<float, 4>;
    cairo_surface_t* surface(const Image& image, const Tint& tint);

    cairo_t* const c_;
    // Keyed by address, so an image must stay in place, unchanged, while the canvas lives.
    std::map<std::pair<const Image*, Tint>, cairo_surface_t*> surfaces_;
};
