#pragma once
#include "platform/core/Ref.h"
#include <string>
#include <vector>

namespace pugi {
class xml_node;
}

/// A fighter as the configuration tells of him.
class FighterVO : public RefCounted {
public:
    std::string id, name;
    int comicType = 0;                      ///< series, 0 or 1: decides his arcade ladder
    std::string fileUrl;                    ///< his movie
    int startFrame = 0;                     ///< his form in it: the movie's root goes to the frame after this one
    std::string faceUrl, faceBigUrl, faceBarUrl;
    std::vector<std::string> contactFriends, contactEnemys, says;
    std::string bgm;
    double bgmRate = 1;                     ///< chance from 0 to 1 that his music plays instead of the map's

    void initByXML(const pugi::xml_node& xml);
    Ref<FighterVO> clone() const;
};
