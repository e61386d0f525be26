// Moves that depend on where the opponent is and what he does.
#include "ctrl/GameLogic.h"
#include "movies/Sparring.h"

using Reactions = Sparring;

TEST_F(Reactions, M037FollowsHisThrowWithAFlurryThatHitsOnEveryFrame)
{
    start("m037");
    stand(26);
    a.held = {right};
    fight.frames(10);
    press(a, {right, attack});
    ASSERT_TRUE(reachesFrame(503));
    // Refilled here so that the sum below counts the flurry and not the throw: 3 * 8 * 15 + 100 =
    // 460.
    b->hp = b->hpMax;
    press(a, {down, superSkill});
    EXPECT_EQ(shown(), "神秘必杀");
    rest();
    EXPECT_EQ(b->hpMax - b->hp, 3 * 8 * 15 + 100);
}

TEST_F(Reactions, M052FindsOnlyAnOpponentAhead)
{
    start("m052");
    stand(500);
    press(a, {up, skill});
    EXPECT_TRUE(until([&] { return b->hp < b->hpMax; }, 2));

    stand(500);
    press(a, {up, skill});
    // He passes to the other side once the key has been pressed, so the search ahead meets nobody.
    b->x = a->x - 100;
    EXPECT_TRUE(until([&] { return a.shown() == "招3MISS"; }, 2));
}

TEST_F(Reactions, ASecondBlowAlsoMeetsTheShortWhomTheFirstHasLifted)
{
    const std::pair<const char*, Keys> moves[]{{"m079", {up, attack}}, {"m011", {up, skill}}};
    for (const auto& [fighter, keys] : moves) {
        // Both opponents must lose the same; were the second blow to pass over one of them, his
        // sum would be smaller.
        const auto damageTo = [&](const char* opponent) {
            start(fighter, opponent);
            stand(35);
            return damageOf([&] { press(a, keys); });
        };
        EXPECT_EQ(damageTo("m025"), damageTo("m001")) << fighter;
    }
}

TEST_F(Reactions, TheNextBlowAlsoMeetsWhomTheOneBeforeHasPushedOn)
{
    const struct {
        const char* fighter;
        Keys keys;
        const char *first, *next;
    } moves[]{{"m009", {down, superSkill}, "cbs1", "cbs"}, {"m010", {superSkill}, "bs1", "bs2"}, {"m088", {down, skill}, "zh2", "zh21"}};
    for (const auto& [fighter, keys, first, next] : moves) {
        start(fighter);
        // Thirty distances, from 40 to 388. Where the first blow misses, nothing is asked; where
        // it lands, the next must land too.
        for (double distance = 40; distance < 400; distance += 12) {
            const auto blows = play(keys, distance).blows;
            EXPECT_TRUE(!blows.contains(first) || blows.contains(next)) << fighter << " from " << distance;
        }
    }
}

TEST_F(Reactions, M098LiesInWaitUntilHeDashesOffOrTheOpponentComesOrTheRoundIsOver)
{
    start("m098");
    const std::pair<const char*, std::function<void()>> ends[]{{"瞬步", [&] { press(a, {dash}); }},
        {"必杀1", [&] { b->x = a->x + 30; }}, {"胜利", [&] { fight.match.gameRunData.gameTime = 1; }}};
    for (const auto& [label, happen] : ends) {
        // stand() also gives the round its full time back, so that the waiting in one case does
        // not shorten the next.
        stand(700);
        press(a, {superSkill});
        fight.frames(10 * GameConfig::FPS_GAME);
        ASSERT_EQ(shown(), "必杀0");
        happen();
        EXPECT_TRUE(until([&] { return shown() == label; }, 10)) << label;
    }
}

TEST_F(Reactions, M106AnswersABlowWhileHeStandsOrGuardsAndHitsOnEveryFrameOfHisSkill)
{
    start("m106");
    stand(40);
    EXPECT_EQ(damageOf([&] { press(a, {skill}); }), 6 * 25);
    const double hp = a->hp;
    // The answer does the 160: the attacker loses it, while a->hp stays as it was.
    EXPECT_EQ(damageOf([&] { isAttacked(); }), 160);
    EXPECT_EQ(a->hp, hp);

    stand(40);
    a.held = {down};
    press(b, {attack});
    EXPECT_TRUE(reaches("砍技12", 1));
    EXPECT_EQ(a->hp, hp);
}

TEST_F(Reactions, M153CutsThroughWhoGuardsHisSlide)
{
    start("m153");
    stand(100);
    b.held = {down};
    press(a, {down, attack});
    // The same keys lead on only once the clip has armed 砍技12 for them, so the second press waits
    // for that.
    ASSERT_TRUE(until([&] { return armed().skill1 == "砍技12"; }));
    press(a, {down, attack});
    ASSERT_TRUE(until([&] { return shown() == "砍技13"; }));
    // defenseHit may still be null, hence the test before its id is read. It shows that he was
    // guarding when kj13 met him.
    ASSERT_TRUE(until([&] { return b->defenseHit && b->defenseHit->id == "kj13"; }));
    EXPECT_EQ(b->actionState, FighterActionState::HURT_ING) << "his guard is broken";
}

TEST_F(Reactions, M168FinishesHerSuperOnASlimOpponentWhomSheHasRunPast)
{
    GameConfig::setGameFps(30);                         // one step is then longer than both bodies are deep
    start("m168", "m001");
    stand(55);
    // The exact sum includes the finish; if that missed, less would be lost.
    EXPECT_EQ(damageOf([&] { press(a, {superSkill}); }), 260);
}

TEST_F(Reactions, M213EndsTheComboThatHeStepsOutOf)
{
    start("m009", "m213");
    stand(60);
    const auto combo = [this] { return GameLogic::getHitsObjByTargetId(b->id); };
    int frame = 0;
    ASSERT_TRUE(until([&] {
        // The key is down for two frames in eleven, so that each time counts as a new press.
        a.held = ++frame % 11 < 2 ? Keys{attack} : Keys{};
        return b.shown() == "闪避" && combo();
    }));
    a.held.clear();
    rest();
    EXPECT_FALSE(combo());
}

TEST_F(Reactions, M213StepsBackFromWhoeverAttacksBesideHim)
{
    start("m213");
    stand(40);
    // The dodge must show within a tenth of a second of the attack key; rest() then lets both
    // stand for the next try.
    const auto dodges = [&](double distance) {
        stand(distance);
        fight.frames(2);
        press(b, {attack});
        const bool dodged = reaches("闪避", .1);
        rest();
        return dodged;
    };
    EXPECT_FALSE(dodges(120));
    EXPECT_TRUE(dodges(48));
    EXPECT_LT(a->x, 360);

    press(a, {jump});
    rest();
    EXPECT_FALSE(dodges(48)) << "not after a landing";
    press(a, {attack});
    rest();
    EXPECT_TRUE(dodges(48)) << "but again when he has moved";

    stand(48);
    press(a, {superSkill});
    ASSERT_TRUE(until([&] { return a->getMC()->clip()->currentFrame() == 470; }, 1));
    // The state is set by hand: it looks like an attack beside him without a blow being struck.
    b->actionState = FighterActionState::ATTACK_ING;
    EXPECT_FALSE(reaches("闪避", .5)) << "nobody would end his freeze";
}
