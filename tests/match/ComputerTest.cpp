/*
 * Tests the computer opponent in two ways. Through Computer fights really run, and a wanted event
 * or the damage dealt is looked for. Through Decisions no frame runs once the round has begun: a
 * test sets the fighters' states and places, calls renderAnimate() for one tick and then asks the
 * command methods what was decided. Choices depend on chance, so shares are taken over many ticks
 * or over several fixed seeds. The last test checks how two tables of chances are merged.
 */
#include "fighter/ctrler/FighterMcCtrler.h"
#include "harness/Fight.h"
#include <gtest/gtest.h>
#include <set>

namespace {
struct Computer : testing::Test {
    Fight fight;
    /// Two computers fight on and on, until one does what it is to do; false when it never did.
    bool fightUntil(const std::function<bool()>& condition, int level)
    {
        // AI_LEVEL is the level of the second fighter; letComputersFight() gets that of the first,
        // 4 here whatever the second has.
        MessionModel::I().AI_LEVEL = level;
        fight.start(GameMode::SINGLE_VS_CPU);
        fight.letComputersFight(4);
        fight.toRound();
        fight.match.gameRunData.gameTimeMax = -1;
        return fight.game.until([&] {
            // Refilled at each check, so that damage does not add up to a knock-out that would end
            // the fight.
            fight.p1()->hp = fight.p2()->hp = 1000;
            return condition();
        }, 600);
    }
    /// Two computers fight for so long; the hit points that each has taken off the other.
    Point damage(int level1, int level2, uint64_t seed, double seconds = 40)
    {
        MessionModel::I().AI_LEVEL = level2;
        fight.start(GameMode::SINGLE_VS_CPU, "ring", seed);
        fight.letComputersFight(level1);
        fight.toRound();
        fight.match.gameRunData.gameTimeMax = -1;
        Point damage;
        // The condition is false throughout, so until() runs for the full time and serves to count
        // on the way. The loss is added before the refill: with the second fighter at 940, 60 go
        // to x.
        fight.game.until([&] {
            damage.x += 1000 - fight.p2()->hp;
            damage.y += 1000 - fight.p1()->hp;
            fight.p1()->hp = fight.p2()->hp = 1000;
            return false;
        }, seconds);
        return damage;
    }
};
}

TEST_F(Computer, FightsBetterAtHigherLevels)
{
    fight.fighter = "m001";
    double before = 0;
    // All three play against level 2 with the same five seeds, so that their shares can be
    // compared.
    for (const int level : {1, 3, 6}) {
        Point sum;
        for (uint64_t seed = 1; seed <= 5; ++seed) {
            const Point one = damage(level, 2, seed);
            sum.x += one.x;
            sum.y += one.y;
        }
        // 600 taken against 400 suffered make 0.6. Without any damage 0 / 0 would be no number,
        // and the comparison would fail.
        const double share = sum.x / (sum.x + sum.y);
        EXPECT_GT(share, before) << "level " << level;
        before = share;
    }
    EXPECT_GT(before, 0.6);
}

TEST_F(Computer, FightsAsWellOnEitherSide)
{
    fight.fighter = "m001";
    Point sum;
    for (uint64_t seed = 1; seed <= 10; ++seed) {
        // Ten fights of 600 seconds give many blows, as the tolerance is narrow: the share has to
        // lie between 0.47 and 0.53.
        const Point one = damage(6, 6, seed, 600);
        sum.x += one.x;
        sum.y += one.y;
    }
    EXPECT_NEAR(sum.x / (sum.x + sum.y), 0.5, 0.03);
}

TEST_F(Computer, AlsoLiesInWaitForABlow)
{
    fight.fighter = "m015";                 // his down+attack is a counter
    EXPECT_TRUE(fightUntil([&] { return fight.p2()->actionState == FighterActionState::HURT_ACT_ING; }, 4));
}

TEST_F(Computer, EndsAChainInTheAir)
{
    fight.opponent = "m014";                // has one of three blows
    EXPECT_TRUE(fightUntil([&] { return fight.p2()->getCtrler()->getMcCtrl()->getCurAction() == "跳砍3"; }, 6));
}

TEST_F(Computer, DoesNotBeatTheAirForEver)
{
    MessionModel::I().AI_LEVEL = 6;
    fight.opponent = "m103";
    fight.start(GameMode::SINGLE_VS_CPU);
    fight.toRound();
    FighterMcCtrler& computer = *fight.p2()->getCtrler()->getMcCtrl();
    const auto strikes = [&] { return computer.getCurAction() == "kavrenti"; };         // a blow that may follow itself
    ASSERT_TRUE(fight.game.until([&] {
        computer.setAttack("kavrenti");
        return strikes();
    }));
    // At least 500 away on either branch: with the computer at 600 he goes to 1100, at 601 to 100.
    // A blow that may follow itself then has nobody in front of it and must end within 2 seconds.
    fight.p1()->x = fight.p2()->x > 600 ? 100 : 1100;
    EXPECT_TRUE(fight.game.until([&] { return !strikes(); }, 2));
}

// ---- what it decides, a tick at a time

namespace {
struct Decisions : testing::Test {
    void SetUp() override
    {
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        fight.p1()->x = 700;
    }
    /// A computer for the second fighter, who stands that far to the right of the first.
    Ref<FighterAICtrl> sit(int level, double distance)
    {
        const auto computer = makeRef<FighterAICtrl>();
        computer->AILevel = level;
        computer->fighter = fight.p2();
        computer->initlize();
        fight.p2()->x = 700 + distance;
        return computer;
    }
    Fight fight;
};
using Command = bool (FighterAICtrl::*)();
}

