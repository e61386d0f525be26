// What the fighters from M063 to M095 do beyond their timetables, as a player meets it.
#include "fighter/FighterAttacker.h"
#include "tests/movies/Sparring.h"

namespace {
// Adds ways to follow a move by its label, and to look for a named child in a's clip.
struct Behaviour063Test : Sparring {
    /// The attack key, each time as soon as the chain offers the next blow, until that one has begun.
    void chainTo(const std::string& label)
    {
        for (int blows = 0; blows < 5 && shown() != label; ++blows) {
            // A key pressed before the next blow is on offer would be wasted. When this fails it
            // leaves chainTo only; the calling test runs on with the failure recorded.
            ASSERT_TRUE(until([&] { return !armed().attack.empty(); }));
            press({Action::attack});
        }
        ASSERT_EQ(shown(), label);
    }
    bool sees(const std::string& name) const
    {
        // The child may be missing from the current frame altogether, which counts as not seen.
        const Node* const child = a->getMC()->clip()->child(name);
        return child && child->visible;
    }
    bool reaches(const std::string& label)
    {
        // Standing ends the wait as well, so a move that finishes without the label gives false
        // quickly instead of running out the time. The move must have begun before this is called,
        // or it returns at once.
        until([&] { return shown() == label || shown() == "站立"; });
        return shown() == label;
    }
};
}

TEST_F(Behaviour063Test, M069EntersHisSecondFormInAWhirlOnlyWhenHeHasTransformed)
{
    // Runs to one fixed frame of the opening and looks there for the child "air". Missing that
    // frame is reported here, so a false result cannot quietly come from an opening that never
    // played.
    const auto whirls = [&] {
        EXPECT_TRUE(until([&] { return shown() == "开场" && a->getMC()->clip()->currentFrame() == 1140; }));
        return sees("air");
    };
    start("m069");
    stand(200);
    press({Action::drevai});
    EXPECT_TRUE(whirls());

    start("m069");
    // Puts the second form on by hand and starts the opening directly, which gives the same scene
    // without a transformation before it.
    a->getDisplay()->gotoAndStop(3);
    a->getCtrler()->getMcCtrl()->sayIntro();
    EXPECT_FALSE(whirls());
}

TEST_F(Behaviour063Test, M078StokesHisGaugeUntilTheSkillKeyEndsIt)
{
    start("m078");
    stand(200);
    // Starts from nothing, so that 300 can only come from the move itself.
    a->qi = 0;
    press({Action::up, Action::skill});
    EXPECT_TRUE(until([&] { return a->qi == 300; }));
    // Another key in between must leave him at it; only then does the skill key show that it is
    // the one that ends the move.
    press({Action::attack});
    EXPECT_EQ(shown(), "气");
    press({Action::skill});
    EXPECT_TRUE(until([&] { return shown() == "站立"; }));
}

TEST_F(Behaviour063Test, M081sRainDriftsByChanceButAlikeOnBothDevices)
{
    const auto drifts = [&] {
        start("m081");
        stand(300);
        // Collects the distinct sideways speeds of the attackers while the super lasts. As a set
        // it ignores how often a speed was seen and in which order.
        std::set<double> speeds;
        press({Action::superSkill});
        until([&] {
            for (const auto& sprite : a->team->children)
                if (sprite->asAttacker()) speeds.insert(sprite->asAttacker()->getVecX());
            return shown() == "站立";
        });
        return speeds;
    };
    const std::set<double> speeds = drifts();
    EXPECT_GE(speeds.size(), 19u);
    // The slowest is below zero and the fastest above, so the rain drifts to both sides.
    EXPECT_LT(*speeds.begin(), 0);
    EXPECT_GT(*speeds.rbegin(), 0);
    // drifts() starts a new fight, so equal sets mean that the chance repeats itself from one
    // start to the next. Two devices playing the same match depend on that.
    EXPECT_EQ(drifts(), speeds);
}

