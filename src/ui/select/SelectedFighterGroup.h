#pragma once
#include "pel/loader/PelClassLoader.h"
#include "ui/select/SelectedFighterUI.h"
#include <vector>

/// The fighters that a team has picked, as a column of cards, the newest below.
class SelectedFighterGroup : public Container {
public:
    /// `uiClass` makes a card.
    explicit SelectedFighterGroup(ItemClass uiClass) : uiClass_(std::move(uiClass)) {}

    void addFighter(const FighterVO* fighter);
    /// Changes the newest card.
    void updateFighter(const FighterVO* fighter) { uis_.back()->setFighter(fighter); }

private:
    const ItemClass uiClass_;
    std::vector<Ref<SelectedFighterUI>> uis_;           ///< the oldest first
};
