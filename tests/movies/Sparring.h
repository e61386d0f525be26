#pragma once
#include "GameConfig.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <gtest/gtest.h>

using Action = GameInputAction;
inline const std::set<Action> lastSuperKeys{Action::down, Action::superSkill};

/// A player tries a fighter's moves in the real game.
struct Sparring : testing::Test {
    /// Against one who stands still.
    void start(const std::string& fighter, const std::string& opponent = "m009")
    {
        fight.fighter = fighter;
        fight.opponent = opponent;
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        a = fight.p1(), b = fight.p2();
        GameInputer::setInput(GameInputType::P1, {pad});
    }
    void stand(double distance)
    {
        ASSERT_TRUE(until([&] { return shown() == "站立" && b->getMC()->currentFrameName() == "站立"; }));
        b->x = (a->x = 400) + distance;
        a->setDirect(1), b->setDirect(-1);
        a->qi = 300;
        fight.match.gameRunData.gameTime = fight.match.gameRunData.gameTimeMax;
        fight.frames(2);
    }
    void press(std::set<Action> keys)
    {
        pad->held = std::move(keys);
        fight.frames(4);
        pad->held.clear();
        fight.frames(1);
    }
    bool until(const std::function<bool()>& condition)
    {
        for (int frames = 40 * GameConfig::FPS_GAME; frames > 0 && !condition(); --frames) fight.frames(1);
        return condition();
    }
    /// The hit points that the opponent loses until both stand again.
    double damageOf(const std::function<void()>& play)
    {
        b->hp = b->hpMax;
        play();
        stand(40);
        return b->hpMax - b->hp;
    }
    std::string shown() const { return a->getMC()->currentFrameName(); }
    const FighterAction& armed() const { return a->getCtrler()->getMcCtrl()->getAction(); }
    size_t helpers() const { return a->team->children.size() - 1; }

    Fight fight;
    Ref<Pad> pad = makeRef<Pad>();
    FighterMain *a, *b;
};
