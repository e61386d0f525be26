#pragma once
#include "ui/fight/EnergyBar.h"
#include "ui/fight/FightFaceGroup.h"
#include "ui/fight/FightScoreUI.h"
#include "ui/fight/FightTimeUI.h"
#include "ui/fight/FighterHpBar.h"
#include "ui/fight/WinUI.h"

/// The top bar: hit points, energy, faces, clock, score and win marks.
class FightBar {
public:
    explicit FightBar(Clip* ui);

    void initScore();
    void setScore(int score);
    void showWin(FighterMain* fighter, int wins);
    void setFighter(GameRunFighterGroup* p1, GameRunFighterGroup* p2);
    void render();
    void fadIn();
    void fadOut();

private:
    Clip* ui_;
    FightFaceGroup faceGroup1_, faceGroup2_;
    FighterHpBar hpBar1_, hpBar2_;
    EnergyBar energyBar1_, energyBar2_;
    WinUI winUI1_, winUI2_;
    FightTimeUI timerMc_;
    std::optional<FightScoreUI> score_;
};
