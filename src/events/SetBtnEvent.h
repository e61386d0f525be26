#pragma once
#include "data/ConfigVO.h"
#include <string>

/// What happened to a row of a button group.
struct SetBtnEvent {
    std::string selectedLabel;          ///< the English label of the chosen row
    std::string optionKey;              ///< the setting that the row changes
    SettingValue optionValue;
};
