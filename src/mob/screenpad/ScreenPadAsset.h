#pragma once
#include "platform/display/Picture.h"
#include <functional>
#include <string>

/// The pictures of the touch pads, in the size of the screen.
class ScreenPadAsset {
public:
    /// A picture that is missing stays empty.
    static void load(std::function<void()> back);
    static Ref<Picture> create(const std::string& name);
};

/// A length on the screen that looks the same on every one.
double cm2pixel(double centimetres);
