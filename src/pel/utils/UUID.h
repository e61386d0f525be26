#pragma once
#include <string>

/// Names that no two things share.
class UUID {
public:
    /// 36 characters: "0A1B2C3D-4E5F-6071-8293-A4B5C6D7E8F9".
    static std::string create();
};
