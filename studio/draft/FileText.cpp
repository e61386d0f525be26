/*
 * Edits a fighter's file line by line instead of writing it anew. The constructor cuts the text
 * into blocks: one for what stands before the first form, one for each form and one for each clip.
 * The adding methods find their block by form and title, with a small parser that tells tables,
 * labels, ranges and single frames apart, and text() joins the blocks again.
 */
#include "studio/draft/FileText.h"
#include "studio/fighter/Scripts.h"
#include <algorithm>
#include <sstream>

namespace {
/// What one line is.
struct Line {
    explicit Line(const std::string& text)
    {
        std::vector<std::string> words = wordsOf(text.substr(0, text.starts_with('#') ? 0 : text.find(" # ")));
        if (words.empty()) return;
        static const std::string keys[]{
            "form", "clip", "look", "voice", "stats", "faces", "sounds", "hits", "shot", "child", "mode"};
        const bool indented = text[0] == ' ' || text[0] == '\t';
        if (!indented && std::ranges::count(keys, words[0])) {
            key = words[0];
            return;
        }
        if (!indented) label = unquoted(words[0]), words.erase(words.begin());
        if (words.empty() || !std::isdigit(static_cast<unsigned char>(words[0][0]))) return;
        frame = std::atoi(words[0].c_str());
        // Of 12-20 the frame is 12 and the last 20; a lone 12 leaves last at 0, which is how a
        // single frame differs from a range.
        if (const size_t dash = words[0].find('-'); dash != std::string::npos) last = std::atoi(words[0].c_str() + dash + 1);
    }
    bool isRange() const { return last > 0; }

    std::string key, label;
    int frame = 0, last = 0;
};

std::string word(const std::string& text)
{
    // Digits, dots and dashes alone are quoted too, or a label such as 12 would be read back as a
    // frame.
    const bool plain = text.find_first_of(" #;:=,") == text.npos && text.find_first_not_of("0123456789.-") != text.npos;
    return plain || text.empty() ? text : '"' + text + '"';
}

std::string padded(const std::string& text, size_t columns)
{
    size_t width = 0;                   // Chinese letters are three bytes and two columns
    for (const char c : text) width += (c & 0xc0) == 0x80 ? 0 : (c & 0x80) ? 2 : 1;
    // 失败 has six bytes but counts four columns, so six spaces fill it up to ten. A text that is
    // too long still gets one space.
    return text + std::string(width < columns ? columns - width : 1, ' ');
}

std::string lineOf(const Entry& entry)
{
    std::string text = padded(word(entry.label), 10) +
        padded(std::to_string(entry.first) + "-" + std::to_string(entry.last), 11) +
        padded(entry.move.empty() && !entry.blows.empty() ? "-" : entry.move, 15);
    for (const Blow& blow : entry.blows) {
        text += blow.id + "@" + std::to_string(blow.first) + "-" + std::to_string(blow.last);
        text += (blow.drawing.empty() ? "" : "=" + blow.drawing.text()) + " ";
    }
    return text.substr(0, text.find_last_not_of(' ') + 1);
}

std::string titleOf(const Timeline& clip)
{
    return clip.name == "mc" ? "" : word(clip.name) + (clip.addedAt ? "@" + std::to_string(clip.addedAt) : "");
}
}

// Form -1 takes the lines before the first form, so that forms count from 0. A form or clip line
// is the first of its block, and the loops that step back over comments rely on it to stop.
FileText::FileText(const std::string& text) : blocks_{{-1}}
{
    std::istringstream lines(text);
    for (std::string line; std::getline(lines, line);) {
        const std::string key = Line(line).key;
        if (key == "form") blocks_.push_back({blocks_.back().form + 1});
        if (key == "clip") blocks_.push_back({blocks_.back().form, wordsOf(line).at(1)});
        blocks_.back().lines.push_back(line);
    }
}

std::string FileText::text() const
{
    std::string text;
    for (const Block& block : blocks_) {
        // The search skips the final line break and so finds where the last line starts. If that
        // is a comment, it stays next to the block that follows, without a blank line between.
        const size_t lastLine = text.rfind('\n', text.size() - 2) + 1;
        if (!text.empty() && !text.ends_with("\n\n") && text[lastLine] != '#') text += '\n';
        for (const std::string& line : block.lines) text += line + '\n';
    }
    return text.substr(0, text.find_last_not_of('\n') + 1) + '\n';
}

FileText::Block* FileText::find(size_t form, const std::string& clip)
{
    const auto found =
        std::ranges::find_if(blocks_, [&](const Block& block) { return block.form == int(form) && block.clip == clip; });
    return found == blocks_.end() ? nullptr : &*found;
}

void FileText::removeRanges()
{
    for (Block& block : blocks_) {
        // Ranges without a label go entirely; those with one shrink to it, and addRanges() can
        // later put a new range in its place. Lines with a single frame stay.
        std::erase_if(block.lines, [](const std::string& text) { return Line(text).isRange() && Line(text).label.empty(); });
        for (std::string& text : block.lines)
            if (const Line line(text); line.isRange()) text = word(line.label);
    }
}

