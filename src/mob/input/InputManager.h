#pragma once
#include "data/KeyConfigVO.h"
#include "input/GameKeyInput.h"
#include "mob/input/GameJoystickInput.h"
#include "mob/input/ScreenPadInput.h"

/// The input devices of this machine. They live for the whole run.
class InputManager {
public:
    static InputManager& I();

    const Ref<ScreenPadInput> screen_menu, screen_p1;
    const Ref<GameJoystickInput> joy_menu, joy_p1;
    const Ref<GameKeyInput> key_menu, key_p1, key_p2;
    /// Arrows and Enter, which everybody tries first. They choose everywhere, but don't fight.
    const Ref<GameKeyInput> arrows_menu, arrows_p1;

private:
    InputManager();
    const KeyConfigVO arrows_;
};
