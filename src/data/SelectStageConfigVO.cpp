/*
 * Reads the select screen's margins and both grids from XML. A missing number becomes 0 rather
 * than keeping the default of its field, and an empty assist list does not make the result false.
 */
#include "data/SelectStageConfigVO.h"
#include <pugixml.hpp>

bool SelectStageConfigVO::setByXML(const pugi::xml_node& root)
{
    const auto layout = root.child("stage_setting").child("layout");
    const auto number = [&layout](const char* name) { return layout.attribute(name).as_double(); };
    x = number("x");
    y = number("y");
    width = number("width");
    height = number("height");
    top = number("top");
    bottom = number("bottom");
    left = number("left");
    right = number("right");
    charList.initByXML(root.child("char_list"));
    assistList.initByXML(root.child("assist_list"));
    return !charList.list.empty();
}
