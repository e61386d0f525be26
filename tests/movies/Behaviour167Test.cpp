/*
 * Plays out moves whose effect goes beyond the move itself: a mark or stake used by a later
 * attack, a rare lucky hit, a second blade, a muted sound, a penalty for endless hits. A test
 * starts a fight, sets the distance with stand, presses keys and then reads labels, damage or the
 * sprites sent out. What an earlier step leaves behind is often what the next one needs, so the
 * steps cannot be reordered. The master volume is shared by the whole program and outlives a
 * fight, which is why the fixture puts it back.
 */
#include "Sparring.h"
#include "platform/sound/Sound.h"

namespace {
/// What M167 to M193 do beyond their timetables.
struct Behaviour167 : Sparring {
    // Runs even when an ASSERT has left the test early, so a volume still at 0 or .6 does not
    // reach the tests that follow.
    ~Behaviour167() override { setMasterVolume(1); }
    bool reaches(const std::string& label)
    {
        // Waits for this label alone, so reaches("站立") returns at once if the move has not begun
        // yet.
        return until([&] { return shown() == label; });
    }
    bool hasSent(const std::string& clip) const { return a->getCtrler()->getMcCtrl()->getAttacker(clip); }
};
}

TEST_F(Behaviour167, M168ComesOnceToWhomSheHasMarked)
{
    start("m168");
    stand(100);
    press({Action::skill});
    // The mark is set by this attacker, so the plain attack has to wait until it is out.
    ASSERT_TRUE(until([&] { return hasSent("qerdusk"); }));
    const auto fromAfar = [&] {
        stand(300);
        return damageOf([&] { press({Action::attack}); });
    };
    EXPECT_EQ(fromAfar(), 30);
    // The first attack from afar uses the mark up. When nothing of it is left, the same attack
    // from the same distance must do nothing.
    ASSERT_TRUE(until([&] { return helpers() == 0; }));
    EXPECT_EQ(fromAfar(), 0);
}

TEST_F(Behaviour167, M168FinishesHerSuperOnASlimOpponentWhomSheHasRunPast)
{
    GameConfig::setGameFps(30);                         // one step is then longer than both bodies are deep
    start("m168", "m001");
    stand(55);
    EXPECT_EQ(damageOf([&] { press({Action::superSkill}); }), 260);
}

TEST_F(Behaviour167, M168SeesOffWhoFallsInHerGripAndTheRoundEnds)
{
    start("m168");
    stand(40);
    // Little enough that the grip itself finishes b, which leads to the special ending "kep" and
    // then to the victory.
    b->hp = 150;
    press({Action::down, Action::superSkill});
    ASSERT_TRUE(reaches("kep"));
    EXPECT_TRUE(hasSent("ayjs"));
    EXPECT_TRUE(reaches("胜利"));
}

TEST_F(Behaviour167, M170CollectsHisStakeWithASecondSuper)
{
    start("m170");
    stand(60);
    const auto super = [&] {
        press({Action::superSkill});
        reaches("站立");
        // Blows that land after he stands again still belong to this super, so damageOf must go on
        // measuring.
        fight.frames(60);
    };
    EXPECT_LE(damageOf(super), 200);
    // The stake is still out there between the two supers; it is what lifts the second from at
    // most 200 to at least 800.
    ASSERT_TRUE(hasSent("flymc"));
    stand(60);
    EXPECT_GE(damageOf(super), 800);
}

TEST_F(Behaviour167, M171IsLuckyOnceInTenAndAlwaysPays)
{
    start("m171");
    // Makes room for a hit of 10000, which would otherwise be cut short by b's hp.
    b->hpMax = 100000;
    int lucky = 0;
    for (int i = 0; i < 60; ++i) {
        stand(100);
        // The price is checked as a fixed remainder, so each try has to start from full.
        a->hp = a->hpMax;
        const double damage = damageOf([&] { press({Action::down, Action::superSkill}); });
        ASSERT_TRUE(damage == 750 || damage == 10000) << damage;
        ASSERT_NEAR(a->hp, 930, 1);
        lucky += damage == 10000;
    }
    // One in ten makes about 6 of 60. Missing all of them would happen in about 0.2% of such
    // series, and 14 leaves room above.
    EXPECT_GE(lucky, 1);
    EXPECT_LE(lucky, 14);
}

