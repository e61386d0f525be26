#include "match/Fight.h"
#include "mob/GameInterfaceManager.h"
#include "mob/ctrls/MobileCtrler.h"
#include "mob/screenpad/ScreenPadManager.h"
#include "pel/display/Box.h"
#include "platform/Device.h"
#include "platform/display/Stage.h"
#include "state/SelectFighterStage.h"
#include <SDL.h>
#include <gtest/gtest.h>

namespace {
struct Machine {
    Machine() { openDevice({.window = false, .sound = false}); }
    ~Machine() { closeDevice(); }
};

/// The game on a machine with touch screen and game controllers, but no window.
class Devices : public testing::Test {
protected:
    const Machine machine;
    Game game;

    /// A finger at a place in shares of the screen's width and height.
    void finger(Uint32 type, Point place, SDL_FingerID id = 1)
    {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = id;
        event.tfinger.x = float(place.x), event.tfinger.y = float(place.y);
        SDL_PushEvent(&event);
        game.run(0.1);
    }
};
}

TEST_F(Devices, FirstControllerPlaysAndComesBack)
{
    const auto plugIn = [] {
        return SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX, SDL_CONTROLLER_BUTTON_MAX, 0);
    };
    int place = plugIn();
    SDL_Joystick* stick = SDL_JoystickOpen(place);
    const auto push = [&](SDL_GameControllerButton button) {
        for (const int down : {1, 0}) {
            SDL_JoystickSetVirtualButton(stick, button, down);
            game.run(0.1);
        }
    };
    game.toTitle();
    push(SDL_CONTROLLER_BUTTON_Y);
    game.run(1);
    push(SDL_CONTROLLER_BUTTON_A);
    ASSERT_TRUE(game.until([&] { return game.screen<SelectFighterStage>(); }, 3));

    SDL_JoystickClose(stick);
    SDL_JoystickDetachVirtual(place);
    game.run(1);
    stick = SDL_JoystickOpen(place = plugIn());
    game.run(0.1);
    push(SDL_CONTROLLER_BUTTON_BACK);
    game.run(0.5);
    EXPECT_TRUE(Game::shows("TITLE")) << "the back button asks whether to leave";
}

TEST_F(Devices, TouchPadPlaysAFight)
{
    constexpr Point OK{0.87, 0.91}, BACK{0.93, 0.74}, RIGHT{0.22, 0.82}, ATTACK{0.77, 0.82}, PAUSE{0.5, 0.92};
    const auto tap = [this](Point place) {
        finger(SDL_FINGERDOWN, place);
        finger(SDL_FINGERUP, place);
    };
    game.toTitle();
    tap({0.5, 0.5});                                // asks for the pad
    for (int i = 0; i < 2; ++i) {
        tap(OK);
        game.run(1);
    }
    ASSERT_TRUE(game.until([&] { return game.screen<SelectFighterStage>(); }, 3));
    game.run(1);
    tap(OK);
    auto& match = GameCtrl::I();
    ASSERT_TRUE(game.until([&] { return match.actionEnable; }, 60));

    const Ref<FighterMain> player = match.gameRunData.p1FighterGroup.currentFighter;
    const double start = player->x;
    finger(SDL_FINGERDOWN, RIGHT, 1);
    game.run(0.3);
    EXPECT_GT(player->x, start);
    finger(SDL_FINGERDOWN, ATTACK, 2);              // with the other hand
    EXPECT_EQ(player->actionState, FighterActionState::ATTACK_ING);
    finger(SDL_FINGERUP, RIGHT, 1);
    finger(SDL_FINGERUP, ATTACK, 2);

    tap(PAUSE);
    game.run(0.5);
    const int time = match.gameRunData.gameTime;
    game.run(5);
    EXPECT_EQ(match.gameRunData.gameTime, time);
    tap(BACK);                                      // the menu pad has come in its place
    game.run(5);
    EXPECT_LT(match.gameRunData.gameTime, time);
}

TEST_F(Devices, TapsReachWhatWaitsForThem)
{
    game.toTitle();
    auto box = makeRef<Box>(100, 100);
    MainGame::I().root()->add(box);
    std::string heard;
    ScreenPadManager::addTouchListener(box, [&](Node*) { heard += "tap "; });
    finger(SDL_FINGERDOWN, {0.5, 0.5});             // the first touch only asks for the pad
    finger(SDL_FINGERUP, {0.05, 0.05});
    finger(SDL_FINGERUP, {0.5, 0.5});
    box->visible = false;
    finger(SDL_FINGERDOWN, {0.05, 0.05});
    finger(SDL_FINGERUP, {0.05, 0.05});
    EXPECT_EQ(heard, "tap ");
}

TEST(Window, FightWaitsWhileSomethingElseIsInFront)
{
    const Machine machine;
    Fight fight;
    fight.start(GameMode::SINGLE_VS_CPU);
    ASSERT_TRUE(fight.toRound());
    const auto turn = [](Uint8 kind) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = kind;
        SDL_PushEvent(&event);
    };
    const std::function<void()> interruptions[][2]{
        {[&] { turn(SDL_WINDOWEVENT_FOCUS_LOST); }, [&] { turn(SDL_WINDOWEVENT_FOCUS_GAINED); }},
        {[] { MobileCtrler::I().adPause(); }, [] { Stage::I().touch({TouchEvent::Begin, 0, 1, 1}); }},
    };
    for (const auto& [stop, goOn] : interruptions) {
        const int& time = fight.match.gameRunData.gameTime;
        const int before = time;
        stop();
        fight.game.run(5);
        EXPECT_EQ(time, before);
        goOn();
        fight.game.run(5);
        EXPECT_LT(time, before);
    }
}

TEST(Window, GameFitsEverySize)
{
    Game game;
    game.toTitle();
    struct Fit {
        double width, height;
        int screenMode;
        Rect place;                                 // of the picture of 800 by 600
    };
    for (const Fit& fit : {Fit{1280, 720, 1, {160, 0, 960, 720}}, Fit{1280, 720, 0, {0, 0, 1280, 720}},
                           Fit{600, 900, 1, {0, 225, 600, 450}}, Fit{800, 600, 1, {0, 0, 800, 600}}}) {
        Stage::I().screenWidth = fit.width;
        Stage::I().screenHeight = fit.height;
        GameInterfaceManager::config.screenMode = fit.screenMode;
        Stage::I().resized();
        EXPECT_EQ(MainGame::I().root()->matrix() * Rect({0, 0, 800, 600}), fit.place) << fit.width << " " << fit.screenMode;
    }
}
