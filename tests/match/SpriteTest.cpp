/*
 * Steps a bare sprite by hand, without a match around it, and checks its motion, gravity, hit
 * points and delayed calls. The tests run at 30 and at 60 logic frames a second and expect the
 * same outcome, since speeds are given per thirtieth of a second whatever the rate. The rate has
 * to be set before the sprite is made and moved.
 */
#include "GameConfig.h"
#include "interfaces/BaseGameSprite.h"
#include "studio/movie/MovieBuilder.h"
#include <gtest/gtest.h>

namespace {
struct Sprite : testing::TestWithParam<int> {               // logic frames a second
    void SetUp() override
    {
        GameConfig::setGameFps(GetParam());
        MovieBuilder movie;
        // The body reaches from 10 left to 10 right of the origin and from 50 above it down to it,
        // so the origin lies between the feet.
        movie.clip("sprite", 3).area("body", {-10, -50, 20, 50});
        clip = Movie::read("test", movie.finish())->clip("sprite");
        sprite = makeRef<BaseGameSprite>(clip);
    }
    // One second is 30 or 60 calls of render, depending on the parameter.
    void seconds(double time)
    {
        for (int i = 0; i < time * GetParam(); ++i) sprite->render();
    }
    Ref<Clip> clip;
    Ref<BaseGameSprite> sprite;
};
INSTANTIATE_TEST_SUITE_P(FrameRates, Sprite, testing::Values(30, 60), testing::PrintToStringParamName());
}

TEST_P(Sprite, MovesAsFarAtEveryFrameRate)
{
    // In one second 30 * 6 gives 180 to the right and 30 * -3 gives 90 upwards, as y grows
    // downwards.
    sprite->setVelocity(6, -3);                             // pixels per 1/30 s
    seconds(1);
    EXPECT_DOUBLE_EQ(sprite->x, 180);
    EXPECT_DOUBLE_EQ(sprite->y, -90);
    EXPECT_DOUBLE_EQ(clip->x, 180) << "the clip follows";

    sprite->setDamping(1);                                  // takes 2 a thirtieth of a second: stops after three
    seconds(1);
    EXPECT_EQ(sprite->getVecX(), 0);
    EXPECT_EQ(sprite->getVecY(), -3);
    sprite->setVec2(10);
    // Without arguments it stops the sprite and clears its damping as well.
    sprite->setVelocity();
    EXPECT_EQ(sprite->getVec2().x, 10) << "the two velocities do not know each other";
    EXPECT_EQ(sprite->getDampingX(), 0);
}

TEST_P(Sprite, SlowMotionChangesTheTimeButNotTheWay)
{
    const auto fly = [this](double slow) {
        // Starting from 0 makes x the distance flown.
        sprite->x = 0;
        sprite->setSpeedRate(GameConfig::SPEED_PLUS_DEFAULT() / slow);
        sprite->setVelocity(30);
        sprite->setDamping(0.25);
        int frames = 0;
        for (; sprite->getVecX() > 0; ++frames) sprite->render();
        return frames;
    };
    const int frames = fly(1);
    const double way = sprite->x;
    EXPECT_EQ(fly(2), 2 * frames);
    // Half the speed means twice as many but smaller steps of damping, which add up to a slightly
    // different distance, hence the 3 percent.
    EXPECT_NEAR(sprite->x, way, 0.03 * way);
}

TEST_P(Sprite, FallsOnlyAfterItHasRisen)
{
    sprite->setInAir(false);
    EXPECT_EQ(sprite->getFallSpeed(), 4) << "who steps off an edge falls at once";
    sprite->setVelocity(0, -8);
    sprite->applayG(12);
    // While the sprite still moves upwards, gravity adds no fall speed and takes away what there
    // was.
    EXPECT_EQ(sprite->getFallSpeed(), 0);
    sprite->setVelocity();
    // One second of gravity is more than enough to reach the limit of 12 passed in.
    for (int i = 0; i < GetParam(); ++i) sprite->applayG(12);
    EXPECT_EQ(sprite->getFallSpeed(), 12) << "and no faster";
    sprite->isApplyG = false;
    sprite->applayG(12);
    EXPECT_EQ(sprite->getFallSpeed(), 0);
}

TEST_P(Sprite, KeepsItsHitPointsWithinTheirBounds)
{
    sprite->loseHp(1200);
    EXPECT_EQ(sprite->hp, 0);
    sprite->addHp(1500);
    EXPECT_EQ(sprite->hp, 1000);
    sprite->isAllowLoseHP = false;
    sprite->loseHp(1);
    EXPECT_EQ(sprite->hp, 1000);
}

TEST_P(Sprite, CallsBackAfterSoManyTicks)
{
    std::string calls;
    std::function<void()> again = [&] {
        // The second tick calls b first, as it was registered before the renewed a; "a" thus
        // becomes "aba". With three letters noted, a registers itself once more and is still
        // waiting when the sprite is destroyed.
        calls += "a";
        if (calls.size() < 5) sprite->setAnimateFrameOut(again, 1);
    };
    sprite->setAnimateFrameOut(again, 1);
    sprite->setAnimateFrameOut([&] { calls += "b"; }, 2);
    for (const char* expected : {"a", "aba"}) {             // one that comes back is called once a tick
        sprite->renderAnimate();
        EXPECT_EQ(calls, expected);
    }
    sprite->destory();
    sprite->renderAnimate();
    EXPECT_EQ(calls, "aba") << "nothing after the end";
}
