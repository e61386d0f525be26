#pragma once
#include "platform/core/Ref.h"
#include <string>
#include <vector>

namespace pugi {
class xml_node;
}
class MessionVO;

/// One fight of an arcade ladder.
class MessionStageVO : public RefCounted {
public:
    std::vector<std::string> fighters;      ///< a single ladder draws one of them
    std::string assister;
    std::string map;
    MessionVO* mession = nullptr;
    double attackRate = 1, hpRate = 1;

    void initByXML(const pugi::xml_node& xml);
    /// The opponents of this fight: one, or a team of three in which an empty id is nobody.
    std::vector<std::string> getFighters() const;
};
