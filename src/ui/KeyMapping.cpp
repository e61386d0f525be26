#include "ui/KeyMapping.h"
#include "pel/input/PelKeyCode.h"
#include "ui/UIUtils.h"

KeyMapping::KeyMapping(Container* place, const Key& key) : key(key), keyTxt_(UIUtils::fontText())
{
    keyTxt_->colour = ColourTransform::tint(0);
    place->add(keyTxt_);
}

void KeyMapping::setKey(unsigned code)
{
    keyTxt_->setText(PelKeyCode::code2name(code));
    keyTxt_->scaleX = keyTxt_->scaleY = 1;
    const double width = keyTxt_->width();
    keyTxt_->scaleX = keyTxt_->scaleY = width > key.width ? key.width / width : key.scale;
    keyTxt_->x = -keyTxt_->width() / 2;
    keyTxt_->y = -keyTxt_->height() / 2 + key.drop;
}
