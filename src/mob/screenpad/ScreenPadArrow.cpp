/*
 * Turns the place of a finger on a cross into a horizontal and a vertical direction, each -1, 0 or
 * 1, which setKeys then writes to a device. Every touch goes through touchMove to point, which
 * stores the directions and sets the lights, and then, if the cross is moveable, to follow, which
 * drags the picture along. initArea has to run after placing, since it records the home to which
 * the timer brings the picture back.
 */
#include "mob/screenpad/ScreenPadArrow.h"
#include "mob/screenpad/ScreenPadAsset.h"
#include "platform/display/Container.h"

ScreenPadArrow::ScreenPadArrow(const std::string& picture, bool moveAble)
    : ScreenPadBtnBase(picture), moveAble_(moveAble), horizontalLight_(ScreenPadAsset::create("light")),
      verticalLight_(ScreenPadAsset::create("light"))
{
    point(0, 0);
}

void ScreenPadArrow::initArea(double margin)
{
    ScreenPadBtnBase::initArea(margin);
    home_ = {display->x, display->y};
}

void ScreenPadArrow::onAdd()
{
    // The picture needs its parent first: the lights go beside it, since their coordinates are
    // reckoned from its own.
    display->parent()->add(horizontalLight_);
    display->parent()->add(verticalLight_);
}

void ScreenPadArrow::onRemove()
{
    horizontalLight_->removeFromParent();
    verticalLight_->removeFromParent();
    if (goHome_.running()) goHome();
}

void ScreenPadArrow::onTouchDown(Point finger)
{
    goHome_.stop();
    pressed_ = finger;
    following_ = false;
    touchMove(finger);
}

void ScreenPadArrow::touchMove(Point finger)
{
    if (!isDown()) return;
    // With a dead share of 0.4, positions below 0.3 give -1 and above 0.7 give 1; a finger in the
    // margin, at -0.1 say, still steers.
    const auto side = [](double position, double dead) {
        return position < (1 - dead) / 2 ? -1 : position > (1 + dead) / 2 ? 1 : 0;
    };
    const Rect place = placed();
    point(side((finger.x - place.x) / place.width, deadWidth_), side((finger.y - place.y) / place.height, 0.4));
    if (moveAble_) follow(finger);
}

void ScreenPadArrow::onTouchUp()
{
    point(0, 0);
    if (moveAble_) goHome_.after(1000, [this] { goHome(); });
}

void ScreenPadArrow::goHome()
{
    goHome_.stop();
    display->x = home_.x;
    display->y = home_.y;
    deadWidth_ = 0.2;
}

void ScreenPadArrow::setKeys(ScreenPadInput& device) const
{
    device.setDown(GameInputAction::left, horizontal_ < 0);
    device.setDown(GameInputAction::right, horizontal_ > 0);
    device.setDown(GameInputAction::up, vertical_ < 0);
    device.setDown(GameInputAction::down, vertical_ > 0);
}

void ScreenPadArrow::point(int horizontal, int vertical)
{
    horizontal_ = horizontal;
    vertical_ = vertical;
    const Rect place = placed();
    const auto put = [&place](Picture& light, int x, int y) {
        light.visible = x != 0 || y != 0;
        light.x = place.x + (1 + x) * place.width / 2 - light.width() / 2;
        light.y = place.y + (1 + y) * place.height / 2 - light.height() / 2;
    };
    put(*horizontalLight_, horizontal, 0);
    put(*verticalLight_, 0, vertical);
}

void ScreenPadArrow::follow(Point finger)
{
    if (!following_) {
        following_ = std::abs(finger.x - pressed_.x) + std::abs(finger.y - pressed_.y) > cm2pixel(0.3);
        return;
    }
    const Rect place = placed();
    // Keeps the finger over the picture: 100 wide at 200 with a finger at 330, the left edge is
    // held within 230 to 330 and so moves to 230.
    display->x = std::clamp(place.x, finger.x - place.width, finger.x);
    display->y = std::clamp(place.y, finger.y - place.height, finger.y);
    if (display->x != place.x || display->y != place.y) deadWidth_ = 0.2;
}
