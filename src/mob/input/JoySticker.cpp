/*
 * Follows the game controllers that come and go, and answers whether a control is pressed. Events
 * from the stage end in handle(), which keeps position and held state per controller; the queries
 * go through find(), which sees connected ones alone. A new arrival also updates the settings, so
 * that an open choice of controller is filled at once.
 */
#include "mob/input/JoySticker.h"
#include "input/HeldKeys.h"
#include "mob/GameInterfaceManager.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include <algorithm>
#include <array>

namespace {
struct Controller {
    std::string id;
    bool connected = true;
    std::array<double, 20> controls{};
    HeldKeys held;                          ///< controls that are pressed in whatever direction
};
constexpr int MOST = 2;
std::vector<Controller> controllers;            // by their first coming; one that has gone keeps its place
std::optional<JoyStickSetVO> told;              // by getDownKey, while it is held

Controller* find(const std::string& id)
{
    for (auto& controller : controllers)
        if (controller.connected && controller.id == id) return &controller;
    return nullptr;
}

void connect(const std::string& id)
{
    // Those that have gone don't count towards the limit. One refused here is not remembered, so
    // it takes another Added event to let it in.
    if (find(id) || std::ranges::count(controllers, true, &Controller::connected) >= MOST) return;
    trace("Game controller " + id);
    // Searches the gone ones too: a controller that returns gets its old place, with all controls
    // at rest.
    const auto place = std::ranges::find(controllers, id, &Controller::id);
    if (place == controllers.end()) controllers.push_back({id});
    else *place = {id};
    GameInterfaceManager::config.updateJoyConfig();
}

/// The first control that is pressed, and in which direction.
std::optional<JoyStickSetVO> pressed(const std::string& deviceId)
{
    // Tries both directions of a control before the next one. A position of -0.8 on control 3
    // fails for 1 and gives {3, -1}; exactly 0.5 is not pressed.
    const Controller* controller = find(deviceId);
    for (size_t i = 0; controller && i < controller->controls.size(); ++i)
        for (const double side : {1, -1})
            if (const JoyStickSetVO set{int(i), side}; set.isDown(controller->controls[i])) return set;
    return {};
}

void handle(const ControllerEvent& event)
{
    if (event.kind == ControllerEvent::Added) return connect(event.id);
    Controller* const known = find(event.id);
    if (!known) return;
    if (event.kind == ControllerEvent::Removed) {
        // The entry stays in the list to hold its place; find() passes it over from now on.
        known->connected = false;
    } else {
        // Controls are numbered from 0 to 19; at() throws for a number beyond.
        known->controls.at(event.control) = event.value;
        known->held.set(event.control, std::abs(event.value) > 0.5);
    }
}
}

void JoySticker::initlize() { Stage::I().controller.add(&controllers, handle); }

std::vector<std::string> JoySticker::getAllDeivces()
{
    std::vector<std::string> ids;
    for (auto& controller : controllers)
        if (controller.connected) ids.push_back(controller.id);
    return ids;
}

std::string JoySticker::getDeviceId(size_t index)
{
    const auto ids = getAllDeivces();
    // Counts connected controllers alone: when the first has gone, the second answers to 0.
    return index < ids.size() ? ids[index] : "";
}

bool JoySticker::isActive(const std::string& deviceId) { return find(deviceId); }

// The result refers into the map or into the list, which may move when a controller is added, so
// it should be used at once and not kept.
const std::string& JoySticker::playing(const JoyStickConfigVO& map)
{
    const auto first = std::ranges::find(controllers, true, &Controller::connected);
    return map.deviceIsSet || isActive(map.deviceId) || first == controllers.end() ? map.deviceId : first->id;
}

bool JoySticker::isDown(const std::string& deviceId, const JoyStickSetVO& set, GameInputAction action)
{
    const Controller* controller = find(deviceId);
    return controller && controller->held.means(set.id, action) && set.isDown(controller->controls[set.id]);
}

bool JoySticker::isDownAnyKey(const std::string& deviceId)
{
    const Controller* controller = find(deviceId);
    return controller && controller->held.anyMeans(GameInputAction::anyKey);
}

void JoySticker::clear(PressMeaning most)
{
    for (auto& controller : controllers) controller.held.limit(most);
}

std::optional<JoyStickSetVO> JoySticker::getDownKey(const std::string& deviceId, bool justDown)
{
    const auto down = pressed(deviceId);
    // Compared with the last call, whatever device that asked about. A control held through three
    // calls is new in the first; after a call that finds nothing pressed, it is new again.
    const bool isNew = down != told;
    told = down;
    return isNew || !justDown ? down : std::nullopt;
}
