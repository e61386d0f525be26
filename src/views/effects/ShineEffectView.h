#pragma once
#include "platform/display/Shape.h"
#include <functional>

/// A flash over the whole screen that fades out.
class ShineEffectView : public Shape {
public:
    bool isActive = true;

    void init(uint32_t color = 0xffffff, double alpha = 0.2);
    /// Every frame; true while it lasts.
    bool render();
    void removeSelf();

private:
    int alpha_ = 0, loseAlpha_ = 0;         ///< percent
    int renderGap_ = 0, renderFrame_ = 0;
    double lastStep_ = 0, frameTime_ = 0;   ///< milliseconds
};
