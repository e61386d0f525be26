#pragma once
#include "ane/AneDispatcher.h"

/// Tells a usage statistics service when the game is played. Without one, nothing is told.
class UsageAneManager {
public:
    static UsageAneManager& I();
    void initlize();
    void onDeactive() { service_.callFunc("pause"); }
    void onActive() { service_.callFunc("resume"); }

private:
    AneDispatcher<AneEvent> service_;
};
