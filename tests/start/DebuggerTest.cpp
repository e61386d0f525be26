/*
 * Types key sequences at the debugger and counts its calls, then checks that the frame rate shows
 * after some frames.
 */
#include "Debugger.h"
#include "harness/Game.h"
#include "platform/display/Stage.h"
#include <gtest/gtest.h>

TEST(Debugger, HearsItsKeySequenceOnce)
{
    // In GAGAXD the second G breaks the sequence without beginning a new one; in GAGGAXD the third
    // G begins it.
    const std::pair<std::string, int> cases[]{{"GAXD", 1}, {"GAXDGAXD", 1}, {"GAGAXD", 0}, {"GAGGAXD", 1}};
    for (const auto& [keys, expected] : cases) {
        int called = 0;
        Debugger::runScriect([&] { ++called; });
        for (const char key : keys) Stage::I().key({key, true}), Stage::I().key({key, false});
        EXPECT_EQ(called, expected) << keys;
        // Drops the listeners, so that the next case starts without this one's.
        Stage::I().key.clear();
    }
}

TEST(Debugger, ShowsTheFrameRate)
{
    Stage::I().frameRate = 30;
    Debugger::initDebug();
    for (int frame = 0; frame < 32; ++frame) Stage::I().advance();
    EXPECT_TRUE(Game::shows("fps:30") || Game::shows("fps:29"));
}
