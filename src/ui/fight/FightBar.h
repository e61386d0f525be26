/*
 * Holds the parts of the top bar by value, one of each kind per side, with the clock and the score
 * shared by both.
 */
#pragma once
#include "ui/fight/EnergyBar.h"
#include "ui/fight/FadingBar.h"
#include "ui/fight/FightFaceGroup.h"
#include "ui/fight/FightScoreUI.h"
#include "ui/fight/FightTimeUI.h"
#include "ui/fight/FighterHpBar.h"
#include "ui/fight/WinUI.h"
#include <optional>

/// The top bar: hit points, energy, faces, clock, score and win marks.
class FightBar : public FadingBar {
public:
    explicit FightBar(Clip* ui);

    /// Only arcade has a score.
    void initScore();
    void setScore(int score);
    void showWin(const FighterMain* fighter, int wins);
    void setFighter(const GameRunFighterGroup* p1, const GameRunFighterGroup* p2);
    void render();

private:
    // Works in the member initialisers because `ui_` belongs to the base class, which is built
    // first.
    template <class Child = Container> Child* part(const char* name) const { return ui_->child<Child>(name); }

    FightFaceGroup faceGroup1_, faceGroup2_;
    FighterHpBar hpBar1_, hpBar2_;
    EnergyBar energyBar1_, energyBar2_;
    WinUI winUI1_, winUI2_;
    FightTimeUI timerMc_;
    // Empty until initScore(); while it is, setScore() has no effect.
    std::optional<FightScoreUI> score_;
};
