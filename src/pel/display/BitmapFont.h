#pragma once
#include "platform/display/Image.h"
#include <map>
#include <string>
#include <vector>

namespace pugi {
class xml_node;
}

/// A font whose letters stand on one picture.
class BitmapFont {
public:
    BitmapFont(const pugi::xml_node& descriptor, Image* page);

    double charGap = 0;                     ///< added after every letter
    double spaceGap = 0;                    ///< the width of a space; 0 leaves it to the descriptor
    double offsetX = 0, offsetY = 0;        ///< moves every letter

    struct Text {
        std::vector<Cutout> letters;
        double width = 0, height = 0;
    };
    /// One line. Letters that the font lacks are left out.
    Text translate(const std::string& text) const;

private:
    struct Letter {
        Rect part;
        double width, height, yoffset;
    };
    Ref<Image> page_;
    std::map<char32_t, Letter> letters_;
    double size_ = 0, height_ = 0, yoffsetMin_ = 999;
};
