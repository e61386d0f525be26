// What fighters send off: animals, doubles, mines and volleys.
#include "fighter/FighterAttacker.h"
#include "movies/Sparring.h"

using Attackers = Sparring;

TEST_F(Attackers, M090sGhostLeavesTheMatchRunningWhateverHeIsDoing)
{
    // For this case he must first be in his super, and a plain attack pressed then must not break
    // it off.
    const auto strikesAfterIt = [&] {
        EXPECT_TRUE(until([&] { return shown() == "必杀2"; }));
        press(a, {attack});
        EXPECT_EQ(shown(), "必杀2") << "his super goes on";
    };
    // Five things that may happen while the ghost is out: a strike during the super, a hit between
    // the two fighters, and the keys down, left and jump held.
    const std::function<void()> meanwhile[]{strikesAfterIt, [&] { fight.hit(b.fighter, a.fighter); }, [&] { a.held = {down}; },
        [&] { a.held = {left}; }, [&] { a.held = {jump}; }};
    for (const auto& happen : meanwhile) {
        start("m090");
        stand(700);
        press(a, {superSkill});
        ASSERT_TRUE(until([&] { return shown() == "站立"; }));
        fight.frames(GameConfig::FPS_GAME / 4);
        happen();
        fight.frames(GameConfig::FPS_GAME);
        a.held.clear();
        // The ghost must be gone and he must stand again before the walk below. The pointer
        // difference gives the index of the case, from 0 to 4.
        ASSERT_TRUE(until([&] { return shown() == "站立" && helpers() == 0; })) << "case " << &happen - meanwhile;
        stand(200);
        // Walking shows that he still obeys his keys after the ghost has left.
        press(a, {right});
        EXPECT_GT(a->x, 400) << "case " << &happen - meanwhile;
    }
}

TEST_F(Attackers, M091RollsHisBoulderOnlyAtWhomTheStonesHold)
{
    start("m091");
    for (const double distance : {300, 700}) {
        stand(distance);
        const double damage = damageOf([&] {
            press(a, {down, skill});
            EXPECT_EQ(goesOnTo("招22"), distance < 500);
            EXPECT_TRUE(until([&] { return helpers() == 0; }));
        });
        // Both checks compare two truths: at 300 the boulder must follow and the damage reach 170,
        // while at 700 neither may happen.
        EXPECT_EQ(damage >= 170, distance < 500);
    }
}

TEST_F(Attackers, NoneCallsADeadManBack)
{
    const struct {
        const char* fighter;
        Keys keys;
        const char *attacker, *call;
        int frames;             ///< from its start to his death: it calls when his stun is over
    } cases[]{{"m091", {down, skill}, "tu", "招22", 1}, {"m090", {superSkill}, "fenshen2", "必杀2", 25},
        {"m210", {up, attack}, "pp", "mank", 20}};
    for (const auto& [fighter, keys, attacker, call, frames] : cases) {
        SCOPED_TRACE(fighter);
        start(fighter);
        stand(100);
        press(a, keys);
        // The capture makes a plain variable of attacker, because lambdas could not capture
        // structured bindings before C++20.
        ASSERT_TRUE(until([&, attacker = attacker] { return hasSent(attacker); }));
        fight.frames(frames);
        fight.knockOut(a.fighter);
        // The attacker is already out when its sender dies, and its later call must not move him
        // to the labelled move.
        EXPECT_FALSE(reaches(call, 4));
    }
}

TEST_F(Attackers, M093HasOneDogAtATime)
{
    start("m093");
    stand(700);
    for (int whistles = 0; whistles < 2; ++whistles) {
        press(a, {up, skill});
        ASSERT_TRUE(until([&] { return shown() == "站立"; }));
        // The second whistle comes while the first dog is still out, yet the count stays at one.
        EXPECT_EQ(helpers(), 1u);
    }
    ASSERT_TRUE(until([&] { return helpers() == 0; }));
    press(a, {up, skill});
    EXPECT_TRUE(until([&] { return helpers() == 1; }));
}

TEST_F(Attackers, M096sCloudGoesWhenItFindsNobody)
{
    start("m096");
    stand(100);
    press(a, {down, superSkill});
    ASSERT_TRUE(until([&] { return shown() == "超必杀2"; }));
    // The opponent changes sides only once the super is under way, so it starts normally but the
    // cloud finds him 100 behind its sender.
    b->x = a->x - 100;
    ASSERT_TRUE(until([&] { return hasSent("zzz2"); }));
    EXPECT_TRUE(until([&] { return helpers() == 0; }));
}

TEST_F(Attackers, M099sSwordWaitsForHisCloseUpAndStrikesFromAfar)
{
    start("m099");
    // At a distance of 400 the sword must land exactly one blow.
    EXPECT_EQ(play({down, superSkill}, 400).blows["sbs"], 1);
}

TEST_F(Attackers, M138sDoublesRestBetweenErrands)
{
    start("m138");
    // Qi is set to zero first, so a rise by the end of the move is the sign that the doubles were
    // sent. It returns false when the keys brought no gain.
    const auto doublesSent = [&] {
        stand(500);
        const double qi = a->qi = 0;
        press(a, {up, attack});
        until([&] { return shown() == "站立"; });
        return a->qi > qi;
    };
    EXPECT_TRUE(doublesSent());
    EXPECT_EQ(helpers(), 2u);
    EXPECT_FALSE(doublesSent());
    // The second try came too early and failed. After these further frames the doubles can go
    // again.
    fight.frames(87);
    EXPECT_TRUE(doublesSent());
}

TEST_F(Attackers, M187AndM215LooseThirteenShotsInARow)
{
    for (const char* fighter : {"m187", "m215"}) {
        start(fighter);
        stand(500);
        press(a, {superSkill});
        ASSERT_TRUE(until([&] { return helpers() == 13; })) << fighter;
        std::vector<Rect> shots;
        // The team's children include the fighter himself, who is no shot and is left out.
        for (const auto& sprite : a->team->children)
            if (sprite != a.fighter) shots.push_back(*sprite->getArea());
        // The children need not be in order of place, so they are sorted by x before neighbours
        // are compared. Thirteen shots give twelve gaps, each of which must exceed 20.
        std::ranges::sort(shots, {}, &Rect::x);
        for (size_t i = 1; i < shots.size(); ++i) EXPECT_GT(shots[i].x - shots[i - 1].x, 20) << fighter << ", shot " << i;
    }
}

TEST_F(Attackers, M210SetsHisMinesOffWithTheNextOnes)
{
    start("m210");
    stand(700);
    press(a, {down, skill});
    rest();
    // The first set is held here because the same names are looked up again below for the second
    // set.
    const Ref<FighterAttacker> first = fight.match.getAttacker("bz", 1), last = fight.match.getAttacker("bz3", 1);
    ASSERT_TRUE(first && last);
    EXPECT_EQ(first->mc()->currentLabel(), "");
    press(a, {down, skill});
    fight.frames(8);
    EXPECT_EQ(first->mc()->currentLabel(), "boom");
    EXPECT_EQ(last->mc()->currentLabel(), "boom");
    rest();
    // This lookup comes after the first set has gone off, so it finds a mine of the second set,
    // and the opponent is put right on it.
    b->x = fight.match.getAttacker("bz3", 1)->x;
    fight.game.run(1);
    EXPECT_LE(b->hp, b->hpMax - 80) << "he has stepped on one";
}
