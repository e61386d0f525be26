#pragma once
#include "platform/core/Log.h"
#include <functional>
#include <sstream>
#include <string>

class Node;

/// Log lines for developers, about failures that the game survives, and aids for whoever looks for one.
class Debugger {
public:
    static constexpr bool DRAW_AREA = false, SAFE_MODE = false, DEBUG_ENABLED = false, HIDE_MAP = false, HIDE_HITEFFECT = false;
    /// Receives every `errorMsg` too.
    inline static std::function<void(const std::string&)> onErrorMsgCall;

    /// One line, the values joined by commas.
    template <class First, class... Others> static void log(const First& first, const Others&... others)
    {
        std::ostringstream line;
        line << std::boolalpha << first;
        ((line << ',' << others), ...);
        trace(line.str());
    }
    static void errorMsg(const std::string& message);

    static void initDebug() { showFPS(); }
    /// Puts something above the whole game.
    static void addChild(Node* display);
    /// Shows how many frames each second has had.
    static void showFPS();
    /// Calls `success` once, when the keys G, A, X and D have been pressed one after another.
    static void runScriect(std::function<void()> success);
};
