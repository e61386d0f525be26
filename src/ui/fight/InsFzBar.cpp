#include "ui/fight/InsFzBar.h"

InsFzBar::InsFzBar(Container* ui) : barmc_(ui->child("barmc")), width_(barmc_->width()), height_(barmc_->height())
{
    barmc_->scaleY = -1;                                // what the window below shows first stands at the bottom
    barmc_->y += height_;
}

void InsFzBar::setProcess(double process) { barmc_->scrollRect = Rect{0, 0, width_, height_ * process}; }
