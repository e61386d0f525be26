#pragma once
#include "mob/screenpad/ScreenPad.h"
#include <map>

/// Arrow, confirm and back, for everything outside a fight.
class ScreenPadMenu : public ScreenPad {
public:
    void hide() override;
    void touchHandler(const TouchEvent& touch) override;
    void reBuild() override;

private:
    std::map<const ScreenPadBtnBase*, int> fingers_;        ///< who presses what
};
