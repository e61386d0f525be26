// When the blows of a sequence strike, and how often: between its lunge and the frame on which something else may follow.
#include "fighter/models/HitVO.h"
#include "studio/draft/Plan.h"
#include <algorithm>
#include <cmath>
#include <numeric>

namespace {
/// What a whole command should take of 1,000 hit points; weak blows strike again until it does.
double damageOf(const std::string& family)
{
    if (family == "超必杀") return 500;
    if (family.ends_with("必杀")) return 280;
    return family.starts_with("砍技") || family.starts_with("招") || family == "摔2" ? 100 : family == "跳招" ? 80 : 0;
}

constexpr int gap = GameConfig::HURT_GAP_FRAME;

/// Frames for which a blow keeps the opponent from guarding.
int stunOf(const HitRecord& hit) { return makeRef<HitVO>(hit)->holdFrame(); }

class Timer {
public:
    Timer(const FormPlan& plan, const ClipPlan& clip, Sequence& sequence)
        : plan_(plan), sequence_(sequence), strikes_(sequence.strikes), attacker_(clip.sentBy)
    {
    }

    void time()
    {
        if (!strikes_.empty() && sequence_.origin == Sequence::Drafted) {
            findWindow();
            if (strikes_.size() == 1 && (sequence_.waits() || sequence_.last - sequence_.first < 4)) strikeAllTheWhile();
            else if (strikes_.size() == 1 && sequence_.family == "跳砍") strikeBeforeHeLands();
            else lay();
        }
        setBounds();
        addSends();
    }

private:
    /// The first cue from that frame on that ends the attack, or lets another one follow.
    const ScriptCall* opening(int from) const
    {
        for (const ScriptCall* call : sequence_.calls) {
            const std::string_view name = memberOf(*call);
            const bool arms = name.starts_with("setAttack") || name.starts_with("setSkill") || name.starts_with("setZhao") ||
                name.starts_with("setBisha") || name == "setDash" || name == "setJump";
            if (call->frame >= from && (arms || name == "endAct" || name == "idle" || name == "removeSelf")) return call;
        }
        return nullptr;
    }

    void findWindow()
    {
        const bool atOnce =
            sequence_.way == Sequence::Landing || sequence_.way == Sequence::Loop || sequence_.way == Sequence::Contact;
        from_ = sequence_.first + (sequence_.way == Sequence::Loop ? 0 : atOnce ? 1 : 3);
        if (sequence_.thaw() > sequence_.first) from_ = sequence_.thaw() + 2;
        const ScriptCall* const lunge = sequence_.find({"move", "movePercent", "fighter.moveToTarget"});
        const ScriptCall* const firstOpening = opening(from_ + 2);
        const bool soon = lunge && lunge->frame < from_ + 14 && (!firstOpening || lunge->frame + 3 < firstOpening->frame);
        if (soon && !atOnce) from_ = std::max(from_, lunge->frame + (sequence_.isSuper() ? 1 : 2));
        from_ = std::min(from_, sequence_.last);

        const int least = from_ + (gap + 1) * int(strikes_.size()) - 3;
        const ScriptCall* const open = opening(sequence_.isSuper() ? std::max(least, (from_ + sequence_.last) / 2) : least);
        const int recovery = attacker_ ? 4 : std::min(9, (sequence_.last - from_) / 3);
        to_ = open && open->frame < sequence_.last - recovery ? open->frame - 1 : sequence_.last - recovery;
        if (sequence_.waits() || !sequence_.find({"idle", "removeSelf", "endAct"})) to_ = sequence_.last - (attacker_ ? 4 : 0);
        if (strikes_.back().before) to_ = strikes_.back().before - 1;
        to_ = std::min(std::max(to_, least), sequence_.last);
        from_ = std::max(sequence_.thaw(), std::min(from_, to_ - (gap + 1) * int(strikes_.size()) + 3));
        follows_ = open && open->name.starts_with("setAttack");
    }

    /// One who jumps at somebody presses as he comes down. The blow lasts as long as it hits once.
    void strikeBeforeHeLands()
    {
        strikes_[0].first = std::max(sequence_.thaw(), sequence_.first + 4);
        strikes_[0].last = std::min(strikes_[0].first + gap - 1, sequence_.last);
    }

    void strikeAllTheWhile() { strikes_[0].first = std::min(from_, sequence_.last), strikes_[0].last = sequence_.last; }

    /// What the other sequences and the bullets of its command leave to this one's blows to make up.
    double damageToAdd() const
    {
        double left = damageOf(sequence_.family);
        int weak = 0, own = 0;
        for (const ClipPlan& clip : plan_.clips)
            for (const Sequence& other : clip.sequences) {
                if (other.family != sequence_.family || (&other != &sequence_ && other.way == Sequence::FollowUp)) continue;
                for (const Strike& strike : other.strikes)
                    if (strike.hit)
                        left -= strike.hit->power, weak += repeats(strike), own += repeats(strike) && &other == &sequence_;
                for (const ScriptCall* call : other.calls)
                    if (const HitRecord* bullet = plan_.scripts.hit(call->named(Named::Bullet))) left -= bullet->power;
            }
        return own ? std::max(0.0, left) * own / weak : 0;
    }

    bool repeats(const Strike& strike) const
    {
        const HitRecord& hit = *strike.hit;
        return hit.hurtType == 0 && hit.hitType != 11 && hit.power > 0 && hit.power <= (sequence_.isSuper() ? 110 : 35);
    }

