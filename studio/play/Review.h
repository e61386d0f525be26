#pragma once
#include "harness/Rehearsal.h"
#include "studio/fighter/Storyboard.h"

/// A fighter's rehearsals, held against his file: what a player would find wrong with him, and the file does not say is meant.
struct Review {
    struct Setting {
        const char* partner;
        int framesASecond;
        double nearest;                 ///< of the distances: they differ, so that no place is left out
        bool onlyDistances;
    };
    /// A slim opponent at the usual frame rate, a giant at that of the higher qualities, and a short one over whose head a blow
    /// may pass. None has a counter or tricks.
    static constexpr Setting settings[]{{"M001", 30, 1, false}, {"M009", 60, 4, false}, {"M025", 30, 7, true}};

    /// `against` gives the fight with him on the left, and that partner on the right.
    Review(const std::string& root, const Storyboard& board, const std::function<Fight&(const std::string& partner)>& against);

    static std::vector<Rehearsal::Brief> briefsOf(const Storyboard& board);

    std::set<std::string> failures;
    /// For the author, a line for each form: the damage of its supers, and the rows of its table that never land.
    std::vector<std::string> hints;
};
