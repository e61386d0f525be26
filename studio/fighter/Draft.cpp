/*
 * Drafts a movie's content text from the calls in its scripts. For each form, one Drafter groups
 * the scripted frames into sequences by the comments above their cases, stretches these to leave
 * room for a movement, and finds further labels inside them. It then writes a line for each
 * stretch, with movements and striking frames, and last the clips that the form sends off. The
 * steps build on each other: the set of placed hits, filled while sequences are written, decides
 * which blows are left for the clips.
 */
#include "studio/fighter/Draft.h"
#include "studio/fighter/Choreography.h"
#include "studio/fighter/CppText.h"
#include "studio/fighter/Moves.h"
#include "studio/fighter/Shots.h"
#include "studio/fighter/Template.h"
#include <algorithm>
#include <functional>
#include <set>
#include <sstream>

namespace {
struct Sequence {
    std::string label;
    int first = 0, last = 0;
    std::vector<const ScriptCall*> calls;
    bool loops = false;                 // its scripts come back to its label

    // The order of the calls decides, not that of the names: with {"movePercent", "move"} a "move"
    // that comes first is returned.
    const ScriptCall* find(std::initializer_list<const char*> names) const
    {
        for (const ScriptCall* call : calls)
            for (const char* name : names)
                if (call->name == name) return call;
        return nullptr;
    }
};

/// The labels that a comment such as " 胜利, 失败" or " 跳招: dives until it lands" names.
std::vector<std::string> labelsIn(const std::string& comment)
{
    std::vector<std::string> labels;
    // Without ": " the find gives npos, and the whole comment is taken.
    std::istringstream parts(comment.substr(0, comment.find(": ")));
    for (std::string part; std::getline(parts, part, ',');) {
        part.erase(0, part.find_first_not_of(' '));
        // A space within a part means prose, not a label, so reading stops there and keeps what
        // came before.
        if (part.empty() || part.find(' ') != part.npos) break;
        labels.push_back(part);
    }
    return labels;
}

/// The comments that stand alone before a case: each begins a sequence.
std::vector<CppText::Token> headings(const std::string& file)
{
    const CppText text(file);
    std::vector<CppText::Token> found;
    for (const CppText::Token& comment : text.comments) {
        // The first token on the comment's line or below. If it shares the line, the comment
        // trails code and is no heading.
        const auto next =
            std::find_if(text.tokens.begin(), text.tokens.end(), [&](auto& token) { return token.line >= comment.line; });
        if (next != text.tokens.end() && next->line > comment.line && next->text == "case") found.push_back(comment);
    }
    return found;
}

/// Writes the lines of one form.
class Drafter {
public:
    Drafter(const Fighter& fighter, const Look& look, const Moves& moves, const Template& usual, const Scripts& movie,
        const ClipScripts& scripts, unsigned taste)
        : moves_(moves)
        , usual_(usual)
        , movie_(movie)
        , scripts_(scripts)
        , family_(fighter.id + "::")
        , theme_(fighter.theme)
        , dance_(look, taste)
    {
    }

