/*
 * Scales two fills by the share of hit points left. The front one follows at once, the red one
 * more slowly and only when the countdown set by the fighter's action state is over. A fighter
 * must be set before the first render().
 */
#include "ui/fight/FighterHpBar.h"
#include "GameConfig.h"
#include "fighter/FighterActionState.h"
#include "ui/fight/approach.h"

FighterHpBar::FighterHpBar(Container* ui) : bar_(ui->child("bar")), redbar_(ui->child("redbar")) {}

void FighterHpBar::render()
{
    const double rate = fighter_->hp / fighter_->hpMax;
    // Hit points changed while the red fill was still running: it jumps to the last frame's share,
    // so that it shows the new loss alone.
    if (redBarMoving_ && rate != hprate_) {
        redbar_->scaleX = hprate_;
        redBarMoving_ = false;
    }
    hprate_ = rate;
    bar_->scaleX = approach(bar_->scaleX, rate, 0.4, 0.04);

    waitWhileHurt();
    if (redBarMoveDelay_ > 0) return;
    redbar_->scaleX = approach(redbar_->scaleX, rate, 0.1, 0.02);
    redBarMoving_ = redbar_->scaleX != rate;
}

void FighterHpBar::waitWhileHurt()
{
    switch (fighter_->actionState) {
    case FighterActionState::HURT_ING:
        redBarMoveDelay_ = 100;
        break;
    case FighterActionState::HURT_FLYING:
    case FighterActionState::HURT_DOWN:
        // Without a hurt state just before there is no wait to turn into the countdown of one and
        // a half seconds.
        if (redBarMoveDelay_ <= 0) break;
        if (justHurtFly_) --redBarMoveDelay_;
        else redBarMoveDelay_ = int(1.5 * GameConfig::FPS_GAME);
        justHurtFly_ = true;
        break;
    default:
        redBarMoveDelay_ = 0;
        justHurtFly_ = false;
    }
}
