/*
 * Collects the mistakes in a storyboard's cues and throws them together as one text. Stock reads
 * once what the project offers, such as sounds and cries; a FormCheck for each form then compares
 * the form's tables, its clip and the clips it sends with that stock and with the form's labels,
 * blows and faces. The checks add to one shared list through note, so that a single run can tell
 * many mistakes.
 */
#include "studio/fighter/ScriptCheck.h"
#include "fighter/cues/Records.h"
#include "fighter/models/HitType.h"
#include "platform/core/Nearest.h"
#include "platform/files/Files.h"
#include "studio/fighter/Scripts.h"
#include "studio/fighter/Template.h"
#include "studio/sound/Sounds.h"
#include <algorithm>
#include <set>
#include <sstream>

namespace {
using Names = std::vector<std::string>;

Names labelsOf(const Timeline& timeline)
{
    Names labels;
    for (const Entry& entry : timeline.entries) labels.push_back(entry.label);
    return labels;
}

/// What the project has that a fighter's file can name.
struct Stock {
    Stock(const std::string& root, const Storyboard& board)
        : usual(board.isAssist() ? Template() : Template(root)), sounds(describedSounds(root))
    {
        // Each word of a line is one cry; lines that start with # are left out.
        std::istringstream lines(readTextFile(root + "/content/cries.txt"));
        for (std::string line; std::getline(lines, line);)
            if (!line.starts_with('#')) std::ranges::copy(wordsOf(line), std::back_inserter(cries));
    }
    Template usual;
    Names sounds, cries;
};

// Does its work in the constructor, in an order that matters: the blows and the template's labels
// join the known names before any cue is checked against them. It keeps references to the board,
// the stock and the list, so it must not outlive them.
class FormCheck {
public:
    FormCheck(const Storyboard& board, size_t form, const Stock& stock, Names& mistakes)
        : board_(board), form_(form), stock_(stock), scripts_(board, form), labels_(labelsOf(board.forms[form].clip)),
          mistakes_(mistakes)
    {
        for (const HitRecord& hit : scripts_.hits) hits_.push_back(hit.id);
        const Timeline& clip = board.forms[form].clip;
        for (const Template::Sequence& sequence : stock.usual.sequences) {
            // A sequence with no frames in the template has to be placed by the form itself. While
            // the clip still has headings without frames, check tells that instead, since labels
            // may be lacking just for that reason.
            if (sequence.frames == 0 && clip.headings.empty()) checkPlaced(clip, sequence);
            labels_.push_back(sequence.label);
        }
        checkTables();
        check(clip, scripts_);
        for (const Timeline& sent : board.forms[form].clips) check(sent, ClipScripts(sent));
    }

private:
    void checkPlaced(const Timeline& clip, const Template::Sequence& sequence)
    {
        const auto entry = std::ranges::find(clip.entries, sequence.label, &Entry::label);
        if (entry == clip.entries.end())
            return note(clip.source, "the form lacks \"" + sequence.label + "\", which its cues have to end");
        // Unlabelled entries go on with the sequence, so next[-1] is its last range, even where
        // next is the end of the list: with 10-20 and then an unlabelled 21-30, cues from 10 to 30
        // count.
        const auto next = std::find_if(entry + 1, clip.entries.end(), [](const Entry& other) { return !other.label.empty(); });
        const auto isNeeded = [&](const ScriptCall& call) {
            return entry->first <= call.frame && call.frame <= next[-1].last && std::ranges::count(sequence.needs, call.name);
        };
        // One of the needed cues is enough; the message names the first.
        if (!sequence.needs.empty() && std::ranges::none_of(scripts_.calls, isNeeded))
            note(entry->source, "\"" + sequence.label + "\" lacks the cue \"" + sequence.needs[0] + "\"");
    }

    void checkTables()
    {
        std::set<std::string> ids;
        for (const CueRow& row : board_.forms[form_].hits) {
            const auto hit = recordOf<HitRecord>(row);
            if (!ids.insert(hit.id).second) note(row.source, "\"" + hit.id + "\" stands above already");
            if (hit.hitType < HitType::NONE || hit.hitType > HitType::CATCH)
                note(row.source, "there is no hitType " + std::to_string(hit.hitType) + ": see src/fighter/models/HitType.h");
            if (hit.hurtType != 0 && hit.hurtType != 1) note(row.source, "hurtType is 0 (in place) or 1 (knocked flying)");
        }
        for (const CueRow& row : board_.forms[form_].sounds) {
            const auto sounds = recordOf<FormScript::Sounds>(row);
            for (const Names* names : {&sounds.hurt, &sounds.fly, &sounds.die})
                for (const std::string& name : *names)
                    if (std::ranges::count(stock_.cries, name) == 0)
                        note(row.source, "content/cries.txt has no \"" + name + "\"" + didYouMean(name, stock_.cries));
        }
        Names fired;
        for (const ScriptCall& call : scripts_.calls)
            if (const std::string name = call.named(Named::Bullet); !name.empty()) fired.push_back(name);
        for (const Storyboard::Shot& shot : board_.forms[form_].shots)
            if (std::ranges::count(fired, shot.child) == 0)
                note(shot.source, "no cue fires \"" + shot.child + "\"" + didYouMean(shot.child, fired));
        if (!board_.voice.empty() && std::ranges::count(stock_.sounds, "voice_" + board_.voice + "_hurt") == 0)
            note(board_.voiceSource, "content/sounds/voices.txt has no voice \"" + board_.voice + "\"");
    }

