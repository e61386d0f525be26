/*
 * Gives commands through the pads and checks which move each starts, what it costs and how the
 * fighter travels on the ground, in the air and on a platform. The movie holds plain moves of ten
 * frames without any blows, so hurts are handed out directly where a test needs one. Expectations
 * count animation ticks and are the same for 30 and 60 logic frames a second. Heights grow
 * downwards: the ground is at 550, and a smaller number is higher up.
 */
#include "fighter/Duel.h"
#include "fighter/Puppet.h"

using Action = GameInputAction;
using State = FighterActionState;

namespace {
/// All moves that a fighter can have, ten frames each.
struct Athlete : Puppet {
    // Shared by both fighters, so a comparison of two readings needs the other one to stand idle.
    inline static int played = 0;                           // frames of moves
    // Static, so it lasts beyond a test; whoever sets it has to put it back to 0.
    inline static double drive = 0;                         // the speed that the first cue of each gives him
    void frame(int n) override
    {
        played += n >= FREE;
        if (drive != 0 && n >= FREE && (n - FREE) % 10 == 0) mc().move(drive);
        // The moves lie one after another from FREE on, ten frames each, so the remainder is the
        // frame within a move: the second runs from FREE + 10 to FREE + 19 and returns to idle
        // there.
        if (n >= FREE && (n - FREE) % 10 == 9) mc().idle();
        else Puppet::frame(n);
    }
};
MovieClass<FighterRoot> athleteRoot("Athlete");
MovieClass<Athlete> athlete("Athlete::Form1");

/// The same at 30 and at 60 frames a second.
struct Moves : Duel, testing::WithParamInterface<int> {
    void SetUp() override
    {
        Duel::SetUp();
        MovieBuilder movie;
        Puppet::buildForm(movie, "form", "Athlete::Form1",
            {{"砍1", 10}, {"砍技1", 10}, {"砍技2", 10}, {"招1", 10}, {"招2", 10}, {"招3", 10}, {"摔1", 10}, {"摔2", 10},
                {"必杀", 10}, {"上必杀", 10}, {"超必杀", 10}, {"跳砍", 10}, {"跳招", 10}, {"空中必杀", 10}});
        Puppet::buildRoot(movie, "Athlete", {"form"});
        loaded = readMovie(movie);
        start(loaded, 200, GetParam());
    }
};
INSTANTIATE_TEST_SUITE_P(FrameRates, Moves, testing::Values(30, 60), testing::PrintToStringParamName());
}

TEST_P(Moves, EachCommandStartsItsMove)
{
    struct Case {
        std::set<Action> keys;
        const char* move;
        int state;
        double qi, distance = 200;
    };
    // The gauge in each case is exactly what the move costs, so it has to read 0 afterwards. The
    // same keys at a distance of 200 give a blow and at 41 a throw.
    const Case cases[] = {
        {{Action::attack}, "砍1", State::ATTACK_ING, 0},
        {{Action::down, Action::attack}, "砍技1", State::SKILL_ING, 0},
        {{Action::up, Action::attack}, "砍技2", State::SKILL_ING, 0},
        {{Action::skill}, "招1", State::SKILL_ING, 0},
        {{Action::down, Action::skill}, "招2", State::SKILL_ING, 0},
        {{Action::up, Action::skill}, "招3", State::SKILL_ING, 0},
        {{Action::right, Action::attack}, "砍1", State::ATTACK_ING, 0},           // too far for a throw
        {{Action::right, Action::attack}, "摔1", State::SKILL_ING, 0, 41},
        {{Action::right, Action::skill}, "摔2", State::SKILL_ING, 0, 41},
        {{Action::superSkill}, "必杀", State::BISHA_ING, 100},
        {{Action::up, Action::superSkill}, "上必杀", State::BISHA_ING, 100},
        {{Action::down, Action::superSkill}, "超必杀", State::BISHA_SUPER_ING, 300},
        {{Action::dash}, "瞬步", State::DASH_ING, 0},
        {{Action::down, Action::dash}, "起身", State::DASH_BACK_ING, 0},
        {{Action::right}, "走", State::NORNAL, 0},
        {{Action::down}, "防御", State::DEFENCE_ING, 0},
        {{Action::jump}, "起跳", State::JUMP_ING, 0},
    };
    for (const Case& now : cases) {
        SCOPED_TRACE(now.move);
        a->idle();
        ticks(2);
        a->x = b->x - now.distance;
        a->energy = 100, a->energyOverLoad = false;
        a->qi = now.qi;
        press(now.keys);
        EXPECT_EQ(shown(a), now.move);
        EXPECT_EQ(a->actionState, now.state);
        EXPECT_EQ(a->qi, 0);
        ticks(80);
        EXPECT_EQ(shown(a), "站立") << "it ends by itself";
        if (now.qi == 0) continue;
        // One short of the price, 99 or 299: the move must not start, and nothing may be taken for
        // the attempt.
        a->qi = now.qi - 1;
        press(now.keys);
        EXPECT_EQ(a->qi, now.qi - 1) << "the gauge does not hold enough";
        EXPECT_NE(shown(a), now.move);
        ticks(20);
    }
}

