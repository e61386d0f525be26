/*
 * Holds one LAN game together for host and guest alike, from the fighter selection until the
 * return to the menu. gameStart opens a session, puts the host's settings in force and listens to
 * every display frame; render then watches for dialogs, silence, a farewell and the menu. An end
 * goes through leave, which restores the settings and input and destroys the session. Code that
 * uses session_ may therefore run only between the two.
 */
#include "mob/ctrls/LANGameCtrl.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "ctrl/StateCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "mob/ctrls/ILANCtrl.h"
#include "mob/ctrls/LanGameMenuCtrl.h"
#include "mob/ctrls/LockFrameLogic.h"
#include "mob/data/HostVO.h"
#include "mob/utils/LANUtils.h"
#include "mob/views/lan/LANGameState.h"
#include "mob/views/lan/LanNotice.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"
#include "ui/GameUI.h"
#include <random>

namespace {
constexpr double NOTICED_WAIT = 1000, FIGHT_PATIENCE = 10'000, LOADING_PATIENCE = 30'000;
constexpr double HANDS_OFF_TIME = 800;              // a player who is still hitting keys would answer a message unread

std::string selectHint(const SelectFighterStage& screen, int side)
{
    if (screen.choosingMap()) return side == 1 ? "" : "主机正在选择场景  THE HOST CHOOSES THE STAGE";
    if (!screen.hasPicked(side)) return side == 1 ? "你是 1P  YOU ARE 1P" : "你是 2P  YOU ARE 2P";
    return screen.hasPicked(3 - side) ? "" : "等待对手选人  THE OTHER PLAYER IS CHOOSING";
}
}

/// All that lasts as long as one LAN game.
struct LANGameCtrl::Session {
    // Not owned: the session only borrows it, and leave calls its dispose before dropping the
    // session.
    ILANCtrl& ctrl;
    const double fighterHP;                         ///< the player's own settings
    const int fightTime;
    LockFrameLogic gate;
    LanGameMenuCtrl menu;
    const Ref<LanNotice> notice = makeRef<LanNotice>();
    int fights = 0;
    double waitingSince = deviceTime();
    std::optional<std::pair<std::string, std::string>> farewell;
};

LANGameCtrl::LANGameCtrl() = default;
LANGameCtrl::~LANGameCtrl() = default;

LANGameCtrl& LANGameCtrl::I()
{
    static LANGameCtrl& instance = *new LANGameCtrl;            // outlives everything that may still ask for it
    return instance;
}

void LANGameCtrl::goLANGameState() { MainGame::stageCtrl->goStage(makeRef<LANGameState>()); }

// ---- the way in

void LANGameCtrl::gameStart(const HostVO& host, ILANCtrl& ctrl, int side)
{
    ConfigVO& config = GameData::I().config;
    side_ = side;
    // The player's own values are saved here, before the next lines overwrite them with the
    // host's.
    session_.reset(new Session{ctrl, config.fighterHP, config.fightTime, LockFrameLogic(ctrl), LanGameMenuCtrl(side)});
    config.fighterHP = host.hp;
    config.fightTime = host.gameTime;
    GameMode::currentMode = host.gameMode == HostVO::TEAM ? GameMode::TEAM_VS_PEOPLE : GameMode::SINGLE_VS_PEOPLE;
    // Has to follow the setting of side_, since the input setup asks side() which devices to use.
    GameInputer::updateConfig();
    GameEvent::addEventListener(GameEvent::FINISH_LOAD_FIGHTER, this, [this](const GameEvent&) { seedFight(); });
    Stage::I().frame.add(this, [this] { render(); });
    MainGame::I().goSelect();
}

void LANGameCtrl::seedFight()
{
    const GameData& data = GameData::I();
    // Made of what both devices know, so they reach the same seed without sending it. The fight's
    // number gives a rematch with equal fighters and map a different text.
    const std::string known =
        data.p1Select->toString() + data.p2Select->toString() + data.selectMap + std::to_string(++session_->fights);
    // char is signed on some platforms and not on others; as uint8_t, bytes above 127 give the
    // same numbers on both devices.
    const std::vector<uint8_t> bytes(known.begin(), known.end());
    uint32_t seed;
    std::seed_seq(bytes.begin(), bytes.end()).generate(&seed, &seed + 1);       // unlike a hash, the same with every compiler
    GameCtrl::I().fightSeed = seed;
}

// Needs seedFight to have run: fights is then 1 for the first fight, which starts at frame 0, and
// the second starts at FIGHT_GAP.
long LANGameCtrl::firstFrame() const { return long(session_->fights - 1) * LANUtils::FIGHT_GAP; }

// ---- every display frame

void LANGameCtrl::render()
{
    if (GameUI::showingDialog()) return leave();        // a fight that could not be loaded: the message needs the keys
    renderWaiting();
    // A copy, because gameEnd destroys the session that holds the original, and the timer needs
    // the text later still.
    if (const auto farewell = session_->farewell) {
        gameEnd();
        messageTimer_.after(HANDS_OFF_TIME, [farewell] { GameUI::alert(farewell->first, farewell->second); });
    } else if (session_->menu.render()) {
        gameEnd();
    }
}

void LANGameCtrl::renderWaiting()
{
    const auto* const select = MainGame::stageCtrl->current<SelectFighterStage>();
    const auto* const loading = MainGame::stageCtrl->current<LoadingState>();
    // Renewed in every frame in which the game runs and loading is not waiting for the other side,
    // so waited measures one unbroken halt. After more than 1 second the notice appears; after
    // more than 10 the game is broken off, or 30 while loading.
    if (GameRender::isRender && !(loading && loading->waiting())) session_->waitingSince = deviceTime();
    const double waited = deviceTime() - session_->waitingSince;
    if (waited > (loading ? LOADING_PATIENCE : FIGHT_PATIENCE)) breakOff("DISCONNECT", "对方没有响应");

    if (waited > NOTICED_WAIT) session_->notice->show("等待对手  WAITING FOR THE OTHER PLAYER", LanNotice::BELOW_FIGHTERS);
    else session_->notice->show(select ? selectHint(*select, side_) : "");
}

// ---- the way out

void LANGameCtrl::breakOff(const std::string& en, const std::string& cn)
{
    // Only notes the reason, as the caller may be inside an object that leave would dispose of;
    // render acts on it later. The first reason stays, even if more follow.
    if (!session_->farewell) session_->farewell = {en, cn};
}

void LANGameCtrl::gameEnd()
{
    leave();
    StateCtrl::I().cancelTrans();
    MainGame::I().goMenu();
}

void LANGameCtrl::leave()
{
    // Both listeners use session_, so they are removed before it is destroyed.
    Stage::I().frame.remove(this);
    GameEvent::removeEventListener(GameEvent::FINISH_LOAD_FIGHTER, this);
    GameCtrl::I().fightSeed.reset();
    // Must be read back while the session still exists, as it holds the only copy of the player's
    // own settings.
    GameData::I().config.fighterHP = session_->fighterHP;
    GameData::I().config.fightTime = session_->fightTime;
    session_->notice->removeFromParent();
    session_->ctrl.dispose();
    session_ = nullptr;
    // Set to 0 before the input is updated, which turns the local devices on again and the socket
    // inputs off.
    side_ = 0;
    GameInputer::updateConfig();
    GameInputer::clearInput();
}
