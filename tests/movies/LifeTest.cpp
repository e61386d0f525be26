// Moves that give or cost hit points otherwise than by a blow, and the penalties for endless chains.
#include "movies/Sparring.h"

using Lives = Sparring;

TEST_F(Lives, M024BuysOneRoundOfAFightWithHisLife)
{
    start("m024");
    a->qi = FighterMain::qiMax;
    a.held = {down, superSkill};
    fight.frames(4);
    a.held.clear();
    ASSERT_TRUE(until([&] { return !b->isAlive; }, 30));
    EXPECT_EQ(a->hp, a->hpMax / 4);

    // The opponent's life comes back and the next round begins before the second try, which must
    // take neither hp nor qi and must not hide him.
    ASSERT_TRUE(until([&] { return b->isAlive; }, 30));
    ASSERT_TRUE(fight.toRound());
    EXPECT_TRUE(b->getDisplay()->visible);
    const Move again = play({down, superSkill});
    EXPECT_TRUE(again.labels.contains("超必杀"));
    EXPECT_FALSE(again.hidesTarget);
    EXPECT_EQ(a->hp, a->hpMax);
    EXPECT_EQ(a->qi, FighterMain::qiMax);
}

TEST_F(Lives, M096HealsTenTimesOrUntilSheDoesSomethingElse)
{
    start("m096");
    // Ten heals of 3% make the 0.3, and one alone makes the 0.03: with an hpMax of 1000, 100
    // becomes 400 or, after the attack key, 130.
    for (const bool breaksOff : {false, true}) {
        stand(300);
        a->hp = 100;
        press(a, {up, superSkill});
        ASSERT_TRUE(until([&] { return armed().attack == "砍1"; }));
        if (breaksOff) press(a, {attack});
        stand(300);
        EXPECT_NEAR(a->hp, 100 + a->hpMax * (breaksOff ? 0.03 : 0.3), 1);
    }
}

TEST_F(Lives, M109PaysForHisSupersOnlyAboveThreeHundredHitPoints)
{
    start("m109");
    const Keys plain{superSkill}, great{down, superSkill};
    // Each row gives the keys, a->hp before and a->hp after. At 301 the plain super takes 100 and
    // the great one 200; at exactly 300 nothing is taken, though the opponent must still lose more
    // than 300.
    for (const auto& [keys, before, after] :
        {std::tuple{plain, 301, 201}, {plain, 300, 300}, {great, 301, 101}, {great, 300, 300}}) {
        stand(40);
        a->hp = before;
        EXPECT_GT(damageOf([&] { press(a, keys); }), 300);
        EXPECT_EQ(a->hp, after);
        EXPECT_TRUE(b->getDisplay()->visible);
    }
}

TEST_F(Lives, M153IsPunishedForTwoAirAttacksOnOneHurt)
{
    start("m153");
    for (const bool staysHurt : {false, true}) {
        stand(500);
        bool punished = false;
        for (int attacks = 0; attacks < 2; ++attacks) {
            a->getCtrler()->getMcCtrl()->gotoAndPlay("跳砍");
            for (int frame = 0; frame < 20; ++frame) {
                // A fresh hit in each frame keeps the opponent hurt across both attacks, and
                // refilling his hp keeps him from dying of it.
                if (staysHurt) fight.hit(a.fighter, b.fighter), b->hp = b->hpMax;
                fight.frames(1);
                punished |= shown() == "无限连惩罚";
            }
        }
        EXPECT_EQ(punished, staysHurt);
    }
}

TEST_F(Lives, M154PaysHalfHisLifeForAllOfTheOpponentsButNotTwice)
{
    start("m154");
    stand(100);
    press(a, {down, superSkill});
    ASSERT_TRUE(until([&] { return b->hp == 0; }));
    EXPECT_EQ(a->hp, a->hpMax / 2);

    // Refilled and closed to hits in each frame, the opponent outlasts the first super until one
    // helper is left. A second super must then neither take hp nor do damage.
    ASSERT_TRUE(until([&] { return b->hp = b->hpMax, b->isAllowBeHit = false, helpers() == 1; }));
    stand(100);
    press(a, {down, superSkill});
    stand(100);
    EXPECT_EQ(a->hp, a->hpMax / 2);
    EXPECT_EQ(b->hp, b->hpMax);
}

TEST_F(Lives, M187PaysForTheSeventhBlowInARow)
{
    start("m187");
    stand(200);
    const auto pin = makeRef<HitVO>(HitRecord{.power = 700, .hurtTime = 60000});
    b->beHit(pin, {});
    fight.frames(5);
    for (int blow = 1; blow <= 7; ++blow) {
        // Asked before each blow, so six blows of ten frames each must pass without the penalty,
        // and only the seventh may bring it.
        ASSERT_NE(shown(), "无限连惩罚") << blow;
        a->x = 400;                                     // out of reach: a hit would end that hurt
        a->getCtrler()->getMcCtrl()->gotoAndPlay("砍技2");
        fight.frames(10);
    }
    ASSERT_EQ(shown(), "无限连惩罚");
    ASSERT_TRUE(until([&] { return a->actionState == FighterActionState::HURT_FLYING; }));
    EXPECT_EQ(b->hp, 350);
}
