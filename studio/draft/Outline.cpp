// Finds the sequences of a clip in its cues: where each label stands, and how far it goes.
#include "studio/draft/Plan.h"
#include "studio/fighter/Speeds.h"
#include "studio/fighter/Template.h"
#include <algorithm>
#include <set>

namespace {
using Way = Sequence::Way;

bool jumps(const ScriptCall& call)
{
    static const std::set<std::string_view> ends{
        "idle", "stop", "loop", "gotoAndPlay", "gotoAndStop", "hurtFly", "doDrevai", "removeSelf"};
    return ends.contains(memberOf(call));
}

// The order of the tests matters: `setHitTarget` and `setTouchFloor` also begin with "set" and
// have to be caught before that prefix makes them a follow-up. Only calls that are none of these
// are judged by the wording of their label.
Way wayOf(const ScriptCall& call)
{
    const std::string_view name = memberOf(call);
    const std::string label = call.named(Named::Label);
    if (name == "setTouchFloor") return Sequence::Landing;
    if (name == "setHitTarget" || name == "setHurtAction") return Sequence::Contact;
    if (name == "loop") return Sequence::Loop;
    if (name.starts_with("set")) return Sequence::FollowUp;
    for (const char* word : {"loop", "LOOP", "循环"})
        if (label.find(word) != label.npos) return Sequence::Loop;
    return Sequence::Branch;
}

// Works in steps that build on each other. Existing ranges become sequences first; cues outside
// them are gathered into runs; labels that only calls name are then given to runs or split off
// from them; last, shown runs get borders and become sequences too. `placed` looks into both
// lists, so no label is given out twice.
class Outliner {
public:
    Outliner(ClipPlan& clip, const Template& usual) : clip_(clip), timeline_(*clip.timeline), usual_(usual) {}

    void outline()
    {
        takeRanges();
        findRuns();
        placeNamedLabels();
        setBorders();
        // The borders step appends its sequences behind those taken over, so they are sorted
        // before anything looks at a neighbour. Calls are attached as pointers into
        // `clip_.scripts.calls`, which must not change afterwards. Finding families needs both.
        std::ranges::sort(clip_.sequences, {}, &Sequence::first);
        for (Sequence& sequence : clip_.sequences)
            for (const ScriptCall& call : clip_.scripts.calls)
                if (sequence.first <= call.frame && call.frame <= sequence.last) sequence.calls.push_back(&call);
        findFamilies();
    }

private:
    /// Frames with cues that play one after the other, without a range so far.
    struct Run {
        std::vector<std::string> labels;    // several follow each other without a cue between them
        std::vector<int> frames;
        int start = 0;                      // where its label has to stand; 0: as it suits
        bool shown = true;                  // else nothing leads there
        bool spare = false;                 // a second `idle`, for good measure
    };

    bool isForm() const { return timeline_.name == "mc"; }
    /// Whether the call drives this clip, not the fighter who sent it.
    bool drives(const ScriptCall& call) const { return isForm() || call.name.find('.') != call.name.npos; }
    std::vector<const ScriptCall*> callsOn(int frame) const
    {
        std::vector<const ScriptCall*> calls;
        for (const ScriptCall& call : clip_.scripts.calls)
            if (call.frame == frame && drives(call)) calls.push_back(&call);
        return calls;
    }
    bool has(int frame, std::initializer_list<std::string_view> names) const
    {
        return std::ranges::any_of(
            callsOn(frame), [&](const ScriptCall* call) { return std::ranges::count(names, memberOf(*call)); });
    }
    /// The clip never plays on from that frame.
    bool endsOn(int frame) const
    {
        // Two conditional jumps on one frame are taken as the two sides of one decision, so that
        // together they end it; a single one lets the clip play on.
        int maybe = 0;
        for (const ScriptCall* call : callsOn(frame)) {
            const bool idlesElse = call->name == "justHitToPlay" && call->words.size() > 2 && call->words[2] == "true";
            if ((jumps(*call) || idlesElse) && (call->always || ++maybe == 2)) return true;
        }
        return false;
    }
    bool placed(const std::string& label) const
    {
        return std::ranges::count(clip_.sequences, label, &Sequence::label) ||
            std::ranges::any_of(runs_, [&](const Run& run) { return std::ranges::count(run.labels, label); });
    }

    // ---- what has its ranges

