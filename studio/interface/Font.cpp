#include "platform/core/Letters.h"
#include "studio/draw/SavePicture.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Pictures.h"
#include <pugixml.hpp>
#include <stdexcept>
using namespace ui;

namespace {
/// The program sets each letter 8 units closer to the next and all of them 5 higher than the descriptor says.
constexpr double margin = 4, top = 5, height = 35, baseLine = top + 27.5, pageWidth = 512;
constexpr double rowGap = 4; ///< so that no letter shows a speck of the one above, such as the tail of the Q
/// Sizes: of most letters, of the s for seconds, and of what only other countries' keys show, which reaches further up or down.
constexpr double usual = 40, unit = 28, foreign = 32;

struct Glyph {
    std::string letter;
    double size, x, y, width;
};

Lettering lettering(double size)
{
    return {.size = size,
        .font = capitals,
        .gradient = {white, paper, hue(0xffe2a0)},
        .rim = 1.3,
        .rimColour = hue(0x3a2c5c)};
}

/// Every letter of the font and its place on the page, in units.
std::vector<Glyph> layOut()
{
    std::vector<Glyph> glyphs;
    double x = 0, y = 0;
    const auto add = [&](const std::string& letter, double size) {
        const double width = std::ceil((letter == "∞" ? 36 : textWidth(letter, lettering(size))) + 1.4) + 2 * margin;
        if (x + width > pageWidth) x = 0, y += height + rowGap;
        glyphs.push_back({letter, size, x, y, width});
        x += width;
    };
    for (char letter : std::string("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789s%?!")) add({letter}, letter == 's' ? unit : usual);
    for (const char* letter : {",", "É", "Ü", "İ"}) add(letter, foreign);
    add("∞", usual);
    return glyphs;
}

void drawPage(cairo_t* c)
{
    for (const Glyph& glyph : layOut()) {
        if (glyph.letter == "∞") {
            cairo_save(c);
            cairo_translate(c, glyph.x + glyph.width / 2, glyph.y + baseLine - 14);
            endless(c, 16, 6.6, hue(0x3a2c5c));
            endless(c, 16, 4, paper);
            cairo_restore(c);
        } else {
            const double lift = glyph.size == foreign ? 3 : 0;
            text(c, glyph.x + margin + .7, glyph.y + baseLine - lift, glyph.letter, lettering(glyph.size));
        }
    }
}

double pageHeight() { return layOut().back().y + height; }

void writeDescriptor(const std::string& path)
{
    pugi::xml_document document;
    auto font = document.append_child("font");
    const auto add = [](pugi::xml_node parent, const char* name, std::initializer_list<std::pair<const char*, int>> values) {
        auto node = parent.append_child(name);
        for (auto [key, value] : values) node.append_attribute(key) = value;
        return node;
    };
    add(font, "info", {{"size", 24}}).prepend_attribute("face") = "font1";
    add(font, "common", {{"lineHeight", int(height)}, {"scaleW", int(pageWidth)}, {"scaleH", int(pageHeight())}, {"pages", 1}});
    add(font.append_child("pages"), "page", {{"id", 0}}).append_attribute("file") = "font1.png";
    const auto glyphs = layOut();
    auto letters = add(font, "chars", {{"count", int(glyphs.size())}});
    for (const Glyph& glyph : glyphs) {
        const int code = int(lettersOf(glyph.letter)[0]);
        add(letters, "char",
            {{"id", code}, {"x", int(glyph.x)}, {"y", int(glyph.y)}, {"width", int(glyph.width)}, {"height", int(height)},
                {"xoffset", 0}, {"yoffset", 0}, {"xadvance", int(glyph.width)}, {"page", 0}, {"chnl", 0}});
    }
    if (!document.save_file(path.c_str(), " ")) throw std::runtime_error(path + " cannot be written");
}
}

std::vector<Product> menuFontProducts()
{
    const std::vector<std::string> sources{"studio/draw", "studio/interface/Font.cpp"};
    return {{"font/font1.xml", sources, writeDescriptor}, {"font/font1.png", sources, [](const std::string& path) {
                                                               savePicture(path, {0, 0, pageWidth, pageHeight()}, 2, drawPage);
                                                           }}};
}
