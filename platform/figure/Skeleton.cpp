/*
 * Turns a pose and a body into a list of placed parts, which is also the order of drawing, and a
 * table of joints. Assembly does the work once, in the Skeleton's constructor: it sets hip, waist
 * and the sway of cloth, solves the limbs, then adds the parts from back to front and, if need be,
 * turns the result about the upright axis. All of this happens in figure units with y growing
 * downwards and the ground at 0; toGame leads from there to game units. The free functions at the
 * end give the measures of cloth and feet and the relations between joints.
 */
#include "platform/figure/Skeleton.h"
#include <cmath>
#include <numbers>

using file::BodyPart, file::Joint, file::Cloth;

namespace {
constexpr double upperArm = 33, forearm = 30, thigh = 48, shin = legLength - thigh, chest = 38;
constexpr double waist = 12;            // above the hip

double degrees(double radians) { return radians * 180 / std::numbers::pi; }
// Angle 0 adds the length to y, which is down; 90 adds it to x, and 180 goes up. A negative length
// steps backwards.
Point step(Point from, double angle, double length)
{
    return {from.x + std::sin(radians(angle)) * length, from.y + std::cos(radians(angle)) * length};
}
// The inverse of step, hence the swapped arguments of atan2. The result lies between -180 and 180,
// so callers that blend it must bring it near their own angle first.
double angleTo(Point from, Point to) { return degrees(std::atan2(to.x - from.x, to.y - from.y)); }

struct Bones {
    double upper, lower;                ///< angles
    Point joint, end;
};
/// Two bones from one point towards another; way 1 bends like a knee, -1 like an elbow.
Bones reach(Point from, Point to, double upper, double lower, int way)
{
    // The limits keep a triangle possible, so that acos below gets a valid value and the division
    // is never by zero. A target out of reach is approached along the straight line: with 48 and
    // 47 the end stops at 94.99.
    const double distance =
        std::clamp(std::hypot(to.x - from.x, to.y - from.y), std::abs(upper - lower) + .01, upper + lower - .01);
    const double straight = angleTo(from, to);
    // Law of cosines for the angle at the start, between the straight line and the upper bone.
    // With bones of 33 and 30 and a distance of 45 it is acos(2214 / 2970), about 41.8 degrees,
    // which way adds or takes off.
    const double corner = std::acos((upper * upper + distance * distance - lower * lower) / (2 * upper * distance));
    const double first = straight + way * degrees(corner);
    const Point joint = step(from, first, upper), end = step(from, straight, distance);
    return {first, angleTo(joint, end), joint, end};
}

bool has(const file::Body& body, Cloth cloth) { return (body.cloth() & cloth) != Cloth(0); }

/// Whether something else hangs on the part's end, or it is long enough to be seen getting shorter.
bool isLong(BodyPart part)
{
    using enum BodyPart;
    constexpr BodyPart parts[]{ChestFront, ChestSide, ChestBack, UpperArm, Forearm, Thigh, Shin, Weapon, Ribbon, RibbonEnd, Cape};
    return std::ranges::find(parts, part) != std::end(parts);
}
}

/// Puts a skeleton together, from back to front.
class Assembly {
public:
    Assembly(Skeleton& skeleton, const Pose& pose, const file::Body& body, const Pose& before)
        : out_(skeleton), pose_(pose), body_(body), onShaft_(body.grip() != 0 && !body.two_weapons() ? pose.bothHands : 0),
          both_(onShaft_ > .5)
    {
        // Heights are positive in a pose but y grows downwards, hence the minus. The waist and all
        // places on the chest follow from this point, so it comes first.
        hip_ = joint(Joint::Hip) = {pose.hipX, -pose.hipHeight};
        tilt_ = pose.lean * .35;
        waist_ = step(hip_, 180 - tilt_, waist);
        flow_ = flowOf(pose);
        // Cloth trails by what has changed since the earlier pose: a flow that drops from 30 to 14
        // alone gives 12.8 degrees. If both poses are the same, the lag is 0.
        lag_ = std::clamp(
            (flowOf(before) - flow_) * .8 + (before.lean - pose.lean) * .5 + (before.rotation - pose.rotation) * .3, -50.0, 50.0);
    }

