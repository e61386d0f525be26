/*
 * Decides which commands the computer opponent gives, by setting the public flags anew from
 * chance, reach and the state of both sides. The base class calls updateActionAI() first, then
 * strikes out all but the strongest of the commands entered with addContOrder(), and then calls
 * updateMoveAI(). Walking therefore sees the catches that are left after that choice. Within a
 * combo nearly all action commands compete in this way; outside it only attacks and catches do.
 */
#include "fighter/ctrler/ai/FighterAILogic.h"
#include "GameConfig.h"
#include "fighter/Assister.h"
#include "fighter/Bullet.h"
#include "fighter/FighterAttacker.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/ctrler/ai/AITables.h"
#include "fighter/models/FighterHitRange.h"

namespace {
constexpr double MOVE_KEEP = 30, CATCH_MOVE_KEEP = 10;  // how near the fighter walks to its target
constexpr double DASH_KEEP = 200;                       // beyond this it would rather dash
constexpr double JUMP_KEEP = 50;                        // another height
}

// The sequence matters where orders are equal, since the command entered first wins. Dashes and
// the assist are not entered and so stay on beside the winner.
void FighterAILogic::updateActionAI()
{
    updateDash();
    updateAttack();
    updateSkills();
    updateBishas();
    updateCatch();
    assist = getAIByFighterState(AITables::ASSIST);
}

void FighterAILogic::updateMoveAI()
{
    updateMove();
    updateJump();
    downJump = getAIByFighterState(AITables::RECOVERY);
    // drawDefense() still reads the old value of the flag, which tells it whether the guard was up
    // in the last pass.
    defense = drawDefense();
    if (fighter_->actionState == FighterActionState::HURT_ING) specialSkill = getAIByFighterState(AITables::SPECIAL_SKILL);
}

// Picks one table and draws twice from it, so dash and dashBack can differ or both be on. Below 40
// energy the tired tables apply. A target at 500 and a fighter at 200 are 300 apart, which is far,
// and toTarget is 1.
void FighterAILogic::updateDash()
{
    const bool far = getTargetDistance(*target_).x > DASH_KEEP;
    const int toTarget = target_->x > fighter_->x ? 1 : -1;
    const AITable* table;
    if (fighter_->energy < 40) table = far && fighter_->direct() == toTarget ? &AITables::DASH_TIRED_FAR : &AITables::DASH_TIRED;
    else table = far && fighter_->direct() != target_->direct() ? &AITables::DASH_FAR : &AITables::DASH;
    dash = getAIByFighterState(*table);
    dashBack = getAIByFighterState(*table);
}

void FighterAILogic::updateAttack()
{
    attack = attackAIR = false;
    if ((action_->attack.empty() && action_->attackAIR.empty()) || !targetCanBeHit()) return;
    // One draw decides for the ground and the air attack together.
    if (!getAIByFighterState(isConting_ ? AITables::ATTACK_COMBO : AITables::ATTACK)) return;
    // Heights grow downwards, so a smaller y means that the fighter is above his target.
    const bool above = fighter_->y < target_->y;
    // Outside a combo this pass enters just attacks and catches, so 300 puts an attack before a
    // catch with 150 or 110.
    int order = 300;
    if (isConting_) {
        const std::string& current = fighter_->getCtrler()->getMcCtrl()->getCurAction();
        attack = action_->attack != current || targetInRange(FighterHitRange::ATTACK);      // or he would repeat it for ever
        attackAIR = above && !action_->attackAIR.empty();       // or it would take the place of the blow that follows
        // With 200 the attack comes before the skills (110) and the plain bishas (100), and before
        // bishaSUPER (200) because it is entered earlier. With 10 it gives way to all of these.
        order = current == "砍1" ? 200 : 10;
    } else {
        attack = targetInRange(FighterHitRange::ATTACK);
        attackAIR = above && targetInRange(FighterHitRange::JUMP_ATTACK);
    }
    if (attackAIR && fighter_->isInAir) attack = false;     // it does nothing there, but would come first
    if (attack) addContOrder(attack, order);
    if (attackAIR) addContOrder(attackAIR, order);
}

