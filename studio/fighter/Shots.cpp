#include "studio/fighter/Shots.h"
#include "studio/drawings/Reel.h"
#include "studio/drawings/Schedule.h"
#include "studio/drawings/Showing.h"

using namespace drawings;
using Frames = Schedule::Frames;

namespace {
/// From the label before the frames to the one behind them.
Frames sequenceRound(const ClipBuilder& clip, Frames frames)
{
    Frames room{1, std::max(frames.last, clip.frames - 2)}; // the engine removes a clip before its last two frames
    for (const auto& [label, frame] : clip.labels) {
        if (frame <= frames.first) room.first = std::max(room.first, frame);
        if (frame > frames.last) room.last = std::min(room.last, frame - 1);
    }
    return room;
}

/// The frames on which a drawing strikes whose whole life has these.
Frames strikeWithin(const Staging& staging, Frames life)
{
    const int length = std::min(life.count() - 1, staging.frames * 3 / 2);
    return {life.first + int(staging.strikes.from * length), life.last - int((1 - staging.strikes.to) * length)};
}

/// When one of so many pieces of a row comes, the first of them being 0. Under a short blow all come at once: the picture stands
/// still as it lands, and the next piece would hang above whom it strikes.
int comingOf(int piece, int pieces, Frames hits)
{
    return hits.count() < 7 ? hits.first : hits.first + piece * std::min(3 * pieces, hits.count() / 2) / pieces;
}

/// What hits of a drawing that stays in its place: of a row only the pieces that are there.
std::vector<ClipBuilder::Area> boxesOf(const Shots::Raised& raised)
{
    std::vector<ClipBuilder::Area> areas;
    const int pieces = raised.drawing.pieces();
    for (int last = raised.last, piece = pieces - 1; piece >= 0; --piece) {
        const int first = comingOf(piece, pieces, {raised.first, raised.last});
        if (first > last) continue;
        Drawing there = raised.drawing;
        if (pieces > 1) there.number = piece + 1;
        const Rect box = there.box(raised.power);
        areas.push_back({"", first, last, {box.x + raised.place.x, box.y + raised.place.y, box.width, box.height}});
        last = first - 1;
    }
    return areas;
}

/// A long blow is several strikes of a drawing that can't last.
std::vector<Frames> roundsOf(const Staging& staging, Frames hits)
{
    const int count = std::max(1, int(hits.count() / std::max(14.0, staging.strikingFrames()) + .3));
    std::vector<Frames> rounds;
    for (int i = 0; i < count; ++i)
        rounds.push_back({hits.first + hits.count() * i / count, hits.first + hits.count() * (i + 1) / count - 1});
    return rounds;
}
}

std::string Shots::flying(const std::string& theme) { return Theme::named(theme).flying; }
std::string Shots::rising(const std::string& theme) { return Theme::named(theme).rising; }

std::vector<ClipBuilder::Area> Shots::raise(ClipBuilder& clip, const Raised& raised)
{
    raised_.emplace_back(&clip, raised);
    if (!raised.hits) return {};
    const auto& [drawing, power, place, first, last, hits, until] = raised;
    Rect box = drawing.box(power);
    box.x += place.x, box.y += place.y;
    const int underWay = drawing.framesUnderWay(last + 1 - first);
    const double step = drawing.way(power, underWay) / underWay;
    if (step == 0) return boxesOf(raised);
    std::vector<ClipBuilder::Area> areas; // each with the way of its frame, so that it passes through nobody
    for (int frame = first; frame <= std::max(last, std::min(until, first + underWay - 1)); ++frame) {
        const double front = (step > 0 ? box.right() : box.x) + step * (frame + 1 - first);
        const double width = std::abs(step) + (frame > last ? 0 : box.width); // after the blow only its front strikes
        areas.push_back({"", frame, frame, {step > 0 ? front - width : front, box.y, width, box.height}});
    }
    return areas;
}

