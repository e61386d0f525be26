#include "studio/fighter/Shots.h"
#include "studio/drawings/Catalogue.h"
#include "studio/drawings/Reel.h"
#include "studio/drawings/Schedule.h"
#include <numbers>

using namespace drawings;
using Frames = Schedule::Frames;

namespace {
/// A drawing as one fighter shows it.
struct Shown {
    Shown(MovieBuilder& movie, const Fighter& fighter, const Drawing& drawing, double size)
        : easel(movie, drawing.colour.value_or(fighter.colour)), size(size),
          seed(fighter.id.empty() ? 0 : fighter.id.back() - '0'), power(named(Catalogue::get().powers, drawing.name)),
          scene(named(Catalogue::get().scenes, drawing.name)), thing(named(Catalogue::get().things, drawing.name)),
          life(Catalogue::get().lifeOf(drawing.name, drawing.life))
    {
    }

    /// Of a scene or a thing.
    Sprites at(const Life::Moment& now) const
    {
        if (scene) return {scene->at(easel, size, now.age, seed)};
        Actor actor(easel, *thing, size);
        life->show(actor, now);
        return actor.shown;
    }

    const Easel easel;
    const double size;
    const int seed;
    const Power* const power;
    const Scene* const scene;
    const Thing* const thing;
    const Life* const life;
};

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
    const auto& [drawing, power, place, first, last, hits] = raised;
    Rect box = drawing.box(power);
    box.x += place.x, box.y += place.y;
    const double step = drawing.way(power, last + 1 - first) / (last + 1 - first);
    if (step == 0) return {{"", first, last, box}};
    std::vector<ClipBuilder::Area> areas; // each with the way of its frame, so that it passes through nobody
    for (int frame = first; frame <= last; ++frame)
        areas.push_back({"", frame, frame,
            {box.x + step * (frame - first) + std::min(0.0, step), box.y, box.width + std::abs(step), box.height}});
    return areas;
}

void Shots::finish()
{
    for (const auto& [clip, raised] : std::exchange(raised_, {})) show(*clip, raised);
}

void Shots::show(ClipBuilder& clip, const Raised& raised)
{
    const Drawing& drawing = raised.drawing;
    const Staging staging = drawing.staging();
    const Shown shown(movie_, fighter_, drawing, drawing.radius(raised.power));
    const Frames given{raised.first, raised.last}, hits = raised.hits ? given : strikeWithin(staging, given);
    const Frames room = raised.hits ? sequenceRound(clip, given) : given;
    const int travelled = drawing.path || !raised.hits ? hits.count() : std::max(hits.count(), int(staging.strikingFrames()));
    const double way = drawing.way(raised.power, travelled);
    const bool single = shown.power || way != 0 || staging.course != Staging::Once || !raised.hits;
    const int copies = shown.life && shown.life->count > 0 ? 1 : drawing.count();

    Reel reel;
    for (int copy = 0; copy < copies; ++copy) {
        const auto add = [&](int frame, const Sprites& sprites, double alpha) {
            const double along = std::clamp((frame + .5 - hits.first) / travelled, 0.0, 1.0);
            const double x = raised.place.x + drawing.ahead + copy * staging.apart * shown.size + way * along;
            reel.add(frame, sprites, {.x = x, .y = raised.place.y - drawing.higher, .scaleX = shown.size, .alpha = alpha});
        };
        const Frames own{hits.first + copy * std::min(3 * copies, hits.count() / 2) / copies, hits.last}; // one after the other
        if (shown.power) {
            for (int frame = own.first; frame <= own.last; ++frame)
                add(frame, {shown.power->on(shown.easel, frame - own.first, own.count(), Theme::named(fighter_.theme), look_)},
                    1);
            continue;
        }
        for (const Frames round : single ? std::vector{own} : roundsOf(staging, own)) {
            const Schedule schedule(staging, round, room, drawing.path.value_or(0) != 0);
            for (int frame = schedule.seen().first; frame <= schedule.seen().last; ++frame)
                add(frame, shown.at({schedule.ageOn(frame), drawing.count(), way / shown.size}),
                    staging.alpha * schedule.alphaOn(frame));
        }
    }
    reel.putOn(clip, staging.behind);
}

/// A bullet round its own middle; `round` goes from 0 to 1 and starts over.
static Sprites inFlight(const Shown& shown, double round)
{
    if (shown.thing) {
        Actor actor(shown.easel, *shown.thing, shown.size);
        actor.trail({}, {-3 - .4 * std::sin(round * 6 * std::numbers::pi), 0}, .8);
        actor.show({.y = 1, .turn = actor.bearing(0, round * 2 * std::numbers::pi), .stir = round * 2});
        return actor.shown;
    }
    const Staging& staging = shown.scene->staging;
    const double along = staging.course == Staging::Loops ? round : .15 + .35 * (1 - std::abs(1 - 2 * round));
    Sprite sprite =
        shown.scene->at(shown.easel, shown.size, std::lerp(staging.strikes.from, staging.strikes.to, along), shown.seed);
    sprite.place = {.y = -staging.box.y - staging.box.height / 2};
    return {sprite};
}

Rect Shots::fly(ClipBuilder& clip, const Drawing& drawing, double power, double angle, int last)
{
    const Shown shown(movie_, fighter_, drawing, drawing.bulletRadius(power));
    const Rect one = shown.power ? shown.power->box : Rect{-1, -1, 2, 2};
    Reel reel;
    Rect box;
    for (int copy = std::max(1, drawing.number) - 1; copy >= 0; --copy) { // a wedge behind the first one
        const int rank = (copy + 1) / 2;
        const Point at{drawing.ahead - 1.3 * rank * shown.size, (copy % 2 ? -.9 : .9) * rank * shown.size - drawing.higher};
        const Point turned = Matrix::place(0, 0, 1, 1, angle) * at;
        for (int frame = 0; frame < last; ++frame) {
            const int own = (frame + copy * 5) % last;
            reel.add(frame + 1,
                shown.power ? Sprites{shown.power->on(shown.easel, own, last, Theme::named(fighter_.theme), look_)}
                            : inFlight(shown, double(own) / last),
                {.x = turned.x, .y = turned.y, .scaleX = shown.size, .rotation = angle});
        }
        box = box.united(Matrix::place(at.x, at.y, shown.size, shown.size, 0) * one);
    }
    reel.putOn(clip, false);
    return box;
}

void Shots::burst(ClipBuilder& clip, const Drawing& drawing, double power, int first, int last)
{
    const Drawing end{.name = "burst", .size = drawing.bulletRadius(power), .colour = drawing.colour};
    show(clip, {end, power, {}, first, last});
}
