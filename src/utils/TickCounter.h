#pragma once
#include <cmath>

/// For what moves on less often than frames come: with 30 ticks and 60 frames a second, every second frame is a tick.
class TickCounter {
public:
    /// Every frame is a tick.
    TickCounter() = default;
    /// Both a second.
    TickCounter(double frames, double ticks) { setRates(frames, ticks); }
    /// The frames since the last tick still count.
    void setRates(double frames, double ticks) { framesATick_ = int(std::ceil(frames / ticks)); }

    int framesATick() const { return framesATick_; }
    /// Once every frame: whether this one is a tick.
    bool next()
    {
        if (++frame_ < framesATick_) return false;
        frame_ = 0;
        return true;
    }

private:
    int framesATick_ = 1, frame_ = 0;
};
