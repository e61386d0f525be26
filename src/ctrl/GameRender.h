#pragma once
#include "platform/core/Signal.h"

/// The one loop of the game: calls what is registered once every display frame.
class GameRender {
public:
    /// While off, no function is called: LAN play holds the game with it.
    inline static bool isRender = true;

    static void initlize();
    /// One function for each owner; a second one is ignored.
    static void add(const void* owner, std::function<void()> func) { functions_.add(owner, std::move(func)); }
    static void remove(const void* owner) { functions_.remove(owner); }

private:
    inline static Signal<> functions_;
};
