#pragma once
#include "platform/display/Clip.h"

/// A bar of the fight interface. Hidden until it fades in; while `BITMAP_UI` of `GameUI` is on, it comes and goes at once.
class FadingBar {
public:
    void fadIn(bool animate = true);
    void fadOut(bool animate = true);
    /// One frame of a fade, 30 times a second.
    void renderAnimate();

protected:
    explicit FadingBar(Clip* ui);
    ~FadingBar() = default;

    Clip* const ui_;

private:
    bool isFadIn_ = false, isRenderAnimate_ = false;
};
