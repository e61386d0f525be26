// Moves that change the rules for a while: weight, the way of walking, the sound.
#include "movies/Sparring.h"
#include "platform/sound/Sound.h"

namespace {
struct Spells : Sparring {
    // The volume outlives the fixture, so it goes back to 1 even when a test fails halfway.
    ~Spells() override { setMasterVolume(1); }
};
}

TEST_F(Spells, M103WeakensTheOpponentUntilHeIsNextHurt)
{
    start("m103");
    const auto stats = [&] { return std::tuple(b->speed, b->heavy, b->jumpPower); };
    // The spell takes 5 from the speed but leaves at least 1: 15 becomes 10, and 3 becomes 1 and
    // not -2.
    for (const auto& [speed, weakened] : {std::pair{15.0, 10.0}, {3.0, 1.0}}) {
        b->speed = speed, b->hp = b->hpMax;
        stand(40);
        press(a, {up, superSkill});
        // The first super only arms the second, which casts the spell.
        ASSERT_TRUE(until([&] { return armed().bishaUP == "上必杀2"; }));
        press(a, {up, superSkill});
        stand(40);
        EXPECT_EQ(stats(), std::tuple(weakened, 11, 17));
        press(a, {attack});
        stand(40);
        EXPECT_EQ(stats(), std::tuple(speed, 6, 20));
    }
}

TEST_F(Spells, M153TurnsBothWalksRoundAndBack)
{
    start("m153");
    stand(300);
    // Two casts: the first makes both speeds negative, the second restores them.
    for (const int sign : {-1, 1}) {
        press(a, {up, superSkill});
        stand(300);
        EXPECT_EQ(a->speed, sign * 10);
        EXPECT_EQ(b->speed, sign * 15);
    }
}

TEST_F(Spells, M181GivesTheVolumeBackHoweverHerHushEnds)
{
    const std::pair<const char*, std::function<void()>> ends[]{
        {"by itself", [&] { reaches("站立"); }},
        {"by a blow", [&] { fight.hit(b.fighter, a.fighter); }},
        {"with the fight", [&] { start("m009"); }},
    };
    // Not 1, so that a hush that ended at full volume and not at the earlier one would be noticed.
    setMasterVolume(.6);
    start("m181");
    for (const auto& [how, end] : ends) {
        stand(60);
        b->hp = b->hpMax;
        press(a, {down, superSkill});
        ASSERT_TRUE(until([] { return masterVolume() == 0; })) << how;
        end();
        fight.frames(2);
        EXPECT_EQ(masterVolume(), .6) << how;
    }
}
