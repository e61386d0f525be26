#pragma once
#include "data/GameRunDataVO.h"
#include "data/TeamMap.h"
#include "utils/TickCounter.h"
#include <cstdint>
#include <memory>
#include <optional>
#include <string_view>

class FighterAttacker;
class FighterEventCtrl;
class GameEndCtrl;
class GameMainLogicCtrler;
class GameStartCtrl;
class GameState;
class IGameUI;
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
    std::optional<uint64_t> fightSeed;          ///< the same seed and keys give the same fight; none: chance decides
    GameRunDataVO gameRunData;

    // ---- set-up (GameCtrl.cpp)
    void initlize(GameState* gameState);
    void startGame();
    /// Starts the match whatever `autoStartAble` says. One that cannot be built is told to the player, and leads to the title.
    void doStartGame();
    void destory();

    void addGameSprite(int teamId, IGameSprite* sp);
    void removeGameSprite(IGameSprite* sp);
    /// Null for a sprite without a team.
    TeamVO* getEnemyTeam(const IGameSprite* sp) const;
    /// The first live attacker of that clip name and team, or null.
    FighterAttacker* getAttacker(std::string_view name, int team) const;
    const TeamMap& teamMap() const { return teamMap_; }
    /// The fight interface; null before the first round.
    IGameUI* ui() const;

    // ---- time (GameCtrlFrame.cpp)
    /// Freezes the match logic; with pauseUI it is the player's pause. The end of one does not end the other.
    void pause(bool pauseUI = false);
    void resume(bool resumeUI = false);
    bool isPauseGame() const { return gameRunning_ && isPauseGame_; }
    void slow(double rate);
    void slowResume();
    /// Pushes and blows on or off.
    void setRenderHit(bool v);

    // ---- rounds (GameCtrlRound.cpp)
    /// Ends the round for the winner, unless it is ending already or `autoEndRoundAble` is off.
    void gameEnd(FighterMain* winner, FighterMain* loser);
    void doGameEnd(FighterMain* winner, FighterMain* loser);
    void drawGame();
    /// From the moment in which a round is decided until the next one is set up.
    bool roundOver() const { return endCtrl_; }
    /// Fighters back at their start points, and the opening of the round.
    void startNextRound();
    void fightFinish();

private:
    GameCtrl();
    ~GameCtrl();

    void buildGame();
    void addFighter(FighterMain* fighter, int team);

    void render();
    void renderPause();
    void renderMatch();
    void renderGameTime();
    void renderSequences();
    void setAnimateRate(double ticksASecond);

    void timeover();
    void runNext();
    bool startNextTeamFight();
    bool nextFighter(GameRunFighterGroup& group);

    TeamMap teamMap_;
    Ref<GameStartCtrl> startCtrl_;
    Ref<GameEndCtrl> endCtrl_;
    std::unique_ptr<FighterEventCtrl> fighterEventCtrl_;
    std::unique_ptr<TrainingCtrler> trainingCtrl_;
    std::unique_ptr<GameMainLogicCtrler> mainLogicCtrl_;

    bool gameRunning_ = false;                  ///< a fight stage is bound
    bool isRenderGame_ = true;                  ///< off: the match logic is frozen
    bool isPauseGame_ = false;                  ///< by the player
    int renderTimeFrame_ = 0;                   ///< ticks towards the next unit of the clock
    TickCounter animateTicks_;
    TickCounter clipTicks_;                     ///< for clips that play by themselves, which know no slow motion
};
