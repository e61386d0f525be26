#pragma once
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <set>

/// A fighter of the real game does whatever a player can command, from many places, with all that can follow it there.
/// Each box that shows on the way has to hit from somewhere.
class Rehearsal {
public:
    explicit Rehearsal(const std::string& fighter);

    /// Through all forms. Throws std::runtime_error when a move does not end, or stops the match.
    void run();

    std::set<std::string> misses;                   ///< boxes that never hit

private:
    struct Cue;
    struct Stand;

    void rehearse(const Stand& stand);
    std::vector<Cue> play(const Stand& stand, const std::vector<Cue>& cues);
    void take(const Stand& stand);
    void transform();
    void frame();
    void watchBlows();
    void expect(const std::function<bool()>& condition, double seconds, const std::string& fault);
    bool free(const FighterMain* fighter) const;
    bool matchGoesOn();

    Fight fight_;
    FighterMain *a_, *b_;
    const Clip* movie_;
    const Ref<Pad> pad_ = makeRef<Pad>();
    std::set<std::string> shown_, landed_;          ///< boxes
    int combo_ = 0;                                 ///< blows in a row until now
};
