/*
 * Plays moves of m195, m202, m210 and m213 in a real two-player match against m009 and checks the
 * labels, hit points, gauge and visibility that follow. A test calls begin() first, which starts
 * the match, looks up both fighters and attaches the two pads. From then on stand() sets the
 * scene, press() feeds keys, and reaches() follows the move by the label its animation shows.
 * rest() lets both fighters come back to standing, so that one move does not run into the next.
 */
#include "fighter/FighterAttacker.h"
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "fighter/script/FighterRoot.h"
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <gtest/gtest.h>

using Action = GameInputAction;

namespace {
/// The fighters M194 to M215, each against M009, with a player at either side.
struct Behaviour194 : testing::Test {
    void begin(const std::string& fighter, double distance = 40)
    {
        // Must precede start(), which reads neither name from an argument.
        fight.fighter = fighter, fight.opponent = "m009";
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        me = fight.p1(), him = fight.p2();
        GameInputer::setInput(GameInputType::P1, {myPad});
        GameInputer::setInput(GameInputType::P2, {hisPad});
        // Comes last because it writes to both fighters, which are null until the round has been
        // reached.
        stand(distance);
    }
    // Refills my gauge and his hit points, so a test can afford any super and then compare his hp
    // with hpMax. My own hp stays as it was. The round clock is wound back as well, which keeps
    // long loops from running out of time.
    void stand(double distance)
    {
        me->x = 600, him->x = 600 + distance;
        me->setDirect(1), him->setDirect(-1);
        me->qi = FighterMain::qiMax;
        him->hp = him->hpMax;
        fight.match.gameRunData.gameTime = fight.match.gameRunData.gameTimeMax;
    }
    // Holds the keys for two frames, on my pad unless another is given, then empties both pads.
    // Keys a test had set on either pad by hand are therefore gone after this call.
    void press(std::set<Action> keys, Pad* pad = nullptr)
    {
        (pad ? *pad : *myPad).held = std::move(keys);
        fight.frames(2);
        myPad->held.clear(), hisPad->held.clear();
    }
    std::string shown() const { return std::string(me->getMC()->clip()->currentLabel()); }
    // Compares the whole label, so "砍1" does not pass for "砍1白". Gives false when the time runs
    // out first.
    bool reaches(const std::string& label, double seconds = 2)
    {
        return fight.game.until([&] { return shown() == label; }, seconds);
    }
    // A failed ASSERT_TRUE returns from this helper only; the calling test goes on unless it wraps
    // the call in ASSERT_NO_FATAL_FAILURE.
    void rest()
    {
        const auto stands = [](FighterMain* fighter) { return fighter->getMC()->currentFrameName() == "站立"; };
        ASSERT_TRUE(fight.game.until([&] { return stands(me) && stands(him); }, 20));
        fight.frames(4);
    }
    // Display frame 2 is form 1 and frame 3 is form 2.
    int form() const { return me->getDisplay()->currentFrame() - 1; }
    bool heIsSeen() const { return him->getDisplay()->visible; }

    /// M210 runs at him and swallows him.
    void swallow()
    {
        stand(100);
        press({Action::up, Action::attack});
        // His vanishing is the sign that he has been swallowed. The follow-up keys can be pressed
        // once M210 stands again, hence the second wait.
        ASSERT_TRUE(fight.game.until([&] { return !heIsSeen(); }, 2));
        ASSERT_TRUE(reaches("站立"));
    }

    Fight fight;
    FighterMain *me = nullptr, *him = nullptr;
    // GameInputer is given these same objects, so changing held here is what moves the fighters.
    const Ref<Pad> myPad = makeRef<Pad>(), hisPad = makeRef<Pad>();
};
}

TEST_F(Behaviour194, M195StrikesAheadAndUpwardsInTurn)
{
    begin("m195");
    // The third entry repeats the first: the turn has to come round again, not stop at the upward
    // strike.
    for (const char* path : {"上必杀前", "上必杀上", "上必杀前"}) {
        stand(60);
        press({Action::up, Action::superSkill});
        EXPECT_TRUE(reaches(path)) << path;
        rest();
        EXPECT_LT(him->hp, him->hpMax) << path;
    }
}

TEST_F(Behaviour194, M202ChangesHisFlagAndHisMovesWithIt)
{
    begin("m202");
    const struct {
        std::set<Action> keys;
        const char *black, *white;
    } moves[]{{{Action::attack}, "砍1", "砍1白"}, {{Action::skill}, "招1", "招1 白"},
        {{Action::up, Action::attack}, "砍技2", "砍技2 白"}, {{Action::superSkill}, "必杀", "必杀 白"}};
    // The drevai at the end of each pass flips the flag, so the third pass proves that it also
    // flips back.
    for (const bool white : {false, true, false}) {
        SCOPED_TRACE(white);
        EXPECT_EQ(me->getMC()->clip()->child("one")->visible, !white);
        EXPECT_EQ(me->getMC()->clip()->child("two")->visible, white);
        for (const auto& move : moves) {
            stand(40);
            press(move.keys);
            // Together with the two frames of press(), the label is read ten frames after the keys
            // went down.
            fight.frames(8);
            EXPECT_EQ(shown(), white ? move.white : move.black);
            rest();
            EXPECT_LT(him->hp, him->hpMax) << move.black;
        }
        // Set directly, since press() would let go of the key after two frames and a lasting guard
        // could not be seen.
        myPad->held = {Action::down};
        fight.game.run(2);
        EXPECT_EQ(shown(), white ? "防御 白" : "防御") << "a guard holds";
        myPad->held.clear();
        rest();
        stand(200);
        press({Action::drevai});
        rest();
        EXPECT_EQ(me->qi, 0);
    }
}

