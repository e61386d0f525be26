#pragma once
#include "data/SaveObject.h"
#include "pel/utils/Record.h"
#include <vector>

/// A key map: the key of every action.
class KeyConfigVO {
public:
    explicit KeyConfigVO(int id = 0) : id(id) {}

    int id;                                 ///< 0 the menus, 1 and 2 the players
    unsigned up = 0, down = 0, left = 0, right = 0;
    unsigned attack = 0, jump = 0, dash = 0, skill = 0;
    unsigned superKill = 0;                 ///< the super move
    unsigned beckons = 0;                   ///< the special action
    std::vector<unsigned> selects;          ///< any of them confirms
    bool byPlace = true;                    ///< older files lack it: their letters are those that are printed on the keys

    static constexpr auto fields()
    {
        return std::tuple(Field{"up", &KeyConfigVO::up}, Field{"down", &KeyConfigVO::down}, Field{"left", &KeyConfigVO::left},
                          Field{"right", &KeyConfigVO::right}, Field{"attack", &KeyConfigVO::attack},
                          Field{"jump", &KeyConfigVO::jump}, Field{"dash", &KeyConfigVO::dash},
                          Field{"skill", &KeyConfigVO::skill}, Field{"superKill", &KeyConfigVO::superKill},
                          Field{"beckons", &KeyConfigVO::beckons}, Field{"selects", &KeyConfigVO::selects},
                          Field{"byPlace", &KeyConfigVO::byPlace});
    }

    void setKeys(unsigned up, unsigned down, unsigned left, unsigned right, unsigned attack, unsigned jump, unsigned dash,
                 unsigned skill, unsigned superKill, unsigned beckons);
    bool uses(unsigned key) const;
    SaveObject toSaveObj() const;
    void readSaveObj(const SaveObject& saved);
    KeyConfigVO clone() const { return *this; }
};
