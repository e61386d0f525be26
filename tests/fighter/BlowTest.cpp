/*
 * Lands hand-made blows on a fighter of a small built movie, in a few tests also his opponent's
 * real attack, and checks the damage, states, gauges, pushes and events that follow. The fixture
 * builds the movie, puts both fighters 60 apart and can hit the first one directly, without any
 * collision. Tests advance by animation ticks rather than logic frames, so the same numbers have
 * to hold at 30 and at 60 frames a second.
 */
#include "fighter/Duel.h"
#include "fighter/Puppet.h"
#include "fighter/models/HitType.h"

using Action = GameInputAction;
using State = FighterActionState;

namespace {
/// Strikes with "砍1": the blow "k1" stands on its third and fourth frame.
struct Boxer : Puppet {
    void frame(int n) override
    {
        // The move takes eight frames, FREE to FREE + 7, and has to end itself, so the last one
        // returns to idle.
        if (n == FREE + 7) mc().idle();
        else Puppet::frame(n);
    }
};
MovieClass<FighterRoot> boxerRoot("Boxer");
MovieClass<Boxer> boxer("Boxer::Form1");

struct Blows : Duel, testing::WithParamInterface<int> {
    void SetUp() override
    {
        Duel::SetUp();
        MovieBuilder movie;
        Puppet::buildForm(movie, "form", "Boxer::Form1", {{"砍1", 8}})
            .area("k1atm", {20, -50, 40, 20}, Puppet::FREE + 2, Puppet::FREE + 3);
        Puppet::buildRoot(movie, "Boxer", {"form"});
        loaded = readMovie(movie);
        start(loaded, 60, GetParam());
    }
    /// A blow of the second fighter reaches the first one.
    void strike(const HitRecord& record)
    {
        last = makeRef<HitVO>(record);
        last->owner = b;
        a->beHit(last);
    }
    Ref<HitVO> last;
    /// Ticks until the first fighter stands free again.
    int ticksUntilFree()
    {
        int count = 0;
        // The cap of 300 turns a fighter who never recovers into a wrong number instead of a hang.
        for (; a->actionState != State::NORNAL && count < 300; ++count) ticks(1);
        return count;
    }
};
INSTANTIATE_TEST_SUITE_P(FrameRates, Blows, testing::Values(30, 60), testing::PrintToStringParamName());
}

TEST_P(Blows, TwoThatBeginTogetherBothLand)
{
    pad[1]->held = {Action::attack};
    press({Action::attack}, 4);
    EXPECT_EQ(a->hp, 900);
    EXPECT_EQ(b->hp, 900) << "neither side is the quicker";
}

TEST_P(Blows, ABlowThatMeetsTheBodyHurtsAndFillsBothGauges)
{
    press({Action::attack}, 4);
    EXPECT_EQ(b->actionState, State::HURT_ING);
    EXPECT_EQ(b->hp, 900);
    EXPECT_EQ(a->qi, 15);
    EXPECT_EQ(b->qi, 8);
    EXPECT_GT(b->getVecX(), 0) << "pushed away";
    EXPECT_TRUE(a->getCtrler()->justHit("k1"));
    ticks(3);
    EXPECT_EQ(b->hp, 900) << "one blow, though its box stands for two ticks";
    ticks(30);
    EXPECT_EQ(b->actionState, State::NORNAL);
    EXPECT_FALSE(a->getCtrler()->justHit("k1"));
    EXPECT_EQ(events, std::vector<std::string>{"HURT_RESUME"});
}

TEST_P(Blows, HurtLastsAsLongAsTheBlowSays)
{
    // From 300 to 1000 milliseconds the hurt grows by 21 ticks, so a tick stands for about 33
    // milliseconds. Four ticks come on top: 300 makes 9 + 4 = 13, and 50 makes 2 + 4 = 6.
    const std::pair<double, int> cases[] = {{300, 13}, {50, 6}, {1000, 34}};           // milliseconds, ticks
    for (auto [hurtTime, hurt] : cases) {
        strike({"x", 10, HitType::DA, 0, 0, hurtTime});
        EXPECT_EQ(ticksUntilFree(), hurt) << hurtTime;
        ticks(1);
        EXPECT_TRUE(a->isAllowBeHit);
    }
    strike({"x", 10, HitType::DA});
    ticks(3);
    EXPECT_FALSE(a->isAllowBeHit);
    ticks(1);
    EXPECT_TRUE(a->isAllowBeHit) << "the next blow of a combo may land";
}

