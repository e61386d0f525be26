#pragma once
#include "ctrl/SoundCtrl.h"
#include "fighter/FighterMain.h"
#include "map/MapMain.h"
#include "pel/stage/Istage.h"
#include "platform/time/Timer.h"
#include "ui/select/SelectBigFaceUI.h"
#include <array>
#include <deque>

class SelectVO;

/// Shows both fighters face to face while their movies, the map and the music load; then starts the fight.
class LoadingState : public Istage {
public:
    /// Goes on to the fight by itself.
    inline static bool AUTO_START_GAME = true;

    Container* display() override { return ui_; }
    void build() override;
    void afterBuild() override;
    void destory(std::function<void()> back = {}) override;

    /// Hands what was loaded to the match and starts the fight.
    void gotoGame();
    /// All is there, and only `gotoGame` is missing.
    bool waiting() const { return loaded_ && !gameFinished_; }

private:
    struct Side {
        const SelectVO* picks;
        Ref<SelectBigFaceUI> face;
        std::array<Ref<FighterMain>, 3> fighters;
    };
    void showFace(Side& side, double from, double to);
    void queueFighters(Side& side);
    void queueFighter(const std::string& id, Ref<FighterMain>& place);
    void queueMap();
    void queueMusic();

    /// Loads one thing after another.
    void loadNext();
    void loadFail(const std::string& error);
    void loadFin();
    void finish();
    void showProgress(double fraction);
    /// A call that is ignored once the screen has gone.
    template <class... Arguments> std::function<void(Arguments...)> whileShown(void (LoadingState::*call)(Arguments...));

    Ref<Clip> ui_;
    Container *sltUI_ = nullptr, *bar_ = nullptr;
    Side p1_{}, p2_{};
    struct Item {
        std::string msg;
        std::function<void()> load;
    };
    std::deque<Item> loadQueue_;
    std::string curMsg_;
    size_t loadCount_ = 0;
    std::vector<SoundCtrl::FightBGM> music_;
    double loadStartTime_ = 0;
    Timer timer_;
    bool loaded_ = false, gameFinished_ = false, destoryed_ = false;
};
