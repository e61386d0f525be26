/*
 * Feeds a fake button into the real input hub and compares what the hub reports, frame by frame,
 * with a pattern of the same length. The button is set before the stage advances and the hub is
 * asked after, so each answer belongs to its own frame.
 */
#include "harness/Game.h"
#include "input/GameInputer.h"
#include "platform/display/Stage.h"
#include <gtest/gtest.h>

namespace {
class Button : public IGameInput {
public:
    bool down = false;
    bool isDown(GameInputAction) const override { return down; }
};

/// Passes frames with one button, which is down where the text has an X, and writes down what is reported on each.
class Presses : public testing::Test {
protected:
    Presses()
    {
        game.toTitle();
        // The first button stays up, so a press has to be found in the second input of the list.
        GameInputer::setInput(GameInputType::P1, {makeRef<Button>(), button});
    }
    std::string report(const std::string& presses, int justDown)
    {
        std::string told;
        for (const char press : presses) {
            button->down = press == 'X';
            Stage::I().advance();
            told += GameInputer::attack(GameInputType::P1, justDown) ? 'X' : '.';
        }
        return told;
    }
    Game game;
    const Ref<Button> button = makeRef<Button>();
};
}

TEST_F(Presses, AreHeldNewOrRememberedForATenthOfASecond)
{
    MainGame::I().setFPS(30);
    EXPECT_EQ(report(".XXX.X..", 0), ".XXX.X..");
    EXPECT_EQ(report(".XXX.X..", 1), ".X...X..");
    // At 30 frames a tenth of a second is 3 frames: holding adds nothing, and presses at 10 and 12
    // overlap into 10 to 14.
    EXPECT_EQ(report(".XXXXXX...X.X.....", 2), ".XXX......XXXXX...");
    MainGame::I().setFPS(60);
    EXPECT_EQ(report(".X........", 2), ".XXXXXX...");
}

TEST_F(Presses, AreSilentWhileTheHubIsOff)
{
    GameInputer::enabled = false;
    EXPECT_EQ(report("XX", 0), "..");
    EXPECT_EQ(report("XX", 1), "..");
    GameInputer::enabled = true;
    EXPECT_EQ(report("X", 1), "X") << "still held, and new to whoever hears again";
    button->setEnabled(false);
    EXPECT_EQ(report("X", 0), ".");
}
