// Moves that draw on chance.
#include "fighter/Bullet.h"
#include "fighter/FighterAttacker.h"
#include "movies/Sparring.h"
#include <cmath>

using Luck = Sparring;

TEST_F(Luck, M042sPlanksEachFlyTheirOwnArc)
{
    start("m042");
    stand(700);
    press(a, {up, superSkill});
    std::map<const IGameSprite*, std::vector<double>> heights;
    until([&] {
        // Notes the height of each bullet at every check, keyed by its address, until the move
        // reaches clip frame 859.
        for (const auto& sprite : a->team->children)
            if (const Bullet* bullet = sprite->asBullet()) heights[bullet].push_back(bullet->y);
        return a.frame() == 859;
    });
    std::set<long> drops; // in thousandths of a pixel
    // Takes the drop between the first and the fifteenth height; at() throws if a bullet was seen
    // fewer times. A drop of 12.3456 becomes 12346, so tiny rounding differences do not count as
    // another arc.
    for (const auto& [bullet, way] : heights) drops.insert(std::lround(1000 * (way.at(14) - way.front())));
    EXPECT_EQ(drops.size(), 6);
}

TEST_F(Luck, M047sRisingSuperTurnsEitherWay)
{
    start("m047");
    std::set<std::string_view> ways;
    for (int i = 0; i < 12; ++i) {
        stand(600);
        press(a, {up, superSkill});
        fight.frames(20);
        ways.insert(a.shown());
    }
    // Twelve tries must show both labels and no third.
    EXPECT_EQ(ways, (std::set<std::string_view>{"上必杀前", "上必杀上"}));
}

TEST_F(Luck, M081sRainDriftsByChanceButAlikeOnBothDevices)
{
    const auto drifts = [&] {
        // Starts anew with the same default seed, which is why the second call has to yield the
        // very same speeds.
        start("m081");
        stand(300);
        std::set<double> speeds;
        press(a, {superSkill});
        until([&] {
            for (const auto& sprite : a->team->children)
                if (sprite->asAttacker()) speeds.insert(sprite->asAttacker()->getVecX());
            return shown() == "站立";
        });
        return speeds;
    };
    const std::set<double> speeds = drifts();
    EXPECT_GE(speeds.size(), 19u);
    EXPECT_LT(*speeds.begin(), 0);
    EXPECT_GT(*speeds.rbegin(), 0);
    EXPECT_EQ(drifts(), speeds);
}

TEST_F(Luck, M171IsLuckyOnceInTenAndAlwaysPays)
{
    start("m171");
    // Leaves room for the lucky blow of 10000.
    b->hpMax = 100000;
    int lucky = 0;
    for (int i = 0; i < 60; ++i) {
        stand(100);
        // Each use costs him hp, so he is refilled to make 930 the right figure every time.
        a->hp = a->hpMax;
        const double damage = damageOf([&] { press(a, {down, superSkill}); });
        ASSERT_TRUE(damage == 750 || damage == 10000) << damage;
        ASSERT_NEAR(a->hp, 930, 1);
        lucky += damage == 10000;
    }
    // Six lucky blows are to be expected in 60 tries; the bounds are wide around that.
    EXPECT_GE(lucky, 1);
    EXPECT_LE(lucky, 14);
}
