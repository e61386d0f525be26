#include "ui/fight/WinUI.h"
#include "data/FighterVO.h"
#include "platform/display/Clip.h"

void WinUI::show(const FighterVO* fighter, int wins)
{
    if (!fighter || wins < 1 || wins > 2) return;
    // The marks fill towards the middle of the screen.
    auto* mark = ui_->child<Clip>((wins == 1) == (team_ == 1) ? "w1" : "w2");
    if (!mark) return;
    if (fighter->comicType == 0) mark->gotoAndPlay("in_varsel");
    else if (fighter->comicType == 1) mark->gotoAndPlay("in_tessic");
}
