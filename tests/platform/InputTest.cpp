/*
 * Feeds SDL events and virtual controllers to the platform layer and compares what the stage's
 * listeners hear, written as short text. A test pushes events, then hear() pumps one or more
 * frames and hands back the text gathered since the last call. Since some events are held for a
 * later frame, many tests look at one frame at a time. Keys and controls stay down from one step
 * to the next, so the order of the steps matters.
 */
#include "platform/Device.h"
#include "platform/display/Stage.h"
#include <SDL.h>
#include <gtest/gtest.h>

namespace {
/// What the stage hears of the machine's events, as text.
class Input : public testing::Test {
protected:
    void SetUp() override
    {
        openDevice({.window = false, .sound = false});
        Stage& stage = Stage::I();
        stage.key.add(this, [this](const KeyEvent& key) { say((key.down ? "+" : "-") + std::to_string(key.code)); });
        stage.touch.add(this, [this](const TouchEvent& touch) {
            // The phase picks its letter out of "bme", and the place is cut to whole numbers:
            // "b1(400,300)" is touch 1 in phase 0 at x 400, y 300.
            say(std::string(1, "bme"[touch.phase]) + std::to_string(touch.id) + "(" + std::to_string(int(touch.x)) + "," +
                std::to_string(int(touch.y)) + ")");
        });
        stage.controller.add(this, [this](const ControllerEvent& event) {
            id = event.id;
            if (event.kind == ControllerEvent::Control) {
                // Values are told in hundredths: "1=100" is control 1 at 1.0, "1=-100" the same
                // control at -1.0.
                say(std::to_string(event.control) + "=" + std::to_string(int(event.value * 100)));
            } else {
                say(event.kind == ControllerEvent::Added ? "added" : "removed");
            }
        });
        // Whatever opening the device has left in the queue is heard here and dropped, so that
        // each test starts with an empty text.
        pumpEvents();
        heard.clear();
    }
    void TearDown() override { closeDevice(); }
    void say(const std::string& what) { heard += heard.empty() ? what : " " + what; }
    /// Over a few frames.
    std::string hear(int frames = 5)
    {
        // Five frames leave room for events that are held back; hear(1) shows what a single frame
        // lets through.
        for (int i = 0; i < frames; ++i) pumpEvents();
        return std::exchange(heard, {});
    }

    void key(SDL_Keycode sym, SDL_Scancode place, bool down, bool repeat = false)
    {
        SDL_Event event{};
        event.type = down ? SDL_KEYDOWN : SDL_KEYUP;
        event.key.repeat = repeat;
        // SDL's order is place first, then symbol, the reverse of this method's parameters.
        event.key.keysym = {place, sym, 0, 0};
        SDL_PushEvent(&event);
    }
    void finger(Uint32 type, SDL_FingerID finger, float x, float y)
    {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = finger;
        event.tfinger.x = x, event.tfinger.y = y;
        SDL_PushEvent(&event);
    }

    std::string heard, id;
};
}

TEST_F(Input, KeysHaveTheNumbersOfTheKeyMaps)
{
    // Symbol, place, expected number. Where symbol and place disagree the place decides: a Z typed
    // where W lies gives 87, not 90.
    const std::tuple<SDL_Keycode, SDL_Scancode, int> keys[]{{SDLK_a, SDL_SCANCODE_A, 65}, {SDLK_z, SDL_SCANCODE_Z, 90},
        // By their place, whatever a country writes there
        {SDLK_z, SDL_SCANCODE_W, 87}, {U'ı', SDL_SCANCODE_I, 73}, {U'ц', SDL_SCANCODE_W, 87}, {SDLK_AMPERSAND, SDL_SCANCODE_1, 49},
        {SDLK_m, SDL_SCANCODE_SEMICOLON, 186}, {SDLK_0, SDL_SCANCODE_0, 48}, {SDLK_KP_0, SDL_SCANCODE_KP_0, 96},
        {SDLK_KP_9, SDL_SCANCODE_KP_9, 105}, {SDLK_LEFT, SDL_SCANCODE_LEFT, 37}, {SDLK_DOWN, SDL_SCANCODE_DOWN, 40},
        {SDLK_ESCAPE, SDL_SCANCODE_ESCAPE, 27}, {SDLK_DELETE, SDL_SCANCODE_DELETE, 46}, {SDLK_SPACE, SDL_SCANCODE_SPACE, 32}};
    for (const auto& [sym, place, code] : keys) {
        key(sym, place, true);
        // A repeat while the key is down must add nothing to the one press and one release.
        key(sym, place, true, true);
        key(sym, place, false);
        EXPECT_EQ(hear(), "+" + std::to_string(code) + " -" + std::to_string(code));
    }
    // Keys without a number of their own are swallowed.
    key(SDLK_VOLUMEUP, SDL_SCANCODE_VOLUMEUP, true);
    key(SDLK_AC_BACK, SDL_SCANCODE_AC_BACK, true);          // of a telephone, where it would end the game by mistake
    EXPECT_EQ(hear(), "");
}

