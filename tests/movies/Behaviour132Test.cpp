// What M132, M138, M153, M154 and M157 do beyond their timetables, as a player meets it.
#include "tests/movies/Sparring.h"

namespace {
struct Behaviour132Test : Sparring {
    // The factor on the hit "k1", through which a charge takes effect. It is 1 when no charge is
    // stored.
    double powerRate() const { return a->getCtrler()->hitModel->getHitVO("k1")->powerRate; }
};
}

TEST_F(Behaviour132Test, M132StrikesHarderTheLongerSheCharged)
{
    start("m132");
    stand(40);
    // Charges for the given number of frames after the release is on offer, then lets go.
    // ASSERT_TRUE needs a function returning void, so it sits in the inner lambda, not in the one
    // that returns the damage.
    const auto rush = [&](int frames) {
        return damageOf([&] {
            press({Action::down, Action::attack});
            ASSERT_TRUE(until([&] { return armed().attack == "out"; }));
            fight.frames(frames);
            press({Action::attack});
        });
    };
    // Both rushes include the same two frames, so they differ by exactly half a second of
    // charging.
    const double quick = rush(2), slow = rush(2 + GameConfig::FPS_GAME / 2);
    EXPECT_GT(quick, 100);
    EXPECT_NEAR(slow - quick, 100, 25) << "half a second adds the blow's power once more";
    // The stored factor must be gone after the blow, or the next one would be stronger for
    // nothing.
    EXPECT_EQ(powerRate(), 1);
}

TEST_F(Behaviour132Test, M132KeepsNoPowerFromASecondOrAnInterruptedRelease)
{
    start("m132");
    stand(400);
    press({Action::down, Action::attack});
    ASSERT_TRUE(until([&] { return powerRate() > 1; })) << "a full charge lets go by itself";
    const double full = powerRate();
    EXPECT_LE(a->qi, 0);

    // Attack pressed again during the release must neither restart it nor raise the factor.
    press({Action::attack});
    EXPECT_EQ(shown(), "out");
    EXPECT_EQ(powerRate(), full);

    // Being hit cuts the release short, and the path that normally resets the factor is then not
    // reached.
    fight.hit(b, a);
    fight.frames(2);
    EXPECT_EQ(powerRate(), 1);
}

TEST_F(Behaviour132Test, M138sDoublesRestBetweenErrands)
{
    start("m138");
    const auto doublesSent = [&] {
        stand(500);
        // Both qi values start at 0. A rise in a's gauge is taken as the sign that the doubles
        // really went, since the label alone would not tell.
        const double qi = a->qi = 0;
        press({Action::up, Action::attack});
        until([&] { return shown() == "站立"; });
        return a->qi > qi;
    };
    EXPECT_TRUE(doublesSent());
    EXPECT_EQ(helpers(), 2u);
    EXPECT_FALSE(doublesSent());
    // Directly after the first errand a second is refused; after these frames of rest it has to
    // work again.
    fight.frames(87);
    EXPECT_TRUE(doublesSent());
}

TEST_F(Behaviour132Test, M138GlowsAndHasOtherSupersForAWhile)
{
    start("m138");
    // A default ColourTransform leaves colours as they are, so any difference from it counts as
    // glowing.
    const auto glows = [&] { return a->getMC()->clip()->colour != ColourTransform{}; };
    const auto super = [&] {
        stand(500);
        press({Action::superSkill});
        // Frame 690 is passed before the label is read, because the two supers are told apart only
        // by what follows.
        until([&] { return a->getMC()->clip()->currentFrame() > 690; });
        return shown();
    };
    stand(500);
    press({Action::down, Action::superSkill});
    ASSERT_TRUE(until(glows));
    EXPECT_EQ(super(), "必杀2");
    stand(100);
    const double winters = damageOf([&] {
        // Half of the usual 300 has to be enough for this one.
        a->qi = 150;
        pad->held = {Action::down};
        fight.frames(10);
        press({Action::down, Action::superSkill});
        EXPECT_EQ(shown(), "超必杀2");
    });
    EXPECT_GT(winters, 300);
    // The glow and the other supers must end together, so the plain super is asked for as soon as
    // the glow is gone.
    ASSERT_TRUE(until([&] { return !glows(); }));
    EXPECT_EQ(super(), "必杀");
}

