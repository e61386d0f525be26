#pragma once
#include "platform/display/Canvas.h"
#include "platform/figure/Skeleton.h"
#include "platform/movie/movie_generated.h"
#include <array>
#include <vector>

struct Cutout;

/// Draws one cut-out fighter of a movie. Poses are worked out only here: a step of a clip costs nothing.
class FigurePainter {
public:
    /// `pictures` are those of the movie, in the file's order, and outlive the painter.
    /// Throws std::runtime_error when the file's numbers lead nowhere.
    FigurePainter(const file::Figure& figure, const file::Movie& movie, const std::vector<Cutout>& pictures);

    /// What the figure does on that frame of a timeline that holds it, with the streak behind a blow.
    void draw(Canvas& canvas, const Canvas::State& state, const file::Symbol& timeline, int frame) const;

private:
    void drawPart(Canvas& canvas, const Canvas::State& state, const PlacedPart& part) const;

    const file::Body& body_;
    const flatbuffers::Vector<const file::Pose*>& poses_;
    std::array<std::array<const Cutout*, 2>, 31> parts_{};      ///< by part and ink; null where the figure has none
};
