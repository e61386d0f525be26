/*
 * Sends attackers and an assist into a fight and checks where they stand, whom they hit and when
 * they leave. The scripts at the top are registered under names, and the clips that the fixture
 * builds in memory ask for them by those names. A test dispatches an event for the first fighter,
 * fetches what came of it from the match, then steps frames and looks at positions, labels, health
 * and the team's members. The fight must have reached its round before the fighters are placed.
 */
#include "fighter/Assister.h"
#include "fighter/FighterAttacker.h"
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/events/FighterEventDispatcher.h"
#include "fighter/script/AttackerScript.h"
#include "harness/Fight.h"
#include "match/World.h"

namespace {
/// An assist's movie: its blow, and what it does on its third frame.
struct Helper : ClipScript, SetsAssistCtrler {
    void setAssistCtrler(AssisiterCtrler* given) override
    {
        // Kept because frame() steers the assist through it later. The power of 100 is what takes
        // the opponent from 1000 to 900 in HelpOnceForEveryCall.
        handle = given;
        handle->defineAction("help", {.power = 100});
    }
    void frame(int n) override
    {
        if (n == 3) handle->moveToTarget(0);
    }
    AssisiterCtrler* handle = nullptr;
};
ScriptClass helper("Helper", [](Clip&) -> std::unique_ptr<ClipScript> { return std::make_unique<Helper>(); });

/// An attacker that waits for the ground and for an opponent.
struct Trap : ClipScript, SetsAttackerCtrler {
    void setAttackerCtrler(FighterAttackerCtrler* handle) override
    {
        // A null handle is accepted and leaves the trap without its two reactions.
        if (!handle) return;
        handle->setTouchFloor("land");
        // While an opponent is inside the area "feel", the clip is sent to "snap".
        handle->setHitTarget("feel", "snap");
    }
    void frame(int) override {}
};
ScriptClass trap("Trap", [](Clip&) -> std::unique_ptr<ClipScript> { return std::make_unique<Trap>(); });

/// An attacker that asks for its owner's movie on every frame.
struct Orphan : AttackerScript {
    // The result is not needed: the call itself must do no harm once the owner has been destroyed,
    // which OutliveTheirOwner brings about.
    void frame(int) override { root(); }
};
MovieClass<Orphan> orphan("Orphan");

/// An attacker that is gone as soon as it lands.
struct Snowflake : AttackerScript {
    void frame(int n) override
    {
        if (n == 2) attacker().setTouchFloor("melt");
        // Frame 20 is also where "melt" lies, so landing and removal fall on the same frame.
        if (n == 20) attacker().removeSelf();
    }
};
MovieClass<Snowflake> snowflake("Snowflake");

/// What fighters of the running game send into the fight.
struct Summons : testing::Test {
    void SetUp() override
    {
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        fight.p1()->x = 600;
        // The fighters stand 500 apart, which the expected places in StandWhereTheScriptWantsThem
        // count on.
        fight.p2()->x = 1100;
        MovieBuilder movie;
        // The blow exists on frame 4 alone, so a test can tell the frame before it from the frame
        // that strikes.
        movie.clip("pillar", 10).area("k1", {-20, -100, 40, 100}, 4, 4).label("go", 2);
        movie.clip("trap", 60).script("Trap").area("feel", {-20, -100, 40, 100}).label("land", 20).label("snap", 40);
        movie.clip("orphan", 60).script("Orphan");
        movie.clip("snowflake", 60).script("Snowflake").label("melt", 20);
        movie.clip("flag", 3);
        movie.clip("helper", 10)
            .script("Helper")
            .area("helpatm", {-20, -100, 40, 100}, 4, 4)                    // means nothing here
            .area("help", {-20, -100, 40, 100}, 5, 5)
            .clip("flag", "flag");
        movies = readMovie(movie);
    }
    FighterAttacker* add(const AttackerParams& params, const char* name = "pillar")
    {
        const auto clip = movies->clip(name);
        // The attacker is looked up by this name below, so the clip must bear it before the event
        // goes out.
        clip->name = name;
        clip->x = 40, clip->y = -10;
        FighterEventDispatcher::dispatchEvent(fight.p1(), FighterEvent::ADD_ATTACKER, AddAttacker{clip, nullptr, params});
        return fight.match.getAttacker(name, 1);
    }
    Fight fight;
    Ref<Movie> movies;
};
}

TEST_F(Summons, HideNobodyWhoHasSentThem)
{
    const Node* const pillar = add({})->getDisplay();
    const Container* const layer = pillar->parent();
    // A lower index in the shared layer is drawn earlier, so the attacker appears behind its
    // owner.
    EXPECT_LT(layer->indexOf(pillar), layer->indexOf(fight.p1()->getDisplay()));
}

