/*
 * Plays the game through controllers, touch, keys and window events, without a window or real
 * hardware. SDL's virtual joysticks and hand-made events go in at one end, and the tests look at
 * the other: texts on the screen, the actions held for the fight, or the state of the match. Input
 * takes effect while the game runs, so a change is followed by game.run before anything is
 * checked. The device is opened before the game is made and closed after it has gone.
 */
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "harness/Fight.h"
#include "input/GameInputer.h"
#include "mob/GameInterfaceManager.h"
#include "mob/ctrls/MobileCtrler.h"
#include "mob/input/JoySticker.h"
#include "mob/screenpad/ScreenPadManager.h"
#include "pel/display/Box.h"
#include "platform/Device.h"
#include "platform/display/Stage.h"
#include "state/SelectFighterStage.h"
#include <SDL.h>
#include <fstream>
#include <gtest/gtest.h>
#include <thread>

namespace {
struct Machine {
    Machine()
    {
        openDevice({.window = false, .sound = false});
        // Set after the device is open, so that the game starts as on a machine without a
        // keyboard. One test turns it on again.
        Stage::I().keyboard = false;
    }
    ~Machine() { closeDevice(); }
};

/// A game controller that is not there.
class Controller {
public:
    ~Controller()
    {
        // Many tests end with the controller still plugged in. SDL must forget it, or the next
        // test would start with a controller too many.
        if (stick_) unplug();
    }
    void plugIn()
    {
        const int place =
            SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX, SDL_CONTROLLER_BUTTON_MAX, 0);
        // The place is valid just now, as it shifts when other controllers come or go. From here
        // on the opened stick is used.
        stick_ = SDL_JoystickOpen(place);
    }
    void unplug()
    {
        // Must be read before the stick is closed. The loop then looks for the place that this id
        // has by now, and the cleared pointer tells the destructor that nothing is left to do.
        const SDL_JoystickID id = SDL_JoystickInstanceID(stick_);
        SDL_JoystickClose(std::exchange(stick_, nullptr));
        for (int place = 0; place < SDL_NumJoysticks(); ++place)
            if (SDL_JoystickGetDeviceInstanceID(place) == id) SDL_JoystickDetachVirtual(place);
    }
    void hold(SDL_GameControllerButton button, bool down) { SDL_JoystickSetVirtualButton(stick_, button, down); }
    void lean(SDL_GameControllerAxis axis, Sint16 value) { SDL_JoystickSetVirtualAxis(stick_, axis, value); }
    void push(Game& game, SDL_GameControllerButton button)
    {
        // The game runs after the press and again after the release, so that it sees both.
        for (const bool down : {true, false}) {
            hold(button, down);
            game.run(0.1);
        }
    }

private:
    SDL_Joystick* stick_ = nullptr;
};

/// The game, at its title, on a machine with touch screen and game controllers, but no keyboard and no window.
class Devices : public testing::Test {
protected:
    // Members are built in this order and destroyed in reverse, so the machine is there for the
    // fight's whole life.
    const Machine machine;
    Fight fight;
    Game& game = fight.game;

    /// A finger at a place in shares of the screen's width and height.
    void finger(Uint32 type, Point place, SDL_FingerID id = 1)
    {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = id;
        event.tfinger.x = float(place.x), event.tfinger.y = float(place.y);
        // The event merely waits in SDL's queue. The run after it lets the game handle it, so
        // callers can check right away.
        SDL_PushEvent(&event);
        game.run(0.1);
    }
    /// What the player's devices hold down for the fight.
    static std::string held()
    {
        std::string keys;
        using enum GameInputAction;
        // The order of this list fixes the order of the letters: right and up together always read
        // "ru". An empty string means that nothing is held.
        for (const auto& [action, letter] : {std::pair{left, 'l'}, {right, 'r'}, {up, 'u'}, {down, 'd'}, {attack, 'A'},
                 {jump, 'J'}, {dash, 'D'}, {skill, 'S'}, {superSkill, 'U'}, {drevai, 'T'}})
            if (GameInputer::ask(GameInputType::P1, action, 0)) keys += letter;
        return keys;
    }
    void tap(Point place)
    {
        finger(SDL_FINGERDOWN, place);
        finger(SDL_FINGERUP, place);
    }
};
}

