#pragma once
#include "input/GameInputType.h"
#include "interfaces/IGameInput.h"
#include <vector>

/// Every part of the game asks here what the player does; devices are never asked directly.
/// `justDown`: 0 held, 1 newly pressed since the last question, 2 newly pressed and then reported for 0.1 s.
class GameInputer {
public:
    static constexpr double JUST_DOWN_DELAY = 0.1;
    /// While off, nobody hears any device.
    inline static bool enabled = true;

    static void initlize();
    /// Asks the host for the devices; a keyboard serves whom it gives none.
    static void initInput();
    static void setInput(GameInputType type, std::vector<Ref<IGameInput>> devices);
    /// Hands the devices the key maps of the settings, unless the host does so itself. Players confirm with their attack key.
    static void updateConfig();
    /// What has been pressed since the last time was meant for something that is over. As long as it is down, it means no more
    /// than this, and isn't newly pressed.
    static void clearInput(PressMeaning most = PressMeaning::NOTHING);

    /// Asks for these actions every frame, so that no press is missed by who asks only now and then.
    static void listenKeys(GameInputType type, const std::vector<GameInputAction>& actions, int justDown);
    static void unListenKeys(GameInputType type, int justDown);

    static bool anyKey(int justDown = 0) { return ask(GameInputType::MENU, GameInputAction::anyKey, justDown); }
    static bool back(int justDown = 0) { return ask(GameInputType::MENU, GameInputAction::back, justDown); }
    static bool select(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::select, justDown); }
    static bool up(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::up, justDown); }
    static bool down(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::down, justDown); }
    static bool left(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::left, justDown); }
    static bool right(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::right, justDown); }
    static bool attack(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::attack, justDown); }
    static bool jump(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::jump, justDown); }
    static bool dash(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::dash, justDown); }
    static bool skill(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::skill, justDown); }
    static bool superSkill(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::superSkill, justDown); }
    static bool drevai(GameInputType type, int justDown = 0) { return ask(type, GameInputAction::drevai, justDown); }
    static bool ask(GameInputType type, GameInputAction action, int justDown);

private:
    static void render();
};
