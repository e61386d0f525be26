/*
 * Answers certain stage messages with adverts: initAD subscribes, hear sorts the messages, and
 * loadingStarts spaces the adverts by counting loads.
 */
#include "mob/ctrls/AdManager.h"
#include "platform/display/Stage.h"
#include <nlohmann/json.hpp>

namespace {
constexpr const char* CHANNEL_ID = "bell001";
constexpr const char* APP_ID = "00000000000000000000000000000000";
constexpr int INTER_PERIOD = 2, OPEN_PERIOD = 4;
}

AdManager& AdManager::I()
{
    static AdManager manager;
    return manager;
}

void AdManager::initAD()
{
    ad_.init(CHANNEL_ID, APP_ID);
    Stage::I().message.add(this, [this](const std::string& type, const std::string& text) {
        if (type == "zq_message") hear(text);
    });
}

void AdManager::hear(const std::string& message)
{
    // Broken text gives a discarded value, which is no array and is ignored.
    const auto parts = nlohmann::json::parse(message, nullptr, false);
    if (!parts.is_array() || parts.empty()) return;
    if (parts[0] == "game_pause") showInterAd();
    else if (parts[0] == "show_continue") showOpenAd();
    else if (parts[0] == "loading_start") loadingStarts();
}

void AdManager::loadingStarts()
{
    // A load that shows the open advert does not count for the other: open comes at loads 4 and 8,
    // inter at 2, 5 and 7.
    if (++sinceOpen_ == OPEN_PERIOD) {
        sinceOpen_ = 0;
        showOpenAd();
    } else if (++sinceInter_ == INTER_PERIOD) {
        sinceInter_ = 0;
        showInterAd();
    }
}
