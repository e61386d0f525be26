// Moves that hold, hide or swallow the opponent, and how he gets out of them.
#include "movies/Sparring.h"

namespace {
struct Holds : Sparring {
    /// M210 runs at him and swallows him.
    void swallow()
    {
        stand(100);
        b->hp = b->hpMax;
        press(a, {up, attack});
        ASSERT_TRUE(until([&] { return !isSeen(); }, 2));
        // Waits until M210 stands, so that the keys of a follow-up are accepted.
        ASSERT_TRUE(reaches("站立"));
    }
    bool isSeen() const { return b->getDisplay()->visible; }
};
}

TEST_F(Holds, M043ShowsAgainWhomHerSupersHid)
{
    start("m043");
    for (const Keys& keys : {Keys{superSkill}, Keys{up, superSkill}}) {
        stand(40);
        b->hp = b->hpMax;
        press(a, keys);
        ASSERT_TRUE(until([&] { return !b->getDisplay()->visible; }));
        ASSERT_TRUE(until([&] { return b->getDisplay()->visible; }));
        EXPECT_NE(b.shown(), "站立"); // not only because he is free again
        // One child left in the team means that everything she sent out has gone and only she
        // remains.
        EXPECT_TRUE(until([&] { return b->hp <= b->hpMax - 250 && a->team->children.size() == 1; }));
    }
    // Out of reach, the super must miss and never hide him; the wait ends on whichever of the two
    // comes first.
    stand(600);
    press(a, {up, superSkill});
    EXPECT_TRUE(until([&] { return a.shown() == "上必杀2" || !b->getDisplay()->visible; }));
    EXPECT_TRUE(b->getDisplay()->visible);
}

TEST_F(Holds, M043sStringsGoWhenAShotCutsHerMoveShort)
{
    start("m043", "m001");
    stand(450);
    // The shot is fired before her super, so it arrives while her strings are out.
    press(b, {skill});
    press(a, {down, superSkill});
    ASSERT_TRUE(until([&] { return hasSent("bsmc"); }, 4));
    ASSERT_TRUE(until([&] { return a->hp < a->hpMax; }, 3));
    fight.game.run(2);
    EXPECT_FALSE(hasSent("bsmc"));
}

TEST_F(Holds, M149PullsNobodyOnceABlowHasCutHisMoveShort)
{
    start("m149");
    stand(60);
    press(a, {up, attack});
    ASSERT_TRUE(reachesFrame(345)); // his strings are tight
    // A blow made by hand lets b be its owner without playing a move, so his own state stays as
    // the test sets it.
    const auto blow = makeRef<HitVO>(HitRecord{.power = 40, .hitx = 10, .hurtType = 1});
    blow->owner = fight.p2();
    // Without gravity b counts as striking from the air; the broken-off move must not switch it on
    // again.
    b->isApplyG = false;
    a->beHit(blow, Rect{a->x, a->y - 50, 10, 10});
    EXPECT_FALSE(b->isApplyG) << "who strikes out of the air would fall in the middle of his move";
    b->isApplyG = true;
    ASSERT_TRUE(until([&] {
        // Dash is held only while he lies down, which brings the quick recovery.
        a.held = a->actionState == FighterActionState::HURT_DOWN_TAN ? Keys{dash} : Keys{};
        return shown() == "起身";
    }));
    const double x = b->x;
    // Without a clear distance between them, an unchanged x would not prove that the pull is gone.
    ASSERT_GT(std::abs(a->x - x), 100);
    ASSERT_TRUE(reaches("站立"));
    EXPECT_EQ(b->x, x);
}

TEST_F(Holds, M047sThrowsEndWhenTheyAreDodged)
{
    start("m047");
    for (const auto& [key, label] : {std::pair{attack, "摔1"}, {skill, "摔2"}}) {
        // One pixel more than touching: widths of 50 and 60 give a distance of 56.
        stand((a->getArea()->width + b->getArea()->width) / 2 + 1);
        press(a, {right, key});
        ASSERT_EQ(a.shown(), label);
        // Takes b away after the grab has begun; the throw must return to standing and not wait
        // for him.
        b->x += 300;
        ASSERT_TRUE(until([&] { return a.shown() != label; }));
        EXPECT_EQ(a.shown(), "站立");
    }
}

TEST_F(Holds, M093sPackSwallowsOnlyWhomItHasBitten)
{
    start("m093");
    for (const bool bitten : {true, false}) {
        stand(200);
        bool hidden = false;
        const double damage = damageOf([&] {
            press(a, {down, superSkill});
            until([&] {
                // Cleared at every check, so he stays out of reach even if the game sets it again
                // meanwhile.
                if (!bitten) b->isAllowBeHit = false;
                // Once true it stays true, since he is hidden for only part of the move.
                hidden |= !b->getDisplay()->visible && !b->isApplyG;
                return shown() == "站立";
            });
            EXPECT_TRUE(b->getDisplay()->visible && b->isApplyG);
        });
        EXPECT_EQ(hidden, bitten);
        // More than 400 points are lost only when the swallowing follows the bites.
        EXPECT_EQ(damage > 400, bitten);
    }
}

TEST_F(Holds, M168SeesOffWhoFallsInHerGripAndTheRoundEnds)
{
    start("m168");
    stand(40);
    // Low enough for him to fall while she still holds him.
    b->hp = 150;
    press(a, {down, superSkill});
    ASSERT_TRUE(reaches("kep"));
    EXPECT_TRUE(hasSent("ayjs"));
    EXPECT_TRUE(reaches("胜利"));
}

TEST_F(Holds, M210CarriesWhomHeSwallowedUntilHisNextBlowOrForAWhile)
{
    start("m210");
    // The last entry presses nothing, so M210 lets go by himself at "mank" and no hp may be lost.
    const std::pair<Keys, const char*> followUps[]{{{attack}, "砍5"}, {{down, skill}, "招22"},
        {{superSkill}, "必杀2"}, {{up, superSkill}, "必杀2"}, {{}, "mank"}};
    for (const auto& [keys, label] : followUps) {
        SCOPED_TRACE(label);
        ASSERT_NO_FATAL_FAILURE(swallow());
        a->x -= 80;
        fight.frames(3);
        // The swallowed fighter has to follow the shift, staying 22 to 46 pixels ahead of M210.
        EXPECT_NEAR(b->x, a->x + 34, 12);
        const double hp = b->hp;
        press(a, keys);
        EXPECT_TRUE(reaches(label, 4));
        EXPECT_TRUE(until([&] { return b->actionState == FighterActionState::HURT_FLYING; }, 4));
        EXPECT_TRUE(isSeen());
        EXPECT_EQ(b->hp < hp, !keys.empty());
        rest();
        EXPECT_FALSE(fight.match.getAttacker("pp", 1));
    }
}

TEST_F(Holds, M210LeavesNothingOfAHoldWhenHisBlowIsCutShort)
{
    start("m210");
    ASSERT_NO_FATAL_FAILURE(swallow());
    press(a, {attack});
    ASSERT_TRUE(reaches("砍5"));
    // Breaks the blow off before it can release him, so the hold has to be undone by the
    // interruption itself.
    fight.hit(b.fighter, a.fighter);
    fight.game.run(3);
    EXPECT_TRUE(isSeen());
    EXPECT_FALSE(fight.match.getAttacker("pp", 1));
}