TEST_P(Moves, AThrowMayFollowTheFirstStep)
{
    a->x = b->x - 41;
    pad[0]->held = {Action::right};
    // A single logic frame of walking, which at the higher rate may be less than a tick, comes
    // before the attack key.
    frame();
    press({Action::right, Action::attack});
    EXPECT_EQ(shown(a), "摔1");
}

TEST_P(Moves, NobodyWalksThroughAnother)
{
    a->speed = b->speed = 25;
    pad[0]->held = {Action::right}, pad[1]->held = {Action::left};
    for (int tick = 0; tick < 30; ++tick) {
        ticks(1);
        // Checked after each tick, since a look at the end alone would miss two who passed each
        // other and came back.
        ASSERT_LT(a->x, b->x) << "after " << tick;
    }
}

TEST_P(Moves, WhoFollowsAnotherIntoTheCornerStandsStillBesideHim)
{
    b->x = map->right;
    pad[0]->held = pad[1]->held = {Action::right};
    for (const double distance : {0, 60}) {                     // he may have landed on him, too
        a->x = b->x - distance;
        ticks(30);
        const double x = a->x;
        EXPECT_LT(x, b->x - 20);
        // Both still push into the corner, so an exact match on each tick shows that he does not
        // tremble there.
        for (int tick = 0; tick < 6; ++tick) {
            ticks(1);
            EXPECT_EQ(a->x, x);
        }
    }
}

TEST_P(Moves, ASkillStepsAfterWhoStillReels)
{
    // From 130 on either side he steps 50 and stops 80 short, while from 150 he stays where he is.
    // With the opponent 60 away and 60 up he steps 20.
    const struct {
        double place, height, step;                             // seen from the one who attacks
        const char* why;
    } cases[] = {{130, 0, 50, "ahead"}, {-130, 0, -50, "behind"}, {60, 60, 20, "up to his body, but not off the ground"},
        {150, 0, 0, "too far"}};
    for (const auto& [place, height, step, why] : cases) {
        a->x = 700, b->x = 900;
        ticks(6);                                               // turned to him
        press({Action::attack}, 2);
        // A hurt of 1000 milliseconds, long enough for the other still to reel when the skill
        // begins.
        b->beHit(makeRef<HitVO>(HitRecord{"x", 10, 1, 0, 0, 1000}));
        ticks(1);
        b->x = 700 + place;
        b->y -= height;
        b->isApplyG = height == 0;
        // Allows the skill to follow out of the blow that is still running.
        mc(a).setZhao1();
        press({Action::skill});
        EXPECT_EQ(a->direct(), place > 0 ? 1 : -1) << why;
        ticks(8);
        EXPECT_NEAR(a->x - 700, step, 1) << why;
        EXPECT_FALSE(a->isInAir) << why;
        // Lets the hurt run out, so that the next case starts with a free opponent.
        ticks(40);
    }
}

TEST_P(Moves, ASkillRunsAtWhoStillReelsBehindHim)
{
    press({Action::attack}, 2);
    b->beHit(makeRef<HitVO>(HitRecord{"x", 10, 1, 0, 0, 1000}));
    ticks(1);
    // At 200 he is beyond the reach of the step, so the way he covers comes from the speed set by
    // the move's first frame. That speed is positive, yet he has to go left, so it follows the
    // side he faces.
    b->x = a->x - 200;
    const double from = a->x;
    mc(a).setZhao1();
    Athlete::drive = 10;
    press({Action::skill});
    ticks(3);
    Athlete::drive = 0;
    EXPECT_LT(a->x, from - 20);
}

TEST_P(Moves, ASuperInTheAirCostsABar)
{
    for (const double qi : {99, 100}) {
        a->qi = qi;
        press({Action::jump});
        ticks(11);
        // The jump key is down together with the super and stays down for all eight ticks.
        press({Action::superSkill, Action::jump}, 8);
        EXPECT_EQ(shown(a) == "空中必杀", qi == 100) << "a jump key still held does not cut it off";
        EXPECT_EQ(a->qi, qi == 100 ? 0 : qi);
        ticks(80);
    }
}

