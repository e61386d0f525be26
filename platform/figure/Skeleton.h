#pragma once
#include "platform/core/Geometry.h"
#include "platform/figure/Pose.h"
#include <array>
#include <span>

/// One rigid part in its place: its own space has the pivot in (0, 0) and the limb pointing down.
struct PlacedPart {
    file::BodyPart part;
    Point at;
    double angle;                       ///< degrees clockwise
    bool far = false;                   ///< on the side away from the viewer: tinted darker
    bool ink = false;                   ///< the bare outline that lies under a limb, so that it closes at the joints
    double bend = 0;                    ///< of cloth: how far its lower end has turned against its upper one
    double length = 1;                  ///< as seen: less while it points at the viewer
};

/// Colour of everything on the far side of a figure.
inline constexpr std::array<float, 3> farTint{.77f, .73f, .87f};

/// A body in a pose: all of its parts from back to front, and where its joints are.
class Skeleton {
public:
    /// `before` is how the figure stood a moment ago: loose cloth lags behind it.
    Skeleton(const Pose& pose, const file::Body& body, const Pose& before);
    Skeleton(const Pose& pose, const file::Body& body) : Skeleton(pose, body, pose) {}

    std::span<const PlacedPart> parts() const { return {parts_.data(), count_}; }
    /// In the space in which the parts stand.
    Point joint(file::Joint joint) const { return joints_[size_t(joint)]; }
    /// From that space to game units from the feet: the turn and size of the whole figure.
    Matrix toGame() const;

private:
    friend class Assembly;

    std::array<PlacedPart, 64> parts_;
    size_t count_ = 0;
    std::array<Point, size_t(file::Joint::MAX) + 1> joints_{};
    double rotation_, size_;
    bool mirrored_ = false;
};

/// The arm that the joint belongs to; null for the others.
Pose::Arm Pose::*armOf(file::Joint joint);

inline constexpr double legLength = 95;         ///< from hip to ankle
/// How high above the ground the leg ends. With the heel up the toes stay where the foot is.
double ankleHeight(const Pose::Foot& foot, const file::Body& body);

/// Where the limb begins that ends in the joint; the hip for the others.
file::Joint limbRoot(file::Joint joint);

/// Carries a point of a cloth part, whose own length is `length`, to where its bend takes it.
Point bent(Point point, double length, double bend);
/// The own length of a part that bends; 0 for a rigid one.
double softLength(file::BodyPart part);
