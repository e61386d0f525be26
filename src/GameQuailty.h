#pragma once

/// The quality levels that the settings offer.
struct GameQuailty {
    static constexpr const char* LOW = "low";
    static constexpr const char* MEDIUM = "medium";
    static constexpr const char* HIGH = "high";
    static constexpr const char* HIGHER = "higher";
    static constexpr const char* BEST = "best";
};
