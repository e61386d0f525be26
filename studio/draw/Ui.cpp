/*
 * Paints the shared parts of the screens with cairo: lettering, slanted boxes, gauges, key caps,
 * signs and the bell. Text is cut into pieces, measured and laid out as a path by `textPath`,
 * which `text` then rims and fills; `textWidth` measures by the same rules without a caller's
 * context. Boxes begin as the four corners from `leaning`, which the other functions fill or clip
 * to. Functions here replace the current path and source of the context, but those that clip or
 * move the origin save and restore its state.
 */
#include "studio/draw/Ui.h"

namespace ui {
namespace {
void choose(cairo_t* c, const Lettering& style)
{
    // The fonts are compared as pointers, so bold needs the constant `capitals` itself, not
    // another string with the same letters.
    cairo_select_font_face(
        c, style.font, CAIRO_FONT_SLANT_NORMAL, style.font == capitals ? CAIRO_FONT_WEIGHT_BOLD : CAIRO_FONT_WEIGHT_NORMAL);
    cairo_set_font_size(c, style.size);
}

double advance(cairo_t* c, const std::string& letters)
{
    cairo_text_extents_t extents;
    cairo_text_extents(c, letters.c_str(), &extents);
    // The advance, unlike the width of the ink, includes the space round the letters, so blanks
    // count too.
    return extents.x_advance;
}

/// The pieces that are placed one by one: single letters where they are spaced.
std::vector<std::string> pieces(const std::string& line, const Lettering& style)
{
    // Without spacing the line stays whole and is placed in one go.
    if (style.spacing == 0) return {line};
    std::vector<std::string> letters;
    for (char byte : line) {
        // In UTF-8 the bytes after the first of a character look like 10xxxxxx. Any other byte
        // opens a new letter, so the three bytes of "钟" stay together. The line must begin with
        // such a first byte, as `back` needs a letter to add to.
        if ((byte & 0xc0) != 0x80) letters.emplace_back();
        letters.back() += byte;
    }
    return letters;
}

double width(cairo_t* c, const std::string& line, const Lettering& style)
{
    double sum = 0;
    for (const std::string& piece : pieces(line, style)) sum += advance(c, piece) + style.spacing;
    // Spacing belongs between letters only, so the one after the last is taken off: three letters
    // of 10 with spacing 2 give 36 - 2 = 34.
    return sum - style.spacing;
}
}

void textPath(cairo_t* c, double x, double y, const std::string& line, const Lettering& style)
{
    cairo_save(c);
    choose(c, style);
    // Alignment shifts the start by a share of the width: a line of 200 with align .5 at x = 0
    // begins at -100.
    cairo_translate(c, x - width(c, line, style) * style.align, y);
    // x changes by -slant * y. Letters rise to negative y, so a point 10 above the base line moves
    // 2 to the right at slant .2, while the base line stays put.
    const cairo_matrix_t slant{1, 0, -style.slant, 1, 0, 0};
    cairo_transform(c, &slant);
    cairo_new_path(c);
    double pen = 0;
    for (const std::string& piece : pieces(line, style)) {
        // Each piece is placed from `pen`, because cairo's own current point knows nothing of the
        // spacing.
        cairo_move_to(c, pen, 0);
        cairo_text_path(c, piece.c_str());
        pen += advance(c, piece) + style.spacing;
    }
    // Cairo does not count the path as saved state, and keeps it in device coordinates. It
    // therefore survives this call in its place, ready for the caller to stroke or fill.
    cairo_restore(c);
}

double text(cairo_t* c, double x, double y, const std::string& line, const Lettering& style)
{
    textPath(c, x, y, line, style);
    if (style.rim > 0) {
        cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
        // Half of a stroke falls inside the letters and is covered by the fill, so a rim of 3
        // takes a line of 6. The path must be preserved for that fill.
        cairo_set_line_width(c, style.rim * 2);
        cairo_set_source_rgb(c, style.rimColour.red, style.rimColour.green, style.rimColour.blue);
        cairo_stroke_preserve(c);
    }
    if (style.gradient.empty()) {
        cairo_set_source_rgb(c, style.colour.red, style.colour.green, style.colour.blue);
        cairo_fill(c);
    } else {
        // The colours run from .74 of the size above the base line, about the top of the capitals,
        // down to the line.
        cairo_pattern_t* gradient = cairo_pattern_create_linear(0, y - style.size * .74, 0, y);
        for (size_t i = 0; i < style.gradient.size(); ++i) {
            const Colour& colour = style.gradient[i];
            // Four colours sit at 0, 1/3, 2/3 and 1. A gradient needs at least two, as the offsets
            // divide by the count less one.
            cairo_pattern_add_color_stop_rgb(
                gradient, double(i) / (style.gradient.size() - 1), colour.red, colour.green, colour.blue);
        }
        cairo_set_source(c, gradient);
        cairo_fill(c);
        // The context holds its own reference to the pattern; this gives up ours.
        cairo_pattern_destroy(gradient);
    }
    return textWidth(line, style);
}

double textWidth(const std::string& line, const Lettering& style)
{
    // Nothing is painted, so one pixel is enough. The fresh context has no scaling, so the answer
    // is in the units of the style.
    cairo_surface_t* nowhere = cairo_image_surface_create(CAIRO_FORMAT_A8, 1, 1);
    cairo_t* c = cairo_create(nowhere);
    choose(c, style);
    const double result = width(c, line, style);
    cairo_destroy(c);
    cairo_surface_destroy(nowhere);
    return result;
}

std::vector<Point> leaning(const Rect& r, double lean)
{
    const double shift = r.height * lean;
    // Clockwise from the upper left. The lower edge stays on the rectangle: a height of 40 with
    // lean .35 moves only the upper corners, by 14.
    return {{r.x + shift, r.y}, {r.right() + shift, r.y}, {r.right(), r.bottom()}, {r.x, r.bottom()}};
}

void outline(cairo_t* c, const std::vector<Point>& points)
{
    cairo_new_path(c);
    // With no current point, the first `cairo_line_to` acts as a move.
    for (const Point& p : points) cairo_line_to(c, p.x, p.y);
    cairo_close_path(c);
}

void plate(cairo_t* c, const std::vector<Point>& points, Colour colour, double rim, Colour rimColour, double alpha)
{
    outline(c, points);
    if (rim > 0) {
        cairo_set_line_join(c, CAIRO_LINE_JOIN_MITER);
        cairo_set_line_width(c, rim * 2);
        cairo_set_source_rgba(c, rimColour.red, rimColour.green, rimColour.blue, alpha);
        // The fill hides the inner half of this line, hence the doubled width; with alpha below 1
        // that half shows through.
        cairo_stroke_preserve(c);
    }
    cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, alpha);
    cairo_fill(c);
}

