#pragma once
#include "interfaces/IGameInput.h"
#include "mob/data/JoyStickConfigVO.h"
#include <optional>
#include <vector>

/// The connected game controllers: two at most, the first to come.
class JoySticker {
public:
    static void initlize();
    /// In the order in which they first came.
    static std::vector<std::string> getAllDeivces();
    /// Empty when there is none at that place.
    static std::string getDeviceId(size_t index);
    /// Whether it is connected. All questions below answer nothing for one that is not.
    static bool isActive(const std::string& deviceId);
    /// The player's own controller; while that is not there, the first of the others, unless he has chosen it himself.
    static const std::string& playing(const JoyStickConfigVO& map);
    /// Whether it is pressed, and the press may mean that action.
    static bool isDown(const std::string& deviceId, const JoyStickSetVO& set, GameInputAction action);
    static bool isDownAnyKey(const std::string& deviceId);
    /// See IGameInput.
    static void clear(PressMeaning most);
    /// For screens that learn a binding: the control that is pressed, the first of several.
    /// `justDown`: each press is told only once.
    static std::optional<JoyStickSetVO> getDownKey(const std::string& deviceId, bool justDown = true);
};
