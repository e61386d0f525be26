#pragma once
#include "platform/display/TextField.h"

/// A text in the look of the credits; "<br/>" ends a line.
Ref<TextField> creditsText(std::string credits);
