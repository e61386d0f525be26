/*
 * Reads a ladder and its stages; the ladder owns the stages, and they point back to it without
 * owning it.
 */
#include "data/MessionVO.h"
#include <pugixml.hpp>

void MessionVO::initByXML(const pugi::xml_node& xml)
{
    comicType = xml.attribute("comicType").as_int();
    gameMode = xml.attribute("gameMode").as_int();
    for (auto& child : xml.children("stage")) {
        auto stage = makeRef<MessionStageVO>();
        stage->mession = this;
        stage->initByXML(child);
        stageList.push_back(stage);
    }
}
