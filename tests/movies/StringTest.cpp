/*
 * Puts fighters up against m001 and checks that their strings of blows come to an end: the struck
 * one must get free, find time to guard or keep enough health, while in some tests the next blow
 * must still reach him. A test starts a bout, sets the distance and then drives a and b by the
 * keys they hold, while until or frames lets the fight run. What is tested lies in the order in
 * which keys change and waits end.
 */
#include "movies/Sparring.h"

namespace {
struct Strings : Sparring { };
}

TEST_F(Strings, EndBeforeAHeldKeyKillsWhoWasNeverFree)
{
    const struct {
        const char* fighter;
        Keys keys;
    } cases[] = {{"m008", {up, attack}}, {"m035", {up, skill}}, {"m134", {down, skill}}};
    for (const auto& [fighter, keys] : cases) {
        SCOPED_TRACE(fighter);
        start(fighter, "m001");
        stand(30);
        a.held = keys;
        ASSERT_TRUE(until([&] { return b.isStunned(); }, 3));
        b.held = {down};
        // Death ends the wait as well, so that the next check reports a kill.
        ASSERT_TRUE(until([&] { return b.stands() || b.shown() == "防御" || !b->isAlive; }));
        EXPECT_TRUE(b->isAlive);
    }
}

TEST_F(Strings, LetGoWhomAShotHoldsInACorner)
{
    start("m147", "m001");
    Bout::stand(40, fight.match.gameRunData.map->right - 50);
    const double hp = b->hp;
    press(a, {up, attack});
    fight.frames(11 * GameConfig::FPS_GAME);            // as long as the shot would last
    // More than 50 lost shows that the shot has struck, less than 300 that it did not go on
    // striking all the time.
    EXPECT_GT(hp - b->hp, 50);
    EXPECT_LT(hp - b->hp, 300);
}

TEST_F(Strings, LetGoWhoGuardsAShotInACorner)
{
    start("m147", "m001");
    Bout::stand(60, fight.match.gameRunData.map->right - 75);
    b.held = {down};
    press(a, {up, attack});
    ASSERT_TRUE(until([&] { return b->defenseHit; }, 3));
    // The guard is dropped once the shot has met it, so what is timed is the release from a
    // guarded hit.
    b.held.clear();
    EXPECT_TRUE(until([&] { return b.isFree(); }, 4));
}

TEST_F(Strings, ThrowOffWhomTheSameSkillHasStruckTwice)
{
    start("m060", "m001");
    a->getDisplay()->gotoAndStop(3);
    rest();
    Bout::stand(40, fight.match.gameRunData.map->right - 50);
    for (int i = 0; i < 2; ++i) {
        press(a, {up, attack});
        ASSERT_TRUE(until([&] { return a.stands(); }));
    }
    EXPECT_FALSE(b.isStunned());                        // or the gauge that he has filled pays for a super that kills
}

TEST_F(Strings, LeaveAGuardToWhomTheyDropJustAboveTheGround)
{
    start("m175", "m001");
    Bout::stand(45, fight.match.gameRunData.map->right - 10);
    for (int i = 0; i < 14 * GameConfig::FPS_ANIMATE; ++i) {
        // Two steps down and seven up, so the key is held at i = 0, 1, 9, 10 and so on: repeated
        // presses, not one long one.
        a.held = i % 9 < 2 ? Keys{attack} : Keys{};
        // Nothing in the loop clears this again, so from the first stun on he guards as soon as he
        // is able to.
        if (b.isStunned()) b.held = {down};
        fight.frames(GameConfig::FPS_GAME / GameConfig::FPS_ANIMATE);
    }
    EXPECT_GT(b->hp, 500);
}

TEST_F(Strings, LeaveAGuardToWhomAGripMeetsAsHeGetsUp)
{
    start("m179", "m001");
    stand(45);
    for (int i = 0; i < 14 * GameConfig::FPS_ANIMATE; ++i) {
        a.held = i % 18 < 2 ? Keys{up, attack} : Keys{};
        if (b.isStunned()) b.held = {down};
        fight.frames(GameConfig::FPS_GAME / GameConfig::FPS_ANIMATE);
    }
    EXPECT_GT(b->hp, 400);
}

