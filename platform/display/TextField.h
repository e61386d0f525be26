#pragma once
#include "platform/display/Node.h"
#include <functional>
#include <vector>

struct TextFormat {
    std::string font;                       ///< empty: the running-text font; see Fonts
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
    /// Lines are laid out and, where wrapping is on, broken within this width; 0 means as wide as the text.
    double fieldWidth = 0;
    bool wrap = false;

    double textWidth() const;
    double textHeight() const;
    Rect bounds() const override;

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;

private:
    void layOut() const;

    std::string text_;
    TextFormat format_;
    mutable Cutout drawn_;                              ///< the text as a picture, made when it is first drawn
    mutable double width_ = 0, height_ = 0;
    mutable bool laidOut_ = false;
};
