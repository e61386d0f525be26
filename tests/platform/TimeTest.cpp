/*
 * Drives timers, frame listeners and tweens by advancing the stage a set number of milliseconds,
 * so nothing depends on real time. Timers and listeners write letters into a string, whose order
 * shows who ran and when.
 */
#include "platform/core/Log.h"
#include "platform/display/Container.h"
#include "platform/display/Stage.h"
#include "platform/time/Timer.h"
#include "platform/time/Tween.h"
#include <gtest/gtest.h>

TEST(Time, TimersFireBetweenFramesAndEndWithTheirOwner)
{
    std::string heard;
    Timer first, second, repeating;
    second.after(30, [&] { heard += "b"; });
    first.after(20, [&] {
        heard += "a";
        first.after(0, [&] { heard += "c"; });              // waits for the next frame
    });
    repeating.every(50, [&] {
        heard += "r";
        // The second "r" makes the text five letters long and stops the timer, though 240 ms would
        // have room for four.
        if (heard.size() > 4) repeating.stop();
    });
    {
        Timer gone;
        gone.after(1, [&] { heard += "!"; });
    }
    // Both are due within this one step and fire by their time, not in the order they were set.
    Stage::I().advance(40);
    EXPECT_EQ(heard, "ab");
    for (int i = 0; i < 20; ++i) Stage::I().advance(10);
    EXPECT_EQ(heard, "abcrr");
}

TEST(Time, AnErrorInOneListenerSparesTheOthers)
{
    std::string heard, traced;
    traceTo([&](std::string_view line) { traced = line; });
    // Only its address is used, as the listener's owner.
    int owner;
    Stage::I().frame.add(&heard, [&] { throw std::runtime_error("broken"); });
    Stage::I().frame.add(&owner, [&] { heard += "x"; });
    // This owner already listens, so the second listener isn't taken.
    Stage::I().frame.add(&owner, [&] { heard += "twice"; });
    Stage::I().advance();
    traceTo({});
    EXPECT_EQ(heard, "x");
    EXPECT_NE(traced.find("broken"), std::string::npos);
}

TEST(Time, ANewTweenOfTheSameValueReplacesTheOldOne)
{
    const auto node = makeRef<Container>();
    bool firstEnded = false, secondEnded = false;
    tween(node, 1, {.x = 100, .alpha = 0}, {.ease = Ease::Linear, .end = [&] { firstEnded = true; }});
    Stage::I().advance(500);
    EXPECT_EQ(node->x, 50);
    tween(node, .5, {.x = 0}, {.ease = Ease::Linear, .delay = .1, .end = [&] { secondEnded = true; }});
    // The new tween still waits out its delay, but the old one has already lost x, or it would
    // stand at 60. Alpha stays with the old one, which therefore still reaches its end.
    Stage::I().advance(100);
    EXPECT_EQ(node->x, 50);
    Stage::I().advance(500);
    EXPECT_EQ(node->x, 0);
    EXPECT_EQ(node->alpha, 0);
    EXPECT_TRUE(firstEnded && secondEnded);
}
