// What M096, M098, M103, M104, M106 and M109 do beyond their timetables, as a player meets it.
#include "Sparring.h"

namespace {
const std::set<Action> superKeys{Action::superSkill}, risingSuperKeys{Action::up, Action::superSkill};

// Adds a blow against a that needs no move from b, and the way to the two-sword state.
struct Behaviour096Test : Sparring {
    void strikeHim()
    {
        // Handed straight to beHit, so neither distance nor timing can make it miss. Naming b as
        // owner gives a counter somebody to answer.
        const auto blow = makeRef<HitVO>(HitRecord{.id = "k1", .power = 40});
        blow->owner = b;
        a->beHit(blow, {});
    }
    void takeSecondSword()
    {
        // Standing before and after lets the change of weapon finish before the caller presses
        // anything.
        stand(40);
        press({Action::drevai});
        stand(40);
    }
};
}

TEST_F(Behaviour096Test, M096HealsTenTimesOrUntilSheDoesSomethingElse)
{
    start("m096");
    for (const bool breaksOff : {false, true}) {
        stand(300);
        // Low enough that the full healing is not cut off at hpMax.
        a->hp = 100;
        press(risingSuperKeys);
        // The attack being on offer marks the point where she can break off.
        ASSERT_TRUE(until([&] { return armed().attack == "砍1"; }));
        if (breaksOff) press({Action::attack});
        stand(300);
        // One helping is 3% of hpMax, ten are 30%. With an hpMax of 1000 that is 130 after
        // breaking off and 400 otherwise.
        EXPECT_NEAR(a->hp, 100 + a->hpMax * (breaksOff ? 0.03 : 0.3), 1);
    }
}

TEST_F(Behaviour096Test, M096sCloudGoesWhenItFindsNobody)
{
    start("m096");
    stand(100);
    press(lastSuperKeys);
    ASSERT_TRUE(until([&] { return shown() == "超必杀2"; }));
    // b changes sides when the super is already under way, so the cloud comes out with nobody
    // before it.
    b->x = a->x - 100;
    // Has to come first: helpers() is also 0 before the cloud appears, and the last check would
    // pass too early.
    ASSERT_TRUE(until([&] { return bool(a->getCtrler()->getMcCtrl()->getAttacker("zzz2")); }));
    EXPECT_TRUE(until([&] { return helpers() == 0; }));
}

TEST_F(Behaviour096Test, M098LiesInWaitUntilTheOpponentComesOrTheRoundIsOver)
{
    start("m098");
    for (const bool comes : {true, false}) {
        stand(700);
        press(superKeys);
        // Ten seconds show that the wait does not run out by itself; only then is one of the two
        // endings brought about.
        fight.frames(10 * GameConfig::FPS_GAME);
        ASSERT_EQ(shown(), "必杀0");
        if (comes) b->x = a->x + 30;
        else fight.match.gameRunData.gameTime = 1;
        EXPECT_TRUE(until([&] { return shown() == (comes ? "必杀1" : "胜利"); }));
    }
}

TEST_F(Behaviour096Test, M103WeakensTheOpponentUntilHeIsNextHurt)
{
    start("m103");
    const auto stats = [&] { return std::tuple(b->speed, b->heavy, b->jumpPower); };
    // A speed of 15 loses 5, but 3 goes down to 1 only, so a slow opponent can still walk.
    for (const auto& [speed, weakened] : {std::pair{15.0, 10.0}, {3.0, 1.0}}) {
        b->speed = speed, b->hp = b->hpMax;
        stand(40);
        press(risingSuperKeys);
        // The weakening is a second super pressed out of the first, so the test waits until that
        // one is on offer.
        ASSERT_TRUE(until([&] { return armed().bishaUP == "上必杀2"; }));
        press(risingSuperKeys);
        stand(40);
        EXPECT_EQ(stats(), std::tuple(weakened, 11, 17));
        press({Action::attack});
        stand(40);
        // The next hurt must give back the speed set for this round, not a fixed one, and the
        // other two values with it.
        EXPECT_EQ(stats(), std::tuple(speed, 6, 20));
    }
}

