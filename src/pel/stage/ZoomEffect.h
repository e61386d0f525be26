#pragma once
#include "pel/stage/IStageFadEffect.h"

/// Grows a layer from half its size, and shrinks it away.
class ZoomEffect : public IStageFadEffect {
public:
    explicit ZoomEffect(double seconds = 0.3, bool overshoot = true) : seconds_(seconds), overshoot_(overshoot) {}
    void fadIn(Istage* layer, std::function<void()> back) override;
    void fadOut(Istage* layer, std::function<void()> back) override;

private:
    double seconds_;
    bool overshoot_;
};