    void check(const Timeline& timeline, const ClipScripts& scripts)
    {
        // Without its frames the timeline is incomplete, so just the first heading is told and the
        // cues are left unchecked.
        if (!timeline.headings.empty()) {
            const Heading& heading = timeline.headings.front();
            return note(heading.source, "\"" + heading.label + "\" needs its frames, such as 367-380; `studio draft` finds them");
        }
        // The first row stands for its frame, so a frame with many rows is told once. This relies
        // on no frame having an empty list.
        for (const auto& [frame, rows] : timeline.cues) checkShown(timeline, frame, rows.front());
        // In the form's own clip the template's labels count too; a sent clip starts from its own.
        const Names own = timeline.name == "mc" ? labels_ : labelsOf(timeline);
        for (const ScriptCall& call : scripts.calls)
            for (const auto& [what, name] : call.mentions) {
                const auto need = [&, &name = name](const Names& known, const char* kind) {
                    if (std::ranges::count(known, name) == 0)
                        note(call.source, call.name + " names \"" + name + "\", which is no " + kind + didYouMean(name, known));
                };
                // an attacker's cues also drive the fighter who sent it
                const bool ofItsOwn = call.name.starts_with("attacker.") || call.name.starts_with("clip.");
                const bool frameNumber = name.find_first_not_of("0123456789") == name.npos;
                // Cues on attacker. or clip. need a label of the timeline itself. Others may name
                // one there or in the form, and a name of digits alone, such as 42, is a frame and
                // passes.
                if (what == Named::Label && !frameNumber && (ofItsOwn || std::ranges::count(own, name) == 0))
                    need(ofItsOwn ? own : labels_, "label here");
                // A bullet may name a blow with atm in it, which hit resolves to the plain one, so
                // only a name that it can't find is told.
                if (what == Named::Hit || (what == Named::Bullet && !scripts_.hit(name))) need(hits_, "blow of this form");
                if (what == Named::Face) need(scripts_.faces, "face of this form");
                if (what == Named::Sound) need(stock_.sounds, "sound");
                if (what == Named::Attacker && !board_.sent(form_, name, call.frame))
                    note(call.source, call.name + " names \"" + name + "\", which is no clip: write \"clip " + name + "\"");
            }
    }

    void checkShown(const Timeline& timeline, int frame, const CueRow& row)
    {
        const std::string which = "frame " + std::to_string(frame) + " of form " + std::to_string(form_ + 1);
        // Rows from another file, or from above the timeline's own line, come from elsewhere, so a
        // range that covers their frame isn't held against them.
        const bool takenOver = row.source.file != timeline.source.file || row.source.line < timeline.source.line;
        if (!timeline.shows(frame) && !row.neverShown && row.text != "-")
            note(row.source, "no range covers " + which + "; cues that nothing leads to stand under \"" + neverShown + "\"");
        if (timeline.shows(frame) && row.neverShown && !takenOver)
            note(row.source, which + " stands under \"" + neverShown + "\", but a range covers it");
    }

    void note(const Source& source, const std::string& reason)
    {
        const std::string line = source.file + ":" + std::to_string(source.line) + ": " + reason;
        // The same mistake can be met more than once, as when one row names an unknown label
        // twice.
        if (std::ranges::count(mistakes_, line) == 0) mistakes_.push_back(line);
    }

    const Storyboard& board_;
    const size_t form_;
    const Stock& stock_;
    const FormScripts scripts_;
    Names labels_, hits_;
    Names& mistakes_;
};
}

void checkScripts(const std::string& root, const Storyboard& board)
{
    const Stock stock(root, board);
    Names mistakes;
    for (size_t form = 0; form < board.forms.size(); ++form) FormCheck(board, form, stock, mistakes);
    std::string text;
    for (const std::string& mistake : mistakes) text += (text.empty() ? "" : "\n") + mistake;
    if (!text.empty()) throw Mistake(text);
}
