/*
 * Dims the whole screen with a half-transparent box, and puts a picture in its middle as soon as
 * that has loaded.
 */
#include "mob/views/AdPauseView.h"
#include "ctrl/AssetManager.h"
#include "pel/display/Box.h"
#include "platform/display/Stage.h"

AdPauseView::AdPauseView()
{
    const Point screen{Stage::I().screenWidth, Stage::I().screenHeight};
    add(makeRef<Box>(screen.x, screen.y, 0, 0.5));
    // `self` keeps the view alive until the picture arrives, even if it has left the screen by
    // then.
    AssetManager::I().loader().loadBitmap("assets/ui/contbtn.png", [self = Ref(this), screen](Image* image) {
        constexpr double WIDTH = 1600;                      // of the screen for which it is drawn
        auto button = makeRef<Picture>(image);
        // On a screen 800 wide the scale is 800 / 1600 = 0.5.
        button->scaleX = button->scaleY = screen.x / WIDTH;
        button->x = (screen.x - button->width()) / 2;
        button->y = (screen.y - button->height()) / 2;
        self->add(button);
    }, {});
}
