#pragma once
#include "fighter/events/FighterEvent.h"
#include <functional>

/// Carries fighter events to the match: one listener a type, called at once.
class FighterEventDispatcher {
public:
    using Listener = std::function<void(const FighterEvent&)>;

    static bool hasEventListener(std::string_view type);
    /// Takes the place of the type's former listener.
    static void addEventListener(std::string_view type, Listener listener);
    static void removeEventListener(std::string_view type);
    static void removeAllListeners();
    static void dispatchEvent(BaseGameSprite* fighter, std::string_view type, const FighterEvent::Params& params = {});
};
