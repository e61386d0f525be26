#pragma once
#include "platform/display/Container.h"
#include "platform/display/Image.h"

/// Fills what the game leaves free on both sides of a wide screen.
class GameSideBg : public Container {
public:
    GameSideBg();
    void update(Point screenSize, const Rect& gameRect);

private:
    void build();

    Point screen_;
    Rect game_;
    Ref<Image> side_, shadow_;
};
