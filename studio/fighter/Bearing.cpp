/*
 * Bends a written pose to a fighter's manner and keeps it within what his body can do. of() works
 * on a copy in a fixed order: mood, trunk, arms, legs, then corrections that measure a skeleton of
 * the changed pose. The written pose stays at hand to tell which feet stood and how far a leg was
 * stretched. aim() is a separate step for blows, moving hips and arms to bring the striking ends
 * back towards where the written pose had them. The object itself never changes; the helpers hand
 * one pose on by reference.
 */
#include "studio/fighter/Bearing.h"
#include "platform/figure/Skeleton.h"
#include "studio/draw/Figure.h"

using file::Joint;

static bool stands(const Pose::Foot& foot) { return foot.height < 12; }
static bool upright(const Pose& pose) { return std::remainder(pose.rotation, 360) == 0; }
static bool grounded(const Pose& pose) { return upright(pose) && (stands(pose.nearFoot) || stands(pose.farFoot)); }

/// Changes a value, but not beyond what is natural, unless it was there before.
static void shift(double& value, double by, double least, double most)
{
    // With `most` at 62, a value of 70 may fall but not rise: adding 5 leaves 70, adding -5 gives
    // 65.
    value = std::clamp(value + by, std::min(value, least), std::max(value, most));
}

// The manner is held by reference and the gesture by pointer, so both must outlive this object;
// the stance is kept as a copy.
Bearing::Bearing(const Look& look, const Gesture* gesture, const Pose& stance)
    : manner_(look.manner), gesture_(gesture), stance_(stance), body_(bodyOf(look))
{
}

Pose Bearing::of(const Pose& written, const Pose& middle, const Role& role) const
{
    Pose pose = written;
    // Stands before the next line, so a shout calmed here can still become a smile in one who
    // rests with his chin high.
    if (manner_.wide < -.4 && pose.mood == Pose::Mood::Shout) pose.mood = Pose::Mood::Calm;
    if (manner_.chin - manner_.bow > 1 && role.rests && pose.mood == Pose::Mood::Calm) pose.mood = Pose::Mood::Smile;

    const Skeleton skeleton(written, body_);
    const auto onTheGround = [&](Joint joint) { return (skeleton.toGame() * skeleton.joint(joint)).y > -5 * body_.size(); };
    // y grows downwards with the ground at 0. A hand or head that touches it must not be moved
    // off, so apart from the mood such a pose is returned as written.
    if (!role.rests && (onTheGround(Joint::NearHand) || onTheGround(Joint::FarHand) || onTheGround(Joint::Head))) return pose;

    holdTrunk(pose, role);
    if (gesture_) holdArms(pose, middle, role);
    if (grounded(written)) {
        // plantFeet has to come second: setLegs moves hips and feet without regard to how far a
        // leg reaches.
        setLegs(pose, role), plantFeet(pose, written, role.walks);
        if (role.plain && role.nearArm > .5) showFace(pose);
    }
    if (role.rests || role.plain) liftHands(pose);
    return pose;
}

/// Arms that hang from a crouching body bend before they touch the ground.
void Bearing::liftHands(Pose& pose) const
{
    constexpr double clearance = 30, degreesPerUnit = 3;
    const Skeleton skeleton(pose, body_);
    for (const Joint hand : {Joint::NearHand, Joint::FarHand}) {
        // A hand 20 above the ground is 10 short of the clearance: the lower arm bends by 30
        // degrees and the upper turns 10 the other way.
        const double bend = std::clamp((skeleton.joint(hand).y + clearance) * degreesPerUnit, 0.0, 60.0);
        (pose.*armOf(hand)).upper -= bend / 3, (pose.*armOf(hand)).lower += bend;
    }
}

/// An arm that would hide the face sinks.
void Bearing::showFace(Pose& pose) const
{
    const Skeleton skeleton(pose, body_);
    const Point hand = skeleton.joint(Joint::NearHand), head = skeleton.joint(Joint::Head);
    // At a head size of 1, a hand 30 from the head is 8 too close: the lower arm turns by 24
    // degrees, the upper by 8 the other way.
    const double hides = 38 * body_.head() - std::hypot(hand.x - head.x, hand.y - head.y);
    const double sink = std::clamp(3 * hides, 0.0, 36.0);
    pose.nearArm.upper += sink / 3, pose.nearArm.lower -= sink;
}

