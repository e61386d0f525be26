/*
 * Creates the input devices and decides whom the arrow keys serve. The arrows ask their condition
 * at each reading, so they change hands without being told.
 */
#include "mob/input/InputManager.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "mob/GameInterfaceManager.h"

InputManager& InputManager::I()
{
    static InputManager manager;
    return manager;
}

namespace {
bool twoArePicking()
{
    if (!GameMode::isVsPeople() || !InputManager::I().key_p2->enabled()) return false;
    // A side without picks is not picking. One side with no first fighter yet is enough, so the
    // arrows stay with the second player until both have one.
    const auto picking = [](const SelectVO* picks) { return picks && picks->fighter1.empty(); };
    return picking(GameData::I().p1Select) || picking(GameData::I().p2Select);
}
}

// The conditions are passed as functions and not evaluated here: twoArePicking() calls I(), which
// must not be entered again while the manager is being built.
InputManager::InputManager()
    : screen_menu(makeRef<ScreenPadInput>()), screen_p1(makeRef<ScreenPadInput>()),
      joy_menu(makeRef<GameJoystickInput>(GameInterfaceManager::config.joyMenuConfig)),
      joy_p1(makeRef<GameJoystickInput>(GameInterfaceManager::config.joy1Config)), key_menu(makeRef<GameKeyInput>()),
      key_p1(makeRef<GameKeyInput>()), key_p2(makeRef<GameKeyInput>()),
      arrows_menu(makeRef<ArrowKeyInput>([] { return true; })),
      arrows_p1(makeRef<ArrowKeyInput>([] { return !GameCtrl::I().gameState && !twoArePicking(); })),
      arrows_p2(makeRef<ArrowKeyInput>(twoArePicking))
{
}
