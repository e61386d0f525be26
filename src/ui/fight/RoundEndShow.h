#pragma once
#include "fighter/FighterMain.h"
#include "interfaces/IGameUI.h"
#include "platform/time/Timer.h"

class FightUI;

/// The end of a round: knock-out or time-over, the loser's fall, a pause, the winner. A draw ends with its banner.
class RoundEndShow {
public:
    RoundEndShow(FightUI& ui, const RoundResult& result, std::function<void()> finishBack);
    void render();

private:
    void showKO();
    void showTimeOver();
    void watchLoser();
    void showWinner();

    FightUI& ui_;
    const Ref<FighterMain> winner_, loser_;
    const bool drawGame_;
    const std::function<void()> finishBack_;
    Timer koTimer_;
    enum { ANNOUNCE, FALL, PAUSE, OVER } step_ = ANNOUNCE;
    int showWinnerDelay_ = 0;                   ///< frames that are left of the pause
    std::optional<double> flyTimer_;            ///< when the loser's flight began
};
