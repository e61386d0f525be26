#include "ui/select/SelectedFighterGroup.h"
#include "platform/time/Tween.h"

void SelectedFighterGroup::addFighter(const FighterVO* fighter)
{
    constexpr double SECONDS = 0.1;
    const double count = double(uis_.size());
    for (double i = 0; i < count; ++i) {
        const double age = count - i, scale = 1 - 0.15 * age;
        tween(uis_[size_t(i)]->ui, SECONDS,
              {.y = -20 * count + i * (23 - 3 * count), .scaleX = scale, .scaleY = scale, .alpha = 1 - 0.3 * age});
    }
    uis_.push_back(makeRef<SelectedFighterUI>(uiClass_()));
    updateFighter(fighter);
    Clip* ui = uis_.back()->ui;
    ui->y = 50;
    tween(ui, SECONDS, {.y = 0}, {.delay = SECONDS / 2});
    add(ui);
}
