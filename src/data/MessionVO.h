#pragma once
#include "data/MessionStageVO.h"

/// An arcade ladder.
class MessionVO : public RefCounted {
public:
    int comicType = 0;                      ///< for fighters of this series
    int gameMode = 0;                       ///< 0 team, 1 single
    std::vector<Ref<MessionStageVO>> stageList;

    void initByXML(const pugi::xml_node& xml);
};
