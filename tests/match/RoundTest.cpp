/*
 * Plays whole rounds through the game loop and checks how they open, how they are decided, what
 * state they leave the fighters in and which screen follows. A test starts a fight in some mode,
 * advances it until the fighters may act, then writes to their fields or presses keys and waits
 * for a condition under a time limit. Fighter, opponent and picture quality have to be chosen
 * before the start. The fixture reads and writes the run data of the match itself, so a changed
 * clock or hit point value takes effect in the running round. The rules of arcade and training
 * come last.
 */
#include "ctrl/GameLogic.h"
#include "data/MessionStageVO.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "harness/Fight.h"
#include "platform/input/Events.h"
#include "state/GameOverState.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"
#include "ui/GameUI.h"
#include <gtest/gtest.h>

namespace {
// GoogleTest builds this anew for each test, so a fight and its run data do not carry over from
// one test to the next.
struct Rounds : testing::Test {
    Fight fight;
    // Refers into fight, which therefore has to be declared, and so built, before it.
    GameRunDataVO& data = fight.match.gameRunData;

    /// Ends the round: '1' and '2' win by a knock-out, '=' is a time-over with equal hit points, 't' one with more for side 1.
    void endRound(char how)
    {
        // A failed ASSERT leaves only this helper, not the test that called it; the test goes on
        // with its next check.
        ASSERT_TRUE(fight.toRound());
        if (how == '1' || how == '2') return fight.knockOut(how == '1' ? fight.p2() : fight.p1());
        // Half a hit point is enough to decide a time-over: with 't' side 1 has 412.5 against 412,
        // with '=' both have 412.5.
        fight.p1()->hp = 412.5;
        fight.p2()->hp = how == '=' ? 412.5 : 412;
        // One second is left on the clock, so the wait below ends by time-over within its two
        // seconds.
        data.gameTime = 1;
        // Neither side may lose hit points any more, so a late blow cannot upset the result just
        // set up.
        fight.p1()->isAllowLoseHP = fight.p2()->isAllowLoseHP = false;
        ASSERT_TRUE(fight.game.until([this] { return data.isTimerOver; }, 2));
    }
    // Waits up to 30 seconds for the match to hold another state than now. The states are compared
    // by address, so it does not matter which one follows.
    bool leaves()
    {
        // Has to be read before the wait, as the stage to be left is the one current at the call.
        const GameState* const stage = fight.match.gameState;
        return fight.game.until([&] { return fight.match.gameState != stage; }, 30);
    }
};
}

TEST_F(Rounds, LeadWhereTheModeSays)
{
    const auto select = [this] { return fight.game.screen<SelectFighterStage>(); };
    // A character of ends is one round, read by endRound. In "==1t" the two draws bring the round
    // number to 3 but add no win, so side 1 ends with 2 to 0 after four rounds. In "21t21" side 1
    // takes the second, third and fifth round and wins 3 to 2. In "11=" the draw adds no win to
    // either side, yet the fight is over.
    const struct {
        const char* what;
        int mode;
        const char* ends;                   // of the rounds
        int wins1, wins2;
        std::function<bool()> leadsTo;
    } cases[] = {
        {"two wins", GameMode::SINGLE_VS_CPU, "11", 2, 0, select},
        {"two of three", GameMode::SINGLE_VS_PEOPLE, "212", 1, 2, select},
        {"draws don't count", GameMode::SINGLE_VS_CPU, "==1t", 2, 0, select},
        {"a whole team beaten", GameMode::TEAM_VS_PEOPLE, "21t21", 3, 2, select},
        {"a draw leaves one side alone", GameMode::TEAM_VS_PEOPLE, "11=", 2, 0, select},
        {"won in arcade", GameMode::SINGLE_ACRADE, "11", 2, 0, [this] { return fight.game.screen<LoadingState>(); }},
        {"lost in arcade", GameMode::SINGLE_ACRADE, "22", 0, 2, [this] { return fight.game.screen<GameOverState>(); }},
    };
    for (const auto& [what, mode, ends, wins1, wins2, leadsTo] : cases) {
        SCOPED_TRACE(what);
        fight.start(mode);
        for (const char* end = ends; *end; ++end) {
            endRound(*end);
            // Rounds count from 1 and draws are numbered too: the third character has the offset 2
            // and is round 3.
            EXPECT_EQ(data.round, end - ends + 1);
            // Once a round is decided the fighters no longer obey, even while its closing scenes
            // still run.
            EXPECT_FALSE(fight.match.actionEnable);
        }
        ASSERT_TRUE(leaves());
        EXPECT_EQ(data.p1Wins, wins1);
        EXPECT_EQ(data.p2Wins, wins2);
        EXPECT_TRUE(leadsTo());
        // A loser is kept for a continue only if the player was beaten in arcade; among the cases
        // that is "22" alone.
        EXPECT_EQ(data.continueLoser != nullptr, mode == GameMode::SINGLE_ACRADE && wins2 == 2);
        // Back to the menu after each case, so the next start does not build on the screen this
        // one led to.
        MainGame::I().goMenu();
        fight.game.run(1);
        EXPECT_FALSE(data.continueLoser) << "let go with the screen";
    }
}

