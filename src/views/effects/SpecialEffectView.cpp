/*
 * Colours a hurt fighter and keeps an effect with him until his action state says that he has
 * recovered. setTarget() belongs after start(), since goWith() measures from where the clip is. On
 * recovery the colour is cleared and the clip goes on from its finish label, still following him
 * until it is removed.
 */
#include "views/effects/SpecialEffectView.h"
#include "fighter/FighterMain.h"

SpecialEffectView::SpecialEffectView(const EffectVO& data) : EffectView(data) {}
SpecialEffectView::~SpecialEffectView() = default;

void SpecialEffectView::setTarget(FighterMain* target)
{
    target_ = target;
    goWith(target);
    const auto [red, green, blue] = data_.targetColorOffset;
    ColourTransform colour{.offset = {red, green, blue, 0}};
    for (const ColourTransform& filter : data_.targetFilters) colour = filter * colour;
    target->getDisplay()->colour = colour;
}

void SpecialEffectView::render()
{
    if (!target_) return;
    const int state = target_->actionState;
    // Who is flung lies on his back, his head away from the blow and most of him behind his feet
    if (state == FighterActionState::HURT_FLYING) fromLeader_.x = -10 * target_->direct();
    const bool recovered = state == FighterActionState::HURT_DOWN || state == FighterActionState::HURT_DOWN_TAN
        || state == FighterActionState::NORNAL || state == FighterActionState::WIN;
    if (!recovered) return;
    if (target_->getDisplay()) target_->getDisplay()->colour = {};
    // From now on render() does nothing, so a colour that the fighter gets later is left alone.
    target_ = nullptr;
    // Without a clip renderAnimate() would not end the effect.
    if (display_) gotoAndPlay("finish");
    else remove();
}
