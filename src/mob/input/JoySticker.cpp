#include "mob/input/JoySticker.h"
#include "mob/GameInterfaceManager.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include <array>

namespace {
struct Controller {
    std::string id;
    std::array<double, 20> controls{};
};
constexpr size_t MOST = 2;
std::vector<Controller> controllers;
std::optional<JoyStickSetVO> told;              // by getDownKey, while it is held

Controller* find(const std::string& id)
{
    for (auto& controller : controllers)
        if (controller.id == id) return &controller;
    return nullptr;
}

/// The first control that is pressed, and in which direction.
std::optional<JoyStickSetVO> pressed(const std::string& deviceId)
{
    const Controller* controller = find(deviceId);
    for (size_t i = 0; controller && i < controller->controls.size(); ++i)
        for (const double side : {1, -1})
            if (const JoyStickSetVO set{int(i), side}; set.isDown(controller->controls[i])) return set;
    return {};
}

void handle(const ControllerEvent& event)
{
    Controller* known = find(event.id);
    if (event.kind == ControllerEvent::Added && !known && controllers.size() < MOST) {
        trace("Game controller " + event.id);
        controllers.push_back({event.id});
        GameInterfaceManager::config.updateJoyConfig();
    } else if (event.kind == ControllerEvent::Removed) {
        std::erase_if(controllers, [&event](auto& controller) { return controller.id == event.id; });
        GameInterfaceManager::config.updateJoyConfig();
    } else if (known && event.kind == ControllerEvent::Control) {
        known->controls.at(event.control) = event.value;
    }
}
}

void JoySticker::initlize() { Stage::I().controller.add(&controllers, handle); }

std::vector<std::string> JoySticker::getAllDeivces()
{
    std::vector<std::string> ids;
    for (auto& controller : controllers) ids.push_back(controller.id);
    return ids;
}

std::string JoySticker::getDeviceId(size_t index) { return index < controllers.size() ? controllers[index].id : ""; }
bool JoySticker::isActive(const std::string& deviceId) { return find(deviceId); }

bool JoySticker::isDown(const std::string& deviceId, const JoyStickSetVO& set)
{
    const Controller* controller = find(deviceId);
    return controller && size_t(set.id) < controller->controls.size() && set.isDown(controller->controls[set.id]);
}

bool JoySticker::isDownAnyKey(const std::string& deviceId) { return pressed(deviceId).has_value(); }

std::optional<JoyStickSetVO> JoySticker::getDownKey(const std::string& deviceId, bool justDown)
{
    const auto down = pressed(deviceId);
    const bool isNew = down != told;
    told = down;
    return isNew || !justDown ? down : std::nullopt;
}
