#pragma once
#include "platform/core/Geometry.h"
#include <string>
#include <vector>

namespace pugi {
class xml_node;
}

/// One cell of the select grid.
struct SelectCharListItemVO {
    int x = 0, y = 0;                       ///< column and row
    std::string fighterID;                  ///< empty for a gap
    Point offset;                           ///< pixels added to its place
};

/// The grid of the select screen.
class SelectCharListConfigVO {
public:
    int HCount = 0, VCount = 0;             ///< cells of the longest row, and rows
    std::vector<SelectCharListItemVO> list; ///< row after row
    const SelectCharListItemVO* p1Default() const { return getFighterItemById(p1Default_); }
    const SelectCharListItemVO* p2Default() const { return getFighterItemById(p2Default_); }

    void initByXML(const pugi::xml_node& xml);
    /// The first cell with this fighter, or null.
    const SelectCharListItemVO* getFighterItemById(const std::string& id) const;

private:
    void alignCenter();

    std::string p1Default_, p2Default_;     ///< where the cursors start
};
