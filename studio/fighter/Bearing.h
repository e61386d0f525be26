#pragma once
#include "studio/draw/Look.h"

/// What a manner makes of one pose.
class Bearing {
public:
    /// What the pose is there for.
    struct Role {
        double share = 1;               ///< of the manner, 0 to 1
        double sway = -1;               ///< of one who reels: -1 back, 1 forward
        bool rests = false;             ///< stands or walks: the weapon is only carried
        bool walks = false;             ///< or stands: his feet stay apart, and the hips give way
        bool plain = false;             ///< of what everybody does alike, without a blow
        bool hits = false;
        bool kicks = false;             ///< the act needs the near leg where it is
        double nearArm = 0, farArm = 0; ///< how free they are for the gesture, 0 to 1
    };

    /// `gesture` may be null.
    Bearing(const Look& look, const Gesture* gesture, const Pose& stance);

    /// `middle` is the pose about which the arms swing in a loop; elsewhere the pose itself.
    Pose of(const Pose& written, const Pose& middle, const Role& role) const;
    /// Brings a blow back to where it was written to land: the hips move along, the arms aim up or down.
    void aim(Pose& pose, const Pose& written, const std::vector<file::Joint>& ends) const;

private:
    void holdTrunk(Pose& pose, const Role& role) const;
    void setLegs(Pose& pose, const Role& role) const;
    void holdArms(Pose& pose, const Pose& middle, const Role& role) const;
    void liftHands(Pose& pose) const;
    void showFace(Pose& pose) const;
    void plantFeet(Pose& pose, const Pose& written, bool keepSteps) const;

    const Manner& manner_;
    const Gesture* const gesture_;
    const Pose stance_;
    const file::Body body_;
};
