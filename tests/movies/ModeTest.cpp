// Fighters whose moves become others: for a while, or by what they have done before.
#include "movies/Sparring.h"
#include "platform/input/Events.h"

namespace {
struct Modes : Sparring {
    /// The attack key, each time as soon as the chain offers the next blow, until that one has begun.
    void chainTo(const std::string& label)
    {
        // Five presses at most, so a chain that never shows the label ends in the assertion below
        // and not in an endless loop. A failed ASSERT leaves only this function, and the calling
        // test goes on.
        for (int blows = 0; blows < 5 && shown() != label; ++blows) {
            ASSERT_TRUE(until([&] { return !armed().attack.empty(); }));
            press(a, {attack});
        }
        ASSERT_EQ(shown(), label);
    }
};
}

TEST_F(Modes, M082StrikesHarderAfterHerGreatestSuper)
{
    const Keys moves[]{{attack}, {down, attack}, {up, attack},
        {skill}, {down, skill}, {up, skill}, {superSkill},
        {up, superSkill}};
    start("m082");
    stand(40);
    // By reference, since the failure message takes the move's index from its address in the
    // array.
    for (const auto& keys : moves) {
        const double plain = damageOf([&] { press(a, keys); });
        press(a, {down, superSkill});
        ASSERT_TRUE(until([&] { return shown() == "站立2"; }));
        // Refilled so that the second try is not short of qi after the super before it.
        a->qi = 300;
        EXPECT_GT(damageOf([&] { press(a, keys); }), plain * 1.2) << "move " << &keys - moves;
    }
}

TEST_F(Modes, M082sStrengthLasts600FramesFromHerLatestSuper)
{
    start("m082");
    stand(200);
    // The second super comes some 300 frames after the first. At 300 + 290 = 590 frames after it
    // she must still be strong, at 625 no more. Counted from the first super, or with the 400
    // paused frames, the 600 would be over before the first check.
    for (int supers = 0; supers < 2; ++supers) {
        a->qi = 300;
        press(a, {down, superSkill});
        ASSERT_TRUE(until([&] { return shown() == "站立2"; }));
        fight.frames(300);
    }
    fight.game.press(KEY_ESCAPE);                       // the player's pause costs her nothing
    fight.frames(400);
    fight.game.press(KEY_ESCAPE);
    fight.frames(290);
    EXPECT_EQ(shown(), "站立2");
    fight.frames(35);
    EXPECT_EQ(shown(), "站立");
}

TEST_F(Modes, AModesJumpAttackStrikesInPlaceOfThePlainOneNotBehindIt)
{
    // The third value is the exact loss expected from one jump attack; if the plain one struck as
    // well, the loss would be higher.
    const std::tuple<const char*, Keys, double> modes[]{
        {"m082", {down, superSkill}, 60}, {"m202", {drevai}, 40}};
    for (const auto& [fighter, keys, power] : modes) {
        start(fighter);
        stand(35);
        press(a, keys);
        ASSERT_TRUE(until([&] { return shown().starts_with("站立"); }));
        press(a, {jump});
        ASSERT_TRUE(until([&] { return shown() == "跳中"; }));
        // y grows downwards: he must be less than 90 above the opponent before he strikes.
        ASSERT_TRUE(until([&] { return a->y > b->y - 90; }));
        // Whatever the change of mode has cost the opponent is made good, so that only the jump
        // attack is counted.
        b->hp = b->hpMax;
        press(a, {attack});
        fight.frames(40);
        EXPECT_EQ(b->hpMax - b->hp, power) << fighter;
    }
}

TEST_F(Modes, ThePottersUpwardSupersAreThoseOfTheElementThatTheChainCharged)
{
    const struct {
        const char *fighter, *chain, *super;
    } cases[]{{"m094", "砍1", "上必杀2"}, {"m094", "砍2", "土"}, {"m094", "砍3", "水"}, {"m094", "砍4", "火"},
        {"m095", "砍1", "上必杀2"}, {"m095", "砍2", "kobrill"}, {"m095", "砍3", "fobrask"}, {"m095", "砍4", "火遁"}};
    // Each case starts a new fight, so that no charge is left over from the case before.
    for (const auto& [fighter, chain, super] : cases) {
        start(fighter);
        stand(40);
        chainTo(chain);
        // The upward super can follow only once the clip has armed one for these keys.
        ASSERT_TRUE(until([&] { return !armed().bishaUP.empty(); }));
        fight.frames(4);
        const double damage = damageOf([&, super = super] {
            press(a, {up, superSkill});
            EXPECT_TRUE(goesOnTo(super)) << super;
        });
        EXPECT_GE(damage, 180) << fighter << " " << super;
    }
}

TEST_F(Modes, M095ShowsHerChargeUntilItHasDried)
{
    start("m095");
    stand(300);
    EXPECT_FALSE(sees("water") || sees("ni") || sees("hy"));
    chainTo("砍2");
    ASSERT_TRUE(until([&] { return sees("ni"); }));
    EXPECT_FALSE(sees("water") || sees("hy"));
    // Seen after 72 frames and gone after 76, so the charge has to end in between.
    fight.frames(72);
    EXPECT_TRUE(sees("ni"));
    fight.frames(4);
    EXPECT_FALSE(sees("ni"));

    stand(300);
    // The way to 砍3 leads through 砍2, whose own charge runs out during the 72 frames below and
    // must not take the newer one with it.
    chainTo("砍3");
    ASSERT_TRUE(until([&] { return sees("water"); }));
    fight.frames(72);
    EXPECT_TRUE(sees("water")) << "the earth before it does not dry it";
}

