#pragma once
#include "MainGame.h"
#include "platform/time/Timer.h"

class GameSideBg;

/// The entry: put on the stage, it shows the start-up picture and brings up the game.
class launch : public Container {
public:
    launch();
    static launch* I();

    /// Fits the game to the window, as the settings ask for.
    void updateSize();

protected:
    ~launch() override;
};
