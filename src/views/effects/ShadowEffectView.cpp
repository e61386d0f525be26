/*
 * Leaves fading still pictures of a node in a layer: until it is stopped, render() adds one on
 * every third tick, and it takes away those that have faded.
 */
#include "views/effects/ShadowEffectView.h"

void ShadowEffectView::start(int r, int g, int b)
{
    stopShadow = false;
    tint_.offset = {float(r), float(g), float(b), 0};
}

bool ShadowEffectView::render()
{
    if (stopShadow && shadows_.empty()) return false;
    if (!stopShadow && ++addFrame_ == 3) {
        addFrame_ = 0;
        addPicture();
    }
    for (Shadow& shadow : shadows_) {
        // A new picture has 8 and is lowered in the same tick, so it shows for seven ticks, from
        // .7 down to .1.
        shadow.picture->alpha = --shadow.alpha / 10.0;
        if (shadow.alpha <= 0) layer_->remove(shadow.picture);
    }
    std::erase_if(shadows_, [](const Shadow& shadow) { return shadow.alpha <= 0; });
    return true;
}

void ShadowEffectView::addPicture()
{
    const Ref<Node> picture = target_->still();
    if (!picture) return;
    picture->colour = tint_;
    layer_->addAt(picture, 0);
    shadows_.push_back({picture, 8});
}
