/*
 * Reads a fighter's text file into a Content, line by line, and stops at the first mistake with an
 * exception that names file and line. A form or clip line opens a timeline, and the entry lines
 * after it go there until the next one opens. Closing a timeline fills in the last frames that
 * were left out and checks the order, which needs the following entry and so cannot happen while a
 * line is read.
 */
#include "studio/fighter/Content.h"
#include <algorithm>
#include <charconv>
#include <sstream>
#include <stdexcept>

namespace {
std::vector<std::string> wordsOf(const std::string& line)
{
    std::istringstream stream(line);
    std::vector<std::string> words;
    // A "#" starts a comment only at the beginning of a word; inside a word it is kept.
    for (std::string word; stream >> word && word[0] != '#';) words.push_back(word);
    return words;
}

/// "367" or "367-380"
struct Frames {
    int first = 0, last = 0;
};
// A left out last frame stays 0, which is why 0 itself is refused as a frame. "380-367" passes
// here and is refused when the timeline is closed.
std::optional<Frames> framesOf(std::string_view word)
{
    const auto number = [](std::string_view text, int& value) {
        // The whole text must be digits of a number. One too large for an int leaves the value at
        // 0 and so fails as well.
        return std::from_chars(text.data(), text.data() + text.size(), value).ptr == text.data() + text.size() && value > 0;
    };
    Frames frames;
    const size_t dash = word.find('-');
    if (!number(word.substr(0, dash), frames.first)) return {};
    if (dash != word.npos && !number(word.substr(dash + 1), frames.last)) return {};
    return frames;
}

class Reader {
public:
    explicit Reader(Content& content) : content_(content) {}

    void read(const std::string& text)
    {
        std::istringstream lines(text);
        for (std::string line; std::getline(lines, line);) {
            // Empty lines count too, so that messages give the line as an editor shows it.
            ++line_;
            if (const std::vector<std::string> words = wordsOf(line); !words.empty()) readLine(words);
        }
        // No further form or clip line comes to close the last timeline.
        endTimeline();
        if (content_.forms.empty()) content_.fail(line_, "has no form");
    }

private:
    void readLine(const std::vector<std::string>& words)
    {
        const std::string& key = words[0];
        const auto need = [&](size_t count, const char* usage) {
            if (words.size() != count) content_.fail(line_, std::string("write: ") + usage);
        };
        if (key == "look") {
            need(2, "look M009");
            content_.look = words[1];
        } else if (key == "voice") {
            need(2, "voice NAME");
            content_.voice = words[1];
        } else if (key == "form") {
            need(1, "form");
            // Must come before the new form is added: timeline_ points into the forms, and a
            // growing vector may move them.
            endTimeline();
            content_.forms.emplace_back();
            timeline_ = &content_.forms.back().clip;
            timeline_->line = line_, timeline_->name = "mc";
        } else if (key == "shot") {
            need(3, "shot CHILD DRAWING");
            form().shots.push_back({line_, words[1], readDrawing(words[2])});
        } else if (key == "clip") {
            readClip(words);
        } else {
            // Whatever is no keyword is an entry, so an entry's label cannot be one of the words
            // above.
            readEntry(words);
        }
    }

    Content::Form& form()
    {
        if (content_.forms.empty()) content_.fail(line_, "stands before the first form");
        return content_.forms.back();
    }

    void readClip(const std::vector<std::string>& words)        // clip fensheng@495 60
    {
        // Closes the old timeline while its pointer still holds, as adding a clip may move the
        // others.
        endTimeline();
        Timeline clip{.line = line_};
        const size_t at = words.size() > 1 ? words[1].find('@') : 0;
        const auto added =
            at == words.size() || at == std::string::npos ? Frames{} : framesOf(words.size() > 1 ? words[1].substr(at + 1) : "");
        const auto frames = words.size() > 2 ? framesOf(words[2]) : Frames{};
        if (words.size() < 2 || words.size() > 3 || !added || !frames)
            content_.fail(line_, "write: clip NAME FRAMES, or clip NAME@FRAME FRAMES");
        clip.name = words[1].substr(0, at), clip.addedAt = added->first, clip.frames = frames->first;
        form().clips.push_back(clip);
        // Points at the stored copy, not at the local clip, so that the entries to come end up in
        // the form.
        timeline_ = &form().clips.back();
    }