    void takeRanges()
    {
        std::vector<Sequence>& all = clip_.sequences;
        for (const Entry& entry : timeline_.entries) {
            const bool written = entry.source.file == timeline_.source.file && entry.source.line > timeline_.source.line;
            // An entry without a label continues the sequence before it, except for the very
            // first, which has none to join.
            if (!entry.label.empty() || all.empty())
                all.push_back({.label = entry.label, .first = entry.first, .origin = Sequence::TakenOver});
            all.back().last = entry.last;
            // One range by the author makes the whole sequence his, and `linesOf` then writes
            // nothing for it.
            if (written) all.back().origin = Sequence::Written;
        }
    }

    // ---- what has not

    void findRuns()
    {
        const auto covered = [&](int frame) {
            return std::ranges::any_of(clip_.sequences, [&](const Sequence& s) { return s.first <= frame && frame <= s.last; });
        };
        // Frame 1 gets a run even without cues. In a form it is named 站立; in other clips its label
        // is an empty string, which still counts as one label, unlike an empty list.
        if (!covered(1) && !(isForm() && placed("站立"))) runs_.push_back({{isForm() ? "站立" : ""}, {1}, 1});
        // True whenever there is no run yet, so that the first cue opens one and `runs_.back()`
        // below exists.
        bool ended = isForm() || runs_.empty() || endsOn(1);
        for (const auto& [frame, rows] : timeline_.cues) {
            std::vector<std::string> labels;
            for (const Heading& heading : timeline_.headings)
                if (heading.frame == frame && !placed(heading.label)) labels.push_back(heading.label);
            // A range in between cuts the run: cues behind it do not belong to those before it.
            if (covered(frame)) ended = true;
            if (covered(frame) || (frame == 1 && (isForm() || labels.empty()))) continue;
            // In a sent clip, a heading on frame 1 replaces the run without a name that was put
            // there above.
            if (frame == 1) runs_.clear();
            const bool onceMore = ended && labels.empty() && !runs_.empty() && frame <= runs_.back().frames.back() + 5 &&
                has(frame, {"idle"}) && has(runs_.back().frames.back(), {"idle"});
            if (onceMore) {                                         // no label may stand on it
                runs_.push_back({{}, {frame}, 0, false, true});
                continue;
            }
            // The comparison serves as the start: 1 for a run on the first frame, otherwise 0,
            // which leaves the start to `setBorders`. Without a heading the run is not shown until
            // some call's label is given to it.
            if (ended || !labels.empty()) runs_.push_back({labels, {}, frame == 1, !labels.empty()});
            runs_.back().frames.push_back(frame);
            ended = endsOn(frame);
        }
        // The label moves on to the next run if that has none, and the run with the lone jump is
        // no longer shown.
        for (size_t i = 0; i + 1 < runs_.size(); ++i) {             // a run that only jumps to its own label would never end
            const std::vector<const ScriptCall*> calls = callsOn(runs_[i].frames.back());
            const bool circles = runs_[i].labels.size() == 1 && calls.size() == 1 && wayOf(*calls[0]) == Sequence::Branch &&
                jumps(*calls[0]) && calls[0]->named(Named::Label) == runs_[i].labels[0] && runs_[i].frames.size() == 1;
            if (circles && !runs_[i + 1].shown)
                std::swap(runs_[i].labels, runs_[i + 1].labels), std::swap(runs_[i].shown, runs_[i + 1].shown);
        }
        // Each of these runs moves `end()` on, so several labels stand 20 frames apart.
        for (const Heading& heading : timeline_.headings)           // behind the last cue
            if (!heading.frame && !placed(heading.label)) runs_.push_back({{heading.label}, {end() + 20}});
    }

    int end() const { return std::max(timeline_.frames, runs_.empty() ? 0 : runs_.back().frames.back()); }

    /// Labels that only cues name. The surer the place, the earlier it is taken.
    void placeNamedLabels()
    {
        // The first round takes only places that follow from the cues; the second guesses for what
        // is left. Labels already placed are skipped, so a guess never takes a run that a surer
        // call could have had.
        for (const bool guess : {false, true})
            for (const Way way : {Sequence::Loop, Sequence::Landing, Sequence::Contact, Sequence::Branch, Sequence::FollowUp})
                for (const ScriptCall& call : clip_.scripts.calls)
                    for (const auto& [what, label] : call.mentions) {
                        // Digits alone are a frame to go to, not a label; an empty string passes
                        // for one as well. Follow-ups are exempt.
                        const bool frameNumber = label.find_first_not_of("0123456789") == label.npos && way != Sequence::FollowUp;
                        if (what != Named::Label || frameNumber || !drives(call) || wayOf(call) != way) continue;
                        if (!placed(label) && !(isForm() && usual_.find(label))) place(label, call, way, guess);
                    }
    }

