#include "mob/ctrls/LanGameMenuCtrl.h"
#include "MainGame.h"
#include "ctrl/SoundCtrl.h"
#include "interfaces/GameInterface.h"
#include "mob/input/InputManager.h"
#include "mob/views/lan/LANExitDialog.h"
#include <algorithm>

LanGameMenuCtrl::LanGameMenuCtrl(int side)
    : devices_(GameInterface::instance->getGameInput(GameInputType::MENU)), player_(InputManager::I().socketInput(side)),
      dialog_(makeRef<LANExitDialog>())
{
    devices_.push_back(InputManager::I().screen_p1);            // the arrow of a fight's pad
    held_ = heldKeys();
}

LanGameMenuCtrl::~LanGameMenuCtrl() { showDialog(false); }

LanGameMenuCtrl::Keys LanGameMenuCtrl::heldKeys() const
{
    Keys keys;
    for (size_t key = 0; key < keys.size(); ++key)
        keys[key] = std::ranges::any_of(devices_, [key](const auto& device) { return device->isDown(GameInputAction(key)); });
    return keys;
}

/// A key that is held when it comes or goes is neither an answer nor a blow.
void LanGameMenuCtrl::showDialog(bool on)
{
    if (on) dialog_->show();
    else dialog_->hide();
    player_.mute(on);
    for (const auto& device : devices_) device->clear(PressMeaning::NOTHING);
    held_ = heldKeys();
}

bool LanGameMenuCtrl::render()
{
    using enum GameInputAction;
    const Keys before = std::exchange(held_, heldKeys());
    const auto pressed = [&](GameInputAction key) { return held_[size_t(key)] && !before[size_t(key)]; };

    if (pressed(back)) {
        showDialog(!dialog_->isShowing());
    } else if (dialog_->isShowing()) {
        if (pressed(up) || pressed(down)) dialog_->pointAtExit(!dialog_->pointsAtExit());
        if (pressed(select)) {
            SoundCtrl::I().sndConfrim();
            if (dialog_->pointsAtExit()) return true;
            showDialog(false);
        }
    }
    if (dialog_->isShowing()) MainGame::I().root()->add(dialog_);               // above a screen that has come since
    return false;
}
