#pragma once
#include "fighter/cues/CueTable.h"
#include "platform/movie/Scripts.h"

/// The cues of one timeline, by frame and ready to run: no text is read and nothing is allocated in a fight.
class Timetable : public ReadyCues {
public:
    /// Throws std::runtime_error with the frame and the reason.
    Timetable(std::span<const CueText> cues, const CueTable& table);

    /// A cue that throws ScriptError ends those of its frame.
    void run(int frame, MovieScript& script) const;

private:
    struct Line {
        std::vector<ReadyCue> always;
        ReadyCue question;
        std::vector<ReadyCue> ifYes, ifNo;
    };
    std::vector<std::vector<Line>> frames_;
};
