/*
 * Turns the acts of a timeline into drawn fighters. A frame leads to its act, the act's track
 * gives a pose for a share of time from 0 to 1, a Skeleton makes placed parts of the pose, and
 * these go to the canvas. Streaks take the same way, but sample many poses of one blow to find the
 * path of a joint. The constructor checks the file's indices once, and the other methods rely on
 * it. Poses are read in place, so the movie's data must outlive the painter.
 */
#include "platform/figure/Figure.h"
#include "platform/display/Image.h"
#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

using file::Hand, file::Joint;

namespace {
// FlatBuffers stores structs one after another, so the list can be seen as an array without a
// copy. A list that is absent gives an empty span.
template <class T> std::span<const T> structs(const flatbuffers::Vector<const T*>* list)
{
    if (!list) return {};
    return {reinterpret_cast<const T*>(list->Data()), list->size()};
}

/// What one frame takes of the act's track, and where a frame stands on it.
double tickOf(const file::Act& act) { return act.last() > act.first() ? 1.0 / (act.last() - act.first()) : 1; }
// For an act from frame 10 to 14, frame 12 gives 0.5, and whatever comes after 14 stays at 1.
// Frames before the first would give less than 0; actOn doesn't return an act for those.
double timeOn(const file::Act& act, int frame) { return std::min((frame - act.first()) * tickOf(act), 1.0); }

double distance(const Point& from, const Point& to) { return std::hypot(to.x - from.x, to.y - from.y); }
}

// The acts must be sorted by their first frame, since the search stops at the first that is still
// to come. The one found may already be past its last frame: its final pose then holds.
const file::Act* actOn(const file::Symbol& timeline, int frame)
{
    const file::Act* found = nullptr;
    if (timeline.acts())
        for (const file::Act* act : *timeline.acts()) {
            if (act->first() > frame) break;
            found = act;
        }
    return found;
}

static void refuse() { throw std::runtime_error("A figure or one of its acts refers to something that the file lacks"); }

FigurePainter::FigurePainter(const file::Figure& figure, const file::Movie& movie, const std::vector<Cutout>& pictures)
    : poses_(structs(movie.poses()))
{
    if (!figure.body()) refuse();
    body_ = *figure.body();
    for (const file::Pose& pose : poses_)
        if (pose.near_hand() > Hand::MAX || pose.far_hand() > Hand::MAX || pose.mood() > file::Mood::MAX) refuse();
    if (figure.parts())
        for (const file::Part* part : *figure.parts()) {
            if (part->picture() >= pictures.size() || part->part() > file::BodyPart::MAX) refuse();
            Drawing& drawing = parts_[size_t(part->part())];
            (part->ink() ? drawing.ink : drawing.plain) = &pictures[part->picture()];
        }
    if (movie.symbols())
        for (const file::Symbol* symbol : *movie.symbols())
            if (symbol->acts())
                for (const file::Act* act : *symbol->acts()) {
                    // An act needs at least one moment, or its track would have no pose to give.
                    if (structs(act->track()).empty()) refuse();
                    if (act->strike_with())
                        for (const Joint joint : *act->strike_with())
                            if (joint > Joint::MAX) refuse();
                    for (const file::Moment& moment : structs(act->track()))
                        if (moment.pose() >= poses_.size()) refuse();
                }
}

Track FigurePainter::track(const file::Act& act) const { return {structs(act.track()), poses_, act.level()}; }

// Before the first act this is a default Pose, even if `held` is given; otherwise `held` replaces
// the time worked out from the frame.
Pose FigurePainter::pose(const file::Symbol& timeline, int frame, std::optional<double> held) const
{
    const file::Act* act = actOn(timeline, frame);
    return act ? track(*act).at(held ? *held : timeOn(*act, frame)) : Pose();
}

void FigurePainter::draw(Canvas& canvas, const Canvas::State& state, const Pose& pose, const Pose& before) const
{
    const Skeleton skeleton(pose, body_, before);
    Canvas::State own = state;
    own.matrix = state.matrix * skeleton.toGame();
    for (const PlacedPart& part : skeleton.parts()) drawPart(canvas, own, part);
}

