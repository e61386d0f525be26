#pragma once
#include "mob/screenpad/ScreenPad.h"
#include "mob/screenpad/ScreenPadBtn.h"
#include <map>

/// The touch pad of a fight: whatever lies under a finger is pressed. One that was down before the pad came has to be lifted
/// first.
class ScreenPadGame : public ScreenPad {
public:
    void hide() override;
    void touchHandler(const TouchEvent& touch) override;
    void reBuild() override;
    /// Every frame while it is shown.
    void render();
    void setBtnVisible(GameInputAction key, bool visible);

private:
    struct Button {
        GameInputAction key;
        const char* picture;
        Place place;
    };
    /// Presses it while a finger is on it.
    void touch(ScreenPadBtnBase& element);

    std::map<int, Point> fingers_;
};
