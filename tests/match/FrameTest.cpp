/*
 * Checks what effects and pauses do to the flow of a fight and to its picture, frame by frame.
 * begin() starts a fresh fight at a given quality; an effect then holds, slows, shakes or covers
 * it, and way() tells from the first fighter's steps whether and how fast time passes. EffectCtrl
 * is a singleton that outlasts a fight, so what an effect leaves on has to end with the next
 * begin(). The last two tests let computers fight and compare a hash of each frame for equal
 * seeds, and the memory in use after many fights.
 */
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/game_ctrls/fightHash.h"
#include "data/EffectModel.h"
#include "events/GameEvent.h"
#include "fighter/models/HitType.h"
#include "harness/Fight.h"
#include "platform/input/Events.h"
#include "state/GameCamera.h"
#include <gtest/gtest.h>
#include <malloc.h>
#include <numeric>

namespace {
struct Frames : testing::Test {
    std::string events;                     // its listeners may still be called while the game ends
    Fight fight;
    EffectCtrl& effects = EffectCtrl::I();

    void begin(const char* quality = "medium")
    {
        GameData::I().config.quality = quality;
        GameData::I().config.applyConfig();
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        fight.frames(2);
        fight.p2()->isCross = true;         // out of the way
    }
    /// How far the first fighter goes in so many frames with a steady speed of 10.
    double way(int frames)
    {
        // Starts from 700 on each call, so results can be compared however far he went before. The
        // speed is taken back at the end, or he would go on in the frames between two calls.
        fight.p1()->x = 700;
        fight.p1()->setVelocity(10);
        fight.frames(frames);
        fight.p1()->setVelocity();
        return fight.p1()->x - 700;
    }
};
}

TEST_F(Frames, StandStillWhileABlowHoldsThem)
{
    const struct {
        const char* quality;
        double time;
        int missed;                         // frames of the match logic
    } cases[] = {{"medium", 50, 0}, {"medium", 200, 5}, {"medium", 400, 11}, {"high", 50, 2}, {"high", 500, 29}};
    // The missed frames are the time in frames, rounded down, less one; the numbers fit 30 frames
    // a second at medium and 60 at high. At medium 200 ms are 6 frames, of which 5 stand still; 50
    // ms are 1.5, and none does.
    for (const auto& [quality, time, missed] : cases) {
        SCOPED_TRACE(std::string(quality) + " " + std::to_string(time));
        begin(quality);
        effects.freeze(time);
        EXPECT_EQ(way(missed), 0);
        EXPECT_GT(way(1), 0);
        // The next begin() has to turn this on again, or the blow of the next case would hold
        // nobody.
        effects.freezeEnabled = false;
        effects.freeze(time);
        EXPECT_GT(way(1), 0) << "a knock-out is not held up";
    }
}

TEST_F(Frames, PassSlowlyInSlowMotion)
{
    for (const char* quality : {"medium", "high"}) {
        SCOPED_TRACE(quality);
        begin(quality);
        const int second = GameConfig::FPS_GAME, easing = fight.match.gameState->camera()->tweenSpd;
        EXPECT_NEAR(way(second / 2), 150, 1e-9);
        // A factor of 1.5 turns 150 into 100. This half second and the next use up the 1000 ms, so
        // the measure after them is at full speed again.
        effects.slowDown(1.5, 1000);
        EXPECT_NEAR(way(second / 2), 100, 1e-9);
        fight.frames(second / 2);
        EXPECT_NEAR(way(second / 2), 150, 1e-9) << "its time is over";
        EXPECT_EQ(fight.match.gameState->camera()->tweenSpd, easing) << "the view is restless afterwards";
        // A time of 0 means no end: after three seconds the way is still 150 / 2 = 75.
        effects.slowDown(2, 0);
        fight.frames(3 * second);
        EXPECT_NEAR(way(second / 2), 75, 1e-9) << "lasts until it is ended";
    }
    begin();
    EXPECT_NEAR(way(15), 150, 1e-9) << "ends with its fight";
}

