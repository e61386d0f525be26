#pragma once
#include "interfaces/IFighterActionCtrl.h"
#include <string>

/// The command source of a fighter that a player drives.
class FighterKeyCtrl : public IFighterActionCtrl {
public:
    std::string inputType;              ///< "P1" or "P2"; set before `initlize`
    bool classicMode = false;           ///< action keys count while held; else each press counts once, for a tenth of a second

    void initlize() override;
    void render() override {}
    void renderAnimate() override {}
    void destory() override;
    bool enabled() override;

    bool moveLEFT() override;
    bool moveRIGHT() override;
    bool moveUP() override;
    bool moveDOWN() override;
    bool defense() override;
    bool attack() override;
    bool jump() override;
    bool jumpQuick() override;
    bool jumpDown() override;
    bool dash() override;
    bool dashJump() override;
    bool dashBack() override;
    bool skill1() override;
    bool skill2() override;
    bool zhao1() override;
    bool zhao2() override;
    bool zhao3() override;
    bool catch1() override;
    bool catch2() override;
    bool bisha() override;
    bool bishaUP() override;
    bool bishaSUPER() override;
    bool attackAIR() override;
    bool skillAIR() override;
    bool bishaAIR() override;
    bool drevai() override;
    bool holdAttack() override;
    bool holdSkill() override;
    bool holdBisha() override;

private:
    int justDown_ = 0;                  ///< how the input hub is asked for action keys
};