    void place(const std::string& label, const ScriptCall& call, Way way, bool guess)
    {
        // May be the end, when the call lies in no run, for instance within an existing range. The
        // searches from `own` then find nothing.
        const auto own = std::ranges::find_if(runs_, [&](const Run& run) { return std::ranges::count(run.frames, call.frame); });
        const auto take = [&](Run& run) { run.labels = {label}, run.shown = true; };
        const auto free = [](const Run& run) { return !run.shown && !run.spare; };
        if (own != runs_.end()) {
            const auto waitsFor = [&](int frame) { return has(frame, {"setTouchFloor", "unHoldSkill", "unHoldAttack"}); };
            // A jump without condition, in a run that waits for the floor or for a key to be let
            // go, leads back to repeat the waiting.
            const bool goesBack =
                way == Sequence::Branch && call.always && jumps(call) && std::ranges::any_of(own->frames, waitsFor);
            if (way == Sequence::Loop || goesBack) return loopBack(*own, label, call.frame);
            // Only the very next run counts as sure, and only while it has no label. One further
            // on is a guess.
            const auto next = std::find_if(own + 1, runs_.end(), [](const Run& run) { return !run.spare; });
            if (next != runs_.end() && free(*next)) return take(*next);
            if (way != Sequence::FollowUp && splitBehind(*own, label, call, way)) return;
        }
        if (!guess) return;
        const bool givesUp = label.ends_with("0") || label.find("MISS") != label.npos || label.find("miss") != label.npos;
        if (way == Sequence::Branch && givesUp && recoverBehind(own, label)) return;
        const auto busy = [&](const Run& run) { return free(run) && run.frames.size() > 1; };
        // Runs with several cue frames come first, behind the call and then anywhere; one with a
        // single frame is the last resort.
        for (const auto found :
            {std::find_if(own, runs_.end(), busy), std::ranges::find_if(runs_, busy), std::find_if(own, runs_.end(), free)})
            if (found != runs_.end()) return take(*found);
        if (own != runs_.end() && call.frame < own->frames.back()) return split(*own, label, call.frame + 1);
        // Nothing suits in a sent clip, so the label gets new frames behind its end. A form
        // instead recovers or loops within what is there.
        if (!isForm()) return runs_.push_back({{label}, {end() + 16}, end() + 1});
        if (own != runs_.end() && !recoverBehind(own, label)) loopBack(*own, label, call.frame);
    }

    /// A blow that has missed passes over what would have followed, to where he recovers from that.
    bool recoverBehind(std::vector<Run>::iterator from, const std::string& label)
    {
        const auto run =
            std::find_if(from, runs_.end(), [&](const Run& other) { return other.shown && has(other.frames.back(), {"idle"}); });
        // A run of one frame cannot be divided.
        if (run == runs_.end() || run->frames.size() < 2) return false;
        // With cues on 100, 120 and 140 the label stands on 129, but never before the second frame
        // of the run's cues.
        split(*run, label, std::max(run->frames.front() + 1, run->frames.back() - 11));
        return true;
    }

    void loopBack(Run& run, const std::string& label, int frame)
    {
        const auto before = std::ranges::lower_bound(run.frames, frame);
        // Nothing comes before the jump in this run, so the run itself can take the label if it
        // has none.
        if (before == run.frames.begin() && !run.shown) return void((run.labels = {label}, run.shown = true));
        // The loop starts behind the cue before the jump, and at most 11 frames ahead of it: cues
        // on 40 and 60 with the jump on 60 give 49.
        split(run, label, std::max(before == run.frames.begin() ? run.start + 1 : before[-1] + 1, frame - 11));
    }