    std::string write()
    {
        // Inner labels are cut out of the final borders, so they come third; clips come last
        // because they take the blows that no sequence has placed.
        findSequences();
        setBorders();
        findInnerLabels();
        out_ << "form\n";
        // Frame 1 needs a line of its own when the first sequence starts later; setBorders keeps
        // it free by starting at 2.
        if (sequences_.empty() || sequences_.front().first > 1) line("站立", 1, 1, "", "");
        for (const Sequence& sequence : sequences_) writeSequence(sequence);
        writeClips();
        return out_.str();
    }

private:
    void findSequences()
    {
        std::map<std::string, std::vector<CppText::Token>> comments;
        std::map<std::pair<std::string, int>, std::vector<int>> groups;         // frames by file and line of their heading
        std::map<std::pair<std::string, int>, std::string> texts;
        for (const ScriptCall& call : scripts_.calls) {
            // Calls on frame 0 belong to no sequence.
            if (call.frame == 0) continue;
            if (!comments.count(call.file)) comments[call.file] = headings(call.file);
            std::pair<std::string, int> place{call.file, 0};
            for (const CppText::Token& comment : comments[call.file])
                if (comment.line <= call.line) place.second = comment.line, texts[place] = comment.text;
            if (groups[place].empty() || groups[place].back() != call.frame) groups[place].push_back(call.frame);
        }
        std::map<int, std::string> labels;                                      // by frame
        // The last names go to the last frames, and the first name takes the rest: with frames 10,
        // 20, 30, 40 and names A, B, the first three are A and 40 is B.
        for (const auto& [place, frames] : groups) {
            std::vector<std::string> named = labelsIn(texts[place]);
            // The heading's line keeps unnamed sequences apart while they are grouped; the number
            // is dropped at the end.
            if (named.empty()) named = {"?" + std::to_string(place.second)};
            // "击飞_起, 开场" before two endings names two sequences
            for (size_t i = 0; i < frames.size(); ++i)
                labels[frames[i]] = named[i + named.size() > frames.size() ? i + named.size() - frames.size() : 0];
        }
        for (auto at = labels.begin(); at != labels.end(); ++at) { // single frames of a later class lie in other sequences
            const auto next = std::next(at);
            const auto known = [&](const Sequence& sequence) { return sequence.label == at->second; };
            // The label was seen before, but another sequence has begun since. With A on 5, B on
            // 20, A on 22 and B on 25, frame 22 takes over B, so that B runs unbroken from 20 to
            // 25.
            const bool resumed =
                !sequences_.empty() && !known(sequences_.back()) && std::any_of(sequences_.begin(), sequences_.end(), known);
            if (resumed && next != labels.end()) at->second = next->second;
            if (sequences_.empty() || !known(sequences_.back())) sequences_.push_back({at->second, at->first, at->first, {}});
            sequences_.back().last = at->first;
        }
        // Calls are gathered by frame and not by heading, so those relabelled above come along.
        // The pointers lead into scripts_.calls, which must stay unchanged while the Drafter
        // works.
        for (Sequence& sequence : sequences_) {
            for (const ScriptCall& call : scripts_.calls)
                if (sequence.first <= call.frame && call.frame <= sequence.last) sequence.calls.push_back(&call);
            if (sequence.label[0] == '?') sequence.label = "?";
        }
    }

    /// A sequence starts as long before its first script as it takes to get ready, but behind the one before.
    void setBorders()
    {
        int free = 2;
        for (Sequence& sequence : sequences_) {
            // Scripts on a single frame are taken to mark the end of the movement, so its length
            // is counted back from there.
            const bool onlyEnds = sequence.first == sequence.last;
            const Template::Sequence* usual = usual_.find(sequence.label);
            // The fallback for labels that the template doesn't know: ten frames to get ready.
            int start = sequence.first - 10;
            // Fits the movement exactly: with the last script on 40 and 12 ticks, the sequence
            // starts on 29 and fills 29-40.
            if (const Move* move = usual ? moves_.find(usual->move) : nullptr; move && onlyEnds)
                start = sequence.last + 1 - move->ticks;
            else if (usual) start = sequence.first - 2;
            if (sequence.label == "走") start = free;
            // Never reaches into the sequence before: if that one ends on 30 and the next has its
            // first script on 36, ten frames back would be 26, so it starts on 31. One that is
            // scripted on frame 1 stays there.
            sequence.first = sequence.first == 1 ? 1 : std::max(free, start);
            free = sequence.last + 1;
        }
    }

    /// Labels that only the scripts name: a loop goes back behind the last script before it, a landing follows the loop.
    void findInnerLabels()
    {
        std::vector<Sequence> inner;
        const auto known = [&](const std::string& label) {
            const auto same = [&](const Sequence& sequence) { return sequence.label == label; };
            return std::any_of(sequences_.begin(), sequences_.end(), same) || std::any_of(inner.begin(), inner.end(), same);
        };
        for (const Sequence& sequence : sequences_) {
            // Starting from the sequence's first frame leaves at least that one to the outer
            // label, as a loop begins on before + 1.
            int before = sequence.first, looped = 0;
            for (const ScriptCall* call : sequence.calls) {
                const std::string label = call->text(0);
                if ((call->name != "loop" && call->name != "gotoAndPlay") || label.empty() || known(label)) continue;
                for (const ScriptCall* earlier : sequence.calls)
                    if (earlier->frame < call->frame) before = earlier->frame;
                // In a sequence 50-80 with scripts on 55 and 62, a loop call on 62 gives the label
                // the frames 56-62.
                inner.push_back({label, before + 1, looped = call->frame, {}, true});
            }
            // A second pass, because a landing starts behind the loop that the first one found.
            // Without a loop, setTouchFloor adds no label.
            for (const ScriptCall* call : sequence.calls) {
                if (call->name == "setTouchFloor" && looped && !known(call->text(0)))
                    inner.push_back({call->text(0), looped + 1, sequence.last, {}});
                if (call->name != "setHitTarget" || known(call->text(1))) continue;         // goes on with its next script
                const auto next = std::find_if(
                    sequence.calls.begin(), sequence.calls.end(), [&](auto* later) { return later->frame > call->frame; });
                if (next != sequence.calls.end()) inner.push_back({call->text(1), (*next)->frame, sequence.last, {}});
            }
        }
        // Stored only now; until then known() looks into the local list.
        inner_ = std::move(inner);
    }

