/*
 * Runs a match from its setup to its teardown. `initlize` takes the state and starts listening to
 * fighters. With both fighters and the map in `gameRunData`, `startGame` creates the teams, builds
 * the fight and registers `render` for each frame. Sprites go in and out through `addGameSprite`
 * and `removeGameSprite`, which keep the game state and the teams in step. `destory` takes it all
 * apart, but spares a loser who is to continue.
 */
#include "ctrl/game_ctrls/GameCtrl.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/GameLoader.h"
#include "ctrl/GameLogic.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/StateCtrl.h"
#include "ctrl/game_ctrls/FighterEventCtrl.h"
#include "ctrl/game_ctrls/GameEndCtrl.h"
#include "ctrl/game_ctrls/GameMainLogicCtrler.h"
#include "ctrl/game_ctrls/GameStartCtrl.h"
#include "ctrl/game_ctrls/TrainingCtrler.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MessionModel.h"
#include "events/GameEvent.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterAICtrl.h"
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "input/GameInputer.h"
#include "interfaces/GameInterface.h"
#include "map/MapMain.h"
#include "platform/core/Random.h"
#include "state/GameState.h"
#include "ui/GameUI.h"

GameCtrl::GameCtrl() = default;
GameCtrl::~GameCtrl() = default;

GameCtrl& GameCtrl::I()
{
    static GameCtrl& instance = *new GameCtrl;          // outlives everything that may still ask for it
    return instance;
}

IGameUI* GameCtrl::ui() const { return gameState && gameState->gameUI() ? gameState->gameUI()->getUI() : nullptr; }

void GameCtrl::initlize(GameState* newState)
{
    gameState = newState;
    actionEnable = false;
    isPauseGame_ = false;
    isRenderGame_ = gameRunning_ = true;
    renderTimeFrame_ = 0;
    setAnimateRate(GameConfig::FPS_ANIMATE);
    // Copied after the rate has been set, so both counts start out equal.
    clipTicks_ = animateTicks_;
    fighterEventCtrl_ = std::make_unique<FighterEventCtrl>();
}

void GameCtrl::startGame()
{
    // While `autoStartAble` is off, the fight begins only when `doStartGame` is called directly.
    if (autoStartAble) doStartGame();
}

void GameCtrl::doStartGame()
{
    fightFinished = false;
    // A given `fightSeed` makes the fight's random numbers repeat; without one the seed is drawn
    // from `showRandom`. Done before `buildGame`, so the setup already draws from the new
    // sequence.
    fightRandom().seed(fightSeed.value_or(showRandom().bits()));
    isPauseGame_ = false;
    GameInputer::enabled = true;
    gameRunData.reset();
    teamMap_.clear();
    // The teams must exist before `buildGame`, because `addGameSprite` looks them up by id.
    for (const auto& team : GameMode::getTeams()) teamMap_.add(makeRef<TeamVO>(team.id, team.name));
    try {
        buildGame();
    } catch (const std::exception& error) {
        Debugger::errorMsg(error.what());
        StateCtrl::I().clearTrans();
        // The return skips the start event and the registration of `render`, so a fight that could
        // not be built gets no frames.
        GameUI::alert("CAN NOT START THE FIGHT!", "创建游戏失败", [] { MainGame::I().goMenu(); });
        return;
    }
    GameEvent::dispatchEvent(GameEvent::GAME_START);
    GameRender::add(this, [this] { render(); });
}

void GameCtrl::buildGame()
{
    GameRunFighterGroup &group1 = gameRunData.p1FighterGroup, &group2 = gameRunData.p2FighterGroup;
    FighterMain *const p1 = group1.currentFighter, *const p2 = group2.currentFighter;
    MapMain* const map = gameRunData.map;
    // Checked before anything is built. The exception is caught in `doStartGame`, which shows the
    // alert.
    if (!p1 || !p2 || !map) throw std::runtime_error("创建游戏失败");

    const bool training = GameMode::currentMode == GameMode::TRAINING;
    if (training) {
        trainingCtrl_ = std::make_unique<TrainingCtrler>();
        trainingCtrl_->initlize({p1, p2});
        gameRunData.gameTimeMax = -1;
    }
    addFighter(p1, 1);
    addFighter(p2, 2);
    map->initlize();
    gameState->initFight(&group1, &group2, map);
    // After `initFight`, so that the rules get the camera as the state has it once the fight is
    // set up.
    GameLogic::initGameLogic(map, gameState->camera());
    mainLogicCtrl_ = std::make_unique<GameMainLogicCtrler>();
    mainLogicCtrl_->initlize(&teamMap_);

    // In training the fighters may act at once. Otherwise this stays off while `startCtrl_` opens
    // the fight.
    actionEnable = training;
    if (training) {
        gameState->gameUI()->fadIn();
        SoundCtrl::I().playFightBGM("map");
    } else {
        startCtrl_ = makeRef<GameStartCtrl>(gameState);
        startCtrl_->start1v1(p1, p2);
    }
    GameInterface::instance->afterBuildGame();
}

