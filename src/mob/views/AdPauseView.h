#pragma once
#include "platform/display/Container.h"

/// Covers the game after an advert, and says that a touch goes on.
class AdPauseView : public Container {
public:
    AdPauseView();
};
