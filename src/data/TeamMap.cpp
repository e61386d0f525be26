/*
 * Keeps teams in a short list searched by id, with one entry for each id added.
 */
#include "data/TeamMap.h"

void TeamMap::add(TeamVO* team)
{
    const Ref<TeamVO> added = team;
    for (auto& present : teams) {
        if (present->id != team->id) continue;
        // The newcomer takes over the old position.
        present = added;
        return;
    }
    teams.push_back(added);
}

void TeamMap::remove(const TeamVO* team)
{
    // The id is copied first, since erasing may free the team passed in.
    std::erase_if(teams, [id = team->id](auto& present) { return present->id == id; });
}

TeamVO* TeamMap::getTeam(int id) const
{
    for (auto& team : teams)
        if (team->id == id) return team;
    return nullptr;
}

std::vector<TeamVO*> TeamMap::getOtherTeams(int id) const
{
    std::vector<TeamVO*> others;
    for (auto& team : teams)
        if (team->id != id) others.push_back(team);
    return others;
}
