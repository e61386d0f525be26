#pragma once
#include "platform/display/TextField.h"
#include <string>

/// One place that decides the look of running text.
class UIUtils {
public:
    inline static std::string DEFAULT_FONT = "黑体";
    /// When set, the font of every formatted text.
    inline static std::string LOCK_FONT;

    static void formatText(TextField* text, TextFormat format);
};
