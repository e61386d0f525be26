#pragma once
#include "interfaces/IGameSprite.h"

/// A box measured in a sprite's clip, drawn facing right, as it stands in the world.
inline Rect worldBox(const Rect& box, const IGameSprite& sprite)
{
    const double left = sprite.direct() > 0 ? sprite.x + box.x : sprite.x - box.x - box.width;
    return {left, sprite.y + box.y, box.width, box.height};
}
