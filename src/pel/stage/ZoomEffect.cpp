/*
 * Moves and scales a layer's display together, so that it seems to grow and shrink about its
 * middle rather than its corner.
 */
#include "pel/stage/ZoomEffect.h"
#include "pel/stage/Istage.h"
#include "platform/time/Tween.h"

void ZoomEffect::fadIn(Istage* layer, std::function<void()> back)
{
    Node* display = layer->display();
    // The layer's own place and scale are noted before they are changed, as the goal of the tween.
    const TweenTarget end{.x = display->x, .y = display->y, .scaleX = display->scaleX, .scaleY = display->scaleY};
    // A display 200 wide at full scale moves by 50 and shows 100 wide, so its middle stays at 100.
    display->x += display->width() / 4;
    display->y += display->height() / 4;
    display->scaleX = display->scaleY = 0.5;
    tween(display, seconds_, end, {.ease = overshoot_ ? Ease::BackOut : Ease::QuadOut, .end = std::move(back)});
}

void ZoomEffect::fadOut(Istage* layer, std::function<void()> back)
{
    Node* display = layer->display();
    const double x = display->x + display->width() * 0.4, y = display->y + display->height() * 0.4;
    tween(display, seconds_, {.x = x, .y = y, .scaleX = 0.1, .scaleY = 0.1}, {.end = std::move(back)});
}
