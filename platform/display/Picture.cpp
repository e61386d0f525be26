/*
 * Draws a cutout whole or piece by piece; without image and pieces it draws nothing.
 */
#include "platform/display/Picture.h"

Picture::Picture(Ref<Image> image)
{
    // Measured first, because the move below takes the image away.
    const Rect whole{0, 0, double(image->width), double(image->height)};
    cutout = {std::move(image), whole, whole};
}

void Picture::draw(Canvas& canvas, const Canvas::State& state) const
{
    const bool upright = state.matrix.b == 0 && state.matrix.c == 0;        // turned pieces would not meet everywhere
    if (cutout.pieces && upright) {
        for (const auto& [part, place, opaque] : *cutout.pieces) canvas.picture(state, *cutout.image, part, place, opaque);
    } else if (cutout.image) {
        canvas.picture(state, *cutout.image, cutout.part, cutout.place);
    }
}

// The copy gets its own cutout, so a film that changes this one's leaves it alone.
Ref<Node> Picture::copyLook() const { return makeRef<Picture>(cutout); }
