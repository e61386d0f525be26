/*
 * Builds the select grid from XML, one child element for a row and one below it for a cell.
 * Columns count from 0 in each row, and shorter rows are then shifted towards the middle, so a
 * cell's final x can differ from its position in the file.
 */
#include "data/SelectCharListConfigVO.h"
#include "pel/utils/split.h"
#include <cstdlib>
#include <pugixml.hpp>

namespace {
/// "x,y", or nothing
Point offsetOf(const pugi::xml_node& xml)
{
    const auto numbers = split(xml.attribute("offset").as_string(), ',');
    return {std::strtod(numbers[0].c_str(), nullptr), numbers.size() > 1 ? std::strtod(numbers[1].c_str(), nullptr) : 0};
}
}

void SelectCharListConfigVO::initByXML(const pugi::xml_node& xml)
{
    list.clear();
    HCount = VCount = 0;
    for (auto& row : xml.children()) {
        const Point rowOffset = offsetOf(row);
        int x = 0;
        for (auto& cell : row.children()) {
            const Point offset = offsetOf(cell);
            // A cell's offset adds to that of its row.
            list.push_back({x++, VCount, cell.child_value(), {rowOffset.x + offset.x, rowOffset.y + offset.y}});
        }
        HCount = std::max(HCount, x);
        ++VCount;
    }
    // This needs the finished HCount, so it follows the loop.
    alignCenter();
    p1Default_ = xml.attribute("p1Default").as_string();
    p2Default_ = xml.attribute("p2Default").as_string();
}

void SelectCharListConfigVO::alignCenter()
{
    for (auto row = list.begin(); row != list.end();) {
        // Cells of a row lie side by side in the list, so a change of y ends the row.
        const auto end = std::find_if(row, list.end(), [&](auto& cell) { return cell.y != row->y; });
        const int missing = HCount - int(end - row);
        for (; row != end; ++row) {
            if (missing == 0) continue;
            // Under a longest row of 8, a row of 4 moves 2 columns to the right.
            row->x += missing / 2;
            row->offset.x += HCount % 2 ? 25 : 0;
        }
    }
}

const SelectCharListItemVO* SelectCharListConfigVO::getFighterItemById(const std::string& id) const
{
    // Gaps have an empty id too, and would otherwise be found.
    if (id.empty()) return nullptr;
    const auto found = std::find_if(list.begin(), list.end(), [&id](auto& cell) { return cell.fighterID == id; });
    return found == list.end() ? nullptr : &*found;
}