void Bearing::holdTrunk(Pose& pose, const Role& role) const
{
    const Manner& m = manner_;
    const double share = role.share * (upright(pose) ? 1 : .5), reel = m.reel * role.sway;
    // At wide 1 and full share, a lean 20 beyond the stance gains another 7; a negative wide
    // brings the pose nearer to the stance.
    const double more = role.hits || role.rests ? 0 : .35 * m.wide;             // of what differs from the stance
    shift(pose.lean, share * (22 * m.bow + 24 * reel + more * (pose.lean - stance_.lean)), -40, role.rests ? 48 : 62);
    shift(pose.head, share * (6 * m.bow - 20 * m.chin - 28 * reel + more * (pose.head - stance_.head)), -32, 32);
    shift(pose.turn, share * m.side * (role.hits ? 14 : 34), 10, 150);
    pose.flow += share * 14 * m.wide;
}

void Bearing::setLegs(Pose& pose, const Role& role) const
{
    const Manner& m = manner_;
    // Fades from full at a hip height of 85 to nothing at 50.
    const double share = role.share * std::clamp((pose.hipHeight - 50) / 35, 0.0, 1.0);         // who kneels keeps his legs
    const double sinks = (m.low > 0 ? 18 : 9) * m.low + 7 * std::min(0.0, m.wide);
    // Both are kept from before the change: the feet spread about the old hips, and a lifted foot
    // comes down in proportion to the hips.
    const double middle = pose.hipX, hips = pose.hipHeight;
    pose.hipX -= share * (6 * m.bow + 13 * m.reel * role.sway);
    shift(pose.hipHeight, -share * sinks * (role.hits ? .8 : 1), role.rests ? 70 : 58, 200);     // he is hit where he is seen
    for (Pose::Foot* foot : {&pose.nearFoot, &pose.farFoot}) {
        if (foot == &pose.nearFoot && role.kicks) continue;
        if (stands(*foot)) {
            // At full share, a foot 20 ahead of the hips goes to 28 at wide 1 and to 12 at wide
            // -1.
            foot->x += (foot->x - middle) * share * .4 * m.wide;
            if (foot->toes > -30) foot->toes -= share * 50 * std::max(0.0, -m.low - .4);
            if (foot->toes > -30 && foot->toes < 0) foot->toes *= 1 - share * .8 * std::max(0.0, m.low);
        } else if (role.rests) {
            const double higher = share * .8 * std::max(-.4, m.wide + std::max(0.0, m.beat));
            // Only the first 16 units of height count for the gain: with `higher` at .4, a foot at
            // 20 rises to 26.4, and to 23.76 if the hips sank from 100 to 90.
            foot->height = (foot->height + higher * std::min(foot->height, 16.0)) * std::min(1.0, pose.hipHeight / hips);
        }
    }
}

void Bearing::holdArms(Pose& pose, const Pose& middle, const Role& role) const
{
    const bool armed = body_.reach() > 0;
    const Gesture::Arms& wanted = armed ? gesture_->armed : gesture_->bare;
    const auto hold = [&](Pose::Arm& arm, const Pose::Arm& about, const Pose::Arm& goal, Pose::Hand& hand, double free) {
        const double loose = gesture_->loose;
        // Part of the swing about the middle survives: with a goal of 40, the arm at 30, the
        // middle at 20 and loose .5, the arm heads for 45. Where the pose is its own middle, it
        // heads for the goal itself.
        arm.upper = std::lerp(arm.upper, goal.upper + (arm.upper - about.upper) * loose, free * role.share);
        arm.lower = std::lerp(arm.lower, goal.lower + (arm.lower - about.lower) * loose, free * role.share);
        // A hand's shape cannot be blended like an angle, so it changes once the gesture has more
        // than half the weight.
        if (free * role.share > .5) hand = gesture_->hand;
    };
    if (wanted.far) hold(pose.farArm, middle.farArm, *wanted.far, pose.farHand, role.farArm);
    if (wanted.near && (!armed || role.rests)) hold(pose.nearArm, middle.nearArm, *wanted.near, pose.nearHand, role.nearArm);
    if (wanted.weapon && role.rests) {
        const double goal = *wanted.weapon + (pose.weapon - middle.weapon) * .5;
        // The remainder takes the short way round: from 350 to 10 the weapon turns by 20, not by
        // -340.
        pose.weapon += std::remainder(goal - pose.weapon, 360) * role.nearArm * role.share;
        if (wanted.far) pose.bothHands *= 1 - role.farArm * role.share;
    }
    // Comes after `hold`, which may have given this hand the gesture's shape.
    if (armed && role.rests) pose.nearHand = Pose::Hand::Fist;
    if (body_.two_weapons() && role.farArm > 0) pose.farHand = Pose::Hand::Fist;
}

