#pragma once
#include "mob/screenpad/ScreenPadBtnBase.h"

/// A button for one key. It shrinks a little while it is pressed.
class ScreenPadBtn : public ScreenPadBtnBase {
public:
    ScreenPadBtn(const std::string& picture, GameInputAction key) : ScreenPadBtnBase(picture), keyId(key) {}

    const GameInputAction keyId;
    void setKeys(ScreenPadInput& device) const override { device.setDown(keyId, isDown()); }

protected:
    void onTouchDown(Point) override { resize(PRESSED); }
    void onTouchUp() override { resize(1 / PRESSED); }

private:
    static constexpr double PRESSED = 0.95;
    /// About its middle.
    void resize(double factor);
};
