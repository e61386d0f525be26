#pragma once
#include <string>
#include <vector>

/// content/fighter.template: the sequences that every fighter needs alike.
struct Template {
    struct Sequence {
        std::string label;
        int frames;                     ///< 0: each form places it, since its scripts end it
        std::string move;
    };
    Template() = default;               ///< of one who needs nothing
    explicit Template(const std::string& root);

    std::vector<Sequence> sequences;
    /// Null for a label that is not in it.
    const Sequence* find(const std::string& label) const;
};