TEST_F(Devices, FirstControllerPlaysAndComesBack)
{
    Controller controller;
    controller.plugIn();
    game.run(0.1);
    controller.push(game, SDL_CONTROLLER_BUTTON_Y);
    game.run(1);
    controller.push(game, SDL_CONTROLLER_BUTTON_A);
    ASSERT_TRUE(game.until([&] { return game.screen<SelectFighterStage>(); }, 3));

    controller.unplug();
    game.run(1);
    // SDL gives the returning controller a new instance id, so the player must be joined to it
    // anew.
    controller.plugIn();
    game.run(0.1);
    controller.push(game, SDL_CONTROLLER_BUTTON_BACK);
    game.run(0.5);
    EXPECT_TRUE(Game::shows("TITLE")) << "the back button asks whether to leave";
}

TEST_F(Devices, SecondControllerPlaysWhenTheFirstHasLeft)
{
    Controller first, second;
    first.plugIn();
    second.plugIn();
    game.run(0.1);
    first.unplug();
    game.run(0.1);
    // The second controller has to take over the first player, as no other is left.
    second.push(game, SDL_CONTROLLER_BUTTON_Y);
    EXPECT_TRUE(Game::shows("VS CPU"));
    game.run(1);
    first.plugIn();
    game.run(0.1);
    first.push(game, SDL_CONTROLLER_BUTTON_A);
    EXPECT_TRUE(game.until([&] { return game.screen<SelectFighterStage>(); }, 3)) << "the first is back";
}

TEST_F(Devices, ControllersChangePlacesWithinAFrame)
{
    Controller first, second, third;
    first.plugIn();
    second.plugIn();
    game.run(0.1);
    // One comes and one goes between two frames, so the number of controllers stays at two.
    // Counting them would not show the change.
    third.plugIn();
    first.unplug();
    game.run(0.1);
    second.unplug();
    game.run(0.1);
    third.push(game, SDL_CONTROLLER_BUTTON_Y);
    EXPECT_TRUE(Game::shows("VS CPU"));
}

TEST_F(Devices, AnyControlOpensTheMenu)
{
    Controller controller;
    controller.plugIn();
    const std::function<void(bool)> controls[]{
        [&](bool down) { controller.hold(SDL_CONTROLLER_BUTTON_LEFTSTICK, down); },
        [&](bool down) { controller.hold(SDL_CONTROLLER_BUTTON_RIGHTSTICK, down); },
        [&](bool down) { controller.lean(SDL_CONTROLLER_AXIS_TRIGGERLEFT, down ? 32767 : 0); },
        [&](bool down) { controller.lean(SDL_CONTROLLER_AXIS_RIGHTY, down ? -32768 : 0); },
    };
    for (const auto& press : controls) {
        // Going by way of the credits brings up a fresh title, on which the menu is closed again.
        MainGame::I().goCredits();
        MainGame::I().goMenu();
        game.run(1);
        EXPECT_FALSE(Game::shows("VS CPU"));
        press(true);
        game.run(0.1);
        // The difference of the two addresses is the control's index, which names the failing one.
        EXPECT_TRUE(Game::shows("VS CPU")) << &press - controls;
        press(false);
    }
}

