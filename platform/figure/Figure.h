#pragma once
#include "platform/display/Canvas.h"
#include "platform/figure/Skeleton.h"
#include "platform/figure/Track.h"
#include <optional>
#include <vector>

struct Cutout;

/// The act in force on that frame: the last one that has begun, if any.
const file::Act* actOn(const file::Symbol& timeline, int frame);

/// Draws one cut-out fighter of a movie. Poses are worked out only here: a step of a clip costs nothing.
class FigurePainter {
public:
    /// `pictures` are those of the movie, in the file's order, and outlive the painter.
    /// Throws std::runtime_error when the file's numbers lead nowhere.
    FigurePainter(const file::Figure& figure, const file::Movie& movie, const std::vector<Cutout>& pictures);

    /// 1 for a plain fighter.
    double size() const { return body_.size(); }
    /// How the figure stands on that frame of a timeline. `held` is the share of a movement that runs while the timeline stands.
    Pose pose(const file::Symbol& timeline, int frame, std::optional<double> held = {}) const;
    /// `before` is how it stood a moment ago: loose cloth lags behind.
    void draw(Canvas& canvas, const Canvas::State& state, const Pose& pose, const Pose& before) const;
    /// Puts on the ground a pose of an act that is made for the air.
    void land(Pose& pose, const file::Act& act) const;
    /// The streaks behind the blow of that frame, if there is one: they lie on the real path of fist, foot or blade.
    void drawStreaks(Canvas& canvas, const Canvas::State& state, const file::Symbol& timeline, int frame, bool lands) const;

private:
    struct Path;

    Track track(const file::Act& act) const;
    Path path(const file::Act& act, file::Joint joint, bool lands, double start, double end) const;
    void drawStreak(Canvas& canvas, const Canvas::State& state, const file::Act& act, int frame, file::Joint tip,
        bool lands) const;
    void drawPart(Canvas& canvas, const Canvas::State& state, const PlacedPart& part) const;

    file::Body body_;
    std::span<const file::Pose> poses_;
    struct Drawing {
        const Cutout *plain = nullptr, *ink = nullptr;
    };
    std::array<Drawing, size_t(file::BodyPart::MAX) + 1> parts_;
};