    void assemble()
    {
        // The shoulders draw together as the chest turns sideways. Past 90 degrees the cosine is
        // negative and they change sides.
        const double half = body_.shoulder() * .95 * std::cos(radians(pose_.turn));
        const Arm near = arm(onChest(-half, -chest * .86), pose_.nearArm, false);
        // The near arm must be finished first, as the weapon starts from its hand, and the far arm
        // needs the weapon to find the shaft.
        const Hold weapon = hold(near, pose_.weapon, pose_.weaponLength, body_.reach());
        const Point farShoulder = onChest(half * (half > 0 ? 1 : .5), -chest * .9);
        const Arm far = arm(farShoulder, farArm(farShoulder, weapon), true);
        const Hold second =
            hold(far, far.angles.lower + pose_.farWrist, far.angles.lowerLength, body_.two_weapons() ? body_.reach() : 0);
        joint(Joint::Grip) = weapon.grip, joint(Joint::Tip) = weapon.tip;
        joint(Joint::FarGrip) = second.grip, joint(Joint::FarTip) = second.tip;

        addClothBehind();
        // A far arm that isn't on the shaft vanishes behind legs and trunk. Otherwise its upper
        // arm is added inside addTrunk, its forearm after the trunk, and its hand after the
        // weapon, so that the fingers close over the shaft.
        if (!both_) {
            addUpperArm(far);
            addForearm(far);
            if (body_.two_weapons()) addWeapon(second, true);
            addHand(far, pose_.farHand);
        }
        addLegs();
        addTrunk(far);
        if (both_) addForearm(far);
        if (body_.reach() > 0) addWeapon(weapon, false);
        if (both_) addHand(far, pose_.farHand);
        addUpperArm(near);
        addForearm(near);
        addHand(near, pose_.nearHand);
        // This must come last, because it moves the parts and joints that are already there. Full
        // turns such as 360 change nothing and are skipped.
        if (std::remainder(pose_.spin, 360) != 0) spin();
    }

private:
    struct Arm {
        Point shoulder, elbow, wrist, hand;
        Pose::Arm angles;
        bool far;
    };
    struct Hold {
        Point grip, tip;
        double angle, length;
    };

    Point& joint(Joint joint) { return out_.joints_[size_t(joint)]; }
    // Parts turn clockwise while limb angles run from down towards the right, so callers pass limb
    // angles negated. With every cloth, pads and two weapons a figure takes 48 of the 64 places;
    // count_ isn't checked against that limit.
    void add(BodyPart part, Point at, double angle, bool far = false, bool ink = false, double length = 1)
    {
        out_.parts_[out_.count_++] = {part, at, angle, far, ink, 0, length};
    }
    /// Cloth hangs from its upper end; the lower one sinks, comes after, and gathers on the ground.
    void addCloth(BodyPart part, Point at, double angle, bool far = false, double loose = 1)
    {
        // The angle's share pulls the lower end back towards the vertical: at an angle of 20
        // without lag the bend is -6, so the cloth ends at 14.
        const double bend = (lag_ - angle * .3) * loose;
        // Here hangs is how far the cloth would reach down, and room what there is to 2 below the
        // ground, but at least 30% of hangs. A cape hanging straight from y = -40 has 42 for its
        // 100 and is drawn at .42 of its length. A figure that is rotated about the hip is left
        // out.
        const double hangs = softLength(part) * std::cos(radians(angle + bend / 2)), room = std::max({2 - at.y, hangs * .3, 1.0});
        out_.parts_[out_.count_++] = {part, at, angle, far, false, bend, pose_.rotation == 0 && hangs > room ? room / hangs : 1};
    }

