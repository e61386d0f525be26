#pragma once
#include <string>
#include <vector>

/// content/fighter.template: the sequences that every fighter needs alike.
struct Template {
    struct Sequence {
        std::string label;
        int frames;                     ///< 0: each form places it
        std::string move;
        std::vector<std::string> needs; ///< cues: the form's own one has to hold one of them
        std::string ending;             ///< its last cues; none where the engine ends it
        std::string motion;             ///< the cue that carries him, `motionFrames` before the end
        int motionFrames = 0;
    };
    Template() = default;               ///< of one who needs nothing
    explicit Template(const std::string& root);

    std::vector<Sequence> sequences;
    /// Null for a label that is not in it.
    const Sequence* find(const std::string& label) const;
};