/// The hips come down to a standing foot that the leg no longer reaches. Without `keepSteps` it is pulled in first.
void Bearing::plantFeet(Pose& pose, const Pose& written, bool keepSteps) const
{
    for (const auto side : {&Pose::nearFoot, &Pose::farFoot}) {
        const Pose::Foot& was = written.*side;
        if (!stands(was)) continue;
        Pose::Foot& foot = pose.*side;
        const double stretched = std::hypot(was.x - written.hipX, written.hipHeight - ankleHeight(was, body_));
        // A leg that the written pose already stretched further may stay that long.
        const double leg = std::max(legLength - 1.5, stretched);
        const double step = keepSteps ? std::min(std::abs(foot.x - pose.hipX), leg) : 0;
        // With a leg of 100, an ankle at 10 and a step of 60, the hips stand at 90 at most; with
        // no step, at 110. The step is capped at the leg so that the root stays real.
        pose.hipHeight = std::min(pose.hipHeight, ankleHeight(foot, body_) + std::sqrt(leg * leg - step * step));
        const double down = pose.hipHeight - ankleHeight(foot, body_), across = std::sqrt(std::max(0.0, leg * leg - down * down));
        // Hips 80 above the ankle leave a leg of 100 a reach of 60 to either side.
        foot.x = std::clamp(foot.x, pose.hipX - across, pose.hipX + across);
    }
}

void Bearing::aim(Pose& pose, const Pose& written, const std::vector<Joint>& ends) const
{
    constexpr double farthestStep = 26, widestTurn = 24, degreesPerUnit = .86;
    if (!upright(written) || std::remainder(written.spin, 360) != 0) return;
    const auto front = [&](const Skeleton& skeleton) {
        // If there are no ends, both fronts keep this value, their difference is 0 and the hips
        // stay.
        double x = -1e9;
        for (const Joint end : ends) x = std::max({x, skeleton.joint(end).x, skeleton.joint(limbRoot(end)).x});
        return x;
    };
    const Skeleton goal(written, body_);
    const Pose start = pose;
    // Arms and hips both move the front, so each round measures a new skeleton. The limits count
    // from `start`, so the four rounds together cannot exceed them.
    for (int round = 0; round < 4; ++round) {
        const Skeleton now(pose, body_);
        pose.hipX = std::clamp(pose.hipX + front(goal) - front(now), start.hipX - farthestStep, start.hipX + farthestStep);
        for (const auto side : {&Pose::nearArm, &Pose::farArm}) {
            const auto end = std::ranges::find(ends, side, armOf);
            if (end == ends.end()) continue;
            Pose::Arm& arm = pose.*side;
            const double turned = arm.upper - (start.*side).upper, tooLow = now.joint(*end).y - goal.joint(*end).y;
            // An end 10 too low asks for 8.6 degrees; if the arm has already turned by 20, only 4
            // are added, as the whole turn is held to 24.
            const double turn = std::clamp(turned + tooLow * degreesPerUnit, -widestTurn, widestTurn) - turned;
            arm.upper += turn, arm.lower += turn;
        }
    }
    if (grounded(written)) plantFeet(pose, written, false);
}
