// Ways in which a match stood still for good, or went on spoiled.
#include "movies/Bout.h"

namespace {
using State = FighterActionState;

/// Each brings its trouble about, and makes sure that it has.
struct Troubles : Bout {
    void superCutShortInItsCloseUp()
    {
        stand(200);
        press(a, {superSkill});
        ASSERT_TRUE(until([&] { return isBlack(); }));
        a->idle();                                      // as a listener or an attacker may
    }

    void timeUpBeforeACloseUp()
    {
        stand(40);
        // One point less, so that running out of time gives a winner.
        b->hp -= 1;
        fight.match.gameRunData.gameTime = 1;
        press(a, {down, superSkill});
        ASSERT_TRUE(until([&] { return a.shown() == "超必杀2"; }));
        ASSERT_TRUE(toRound(2));
    }

    void blowAtATransformOutOfAHurt()
    {
        stand(40);
        press(b, {attack});
        ASSERT_TRUE(until([&] { return a.isStunned(); }));
        a.held = {drevai};
        // The transform has to begin out of the hurt, so its key is held until the state changes
        // and not only tapped.
        ASSERT_TRUE(until([&] { return a->actionState == State::DREVAI_ING; }));
        a.held.clear();
        const double hp = a->hp;
        press(b, {attack});
        ASSERT_EQ(b.shown(), "砍1");
        EXPECT_TRUE(until([&] { return a.shown() == "开场"; }));
        // The blow during the transform must cost nothing: a->hp is compared with its value from
        // just before.
        EXPECT_EQ(a->hp, hp);
    }

    void downSuperThatDivesOnTheFloor() { landsOnTheFloor({down, superSkill}, "破中击！"); }
    void superThatDivesOnTheFloor() { landsOnTheFloor({superSkill}, "必杀2"); }

    void diveWithTheWalkTurnedRound()
    {
        stand(300);
        press(b, {up, superSkill});
        // The dive has to start with the walk already reversed, which a negative speed shows.
        ASSERT_TRUE(until([&] { return a->speed < 0; }));
        dive();
    }

    void pullAtADive()
    {
        stand(600, 150);
        dive();
        press(b, {superSkill});
        // A looping dive without falling speed does not come any nearer to the floor by itself;
        // that is the trouble wanted.
        ASSERT_TRUE(until([&] { return a.shown() == "跳招loop" && a->getVecY() == 0; }));
    }

    void diveIntoAPull()
    {
        stand(500, 150);
        press(a, {jump});
        ASSERT_TRUE(until([&] { return a.shown() == "跳中"; }));
        press(b, {up, superSkill});
        // He started at 150, so passing 160 shows that the pull has hold of him before he dives.
        ASSERT_TRUE(until([&] { return a->x > 160; }, 3));
        press(a, {skill});
        ASSERT_TRUE(until([&] { return a.shown() == "跳招2" && a->getVecY() == 0; }, 3));
    }

    /// The pull has to come between the take-off and his first step upwards.
    void pullAtATakeOff()
    {
        // The right moment is a matter of single frames, so the delay grows by one with each try,
        // up to two seconds. hp and time are refilled each time, because the tries before may have
        // used them up.
        for (int wait = 0; wait < 2 * GameConfig::FPS_GAME; ++wait) {
            stand(300);
            a->hp = a->hpMax;
            fight.match.gameRunData.gameTime = fight.match.gameRunData.gameTimeMax;
            press(b, {up, superSkill});
            fight.frames(wait);
            a.held = {jump};
            // Stuck means that he shows 跳中 while he is not in the air.
            const bool stuck = until([&] { return a.shown() == "跳中"; }, 0.5) && !a->isInAir;
            a.held.clear();
            if (stuck) return void(a->x = b->x + 300);  // out of the way of the blow that follows
            ASSERT_TRUE(until([&] { return unrest().empty(); }, 30));
        }
        FAIL() << "it never did";
    }

    void bothAttackInACorner()
    {
        standInACorner();
        press(a, {left});                               // both have their backs to the wall
        // On the same spot each is within reach of the other's attack, so at least one of them
        // must show the dodge.
        a->x = b->x;
        pressBoth({attack});
        ASSERT_TRUE(a.shown() == "闪避" || b.shown() == "闪避");
    }

    void waitForOneWhoNeverComes()
    {
        stand(1000, 100);
        press(a, {superSkill});
        ASSERT_TRUE(until([&] { return a.shown() == "必杀0"; }));
        // Two seconds without a stun show that the trap has caught nobody; that he comes to rest
        // all the same is for the calling test to check.
        EXPECT_FALSE(until([&] { return b.isStunned(); }, 2)) << "he is out of reach";
    }

