/*
 * Lays a text out once, when it is set, and draws the stored letters from then on.
 */
#include "pel/display/BitmapFontText.h"

BitmapFontText::BitmapFontText(const BitmapFont* font, const std::string& text) : font_(font) { setText(text); }

void BitmapFontText::setText(const std::string& text)
{
    text_ = text;
    drawn_ = font_->translate(text);
    // A horizontal scale put on the node for the earlier text is dropped.
    scaleX = 1;
}

void BitmapFontText::draw(Canvas& canvas, const Canvas::State& state) const
{
    for (auto& letter : drawn_.letters) canvas.picture(state, *letter.image, letter.part, letter.place);
}
