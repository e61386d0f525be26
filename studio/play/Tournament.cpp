/*
 * Measures fighters by computer fights against a fixed choice of opponents. These are prepared
 * once and shared; each fighter then meets them in turn, and the trial gathers the errors of his
 * fights. The result depends on those errors alone: the share of rounds won is printed, but not
 * judged.
 */
#include "studio/Studio.h"
#include "studio/play/Play.h"
#include "studio/play/Trial.h"
#include <algorithm>
#include <cstdio>

/// Opponents from all over the cast, the same for everybody. Files that are not ready yet stay out.
static std::vector<Trial::Player> opponents(Trial& trial, const std::string& root)
{
    constexpr size_t wanted = 24;
    const std::vector<std::string> cast = fighterMovies(root);
    std::vector<Trial::Player> players;
    for (size_t i = 0; i < std::min(wanted, cast.size()); ++i) {
        try {
            // Spreads the choice evenly: of 60 fighters it takes 0, 2, 5, 7 and so on up to 57,
            // and of 10 it takes each. An empty cast never gets to the division.
            players.push_back(trial.prepare(Storyboard(root, cast[i * cast.size() / std::min(wanted, cast.size())])));
        } catch (const std::runtime_error&) {
        }
    }
    return players;
}

bool holdTournament(const std::string& root, std::span<const std::string> fighters)
{
    constexpr int level = 5;
    Trial trial(root);
    const std::vector<Trial::Player> others = opponents(trial, root);
    bool well = true;
    for (const std::string& fighter : fighters) {
        const Trial::Player player = trial.prepare(Storyboard(root, fighter));
        // The set is shared by the fights of the whole tournament, so it is emptied here, or one
        // fighter would answer for another's errors.
        trial.errors.clear();
        int won = 0, rounds = 0;
        for (size_t i = 0; i < others.size(); ++i) {
            // Sides alternate, so wins have to be read from the side he had.
            const bool left = i % 2 == 0;
            Fight& fight = left ? trial.cast(player, others[i]) : trial.cast(others[i], player);
            MessionModel::I().AI_LEVEL = level;
            fight.start(GameMode::SINGLE_VS_CPU, "ring", i + 1);
            fight.letComputersFight(level);
            if (!fight.game.until([&] { return fight.match.fightFinished; }, 600))
                trial.errors.insert(
                    "the fight against " + std::filesystem::path(others[i].file).stem().string() + " does not end");
            const GameRunDataVO& result = fight.match.gameRunData;
            won += left ? result.p1Wins : result.p2Wins;
            rounds += result.p1Wins + result.p2Wins;
        }
        // Whole percents, rounded down: 17 of 48 gives 35. The 1 avoids a division by zero when no
        // round was decided.
        std::printf("%s wins %d %% of %d rounds\n", fighter.c_str(), won * 100 / std::max(1, rounds), rounds);
        for (const std::string& error : trial.errors) std::printf("%s FAILS %s\n", fighter.c_str(), error.c_str());
        well &= trial.errors.empty();
    }
    return well;
}
