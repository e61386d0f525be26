#include "mob/input/InputManager.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "mob/GameInterfaceManager.h"
#include "platform/input/Events.h"

InputManager& InputManager::I()
{
    static InputManager manager;
    return manager;
}

namespace {
class OutsideFights : public GameKeyInput {
public:
    bool enabled() const override { return !GameCtrl::I().gameState; }
};

KeyConfigVO arrows()
{
    KeyConfigVO keys;
    keys.up = KEY_UP;
    keys.down = KEY_DOWN;
    keys.left = KEY_LEFT;
    keys.right = KEY_RIGHT;
    keys.selects = {KEY_ENTER};
    return keys;
}
}

InputManager::InputManager()
    : screen_menu(makeRef<ScreenPadInput>()), screen_p1(makeRef<ScreenPadInput>()),
      joy_menu(makeRef<GameJoystickInput>(GameInterfaceManager::config.joyMenuConfig)),
      joy_p1(makeRef<GameJoystickInput>(GameInterfaceManager::config.joy1Config)), key_menu(makeRef<GameKeyInput>()),
      key_p1(makeRef<GameKeyInput>()), key_p2(makeRef<GameKeyInput>()), arrows_menu(makeRef<GameKeyInput>()),
      arrows_p1(makeRef<OutsideFights>()), arrows_(arrows())
{
    arrows_menu->setConfig(&arrows_);
    arrows_p1->setConfig(&arrows_);
}
