/*
 * Draws the plate anew for each text, from the measured size plus the margins of 10 at the sides
 * and 5 above and below.
 */
#include "ui/select/NameTxt.h"
#include "ui/UIUtils.h"

NameTxt::NameTxt() : plate_(makeRef<Shape>()), txt_(makeRef<TextField>())
{
    UIUtils::formatText(txt_, {.size = 14});
    txt_->x = 10;
    txt_->y = 5;
    add(plate_);
    add(txt_);
}

void NameTxt::setText(const std::string& text)
{
    txt_->setText(text);
    plate_->clear();
    plate_->rect({0, 0, txt_->textWidth() + 20, txt_->textHeight() + 10}, 0, 0.6);
}
