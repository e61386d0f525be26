/*
 * Checks what the camera shows of a fight, first on bare containers and then in running matches.
 * The first tests set positions, call updateNow() or render(), and compare the zoom and the part
 * of the map in view. y grows downwards, and the screen is 800 by 600, so at zoom 2 the view is
 * 400 by 300. getScreenRect() gives the aim, getScreenRect(true) the eased view of the moment. The
 * later tests turn the fighters' positions into screen coordinates to see whether anybody is cut
 * off or hidden.
 */
#include "GameConfig.h"
#include "fighter/FighterActionState.h"
#include "harness/Fight.h"
#include "platform/display/Container.h"
#include "state/GameCamera.h"
#include <gtest/gtest.h>

namespace {
/// The fight's camera on a map 1600 wide, with two targets on the ground at y 500.
struct FightCamera : testing::Test {
    FightCamera() : camera(stage, GameConfig::GAME_SIZE, Point{1600, 600}, true)
    {
        camera.setStageBounds(Rect{0, -1000, 1600, 600});
        camera.focusY = true;
        camera.offsetY = 100;
        camera.autoZoom = true;
        camera.autoZoomMax = 2.5;
        place(500, 1100);
        camera.focus({a, b});
    }
    void place(double ax, double bx)
    {
        a->x = ax, b->x = bx;
        a->y = b->y = 500;
    }
    Ref<Container> stage = makeRef<Container>(), a = makeRef<Container>(), b = makeRef<Container>();
    GameCamera camera;
};
}

TEST_F(FightCamera, FramesTwoFightersByTheirDistance)
{
    // The zoom is 640 divided by the distance, held between 1 and 2.5. For 1500 and 900 that is
    // 640 / 600, which shows 750 of the map; the middle is 1200, so the left edge is 1200 - 375 =
    // 825. For 20 and 120 it would be 70 - 160 = -90 and stops at 0.
    const struct {
        double a, b, zoom, left;
    } cases[] = {
        {640, 960, 2, 600},             // 320 apart: the middle of the screen between them
        {400, 1200, 1, 400},            // 800 apart: the widest view
        {750, 850, 2.5, 640},           // 100 apart: the closest
        {800, 800, 2.5, 640},           // on one spot
        {1500, 900, 640 / 600.0, 825},  // the order does not count
        {20, 120, 2.5, 0},              // at the left end of the map
        {1500, 1590, 2.5, 1280},        // at the right end
    };
    for (const auto& [ax, bx, zoom, left] : cases) {
        SCOPED_TRACE(ax);
        place(ax, bx);
        camera.updateNow();
        EXPECT_DOUBLE_EQ(camera.getZoom(), zoom);
        EXPECT_NEAR(camera.getScreenRect().x, left, 1e-9);
        EXPECT_EQ(camera.getScreenRect(true).x, camera.getScreenRect().x) << "without easing the view is there at once";
        EXPECT_EQ(stage->scaleX, zoom);
        EXPECT_LE(camera.getScreenRect().bottom(), 600 + 1e-9) << "never below the map";
    }
}

TEST_F(FightCamera, EasesTowardsItsAim)
{
    place(640, 960);
    camera.updateNow();
    camera.tweenSpd = 2;
    place(660, 980);
    // Both targets moved by 20, so the aim goes from 600 to 620. A tweenSpd of 2 covers half of
    // what is left on each frame: 610, 615, 617.5.
    for (const double left : {610., 615., 617.5}) {
        camera.render();
        EXPECT_EQ(camera.getScreenRect().x, 620);
        EXPECT_EQ(camera.getScreenRect(true).x, left);
    }
}

TEST_F(FightCamera, KeepsWhomItHasShownCloselyWhenItDrawsBack)
{
    // At zoom 3.5 the view around b is about 229 wide, while the two together get 800. If it moved
    // to the middle faster than it widened, b would drop out on the right on the way.
    place(450, 1150);
    camera.focus({b});
    camera.setZoom(3.5);
    camera.updateNow();
    camera.focus({a, b});
    camera.tweenSpd = 5;
    for (int frame = 0; frame < 20; ++frame) {
        camera.render();
        const Rect& view = camera.getScreenRect(true);
        EXPECT_GT(view.x + 800 / camera.getZoom(true), b->x) << frame;
        EXPECT_GT(view.y + 600 / camera.getZoom(true), b->y) << frame;
    }
}

TEST_F(FightCamera, KeepsTheFeetOfWhoThrowsAnotherHighUp)
{
    place(700, 750);
    camera.updateNow();
    camera.keepInView();
    camera.tweenSpd = 5;
    for (b->y = 490; b->y > 200; b->y -= 15) {
        const double before = camera.getZoom(true);
        camera.render();
        camera.keepInView();
        const Rect& view = camera.getScreenRect(true);
        EXPECT_GT(view.y + 600 / camera.getZoom(true), a->y) << b->y;
        EXPECT_LT(view.y, b->y) << "nor does it lose the other";
        EXPECT_GT(camera.getZoom(true), before * 0.95) << "it draws back without a jolt";
    }
    camera.updateNow();
    // The loop leaves b at 190. The point 60 above his feet has to be more than 50 pixels below
    // the top edge.
    EXPECT_GT((b->y - 60 - camera.getScreenRect().y) * camera.getZoom(), 50) << "he is hidden by the bars";
}