TEST_F(Modes, M138GlowsAndHasOtherSupersForAWhile)
{
    start("m138");
    const auto glows = [&] { return a->getMC()->clip()->colour != ColourTransform{}; };
    const auto super = [&] {
        stand(500);
        press(a, {superSkill});
        // Waits until the clip is past frame 690, so that shown() names the branch that the super
        // took and not what came before it.
        until([&] { return a->getMC()->clip()->currentFrame() > 690; });
        return shown();
    };
    stand(500);
    press(a, {down, superSkill});
    ASSERT_TRUE(until(glows));
    EXPECT_EQ(super(), "必杀2");
    stand(100);
    const double winters = damageOf([&] {
        a->qi = 150;
        a.held = {down};
        fight.frames(10);
        press(a, {down, superSkill});
        EXPECT_EQ(shown(), "超必杀2");
    });
    EXPECT_GT(winters, 300);
    ASSERT_TRUE(until([&] { return !glows(); }));
    EXPECT_EQ(super(), "必杀");
}

TEST_F(Modes, M153LearnsMovesWithEachTideAndAtLastTradesBodies)
{
    start("m153");
    stand(300);
    // qi is set to exactly the price, so fewer than 5 left shows that practically all of it was
    // taken.
    const auto raiseTide = [&](double price) {
        a->qi = price;
        press(a, {down, superSkill});
        EXPECT_LT(a->qi, 5);
        stand(300);
    };
    EXPECT_EQ(armed().zhao1, "");
    raiseTide(75);
    EXPECT_EQ(armed().zhao1, "一段招1");
    EXPECT_EQ(armed().bisha, "");
    raiseTide(100);
    EXPECT_EQ(armed().bisha, "二段必杀");

    // Unequal values make the trade visible: 200 and 900 must change places, and so must the two
    // speeds.
    a->hp = 200, b->hp = 900;
    const double ownSpeed = a->speed, otherSpeed = b->speed;
    raiseTide(200);
    EXPECT_EQ(a->hp, 900);
    EXPECT_EQ(b->hp, 200);
    EXPECT_EQ(a->speed, otherSpeed);
    EXPECT_EQ(b->speed, ownSpeed);
    EXPECT_EQ(armed().bishaSUPER, "超必杀装13");
}

TEST_F(Modes, M168ComesOnceToWhomSheHasMarked)
{
    start("m168");
    stand(100);
    press(a, {skill});
    ASSERT_TRUE(until([&] { return hasSent("qerdusk"); }));
    const auto fromAfar = [&] {
        stand(300);
        return damageOf([&] { press(a, {attack}); });
    };
    EXPECT_EQ(fromAfar(), 30);
    // The mark counts as gone once no helper is left; the same attack from 300 away then does 0
    // where it did 30.
    ASSERT_TRUE(until([&] { return helpers() == 0; }));
    EXPECT_EQ(fromAfar(), 0);
}

TEST_F(Modes, M170CollectsHisStakeWithASecondSuper)
{
    start("m170");
    stand(60);
    const auto super = [&] {
        press(a, {superSkill});
        reaches("站立");
        fight.frames(60);
    };
    // The first super may take 200 at most and leaves flymc behind; the same keys must then take
    // 800 or more.
    EXPECT_LE(damageOf(super), 200);
    ASSERT_TRUE(hasSent("flymc"));
    stand(60);
    EXPECT_GE(damageOf(super), 800);
}

TEST_F(Modes, M195StrikesAheadAndUpwardsInTurn)
{
    start("m195");
    // The first path again at the end shows that the two take turns.
    for (const char* path : {"上必杀前", "上必杀上", "上必杀前"}) {
        stand(60);
        b->hp = b->hpMax;
        press(a, {up, superSkill});
        EXPECT_TRUE(reaches(path)) << path;
        rest();
        EXPECT_LT(b->hp, b->hpMax) << path;
    }
}

TEST_F(Modes, M202ChangesHisFlagAndHisMovesWithIt)
{
    start("m202");
    const struct {
        Keys keys;
        const char *black, *white;
    } moves[]{{{attack}, "砍1", "砍1白"}, {{skill}, "招1", "招1 白"},
        {{up, attack}, "砍技2", "砍技2 白"}, {{superSkill}, "必杀", "必杀 白"}};
    // The drevai at the end of each pass changes the flag for the next, so the third pass checks
    // the way back.
    for (const bool white : {false, true, false}) {
        SCOPED_TRACE(white);
        EXPECT_EQ(a->getMC()->clip()->child("one")->visible, !white);
        EXPECT_EQ(a->getMC()->clip()->child("two")->visible, white);
        for (const auto& move : moves) {
            stand(40);
            b->hp = b->hpMax;
            press(a, move.keys);
            fight.frames(4);
            EXPECT_EQ(a.shown(), white ? move.white : move.black);
            rest();
            EXPECT_LT(b->hp, b->hpMax) << move.black;
        }
        a.held = {down};
        fight.game.run(2);
        EXPECT_EQ(a.shown(), white ? "防御 白" : "防御") << "a guard holds";
        a.held.clear();
        rest();
        stand(200);
        press(a, {drevai});
        rest();
        EXPECT_EQ(a->qi, 0);
    }
}