TEST_P(Moves, JumpsOnceFromTheGroundAndOnceInTheAir)
{
    press({Action::jump});
    EXPECT_EQ(a->y, 550) << "gathers for two ticks";
    ticks(1);
    double top = a->y;
    // Ten ticks of the first sequence and five more until the speed is no longer upwards make the
    // fifteen of the rise.
    int rise = 0;
    while (shown(a) == "跳") ticks(1), ++rise;
    EXPECT_EQ(shown(a), "跳中");
    EXPECT_EQ(rise, 10);
    // The height is read after each tick, so the last reading is the peak, about 120 above the
    // ground.
    for (; a->getVecY() < 0; top = a->y) ticks(1), ++rise;
    EXPECT_EQ(rise, 15);
    EXPECT_NEAR(550 - top, 120, 8);

    ticks(3);
    press({Action::jump}, 2);
    EXPECT_LT(a->getVecY(), 0) << "a second jump";
    while (a->getVecY() < 0) ticks(1);
    for (int i = 0; i < 60 && a->isInAir; ++i) {
        press({Action::jump});
        EXPECT_GE(a->getVecY(), 0) << "but no third one";
    }
    EXPECT_EQ(shown(a), "落地");
    ticks(5);
    EXPECT_EQ(shown(a), "站立");
}

TEST_P(Moves, DropsThroughAPlatformAndStaysOnTheGround)
{
    // The ground is no platform: the same keys that drop him from 400 leave him at 550.
    press({Action::down, Action::jump}, 3);
    EXPECT_EQ(a->y, 550);
    ticks(20);

    a->y = 400;
    ticks(10);
    EXPECT_EQ(a->y, 400) << "the platform holds";
    EXPECT_EQ(shown(a), "站立");
    press({Action::down, Action::jump});
    EXPECT_EQ(shown(a), "落");
    ticks(2);
    // Taken in mid-fall; a jump would bring the number down again, while falling on makes it
    // larger.
    const double y = a->y;
    press({Action::jump}, 3);
    EXPECT_GT(a->y, y) << "no jump out of a drop";
    ticks(30);
    EXPECT_EQ(a->y, 550);
    EXPECT_EQ(shown(a), "站立");
}

TEST_P(Moves, AJumpLeavesABlowInTheAirAtOnce)
{
    a->y = 100;
    a->qi = 100;
    ticks(2);
    press({Action::superSkill});
    ASSERT_EQ(shown(a), "空中必杀");
    // Allows a jump out of the running blow; the key alone is not shown to be enough here.
    mc(a).setJump();
    // If the blow ran one more frame before the jump took over, this count would go up.
    const int played = Athlete::played;
    press({Action::jump});
    EXPECT_EQ(shown(a), "跳");
    EXPECT_EQ(Athlete::played, played) << "its next script might stop the match";
}

TEST_P(Moves, BlowsInTheAirAreLimited)
{
    // Put high up, so that he is still falling after the first blow has ended.
    a->y = 100;
    ticks(2);
    EXPECT_EQ(shown(a), "落");
    press({Action::attack});
    EXPECT_EQ(shown(a), "跳砍");
    ticks(10);
    press({Action::attack}, 2);
    EXPECT_EQ(shown(a), "落") << "one blow a jump";
    press({Action::dash}, 1);
    EXPECT_EQ(shown(a), "落") << "and no dash after it";
}

TEST_P(Moves, WalksTurnsAndDashes)
{
    const double from = a->x;
    press({Action::left}, 10);
    // About 6 a tick, with one tick's way of tolerance.
    EXPECT_NEAR(from - a->x, 60, 7);
    EXPECT_EQ(a->direct(), -1);
    ticks(8);
    EXPECT_EQ(a->direct(), 1) << "who stands turns to the opponent";
    EXPECT_EQ(shown(a), "站立");

    // Close enough for the dash to carry him to the other side, where walking would be blocked.
    b->x = a->x + 30;
    press({Action::dash}, 1);
    EXPECT_FALSE(a->isAllowBeHit);
    EXPECT_EQ(a->energy, 85);
    ticks(4);
    EXPECT_GT(a->x, b->x) << "through the opponent";
    ticks(4);
    EXPECT_TRUE(a->isAllowBeHit);
    // A dash took 15 of 100 before. With just 5 left it still starts, but it overloads the energy,
    // and the next one is refused.
    a->energy = 5;
    press({Action::dash}, 1);
    EXPECT_EQ(shown(a), "瞬步") << "the last energy does";
    EXPECT_TRUE(a->energyOverLoad);
    ticks(8);
    press({Action::dash}, 1);
    EXPECT_EQ(shown(a), "站立") << "then it has to fill up";
}
