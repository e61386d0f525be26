#pragma once
#include "pel/stage/PelStageCtrl.h"
#include "platform/display/Stage.h"
#include <memory>

/// The root of the game: starts it, and leads from screen to screen.
class MainGame {
public:
    static constexpr const char* VERSION = "V2.0";
    static constexpr const char* VERSION_DATE = "2018.6.13";
    inline static std::string UPDATE_INFO;              ///< a notice that the title screen shows once
    inline static std::unique_ptr<PelStageCtrl> stageCtrl;
    static MainGame& I() { return *instance_; }

    MainGame();
    ~MainGame();
    /// `root` holds every screen, overlay and dialog.
    void initlize(Container* root, std::function<void()> initBack, std::function<void(const std::string&)> initFail);

    Container* root() const { return root_; }
    Stage* stage() const { return root_ ? &Stage::I() : nullptr; }
    /// Display frames a second.
    double getFPS() const { return fps_; }
    void setFPS(double fps);

    void goLogo();
    void goMenu();
    void goHowToPlay();
    void goSelect();
    void loadGame();
    void goGame();
    void goOption();
    void goContinue();
    void goGameOver();
    void goCredits();
    void goCongratulations();

    void moreGames();
    void submitScore();
    void showRank();

private:
    void startEngine(std::function<void()> loaded);
    void show(const Ref<Istage>& stage, bool sameChange = false);

    inline static MainGame* instance_ = nullptr;
    Ref<Container> root_;
    double fps_ = 60;
};
