#include "platform/display/Picture.h"

Picture::Picture(Ref<Image> image)
{
    const Rect whole{0, 0, double(image->width), double(image->height)};
    cutout = {std::move(image), whole, whole};
}

void Picture::draw(Canvas& canvas, const Canvas::State& state) const
{
    if (cutout.image) canvas.picture(state, *cutout.image, cutout.part, cutout.place);
}

Ref<Node> Picture::copyLook() const { return makeRef<Picture>(cutout); }
