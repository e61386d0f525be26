/*
 * Answers the yes-or-no commands of a player's fighter from the state of the keys. Each answer
 * tests one key, often together with direction keys that must be down or up. Several can be true
 * at once, so the order in which the caller asks decides between them. `inputType` and
 * `classicMode` must be set before `initlize`, which fixes how action keys are asked for.
 */
#include "fighter/ctrler/FighterKeyCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"

using Action = GameInputAction;

void FighterKeyCtrl::initlize()
{
    justDown_ = classicMode ? 0 : 2;
    if (!classicMode)
        GameInputer::listenKeys(
            inputType, {Action::attack, Action::jump, Action::dash, Action::skill, Action::superSkill}, justDown_);
}

void FighterKeyCtrl::destory()
{
    // Must name the same input type and mode as `initlize` did, so neither field may change in
    // between.
    if (!classicMode) GameInputer::unListenKeys(inputType, justDown_);
}

bool FighterKeyCtrl::enabled() { return GameCtrl::I().actionEnable; }

bool FighterKeyCtrl::held(Action action) const { return GameInputer::ask(inputType, action, 0); }
bool FighterKeyCtrl::pressed(Action action) const { return GameInputer::ask(inputType, action, justDown_); }
bool FighterKeyCtrl::sideways() const { return held(Action::left) || held(Action::right); }
bool FighterKeyCtrl::upright() const { return !held(Action::up) && !held(Action::down); }

// Left and right together cancel out here, while `sideways` still counts them.
bool FighterKeyCtrl::moveLEFT() { return held(Action::left) && !held(Action::right); }
bool FighterKeyCtrl::moveRIGHT() { return held(Action::right) && !held(Action::left); }
bool FighterKeyCtrl::moveUP() { return held(Action::up) && !held(Action::down); }
bool FighterKeyCtrl::moveDOWN() { return held(Action::down) && !held(Action::up); }
bool FighterKeyCtrl::defense() { return held(Action::down); }

// With jump and attack both down, neither this nor `attack` is true; `attackAIR` and `jumpDown` do
// not mind.
bool FighterKeyCtrl::jump() { return pressed(Action::jump) && !held(Action::attack); }
// In classic mode `jump` stays true while the key is held, so no separate quick jump is reported.
bool FighterKeyCtrl::jumpQuick() { return !classicMode && jump(); }
bool FighterKeyCtrl::jumpDown() { return held(Action::down) && pressed(Action::jump); }
bool FighterKeyCtrl::dash() { return pressed(Action::dash) && !held(Action::down); }
bool FighterKeyCtrl::dashJump() { return pressed(Action::dash); }
bool FighterKeyCtrl::dashBack() { return held(Action::down) && pressed(Action::dash); }

bool FighterKeyCtrl::attack() { return pressed(Action::attack) && upright() && !held(Action::jump); }
bool FighterKeyCtrl::skill1() { return held(Action::down) && pressed(Action::attack); }
bool FighterKeyCtrl::skill2() { return held(Action::up) && pressed(Action::attack); }
// Left plus attack also satisfies `attack`, so a caller that prefers the throw must ask for it
// first.
bool FighterKeyCtrl::catch1() { return pressed(Action::attack) && sideways(); }
bool FighterKeyCtrl::attackAIR() { return pressed(Action::attack); }

bool FighterKeyCtrl::zhao1() { return pressed(Action::skill) && upright(); }
bool FighterKeyCtrl::zhao2() { return held(Action::down) && pressed(Action::skill); }
bool FighterKeyCtrl::zhao3() { return held(Action::up) && pressed(Action::skill); }
bool FighterKeyCtrl::catch2() { return pressed(Action::skill) && sideways(); }
bool FighterKeyCtrl::skillAIR() { return pressed(Action::skill); }

bool FighterKeyCtrl::bisha() { return pressed(Action::superSkill) && upright(); }
bool FighterKeyCtrl::bishaUP() { return held(Action::up) && pressed(Action::superSkill); }
bool FighterKeyCtrl::bishaSUPER() { return held(Action::down) && pressed(Action::superSkill); }
bool FighterKeyCtrl::bishaAIR() { return pressed(Action::superSkill); }

bool FighterKeyCtrl::drevai() { return held(Action::drevai); }
bool FighterKeyCtrl::holdAttack() { return held(Action::attack); }
bool FighterKeyCtrl::holdSkill() { return held(Action::skill); }
bool FighterKeyCtrl::holdBisha() { return held(Action::superSkill); }
