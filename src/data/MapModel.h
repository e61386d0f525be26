#pragma once
#include "data/MapVO.h"
#include <map>
#include <vector>

/// All maps, by id and in the order of their file.
class MapModel {
public:
    static MapModel& I();

    /// False when the file lists none.
    bool initByXML(const pugi::xml_node& root);
    /// Null when there is none.
    MapVO* getMap(const std::string& id) const;
    const std::vector<Ref<MapVO>>& getAllMaps() const { return list_; }

private:
    std::map<std::string, Ref<MapVO>> maps_;
    std::vector<Ref<MapVO>> list_;
};
