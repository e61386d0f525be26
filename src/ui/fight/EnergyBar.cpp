/*
 * Moves the fill towards the fighter's share of energy and switches between normal and alert look.
 * render() reads the fighter unchecked, so setFighter() must come first.
 */
#include "ui/fight/EnergyBar.h"
#include "ui/fight/approach.h"

EnergyBar::EnergyBar(Container* ui)
    : txt_(ui->child<Container>("txtmc")), bar_(ui->child<Container>("barmc")->child<Clip>("bar")),
      label_(txt_->child<Clip>("mc"))
{
}

void EnergyBar::setDirect(int direct) { txt_->scaleX = direct > 0 ? 1 : -1; }

void EnergyBar::render()
{
    const double rate = fighter_->energy / fighter_->energyMax;
    bar_->scaleX = approach(bar_->scaleX, rate, 0.4, 0.4);

    // Overload wins over low energy: the alert then stays on.
    const bool low = rate < 0.3 && !fighter_->energyOverLoad;
    if (!low) {
        showAlert(fighter_->energyOverLoad);
        flashFrame_ = 0;
    } else if (++flashFrame_ > 2) {
        // Reached on every third low frame, so the look flips at that pace.
        showAlert(!alert_);
        flashFrame_ = 0;
    }
}

void EnergyBar::showAlert(bool alert)
{
    if (alert == alert_) return;
    alert_ = alert;
    bar_->gotoAndStop(alert ? 2 : 1);
    if (label_) label_->gotoAndStop(alert ? 2 : 1);
}
