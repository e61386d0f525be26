/*
 * Stacks the cards so that the newest stands at y 0 and the older ones move up. addFighter() makes
 * a card and fills it through updateFighter(), which works on the last card and so needs one to
 * exist.
 */
#include "ui/select/SelectedFighterGroup.h"
#include "platform/time/Tween.h"

void SelectedFighterGroup::addFighter(const FighterVO* fighter)
{
    constexpr double SECONDS = 0.1, CARD = 265;             // its height and a gap
    // Runs before the new card joins the list: with two cards there, the oldest goes to -530 and
    // the other to -265.
    for (size_t i = 0; i < uis_.size(); ++i) tween(uis_[i]->ui, SECONDS, {.y = -CARD * double(uis_.size() - i)});
    uis_.push_back(makeRef<SelectedFighterUI>(uiClass_()));
    updateFighter(fighter);
    Clip* ui = uis_.back()->ui;
    ui->y = 50;
    tween(ui, SECONDS, {.y = 0}, {.delay = SECONDS / 2});
    add(ui);
}
