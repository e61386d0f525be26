/*
 * Checks the rules of the match on the small map: standing and falling, the map's sides, bodies
 * that push, blows and bullets. World supplies the map and the bodies, Pushing adds two teams and
 * the main loop, and Flight adds bullets with a shooter. In the loop, renderAnimate opens a tick
 * and render moves the sprites and settles the blows, so blows are dealt only when both have run
 * in this order.
 */
#include "World.h"
#include "ctrl/game_ctrls/GameMainLogicCtrler.h"
#include "data/TeamMap.h"
#include "fighter/Bullet.h"

TEST_F(World, BringsTheMapsBottomToThatOfTheScreen)
{
    EXPECT_EQ(map->bottom, 600);
    EXPECT_EQ(map->playerBottom, 550);
    EXPECT_EQ(*map->p1pos, (Point{700, 550}));
    // The screen's bottom at 600 less the players' ground at 550.
    EXPECT_EQ(map->getMapBottomDistance(), 50);
}

TEST_F(World, HoldsWhoComesDownOnGroundOrPlatform)
{
    // The ground draws in a sprite 11 above it but not one 13 above, and not one that rises. The
    // platform at 400 holds a sprite 5 above it that falls at 4, but lets one through at 5, and
    // its edge at x 600 does not carry.
    const struct {
        const char* what;
        double x, y, falling;
        bool inAir;
        double standsAt;
    } cases[] = {
        {"just above the ground", 300, 539, 0, false, 550},
        {"too high above it", 300, 537, 0, true, 537},
        {"rising from it", 300, 549, -1, true, 549},
        {"onto the platform", 700, 395, 4, false, 400},
        {"at its very edge", 600, 400, 0, true, 400},
        {"too far above it", 700, 390, 0, true, 390},
        {"falling through it", 700, 395, 5, true, 395},
    };
    for (const auto& [what, x, y, falling, inAir, standsAt] : cases) {
        SCOPED_TRACE(what);
        // A new body for every case, because isInAir does more than answer: it also sets the
        // sprite down, as from 539 to 550.
        const auto sprite = body(x, y);
        sprite->setVelocity(0, falling);
        EXPECT_EQ(GameLogic::isInAir(sprite), inAir);
        EXPECT_EQ(sprite->y, standsAt);
    }
}

TEST_F(World, KeepsSpritesInside)
{
    const auto sprite = body(10);
    GameLogic::fixGameSpritePosition(sprite);
    EXPECT_TRUE(sprite->getIsTouchSide());
    sprite->x = 1700, sprite->y = 900;
    GameLogic::fixGameSpritePosition(sprite);
    // The side limit lies 10 inside the map's width of 1600, and the lower limit is the map's
    // bottom, not the players' ground.
    EXPECT_EQ(sprite->x, 1590);
    EXPECT_EQ(sprite->y, 600);
    // With this flag the side limit no longer applies, so 1900 stays as it is and counts as out of
    // range.
    sprite->isAllowCrossX = true;
    sprite->x = 1900;
    GameLogic::fixGameSpritePosition(sprite);
    EXPECT_EQ(sprite->x, 1900);
    EXPECT_TRUE(GameLogic::isOutRange(sprite));
}

// ---- bodies

struct Pushing : World {
    void SetUp() override
    {
        World::SetUp();
        teams.add(makeRef<TeamVO>(1));
        teams.add(makeRef<TeamVO>(2));
        loop.initlize(&teams);
    }
    // Declared before the loop, which works on these teams through a pointer, so they are
    // destroyed after it.
    TeamMap teams;
    GameMainLogicCtrler loop;
};

