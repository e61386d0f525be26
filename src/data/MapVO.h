#pragma once
#include "platform/core/Ref.h"
#include <string>

namespace pugi {
class xml_node;
}

/// A map as the configuration tells of it.
class MapVO : public RefCounted {
public:
    std::string id, name;
    std::string fileUrl;                    ///< its movie
    std::string picUrl;
    std::string bgm;

    void initByXML(const pugi::xml_node& xml);
};
