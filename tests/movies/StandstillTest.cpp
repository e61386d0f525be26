// Ways in which a match stood still for good.
#include "fighter/ctrler/FighterCtrler.h"
#include "movies/Sparring.h"

using Standstills = Sparring;

TEST_F(Standstills, ASuperThatIsCutShortInItsCloseUpLetsTheMatchGoOn)
{
    start("m009");
    stand(200);
    press({Action::superSkill});
    fight.frames(30);
    a->getCtrler()->getMcCtrl()->idle();
    const double x = a->x;
    press({Action::right});
    EXPECT_GT(a->x, x);
}

TEST_F(Standstills, ADiveThatNeverLeftTheFloorLands)
{
    start("m101");
    stand(200);
    press({Action::down, Action::superSkill});
    a->getCtrler()->getMcCtrl()->gotoAndPlay("受死！");
    EXPECT_TRUE(until([&] { return shown() == "破中击！"; }));
}

TEST_F(Standstills, WhoIsHurtInPlaceWhileHeFliesDoesNotGetUpLater)
{
    start("m009");
    stand(200);
    for (const int hurtType : {1, 0}) {
        const auto blow = makeRef<HitVO>(HitRecord{.id = "k1", .hitx = 3, .hity = -5, .hurtType = hurtType});
        blow->owner = b;
        a->isAllowBeHit = true;
        a->beHit(blow, {});
        fight.frames(10);
    }
    EXPECT_FALSE(until([&] { return shown() == "击飞_起"; }));
}
