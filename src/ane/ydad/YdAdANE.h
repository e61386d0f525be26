#pragma once
#include "ane/ExtensionContext.h"

/// The advert service. Without one, nothing is shown.
class YdAdANE {
public:
    static constexpr const char* ID = "net.vorlek.ane.ydad.Extension";

    void init(const std::string& channelId, const std::string& appId) { call("init", {channelId, appId}); }
    void showOpen() { call("showOpen"); }               ///< over the full screen
    void showInter() { call("showInter"); }             ///< between two scenes

private:
    void call(const std::string& function, const std::vector<std::string>& arguments = {})
    {
        if (context_) context_->call(function, arguments);
    }
    const std::unique_ptr<ExtensionContext> context_ = ExtensionContext::create(ID);
};
