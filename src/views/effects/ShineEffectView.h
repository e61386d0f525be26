#pragma once
#include "platform/display/Shape.h"
#include "utils/TickCounter.h"
#include <cstdint>

/// A flash over the whole screen that fades out.
class ShineEffectView : public Shape {
public:
    ShineEffectView();

    bool isActive = true;

    void init(uint32_t color = 0xffffff, double alpha = 0.2);
    /// Every frame.
    void render();
    void removeSelf();
    double strength() const { return alpha_ / 100.0; }

private:
    int alpha_ = 0, loseAlpha_ = 0;         ///< percent
    TickCounter steps_;
    double frameTime_ = 0, lastStep_ = 0;   ///< milliseconds: between two steps, and when the last one was
};