TEST_F(Devices, AnAnswerIsMeantForItsQuestionAlone)
{
    constexpr Point OK{0.87, 0.91}, BACK{0.93, 0.74};
    Controller controller;
    controller.plugIn();
    MainGame::I().goSelect();
    game.run(1);
    const std::function<void()> answers[]{
        [&] {
            controller.push(game, SDL_CONTROLLER_BUTTON_BACK);
            // The button that answers the question stays down for a second. On the screen beneath,
            // the same button would pick a fighter.
            controller.hold(SDL_CONTROLLER_BUTTON_A, true);
            game.run(1);
            controller.hold(SDL_CONTROLLER_BUTTON_A, false);
            game.run(0.1);
        },
        [&] {
            tap({0.5, 0.5});                        // asks for the pad
            tap(BACK);
            finger(SDL_FINGERDOWN, OK);
            // A finger that trembles by 0.01 on the button still makes one press, not a new one
            // with every motion.
            for (const double shake : {0.01, -0.01, 0.01}) finger(SDL_FINGERMOTION, {OK.x + shake, OK.y});
            finger(SDL_FINGERUP, OK);
        },
    };
    for (const auto& sayNo : answers) {
        sayNo();
        EXPECT_FALSE(Game::shows("TITLE?"));
        // Time enough for a stray press to reach the selection before it is checked.
        game.run(2);
        EXPECT_EQ(GameData::I().p1Select->fighter1, "") << "NO has picked a fighter";
    }
}

TEST_F(Devices, PauseAndFightDoNotShareAPress)
{
    Controller controller;
    controller.plugIn();
    fight.start(GameMode::TRAINING);
    ASSERT_TRUE(fight.toRound());
    game.run(1);
    controller.hold(SDL_CONTROLLER_BUTTON_A, true);     // a jump
    game.run(0.1);
    // The jump button is still down when the pause begins, and the same button chooses in the
    // pause menu. A press from before must not count there.
    controller.push(game, SDL_CONTROLLER_BUTTON_START);
    EXPECT_TRUE(fight.match.isPauseGame()) << "the held jump has chosen CONTINUE";
    controller.hold(SDL_CONTROLLER_BUTTON_A, false);
    game.run(0.1);

    controller.hold(SDL_CONTROLLER_BUTTON_DPAD_LEFT, true);
    // Both stay down when the fight goes on. The button has been used up by the menu and must not
    // become a jump, while the direction must act at once.
    controller.hold(SDL_CONTROLLER_BUTTON_A, true);     // CONTINUE
    game.until([&] { return !fight.match.isPauseGame(); }, 1);
    game.until([&] { return !fight.p1()->isInAir; }, 2);            // the jump from before
    // Moved off the wall, where walking left would change nothing.
    const double x = fight.p1()->x = 500;                           // it has taken him to the wall
    game.run(0.3);
    EXPECT_FALSE(fight.p1()->isInAir) << "CONTINUE has made him jump";
    EXPECT_LT(fight.p1()->x, x) << "a direction goes on";
}

TEST_F(Devices, WhoStrikesOnEndsNoPause)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    game.press(KEY_ESCAPE);
    // Three strikes in quick succession right after the pause has begun, as by someone who has not
    // noticed it yet. After a short rest the same key does choose.
    for (const int key : {'J', 'S', 'J'}) {
        game.press(key);
        game.run(0.1);
    }
    EXPECT_TRUE(fight.match.isPauseGame()) << "his blows have chosen";
    game.run(0.5);
    game.press('J');
    EXPECT_FALSE(fight.match.isPauseGame()) << "CONTINUE";
    // The first press pauses and the second ends the pause at once, with no rest between them.
    for (int i = 0; i < 2; ++i) game.press(KEY_ESCAPE);
    EXPECT_FALSE(fight.match.isPauseGame()) << "the key that pauses goes on at once";
}

TEST_F(Devices, AHeldButtonSilencesNoOther)
{
    Controller controller;
    controller.plugIn();
    const std::function<void(bool)> buttons[]{
        // The key and the trigger stay down through the whole round. The other buttons must go on
        // being seen as newly pressed.
        [&](bool down) { game.setKey('K', down); },
        [&](bool down) { controller.lean(SDL_CONTROLLER_AXIS_TRIGGERRIGHT, down ? 32767 : 0); },
    };
    for (const auto& hold : buttons) {
        SCOPED_TRACE(&hold - buttons);
        fight.start(GameMode::TRAINING);
        hold(true);
        game.run(0.1);
        game.press(KEY_ESCAPE);
        game.press('J');
        EXPECT_FALSE(fight.match.isPauseGame()) << "CONTINUE";
        game.press(KEY_ESCAPE);
        game.press(KEY_DOWN);
        controller.push(game, SDL_CONTROLLER_BUTTON_A);
        // Waiting a second shows that one press leads just one step on. The menu appears after the
        // second press.
        game.run(1);
        EXPECT_FALSE(Game::shows("VS CPU")) << "it was not pressed for this";
        controller.push(game, SDL_CONTROLLER_BUTTON_A);
        EXPECT_TRUE(Game::shows("VS CPU"));
        hold(false);
    }
}

