/*
 * Turns fighters' files into movies for one running game, puts two at a time in its first two
 * places, and collects the lines of its log that count as errors.
 */
#include "studio/play/Trial.h"
#include "data/FighterModel.h"
#include "platform/core/Log.h"
#include "studio/fighter/FighterMovie.h"

Trial::Trial(const std::string& root) : root_(root)
{
    // The callback holds this, so the Trial has to stay at its address while lines arrive. Equal
    // lines are kept once.
    traceTo([this](std::string_view line) {
        if (Fight::isError(line)) errors.emplace(line);
    });
}

Trial::Player Trial::prepare(const Storyboard& board, bool drawn)
{
    MovieBuilder movie;
    movie.sketch = !drawn;
    makeFighterMovie(root_, board, movie);
    // a folder for each: the game keeps movies by their path
    const std::filesystem::path folder = fight_.game.storage / std::to_string(++prepared_);
    std::filesystem::create_directories(folder);
    const std::string file = folder / (board.fighter + ".mov");
    movie.write(file);
    return {file, movie.clips()};
}

/// They take the places of the first two fighters that the game knows.
Fight& Trial::cast(const Player& left, const Player& right)
{
    // The game's own model is changed, so a cast holds until the next one. The model needs at
    // least two fighters.
    const auto first = FighterModel::I().getAllFighters().begin(), second = std::next(first);
    first->second->fileUrl = left.file, second->second->fileUrl = right.file;
    first->second->bgm = second->second->bgm = "";
    fight_.fighter = first->first, fight_.opponent = second->first;
    return fight_;
}

Fight& Trial::spar(const Player& player, const std::string& partner)
{
    // A partner's movie is made on first use and kept for later fights.
    if (!partners_.contains(partner)) partners_[partner] = prepare(Storyboard(root_, partner));
    return cast(player, partners_[partner]);
}
