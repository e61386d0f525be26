// What M003, M022 and M024 do beyond their timetables, as a player meets it.
#include "movies/Sparring.h"

namespace {
// Key sets used by several tests: the first calls the ghost, the second hangs the lamp or, when it
// already hangs, releases it.
const std::set<Action> ghostKeys{Action::up, Action::skill}, lampKeys{Action::down, Action::skill};

struct Behaviour006Test : Sparring {
    /// All that he shows and all that hits the opponent, from the keys until both stand again.
    struct Move {
        std::set<std::string> labels;
        std::map<std::string, int> blows;
        bool hidesTarget = false;
    };
    // Places both fighters, holds the keys for four frames and then watches frame by frame. Qi and
    // round time are filled up first, so neither can run short during the move.
    Move play(const std::set<Action>& keys, double distance = 60)
    {
        b->x = (a->x = 400) + distance;
        a->setDirect(1), b->setDirect(-1);
        a->qi = FighterMain::qiMax;
        fight.match.gameRunData.gameTime = fight.match.gameRunData.gameTimeMax;
        fight.frames(2);
        Move move;
        // Both still stand when the keys go down, so standing counts as the end only from frame 6
        // on. A move that never ends is given up after 30 seconds' worth of frames.
        for (int frame = 0; frame < 30 * GameConfig::FPS_GAME && (frame < 6 || !stands(a) || !stands(b)); ++frame) {
            pad->held = frame < 4 ? keys : std::set<Action>{};
            // Health is refilled before each frame, so any loss afterwards belongs to that frame
            // alone and long moves cannot kill him.
            b->hp = b->hpMax;
            fight.frames(1);
            move.labels.insert(a->getMC()->currentFrameName());
            // A frame with a loss counts as one blow under the id of the hit that hurt him, even
            // if several landed in it.
            if (b->hp < b->hpMax && b->hurtHit) ++move.blows[b->hurtHit->id];
            move.hidesTarget |= !b->getDisplay()->visible;
        }
        return move;
    }
    static bool stands(FighterMain* fighter) { return fighter->getMC()->currentFrameName() == "站立"; }
    void wait(double seconds) { fight.frames(int(seconds * GameConfig::FPS_GAME)); }
    std::string_view pose() const { return a->getMC()->clip()->currentLabel(); }
    bool lampHangs() const { return bool(a->getCtrler()->getMcCtrl()->getAttacker("czh2tx")); }
    // The lamp keys do this only under the ghost, so the ghost is called first. A distance of 400
    // keeps the opponent away from the lamp.
    void hangLamp()
    {
        play(ghostKeys, 400);
        play(lampKeys, 400);
        ASSERT_TRUE(lampHangs());
    }
};
}

TEST_F(Behaviour006Test, M003sSecondFormHealsTwiceInAJumpAndLandsQuickly)
{
    start("m003");
    stand(300);
    press({Action::drevai});
    stand(300);
    a->hp = 500;
    press({Action::jump});
    ASSERT_TRUE(until([&] { return shown() == "落地"; }));
    wait(0.3);
    EXPECT_TRUE(stands(a));
    // The jump brought 10 in all, on top of the 500 set before it.
    EXPECT_EQ(a->hp, 510);
}

TEST_F(Behaviour006Test, M022SlipsFromEveryBlowWhileTheGhostHasHim)
{
    start("m022");
    // The blow is built by hand and given straight to beHit(), so distance and the opponent's
    // moves play no part. The label two frames later tells how he took it.
    const auto strike = [&] {
        const auto blow = makeRef<HitVO>(HitRecord{.id = "k1", .power = 40});
        blow->owner = b;
        a->beHit(blow, {});
        fight.frames(2);
        return a->getMC()->currentFrameName();
    };
    play(ghostKeys);
    fight.frames(1);
    EXPECT_EQ(pose(), "狂站立");
    EXPECT_EQ(strike(), "plazovi");
    EXPECT_EQ(strike(), "plazovi") << "also in the middle of the answer";
    // After this wait his pose is the plain one again, though the next blow still costs him
    // nothing.
    wait(5.5);
    EXPECT_EQ(pose(), "站立");

    EXPECT_EQ(strike(), "被打") << "the ghost takes one more blow as it leaves";
    EXPECT_EQ(a->hp, a->hpMax);
    wait(1);
    EXPECT_TRUE(stands(a));
    strike();
    EXPECT_LT(a->hp, a->hpMax);

    wait(1);
    // Called again this soon, the ghost does not come and its label is missing. After 8 more
    // seconds it does.
    EXPECT_FALSE(play(ghostKeys).labels.contains("招3"));
    wait(8);
    EXPECT_TRUE(play(ghostKeys).labels.contains("招3"));
}

