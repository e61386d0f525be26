/*
 * Answers for each game action by looking up the controls bound to it and asking JoySticker about
 * them.
 */
#include "mob/input/GameJoystickInput.h"

bool GameJoystickInput::isDown(GameInputAction action) const
{
    // Asked anew on each call, so another controller can step in when the player's own is gone.
    const std::string& controller = JoySticker::playing(map_);
    const auto isOn = [&](const JoyStickSetVO& set) { return JoySticker::isDown(controller, set, action); };
    using enum GameInputAction;
    switch (action) {
    case anyKey: return JoySticker::isDownAnyKey(controller);
    case back: return isOn(map_.back) || isOn(map_.select);
    // Shares the control of `jump`, but isOn passes on `select`, so the press is judged by the
    // action that was asked for.
    case select: return isOn(map_.jump);
    case up: return isOn(map_.up) || isOn(map_.up2);
    case down: return isOn(map_.down) || isOn(map_.down2);
    case left: return isOn(map_.left) || isOn(map_.left2);
    case right: return isOn(map_.right) || isOn(map_.right2);
    case attack: return isOn(map_.attack);
    case jump: return isOn(map_.jump);
    case dash: return isOn(map_.dash);
    case skill: return isOn(map_.skill);
    case superSkill: return isOn(map_.superSkill);
    case special: return isOn(map_.special);
    case drevai: return isOn(map_.drevai);
    default: return false;
    }
}
