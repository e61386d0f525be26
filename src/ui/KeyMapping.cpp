/*
 * Writes a key's name in capitals, centred on its place and shrunk to fit.
 */
#include "ui/KeyMapping.h"
#include "pel/input/PelKeyCode.h"
#include "ui/UIUtils.h"
#include <algorithm>

KeyMapping::KeyMapping(Container* place, const Key& key) : key(key), keyTxt_(UIUtils::fontText())
{
    keyTxt_->colour = {{-1.09f, -1.09f, -.85f, 1}, {306, 298, 269, 0}, 0};     // dark letters, their dark rim as light as the key
    place->add(keyTxt_);
}

void KeyMapping::setKey(unsigned code)
{
    std::string name = PelKeyCode::code2name(code);
    for (char& letter : name) letter = char(std::toupper(static_cast<unsigned char>(letter)));
    keyTxt_->setText(name);
    // The width has to be measured at scale 1. A name 100 wide on a key with width 40 gets scale
    // 0.4, unless key.scale is smaller still.
    keyTxt_->scaleX = keyTxt_->scaleY = 1;
    const double width = keyTxt_->width();
    keyTxt_->scaleX = keyTxt_->scaleY = std::min(key.scale, key.width / width);
    keyTxt_->x = -keyTxt_->width() / 2;
    keyTxt_->y = -keyTxt_->height() / 2 + key.drop;
}