    void readEntry(const std::vector<std::string>& words)
    {
        if (!timeline_) content_.fail(line_, "stands before the first form");
        size_t next = 0;
        Entry entry{.line = line_};
        // The first word is a label if it is no frame range, or if a range follows it: in "100
        // 367-380" the label is "100", while "367 jab" has none.
        if (!framesOf(words[0]) || (words.size() > 1 && framesOf(words[1]))) entry.label = words[next++];
        const auto frames = next < words.size() ? framesOf(words[next++]) : std::nullopt;
        if (!frames) content_.fail(line_, "\"" + entry.label + "\" needs its frames, such as 367-380");
        entry.first = frames->first, entry.last = frames->last;
        // A word without "@" or "=" is the move. A "-" holds its place when there is no move but
        // the first blow is a bare ID, which would otherwise be taken for one.
        if (next < words.size() && words[next] != "-" && words[next].find_first_of("@=") == std::string::npos)
            entry.move = words[next++];
        else if (next < words.size() && words[next] == "-") ++next;
        for (; next < words.size(); ++next) entry.blows.push_back(readBlow(words[next]));
        timeline_->entries.push_back(std::move(entry));
    }

    Blow readBlow(const std::string& word)                      // bs@900-940=pillar:30+60
    {
        Blow blow;
        // "@" is sought only before the "=", so one inside the drawing does not count. In the
        // example above, "@" is at 2 and "=" at 10, which gives the ID "bs" and the 7 characters
        // "900-940".
        const size_t drawing = word.find('='), at = word.substr(0, drawing).find('@');
        blow.id = word.substr(0, std::min(at, drawing));
        if (at != word.npos) {
            const auto frames = framesOf(word.substr(at + 1, drawing == word.npos ? drawing : drawing - at - 1));
            if (!frames) content_.fail(line_, "\"" + word + "\": write ID@FIRST-LAST");
            // A single frame is its own end: "bs@900" lasts from 900 to 900.
            blow.first = frames->first, blow.last = frames->last ? frames->last : frames->first;
        }
        if (drawing != word.npos) blow.drawing = readDrawing(word.substr(drawing + 1));
        // Without an ID, both the frames and the drawing are needed.
        if (blow.id.empty() && (!blow.first || blow.drawing.empty()))
            content_.fail(line_, "\"" + word + "\": what is only seen is written @FIRST-LAST=DRAWING");
        return blow;
    }

    Drawing readDrawing(const std::string& word)
    {
        try {
            return Drawing::read(word);
        } catch (const std::runtime_error& error) {
            // Drawing knows nothing of the file, so its message is thrown again with file and line
            // in front.
            content_.fail(line_, error.what());
        }
    }

    /// Works out the last frames that are left out, and refuses what overlaps.
    void endTimeline()
    {
        // Nothing is open before the first form.
        if (!timeline_) return;
        auto& entries = timeline_->entries;
        if (entries.empty() && timeline_->name == "mc") content_.fail(timeline_->line, "a form without sequences");
        for (size_t i = 0; i < entries.size(); ++i) {
            Entry& entry = entries[i];
            // The last entry has no follower and runs to the end of the timeline: in a clip of 60
            // frames, one that begins on 40 ends on 60.
            const int next = i + 1 < entries.size() ? entries[i + 1].first : timeline_->frames + 1;
            // An entry on 367 followed by one on 381 ends on 380. If the next begins on the same
            // frame or earlier, the entry keeps its one frame and the overlap check below refuses
            // the pair, so entries must stand in rising order.
            if (entry.last == 0) entry.last = std::max(entry.first, next - 1);
            if (entry.last < entry.first) content_.fail(entry.line, "ends before it begins");
            if (i + 1 < entries.size() && next <= entry.last)
                content_.fail(entries[i + 1].line,
                    "begins on frame " + std::to_string(next) + ", before line " + std::to_string(entry.line) + " has ended");
            // Has to wait until the entry's last frame is known. With an entry of 367-380, a blow
            // of 375-385 is refused.
            for (const Blow& blow : entry.blows)
                if (blow.first && (blow.last < blow.first || blow.first < entry.first || blow.last > entry.last))
                    content_.fail(entry.line, "\"" + blow.id + "\" stands outside the frames of its line");
        }
        // As the entries are in order, the last one ends latest; a timeline given too few frames
        // grows to hold it.
        if (!entries.empty()) timeline_->frames = std::max(timeline_->frames, entries.back().last);
        // Makes a second call harmless and drops the pointer before the vectors can move.
        timeline_ = nullptr;
    }

    Content& content_;
    Timeline* timeline_ = nullptr;
    int line_ = 0;
};
}

// `file` is set before the Reader runs, because fail() puts it in front of its messages.
Content::Content(std::string path, const std::string& text) : file(std::move(path)) { Reader(*this).read(text); }

void Content::fail(int line, const std::string& reason) const
{
    throw std::runtime_error(file + ":" + std::to_string(line) + ": " + reason);
}