TEST_F(Rounds, StartWithFreshFighters)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    // Copied as values, since the coordinates of the fighters change below.
    const Point start1{fight.p1()->x, fight.p1()->y}, start2{fight.p2()->x, fight.p2()->y};
    // Side 1 survives the round, but out of place and with 500 hit points gone. The next round has
    // to undo both, just as it has to revive side 2.
    fight.p1()->x += 200;
    fight.p1()->loseHp(500);
    fight.knockOut(fight.p2());
    EXPECT_FALSE(fight.p1()->isAllowLoseHP) << "nobody is hurt after the end";
    fight.frames(1);
    ASSERT_TRUE(fight.toRound());
    EXPECT_EQ((Point{fight.p1()->x, fight.p1()->y}), start1);
    EXPECT_EQ((Point{fight.p2()->x, fight.p2()->y}), start2);
    EXPECT_EQ(fight.p1()->hp, 1000);
    EXPECT_EQ(fight.p2()->hp, 1000);
    EXPECT_TRUE(fight.p1()->isAllowLoseHP);
    EXPECT_TRUE(fight.p2()->isAlive);
    EXPECT_EQ(data.gameTime, data.gameTimeMax);
}

TEST_F(Rounds, LeaveNobodyInTheMidstOfAKnockDown)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    FighterMain &winner = *fight.p1(), &loser = *fight.p2();
    // Taken before he is lifted, as the height at which he has to stand in the second round.
    const double ground = loser.y;
    // Lifted well off the ground, so that he is still in the air when the round is decided.
    loser.y -= 300;
    fight.frames(2);
    endRound('1');
    const auto falls = [](FighterMain& fighter) { return fighter.getMC()->currentFrameName().starts_with("击飞"); };
    bool posed = false, fellOutOfPose = false;
    // The loser is struck upwards again at every step, the winner only until his pose begins. From
    // then on the winner must not be seen in a frame of the knock-down, and the second round has
    // to come within 40 seconds in spite of the blows.
    ASSERT_TRUE(fight.game.until([&] {                  // blows go on to meet both
        if (data.round == 2) return true;
        loser.getCtrler()->getMcCtrl()->hurtFly(0, -10);
        // Stays set once the pose was seen, so a winner who later drops out of it is still noticed
        // by the check below.
        posed |= winner.actionState == FighterActionState::WIN;
        if (!posed) winner.getCtrler()->getMcCtrl()->hurtFly(0, 0);
        fellOutOfPose |= posed && falls(winner);
        return false;
    }, 40));
    EXPECT_TRUE(posed);
    EXPECT_FALSE(fellOutOfPose);
    EXPECT_EQ(GameConfig::SPEED_PLUS, GameConfig::SPEED_PLUS_DEFAULT()) << "the slow motion of a fall";
    loser.x = winner.x + 50;
    winner.getCtrler()->getMcCtrl()->gotoAndPlay("砍1");         // as what a fighter has sent out may outlive its round
    // Passes only if none of the three signs of a hit shows for five whole seconds, although an
    // attack is played 50 pixels away from him.
    EXPECT_FALSE(fight.game.until([&] { return falls(loser) || loser.hurtHit || loser.y != ground; }, 5));
}