TEST_F(Behaviour096Test, M104GetsHisGaugeBackForASuperThatCannotBegin)
{
    start("m104");
    for (const auto& keys : {lastSuperKeys, risingSuperKeys}) {         // with one sword; out of reach
        stand(300);
        press(keys);
        EXPECT_EQ(a->qi, 300);
        EXPECT_FALSE(shown().ends_with("必杀"));
    }
}

TEST_F(Behaviour096Test, M104sComboKeepsItsStageThroughABlowAndEndsWithOneSword)
{
    start("m104");
    takeSecondSword();
    press(lastSuperKeys);
    EXPECT_LT(a->qi, 100);
    for (const std::string stage : {"一式", "二式", "三式", "一式", "二式", "三式", "终式-突刺"}) {
        // Both times the third stage is due, a is hit first. The stage must still be the one on
        // offer afterwards.
        if (stage == "三式") strikeHim();
        stand(40);
        ASSERT_EQ(armed().bishaSUPER, stage);
        // With nothing in the gauge, a step that asked for a price could not begin.
        a->qi = 0;
        const double hp = b->hp = b->hpMax;
        press(lastSuperKeys);
        EXPECT_EQ(shown(), stage);
        EXPECT_TRUE(until([&] { return b->hp < hp; })) << stage;
    }
    stand(40);
    // After the final thrust both the super and the plain attack are those of one sword again.
    EXPECT_EQ(armed().bishaSUPER, "超必杀");
    press({Action::attack});
    EXPECT_EQ(shown(), "砍1");

    takeSecondSword();
    press({Action::attack});
    EXPECT_EQ(shown(), "二刀流1");
}

TEST_F(Behaviour096Test, TheFencersRushCarriesEvenAGiantAndEndsAtTheRealWall)
{
    for (const char* fencer : {"m104", "m179", "m180"}) {
        start(fencer);
        // From 700 the rush ends in the open, from 1000 at the wall; the label tells the two
        // apart.
        for (const double from : {700, 1000}) {
            stand(60);
            // The inner assignment runs first, so b lands 60 ahead of a's new place: 700 gives
            // 760. stand() has to come before it, as it places them too.
            b->x = (a->x = from) + 60;
            press({Action::skill});
            ASSERT_TRUE(until([&] { return shown() == "壁咚" || shown() == "js1"; }));
            EXPECT_EQ(shown(), from == 700 ? "js1" : "壁咚") << fencer;
            // Starting 60 ahead, b must have been carried more than 140 further.
            EXPECT_GT(b->x, from + 200) << fencer;
        }
    }
}

TEST_F(Behaviour096Test, M106AnswersABlowWhileHeStandsAndHitsOnEveryFrameOfHisSkill)
{
    start("m106");
    stand(40);
    // Six hits of 25 each, 150 in all; a hit that counted once for the whole move would leave 25.
    EXPECT_EQ(damageOf([&] { press({Action::skill}); }), 6 * 25);
    const double hp = a->hp;
    // Here the damage measured is b's, who struck: the answer costs him 160 while a loses nothing.
    EXPECT_EQ(damageOf([&] { strikeHim(); }), 160);
    EXPECT_EQ(a->hp, hp);
}

TEST_F(Behaviour096Test, M109PaysForHisSupersOnlyAboveThreeHundredHitPoints)
{
    start("m109");
    // Keys, hp before and hp after. The supers cost 100 and 200, so 301 becomes 201 or 101, while
    // at exactly 300 nothing is taken. The damage must exceed 300 in all four cases.
    for (const auto& [keys, before, after] :
        {std::tuple{superKeys, 301, 201}, {superKeys, 300, 300}, {lastSuperKeys, 301, 101}, {lastSuperKeys, 300, 300}}) {
        stand(40);
        a->hp = before;
        EXPECT_GT(damageOf([&] { press(keys); }), 300);
        EXPECT_EQ(a->hp, after);
        EXPECT_TRUE(b->getDisplay()->visible);
    }
}
