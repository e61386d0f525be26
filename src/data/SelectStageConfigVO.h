#pragma once
#include "data/SelectCharListConfigVO.h"

/// The layout of the select screen.
class SelectStageConfigVO {
public:
    double x = 0, y = 0, width = 800, height = 600;
    double top = 0, bottom = 0, left = 0, right = 0;        ///< margins of the grid
    SelectCharListConfigVO charList, assistList;
    Point unitSize{50, 50};                                 ///< one cell

    /// False when there is no fighter to pick.
    bool setByXML(const pugi::xml_node& root);
};