TEST_F(Behaviour194, M210CarriesWhomHeSwallowedUntilHisNextBlowOrForAWhile)
{
    begin("m210");
    // The last entry presses nothing: the hold runs out by itself, and he must then come out
    // without losing hp.
    const std::pair<std::set<Action>, const char*> followUps[]{{{Action::attack}, "砍5"}, {{Action::down, Action::skill}, "招22"},
        {{Action::superSkill}, "必杀2"}, {{Action::up, Action::superSkill}, "必杀2"}, {{}, "mank"}};
    for (const auto& [keys, label] : followUps) {
        SCOPED_TRACE(label);
        ASSERT_NO_FATAL_FAILURE(swallow());
        // Shifting M210 shows whether the swallowed fighter is carried along: with M210 at 520 he
        // has to be between 532 and 556.
        me->x -= 80;
        fight.frames(3);
        EXPECT_NEAR(him->x, me->x + 24, 12);
        // Read after the swallowing, so only the follow-up counts as damage.
        const double hp = him->hp;
        press(keys);
        EXPECT_TRUE(reaches(label, 4));
        EXPECT_TRUE(fight.game.until([&] { return him->actionState == FighterActionState::HURT_FLYING; }, 4));
        EXPECT_TRUE(heIsSeen());
        EXPECT_EQ(him->hp < hp, !keys.empty());
        rest();
        EXPECT_FALSE(fight.match.getAttacker("pp", 1));
    }
}

TEST_F(Behaviour194, M210LeavesNothingOfAHoldWhenHisBlowIsCutShort)
{
    begin("m210");
    ASSERT_NO_FATAL_FAILURE(swallow());
    press({Action::attack});
    ASSERT_TRUE(reaches("砍5"));
    fight.hit(him, me);
    fight.game.run(3);
    EXPECT_TRUE(heIsSeen());
    EXPECT_FALSE(fight.match.getAttacker("pp", 1));
}

TEST_F(Behaviour194, M210SetsHisMinesOffWithTheNextOnes)
{
    // At 600 pixels he is out of the way while the mines are laid and set off.
    begin("m210", 600);
    press({Action::down, Action::skill});
    rest();
    // The references keep both attackers alive, so their labels can still be read after the second
    // throw.
    const Ref<FighterAttacker> first = fight.match.getAttacker("bz", 1), last = fight.match.getAttacker("bz3", 1);
    ASSERT_TRUE(first && last);
    EXPECT_EQ(first->mc()->currentLabel(), "");
    press({Action::down, Action::skill});
    fight.frames(8);
    EXPECT_EQ(first->mc()->currentLabel(), "boom");
    EXPECT_EQ(last->mc()->currentLabel(), "boom");
    rest();
    // Looked up afresh, because the mine held in last belongs to the first throw and has gone off.
    him->x = fight.match.getAttacker("bz3", 1)->x;
    fight.game.run(1);
    EXPECT_LE(him->hp, him->hpMax - 80) << "he has stepped on one";
}

TEST_F(Behaviour194, M210KeepsHisSecondFormForHalfAMinuteWhateverHitsHim)
{
    begin("m210", 300);
    for (const char* cutShort : {"", "开", "结束"}) {
        SCOPED_TRACE(cutShort);
        stand(300);
        press({Action::down, Action::superSkill});
        ASSERT_TRUE(reaches("开", 4));
        EXPECT_EQ(form(), 2);
        EXPECT_EQ(me->getDisplay()->script<FighterRoot>()->fields["IS_AMBRESK"], 1);
        // With "开" the blow falls during the change, with "结束" at the second check, during the
        // change back.
        if (shown() == cutShort) fight.hit(him, me);
        fight.game.run(29);
        EXPECT_EQ(form(), 2);
        // Refills the gauge, so the zero expected below shows that the end of the form drains it.
        // The end must come within 3 seconds after the 29, about thirty in all.
        stand(300);
        ASSERT_TRUE(reaches("结束", 3));
        if (shown() == cutShort) fight.hit(him, me);
        EXPECT_TRUE(fight.game.until([&] { return form() == 1; }, 2));
        EXPECT_EQ(me->qi, 0);
        rest();
        EXPECT_FALSE(fight.match.getAttacker("pda", 1));
    }
}

TEST_F(Behaviour194, M213StepsBackFromWhoeverAttacksBesideHim)
{
    begin("m213");
    // Tells whether M213 starts his dodge within a tenth of a second of the opponent's attack.
    const auto dodges = [&](double distance) {
        stand(distance);
        fight.frames(2);
        press({Action::attack}, hisPad);
        const bool dodged = reaches("闪避", .1);
        rest();
        return dodged;
    };
    EXPECT_FALSE(dodges(90));
    EXPECT_TRUE(dodges(48));
    // stand() put him at 600, so he has gone back more than 40 pixels.
    EXPECT_LT(me->x, 560);

    // The order counts: the landing leaves him without his dodge, and the attack after it gives
    // the dodge back.
    press({Action::jump});
    rest();
    EXPECT_FALSE(dodges(48)) << "not after a landing";
    press({Action::attack});
    rest();
    EXPECT_TRUE(dodges(48)) << "but again when he has moved";

    stand(48);
    press({Action::superSkill});
    ASSERT_TRUE(fight.game.until([&] { return me->getMC()->clip()->currentFrame() == 470; }, 1));
    // The state is set by hand, so the opponent needs no key press to count as attacking in the
    // middle of this super.
    him->actionState = FighterActionState::ATTACK_ING;
    EXPECT_FALSE(reaches("闪避", .5)) << "nobody would end his freeze";
}
