#pragma once
#include <functional>

/// Calls the function on the display frame after this many; nothing holds it up or takes it back.
void setFrameOut(std::function<void()> func, int frame);
