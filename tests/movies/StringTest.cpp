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
        ASSERT_TRUE(until([&] { return b.stands() || b.shown() == "防御" || !b->isAlive; }));
        EXPECT_TRUE(b->isAlive);
    }
}

TEST_F(Strings, WhoGetsUpFacesTheOtherAndIsSafeFromWhatHeHadBegun)
{
    start("m001", "m001");
    stand(30);
    while (b.shown() != "击飞_倒") press(a, {attack});
    ASSERT_TRUE(until([&] { return a.stands() && b.shown() == "击飞_起"; }));
    a->x = b->x + 30, a->setDirect(-1);                 // he has jumped over him
    const double hp = b->hp;
    fight.frames(9);
    press(a, {attack});
    ASSERT_EQ(shown(), "砍1");
    ASSERT_TRUE(b.stands());
    EXPECT_EQ(b->direct(), 1);
    ASSERT_TRUE(until([&] { return a.stands(); }));
    EXPECT_EQ(b->hp, hp);
    press(a, {attack});
    EXPECT_TRUE(until([&] { return b->hp < hp; }, 1));
}

TEST_F(Strings, ASkillGoesAfterWhomTheBlowBeforeDrivesAway)
{
    const struct {
        const char* fighter;
        const char* before;
        Keys keys;
        const char* blow;
        const char* why;
    } cases[] = {
        {"m009", "k3", {skill}, "zh1", "up to his blow"},
        {"m025", "k4", {up, skill}, "zh3", "while it strikes"},
        {"m025", "k3", {down, attack}, "kj1", "when a touch leads to it"},
        {"m027", "k3", {down, attack}, "kj1", "faster than his cues"},
    };
    for (const auto& [fighter, before, keys, blow, why] : cases) {
        SCOPED_TRACE(std::string(fighter) + ' ' + why);
        start(fighter, "m001");
        stand(40);
        const auto isHurtBy = [&](const char* id) { return b->hurtHit && b->hurtHit->id == id; };
        a.held = {attack};
        ASSERT_TRUE(until([&] { return isHurtBy(before); }));
        a.held = keys;
        EXPECT_TRUE(until([&] { return isHurtBy(blow); }, 1));
    }
}

TEST_F(Strings, BeginWithAStepThatCatchesWhoWalksAway)
{
    start("m009", "m001");
    stand(300);
    const double apart = (a->getBodyArea()->width + b->getBodyArea()->width) / 2 + 10;
    b.held = {right};
    a.held = {right};
    fight.frames(10);
    a->x = b->x - apart;
    a.held = {attack};
    EXPECT_TRUE(until([&] { return b.isStunned(); }, 1));
}
