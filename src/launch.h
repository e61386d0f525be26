#pragma once
#include "MainGame.h"
#include "platform/time/Timer.h"

class GameSideBg;

/// The entry: put on the stage, it shows the start-up picture and brings up the game.
class launch : public Container {
public:
    launch();
    static launch* I() { return instance_; }

    /// Fits the game to the window, as the settings ask for.
    void updateSize();
    /// Without Chinese texts; to be called before the first screen.
    static void englishVersion();

private:
    ~launch() override;
    void showStartPicture();
    void fitStartPicture();
    void startMobile();
    void buildGame();
    void startServices();
    void tellFailure(const std::string& reason);

    inline static launch* instance_ = nullptr;
    Timer timer_;
    Ref<Node> startPicture_;
    Ref<Container> game_;                   ///< holds every screen, overlay and dialog
    Ref<GameSideBg> sideBg_;
    MainGame mainGame_;
};