    /// Cloth lifts off the ground.
    static double flowOf(const Pose& pose)
    {
        // A low hip makes cloth stand off further: at a height of 58 it adds 20 * .7 = 14 degrees.
        return pose.flow + (pose.rotation != 0 ? 0 : std::max(0.0, 78 - pose.hipHeight) * .7);
    }
    /// A place on the leaning chest.
    Point onChest(double x, double y) const
    {
        // Up the chest is negative y, so a positive lean carries the upper places forward.
        const double lean = radians(pose_.lean);
        return {waist_.x + x * std::cos(lean) - y * std::sin(lean), waist_.y + x * std::sin(lean) + y * std::cos(lean)};
    }

    Arm arm(Point shoulder, Pose::Arm angles, bool far)
    {
        const Point elbow = step(shoulder, angles.upper, upperArm * angles.upperLength);
        // Only the bones get shorter with the angles' lengths; the hand's middle stays 10 beyond
        // the wrist.
        const Point wrist = step(elbow, angles.lower, forearm * angles.lowerLength), hand = step(wrist, angles.lower, 10);
        joint(far ? Joint::FarShoulder : Joint::NearShoulder) = shoulder;
        joint(far ? Joint::FarElbow : Joint::NearElbow) = elbow;
        joint(far ? Joint::FarHand : Joint::NearHand) = hand;
        return {shoulder, elbow, wrist, hand, angles, far};
    }
    /// A long weapon pulls the far hand to its shaft.
    Pose::Arm farArm(Point shoulder, const Hold& weapon) const
    {
        const Pose::Arm& own = pose_.farArm;
        if (onShaft_ <= 0) return own;
        // The reach has to end at the wrist, while a grip lies 9 beyond it, so the point on the
        // shaft is moved back by 9 along the near forearm's direction.
        const Point shaft = step(step(weapon.grip, weapon.angle, body_.grip() * weapon.length), pose_.nearArm.lower, -9);
        const Bones bones = reach(shoulder, shaft, upperArm, forearm, -1);
        // The remainder takes the shorter way round: from 170 to -170 it goes 20 degrees on, not
        // 340 back. The elbow's bend is blended separately and added, so that the forearm follows
        // the upper arm.
        const double upper = own.upper + std::remainder(bones.upper - own.upper, 360) * onShaft_;
        const double bend = std::lerp(own.lower - own.upper, std::remainder(bones.lower - bones.upper, 360), onShaft_);
        return {upper, upper + bend, std::lerp(own.upperLength, 1.0, onShaft_), std::lerp(own.lowerLength, 1.0, onShaft_)};
    }
    void addUpperArm(const Arm& arm)
    {
        add(BodyPart::UpperArm, arm.shoulder, -arm.angles.upper, arm.far, true, arm.angles.upperLength);
        add(BodyPart::UpperArm, arm.shoulder, -arm.angles.upper, arm.far, false, arm.angles.upperLength);
        if (body_.pads()) add(BodyPart::ShoulderPad, arm.shoulder, -arm.angles.upper * .6, arm.far);
    }
    void addForearm(const Arm& arm)
    {
        add(BodyPart::Forearm, arm.elbow, -arm.angles.lower, arm.far, true, arm.angles.lowerLength);
        add(BodyPart::Forearm, arm.elbow, -arm.angles.lower, arm.far, false, arm.angles.lowerLength);
    }
    void addHand(const Arm& arm, Pose::Hand hand)
    {
        // Indexed by the number of the hand, so the order must match Pose::Hand.
        constexpr BodyPart hands[]{BodyPart::Fist, BodyPart::Palm, BodyPart::OpenHand};
        add(hands[size_t(hand)], arm.wrist, -arm.angles.lower, arm.far);
    }