void panel(cairo_t* c, const Rect& r, Colour colour, double lean, double rim)
{
    plate(c, leaning(r, lean), colour, rim);
    cairo_save(c);
    // `plate` used up its path, so it is built again. The clip comes after the plate, or it would
    // cut off the outer rim.
    outline(c, leaning(r, lean));
    cairo_clip(c);
    // The strips reach one height beyond either side, enough to cover the slanted box for any lean
    // from -1 to 1; the clip trims them.
    box(c, {r.x - r.height, r.y, r.width + 2 * r.height, r.height * .44}, white, .13);
    box(c, {r.x - r.height, r.y, r.width + 2 * r.height, 2}, white, .5);
    box(c, {r.x - r.height, r.bottom() - 4, r.width + 2 * r.height, 4}, tone(colour, -.75), .6);
    cairo_restore(c);
}

void bar(cairo_t* c, const Rect& r, const std::vector<Colour>& colours, double lean)
{
    if (r.empty()) return;
    cairo_save(c);
    outline(c, leaning(r, lean));
    cairo_clip(c);
    std::vector<Stop> stops;
    for (const Colour& colour : colours) stops.push_back({colour});
    // How far the upper edge may stick out of the rectangle; taken as an absolute value so that it
    // serves leans to both sides.
    const double reach = std::abs(lean) * r.height;
    fade(c, {r.x - reach, r.y, r.width + 2 * reach, r.height}, stops);
    box(c, {r.x - reach, r.y + r.height * .12, r.width + 2 * reach, r.height * .2}, white, .4);
    cairo_restore(c);
}

void stripes(cairo_t* c, const Rect& r, Colour colour, double alpha, double width, double lean)
{
    cairo_save(c);
    cairo_rectangle(c, r.x, r.y, r.width, r.height);
    cairo_clip(c);
    // Starting left by the lean lets the first stripe's top meet the upper left corner: 35 to the
    // left for a height of 100 at .35. Gaps are as wide as stripes, and the width must be above 0
    // for the loop to advance.
    for (double x = r.x - r.height * lean; x < r.right(); x += width * 2)
        polygon(c, leaning({x, r.y, width, r.height}, lean), colour, alpha);
    cairo_restore(c);
}

void keyCap(cairo_t* c, double width)
{
    const double half = width / 2, round = 8;
    const auto layer = [&](double top, double bottom, double inset, Colour colour, double rim) {
        const double right = half - inset;
        Pen(c).flat({{-right, top + round}, {-right + round, top}, {right - round, top}, {right, top + round},
                        {right, bottom - round}, {right - round, bottom}, {-right + round, bottom}, {-right, bottom - round}},
            colour, rim);
    };
    // Painted from back to front: each layer ends higher than the one before, and the strips left
    // showing below give the key its thickness. Only the lowest has a rim.
    layer(-25, 31, 0, hue(0xb8a888), 3.4);
    layer(-25, 25, 0, hue(0xe8dcc4), 0);
    layer(-22, 20, 4, paper, 0);
}