    void writeSequence(const Sequence& sequence)
    {
        std::vector<const ClipScripts::Hit*> blows = blowsOf(sequence);
        // The inner sequences that lie behind this one's first frame, without overlaps: of two
        // that share frames, the one found first stays.
        std::vector<const Sequence*> parts;
        for (const Sequence& inner : inner_)
            if (sequence.first < inner.first && inner.last <= sequence.last &&
                (parts.empty() || parts.back()->last < inner.first))
                parts.push_back(&inner);
        // The outer line stops where the first part begins, as the parts get lines of their own
        // below.
        const int last = parts.empty() ? sequence.last : parts.front()->first - 1;
        if (usual_.find(sequence.label)) {
            line(sequence.label, sequence.first, last, "", "");
        } else if (const ScriptCall* call = sequence.find({"addAttacker"})) {       // what it sends off strikes the blows
            // Marking them as placed keeps writeClips from handing them out again as left over.
            for (const ClipScripts::Hit* blow : blows) sent_[call->text(0)].push_back(blow->id), placed_.insert(blow->id);
            writeAct(sequence.label, sequence.first, last, dance_.cast(true), call->frame);
        } else if (const ScriptCall* call = sequence.find({"fire"}); call && blows.empty()) {
            writeAct(sequence.label, sequence.first, last, dance_.cast(call->speed("y") < 0), call->frame);
        } else if (blows.empty()) {
            line(sequence.label, sequence.first, last, "charge_up", "");
        } else if (!parts.empty()) { // dives in a loop and strikes all the while, or rushes until it reaches the opponent
            // This line gets no striking frames; the loop below gives the blows to the parts.
            line(sequence.label, sequence.first, last, parts[0]->loops ? dance_.blow(*blows[0], true, true, false) : "rush", "");
        } else {
            writeBlows(sequence, blows);
        }
        for (size_t i = 0; i < parts.size(); ++i) {
            const Sequence& part = *parts[i];
            // Part i strikes with blow i; parts beyond the blows merely land.
            const bool strikes = i < blows.size();
            // A loop strikes on all its frames, other parts on a short stretch after their start:
            // a part 70-90 strikes on 72-75.
            const int first = part.loops ? part.first : part.first + 2,
                      until = part.loops ? part.last : std::min(part.first + 5, part.last);
            line(part.label, part.first, part.last,
                part.loops    ? "-"
                    : strikes ? dance_.blow(*blows[i], false, false, true)
                              : "land",
                strikes ? blowAt(*blows[i], first, until) : "");
        }
    }

    /// The hit definitions whose ids belong to a label, without those that fly off as bullets.
    std::vector<const ClipScripts::Hit*> blowsOf(const Sequence& sequence) const
    {
        // Pairs a label with the start of its hit ids, so "招1" takes "zh1" and also "zh1b". The
        // labels of the plain chain aren't listed, as their ids follow from the label.
        static constexpr const char* stems[][2]{{"跳砍", "tk"}, {"跳招", "tz"}, {"砍技1", "kj1"}, {"砍技2", "kj2"},
            {"招1", "zh1"}, {"招2", "zh2"}, {"招3", "zh3"}, {"摔1", "sh1"}, {"摔2", "sh2"}, {"必杀", "bs"}, {"上必杀", "sbs"},
            {"超必杀", "cbs"}, {"空中必杀", "kbs"}};
        std::string stem;
        for (const auto& [label, known] : stems)
            if (sequence.label == label) stem = known;
        std::vector<const ClipScripts::Hit*> blows;
        for (const ClipScripts::Hit& hit : scripts_.hits) {
            // Of several definitions with the same id only the one that the lookup returns counts,
            // so a blow isn't written twice.
            if (scripts_.hit(hit.id) != &hit) continue;
            // "砍1" asks for exactly "k1". The size of the letter is taken in bytes, as substr
            // counts those.
            const bool chain =
                sequence.label.starts_with("砍") && hit.id == "k" + sequence.label.substr(std::string("砍").size());
            const auto fired = [&](const ScriptCall& call) {
                return call.name == "fire" && (call.text(0) == hit.id || call.text(0) == hit.id + "atm");
            };
            if ((chain || (!stem.empty() && hit.id.starts_with(stem))) &&
                std::none_of(scripts_.calls.begin(), scripts_.calls.end(), fired))
                blows.push_back(&hit);
        }
        // the one named like the move itself ends it
        std::stable_sort(blows.begin(), blows.end(),
            [&](auto* a, auto* b) { return (a->id == stem) < (b->id == stem) && stem.find("bs") != stem.npos; });
        return blows;
    }

