#pragma once
#include "platform/display/Node.h"

/// Shows a picture.
class Picture : public Node {
public:
    Picture() = default;
    explicit Picture(Cutout cutout) : cutout(std::move(cutout)) {}
    explicit Picture(Ref<Image> image);         ///< one pixel is one unit, from (0, 0)

    Cutout cutout;

    Rect bounds() const override { return cutout.place; }

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;
    Ref<Node> copyLook() const override;
};
