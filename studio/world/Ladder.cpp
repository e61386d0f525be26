#include "studio/world/Ladder.h"
#include "studio/world/Maps.h"
#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

namespace {
/// The best two of a list of champions that are there, the very best last.
std::vector<std::string> lastTwo(const std::vector<std::string>& champions, const std::vector<const Fighter*>& present)
{
    std::vector<std::string> found;
    for (const std::string& id : champions)
        if (found.size() < 2 && std::any_of(present.begin(), present.end(), [&](const Fighter* f) { return f->id == id; }))
            found.push_back(id);
    for (const Fighter* fighter : present)                              // a young game has no champions yet
        if (found.size() < 2 && std::find(found.begin(), found.end(), fighter->id) == found.end()) found.push_back(fighter->id);
    if (found.empty()) throw std::runtime_error("there is no fighter for the ladders");
    return {found.back(), found.front()};
}
}

std::vector<Ladder> ladders(const std::string& root, std::vector<const Fighter*> present)
{
    const std::string file = root + "/content/arcade.json";
    const auto plan = readJson(file);
    std::vector<std::string> stages, roster;
    for (const Map& map : maps()) stages.push_back(map.id);
    for (const Fighter& fighter : Cast::of(root).fighters()) roster.push_back(fighter.id);
    const auto named = [&](const nlohmann::json& list, const char* kind, const std::vector<std::string>& known) {
        const std::vector<std::string> names = list;
        for (const std::string& name : names) checkName(file, kind, name, known);
        return names;
    };

    const std::vector<double> health = plan.at("health"), attack = plan.at("attack");
    for (const std::string& id : named(plan.at("unbeatable"), "fighter", roster))      // he would end every run in which he comes
        std::erase_if(present, [&](const Fighter* fighter) { return fighter->id == id; });
    std::vector<Ladder> all;
    for (const auto& entry : plan.at("ladders")) {
        const std::vector<std::string> maps = named(entry.at("maps"), "stage", stages);
        if (maps.size() != health.size() || maps.size() != attack.size())
            throw std::runtime_error("content/arcade.json: every ladder needs as many maps as there are factors");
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
        if (opponents.size() < early) join(true);
        if (opponents.empty()) opponents = champions;

        for (size_t i = 0; i < maps.size(); ++i) {
            std::vector<std::string> here;
            if (i >= early) here = {champions[i - early]};
            else if (opponents.size() < early) here = {opponents[i % opponents.size()]};
            else for (size_t k = i; k < opponents.size(); k += early) here.push_back(opponents[k]);       // nobody comes twice
            ladder.stages.push_back({here, maps[i], health[i], attack[i]});
        }
        all.push_back(std::move(ladder));
    }
    return all;
}