    /// What follows a landing or a contact stands where the way there ends; a branch, on the next frame.
    bool splitBehind(Run& run, const std::string& label, const ScriptCall& call, Way way)
    {
        // On the last cue there is nothing behind the call to split off.
        if (call.frame >= run.frames.back()) return false;
        if (way == Sequence::Branch) return split(run, label, call.frame + 1), true;
        // A cue that halts him marks where the way ends; the first three frames after the call are
        // too early for that.
        const auto later = std::ranges::lower_bound(run.frames, call.frame + 3);
        const auto halts = std::find_if(later, run.frames.end(), [&](int frame) {
            return has(frame, {"stopMove", "damping", "dampingPercent", "shake", "endShadow"});
        });
        const int end = run.frames.back();
        if (!isForm() && !endsOn(end)) {                            // it flies for a while, and strikes where it ends
            const int start = halts != run.frames.end() ? *halts + (*halts == end ? 4 : 0) : end + 14;
            // Frames without cues, put in so that both halves have some. If the last cue is on 30
            // and nothing halts him, the strike starts on 44, the way gets frame 43 and the strike
            // frame 58.
            if (start > end) run.frames.push_back(start - 1), run.frames.push_back(start + 14);
            return split(run, label, start), true;
        }
        if (!isForm() && has(end, {"stop", "removeSelf"})) return false;
        // Without a fitting halt the way takes half of what is left: a call on 20 and an end on 60
        // give 40.
        split(run, label,
            halts != run.frames.end() && *halts + 3 < end ? *halts : call.frame + std::max(1, (end - call.frame) / 2));
        return true;
    }

    // `run` has to be an element of `runs_`, and `start` no later than its last frame, or the new
    // run would be empty. The insertion makes references and iterators into `runs_` invalid, so
    // callers return right after it.
    void split(Run& run, const std::string& label, int start)
    {
        const auto middle = std::ranges::lower_bound(run.frames, start);
        Run rest{{label}, {middle, run.frames.end()}, start};
        run.frames.erase(middle, run.frames.end());
        // `front()` and `back()` are used on each run without a test, so none may be left without
        // frames.
        if (run.frames.empty()) run.frames = {start - 1};
        runs_.insert(runs_.begin() + (&run - runs_.data()) + 1, std::move(rest));
    }

    // When several calls lead to a label, the way that stands first in the enumeration wins.
    // Labels that the template knows count as commands, whatever else names them.
    Way wayTo(const std::string& label) const
    {
        Way way = Sequence::Command;
        if (label.empty() || label == familyOfLabel(label) || usual_.find(label)) return way;
        for (const ScriptCall& call : clip_.scripts.calls)
            if (call.named(Named::Label) == label && drives(call) && (way == Sequence::Command || wayOf(call) < way))
                way = wayOf(call);
        return way;
    }

    /// How many frames before its first cue a run begins, where there is room.
    int lead(const Run& run, bool runInto) const
    {
        const std::string& label = run.labels.back();
        const int first = run.frames.front(), length = run.frames.back() - first;
        if (label == "走") return 30;
        if (const Template::Sequence* usual = isForm() ? usual_.find(label) : nullptr) {
            if (usual->frames && usual->ending.empty()) return 0;
            // Makes the sequence as long as the usual one: 20 frames and cues that span 10 leave a
            // lead of 9, so that 9 before, the first cue and 10 after it make 20.
            return std::max(usual->frames - 1 - length, 2);
        }
        const Way way = wayTo(label);
        if (way == Sequence::Loop) return has(first, {"loop", "gotoAndPlay"}) ? 11 : 0;
        const bool ends = has(first, {"idle", "stop", "removeSelf"});
        const bool recovers = ends || std::ranges::any_of(callsOn(first), [](const ScriptCall* call) {
            return memberOf(*call) == "endAct" ||
                (call->name.starts_with("set") && wayOf(*call) == Sequence::FollowUp && call->name != "setAirMove");
        });
        // The run before already leads up to this one, so a landing or contact starts right on its
        // cue, unless that cue belongs to recovering, which needs some frames first.
        if (runInto && (way == Sequence::Landing || way == Sequence::Contact) && !recovers) return 0;
        if (ends) return label.starts_with("跳") ? 16 : 22;
        return recovers ? 9 : way == Sequence::Command && !label.starts_with("砍") ? 5 : 3;
    }