void FigurePainter::land(Pose& pose, const file::Act& act) const
{
    const auto* const ends = act.strike_with();
    if (ends && std::count(ends->begin(), ends->end(), Joint::Tip) && pose.rotation != 0) {     // the weapon turns, not he
        // The sine lets the body lean by 30 at most: a rotation of 90 adds 30, one of 180 nothing.
        // The arms and the weapon take the whole angle instead.
        pose.lean += 30 * std::sin(radians(pose.rotation));
        for (double* angle : {&pose.nearArm.upper, &pose.nearArm.lower, &pose.farArm.upper, &pose.farArm.lower, &pose.weapon})
            *angle -= pose.rotation;
        pose.rotation = 0;
    }
    const Skeleton skeleton(pose, body_);
    const auto above = [&](std::initializer_list<Joint> joints) {
        constexpr double sole = 2.5;
        double height = 1000;
        for (const Joint joint : joints) height = std::min(height, -(skeleton.toGame() * skeleton.joint(joint)).y);
        // Game y grows downwards, hence the minus above. Four units of a pose make one of the game
        // at size 1, so a lowest joint at y -10 gives 40 less the sole, 37.5.
        return height * 4 / body_.size() - sole;
    };
    const double legs = above({Joint::Hip, Joint::NearFoot, Joint::FarFoot, Joint::NearKnee, Joint::FarKnee});
    const double arms = above({Joint::Head, Joint::NearHand, Joint::FarHand, Joint::NearElbow, Joint::FarElbow});
    if (arms < legs && pose.rotation == 0) {            // he dives: instead of hanging over his hand he crouches
        pose.hipHeight = 48, pose.nearFoot = {pose.hipX - 44, 0, -40}, pose.farFoot = {pose.hipX + 26, 0, 0};
    } else {
        // Hip and feet sink by the same amount, which keeps the stance: with legs at 30 and arms
        // at 50 all three go down by 30. A negative height lifts them.
        for (double* part : {&pose.hipHeight, &pose.nearFoot.height, &pose.farFoot.height}) *part -= std::min(legs, arms);
    }
}

// A part without a picture for its kind, ink or plain, is left out silently.
void FigurePainter::drawPart(Canvas& canvas, const Canvas::State& state, const PlacedPart& part) const
{
    const Drawing& drawing = parts_[size_t(part.part)];
    const Cutout* cutout = part.ink ? drawing.ink : drawing.plain;
    if (!cutout) return;
    Canvas::State own = state;
    own.matrix = state.matrix * Matrix::place(part.at.x, part.at.y, 1, part.length, part.angle);
    if (part.far) own.colour = state.colour * ColourTransform{.factor = {farTint[0], farTint[1], farTint[2], 1}};

    const double length = softLength(part.part);
    if (length == 0 || std::abs(part.bend) < 1) return canvas.picture(own, *cutout->image, cutout->part, cutout->place);
    constexpr int slices = 6;           // cloth: each slice is sheared so that it fits to the one above
    const Rect &pixels = cutout->part, &place = cutout->place;
    const Matrix whole = own.matrix;
    for (int i = 0; i < slices; ++i) {
        const double height = place.height / slices, top = place.y + i * height;
        // The slice's own origin goes to a and its lower end to b, which is the a of the next
        // slice, so neighbours meet on the axis. That is why each is drawn from y 0, not from its
        // top.
        const Point a = bent({0, top}, length, part.bend), b = bent({0, top + height}, length, part.bend);
        const Point across = bent({1, top}, length, part.bend);
        own.matrix = whole * Matrix{across.x - a.x, across.y - a.y, (b.x - a.x) / height, (b.y - a.y) / height, a.x, a.y};
        canvas.picture(own, *cutout->image,
            {pixels.x, pixels.y + i * pixels.height / slices, pixels.width, pixels.height / slices},
            {place.x, 0, place.width, height});
    }
}

void FigurePainter::drawStreaks(Canvas& canvas, const Canvas::State& state, const file::Symbol& timeline, int frame,
    bool lands) const
{
    const file::Act* act = actOn(timeline, frame);
    // actOn also returns acts that are over, so the end is checked here.
    if (!act || frame > act->last() || !act->strike_with()) return;
    for (const Joint tip : *act->strike_with()) drawStreak(canvas, state, *act, frame, tip, lands);
}

/// The way of a fist, foot or blade, in samples that lie evenly on it.
struct FigurePainter::Path {
    static constexpr int steps = 28;
    std::array<Point, steps + 1> tip, root;         ///< of the limb or the weapon
    std::array<double, steps + 1> length{};         ///< how far the tip has come

    /// Where it last turns so sharply (in radians).
    int lastTurn(double sharpness) const
    {
        // Each heading spans two samples. The remainder below brings differences into half a turn
        // either way, so headings of 3.1 and -3.1 count as about 0.08 apart, not 6.2.
        const auto heading = [&](int i) { return std::atan2(tip[i + 2].y - tip[i].y, tip[i + 2].x - tip[i].x); };
        for (int i = steps - 2; i >= 2; --i)
            if (std::abs(std::remainder(heading(i) - heading(i - 2), 2 * std::numbers::pi)) > sharpness) return i;
        return 0;
    }
};

