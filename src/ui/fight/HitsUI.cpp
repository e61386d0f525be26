/*
 * Sets the number in a side's counter and picks the clip's animation by whether the counter
 * already shows.
 */
#include "ui/fight/HitsUI.h"

HitsUI::HitsUI(Clip* mc)
    : mc_(mc), txtmc_(makeRef<MCNumber>(ResUtils::I().getItemClass(ResUtils::fight, "hits_num_mc"), 0)), orgX_(mc->x)
{
    mc_->child<Container>("ct")->add(txtmc_);
}

void HitsUI::show(int num)
{
    txtmc_->setNumber(num);
    // The right edge stays at 45. For hits1 the clip makes up for the shift, which holds the left
    // edge instead: 60 wide gives x = -15, and the clip moves 15 to the right.
    txtmc_->x = 45 - txtmc_->width();
    if (mc_->name == "hits1") mc_->x = orgX_ - txtmc_->x;
    mc_->gotoAndPlay(isShow_ ? "update" : "fadin");
    isShow_ = true;
}

void HitsUI::hide()
{
    if (isShow_) mc_->gotoAndPlay("fadout");
    isShow_ = false;
}
