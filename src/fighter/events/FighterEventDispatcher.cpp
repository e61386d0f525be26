/*
 * Keeps one table of listeners by event type, shared by all fighters, and calls the matching
 * listener before dispatchEvent returns. An event whose type has no listener is dropped.
 */
#include "fighter/events/FighterEventDispatcher.h"
#include <map>
#include <memory>

// The keys only view their text, so a type's characters must outlive its entry, as those of the
// FighterEvent constants do.
static std::map<std::string_view, std::shared_ptr<FighterEventDispatcher::Listener>> listeners;

bool FighterEventDispatcher::hasEventListener(std::string_view type) { return listeners.contains(type); }

void FighterEventDispatcher::addEventListener(std::string_view type, Listener listener)
{
    // Makes a new object instead of assigning to the old one, so a listener that replaces itself
    // while it runs stays whole until dispatchEvent lets go of it.
    listeners[type] = std::make_shared<Listener>(std::move(listener));
}

void FighterEventDispatcher::removeEventListener(std::string_view type) { listeners.erase(type); }

void FighterEventDispatcher::removeAllListeners() { listeners.clear(); }

void FighterEventDispatcher::dispatchEvent(BaseGameSprite* fighter, std::string_view type, const FighterEvent::Params& params)
{
    const auto found = listeners.find(type);
    if (found == listeners.end()) return;
    const auto listener = found->second;                // it may remove itself
    (*listener)({type, fighter, params});
}
