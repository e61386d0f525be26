#include "studio/fighter/TimelineMaker.h"
#include "GameConfig.h"
#include "platform/core/Nearest.h"
#include "studio/fighter/Speeds.h"
#include <algorithm>

TimelineMaker::TimelineMaker(
    Workshop& shop, const Timeline& timeline, const ClipScripts& cues, ClipBuilder& clip, const Point& origin)
    : shop_(shop), cues_(cues), clip_(clip), origin_(origin)
{
    clip.script(timeline.script);
    for (const auto& [frame, rows] : timeline.cues)
        for (const CueRow& row : rows)
            if (row.text != "-") clip.cues.push_back({frame, row.text});
}

bool startsInAir(const std::string& label) { return label.starts_with("跳") || label.starts_with("空中"); }

void TimelineMaker::add(const Entry& entry, const std::string& usual)
{
    const auto endsIt = [&](const ScriptCall& call) { return call.name == "idle" && call.frame == entry.last; };
    const bool leadsNowhere =
        entry.label == "drevai" && shop_.form + 1 == shop_.board.forms.size() && std::ranges::none_of(cues_.calls, endsIt);
    if (!entry.label.empty() && !leadsNowhere) clip_.label(entry.label, entry.first);
    if (!entry.label.empty()) begins_ = startsInAir(entry.label) ? 0 : entry.first;
    std::string name = entry.move.empty() ? usual : entry.move;
    if (name == "stance") name += "_" + shop_.look.stance;
    if (name == "walk" && shop_.scripts.speed > 5) name = shop_.scripts.speed > 9 ? "run" : "trot";     // else his feet slide
    if (!name.empty()) {
        show(entry, *entry.source.blame([&] { return &shop_.moves.named(name); }));
    } else if (shown_.empty() &&
        std::any_of(entry.blows.begin(), entry.blows.end(), [](const Blow& blow) { return blow.drawing.empty(); })) {
        entry.source.fail("needs a movement, or drawings for its blows");
    }
    for (const Blow& blow : entry.blows) addBlow(entry, blow);
}

/// The frames on which a movement has to strike, as far as the line or the cues say.
std::optional<Laying::Span> TimelineMaker::strikeOf(const Entry& entry) const
{
    std::optional<Laying::Span> strike, raised;
    for (const Blow& blow : entry.blows) {
        if (!blow.first || blow.id.empty()) continue;
        std::optional<Laying::Span>& span = blow.drawing.empty() ? strike : raised;
        span = span ? Laying::Span{std::min(span->first, blow.first), std::max(span->last, blow.last)}
                    : Laying::Span{blow.first, blow.last};
    }
    if (strike) return strike;
    if (raised) return Laying::Span{raised->first, 0};          // what it raises appears when it strikes
    if (std::ranges::all_of(entry.blows, &std::string::empty, &Blow::id))       // and a shot leaves the hand then
        for (const ScriptCall& call : cues_.calls)
            if (call.sends() && call.frame >= entry.first && call.frame <= entry.last)
                return Laying::Span{call.frame, 0};
    return {};
}

void TimelineMaker::show(const Entry& entry, const Move& move)
{
    const Laying laying(move, {entry.first, entry.last}, strikeOf(entry));
    clip_.acts.push_back(laying.act(shop_.movie, shop_.moves, shop_.look, shop_.fighter.colour));
    shown_.push_back({entry.first, {&move, laying}});
    if (entry.first == entry.last) pace(move, entry.first);
    else if (move.lingers) linger(*move.lingers, entry.last);
    else if (move.loop && std::ranges::any_of(cues_.calls, [&](const ScriptCall& call) {
        return call.name == "stop" && call.frame == entry.last;
    })) linger(move, entry.last);
}

/// The timeline stops on that frame, and the figure goes on breathing.
void TimelineMaker::linger(const Move& loop, int frame)
{
    clip_.acts.push_back(Laying(loop, {frame, frame}).act(shop_.movie, shop_.moves, shop_.look, shop_.fighter.colour));
    pace(loop, frame);
}

/// On a frame that the engine holds, a child clip counts the ticks of the movement.
void TimelineMaker::pace(const Move& move, int frame)
{
    const int length = shop_.moves.performance(move, shop_.look).ticks;
    if (length < 2) return;
    const std::string name = (move.loop ? "round" : "once") + std::to_string(length);
    if (!shop_.movie.hasClip(name)) {
        ClipBuilder& ticks = shop_.movie.clip(name, length);
        if (!move.loop) ticks.label("stop", length);
    }
    clip_.clip(name, "pace", frame, frame);
}

