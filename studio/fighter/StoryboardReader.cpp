/*
 * Parses the text of a fighter line by line into a Storyboard. A line that begins in the first
 * column opens something, such as a form, a clip, a table or a label with its frames; an indented
 * line adds to what is open. Between lines the reader remembers the timeline being filled, the
 * table, and the frames that the last cues belong to. A form made with `like=` starts as a copy,
 * and what is written below it replaces or extends that copy. Each form or clip closes the
 * timeline before it, and the end of the text closes the last.
 */
#include "fighter/cues/CueLine.h"
#include "platform/movie/Scripts.h"
#include "studio/draw/Look.h"
#include "studio/fighter/Storyboard.h"
#include <algorithm>
#include <charconv>
#include <set>
#include <span>
#include <sstream>
#include <stdexcept>
#include <utility>

namespace {
using Words = std::span<const std::string>;

/// `#` begins a comment only between spaces: colours begin with it too.
std::string withoutComment(const std::string& line)
{
    const auto blank = [&](size_t at) { return at >= line.size() || line[at] == ' ' || line[at] == '\t'; };
    // For the first character `at - 1` wraps to a huge number, which counts as blank, so a `#` in
    // the first column begins a comment as well. A colour like #c8d0d8 stays whole.
    for (size_t at = 0; (at = line.find('#', at)) != line.npos; ++at)
        if (blank(at - 1) && blank(at + 1)) return line.substr(0, at);
    return line;
}

std::string joined(Words words)
{
    std::string text;
    for (const std::string& word : words) text += (text.empty() || word == ";" || word == ":" ? "" : " ") + word;
    return text;
}

/// 0 for what is none.
int frameOf(std::string_view word)
{
    int frame = 0;
    // The whole word must be a number: "12a", "-5", an empty word and a number too big for int all
    // give 0. So 0 can mean "no frame" everywhere below, as frames count from 1.
    return std::from_chars(word.data(), word.data() + word.size(), frame).ptr == word.data() + word.size() ? std::max(frame, 0)
                                                                                                           : 0;
}

/// "367-380"
struct Range {
    int first, last;
};
std::optional<Range> rangeOf(std::string_view word)
{
    const size_t dash = word.find('-');
    if (dash == word.npos) return {};
    const Range range{frameOf(word.substr(0, dash)), frameOf(word.substr(dash + 1))};
    // "0-5" and "a-b" are no ranges but no errors either, so that callers can try the word as
    // something else; only a reversed range like 380-367 throws.
    if (!range.first || !range.last) return {};
    if (range.last < range.first) throw std::runtime_error(std::string(word) + " ends before it begins");
    return range;
}

// `timeline_` points into vectors of the board, and a new form or clip may move what they hold. So
// endTimeline must drop the pointer before either vector grows, and begin sets it again
// afterwards.
class Reader {
public:
    Reader(const std::string& root, Storyboard& board) : root_(root), board_(board), at_{Storyboard::fileOf(board.fighter)} {}

    void read(const std::string& text)
    {
        std::istringstream lines(text);
        for (std::string line; std::getline(lines, line);) {
            ++at_.line;
            // Looks at the raw line, since withoutComment would cut this mark away.
            neverShown_ |= line.starts_with(neverShown);
            at_.blame([&] {
                const std::vector<std::string> words = wordsOf(withoutComment(line));
                if (words.empty()) return;
                if (line[0] == ' ' || line[0] == '\t') readIndented(words);
                else readHead(words);
            });
        }
        endTimeline();
        if (board_.forms.empty()) at_.fail("has no form");
    }

private:
    void readHead(Words words)
    {
        const std::string& key = words[0];
        const Words rest = words.subspan(1);
        const auto need = [&](size_t count, const char* usage) {
            if (rest.size() != count) at_.fail(std::string("write: ") + usage);
        };
        // Any line in the first column ends the table and forgets the frames, so cues can't slip
        // onto a frame from above it.
        table_ = Table::None, frames_.clear();
        // stats, sounds, hits and faces replace what a copied form brought; shot and child add to
        // it. `sounds -` assigns zero rows and so leaves none. `assist` sets its script after
        // readForm, which would otherwise put its own over it. Any other word is a label: alone it
        // waits as a heading for its first cues, with words behind it it becomes an entry.
        if (key == "look") need(1, "look M009"), board_.look = Cast::of(root_).fighter(rest[0]).id;
        else if (key == "voice") need(1, "voice NAME"), board_.voice = rest[0], board_.voiceSource = at_;
        else if (key == "form") readForm(rest);
        else if (key == "assist") readForm(rest), form().clip.script = key;
        else if (key == "stats") form().stats = {{at_, joined(words)}};
        else if (key == "sounds") form().sounds.assign(joined(rest) != "-", {at_, joined(words)});
        else if (key == "hits") form().hits.clear(), columns_.assign(rest.begin(), rest.end()), table_ = Table::Hits;
        else if (key == "faces") form().faces.clear(), readFaces(rest), table_ = Table::Faces;
        else if (key == "shot")
            need(2, "shot CHILD DRAWING"), form().shots.push_back({at_, unquoted(rest[0]), Drawing::read(rest[1])});
        else if (key == "child") readChild(rest);
        else if (key == "clip") readClip(rest);
        else if (key == "mode") readMode(rest);
        else if (rest.empty()) timeline().headings.push_back({at_, unquoted(key)});
        else readEntry(unquoted(key), rest);
    }

