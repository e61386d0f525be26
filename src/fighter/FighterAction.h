#pragma once
#include "GameConfig.h"
#include "interfaces/IFighterActionCtrl.h"
#include <map>
#include <string>

/// The command slots and state flags of one fighter. A slot holds the label of the action clip that its command starts;
/// an empty one is not armed. Movie scripts read and write it directly.
class FighterAction {
public:
    bool isMoving = false, isJumping = false, isDefensing = false, isDashing = false, isDashingBack = false;
    bool isHurting = false;                 ///< hurt in place
    bool isHurtFlying = false;              ///< from a knock-down until back on the feet
    bool isDefenseHiting = false;           ///< stunned by a guarded blow
    bool isFlying = false;
    bool airMove = false;                   ///< can be steered in the air

    std::string touchFloor;                 ///< started on landing
    bool touchFloorBreakAct = false;        ///< landing cuts an air action
    std::string hitTarget, hitTargetChecker;                        ///< started when the checker meets an opponent
    std::string unHolding;                                          ///< started when a held key is let go
    bool (IFighterActionCtrl::*unHoldingChecker)() = nullptr;       ///< whether that key is still held

    std::string moveLeft, moveRight, defense, jump, jumpQuick, jumpDown, dash, dashBack;
    /// The attack key also starts `skill1` and `skill2`, the skill key `zhao1` to `zhao3`.
    std::string attack, skill1, skill2, zhao1, zhao2, zhao3, catch1, catch2, bisha, bishaUP, bishaSUPER;
    std::string hurtAction;                 ///< counter: started instead of the next hurt
    std::string drevai;
    std::string attackAIR, skillAIR, bishaAIR;

    int airHitTimes = 0, jumpTimes = 0;     ///< left before landing
    /// What the super moves cost.
    int bishaQi = GameConfig::QI_BISHA, bishaUPQi = GameConfig::QI_BISHA, bishaAIRQi = GameConfig::QI_BISHA;
    int bishaSUPERQi = GameConfig::QI_BISHA_SUPER;

    void clear();
    void clearState();                      ///< the flags of movement, guard, hurt and flight
    void clearAction();                     ///< the slots, their costs and air steering

    /// Once every logic frame: the cooldowns run down.
    void render();
    /// Keeps the id waiting for time / FPS_GAME logic frames.
    void setCD(const std::string& id, double time);
    bool CDOK(const std::string& id) const;

private:
    std::map<std::string, double> cooldowns_;
};
