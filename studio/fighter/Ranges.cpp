/*
 * Places a named area in the clip for each kind of move, as large as its sequence can reach.
 * reachOf joins the boxes of the blows, shots and attackers between one label and the next. Only
 * if it finds none does it follow the cues and the end of the sequence to other labels, and join
 * their reach instead.
 */
#include "GameConfig.h"
#include "studio/fighter/FormMaker.h"
#include <algorithm>

// How far the moves of a form reach: by these boxes the computer opponent chooses.

void FormMaker::placeRanges()
{
    static constexpr const char* ranges[][2]{{"跳砍", "tkanmian"}, {"跳招", "tzmian"}, {"砍1", "kanmian"}, {"砍技1", "kj1mian"},
        {"砍技2", "kj2mian"}, {"招1", "zh1mian"}, {"招2", "zh2mian"}, {"招3", "zh3mian"}, {"必杀", "bsmian"},
        {"上必杀", "sbsmian"}, {"超必杀", "cbsmian"}, {"空中必杀", "kbsmian"}};
    for (const auto& [label, range] : ranges) {
        // A new set for each range: a label passed on the way to one move must still count for the
        // next.
        std::set<std::string> passed;
        if (const Rect reach = reachOf(label, passed); !reach.empty()) clip_.area(range, reach);
    }
}

/// What the blows and shots of a sequence sweep, the way that the fighter makes or falls meanwhile included. One that
/// only gets ready reaches as far as those to which it leads; `passed` are the labels on the way there.
Rect FormMaker::reachOf(const std::string& label, std::set<std::string>& passed) const
{
    // A label met again adds nothing, which ends the search where sequences lead back to each
    // other.
    if (!passed.insert(label).second) return {};
    const auto& entries = form_.clip.entries;
    const auto begin = std::find_if(entries.begin(), entries.end(), [&](const Entry& entry) { return entry.label == label; });
    if (begin == entries.end()) return {};
    const auto end = std::find_if(begin + 1, entries.end(), [](const Entry& entry) { return !entry.label.empty(); });
    // Entries without a label belong to the sequence, so it runs up to the frame before the next
    // label.
    const int first = begin->first, last = end == entries.end() ? course_.frames : end->first - 1;

    Rect reach;
    for (const TimelineMaker::Landed& blow : timeline_.landed())
        if (first <= blow.first && blow.first <= last) {
            Rect swept = blow.box;
            swept.width += std::clamp(course_.travelled(first, blow.last), 0.0, 400.0);
            if (label == "砍1") swept.width += step_;
            if (startsInAir(label))             // his move has stopped him, and he falls from rest
                for (int tick = 1; tick <= blow.last - first; ++tick)
                    swept.height += std::min(GameConfig::G, GameConfig::G_ADD * tick);
            reach = reach.united(swept);
        }
    for (const ScriptCall& call : shop_.scripts.calls) {
        if (call.frame < first || call.frame > last) continue;
        if (!call.named(Named::Bullet).empty()) {
            const BulletParams flight = call.bullet();
            // At least 5 across keeps the slope finite. With x 10, y -5 and no hold the slope is
            // -.5, the length 160 and the rise -80, so the box goes from -125 to -5; a level shot
            // at that speed reaches 350.
            const double across = std::max(flight.x.start.value_or(0), 5.0);
            const double slope = std::clamp(flight.y.start.value_or(0) / across, -1.5, 1.5);
            const double life = flight.hold > 0 ? flight.hold * GameConfig::FPS_ANIMATE : 1e3;
            const double length = std::min(life * across, slope == 0 ? 350.0 : 160.0), rise = slope * length;
            reach = reach.united({10, std::min(rise, 0.0) - 45, length, std::abs(rise) + 40});
        }
        const bool adds = !call.named(Named::Attacker).empty();
        const bool atTarget = call.name == "fighter.moveToTarget" || (adds && call.attacker().x.moveToTarget);
        if (adds || atTarget || call.name == "setHitTarget")
            reach = reach.united({0, -60, atTarget ? 400.0 : 90 + std::max(0.0, course_.travelled(first, last)), 60});
    }
    if (!reach.empty()) return reach;

    static constexpr std::string_view endings[]{"idle", "stop", "loop", "gotoAndPlay", "hurtFly"},
        passages[]{"loop", "gotoAndPlay", "setTouchFloor", "setHurtAction", "unHoldAttack", "unHoldSkill", "unHoldBisha"};
    bool playsOn = end != entries.end();
    for (const ScriptCall& call : shop_.scripts.calls) {
        if (call.frame < first || call.frame > last) continue;
        // A cue under a question may not run, so only an ending that is always reached stops the
        // play into the next label.
        playsOn &= !(call.always && std::ranges::count(endings, call.name));
        if (std::ranges::count(passages, memberOf(call))) reach = reach.united(reachOf(call.named(Named::Label), passed));
    }
    if (playsOn) reach = reach.united(reachOf(end->label, passed));
    return reach;
}