TEST_F(Behaviour167, M179NeedsTwoBladesForHisSevenFreeSteps)
{
    start("m179");
    stand(40);
    press({Action::down, Action::superSkill});
    EXPECT_EQ(a->qi, 300) << "given back";
    stand(40);
    // These keys bring the second blade, without which the super above was refused.
    press({Action::down, Action::dash});
    for (const char* step : {"超必杀", "一式", "二式", "三式", "一式", "二式", "三式", "终式-突刺"}) {
        stand(40);
        // Only the first super may need the gauge; the seven steps after it run on nothing. The
        // std::string makes this a comparison of text, as two const char* would compare addresses.
        if (step != std::string("超必杀")) a->qi = 0;
        b->hp = b->hpMax;
        press({Action::down, Action::superSkill});
        EXPECT_EQ(shown(), step);
        stand(40);
        EXPECT_LT(b->hp, b->hpMax) << step;
    }
    press({Action::attack});
    EXPECT_EQ(shown(), "砍1") << "with one blade again";
}

TEST_F(Behaviour167, M179sQuickRecoveryLeavesHisBladesAsTheyAre)
{
    for (const char* fencer : {"m179", "m180"}) {
        start(fencer);
        stand(40);
        // b's skill is what knocks a down into the state from which dash recovers.
        fight.game.hold(GameData::I().config.key_p2.skill, 0.1);
        ASSERT_TRUE(until([&] { return a->actionState == FighterActionState::HURT_DOWN_TAN; }));
        press({Action::dash});
        EXPECT_EQ(shown(), "起身");
        stand(40);
        press({Action::attack});
        // Dash also takes part in drawing the second blade, so a recovery must not bring it: the
        // attack stays the one-blade one.
        EXPECT_EQ(shown(), "砍1") << fencer;
    }
}

TEST_F(Behaviour167, M181GivesTheVolumeBackHoweverHerHushEnds)
{
    // The last ending starts a fight with another fighter, so it has to stay last; a case after it
    // would no longer have M181.
    const std::pair<const char*, std::function<void()>> ends[]{
        {"by itself", [&] { reaches("站立"); }},
        {"by a blow", [&] { a->beHit(makeRef<HitVO>(HitRecord{.power = 40}), {}); }},
        {"with the fight", [&] { start("m009"); }},
    };
    // Not 1, so that resetting to full volume instead of giving back the earlier one would be
    // noticed.
    setMasterVolume(.6);
    start("m181");
    for (const auto& [how, end] : ends) {
        stand(60);
        b->hp = b->hpMax;
        press({Action::down, Action::superSkill});
        ASSERT_TRUE(until([] { return masterVolume() == 0; })) << how;
        end();
        fight.frames(2);
        EXPECT_EQ(masterVolume(), .6) << how;
    }
}

TEST_F(Behaviour167, M187AndM215LooseThirteenShotsInARow)
{
    for (const char* fighter : {"m187", "m215"}) {
        start(fighter);
        stand(500);
        press({Action::superSkill});
        ASSERT_TRUE(until([&] { return helpers() == 13; })) << fighter;
        std::vector<Rect> shots;
        for (const auto& sprite : a->team->children)
            if (sprite != a) shots.push_back(*sprite->getArea());
        // The order of the children says nothing about their place, so the shots are sorted by x
        // before neighbours are compared.
        std::ranges::sort(shots, {}, &Rect::x);
        // Thirteen shots on one spot would satisfy the count above; more than 20 pixels between
        // neighbours makes them a row.
        for (size_t i = 1; i < shots.size(); ++i) EXPECT_GT(shots[i].x - shots[i - 1].x, 20) << fighter << ", shot " << i;
    }
}

TEST_F(Behaviour167, M187PaysForTheSeventhBlowInARow)
{
    start("m187");
    stand(200);
    // A hurt this long lasts through all seven blows, so they count as one series.
    const auto pin = makeRef<HitVO>(HitRecord{.power = 700, .hurtTime = 60000});
    b->beHit(pin, {});
    fight.frames(30);
    for (int blow = 1; blow <= 7; ++blow) {
        // Asked before each blow, so the penalty must not come after six or fewer; after the loop
        // it must be there.
        ASSERT_NE(shown(), "无限连惩罚") << blow;
        a->x = 400;                                     // out of reach: a hit would end that hurt
        a->getCtrler()->getMcCtrl()->gotoAndPlay("砍技2");
        fight.frames(20);
    }
    ASSERT_EQ(shown(), "无限连惩罚");
    ASSERT_TRUE(until([&] { return a->actionState == FighterActionState::HURT_FLYING; }));
    EXPECT_EQ(b->hp, 350);
}
