/*
 * Binds the cue lines of a timeline once and replays them by frame. The constructor parses each
 * text with CueLine and turns its cues into ReadyCues through the CueTable, so a bad line is
 * refused at loading, and run only calls what is stored. The lines of one frame keep the order in
 * which they were given.
 */
#include "fighter/cues/Timetable.h"
#include <algorithm>
#include <stdexcept>

/// Frame 0 runs before the form has an action that a cue could drive.
static void checkTableRow(const CueLine& line)
{
    // Names are compared with their prefix. Passing here is not enough, as the CueTable must know
    // the cue too: with the cues of AttackerScript, `stats` is still refused.
    static constexpr std::string_view tables[]{"hit", "stats", "sounds", "fighter.defineBishaFace"};
    if (line.question) throw std::runtime_error("\"if\" can't stand among the tables");
    for (const Cue& cue : line.always)
        if (std::ranges::count(tables, cue.name) == 0)
            throw std::runtime_error('"' + cue.name + "\" can't stand among the tables");
}

Timetable::Timetable(std::span<const CueText> cues, const CueTable& table)
{
    const auto ready = [&](const std::vector<Cue>& written) {
        std::vector<ReadyCue> calls;
        for (const Cue& cue : written) calls.push_back(table.bind(cue).call);
        return calls;
    };
    for (const auto& [frame, text] : cues) {
        if (size_t(frame) >= frames_.size()) frames_.resize(frame + 1);
        try {
            const CueLine line(text);
            if (frame == 0) checkTableRow(line);
            frames_[frame].push_back({ready(line.always), line.question ? table.bind(*line.question, true).call : nullptr,
                ready(line.ifYes), ready(line.ifNo)});
        } catch (const std::runtime_error& error) {
            throw std::runtime_error("frame " + std::to_string(frame) + ": " + error.what());
        }
    }
}

void Timetable::run(int frame, MovieScript& script) const
{
    // The cast turns a negative frame into a huge number, so this one test covers both ends.
    if (size_t(frame) >= frames_.size()) return;
    for (const Line& line : frames_[frame]) {
        // These run before the question is asked, so the answer already reflects what they
        // changed.
        for (const ReadyCue& cue : line.always) cue(script);
        if (line.question)
            for (const ReadyCue& cue : line.question(script) ? line.ifYes : line.ifNo) cue(script);
    }
}
