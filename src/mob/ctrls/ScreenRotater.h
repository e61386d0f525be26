#pragma once
#include "platform/Device.h"
#include <optional>

/// Turns the picture over when the player turns his telephone or tablet over.
class ScreenRotater {
public:
    static ScreenRotater& I();
    /// From now on. A machine that does not tell how it is held goes on choosing by itself.
    void init();

private:
    static constexpr double sensitivity = 0.8;          ///< how far it has to be turned; in between, the picture stays
    void follow(double upright);
    void setOrientation(Landscape side);

    std::optional<Landscape> orientation_;
};
