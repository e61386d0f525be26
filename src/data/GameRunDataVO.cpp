/*
 * Keeps the score, clock and last results of a match. reset prepares a match and nextRound each
 * later round; clear drops references to the map and the last results.
 */
#include "data/GameRunDataVO.h"
#include "data/GameData.h"
#include "data/TeamVO.h"
#include "fighter/FighterMain.h"
#include "map/MapMain.h"

GameRunDataVO::GameRunDataVO() = default;
GameRunDataVO::~GameRunDataVO() = default;

int GameRunDataVO::getWins(const FighterMain* fighter) const
{
    switch (fighter->team->id) {
    case 1: return p1Wins;
    case 2: return p2Wins;
    default: return 0;
    }
}

int GameRunDataVO::sideLeftByDraw() const
{
    const bool has1 = p1FighterGroup.getNextFighter(), has2 = p2FighterGroup.getNextFighter();
    // If side 1 has a fighter waiting and side 2 is on its last, the answer is 1; with both or
    // neither it is 0.
    return has1 == has2 ? 0 : has1 ? 1 : 2;
}

void GameRunDataVO::reset()
{
    p1Wins = p2Wins = 0;
    round = 1;
    frames = 0;
    lastWinnerTeam = nullptr;
    lastWinner = nullptr;
    lastLoserData = nullptr;
    lastLoserQi = 0;
    isTimerOver = isDrawGame = false;
    // The maximum is kept for nextRound, so a setting changed during the match does not count
    // until the next reset.
    gameTime = gameTimeMax = GameData::I().config.fightTime;
    continueLoser = nullptr;
}

void GameRunDataVO::clear()
{
    map = nullptr;
    lastWinnerTeam = nullptr;
    lastWinner = nullptr;
    lastLoserData = nullptr;
    continueLoser = nullptr;
}

void GameRunDataVO::nextRound()
{
    ++round;
    gameTime = gameTimeMax;
    isTimerOver = false;
}

void GameRunDataVO::setAllowLoseHP(bool allow)
{
    for (auto* group : {&p1FighterGroup, &p2FighterGroup})
        if (group->currentFighter) group->currentFighter->isAllowLoseHP = allow;
}