TEST_F(Pushing, SharesEveryPushByWeight)
{
    // Bodies are 40 wide and overlap when their middles are less than 40 apart. An overlap of 20
    // parts them by 5 in a frame, 2.5 each at equal weight, while an overlap of 2 is let be.
    // Weights of 10 and 1 give 0.5 and 4.5, where bare proportion would give about 0.45 and 4.55.
    // At the wall the first body cannot yield, so the second takes the whole 5.
    const struct {
        const char* what;
        double xA, xB, velocityA, velocityB, heavyA, heavyB;
        double movedA, movedB;              // in one frame
    } cases[] = {
        {"overlapping", 500, 520, 0, 0, 2, 2, -2.5, 2.5},
        {"overlapping, the other way round", 520, 500, 0, 0, 2, 2, 2.5, -2.5},
        {"touching by two pixels", 500, 538, 0, 0, 2, 2, 0, 0},
        {"one much heavier", 500, 520, 0, 0, 10, 1, -0.5, 4.5},
        {"one much lighter", 500, 520, 0, 0, 1, 10, -4.5, 0.5},
        {"walking into each other", 500, 550, 6, -6, 2, 2, 0, 0},
        {"one pushes the other along", 500, 544, 6, 0, 2, 2, 3, 3},
        {"one rushes in, and stops beside him", 500, 555, 30, 0, 2, 2, 20, 10},
        {"walking apart", 500, 520, -3, 3, 2, 2, -3, 3},
        {"against the wall", 10, 40, 0, -4, 2, 2, 0, 5},
    };
    for (const auto& [what, xA, xB, velocityA, velocityB, heavyA, heavyB, movedA, movedB] : cases) {
        SCOPED_TRACE(what);
        const auto a = body(xA), b = body(xB);
        a->heavy = heavyA, b->heavy = heavyB;
        a->setVelocity(velocityA), b->setVelocity(velocityB);
        teams.getTeam(1)->children = {a.get()};
        teams.getTeam(2)->children = {b.get()};
        loop.render();
        EXPECT_NEAR(a->x - xA, movedA, 1e-9);
        EXPECT_NEAR(b->x - xB, movedB, 1e-9);
    }
}

TEST_F(Pushing, LeavesAloneWhoCrossesAndWhoIsOfOneTeam)
{
    const auto a = body(500), b = body(510), friendly = body(505);
    teams.getTeam(1)->children = {a.get(), friendly.get()};
    teams.getTeam(2)->children = {b.get()};
    // All three bodies overlap. The crossing one is passed through, and the two of one team do not
    // push each other.
    b->isCross = true;
    loop.render();
    EXPECT_EQ(a->x, 500);
    EXPECT_EQ(friendly->x, 505);
    b->isCross = false;
    // The switch for blows also turns off pushing: the enemies now overlap without crossing, and
    // still nobody moves.
    loop.renderHit = false;
    loop.render();
    EXPECT_EQ(b->x, 510);
}

TEST_F(Pushing, ReportsTheFirstBlowOfEachSideOnATick)
{
    struct Striker : Body {
        using Body::Body;
        // The span looks into the striker's own vector, so a test can change the blows between two
        // ticks.
        std::span<HitVO* const> getCurrentHits() override { return hits; }
        void hit(HitVO* hitvo, IGameSprite*) override { log += "hits with " + hitvo->id + ", "; }
        void beHit(HitVO* hitvo, const std::optional<Rect>& where) override
        {
            log += "hurt by " + hitvo->id + ", ";
            hurtAt = where;
        }
        std::vector<HitVO*> hits;
        std::optional<Rect> hurtAt;
        std::string log;
    };
    const auto blow = [](const char* id, const std::optional<Rect>& area) {
        const auto hitvo = makeRef<HitVO>();
        hitvo->id = id;
        hitvo->currentArea = area;
        return hitvo;
    };
    // The first body reaches from 480 to 520, so "edge", which starts at 520, merely touches it.
    // "fist" ends at 590 and enters the second body, which starts at 580, by 10. "foot" spans 500
    // to 600 and meets both.
    const auto miss = blow("miss", Rect{900, 500, 50, 50}), edge = blow("edge", Rect{520, 500, 60, 50}), none = blow("none", {}),
               fist = blow("fist", Rect{530, 500, 60, 20}), foot = blow("foot", Rect{500, 480, 100, 40});
    const auto a = makeRef<Striker>(loaded->clip("empty")), b = makeRef<Striker>(loaded->clip("empty"));
    a->x = 500, b->x = 600, a->y = b->y = 550;              // the bodies reach from 480 to 520 and from 580 to 620
    a->hits = {miss, none, fist, foot};
    b->hits = {edge, foot};
    teams.getTeam(1)->children = {a.get()};
    teams.getTeam(2)->children = {b.get()};

    loop.render();
    EXPECT_EQ(a->log + b->log, "") << "not between two ticks";
    loop.renderAnimate();
    loop.render();
    // Of the first side's blows, "miss" and "none" meet nothing and "fist" lands, so "foot" is not
    // dealt any more in this tick. The other side strikes in the same tick all the same.
    EXPECT_EQ(a->log, "hits with fist, hurt by foot, ") << "a blow that only touches an edge misses";
    EXPECT_EQ(b->log, "hurt by fist, hits with foot, ");
    // What is reported is the part shared by blow and body: x from 580 to 590, y from 500 to 520.
    EXPECT_EQ(b->hurtAt, (Rect{580, 500, 10, 20}));

    a->log = b->log = "";
    a->isAllowBeHit = false;
    loop.renderAnimate();
    loop.render();
    EXPECT_EQ(a->log, "hits with fist, ");
    // With blows switched off a whole tick adds nothing to the log, so it still reads as before.
    loop.renderHit = false;
    loop.renderAnimate();
    loop.render();
    EXPECT_EQ(a->log, "hits with fist, ");

    struct Broken : Striker {
        using Striker::Striker;
        void beHit(HitVO*, const std::optional<Rect>&) override { throw std::runtime_error("no such label"); }
    };
    const auto broken = makeRef<Broken>(loaded->clip("empty"));
    broken->x = 600, broken->y = 550;
    teams.getTeam(2)->children = {broken.get()};
    loop.renderHit = true;
    loop.renderAnimate();
    EXPECT_THROW(loop.render(), std::runtime_error);
    // No renderAnimate comes between the two calls. Had the error left the tick open, the same
    // blow would be dealt and thrown again here.
    EXPECT_NO_THROW(loop.render()) << "the tick is over all the same";
}

