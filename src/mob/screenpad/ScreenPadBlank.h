#pragma once
#include "mob/screenpad/ScreenPadBtn.h"
#include "mob/screenpad/ScreenPadMenu.h"

/// For a picture that leaves no room for a pad: a touch anywhere confirms.
class ScreenPadBlank : public ScreenPadMenu {
public:
    void reBuild() override
    {
        elements_.clear();
        place(makeRef<ScreenPadBtn>("", GameInputAction::select), {.margin = 100});
    }
};
