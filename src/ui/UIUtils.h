#pragma once
#include "pel/display/BitmapFontText.h"
#include "platform/display/TextField.h"
#include <functional>
#include <string>

/// One place that decides the look of texts.
class UIUtils {
public:
    inline static std::string DEFAULT_FONT = "黑体";
    /// When set, the font of every formatted text.
    inline static std::string LOCK_FONT;

    /// When set, has the last word on the look of every text.
    inline static std::function<void(TextField*)> formatTextFunction;

    /// Without a font of its own the format gets the default one.
    static void formatText(TextField* text, TextFormat format);
    /// An English text in the letters of the interface.
    static Ref<BitmapFontText> fontText(const std::string& text = {});
    /// Puts a node in the middle of the screen's width.
    static void centre(Node* node);
};
