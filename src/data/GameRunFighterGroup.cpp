/*
 * Keeps up to three fighters in their order of play and takes them out of the match again.
 */
#include "data/GameRunFighterGroup.h"
#include "fighter/Assister.h"
#include "fighter/FighterMain.h"

GameRunFighterGroup::GameRunFighterGroup() = default;
GameRunFighterGroup::~GameRunFighterGroup() = default;

FighterMain* GameRunFighterGroup::getNextFighter() const
{
    // Without this test an empty current fighter would equal an empty fighter1.
    if (!currentFighter) return nullptr;
    if (currentFighter == fighter1) return fighter2;
    if (currentFighter == fighter2) return fighter3;
    return nullptr;
}

void GameRunFighterGroup::destoryFighters(FighterMain* expect)
{
    // The list holds copies of the references, so clearing a place meanwhile does not disturb the
    // loop.
    for (const Ref<FighterMain>& fighter : {fighter1, fighter2, fighter3})
        if (fighter != expect) destoryFighter(fighter);
    if (fuzhu) fuzhu->destory(true);
    fuzhu = nullptr;
}

void GameRunFighterGroup::removeCurrentFighter() { destoryFighter(currentFighter); }

void GameRunFighterGroup::destoryFighter(FighterMain* fighter)
{
    if (!fighter) return;
    // The fields cleared below may hold the last references; this one keeps him alive until the
    // end.
    const Ref<FighterMain> keep = fighter;
    if (currentFighter == fighter) currentFighter = nullptr;
    fighter->destory(true);
    for (auto* place : {&fighter1, &fighter2, &fighter3})
        if (*place == fighter) *place = nullptr;
}
