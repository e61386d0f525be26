#pragma once
#include "ane/ExtensionContext.h"

/// Tells a usage statistics service when the game is played. Without one, nothing is told.
class UsageAneManager {
public:
    static UsageAneManager& I();
    void initlize();
    void onDeactive() { call("pause"); }
    void onActive() { call("resume"); }

private:
    void call(const std::string& function)
    {
        if (context_) context_->call(function);
    }
    std::unique_ptr<ExtensionContext> context_;
};
