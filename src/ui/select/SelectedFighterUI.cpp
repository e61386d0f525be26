/*
 * Fills a card with the face of its fighter. The old face goes first, so a fighter without one
 * leaves the card empty.
 */
#include "ui/select/SelectedFighterUI.h"
#include "ctrl/AssetManager.h"

void SelectedFighterUI::setFighter(const FighterVO* fighter)
{
    fighter_ = fighter;
    auto* ct = ui->child<Container>("ct")->child<Container>("ct");
    ct->removeAll();
    if (auto face = AssetManager::I().getFighterFaceBig(fighter)) ct->add(face);
}