    /// Without a weapon, forearm and hand take its place.
    Hold hold(const Arm& arm, double angle, double length, double reach) const
    {
        if (reach <= 0) return {arm.elbow, arm.hand, angle, length};
        const Point grip = step(arm.wrist, arm.angles.lower, 9);
        // a tip that would stick in the ground scrapes along it
        const double down = (3 - grip.y) / (reach * length);
        const bool standing = pose_.rotation == 0 && std::min(pose_.nearFoot.height, pose_.farFoot.height) < 12;
        // At a cosine of down the tip is at y = 3, so a greater cosine would take it deeper. With
        // the grip at y = -57 and a reach of 100, down is .6, and a weapon at 30 degrees is lifted
        // to 53.1. The lower limit leaves acos a valid value.
        if (standing && -1 < down && down < std::cos(radians(angle))) {
            // Brings the angle into one turn to see which side the weapon points to, so that it is
            // lifted on that side: 30 gives 210 and stays positive, -30 gives 150 and stays
            // negative.
            const double turned = std::fmod(std::fmod(angle + 180, 360) + 360, 360);
            angle = degrees(std::acos(down)) * (turned >= 180 ? 1 : -1);
        }
        return {grip, step(grip, angle, reach * length), angle, length};
    }
    void addWeapon(const Hold& hold, bool far) { add(BodyPart::Weapon, hold.grip, -hold.angle, far, false, hold.length); }

    void addRibbon(Point at, int pieces, double angle, bool far)
    {
        for (int i = 0; i < pieces; ++i) {
            add(i + 1 < pieces ? BodyPart::Ribbon : BodyPart::RibbonEnd, at, angle, far);
            at = step(at, -angle, 29);
            // The pieces wave: without lag, a start at 26 goes on with 16.2 and 23.2. Lag adds up
            // from piece to piece, so the end swings furthest.
            angle += (i % 2 ? 7 : -9.8) + lag_ * .4;
        }
    }
    void addClothBehind()
    {
        // Clockwise from hanging down is to the left, behind the figure, which is why flow is
        // added to the angles here.
        if (has(body_, Cloth::Wing)) add(BodyPart::Wing, onChest(-6, -chest * .7), pose_.lean + flow_ * .3, true);
        if (has(body_, Cloth::Cape)) addCloth(BodyPart::Cape, onChest(-4, -chest * .98), pose_.lean * .3 + flow_ * 1.1);
        if (has(body_, Cloth::Scarf)) {
            addRibbon(onChest(-10, -chest * 1.02), 3, 26 + flow_ * 1.5, true);
            addRibbon(onChest(-9, -chest), 3, 12 + flow_ * 1.3, false);
        }
        if (has(body_, Cloth::Tail)) add(BodyPart::BeastTail, onChest(-8, 8), flow_ * .5);
        if (has(body_, Cloth::Sash)) {
            addRibbon(onChest(-body_.waist() * .8, 2), 2, 6 + flow_ * .9, true);
            addRibbon(onChest(-body_.waist() * .7, 3), 2, -4 + flow_ * .8, false);
        }
    }

