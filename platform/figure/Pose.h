#pragma once
#include "platform/movie/movie_generated.h"

/// How a figure stands. Angles of limbs and weapon are degrees: 0 hangs down, 90 points forward (right), 180 up.
/// Lengths are figure units, 4 to a game unit.
struct Pose {
    using Hand = file::Hand;
    using Mood = file::Mood;
    struct Arm {
        double upper, lower;
        double upperLength = 1, lowerLength = 1;        ///< as seen: less while they point at the viewer
    };
    struct Foot {
        double x, height, toes;         ///< toes: degrees up
    };

    double hipX = 0, hipHeight = 100;
    double lean = 6;                    ///< of the chest
    double turn = 45;                   ///< 0 faces the viewer, 90 right, 180 shows the back
    double head = 0;
    Arm nearArm{-10, 60}, farArm{20, 80};
    Foot nearFoot{-14, 0, 0}, farFoot{14, 0, 0};
    double weapon = 130;
    double weaponLength = 1;
    double farWrist = 0;                ///< a second weapon against the far forearm
    double spin = 0;                    ///< the whole body about its upright axis: 90 looks away from the viewer, 180 left
    double rotation = 0;                ///< the whole body about the hip
    double flow = 14;                   ///< how far cloth streams back
    double bothHands = 1;               ///< on the shaft of a long weapon; 0: only the near one
    Hand nearHand = Hand::Fist, farHand = Hand::Fist;
    Mood mood = Mood::Calm;

    Pose() = default;
    explicit Pose(const file::Pose& stored);
    /// Without the lengths, which only poses in between have.
    file::Pose stored() const;
};

/// Between two poses: numbers slide, hands and mood switch early.
Pose mix(const Pose& from, const Pose& to, double share);
/// The same, but arms and weapon swing round the body at their height: halfway they point at the viewer, or away.
Pose mixLevel(const Pose& from, const Pose& to, double share);