TEST_F(Devices, APauseEndsNoCharge)
{
    // Must be set before start, which brings the fighters in.
    fight.fighter = "m189";
    fight.start(GameMode::TRAINING);
    game.run(1);
    const auto shown = [&] { return fight.p1()->getMC()->currentFrameName(); };
    // Both ways of ending the pause are tried. The casts give the list a single type, which the
    // loop needs.
    for (const int onward : {int(KEY_ESCAPE), int('J')}) {
        for (const int key : {'S', 'U'}) game.setKey(key, true);
        game.run(0.3);
        game.press(KEY_ESCAPE);
        game.press(onward);
        game.run(0.1);
        // The keys were held throughout, so the charge must still be going on, and letting go
        // afterwards must release it.
        EXPECT_EQ(shown(), "招2") << onward;
        for (const int key : {'S', 'U'}) game.setKey(key, false);
        game.run(0.1);
        EXPECT_EQ(shown(), "招21") << "lets go";
        // He has to stand again before the next round can charge anew.
        EXPECT_TRUE(game.until([&] { return shown() == "站立"; }, 5));
    }
}

TEST_F(Devices, NobodyIsCaughtInTheQuestionForKeys)
{
    Controller controller;
    controller.plugIn();
    game.run(0.1);
    MainGame::I().goOption();
    // Without a keyboard there are no keys to set, so the entry is missing. It is asked for again
    // below, with a keyboard.
    EXPECT_FALSE(Game::shows("KEY SET"));
    MainGame::I().goMenu();
    Stage::I().keyboard = true;
    MainGame::I().goOption();
    controller.push(game, SDL_CONTROLLER_BUTTON_A);
    game.run(0.5);

    const std::function<void()> waysOut[]{
        [&] { game.press(KEY_ESCAPE); },
        [&] { controller.push(game, SDL_CONTROLLER_BUTTON_BACK); },
        [&] { controller.push(game, SDL_CONTROLLER_BUTTON_A); },
        [&] { tap({0.5, 0.5}), tap({0.93, 0.74}); },
    };
    for (const auto& leave : waysOut) {
        controller.push(game, SDL_CONTROLLER_BUTTON_A);
        // HOME and J answer the first questions, so every way out is tried with the set half
        // filled.
        game.press(KEY_HOME);
        game.press('J');
        ASSERT_TRUE(Game::shows("请按下一个键设置【左】"));
        leave();
        EXPECT_FALSE(Game::shows("PUSH A KEY"));
        EXPECT_FALSE(Game::shows("HOME")) << "half a set of keys is not kept";
    }
}

TEST_F(Devices, ControlsOfAControllerCanBeLearned)
{
    Controller controller;
    controller.plugIn();
    game.run(0.1);
    const std::string id = JoySticker::getDeviceId(0);
    const auto learned = [&](bool justDown) {
        const auto set = JoySticker::getDownKey(id, justDown);
        // The control's number with the sign of its value, or nothing when no control is down.
        return set ? std::to_string(set->id) + (set->value > 0 ? "+" : "-") : "";
    };
    // Asked for what is just down, the answer comes once for a press and is then empty, while
    // asking for what is held goes on answering. The second turn shows that a release makes the
    // control new again.
    for (int press = 0; press < 2; ++press) {
        EXPECT_EQ(learned(true), "");
        controller.hold(SDL_CONTROLLER_BUTTON_Y, true);
        game.run(0.1);
        EXPECT_EQ(learned(true), "7+");
        EXPECT_EQ(learned(true), "");
        EXPECT_EQ(learned(false), "7+");
        controller.hold(SDL_CONTROLLER_BUTTON_Y, false);
        game.run(0.1);
    }
    controller.lean(SDL_CONTROLLER_AXIS_LEFTX, -30000);
    game.run(0.1);
    EXPECT_EQ(learned(true), "0-");
    // A controller with an unknown id has nothing down, although the stick of the real one is
    // still leaning.
    EXPECT_EQ(JoySticker::getDownKey("another"), std::nullopt);
}