TEST_F(Input, EveryPressAndEveryGapLastsAFrame)
{
    // J changes at most once a frame, so its four changes take four frames. K is another key, but
    // keeps its turn behind them and comes in the frame of J's last release.
    for (const bool down : {true, false, true, false}) key(SDLK_j, SDL_SCANCODE_J, down);
    key(SDLK_k, SDL_SCANCODE_K, true);
    for (const char* frame : {"+74", "-74", "+74", "-74 +75"}) EXPECT_EQ(hear(1), frame);
    // K is already down for the stage, so the repeat is dropped and only the release is heard.
    key(SDLK_k, SDL_SCANCODE_K, true, true);                // of one that has been held for long
    key(SDLK_k, SDL_SCANCODE_K, false);
    EXPECT_EQ(hear(1), "-75");
}

TEST_F(Input, ADirectionCountsForTheBlowInWhoseFrameItIsLetGo)
{
    Stage::I().directions = {'W', 'S'};
    const auto press = [this](const std::vector<std::pair<char, bool>>& keys) {
        // Letters run without gaps in both SDL lists, so 'W' - 'A' = 22 leads from A to W in each.
        for (const auto& [letter, down] : keys) key(SDLK_a + letter - 'A', SDL_Scancode(SDL_SCANCODE_A + letter - 'A'), down);
    };
    press({{'W', true}});
    EXPECT_EQ(hear(), "+87");
    // W is let go after J was pressed in the same frame, so its release waits for the next one,
    // while K goes past it. The new press of W needs a frame after that release, and J's release
    // stays behind it.
    press({{'J', true}, {'W', false}, {'K', true}, {'W', true}, {'J', false}});
    for (const char* frame : {"+74 +75", "-87", "+87 -74"}) EXPECT_EQ(hear(1), frame);

    // Here W is let go before J is pressed, so nothing has to wait and all four changes share a
    // frame.
    press({{'S', true}, {'W', false}, {'J', true}, {'K', false}});
    EXPECT_EQ(hear(1), "+83 -87 +74 -75") << "it turns round, and goes from blow to blow, as fast as before";

    const int place =
        SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX, SDL_CONTROLLER_BUTTON_MAX, 0);
    // Takes the news of the added controller out of the text.
    hear();
    SDL_Event button{}, stick{};
    button.type = SDL_CONTROLLERBUTTONDOWN;
    // Attaching gives a device index, but events name a controller by its instance id.
    button.cbutton.which = stick.caxis.which = SDL_JoystickGetDeviceInstanceID(place);
    button.cbutton.button = SDL_CONTROLLER_BUTTON_X;
    button.cbutton.state = SDL_PRESSED;
    stick.type = SDL_CONTROLLERAXISMOTION;
    stick.caxis.axis = SDL_CONTROLLER_AXIS_LEFTY;
    const auto lean = [&stick](Sint16 value) {
        stick.caxis.value = value;
        SDL_PushEvent(&stick);
    };
    // SDL counts up as negative, the stage as positive: -32767 is heard as 100.
    lean(-32767);
    EXPECT_EQ(hear(), "1=100");
    SDL_PushEvent(&button);
    // Letting the stick go counts like letting go of a direction key: it waits a frame after the
    // blow.
    lean(0);
    for (const char* frame : {"6=100", "1=0"}) EXPECT_EQ(hear(1), frame);
    SDL_PushEvent(&button);
    // The stick leaves the middle instead of returning to it, so nothing waits, and of two values
    // in one frame only the last is heard.
    for (const Sint16 value : {10000, 32767}) lean(value);
    EXPECT_EQ(hear(1), "6=100 1=-100") << "it has gone on";
}

