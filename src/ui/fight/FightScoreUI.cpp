/*
 * Shows the score with number clips from the fight resources, starting at 0.
 */
#include "ui/fight/FightScoreUI.h"

FightScoreUI::FightScoreUI(Container* ui)
    : nummc_(makeRef<MCNumber>(ResUtils::I().getItemClass(ResUtils::fight, "txtmc_score"), 0, 1, 10, 10))
{
    ui->child<Container>("ct")->add(nummc_);
}
