/*
 * Keeps a table of factories by id, from which create builds a new context at each call.
 */
#include "ane/ExtensionContext.h"
#include "platform/core/Log.h"
#include <map>

namespace {
std::map<std::string, ExtensionContext::Factory>& offered()
{
    // Built on first use, so that offer also works while static objects are still being
    // initialised.
    static std::map<std::string, ExtensionContext::Factory> factories;
    return factories;
}
}

// A second offer for the same id replaces the first.
void ExtensionContext::offer(const std::string& id, Factory factory) { offered()[id] = std::move(factory); }

std::unique_ptr<ExtensionContext> ExtensionContext::create(const std::string& id)
{
    const auto found = offered().find(id);
    if (found != offered().end()) return found->second();
    trace("This machine has no " + id);
    return nullptr;
}
