#include "mob/input/JoySticker.h"
#include "mob/GameInterfaceManager.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include <array>
#include <vector>

namespace {
struct Controller {
    std::string id;
    std::array<double, 20> controls{};
};
constexpr size_t MOST = 2;
std::vector<Controller> controllers;

Controller* find(const std::string& id)
{
    for (auto& controller : controllers)
        if (controller.id == id) return &controller;
    return nullptr;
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
    } else if (known && event.kind == ControllerEvent::Control) {
        known->controls.at(event.control) = event.value;
    }
}
}

void JoySticker::initlize() { Stage::I().controller.add(&controllers, handle); }

std::string JoySticker::getDeviceId(size_t index) { return index < controllers.size() ? controllers[index].id : ""; }

bool JoySticker::isDown(const std::string& deviceId, const JoyStickSetVO& set)
{
    const Controller* controller = find(deviceId);
    return controller && size_t(set.id) < controller->controls.size() && set.isDown(controller->controls[set.id]);
}

bool JoySticker::isDownAnyKey(const std::string& deviceId)
{
    const Controller* controller = find(deviceId);
    return controller && std::any_of(controller->controls.begin(), controller->controls.end(), [](double position) {
        return std::abs(position) > 0.5;
    });
}
