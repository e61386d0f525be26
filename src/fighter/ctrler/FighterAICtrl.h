/*
 * Answers a fighter's command queries from flags held by a FighterAILogic. initlize() creates that
 * logic, renderAnimate() lets it refresh the flags, and the query methods only read them, so
 * repeated queries between two animation ticks agree. render() is empty because decisions belong
 * to the animation tick.
 */
#pragma once
#include "fighter/ctrler/ai/FighterAILogic.h"
#include "interfaces/IFighterActionCtrl.h"
#include <memory>

/// The computer opponent as a fighter's command source. It neither transforms nor holds keys.
class FighterAICtrl : public IFighterActionCtrl {
public:
    int AILevel = 0;                        ///< 1 to 6; set before `initlize`
    FighterMain* fighter = nullptr;         ///< whom it drives; set before `initlize`

    void initlize() override;
    void render() override {}
    /// Decides anew.
    void renderAnimate() override;
    void destory() override;
    // Follows the match-wide actionEnable switch, so it does not depend on the logic or its level.
    bool enabled() override;

    bool moveLEFT() override { return logic_->moveLeft; }
    bool moveRIGHT() override { return logic_->moveRight; }
    // Up and jump share one flag, as down and jumpDown do; the logic cannot ask for one without
    // the other.
    bool moveUP() override { return logic_->jump; }
    bool moveDOWN() override { return logic_->jumpDown; }
    bool defense() override { return logic_->defense; }
    bool attack() override { return logic_->attack; }
    bool jump() override { return logic_->jump; }
    bool jumpQuick() override { return false; }
    bool jumpDown() override { return logic_->jumpDown; }
    bool dash() override { return logic_->dash; }
    // Reads the logic's `downJump`, a flag separate from `jumpDown` despite the similar name.
    bool dashJump() override { return logic_->downJump; }
    bool dashBack() override { return logic_->dashBack; }
    bool skill1() override { return logic_->skill1; }
    bool skill2() override { return logic_->skill2; }
    bool zhao1() override { return logic_->zhao1; }
    bool zhao2() override { return logic_->zhao2; }
    bool zhao3() override { return logic_->zhao3; }
    bool catch1() override { return logic_->catch1; }
    bool catch2() override { return logic_->catch2; }
    bool bisha() override { return logic_->bisha; }
    bool bishaUP() override { return logic_->bishaUP; }
    bool bishaSUPER() override { return logic_->bishaSUPER; }
    bool attackAIR() override { return logic_->attackAIR; }
    bool skillAIR() override { return logic_->skillAIR; }
    bool bishaAIR() override { return logic_->bishaAIR; }
    bool drevai() override { return false; }
    bool holdAttack() override { return false; }
    bool holdSkill() override { return false; }
    bool holdBisha() override { return false; }

    // Wishes for which fighters have no command
    bool assist() const { return logic_->assist; }
    bool specailSkill() const { return logic_->specialSkill; }

private:
    // Exists only between initlize() and destory(). The query methods and renderAnimate()
    // dereference it unchecked, so they may be called only in that span.
    std::unique_ptr<FighterAILogic> logic_;
};
