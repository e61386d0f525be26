/*
 * Builds the arcade ladders from content/arcade.json and the fighters who are there. The
 * unbeatable ones are taken out first; then each ladder gets two champions for its last stages and
 * a pool of opponents that is dealt out over the stages before. Map, health and attack of a stage
 * come from the same index of three lists, which must be equally long.
 */
#include "studio/world/Ladder.h"
#include "studio/Source.h"
#include "studio/world/Maps.h"
#include <algorithm>
#include <stdexcept>

namespace {
/// The best two of a list of champions that are there, the very best last.
std::vector<std::string> lastTwo(const std::vector<std::string>& champions, const std::vector<const Fighter*>& present)
{
    std::vector<std::string> found;
    for (const std::string& id : champions)
        if (found.size() < 2 && std::any_of(present.begin(), present.end(), [&](const Fighter* f) { return f->id == id; }))
            found.push_back(id);
    // Fills up from those present, in their order, when fewer than two champions are there.
    for (const Fighter* fighter : present)                              // a young game has no champions yet
        if (found.size() < 2 && std::find(found.begin(), found.end(), fighter->id) == found.end()) found.push_back(fighter->id);
    if (found.empty()) throw std::runtime_error("there is no fighter for the ladders");
    // found has the best first: of champions A, B, C with B absent it holds A, C, and the result
    // is C, A. A lone fighter is both back and front, so there are two entries in any case.
    return {found.back(), found.front()};
}
}

std::vector<Ladder> ladders(const std::string& root, std::vector<const Fighter*> present)
{
    const JsonFile plan(root + "/content/arcade.json");
    std::vector<std::string> stages, roster;
    for (const Map& map : maps()) stages.push_back(map.id);
    for (const Fighter& fighter : Cast::of(root).fighters()) roster.push_back(fighter.id);
    const auto named = [&](const nlohmann::json& list, const char* kind, const std::vector<std::string>& known) {
        const std::vector<std::string> names = list;
        for (const std::string& name : names) plan.checkName(kind, name, known);
        return names;
    };

    const auto health = plan.get<std::vector<double>>("health"), attack = plan.get<std::vector<double>>("attack");
    const auto unbeatable = named(plan.get<nlohmann::json>("unbeatable"), "fighter", roster);   // would end every run
    // Done before any ladder is built, so an unbeatable fighter can't return as champion or as
    // filler. The list is a copy; the caller's stays whole.
    for (const std::string& id : unbeatable)
        std::erase_if(present, [&](const Fighter* fighter) { return fighter->id == id; });
    std::vector<Ladder> all;
    plan.each("ladders", [&](const std::string&, const nlohmann::json& entry) {
        const std::vector<std::string> maps = named(entry.at("maps"), "stage", stages);
        // Two maps at least, since two go to the champions and the unsigned subtraction for early
        // would wrap round.
        if (maps.size() < 2 || maps.size() != health.size() || maps.size() != attack.size())
            throw std::runtime_error("every ladder needs as many maps as there are factors, and at least two");
        Ladder ladder{entry.at("for"), {}};
        const std::vector<std::string> champions = lastTwo(named(entry.at("champions"), "fighter", roster), present);
        const size_t early = maps.size() - champions.size();

        std::vector<std::string> opponents;
        const auto join = [&](bool own) {
            for (const Fighter* fighter : present)
                if ((fighter->series == ladder.series) == own &&
                    std::find(champions.begin(), champions.end(), fighter->id) == champions.end())
                    opponents.push_back(fighter->id);
        };
        join(false);
        // The fighter's own series joins only when the others can't fill the early stages; if
        // nobody is left but champions, they fill those too.
        if (opponents.size() < early) join(true);
        if (opponents.empty()) opponents = champions;

        for (size_t i = 0; i < maps.size(); ++i) {
            std::vector<std::string> here;
            // With 8 maps, early is 6, and stages 6 and 7 belong to the champions. Four opponents
            // are too few and start over: stages 4 and 5 get numbers 0 and 1 again. Fourteen are
            // shared out in steps of 6: stage 0 may bring number 0, 6 or 12, stage 2 number 2 or
            // 8.
            if (i >= early) here = {champions[i - early]};
            else if (opponents.size() < early) here = {opponents[i % opponents.size()]};
            else for (size_t k = i; k < opponents.size(); k += early) here.push_back(opponents[k]);       // nobody comes twice
            ladder.stages.push_back({here, maps[i], health[i], attack[i]});
        }
        all.push_back(std::move(ladder));
    });
    if (all.empty()) plan.at({"ladders"}).fail("there is no ladder");
    return all;
}
