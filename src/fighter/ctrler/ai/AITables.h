/*
 * Holds the chances from which the computer opponent draws its commands. The first list of a table
 * is for target states without a row of their own, the rows replace it for the states they name,
 * and getAIResult() compares the column of the level with a random number from 0 to 10. Commands
 * with several variants get their tables from helper functions, which share the common rows and
 * take the differing ones as arguments. The plain AIChances lists are drawn without regard to what
 * the target does.
 */
#pragma once
#include "fighter/FighterActionState.h"
#include "fighter/ctrler/ai/FighterAILogicBase.h"

/// How likely the computer opponent gives each command: rows by what its target does, columns by the level. `{}` is never.
namespace AITables {
using S = FighterActionState;

// Dashing: tired or fresh, at a distance or near
inline const AITable DASH_TIRED_FAR{{0, 0, 0.1, 0.5, 0, 0}, {
    {{S::ATTACK_ING, S::SKILL_ING}, {0, 0.05, 0.3, 1, 0, 0}},
    {{S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
}};
// Also serves a tired fighter who is far away but faces away from his target. The 0.05 means one
// pass in 200, and only in the third column.
inline const AITable DASH_TIRED{{0, 0, 0.05, 0, 0, 0}, {
    {{S::ATTACK_ING, S::SKILL_ING, S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
}};
// An empty row is not the same as a missing one: `{}` sets all six chances to 0, while a state
// without a row gets the first list, here up to 9 out of ten.
inline const AITable DASH_FAR{{0.5, 1, 2, 5, 7, 9}, {
    {{S::ATTACK_ING}, {0, 0, 0.1, 3, 1, 0}},
    {{S::SKILL_ING}, {0, 0, 0.05, 1, 0, 0}},
    {{S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
}};
inline const AITable DASH{{0, 0, 0.05, 0.1, 0, 0}, {
    {{S::ATTACK_ING, S::SKILL_ING, S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
}};

// Only the chances for states without a row differ between a first attack and one within a combo.
// In the last column a guarding target is attacked with 1 out of ten, any state without a row with
// 10.
inline AITable attackTable(const AIChances& other)
{
    return {other, {
        {{S::DEFENCE_ING}, {0.5, 1, 3, 2, 2, 1}},
        {{S::HURT_ACT_ING}, {0.5, 1, 1, 0.5, 0, 0}},
        {{S::ATTACK_ING}, {0.5, 1, 1, 0, 0, 0}},
        {{S::SKILL_ING, S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
    }};
}
inline const AITable ATTACK_COMBO = attackTable({1, 2, 3, 6, 9, 10});
inline const AITable ATTACK = attackTable({0.5, 1, 4, 6, 8, 10});

// Guarding targets get their own argument, because skills that break a guard should be likelier
// there than others: 9 against 0 in the last column of the combo tables.
inline AITable skillTable(const AIChances& other, const AIChances& guarding)
{
    return {other, {
        {{S::DEFENCE_ING}, guarding},
        {{S::HURT_ACT_ING}, {0.5, 1, 0.5, 0, 0, 0}},
        {{S::ATTACK_ING}, {0, 0, 0, 1, 1, 2}},
        {{S::SKILL_ING, S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
    }};
}
inline const AITable SKILL_BREAK_COMBO = skillTable({0.1, 0.2, 0.5, 3, 6, 10}, {0, 0.2, 0.7, 5, 7, 9});
inline const AITable SKILL_BREAK = skillTable({0, 0.2, 0.5, 2, 1, 0}, {0.1, 0.2, 0.5, 1, 2, 2});
inline const AITable SKILL_COMBO = skillTable({0, 0, 0.1, 1, 5, 10}, {0, 0, 1, 1, 0, 0});
inline const AITable SKILL = skillTable({0.1, 0.5, 1, 3, 2, 0.2}, {0, 0, 1, 1, 0, 0});

// The general form, to which the two shorter ones below lead. HURT_ING and HURT_ACT_ING are
// separate states with separate rows, so the argument for hurt targets does not touch the latter.
inline AITable bishaTable(const AIChances& other, const AIChances& guarding, const AIChances& hurt, const AIChances& jumping)
{
    return {other, {
        {{S::DEFENCE_ING}, guarding},
        {{S::HURT_ING}, hurt},
        {{S::JUMP_ING}, jumping},
        {{S::HURT_ACT_ING}, {0.2, 0.5, 0, 0, 0, 0}},
        {{S::ATTACK_ING}, {0, 0.2, 0.5, 2, 1, 1}},
        {{S::SKILL_ING, S::BISHA_ING, S::BISHA_SUPER_ING}, {0, 0, 0.1, 0, 0, 0}},
    }};
}
/// A super move that breaks guards does not care whether its target is hurt or jumps.
inline AITable bishaBreakTable(const AIChances& other, const AIChances& guarding)
{
    return bishaTable(other, guarding, other, other);
}
// For super moves that do not break a guard: hurt and jumping targets get fixed chances, the same
// in a combo and outside it.
inline AITable bishaTable(const AIChances& other, const AIChances& guarding)
{
    return bishaTable(other, guarding, {0.2, 0.5, 1, 3, 5, 6}, {0.2, 0.5, 1, 3, 4, 4});
}
inline const AITable BISHA_BREAK_COMBO = bishaBreakTable({0, 0, 0.3, 2, 5, 10}, {0, 0, 0.5, 3, 7, 9});
inline const AITable BISHA_BREAK = bishaBreakTable({0.1, 0.2, 0.5, 2, 2, 2}, {0.1, 0.2, 1, 6, 8, 10});
inline const AITable BISHA_COMBO = bishaTable({0, 0, 0.5, 4, 8, 10}, {0.2, 0.5, 1, 3, 2, 1});
inline const AITable BISHA = bishaTable({0.2, 0.5, 1, 2, 2, 0}, {0.2, 0.5, 1, 2, 1, 0});

// No rows for hurt targets are needed, since updateCatch() returns before it draws against them.
inline const AITable CATCH_NEAR{{0, 0.5, 1, 3, 2, 1}, {{{S::DEFENCE_ING}, {1, 2, 4, 5, 7, 10}}}};
inline const AITable CATCH_FAR{{0, 0.5, 1, 0, 0, 0}, {{{S::DEFENCE_ING}, {1, 2, 3, 4, 3, 2}}}};

inline const AITable ASSIST{{0, 0.02, 0.05, 0.5, 1, 0}, {
    {{S::DEFENCE_ING}, {0, 0.05, 0.1, 1, 2, 3}},
    {{S::ATTACK_ING}, {0, 0, 0, 1, 2, 2}},
    {{S::SKILL_ING}, {0, 0, 0, 1, 1, 1}},
    {{S::BISHA_ING, S::BISHA_SUPER_ING}, {}},
}};

inline const AITable WALK{{3, 5, 7, 8, 9, 10}, {
    {{S::ATTACK_ING}, {2, 4, 5, 3, 1, 0}},
    {{S::SKILL_ING}, {2, 4, 3, 2, 0, 0}},
    {{S::BISHA_ING, S::BISHA_SUPER_ING}, {2, 1, 0, 0, 0, 0}},
}};
// Drawn while the fighter himself guards, so it has no rows for the target's state.
inline constexpr AIChances WALK_GUARDING{1, 2, 4, 5, 6, 8};

// Jumping: in a combo, towards a target on another height, or for no reason
inline const AITable JUMP_COMBO{{1, 2, 3, 2, 1, 0}, {{{S::HURT_ING}, {0, 1, 2, 3, 3, 4}}}};
// Serves jumps up as well as down, whenever the heights differ by more than JUMP_KEEP.
inline const AITable JUMP_CLIMB{{2, 3, 4, 5, 6, 6}, {{{S::BISHA_ING, S::BISHA_SUPER_ING}, {2, 1, 0, 0, 0, 0}}}};
// The 0.01 is one pass in a thousand; from the second column on there are no idle jumps.
inline const AITable JUMP_IDLE{{0.01, 0, 0, 0, 0, 0}, {{{S::BISHA_ING, S::BISHA_SUPER_ING}, {0.02, 0, 0, 0, 0, 0}}}};

inline const AITable RECOVERY{{0, 0, 0.2, 1, 3, 5}, {{{S::SKILL_ING, S::BISHA_ING, S::BISHA_SUPER_ING}, {}}}};

// Asked only while the guard is up. In states without a row 10 out of ten keeps it up, and a hurt
// target lets it drop unless another draw raises it again.
inline const AITable DEFENSE_KEEP{{10, 10, 10, 10, 10, 10}, {
    {{S::FREEZE}, {5, 4, 4, 3, 2, 1}},
    {{S::NORNAL}, {2, 1, 1, 0, 0, 0}},
    {{S::HURT_ING, S::HURT_FLYING, S::HURT_DOWN}, {}},
}};
// The first list is empty, so a target that does not attack gives no cause to raise the guard.
inline AITable defenseTable(const AIChances& attacked)
{
    return {{}, {
        {{S::ATTACK_ING}, attacked},
        {{S::SKILL_ING}, {1, 3, 5, 7, 9, 10}},
        {{S::BISHA_ING, S::BISHA_SUPER_ING}, {2, 4, 6, 8, 10, 10}},
    }};
}
inline const AITable DEFENSE_NEAR = defenseTable({0.5, 1, 3, 5, 7, 9});
inline const AITable DEFENSE_FAR = defenseTable({0.5, 1, 3, 2, 1, 0});
// These four are for bullets, attackers and assists, which are judged apart from the target's own
// state.
inline constexpr AIChances DEFENSE_BULLET_NEAR{2, 4, 5, 7, 9, 10};
inline constexpr AIChances DEFENSE_BULLET_FAR{2, 4, 5, 5, 2, 1};
inline constexpr AIChances DEFENSE_ATTACKER{2, 4, 5, 7, 9, 10};
inline constexpr AIChances DEFENSE_ASSISTER{2, 4, 6, 8, 10, 10};

// Drawn only while the fighter himself is in HURT_ING.
inline const AITable SPECIAL_SKILL{{0, 0, 0.1, 0.5, 1, 2}, {{{S::SKILL_ING}, {0, 0, 0.1, 1, 2, 3}}}};
}
