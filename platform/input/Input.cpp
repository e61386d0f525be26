/*
 * Turns SDL events into calls of the stage's listeners, and separately into a Press for callers
 * that only care what went down or up. handleInput sorts events by type; the send functions
 * translate numbers and positions and then tell each listener under a guard of its own. The
 * fingers on the screen and the state of the mouse button are remembered between events, while
 * pressOf keeps nothing.
 */
#include "platform/input/Input.h"
#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include <algorithm>
#include <cstdlib>
#include <tuple>
#include <vector>

namespace {
constexpr int mouse = 0;                    // fingers count from 1
std::vector<SDL_FingerID> fingers;          // those on the screen; a place that is free holds `nobody`
constexpr SDL_FingerID nobody = -1;
bool mouseDown = false;

/// The finger's number: the lowest free one for a new finger, 0 for an unknown one.
int numberOf(SDL_FingerID finger, bool begins)
{
    // When fingers 1 and 2 are down and the first is lifted, the next new finger becomes 1 again
    // and the other stays 2.
    auto place = std::find(fingers.begin(), fingers.end(), finger);
    if (place == fingers.end()) {
        if (!begins) return 0;
        place = std::find(fingers.begin(), fingers.end(), nobody);
        if (place == fingers.end()) place = fingers.insert(place, nobody);
        *place = finger;
    }
    return int(place - fingers.begin()) + 1;
}

void sendTouch(const TouchEvent& touch)
{
    Stage::I().touch.each([&](auto& listener) { guarded("Touch", [&] { listener(touch); }); });
}

void sendKey(const SDL_KeyboardEvent& event)
{
    const int code = keyCode(event.keysym);
    // A key that is held down is reported once, not at each repeat.
    if (code == 0 || event.repeat) return;
    Stage::I().keyboard = true;
    const KeyEvent key{code, event.type == SDL_KEYDOWN};
    Stage::I().key.each([&](auto& listener) { guarded("Key", [&] { listener(key); }); });
}

void sendFinger(const SDL_TouchFingerEvent& event)
{
    const int id = numberOf(event.fingerId, event.type == SDL_FINGERDOWN);
    if (id == 0) return;
    const auto phase = event.type == SDL_FINGERDOWN ? TouchEvent::Begin
        : event.type == SDL_FINGERUP                ? TouchEvent::End
                                                    : TouchEvent::Move;
    // The place is freed before the listeners hear of it; they still get the old number, which is
    // already in `id`.
    if (phase == TouchEvent::End) fingers[id - 1] = nobody;
    // SDL gives fingers as a share of the window, from 0 to 1: 0.5 on a screen 1920 wide is pixel
    // 960.
    sendTouch({phase, id, event.x * Stage::I().screenWidth, event.y * Stage::I().screenHeight});
}

/// The mouse counts in the window's own units, of which a fine screen has fewer than pixels.
void sendMouse(TouchEvent::Phase phase, Uint32 windowId, int x, int y)
{
    int width = 0;
    if (SDL_Window* window = SDL_GetWindowFromID(windowId)) SDL_GetWindowSize(window, &width, nullptr);
    // A window of 1280 units on 2560 pixels gives 2, so x = 100 becomes 200. Without a window or
    // width the factor is 1, which also avoids dividing by zero.
    const double pixels = width > 0 ? Stage::I().screenWidth / width : 1;
    sendTouch({phase, mouse, x * pixels, y * pixels});
}
}

void handleInput(const SDL_Event& event)
{
    switch (event.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP: sendKey(event.key); break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: sendFinger(event.tfinger); break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button != SDL_BUTTON_LEFT) break;
        // Remembered so that movements count as touch only while the button is held.
        mouseDown = event.type == SDL_MOUSEBUTTONDOWN;
        sendMouse(mouseDown ? TouchEvent::Begin : TouchEvent::End, event.button.windowID, event.button.x, event.button.y);
        break;
    case SDL_MOUSEMOTION:
        SDL_ShowCursor(SDL_ENABLE);
        if (mouseDown) sendMouse(TouchEvent::Move, event.motion.windowID, event.motion.x, event.motion.y);
        break;
    case SDL_SENSORUPDATE: handleAccelerometer(event.sensor); break;
    default: handleController(event); break;
    }
}

std::optional<Press> pressOf(const SDL_Event& event)
{
    if (event.type == SDL_KEYDOWN && event.key.repeat) return {};
    // These are three views of one union; only the one that fits the event's type may be read.
    const auto& [key, button, axis] = std::tie(event.key, event.cbutton, event.caxis);
    switch (event.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        // The number is the key's place, not its sign; only the test for a direction goes through
        // keyCode.
        return Press{Press::Key, key.keysym.scancode, event.type == SDL_KEYDOWN,
            Stage::I().directions.contains(keyCode(key.keysym))};
    case SDL_CONTROLLERBUTTONDOWN:
    case SDL_CONTROLLERBUTTONUP:
        return Press{Press::Button, button.button, event.type == SDL_CONTROLLERBUTTONDOWN,
            button.button >= SDL_CONTROLLER_BUTTON_DPAD_UP && button.button <= SDL_CONTROLLER_BUTTON_DPAD_RIGHT};
    case SDL_CONTROLLERAXISMOTION:
        // Only the two axes of the left stick make presses; the right stick and the triggers do
        // not.
        if (axis.axis > SDL_CONTROLLER_AXIS_LEFTY) return {};
        // Past half way, 16383 of 32767, the stick counts as down on either side. Each movement
        // gives a Press, so the same state can come many times in a row.
        return Press{Press::Stick, axis.axis, std::abs(axis.value) > SDL_JOYSTICK_AXIS_MAX / 2, true};
    case SDL_FINGERDOWN:
    case SDL_MOUSEBUTTONDOWN: return Press{Press::Touch, 0, true};
    case SDL_FINGERUP:
    case SDL_MOUSEBUTTONUP: return Press{Press::Touch, 0, false};
    default: return {};
    }
}