    /// Returns the thigh's angle.
    double addLeg(double offset, const Pose::Foot& foot, bool far)
    {
        const Point from{hip_.x + offset, hip_.y + (far ? -1 : 1)};
        // The far foot is set 4 units higher than the near one, which gives the stance some depth.
        const Bones bones = reach(from, {foot.x, -ankleHeight(foot, body_) - (far ? 3 : -1)}, thigh, shin, 1);
        joint(far ? Joint::FarKnee : Joint::NearKnee) = bones.joint;
        joint(far ? Joint::FarFoot : Joint::NearFoot) = step(bones.end, foot.toes + 60, 14);
        // Both outlines come before both fills, so that no ink line crosses the knee.
        for (const bool ink : {true, false}) {
            add(BodyPart::Thigh, from, -bones.upper, far, ink);
            add(BodyPart::Shin, bones.joint, -bones.lower, far, ink);
        }
        add(BodyPart::Foot, bones.end, -foot.toes, far);
        return bones.upper;
    }
    void addLegs()
    {
        const bool coat = has(body_, Cloth::Coat);
        if (coat) addCloth(BodyPart::CoatTail, onChest(-3, 4), tilt_ + flow_ * .9 + 4, true);
        const double far = addLeg(body_.hip() * .3 + 1, pose_.farFoot, true);
        add(BodyPart::Pelvis, hip_, tilt_);
        const double near = addLeg(-body_.hip() * .3 - 1, pose_.nearFoot, false);
        if (has(body_, Cloth::Loincloth))
            addCloth(BodyPart::Loincloth, step(hip_, 90, body_.waist() * .45), -(near + far) * .25 + flow_ * .3, false, .5);
        if (has(body_, Cloth::Skirt)) add(BodyPart::Skirt, hip_, tilt_ - (near + far) * .12);
        // A thigh that swings back takes the coat tail along: at -30 it gives 18. One that swings
        // forward lets it go no further than tilt_ - 10.
        if (coat) addCloth(BodyPart::CoatTail, onChest(-body_.waist() * .3, 5), std::max(-near * .6, tilt_ - 10) + flow_ * .6);
    }

    void addTrunk(const Arm& far)
    {
        constexpr BodyPart heads[]{
            BodyPart::CalmHead, BodyPart::ShoutingHead, BodyPart::HurtHead, BodyPart::SmilingHead, BodyPart::TurnedHead};
        const Point neck = onChest(-1.5 * std::sin(radians(pose_.turn)), -chest * 1.1);
        const Point head{neck.x + std::sin(radians(pose_.lean)) * 2, neck.y};
        joint(Joint::Head) = step(head, 180 - pose_.head, 20 * body_.head());

        add(BodyPart::BackHair, head, pose_.head * .7 + flow_ * .18);
        if (both_) addUpperArm(far);        // of an arm that reaches across only the forearm lies over the chest
        // Pose turn and spin together decide which side of the chest shows, folded to 0 to 180: a
        // turn of 45 with a spin of 90 makes 135, the back.
        const double turn = std::abs(std::remainder(pose_.turn + pose_.spin, 360));
        add(turn <= 57.5 ? BodyPart::ChestFront : turn <= 105 ? BodyPart::ChestSide : BodyPart::ChestBack, waist_, pose_.lean);
        add(BodyPart::Belt, waist_, (pose_.lean + tilt_) / 2);
        add(BodyPart::Neck, neck, pose_.lean * .6);
        if (has(body_, Cloth::Scarf)) add(BodyPart::Collar, neck, pose_.lean);
        // Between 30 and 150 degrees of spin the face is hidden, whatever the mood. Otherwise the
        // mood's number picks from heads, whose order must match Pose::Mood.
        add(std::sin(radians(pose_.spin)) > .5 ? BodyPart::TurnedHead : heads[size_t(pose_.mood)], head, pose_.head);
    }

    /// Turns the finished figure about the upright line through its hip: what stood out in front comes closer to that line,
    /// and gets shorter. Past a quarter the figure is its own mirror image.
    void spin()
    {
        const double facing = std::cos(radians(pose_.spin));
        // The width never falls below .35, so a figure seen edge on doesn't shrink to a line. At a
        // spin of 60 a point 40 in front of the hip comes to 20 in front and about 5.5 higher.
        const double width = std::max(std::abs(facing), .35), rise = .16 * std::sin(radians(pose_.spin));
        const auto turned = [&](Point p) { return Point{hip_.x + (p.x - hip_.x) * width, p.y - (p.x - hip_.x) * rise}; };
        for (PlacedPart& part : std::span(out_.parts_.data(), out_.count_)) {
            // Taken from the old place, so it must come before part.at changes. The moved unit
            // step shows both the new direction and, by its length, how much the part shrinks.
            const Point end = turned(step(part.at, -part.angle, 1));
            part.at = turned(part.at);
            part.angle = -angleTo(part.at, end);
            if (isLong(part.part)) part.length *= std::hypot(end.x - part.at.x, end.y - part.at.y);
        }
        for (Point& joint : out_.joints_) joint = turned(joint);
        // The points themselves aren't flipped; toGame does that with a negative x scale.
        out_.mirrored_ = facing < 0;
    }

