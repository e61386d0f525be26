/*
 * Shows three settings and turns them into a `HostVO`. `build` stacks the lines in the clip, and
 * `afterBuild` joins their boxes with the OK and back buttons into one group. Either button goes
 * through `close`, which runs its callback after the layer has been removed.
 */
#include "mob/views/lan/LANHostCreateDialog.h"
#include "MainGame.h"
#include "ctrl/SoundCtrl.h"
#include "utils/ResUtils.h"

LANHostCreateDialog::LANHostCreateDialog()
    : ui_(ResUtils::I().createDisplayObject(ResUtils::win_ui, "dialog_host")), buttons_(makeRef<LanButtonGroup>()),
      gameMode_("游戏模式", "Game Mode", {{"小队", "Team vs", HostVO::TEAM}, {"单人", "Single vs", HostVO::SINGLE}}),
      // Guests see no host with other times and hit points: `HostVO::readByteArray` refuses them
      gameTime_("回合时间", "Game Time", {{"60", "60", 60}, {"90", "90", 90}}),
      hp_("人物血量", "HP", {{"100%", "100%", 1}, {"200%", "200%", 2}})
{
}

void LANHostCreateDialog::build()
{
    double y = 50;
    for (const HostDialogItem* item : {&gameMode_, &gameTime_, &hp_}) {
        item->ui->x = 100;
        item->ui->y = y;
        ui_->add(item->ui);
        y += 100;
    }
    // `offer` adds the group to its parent again, so it needs one before `afterBuild` runs.
    ui_->add(buttons_);
}

void LANHostCreateDialog::afterBuild()
{
    const LanButtonGroup::Button ok{ui_->child("btn_ok"), [this] { accept(); }};
    const LanButtonGroup::Button back{ui_->child("btn_back"), [this] { cancel(); }};
    // The rows run from top to bottom as on the screen, since the arrow moves by their index. The
    // back key does what the back button does.
    buttons_->offer({gameMode_.row(), gameTime_.row(), hp_.row(), {{ok, back}}}, back.action);
}

void LANHostCreateDialog::accept()
{
    SoundCtrl::I().sndConfrim();
    // The choices are read now and travel by value, so the callback does not depend on the boxes.
    const HostVO setting{.gameMode = gameMode_.getSelectData(), .gameTime = gameTime_.getSelectData(), .hp = hp_.getSelectData()};
    close([this, setting] { onOK(setting); });
}

void LANHostCreateDialog::cancel()
{
    SoundCtrl::I().sndSelect();
    close(onClose);
}

void LANHostCreateDialog::close(std::function<void()> then)
{
    // Without its buttons the shrinking dialog cannot be answered a second time.
    buttons_->withdraw();
    MainGame::stageCtrl->removeLayer(this, &shrink_, std::move(then));
}