TEST_F(Strings, LetGoWhomNobodyStrikesAgain)
{
    start("m135", "m001");                              // his first blow would stun for half a minute
    stand(30);
    press(a, {attack});
    ASSERT_TRUE(until([&] { return b.isStunned(); }, 1));
    EXPECT_TRUE(until([&] { return b.stands(); }, 5));
}

TEST_F(Strings, WhoGetsUpFacesTheOtherAndCanBeHitAtOnce)
{
    start("m001", "m001");
    stand(30);
    while (b.shown() != "击飞_倒") press(a, {attack});
    // Both must hold at once: the striker can act while the other is still rising.
    ASSERT_TRUE(until([&] { return a.stands() && b.shown() == "击飞_起"; }));
    // This puts a 30 to the right of b, so b has to turn to 1, the right, as he gets up.
    a->x = b->x + 30, a->setDirect(-1);                 // he has jumped over him
    const double hp = b->hp;
    fight.frames(9);
    ASSERT_FALSE(b.stands());
    press(a, {attack});
    EXPECT_TRUE(until([&] { return b->hp < hp; }, .5));
    EXPECT_EQ(b->direct(), 1);
}

TEST_F(Strings, GoOnWithASkillThatReachesWhomTheBlowBeforeHasMoved)
{
    const struct {
        const char* fighter;
        Keys keys;
        const char* blow;
        const char* where;
    } cases[] = {{"m009", {skill}, "zh1", "ahead"}, {"m055", {down, attack}, "kj1", "up"}};
    for (const auto& [fighter, keys, blow, where] : cases) {
        SCOPED_TRACE(std::string(fighter) + ' ' + where);
        start(fighter, "m001");
        stand(40);
        // The pointer is tested first, for b may not have been hurt yet.
        const auto isHurtBy = [&](const char* id) { return b->hurtHit && b->hurtHit->id == id; };
        a.held = {attack};
        ASSERT_TRUE(until([&] { return isHurtBy("k3"); }));
        a.held = keys;
        EXPECT_TRUE(until([&] { return isHurtBy(blow); }, 1));
    }
}

TEST_F(Strings, LeaveWhoShootsAndFollowsUpWhereHeStands)
{
    start("m007", "m001");
    stand(240);
    const double place = a->x;
    a.held = {skill};
    ASSERT_TRUE(until([&] { return b.isStunned(); }, 3));
    while (b.isStunned()) {
        press(a, {skill});
        ASSERT_NEAR(a->x, place, 40);
    }
}

TEST_F(Strings, BeginWithAStepThatCatchesWhoWalksAway)
{
    start("m009", "m001");
    stand(300);
    // Half of both widths and 10 more: bodies 40 and 60 wide would stand 60 apart.
    const double apart = (a->getBodyArea()->width + b->getBodyArea()->width) / 2 + 10;
    b.held = {right};
    a.held = {right};
    fight.frames(10);
    a->x = b->x - apart;
    a.held = {attack};
    EXPECT_TRUE(until([&] { return b.isStunned(); }, 1));
}

TEST_F(Strings, GoOnAgainstWhomTheyHaveDrivenIntoACorner)
{
    for (const int wall : {-1, 1}) {
        SCOPED_TRACE(wall);
        start("m034", "m001");                          // his third blow runs on through the other, up to the wall
        const MapMain& map = *fight.match.gameRunData.map;
        // For wall = 1 this is 28 and 58 short of the right edge, for -1 the mirror image, -28 and
        // 58 from the left edge.
        Bout::stand(wall * 28, wall > 0 ? map.right - 58 : map.left + 58);
        a->setDirect(wall), b->setDirect(-wall);
        a.held = {attack};
        ASSERT_TRUE(until([&] { return shown() == "砍3" && !armed().bisha.empty(); }, 5));
        // Read after the third blow, so that the loss below counts from the super skill on.
        const double hp = b->hp;
        press(a, {superSkill});
        rest();
        EXPECT_GT(hp - b->hp, 200);
    }
}