TEST_F(Behaviour006Test, M022sMovesBecomeOthersUnderTheGhost)
{
    start("m022");
    const struct {
        std::set<Action> keys;
        std::string own, ghosts; ///< their last blows
    } moves[]{{{Action::up, Action::attack}, "k6", "ckj22"}, {lastSuperKeys, "ncbs", "ccbs3"}};
    for (const auto& [keys, own, ghosts] : moves) {
        // Each pair of keys is played first without the ghost and then with it, and the last blow
        // must change, for example from "k6" to "ckj22".
        EXPECT_EQ(play(keys).blows[own], 1) << own;
        play(ghostKeys);
        EXPECT_EQ(play(keys).blows[ghosts], 1) << ghosts;
        // The ghost has to be gone before the next pair is tried without it.
        wait(15);
        a->idle();
    }
}

TEST_F(Behaviour006Test, M022sWispFetchesHimUnlessHeIsHurt)
{
    start("m022");
    EXPECT_EQ(play({Action::down, Action::attack}, 120).blows["k6"], 1);

    b->x = (a->x = 400) + 300;
    a->setDirect(1);
    pad->held = {Action::down, Action::attack};
    // A second child in his team means the wisp is out, so the keys can be let go.
    ASSERT_TRUE(fight.game.until([&] { return a->team->children.size() > 1; }, 2));
    pad->held.clear();
    ASSERT_TRUE(fight.game.until([&] { return bool(b->hurtHit); }, 2));
    // He is hurt just after the wisp has struck, before it can fetch him. He must then still be
    // more than 200 away.
    fight.hit(b, a);
    wait(1);
    EXPECT_LT(a->x, b->x - 200);
}

TEST_F(Behaviour006Test, M022CutsTwentyNineTimesInEachLastSuper)
{
    start("m022");
    EXPECT_EQ(play(lastSuperKeys).blows["ncbs4"], 29);
    // Each play() starts with an empty count, so the second super must reach 29 by itself.
    EXPECT_EQ(play(lastSuperKeys).blows["ncbs4"], 29);
}

TEST_F(Behaviour006Test, M022sLampFlaresOnceAndChangesHisMoves)
{
    start("m022");
    hangLamp();
    // Nothing refills health between the touches, so the loss is a running total: 80 after the
    // first and still 80 after the second means the lamp flared once.
    for (int touch = 1; touch <= 2; ++touch) {
        b->x = a->x + 35;
        wait(3);
        EXPECT_EQ(b->hpMax - b->hp, 80) << touch;
    }
    // Every fourth beam is the other one: numbers 4 and 8 strike as "czh122", the remaining six as
    // "czh12".
    for (int beam = 1; beam <= 8; ++beam) EXPECT_EQ(play({Action::skill}, 120).blows[beam % 4 ? "czh12" : "czh122"], 1) << beam;

    Move super = play({Action::superSkill}, 120);
    EXPECT_EQ(super.blows["cbs"], 1);
    EXPECT_TRUE(super.hidesTarget);
    EXPECT_TRUE(b->getDisplay()->visible);
}

TEST_F(Behaviour006Test, M022sLampComesDownOnlyOnWhomItHasStruck)
{
    start("m022");
    for (const bool near : {true, false}) {
        hangLamp();
        Move release = play(lampKeys, near ? 120 : 500);
        // The bool is compared as a number: one blow from 120 away, none from 500, where the miss
        // label must appear instead.
        EXPECT_EQ(release.blows["czh24"], near);
        EXPECT_EQ(release.labels.contains("狂招2miss"), !near);
        wait(15);
        EXPECT_FALSE(lampHangs());
    }
}

TEST_F(Behaviour006Test, M024BuysOneRoundOfAFightWithHisLife)
{
    start("m024");
    a->qi = FighterMain::qiMax;
    pad->held = lastSuperKeys;
    fight.frames(4);
    pad->held.clear();
    ASSERT_TRUE(fight.game.until([&] { return !b->isAlive; }, 30));
    // The first use wins the round and leaves him a quarter of his full health.
    EXPECT_EQ(a->hp, a->hpMax / 4);

    ASSERT_TRUE(fight.game.until([&] { return b->isAlive; }, 30));
    ASSERT_TRUE(fight.toRound());
    EXPECT_TRUE(b->getDisplay()->visible);
    // In the next round the same keys still show the move, but it neither hides the opponent nor
    // costs health or qi.
    const Move again = play(lastSuperKeys);
    EXPECT_TRUE(again.labels.contains("超必杀"));
    EXPECT_FALSE(again.hidesTarget);
    EXPECT_EQ(a->hp, a->hpMax);
    EXPECT_EQ(a->qi, FighterMain::qiMax);
}
