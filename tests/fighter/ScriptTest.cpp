/*
 * Plays scripted moves on a small movie built in memory and checks what the scripts do to the
 * fighter, his opponent and the movie. A test hands a function to act(), which stores it in the
 * static Actor::play before it presses attack; the scripts of both forms then call it with the
 * move's frame number. SetUp must have built and started the movie by then. Calls that fail are
 * told apart by a log: what stands behind them must not appear in it. The last test builds bare
 * movies of its own instead.
 */
#include "ctrl/GameRender.h"
#include "fighter/Duel.h"
#include "fighter/Puppet.h"
#include "platform/display/Stage.h"

using Action = GameInputAction;
using State = FighterActionState;

namespace {
/// Plays what each test writes for its own frames.
struct Actor : Puppet {
    // Static, since the movie makes the script objects and the test can't reach them beforehand;
    // both forms share it.
    inline static std::function<void(Actor&, int)> play;
    void frame(int n) override
    {
        // The first move fills frames 53 to 72 and so gets 1 to 20; the second begins on frame 73,
        // which gives 73 - 53 + 1 = 21.
        if (n < FREE) return Puppet::frame(n);
        play(*this, n - FREE + 1);                          // the move's frames count from 1
    }
    using MovieScript::listen;
    using MovieScript::unlisten;
};
struct Second : Actor {
    void define() override { stats({.speed = 12, .hp = 700}); }
};
MovieClass<FighterRoot> actorRoot("Actor");
MovieClass<Actor> actor("Actor::Form1");
MovieClass<Second> second("Actor::Form2");

/// "砍1" is the move of a test, "砍2" another one; a bullet stands on frames 6 and 7 of the first.
struct Scripts : Duel {
    void SetUp() override
    {
        Duel::SetUp();
        // An empty std::function throws when called, and one left by an earlier test may refer to
        // that test's log.
        Actor::play = [](Actor&, int) {};
        MovieBuilder movie;
        movie.clip("shot", 4).area("main", {-5, -5, 10, 10});
        // Both forms get the same sequences and areas, so that a move finds its labels after a
        // transform too. The area "hand" has no size and serves as a point, 60 ahead and 40 up.
        for (const std::string form : {"1", "2"})
            Puppet::buildForm(movie, "form" + form, "Actor::Form" + form, {{"砍1", 20}, {"砍2", 20}})
                .area("reach", {0, -50, 60, 20})
                .area("hand", {60, -40, 0, 0})
                .clip("shot", "k1atm", Puppet::FREE + 5, Puppet::FREE + 6).at(30, -40);
        Puppet::buildRoot(movie, "Actor", {"form1", "form2"});
        loaded = readMovie(movie);
        start(loaded);
    }
    /// Plays the move up to its frame `last`.
    void act(std::function<void(Actor&, int)> play, int last = 20)
    {
        // Must come before the press, which already runs the script of frame 1.
        Actor::play = std::move(play);
        press({Action::attack});                            // shows frame 1, and steps on to frame 2
        // The press has led to frame 2, so 20 takes 18 more ticks and 2 takes none.
        ticks(last - 2);
    }
    using Log = std::vector<std::string>;
    Log log;
};
}

TEST_F(Scripts, ACallThatCannotBeMadeEndsOnlyItsOwnScript)
{
    act([this](Actor& it, int n) {
        log.push_back(std::to_string(n));
        // "never" is logged only if the call before the comma returns. The log shows both: the
        // script was left at the call, and the next frame still ran its own.
        if (n == 2) it.mc().loop("nowhere"), log.push_back("never");
        if (n == 3) it.mc().getAttacker("nobody")->removeSelf(), log.push_back("never");
        if (n == 4) a->targetTeams.clear(), b->isAlive = false;
    }, 4);
    EXPECT_EQ(log, (Log{"1", "2", "3", "4"}));
    EXPECT_EQ(shown(a), "nowhere") << "what the jump had noted stays";
}

