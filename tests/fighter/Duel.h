/*
 * Base for tests that let two fighters act on each other through the real match logic. A derived
 * SetUp calls the one here first, builds a movie and hands it to start; from then on a test sets
 * the pads, moves time on with ticks or press, and looks at the fighters and the recorded events.
 * Time is counted in animation ticks, which may each take several logic frames.
 */
#pragma once
#include "ctrl/game_ctrls/GameCtrl.h"
#include "ctrl/game_ctrls/GameMainLogicCtrler.h"
#include "data/TeamMap.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/events/FighterEventDispatcher.h"
#include "harness/Pad.h"
#include "match/World.h"

/// Two fighters of one small movie on the ground, each with a pad. Whoever derives from it says what the movie is.
class Duel : public World {
protected:
    void SetUp() override
    {
        World::SetUp();
        GameInputer::enabled = GameCtrl::I().actionEnable = true;
        for (int side : {0, 1}) {
            team[side] = makeRef<TeamVO>(side + 1);
            pad[side] = makeRef<Pad>();
            GameInputer::setInput(side ? GameInputType::P2 : GameInputType::P1, {pad[side]});
            teams.add(team[side]);
        }
        logic.initlize(&teams);
        for (std::string_view type : {FighterEvent::FIRE_BULLET, FighterEvent::ADD_ATTACKER, FighterEvent::HURT_RESUME,
                 FighterEvent::HURT_DOWN, FighterEvent::DIE})
            FighterEventDispatcher::addEventListener(type, [this](const FighterEvent& event) {
                // The type is copied into a string of its own, so the list stays valid after the
                // event is gone.
                events.emplace_back(event.type);
                // A fired bullet is taken off the scene at once, so that it leaves an entry in the
                // list but cannot hit anybody later.
                if (const auto* bullet = std::get_if<FireBullet>(&event.params)) bullet->mc->removeFromParent();
            });
    }
    void TearDown() override
    {
        for (const auto& fighter : {a, b})
            if (fighter) fighter->destory();
        // The listeners hold a pointer to this fixture, so they must not outlast it.
        FighterEventDispatcher::removeAllListeners();
    }

    /// Puts both on the ground, this far apart, facing each other. `fps`: logic frames a second.
    void start(Movie* movie, double distance = 200, int fps = 30)
    {
        GameConfig::setGameFps(fps);
        a = join(movie, 0);
        b = join(movie, 1);
        a->x = 700, b->x = 700 + distance;
        b->setDirect(-1);
        a->y = b->y = map->playerBottom;
        ticks(1);
    }
    Ref<FighterMain> join(Movie* movie, int side)
    {
        roots[side] = movie->clip("root");
        const auto fighter = makeRef<FighterMain>(roots[side]);
        fighter->team = team[side];
        fighter->targetTeams = {team[1 - side]};
        team[side]->addChild(fighter);
        const auto player = makeRef<FighterKeyCtrl>();
        player->inputType = side ? GameInputType::P2 : GameInputType::P1;
        player->classicMode = true;
        fighter->initlize();
        fighter->setActionCtrl(player);
        return fighter;
    }
    /// One logic frame. True with an animation tick.
    bool frame()
    {
        // With FPS_GAME twice FPS_ANIMATE the second, fourth and sixth frames are ticks. FPS_GAME
        // must not be the smaller one, since the quotient would be 0.
        const bool tick = ++frame_ % (GameConfig::FPS_GAME / GameConfig::FPS_ANIMATE) == 0;
        if (tick) logic.renderAnimate();
        logic.render();
        return tick;
    }
    // frame() counts as 1 on a tick and as 0 otherwise, so this stops right after the logic frame
    // that brought the last tick.
    void ticks(int count)
    {
        while (count > 0) count -= frame();
    }
    /// Holds these controls of the first player for some ticks.
    void press(std::set<GameInputAction> actions, int count = 1)
    {
        // Replaces whatever the pad held before; a key that should stay down longer has to be set
        // on the pad itself.
        pad[0]->held = std::move(actions);
        ticks(count);
        pad[0]->held.clear();
    }
    static FighterMcCtrler& mc(FighterMain* fighter) { return *fighter->getCtrler()->getMcCtrl(); }
    /// The label under way.
    static std::string shown(FighterMain* fighter) { return fighter->getMC()->currentFrameName(); }
    int count(std::string_view event) const { return int(std::count(events.begin(), events.end(), event)); }

    Ref<FighterMain> a, b;
    Ref<Pad> pad[2];
    Ref<TeamVO> team[2];
    Ref<Clip> roots[2];
    std::vector<std::string> events;

private:
    // Declared before the logic, which is given a pointer to it, and so destroyed after it.
    TeamMap teams;
    GameMainLogicCtrler logic;
    int frame_ = 0;
};
