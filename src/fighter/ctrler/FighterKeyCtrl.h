#pragma once
#include "input/GameInputer.h"
#include "interfaces/IFighterActionCtrl.h"

/// The command source of a fighter that a player drives.
class FighterKeyCtrl : public IFighterActionCtrl {
public:
    GameInputType inputType = GameInputType::P1;        ///< set before `initlize`
    bool classicMode = false;   ///< action keys count while held; else each press counts once, for a tenth of a second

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
    bool held(GameInputAction action) const;
    bool pressed(GameInputAction action) const;
    bool sideways() const;
    bool upright() const;

    int justDown_ = 0;                  ///< how the input hub is asked for action keys
};