TEST_F(Scripts, AScriptThatJumpsRunsToItsEndFirst)
{
    act([this](Actor& it, int n) {
        log.push_back(std::to_string(n));
        if (n == 2) {
            // The jump shows the new label at once, but the script of frame 21 waits until this
            // one has ended: "there" comes before "21". What is set after the jump still counts.
            it.mc().loop("砍2");
            log.push_back(it.clip().frameLabel() == "砍2" ? "there" : "not there");
            it.mc().setAttack("砍2");
        }
    }, 3);
    EXPECT_EQ(log, (Log{"1", "2", "there", "21", "22"}));
    EXPECT_EQ(a->getCtrler()->getMcCtrl()->getAction().attack, "砍2");
}

TEST_F(Scripts, ABulletIsAwaitedUntilTheActionEnds)
{
    act([](Actor& it, int n) {
        // The bullet stands on frame 6, so these calls come too early and are kept. Two calls for
        // the same one give a single bullet, and a name that the clip lacks gives none.
        if (n == 2) it.mc().fire("k1atm"), it.mc().fire("k1atm"), it.mc().fire("never");
    });
    EXPECT_EQ(count("FIRE_BULLET"), 1);
    a->idle();
    act([](Actor& it, int n) {
        if (n == 2) it.mc().fire("k1atm");
        // Ends the action on frame 3, before the bullet's frame. The third act() then passes frame
        // 6 without having asked for it.
        if (n == 3) it.mc().idle();
    }, 4);
    act([](Actor&, int) {});
    EXPECT_EQ(count("FIRE_BULLET"), 1) << "the next action does not fire it";
}

TEST_F(Scripts, ATransformPutsOnTheNextFormAndEndsWithTheLast)
{
    // Kept by the root's script, which must outlive the change of its form.
    roots[0]->script<FighterRoot>()->fields["kept"] = 3;
    a->energy = 40;
    act([this](Actor& it, int n) {
        if (n != 2) return;
        it.fighter().doDrevai();
        log.push_back("moved");
        it.mc().addQi(100);                                 // the old clip has left the movie
        log.push_back("never");
    }, 3);
    EXPECT_EQ(log, Log{"moved"});
    EXPECT_EQ(shown(a), "开场");
    EXPECT_EQ(a->actionState, State::DREVAI_ING);
    EXPECT_EQ(a->speed, 12);
    EXPECT_EQ(a->hpMax, 700);
    EXPECT_LT(a->energy, 60) << "what the form does not set stays";
    // Second::define() sets no hits, so "k1" can only come from the first form.
    EXPECT_NE(a->getCtrler()->hitModel->getHitVO("k1"), nullptr);
    EXPECT_EQ(roots[0]->script<FighterRoot>()->fields["kept"], 3);
    // The entrance has 4 frames, and the last one calls idle().
    ticks(5);
    EXPECT_EQ(a->actionState, State::NORNAL);

    act([](Actor& it, int n) {
        if (n == 2) it.fighter().doDrevai();
    }, 3);
    EXPECT_EQ(a->actionState, State::NORNAL) << "no form is left: the fighter goes on";
    // The forms stand on the root's frames 2 and 3, so the second one is also the last.
    EXPECT_EQ(roots[0]->currentFrame(), 3);
}

TEST_F(Scripts, AFrameListenerRunsOnEveryFrameAndEndsWithItsClip)
{
    int calls = 0;
    act([&](Actor& it, int n) {
        // Registers the same name twice on frame 1. Two advances must then give 2 calls and not 4.
        for (int i = 0; i < 2 && n == 1; ++i)
            it.listen("count", [&] {
                ++calls;
                it.mc().addQi(1);
                // This call fails each time, after the gauge has been raised. The listener must be
                // called again on the next advance all the same.
                it.mc().loop("nowhere");
            });
        if (n == 4) it.unlisten("count");
        if (n == 5) it.listen("count", [&] { ++calls; });
        if (n == 6) it.fighter().doDrevai();
    }, 2);
    GameRender::initlize();
    Stage::I().advance();
    Stage::I().advance();
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(a->qi, 2);
    // Leads to frame 4, where the listener is taken off. Frame 5 sets it again for one call, and
    // on frame 6 the transform removes the clip that it belongs to.
    ticks(2);
    Stage::I().advance();
    EXPECT_EQ(calls, 2);
    ticks(1);
    Stage::I().advance();
    EXPECT_EQ(calls, 3);
    ticks(1);
    Stage::I().advance();
    EXPECT_EQ(calls, 3) << "the form is gone";
}