void hint(cairo_t* c, double x, const std::string& chinese, const std::string& english)
{
    // The width that `text` answers decides where the English part starts, so the Chinese part may
    // have any length.
    const double width = text(c, x, 1, chinese, {.size = 19, .rim = 2.6, .spacing = 1});
    text(c, x + width + 8, 1, english, {.size = 19, .font = capitals, .colour = gold, .rim = 2.6, .spacing = 1});
}

void escapeHint(cairo_t* c, const std::string& chinese, const std::string& english)
{
    plate(c, {{-74, -18}, {-34, -18}, {-34, 6}, {-74, 6}}, paper);
    text(c, -54, 1, "ESC", {.size = 19, .font = capitals, .align = .5, .colour = night, .rim = 0, .spacing = 1});
    hint(c, -24, chinese, english);
}

void endless(cairo_t* c, double size, double width, Colour colour)
{
    const double near = size * .43, high = size * .62, far = size;
    cairo_new_path(c);
    // Two loops of two curves each. The handles at the outer ends are vertical, so each loop is
    // round there; at the middle one loop arrives in the direction in which the next leaves, so
    // the lines cross without a kink.
    cairo_move_to(c, 0, 0);
    cairo_curve_to(c, near, -high, far, -high * .85, far, 0);
    cairo_curve_to(c, far, high * .85, near, high, 0, 0);
    cairo_curve_to(c, -near, -high, -far, -high * .85, -far, 0);
    cairo_curve_to(c, -far, high * .85, -near, high, 0, 0);
    cairo_set_line_width(c, width);
    cairo_set_source_rgb(c, colour.red, colour.green, colour.blue);
    cairo_stroke(c);
}

void bell(cairo_t* c, double x, double y, double scale, Colour metal)
{
    cairo_save(c);
    cairo_translate(c, x, y);
    cairo_scale(c, scale, scale);
    const Colour shade = blend(metal, hue(0x7a3030), .5), engraving = blend(metal, hue(0x5a2024), .68);
    Pen pen(c);
    // The clapper comes first, so that the body covers its upper end.
    pen.flat({{-4, 70, true}, {4, 70, true}, {4, 84, true}, {-4, 84, true}}, shade, 3.4);
    pen.shape({{-10, 88}, {0, 79}, {10, 88}, {0, 97}}, metal, 3.4, {3, -3});
    pen.flat({{-9, 2}, {0, -9}, {9, 2}, {0, 9}}, shade, 3.4);
    const Outline body{{-17, 3}, {-27, 12}, {-31, 44}, {-40, 62}, {-50, 74, true}, {-48, 80, true}, {48, 80, true},
        {50, 74, true}, {40, 62}, {31, 44}, {27, 12}, {17, 3}};
    pen.flat(body, shade, 4.2);
    pen.clip(body);
    // The body is painted again in metal, 13 to the right and 2 up. The clip keeps it inside, and
    // a strip of the dark first coat stays visible at the left and the bottom. The shift is undone
    // before the engraving.
    cairo_translate(c, 13, -2);
    pen.shape(body, metal, 0, {5, -1, 0, 1.4});
    cairo_translate(c, -13, 2);
    for (auto [top, height] : {std::pair{20., 2.6}, {25., 1.6}, {61., 2.4}, {66., 5.}})
        box(c, {-50, top, 100, height}, engraving, .8);
    // Five studs, 13.5 apart, shrinking from 3.6 in the middle to 2.6 at the ends.
    for (int i = -2; i <= 2; ++i) pen.dot(i * 13.5 + 1, 43, 3.6 - .5 * std::abs(i), engraving);
    polygon(c, {{9, 0}, {15, 0}, {22, 80}, {13, 80}}, white, .55);
    polygon(c, {{18, 0}, {20, 0}, {28, 80}, {25, 80}}, white, .4);
    pen.end();
    cairo_restore(c);
}

void chineseName(cairo_t* c)
{
    const Lettering name{
        .size = 104, .align = .5, .gradient = {white, hue(0xfff0b0), hue(0xffb03a), hue(0xff6a3c)}, .rim = 9, .spacing = 4};
    Lettering back = name;
    // `text` prefers a gradient to the colour, so it must be emptied for the plain shadow, which
    // is drawn first and a little lower.
    back.gradient = {};
    back.colour = back.rimColour = hue(0x7a1f4a);
    text(c, 3, 33, "百钟擂台", back);
    text(c, 0, 26, "百钟擂台", name);
}

void englishName(cairo_t* c)
{
    text(c, 4, 68, "HUNDRED BELLS", {.size = 34, .font = capitals, .align = .5, .rim = 5, .spacing = 9});
}

void gameName(cairo_t* c)
{
    chineseName(c);
    englishName(c);
}
}
