#include "data/KeyConfigVO.h"
#include "pel/utils/PelUtils.h"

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

SaveObject KeyConfigVO::toSaveObj() const { return PelUtils::itemToObject(*this); }

void KeyConfigVO::readSaveObj(const SaveObject& saved) { PelUtils::setValueByObject(*this, saved); }
