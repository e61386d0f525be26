#pragma once
#include "fighter/ctrler/ai/FighterAILogicBase.h"

/// The decisions of the computer opponent: which commands it gives until the next tick.
class FighterAILogic : public FighterAILogicBase {
public:
    using FighterAILogicBase::FighterAILogicBase;

    bool moveLeft = false, moveRight = false, jump = false, jumpDown = false, dash = false, dashBack = false;
    bool downJump = false;                      ///< quick recovery from a knock-down
    bool defense = false;
    bool attack = false, attackAIR = false;
    bool skill1 = false, skill2 = false, zhao1 = false, zhao2 = false, zhao3 = false, skillAIR = false;
    bool catch1 = false, catch2 = false;
    bool bisha = false, bishaUP = false, bishaSUPER = false, bishaAIR = false;

private:
    void updateAI() override;
    void updateDash();
    void updateAttack();
    void updateSkills();
    void updateBishas();
    void updateCatch();
    void updateMove();
    void updateJump();
    void updateDefense();
    bool drawSkill(bool armed, std::string_view hitId, std::string_view range);
    bool drawBisha(bool armed, double qi, std::string_view hitId, std::string_view range);
    bool guardAgainst(IGameSprite* sprite) const;

    int moveFrame_ = 0;                         ///< ticks spent in the present walk
};
