/*
 * Reads one fight of a ladder and names its opponents; the ladder it points back to decides
 * between a random single fighter and a team.
 */
#include "data/MessionStageVO.h"
#include "data/MessionVO.h"
#include "pel/utils/PelRandom.h"
#include "pel/utils/split.h"
#include <pugixml.hpp>

void MessionStageVO::initByXML(const pugi::xml_node& xml)
{
    const auto rate = [&xml](const char* name) {
        const double value = xml.attribute(name).as_double();
        // A missing, zero or negative rate becomes 1.
        return value > 0 ? value : 1;
    };
    fighters = split(xml.attribute("fighter").as_string(), ',');
    assister = xml.attribute("assister").as_string();
    map = xml.attribute("map").as_string();
    hpRate = rate("hpRate");
    attackRate = rate("attackRate");
}

std::vector<std::string> MessionStageVO::getFighters() const
{
    if (mession->gameMode != 0) return {PelRandom::getRandomInArray(fighters)};
    auto team = fighters;
    // Two listed ids gain an empty third; a longer list is not cut.
    team.resize(std::max<size_t>(team.size(), 3));
    return team;
}
