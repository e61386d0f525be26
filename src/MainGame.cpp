/*
 * Starts the engine and leads from screen to screen. initlize hands startEngine to ResUtils as a
 * callback; startEngine creates stageCtrl and the loading screen, which in turn receives the
 * callback that prepares EffectModel and calls initBack. The go methods build a screen and give it
 * to stageCtrl, so they need startEngine to have run.
 */
#include "MainGame.h"
#include "GameConfig.h"
#include "ctrl/GameRender.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/EffectModel.h"
#include "data/GameData.h"
#include "input/GameInputer.h"
#include "interfaces/GameInterface.h"
#include "state/CongratulateState.h"
#include "state/CreditsState.h"
#include "state/GameLoadingState.h"
#include "state/GameOverState.h"
#include "state/GameState.h"
#include "state/HowToPlayState.h"
#include "state/LoadingState.h"
#include "state/LogoState.h"
#include "state/MenuState.h"
#include "state/SelectFighterStage.h"
#include "state/SettingState.h"
#include "ui/GameUI.h"
#include "utils/GameLoger.h"
#include "utils/ResUtils.h"

// I() dereferences this pointer, so a MainGame has to be constructed before anybody calls it.
MainGame::MainGame() { instance_ = this; }

MainGame::~MainGame()
{
    GameUI::closeConfrim();
    GameUI::closeAlert();
    // stageCtrl is static and would outlive this object. It is cleaned and destroyed here, while
    // root_ still exists, since members go only after the destructor's body.
    if (stageCtrl) stageCtrl->clean();
    stageCtrl = nullptr;
}

void MainGame::initlize(Container* root, std::function<void()> initBack, std::function<void(const std::string&)> initFail)
{
    // Whatever goes wrong before the title is told to the player: there is nothing else that he could do.
    const auto orTell = [initFail](std::function<void()> step) {
        // The try block sits inside the returned function because the step runs when it is called
        // back, where a try around the code of initlize would not cover it.
        return [=] {
            try {
                step();
            } catch (const std::exception& error) {
                GameLoger::log(error.what());
                initFail(error.what());
            }
        };
    };
    const auto loaded = orTell([initBack] {
        EffectModel::I().initlize();
        initBack();
    });
    // Captures root as a Ref, which keeps the container alive until the resources are ready.
    const auto start = orTell([this, root = Ref(root), loaded] {
        root_ = root;
        startEngine(loaded);
    });
    ResUtils::I().initalize(start, initFail);
}

void MainGame::startEngine(std::function<void()> loaded)
{
    GameLoger::log("res init ok");
    GameLoger::log("init game render");
    GameRender::initlize();
    GameLoger::log("init game inputer");
    GameInputer::initlize();
    GameLoger::log("init game data");
    GameData::I().loadData();
    GameLoger::log("init config");
    GameData::I().config.applyConfig();
    GameLoger::log("init inputer config");
    GameInputer::updateConfig();
    GameLoger::log("init scroll");
    root_->scrollRect = Rect{0, 0, GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y};
    GameLoger::log("init stagectrl");
    stageCtrl = std::make_unique<PelStageCtrl>(root_);
    GameLoger::log("init loading");
    const auto loading = makeRef<GameLoadingState>();
    stageCtrl->goStage(loading);
    // Called once the loading screen is on stage; the local Ref holds the screen until then.
    // `loaded` carries its own error handling, so a failure there still reaches initFail.
    loading->loadGame(std::move(loaded));
}

void MainGame::setFPS(double fps)
{
    fps_ = fps;
    Stage::I().frameRate = fps;
}

void MainGame::show(const Ref<Istage>& stage, bool sameChange)
{
    stageCtrl->goStage(stage, sameChange);
    // Screens shown this way run at FPS_UI, 30 frames a second. goGame does not come through here,
    // because a fight has its own rate.
    setFPS(GameConfig::FPS_UI);
}

void MainGame::goLogo() { show(makeRef<LogoState>()); }

void MainGame::goMenu()
{
    // Puts all four automatic switches back to true before the menu is built, whatever an earlier
    // mode left in them.
    GameCtrl::I().autoEndRoundAble = GameCtrl::I().autoStartAble = true;
    SelectFighterStage::AUTO_FINISH = LoadingState::AUTO_START_GAME = true;
    show(makeRef<MenuState>());
}

void MainGame::goHowToPlay() { show(makeRef<HowToPlayState>()); }
void MainGame::goSelect() { show(makeRef<SelectFighterStage>()); }
void MainGame::loadGame() { show(makeRef<LoadingState>(), true); }

void MainGame::goGame()
{
    stageCtrl->goStage(makeRef<GameState>());
    GameCtrl::I().startGame();
    // Read after startGame, so a rate that setGameFps has set by then is the one that counts.
    setFPS(GameConfig::FPS_GAME);
}

void MainGame::goOption() { show(makeRef<SettingState>()); }

void MainGame::goContinue()
{
    auto over = makeRef<GameOverState>();
    // The same class serves the continue and the game over screen; which one it is gets chosen
    // before it goes on stage.
    over->showContinue();
    show(over);
}

void MainGame::goGameOver()
{
    auto over = makeRef<GameOverState>();
    over->showGameOver();
    show(over);
}

void MainGame::goCredits() { show(makeRef<CreditsState>()); }
void MainGame::goCongratulations() { show(makeRef<CongratulateState>()); }

void MainGame::moreGames() { GameInterface::instance->moreGames(); }
void MainGame::submitScore() { GameInterface::instance->submitScore(GameData::I().score); }
void MainGame::showRank() { GameInterface::instance->showRank(); }