TEST_P(Blows, AGuardHoldsWhatItHasEnergyFor)
{
    struct Case {
        HitRecord blow;
        double energy, hpLost, energyLeft;
        int state;
    };
    // A held blow takes a twentieth of its power in hit points: 5 of 100, 15 of 300. Energy does
    // not follow in proportion: these two cost 20 and 50, and the third, with its last flag set,
    // costs 90 for a power of 10. Where 10 are left and 20 are needed the guard breaks, and 15 hit
    // points go instead of 5.
    const Case cases[] = {
        {{"x", 100, HitType::DA}, 100, 5, 80, State::DEFENCE_ING},
        {{"x", 300, HitType::DA}, 100, 15, 50, State::DEFENCE_ING},
        {{"x", 10, HitType::DA, 0, 0, 300, 0, true}, 100, 0.5, 10, State::DEFENCE_ING},
        {{"x", 100, HitType::DA}, 10, 15, 0, State::HURT_ING},                              // broken
        {{"x", 10, HitType::CATCH, 0, 0, 1000, 0, true}, 100, 10, 100, State::HURT_ING},    // a throw goes through
    };
    for (const Case& now : cases) {
        SCOPED_TRACE(now.blow.power);
        pad[0]->held = {Action::down};
        // A guard is not up after a single tick of holding down, so the hold lasts four before the
        // blow.
        ticks(4);
        a->hp = 1000, a->energy = now.energy, a->energyOverLoad = false;
        strike(now.blow);
        EXPECT_EQ(1000 - a->hp, now.hpLost);
        EXPECT_EQ(a->energy, now.energyLeft);
        EXPECT_FALSE(a->energyOverLoad);
        EXPECT_EQ(a->actionState, now.state);
        pad[0]->held.clear();
        ticksUntilFree();
        ticks(2);
    }
}

TEST_P(Blows, AGuardNeedsAMomentAndAFrontSide)
{
    ticks(5);
    pad[0]->held = {Action::down};
    ticks(1);
    strike({"x", 100, HitType::DA});
    EXPECT_EQ(a->actionState, State::HURT_ING) << "not yet up";

    ticksUntilFree();
    ticks(1);
    strike({"x", 100, HitType::DA});
    EXPECT_EQ(a->actionState, State::DEFENCE_ING) << "right after a hurt it is up at once";

    a->hurtHit = nullptr;
    ticks(20);
    // The hitter stands on the right, so facing left turns the back to him.
    a->setDirect(-1);
    strike({"x", 100, HitType::DA});
    EXPECT_EQ(a->actionState, State::HURT_ING) << "from behind";
    ticksUntilFree();
    ticks(4);
    a->setDirect(-1);
    strike({"x", 100, HitType::DA, 0, 0, 300, 0, false, {.checkDirect = false}});
    EXPECT_EQ(a->actionState, State::DEFENCE_ING) << "a blow for which sides do not matter";
}

TEST_P(Blows, AKnockedDownFighterBouncesLiesAndGetsUp)
{
    // The push counts away from the hitter: 10 drives the fighter on the left further left, from
    // 700 to below 650. The negative value after it lifts him, and the 1 at the end makes the blow
    // a knock-down.
    strike({"x", 100, HitType::DA, 10, -8, 0, 1});
    std::vector<int> states;
    for (int i = 0; i < 200 && a->actionState != State::NORNAL; ++i) {
        if (states.empty() || states.back() != a->actionState) states.push_back(a->actionState);
        EXPECT_FALSE(a->isAllowBeHit);
        ticks(1);
    }
    EXPECT_EQ(states, (std::vector<int>{State::HURT_FLYING, State::HURT_DOWN_TAN, State::HURT_DOWN}));
    EXPECT_LT(a->x, 650) << "away from the hitter";
    EXPECT_EQ(events, std::vector<std::string>{"HURT_DOWN"});
}

TEST_P(Blows, WhoIsGrabbedOrThrownUpComesDownAgain)
{
    strike({"x", 100, HitType::DA, 10, -8, 0, 1});
    ticks(5);
    mc(b).moveTarget({.x = a->x, .y = a->y - 20});
    ticks(3);
    mc(b).moveTarget();
    EXPECT_LT(ticksUntilFree(), 100);

    ticks(2);
    strike({"x", 100, HitType::DA, 0, -8});
    b->getCtrler()->setTargetVelocity(0, -5);               // without any damping
    ticks(60);
    EXPECT_EQ(a->y, 550);
}

