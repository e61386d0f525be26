#pragma once
#include "platform/core/Ref.h"

/// A fighter's command source: a player's keys or the computer. Each question is whether that command is on now.
class IFighterActionCtrl : public RefCounted {
public:
    virtual void initlize() = 0;
    /// Once every logic frame, before any command is read.
    virtual void render() = 0;
    /// Once every animation tick, when all sprites have moved and all blows have landed.
    virtual void renderAnimate() = 0;
    virtual void destory() = 0;

    /// Whether commands may be read at all.
    virtual bool enabled() = 0;

    virtual bool moveLEFT() = 0;
    virtual bool moveRIGHT() = 0;
    virtual bool moveUP() = 0;              ///< flight only
    virtual bool moveDOWN() = 0;            ///< flight only
    virtual bool defense() = 0;
    virtual bool attack() = 0;
    virtual bool jump() = 0;
    virtual bool jumpQuick() = 0;           ///< a second jump soon after the first
    virtual bool jumpDown() = 0;            ///< through the platform
    virtual bool dash() = 0;
    virtual bool dashJump() = 0;            ///< quick recovery from a knock-down
    virtual bool dashBack() = 0;
    virtual bool skill1() = 0;
    virtual bool skill2() = 0;
    virtual bool zhao1() = 0;
    virtual bool zhao2() = 0;
    virtual bool zhao3() = 0;
    virtual bool catch1() = 0;
    virtual bool catch2() = 0;
    virtual bool bisha() = 0;
    virtual bool bishaUP() = 0;
    virtual bool bishaSUPER() = 0;
    virtual bool attackAIR() = 0;
    virtual bool skillAIR() = 0;
    virtual bool bishaAIR() = 0;
    virtual bool drevai() = 0;              ///< transform
    virtual bool holdAttack() = 0;
    virtual bool holdSkill() = 0;
    virtual bool holdBisha() = 0;
};