// Skills of equal order are settled by this sequence: if skill1 and zhao1 both enter with 110,
// skill1 stays.
void FighterAILogic::updateSkills()
{
    updateSkill(skill1, action_->skill1, "kj1", FighterHitRange::SKILL1);
    updateSkill(skill2, action_->skill2, "kj2", FighterHitRange::SKILL2);
    updateSkill(zhao1, action_->zhao1, "zh1", FighterHitRange::ZHAO1);
    updateSkill(zhao2, action_->zhao2, "zh2", FighterHitRange::ZHAO2);
    updateSkill(zhao3, action_->zhao3, "zh3", FighterHitRange::ZHAO3);
    updateSkill(skillAIR, action_->skillAIR, "tz", FighterHitRange::JUMP_SKILL);
}

// Chooses among four tables by whether the skill breaks a guard and whether a combo is running. An
// unarmed slot ends it before any draw.
void FighterAILogic::updateSkill(bool& command, const std::string& slot, std::string_view hitId, std::string_view range)
{
    command = false;
    if (slot.empty()) return;
    const AITable& table = isBreakAct(hitId) ? isConting_ ? AITables::SKILL_BREAK_COMBO : AITables::SKILL_BREAK
                                             : isConting_ ? AITables::SKILL_COMBO : AITables::SKILL;
    // The draw stands first, so an armed skill uses one random number whether or not the target is
    // in reach.
    command = getAIByFighterState(table) && targetCanBeHit() && targetInRange(range);
    // A skill that knocks the target down gets the low order, so that one with 110 which lets the
    // combo go on is preferred.
    if (command && isConting_) addContOrder(command, isHitDownAct(hitId) ? 10 : 110);
}

// The last number is the order within a combo. The air version stands highest with 210, ahead of
// bishaSUPER and of any attack there.
void FighterAILogic::updateBishas()
{
    updateBisha(bisha, action_->bisha, GameConfig::QI_BISHA, "bs", FighterHitRange::BISHA, 100);
    updateBisha(bishaUP, action_->bishaUP, GameConfig::QI_BISHA, "sbs", FighterHitRange::BISHA_UP, 100);
    updateBisha(bishaSUPER, action_->bishaSUPER, GameConfig::QI_BISHA_SUPER, "cbs", FighterHitRange::BISHA_SUPER, 200);
    updateBisha(bishaAIR, action_->bishaAIR, GameConfig::QI_BISHA, "kbs", FighterHitRange::BISHA_AIR, 210);
}

void FighterAILogic::updateBisha(
    bool& command, const std::string& slot, double qi, std::string_view hitId, std::string_view range, int order)
{
    command = false;
    // Without enough qi the command stays off and nothing is drawn.
    if (slot.empty() || fighter_->qi < qi) return;
    const AITable& table = isBreakAct(hitId) ? isConting_ ? AITables::BISHA_BREAK_COMBO : AITables::BISHA_BREAK
                                             : isConting_ ? AITables::BISHA_COMBO : AITables::BISHA;
    command = getAIByFighterState(table) && targetCanBeHit() && targetInRange(range);
    if (command && isConting_) addContOrder(command, order);
}

void FighterAILogic::updateCatch()
{
    catch1 = catch2 = false;
    // Relies on the codes from HURT_ING to HURT_DOWN standing in one unbroken run; a state placed
    // between them would rule out catches too.
    if (targetFighter_ && targetFighter_->actionState >= FighterActionState::HURT_ING
        && targetFighter_->actionState <= FighterActionState::HURT_DOWN)
        return;
    const AITable& table = getTargetDistance(*target_).x < 50 ? AITables::CATCH_NEAR : AITables::CATCH_FAR;
    catch1 = getAIByFighterState(table) && targetCanBeHit();
    catch2 = getAIByFighterState(table) && targetCanBeHit();
    // Entered outside combos as well, so catch1 displaces catch2 when both are drawn, and an
    // attack with 300 displaces both.
    if (catch1) addContOrder(catch1, 150);
    if (catch2) addContOrder(catch2, 110);
}