TEST_F(Input, FingersAndTheMouseAreTouches)
{
    // SDL gives fingers as fractions of the window, here 800 by 600: .5 and .5 become 400 and 300.
    // Touch numbers start at 1 and are used again: 902 gets the 1 that 900 gave up.
    finger(SDL_FINGERDOWN, 900, .5, .5);
    finger(SDL_FINGERDOWN, 901, 0, 1);
    finger(SDL_FINGERUP, 900, .5, .25);
    finger(SDL_FINGERDOWN, 902, .25, .25);
    finger(SDL_FINGERMOTION, 901, .125, 1);
    finger(SDL_FINGERMOTION, 77, 0, 0);                     // never went down
    EXPECT_EQ(hear(), "b1(400,300) b2(0,600) e1(400,150) b1(200,150) m2(100,600)");

    SDL_Event event{};
    event.type = SDL_MOUSEMOTION;
    // Moving the mouse with no button down is no touch.
    SDL_PushEvent(&event);
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = 10, event.button.y = 20;
    SDL_PushEvent(&event);
    // Only the type changes, so the release carries the button and place of the press. The mouse
    // is touch 0.
    event.type = SDL_MOUSEBUTTONUP;
    SDL_PushEvent(&event);
    EXPECT_EQ(hear(), "b0(10,20) e0(10,20)");
}

TEST_F(Input, AControllerKeepsItsIdWhenItComesBack)
{
    const auto plugIn = [] {
        return SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX, SDL_CONTROLLER_BUTTON_MAX, 0);
    };
    const int first = plugIn();
    ASSERT_GE(first, 0);
    EXPECT_EQ(hear(), "added");
    const std::string firstId = id;
    plugIn();
    EXPECT_EQ(hear(), "added");
    // Two controllers of the same kind still need ids of their own.
    EXPECT_NE(id, firstId);

    // Virtual axes and buttons are set through an open joystick, not through its index.
    SDL_Joystick* stick = SDL_JoystickOpen(first);
    SDL_JoystickSetVirtualAxis(stick, SDL_CONTROLLER_AXIS_LEFTY, 1);
    hear();                                                 // with the first change, newer libraries tell how all of it stands
    SDL_JoystickSetVirtualAxis(stick, SDL_CONTROLLER_AXIS_LEFTY, -32768);
    EXPECT_EQ(hear(), "1=100");
    // Only the upright axis changes its sign: left stays negative.
    SDL_JoystickSetVirtualAxis(stick, SDL_CONTROLLER_AXIS_LEFTX, -32768);
    EXPECT_EQ(hear(), "0=-100");
    SDL_JoystickSetVirtualButton(stick, SDL_CONTROLLER_BUTTON_X, 1);
    EXPECT_EQ(hear(), "6=100");
    // The directional pad has a control number of its own and isn't mixed with the stick on
    // control 1.
    SDL_JoystickSetVirtualButton(stick, SDL_CONTROLLER_BUTTON_DPAD_UP, 1);
    EXPECT_EQ(hear(), "16=100");
    SDL_JoystickClose(stick);

    SDL_JoystickDetachVirtual(first);
    // Searches for the word alone, because controls are still held and may be told of in the same
    // text.
    EXPECT_NE(hear().find("removed"), std::string::npos);
    plugIn();
    EXPECT_EQ(hear(), "added");
    // The second controller is still plugged in, so the id that comes back must be the one set
    // free, not a new one.
    EXPECT_EQ(id, firstId);
}