TEST_F(Behaviour063Test, M082StrikesHarderAfterHerGreatestSuper)
{
    const std::set<Action> moves[]{{Action::attack}, {Action::down, Action::attack}, {Action::up, Action::attack},
        {Action::skill}, {Action::down, Action::skill}, {Action::up, Action::skill}, {Action::superSkill},
        {Action::up, Action::superSkill}};
    start("m082");
    stand(40);
    for (const auto& keys : moves) {
        // Measured afresh for each move, before the super. In the next round this is plain again
        // only if the mode has run out by then.
        const double plain = damageOf([&] { press(keys); });
        press({Action::down, Action::superSkill});
        ASSERT_TRUE(until([&] { return shown() == "站立2"; }));
        // The super just done may have used up what the supers in the list need.
        a->qi = 300;
        // keys must remain a reference into moves, since the subtraction yields the index of the
        // failing move only for an element of that array.
        EXPECT_GT(damageOf([&] { press(keys); }), plain * 1.2) << "move " << &keys - moves;
    }
}

TEST_F(Behaviour063Test, AModesJumpAttackStrikesInPlaceOfThePlainOneNotBehindIt)
{
    // For each fighter the keys that bring on the mode, and the power its jump attack must have.
    const std::tuple<const char*, std::set<Action>, double> modes[]{
        {"m082", {Action::down, Action::superSkill}, 60}, {"m202", {Action::drevai}, 40}};
    for (const auto& [fighter, keys, power] : modes) {
        start(fighter);
        stand(35);
        press(keys);
        ASSERT_TRUE(until([&] { return shown().starts_with("站立"); }));
        press({Action::jump});
        ASSERT_TRUE(until([&] { return shown() == "跳中"; }));
        // Waits until a is less than 90 pixels above b: with b at 500, until a's y passes 410.
        // Higher up the blow could miss.
        ASSERT_TRUE(until([&] { return a->y > b->y - 90; }));
        // Entering the mode may already have hurt b, and that must not count below.
        b->hp = b->hpMax;
        press({Action::attack});
        fight.frames(40);
        // Exact equality: a plain jump attack landing as well would push the loss above the mode's
        // own power.
        EXPECT_EQ(b->hpMax - b->hp, power) << fighter;
    }
}

TEST_F(Behaviour063Test, M082sStrengthLasts600FramesFromHerLatestSuper)
{
    start("m082");
    stand(200);
    // The second super comes more than 300 frames after the first. If the time ran from the first,
    // the mode would be over long before the check at 290.
    for (int supers = 0; supers < 2; ++supers) {
        a->qi = 300;
        press({Action::down, Action::superSkill});
        ASSERT_TRUE(until([&] { return shown() == "站立2"; }));
        fight.frames(300);
    }
    // 300 frames have passed since the second super, so this makes 590, when the mode must still
    // be on. Another 35 make 625, when it must be gone.
    fight.frames(290);
    EXPECT_EQ(shown(), "站立2");
    fight.frames(35);
    EXPECT_EQ(shown(), "站立");
}

TEST_F(Behaviour063Test, M090sGhostLeavesTheMatchRunningWhateverHeIsDoing)
{
    // What a is busy with when the ghost does its work: his second stage, a hurt, crouching,
    // walking or jumping. The number in a failure message is the index here.
    const std::function<void()> meanwhile[]{[&] { EXPECT_TRUE(until([&] { return shown() == "必杀2"; })); },
        [&] { fight.hit(b, a); }, [&] { pad->held = {Action::down}; }, [&] { pad->held = {Action::left}; },
        [&] { pad->held = {Action::jump}; }};
    for (const auto& happen : meanwhile) {
        start("m090");
        stand(700);
        press({Action::superSkill});
        ASSERT_TRUE(until([&] { return shown() == "站立"; }));
        // A quarter of a second after he stands again, which gives each case the same moment to
        // interfere.
        fight.frames(GameConfig::FPS_GAME / 4);
        happen();
        fight.frames(GameConfig::FPS_GAME);
        pad->held.clear();
        ASSERT_TRUE(until([&] { return shown() == "站立" && helpers() == 0; })) << "case " << &happen - meanwhile;
        stand(200);
        // Walking is the proof that the match runs: a fight that stayed stopped would leave a
        // where stand put him.
        press({Action::right});
        EXPECT_GT(a->x, 400) << "case " << &happen - meanwhile;
    }
}

