/*
 * Turns a name of the catalogue into sprites. Power, scene and thing are looked up by the same
 * name, and the kind that is found chooses the branch. A scene draws itself, while a thing is
 * moved by its life through an `Actor`.
 */
#include "studio/drawings/Showing.h"
#include "studio/drawings/Sketch.h"

namespace drawings {

Showing::Showing(
    const Easel& easel, const Fighter& fighter, const Look& look, std::string_view name, std::string_view life, double size)
    : easel_(easel), look_(look), theme_(Theme::named(fighter.theme)), size_(size), seed_(fighter.id.back() - '0'),
      power_(named(Catalogue::get().powers, name)), scene_(named(Catalogue::get().scenes, name)),
      thing_(named(Catalogue::get().things, name)), life_(Catalogue::get().lifeOf(name, life))
{
}

Sprites Showing::on(int frame, int frames) const { return {power_->on(easel_, frame, frames, theme_, look_)}; }

Sprites Showing::at(const Life::Moment& now) const
{
    if (scene_) return scene_->at(easel_, size_, now.age, seed_);
    Actor actor(easel_, *thing_, size_);
    life_->show(actor, now);
    return actor.shown;
}

Sprites Showing::inFlight(int frame, int frames, bool hovers) const
{
    if (power_) return on(frame, frames);
    const double round = double(frame) / frames;
    if (thing_) {
        Actor actor(easel_, *thing_, size_);
        if (!hovers) actor.trail({}, {-3 - .4 * swing(round * 3), 0}, .8);
        // `y` is the foot, so 1 puts the middle, which is a radius higher, at 0.
        actor.show({.y = 1, .turn = actor.bearing(0, round * 2 * pi), .stir = round * 2});
        return actor.shown;
    }
    const Staging& staging = scene_->staging;
    // Unless it loops, it goes from .15 to .5 and back in one round, so that the last frame leads
    // into the first.
    const double along = staging.course == Staging::Loops ? round : .15 + .35 * (1 - std::abs(1 - 2 * round));
    Sprites parts = scene_->at(easel_, size_, std::lerp(staging.strikes.from, staging.strikes.to, along), seed_);
    // A box that starts at -2.2 and is 2.2 high gives 1.1, which brings its middle to 0.
    for (Sprite& part : parts) part.place = {.y = -staging.box.y - staging.box.height / 2};
    return parts;
}
}
