/*
 * Scales about the middle: at 0.95 a picture 100 wide shifts right by 2.5.
 */
#include "mob/screenpad/ScreenPadBtn.h"

void ScreenPadBtn::resize(double factor)
{
    const Rect before = placed();
    display->scaleX *= factor;
    display->scaleY *= factor;
    display->x += before.width * (1 - factor) / 2;
    display->y += before.height * (1 - factor) / 2;
}