TEST_F(Frames, StopWhileThePlayerPauses)
{
    GameEvent::addEventListener(GameEvent::PAUSE_GAME, this, [&](auto&) { events += "p"; });
    GameEvent::addEventListener(GameEvent::RESUME_GAME, this, [&](auto&) { events += "r"; });
    fight.match.pause(true);
    EXPECT_EQ(events, "") << "nothing to pause outside a fight";

    begin();
    fight.game.press(KEY_ESCAPE);
    EXPECT_EQ(way(30), 0);
    // resume() neither lifts the player's own pause nor sends RESUME_GAME: the events come to one
    // p and one r in the end.
    fight.match.resume();                   // an effect that ends now must not go on behind the dialog
    EXPECT_EQ(way(30), 0);
    fight.game.press(KEY_ESCAPE);
    EXPECT_GT(way(30), 0);
    EXPECT_EQ(events, "pr");
}

TEST_F(Frames, ShakeAsLongAsTheyAreTold)
{
    begin();
    const double& y = fight.match.gameState->display()->y;
    effects.shake(0, 6, 400);
    // Twelve frames are 400 ms at 30 a second. The swing changes sides on each frame until it has
    // shrunk to 0.
    for (const double expected : {6, -5, 5, -4, 4, -3, 3, -2, 2, -1, 0, 0}) {
        fight.frames(1);
        EXPECT_EQ(y, expected);
    }
    effects.startShake(0, 5);
    for (const double expected : {5, -5, 5}) {
        fight.frames(1);
        // Without a time the swing keeps its size until endShake(). The sign is left open.
        EXPECT_EQ(std::abs(y), std::abs(expected));
    }
    effects.endShake();
    fight.frames(1);
    EXPECT_EQ(y, 0);
}

TEST_F(Frames, CoverTheScreenHoweverTheyShake)
{
    begin();
    effects.shake(50, 50);
    fight.frames(1);
    const Container& ground = *fight.match.gameState->gameLayer();
    const Rect shown = ground.matrixTo(nullptr) * Rect{0, 0, ground.scrollRect->width, ground.scrollRect->height};
    const Rect screen{0, 0, GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y};
    // Without a shift the next check would prove little. There a union equals its first part only
    // if that covers the other, the whole screen.
    EXPECT_NE(fight.match.gameState->display()->x, 0);
    EXPECT_EQ(shown.united(screen), shown);
}

TEST_F(Frames, FlashAFewTimesAtOnceAndASecond)
{
    const auto flashes = [this] {
        const Container& stage = *fight.match.gameState->display();
        std::vector<double> alphas;
        for (int i = 0; i < stage.count(); ++i)
            if (dynamic_cast<ShineEffectView*>(stage.at(i))) alphas.push_back(stage.at(i)->alpha);
        return alphas;
    };
    begin();
    for (int i = 0; i < 5; ++i) effects.shine();
    const auto four = flashes();
    EXPECT_EQ(four.size(), 4) << "the fifth has ended the first";
    EXPECT_NEAR(std::accumulate(four.begin(), four.end(), 0.), 0.2, 1e-9) << "they don't burn the picture out";
    fight.frames(14);
    EXPECT_EQ(flashes().size(), 4);
    fight.frames(1);
    EXPECT_EQ(flashes().size(), 0);
    std::string shown;
    // The calls come 8 frames apart, and a second is 30. The fourth comes 24 frames after the
    // first and is refused; the fifth comes 32 after it and is shown.
    for (int i = 0; i < 5; ++i) {
        const size_t before = flashes().size();
        effects.shine();
        shown += flashes().size() > before ? 'x' : '-';
        fight.frames(8);
    }
    EXPECT_EQ(shown, "xxx-x") << "no fourth one within a second";
    begin();
    effects.shine();
    fight.game.press(KEY_ESCAPE);
    fight.frames(15);
    EXPECT_EQ(flashes().size(), 0) << "it lies over the pause menu";
    begin("low");
    effects.shine();
    effects.shake(0, 6, 400);
    fight.frames(1);
    EXPECT_EQ(flashes().size(), 0);
    EXPECT_EQ(fight.match.gameState->display()->y, 0);
}

TEST_F(Frames, DoNotPileUpOnTheVictimOfAChain)
{
    begin();
    const Container& layer = *fight.p2()->getDisplay()->parent();
    for (int i = 0; i < 25; ++i) {
        // 600 ms are 18 frames, but the next blow comes after 14, so it meets him still hurt by
        // the one before and must not add further flames.
        const auto burn = makeRef<HitVO>(HitRecord{.power = 1, .hitType = HitType::FIRE, .hurtTime = 600});
        fight.p2()->isAllowBeHit = true;
        fight.p2()->beHit(burn, fight.p2()->getBodyArea());
        fight.frames(14);
    }
    EXPECT_EQ(layer.count(), 4) << "the two, the last blow's flash, and the flames on him";
}

