#include "studio/fighter/TimelineMaker.h"
#include <algorithm>
#include <cmath>

double shotSize(double power) { return std::round(std::clamp(7 + power * .045, 8.0, 26.0)); }

void TimelineMaker::add(const Entry& entry, const std::string& usual)
{
    if (!entry.label.empty()) clip_.label(entry.label, entry.first);
    std::string name = entry.move.empty() ? usual : entry.move;
    if (name == "stance") name += "_" + shop_.look.stance;
    if (!name.empty()) {
        const Move* move = shop_.moves.find(name);
        if (!move) shop_.content.fail(entry.line, "there is no movement \"" + name + "\"");
        show(entry, *move);
    } else if (shown_.empty() &&
        std::any_of(entry.blows.begin(), entry.blows.end(), [](const Blow& blow) { return blow.drawing.empty(); })) {
        shop_.content.fail(entry.line, "needs a movement, or drawings for its blows");
    }
    for (const Blow& blow : entry.blows) addBlow(entry, blow);
}

/// The frames on which a movement has to strike, as far as the line or the scripts say.
std::optional<Laying::Span> TimelineMaker::strikeOf(const Entry& entry) const
{
    std::optional<Laying::Span> strike, raised;
    for (const Blow& blow : entry.blows) {
        if (!blow.first) continue;
        std::optional<Laying::Span>& span = blow.drawing.empty() ? strike : raised;
        span = span ? Laying::Span{std::min(span->first, blow.first), std::max(span->last, blow.last)}
                    : Laying::Span{blow.first, blow.last};
    }
    if (strike) return strike;
    if (raised) return Laying::Span{raised->first, 0};          // what it raises appears when it strikes
    if (entry.blows.empty())                                    // and a shot leaves the hand then
        for (const ScriptCall& call : shop_.scripts.calls)
            if ((call.name == "fire" || call.name == "addAttacker") && call.frame >= entry.first && call.frame <= entry.last)
                return Laying::Span{call.frame, 0};
    return {};
}

void TimelineMaker::show(const Entry& entry, const Move& move)
{
    const Laying laying(move, {entry.first, entry.last}, strikeOf(entry));
    clip_.acts.push_back(laying.act(shop_.movie, shop_.moves, shop_.look, shop_.fighter.colour));
    shown_.push_back({entry.first, {&move, laying}});
    if (entry.first == entry.last) pace(move, entry.first);
}

/// On a frame that the engine holds, a child clip counts the ticks of the movement.
void TimelineMaker::pace(const Move& move, int frame)
{
    if (move.ticks < 2) return;
    const std::string name = (move.loop ? "round" : "once") + std::to_string(move.ticks);
    if (!shop_.movie.hasClip(name)) {
        ClipBuilder& ticks = shop_.movie.clip(name, move.ticks);
        if (!move.loop) ticks.label("stop", move.ticks);
    }
    clip_.clip(name, "pace", frame, frame);
}

void TimelineMaker::addBlow(const Entry& entry, const Blow& blow)
{
    if (!shop_.scripts.knows(blow.id))
        shop_.content.fail(entry.line, "\"" + blow.id + "\" is no blow, nor a place that the scripts ask for");
    const Shown* shown = shown_.empty() ? nullptr : &shown_.back().second;
    const bool strikes = shown && shown->move->strikes();
    if (!blow.drawing.empty() && !Shots::known(blow.drawing))
        shop_.content.fail(entry.line, "there is no drawing \"" + blow.drawing + "\"");
    if (!blow.first && !strikes)
        shop_.content.fail(
            entry.line, "the movement strikes no blow: say when, as in " + blow.id + "@" + std::to_string(entry.first));
    int first = blow.first, last = blow.last;
    if (first == 0) {
        first = std::clamp(shown->laying.strike().first, entry.first, entry.last);
        last = std::clamp(shown->laying.strike().last, first, entry.last);
    }
    Rect box;
    if (!blow.drawing.empty()) {
        box = raise(blow, first, last);
    } else if (strikes) {
        box = shop_.moves.strikeBox(*shown->move, shop_.look);
        if (const double more = box.x + 12; more > 0) box.x -= more, box.width += more; // also whom the fighter has run into
        box.x += origin_.x, box.y += origin_.y;
    } else {
        shop_.content.fail(entry.line,
            "\"" + shown->move->name + "\" strikes no blow: give \"" + blow.id + "\" a drawing, or take another movement");
    }
    // a blow has one box a frame: two that strike at once are one
    for (ClipBuilder::Area& area : clip_.areas)
        if (area.name == blow.id && area.first <= last && first <= area.last) box = area.rect = area.rect.united(box);
    clip_.area(blow.id, box, first, last);
    landed_.push_back({blow.id, first, last, box});
}

/// Shows the drawing that hits in place of a limb, and returns where it does.
Rect TimelineMaker::raise(const Blow& blow, int first, int last)
{
    const ClipScripts::Hit* hit = shop_.scripts.hit(blow.id);
    const double size = blow.size > 0 ? blow.size : std::round(shotSize(hit ? hit->power : 0) * 1.3);
    const Shot shot = shop_.shots.make(blow.drawing, size);
    Point at = strikingPoint(first);
    if (shot.place == Shot::Ground) at = shown_.empty() ? Point{} : Point{origin_.x + 22 + size, 0};
    if (shot.place == Shot::Body && !shown_.empty()) at = {origin_.x, origin_.y - 26};
    at.x += blow.distance;
    clip_.film(shot.filmOver(last + 1 - first), first, last)
        .at({.x = at.x, .y = at.y, .scaleX = shot.scale, .scaleY = shot.scale});
    return {at.x + shot.box.x, at.y + shot.box.y, shot.box.width, shot.box.height};
}

Point TimelineMaker::strikingPoint(int frame) const
{
    const Shown* found = nullptr;
    for (auto& [first, shown] : shown_)
        if (first <= frame) found = &shown;
    if (!found) return origin_;
    const Point point = shop_.moves.strikePoint(*found->move, shop_.look, found->laying.timeOn(frame));
    return {origin_.x + point.x, origin_.y + point.y};
}
