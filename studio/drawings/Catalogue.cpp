/*
 * Collects the separate families of drawings into one catalogue and answers which life goes with a
 * thing. The lists are joined on the first call of `get`; later calls return the same constant
 * object, so pointers into it stay valid.
 */
#include "studio/drawings/Catalogue.h"

namespace drawings {

template <class Kind> static std::vector<Kind> joined(std::initializer_list<std::vector<Kind>> families)
{
    std::vector<Kind> all;
    for (const std::vector<Kind>& family : families) all.insert(all.end(), family.begin(), family.end());
    return all;
}

const Catalogue& Catalogue::get()
{
    // Order matters where names repeat: `named` returns the first match.
    static const Catalogue catalogue{joined({themedPowers(), elements()}),
        joined({waters(), seafarers(), falling(), masonry(), fists(), beasts(), plants(), shadows(), papers(), cords(), theatre(),
            heavens(), weather()}),
        joined({waterAnimals(), landAnimals(), airAnimals(), buildings(), harbour(), tools(), kitchen(), belongings(),
            landscape(), growth(), finds(), music(), effigies(), limbs(), treats(), rooms(), arms(), rides(), landmarks()}),
        drawings::lives()};
    return catalogue;
}

const Life* Catalogue::lifeOf(std::string_view thing, std::string_view life) const
{
    const Thing* const moved = named(things, thing);
    // An unknown thing gives null even when the life asked for exists.
    return moved ? named(lives, life.empty() ? moved->life : life) : nullptr;
}
}