TEST_F(Frames, ShowAnEffectInPlaceOfTheMap)
{
    begin();
    const Node* const map = fight.match.gameState->getMap()->mapLayer;
    effects.BGEffect("kobg", 2);
    // 2 seconds are 60 frames: after them the map is still hidden, and the next frame brings it
    // back.
    EXPECT_GT(way(60), 0) << "the fight goes on";
    EXPECT_FALSE(map->visible);
    fight.frames(1);
    EXPECT_TRUE(map->visible);
}

TEST_F(Frames, ShowASuperMoveAlone)
{
    begin();
    const Node* const map = fight.match.gameState->getMap()->mapLayer;
    effects.bisha(fight.p1(), true);
    fight.game.press(KEY_ESCAPE);           // a pause in between changes nothing
    fight.game.press(KEY_ESCAPE);
    EXPECT_FALSE(map->visible);
    EXPECT_EQ(way(10), 0);
    EXPECT_EQ(fight.match.gameState->camera()->getZoom(), 3.5);
    effects.endBisha();
    EXPECT_TRUE(map->visible);
    EXPECT_GT(way(10), 0);
    EXPECT_LE(fight.match.gameState->camera()->getZoom(), 2.5);
}

TEST_F(Frames, ShowTwoSuperMovesSideBySide)
{
    begin();
    fight.p1()->sayIntro();
    fight.p2()->sayIntro();
    effects.bisha(fight.p1());
    effects.bisha(fight.p2());
    fight.frames(5);
    // Both clips have counted all 5 frames, so neither super move held up the other fighter.
    EXPECT_EQ(fight.p1()->getMC()->currentFrameCount(), 5);
    EXPECT_EQ(fight.p2()->getMC()->currentFrameCount(), 5);
}

TEST_F(Frames, BringDownWhoJumpsOutOfAnAirSuper)
{
    fight.fighter = "m001";
    begin();
    const double ground = fight.p1()->y;
    fight.p1()->qi = 100;
    fight.game.hold('K', 0.1);
    fight.game.run(0.35);
    fight.game.hold('I', 0.1);
    ASSERT_EQ(fight.p1()->actionState, FighterActionState::BISHA_ING);
    // K is held until he jumps out of the move. If the move left him hanging, he would not be back
    // on the ground noted above 3 seconds later.
    fight.game.setKey('K', true);
    ASSERT_TRUE(fight.game.until([this] { return fight.p1()->actionState == FighterActionState::JUMP_ING; }, 3));
    fight.game.setKey('K', false);
    fight.game.run(3);
    EXPECT_EQ(fight.p1()->y, ground);
}

TEST_F(Frames, NeverShowAFighterInsideTheWall)
{
    begin();
    const double wall = fight.match.gameState->getMap()->left + GameConfig::X_SIDE_OFFSET;
    fight.p1()->x = wall + 25;
    fight.p2()->x = wall + 200;
    // At 20 a frame he is 5 from the wall after one step and would be 15 inside it after two. The
    // display is checked, since that is what the player sees.
    fight.p1()->setVelocity(-20);
    double least = wall + 25;
    for (int i = 0; i < 10; ++i) {
        fight.frames(1);
        least = std::min(least, fight.p1()->getDisplay()->x);
    }
    EXPECT_EQ(least, wall);
}

TEST_F(Frames, NeverShowAFighterInTheGround)
{
    fight.fighter = "m087";                             // he rises behind his opponent, from below him
    begin();
    fight.game.setKey('W', true);
    fight.game.press('U');
    double lowest = 0, highest = 1000;
    for (int i = 0; i < 20; ++i) {
        fight.frames(1);
        lowest = std::max(lowest, fight.p1()->getDisplay()->y);
        highest = std::min(highest, fight.p1()->getDisplay()->y);
    }
    const double ground = fight.match.gameState->getMap()->playerBottom;
    EXPECT_EQ(lowest, ground);
    EXPECT_LT(highest, ground) << "he did not rise";
}

