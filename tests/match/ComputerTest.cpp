#include "match/Fight.h"
#include <gtest/gtest.h>

namespace {
struct Computer : testing::Test {
    Fight fight;
    /// Two computers fight for so long; the hit points that each has taken off the other.
    Point damage(int level1, int level2, uint64_t seed, double seconds = 40)
    {
        MessionModel::I().AI_LEVEL = level2;
        fight.start(GameMode::SINGLE_VS_CPU, "ring", seed);
        fight.letComputersFight(level1);
        fight.toRound();
        fight.match.gameRunData.gameTimeMax = -1;
        Point damage;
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
    double before = 0;
    for (const int level : {1, 3, 6}) {
        Point sum;
        for (uint64_t seed = 1; seed <= 5; ++seed) {
            const Point one = damage(level, 2, seed);
            sum.x += one.x;
            sum.y += one.y;
        }
        const double share = sum.x / (sum.x + sum.y);
        EXPECT_GT(share, before) << "level " << level;
        before = share;
    }
    EXPECT_GT(before, 0.6);
}
