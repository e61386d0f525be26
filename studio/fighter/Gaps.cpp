#include "studio/fighter/FormMaker.h"
#include <algorithm>

// What a fighter's own way, a pull or a touch would let slip through his boxes: nobody may stand where a move that reaches
// further passes him by.

namespace {
/// A faster step carries him through a slim opponent, whom he would else push ahead of him.
constexpr double pushable = 10;

void widen(Rect& box, double left, double right)
{
    const double end = std::max(box.right(), right);
    box.x = std::min(box.x, left);
    box.width = end - box.x;
}
}

void FormMaker::closeGaps()
{
    std::set<std::string> blows;
    for (const ClipBuilder::Area& area : clip_.areas)
        if (shop_.scripts.hit(area.name)) blows.insert(area.name);
    for (const std::string& blow : blows) openInRush(blow);
    holdOn();
    for (const ScriptCall& call : shop_.scripts.calls) {
        if (call.name == "moveTarget" && !call.named(Named::Grip).empty()) coverPull(call);
        if (call.name == "setHitTarget") followTouch(call);
    }
    sweep();
}

int FormMaker::startOfSequence(int frame) const
{
    int start = 1;
    for (const auto& [label, first] : clip_.labels)
        if (first <= frame) start = std::max(start, first);
    return start;
}

/// Of the first of those sequences that play on into that frame's.
int FormMaker::startOfMove(int frame) const
{
    const int start = startOfSequence(frame);
    if (start == 1) return start;
    const int before = startOfSequence(start - 1);
    static constexpr std::string_view endings[]{"idle", "stop", "loop", "gotoAndPlay", "gotoAndStop", "hurtFly"};
    const auto ends = [&](const ScriptCall& call) {
        return before <= call.frame && call.frame < start && call.always && std::ranges::count(endings, memberOf(call));
    };
    return std::ranges::any_of(shop_.scripts.calls, ends) ? start : startOfMove(start - 1);
}

/// How far he may have left one behind since the move began; one that a touch has led to goes on with a rush.
double FormMaker::rushedPast(int frame) const
{
    const auto past = [&](int from, int to) {
        double way = 0;
        for (int i = from; i <= to; ++i) way += speeds_[i] > pushable ? speeds_[i] : 0;
        return way;
    };
    const int start = startOfMove(frame);
    double way = past(start, frame - 1);
    for (const ScriptCall& call : shop_.scripts.calls)
        if (call.name == "setHitTarget")
            for (const auto& [label, first] : clip_.labels)
                if (start <= first && first <= frame && label == call.named(Named::Label))
                    way += past(startOfSequence(call.frame), endOfSequence(call.frame));
    return way;
}

/// A blow at the end of a rush also meets whom it runs through.
void FormMaker::openInRush(const std::string& blow)
{
    const std::vector<ClipBuilder::Area> areas = clip_.areas;
    const auto taken = [&](int frame) {
        return std::ranges::any_of(areas, [&](const ClipBuilder::Area& area) {
            return area.first <= frame && frame <= area.last && shop_.scripts.hit(area.name);
        });
    };
    for (const ClipBuilder::Area& area : areas) {
        if (area.name != blow || area.first > scripted_) continue;
        int first = area.first;
        while (first > startOfSequence(area.first) && speeds_[first - 1] > pushable && !taken(first - 1)) --first;
        if (first < area.first) clip_.area(blow, {0, area.rect.y, bodyWidth() / 2, area.rect.height}, first, area.first - 1);
    }
}

