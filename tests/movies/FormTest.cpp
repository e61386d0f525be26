// Later forms that come, go or behave in a way of their own.
#include "fighter/script/FighterRoot.h"
#include "movies/Sparring.h"

using Forms = Sparring;

TEST_F(Forms, M003sSecondFormHealsTwiceInAJumpAndLandsQuickly)
{
    start("m003");
    stand(300);
    press(a, {drevai});
    stand(300);
    // Set low enough for healing to show; the two heals together must add exactly 10.
    a->hp = 500;
    press(a, {jump});
    ASSERT_TRUE(until([&] { return shown() == "落地"; }));
    fight.game.run(0.3);
    EXPECT_TRUE(a.stands());
    EXPECT_EQ(a->hp, 510);
}

TEST_F(Forms, M054ReachesEachFormByHisOwnKeys)
{
    const Keys change{up, superSkill}, transform{drevai};
    // Each pair gives the keys and the form they must lead to. The first way runs 1, 2, 1, 4 and
    // the second 1, 2, 3, 4, so drevai leads to form 4 from the first form but to form 3 from the
    // second.
    const std::vector<std::pair<Keys, int>> ways[]{
        {{change, 2}, {change, 1}, {transform, 4}},
        {{change, 2}, {transform, 3}, {transform, 4}},
    };
    for (const auto& way : ways) {
        start("m054");
        for (const auto& [keys, next] : way) {
            stand(400);
            press(a, keys);
            ASSERT_TRUE(until([&] { return form() == next && a.shown() == "站立"; }));
        }
        // b stands at 800 and has to walk past 790 within a second, which he could not do in a
        // frozen match.
        b.held = {left};
        EXPECT_TRUE(until([&] { return b->x < 790; }, 1)) << "the match stays frozen";
        b.held.clear();
    }
}

TEST_F(Forms, M054CannotChangeWhileHeRestsAndKeepsHisGauge)
{
    start("m054");
    stand(600);
    press(a, {down, attack});
    ASSERT_TRUE(until([&] { return a.shown() == "站立"; }));
    // Pressed as soon as he stands again, the change is still refused and costs nothing. The same
    // keys work after the further wait and then take 100.
    press(a, {up, superSkill});
    fight.frames(20);
    EXPECT_EQ(form(), 1);
    EXPECT_EQ(a->qi, FighterMain::qiMax);

    fight.frames(20);
    press(a, {up, superSkill});
    EXPECT_TRUE(until([&] { return form() == 2; }, 2));
    EXPECT_EQ(a->qi, FighterMain::qiMax - 100);
}

TEST_F(Forms, M069EntersHisSecondFormInAWhirlOnlyWhenHeHasTransformed)
{
    // Waits for one fixed frame of the opening, so both cases are compared at the same moment.
    const auto whirls = [&] {
        EXPECT_TRUE(until([&] { return shown() == "开场" && a->getMC()->clip()->currentFrame() == 1140; }));
        return sees("air");
    };
    start("m069");
    stand(200);
    press(a, {drevai});
    EXPECT_TRUE(whirls());

    start("m069");
    // Shows the later form without the transformation having been played; sayIntro() then runs the
    // same opening, which must lack the whirl.
    a->getDisplay()->gotoAndStop(3);
    a->getCtrler()->getMcCtrl()->sayIntro();
    EXPECT_FALSE(whirls());
}

TEST_F(Forms, M210KeepsHisSecondFormForHalfAMinuteWhateverHitsHim)
{
    start("m210");
    stand(300);
    for (const char* cutShort : {"", "开", "结束"}) {
        SCOPED_TRACE(cutShort);
        stand(300);
        press(a, {down, superSkill});
        ASSERT_TRUE(reaches("开", 4));
        EXPECT_EQ(form(), 2);
        EXPECT_EQ(a->getDisplay()->script<FighterRoot>()->fields["IS_AMBRESK"], 1);
        // The blow falls only in the pass whose cutShort matches the label on show, here or at the
        // change back. The form must last its time either way.
        if (a.shown() == cutShort) fight.hit(b.fighter, a.fighter);
        fight.game.run(29);
        EXPECT_EQ(form(), 2);
        stand(300);
        ASSERT_TRUE(reaches("结束", 3));
        if (a.shown() == cutShort) fight.hit(b.fighter, a.fighter);
        EXPECT_TRUE(until([&] { return form() == 1; }, 2));
        EXPECT_EQ(a->qi, 0);
        rest();
        EXPECT_FALSE(fight.match.getAttacker("pda", 1));
    }
}

TEST_F(Forms, M210IsHimselfAgainWhenHisHalfMinuteEndsBetweenTwoRounds)
{
    start("m210");
    stand(300);
    press(a, {down, superSkill});
    ASSERT_TRUE(reaches("开", 4));
    // Uses up 25 of the thirty seconds, so the rest run out after the knockout.
    fight.game.run(25);
    fight.knockOut(b.fighter);
    // Waits for the old round to take the controls away before toRound() looks for the next one.
    ASSERT_TRUE(until([&] { return !fight.match.actionEnable; }));
    ASSERT_TRUE(fight.toRound());
    EXPECT_EQ(form(), 1);
    // Also makes sure that nobody is left hidden, bound or beyond being hit, and that the stage is
    // neither dark nor slowed.
    EXPECT_EQ(unrest(), "");
}
