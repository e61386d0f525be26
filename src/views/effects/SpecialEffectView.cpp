#include "views/effects/SpecialEffectView.h"
#include "fighter/FighterMain.h"

SpecialEffectView::SpecialEffectView(const EffectVO& data) : EffectView(data) {}
SpecialEffectView::~SpecialEffectView() = default;

void SpecialEffectView::setTarget(FighterMain* target)
{
    target_ = target;
    isEnding_ = false;
    const auto [red, green, blue] = data_.targetColorOffset;
    ColourTransform colour{.offset = {red, green, blue, 0}};
    for (const ColourTransform& filter : data_.targetFilters) colour = filter * colour;
    target->getDisplay()->colour = colour;
}

void SpecialEffectView::render()
{
    if (!target_) return;
    setPos(target_->x, target_->y);                     // he may still fall or slide while it goes out
    if (isEnding_) return;
    const int state = target_->actionState;
    const bool recovered = state == FighterActionState::HURT_DOWN || state == FighterActionState::HURT_DOWN_TAN
        || state == FighterActionState::NORNAL || state == FighterActionState::WIN;
    if (!recovered) return;
    if (target_->getDisplay()) target_->getDisplay()->colour = {};
    isEnding_ = true;
    if (display_) gotoAndPlay("finish");
    else remove();
}
