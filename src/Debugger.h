#pragma once
#include "platform/core/Log.h"
#include <functional>
#include <sstream>
#include <string>

/// Log lines for developers: failures that the game survives.
class Debugger {
public:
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
};
