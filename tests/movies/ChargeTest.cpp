// Moves that grow while the player waits or holds a key.
#include "movies/Sparring.h"

namespace {
struct Charges : Sparring {
    // The factor on the blow "k1"; it is 1 when no charge is stored.
    double powerRate() const { return a->getCtrler()->hitModel->getHitVO("k1")->powerRate; }
};
}

TEST_F(Charges, M078StokesHisGaugeUntilTheSkillKeyEndsIt)
{
    start("m078");
    stand(200);
    // Comes after stand(), which fills the gauge.
    a->qi = 0;
    press(a, {up, skill});
    EXPECT_TRUE(until([&] { return a->qi == 300; }));
    press(a, {attack});
    // The attack key must not break off the charging; only the skill key does.
    EXPECT_EQ(shown(), "气");
    press(a, {skill});
    EXPECT_TRUE(until([&] { return shown() == "站立"; }));
}

TEST_F(Charges, M132StrikesHarderTheLongerSheCharged)
{
    start("m132");
    stand(40);
    // Charges for the given number of frames and strikes. The match is paused and resumed even
    // when pause is 0, so all calls take the same path and differ only in time.
    const auto rush = [&](int frames, double pause = 0) {
        return damageOf([&] {
            press(a, {down, attack});
            ASSERT_TRUE(until([&] { return armed().attack == "out"; }));
            fight.frames(frames);
            fight.match.pause(true);
            fight.game.run(pause);
            fight.match.resume(true);
            press(a, {attack});
        });
    };
    const double quick = rush(2), slow = rush(2 + GameConfig::FPS_GAME / 2);
    EXPECT_GT(quick, 100);
    // The longer charge must bring between 75 and 125 points more.
    EXPECT_NEAR(slow - quick, 100, 25) << "half a second adds the blow's power once more";
    EXPECT_EQ(rush(2, 5), quick) << "a pause is no charge";
    EXPECT_EQ(powerRate(), 1);
}

TEST_F(Charges, M132KeepsNoPowerFromASecondOrAnInterruptedRelease)
{
    start("m132");
    stand(400);
    press(a, {down, attack});
    ASSERT_TRUE(until([&] { return powerRate() > 1; })) << "a full charge lets go by itself";
    const double full = powerRate();
    EXPECT_LE(a->qi, 0);

    // A second attack key during the release must neither restart the move nor add to the stored
    // power.
    press(a, {attack});
    EXPECT_EQ(shown(), "out");
    EXPECT_EQ(powerRate(), full);

    // A blow cuts the release short, and the factor has to be back at 1 although the move never
    // finished.
    fight.hit(b.fighter, a.fighter);
    fight.frames(2);
    EXPECT_EQ(powerRate(), 1);
}

TEST_F(Charges, M157LeapsHarderWhileTheKeyIsHeld)
{
    start("m157");
    stand(80);
    EXPECT_EQ(damageOf([&] { press(a, {up, skill}); }), 120);
    stand(80);
    EXPECT_EQ(damageOf([&] {
        // Here the keys stay down until "招32" shows, where press() lets go after four frames.
        a.held = {up, skill};
        until([&] { return shown() == "招32"; });
        a.held.clear();
    }), 140);
}
