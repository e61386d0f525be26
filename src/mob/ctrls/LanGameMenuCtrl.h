#pragma once
#include "interfaces/IGameInput.h"
#include <bitset>
#include <vector>

class GameSocketInput;
class LANExitDialog;

/// The way out of a LAN game, which has no pause: the back key of any device opens the exit dialog, while the game goes on.
/// It asks the devices themselves, because nothing of it may reach the other player, nor wait for him.
class LanGameMenuCtrl {
public:
    explicit LanGameMenuCtrl(int side);
    ~LanGameMenuCtrl();

    /// Once a display frame. True when the player wants to leave.
    bool render();

private:
    using Keys = std::bitset<size_t(GameInputAction::count)>;
    std::vector<Keys> heldKeys() const;
    void showDialog(bool on);

    std::vector<Ref<IGameInput>> devices_;
    GameSocketInput& player_;
    const Ref<LANExitDialog> dialog_;
    std::vector<Keys> held_;                    ///< by each device
};
