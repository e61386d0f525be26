#pragma once
#include "platform/core/Ref.h"
#include <string>

/// One side's picks; an empty id is none.
class SelectVO : public RefCounted {
public:
    std::string fighter1, fighter2, fighter3;
    std::string fuzhu;                      ///< the assist

    std::string toString() const;
};