void TimelineMaker::addBlow(const Entry& entry, const Blow& blow)
{
    if (!blow.id.empty() && !shop_.scripts.hit(blow.id) && !shop_.scripts.mentions(blow.id) && !cues_.mentions(blow.id))
        entry.source.fail("\"" + blow.id + "\" is no blow, nor a place that the cues ask for");
    const Shown* shown = shown_.empty() ? nullptr : &shown_.back().second;
    const bool strikes = shown && shown->move->strikes();
    if (!blow.first && !strikes)
        entry.source.fail("the movement strikes no blow: say when, as in " + blow.id + "@" + std::to_string(entry.first));
    int first = blow.first, last = blow.last;
    if (first == 0) {
        first = std::clamp(shown->laying.strike().first, entry.first, entry.last);
        last = std::clamp(shown->laying.strike().last, first, entry.last);
    }
    std::vector<ClipBuilder::Area> areas;
    if (!blow.drawing.empty()) {
        areas = raise(entry, blow, first, last);
    } else if (strikes) {
        const Rect box = shop_.moves.strikeBox(*shown->move, shop_.look);
        areas.push_back({blow.id, first, last, {box.x + origin_.x, box.y + origin_.y, box.width, box.height}});
    } else {
        entry.source.fail(
            "\"" + shown->move->name + "\" strikes no blow: give \"" + blow.id + "\" a drawing, or take another movement");
    }
    for (auto& [name, from, to, box] : areas)
        if (from < first + GameConfig::HURT_GAP_FRAME) box = reaching(box, from);
    Rect all;
    for (const auto& [name, from, to, box] : areas) {
        strike(blow.id, box, from, to);
        all = all.united(box);
    }
    if (!areas.empty()) landed_.push_back({blow.id, first, last, all});
}

/// A blow has one box a frame: two that strike at once are one.
void TimelineMaker::strike(const std::string& blow, const Rect& box, int first, int last)
{
    std::map<int, Rect> boxes;
    const auto add = [&](const Rect& more, int from, int to) {
        for (int frame = from; frame <= to; ++frame) boxes[frame] = boxes[frame].united(more);
    };
    add(box, first, last);
    std::erase_if(clip_.areas, [&](const ClipBuilder::Area& area) {
        const bool meets = area.name == blow && area.first <= last && first <= area.last;
        if (meets) add(area.rect, area.first, area.last);
        return meets;
    });
    for (auto from = boxes.begin(), next = from; from != boxes.end(); from = next) {
        while (next != boxes.end() && next->second == from->second) ++next;
        clip_.area(blow, from->second, from->first, std::prev(next)->first);
    }
}

/// A blow has no way past one who stands there: it also meets whom the fighter touches or has run into, and the short as well as
/// the tall, be it while he leaps up himself.
Rect TimelineMaker::reaching(Rect box, int frame) const
{
    constexpr double back = -12, atTheBody = 12, armsLength = 60, giant = 60, headOfTheShort = 30, belowFeet = 12;
    const double ahead = box.x - origin_.x, near = ahead < atTheBody ? back : 0;
    if (near < ahead && ahead < armsLength) box.x -= ahead - near, box.width += ahead - near;
    const double ground = heightOn(frame), lowest = std::min(ground - headOfTheShort, belowFeet);
    if (ground - giant < box.bottom() && box.bottom() < lowest) box.height = lowest - box.y;
    return box;
}

/// How far the cues have lifted him off the ground since the last label.
double TimelineMaker::heightOn(int frame) const
{
    double height = 0;
    if (!begins_ || begins_ == frame) return height;
    for (const Point& speed : speedsOn(cues_, begins_, frame - 1, shop_.scripts.speed)) height = std::max(0.0, height - speed.y);
    return height;
}

/// Shows the drawing that hits in place of a limb, and returns where it does.
std::vector<ClipBuilder::Area> TimelineMaker::raise(const Entry& entry, const Blow& blow, int first, int last)
{
    const HitRecord* hit = shop_.scripts.hit(blow.id);
    const double power = hit ? hit->power : 0;
    const Drawing::Place place = blow.drawing.place();
    Point at = strikingPoint(first);
    if (place != Drawing::Place::Hand && !shown_.empty()) at = blow.drawing.placeFrom({}, power), at.x += origin_.x;
    if (place == Drawing::Place::Ground && shown_.empty()) at = {};
    // What knocks flying strikes on while it travels. It drives a guard ahead: he is to take two knocks at most, and unbroken
    const bool strikesOn = hit && hit->hurtType == 1 && !hit->isBreakDef;
    const int until = strikesOn ? std::min(entry.last, first + 2 * GameConfig::DEFENSE_GAP_FRAME_DOWN - 1) : last;
    return shop_.shots.raise(clip_, {blow.drawing, power, at, first, last, !blow.id.empty(), until});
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