    /// How often each strikes: the weakest once more, as long as damage and time allow.
    std::vector<int> countHits() const
    {
        std::vector<int> hits(strikes_.size(), 1);
        double damage = damageToAdd();
        for (int room = to_ + 1 - from_ - (gap + 1) * int(hits.size()) + 2; room >= gap; room -= gap) {
            const auto done = [&](size_t i) { return repeats(strikes_[i]) ? hits[i] * strikes_[i].hit->power : 1e9; };
            size_t next = 0;
            for (size_t i = 1; i < hits.size(); ++i)
                if (done(i) < done(next)) next = i;
            if (!repeats(strikes_[next]) || damage < strikes_[next].hit->power / 2) break;
            damage -= strikes_[next].hit->power, ++hits[next];
        }
        return hits;
    }

    /// Where the cues tell that the last blow falls: on a flash, a shake, or the end of a lunge. 0: they don't.
    int climax() const
    {
        int frame = 0;
        for (const ScriptCall* call : sequence_.calls) {
            if (call->frame < from_ || call->frame > to_ + 1) continue;
            const std::string_view name = memberOf(*call);
            if (name == "shine" || name == "shake" || name == "slowDown") frame = call->frame + 2;
            else if (name == "stopMove" || (name.starts_with("damping") && call->frame > from_))
                frame = std::max(frame, call->frame);
        }
        return std::min(frame, to_);
    }

    void lay()
    {
        const std::vector<int> hits = countHits();
        const int count = int(hits.size()), needed = gap * std::reduce(hits.begin(), hits.end()) + count - 2;
        int end = std::max(climax(), from_ + needed - 1);
        if (follows_) end = std::max(end, to_ - 1);
        else if (count > 1 && end == from_ + needed - 1) end = (end + 2 * to_) / 3;
        if (strikes_.back().before) end = to_;
        const int slack = std::max(0, std::min(end, to_) + 1 - from_ - needed);

        // Pauses between the blows, as long as the opponent stays hurt; what is left over goes before the first one
        std::vector<int> pauses(count);
        for (int i = 0; i + 1 < count; ++i) pauses[i] = std::clamp(stunOf(*strikes_[i].hit) - 9, 0, slack / (count - 1));
        const bool opensAtOnce = count > 1 && (sequence_.isThrow() || sequence_.isSuper()) && !strikes_.back().before;
        int frame = from_ + (opensAtOnce ? 0 : slack - std::reduce(pauses.begin(), pauses.end()));
        for (int i = 0; i < count; ++i) {
            Strike& strike = strikes_[i];
            const int length = gap * hits[i] - 1;
            if (strike.before > frame + length)
                frame = std::max(frame, strike.before - length - std::max(0, stunOf(*strike.hit) - 6));
            if (strike.before)
                frame = std::max(i ? strikes_[i - 1].last + 1 : sequence_.first, std::min(frame, strike.before - length));
            while (frame < sequence_.last && sequence_.frozenOn(frame)) ++frame;
            strike.first = frame, strike.last = std::min(frame + length - 1, sequence_.last);
            frame = strike.last + 3 + pauses[i];
        }
        std::erase_if(strikes_, [&](const Strike& strike) { return strike.first > sequence_.last; });
        if (strikes_.empty()) return;

        // What knocks flying hits once however long it lasts: so it can last through a rush, and be out when he holds a frame
        Strike& last = strikes_.back();
        const int free = strikes_.size() > 1 ? last.first : from_;
        if (last.hit->hurtType == 1 || last.hit->power == 0) {
            while (last.first > free && fast(last.first - 1)) --last.first;
            while (last.last < to_ && fast(last.last + 1)) ++last.last;
        }
        if (sequence_.waits() && sequence_.last - last.last < 12) last.last = sequence_.last;
    }

    bool fast(int frame) const
    {
        const Point speed = sequence_.speedOn(frame);
        return std::hypot(speed.x, speed.y) >= 12;
    }

    void setBounds()
    {
        for (size_t i = 0; i < strikes_.size(); ++i) {
            Strike& strike = strikes_[i];
            const int end = i + 1 < strikes_.size() ? strikes_[i + 1].first - 2 : sequence_.last - (sequence_.waits() ? 0 : 2);
            const int begin = i ? strikes_[i - 1].last + 2 : std::max(sequence_.thaw(), sequence_.first + 3);
            strike.earliest = std::min(strike.first, begin);
            strike.latest =
                std::max(strike.first, (strike.before ? std::min(end, strike.before - 1) : end) - (strike.last - strike.first));
            if (sequence_.waits() && strike.last == sequence_.last) strike.earliest = strike.latest = strike.first;
        }
    }

    /// Children that leave in quick succession are one volley.
    void addSends()
    {
        if (sequence_.origin == Sequence::Written || attacker_) return;
        std::vector<Strike> sends;
        for (const ScriptCall* call : sequence_.calls) {
            const auto near = [&](const Strike& blow) { return blow.first - 6 < call->frame && call->frame < blow.last + 6; };
            if (!call->sends() || std::ranges::any_of(strikes_, near)) continue;
            const bool between = !sends.empty() && std::ranges::any_of(strikes_, [&](const Strike& blow) {
                return sends.back().last < blow.first && blow.first < call->frame;
            });
            if (!sends.empty() && !between && call->frame - sends.back().last < 8) sends.back().last = call->frame;
            else sends.push_back({nullptr, call->frame, call->frame});
        }
        strikes_.insert(strikes_.end(), sends.begin(), sends.end());
        std::ranges::sort(strikes_, {}, &Strike::first);
    }

    const FormPlan& plan_;
    Sequence& sequence_;
    std::vector<Strike>& strikes_;
    const bool attacker_;
    int from_ = 0, to_ = 0;             // the frames on which it attacks
    bool follows_ = false;              // the next blow of a chain can follow behind them
};
}

void timeBlows(FormPlan& plan)
{
    for (ClipPlan& clip : plan.clips)
        for (Sequence& sequence : clip.sequences) Timer(plan, clip, sequence).time();
}
