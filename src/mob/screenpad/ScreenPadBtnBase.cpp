/*
 * Turns touches into one press and one release, however often touchDown and touchUP are called.
 */
#include "mob/screenpad/ScreenPadBtnBase.h"
#include "mob/screenpad/ScreenPadAsset.h"

ScreenPadBtnBase::ScreenPadBtnBase(const std::string& picture) : display(ScreenPadAsset::create(picture)) {}

void ScreenPadBtnBase::initArea(double margin)
{
    const Rect place = placed();
    // Fixed here: a picture that shrinks or moves later keeps this area.
    area_ = {place.x - margin, place.y - margin, place.width + 2 * margin, place.height + 2 * margin};
}

void ScreenPadBtnBase::touchDown(Point finger)
{
    if (down_) return;
    down_ = true;
    onTouchDown(finger);
}

void ScreenPadBtnBase::touchUP()
{
    if (!down_) return;
    down_ = false;
    onTouchUp();
}
