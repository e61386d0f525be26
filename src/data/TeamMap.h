#pragma once
#include "data/TeamVO.h"

/// The teams of a match.
class TeamMap {
public:
    std::vector<Ref<TeamVO>> teams;

    /// Takes the place of a team with the same id.
    void add(TeamVO* team);
    void remove(const TeamVO* team);
    void clear() { teams.clear(); }
    /// Null when there is none.
    TeamVO* getTeam(int id) const;
    std::vector<TeamVO*> getOtherTeams(int id) const;
};
