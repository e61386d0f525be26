#pragma once
#include "interfaces/SettingEntry.h"

/// The rows that every host's settings have.
struct SettingRows {
    static const SettingEntry P1_KEY_SET, P2_KEY_SET, COM_LEVEL, LIFE, TIME, QUALITY;
};