TEST_F(Scripts, AContactStartsItsFollowUpOnce)
{
    const auto rush = [this](Actor& it, int n) {
        if (n == 2) it.mc().setHitTarget("reach", "砍2");
        if (n == 4) it.mc().endAct();
        if (n == 21) log.push_back("reached");
    };
    act(rush, 6);
    EXPECT_TRUE(log.empty());
    a->idle();
    // Now they touch: "reach" covers 0 to 60 ahead, and the opponent's body, 20 to either side of
    // him, begins at 70 - 20 = 50. In the run before he stood too far away.
    b->x = a->x + 70;
    act(rush, 12);
    EXPECT_EQ(log, Log{"reached"});
    EXPECT_EQ(mc(a).getCurAction(), "砍2");
}

TEST_F(Scripts, AGrabCarriesTheOpponentUntilTheActionEnds)
{
    act([](Actor& it, int n) {
        if (n == 2) it.mc().moveTarget({.followmc = "hand"});
        if (n == 3) it.mc().movePercent(1);
        if (n == 8) it.mc().idle();
    }, 6);
    EXPECT_NEAR(b->x, a->x + 60, 6);
    EXPECT_NEAR(b->y, a->y - 40, 13);
    // The first two ticks reach frame 8, whose idle() lets him go; the others give him time to
    // fall to the ground at 550.
    ticks(20);
    EXPECT_EQ(b->y, 550);
}

TEST_F(Scripts, AFlightIsSteeredAndTimed)
{
    a->y = 200;
    ticks(3);
    // The hold of 1 has run out after 10 + 10 + 11 = 31 ticks. Sideways he flies at the given 10 a
    // tick, upwards at the form's speed of 6.
    mc(a).setFly(true, {.lrSpd = 10, .hold = 1});
    const double x = a->x, y = a->y;
    press({Action::right}, 10);
    EXPECT_EQ(a->x, x + 100);
    press({Action::up}, 10);
    EXPECT_EQ(a->y, y - 60) << "at the walk speed";
    ticks(11);
    EXPECT_GT(a->y, y - 60) << "falls again";
}

TEST_F(Scripts, AKeyLetGoStartsItsMove)
{
    pad[0]->held = {Action::attack};
    act([](Actor& it, int n) {
        if (n == 1) it.mc().unHoldAttack("砍2");
    }, 2);
    pad[0]->held = {Action::attack};
    ticks(5);
    EXPECT_EQ(mc(a).getCurAction(), "砍1");
    // Five ticks with the key down have left the first move running; a single one without it must
    // start the other.
    pad[0]->held.clear();
    ticks(1);
    EXPECT_EQ(mc(a).getCurAction(), "砍2");
}

namespace {
struct OnlyFighter : MovieScript, SetsFighterCtrler {
    void setFighterCtrler(FighterCtrler*) override {}
    void frame(int) override {}
};
struct NoActions : OnlyFighter, SetsEffectCtrler {
    void setEffectCtrler(FighterEffectCtrl*) override {}
};
MovieClass<OnlyFighter> onlyFighter("OnlyFighter");
MovieClass<NoActions> noActions("NoActions");
}

TEST_F(Scripts, AMovieThatLacksAHandleOrAFormIsRefused)
{
    // Each script gets one step further than the one before, so the messages also tell the order
    // in which initlize() looks for the handles. The last has them all and lacks only a form.
    const std::pair<std::string, std::string> cases[] = {
        {"", "初始化失败，SWF未定义setFighterCtrler()"},
        {"OnlyFighter", "初始化效果接口失败，SWF未定义setEffectCtrler()"},
        {"NoActions", "初始化效果接口失败，SWF未定义setFighterMcCtrler()"},
        {"Actor", "test has no form on frame 2"},
    };
    for (const auto& [script, message] : cases) {
        MovieBuilder movie;
        movie.clip("root", 2).script(script);
        const auto broken = readMovie(movie);
        const auto fighter = makeRef<FighterMain>(broken->clip("root"));
        try {
            fighter->initlize();
            // Leaves the whole test, so the cases after it are not tried.
            FAIL() << message;
        } catch (const std::runtime_error& error) {
            EXPECT_EQ(error.what(), message);
        }
    }
}