TEST_F(Summons, StandWhereTheScriptWantsThem)
{
    // A bare {30} is added to the drawn place, 40 + 30 = 70, while an offset of 0 replaces the
    // drawn 40. With moveToTarget the offset counts from the opponent 500 ahead, and a range up to
    // 200 cuts that way down to 200.
    const struct {
        const char* what;
        AttackerParams params;
        double x, y;                        // seen from the owner; the target is 500 ahead
        bool attacking;
    } cases[] = {
        {"where the clip was drawn", {}, 40, -10, false},
        {"a little further", {.x = {30}}, 70, -10, false},
        {"at the owner", {.x = {.offset = 0}, .y = {.offset = -30}}, 0, -10, false},
        {"at the target", {.x = {.offset = 0, .moveToTarget = true}, .y = {.offset = -30, .moveToTarget = true}}, 500, -30, true},
        {"towards the target", {.x = {.offset = 0, .moveToTarget = true, .range = {0, 200}}}, 200, -10, true},
    };
    // Facing left, the owner stands at 1100 and the opponent at 600. The drawn 40 then means x
    // 1060, and (1060 - 1100) * -1 gives 40 again, so one table serves both sides.
    for (const int direct : {1, -1})
        for (const auto& [what, params, x, y, attacking] : cases) {
            SCOPED_TRACE(what);
            fight.p1()->x = direct == 1 ? 600 : 1100;
            fight.p2()->x = direct == 1 ? 1100 : 600;
            fight.p1()->setDirect(direct);
            FighterAttacker* const attacker = add(params);
            ASSERT_TRUE(attacker);
            EXPECT_EQ((attacker->x - fight.p1()->x) * direct, x);
            EXPECT_EQ(attacker->y - fight.p1()->y, y);
            EXPECT_EQ(attacker->isAttacking, attacking);
            // The next case sends in a clip of the same name, so this one must be gone from the
            // match first.
            attacker->removeSelf();
            EXPECT_FALSE(fight.match.getAttacker("pillar", 1));
        }
}

TEST_F(Summons, HitForTheirOwnerAndLeave)
{
    // The Ref keeps the attacker alive after the match has dropped it, so that isDestoryed can
    // still be asked at the end.
    const Ref<FighterAttacker> attacker = add({.x = {.offset = 0, .followTarget = true}, .applyG = false});
    fight.frames(1);
    EXPECT_EQ(attacker->x, 1100) << "stays with the target";
    fight.frames(1);
    EXPECT_EQ(fight.p2()->hp, 1000);
    fight.frames(1);                        // frame 4
    EXPECT_LT(fight.p2()->hp, 1000);
    EXPECT_GT(fight.p1()->qi, 0);
    fight.frames(12);
    EXPECT_TRUE(attacker->isDestoryed());
    EXPECT_EQ(fight.p1()->team->children.size(), 1u);
}

TEST_F(Summons, OutliveTheirOwner)
{
    const Ref<FighterAttacker> orphan = add({}, "orphan");
    fight.p1()->destory(true);
    // The attacker is stepped directly, without the match. Reaching frame 2 shows that its script
    // ran although the owner was gone.
    orphan->renderAnimate();
    EXPECT_EQ(orphan->mc()->currentFrame(), 2);
}

TEST_F(Summons, ActWhenTheyLandOrMeetSomebody)
{
    const Ref<FighterAttacker> trap = add({}, "trap");
    // Lifted by 100, it is still falling after three frames and has no label yet.
    trap->y -= 100;
    fight.frames(3);
    EXPECT_EQ(trap->mc()->currentLabel(), "");
    fight.frames(20);
    EXPECT_EQ(trap->mc()->currentLabel(), "land");
    fight.p2()->x = trap->x;
    fight.frames(10);
    EXPECT_EQ(trap->mc()->currentLabel(), "snap");
    // Each meeting sends the clip back to 40, so it gets no further than 41. Once the opponent is
    // 300 away, ten frames take it from 41 to 51.
    EXPECT_LE(trap->mc()->currentFrame(), 41) << "again and again while it feels him";
    fight.p2()->x = trap->x + 300;
    fight.frames(10);
    EXPECT_EQ(trap->mc()->currentFrame(), 51) << "and then to its end";
}

TEST_F(Summons, MayLeaveOnTheFrameOfTheirLanding)
{
    const Ref<FighterAttacker> snowflake = add({}, "snowflake");
    snowflake->y -= 100;
    fight.frames(20);
    EXPECT_TRUE(snowflake->isDestoryed());
}

TEST_F(Summons, HelpOnceForEveryCall)
{
    auto& assister = fight.match.gameRunData.p1FighterGroup.fuzhu;
    assister = makeRef<Assister>(movies->clip("helper"));
    for (int call = 1; call <= 2; ++call) {
        // The first call costs the opponent 100, so his health is filled up again to make both
        // rounds alike.
        fight.p2()->hp = 1000;
        FighterEventDispatcher::dispatchEvent(fight.p1(), FighterEvent::ADD_ASSISTER);
        // The assist appears 30 behind its owner at 600 and has already taken its first step, to
        // frame 2.
        EXPECT_EQ(assister->x, 570);
        EXPECT_EQ(assister->mc()->currentFrame(), 2);
        fight.frames(2);
        EXPECT_EQ(fight.p2()->hp, 1000);
        // The flag is a clip inside the assist's clip. Stopping the outer one must hold the inner
        // one too, or its frame would go on during the next four steps.
        const Clip* const flag = assister->mc()->child<Clip>("flag");
        assister->stop();
        const int shown = flag->currentFrame();
        fight.frames(4);
        EXPECT_EQ(flag->currentFrame(), shown) << "all of it stands still";
        assister->gotoAndPlay("4");
        fight.frames(2);
        // The move was ordered on frame 3, during the first two steps. Playing on from 4 reaches
        // frame 5, where the "help" area strikes.
        EXPECT_EQ(assister->x, 1100) << "its script sends it to the target";
        EXPECT_EQ(fight.p2()->hp, 900);
        fight.frames(15);                   // the blow has held the match for a moment
        EXPECT_FALSE(assister->isAttacking);
        EXPECT_EQ(assister->mc()->currentFrame(), 1) << "rests until it is called again";
        EXPECT_EQ(fight.p1()->team->children.size(), 1u);
        fight.game.run(2);
    }
    // The pillar has no script that could take the assist's handle, so making an assist of it
    // fails at once.
    EXPECT_THROW(makeRef<Assister>(movies->clip("pillar")), std::runtime_error);
}
