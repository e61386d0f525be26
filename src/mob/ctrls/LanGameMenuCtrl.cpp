/*
 * Compares the keys held on the menu devices and the fight pad with those of the pass before, and
 * lets fresh presses open, steer or close the exit dialog. While it shows, the player's socket
 * input is muted, so that steering it does not move his fighter. The owner calls render once a
 * display frame and ends the game when it returns true.
 */
#include "mob/ctrls/LanGameMenuCtrl.h"
#include "MainGame.h"
#include "ctrl/SoundCtrl.h"
#include "interfaces/GameInterface.h"
#include "mob/input/InputManager.h"
#include "mob/views/lan/LANExitDialog.h"

LanGameMenuCtrl::LanGameMenuCtrl(int side)
    : devices_(GameInterface::instance->getGameInput(GameInputType::MENU)), player_(InputManager::I().socketInput(side)),
      dialog_(makeRef<LANExitDialog>())
{
    devices_.push_back(InputManager::I().screen_p1);            // the arrow of a fight's pad
    held_ = heldKeys();
}

LanGameMenuCtrl::~LanGameMenuCtrl() { showDialog(false); }

std::vector<LanGameMenuCtrl::Keys> LanGameMenuCtrl::heldKeys() const
{
    std::vector<Keys> held(devices_.size());
    for (size_t device = 0; device < held.size(); ++device)
        for (size_t key = 0; key < held[device].size(); ++key) held[device][key] = devices_[device]->isDown(GameInputAction(key));
    return held;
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
    const std::vector<Keys> before = std::exchange(held_, heldKeys());
    Keys pressed;
    // Compared device by device, so a key held on one does not hide a press on another. A key held
    // for two passes counts in the first only.
    for (size_t device = 0; device < held_.size(); ++device) pressed |= held_[device] & ~before[device];
    const auto isPressed = [&](GameInputAction key) { return pressed[size_t(key)]; };

    if (isPressed(back)) {
        showDialog(!dialog_->isShowing());
    } else if (dialog_->isShowing()) {
        if (isPressed(up) || isPressed(down)) dialog_->pointAtExit(!dialog_->pointsAtExit());
        if (isPressed(select)) {
            SoundCtrl::I().sndConfrim();
            // Leaves with the dialog still up and the input muted; the destructor undoes both.
            if (dialog_->pointsAtExit()) return true;
            showDialog(false);
        }
    }
    if (dialog_->isShowing()) MainGame::I().root()->add(dialog_);               // above a screen that has come since
    return false;
}
