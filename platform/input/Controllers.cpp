#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include "platform/input/Input.h"
#include <SDL.h>
#include <algorithm>
#include <vector>

namespace {
struct Controller {
    SDL_GameController* device;
    SDL_JoystickID number;
    std::string id;
};
std::vector<Controller> controllers;

/// Control numbers of the game, by the machine's numbers of buttons and axes; -1 for those that it doesn't know.
constexpr int buttons[]{4, 5, 6, 7, 12, -1, 13, 14, 15, 8, 9, 16, 17, 18, 19};
constexpr int axes[]{0, 1, 2, 3, 11, 10};
static_assert(SDL_CONTROLLER_BUTTON_DPAD_RIGHT == 14 && SDL_CONTROLLER_AXIS_TRIGGERRIGHT == 5);

void send(const ControllerEvent& event)
{
    Stage::I().controller.each([&](auto& listener) { guarded("Controller", [&] { listener(event); }); });
}

/// The kind of controller, and which of that kind: the same after it was unplugged.
std::string idOf(SDL_GameController* device)
{
    char kind[33];
    SDL_JoystickGetGUIDString(SDL_JoystickGetGUID(SDL_GameControllerGetJoystick(device)), kind, sizeof kind);
    for (int count = 1;; ++count) {
        const std::string id = count == 1 ? kind : std::string(kind) + "#" + std::to_string(count);
        if (std::none_of(controllers.begin(), controllers.end(), [&](auto& known) { return known.id == id; })) return id;
    }
}

void add(int index)
{
    SDL_GameController* device = SDL_GameControllerOpen(index);
    if (!device) return trace(std::string("A game controller cannot be used: ") + SDL_GetError());
    const SDL_JoystickID number = SDL_JoystickInstanceID(SDL_GameControllerGetJoystick(device));
    controllers.push_back({device, number, idOf(device)});
    send({ControllerEvent::Added, std::string(controllers.back().id)});
}

void remove(size_t place)
{
    const std::string id = controllers[place].id;
    SDL_GameControllerClose(controllers[place].device);
    controllers.erase(controllers.begin() + ptrdiff_t(place));
    send({ControllerEvent::Removed, id});
}

/// Sees for itself who has gone and who has come: when several do so at once, the index that an event names is no longer right.
void update()
{
    for (size_t place = controllers.size(); place-- > 0;)
        if (!SDL_GameControllerGetAttached(controllers[place].device)) remove(place);
    for (int index = 0; index < SDL_NumJoysticks(); ++index) {
        const bool known = std::ranges::count(controllers, SDL_JoystickGetDeviceInstanceID(index), &Controller::number);
        if (!known && SDL_IsGameController(index)) add(index);
    }
}

template <size_t count> void move(SDL_JoystickID number, const int (&controls)[count], int control, double value)
{
    if (control < 0 || size_t(control) >= count || controls[control] < 0) return;
    for (const Controller& controller : controllers)
        if (controller.number == number)
            return send({ControllerEvent::Control, std::string(controller.id), controls[control], value});
}
}

void handleController(const SDL_Event& event)
{
    switch (event.type) {
    case SDL_CONTROLLERDEVICEADDED:
    case SDL_CONTROLLERDEVICEREMOVED: update(); break;
    case SDL_CONTROLLERBUTTONDOWN:
    case SDL_CONTROLLERBUTTONUP: move(event.cbutton.which, buttons, event.cbutton.button, event.cbutton.state); break;
    case SDL_CONTROLLERAXISMOTION: {
        const double value = std::max(-1.0, event.caxis.value / 32767.0);
        const bool upright = event.caxis.axis == SDL_CONTROLLER_AXIS_LEFTY || event.caxis.axis == SDL_CONTROLLER_AXIS_RIGHTY;
        move(event.caxis.which, axes, event.caxis.axis, upright ? -value : value);      // the machine counts down as positive
        break;
    }
    default: break;
    }
}