TEST_F(Frames, ShowAllOfAFall)
{
    begin("high");
    fight.p1()->x = fight.p2()->x - 60;
    fight.p2()->hp = 1;                                 // a knock-out is seen slowly and from near
    const Clip& shown = *fight.p2()->getDisplay();
    const double ground = shown.y;
    fight.game.setKey('W', true);
    fight.game.press('J');
    double highest = ground, lastSteps = 0;
    for (int i = 0; i < 300; ++i) {
        const double before = shown.y;
        fight.frames(1);
        highest = std::min(highest, shown.y);
        // Only frames that end less than 12 above the ground count; a step of 5 or more there
        // would be seen as a leap.
        if (shown.y > ground - 12) lastSteps = std::max(lastSteps, shown.y - before);
    }
    EXPECT_LT(highest, ground - 40) << "he did not fly";
    EXPECT_LT(lastSteps, 5) << "he leaps to the ground";
    EXPECT_EQ(shown.y, ground);
}

TEST_F(Frames, KeepTwoWhoWalkAndJumpApartOnTheScreen)
{
    begin();
    const Rect& screen = fight.match.gameState->camera()->getScreenRect(true);
    for (const int away : {int('A'), int(KEY_RIGHT)}) fight.game.setKey(away, true);
    // 200 frames of walking apart come first. The jump keys go down after the checks, so the 15
    // frames of the second round are those with the jump.
    for (const int frames : {200, 15}) {
        fight.frames(frames);
        EXPECT_GT(fight.p1()->getDisplay()->x - 15, screen.x);
        EXPECT_LT(fight.p2()->getDisplay()->x + 15, screen.x + GameConfig::GAME_SIZE.x);
        for (const int jump : {int('K'), KEY_NUMPAD_0 + 2}) fight.game.setKey(jump, true);
    }
}

TEST_F(Frames, GoOnAfterAnEscapeABurstAndAGhostStep)
{
    begin();
    effects.replaceSkill(fight.p1());
    EXPECT_EQ(way(30), 0);
    EXPECT_GT(way(2), 0);
    effects.energyExplode(fight.p1());
    EXPECT_EQ(way(20), 0);
    EXPECT_GT(way(2), 0);

    effects.ghostStep(fight.p1());
    const double opponent = fight.p2()->x;
    // With a speed of his own the opponent stands still only because he is held, and he moves once
    // the ghost step ends.
    fight.p2()->setVelocity(10);
    EXPECT_GT(way(10), 0) << "only the ghost moves";
    EXPECT_EQ(fight.p2()->x, opponent);
    effects.endGhostStep();
    fight.frames(1);
    EXPECT_GT(fight.p2()->x, opponent);
}

// ---- what a fight leaves behind

TEST_F(Frames, AreTheSameForTheSameSeed)
{
    const auto play = [this](uint64_t seed, const char* quality) {
        GameData::I().config.quality = quality;
        GameData::I().config.applyConfig();
        // Set after applyConfig(), so that low and best run at the same 30 frames a second and
        // their hashes can be compared one by one.
        GameConfig::setGameFps(30);
        fight.start(GameMode::SINGLE_VS_CPU, "ring", seed);
        fight.letComputersFight();
        std::vector<uint64_t> hashes;
        for (int i = 0; i < 6000 && fight.match.gameState; ++i) {
            fight.frames(1);
            hashes.push_back(fightHash());
        }
        EXPECT_GT(hashes.size(), 1000u);
        MainGame::I().goMenu();
        fight.game.run(1);
        return hashes;
    };
    const auto first = play(5, "low"), again = play(5, "best"), other = play(6, "low");
    // This form of mismatch() stops at the end of the shorter run, so both iterators at their ends
    // mean equal length as well as equal hashes.
    const auto [a, b] = std::mismatch(first.begin(), first.end(), again.begin(), again.end());
    EXPECT_TRUE(a == first.end() && b == again.end()) << "they part on frame " << a - first.begin();
    EXPECT_NE(first, other);
}

TEST_F(Frames, LeaveNothingBehind)
{
    const auto memoryAfter = [this](int fights) {
        for (int i = 0; i < fights; ++i) {
            fight.start(GameMode::SINGLE_VS_CPU, "ring", 1);
            fight.letComputersFight();
            fight.frames(900);
            MainGame::I().goMenu();
            fight.game.run(1);
            // The trace is the harness's own and would count as memory left behind. clear() would
            // keep its buffer; the swap with an empty vector gives it back.
            std::vector<std::string>().swap(fight.game.trace);
        }
        return mallinfo2().uordblks;
    };
    // The first two fights fill what is kept for good, so they set the measure. The limit then
    // allows 20000 / 98, about 200 bytes a fight.
    const size_t second = memoryAfter(2), hundredth = memoryAfter(98);
    EXPECT_LT(double(hundredth) - double(second), 20000) << "one forgotten sprite a fight would be 100000";
}
