/*
 * Draws tinted pictures and coloured triangle strips with cairo. A picture first gets a tinted
 * copy in cairo's pixel layout, made once for each image and tint and kept until the canvas goes.
 * Both drawing methods save and restore the context, so matrix, clip and source do not leak into
 * the next call.
 */
#include "studio/fighter/CairoCanvas.h"

CairoCanvas::~CairoCanvas()
{
    for (auto& [image, surface] : surfaces_) cairo_surface_destroy(surface);
}

cairo_surface_t* CairoCanvas::surface(const Image& image, const Tint& tint)
{
    cairo_surface_t*& known = surfaces_[{&image, tint}];
    // The lookup has just inserted a null entry if the pair was new.
    if (known) return known;
    known = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, image.width, image.height);
    auto* to = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(known));
    // cairo counts the stride in bytes and may pad a row, so it can differ from the image's width.
    const int stride = cairo_image_surface_get_stride(known) / 4;
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x) {
            const uint32_t p = image.pixels()[size_t(y) * image.width + x];
            const auto channel = [&](int number) { return uint32_t((p >> 8 * number & 0xff) * tint[number]); };
            // Swaps the first and third channel: 0xff102030 becomes 0xff302010 at a tint of 1.
            // Alpha is kept untinted.
            to[y * stride + x] = (p & 0xff000000u) | channel(0) << 16 | channel(1) << 8 | channel(2);
        }
    cairo_surface_mark_dirty(known);
    return known;
}

static cairo_matrix_t matrixOf(const Matrix& m) { return {m.a, m.b, m.c, m.d, m.tx, m.ty}; }

void CairoCanvas::picture(const State& state, const Image& image, const Rect& part, const Rect& place, bool)
{
    const cairo_matrix_t matrix = matrixOf(state.matrix);
    cairo_save(c_);
    cairo_transform(c_, &matrix);
    cairo_translate(c_, place.x, place.y);
    cairo_scale(c_, place.width / part.width, place.height / part.height);
    cairo_set_source_surface(c_, surface(image, state.colour.factor), -part.x, -part.y);
    // The clip confines the paint to `part`; without it, neighbouring parts of the image would
    // show too.
    cairo_rectangle(c_, 0, 0, part.width, part.height);
    cairo_clip(c_);
    cairo_paint_with_alpha(c_, state.alpha);
    cairo_restore(c_);
}

void CairoCanvas::strip(const State& state, std::span<const Vertex> vertices)
{
    const cairo_matrix_t matrix = matrixOf(state.matrix);
    cairo_save(c_);
    cairo_transform(c_, &matrix);
    // Smoothed edges would leave visible seams between neighbouring triangles.
    cairo_set_antialias(c_, CAIRO_ANTIALIAS_NONE);
    for (size_t i = 2; i < vertices.size(); ++i) {
        const Vertex& v = vertices[i];
        cairo_set_source_rgba(
            c_, (v.colour >> 16 & 255) / 255.0, (v.colour >> 8 & 255) / 255.0, (v.colour & 255) / 255.0, v.alpha * state.alpha);
        // Each triangle takes the colour of its last vertex; five vertices give three triangles,
        // fewer than three give none. The fill clears the path for the next one.
        for (size_t k = i - 2; k <= i; ++k) cairo_line_to(c_, vertices[k].x, vertices[k].y);
        cairo_fill(c_);
    }
    cairo_restore(c_);
}