TEST_F(Behaviour063Test, M091RollsHisBoulderOnlyAtWhomTheStonesHold)
{
    start("m091");
    // One distance within reach of the stones and one beyond. The comparison with 500 below turns
    // each into the expected outcome.
    for (const double distance : {300, 700}) {
        stand(distance);
        const double damage = damageOf([&] {
            press({Action::down, Action::skill});
            EXPECT_EQ(reaches("招22"), distance < 500);
            // Keeps damageOf measuring until the boulder has gone, since its blow lands after the
            // label was reached.
            EXPECT_TRUE(until([&] { return helpers() == 0; }));
        });
        EXPECT_EQ(damage >= 170, distance < 500);
    }
}

TEST_F(Behaviour063Test, M093HasOneDogAtATime)
{
    start("m093");
    stand(700);
    // The second whistle comes while the first dog may still be out, and the count has to stay at
    // one. Once it is gone, a further whistle must bring another.
    for (int whistles = 0; whistles < 2; ++whistles) {
        press({Action::up, Action::skill});
        ASSERT_TRUE(until([&] { return shown() == "站立"; }));
        EXPECT_EQ(helpers(), 1u);
    }
    ASSERT_TRUE(until([&] { return helpers() == 0; }));
    press({Action::up, Action::skill});
    EXPECT_TRUE(until([&] { return helpers() == 1; }));
}

TEST_F(Behaviour063Test, M093sPackSwallowsOnlyWhomItHasBitten)
{
    start("m093");
    for (const bool bitten : {true, false}) {
        stand(200);
        bool hidden = false;
        const double damage = damageOf([&] {
            press({Action::down, Action::superSkill});
            until([&] {
                // Set again at each check, so that nothing in the fight can make b hittable for
                // longer than one check.
                if (!bitten) b->isAllowBeHit = false;
                // Gathered with |= because b is swallowed for only part of the move. Being
                // invisible and being free of gravity have to coincide.
                hidden |= !b->getDisplay()->visible && !b->isApplyG;
                return shown() == "站立";
            });
            // By the time a stands, both must be undone, whether or not b was swallowed.
            EXPECT_TRUE(b->getDisplay()->visible && b->isApplyG);
        });
        EXPECT_EQ(hidden, bitten);
        EXPECT_EQ(damage > 400, bitten);
    }
}

TEST_F(Behaviour063Test, ThePottersUpwardSupersAreThoseOfTheElementThatTheChainCharged)
{
    // chain is the blow to stop at, super the label that the upward super must then show. The same
    // keys lead to a different super after each blow.
    const struct {
        const char *fighter, *chain, *super;
    } cases[]{{"m094", "砍1", "上必杀2"}, {"m094", "砍2", "土"}, {"m094", "砍3", "水"}, {"m094", "砍4", "火"},
        {"m095", "砍1", "上必杀2"}, {"m095", "砍2", "kobrill"}, {"m095", "砍3", "fobrask"}, {"m095", "砍4", "火遁"}};
    for (const auto& [fighter, chain, super] : cases) {
        start(fighter);
        stand(40);
        chainTo(chain);
        // The upward super is not on offer from the blow's first frame, so the keys have to wait
        // for it.
        ASSERT_TRUE(until([&] { return !armed().bishaUP.empty(); }));
        fight.frames(4);
        const double damage = damageOf([&, super = super] {
            press({Action::up, Action::superSkill});
            // Uses the reaches() above, so a super that ends under another label fails here
            // without a long wait.
            EXPECT_TRUE(reaches(super)) << super;
        });
        EXPECT_GE(damage, 180) << fighter << " " << super;
    }
}

TEST_F(Behaviour063Test, M095ShowsHerChargeUntilItHasDried)
{
    start("m095");
    stand(300);
    EXPECT_FALSE(sees("water") || sees("ni") || sees("hy"));
    chainTo("砍2");
    ASSERT_TRUE(until([&] { return sees("ni"); }));
    EXPECT_FALSE(sees("water") || sees("hy"));
    // Counted from the frame on which the child was first seen: still there after 72, gone after
    // 76.
    fight.frames(72);
    EXPECT_TRUE(sees("ni"));
    fight.frames(4);
    EXPECT_FALSE(sees("ni"));

    stand(300);
    // The way to 砍3 leads through 砍2, so the earlier charge is still drying when this one appears.
    // Its end must not take the newer one with it.
    chainTo("砍3");
    ASSERT_TRUE(until([&] { return sees("water"); }));
    fight.frames(72);
    EXPECT_TRUE(sees("water")) << "the earth before it does not dry it";
}
