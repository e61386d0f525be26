#include "studio/fighter/Gaps.h"
#include "GameConfig.h"
#include <algorithm>
#include <map>
#include <set>

namespace {
constexpr double slimBody = 17;
constexpr double farthestAhead = 20, farthestBehind = 60, highest = 20;     // nobody would believe that a blow meets him further away

void widen(Rect& box, double left, double right)
{
    const double end = std::max(box.right(), right);
    box.x = std::min(box.x, left);
    box.width = end - box.x;
}

/// One who only stands there, until a blow pushes him on.
struct Victim {
    double ahead;                       ///< of that side of his body which is nearer to the fighter
    double speed = 0;
    int safe = 0, reels = 0;            ///< ticks
    bool isStruck = false;

    bool meets(const Rect& box) const { return safe <= 0 && ahead < box.right() && box.x < ahead + slimBody; }
    void take(const HitRecord& hit)
    {
        isStruck = true;
        speed = hit.hitx;
        safe = GameConfig::HURT_GAP_FRAME;
        reels = int(hit.hurtTime / 1000 * GameConfig::FPS_ANIMATE) + GameConfig::HURT_FRAME_OFFSET;
    }
    /// `way`: how far the fighter comes meanwhile.
    void tick(double way)
    {
        ahead += speed - way;
        speed = --reels > 0 ? std::max(0.0, speed - GameConfig::HURT_DAMPING_X * GameConfig::DAMPING_A_TICK) : 0;
        --safe;
    }
};
}

Gaps::Gaps(ClipBuilder& clip, const FormScripts& scripts, const Course& course, double bodyWidth)
    : clip_(clip), scripts_(scripts), course_(course), bodyWidth_(bodyWidth)
{
}

void Gaps::close()
{
    std::set<std::string> blows;
    for (const Area& area : clip_.areas)
        if (isBlow(area)) blows.insert(area.name);
    for (const std::string& blow : blows) openInRush(blow);
    holdOn();
    for (const ScriptCall& call : scripts_.calls) reachLifted(call);
    for (const ScriptCall& call : scripts_.calls)
        if (call.name == "moveTarget" && !call.named(Named::Grip).empty()) coverPull(call);
    for (const ScriptCall& call : scripts_.calls)
        if (call.name == "setHitTarget") followTouch(call);
    sweep();
    for (const auto& [label, first] : clip_.labels)
        if (first <= course_.frames && course_.startOfMove(first) == first) followPushed(first);
}

bool Gaps::isBlow(const Area& area) const
{
    return area.rect.width > 1 && area.last <= course_.frames && scripts_.hit(area.name);
}

/// A blow at the end of a rush also meets an opponent whom the fighter runs through, as long as that adds no hit.
void Gaps::openInRush(const std::string& blow)
{
    const std::vector<Area> areas = clip_.areas;
    const auto strikes = [&](int frame, const std::string& id = {}) {
        return std::ranges::any_of(areas, [&](const Area& area) {
            return area.first <= frame && frame <= area.last && (id.empty() ? isBlow(area) : area.name == id);
        });
    };
    for (const Area& area : areas) {
        if (area.name != blow || !isBlow(area)) continue;
        int first = area.first, last = area.last;
        while (strikes(last + 1, blow)) ++last;
        const int spare = GameConfig::HURT_GAP_FRAME - 1 - (last - first) % GameConfig::HURT_GAP_FRAME;
        int earliest = std::max(course_.startOfSequence(first), first - spare);
        for (const ScriptCall& call : scripts_.calls)       // who leaps to him has not run through him before
            if (call.name == "fighter.moveToTarget" && call.frame <= first) earliest = std::max(earliest, call.frame);
        while (first > earliest && runsThrough(first - 1) && !strikes(first - 1)) --first;
        if (first < area.first) clip_.area(blow, {0, area.rect.y, bodyWidth_ / 2, area.rect.height}, first, area.first - 1);
    }
}

