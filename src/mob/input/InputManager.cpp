#include "mob/input/InputManager.h"
#include "mob/GameInterfaceManager.h"

InputManager& InputManager::I()
{
    static InputManager manager;
    return manager;
}

InputManager::InputManager()
    : screen_menu(makeRef<ScreenPadInput>()), screen_p1(makeRef<ScreenPadInput>()),
      joy_menu(makeRef<GameJoystickInput>(GameInterfaceManager::config.joyMenuConfig)),
      joy_p1(makeRef<GameJoystickInput>(GameInterfaceManager::config.joy1Config)), key_menu(makeRef<GameKeyInput>()),
      key_p1(makeRef<GameKeyInput>()), key_p2(makeRef<GameKeyInput>())
{
}