    void setBorders()
    {
        // A copy, since the loop below adds to `clip_.sequences` while this is being read.
        const std::vector<Sequence> fixed = clip_.sequences;
        int free = 1;
        bool runsOn = false;                // into the next run
        for (const Run& run : runs_) {
            // Moves past ranges that lie before this run. The run before them can then no longer
            // play into it.
            for (const Sequence& other : fixed)
                if (other.first < run.frames.front() && other.last >= free) free = other.last + 1, runsOn = false;
            const int cue = run.frames.front(), count = int(run.labels.size());
            if (run.shown) {
                // A start that was set earlier goes before the usual lead, but neither may reach
                // into frames already taken. Each further label adds 8 frames.
                const int start = std::max(free, run.start ? run.start : cue - lead(run, runsOn) - 8 * (count - 1));
                // Leaves no gap: the sequence that plays into this one is stretched up to it.
                if (runsOn) clip_.sequences.back().last = start - 1;
                // Three labels from frame 20 with the first cue on 40 would be 10 apart; the limit
                // of 8 puts them on 20, 28 and 36. The last one then runs to the end of the cues.
                const int step = std::clamp((cue - start) / std::max(1, count - 1), 1, 8);
                for (int i = 0; i < count; ++i)
                    clip_.sequences.push_back({run.labels[i], start + i * step, start + (i + 1) * step - 1});
                clip_.sequences.back().last = std::max(run.frames.back(), clip_.sequences.back().first);
                free = clip_.sequences.back().last;
            }
            free = std::max(free, run.frames.back()) + 1;
            runsOn = run.shown && !endsOn(run.frames.back()) && !(isForm() && run.frames.back() == 1);
        }
        // A sent clip that nothing ends goes on for 8 more frames and has at least 30: one from 50
        // to 60 is drawn out to 79.
        if (!isForm() && runsOn)
            clip_.sequences.back().last = std::max(clip_.sequences.back().last + 8, clip_.sequences.back().first + 29);
    }

    /// A label of the movie's own belongs to the command from which it is reached.
    void findFamilies()
    {
        std::vector<Sequence>& all = clip_.sequences;
        for (Sequence& sequence : all) {
            sequence.way = wayTo(sequence.label);
            if (isForm()) sequence.family = familyOfLabel(sequence.label);
        }
        static constexpr const char* supers[][2]{
            {"setBisha", "必杀"}, {"setBishaUP", "上必杀"}, {"setBishaSUPER", "超必杀"}, {"setBishaAIR", "空中必杀"}};
        // A family is handed on one call at a time, and a sequence may come before the one that
        // leads to it. An empty family passes nothing on, so further rounds reach those whose
        // source got its own only later.
        for (int pass = 0; isForm() && pass < 4; ++pass)
            for (const Sequence& from : all)
                for (const ScriptCall* call : from.calls) {
                    const auto to = std::ranges::find(all, call->named(Named::Label), &Sequence::label);
                    if (to == all.end() || !to->family.empty() || usual_.find(to->label) || to->label == "drevai") continue;
                    // A follow-up to one of the usual commands counts as a special move; other
                    // ways keep the family they come from. The calls for supers override both.
                    to->family = usual_.find(from.label) && to->way == Sequence::FollowUp ? "招1" : from.family;
                    for (const auto& [name, family] : supers)
                        if (call->name == name) to->family = family;
                }
        // Goes forwards, so a family passes through several sequences in a row.
        for (size_t i = 1; isForm() && i < all.size(); ++i)         // one that only the sequence before runs into
            if (all[i].family.empty() && !usual_.find(all[i].label) && all[i].label != "drevai")
                all[i].family = all[i - 1].family;
    }

    ClipPlan& clip_;
    const Timeline& timeline_;
    const Template& usual_;
    std::vector<Run> runs_;
};
}

// Clips are done in order, and the first one has to be the form itself: sent clips look up their
// sender among its sequences, whose calls must be attached by then.
void outline(FormPlan& plan, const Template& usual)
{
    for (ClipPlan& clip : plan.clips) {
        Outliner(clip, usual).outline();
        const Sequence* before = nullptr;
        for (Sequence& sequence : clip.sequences) {
            const bool goesOn = before && sequence.way == Sequence::Loop;
            // A loop goes on at the speed with which the sequence before it ended; others start
            // from rest.
            const Point speed = goesOn ? before->speeds.back() : Point();
            sequence.speeds = speedsOn(clip.scripts, sequence.first, sequence.last, plan.scripts.speed, speed);
            sequence.falls = goesOn && (before->find({"setTouchFloor"}) || sequence.find({"setTouchFloor"}));
            before = &sequence;
        }
        if (!clip.sentBy) continue;
        // The sender is found by the address of its call, not by name, so two calls that send the
        // same child stay apart. If no sequence of the first clip holds it, the families stay as
        // they are.
        for (const Sequence& sender : plan.clips[0].sequences)
            if (std::ranges::count(sender.calls, clip.sentBy))
                for (Sequence& sequence : clip.sequences) sequence.family = sender.family;
    }
}
