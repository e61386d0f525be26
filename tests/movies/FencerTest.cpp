// M104, M179 and M180: two stances, a chain of free supers, and a rush that carries the opponent.
#include "movies/Sparring.h"

namespace {
struct Fencers : Sparring {
    // Ends with a second stand(), so the move under test starts from full gauge and at close
    // range.
    void takeSecondSword()
    {
        stand(40);
        press(a, {drevai});
        stand(40);
    }
};
}

TEST_F(Fencers, M104GetsHisGaugeBackForASuperThatCannotBegin)
{
    start("m104");
    // Both supers are refused, for different reasons, and must leave the gauge at 300.
    for (const auto& keys : {Keys{down, superSkill}, Keys{up, superSkill}}) {         // with one sword; out of reach
        stand(300);
        press(a, keys);
        EXPECT_EQ(a->qi, 300);
        EXPECT_FALSE(shown().ends_with("必杀"));
    }
}

TEST_F(Fencers, M104sComboKeepsItsStageThroughABlowAndEndsWithOneSword)
{
    start("m104");
    takeSecondSword();
    press(a, {down, superSkill});
    EXPECT_LT(a->qi, 100);
    // The three stages come round twice before the finishing thrust.
    for (const std::string stage : {"一式", "二式", "三式", "一式", "二式", "三式", "终式-突刺"}) {
        // He is struck before each "三式", which must not throw the chain back to its start.
        if (stage == "三式") rest(), isAttacked();
        stand(40);
        ASSERT_EQ(armed().bishaSUPER, stage);
        // With an empty gauge the stage can only begin if it is free.
        a->qi = 0;
        const double hp = b->hp = b->hpMax;
        a.held = {down};
        fight.frames(4);                                // he guards before the second key is down
        press(a, {down, superSkill});
        EXPECT_EQ(shown(), stage);
        EXPECT_TRUE(until([&] { return b->hp < hp; })) << stage;
    }
    // After the finisher the first super is on offer again and the attack is the one-sword "砍1";
    // taking the second sword turns it into "二刀流1".
    stand(40);
    EXPECT_EQ(armed().bishaSUPER, "超必杀");
    press(a, {attack});
    EXPECT_EQ(shown(), "砍1");

    takeSecondSword();
    press(a, {attack});
    EXPECT_EQ(shown(), "二刀流1");
}

TEST_F(Fencers, M179NeedsTwoBladesForHisSevenFreeSteps)
{
    start("m179");
    stand(40);
    // With one blade the super is refused; the down and dash further on gives him the second.
    press(a, {down, superSkill});
    EXPECT_EQ(a->qi, 300) << "given back";
    stand(40);
    press(a, {down, dash});
    for (const char* step : {"超必杀", "一式", "二式", "三式", "一式", "二式", "三式", "终式-突刺"}) {
        stand(40);
        // Only the first step is paid for; the seven after it start from an empty gauge. The
        // std::string makes this a comparison of text, not of pointers.
        if (step != std::string("超必杀")) a->qi = 0;
        b->hp = b->hpMax;
        press(a, {down, superSkill});
        EXPECT_EQ(shown(), step);
        stand(40);
        EXPECT_LT(b->hp, b->hpMax) << step;
    }
    press(a, {attack});
    EXPECT_EQ(shown(), "砍1") << "with one blade again";
}

TEST_F(Fencers, M179sQuickRecoveryLeavesHisBladesAsTheyAre)
{
    for (const char* fencer : {"m179", "m180"}) {
        start(fencer);
        stand(40);
        press(b, {skill});
        // The quick recovery is available only in this state, so the dash has to wait for it.
        ASSERT_TRUE(until([&] { return a->actionState == FighterActionState::HURT_DOWN_TAN; }));
        press(a, {dash});
        EXPECT_EQ(shown(), "起身");
        stand(40);
        press(a, {attack});
        // "砍1" is the attack with one blade, so recovering has not given him a second.
        EXPECT_EQ(shown(), "砍1") << fencer;
    }
}

TEST_F(Fencers, TheFencersRushCarriesEvenAGiantAndEndsAtTheRealWall)
{
    for (const char* fencer : {"m104", "m179", "m180"}) {
        start(fencer);
        for (const double from : {700, 1000}) {
            stand(60);
            // Moves the pair to the place under test: from 700, b starts at 760.
            b->x = (a->x = from) + 60;
            press(a, {skill});
            ASSERT_TRUE(until([&] { return shown() == "壁咚" || shown() == "js1"; }));
            // From 700 the rush ends in the open, from 1000 at the wall.
            EXPECT_EQ(shown(), from == 700 ? "js1" : "壁咚") << fencer;
            // From 700, b must pass 900, so he has been carried more than 140 pixels and not
            // merely struck.
            EXPECT_GT(b->x, from + 200) << fencer;
        }
    }
}
