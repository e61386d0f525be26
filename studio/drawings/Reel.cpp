/*
 * Collects the sprites of each frame and turns them into film layers of a clip. `add` moves
 * sprites into the place of the whole drawing; `putOn` then makes one layer per depth and writes a
 * key only where the place changes.
 */
#include "studio/drawings/Reel.h"

namespace drawings {

void Reel::add(int frame, const Sprites& sprites, const Place& whole)
{
    // In `whole`, scaleY is a factor on top of scaleX, hence the product.
    const Matrix matrix = Matrix::place(whole.x, whole.y, whole.scaleX, whole.scaleX * whole.scaleY, whole.rotation);
    // Pictures have 50 units to a radius, so a scaleX of 100 enlarges them twice.
    const double scale = whole.scaleX / Easel::radius;
    for (const auto& [picture, own, front] : sprites) {
        const Point at = matrix * Point{own.x, own.y};
        frames_[frame].push_back({picture,
            {at.x, at.y, own.scaleX * scale, own.scaleY * scale * whole.scaleY, own.rotation + whole.rotation,
                own.alpha * whole.alpha},
            front});
    }
}

static bool same(const Place& a, const Place& b)
{
    return std::tie(a.x, a.y, a.scaleX, a.scaleY, a.rotation, a.alpha) ==
        std::tie(b.x, b.y, b.scaleX, b.scaleY, b.rotation, b.alpha);
}

void Reel::putOn(ClipBuilder& clip, const std::string& name) const
{
    std::vector<ChildBuilder> layers; // each shows the sprite of its depth
    for (const auto& [frame, sprites] : frames_)
        for (size_t depth = 0; depth < sprites.size(); ++depth) {
            const auto& [picture, place, front] = sprites[depth];
            const std::string full = name + (front ? " front" : "");
            if (depth == layers.size())
                layers.push_back({.name = full, .kind = file::Kind::Film, .first = frame, .last = frame - 1});
            ChildBuilder& layer = layers[depth];
            // Hides the layer through a gap: after frame 5 with the next sprite on 8, an invisible
            // key goes on 6. This relies on frames coming in rising order.
            if (layer.last + 1 < frame) layer.keys.push_back({layer.last + 1, file::Curve::Hold, {.alpha = 0}});
            if (layer.keys.empty() || !same(layer.keys.back().place, place))
                layer.keys.push_back({frame, file::Curve::Hold, place});
            // Frames of a gap are filled with the new picture too, so the film keeps one entry per
            // frame.
            layer.film.resize(frame + 1 - layer.first, picture);
            layer.last = frame;
        }
    clip.children.insert(clip.children.begin(), layers.begin(), layers.end());
}
}