TEST_F(FightCamera, ShowsTheGroundUnderTwoInTheAir)
{
    const struct {
        // Above zoom 2 the view is less than 300 high, so it cannot reach from two fighters 350 up
        // down to the ground; from 80 and 140 it has to.
        double height;
        bool ground;
    } cases[] = {{80, true}, {140, true}, {350, false}};
    for (const auto& [height, ground] : cases) {
        SCOPED_TRACE(height);
        place(700, 750);
        a->y = b->y = 500 - height;
        camera.updateNow();
        const Rect& view = camera.getScreenRect();
        EXPECT_EQ(view.bottom() > 500, ground);
        EXPECT_GT((a->y - 60 - view.y) * camera.getZoom(), 75) << "the bars hide them";
        EXPECT_GT(camera.getZoom(), 2) << "they are small";
    }
}

TEST_F(FightCamera, StaysAboveGroundWhenSomebodyComesUpOutOfIt)
{
    place(700, 750);
    camera.updateNow();
    camera.keepInView();
    b->y = 610;
    for (int frame = 0; frame < 2; ++frame) {
        camera.keepInView();
        EXPECT_LE(camera.getScreenRect(true).y + 600 / camera.getZoom(true), 600 + 1e-9);
        camera.render();
    }
}

TEST_F(FightCamera, LooksAtOneTargetCloserThanAtTwo)
{
    a->x = 30;
    camera.focus({a});
    camera.setZoom(3.5);
    camera.updateNow();
    // A zoom set by hand is not bound by autoZoomMax, which is 2.5 here.
    EXPECT_EQ(camera.getZoom(true), 3.5);
    EXPECT_EQ(camera.getScreenRect().x, 0) << "stops at the map's edge";
    EXPECT_THROW(camera.setZoom(0), std::runtime_error);
}

TEST_F(FightCamera, LooksAtAPlaceAlongTheAxesThatItFollows)
{
    camera.moveCenter();
    camera.updateNow();
    EXPECT_EQ(camera.getScreenRect().x, 400);
    camera.focusY = false;
    camera.offsetX = 30;
    const double top = camera.getScreenRect().y;
    camera.move(700, -500);
    camera.updateNow();
    // The view is 800 wide here: 700 - 30 - 400 = 270. The -500 has no effect while focusY is off.
    EXPECT_EQ(camera.getScreenRect().x, 270);
    EXPECT_EQ(camera.getScreenRect().y, top);
    camera.focus({a}, true);
    EXPECT_EQ(camera.getScreenRect().x, 70) << "at once";
}

TEST(CloseUps, ShowTheOtherFighterWholeOrNotAtAll)
{
    Fight fight;
    fight.start(GameMode::TRAINING);
    ASSERT_TRUE(fight.toRound());
    GameState& stage = *fight.match.gameState;
    FighterMain &shown = *fight.p1(), &other = *fight.p2();
    const Point ground{stage.getMap()->getStageSize().x / 2, other.y};
    // Sets the fighters and their displays alike, since no frame runs in between that would carry
    // a position from one to the other.
    const auto look = [&](double distance, double height) {
        shown.getDisplay()->x = shown.x = ground.x, shown.getDisplay()->y = shown.y = ground.y - height;
        other.getDisplay()->x = other.x = ground.x + distance;
        stage.cameraFocusOne(shown.getDisplay());
        stage.camera()->updateNow();
    };
    const auto seen = [&](double x, double y) { return stage.getGameSpriteGlobalPosition(&other, x, y); };
    for (const int side : {-1, 1})
        for (int distance = 60; distance <= 180; distance += 20) {
            look(side * distance, 0);
            const double from = seen(-34, 0).x, to = seen(34, 0).x;
            // 34 to either side stands for the body: both its edges are on the screen, or both lie
            // beyond the same edge.
            EXPECT_TRUE((from >= 0 && to <= 800) || to <= 0 || from >= 800) << side * distance << ": " << from << " to " << to;
            EXPECT_NEAR(stage.getGameSpriteGlobalPosition(&shown).x, 400, 130);
        }
    for (int height = 20; height <= 140; height += 20) {
        look(60, height);
        const double head = seen(0, -55).y, feet = seen(0, 0).y;
        EXPECT_TRUE(feet <= 600 || head >= 600) << height << ": " << head << " to " << feet;
    }
    look(120, 0);
    stage.cameraResume();
    stage.camera()->updateNow();
    // Two points equally far from the middle, 400, add up to 800.
    EXPECT_NEAR(stage.getGameSpriteGlobalPosition(&shown).x + seen(0, 0).x, 800, 1);
}

TEST(KnockOuts, ShowTheWinnerAndTheGroundWhileTheLoserFalls)
{
    Fight fight;
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    FighterMain *const winner = fight.p1(), *const loser = fight.p2();
    loser->y -= 300;
    fight.knockOut(loser);
    const double from = loser->y;
    // Waits until he has fallen by more than 50, for 5 seconds at most. From then on the feet of
    // both must be in view on each frame until he lies dead.
    ASSERT_TRUE(fight.game.until([&] { return loser->y > from + 50; }, 5)) << "the view has drawn back by now";
    while (loser->actionState != FighterActionState::DEAD) {
        const GameState& stage = *fight.match.gameState;
        for (const FighterMain* fighter : {winner, loser}) {
            const Point feet = stage.getGameSpriteGlobalPosition(fighter);
            EXPECT_TRUE((Rect{0, 75, 800, 525}.contains(feet))) << feet.x << ", " << feet.y;
        }
        fight.frames(1);
    }
}
