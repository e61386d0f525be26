#pragma once
#include "mob/data/JoyStickConfigVO.h"

/// The connected game controllers: two at most, the first to come.
class JoySticker {
public:
    static void initlize();
    /// Empty when there is none at that place.
    static std::string getDeviceId(size_t index);
    /// False for a controller that is not connected.
    static bool isDown(const std::string& deviceId, const JoyStickSetVO& set);
    static bool isDownAnyKey(const std::string& deviceId);
};
