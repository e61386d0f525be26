#include "studio/drawings/scenes/Scene.h"

namespace drawings {

Sprite Scene::at(const Easel& easel, double size, double age, int seed) const
{
    constexpr int pictures = 14;
    constexpr Rect reach{-4.5, -6, 10, 8.7};
    const int number = std::clamp(int(age * pictures), 0, pictures - 1);
    const auto paint = [&](cairo_t* c) { draw(c, Easel::radius, easel.colour, (number + .5) / pictures, seed); };
    return {easel.picture(name + ("." + std::to_string(number)), reach, std::clamp(size * 1.4, 20.0, 64.0), paint),
        {shift.x, shift.y}};
}
}
