// Gives the blows of a form's table to its sequences: by their names, by what cues ask, and by where there is time for them.
#include "studio/draft/Plan.h"
#include <algorithm>
#include <set>

namespace {
/// A sequence that can strike.
struct Place {
    Sequence* sequence;
    double worth;                       ///< how surely it is meant to
    int room;                           ///< frames
    int share = 0;                      ///< of the blows that are dealt now
};

// The form's own blows start in free_ and leave it as they are given or found in use, so each step
// of deal() sees just what the steps before it left.
class Dealer {
public:
    explicit Dealer(FormPlan& plan) : plan_(plan)
    {
        for (size_t i = 0; i < plan.scripts.ownHits; ++i) free_.push_back(&plan.scripts.hits[i]);
    }

    // The order matters: blows that written ranges use have to leave free_ first, and a cue's
    // question or a matching name must win its blow before dealFamily() spreads the rest by worth
    // and room.
    void deal()
    {
        noteWhatStands();
        findPlaces();
        for (Place& place : places_) giveAskedFor(place);
        for (Place& place : places_) giveNamesake(*place.sequence, place.worth);
        std::set<std::string> families;
        for (const Place& place : places_)
            if (families.insert(place.sequence->family).second) dealFamily(place.sequence->family);
        for (const Place& place : places_)
            if (place.sequence->strikes.empty() && place.worth >= 1) giveSpare(*place.sequence);
        for (const Place& place : places_) order(*place.sequence);
    }

private:
    void give(Sequence& sequence, const HitRecord* hit, int before = 0)
    {
        sequence.strikes.push_back({.hit = hit, .before = before});
        std::erase(free_, hit);
    }

    /// Ranges that are written or taken over, bullets and checkers have their blows.
    void noteWhatStands()
    {
        for (ClipPlan& clip : plan_.clips) {
            for (const ScriptCall& call : clip.scripts.calls)
                for (const Named what : {Named::Bullet, Named::Checker}) std::erase(free_, plan_.scripts.hit(call.named(what)));
            for (Sequence& sequence : clip.sequences)
                for (const Entry& entry : clip.timeline->entries)
                    if (sequence.first <= entry.first && entry.first <= sequence.last) takeOver(sequence, entry);
        }
    }

    void takeOver(Sequence& sequence, const Entry& entry)
    {
        for (const Blow& blow : entry.blows) {
            const HitRecord* const hit = plan_.scripts.hit(blow.id);
            // The blow leaves free_ even if the sequence is not taken over, so no other sequence
            // is dealt one that a written range uses.
            std::erase(free_, hit);
            if (sequence.origin != Sequence::TakenOver || blow.id.empty()) continue;
            // A blow without frames of its own strikes from the middle of its range: in 10-20 it
            // gets 15-17, and in 10-11 the end is cut to 11.
            const int first = blow.first ? blow.first : (entry.first + entry.last) / 2;
            const int last = blow.first ? blow.last : std::min(first + 2, entry.last);
            if (!hit || hit->id != blow.id) {
                if (plan_.scripts.mentions(blow.id) && !blow.drawing.empty()) sequence.extras.push_back(blow);
            } else if (sequence.strikes.empty() || sequence.strikes.back().last < first) {
                // Strikes may not overlap: after one that ends on 12, a blow from 12 is left out
                // and one from 13 is kept.
                sequence.strikes.push_back({.hit = hit, .first = first, .last = last, .raised = !blow.drawing.empty()});
                const bool onlyReaches = blow.drawing.name == "slash" || blow.drawing.name == "burst";
                if (onlyReaches && !sequence.isSuper()) sequence.strikes.back().drawing = blow.drawing;
            }
        }
    }

    /// In the order in which they play: an attacker's stand behind the sequence that sends it.
    void findPlaces()
    {
        for (Sequence& sequence : plan_.clips[0].sequences) {
            if (sequence.family.empty()) continue;
            add(sequence, worthOf(sequence));
            for (ClipPlan& clip : plan_.clips)
                if (std::ranges::count(sequence.calls, clip.sentBy))
                    for (Sequence& part : clip.sequences) add(part, part.find({"setHitTarget", "setTouchFloor"}) ? .15 : 2);
        }
    }

    void add(Sequence& sequence, double worth)
    {
        // Frozen frames give no room, while a sequence that waits counts as 12 frames longer. With
        // fewer than three frames, or if it is not drafted, it is no place at all and nothing here
        // deals to it or reorders it.
        int room = 0;
        for (int frame = sequence.thaw(); frame <= sequence.last; ++frame) room += !sequence.frozenOn(frame);
        if (sequence.waits()) room += 12;
        if (sequence.origin == Sequence::Drafted && worth > 0 && room > 2) places_.push_back({&sequence, worth, room});
    }

    // The first test that holds decides. The values work as thresholds: 0 keeps a sequence out of
    // places_, .8 is enough for a namesake and 1 for a spare; lower ones get blows just through a
    // cue's question or their claim within the family.
    double worthOf(const Sequence& sequence) const
    {
        for (const char* word : {"MISS", "miss", "失败"})
            if (sequence.label.find(word) != std::string::npos) return 0;
        if (sequence.find({"setHurtAction"})) return 0;
        if (std::ranges::any_of(sequence.calls, &ScriptCall::sends)) return .1;
        if (sequence.find({"setHitTarget", "unHoldSkill", "unHoldAttack"})) return .1;
        const bool runsOn =
            !sequence.find({"idle", "stop", "loop", "gotoAndPlay", "justHitToPlay", "clip.gotoAndPlay", "hurtFly"});
        if (runsOn && sequence.find({"setTouchFloor"})) return .1;
        if (sequence.way == Sequence::Command || sequence.way == Sequence::FollowUp)
            return sequence.waits() && sequence.isSuper() ? .5 : 1;
        return sequence.way == Sequence::Contact ? 2 : .8;
    }

