#include "views/effects/SpecialEffectView.h"
#include "fighter/FighterMain.h"

SpecialEffectView::SpecialEffectView(const EffectVO& data) : EffectView(data) {}
SpecialEffectView::~SpecialEffectView() = default;

void SpecialEffectView::setTarget(FighterMain* target)
{
    target_ = target;
    target->getDisplay()->colour = *data_.targetColour;
}

void SpecialEffectView::render()
{
    if (!target_) return;
    const int state = target_->actionState;
    const bool recovered = state == FighterActionState::HURT_DOWN || state == FighterActionState::HURT_DOWN_TAN
        || state == FighterActionState::NORNAL;
    if (!recovered) {
        if (display_) display_->x = target_->x, display_->y = target_->y;
        return;
    }
    if (target_->getDisplay()) target_->getDisplay()->colour = {};
    target_ = nullptr;
    if (!display_) return remove();
    display_->gotoAndStop("finish");                    // and plays out
    curFrame_ = display_->currentFrame();
}
