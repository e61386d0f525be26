/*
 * A display node that keeps a string together with its laid-out letters.
 */
#pragma once
#include "pel/display/BitmapFont.h"
#include "platform/display/Node.h"

/// A text in a bitmap font.
class BitmapFontText : public Node {
public:
    explicit BitmapFontText(const BitmapFont* font, const std::string& text = {});

    const std::string& text() const { return text_; }
    void setText(const std::string& text);
    Rect bounds() const override { return {0, 0, drawn_.width, drawn_.height}; }

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;

private:
    // A plain pointer that every `setText` goes through again, so the font has to live as long as
    // texts are set.
    const BitmapFont* font_;
    std::string text_;
    BitmapFont::Text drawn_;
};
