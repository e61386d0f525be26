/*
 * Registers callbacks that add, remove and throw while a frame is running, and reads from the
 * letters they leave which were called and in what order.
 */
#include "ctrl/GameRender.h"
#include "pel/utils/setFrameOut.h"
#include "platform/display/Stage.h"
#include <gtest/gtest.h>

TEST(FrameLoop, CallsWhatIsRegisteredWhileItIsNotHeld)
{
    std::string story;
    const auto frame = [&] {
        Stage::I().advance();
        return std::exchange(story, "");
    };
    // Only their addresses matter, as keys for add and remove.
    int a, b, c, d;
    GameRender::initlize();
    GameRender::add(&a, [&] {
        story += "a";
        GameRender::remove(&a);
        // Added during a frame, d is first called in the next one.
        GameRender::add(&d, [&] { story += "d"; });
    });
    GameRender::add(&b, [&] {
        story += "b";
        // The failure must stop neither c in this frame nor b in the next.
        throw std::runtime_error("b has failed");
    });
    GameRender::add(&c, [&] { story += "c"; });
    setFrameOut([&] { story += "!"; }, 2);

    EXPECT_EQ(frame(), "abc");
    EXPECT_EQ(frame(), "bcd");
    GameRender::isRender = false;
    EXPECT_EQ(frame(), "!") << "nothing holds up a delayed call";
    GameRender::isRender = true;
    GameRender::remove(&c);
    EXPECT_EQ(frame(), "bd");
}
