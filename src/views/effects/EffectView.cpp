/*
 * Plays an effect's sound and steps its clip from tick to tick until the frames run out or the
 * hold time ends. start() places the clip, goWith() then measures its distance to a sprite, and
 * follow() keeps that distance. remove() lets go of the leader and the callback, so that the
 * object can be started again.
 */
#include "views/effects/EffectView.h"
#include "ctrl/AssetManager.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/SoundCtrl.h"
#include "interfaces/IGameSprite.h"
#include "platform/core/Random.h"

EffectView::EffectView(const EffectVO& data) : data_(data)
{
    if (data.className.empty()) return;
    display_ = AssetManager::I().getEffect(data.className);
    display_->blend = data.blendMode;
    display_->smooth = EffectCtrl::EFFECT_SMOOTHING;
}

EffectView::~EffectView() = default;

void EffectView::start(double x, double y, int direct)
{
    isActive = true;
    holdFrame = -1;
    curFrame_ = 0;
    if (!data_.sound.empty()) SoundCtrl::I().playEffectSound(data_.sound);
    if (!display_) return;
    setPos(x, y);
    display_->rotation = data_.randRotate ? int(showRandom().next() * 360) : 0;
    display_->scaleX = data_.randRotate ? 1 : direct;
    display_->gotoAndStop(1);
}

void EffectView::setPos(double x, double y)
{
    if (display_) display_->x = x, display_->y = y;
}

void EffectView::goWith(const IGameSprite* sprite)
{
    leader_ = sprite;
    if (leader_ && display_) fromLeader_ = {display_->x - leader_->x, display_->y - leader_->y};
}

void EffectView::follow()
{
    const Clip* const shown = leader_ ? leader_->getDisplay() : nullptr;
    if (shown) setPos(shown->x + fromLeader_.x, shown->y + fromLeader_.y);
}

void EffectView::gotoAndPlay(std::string_view label)
{
    if (!display_ || !display_->hasLabel(label)) return;
    display_->gotoAndStop(label);
    curFrame_ = display_->currentFrame();
}

void EffectView::renderAnimate()
{
    if (!display_) return;
    // With 10 frames, 8 is the last one shown: the next tick removes the effect or, while it is
    // held, begins again at 1.
    if (curFrame_ >= display_->totalFrames() - 2) {
        if (holdFrame == -1) return remove();
        curFrame_ = 0;
    }
    // A holdFrame of 3 lasts three more ticks; the fourth removes the effect.
    if (holdFrame != -1 && holdFrame-- == 0) return remove();
    // Reached before the end, the label sends the clip back to frame 2, even when holdFrame is -1.
    if (curFrame_ > 0 && display_->frameLabel() == "loop") curFrame_ = 1;
    display_->gotoAndStop(++curFrame_);
}

void EffectView::remove()
{
    isActive = false;
    leader_ = nullptr;
    if (display_) display_->removeFromParent();
    // Taken out before it is called, so the callback may start the effect again and set a new
    // onRemove.
    if (const auto back = std::exchange(onRemove, nullptr)) back();
}
