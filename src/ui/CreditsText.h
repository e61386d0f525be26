#pragma once
#include "platform/display/Container.h"
#include <string>

/// The credits as the screen shows them; "<br/>" ends a line.
Ref<Container> creditsText(std::string credits);