    std::string blowAt(const ClipScripts::Hit& hit, int first, int last)
    {
        // Writing a blow also marks it as placed, so this must be called only for blows that go
        // into the text.
        placed_.insert(hit.id);
        return hit.id + "@" + std::to_string(first) + "-" + std::to_string(std::max(first, last));
    }

    /// One line a blow, between the lunge and the frame on which the next command may follow.
    void writeBlows(const Sequence& sequence, const std::vector<const ClipScripts::Hit*>& blows)
    {
        constexpr int shortest = 5;             // frames from one blow to the next
        const bool throws = sequence.label.starts_with("摔"),
                   inAir = sequence.label.starts_with("跳") || sequence.label.starts_with("空中");
        const ScriptCall* freeze = sequence.find({"endBisha"});
        const ScriptCall* lunge = sequence.find({"movePercent", "move"});
        const ScriptCall* open = sequence.find({"setAttack", "setBisha", "setZhao1", "setSkill1", "endAct", "stopMove"});
        std::string label = sequence.label;
        int first = sequence.first;
        // The frames before the freeze ends become a charge under the label; the blows follow on
        // lines without one, which go on with the same sequence.
        if (freeze && freeze->frame < sequence.last) {
            line(label, first, freeze->frame - 1, inAir ? "air_charge" : "charge_up", "");
            label.clear(), first = freeze->frame;
        }
        // The first strike comes three frames after the start at the earliest, or two after the
        // lunge, but not behind the sequence.
        const int from = std::min(std::max(first + 3, lunge && lunge->frame > first ? lunge->frame + 2 : 0), sequence.last);
        // Only as many blows as fit at five frames each, and at least one, so the caller must not
        // pass an empty list. Those that don't fit stay unplaced for writeClips.
        const int count = std::clamp((sequence.last + 1 - from) / shortest, 1, int(blows.size()));
        // Strikes end before the frame that opens the next command, or else eight frames before
        // the end.
        int to = open && open->frame > from ? open->frame - 1 : sequence.last - 8;
        to = std::min(std::max(to, from + (count - 1) * shortest + 2), sequence.last);
        // With frames 100-114, two blows and no cues, from is 103, to is raised from 106 to 110,
        // and share is 4. The lines become 100-104, striking on 103-104, and 105-114, striking on
        // 108-110.
        const int share = (to + 1 - from) / count;
        for (int i = 0; i < count; ++i) {
            const bool final = i + 1 == count, many = freeze && !final && share > 14;
            // Without a freeze the last blow waits until just before the next command opens.
            const int strike = final && !freeze ? std::max(from + i * share, to - 2) : from + i * share;
            // Each later line begins two frames ahead of its strike, and the one before ends right
            // there, so no gap is left.
            const int begin = i == 0 ? first : from + i * share - 2, end = final ? sequence.last : from + (i + 1) * share - 3;
            const std::string move = throws && i == 0 ? dance_.grab(sequence.label == "摔2")
                : many                                ? dance_.flurry()
                                                      : dance_.blow(*blows[i], inAir, false, final);
            line(i == 0 ? label : "", begin, end, move, blowAt(*blows[i], strike, std::min(end, many ? end - 2 : strike + 2)));
        }
    }

    void writeAct(const std::string& label, int first, int last, const std::string& move, int at)
    {
        // The movement must be one that moves_ knows.
        const Move& found = *moves_.find(move);
        // Puts the movement's impact on the scripted frame: with 20 ticks, an impact at half and a
        // script on 60, it starts on 50.
        const int start = std::max(first, at - int(found.impact() * found.ticks));
        // A wait of more than three frames is filled with a charge; a shorter one is swallowed by
        // starting the movement at once.
        if (start > first + 3) line(label, first, start - 1, "charge_up", ""), line("", start, last, move, "");
        else line(label, first, last, move, "");
    }

