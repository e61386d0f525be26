/*
 * Shows clock digits or the "wuxian" mark, decided once at construction.
 */
#include "ui/fight/FightTimeUI.h"
#include "ctrl/game_ctrls/GameCtrl.h"

FightTimeUI::FightTimeUI(Container* ui)
{
    const int limit = GameCtrl::I().gameRunData.gameTimeMax;
    ui->child("wuxian")->visible = limit == -1;
    // A limit of -1 leaves `numMc_` null, so render() does nothing.
    if (limit == -1) return;
    numMc_ = makeRef<MCNumber>(ResUtils::I().getItemClass(ResUtils::fight, "time_txtmc"), limit, 1, 20, 2);
    ui->add(numMc_);
}

void FightTimeUI::render()
{
    if (numMc_) numMc_->setNumber(GameCtrl::I().gameRunData.gameTime);
}