/// The blows of a move leave no room between them. Those behind the first one also meet an opponent whom it has driven ahead or
/// lifted, a short one as well as a tall one, and those at the fighter's own body one whom the fighter has just run past.
void Gaps::holdOn()
{
    constexpr double shorter = 12, widestRoom = 60;
    const std::vector<Area> areas = clip_.areas;
    for (Area& area : clip_.areas) {
        if (!isBlow(area)) continue;
        const int start = course_.startOfMove(area.first);
        double push = 0, lift = 0, covered = -1e9;
        for (const Area& before : areas) {
            if (before.first < start || before.last >= area.first || !isBlow(before)) continue;
            const HitRecord& hit = *scripts_.hit(before.name);
            const int ticks = area.first - before.last;
            const double way = course_.travelled(before.last, area.first - 1);
            covered = std::max(covered, before.rect.right() - way);
            if (hit.hurtType != 0) continue;
            push = std::max(push, hit.hitx * ticks - way);
            lift = std::max(lift, -hit.hity * ticks);
        }
        Rect& box = area.rect;
        if (box.x - covered < widestRoom) widen(box, std::max(0.0, covered - slimBody / 2), box.right());
        widen(box, box.x, box.right() + std::min(push, farthestAhead));
        const double higher = std::min(lift, highest), lower = lift > 0 ? shorter : 0;
        box.y -= higher, box.height += higher + lower;
        if (box.x < 0 && box.right() > 0) widen(box, -bodyWidth_ / 2 - std::min(rushedPast(area.first), farthestBehind), 0);
    }
}

/// What a blow arms reaches up to the feet of an opponent whom it lifts; the checker of a rush, which hits nobody itself, however
/// high he is.
void Gaps::reachLifted(const ScriptCall& arming)
{
    constexpr double overlap = 5;
    static const std::map<std::string, std::string> commands{{"setAttack", "砍1"}, {"setSkill1", "砍技1"}, {"setSkill2", "砍技2"},
        {"setZhao1", "招1"}, {"setZhao2", "招2"}, {"setZhao3", "招3"}, {"setBisha", "必杀"}, {"setBishaUP", "上必杀"},
        {"setBishaSUPER", "超必杀"}};
    const auto command = commands.find(arming.name);
    if (command == commands.end()) return;
    double lift = 0;
    for (const Area& blow : clip_.areas) {
        const bool before = blow.first <= arming.frame && course_.startOfMove(blow.first) == course_.startOfMove(arming.frame);
        const HitRecord* const hit = before && isBlow(blow) ? scripts_.hit(blow.name) : nullptr;
        if (!hit || hit->hurtType != 0 || hit->hity >= 0) continue;
        const double speed = GameConfig::HURT_Y_ADD - hit->hity;        // a pixel a tick less on each
        lift = std::max(lift, speed * (speed + 1) / 2);
    }
    const std::string named = arming.named(Named::Label), &armed = named.empty() ? command->second : named;
    const auto label = std::ranges::find(clip_.labels, armed, [](const auto& label) { return label.first; });
    if (lift == 0 || label == clip_.labels.end()) return;
    for (Area& area : clip_.areas) {
        if (area.name == "bdmn" || area.rect.width <= 1 || course_.startOfMove(area.first) != label->second) continue;
        const double higher = std::clamp(area.rect.y + lift + overlap, 0.0, isBlow(area) ? highest : lift);
        area.rect.y -= higher, area.rect.height += higher;
    }
}

/// Whether the fighter comes out behind an opponent who stands in his way, instead of driving that one ahead.
bool Gaps::runsThrough(int frame) const
{
    bool crosses = false;
    for (const ScriptCall& call : scripts_.calls)
        if (call.name == "fighter.setCross" && course_.startOfSequence(frame) <= call.frame && call.frame <= frame)
            crosses = call.words[0] == "true";
    return crosses || course_.speedOn(frame) > GameConfig::PUSH_SPEED;
}

/// How far the fighter may have left an opponent behind since the move began; a move that a touch has led to goes on with a rush.
double Gaps::rushedPast(int frame) const
{
    const auto past = [&](int from, int to) {
        double way = 0;
        for (int i = from; i <= to; ++i)
            if (runsThrough(i)) way += std::max(0.0, course_.speedOn(i));
        return way;
    };
    const int start = course_.startOfMove(frame);
    double way = past(start, frame - 1);
    for (const ScriptCall& call : scripts_.calls)
        if (call.name == "setHitTarget")
            for (const auto& [label, first] : clip_.labels)
                if (start <= first && first <= frame && label == call.named(Named::Label))
                    way += past(course_.startOfSequence(call.frame), course_.endOfSequence(call.frame));
    return way;
}

/// An opponent who is held stands where the grip leads, one who is pulled within a step of that place.
void Gaps::coverPull(const ScriptCall& call)
{
    constexpr double widestStep = 40;
    const MoveTargetParams pull = call.grab();
    const auto grip = std::ranges::find_if(clip_.areas, [&](const Area& area) {
        return area.name == pull.followmc && area.first <= call.frame && call.frame <= area.last;
    });
    if (grip == clip_.areas.end()) return;
    const double farthest = grip->rect.x + (pull.speed ? std::min(pull.speed->x, widestStep) : 0);
    int last = course_.endOfSequence(call.frame);
    for (const ScriptCall& next : scripts_.calls)
        if (next.name == "moveTarget" && next.frame > call.frame) last = std::min(last, next.frame);
    for (Area& area : clip_.areas)
        if (area.name != "bdmn" && area.rect.width > 1 && call.frame <= area.first && area.first <= last)
            widen(area.rect, area.rect.x, farthest);
}

