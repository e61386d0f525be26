#pragma once
#include "fighter/ctrler/ai/FighterAILogicBase.h"

/// The decisions of the computer opponent: which commands it gives until the next tick.
/// How likely each one is stands in AITables.h.
class FighterAILogic : public FighterAILogicBase {
public:
    using FighterAILogicBase::FighterAILogicBase;

    bool moveLeft = false, moveRight = false, jump = false, jumpDown = false, dash = false, dashBack = false;
    bool downJump = false;                              ///< quick recovery from a knock-down
    bool defense = false;
    bool attack = false, attackAIR = false;
    bool skill1 = false, skill2 = false, zhao1 = false, zhao2 = false, zhao3 = false, skillAIR = false;
    bool catch1 = false, catch2 = false;
    bool bisha = false, bishaUP = false, bishaSUPER = false, bishaAIR = false;
    bool assist = false, specialSkill = false;          ///< wishes that no fighter has a command for

private:
    void updateActionAI() override;
    void updateMoveAI() override;
    void updateDash();
    void updateAttack();
    void updateSkills();
    void updateSkill(bool& command, const std::string& slot, std::string_view hitId, std::string_view range);
    void updateBishas();
    void updateBisha(
        bool& command, const std::string& slot, double qi, std::string_view hitId, std::string_view range, int order);
    void updateCatch();
    void updateMove();
    void updateJump();
    bool drawDefense();
    bool guardAgainst(IGameSprite& sprite) const;

    int moveFrame_ = 0;                                 ///< ticks spent in the present walk
};
