// M022, his ghost and his lamp.
#include "movies/Sparring.h"

namespace {
// Qualified with Bout because the short key names are in scope only inside Bout and what derives
// from it.
const Bout::Keys ghostKeys{Bout::up, Bout::skill}, lampKeys{Bout::down, Bout::skill};

struct Ghost : Sparring {
    // The ghost has to be called first; the lamp keys hang the lamp only under it.
    void hangLamp()
    {
        play(ghostKeys, 400);
        play(lampKeys, 400);
        ASSERT_TRUE(hasSent("czh2tx"));
    }
};
}

TEST_F(Ghost, M022SlipsFromEveryBlowWhileTheGhostHasHim)
{
    start("m022");
    play(ghostKeys);
    fight.frames(1);
    EXPECT_EQ(a.shown(), "狂站立");
    EXPECT_EQ(isAttacked(), "plazovi");
    EXPECT_EQ(isAttacked(), "plazovi") << "and the next";
    fight.game.run(5.5);
    EXPECT_EQ(a.shown(), "站立");

    // The ghost's time is over, yet this blow still costs no hp; only the one after it does.
    EXPECT_EQ(isAttacked(), "假被打") << "the ghost takes one more blow as it leaves";
    rest();
    EXPECT_EQ(a->hp, a->hpMax);
    isAttacked();
    EXPECT_LT(a->hp, a->hpMax);

    // Soon after the ghost has left, the keys do not call it; eight seconds later they do.
    fight.game.run(1);
    EXPECT_FALSE(play(ghostKeys).labels.contains("招3"));
    fight.game.run(8);
    EXPECT_TRUE(play(ghostKeys).labels.contains("招3"));
}

TEST_F(Ghost, M022sMovesBecomeOthersUnderTheGhost)
{
    start("m022");
    const struct {
        Keys keys;
        std::string own, ghosts; ///< their last blows
    } moves[]{{{up, attack}, "k6", "ckj22"}, {Keys{down, superSkill}, "ncbs", "ccbs3"}};
    // Plays each move twice, alone and under the ghost, and counts the blow that marks each
    // version.
    for (const auto& [keys, own, ghosts] : moves) {
        EXPECT_EQ(play(keys).blows[own], 1) << own;
        play(ghostKeys);
        EXPECT_EQ(play(keys).blows[ghosts], 1) << ghosts;
        // Gives the ghost time to leave and be ready again before the next move.
        fight.game.run(15);
        a->idle();
    }
}

TEST_F(Ghost, M022sWispFetchesHimUnlessHeIsHurt)
{
    start("m022");
    EXPECT_EQ(play({down, attack}, 120).blows["k6"], 1);

    b->x = (a->x = 400) + 300;
    a->setDirect(1);
    a.held = {down, attack};
    // The fighter is himself a child of his team, so a second child means the wisp is out.
    ASSERT_TRUE(until([&] { return a->team->children.size() > 1; }, 2));
    a.held.clear();
    ASSERT_TRUE(until([&] { return bool(b->hurtHit); }, 2));
    // Struck after the wisp has hit but before it fetches him, he must stay more than 200 pixels
    // short of b.
    fight.hit(b.fighter, a.fighter);
    fight.game.run(1);
    EXPECT_LT(a->x, b->x - 200);
}

TEST_F(Ghost, M022CutsTwentyNineTimesInEachLastSuper)
{
    start("m022");
    EXPECT_EQ(play({down, superSkill}).blows["ncbs4"], 29);
    // Repeated to show that the count of cuts starts afresh with each super.
    EXPECT_EQ(play({down, superSkill}).blows["ncbs4"], 29);
}

TEST_F(Ghost, M022sLampFlaresOnceAndChangesHisMoves)
{
    start("m022");
    hangLamp();
    for (int touch = 1; touch <= 2; ++touch) {
        b->x = a->x + 35;
        fight.game.run(3);
        // The loss is still 80 after the second touch, so the lamp has flared only once.
        EXPECT_EQ(b->hpMax - b->hp, 80) << touch;
    }
    // Every fourth beam is the stronger kind: beams 4 and 8 must land "czh122", the other six
    // "czh12".
    for (int beam = 1; beam <= 8; ++beam) EXPECT_EQ(play({skill}, 120).blows[beam % 4 ? "czh12" : "czh122"], 1) << beam;

    Move super = play({superSkill}, 120);
    EXPECT_EQ(super.blows["cbs"], 1);
    EXPECT_TRUE(super.hidesTarget);
    EXPECT_TRUE(b->getDisplay()->visible);
}

TEST_F(Ghost, M022sLampComesDownOnlyOnWhomItHasStruck)
{
    start("m022");
    for (const bool near : {true, false}) {
        hangLamp();
        // At 120 the lamp strikes him, at 500 it does not.
        Move release = play(lampKeys, near ? 120 : 500);
        // The bool serves as a count: one blow when near, none otherwise.
        EXPECT_EQ(release.blows["czh24"], near);
        EXPECT_EQ(release.labels.contains("狂招2miss"), !near);
        fight.game.run(15);
        EXPECT_FALSE(hasSent("czh2tx"));
    }
}
