/*
 * Covers the screen with a coloured rectangle whose alpha falls step by step until it takes itself
 * off its parent. init() sets all that a flash needs, so one object can serve again; render() then
 * acts on the frames that the tick counter picks.
 */
#include "views/effects/ShineEffectView.h"
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "platform/time/Timer.h"

ShineEffectView::ShineEffectView()
{
    constexpr double beyond = EffectCtrl::MOST_SHAKE;       // the screen may shake meanwhile
    rect({-beyond, -beyond, GameConfig::GAME_SIZE.x + 2 * beyond, GameConfig::GAME_SIZE.y + 2 * beyond}, 0xffffff);
}

void ShineEffectView::init(uint32_t color, double newAlpha)
{
    colour = ColourTransform::tint(color);
    // Red of 0x80 or more makes a colour bright, whatever green and blue are.
    const bool bright = color > 0x7fffff;
    blend = bright ? Blend::Add : Blend::Darken;
    alpha = bright ? newAlpha : newAlpha * 0.8;
    isActive = true;
    alpha_ = int(alpha * 100);
    steps_ = TickCounter(GameConfig::FPS_GAME, GameConfig::FPS_SHINE_EFFECT);
    loseAlpha_ = steps_.framesATick();
    frameTime_ = 1000 / GameConfig::FPS_SHINE_EFFECT;
    lastStep_ = 0;
}

void ShineEffectView::render()
{
    if (!steps_.next()) return;
    // Late steps fade more
    const double late = lastStep_ > 0 ? (deviceTime() - lastStep_) / frameTime_ : 1;
    // With a loss of 2, a step that took 1.5 times as long raises it to 3. The higher loss stays
    // until the next init().
    if (late > 1.2) loseAlpha_ = std::max(loseAlpha_, int(std::ceil(loseAlpha_ * late)));
    lastStep_ = deviceTime();
    alpha_ -= loseAlpha_;
    if (alpha_ <= 5) removeSelf();
    else alpha = alpha_ / 100.0;
}

void ShineEffectView::removeSelf()
{
    isActive = false;
    removeFromParent();
}
