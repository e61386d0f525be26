/*
 * Loads the maps into a list in file order and an index by id; loading again replaces both.
 */
#include "data/MapModel.h"
#include <pugixml.hpp>

MapModel& MapModel::I()
{
    static MapModel model;
    return model;
}

bool MapModel::initByXML(const pugi::xml_node& root)
{
    maps_.clear();
    list_.clear();
    for (auto& xml : root.children("map")) {
        auto map = makeRef<MapVO>();
        map->initByXML(xml);
        // For a repeated id the later map wins here, while the list keeps both.
        maps_[map->id] = map;
        list_.push_back(map);
    }
    return !list_.empty();
}

MapVO* MapModel::getMap(const std::string& id) const
{
    const auto found = maps_.find(id);
    return found == maps_.end() ? nullptr : found->second.get();
}
