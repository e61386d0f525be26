/*
 * Slides two halves in from above and below until they meet, and out again. With a HEIGHT of 600,
 * the upper goes from -300 to 0 and the lower from 600 to 300. Both take equally long, so the
 * callback hangs on the lower one alone.
 */
#include "ui/QuickTransUI.h"
#include "GameConfig.h"
#include "pel/display/Box.h"
#include "platform/time/Tween.h"

namespace {
constexpr double WIDTH = GameConfig::GAME_SIZE.x, HEIGHT = GameConfig::GAME_SIZE.y, CENTRE = HEIGHT / 2;
constexpr double SECONDS = 0.1;
}

QuickTransUI::QuickTransUI() : up_(makeRef<Box>(WIDTH, CENTRE)), down_(makeRef<Box>(WIDTH, CENTRE))
{
    add(up_);
    add(down_);
}

void QuickTransUI::fadInAndOut(std::function<void()> back) { fadIn([this, back = std::move(back)] { fadOut(back); }); }

void QuickTransUI::fadIn(std::function<void()> back)
{
    up_->y = -CENTRE;
    down_->y = HEIGHT;
    tween(up_, SECONDS, {.y = 0});
    tween(down_, SECONDS, {.y = CENTRE}, {.end = std::move(back)});
}

void QuickTransUI::fadOut(std::function<void()> back)
{
    tween(up_, SECONDS, {.y = -CENTRE});
    tween(down_, SECONDS, {.y = HEIGHT}, {.end = std::move(back)});
}
