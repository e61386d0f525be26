/*
 * Turns an age into one of fourteen pictures of a scene, named by scene, layer and number, and
 * gives the easel the code that paints it.
 */
#include "studio/drawings/scenes/Scene.h"

namespace drawings {

Sprites Scene::at(const Easel& easel, double size, double age, int seed) const
{
    constexpr int pictures = 14;
    constexpr Rect reach{-4.5, -6, 10, 8.7};
    // Age .5 gives picture 7; age 1 would give 14, hence the clamp to 13.
    const int number = std::clamp(int(age * pictures), 0, pictures - 1);
    const auto part = [&](bool front) -> Sprite {
        const auto paint = [&](cairo_t* c) {
            if (front) cairo_clip(c); // all away, but for each `Front`
            draw(c, Easel::radius, easel.colour, (number + .5) / pictures, seed);
        };
        const std::string film = name + std::string(front ? ".front." : ".") + std::to_string(number);
        return {easel.picture(film, reach, std::clamp(size * 1.4, 20.0, 64.0), paint), {shift.x, shift.y}, front};
    };
    return staging.front ? Sprites{part(false), part(true)} : Sprites{part(false)};
}
}
