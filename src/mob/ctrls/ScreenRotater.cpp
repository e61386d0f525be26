/*
 * Follows the stage's tilt: above 0.8 the picture goes Left, below -0.8 Right. A reading between,
 * such as 0.3, changes nothing, except that the first one chooses Left.
 */
#include "mob/ctrls/ScreenRotater.h"
#include "platform/display/Stage.h"

ScreenRotater& ScreenRotater::I()
{
    static ScreenRotater rotater;
    return rotater;
}

void ScreenRotater::init()
{
    Stage::I().tilted.add(this, [this](double upright) { follow(upright); });
}

void ScreenRotater::follow(double upright)
{
    if (upright < -sensitivity) setOrientation(Landscape::Right);
    else if (upright > sensitivity || !orientation_) setOrientation(Landscape::Left);
}

void ScreenRotater::setOrientation(Landscape side)
{
    if (orientation_ == side) return;
    orientation_ = side;
    setLandscape(side);
}
