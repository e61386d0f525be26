/*
 * Reads the sequence template under a root into `sequences`, in file order, and finds them again
 * by label. A line opens a sequence or, when it starts with needs, ends or moves, fills in the one
 * above it, so the order of lines matters. Text after # is cut off, and a line with no words left
 * is skipped.
 */
#include "studio/fighter/Template.h"
#include "fighter/cues/CueTable.h"
#include "fighter/script/FormScript.h"
#include "platform/files/Files.h"
#include "studio/Source.h"
#include "studio/fighter/Moves.h"
#include <iterator>
#include <sstream>

/// The rest of a line, which has to hold cues that a form knows.
static std::string cuesOf(std::istringstream& words)
{
    std::string text;
    std::getline(words >> std::ws, text);
    const CueLine line(text);
    for (const Cue& cue : line.always) FormScript::cues().bind(cue);
    return text;
}

Template::Template(const std::string& root)
{
    const Moves& moves = Moves::of(root);
    Source at{root + "/content/fighter.template"};
    const auto read = [&](std::istringstream words) {
        std::string label, frames, move;
        if (!(words >> label)) return;
        if (label == "needs" || label == "ends" || label == "moves") {
            if (sequences.empty()) throw std::runtime_error("\"" + label + "\" needs a sequence above it");
            Sequence& above = sequences.back();
            if (label == "needs") above.needs.assign(std::istream_iterator<std::string>(words), {});
            else if (label == "ends") above.ending = cuesOf(words);
            else if (words >> above.motionFrames) above.motion = cuesOf(words);
            else throw std::runtime_error("write: moves FRAMES CUES");
            return;
        }
        // A bare - becomes 0 through `atoi`, the mark for frames that each form places. A written
        // 0 or a word would give 0 as well and is refused, so the mark can't arise by mistake.
        if (!(words >> frames >> move) || (frames != "-" && std::atoi(frames.c_str()) < 1))
            throw std::runtime_error("write: LABEL FRAMES MOVEMENT");
        // `stance` isn't looked up here because it is no full name yet: TimelineMaker adds the
        // look's stance to it.
        if (move != "stance") moves.named(move);
        sequences.push_back({label, std::atoi(frames.c_str()), move});
    };
    std::istringstream lines(readTextFile(at.file));
    for (std::string line; std::getline(lines, line);) {
        ++at.line;
        at.blame([&] { read(std::istringstream(line.substr(0, line.find('#')))); });
    }
}

const Template::Sequence* Template::find(const std::string& label) const
{
    // Of two equal labels the first wins. The pointer leads into `sequences`, so it holds while
    // that stays unchanged.
    for (const Sequence& sequence : sequences)
        if (sequence.label == label) return &sequence;
    return nullptr;
}