/// A rush also touches an opponent whom it has already passed, and the blow that a touch leads to reaches as far as the touch.
void Gaps::followTouch(const ScriptCall& call)
{
    const auto touch = std::ranges::find_if(clip_.areas, [&](const Area& area) {
        return area.name == call.named(Named::Checker) && area.first <= call.frame && call.frame <= area.last;
    });
    const auto follow = std::ranges::find(clip_.labels, call.named(Named::Label), [](const auto& label) { return label.first; });
    if (touch == clip_.areas.end() || follow == clip_.labels.end()) return;
    const bool strikes = std::ranges::any_of(
        clip_.areas, [&](const Area& area) { return isBlow(area) && area.first <= call.frame && call.frame <= area.last; });
    const double nextStep = strikes ? std::max(0.0, course_.speedOn(call.frame)) : 0;       // who is hit has no body on that tick
    widen(touch->rect, -std::min(rushedPast(touch->first), farthestBehind) - nextStep, touch->rect.right());
    const int first = follow->second, last = course_.endOfSequence(first);
    Area* blow = nullptr;           // the frame of the label is over on the tick of the touch
    for (Area& area : clip_.areas)
        if (isBlow(area) && first <= area.first && first < area.last && area.first <= last && (!blow || area.first < blow->first))
            blow = &area;
    if (!blow) return;
    const double way = course_.travelled(first, blow->first) + course_.speedOn(call.frame);
    widen(blow->rect, std::max(-farthestBehind, touch->rect.x - std::max(0.0, way)), touch->rect.right());
}

/// Blows and checkers also meet an opponent whom the fighter passes on the way of one tick, and blows one whom he drives ahead.
void Gaps::sweep()
{
    for (Area& area : clip_.areas) {
        if (area.name == "bdmn" || area.rect.width <= 1 || area.last > course_.frames) continue;
        const double step = course_.fastest(area.first - 1, area.last - 1);
        const double ahead = scripts_.hit(area.name) ? std::min(step, GameConfig::PUSH_SPEED) : 0;
        widen(area.rect, area.rect.x - step, area.rect.right() + ahead);
    }
}

/// How far a blow pushes somebody on depends on where it meets him, which holdOn can only guess. So this plays the move against
/// him from every distance, and widens the next blow where it just misses him.
void Gaps::followPushed(int start)
{
    constexpr double farthest = 400, step = 2;
    int end = start;
    while (end <= course_.frames && course_.startOfMove(end) == start) ++end;
    const std::vector<Area> before = clip_.areas;
    std::map<std::string, std::map<int, size_t>> blows;             // which area on which frame
    for (size_t i = 0; i < before.size(); ++i)
        if (isBlow(before[i]) && start <= before[i].first && before[i].last < end)
            for (int frame = before[i].first; frame <= before[i].last; ++frame) blows[before[i].name][frame] = i;

    // Of the boxes of a blow that begins on this frame, widens the one that comes nearest to him, unless one meets him anyway
    const auto reach = [&](const std::map<int, size_t>& areas, int frame, Victim victim) {
        size_t nearest = 0;
        double least = farthestAhead;
        for (auto area = areas.find(frame); area != areas.end() && area->first == frame; ++area) {
            const double missing = victim.ahead + step - before[area->second].rect.right();
            if (victim.meets(clip_.areas[area->second].rect)) return;
            if (victim.safe <= 0 && missing < least) least = missing, nearest = area->second;
            victim.tick(course_.speedOn(frame++));
        }
        if (least < farthestAhead) widen(clip_.areas[nearest].rect, before[nearest].rect.x, before[nearest].rect.right() + least);
    };
    for (double place = 0; place < farthest; place += step) {
        Victim victim{place};
        for (int frame = start; frame < end; ++frame) {
            const HitRecord* hit = nullptr;
            for (const auto& [id, areas] : blows) {
                const auto area = areas.find(frame);
                if (area == areas.end()) continue;
                if (victim.isStruck && !areas.contains(frame - 1)) reach(areas, frame, victim);
                if (victim.meets(clip_.areas[area->second].rect)) hit = scripts_.hit(id);
            }
            if (hit && hit->hurtType != 0) break;
            if (hit) victim.take(*hit);
            victim.tick(course_.speedOn(frame));
        }
    }
}
