/*
 * Applies the shared font rules to text fields, makes bitmap texts and centres nodes.
 */
#include "ui/UIUtils.h"
#include "GameConfig.h"
#include "ctrl/AssetManager.h"

void UIUtils::formatText(TextField* text, TextFormat format)
{
    // The lock beats even a font the caller chose, while the default only fills an empty one.
    if (!LOCK_FONT.empty()) format.font = LOCK_FONT;
    else if (format.font.empty()) format.font = DEFAULT_FONT;
    text->setFormat(format);
    if (formatTextFunction) formatTextFunction(text);
}

Ref<BitmapFontText> UIUtils::fontText(const std::string& text)
{
    return makeRef<BitmapFontText>(AssetManager::I().getFont("font1"), text);
}

void UIUtils::centre(Node* node) { node->x = (GameConfig::GAME_SIZE.x - node->width()) / 2; }
