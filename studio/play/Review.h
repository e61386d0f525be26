#pragma once
#include "harness/Rehearsal.h"
#include "studio/fighter/Storyboard.h"

/// A fighter's rehearsal, held against his file: what a player would find wrong with him, and the file does not say is meant.
class Review {
public:
    /// `fight` has him on the left, and the sparring partner on the right.
    Review(const std::string& root, const Storyboard& board, Fight& fight);

    /// He has no counter and no tricks, and his attack stands for two frames, as blows do.
    static constexpr const char* partner = "M009";
    static std::vector<Rehearsal::Brief> briefsOf(const Storyboard& board);

    const Rehearsal rehearsal;
    std::set<std::string> failures;
    /// For the author, a line for each form: the damage of its supers, and the rows of its table that never land.
    std::vector<std::string> hints;
};
