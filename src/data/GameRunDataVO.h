#pragma once
#include "data/FighterVO.h"
#include "data/GameRunFighterGroup.h"

class MapMain;
class TeamVO;

/// The record of one match.
class GameRunDataVO {
public:
    GameRunDataVO();
    ~GameRunDataVO();

    Ref<MapMain> map;
    int p1Wins = 0, p2Wins = 0;
    Ref<TeamVO> lastWinnerTeam;             ///< null before the first decided round and after a draw
    Ref<FighterMain> continueLoser;         ///< the player's beaten fighter, kept for the continue screen
    Ref<FighterMain> lastWinner;
    int lastWinnerHp = 1000;
    Ref<FighterVO> lastLoserData;
    int lastLoserQi = 0;                    ///< his super-move gauge
    int round = 1;
    long frames = 0;                        ///< without the player's pauses: the clock of whatever decides a fight
    int gameTime = 0, gameTimeMax = 0;      ///< counts down; a maximum of -1 means no clock
    bool isTimerOver = false, isDrawGame = false;
    GameRunFighterGroup p1FighterGroup, p2FighterGroup;

    int getWins(const FighterMain* fighter) const;
    /// Which side wins by a draw now, since it alone has somebody left; 0: neither.
    int sideLeftByDraw() const;
    /// A new match. Keeps the map and the fighters, which have been loaded for it.
    void reset();
    /// Lets go of all that belongs to the match.
    void clear();
    void nextRound();
    void setAllowLoseHP(bool allow);
};