    void readIndented(Words words)
    {
        // Ranges and frames are tried before the tables, so either ends a table, and the id of a
        // hit can't be a bare number.
        if (rangeOf(words[0])) return table_ = Table::None, readEntry("", words);
        if (frameOf(words[0])) return table_ = Table::None, readFrames(words);
        if (table_ == Table::Hits) return readHit(words);
        if (table_ == Table::Faces) return readFaces(words);
        if (frames_.empty()) at_.fail("\"" + words[0] + "\" needs a frame before it");
        for (const int frame : frames_) timeline().cues[frame].push_back({at_, joined(words), neverShown_});
    }

    // ---- forms and clips

    Storyboard::Form& form()
    {
        if (board_.forms.empty()) at_.fail("stands before the first form");
        return board_.forms.back();
    }
    // form() is called only for its error: from the first form on, a timeline is open whenever a
    // line asks for it.
    Timeline& timeline() { return form(), *timeline_; }

    void readForm(Words words)                          // form like=M005/2
    {
        // Closed first, so that a model from this same fighter is copied with its ranges merged.
        endTimeline();
        const bool unreached = !words.empty() && meantBy(words.back()) == Meant::Unreached;
        words = words.first(words.size() - unreached);
        if (words.size() > 1 || (words.size() == 1 && !words[0].starts_with("like=")))
            at_.fail("write: form, or form like=M005/2");
        board_.forms.push_back(
            words.empty() ? Storyboard::Form{.clip = {.name = "mc", .script = "form"}} : model(words[0].substr(5)));
        form().unreached = unreached;
        begin(form().clip, {"Form" + std::to_string(board_.forms.size())});
    }

    Storyboard::Form model(const std::string& name) const
    {
        const size_t slash = name.find('/');
        const std::string fighter = name.substr(0, slash);
        const size_t number = slash == name.npos ? 0 : frameOf(name.substr(slash + 1));
        // Reading another file may lead to further ones; since their ids can only go down, that
        // ends. The same id means this board as read so far, so only forms above can be taken
        // over.
        if (fighter > board_.fighter) at_.fail("a form can only be like one of a fighter before it");
        const Storyboard other = fighter == board_.fighter ? board_ : Storyboard(root_, fighter);
        if (number < 1 || number > other.forms.size()) at_.fail("there is no form " + name);
        Storyboard::Form form = other.forms[number - 1];
        // For form 3 this looks at form 2 and then at 1. Names already there are passed over, so
        // the nearest form wins.
        for (size_t before = number - 1; before-- > 0;)             // what it sends off may stand under a form before it
            for (const Timeline& clip : other.forms[before].clips)
                if (std::ranges::count(form.clips, clip.name, &Timeline::name) == 0 && sends(form.clip, clip.name))
                    form.clips.push_back(clip);
        form.model = name;
        return form;
    }

    static bool sends(const Timeline& form, const std::string& child)
    {
        return std::ranges::any_of(form.cues, [&](const auto& frame) {
            return std::ranges::any_of(
                frame.second, [&](const CueRow& row) { return std::ranges::count(wordsOf(row.text), child); });
        });
    }

    void readMode(Words words)                          // mode 招3 招2
    {
        if (words.empty()) at_.fail("write: mode LABEL ...");
        if (words[0] == "-") return form().modes.clear();
        std::ranges::transform(words, std::back_inserter(form().modes.emplace_back()), unquoted);
    }