TEST_F(Devices, EveryControlOfAControllerDoesItsOwn)
{
    Controller controller;
    controller.plugIn();
    fight.start(GameMode::TRAINING);
    const std::pair<SDL_GameControllerButton, const char*> buttons[]{
        {SDL_CONTROLLER_BUTTON_DPAD_LEFT, "l"}, {SDL_CONTROLLER_BUTTON_DPAD_RIGHT, "r"}, {SDL_CONTROLLER_BUTTON_DPAD_UP, "u"},
        {SDL_CONTROLLER_BUTTON_DPAD_DOWN, "d"}, {SDL_CONTROLLER_BUTTON_X, "A"}, {SDL_CONTROLLER_BUTTON_A, "J"},
        {SDL_CONTROLLER_BUTTON_B, "D"}, {SDL_CONTROLLER_BUTTON_Y, "S"}, {SDL_CONTROLLER_BUTTON_RIGHTSHOULDER, "U"}};
    for (const auto& [button, action] : buttons) {
        controller.hold(button, true);
        game.run(0.1);
        EXPECT_EQ(held(), action);
        // Released without a run, so the next button goes down in the same frame. The check then
        // shows that the old action has ended as well as that the new one has begun.
        controller.hold(button, false);
    }
    const std::tuple<SDL_GameControllerAxis, Sint16, const char*> axes[]{
        {SDL_CONTROLLER_AXIS_LEFTX, -30000, "l"}, {SDL_CONTROLLER_AXIS_LEFTX, 30000, "r"},
        {SDL_CONTROLLER_AXIS_LEFTY, -30000, "u"}, {SDL_CONTROLLER_AXIS_LEFTY, 30000, "d"},
        {SDL_CONTROLLER_AXIS_TRIGGERRIGHT, 30000, "T"}};
    for (const auto& [axis, value, action] : axes) {
        controller.lean(axis, value);
        game.run(0.1);
        EXPECT_EQ(held(), action);
        controller.lean(axis, 0);
    }
    game.run(0.1);
    EXPECT_EQ(held(), "");
}

/// What the save file says of the player's controller.
class SavedController : public testing::TestWithParam<const char*> {};

TEST_P(SavedController, GivesWayToOneThatIsThere)
{
    const Machine machine;
    Controller controller;
    controller.plugIn();
    // The parameter goes into the save as it stands, so the text values bring their own quotes and
    // null comes without any. The controller is already plugged in when the game reads this.
    Game game(R"({"id":"gax3.01","config":{"extend_config":{"joy_p1":{"deviceId":)" + std::string(GetParam()) + "}}}}");
    game.toTitle();
    controller.push(game, SDL_CONTROLLER_BUTTON_Y);
    game.run(1);
    Controller second;
    second.plugIn();
    game.run(0.1);
    // The player holds the first controller by now. It leaves while another is there, comes back,
    // and must serve again.
    controller.unplug();
    game.run(0.1);
    controller.plugIn();
    game.run(0.1);
    controller.push(game, SDL_CONTROLLER_BUTTON_A);
    EXPECT_TRUE(game.until([&] { return game.screen<SelectFighterStage>(); }, 3));
}
INSTANTIATE_TEST_SUITE_P(, SavedController, testing::Values("null", "\"\"", "\"lost\""));