/// The blows of a move leave no room between them. Those behind the first one also meet whom it has driven ahead or lifted, and
/// those at his body whom the fighter has just run past.
void FormMaker::holdOn()
{
    constexpr double farthestBehind = 48, farthestAhead = 20, highest = 20, widestRoom = 60, slim = 17;
    const std::vector<ClipBuilder::Area> areas = clip_.areas;
    for (ClipBuilder::Area& area : clip_.areas) {
        if (area.first > scripted_ || area.rect.width <= 1 || !shop_.scripts.hit(area.name)) continue;
        double push = 0, lift = 0, covered = -1e9;
        for (const ClipBuilder::Area& before : areas) {
            const HitRecord* const hit = shop_.scripts.hit(before.name);
            if (!hit || before.first < startOfMove(area.first) || before.last >= area.first) continue;
            const int ticks = area.first - before.last;
            const double way = travelled(before.last, area.first - 1);
            covered = std::max(covered, before.rect.right() - way);
            if (hit->hurtType != 0) continue;
            push = std::max(push, hit->hitx * ticks - way);
            lift = std::max(lift, -hit->hity * ticks);
        }
        const double up = std::min(lift, highest), room = area.rect.x - covered;
        area.rect.y -= up, area.rect.height += up;
        widen(area.rect, room < widestRoom ? std::min(area.rect.x, std::max(0.0, covered - slim / 2)) : area.rect.x,
            area.rect.right() + std::min(push, farthestAhead));
        if (area.rect.x < 0 && area.rect.right() > 0)
            widen(area.rect, -bodyWidth() / 2 - std::min(rushedPast(area.first), farthestBehind), 0);
    }
}

/// A pull ends within a step of the place to which it leads.
void FormMaker::coverPull(const ScriptCall& call)
{
    const MoveTargetParams grab = call.grab();
    if (!grab.speed) return;
    const auto grip = std::ranges::find_if(clip_.areas, [&](const ClipBuilder::Area& area) {
        return area.name == grab.followmc && area.first <= call.frame && call.frame <= area.last;
    });
    if (grip == clip_.areas.end()) return;
    constexpr double widest = 40;
    const double farthest = grip->rect.x + std::min(grab.speed->x, widest);
    int last = endOfSequence(call.frame);
    for (const ScriptCall& next : shop_.scripts.calls)
        if (next.name == "moveTarget" && next.frame > call.frame) last = std::min(last, next.frame);
    for (ClipBuilder::Area& area : clip_.areas)
        if (area.name != "bdmn" && area.rect.width > 1 && call.frame <= area.first && area.first <= last)
            widen(area.rect, area.rect.x, farthest);
}

/// The blow that a touch leads to reaches as far as the touch.
void FormMaker::followTouch(const ScriptCall& call)
{
    const std::string checker = call.named(Named::Checker), follow = call.named(Named::Label);
    const auto label = std::ranges::find(clip_.labels, follow, [](const auto& label) { return label.first; });
    const auto touch = std::ranges::find_if(clip_.areas, [&](const ClipBuilder::Area& area) {
        return area.name == checker && area.first <= call.frame && call.frame <= area.last;
    });
    if (label == clip_.labels.end() || touch == clip_.areas.end()) return;
    ClipBuilder::Area* const blow = firstBlowFrom(label->second);
    if (!blow) return;
    constexpr double farthestBehind = 60;
    const double way = travelled(label->second, blow->first) + speeds_[call.frame];
    widen(blow->rect, std::max(-farthestBehind, touch->rect.x - std::max(0.0, way)), touch->rect.right());
}

/// Of the sequences from that frame up to an end.
ClipBuilder::Area* FormMaker::firstBlowFrom(int frame)
{
    ClipBuilder::Area* found = nullptr;
    for (ClipBuilder::Area& area : clip_.areas)
        if (shop_.scripts.hit(area.name) && frame <= area.first && area.first <= endOfSequence(frame) && area.rect.width > 1)
            if (!found || area.first < found->first) found = &area;
    return found;
}

/// Blows and checkers also meet whom the fighter passes on the way of one tick, and blows whom he pushes ahead of him.
void FormMaker::sweep()
{
    for (ClipBuilder::Area& area : clip_.areas) {
        if (area.name == "bdmn" || area.rect.width <= 1 || area.last > scripted_) continue;
        const double step = std::abs(*std::max_element(speeds_.begin() + area.first - 1, speeds_.begin() + area.last));
        area.rect.x -= step;
        area.rect.width += shop_.scripts.hit(area.name) ? 2 * step : step;
    }
}