void FighterAILogic::updateMove()
{
    // Leaves a gap of `keep` on either side. With the target at 400 and a keep of 30, a fighter at
    // 300 walks right, and between 370 and 430 he stands still.
    const auto walk = [this](double keep) {
        moveLeft = fighter_->x > target_->x + keep;
        moveRight = fighter_->x < target_->x - keep;
    };
    moveLeft = moveRight = false;
    if (fighter_->actionState == FighterActionState::DEFENCE_ING) {
        if (getAIResult(AITables::WALK_GUARDING)) walk(1);
        return;
    }
    // A walk lasts FPS_GAME passes without another draw, and its direction is worked out anew each
    // time, so it follows the target. After that each pass draws until a new walk begins.
    if (moveFrame_ < GameConfig::FPS_GAME) {
        ++moveFrame_;
        walk(catch1 || catch2 ? CATCH_MOVE_KEEP : MOVE_KEEP);
    } else if (getAIByFighterState(AITables::WALK)) {
        moveFrame_ = 0;
        walk(catch1 || catch2 ? CATCH_MOVE_KEEP : MOVE_KEEP);
    }
    if (moveLeft || moveRight) return;
    // Standing still ends the walk, so the next one has to be drawn. When both face the same way,
    // he still moves towards the target, even inside the gap.
    moveFrame_ = GameConfig::FPS_GAME;
    if (fighter_->direct() == target_->direct()) (fighter_->x > target_->x ? moveLeft : moveRight) = true;
}

void FighterAILogic::updateJump()
{
    // Positive when the target is higher: 400 against 320 gives 80, more than JUMP_KEEP, so the
    // climbing table applies.
    const double below = fighter_->y - target_->y;
    if (isConting_) {
        jump = getAIByFighterState(AITables::JUMP_COMBO);
        // The list has already been settled in this pass. In the next one the entry stands first,
        // so it wins a tie with an attack of order 10 but loses to a skill with 110.
        if (jump) addContOrder(jump, 10);               // counts in the next pass
    } else {
        jump = getAIByFighterState(below > JUMP_KEEP ? AITables::JUMP_CLIMB : AITables::JUMP_IDLE);
    }
    jumpDown = getAIByFighterState(below < -JUMP_KEEP ? AITables::JUMP_CLIMB : AITables::JUMP_IDLE);
}

// Stops at the first yes: keeping the old guard, then the target itself, then each other opposing
// sprite. Every sprite has its own draw, so several threats together make a guard likelier.
bool FighterAILogic::drawDefense()
{
    if (defense && getAIByFighterState(AITables::DEFENSE_KEEP)) return true;
    const Point distance = getTargetDistance(*target_);
    const bool near = distance.x < 100 && distance.y < 100;
    if (getAIByFighterState(near ? AITables::DEFENSE_NEAR : AITables::DEFENSE_FAR)) return true;
    for (IGameSprite* sprite : fighter_->getTargets())
        if (sprite != target_ && guardAgainst(*sprite)) return true;
    return false;
}

// Sprites that are not attacking are turned down before the draw. Only bullets are judged by
// distance, and they count as near up to 200 across and 150 in height.
bool FighterAILogic::guardAgainst(IGameSprite& sprite) const
{
    if (const Bullet* bullet = sprite.asBullet()) {
        if (!bullet->isAttacking()) return false;
        const Point distance = getTargetDistance(sprite);
        const bool near = distance.x < 200 && distance.y < 150;
        return getAIResult(near ? AITables::DEFENSE_BULLET_NEAR : AITables::DEFENSE_BULLET_FAR);
    }
    const FighterAttacker* const attacker = sprite.asAttacker();
    if (attacker) return attacker->isAttacking && getAIResult(AITables::DEFENSE_ATTACKER);
    const Assister* const assister = sprite.asAssister();
    return assister && assister->isAttacking && getAIResult(AITables::DEFENSE_ASSISTER);
}
