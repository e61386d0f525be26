#pragma once
#include <string>

/// Takes the lines of the start-up.
class ILoger {
public:
    virtual ~ILoger() = default;
    virtual void log(const std::string& line) = 0;
};