    void readChild(Words words)                         // child air 1132-1176 ring:20^25
    {
        // Without a range the child lasts from frame 1 to the end, which `last` 0 stands for. A
        // wrong count of words also gets this range, hence the separate test of the count.
        const auto range = words.size() == 3 ? rangeOf(words[1]) : Range{1, 0};
        if (words.size() < 2 || words.size() > 3 || !range)
            at_.fail("write: child NAME DRAWING, or child NAME FIRST-LAST DRAWING");
        form().children.push_back({unquoted(words[0]), range->first, range->last, Drawing::read(words.back())});
    }

    void readClip(Words words)                          // clip fensheng@495
    {
        endTimeline();
        const size_t at = words.empty() ? 0 : words[0].find('@');
        const int addedAt = words.empty() || at == std::string::npos ? 0 : frameOf(words[0].substr(at + 1));
        const auto ready = words.size() == 2 ? rangeOf(words[1]) : std::nullopt;
        if ((words.size() != 1 && !ready) || (at != std::string::npos && !addedAt))
            at_.fail("write: clip NAME, clip NAME@FRAME, or clip NAME FIRST-LAST");
        const std::string name = unquoted(words[0].substr(0, at));
        std::vector<Timeline>& clips = form().clips;
        // A clip that a copied form brought is opened again under the same name and frame, so its
        // cues stay until they are overwritten.
        auto clip =
            std::ranges::find_if(clips, [&](const Timeline& known) { return known.name == name && known.addedAt == addedAt; });
        if (clip == clips.end()) clip = clips.insert(clip, {.name = name, .script = "attacker", .addedAt = addedAt});
        if (ready) clip->readyFrom = ready->first, clip->readyTo = ready->last;
        begin(*clip, {name, name + std::to_string(addedAt)});
    }

    /// `classes`: what a class of its own would be called.
    void begin(Timeline& timeline, std::initializer_list<std::string> classes)
    {
        timeline_ = &timeline;
        timeline.source = at_;
        // The last known name wins: for fensheng@495 of M009, M009::fensheng495 goes before
        // M009::fensheng. If neither is known, the script stays as it was.
        for (const std::string& name : classes)
            if (ScriptClass::named(board_.fighter + "::" + name)) timeline.script = board_.fighter + "::" + name;
        // Set aside, so that new ranges are checked only against each other; endTimeline puts back
        // what still fits.
        takenOver_ = std::exchange(timeline.entries, {});
        written_.clear();
        neverShown_ = false;
    }

    /// Ranges that were taken over stay where no new one is written.
    void endTimeline()
    {
        if (!timeline_) return;
        std::vector<Entry>& entries = timeline_->entries;
        // An old range 100-120 falls to a new 110-130, because they overlap; one whose label is
        // written anew falls wherever it stood.
        std::erase_if(takenOver_, [&](const Entry& old) {
            return std::ranges::any_of(entries, [&](const Entry& entry) {
                return (entry.first <= old.last && old.first <= entry.last) || (!old.label.empty() && old.label == entry.label);
            });
        });
        entries.insert(entries.end(), takenOver_.begin(), takenOver_.end());
        std::ranges::sort(entries, {}, &Entry::first);
        // Ranges don't overlap, so the one that begins last also ends last.
        timeline_->frames = entries.empty() ? 0 : entries.back().last;
        timeline_ = nullptr;
    }

    // ---- tables

    void readHit(Words words)
    {
        std::string cue = "hit id=" + words[0];
        size_t column = 0;
        // With columns a and b, "k1 10 c=3 5" becomes "hit id=k1 a=10 c=3 b=5": a word with its
        // own name uses up no column. Fewer numbers than columns are accepted.
        for (const std::string& word : words.subspan(1)) {
            const bool named = word.find('=') != word.npos;
            if (!named && column == columns_.size()) at_.fail("has more numbers than the table has columns");
            cue += " " + (named ? word : columns_[column++] + "=" + word);
        }
        form().hits.push_back({at_, cue});
    }

    void readFaces(Words words)
    {
        for (const std::string& word : words) {
            const size_t sign = word.rfind('=');
            if (sign == word.npos) at_.fail("write: faces ID=PICTURE ...");
            form().faces.push_back({unquoted(word.substr(0, sign)), word.substr(sign + 1)});
        }
    }

    // ---- what happens, and what is seen

