#pragma once
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MessionModel.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterAICtrl.h"
#include "harness/Game.h"
#include "platform/display/Stage.h"
#include "state/GameState.h"
#include <cstdint>

/// Fights of the real game, without the way through the menus.
class Fight {
public:
    /// Waits for the title.
    Fight() { game.toTitle(); }

    /// Up to the first frame of the fight stage. One seed gives one fight.
    void start(int mode, const std::string& map = "ring", uint64_t seed = 1)
    {
        GameMode::currentMode = mode;
        GameData::I().p1Select = picksOf(fighter);
        GameData::I().p2Select = picksOf(opponent.empty() ? fighter : opponent);
        GameData::I().selectMap = map;
        if (GameMode::isAcrade()) {
            MessionModel::I().reset();
            MessionModel::I().initMession();
        }
        match.fightSeed = seed;
        MainGame::I().loadGame();
        if (!game.until([this] { return match.gameState; }, 30)) throw std::runtime_error("no fight: " + game.trace.back());
    }
    /// Until the fighters take commands.
    bool toRound()
    {
        return game.until([this] { return match.actionEnable; }, 30);
    }
    /// The computer takes over the first side, too.
    void letComputersFight(int level = 6)
    {
        const auto computer = makeRef<FighterAICtrl>();
        computer->AILevel = level;
        computer->fighter = p1();
        p1()->setActionCtrl(computer);
    }
    void frames(int count)
    {
        for (int i = 0; i < count; ++i) Stage::I().advance();
    }
    /// Whatever the two are doing, a plain blow lands.
    void hit(FighterMain* hitter, FighterMain* target, const std::string& id = "k1")
    {
        const auto hitvo = makeRef<HitVO>(HitRecord{.power = 40});
        hitvo->id = id;
        hitvo->owner = hitter;
        target->idle();
        target->isAllowBeHit = true;
        target->beHit(hitvo, Rect{target->x, target->y - 50, 10, 10});
        hitter->hit(hitvo, target);
    }
    void knockOut(FighterMain* loser)
    {
        loser->hp = 1;
        hit(loser == p1() ? p2() : p1(), loser);
    }

    /// Whether a line of a fight's trace tells of a fault: all do, but for labels that a fighter may lack and the screen that
    /// follows.
    static bool isError(std::string_view line) { return !line.starts_with("未找到帧：") && line != "初始化选人"; }

    FighterMain* p1() const { return match.gameRunData.p1FighterGroup.currentFighter; }
    FighterMain* p2() const { return match.gameRunData.p2FighterGroup.currentFighter; }

    std::string fighter = "m009", opponent;     ///< no opponent: the fighter's double
    Game game;
    GameCtrl& match = GameCtrl::I();

private:
    /// A team is three of a kind.
    static Ref<SelectVO> picksOf(const std::string& fighter)
    {
        const auto picks = makeRef<SelectVO>();
        const std::string others = GameMode::isTeamMode() ? fighter : "";
        picks->setFighters({fighter, others, others});
        return picks;
    }
};