void FileText::addClips(const Storyboard& board, size_t form)
{
    for (const ScriptCall& call : ClipScripts(board.forms[form].clip).calls) {
        const std::string child = call.named(Named::Attacker);
        if (child.empty()) continue;
        const Timeline* const known = board.sent(form, child, call.frame);
        const std::vector<Timeline>& own = board.forms[form].clips;
        // A clip taken from a form before has its address outside this form's own list, and then
        // no block is added for it.
        const bool ofFormBefore = known && (own.empty() || known < &own.front() || known > &own.back());
        const std::string title = known ? titleOf(*known) : word(child);
        if (ofFormBefore || find(form, title)) continue;
        // This is the first block of the next form or the end, so the new clip stands behind all
        // others of its form.
        const auto next = std::ranges::find(blocks_, int(form) + 1, &Block::form);
        blocks_.insert(next, {int(form), title, {"clip " + title}});
    }
}

/// Before the form's first sequence.
void FileText::addBehindTables(size_t form, const std::string& text)
{
    std::vector<std::string>& lines = find(form, "")->lines;
    // The new line goes above the comments and blank lines that lead to the first sequence.
    auto place =
        std::ranges::find_if(lines, [](const std::string& line) { return Line(line).frame || !Line(line).label.empty(); });
    while (place[-1].empty() || place[-1].starts_with('#')) --place;
    lines.insert(place, text);
}

void FileText::addFaces(const Storyboard& board, size_t form)
{
    FormScripts scripts(board, form);
    for (const Timeline& clip : board.forms[form].clips)
        std::ranges::copy(ClipScripts(clip).calls, std::back_inserter(scripts.calls));
    const std::vector<Storyboard::Face>& faces = board.forms[form].faces;
    std::string missing;
    for (const ScriptCall& call : scripts.calls)
        if (const std::string id = call.named(Named::Face); !id.empty() && std::ranges::count(scripts.faces, id) == 0) {
            // Pictures are taken in turn by the number of faces known so far: with three to choose
            // from and four known, the next gets the second. Noting the id below moves the turn on
            // and keeps a repeated cue from adding it twice.
            missing += " " + word(id) + "=" + (faces.empty() ? "bsface1" : faces[scripts.faces.size() % faces.size()].picture);
            scripts.faces.push_back(id);
        }
    if (missing.empty()) return;
    std::vector<std::string>& lines = find(form, "")->lines;
    const auto table = std::ranges::find_if(lines, [](const std::string& line) { return Line(line).key == "faces"; });
    if (table != lines.end()) return void(lines.insert(table + 1, "       " + missing));
    std::string all = "faces  ";
    for (const Storyboard::Face& face : faces) all += " " + word(face.id) + "=" + face.picture;
    lines.insert(lines.begin() + 1, all + missing);
}

void FileText::addShot(size_t form, const std::string& child, const Drawing& drawing)
{
    const auto chooses = [&](const std::string& line) {
        return Line(line).key == "shot" && unquoted(wordsOf(line).at(1)) == child;
    };
    if (std::ranges::none_of(
            blocks_, [&](const Block& block) { return block.form == int(form) && std::ranges::any_of(block.lines, chooses); }))
        addBehindTables(form, "shot    " + word(child) + " " + drawing.text());
}

void FileText::addRanges(size_t form, const Timeline& timeline, const std::vector<Entry>& ranges)
{
    Block* const block = find(form, titleOf(timeline));
    if (!block) return;
    std::vector<std::string> lines;
    auto next = ranges.begin();
    // Puts in the waiting ranges that begin up to `frame`, which needs them sorted by first frame.
    // With aboveComments they go above trailing comments and blank lines, which so stay with the
    // line they introduce.
    const auto addUpTo = [&](int frame, bool aboveComments) {
        auto place = lines.end();
        while (aboveComments && (place[-1].empty() || place[-1].starts_with('#'))) --place;
        for (; next != ranges.end() && next->first <= frame; ++next) place = lines.insert(place, lineOf(*next)) + 1;
    };
    const auto shown = [&](int frame) {
        const auto holds = [&](const Entry& entry) { return entry.first <= frame && frame <= entry.last; };
        return std::ranges::any_of(ranges, holds) || std::ranges::any_of(timeline.entries, holds);
    };
    bool hidden = false;
    for (const std::string& text : block->lines) {
        const Line line(text);
        if (text == neverShown) continue;
        if (!line.label.empty() && !line.isRange()) {               // its range takes its place
            const auto own = std::find_if(next, ranges.end(), [&](const Entry& entry) { return entry.label == line.label; });
            // If a comment or blank line leads to the label, earlier ranges go above it and the
            // label's own below, so the comment keeps its range. Otherwise a later addUpTo()
            // places the range.
            if (own == ranges.end() || (!lines.back().starts_with('#') && !lines.back().empty())) continue;
            addUpTo(own->first - 1, true);
            addUpTo(own->first, false);
            continue;
        }
        if (line.frame) {
            // Before a range on 20 come those that begin by 19; before a single frame on 20 also
            // those that begin on 20, so a range stands above the cues it covers.
            addUpTo(line.frame - line.isRange(), true);
            // One mark serves a whole run of frames that no range shows. Marks already in the text
            // were skipped above and are set anew.
            if (!shown(line.frame) && !hidden) lines.push_back(neverShown);
            hidden = !shown(line.frame);
        }
        lines.push_back(text);
    }
    addUpTo(std::numeric_limits<int>::max(), true);
    block->lines = std::move(lines);
}
