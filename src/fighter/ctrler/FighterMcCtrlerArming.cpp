/*
 * Fills the slots of action_ with the animation labels a fighter may go to next. Filling a slot
 * starts nothing: the state methods clear action_ and then call these setters to say which moves
 * the new state allows. Ordinary moves pass through arm(), which takes a label only if the movie
 * clip has it, so a fighter lacking a move simply never gets its slot filled. Contact, hurt and
 * key-release reactions are stored without that check.
 */
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"

using Command = IFighterActionCtrl;

void FighterMcCtrler::setAllAct()
{
    setMove();
    setDefense();
    setJump();
    setJumpDown();
    setDash();
    setDashBack();
    setAttack();
    setSkill1();
    setSkill2();
    setZhao1();
    setZhao2();
    setZhao3();
    setCatch1();
    setCatch2();
    setBisha();
    setBishaUP();
    setBishaSUPER();
    setDrevai();
}

// Jump and landing are left out on purpose: fall() adds both itself, and renderJumpAnimate() arms
// the jump later in the rise.
void FighterMcCtrler::setAirAllAct()
{
    setDash();
    setAttackAIR();
    setSkillAIR();
    setBishaAIR();
    setAirMove(true);
}

// On a missing label the slot keeps what it held, so a state that must drop old moves has to clear
// action_ first. The result lets callers store a cost or flag only along with an accepted label.
bool FighterMcCtrler::arm(std::string& slot, std::string_view action)
{
    if (!mc_->checkFrame(action)) return false;
    slot = action;
    return true;
}

void FighterMcCtrler::setMove()
{
    setMoveLeft();
    setMoveRight();
}
void FighterMcCtrler::setMoveLeft() { action_.moveLeft = "走"; }
void FighterMcCtrler::setMoveRight() { action_.moveRight = "走"; }
void FighterMcCtrler::setDefense() { action_.defense = "防御"; }

void FighterMcCtrler::setJump(Label action) { arm(action_.jump, action); }
void FighterMcCtrler::setJumpQuick(Label action) { arm(action_.jumpQuick, action); }
void FighterMcCtrler::setJumpDown(Label action) { arm(action_.jumpDown, action); }
void FighterMcCtrler::setDash(Label action) { arm(action_.dash, action); }
void FighterMcCtrler::setDashBack(Label action) { arm(action_.dashBack, action); }
void FighterMcCtrler::setAttack(Label action) { arm(action_.attack, action); }
void FighterMcCtrler::setSkill1(Label action) { arm(action_.skill1, action); }
void FighterMcCtrler::setSkill2(Label action) { arm(action_.skill2, action); }
void FighterMcCtrler::setZhao1(Label action) { arm(action_.zhao1, action); }
void FighterMcCtrler::setZhao2(Label action) { arm(action_.zhao2, action); }
void FighterMcCtrler::setZhao3(Label action) { arm(action_.zhao3, action); }
void FighterMcCtrler::setCatch1(Label action) { arm(action_.catch1, action); }
void FighterMcCtrler::setCatch2(Label action) { arm(action_.catch2, action); }
void FighterMcCtrler::setAttackAIR(Label action) { arm(action_.attackAIR, action); }
void FighterMcCtrler::setSkillAIR(Label action) { arm(action_.skillAIR, action); }
void FighterMcCtrler::setDrevai(Label action) { arm(action_.drevai, action); }

void FighterMcCtrler::setBisha(Label action, int qi)
{
    // The price changes only together with the label; a refused label must not reprice the super
    // that is already armed.
    if (arm(action_.bisha, action)) action_.bishaQi = qi;
}
void FighterMcCtrler::setBishaUP(Label action, int qi)
{
    if (arm(action_.bishaUP, action)) action_.bishaUPQi = qi;
}
void FighterMcCtrler::setBishaSUPER(Label action, int qi)
{
    if (arm(action_.bishaSUPER, action)) action_.bishaSUPERQi = qi;
}
void FighterMcCtrler::setBishaAIR(Label action, int qi)
{
    if (arm(action_.bishaAIR, action)) action_.bishaAIRQi = qi;
}
void FighterMcCtrler::setTouchFloor(Label action, bool breakAct)
{
    if (arm(action_.touchFloor, action)) action_.touchFloorBreakAct = breakAct;
}

void FighterMcCtrler::setHitTarget(Checker checker, Label action)
{
    // renderCheckTargetHit() turns the checker into a rectangle and plays this label when a
    // target's body meets it.
    action_.hitTarget = action;
    action_.hitTargetChecker = checker;
}

void FighterMcCtrler::setHurtAction(Label action)
{
    // While this slot is filled, beHit() plays the action and returns before guard, damage or stun
    // are worked out.
    action_.hurtAction = action;
    fighter_->actionState = FighterActionState::HURT_ACT_ING;
}

void FighterMcCtrler::unHold(std::string_view frame, bool (Command::*checker)())
{
    // Frame and checker are set or emptied as a pair. An empty frame, or a fighter without a
    // controller to ask, switches the wait off.
    const bool armed = !frame.empty() && actionCtrler_;
    action_.unHolding = armed ? frame : std::string_view();
    action_.unHoldingChecker = armed ? checker : nullptr;
}
void FighterMcCtrler::unHoldAttack(Label frame) { unHold(frame, &Command::holdAttack); }
void FighterMcCtrler::unHoldSkill(Label frame) { unHold(frame, &Command::holdSkill); }
void FighterMcCtrler::unHoldBisha(Label frame) { unHold(frame, &Command::holdBisha); }
