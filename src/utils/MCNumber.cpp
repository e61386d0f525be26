/*
 * Shows a number with one clip per digit, keeping the clips from one number to the next and adding
 * or removing just the difference.
 */
#include "utils/MCNumber.h"

MCNumber::MCNumber(ItemClass mc, unsigned number, int startFrame, double mcWidth, unsigned bits)
    : mc_(std::move(mc)), startFrame_(startFrame), mcWidth_(mcWidth), bits_(bits)
{
    setNumber(number);
}

void MCNumber::setNumber(unsigned number)
{
    // The constructor passes here too: number_ starts at 0, so without the test for clips a first
    // 0 would show nothing.
    if (number == number_ && !mcs_.empty()) return;
    number_ = number;
    std::string digits = std::to_string(number);
    // With bits_ 2, 7 becomes "07".
    if (digits.size() < bits_) digits.insert(0, bits_ - digits.size(), '0');
    for (; mcs_.size() > digits.size(); mcs_.pop_back()) remove(mcs_.back());

    double x = 0;
    for (size_t i = 0; i < digits.size(); ++i) {
        if (i == mcs_.size()) add(mcs_.emplace_back(mc_()));
        Clip& mc = *mcs_[i];
        // The frame comes first, as the bounds and width read below depend on it. With startFrame_
        // 1, digit 7 is frame 8.
        mc.gotoAndStop(startFrame_ + digits[i] - '0');
        // Takes off the clip's own left offset, so that its visible edge lands on x.
        mc.x = mcWidth_ == -1 ? x - mc.bounds().x : x;
        x += mcWidth_ == -1 ? mc.width() : mcWidth_;
    }
}
