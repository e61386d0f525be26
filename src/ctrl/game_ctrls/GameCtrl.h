#pragma once
#include "data/GameRunDataVO.h"
#include "data/TeamMap.h"
#include <memory>
#include <string>

class FighterAttacker;
class FighterEventCtrl;
class FighterMain;
class GameEndCtrl;
class GameMainLogicCtrler;
class GameStartCtrl;
class GameState;
class IGameSprite;
class TeamVO;
class TrainingCtrler;

/// Runs the match on the fight stage: sets it up, drives every frame, counts the rounds and hands its end to the screens.
class GameCtrl {
public:
    static GameCtrl& I();

    GameState* gameState = nullptr;             ///< none outside a fight
    bool actionEnable = false;                  ///< fighters take commands
    bool autoStartAble = true;                  ///< off: somebody else starts the fight
    bool autoEndRoundAble = true;               ///< off: somebody else ends the rounds
    bool fightFinished = false;
    GameRunDataVO gameRunData;

    // Set-up
    void initlize(GameState* gameState);
    void startGame();
    /// Starts the match whatever `autoStartAble` says.
    void doStartGame();
    void destory();

    // Sprites
    void addGameSprite(int teamId, IGameSprite* sp);
    void removeGameSprite(IGameSprite* sp);
    TeamVO* getEnemyTeam(const IGameSprite* sp);
    FighterAttacker* getAttacker(const std::string& name, int team);
    const TeamMap& teamMap() const { return teamMap_; }

    // Time
    /// Freezes the match logic; with pauseUI it is the player's pause.
    void pause(bool pauseUI = false);
    void resume(bool resumeUI = false);
    bool isPause() const { return isPauseGame_; }
    void slow(double rate);
    void slowResume();
    /// Pushes and blows on or off.
    void setRenderHit(bool v);

    // Rounds
    /// Ends the round for the winner, unless it is ending already or `autoEndRoundAble` is off.
    void gameEnd(FighterMain* winner, FighterMain* loser);
    void doGameEnd(FighterMain* winner, FighterMain* loser);
    void drawGame();
    void fightFinish();

private:
    GameCtrl();
    ~GameCtrl();

    void buildTeams();
    void buildGame();
    void addFighter(FighterMain* fighter, int team);

    void render();
    void renderPause();
    void renderAnimate();
    void renderGameTime();
    void renderSequences();
    void setAnimateRate(double ticksASecond);

    void timeover();
    void runNext();
    void doBuildNextRound(bool isTeamMode);
    bool startNextTeamFight();
    bool nextFighter(GameRunFighterGroup& group);

    std::unique_ptr<GameStartCtrl> startCtrl_;
    std::unique_ptr<GameEndCtrl> endCtrl_;
    std::unique_ptr<FighterEventCtrl> fighterEventCtrl_;
    std::unique_ptr<TrainingCtrler> trainingCtrl_;
    std::unique_ptr<GameMainLogicCtrler> mainLogicCtrl_;
    TeamMap teamMap_;
    bool isRenderGame_ = true, isPauseGame_ = false, gameRunning_ = false;
    int renderTimeFrame_ = 0;                   ///< ticks towards the next unit of the clock
    int renderAnimateGap_ = 0, renderAnimateFrame_ = 0;
};