TEST_F(Rounds, EndWhateverASuperOfTheLastSecondStillDoes)
{
    const struct {
        // With 700 hit points side 1 is behind when time runs out. With 1000 both are level, and
        // the super starts 0.7 seconds in, so that the time-over comes before it has cost the
        // opponent anything.
        const char* fighter;
        double life, startsAt;
    } cases[] = {{"m022", 700, 0}, {"m024", 700, 0}, {"m154", 700, 0}, {"m022", 1000, 0.7}};
    fight.opponent = "m009";
    for (const auto& [fighter, life, startsAt] : cases) {
        SCOPED_TRACE(std::string(fighter) + (life < 1000 ? " loses" : " draws"));
        fight.fighter = fighter;
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        const FighterMain& winner = *fight.p2();
        // The combo counter on the screen; it must not stay behind when the round is over.
        const Node& counter = *fight.match.gameState->gameUI()->getUIDisplay()->child("hits1");
        fight.p1()->x = winner.x - 60;
        fight.p1()->hp = life;
        fight.p1()->qi = 300;
        data.gameTime = 1;
        fight.game.setKey('S', true);
        fight.game.run(startsAt);
        fight.game.press('I');
        fight.game.setKey('S', false);
        ASSERT_TRUE(fight.game.until([this] { return data.isTimerOver; }));
        // Read at the moment of the time-over. Whatever the super still does after that must not
        // take more from the winner.
        const double left = winner.hp;
        // A draw has no winner's pose to wait for, so the last case goes straight on to the second
        // round.
        if (life < 1000) {
            ASSERT_TRUE(fight.game.until([&] { return winner.actionState == FighterActionState::WIN; }));
            // The pose has to last nearly three seconds, with the winner visible and unhurt, while
            // the super may still be running.
            fight.game.run(2.9);
            EXPECT_EQ(winner.actionState, FighterActionState::WIN);
            EXPECT_TRUE(winner.getDisplay()->visible);
            EXPECT_EQ(winner.hp, left);
            EXPECT_FALSE(counter.visible);
        }
        ASSERT_TRUE(fight.game.until([this] { return data.round == 2 && fight.match.actionEnable; }));
        EXPECT_FALSE(counter.visible);
    }
}

TEST_F(Rounds, LetTheDeadFallAtOnceUnlessASuperStrikesOn)
{
    // Counts the frames for which a fighter killed by one blow stays in his hurt state while the
    // winner is kept in the given state. Each call starts a fight of its own, so the two calls
    // below may run in either order.
    const auto stands = [this](int winnerDoes) {
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        fight.toRound();
        // The power of 2000 is beyond the usual 1000 hit points, so the blow kills; the long hurt
        // time leaves room for a difference between the two counts.
        const auto last = makeRef<HitVO>(HitRecord{.power = 2000, .hurtTime = 3000});
        last->owner = fight.p1();
        fight.p2()->beHit(last, {});
        int frames = 0;
        // The limit of 1000 frames ends the loop even if he does not fall.
        for (; fight.p2()->actionState == FighterActionState::HURT_ING && frames < 1000; ++frames) {
            // Set again before each frame, as the winner's own logic may change his state during
            // it.
            fight.p1()->actionState = winnerDoes;
            fight.frames(1);
        }
        return frames;
    };
    // The margin is one second of logic frames, so a difference of a few frames is not enough.
    EXPECT_GT(stands(FighterActionState::BISHA_ING), stands(FighterActionState::NORNAL) + GameConfig::FPS_GAME);
}

TEST_F(Rounds, LetNoDoubleCallTheWinnerOutOfHisPose)
{
    fight.fighter = "m090";                             // his doubles, once they hit, call him to the next part of his super
    fight.opponent = "m009";
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    FighterMain& winner = *fight.p1();
    winner.x = fight.p2()->x - 120;
    winner.qi = 300;
    // Less than side 1 has, so that side 1 wins by the clock and not by a knock-out.
    fight.p2()->hp = 900;
    data.gameTime = 1;
    // The super starts a tenth of a second before the end, and his doubles are still under way
    // when he takes his pose.
    fight.game.run(0.9);
    fight.game.press('I');
    ASSERT_TRUE(fight.game.until([&] { return winner.actionState == FighterActionState::WIN; }));
    fight.game.run(1);
    // The label of the clip shows what is drawn, which a late call could change even if the action
    // state stayed the same.
    EXPECT_EQ(winner.getMC()->clip()->currentLabel(), "胜利");
}

TEST_F(Rounds, AreOpenedByIntrosThatCanBeSkipped)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    std::string intros;
    // Notes the intros in the order in which they are first seen. That of side 2 is noted only
    // after that of side 1, so "12" cannot come about if side 2 goes first and is done before side
    // 1 begins.
    const auto watch = [&] {
        if (fight.p1()->actionState == FighterActionState::KAI_CHANG && intros.empty()) intros += "1";
        if (fight.p2()->actionState == FighterActionState::KAI_CHANG && intros == "1") intros += "2";
        return fight.match.actionEnable;
    };
    ASSERT_TRUE(fight.game.until(watch, 30));
    EXPECT_EQ(intros, "12");

    fight.start(GameMode::SINGLE_VS_PEOPLE);
    fight.game.run(0.2);
    fight.game.press(KEY_ESCAPE);
    // The limit of 0.7 seconds is what tells skipped intros from ones that simply ran to their
    // end.
    EXPECT_TRUE(fight.game.until([this] { return fight.match.actionEnable; }, 0.7));
    EXPECT_EQ(fight.p1()->actionState, FighterActionState::NORNAL);
}

