/*
 * Fills, searches and stores a key map. The ten action keys are reached through one table of
 * member pointers, while the save functions go through PelUtils. Reading a record from before
 * byPlace also turns its letters into keys by their place.
 */
#include "data/KeyConfigVO.h"
#include "pel/utils/PelUtils.h"
#include "platform/input/Events.h"
#include <algorithm>
#include <utility>

namespace {
using Keys = KeyConfigVO;
constexpr unsigned Keys::*KEYS[]{&Keys::up, &Keys::down, &Keys::left, &Keys::right, &Keys::attack, &Keys::jump, &Keys::dash,
                                 &Keys::skill, &Keys::superKill, &Keys::beckons};
}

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
    // A list that already holds confirm keys is kept, even when attack changes.
    if (selects.empty()) selects = {attack};
}

bool KeyConfigVO::uses(unsigned key) const
{
    // The confirm keys in selects are not searched.
    return std::ranges::any_of(KEYS, [&](auto own) { return this->*own == key; });
}

SaveObject KeyConfigVO::toSaveObj() const { return PelUtils::itemToObject(*this); }

void KeyConfigVO::readSaveObj(const SaveObject& saved)
{
    const KeyConfigVO usual = *this;
    // Cleared first, so that a record without this field counts as an old one.
    byPlace = false;
    PelUtils::setValueByObject(*this, saved);
    const bool chosen = std::ranges::any_of(KEYS, [&](auto key) { return this->*key != usual.*key; });
    // The exchange stands first so that byPlace ends up true on either way out.
    if (std::exchange(byPlace, true) || !chosen) return;
    // Keys that somebody has chosen stay where he has them; the usual ones are at their place now
    const auto find = [](unsigned& key) {
        if (key >= 'A' && key <= 'Z') key = unsigned(keyWithLetter(char(key)));
    };
    for (const auto key : KEYS) find(this->*key);
    std::ranges::for_each(selects, find);
}