    void loserLeavesAnAttackerBehind()
    {
        stand(40);
        press(a, {down, superSkill});
        ASSERT_TRUE(toRound(2));                        // it takes a whole life, and leaves its clock
        knockOut(b, a);
        ASSERT_TRUE(toRound(3));
        // The fighter himself is one child of the team, so more than one means that something of
        // his is still there. b must nevertheless aim at the fighter.
        ASSERT_GT(a->team->children.size(), 1u);
        EXPECT_EQ(b->getCurrentTarget(), a.fighter);
    }

    void knockOutByALongStun()
    {
        knockOut(a, b);
        EXPECT_TRUE(until([&] { return b->actionState == State::DEAD; }, 10));
        ASSERT_TRUE(toRound(2));
    }

    void loserLosesTheFloorAsHeSinksDown()
    {
        knockOut(a, b);
        ASSERT_TRUE(until([&] { return b.shown() == "击飞_弹"; }));
        // y grows downwards, so this lifts him off the floor.
        b->y -= 100;                                    // as when he slides over the edge of a platform
        EXPECT_TRUE(until([&] { return b->actionState == State::DEAD; }, 10));
    }

    void tradeOfLongStuns()
    {
        stand(50);
        pressBoth({superSkill});
        // Both must be stunned at the same time; one stun alone would not be the trouble wanted.
        ASSERT_TRUE(until([&] { return a.isStunned() && b.isStunned(); }));
    }

    /// The raindrop that she has called has to come down between his grab and what follows it.
    void blowAtOneWhoHidesTheOther()
    {
        // Each try waits two frames longer than the last, until the blow falls into the gap.
        for (int wait = 0; wait < GameConfig::FPS_GAME; wait += 2) {
            stand(40);
            a->hp = b->hp = a->hpMax;
            fight.match.gameRunData.gameTime = fight.match.gameRunData.gameTimeMax;
            press(b, {down, skill});
            fight.frames(wait);
            press(a, {up, superSkill});
            const auto isHidden = [&] { return !b->getDisplay()->visible; };
            const auto isHurt = [&] { return State::isHurting(a->actionState); };
            // The order counts: first the opponent is hidden, then either he appears again or a is
            // hurt. Only the hurt is the case wanted; after the other, all has to come to rest
            // before the next delay is tried.
            if (until(isHidden, 3) && until([&] { return !isHidden() || isHurt(); }) && isHurt()) {
                EXPECT_TRUE(until([&] { return !isHidden(); }, 1));
                return;
            }
            ASSERT_TRUE(until([&] { return unrest().empty(); }, 30));
        }
        FAIL() << "it never did";
    }

