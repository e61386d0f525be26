#pragma once
#include "platform/display/Canvas.h"
#include "platform/figure/Skeleton.h"
#include "platform/figure/Track.h"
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
    Track track(const file::Act& act) const;
    void drawPart(Canvas& canvas, const Canvas::State& state, const PlacedPart& part) const;
    void drawStreak(Canvas& canvas, const Canvas::State& state, const file::Act& act, int frame) const;

    file::Body body_;
    std::span<const file::Pose> poses_;
    struct Drawing {
        const Cutout *plain = nullptr, *ink = nullptr;
    };
    std::array<Drawing, size_t(file::BodyPart::MAX) + 1> parts_;
};