    void readFrames(Words words)
    {
        frames_.clear();
        for (; !words.empty() && frameOf(words[0]); words = words.subspan(1)) frames_.push_back(frameOf(words[0]));
        if (words.empty()) at_.fail("a frame needs cues, or \"-\"; one that is only seen is written as 576-576");
        for (Heading& heading : timeline().headings)
            if (!heading.frame) heading.frame = frames_[0];
        for (const int frame : frames_) {
            // The assignment below replaces the cues of a copied form as a whole. A second line
            // for the same frame would drop the first in the same way, so it fails.
            if (!written_.insert(frame).second) at_.fail("frame " + std::to_string(frame) + " has its cues above");
            timeline().cues[frame] = {{at_, joined(words), neverShown_}};
        }
    }

    void readEntry(const std::string& label, Words words)
    {
        const auto range = rangeOf(words[0]);
        if (!range) at_.fail("\"" + label + "\" needs its frames, such as 367-380");
        Entry entry{at_, label, range->first, range->last};
        std::vector<Entry>& entries = timeline().entries;
        if (!entries.empty() && entry.first <= entries.back().last)
            at_.fail("begins on frame " + std::to_string(entry.first) + ", before line " +
                std::to_string(entries.back().source.line) + " has ended");
        if (!label.empty() && std::ranges::count(entries, label, &Entry::label))
            at_.fail("\"" + label + "\" stands above already");
        neverShown_ = false;

        for (words = words.subspan(1); !words.empty() && meantBy(words.back()); words = words.first(words.size() - 1)) {
            if (label.empty()) at_.fail(words.back() + " belongs on the line of a label");
            entry.meant.insert(*meantBy(words.back()));
        }
        // The first word without `@` or `=` is the movement, so a bare blow needs one before it:
        // in "砍1 367-380 - k1" the dash holds that place and the movement above goes on.
        if (!words.empty() && words[0].find_first_of("@=") == std::string::npos) {
            if (words[0] != "-") entry.move = words[0];
            words = words.subspan(1);
        }
        for (const std::string& word : words) {
            const Blow& blow = entry.blows.emplace_back(readBlow(word));
            const bool outlasts = blow.last > entry.last && !blow.id.empty();       // what is only seen may
            if (blow.first && (blow.first < entry.first || outlasts))
                at_.fail("\"" + blow.id + "\" stands outside the frames of its line");
        }
        entries.push_back(std::move(entry));
    }

    std::optional<Meant> meantBy(const std::string& word) const
    {
        if (!word.starts_with('(')) return {};
        for (const auto& [meant, known] : meantWords)
            if (word == known) return meant;
        std::string words;
        for (const auto& [meant, known] : meantWords) words += " " + std::string(known);
        at_.fail(word + ": write" + words);
    }

    Blow readBlow(const std::string& word) const        // bs@900-940=pillar:30+60
    {
        Blow blow;
        // `@` is sought only before the `=`, so one inside the drawing is left to Drawing::read.
        const size_t drawing = word.find('='), at = word.substr(0, drawing).find('@');
        blow.id = word.substr(0, std::min(at, drawing));
        if (at != word.npos) {
            const std::string frames = word.substr(at + 1, drawing == word.npos ? drawing : drawing - at - 1);
            // A single frame is a range of one: 371 becomes 371-371. What can't be read gives 0
            // and fails.
            const Range range = rangeOf(frames).value_or(Range{frameOf(frames), frameOf(frames)});
            if (!range.first) at_.fail("\"" + word + "\": write ID@FIRST-LAST");
            blow.first = range.first, blow.last = range.last;
        }
        if (drawing != word.npos) blow.drawing = Drawing::read(word.substr(drawing + 1));
        if (blow.id.empty() && (!blow.first || blow.drawing.empty()))
            at_.fail("\"" + word + "\": what is only seen is written @FIRST-LAST=DRAWING");
        return blow;
    }

    const std::string& root_;
    Storyboard& board_;
    Source at_;
    Timeline* timeline_ = nullptr;
    std::vector<Entry> takenOver_;
    std::set<int> written_;             // frames of this timeline that have cues in this file
    std::vector<int> frames_;           // that a line without a number goes on with
    bool neverShown_ = false;
    enum class Table { None, Hits, Faces } table_ = Table::None;
    std::vector<std::string> columns_;
};
}

// The fighter has his own look until a `look` line names another. His id must be set before the
// Reader is built, which takes the path of the file from it.
Storyboard::Storyboard(const std::string& root, const std::string& id, const std::string& text) : fighter(id), look(id)
{
    Reader(root, *this).read(text);
}