    void matchEndsWhileAListenerRuns()
    {
        stand(40);
        press(a, {down, superSkill});
        ASSERT_TRUE(until([&] { return a.shown() == "开"; }));
        ASSERT_TRUE(until([&] { return a.isFree(); }));
        const Ref<FighterMain> kept(a.fighter);         // as any of his attackers keeps him
        // With one win already counted, the knock-out below decides the match and not just a
        // round.
        fight.match.gameRunData.p1Wins = 1;
        knockOut(a, b);
        ASSERT_TRUE(until([&] { return fight.match.fightFinished; }));
        // Two more frames run after the end, in which a listener that is still there could act.
        fight.frames(2);
    }

private:
    // a stands 30 short of the rightmost place, so b, 30 further on, stands right at it.
    void standInACorner() { stand(30, fight.match.gameState->getMap()->right - GameConfig::X_SIDE_OFFSET - 30); }
    void pressBoth(const Keys& keys)
    {
        // b's keys must be down before press(a, keys) runs, so that both begin together.
        b.held = keys;
        press(a, keys);
        b.held.clear();
    }
    /// The dive begins where the opponent is; one who dodges into a wall is not thrown up.
    void landsOnTheFloor(const Keys& keys, std::string_view landing)
    {
        standInACorner();
        press(a, keys);
        ASSERT_TRUE(until([&] { return a.shown() == landing; }));
    }
    // Leaves him at the very start of the dive, in 跳招; the callers wait for what comes of it.
    void dive()
    {
        press(a, {jump});
        ASSERT_TRUE(until([&] { return a.shown() == "跳中"; }));
        press(a, {skill});
        ASSERT_EQ(a.shown(), "跳招");
    }
    void knockOut(Player& winner, Player& loser)
    {
        stand(40);
        // With one point left, the first blow that does damage is enough.
        loser->hp = 1;
        press(winner, {attack});
        ASSERT_TRUE(until([&] { return !loser->isAlive; }, 1));
    }
    bool toRound(int number)
    {
        // The number alone is not enough: the round counts as begun only when the fighters may
        // act.
        return until([&] { return fight.match.gameRunData.round == number && fight.match.actionEnable; }, 60);
    }
};

struct Case {
    const char *name, *fighter, *opponent;
    // Called on the running fixture, which inherits from Troubles.
    void (Troubles::*bringAbout)();
};
// The first column becomes the test's name, so it may hold only letters and digits, and no two
// rows may share one.
const Case CASES[]{
    {"ASuperIsCutShortInItsCloseUp", "m009", "m009", &Troubles::superCutShortInItsCloseUp},
    {"TheWinnersPoseBeginsInHisCloseUp", "m067", "m009", &Troubles::timeUpBeforeACloseUp},
    {"ATransformBeginsStraightOutOfAHurt", "m005", "m009", &Troubles::blowAtATransformOutOfAHurt},
    {"ADiveLoopsOnTheFloor", "m101", "m213", &Troubles::downSuperThatDivesOnTheFloor},
    {"ADiveGoesRoundOnTheFloorByItsClipsOwnJump", "m109", "m213", &Troubles::superThatDivesOnTheFloor},
    {"ADiversWalkIsTurnedRound", "m009", "m153", &Troubles::diveWithTheWalkTurnedRound},
    {"ADiverWithoutWeightIsPulled", "m009", "m161", &Troubles::pullAtADive},
    {"ADiveBeginsInAPull", "m138", "m027", &Troubles::diveIntoAPull},
    {"AJumpIsPulledBackToTheFloor", "m009", "m027", &Troubles::pullAtATakeOff},
    {"TwoDodgeEachOther", "m213", "m213", &Troubles::bothAttackInACorner},
    {"OneLiesInWaitForNobody", "m098", "m009", &Troubles::waitForOneWhoNeverComes},
    {"TheLosersAttackerStaysForTheNextRound", "m154", "m009", &Troubles::loserLeavesAnAttackerBehind},
    {"ALongStunKnocksOut", "m135", "m009", &Troubles::knockOutByALongStun},
    {"TheLoserSlidesOffAPlatform", "m009", "m009", &Troubles::loserLosesTheFloorAsHeSinksDown},
    {"BothAreStunnedForLong", "m037", "m037", &Troubles::tradeOfLongStuns},
    {"WhoHidesTheOtherIsStruck", "m210", "m081", &Troubles::blowAtOneWhoHidesTheOther},
    {"AListenerRunsWhenTheMatchEnds", "m210", "m009", &Troubles::matchEndsWhileAListenerRuns},
};

struct Standstills : Troubles, testing::TestWithParam<Case> { };
INSTANTIATE_TEST_SUITE_P(, Standstills, testing::ValuesIn(CASES), [](const auto& row) { return row.param.name; });

struct Flights : Bout, testing::Test { };
}

TEST_P(Standstills, AllComesToRest)
{
    start(GetParam().fighter, GetParam().opponent);
    // An ASSERT that fails inside bringAbout leaves only that function. Without this wrapper the
    // test would go on and might find rest where no trouble had been.
    ASSERT_NO_FATAL_FAILURE((this->*GetParam().bringAbout)());
    // The fight has 25 seconds to free itself; on failure the message gives what is still not at
    // rest.
    EXPECT_TRUE(until([&] { return unrest().empty(); }, 25)) << unrest();
    EXPECT_EQ(errors(), std::vector<std::string>());
}

TEST_F(Flights, WhoIsHurtInPlaceWhileHeFliesDoesNotGetUpLater)
{
    start("m009", "m009");
    stand(200);
    // First the blow that throws him into the air, then one that hurts him in place while he
    // flies. The second has to cancel the getting up that belongs to the first.
    for (const int hurtType : {1, 0}) {
        const auto blow = makeRef<HitVO>(HitRecord{.id = "k1", .hitx = 3, .hity = -5, .hurtType = hurtType});
        blow->owner = b.fighter;
        // Set before each blow, so that the second is not refused on account of the first.
        a->isAllowBeHit = true;
        a->beHit(blow, {});
        fight.frames(10);
    }
    EXPECT_FALSE(until([&] { return a.shown() == "击飞_起"; }));
}
