// The rounds of a match: how each ends, what comes next, and where the fight leads.
#include "MainGame.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "ctrl/game_ctrls/GameEndCtrl.h"
#include "ctrl/game_ctrls/GameStartCtrl.h"
#include "data/GameMode.h"
#include "data/MessionModel.h"
#include "events/GameEvent.h"
#include "fighter/FighterAttacker.h"
#include "fighter/FighterMain.h"
#include "interfaces/IGameUI.h"
#include "state/GameState.h"

// ---- the end of a round

void GameCtrl::timeover()
{
    actionEnable = false;
    gameRunData.isTimerOver = true;
    FighterMain *const p1 = gameRunData.p1FighterGroup.currentFighter, *const p2 = gameRunData.p2FighterGroup.currentFighter;
    if (!autoEndRoundAble) return;
    if (p1->hp == p2->hp) drawGame();
    else if (p1->hp > p2->hp) gameEnd(p1, p2);
    else gameEnd(p2, p1);
}

void GameCtrl::gameEnd(FighterMain* winner, FighterMain* loser)
{
    if (autoEndRoundAble && !endCtrl_) doGameEnd(winner, loser);
}

void GameCtrl::doGameEnd(FighterMain* winner, FighterMain* loser)
{
    gameRunData.lastWinnerTeam = winner->team;
    gameRunData.lastWinner = winner;
    gameRunData.lastLoserData = loser->data;
    gameRunData.lastLoserQi = int(loser->qi);
    if (winner->team->id == 1) {
        ++gameRunData.p1Wins;
        if (GameMode::isAcrade() && loser->hp <= 0) GameLogic::addScoreByKO();
    } else {
        ++gameRunData.p2Wins;
    }
    endCtrl_ = makeRef<GameEndCtrl>();
    endCtrl_->initlize(winner, loser);
    actionEnable = false;
    GameEvent::dispatchEvent(GameEvent::ROUND_END);
}

void GameCtrl::drawGame()
{
    if (endCtrl_) return;
    gameRunData.lastWinnerTeam = nullptr;
    gameRunData.lastWinner = nullptr;
    gameRunData.lastLoserData = nullptr;                // nobody takes over the gauge of an earlier loser
    gameRunData.isDrawGame = true;
    endCtrl_ = makeRef<GameEndCtrl>();
    endCtrl_->drawGame();
    actionEnable = false;
}

// ---- the next round

void GameCtrl::runNext()
{
    gameRunData.nextRound();
    const bool goesOn = GameMode::isTeamMode() ? startNextTeamFight()
                                               : GameMode::isSingleMode() && gameRunData.p1Wins < 2 && gameRunData.p2Wins < 2;
    if (!goesOn) return fightFinish();
    startNextRound();
    gameRunData.lastWinner = nullptr;
}

void GameCtrl::startNextRound()
{
    GameRunFighterGroup &group1 = gameRunData.p1FighterGroup, &group2 = gameRunData.p2FighterGroup;
    EffectCtrl::I().slowDownResume();                   // the loser may fly to this moment
    gameState->resetFight(&group1, &group2);
    GameLogic::clearAllHits();
    for (const int side : {1, 2}) ui()->hideHits(side);
    startCtrl_ = makeRef<GameStartCtrl>(gameState);
    if (GameMode::isTeamMode()) {
        ui()->fadOut(false);                            // a draw leaves the bars, and intros have none
        if (gameRunData.lastWinner) gameRunData.lastWinner->hp = gameRunData.lastWinnerHp;
        // Only who has just come in shows an intro
        const int introTeam = gameRunData.lastWinnerTeam ? 3 - gameRunData.lastWinnerTeam->id : -1;
        startCtrl_->start1v1(group1.currentFighter, group2.currentFighter, introTeam);
    } else {
        startCtrl_->startNextRound();
    }
    gameRunData.isDrawGame = false;
    GameEvent::dispatchEvent(GameEvent::ROUND_START);
}

/// Brings in the next fighter of each side that has lost one. False when a side has none left.
bool GameCtrl::startNextTeamFight()
{
    GameRunFighterGroup &group1 = gameRunData.p1FighterGroup, &group2 = gameRunData.p2FighterGroup;
    if (gameRunData.lastWinnerTeam) return nextFighter(gameRunData.lastWinnerTeam->id == 1 ? group2 : group1);
    if (const int winner = gameRunData.sideLeftByDraw()) {
        gameRunData.lastWinnerTeam = teamMap_.getTeam(winner);
        return false;
    }
    nextFighter(group1);                                // or, when they are the last, the same two fight again
    nextFighter(group2);
    return true;
}

bool GameCtrl::nextFighter(GameRunFighterGroup& group)
{
    const Ref<FighterMain> next = group.getNextFighter();
    if (!next) return false;
    const FighterVO* const loser = gameRunData.lastLoserData;
    if (loser && next->data && loser->comicType == next->data->comicType)
        next->qi = std::min(gameRunData.lastLoserQi + 100.0, FighterMain::qiMax);
    const TeamVO* const team = group.currentFighter->team;
    group.currentFighter->idle();                       // a shake or a flame of his would go on
    for (const Ref<IGameSprite>& sprite : std::vector(team->children)) {       // what he has sent out goes with him
        if (FighterAttacker* const attacker = sprite->asAttacker()) attacker->removeSelf();
        else removeGameSprite(sprite);
    }
    group.removeCurrentFighter();
    group.currentFighter = next;
    addFighter(next, team->id);
    return true;
}

// ---- the end of the fight

void GameCtrl::fightFinish()
{
    fightFinished = true;
    if (GameMode::isAcrade()) {
        if (!gameRunData.lastWinnerTeam || gameRunData.lastWinnerTeam->id != 1) {
            gameRunData.continueLoser = gameRunData.p1FighterGroup.currentFighter;
            MainGame::I().goContinue();
        } else if (MessionModel::I().missionAllComplete()) {
            MainGame::I().goCongratulations();
        } else {
            MessionModel::I().messionComplete();
            MainGame::I().loadGame();
        }
    } else {
        GameEvent::dispatchEvent(GameEvent::GAME_END);
        MainGame::I().goSelect();
    }
}
