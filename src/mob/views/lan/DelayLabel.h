#pragma once
#include "platform/display/TextField.h"

/// Shows the guest by how much the host's updates come later than they may.
class DelayLabel : public TextField {
public:
    DelayLabel() : TextField("0ms", {.size = 16, .rim = 2}) {}
    /// One more gap between two updates; the mean of every ten is shown.
    void updateDelay(double milliseconds);

private:
    double sum_ = 0;
    int samples_ = 0;
};
