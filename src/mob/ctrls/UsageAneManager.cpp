#include "mob/ctrls/UsageAneManager.h"

UsageAneManager& UsageAneManager::I()
{
    static UsageAneManager manager;
    return manager;
}

void UsageAneManager::initlize()
{
    context_ = ExtensionContext::create("usage statistics");
    call("init");
}
