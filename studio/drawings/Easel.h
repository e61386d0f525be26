#pragma once
#include "studio/draw/Pen.h"
#include "studio/movie/MovieBuilder.h"

namespace drawings {

/// A picture where it is seen on one frame; lengths are radii of the drawing.
struct Sprite {
    std::string picture;
    Place place;
    bool front = false; ///< before whom the drawing closes round
};
using Sprites = std::vector<Sprite>; ///< from back to front

/// Paints the pictures of drawings in one colour into a movie, each when it is first asked for.
class Easel {
public:
    /// In the units of all pictures.
    static constexpr double radius = 50;

    Easel(MovieBuilder& movie, Colour colour) : colour(colour), movie_(movie) { }

    /// The name of the picture. `reach` is all that it may cover, in radii, and `pixels` what one radius should get.
    std::string picture(const std::string& name, const Rect& reach, double pixels, const MovieBuilder::Drawing& draw) const;

    const Colour colour;

private:
    MovieBuilder& movie_;
};

/// As in "#FFCC00".
std::string hexOf(Colour colour);
}