TEST_F(Pushing, StepsEveryMemberOnceWhileOthersComeAndGo)
{
    struct Member : Body {
        using Body::Body;
        std::function<void()> step;
        void render() override { step(); }
    };
    auto& members = teams.getTeam(1)->children;
    std::string steps;
    const auto add = [&](char name, std::function<void(Member&)> then = {}) {
        const auto member = makeRef<Member>(loaded->clip("empty"));
        // The step takes a bare pointer, since a Ref stored inside the member itself would keep it
        // alive for good.
        member->step = [&steps, name, then, member = member.get()] {
            steps += name;
            if (then) then(*member);
        };
        members.push_back(member.get());
    };
    // The first member adds another and leaves while the team is being stepped. The list shifts
    // under the loop, yet 'b' must not be skipped, and the newcomer has its turn in the same
    // render.
    add('a', [&](Member& self) {
        add('n');
        teams.getTeam(1)->removeChild(&self);
    });
    add('b');
    // An error in one member must not cost 'd' and 'n' their turn, and it does not come out of
    // render either.
    add('c', [](Member&) { throw std::runtime_error("broken script"); });
    add('d');
    loop.render();
    EXPECT_EQ(steps, "abcdn");
}

// ---- bullets

namespace {
struct Flight : Pushing {
    void SetUp() override
    {
        Pushing::SetUp();
        MovieBuilder movie;
        movie.clip("ball", 40).area("main", {-5, -5, 10, 10}).label("hit", 30);
        // The rocket goes round between frames 3 and 5 until its time is up, then plays from 20 to
        // its end.
        movie.clip("rocket", 40).area("main", {-5, -5, 10, 10}).label("loop_start", 3).label("loop", 5).label("timeout", 20);
        balls = readMovie(movie);
        shooter = body(500);
    }
    Ref<Bullet> fire(const BulletParams& params, const char* clip = "ball", int team = 1)
    {
        const auto mc = balls->clip(clip);
        // The muzzle: 30 ahead of the shooter and 60 above his feet, so x 530 and y 490 when he
        // looks right.
        mc->x = 30, mc->y = -60;
        const auto definition = makeRef<HitVO>(HitRecord{.id = "k1", .power = 60});
        // The bullet is told of its shooter through this owner alone, so it must be set before the
        // definition is handed over.
        definition->owner = shooter;
        const auto bullet = makeRef<Bullet>(mc, params);
        bullet->onRemove = [this](Bullet* gone) {
            // The teams may hold the last references, so this one keeps the bullet alive until
            // destory has been called.
            const Ref<Bullet> kept(gone);
            for (auto& team : teams.teams) team->removeChild(gone);
            gone->destory();
        };
        bullet->setHitVO(definition);
        teams.getTeam(team)->addChild(bullet);
        return bullet;
    }
    void frames(int count)
    {
        for (int i = 0; i < count; ++i) {
            loop.renderAnimate();
            loop.render();
        }
    }
    Ref<Movie> balls;
    Ref<Body> shooter;
};
}