TEST_F(Devices, PictureTurnsOverWithTheMachine)
{
    const auto hold = [this](double upright) {
        SDL_Event event{};
        event.type = SDL_SENSORUPDATE;
        // The upright share of gravity: 1 for a machine standing on one side, -1 on the other,
        // near 0 lying flat.
        event.sensor.data[1] = float(upright * SDL_STANDARD_GRAVITY);
        SDL_PushEvent(&event);
        game.run(0.1);
        return std::string(SDL_GetHint(SDL_HINT_ORIENTATIONS));
    };
    game.run(0.1);
    EXPECT_EQ(SDL_GetHint(SDL_HINT_ORIENTATIONS), std::string("LandscapeLeft LandscapeRight")) << "the machine chooses";
    // The rows build on each other. -0.7 is not enough to turn the picture but -0.9 is, and then
    // 0.7 is not enough to turn it back but 0.9 is, so it does not flicker near the middle.
    const std::pair<double, const char*> turns[]{{0.1, "LandscapeLeft"},   {-0.7, "LandscapeLeft"}, {-0.9, "LandscapeRight"},
                                                 {0.7, "LandscapeRight"}, {0.9, "LandscapeLeft"}};
    for (const auto& [upright, side] : turns) EXPECT_EQ(hold(upright), side) << upright;
}

TEST_F(Devices, TouchPadPlaysAFight)
{
    constexpr Point OK{0.87, 0.91}, BACK{0.93, 0.74}, UP{0.14, 0.68}, RIGHT{0.22, 0.82}, ATTACK{0.77, 0.82}, PAUSE{0.5, 0.92};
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
    const auto nobody = makeRef<FighterKeyCtrl>();                  // in place of the computer, who might strike first
    nobody->inputType = GameInputType::P2;
    // His new controller listens to the second player's keys, which nobody presses in this test.
    fight.p2()->setActionCtrl(nobody);

    const Ref<FighterMain> player = fight.p1();
    const double start = player->x;
    finger(SDL_FINGERDOWN, RIGHT, 1);
    game.run(0.3);
    EXPECT_GT(player->x, start);
    finger(SDL_FINGERDOWN, ATTACK, 2);              // with the other hand
    EXPECT_TRUE(FighterActionState::isAttacking(player->actionState));
    finger(SDL_FINGERUP, RIGHT, 1);
    finger(SDL_FINGERUP, ATTACK, 2);

    tap(PAUSE);
    game.run(0.5);
    const int time = match.gameRunData.gameTime;
    game.run(5);
    // The match's clock counts down, so an unchanged value means that it stands still.
    EXPECT_EQ(match.gameRunData.gameTime, time);
    tap(UP);                                        // the menu pad has come in its place
    tap(OK);
    game.run(0.3);
    EXPECT_TRUE(Game::shows("BACK")) << "the move list";
    tap({0.3, 0.3});
    EXPECT_FALSE(Game::shows("BACK")) << "its picture leaves no room for the pad, so any touch leads back";
    finger(SDL_FINGERDOWN, BACK);
    // The finger went down on the menu pad's button, and the pad changed beneath it. Sliding on
    // must not press what now lies there.
    finger(SDL_FINGERMOTION, {0.93, 0.79});
    EXPECT_FALSE(GameInputer::dash(GameInputType::P1)) << "the fight's pad has come under the finger";
    finger(SDL_FINGERUP, BACK);
    game.run(5);
    EXPECT_LT(match.gameRunData.gameTime, time);
}

TEST_F(Devices, TouchPadStaysWhileTheOpponentUsesKeys)
{
    constexpr Point ATTACK{0.77, 0.82};
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    tap({0.5, 0.5});                                // asks for the pad
    // Presses a key first and then touches the place of the attack button, so the answer tells
    // whether the pad is still there.
    const auto heldAfter = [&](int key) {
        game.press(key);
        finger(SDL_FINGERDOWN, ATTACK);
        const std::string keys = held();
        finger(SDL_FINGERUP, ATTACK);
        return keys;
    };
    EXPECT_EQ(heldAfter(KEY_RIGHT), "A");
    EXPECT_EQ(heldAfter('D'), "") << "a key of one's own puts the pad away";
}