    /// A blow strikes just before the cue that asks whether it has.
    void giveAskedFor(Place& place)
    {
        for (const ScriptCall* call : place.sequence->calls) {
            const HitRecord* const hit = plan_.scripts.hit(call->named(Named::Hit));
            const bool sent = std::ranges::any_of(place.sequence->calls, [&](const ScriptCall* other) {
                return !other->named(Named::Attacker).empty() && other->frame < call->frame;
            });
            // A question on the first frame would leave no frame to strike before it. A second
            // question about the same hit adds nothing, because give() has taken it out of free_.
            if (hit && std::ranges::count(free_, hit) && !sent && call->frame > place.sequence->first)
                give(*place.sequence, hit, call->frame);
        }
    }

    void giveNamesake(Sequence& sequence, double worth)
    {
        const HitRecord* const hit = plan_.scripts.hit(blowOfLabel(sequence.label));
        if (hit && worth >= .8 && !sequence.isSuper() && std::ranges::count(free_, hit)) give(sequence, hit);
    }

    static bool knocksDown(const Strike& strike) { return strike.hit->hurtType == 1; }

    /// A grab comes first, what knocks flying last; of a super, the blow that bears its name.
    static int rank(const HitRecord* hit)
    {
        // Gives 0 for a grab, otherwise 1 for a plain blow, 2 for a strong one that ends in bs, 3
        // for one that knocks down and 4 for both.
        return hit->hitType == 11 ? 0 : 1 + 2 * (hit->hurtType == 1) + (hit->id.ends_with("bs") && hit->power >= 60);
    }

    void dealFamily(const std::string& family)
    {
        std::vector<const HitRecord*> blows;
        std::ranges::copy_if(
            free_, std::back_inserter(blows), [&](const HitRecord* hit) { return familyOfBlow(hit->id) == family; });
        std::ranges::stable_sort(blows, {}, rank);
        std::vector<Place*> places;
        for (Place& place : places_)
            if (place.sequence->family == family) places.push_back(&place);

        // The first blow needs no minimum of room, but a further one needs five frames for itself
        // and for each before it. With worth 1 and room 20 the claim falls from 102 to 10, 6.7 and
        // 5, and is 0 once four blows are taken.
        const auto claim = [](const Place* place) {
            const double taken = place->share + place->sequence->strikes.size();
            return place->room < 5 * (taken + 1) && taken > 0
                ? 0
                : place->worth * (taken == 0 ? 100 + place->room / 10. : place->room / (taken + 1));
        };
        // Shares are only counted here and dealt below in playing order, so that the sorted blows
        // run from grab to knockdown. Blows that find no claim above 0 stay free.
        for (size_t i = 0; i < blows.size(); ++i)
            if (Place* const best = std::ranges::max(places, {}, claim); claim(best) > 0) ++best->share;
        // There are never more shares than blows, so this can't pass the end. A blow refused after
        // a knockdown uses up its share but stays in free_, where giveSpare() may find it.
        auto blow = blows.begin();
        for (Place* place : places)
            for (; place->share > 0; --place->share, ++blow)        // nothing reaches him once he flies
                if ((*blow)->hurtType == 0 || std::ranges::none_of(place->sequence->strikes, knocksDown))
                    give(*place->sequence, *blow);
    }

    /// An attack without a blow of its own takes one that nobody has, or that of its neighbour.
    void giveSpare(Sequence& sequence)
    {
        const auto kin = [&](const HitRecord& hit) { return familyOfBlow(hit.id) == sequence.family && hit.power > 0; };
        const auto odd = [](const HitRecord* hit) { return familyOfBlow(hit->id).empty(); };
        const std::vector<HitRecord>& all = plan_.scripts.hits;
        const bool chain = isChain(sequence.family);
        // A blow that nobody has comes first, of the family and then of no family. After that one
        // of the family is shared, even if it is already given elsewhere, and k2 is left for
        // chains alone.
        if (const auto own = std::ranges::find_if(free_, [&](const HitRecord* hit) { return kin(*hit); }); own != free_.end())
            give(sequence, *own);
        else if (const auto spare = std::ranges::find_if(free_, odd); spare != free_.end()) give(sequence, *spare);
        else if (const auto shared = std::ranges::find_if(all, kin); shared != all.end()) give(sequence, &*shared);
        else if (const HitRecord* const plain = plan_.scripts.hit("k2"); plain && chain) give(sequence, plain);
    }

    /// One that a cue asks for comes before those that follow the question, and is the last before it.
    static void order(Sequence& sequence)
    {
        // Ranks end at 4, so 9 puts a blow that a cue asks for behind the others and -1 ahead of
        // them. In a sequence that ends on 40, a question on 25 leaves 15 frames for followers and
        // makes its blow early; one on 32 leaves 8 and keeps it last.
        std::ranges::stable_sort(sequence.strikes, {}, [&](const Strike& strike) {
            const bool early = strike.before && sequence.last - strike.before > 10 && !knocksDown(strike);
            return std::pair(early ? -1 : strike.before ? 9 : rank(strike.hit), strike.before);
        });
    }

    FormPlan& plan_;
    // Points into plan_.scripts.hits, which must not grow or move while blows are dealt.
    std::vector<const HitRecord*> free_;
    std::vector<Place> places_;
};
}

void dealBlows(FormPlan& plan) { Dealer(plan).deal(); }
