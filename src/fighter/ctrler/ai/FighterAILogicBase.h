#pragma once
#include <array>
#include <initializer_list>
#include <string_view>
#include <vector>

class FighterAction;
class FighterMain;
class IGameSprite;

/// Chances out of ten, one a level.
using AIChances = std::array<double, 6>;

/// Chances by what the opponent is doing.
struct AITable {
    struct Row {
        std::initializer_list<int> states;      ///< FighterActionState codes
        AIChances chances;
    };
    AIChances other;                            ///< for every other state, and for a target that is no fighter
    std::vector<Row> rows = {};

    const AIChances& at(int state) const;
};

/// What the computer opponent can ask about a fight, and how it draws its decisions.
class FighterAILogicBase {
public:
    FighterAILogicBase(int AILevel, FighterMain* fighter);
    virtual ~FighterAILogicBase() = default;

    /// One pass of decisions; nothing without a target.
    void render();

protected:
    virtual void updateAI() = 0;

    bool getAIResult(const AIChances& chances) const;
    bool getAIByFighterState(const AITable& table) const;
    /// The target's body lies within the fighter's range box of that name.
    bool targetInRange(std::string_view id) const;
    bool targetCanBeHit() const;
    /// Whether any blow whose id holds the text breaks a guard, or knocks flying. Looked up once.
    bool isBreakAct(std::string_view hitId) { return hitIs(breakActs_, hitId, &breaksGuard); }
    bool isHitDownAct(std::string_view hitId) { return hitIs(hitDownActs_, hitId, &knocksDown); }

    /// Of all commands in the list only the one of the highest order stays on.
    void addContOrder(bool& command, int order) { contOrder_.push_back({&command, order}); }
    void resolveContOrder();

    const int AILevel_;
    FighterMain* const fighter_;
    const FighterAction* action_ = nullptr;     ///< which commands the fighter has armed
    IGameSprite* target_ = nullptr;
    FighterMain* targetFighter_ = nullptr;      ///< the target, when it is a fighter
    bool isConting_ = false;                    ///< in a combo: the fighter is attacking

private:
    struct Answer {
        std::string_view hitId;
        bool is;
    };
    struct Order {
        bool* command;
        int order;
    };
    static bool breaksGuard(const class HitVO& hitvo);
    static bool knocksDown(const class HitVO& hitvo);
    bool hitIs(std::vector<Answer>& answers, std::string_view hitId, bool (*test)(const HitVO&));

    std::vector<Answer> breakActs_, hitDownActs_;
    std::vector<Order> contOrder_;
};