TEST_F(Devices, PointerLeavesThePictureOfWhoPlaysByKeys)
{
    // Asked with SDL_QUERY, SDL tells the pointer's state without changing it.
    const auto shows = [] { return SDL_ShowCursor(SDL_QUERY) == SDL_ENABLE; };
    const auto moveMouse = [this] {
        SDL_Event moved{};
        moved.type = SDL_MOUSEMOTION;
        SDL_PushEvent(&moved);
        game.run(0.1);
    };
    moveMouse();
    EXPECT_TRUE(shows());
    game.press('D');
    EXPECT_FALSE(shows());
    moveMouse();
    EXPECT_TRUE(shows());
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    ASSERT_TRUE(fight.toRound());
    // On the title a key of the first player hid the pointer; this one belongs to the second
    // player, who has no say in it.
    game.press(KEY_RIGHT);
    EXPECT_TRUE(shows()) << "the opponent's key leaves it to who plays with the mouse";
}

TEST_F(Devices, FightPadFollowsASlidingThumb)
{
    // Set before the first touch, so that the pad is built in this layout.
    GameInterfaceManager::config.joyMode = 1;
    tap({0.5, 0.5});                                // asks for the pad
    fight.start(GameMode::TRAINING);
    ASSERT_TRUE(fight.toRound());

    struct Slide {
        Point place;
        const char* held;
    };
    const auto slide = [&](const std::vector<Slide>& way) {
        for (const Slide& step : way) {
            // The first place puts the finger down and the others move it, so one slide is a
            // single touch from beginning to end.
            finger(&step == &way.front() ? SDL_FINGERDOWN : SDL_FINGERMOTION, step.place);
            EXPECT_EQ(held(), step.held) << step.place.x << ", " << step.place.y;
        }
        finger(SDL_FINGERUP, way.back().place);
        EXPECT_EQ(held(), "");
    };
    // Over the arrow, out of it to the right, and back: the arrow has come along, so a little way back turns round.
    slide({{{0.07, 0.81}, "l"}, {{0.2, 0.7}, "ru"}, {{0.14, 0.81}, ""}, {{0.29, 0.81}, "r"}, {{0.3, 0.81}, "r"},
        {{0.13, 0.81}, "l"}});
    // From one button to another, and off both
    slide({{{0.86, 0.93}, "J"}, {{0.77, 0.82}, "A"}, {{0.6, 0.6}, ""}});

    // The other layout, along the sides of the jump button
    GameInterfaceManager::config.joyMode = 0;
    // The pad already stands in the other layout, so it must be built anew for the setting to
    // show.
    ScreenPadManager::reBuild();
    slide({{{0.85, 0.9}, "A"}, {{0.94, 0.92}, "J"}, {{0.89, 0.83}, "S"}, {{0.94, 0.805}, "D"}});
}

TEST_F(Devices, TapsReachWhatWaitsForThem)
{
    auto box = makeRef<Box>(100, 100);
    MainGame::I().root()->add(box);
    std::string heard;
    ScreenPadManager::addTouchListener(box, [&](Node*) { heard += "tap "; });
    finger(SDL_FINGERDOWN, {0.5, 0.5});             // the first touch only asks for the pad
    // This is the one tap that counts: a finger lifted on the visible box, though it came down
    // elsewhere. Lifted beside the box, or on it while hidden, it is not heard.
    finger(SDL_FINGERUP, {0.05, 0.05});
    finger(SDL_FINGERUP, {0.5, 0.5});
    box->visible = false;
    finger(SDL_FINGERDOWN, {0.05, 0.05});
    finger(SDL_FINGERUP, {0.05, 0.05});
    EXPECT_EQ(heard, "tap ");
}