void GameCtrl::addFighter(FighterMain* fighter, int team)
{
    if (!fighter) return;
    Ref<IFighterActionCtrl> source;                     // none: he stands idle
    // Team 1 is always driven by keys. Team 2 gets the computer in these modes, otherwise keys
    // too, except in training.
    if (team == 2 && (GameMode::isVsCPU(false) || GameMode::isAcrade())) {
        const auto computer = makeRef<FighterAICtrl>();
        computer->AILevel = MessionModel::I().AI_LEVEL;
        computer->fighter = fighter;
        source = computer;
    } else if (team == 1 || GameMode::currentMode != GameMode::TRAINING) {
        const auto player = makeRef<FighterKeyCtrl>();
        player->inputType = team == 1 ? GameInputType::P1 : GameInputType::P2;
        player->classicMode = GameData::I().config.keyInputMode == 1;
        source = player;
    }
    fighter->initlize();
    if (source) fighter->setActionCtrl(source);
    addGameSprite(team, fighter);
}

void GameCtrl::addGameSprite(int teamId, IGameSprite* sp)
{
    gameState->addGameSprite(sp);
    TeamVO* const team = teamMap_.getTeam(teamId);
    if (!team) return Debugger::log("GameCtrl.addGameSprite :: team is null!");
    sp->team = team;
    team->addChild(sp);
    // Only fighters are given targets: the teams other than their own.
    if (FighterMain* fighter = sp->asFighter()) fighter->targetTeams = teamMap_.getOtherTeams(teamId);
}

void GameCtrl::removeGameSprite(IGameSprite* sp)
{
    // The state and the team may hold the last references. This one keeps the sprite alive until
    // `destory` below has run.
    const Ref<IGameSprite> kept(sp);
    gameState->removeGameSprite(sp);
    if (sp->team) sp->team->removeChild(sp);
    else Debugger::log("GameCtrl.removeGameSprite :: team is null!");
    sp->destory(false);
}

TeamVO* GameCtrl::getEnemyTeam(const IGameSprite* sp) const
{
    // Only teams 1 and 2 have an opposite. A sprite without a team counts as 0 and gets null.
    const int team = sp->team ? sp->team->id : 0;
    return team == 1 ? teamMap_.getTeam(2) : team == 2 ? teamMap_.getTeam(1) : nullptr;
}

FighterAttacker* GameCtrl::getAttacker(std::string_view name, int team) const
{
    return fighterEventCtrl_ ? fighterEventCtrl_->getAttacker(name, team) : nullptr;
}

void GameCtrl::destory()
{
    // Comes first, so that no frame is rendered while the parts below are being released.
    GameRender::remove(this);
    GameLogic::clear();
    GameInputer::clearInput();
    fighterEventCtrl_ = nullptr;
    mainLogicCtrl_ = nullptr;
    trainingCtrl_ = nullptr;
    startCtrl_ = nullptr;
    endCtrl_ = nullptr;
    gameState = nullptr;
    // The loser who continues is taken into the next match. He must not keep hold of the teams of
    // this one, which are cleared next.
    if (FighterMain* kept = gameRunData.continueLoser) {
        kept->team = nullptr;
        kept->targetTeams.clear();
    }
    teamMap_.clear();
    GameConfig::SPEED_PLUS = GameConfig::SPEED_PLUS_DEFAULT();          // a slow motion ends with its fight
    gameRunData.p1FighterGroup.destoryFighters(gameRunData.continueLoser);
    gameRunData.p2FighterGroup.destoryFighters();
    // With a loser kept, the run data and the loaded movies stay as well: `dispose` would stop the
    // clips he is drawn with.
    if (!gameRunData.continueLoser) {
        gameRunData.clear();
        GameLoader::dispose();
    }
    gameRunning_ = false;
}
