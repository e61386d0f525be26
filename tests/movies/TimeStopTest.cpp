// M037 stops the opponent's time.
#include "movies/Sparring.h"

using TimeStops = Sparring;

TEST_F(TimeStops, M037HoldsTheOpponentForFiveSecondsAndLetsHisMoveGoOn)
{
    start("m037");
    stand(300);
    press(a, {up, superSkill});
    ASSERT_TRUE(reachesFrame(924));
    // Pressed at frame 924, so that the blow is under way when its frame and place are noted at
    // 932.
    b.held = {attack};
    ASSERT_TRUE(reachesFrame(932));
    const int frame = b.frame();
    const double x = b->x;
    ASSERT_EQ(b.shown(), "砍1");

    b.held = {left, jump};
    // These keys must do nothing: the wait has to run out without a new frame or a step.
    EXPECT_FALSE(until([&] { return b.frame() != frame || b->x != x; }, 4));
    b.held.clear();
    // The held move goes on with its very next frame instead of starting again.
    EXPECT_TRUE(until([&] { return b.frame() == frame + 1; }, 2));
    EXPECT_TRUE(until([&] { return b.shown() == "站立"; }, 1));
    fight.hit(a.fighter, b.fighter);
    EXPECT_LT(b->hp, b->hpMax);
}

TEST_F(TimeStops, M037HurtsWhomHeHoldsButCannotStopTimeTwice)
{
    start("m037");
    stand(30);
    press(a, {up, superSkill});
    ASSERT_TRUE(until([&] { return a.shown() == "站立"; }));
    const double qi = a->qi;
    press(a, {up, superSkill});
    fight.frames(20);
    EXPECT_EQ(a.shown(), "站立");
    // No qi may be spent on the refused move.
    EXPECT_EQ(a->qi, qi);

    press(a, {attack});
    EXPECT_TRUE(until([&] { return b->hp < b->hpMax; }, 1));
    ASSERT_TRUE(until([&] { return b.shown() == "站立"; }, 1));
    b.held = {jump};
    EXPECT_FALSE(until([&] { return b->isInAir; }, 1));
    b.held.clear();
    // b can jump again once a's team is down to one child.
    ASSERT_TRUE(until([&] { return a->team->children.size() == 1; }));
    b.held = {jump};
    EXPECT_TRUE(until([&] { return b->isInAir; }, 1));
}

TEST_F(TimeStops, M037LeavesNobodyHangingInADive)
{
    start("m037");
    stand(500);
    press(a, {up, superSkill});
    ASSERT_TRUE(reachesFrame(924));
    // y grows downwards, so this lifts b into the air, where the skill key gives an air move.
    b->y -= 200;
    fight.frames(2);
    b.held = {skill};
    ASSERT_TRUE(until([&] { return b.shown().starts_with("跳招"); }, 1));
    b.held.clear();
    EXPECT_TRUE(until([&] { return b.shown() == "站立" && !b->isInAir; }, 8));
}
