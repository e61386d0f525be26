#pragma once
#include "fighter/FighterMain.h"
#include "interfaces/IGameUI.h"

class FightUI;

/// The end of a round: knock-out or time-over, the loser's fall, a pause, the winner. A draw ends with its banner.
/// It counts frames, so that two devices that play the same fight go on at the same moment.
class RoundEndShow {
public:
    RoundEndShow(FightUI& ui, const RoundResult& result, std::function<void()> finishBack);
    void render();

private:
    void showKO();
    void announceKO();
    void showTimeOver();
    void watchLoser();
    void showWinner();

    FightUI& ui_;
    const Ref<FighterMain> winner_, loser_;
    const bool drawGame_;
    const std::function<void()> finishBack_;
    enum { STILL, ANNOUNCE, FALL, PAUSE, OVER } step_ = ANNOUNCE;
    int frame_ = 0;                             ///< left of the moment of stillness, or of the pause before the winner
    int flyFrame_ = 0;                          ///< since the loser's flight began; 0: on the ground
    bool bySuperMove_ = false;
};