TEST_F(Devices, CreditsLeadToTheWebsites)
{
    const std::string browser = game.storage / "xdg-open", asked = game.storage / "asked";
    // Takes the place of the system's command for opening links and writes down what it was asked
    // for. The text is written under another name and then moved, so the file never exists half
    // written.
    std::ofstream(browser) << "#!/bin/sh\necho \"$1\" > " << asked << ".part && mv " << asked << ".part " << asked << "\n";
    std::filesystem::permissions(browser, std::filesystem::perms::owner_all);
    // The test's folder goes in front, so that this command is found before the system's own.
    setenv("PATH", (game.storage.string() + ":" + getenv("PATH")).c_str(), 1);
    MainGame::I().goCredits();
    game.run(0.5);
    tap({0.3, 0.2});                                // a name
    tap({0.3, 0.56});
    // The command runs in a process of its own, so the test waits for its file, two seconds at
    // most.
    for (int i = 0; i < 200 && !std::filesystem::exists(asked); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    std::string address;
    std::ifstream(asked) >> address;
    EXPECT_EQ(address, "https://forum.hundred-bells.example/?dwi_mobV2.0");

    std::filesystem::remove(asked);
    MainGame::I().goMenu();
    game.run(0.5);
    tap({0.3, 0.56});
    // Nothing should happen here, so there is nothing to wait for but a moment in which a wrong
    // start would show.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_FALSE(std::filesystem::exists(asked)) << "the link has gone with its screen";
}

TEST(Window, FightWaitsWhileSomethingElseIsInFront)
{
    const Machine machine;
    Fight fight;
    const auto turn = [](Uint8 kind) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = kind;
        SDL_PushEvent(&event);
    };
    // The focus goes before the fight is started, so loading ends while the player is away.
    turn(SDL_WINDOWEVENT_FOCUS_LOST);
    fight.start(GameMode::SINGLE_VS_CPU);
    EXPECT_FALSE(fight.toRound()) << "it has loaded meanwhile, and begun without the player";
    turn(SDL_WINDOWEVENT_FOCUS_GAINED);
    ASSERT_TRUE(fight.toRound());
    // Pairs of what stops the fight and what lets it go on: the window's focus, and an advert that
    // a touch ends.
    const std::function<void()> interruptions[][2]{
        {[&] { turn(SDL_WINDOWEVENT_FOCUS_LOST); }, [&] { turn(SDL_WINDOWEVENT_FOCUS_GAINED); }},
        {[] { MobileCtrler::I().adPause(); }, [] { Stage::I().touch({TouchEvent::Begin, 0, 1, 1}); }},
    };
    for (const auto& [stop, goOn] : interruptions) {
        // The reference follows the running clock, and the copy beside it keeps the value from
        // before the interruption.
        const int& time = fight.match.gameRunData.gameTime;
        const int before = time;
        stop();
        fight.game.run(5);
        EXPECT_EQ(time, before);
        goOn();
        fight.game.run(5);
        EXPECT_LT(time, before);

        fight.game.press(KEY_ESCAPE);
        stop();
        fight.game.run(1);
        goOn();
        fight.game.run(1);
        EXPECT_TRUE(fight.match.isPauseGame()) << "the player's own pause is his to end";
        // Ends the player's pause, so that the next pair starts with a running fight.
        fight.game.press(KEY_ESCAPE);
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
    // Mode 1 keeps the picture's shape: at 1280 by 720 the scale is 720 / 600 = 1.2, so it is 960
    // wide with 160 free on either side. At 600 by 900 the width decides: 0.75, so 450 high with
    // 225 above. Mode 0 stretches it over everything.
    for (const Fit& fit : {Fit{1280, 720, 1, {160, 0, 960, 720}}, Fit{1280, 720, 0, {0, 0, 1280, 720}},
                           Fit{600, 900, 1, {0, 225, 600, 450}}, Fit{800, 600, 1, {0, 0, 800, 600}}}) {
        Stage::I().screenWidth = fit.width;
        Stage::I().screenHeight = fit.height;
        GameInterfaceManager::config.screenMode = fit.screenMode;
        // The new size and mode take effect here, so both must be set before.
        Stage::I().resized();
        EXPECT_EQ(MainGame::I().root()->matrix() * Rect({0, 0, 800, 600}), fit.place) << fit.width << " " << fit.screenMode;
    }
}