void Shots::finish()
{
    const auto all = std::exchange(raised_, {});
    for (auto next = all.rbegin(); next != all.rend(); ++next) show(*next->first, next->second); // each behind those before it
}

Showing Shots::showing(const Drawing& drawing, double size) const
{
    return {Easel(movie_, drawing.colour.value_or(fighter_.colour)), fighter_, look_, drawing.name, drawing.life, size};
}

void Shots::show(ClipBuilder& clip, const Raised& raised)
{
    const Drawing& drawing = raised.drawing;
    const Staging staging = drawing.staging();
    const double size = drawing.radius(raised.power);
    const Showing shown = showing(drawing, size);
    const Frames given{raised.first, raised.last}, hits = raised.hits ? given : strikeWithin(staging, given);
    const Frames room = raised.hits ? sequenceRound(clip, given) : given;
    const int travelled = raised.hits ? drawing.framesUnderWay(hits.count()) : hits.count();
    const double way = drawing.way(raised.power, travelled);
    const bool single = way != 0 || staging.course != Staging::Once || !raised.hits;
    const int copies = drawing.pieces();
    const bool grounded = drawing.isGrounded();
    double taller = 1; // a flame on the ground licks up to whom it hits high above
    if (grounded && shown.power()) taller += std::max(0.0, drawing.higher) / (-shown.power()->reach.y * size);

    Reel reel;
    for (int copy = 0; copy < copies; ++copy) {
        const auto add = [&](int frame, const Sprites& sprites, double alpha) {
            const double along = std::clamp((frame + 1. - hits.first) / travelled, 0.0, 1.0);
            const double x = raised.place.x + drawing.ahead + copy * staging.apart * size + way * along;
            const double y = grounded ? 0 : raised.place.y - drawing.higher;
            reel.add(frame, sprites, {.x = x, .y = y, .scaleX = size, .scaleY = taller, .alpha = alpha});
        };
        const Frames own{comingOf(copy, copies, hits), hits.last};
        if (shown.power()) {
            for (int frame = own.first; frame <= own.last; ++frame) add(frame, shown.on(frame - own.first, own.count()), 1);
            continue;
        }
        for (const Frames round : single ? std::vector{own} : roundsOf(staging, own)) {
            const Schedule schedule(staging, round, room, drawing.path.value_or(0) != 0);
            for (int frame = schedule.seen().first; frame <= schedule.seen().last; ++frame)
                add(frame, shown.at({schedule.ageOn(frame), drawing.count(), way / size}),
                    staging.alpha * schedule.alphaOn(frame));
        }
    }
    reel.putOn(clip, grounded ? "ground" : "scenery");
}

Rect Shots::fly(ClipBuilder& clip, const Drawing& drawing, double power, double angle, int last, bool hovers)
{
    const double size = drawing.bulletRadius(power);
    const Showing shown = showing(drawing, size);
    const Rect one = shown.power() ? shown.power()->box : Rect{-1, -1, 2, 2};
    Reel reel;
    Rect box;
    for (int copy = std::max(1, drawing.number) - 1; copy >= 0; --copy) { // a wedge behind the first one
        const int rank = (copy + 1) / 2;
        const Point at{drawing.ahead - 1.3 * rank * size, (copy % 2 ? -.9 : .9) * rank * size - drawing.higher};
        const Point turned = Matrix::place(0, 0, 1, 1, angle) * at;
        for (int frame = 0; frame < last; ++frame)
            reel.add(frame + 1, shown.inFlight((frame + copy * 5) % last, last, hovers),
                {.x = turned.x, .y = turned.y, .scaleX = size, .rotation = angle});
        box = box.united(Matrix::place(at.x, at.y, size, size, 0) * one);
    }
    reel.putOn(clip);
    return box;
}

void Shots::burst(ClipBuilder& clip, const Drawing& drawing, double power, int first, int last)
{
    const Drawing end{.name = "burst", .size = drawing.bulletRadius(power), .colour = drawing.colour};
    show(clip, {end, power, {}, first, last});
}
