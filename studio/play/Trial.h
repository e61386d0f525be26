#pragma once
#include "harness/Fight.h"
#include "studio/fighter/Storyboard.h"
#include "studio/movie/MovieBuilder.h"
#include <set>

/// The real game, with fighters straight from their files: nothing has to be built for them. One in a program.
class Trial {
public:
    explicit Trial(const std::string& root);

    /// A movie that is ready to be played.
    struct Player {
        std::string file;
        std::deque<ClipBuilder> clips;
    };
    /// Only one that is `drawn` can be looked at.
    Player prepare(const Storyboard& board, bool drawn = false);
    /// Who fights from the next start on.
    Fight& cast(const Player& left, const Player& right);
    /// Against a fighter of the project, such as "M009".
    Fight& spar(const Player& player, const std::string& partner);

    /// What the game has complained about.
    std::set<std::string> errors;

private:
    const std::string root_;
    Fight fight_;
    int prepared_ = 0;
    std::map<std::string, Player> partners_;
};
