/*
 * Collects gaps in batches of ten, and shows how far their mean exceeds an allowance.
 */
#include "mob/views/lan/DelayLabel.h"

void DelayLabel::updateDelay(double milliseconds)
{
    constexpr int SAMPLES = 10, ALLOWED_GAP = 200;
    sum_ += milliseconds;
    if (++samples_ < SAMPLES) return;
    // Ten gaps with a sum of 4500 have a mean of 450, which shows as 250 ms in yellow; a mean up
    // to 200 shows as 0.
    const int delay = std::max(int(sum_ / SAMPLES) - ALLOWED_GAP, 0);
    sum_ = samples_ = 0;

    TextFormat look = format();
    look.colour = delay < 200 ? 0x00ff00 : delay < 500 ? 0xffff00 : 0xff0000;
    setFormat(look);
    setText(std::to_string(delay) + " ms");
}
