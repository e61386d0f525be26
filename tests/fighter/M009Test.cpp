/*
 * Plays one fighter through his pad in a training match and checks what his moves lead to: the
 * sequences shown, the hits in a combo, and where both fighters end up. The opponent gets no
 * commands, so what happens to him comes from the moves or from the test itself. Sequences are
 * collected across calls of play, so a test that looks for a missing one has to clear the list
 * first.
 */
#include "ctrl/GameLogic.h"
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <gtest/gtest.h>

using Action = GameInputAction;
using State = FighterActionState;

namespace {
/// M009 as a player plays him, against one who stands still.
struct M009Test : testing::Test {
    M009Test()
    {
        fight.start(GameMode::TRAINING);
        fight.toRound();
        a = fight.p1(), b = fight.p2();
        GameInputer::setInput(GameInputType::P1, {pad});
        stand(60);
    }
    void stand(double distance)
    {
        a->idle(), b->idle();
        // Two frames for both to settle into idle before they are placed.
        fight.frames(2);
        b->x = (a->x = 100) + distance;
        a->setDirect(1), b->setDirect(-1);
        a->qi = 300;
    }
    /// Holds the keys for so many frames, and notes the sequences that show.
    void play(std::set<Action> keys, int frames)
    {
        pad->held = std::move(keys);
        for (int i = 0; i < frames; ++i) {
            fight.frames(1);
            // A sequence is noted when it differs from the last one, so one that stays for twenty
            // frames appears once.
            if (shown.empty() || shown.back() != a->getMC()->currentFrameName()) shown.push_back(a->getMC()->currentFrameName());
        }
        pad->held.clear();
    }

    Fight fight;
    Ref<Pad> pad = makeRef<Pad>();
    FighterMain *a, *b;
    std::vector<std::string> shown;
};
}

TEST_F(M009Test, ChainsFiveBlows)
{
    play({Action::attack}, 100);
    EXPECT_EQ(shown, (std::vector<std::string>{"砍1", "砍2", "砍3", "砍4", "砍5"}));
}

TEST_F(M009Test, HoldsTheOpponentThroughItsChainAndItsBeam)
{
    const auto longestCombo = [this](std::set<Action> keys, int frames) {
        stand(60);
        int longest = 0;
        for (int i = 0; i < frames; ++i) {
            // play clears the pad after its single frame, but the next call sets it before another
            // frame runs, so the game sees the keys held throughout.
            play(keys, 1);
            if (const auto* combo = GameLogic::getHitsObj(a->id)) longest = std::max(longest, combo->hits);
        }
        return longest;
    };
    EXPECT_EQ(longestCombo({Action::attack}, 110), 5);
    // A pause without keys, so that the beam begins a combo of its own instead of adding to the
    // five blows.
    play({}, 90);
    EXPECT_EQ(longestCombo({Action::down, Action::superSkill}, 220), 13);
}

TEST_F(M009Test, StepsBackOnDownAndDash)
{
    a->x = 400, b->x = 600;
    play({Action::down, Action::dash}, 2);
    play({}, 30);
    EXPECT_LT(a->x, 330);
}

TEST_F(M009Test, RushesOnOnlyWhenItReachesTheOpponent)
{
    play({Action::down, Action::attack}, 2);
    play({}, 60);
    EXPECT_NE(std::find(shown.begin(), shown.end(), "砍技1down"), shown.end());
    EXPECT_LT(b->hp, 1000);

    // The opponent now stands at 100 + 1100 = 1200, and still being there at the end shows that
    // nothing touched him.
    stand(1100);
    shown.clear();
    play({Action::down, Action::attack}, 2);
    play({}, 60);
    EXPECT_EQ(std::find(shown.begin(), shown.end(), "砍技1down"), shown.end());
    EXPECT_EQ(b->x, 1200);
}

TEST_F(M009Test, StrikesFromBehind)
{
    // He starts at 100 with the opponent at 400, so he has to pass him and turn round.
    stand(300);
    play({Action::up, Action::attack}, 25);
    EXPECT_GT(a->x, b->x);
    EXPECT_EQ(a->direct(), -1);
}

TEST_F(M009Test, DivesUntilItLands)
{
    play({Action::jump}, 8);
    play({Action::attack}, 22);                             // the air blow lets the dive follow
    EXPECT_EQ(shown.back(), "跳砍");
    // Lifts him high up, so that the dive has time to reach its loop before the ground.
    a->y = 100;
    play({Action::skill}, 2);
    play({}, 60);
    EXPECT_EQ(std::vector(shown.end() - 4, shown.end()), (std::vector<std::string>{"跳招", "跳招loop", "跳招end", "站立"}));
    EXPECT_EQ(a->y, b->y);
}

TEST_F(M009Test, ASuperMoveStopsTheMatchAndStrikes)
{
    // The slow drift makes the stop visible: his place stays the same while the match is frozen
    // and changes afterwards.
    b->setVelocity(1, 0);
    play({Action::up, Action::superSkill}, 25);
    EXPECT_EQ(a->qi, 200);
    const double x = b->x;
    play({}, 15);
    EXPECT_EQ(b->x, x) << "frozen";
    EXPECT_EQ(a->actionState, State::BISHA_ING);
    play({}, 45);
    EXPECT_NE(b->x, x);
    EXPECT_EQ(b->hurtHit ? b->hurtHit->id : "", "sbs");
    play({}, 100);
    EXPECT_EQ(shown.back(), "站立");
}
