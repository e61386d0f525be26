/*
 * Checks the speeds that speedsOn works out from a storyboard against the way a fighter really
 * moves. A short board is played in a real fight with the skill key held, and his x is measured
 * over each animation frame from 61 to 88.
 */
#include "GameConfig.h"
#include "harness/Pad.h"
#include "studio/fighter/Speeds.h"
#include "studio/play/Trial.h"
#include <gtest/gtest.h>

// The studio places boxes by them, so they have to be the real ones.
TEST(Speeds, AreThoseWithWhichTheGameMovesAFighter)
{
    const std::string root = PROJECT_FOLDER;
    const Storyboard board(root, "M010", R"(form
stats   speed=10
hits        power
  zh1          40
走        2-24
  24      loop 走
瞬步      33-49
  35      dash
  49      idle
招1       60-90     jab            zh1
  62      movePercent 0.6; damping 0.4
  68      if fighter.justHit zh1: idle
  70      move 12; dampingPercent 0.05
  76      move -3
  80      stopMove
  90      idle
)");
    Trial trial(root);
    Fight& fight = trial.spar(trial.prepare(board), "M001");
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    fight.toRound();
    FighterMain& fighter = *fight.p1();
    const Clip& clip = *fighter.getMC()->clip();
    const auto pad = makeRef<Pad>();
    GameInputer::setInput(GameInputType::P1, {pad});
    pad->held = {GameInputAction::skill};

    const std::vector<Point> speeds = speedsOn(FormScripts(board, 0), 60, 90, 10);
    ASSERT_TRUE(fight.game.until([&] { return clip.currentFrame() == 61; }, 3));
    for (int frame = 61; frame < 89; ++frame) {
        const double x = fighter.x;
        // One animation frame lasts this many game frames, so the change of x is the way of one
        // whole frame.
        fight.frames(GameConfig::FPS_GAME / GameConfig::FPS_ANIMATE);
        // A jump, such as the one to idle at 68, would end the test here instead of comparing the
        // wrong frames. speeds[0] belongs to frame 60, hence the index below.
        ASSERT_EQ(clip.currentFrame(), frame + 1);
        EXPECT_NEAR(fighter.x - x, speeds[frame - 60].x, 0.5) << frame;        // he slows down within a tick, too
    }
}
