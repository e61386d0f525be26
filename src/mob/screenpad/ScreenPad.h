#pragma once
#include "mob/screenpad/ScreenPadBtnBase.h"
#include "platform/input/Events.h"
#include <vector>

/// Touch elements over the whole screen.
class ScreenPad {
public:
    virtual ~ScreenPad() = default;

    bool isShowing() const { return isShowing_; }
    void show();
    /// Releases all keys too.
    virtual void hide();
    virtual void touchHandler(const TouchEvent& touch) = 0;
    /// Builds all elements anew, for the present screen and settings.
    virtual void reBuild() = 0;

protected:
    /// Centimetres from sides of the screen; in the middle without left and right. The margin is touched too.
    struct Place {
        double left = 0, top = 0, right = 0, bottom = 0, margin = 0;
    };
    void place(ScreenPadBtnBase* element, const Place& place);

    std::vector<Ref<ScreenPadBtnBase>> elements_;

private:
    bool isShowing_ = false;
};
