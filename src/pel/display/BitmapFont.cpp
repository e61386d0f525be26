/*
 * Reads the letters' places from an XML descriptor, and lays out a line as a list of cutouts from
 * the page. A pen moves right by each letter's width and gap. Nothing is drawn here: the caller
 * gets the pieces with the size of the whole.
 */
#include "pel/display/BitmapFont.h"
#include "platform/core/Letters.h"
#include <pugixml.hpp>

BitmapFont::BitmapFont(const pugi::xml_node& descriptor, Image* page)
    : page_(page), size_(descriptor.child("info").attribute("size").as_int())
{
    // the page may have more pixels than the descriptor says: its letters are then sharper, not larger
    const double pixels = page->width / descriptor.child("common").attribute("scaleW").as_double(page->width);
    for (auto& xml : descriptor.child("chars").children("char")) {
        const auto number = [&xml](const char* name) { return double(xml.attribute(name).as_int()); };
        // With a page 512 wide and a `scaleW` of 256, a letter at x 10 and 8 wide is cut from 20,
        // 16 wide, but still drawn 8 wide.
        const Letter letter{{number("x") * pixels, number("y") * pixels, number("width") * pixels, number("height") * pixels},
                            number("width"), number("height"), number("yoffset")};
        height_ = std::max(height_, letter.height);
        yoffsetMin_ = std::min(yoffsetMin_, letter.yoffset);
        letters_[xml.attribute("id").as_uint()] = letter;
    }
}

BitmapFont::Text BitmapFont::translate(const std::string& text) const
{
    Text drawn{.height = height_};
    double pen = 0;
    for (const char32_t code : lettersOf(text)) {
        const auto letter = letters_.find(code);
        // A set `spaceGap` goes before the font's own space, and gets no `charGap` on top.
        if (code == ' ' && spaceGap != 0) {
            pen += spaceGap;
        } else if (letter != letters_.end()) {
            const auto& [part, width, height, yoffset] = letter->second;
            // Taking off the smallest offset puts the highest letter at the top of the line.
            drawn.letters.push_back({page_, part, {pen + offsetX, yoffset - yoffsetMin_ + offsetY, width, height}});
            pen += width + charGap;
        } else if (code == ' ') {
            // A font without a space letter uses its nominal size instead.
            pen += size_ + charGap;
        }
    }
    // A negative gap behind the last letter would cut into it. Two letters 10 wide with a gap of
    // -2 leave the pen at 16, and the width is 18.
    drawn.width = std::max(0.0, pen - std::min(charGap, 0.0));
    return drawn;
}
