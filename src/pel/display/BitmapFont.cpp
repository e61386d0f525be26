#include "pel/display/BitmapFont.h"
#include "platform/core/Letters.h"
#include <pugixml.hpp>

BitmapFont::BitmapFont(const pugi::xml_node& descriptor, Image* page)
    : page_(page), size_(descriptor.child("info").attribute("size").as_int())
{
    for (auto& xml : descriptor.child("chars").children("char")) {
        const auto number = [&xml](const char* name) { return double(xml.attribute(name).as_int()); };
        const Letter letter{{number("x"), number("y"), number("width"), number("height")}, number("yoffset")};
        height_ = std::max(height_, letter.part.height);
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
        if (code == ' ' && spaceGap != 0) {
            pen += spaceGap;
        } else if (letter != letters_.end()) {
            const auto& [part, yoffset] = letter->second;
            const Rect place{pen + offsetX, yoffset - yoffsetMin_ + offsetY, part.width, part.height};
            drawn.letters.push_back({page_, part, place});
            pen += part.width + charGap;
        } else if (code == ' ') {
            pen += size_ + charGap;
        }
    }
    drawn.width = std::max(0.0, pen - std::min(charGap, 0.0));
    return drawn;
}
