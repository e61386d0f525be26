#pragma once
#include "studio/fighter/Scripts.h"
#include "studio/movie/MovieBuilder.h"

/// How the cues lead a fighter through his action clip: where sequences and moves begin and end, and the way that he makes.
class Course {
public:
    /// `frames`: those that the fighter's file fills. The clip gets its labels later.
    Course(const ClipBuilder& clip, const FormScripts& scripts, int frames);

    const int frames;

    int startOfSequence(int frame) const;
    int endOfSequence(int frame) const;
    /// Whether a sequence begins on that frame whose own cues send it back to its label.
    bool goesRound(int first) const;
    /// The first frame of those sequences that play on into that frame's.
    int startOfMove(int frame) const;

    /// At which the cues carry him ahead, in pixels a tick.
    double speedOn(int frame) const { return speeds_[frame]; }
    double fastest(int from, int to) const;
    /// How far ahead he comes from the first of these frames to the last, in pixels.
    double travelled(int from, int to) const;

private:
    const ClipBuilder& clip_;
    const FormScripts& scripts_;
    std::vector<double> speeds_;
};
