/*
 * Lays a dimmed box and two choices over the game. It decides nothing itself: its owner moves the
 * arrow with `pointAtExit`, reads the choice with `pointsAtExit`, and shows or hides the dialog.
 */
#include "mob/views/lan/LANExitDialog.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "pel/display/Box.h"

LANExitDialog::LANExitDialog() : btnGroup_(makeRef<SetBtnGroup>())
{
    add(makeRef<Box>(GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y, 0, 0.5));
    btnGroup_->y = 130;                                 // below the bars of a fight
    btnGroup_->keyEnable = false;
    btnGroup_->setBtnData({{"CONTINUE", "继续游戏"}, {"EXIT", "退出联机"}});
    add(btnGroup_);
}

void LANExitDialog::show()
{
    MainGame::I().root()->add(this);
    // Each showing starts at CONTINUE, even if the last one ended at EXIT.
    pointAtExit(false);
}

void LANExitDialog::pointAtExit(bool exit)
{
    exit_ = exit;
    // The indices follow the order given to `setBtnData`.
    btnGroup_->setArrowIndex(exit ? 1 : 0);
}