TEST_P(Blows, TheQuickRecoveryWorksWhileBouncing)
{
    // Knocks the fighter down, waits until he bounces, then tries to dash with the given energy
    // and returns whether he got up by it. The energy is set after the wait, so that nothing spent
    // or regained on the way enters the comparison.
    const auto bounceAnd = [this](double power, double energy) {
        events.clear();
        strike({"x", power, HitType::DA, 4, -8, 0, 1});
        while (a->actionState != State::HURT_DOWN_TAN) ticks(1);
        a->energy = energy;
        press({Action::dash});
        const bool recovered = shown(a) == "起身";
        EXPECT_EQ(a->energy < energy, recovered) << "it costs energy";
        ticksUntilFree();
        ticks(2);
        return recovered;
    };
    EXPECT_TRUE(bounceAnd(100, 100));
    EXPECT_EQ(events, std::vector<std::string>{"HURT_RESUME"});
    EXPECT_FALSE(bounceAnd(100, 29));
    EXPECT_FALSE(bounceAnd(241, 100)) << "after heavy damage";

    strike({"x", 100, HitType::DA, 4, 6, 0, 1});            // driven into the ground
    while (a->actionState != State::HURT_DOWN) ticks(1);
    // Once he lies on the ground the same key no longer brings him up.
    press({Action::dash});
    EXPECT_NE(shown(a), "起身");
}

TEST_P(Blows, AKnockOutIsToldOnceAndFinal)
{
    a->hp = 90;
    strike({"x", 100, HitType::DA});
    EXPECT_FALSE(a->isAlive);
    ticks(5);
    strike({"x", 100, HitType::DA});
    for (int i = 0; i < 300; ++i) ticks(1);
    EXPECT_EQ(a->actionState, State::DEAD);
    strike({"x", 100, HitType::DA, 10, -8, 0, 1});
    EXPECT_EQ(a->actionState, State::DEAD) << "the rest of the move does not lift him again";
    EXPECT_EQ(count("DIE"), 1);

    b->hp = 12;                                             // a broken guard never knocks out, the next blow does
    pad[1]->held = {Action::down};
    ticks(5);
    // A broken guard lets 15 of 100 through, more than the 12 he has left, so his hit points stop
    // at 0 instead of going below.
    b->energy = 0;
    const auto blow = makeRef<HitVO>(HitRecord{"x", 100, HitType::DA});
    b->beHit(blow);
    EXPECT_EQ(b->hp, 0);
    EXPECT_TRUE(b->isAlive);
    ticks(5);
    b->beHit(blow);
    EXPECT_FALSE(b->isAlive);
}

TEST_P(Blows, WhoEscapesOrBurstsOutOfABlowIsSafeForHisFullTime)
{
    for (const auto& [free, safe] : {std::pair(&FighterMain::replaceSkill, 30), {&FighterMain::energyExplode, 10}}) {
        strike({"x", 10, HitType::DA, 0, 0, 1000});
        ticks(5);
        (*a.*free)();
        // With 30 the loop covers ticks 1 to 29, and the thirtieth, after it, opens him again.
        for (int tick = 1; tick < safe; ++tick) {
            // Held at ticks 1, 4, 5, 8, 9 and so on, so that starting and stopping a walk gets
            // many chances to end the protection early.
            pad[0]->held = tick % 4 < 2 ? std::set{Action::left} : std::set<Action>{};
            ticks(1);
            EXPECT_FALSE(a->isAllowBeHit) << tick << " of " << safe;
        }
        ticks(1);
        EXPECT_TRUE(a->isAllowBeHit);
    }
}

TEST_P(Blows, ACounterTakesTheBlowsPlace)
{
    mc(a).setHurtAction("砍1");
    strike({"x", 100, HitType::DA});
    EXPECT_EQ(shown(a), "砍1");
    EXPECT_EQ(a->hp, 1000);
    // The same 8 that a struck fighter gains from a blow that hurts: the counter saves his hit
    // points and still fills his gauge.
    EXPECT_EQ(a->qi, 8);
    strike({"x", 100, HitType::DA});
    EXPECT_EQ(a->hp, 900) << "once";
}

TEST_P(Blows, ACorneredFighterPushesTheHitterBack)
{
    a->x = 0;
    b->x = 60;
    ticks(1);
    strike({"x", 10, HitType::DA, 20});
    EXPECT_EQ(b->getVec2().x, 20);
    b->x = 200;
    b->setVec2();
    // No tick has passed since the first blow, so he is still closed to the next; opening him by
    // hand lets it land at once.
    a->isAllowBeHit = true;
    strike({"x", 10, HitType::DA, 20});
    EXPECT_EQ(b->getVec2().x, 0) << "only a near one";
}
