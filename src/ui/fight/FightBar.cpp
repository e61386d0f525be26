/*
 * Gives each named part of the clip to its own small class and passes fighters, score and wins to
 * the right side. setFighter() has to come before render(), because the energy bars read their
 * fighter there.
 */
#include "ui/fight/FightBar.h"
#include "data/GameRunFighterGroup.h"
#include "data/TeamVO.h"

FightBar::FightBar(Clip* ui)
    : FadingBar(ui), faceGroup1_(part("face1")), faceGroup2_(part("face2")), hpBar1_(part("bar1")), hpBar2_(part("bar2")),
      energyBar1_(part("energy1")), energyBar2_(part("energy2")), winUI1_(part("win_p1"), 1), winUI2_(part("win_p2"), 2),
      timerMc_(part("timemc"))
{
    energyBar2_.setDirect(-1);
    part("scoremc")->visible = false;
}

void FightBar::initScore()
{
    score_.emplace(part("scoremc"));
    part("scoremc")->visible = true;
}

void FightBar::setScore(int score)
{
    // Does nothing without initScore(), so callers need not ask for the mode.
    if (score_) score_->setScore(score);
}

void FightBar::showWin(const FighterMain* fighter, int wins)
{
    // A fighter without a team belongs to neither side; a team other than 1 or 2 changes nothing
    // either.
    if (!fighter || !fighter->team) return;
    if (fighter->team->id == 1) winUI1_.show(fighter->data, wins);
    if (fighter->team->id == 2) winUI2_.show(fighter->data, wins);
}

void FightBar::setFighter(const GameRunFighterGroup* p1, const GameRunFighterGroup* p2)
{
    faceGroup1_.setFighter(p1);
    faceGroup2_.setFighter(p2);
    // The groups must not be null here, as they are read directly.
    hpBar1_.setFighter(p1->currentFighter);
    hpBar2_.setFighter(p2->currentFighter);
    energyBar1_.setFighter(p1->currentFighter);
    energyBar2_.setFighter(p2->currentFighter);
}

void FightBar::render()
{
    hpBar1_.render();
    hpBar2_.render();
    energyBar1_.render();
    energyBar2_.render();
    timerMc_.render();
}