    /// Clips that are sent off strike the blows that are left over.
    void writeClips()
    {
        std::vector<std::string> left;
        // Hits that a fire call names travel with a bullet, so no clip may get them.
        for (const ScriptCall& call : scripts_.calls)
            if (const ClipScripts::Hit* hit = call.name == "fire" ? scripts_.hit(call.text(0)) : nullptr) placed_.insert(hit->id);
        for (const ClipScripts::Hit& hit : scripts_.hits)
            if (placed_.insert(hit.id).second) left.push_back(hit.id);
        std::set<std::string> written;
        for (const ScriptCall& call : scripts_.calls) {
            // A child that is sent off several times gets one clip.
            if (call.name != "addAttacker" || !written.insert(call.text(0)).second) continue;
            const ClipScripts* own = movie_.find(family_ + call.text(0));
            // Two frames beyond its last script, but at least 40, also for a child without scripts
            // of its own.
            const int frames = std::max(40, own ? own->lastFrame() + 2 : 0);
            out_ << "clip " << call.text(0) << " " << frames << "\n";
            std::vector<std::string>& sent = sent_[call.text(0)];
            // A clip to which no sequence gave blows takes the next one left over; the erase keeps
            // the following clip from getting the same.
            if (sent.empty() && !left.empty()) sent = {left.front()}, left.erase(left.begin());
            // The empty label is the clip's opening stretch. Behind it come the labels that the
            // child's scripts send the attacker to: the first argument of a goto, the second of
            // setHitTarget.
            std::vector<std::string> labels{""};
            for (const ScriptCall& asked : own ? own->calls : std::vector<ScriptCall>())
                for (const size_t argument : {0, 1})
                    if (asked.on == "attacker" && asked.name.starts_with(argument ? "setHitTarget" : "goto") &&
                        !asked.text(argument).empty())
                        labels.push_back(asked.text(argument));
            // All blows share the opening stretch, from frame 4 on. With 40 frames, one label and
            // two blows, each is 17, which gives 4-20 and 21-37.
            const int share = frames / int(labels.size()), each = (share - 6) / std::max(1, int(sent.size()));
            std::string blows;
            for (size_t i = 0; i < sent.size(); ++i)
                blows += sent[i] + "@" + std::to_string(4 + int(i) * each) + "-" + std::to_string(3 + int(i + 1) * each) + "=" +
                    Shots::rising(theme_) + " ";
            // The last label takes what the division leaves: three labels on 40 frames get 1-13,
            // 14-26 and 27-40.
            for (size_t i = 0; i < labels.size(); ++i)
                line(labels[i], 1 + int(i) * share, i + 1 == labels.size() ? frames : int(i + 1) * share, "-",
                    i == 0 ? blows : "");
        }
    }

    void line(const std::string& label, int first, int last, const std::string& move, const std::string& blow)
    {
        size_t width = 0;                       // Chinese letters are three bytes and two columns
        // Counts UTF-8 lead bytes and skips those that continue a letter: "砍1" is three columns
        // wide and gets seven spaces. An empty label leaves the whole column blank.
        for (const char c : label) width += (c & 0xc0) != 0x80 ? ((c & 0x80) ? 2 : 1) : 0;
        const std::string frames = first == last ? std::to_string(first) : std::to_string(first) + "-" + std::to_string(last);
        std::string text = label + std::string(width < 10 ? 10 - width : 1, ' ') + frames;
        if (!move.empty()) text += std::string(frames.size() < 11 ? 11 - frames.size() : 1, ' ') + move;
        if (!blow.empty()) text += std::string(move.size() < 15 ? 15 - move.size() : 1, ' ') + blow;
        out_ << text << '\n';
    }

    const Moves& moves_;
    const Template& usual_;
    const Scripts& movie_;
    const ClipScripts& scripts_;
    const std::string family_, theme_;  // "M010::"
    Choreography dance_;
    std::set<std::string> placed_;      // hit ids
    std::map<std::string, std::vector<std::string>> sent_;          // those that a clip of that name strikes
    // The sequences found by headings, in order of frames, and the labels that lie inside them.
    std::vector<Sequence> sequences_, inner_;
    std::ostringstream out_;
};
}

std::string draftContent(const std::string& root, const std::string& fighter)
{
    const Scripts scripts(root + "/movies/" + fighter);
    const Fighter& who = Cast::of(root).fighter(fighter);
    const Template usual(root);
    std::string text;
    // Forms are counted up from 1, and the first missing number ends the search.
    for (int form = 1; const ClipScripts* own = scripts.find(fighter + "::Form" + std::to_string(form)); ++form) {
        // A form beyond the fighter's last look uses that last one: with two looks, form 3 takes
        // the second.
        const Look& look = who.forms[std::min<size_t>(form, who.forms.size()) - 1];
        const unsigned taste = unsigned(std::hash<std::string>()(fighter) + form);
        // A fresh Drafter for each form, since sequences, placed hits and text pile up in its
        // members.
        text += Drafter(who, look, Moves::of(root), usual, scripts, *own, taste).write() + "\n";
    }
    if (text.empty()) throw std::runtime_error("movies/" + fighter + " has no class registered as \"" + fighter + "::Form1\"");
    return text;
}