TEST_F(Behaviour132Test, M153LearnsMovesWithEachTideAndAtLastTradesBodies)
{
    start("m153");
    stand(300);
    const auto raiseTide = [&](double price) {
        // Gives him exactly the price. Less than 5 left right after the press shows that the whole
        // of it was taken.
        a->qi = price;
        press({Action::down, Action::superSkill});
        EXPECT_LT(a->qi, 5);
        stand(300);
    };
    EXPECT_EQ(armed().zhao1, "");
    raiseTide(75);
    EXPECT_EQ(armed().zhao1, "一段招1");
    EXPECT_EQ(armed().bisha, "");
    raiseTide(100);
    EXPECT_EQ(armed().bisha, "二段必杀");

    // Unequal on purpose: with the same hp on both sides the trade could not be seen.
    a->hp = 200, b->hp = 900;
    // Noted before the trade, since afterwards each speed has to be found on the other fighter.
    const double ownSpeed = a->speed, otherSpeed = b->speed;
    raiseTide(200);
    EXPECT_EQ(a->hp, 900);
    EXPECT_EQ(b->hp, 200);
    EXPECT_EQ(a->speed, otherSpeed);
    EXPECT_EQ(b->speed, ownSpeed);
    EXPECT_EQ(armed().bishaSUPER, "超必杀装13");
}

TEST_F(Behaviour132Test, M153CutsThroughWhoGuardsHisSlide)
{
    start("m153");
    stand(100);
    const auto guard = makeRef<Pad>();
    // Takes the place of whatever P2 had, so that b guards from here on.
    GameInputer::setInput(GameInputType::P2, {guard});
    guard->held = {Action::down};
    press({Action::down, Action::attack});
    // The slide's next stage can be pressed only once it is on offer; the same keys then lead to
    // 砍技13.
    ASSERT_TRUE(until([&] { return armed().skill1 == "砍技12"; }));
    press({Action::down, Action::attack});
    ASSERT_TRUE(until([&] { return shown() == "砍技13"; }));
    // This proves that b met the blow with his guard up. Without it, the hurt state below could
    // come from a blow he never guarded.
    ASSERT_TRUE(until([&] { return b->defenseHit && b->defenseHit->id == "kj13"; }));
    EXPECT_EQ(b->actionState, FighterActionState::HURT_ING) << "his guard is broken";
}

TEST_F(Behaviour132Test, M153TurnsBothWalksRoundAndBack)
{
    start("m153");
    stand(300);
    // The first super makes both speeds negative, which turns the walks round; the second must
    // restore the very same values, 10 and 15.
    for (const int sign : {-1, 1}) {
        press({Action::up, Action::superSkill});
        stand(300);
        EXPECT_EQ(a->speed, sign * 10);
        EXPECT_EQ(b->speed, sign * 15);
    }
}

TEST_F(Behaviour132Test, M153IsPunishedForTwoAirAttacksOnOneHurt)
{
    start("m153");
    for (const bool staysHurt : {false, true}) {
        stand(500);
        bool punished = false;
        for (int attack = 0; attack < 2; ++attack) {
            a->getCtrler()->getMcCtrl()->gotoAndPlay("跳砍");
            for (int frame = 0; frame < 20; ++frame) {
                // A hit before each frame keeps b in one unbroken hurt through both attacks. The
                // refill keeps him from dying of it.
                if (staysHurt) fight.hit(a, b), b->hp = b->hpMax;
                fight.frames(1);
                // Gathered over all frames, since the penalty may have passed by the time the
                // attacks are done.
                punished |= shown() == "无限连惩罚";
            }
        }
        EXPECT_EQ(punished, staysHurt);
    }
}

TEST_F(Behaviour132Test, M154PaysHalfHisLifeForAllOfTheOpponentsButNotTwice)
{
    start("m154");
    stand(100);
    press({Action::down, Action::superSkill});
    ASSERT_TRUE(until([&] { return b->hp == 0; }));
    EXPECT_EQ(a->hp, a->hpMax / 2);

    // The comma expression does upkeep at each check: b is refilled and cannot be hit while the
    // first super's helpers leave. Its last operand alone decides when the wait ends.
    ASSERT_TRUE(until([&] { return b->hp = b->hpMax, b->isAllowBeHit = false, helpers() == 1; }));
    stand(100);
    press({Action::down, Action::superSkill});
    stand(100);
    // The second try must cost a nothing further and leave b untouched.
    EXPECT_EQ(a->hp, a->hpMax / 2);
    EXPECT_EQ(b->hp, b->hpMax);
}

TEST_F(Behaviour132Test, M157LeapsHarderWhileTheKeyIsHeld)
{
    start("m157");
    stand(80);
    EXPECT_EQ(damageOf([&] { press({Action::up, Action::skill}); }), 120);
    stand(80);
    EXPECT_EQ(damageOf([&] {
        // Held until the leap itself shows, where press() above was a short tap. Holding on makes
        // the difference between 120 and 140.
        pad->held = {Action::up, Action::skill};
        until([&] { return shown() == "招32"; });
        pad->held.clear();
    }), 140);
}