TEST_F(Rounds, OfferTheSameHoweverTheyAreOpened)
{
    fight.fighter = "m153";
    const struct {
        const char* what;
        int mode;
        std::function<void()> open;
    } openings[] = {
        {"by intros", GameMode::SINGLE_VS_PEOPLE, [] {}},
        {"by none", GameMode::TRAINING, [] {}},
        {"by skipped intros", GameMode::SINGLE_VS_PEOPLE, [this] { fight.game.run(0.2), fight.game.press(KEY_ESCAPE); }},
        {"after a draw", GameMode::SINGLE_VS_PEOPLE, [this] { endRound('='), fight.frames(1); }},
    };
    for (const auto& [what, mode, open] : openings) {
        SCOPED_TRACE(what);
        fight.start(mode);
        open();
        ASSERT_TRUE(fight.toRound());
        fight.p1()->qi = 300;
        fight.game.setKey('W', true);
        fight.game.hold('I', 0.1);
        fight.game.setKey('W', false);
        EXPECT_EQ(fight.p1()->getMC()->currentFrameName(), "上必杀");
        // Of 300 the super takes 200. An opening that failed to put him in his stance would show
        // in another rest or another move.
        EXPECT_EQ(fight.p1()->qi, 100) << "his stance asks for more than is usual";
    }
}

TEST_F(Rounds, GoOnAfterAPauseInTheirOpening)
{
    for (const int key : {KEY_ENTER, KEY_ESCAPE}) {
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        fight.game.run(1);
        // Paused one second into the fight, before the fighters may act. Either key has to end the
        // pause and let the opening go on.
        fight.match.pause(true);
        fight.game.run(1);
        fight.game.press(key);
        EXPECT_TRUE(fight.toRound());
    }
}

TEST_F(Rounds, CountTheClockOnlyWhileTheyAreFought)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    EXPECT_EQ(data.gameTime, 60);
    ASSERT_TRUE(fight.toRound());
    // The opening has cost no time, as the count starts only with the fight.
    EXPECT_EQ(data.gameTime, 60);
    fight.frames(31);
    EXPECT_EQ(data.gameTime, 59);
    fight.frames(30);
    EXPECT_EQ(data.gameTime, 59);
    fight.game.press(KEY_ESCAPE);
    // The clock is close to its next step here. If it ran during the pause, 100 frames would take
    // it below 59.
    fight.frames(100);
    EXPECT_EQ(data.gameTime, 59) << "paused";
    fight.match.resume(true);
    // A single frame completes the second begun before the pause, so the part already counted was
    // kept.
    fight.frames(1);
    EXPECT_EQ(data.gameTime, 58);
}

TEST_F(Rounds, EndWithThePoseOfAWinnerWhoWasHighInTheAir)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    endRound('t');
    const double ground = fight.p1()->y;
    // Far above the ground when time is already over. He has to be down again before he poses,
    // which the check of his height shows.
    fight.p1()->y -= 1500;
    ASSERT_TRUE(fight.game.until([this] { return fight.p1()->actionState == FighterActionState::WIN; }, 10));
    EXPECT_EQ(fight.p1()->y, ground);
    fight.game.run(2);
    EXPECT_EQ(fight.p1()->getMC()->currentFrameName(), "胜利");
}

TEST_F(Rounds, OpenAtTheirOwnFrameRateAndGiveWayToTheNextStageInTheSameTime)
{
    // The opening may take twice as long at medium as at high quality, while the change to the
    // next stage has the same 1.3 seconds in both.
    for (const auto& [quality, opening] : {std::pair{"medium", 1.2}, {"high", 0.6}}) {
        GameData::I().config.quality = quality;
        // Has to come before the start, so that the fight opens under the new quality.
        GameData::I().config.applyConfig();
        fight.start(GameMode::SINGLE_ACRADE);
        EXPECT_TRUE(fight.game.isCovered());
        EXPECT_TRUE(fight.game.until([this] { return !fight.game.isCovered(); }, opening)) << quality;
        ASSERT_TRUE(fight.toRound());
        MainGame::I().loadGame();
        EXPECT_TRUE(fight.game.isCovered());
        EXPECT_TRUE(fight.game.until([this] { return !fight.game.isCovered(); }, 1.3)) << quality;
    }
}

