/*
 * Opens the statistics service and starts it with `init`, through one instance built at first use.
 */
#include "mob/ctrls/UsageAneManager.h"

UsageAneManager& UsageAneManager::I()
{
    static UsageAneManager manager;
    return manager;
}

void UsageAneManager::initlize()
{
    service_.open("usage statistics", AneDeubgLevel::NONE, "Nobody is told how the game is used.");
    service_.callFunc("init", {1});
}