TEST_F(Decisions, DependOnTheLevelAndOnWhatTheOpponentDoes)
{
    using S = FighterActionState;
    // Levels outside 1 to 6 act like the nearest one: 0 has the 0.05 of level 1, and 9 has the 0.9
    // of level 6.
    const struct {
        const char* what;
        int level, state;                   // of the opponent
        double distance;
        Command command;
        double share;                       // of all ticks
    } cases[] = {
        {"rushes at one who is far away", 6, S::NORNAL, 400, &FighterAICtrl::dash, 0.9},
        {"seldom at the easiest level", 1, S::NORNAL, 400, &FighterAICtrl::dash, 0.05},
        {"never into a super move", 6, S::BISHA_ING, 400, &FighterAICtrl::dash, 0},
        {"grabs a guard that is near, or strikes", 6, S::DEFENCE_ING, 40, &FighterAICtrl::catch1, 0.9},
        {"less at lower levels", 3, S::DEFENCE_ING, 40, &FighterAICtrl::catch1, 0.28},
        {"nobody who is hurt", 6, S::HURT_ING, 40, &FighterAICtrl::catch1, 0},
        {"guards against a super move", 6, S::BISHA_SUPER_ING, 400, &FighterAICtrl::defense, 1},
        {"not against a blow far away", 6, S::ATTACK_ING, 400, &FighterAICtrl::defense, 0},
        {"gets up quickly", 5, S::NORNAL, 400, &FighterAICtrl::dashJump, 0.3},
        {"knows no level below the first", 0, S::NORNAL, 400, &FighterAICtrl::dash, 0.05},
        {"and none above the last", 9, S::NORNAL, 400, &FighterAICtrl::dash, 0.9},
    };
    for (const auto& [what, level, state, distance, command, share] : cases) {
        SCOPED_TRACE(what);
        const auto computer = sit(level, distance);
        fight.p1()->actionState = state;
        int given = 0;
        for (int i = 0; i < 5000; ++i) {
            computer->renderAnimate();
            given += (*computer.*command)();
        }
        // 0 and 1 must hold on every tick. For the other shares the standard deviation over 5000
        // independent ticks is about 0.007 at most, so 0.03 leaves room for chance.
        if (share == 0 || share == 1) EXPECT_EQ(given, share * 5000);
        else EXPECT_NEAR(given / 5000.0, share, 0.03);
    }
}

TEST_F(Decisions, LeadToTheOpponentAndKeepTheGuardThatIsNeeded)
{
    const auto computer = sit(6, 400);
    computer->renderAnimate();
    EXPECT_TRUE(computer->moveLEFT());
    fight.p2()->x = 300;
    computer->renderAnimate();
    EXPECT_TRUE(computer->moveRIGHT());
    fight.p2()->x = 695;
    computer->renderAnimate();
    EXPECT_FALSE(computer->moveLEFT() || computer->moveRIGHT()) << "near enough";

    const auto guardsWhile = [&](int state) {
        fight.p1()->actionState = state;
        computer->renderAnimate();
        return computer->defense();
    };
    // The order matters: the jump is asked about while the guard against the super move is still
    // up.
    EXPECT_TRUE(guardsWhile(FighterActionState::BISHA_ING));
    EXPECT_TRUE(guardsWhile(FighterActionState::JUMP_ING)) << "one never knows";
    EXPECT_FALSE(guardsWhile(FighterActionState::NORNAL));
}

TEST_F(Decisions, GiveOneBlowOfACombo)
{
    const auto computer = sit(5, 40);
    const Command blows[]{&FighterAICtrl::attack, &FighterAICtrl::attackAIR, &FighterAICtrl::skill1, &FighterAICtrl::skill2,
        &FighterAICtrl::zhao1, &FighterAICtrl::zhao2, &FighterAICtrl::zhao3, &FighterAICtrl::catch1, &FighterAICtrl::catch2,
        &FighterAICtrl::bisha, &FighterAICtrl::bishaUP, &FighterAICtrl::bishaSUPER, &FighterAICtrl::bishaAIR};
    fight.p2()->qi = 300;
    fight.p2()->actionState = FighterActionState::ATTACK_ING;
    std::set<size_t> seen;
    for (int i = 0; i < 1000; ++i) {
        computer->renderAnimate();
        int given = 0;
        // All the blows are asked about on the same tick, so two given at once would make 2.
        for (size_t blow = 0; blow < std::size(blows); ++blow)
            if ((*computer.*blows[blow])()) ++given, seen.insert(blow);
        EXPECT_LE(given, 1);
    }
    EXPECT_GT(seen.size(), 3u);
}

TEST(Chances, RiseToThoseOfAnotherTable)
{
    using S = FighterActionState;
    // Both states share one row at first. The merge takes the higher chance in each place, and for
    // SKILL_ING alone: {0, 1, 2, 3, 4, 5} and {5, 0, 0, 0, 0, 9} give {5, 1, 2, 3, 4, 9}, while
    // ATTACK_ING keeps its row. NORNAL has no row and gets the general chances.
    AITable table{{1, 1, 1, 1, 1, 1}, {{{S::ATTACK_ING, S::SKILL_ING}, {0, 1, 2, 3, 4, 5}}}};
    table.mergeRateObject({{0, 0, 0, 0, 0, 2}, {{{S::SKILL_ING}, {5, 0, 0, 0, 0, 9}}, {{S::FREEZE}, {}}}});
    EXPECT_EQ(table.at(S::NORNAL), (AIChances{1, 1, 1, 1, 1, 2}));
    EXPECT_EQ(table.at(S::ATTACK_ING), (AIChances{0, 1, 2, 3, 4, 5}));
    EXPECT_EQ(table.at(S::SKILL_ING), (AIChances{5, 1, 2, 3, 4, 9}));
    EXPECT_EQ(table.at(S::FREEZE), AIChances{}) << "a row of its own is taken over as it is";
}