    Skeleton& out_;
    const Pose& pose_;
    const file::Body& body_;
    // Must stay declared before both_, whose initial value is computed from it.
    const double onShaft_;              // how far the far hand has come to a long weapon
    const bool both_;
    Point hip_, waist_;
    double tilt_, flow_, lag_;
};

Skeleton::Skeleton(const Pose& pose, const file::Body& body, const Pose& before) : rotation_(pose.rotation), size_(body.size())
{
    // The Assembly lives only for this statement, so the pose and body that it refers to needn't
    // outlast the constructor.
    Assembly(*this, pose, body, before).assemble();
}

Matrix Skeleton::toGame() const
{
    const Point hip = joint(Joint::Hip);
    const double scale = size_ / 4;
    // The right-hand matrix works first and brings the hip to the origin, so that mirroring,
    // scaling and rotation leave it in place. At size 1 a hip at y = -100 ends up at -25.
    return Matrix::place(hip.x * scale, hip.y * scale, mirrored_ ? -scale : scale, scale, rotation_) *
        Matrix{1, 0, 0, 1, -hip.x, -hip.y};
}

double softLength(BodyPart part)
{
    // Each part given to addCloth needs its length here: with 0 it would never gather on the
    // ground.
    switch (part) {
    case BodyPart::Cape: return 100;
    case BodyPart::CoatTail: return 64;
    case BodyPart::Loincloth: return 48;
    default: return 0;
    }
}

// The length must not be 0, so rigid parts have to be kept away from here. The pivot stays where
// it is.
Point bent(Point point, double length, double bend)
{
    // the middle line follows an arc; all lines across it stay parallel, so that slices of a picture fit together
    const double across = radians(bend * .4), share = point.y / length;
    // A point on the middle line moves along a circle's arc of unchanged length. With a length of
    // 100 and a bend of 90, (0, 100) goes to about (-63.7, 63.7). Near an arc of 0 the limits
    // stand in for 0 / 0.
    const double arc = radians(bend) * share, along = std::abs(arc) < 1e-6 ? point.y : point.y * std::sin(arc) / arc;
    const double aside = std::abs(arc) < 1e-6 ? 0 : -point.y * (1 - std::cos(arc)) / arc;
    return {aside + point.x * std::cos(across), along + point.x * std::sin(across)};
}

double ankleHeight(const Pose::Foot& foot, const file::Body& body)
{
    // Only toes that point down lift the ankle: -30 adds 19 * .5 = 9.5, while raised toes add
    // nothing.
    return foot.height + std::max(0.0, std::sin(radians(-foot.toes)) * 19) + 9.5 * std::pow(body.leg(), .7);
}

Pose::Arm Pose::*armOf(Joint joint)
{
    using enum Joint;
    // Weapon joints count to the arm that holds them. The shoulders belong to neither, as bending
    // an arm doesn't move them.
    if (joint == NearElbow || joint == NearHand || joint == Grip || joint == Tip) return &Pose::nearArm;
    if (joint == FarElbow || joint == FarHand || joint == FarGrip || joint == FarTip) return &Pose::farArm;
    return nullptr;
}

Joint limbRoot(Joint joint)
{
    switch (joint) {
    case Joint::Tip: return Joint::Grip;
    case Joint::FarTip: return Joint::FarGrip;
    case Joint::NearElbow: return Joint::NearShoulder;
    case Joint::FarElbow: return Joint::FarShoulder;
    case Joint::NearHand: return Joint::NearElbow;
    case Joint::FarHand: return Joint::FarElbow;
    case Joint::NearFoot: return Joint::NearKnee;
    case Joint::FarFoot: return Joint::FarKnee;
    default: return Joint::Hip;
    }
}
