/*
 * Keeps the mode being played in one variable for the whole program and answers which group it
 * belongs to.
 */
#pragma once
#include <array>
#include <string>

/// What is being played.
class GameMode {
public:
    // isTeamMode and isSingleMode test ranges, so a new mode of those kinds needs a number inside
    // the range tested there.
    enum Mode {
        NONE = 0,
        TEAM_ACRADE = 10, TEAM_VS_PEOPLE = 11, TEAM_VS_CPU = 12,
        SINGLE_ACRADE = 20, SINGLE_VS_PEOPLE = 21, SINGLE_VS_CPU = 22,
        SURVIVOR = 30,
        TRAINING = 40,
    };
    inline static int currentMode = NONE;

    struct Team {
        int id;
        std::string name;
    };
    static std::array<Team, 2> getTeams() { return {{{1, "P1"}, {2, "P2"}}}; }

    static bool isTeamMode() { return currentMode >= TEAM_ACRADE && currentMode <= TEAM_VS_CPU; }
    static bool isSingleMode() { return currentMode >= SINGLE_ACRADE && currentMode <= SINGLE_VS_CPU; }
    static bool isVsPeople() { return currentMode == TEAM_VS_PEOPLE || currentMode == SINGLE_VS_PEOPLE; }
    static bool isVsCPU(bool includeTraining = true)
    {
        return currentMode == TEAM_VS_CPU || currentMode == SINGLE_VS_CPU || (includeTraining && currentMode == TRAINING);
    }
    // SURVIVOR counts here although it is neither a team nor a single mode.
    static bool isAcrade() { return currentMode == TEAM_ACRADE || currentMode == SINGLE_ACRADE || currentMode == SURVIVOR; }
};