// Samples the way three times: first at even times, then twice more at times corrected by the
// lengths just measured. Landing is applied to each sample, so that the path fits the pose on the
// ground.
FigurePainter::Path FigurePainter::path(const file::Act& act, Joint joint, bool lands, double start, double end) const
{
    constexpr int steps = Path::steps;
    const Track moves = track(act);
    Path path;
    std::array<double, steps + 1> time;             // from 0 to 1
    for (int i = 0; i <= steps; ++i) time[i] = double(i) / steps;
    for (int pass = 0;; ++pass) {
        for (int i = 0; i <= steps; ++i) {
            Pose pose = moves.at(std::lerp(start, end, time[i]));
            if (lands) land(pose, act);
            // Must be asked before the next line lifts the feet to 100.
            const bool stands = pose.rotation == 0 && std::min(pose.nearFoot.height, pose.farFoot.height) < 12;
            if (armOf(joint)) pose.nearFoot.height = pose.farFoot.height = 100;   // as in the air: a blade that scrapes swings on
            const Skeleton skeleton(pose, body_);
            const Matrix toGame = skeleton.toGame();
            path.tip[i] = toGame * skeleton.joint(joint), path.root[i] = toGame * skeleton.joint(limbRoot(joint));
            for (Point* const point : {&path.tip[i], &path.root[i]})            // over the ground before him
                if (stands && point->y > 0) point->y /= 2;
            if (i > 0) path.length[i] = path.length[i - 1] + distance(path.tip[i - 1], path.tip[i]);
        }
        const auto& length = path.length;
        // A joint that doesn't move has no length to share out, and the division below would be by
        // zero.
        if (pass == 2 || length[steps] == 0) return path;
        const auto known = time;                    // the next samples lie evenly on that way: a fast turn would get corners
        for (int i = 1, next = 1; i < steps; ++i) {
            const double here = length[steps] * i / steps;
            while (length[next] < here) ++next;
            // Between known lengths of 10 and 30, a sample wanted at 15 takes the time a quarter
            // of the way between theirs.
            time[i] = std::lerp(known[next - 1], known[next], (here - length[next - 1]) / (length[next] - length[next - 1]));
        }
    }
}

void FigurePainter::drawStreak(Canvas& canvas, const Canvas::State& state, const file::Act& act, int frame, Joint tip,
    bool lands) const
{
    constexpr int steps = Path::steps, ticks = 4;   // ticks: how long the streak lasts
    // `fading` is negative while the blow lasts and reaches 1 four frames after it. With a tick of
    // 0.05 and a blow from 0.2 to 0.6, a `now` of 0.7 gives 0.5, and the streak covers 0.5 to 0.6.
    const double tick = tickOf(act), now = timeOn(act, frame), fading = (now - act.strike_to()) / (ticks * tick);
    const double start = std::max<double>(act.strike_from(), now - ticks * tick), end = std::min<double>(now, act.strike_to());
    if (end <= start || fading >= 1) return;

    const Path path = this->path(act, tip, lands, start, end);
    // In radians: about 166 degrees for a level blow, 74 for others.
    const int first = path.lastTurn(act.level() ? 2.9 : 1.3);       // there it begins anew; a level blow may go round
    const double limb = distance(path.root[steps], path.tip[steps]);
    // Full width needs a way of twice the limb's length; a way just as long as the limb gets half.
    const double slender = std::min(1.0, (path.length[steps] - path.length[first]) / (2 * limb));      // a short one is no patch

    const auto shade = [&](auto channel) {
        uint32_t colour = 0;
        for (const int shift : {16, 8, 0})
            colour |= uint32_t(std::clamp(channel((act.colour() >> shift & 255) / 255.0), 0.0, 1.0) * 255) << shift;
        return colour;
    };
    // The 1 keeps black from dividing by zero.
    const double brightest = std::max({act.colour() >> 16 & 255, act.colour() >> 8 & 255, act.colour() & 255, 1u}) / 255.0;
    struct Layer {
        double width, alpha;
        uint32_t colour;
    };
    // Painted in this order, the dark rim comes first and the narrow, nearly white core last, on
    // top.
    const Layer layers[]{{1.12, .6, shade([&](double v) { return std::pow(v / brightest, 2.2) * .62; })}, {1, .65, act.colour()},
        {.42, .9, shade([](double v) { return v + (1 - v) * .85; })}};
    for (const Layer& layer : layers) {
        std::array<Canvas::Vertex, 2 * (steps + 1)> strip;
        for (int i = 0; i <= steps; ++i) {
            // 0 up to the last turn, 1 at the newest sample. lastTurn returns at most steps - 2,
            // so the divisor is at least 2.
            const double share = double(std::max(i - first, 0)) / (steps - first);
            // A level streak is pointed at both ends and widest at a share of about 0.71, where
            // the square is a half; others widen evenly towards the tip's newest place.
            const double width =
                layer.width * slender * (act.level() ? .5 * std::sin(std::numbers::pi * share * share) : .62 * share);
            const float alpha = float(layer.alpha * (1 - std::max(0.0, fading)) * std::min(1.0, share * 3));
            const Point &o = path.tip[i], &r = path.root[i];
            strip[2 * i] = {float(o.x), float(o.y), layer.colour, alpha};
            // Vertices go in pairs: one on the tip's path, the other moved from it towards the
            // root by `width`.
            strip[2 * i + 1] = {float(o.x + (r.x - o.x) * width), float(o.y + (r.y - o.y) * width), layer.colour, alpha};
        }
        canvas.strip(state, strip);
    }
}
