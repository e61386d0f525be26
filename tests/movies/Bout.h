/*
 * Runs a two-player match with a pad on each side and lets tests drive and question it. start()
 * has to come first, because the fighters in a and b are null until then. stand(), press() and
 * until() all step the same Fight, so game time passes in each of them. unrest() judges the
 * present state, while errors() searches the trace gathered since the last start().
 */
#pragma once
#include "GameConfig.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <cstdint>
#include <gtest/gtest.h>

/// Two players at their keys, in the real game.
struct Bout {
    using enum GameInputAction;
    using Keys = std::set<GameInputAction>;

    struct Player {
        FighterMain* operator->() const { return fighter; }
        std::string_view shown() const { return fighter->getMC()->clip()->currentLabel(); }
        int frame() const { return fighter->getMC()->clip()->currentFrame(); }
        bool stands() const { return fighter->getMC()->currentFrameName() == "站立"; }
        bool isStunned() const { return fighter->actionState == FighterActionState::HURT_ING; }
        bool isFree() const { return !fighter->getCtrler()->getMcCtrl()->getAction().moveLeft.empty() && !fighter->isInAir; }

        FighterMain* fighter = nullptr;
        Ref<Pad> pad = makeRef<Pad>();
        // Refers to the set inside pad, so pad must be declared, and thus initialised, before it.
        Keys& held = pad->held;
    };

    /// Until they take commands.
    void start(const std::string& fighter, const std::string& opponent, uint64_t seed = 1)
    {
        fight.fighter = fighter;
        fight.opponent = opponent;
        // A test may call start() several times; keys still held would otherwise carry over into
        // the new match.
        a.held = b.held = {};
        GameInputer::setInput(GameInputType::P1, {a.pad});
        GameInputer::setInput(GameInputType::P2, {b.pad});
        fight.start(GameMode::SINGLE_VS_PEOPLE, "ring", seed);
        a.fighter = fight.p1(), b.fighter = fight.p2();
        fight.toRound();
        // Leaves errors() only what happens from here on.
        fight.game.trace.clear();
    }
    /// Face to face, with full gauges.
    void stand(double distance, double x = 400)
    {
        // The inner assignment runs first: x 400 and distance 100 put a at 400 and b at 500.
        b->x = (a->x = x) + distance;
        a->setDirect(1), b->setDirect(-1);
        a->qi = b->qi = 300;
        fight.frames(2);
    }
    // The last frame, without keys, separates two presses in a row, so they are not taken for one
    // long hold.
    void press(Player& player, Keys keys)
    {
        player.held = std::move(keys);
        fight.frames(4);
        player.held.clear();
        fight.frames(1);
    }
    bool until(const std::function<bool()>& condition, double seconds = 20) { return fight.game.until(condition, seconds); }

    bool isBlack() const { return !fight.match.gameState->getMap()->mapLayer->visible; }
    /// What is not as it should be between two who have let go of their keys; empty when nothing.
    std::string unrest() const
    {
        // Has to come first, as isBlack() goes through gameState.
        if (!fight.match.gameState) return "";
        if (isBlack()) return "the stage is black";
        if (GameConfig::SPEED_PLUS != GameConfig::SPEED_PLUS_DEFAULT()) return "slow motion";
        for (const Player* player : {&a, &b}) {
            // Each text begins with its own space, giving for example "m054 站立 is hidden".
            const auto tell = [&](const char* what) { return (*player)->data->id + " " + std::string(player->shown()) + what; };
            if (!player->isFree()) return tell(" is not free");
            if (!(*player)->isAllowBeHit) return tell(" can't be hit");
            if (!(*player)->getDisplay()->visible) return tell(" is hidden");
        }
        return "";
    }
    /// The lines of the trace that tell of a fault.
    std::vector<std::string> errors() const
    {
        std::vector<std::string> lines;
        std::ranges::copy_if(fight.game.trace, std::back_inserter(lines), Fight::isError);
        return lines;
    }

    Fight fight;
    Player a, b;
};
