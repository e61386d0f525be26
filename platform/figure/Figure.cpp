#include "platform/figure/Figure.h"
#include "platform/display/Image.h"
#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

using file::Hand, file::Joint;

namespace {
template <class T> std::span<const T> structs(const flatbuffers::Vector<const T*>* list)
{
    if (!list) return {};
    return {reinterpret_cast<const T*>(list->Data()), list->size()};
}

/// What one frame takes of the act's track, and where a frame stands on it.
double tickOf(const file::Act& act) { return act.last() > act.first() ? 1.0 / (act.last() - act.first()) : 1; }
double timeOn(const file::Act& act, int frame) { return std::min((frame - act.first()) * tickOf(act), 1.0); }
}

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
                    if (structs(act->track()).empty()) refuse();
                    if (act->strike_with())
                        for (const Joint joint : *act->strike_with())
                            if (joint > Joint::MAX) refuse();
                    for (const file::Moment& moment : structs(act->track()))
                        if (moment.pose() >= poses_.size()) refuse();
                }
}

Track FigurePainter::track(const file::Act& act) const { return {structs(act.track()), poses_, act.level()}; }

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
        return height * 4 / body_.size() - sole;
    };
    const double legs = above({Joint::Hip, Joint::NearFoot, Joint::FarFoot, Joint::NearKnee, Joint::FarKnee});
    const double arms = above({Joint::Head, Joint::NearHand, Joint::FarHand, Joint::NearElbow, Joint::FarElbow});
    if (arms < legs && pose.rotation == 0) {            // he dives: instead of hanging over his hand he crouches
        pose.hipHeight = 48, pose.nearFoot = {pose.hipX - 44, 0, -40}, pose.farFoot = {pose.hipX + 26, 0, 0};
    } else {
        for (double* part : {&pose.hipHeight, &pose.nearFoot.height, &pose.farFoot.height}) *part -= std::min(legs, arms);
    }
}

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
    if (!act || frame > act->last() || !act->strike_with()) return;
    for (const Joint tip : *act->strike_with()) drawStreak(canvas, state, *act, frame, tip, lands);
}

void FigurePainter::drawStreak(Canvas& canvas, const Canvas::State& state, const file::Act& act, int frame, Joint tip,
    bool lands) const
{
    constexpr int steps = 28, ticks = 4;            // samples, and how long the streak lasts
    constexpr double deepest = 8;                   // below his feet
    const double tick = tickOf(act), now = timeOn(act, frame), fading = (now - act.strike_to()) / (ticks * tick);
    const double start = std::max<double>(act.strike_from(), now - ticks * tick), end = std::min<double>(now, act.strike_to());
    if (end <= start || fading >= 1) return;

    const Joint root = limbRoot(tip);
    const Track moves = track(act);
    std::array<Point, steps + 1> outer, inner;
    std::array<double, steps + 1> time, way{};      // from 0 to 1; how far the tip has come by then
    for (int i = 0; i <= steps; ++i) time[i] = double(i) / steps;
    for (int pass = 0;; ++pass) {
        for (int i = 0; i <= steps; ++i) {
            Pose pose = moves.at(std::lerp(start, end, time[i]));
            if (lands) land(pose, act);
            const bool stands = pose.rotation == 0 && std::min(pose.nearFoot.height, pose.farFoot.height) < 12;
            pose.nearFoot.height = pose.farFoot.height = 100;       // as in the air: where the blade scrapes, its path swings on
            const Skeleton skeleton(pose, body_);
            const Matrix toGame = skeleton.toGame();
            outer[i] = toGame * skeleton.joint(tip), inner[i] = toGame * skeleton.joint(root);
            for (Point* const end : {&outer[i], &inner[i]})         // and flattens on the ground before him
                if (stands && end->y > 0) end->y = deepest * std::tanh(end->y / deepest);
            if (i > 0) way[i] = way[i - 1] + std::hypot(outer[i].x - outer[i - 1].x, outer[i].y - outer[i - 1].y);
        }
        if (pass == 2 || way[steps] == 0) break;
        const auto known = time;                    // the next samples lie evenly on that way: a fast turn would get corners
        for (int i = 1, next = 1; i < steps; ++i) {
            const double here = way[steps] * i / steps;
            while (way[next] < here) ++next;
            time[i] = std::lerp(known[next - 1], known[next], (here - way[next - 1]) / (way[next] - way[next - 1]));
        }
    }

    const auto shade = [&](auto channel) {
        uint32_t colour = 0;
        for (const int shift : {16, 8, 0})
            colour |= uint32_t(std::clamp(channel((act.colour() >> shift & 255) / 255.0), 0.0, 1.0) * 255) << shift;
        return colour;
    };
    const double brightest = std::max({act.colour() >> 16 & 255, act.colour() >> 8 & 255, act.colour() & 255, 1u}) / 255.0;
    struct Layer {
        double width, alpha;
        uint32_t colour;
    };
    const Layer layers[]{{1.12, .6, shade([&](double v) { return std::pow(v / brightest, 2.2) * .62; })}, {1, .65, act.colour()},
        {.42, .9, shade([](double v) { return v + (1 - v) * .85; })}};
    for (const Layer& layer : layers) {
        std::array<Canvas::Vertex, 2 * (steps + 1)> strip;
        for (int i = 0; i <= steps; ++i) {
            const double share = std::sqrt(time[i]);        // blows start fast
            const double width =
                layer.width * (act.level() ? .5 * std::sin(std::numbers::pi * std::pow(share, 1.5)) : .62 * std::pow(share, .9));
            const float alpha = float(layer.alpha * (1 - std::max(0.0, fading)) * std::min(1.0, share * 3));
            const Point &o = outer[i], &r = inner[i];
            strip[2 * i] = {float(o.x), float(o.y), layer.colour, alpha};
            strip[2 * i + 1] = {float(o.x + (r.x - o.x) * width), float(o.y + (r.y - o.y) * width), layer.colour, alpha};
        }
        canvas.strip(state, strip);
    }
}
