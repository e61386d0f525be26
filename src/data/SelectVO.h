#pragma once
#include "platform/core/Ref.h"
#include <string>
#include <vector>

/// One side's picks; an empty id is none.
class SelectVO : public RefCounted {
public:
    std::string fighter1, fighter2, fighter3;
    std::string fuzhu;                      ///< the assist

    /// Those that are picked.
    std::vector<std::string> getSelectFighters() const;
    /// All three.
    std::vector<std::string> getFighters() const { return {fighter1, fighter2, fighter3}; }
    void setFighters(const std::vector<std::string>& ids);
    std::string toString() const;
};
