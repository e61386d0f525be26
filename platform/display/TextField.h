#pragma once
#include "platform/display/Node.h"
#include <cstdint>
#include <string>
#include <vector>

struct TextFormat {
    std::string font;                       ///< "Smiley Sans", "Bebas Neue"; any other name is the font of running text
    double size = 20;
    uint32_t colour = 0xffffff;
    enum class Align { Left, Centre, Right } align = Align::Left;
    double leading = 0;                     ///< added between lines
    double spacing = 0;                     ///< added between letters
    uint32_t rimColour = 0;                 ///< outline round the letters
    double rim = 0;                         ///< its width; 0 for none
    bool operator==(const TextFormat&) const = default;
};

/// Text in one format, one or more lines. Measuring works without a window.
class TextField : public Node {
public:
    TextField() = default;
    explicit TextField(std::string text, TextFormat format = {});

    const std::string& text() const { return text_; }
    void setText(std::string text);                     ///< "\n" breaks lines
    const TextFormat& format() const { return format_; }
    void setFormat(const TextFormat& format);
    /// Lines are laid out and, where wrapping is on, broken between x = 0 and this width.
    /// With 0 the field is as wide as its text, which stands right of x = 0, round it or left of it, as `align` says.
    double fieldWidth = 0;
    bool wrap = false;

    double textWidth() const;
    double textHeight() const;
    Rect bounds() const override;

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;

private:
    struct Letter {
        char32_t code;
        double x, y;                                    ///< pen and baseline, in the field's own space
    };
    void layOut() const;
    void addLine(std::u32string_view line, double baseline) const;
    double startOf(double width) const;                 ///< where a line of that width begins
    void drawLetters(Canvas& canvas, const Canvas::State& parent, uint32_t colour, int rim) const;

    std::string text_;
    TextFormat format_;
    mutable std::vector<Letter> letters_;
    mutable double textWidth_ = 0, textHeight_ = 0;
    mutable bool laidOut_ = false, laidOutWrap_ = false;
    mutable double laidOutWidth_ = 0;
    mutable int letterSize_ = 0, nextLetterSize_ = 0;   ///< pixels of the letters' pictures
};
