/*
 * Opens the advert service on construction and forwards requests to it by function name, ignoring
 * the answers.
 */
#pragma once
#include "ane/AneDispatcher.h"

struct YdAdEvent : AneEvent {};

/// The advert service.
class YdAdANE : public AneDispatcher<YdAdEvent> {
public:
    static constexpr const char* ID = "net.vorlek.ane.ydad.Extension";
    inline static int DEBUG_LEVEL = AneDeubgLevel::NONE;

    // Constructing is enough to open the service; init separately hands over the two ids.
    YdAdANE() { open(ID, DEBUG_LEVEL, "init adhub failed!"); }
    void init(const std::string& channelId, const std::string& appId) { callFunc("init", {channelId, appId}); }
    void showOpen() { callFunc("showOpen"); }           ///< over the full screen
    void showInter() { callFunc("showInter"); }         ///< between two scenes
};
