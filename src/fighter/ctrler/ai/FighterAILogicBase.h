#pragma once
#include "platform/core/Geometry.h"
#include <array>
#include <cstdint>
#include <initializer_list>
#include <string_view>
#include <vector>

class FighterAction;
class FighterMain;
class HitVO;
class IGameSprite;

/// Chances out of ten, from the easiest level to the hardest.
using AIChances = std::array<double, 6>;

/// Chances by what the opponent is doing.
class AITable {
public:
    struct Row {
        std::initializer_list<int> states;              ///< FighterActionState codes
        AIChances chances;
    };
    /// `other` is for every other state, and for a target that is no fighter.
    AITable(const AIChances& other, std::initializer_list<Row> rows = {});

    const AIChances& at(int state) const { return state >= 0 && state < int(rowOf_.size()) ? rows_[rowOf_[state]] : rows_[0]; }

    /// Raises every chance to that of the other table, and takes over its rows for further states.
    void mergeRateObject(const AITable& newObj);

private:
    std::vector<AIChances> rows_;
    std::array<uint8_t, 64> rowOf_{};                   ///< the row of each state
};

/// What the computer opponent can ask about the fight, and how it draws its decisions.
class FighterAILogicBase {
public:
    FighterAILogicBase(int AILevel, FighterMain* fighter);
    virtual ~FighterAILogicBase() = default;

    /// One pass of decisions; nothing changes without a target.
    void render();

protected:
    /// Which of the armed commands to give.
    virtual void updateActionAI() = 0;
    /// Where to go, and whether to guard.
    virtual void updateMoveAI() = 0;

    bool getAIResult(const AIChances& chances) const;
    bool getAIByFighterState(const AITable& table) const;
    /// Across and up or down, both without a sign.
    Point getTargetDistance(const IGameSprite& target) const;
    /// No farther away than that along both axes.
    bool targetInDistance(const IGameSprite& target, double disX, double disY) const;
    /// The target's body lies within the fighter's reach of that name.
    bool targetInRange(std::string_view id) const;
    bool targetCanBeHit() const;
    /// Any blow whose id holds the text breaks a guard, or knocks flying. The first answer stays.
    bool isBreakAct(std::string_view hitId);
    bool isHitDownAct(std::string_view hitId);

    /// Of all commands put into the list, only the one of the highest order stays on.
    void addContOrder(bool& command, int order) { contOrder_.push_back({&command, order}); }

    FighterMain* const fighter_;
    const FighterAction* action_ = nullptr;             ///< which commands the fighter has armed
    IGameSprite* target_ = nullptr;
    FighterMain* targetFighter_ = nullptr;              ///< the target, when it is a fighter
    bool isConting_ = false;                            ///< in a combo: the fighter is attacking

private:
    struct Answer {
        std::string_view hitId;
        bool yes;
    };
    struct Order {
        bool* command;
        int order;
    };
    void resolveContOrder();
    bool anyHit(std::vector<Answer>& answers, std::string_view hitId, bool (*test)(const HitVO&)) const;

    const size_t column_;                               ///< of the chances, by the level
    std::vector<Answer> breakActs_, hitDownActs_;
    std::vector<Order> contOrder_;
};
