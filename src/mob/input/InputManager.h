#pragma once
#include "mob/input/ArrowKeyInput.h"
#include "mob/input/GameJoystickInput.h"
#include "mob/input/GameSocketInput.h"
#include "mob/input/ScreenPadInput.h"

/// The input devices of this machine. They live for the whole run.
class InputManager {
public:
    static InputManager& I();

    const Ref<ScreenPadInput> screen_menu, screen_p1;
    const Ref<GameJoystickInput> joy_menu, joy_p1;
    const Ref<GameKeyInput> key_menu, key_p1, key_p2;
    /// They choose everywhere, but don't fight. While two pick their fighters at one keyboard, they are the second player's.
    const Ref<ArrowKeyInput> arrows_menu, arrows_p1, arrows_p2;
    /// The two sides of a LAN game, which is played through these alone.
    const Ref<GameSocketInput> socket_input_p1 = makeRef<GameSocketInput>(), socket_input_p2 = makeRef<GameSocketInput>();
    GameSocketInput& socketInput(int side) const { return side == 1 ? *socket_input_p1 : *socket_input_p2; }

private:
    InputManager();
};
