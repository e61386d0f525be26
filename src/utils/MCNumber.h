#pragma once
#include "platform/display/Clip.h"
#include "utils/ResUtils.h"
#include <vector>

/// A number shown as a row of digit clips.
class MCNumber : public Container {
public:
    /// `startFrame` shows the digit 0. Digits stand `mcWidth` apart, or by their own width when it is -1;
    /// zeros fill the number up to `bits` digits.
    MCNumber(ItemClass mc, unsigned number, int startFrame = 1, double mcWidth = -1, unsigned bits = 0);

    unsigned number() const { return number_; }
    /// Costs nothing when it is shown already.
    void setNumber(unsigned number);

private:
    ItemClass mc_;
    int startFrame_;
    double mcWidth_;
    unsigned bits_, number_ = 0;
    std::vector<Ref<Clip>> mcs_;
};
