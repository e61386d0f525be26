/*
 * Carries poses between their stored form, where the numbers are floats, and the doubles that are
 * computed with, and blends two of them. The mixLevel blend starts from the plain mix and then
 * corrects the angles and seen lengths of arms and weapon, so a number added to Pose must be added
 * to mix as well, or it will jump with the words instead of sliding.
 */
#include "platform/figure/Pose.h"
#include <algorithm>
#include <cmath>
#include <numbers>

Pose::Pose(const file::Pose& p)
    : hipX(p.hip_x()), hipHeight(p.hip_height()), lean(p.lean()), turn(p.turn()), head(p.head()),
      nearArm{p.near_upper_arm(), p.near_forearm()}, farArm{p.far_upper_arm(), p.far_forearm()},
      nearFoot{p.near_foot_x(), p.near_foot_height(), p.near_toes()}, farFoot{p.far_foot_x(), p.far_foot_height(), p.far_toes()},
      weapon(p.weapon()), farWrist(p.far_wrist()), spin(p.spin()), rotation(p.rotation()), flow(p.flow()),
      bothHands(p.both_hands()), nearHand(p.near_hand()), farHand(p.far_hand()), mood(p.mood())
{
}

// The arguments go by position, with rotation before spin, so two swapped numbers would still
// compile.
file::Pose Pose::stored() const
{
    return file::Pose(float(hipX), float(hipHeight), float(lean), float(turn), float(head), float(nearArm.upper),
        float(nearArm.lower), float(farArm.upper), float(farArm.lower), float(nearFoot.x), float(nearFoot.height),
        float(nearFoot.toes), float(farFoot.x), float(farFoot.height), float(farFoot.toes), float(weapon), float(farWrist),
        float(rotation), float(spin), float(flow), float(bothHands), nearHand, farHand, mood);
}

Pose mix(const Pose& a, const Pose& b, double t)
{
    const auto arm = [t](Pose::Arm from, Pose::Arm to) -> Pose::Arm {
        return {std::lerp(from.upper, to.upper, t), std::lerp(from.lower, to.lower, t),
            std::lerp(from.upperLength, to.upperLength, t), std::lerp(from.lowerLength, to.lowerLength, t)};
    };
    const auto foot = [t](Pose::Foot from, Pose::Foot to) -> Pose::Foot {
        return {std::lerp(from.x, to.x, t), std::lerp(from.height, to.height, t), std::lerp(from.toes, to.toes, t)};
    };
    // The copy brings hands and mood along; every number is overwritten below. At t = .4 the
    // numbers have gone 40% of the way, but the fist or palm is already b's.
    const Pose& words = t > .35 ? b : a;
    Pose pose = words;
    pose.hipX = std::lerp(a.hipX, b.hipX, t);
    pose.hipHeight = std::lerp(a.hipHeight, b.hipHeight, t);
    pose.lean = std::lerp(a.lean, b.lean, t);
    pose.turn = std::lerp(a.turn, b.turn, t);
    pose.head = std::lerp(a.head, b.head, t);
    pose.nearArm = arm(a.nearArm, b.nearArm);
    pose.farArm = arm(a.farArm, b.farArm);
    pose.nearFoot = foot(a.nearFoot, b.nearFoot);
    pose.farFoot = foot(a.farFoot, b.farFoot);
    pose.weapon = std::lerp(a.weapon, b.weapon, t);
    pose.weaponLength = std::lerp(a.weaponLength, b.weaponLength, t);
    pose.farWrist = std::lerp(a.farWrist, b.farWrist, t);
    pose.spin = std::lerp(a.spin, b.spin, t);
    pose.rotation = std::lerp(a.rotation, b.rotation, t);
    pose.flow = std::lerp(a.flow, b.flow, t);
    pose.bothHands = std::lerp(a.bothHands, b.bothHands, t);
    return pose;
}

Pose mixLevel(const Pose& a, const Pose& b, double t)
{
    constexpr double radian = std::numbers::pi / 180;
    constexpr double fromAbove = .3;            // what is left of the circle's height
    // From -90 to 90 at t = .5 the mixed angle is 0, so x is 0 and y is .3 of 1: length .3, raised
    // to .5 for an arm. The upper limit matters when a whole turn is mixed, where the sum can
    // exceed 1.
    const auto swing = [t](double from, double to, double& angle, double& length, double shortest) {
        const double height = std::lerp(std::cos(from * radian), std::cos(to * radian), t);
        const double x = std::sin(angle * radian), y = std::lerp(height, std::cos(angle * radian), fromAbove);
        // Since atan2 knows no full turns, only the nearest difference is added: an angle of 200
        // stays near 200 rather than jumping to -160.
        angle += std::remainder(std::atan2(x, y) / radian - angle, 360);
        length = std::clamp(std::hypot(x, y), shortest, 1.0);
    };
    Pose pose = mix(a, b, t);
    for (const auto arm : {&Pose::nearArm, &Pose::farArm}) {
        swing((a.*arm).upper, (b.*arm).upper, (pose.*arm).upper, (pose.*arm).upperLength, .5);
        swing((a.*arm).lower, (b.*arm).lower, (pose.*arm).lower, (pose.*arm).lowerLength, .5);
    }
    swing(a.weapon, b.weapon, pose.weapon, pose.weaponLength, .3);
    return pose;
}
