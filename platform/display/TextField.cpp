/*
 * Breaks a text into lines, gives each letter a place and draws it as a tinted picture from the
 * font. The setters only mark the layout as stale; measuring, bounds and drawing call layOut
 * first, which works anew only after a change. The layout is in the field's own units, whatever
 * the scale on the screen, while the size of the letters' pictures is chosen at drawing time to
 * fit that scale.
 */
#include "platform/display/TextField.h"
#include "platform/core/Letters.h"
#include "platform/draw/Fonts.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr int largestLetters = 400;                     // pixels

/// Lines break at blanks and beside Chinese letters, but no line begins with a closing sign.
bool mayBreak(char32_t before, char32_t after)
{
    constexpr std::u32string_view closing = U"，。、！？：；）》」』”’…";
    // This wins over the rule below: there is no break between a Chinese letter and the comma
    // after it, but there may be one behind the comma.
    if (closing.find(after) != closing.npos) return false;
    return before == ' ' || before >= 0x2e80 || after >= 0x2e80;
}
}

TextField::TextField(std::string text, TextFormat format) : text_(std::move(text)), format_(std::move(format)) {}

void TextField::setText(std::string text)
{
    if (text == text_) return;
    text_ = std::move(text);
    laidOut_ = false;
}

void TextField::setFormat(const TextFormat& format)
{
    format_ = format;
    laidOut_ = false;
}

void TextField::layOut() const
{
    // fieldWidth and wrap are public and change without a setter, so their last values are
    // compared here.
    if (laidOut_ && laidOutWidth_ == fieldWidth && laidOutWrap_ == wrap) return;
    laidOut_ = true, laidOutWidth_ = fieldWidth, laidOutWrap_ = wrap;
    letters_.clear();
    textWidth_ = 0;
    Font& font = Font::named(format_.font);
    const double step = font.lineHeight() * format_.size;
    // The added line break ends the last line like any other, so an empty text still has one line.
    const std::u32string text = lettersOf(text_) + U'\n';
    double baseline = font.ascent() * format_.size, width = 0;
    size_t start = 0, breakable = 0;                    // of the line
    for (size_t i = 0; i < text.size(); ++i) {
        if (i > start && mayBreak(text[i - 1], text[i])) breakable = i;
        const bool ends = text[i] == '\n';
        if (!ends) width += font.advance(text[i]) * format_.size + format_.spacing;
        // The spacing behind the last letter does not count, and a blank may hang over the edge. A
        // line takes at least one letter, however narrow the field, or the loop would never move
        // on.
        const bool full = !ends && wrap && fieldWidth > 0 && width - format_.spacing > fieldWidth && text[i] != ' ' && i > start;
        if (!ends && !full) continue;
        // With letters 10 wide and a field of 40, "ab cd" is full at d: the line ends before c,
        // and the loop goes back to c.
        const size_t end = ends ? i : breakable > start ? breakable : i;
        addLine(std::u32string_view(text).substr(start, end - start), baseline);
        baseline += step + format_.leading;
        start = ends ? i + 1 : end;
        if (full) i = end - 1;                          // its letters are measured anew for the next line
        width = 0;
    }
    // Three lines make three steps and two leadings.
    textHeight_ = baseline - format_.leading - font.ascent() * format_.size;
}

void TextField::addLine(std::u32string_view line, double baseline) const
{
    while (wrap && line.ends_with(U' ')) line.remove_suffix(1);
    Font& font = Font::named(format_.font);
    const size_t first = letters_.size();
    double x = 0;
    for (const char32_t letter : line) {
        letters_.push_back({letter, x, baseline});
        x += font.advance(letter) * format_.size + format_.spacing;
    }
    const double width = line.empty() ? 0 : x - format_.spacing;
    textWidth_ = std::max(textWidth_, width);
    // The whole line has to be measured before it is known how far it moves.
    for (size_t i = first; i < letters_.size(); ++i) letters_[i].x += startOf(width);
}

double TextField::startOf(double width) const
{
    // In a field of 200 a line of 50 starts at 75 when centred and at 150 on the right; with a
    // field of 0 it starts at -25 or -50.
    switch (format_.align) {
    case TextFormat::Align::Centre: return (fieldWidth - width) / 2;
    case TextFormat::Align::Right: return fieldWidth - width;
    default: return 0;
    }
}

double TextField::textWidth() const
{
    layOut();
    return textWidth_;
}

double TextField::textHeight() const
{
    layOut();
    return textHeight_;
}

Rect TextField::bounds() const
{
    layOut();
    if (fieldWidth > 0) return {0, 0, fieldWidth, textHeight_};
    return {startOf(textWidth_), 0, textWidth_, textHeight_};
}

void TextField::draw(Canvas& canvas, const Canvas::State& state) const
{
    layOut();
    // Letters are drawn as large as they show. While the text grows or shrinks, those that are there serve until it rests.
    const double scale = std::hypot(state.matrix.c, state.matrix.d);
    const int size = std::clamp(int(std::lround(format_.size * scale)), 1, largestLetters);
    // A size is taken when it comes twice in a row, or when it is more than double or less than
    // half the present one. The first draw takes it in any case, as letterSize_ starts at 0;
    // drawLetters divides by it.
    if (size == nextLetterSize_ || size > 2 * letterSize_ || 2 * size < letterSize_) letterSize_ = size;
    nextLetterSize_ = size;
    // The rim goes first, so that the letters lie on top of it.
    if (format_.rim > 0) drawLetters(canvas, state, format_.rimColour, std::max(1, int(std::lround(format_.rim * scale))));
    drawLetters(canvas, state, format_.colour, 0);
}

void TextField::drawLetters(Canvas& canvas, const Canvas::State& parent, uint32_t colour, int rim) const
{
    Canvas::State state = parent;
    ColourTransform own;
    own.factor = {float(colour >> 16 & 255) / 255, float(colour >> 8 & 255) / 255, float(colour & 255) / 255, 1};
    state.colour = parent.colour * own;
    const Matrix& m = state.matrix;
    const bool upright = m.b == 0 && m.c == 0 && m.a != 0 && m.d != 0;
    // Moves a place to a whole pixel of the window: 10.3 at scale 2 and shift 0.5 falls on 21.1,
    // goes to 21 and comes back as 10.25.
    const auto onPixel = [](double at, double scale, double shift) { return (std::round(at * scale + shift) - shift) / scale; };
    // Units of the field for one pixel of a letter's picture: size 20 drawn from pictures of 40
    // gives 0.5.
    const double pixel = format_.size / letterSize_;
    Font& font = Font::named(format_.font);
    for (const Letter& letter : letters_) {
        const Font::Glyph& glyph = font.glyph(letter.code, letterSize_, rim);
        if (!glyph.image) continue;
        const double x = upright ? onPixel(letter.x, m.a, m.tx) : letter.x, y = upright ? onPixel(letter.y, m.d, m.ty) : letter.y;
        const double width = glyph.image->width, height = glyph.image->height;
        canvas.picture(state, *glyph.image, {0, 0, width, height},
            {x + glyph.left * pixel, y + glyph.top * pixel, width * pixel, height * pixel});
    }
}
