/*
 * Draws side bars and shadows around the game's rectangle. The two pictures load on their own, in
 * whatever order, and `update` may come before or after them; each of these events stores its part
 * and has `build` draw everything anew from what is known so far.
 */
#include "mob/views/GameSideBg.h"
#include "ctrl/AssetManager.h"
#include "pel/display/Box.h"
#include "platform/display/Picture.h"

GameSideBg::GameSideBg()
{
    const auto load = [this](const char* path, Ref<Image>& picture) {
        // `picture` refers to a member, so `self` must keep the object alive until the load has
        // ended.
        AssetManager::I().loader().loadBitmap(path, [self = Ref(this), &picture](Image* image) {
            picture = image;
            self->build();
        }, {});
    };
    load("assets/ui/side_bg.png", side_);
    load("assets/ui/side_shadow.png", shadow_);
}

void GameSideBg::update(Point screenSize, const Rect& gameRect)
{
    screen_ = screenSize;
    game_ = gameRect;
    build();
}

void GameSideBg::build()
{
    removeAll();
    add(makeRef<Box>(screen_.x, screen_.y));
    // Without a bar at the side, or with a picture still to come, the plain box is all there is.
    if (game_.x <= 0 || !side_ || !shadow_) return;

    // The picture's left part fills the left bar, its right part the right one.
    const double pixel = screen_.y / side_->height, shown = std::min(game_.x / pixel, double(side_->width));
    for (const bool left : {true, false}) {
        // With a screen 600 high and a picture 400 by 1200, `pixel` is 0.5. A bar 100 wide then
        // shows 200 of the picture's columns: 0 to 200 on the left, 200 to 400 on the right.
        const Rect part{left ? 0 : side_->width - shown, 0, shown, double(side_->height)};
        const Rect place{left ? 0 : screen_.x - shown * pixel, 0, shown * pixel, screen_.y};
        add(makeRef<Picture>(Cutout{side_, part, place}));
    }
    // Shadows lie along the game, the right one mirrored.
    const double scale = screen_.y / shadow_->height;
    for (const bool left : {true, false}) {
        auto shadow = makeRef<Picture>(shadow_);
        shadow->scaleX = left ? scale : -scale;
        shadow->scaleY = scale;
        // A mirrored picture extends to the left of its x, so the right shadow starts a full width
        // beyond the game's edge and reaches back to it.
        shadow->x = left ? game_.x - shadow_->width * scale : game_.right() + shadow_->width * scale;
        add(shadow);
    }
}
