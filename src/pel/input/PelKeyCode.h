#pragma once
#include <string>

/// The keys that players may choose.
class PelKeyCode {
public:
    /// What the key is called, or an empty text for one that cannot be chosen.
    static std::string code2name(unsigned code);
};
