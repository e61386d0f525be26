#pragma once
#include "platform/display/Canvas.h"
#include "platform/draw/Program.h"
#include "platform/draw/Textures.h"
#include <cstdint>
#include <vector>

/// Draws on the window with OpenGL ES 3. What looks alike goes to the graphics driver in one call, also out of turn where
/// nothing in between lies over the same place.
class Renderer : public Canvas {
public:
    Renderer();
    ~Renderer() override;

    void begin(int width, int height);
    void picture(const State& state, const Image& image, const Rect& part, const Rect& place, bool opaque) override;
    void strip(const State& state, std::span<const Canvas::Vertex> vertices) override;
    /// Draws what was asked for since `begin`; how many calls it took.
    int finish();
    /// Spreads over the next frames all that the image's first use would cost. `scale`: the smallest at which it will show.
    void prepare(const Image& image, double scale);

private:
    struct Vertex {
        float x, y, u, v;
        float red, green, blue, alpha;          // premultiplied
    };
    /// What triangles must have in common to be drawn together.
    struct Look {
        unsigned texture;                       // 0: none, only the vertices' colours
        Blend blend;
        bool smooth = true;
        bool tinted = true;                     // by its vertices
        bool covers = false;                    // whatever lies below
        ColourTransform colour = {};            // what a vertex's colour can't say
        bool operator==(const Look&) const = default;
    };
    struct Box {
        float left, top, right, bottom;
        bool touches(const Box& other) const
        {
            return left < other.right && other.left < right && top < other.bottom && other.top < bottom;
        }
    };
    struct Batch {
        Look look;
        std::vector<uint32_t> indices;
        std::vector<Box> covered;               // by each polygon
    };
    void tryAllLooks();
    std::pair<const Image&, int> reduced(const Image& image, double scale) const;
    void polygon(const Look& look, const Rect& clip, std::span<const Vertex> corners);
    Batch& batchFor(const Look& look, const Box& box);
    int draw(const Batch& batch, size_t firstIndex);
    void waitForLastFrame();

    Textures textures_;
    struct Fill {
        Program plain, full;                    // the full one knows colour transforms and all ways to mix
    };
    Program untinted_;
    Fill pictureFill_, colourFill_;
    std::vector<Vertex> vertices_;
    std::vector<uint32_t> indices_;
    std::vector<Batch> batches_;                // the first `used_` of them; the others keep their memory for later
    size_t used_ = 0;
    std::vector<Look> looksToTry_;              // one each frame
    Ref<Image> sample_;                         // with which they are tried
    std::vector<Vertex> cut_, cutAgain_;
    unsigned array_ = 0, buffers_[2] = {}, smoothSampler_ = 0, hardSampler_ = 0;
    int width_ = 0, height_ = 0;
    GLsync lastFrame_ = nullptr;                // passed once the driver has drawn it
};
