/*
 * Supplies the computer opponent with its view of the fight, its random draws and the choice
 * between competing commands. render() looks up the target anew, lets the derived class set its
 * flags, settles the list of entered commands and then has the movement decided. All chances go
 * through one column, fixed by the level at construction, and AITable picks the row by the
 * target's state.
 */
#include "fighter/ctrler/ai/FighterAILogicBase.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "platform/core/Random.h"
#include <algorithm>

AITable::AITable(const AIChances& other, std::initializer_list<Row> rows) : rows_{other}
{
    for (const Row& row : rows) {
        // The size before push_back is the index of the row about to be added. Row 0 is the
        // general one, to which unnamed states point; a state named twice gets the later row.
        for (const int state : row.states) rowOf_[state] = uint8_t(rows_.size());
        rows_.push_back(row.chances);
    }
}

void AITable::mergeRateObject(const AITable& newObj)
{
    const auto raise = [](AIChances& chances, const AIChances& others) {
        for (size_t level = 0; level < chances.size(); ++level) chances[level] = std::max(chances[level], others[level]);
    };
    raise(rows_[0], newObj.rows_[0]);
    for (size_t state = 0; state < rowOf_.size(); ++state) {
        if (newObj.rowOf_[state] == 0) continue;
        // A copy, appended as a new row, because several states may share the old one and must not
        // be raised along with this state.
        AIChances row = newObj.at(int(state));
        // A state without a row here takes the other table's row as it is, without comparing it
        // with the general chances.
        if (rowOf_[state] != 0) raise(row, at(int(state)));
        rowOf_[state] = uint8_t(rows_.size());
        rows_.push_back(row);
    }
}

FighterAILogicBase::FighterAILogicBase(int AILevel, FighterMain* fighter)
    : fighter_(fighter), column_(AILevel == 0 ? 0 : AILevel < 0 || AILevel > 6 ? 5 : AILevel - 1)
{
}

void FighterAILogicBase::render()
{
    target_ = fighter_->getCurrentTarget();
    if (!target_) return;
    targetFighter_ = target_->asFighter();
    isConting_ = FighterActionState::isAttacking(fighter_->actionState);
    // Fetched once, at the first pass with a target, and kept from then on.
    if (!action_) action_ = &fighter_->getCtrler()->getMcCtrl()->getAction();
    updateActionAI();
    resolveContOrder();
    updateMoveAI();
}

// A chance of 0.5 says yes when the random number is below 0.05, which is one time in twenty; 0
// says no.
bool FighterAILogicBase::getAIResult(const AIChances& chances) const { return fightRandom().next() * 10 < chances[column_]; }

bool FighterAILogicBase::getAIByFighterState(const AITable& table) const
{
    // The -1 leads at() to the general row when the target is no fighter.
    return getAIResult(table.at(targetFighter_ ? targetFighter_->actionState : -1));
}

Point FighterAILogicBase::getTargetDistance(const IGameSprite& target) const
{
    return {std::abs(fighter_->x - target.x), std::abs(fighter_->y - target.y)};
}

bool FighterAILogicBase::targetInDistance(const IGameSprite& target, double disX, double disY) const
{
    const Point distance = getTargetDistance(target);
    return distance.x <= disX && distance.y <= disY;
}

bool FighterAILogicBase::targetInRange(std::string_view id) const
{
    const auto body = target_->getBodyArea();
    // Without a body of the target or a range of that name the answer is no.
    const auto range = body ? fighter_->getHitRange(id) : std::nullopt;
    return range && range->intersects(*body);
}

bool FighterAILogicBase::targetCanBeHit() const
{
    return targetFighter_ ? targetFighter_->isAllowBeHit : target_->getBodyArea().has_value();
}

bool FighterAILogicBase::isBreakAct(std::string_view hitId)
{
    return anyHit(breakActs_, hitId, [](const HitVO& hitvo) { return hitvo.isBreakDef; });
}

bool FighterAILogicBase::isHitDownAct(std::string_view hitId)
{
    return anyHit(hitDownActs_, hitId, [](const HitVO& hitvo) { return hitvo.hurtType == 1; });
}

// Looks through the blows once per text and keeps a no as well as a yes. The answer holds only a
// view of the text, which must therefore outlive this object, as string literals do.
bool FighterAILogicBase::anyHit(std::vector<Answer>& answers, std::string_view hitId, bool (*test)(const HitVO&)) const
{
    for (const Answer& answer : answers)
        if (answer.hitId == hitId) return answer.yes;
    const auto hits = fighter_->getCtrler()->hitModel->getHitVOLike(hitId);
    answers.push_back({hitId, std::any_of(hits.begin(), hits.end(), [test](const HitVO* hitvo) { return test(*hitvo); })});
    return answers.back().yes;
}

// Of attack 10, skill1 110 and catch1 150 only catch1 stays on. At equal orders max_element
// returns the earliest entry. Commands that were not entered keep their value.
void FighterAILogicBase::resolveContOrder()
{
    if (contOrder_.empty()) return;
    const auto lower = [](const Order& a, const Order& b) { return a.order < b.order; };
    const auto first = std::max_element(contOrder_.begin(), contOrder_.end(), lower);
    for (const Order& entry : contOrder_)
        if (entry.command != first->command) *entry.command = false;
    contOrder_.clear();
}
