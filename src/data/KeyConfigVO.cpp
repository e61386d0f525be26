#include "data/KeyConfigVO.h"
#include "pel/utils/PelUtils.h"
#include <algorithm>
#include <array>

void KeyConfigVO::setKeys(unsigned up, unsigned down, unsigned left, unsigned right, unsigned attack, unsigned jump,
                          unsigned dash, unsigned skill, unsigned superKill, unsigned beckons)
{
    this->up = up;
    this->down = down;
    this->left = left;
    this->right = right;
    this->attack = attack;
    this->jump = jump;
    this->dash = dash;
    this->skill = skill;
    this->superKill = superKill;
    this->beckons = beckons;
    if (selects.empty()) selects = {attack};
}

bool KeyConfigVO::uses(unsigned key) const
{
    return std::ranges::count(std::array{up, down, left, right, attack, jump, dash, skill, superKill, beckons}, key) > 0;
}

SaveObject KeyConfigVO::toSaveObj() const { return PelUtils::itemToObject(*this); }

void KeyConfigVO::readSaveObj(const SaveObject& saved) { PelUtils::setValueByObject(*this, saved); }