TEST_F(Flight, FollowsItsParametersEitherWay)
{
    // The plain bullet flies 5 a frame. The change of speed counts twice a frame: from 30 with -1
    // the steps are 30, 28, 26 and then the limit of 25, and from 10 with 5 they are 10, 20 and
    // then 25.
    const struct {
        const char* what;
        BulletParams params;
        double x, y;                        // where it is after 10 frames, ahead of the muzzle
    } cases[] = {
        {"plain", {}, 50, 0},
        {"slanting", {.y = {.start = 3}}, 50, 30},
        {"straight down", {.x = {.start = 0}, .y = {.start = 3}}, 0, 30},
        {"slowing to a limit", {.x = {.start = 30, .add = -1, .min = 25}}, 30 + 28 + 26 + 7 * 25, 0},
        {"speeding up to a limit", {.x = {.start = 10, .add = 5, .max = 25}}, 10 + 20 + 8 * 25, 0},
    };
    for (const int direct : {1, -1})
        for (const auto& [what, params, x, y] : cases) {
            SCOPED_TRACE(what);
            shooter->setDirect(direct);
            const auto bullet = fire(params);
            EXPECT_EQ(bullet->x, 500 + 30 * direct);
            frames(10);
            EXPECT_NEAR((bullet->x - 500) * direct - 30, x, 1e-9);
            EXPECT_NEAR(bullet->y - 490, y, 1e-9);
        }
}

TEST_F(Flight, BurstsAfterItsHitsAndEndsWithItsLife)
{
    const auto target = body(560);
    teams.getTeam(2)->addChild(target);
    // The target's body begins at 540 and the ball reaches 5 ahead of its middle, so it strikes
    // within the first few frames. With one hit allowed it then jumps to "hit" at 30 and stays
    // where it is.
    const auto single = fire({.hits = 1});
    frames(6);
    EXPECT_TRUE(target->hurtBy);
    EXPECT_FALSE(single->isAttacking());
    EXPECT_GE(single->getDisplay()->currentFrame(), 30) << "shows how it bursts";
    const double where = single->x;
    frames(3);
    EXPECT_EQ(single->x, where);
    frames(20);
    EXPECT_TRUE(single->isDestoryed()) << "gone before its last frame";

    teams.getTeam(2)->removeChild(target);
    // Half a second is 15 frames at the 30 a second that World sets, so the rocket still goes
    // round after 14 and has left the loop after one more.
    const auto looping = fire({.x = {.start = 0}, .hold = 0.5}, "rocket");
    frames(14);
    EXPECT_LE(looping->getDisplay()->currentFrame(), 5) << "goes round";
    frames(1);
    EXPECT_GE(looping->getDisplay()->currentFrame(), 20) << "its time is over";
    frames(20);
    EXPECT_TRUE(looping->isDestoryed());
}

TEST_F(Flight, MeetsOtherBulletsAndLeavesTheMap)
{
    // Both start at the same muzzle but belong to different teams, so they meet at once. The
    // strong one goes from 200 to 100, and the weak one is used up.
    const auto strong = fire({.x = {.start = 0}, .hp = 200}), weak = fire({.x = {.start = 0}}, "ball", 2);
    frames(1);
    EXPECT_TRUE(strong->isAttacking()) << "takes off what the other one could bear";
    EXPECT_EQ(strong->hp, 100);
    EXPECT_FALSE(weak->isAttacking());

    const auto runaway = fire({.x = {.start = 200}}, "rocket");
    // At 200 a frame from 530 it would be at 1930 after seven frames, well beyond the map's 1600.
    frames(7);
    EXPECT_TRUE(runaway->isDestoryed());
}
