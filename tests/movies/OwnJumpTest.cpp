// A clip's own jump moves its playhead, and no more.
#include "movies/Bout.h"

struct OwnJumps : Bout, testing::Test { };

TEST_F(OwnJumps, AChargeGoesOnOneFrameATickAndWaitsInThePause)
{
    start("m132", "m009");
    stand(100);
    press(a, {down, attack});
    ASSERT_TRUE(until([&] { return a->qi < 290; }));
    const double before = a->qi;
    // FPS_GAME / FPS_ANIMATE game frames make one tick of the clip, so ten ticks pass here: five
    // rounds of two, which at 10 each cost 50.
    fight.frames(10 * GameConfig::FPS_GAME / GameConfig::FPS_ANIMATE);
    EXPECT_EQ(before - a->qi, 50) << "10 for each round of two ticks";

    fight.game.press(KEY_ESCAPE);
    const double paused = a->qi;
    fight.game.run(5);
    EXPECT_EQ(a->qi, paused);
    EXPECT_EQ(a.shown(), "loop");
}
