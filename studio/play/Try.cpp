/*
 * Tries fighters one after another in a single shared Trial and prints the failures and hints that
 * a Review gathers on each. A std::runtime_error ends only that fighter's turn and makes the
 * result false.
 */
#include "studio/play/Play.h"
#include "studio/play/Review.h"
#include "studio/play/Trial.h"
#include <cstdio>

static bool tryFighter(Trial& trial, const std::string& root, const std::string& fighter)
{
    const Storyboard board(root, fighter);
    // The Trial outlives the fighter: errors left by the one before would be printed under this
    // name.
    trial.errors.clear();
    const Trial::Player player = trial.prepare(board);
    Review review(root, board, [&](const std::string& partner) -> Fight& { return trial.spar(player, partner); });
    review.failures.merge(trial.errors);
    for (const std::string& failure : review.failures) std::printf("%s FAILS %s\n", fighter.c_str(), failure.c_str());
    for (size_t form = 0; form < review.hints.size(); ++form)
        std::printf("%s/%zu | %s\n", fighter.c_str(), form + 1, review.hints[form].c_str());
    return review.failures.empty();
}

bool tryFighters(const std::string& root, std::span<const std::string> fighters)
{
    Trial trial(root);
    bool well = true;
    for (const std::string& fighter : fighters) {
        try {
            // &= doesn't short-circuit, so a failure spares none of the later fighters their turn.
            well &= tryFighter(trial, root, fighter);
        } catch (const std::runtime_error& error) {
            std::printf("%s FAILS %s\n", fighter.c_str(), error.what());
            well = false;
        }
    }
    return well;
}