// ---- arcade

TEST_F(Rounds, ScoreInArcade)
{
    fight.start(GameMode::SINGLE_ACRADE);
    ASSERT_TRUE(fight.toRound());
    const struct {
        HitRecord blow;
        int hits, classic, normal;          // the count of the combo; the score in both key modes
    } cases[] = {
        {{.id = "k1", .power = 40}, 3, 152, 190},
        {{.id = "sbs", .power = 100, .hurtType = 1}, 1, 360, 450},
        {{.id = "sh1", .power = 10.9, .isBreakDef = true}, 4, 888, 1110},
    };
    int& score = GameData::I().score;
    for (const auto& [blow, hits, classic, normal] : cases)
        for (const int mode : {0, 1}) {
            const auto hitvo = makeRef<HitVO>(blow);
            hitvo->id = blow.id;
            GameData::I().config.keyInputMode = mode;
            score = 0;
            GameLogic::addScoreByHitTarget(hitvo, hits);
            // Any mode but 0 takes the classic column, which is four fifths of the normal one: 190
            // gives 152, 450 gives 360 and 1110 gives 888.
            EXPECT_EQ(score, mode ? classic : normal) << blow.id;
        }

    score = 0;
    fight.hit(fight.p2(), fight.p1());
    EXPECT_EQ(score, 0) << "only the player scores";
    fight.hit(fight.p1(), fight.p2());
    EXPECT_GT(score, 0);
    // Full hit points make the round a perfect one, and with 1 hit point left the opponent falls
    // to the next blow.
    fight.p1()->hp = fight.p1()->hpMax;
    fight.p2()->hp = 1;
    score = 0;
    fight.hit(fight.p1(), fight.p2(), "cbs");
    const int blow = 104;
    EXPECT_EQ(score, 17600 + blow) << "a perfect round, finished by a super move";
    // A continue costs 10000 points, but the score does not go below zero: 17704 becomes 7704, and
    // then 0 instead of -2296.
    GameLogic::loseScoreByContinue();
    EXPECT_EQ(score, 7600 + blow);
    GameLogic::loseScoreByContinue();
    EXPECT_EQ(score, 0);
}

TEST_F(Rounds, TakeHitPointsFromSettingsAndStage)
{
    fight.start(GameMode::SINGLE_ACRADE);
    MessionModel::I().getCurrentMessionStage()->hpRate = 1.5;
    GameData::I().config.fighterHP = 2;
    // An own maximum of 0 stands for the usual 1000. In arcade 1000 * 2 * 1.5 gives 3000 and 800 *
    // 2 * 1.5 gives 2400; against the computer the rate of the stage is left out, so 1000 * 2
    // gives 2000.
    const struct {
        int mode, own;
        double hp;
    } cases[] = {{GameMode::SINGLE_ACRADE, 0, 3000}, {GameMode::SINGLE_ACRADE, 800, 2400}, {GameMode::SINGLE_VS_CPU, 0, 2000}};
    for (const auto& [mode, own, hp] : cases) {
        GameMode::currentMode = mode;
        fight.p1()->customHpMax = own;
        GameLogic::resetFighterHP(fight.p1());
        EXPECT_EQ(fight.p1()->hp, hp);
        EXPECT_EQ(fight.p1()->hpMax, hp);
    }
}

// ---- training

TEST_F(Rounds, NeverEndInTraining)
{
    fight.start(GameMode::TRAINING);
    fight.frames(1);
    EXPECT_TRUE(fight.match.actionEnable);
    EXPECT_EQ(fight.p1()->qi, 300);
    // The value -1 marks a round without a clock.
    EXPECT_EQ(data.gameTimeMax, -1);
    const double x = fight.p2()->x;
    fight.game.hold(KEY_LEFT, 0.5);
    EXPECT_EQ(fight.p2()->x, x) << "the opponent obeys nobody's keys";
    fight.knockOut(fight.p2());
    EXPECT_EQ(fight.p2()->hp, 0);
    // Lowered by hand to time the refill: it is still 200 after 1.9 seconds and full again by 2.9.
    fight.p1()->qi = 200;
    fight.game.run(1.9);
    EXPECT_EQ(fight.p1()->qi, 200);
    fight.game.run(1);
    EXPECT_EQ(fight.p1()->qi, 300);
    fight.game.run(2);
    EXPECT_EQ(fight.p2()->hp, 1000);
    // The fallen opponent got his hit points back within the same round instead of a new one being
    // opened.
    EXPECT_EQ(data.round, 1);
}
