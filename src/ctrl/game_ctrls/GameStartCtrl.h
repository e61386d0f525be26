#pragma once
#include "platform/core/Ref.h"

class FighterMain;
class GameState;

/// Opens a round: the camera visits both fighters during their intros, then the round is announced.
class GameStartCtrl {
public:
    explicit GameStartCtrl(GameState* state);
    ~GameStartCtrl();

    /// The whole sequence. introTeamId: -1 both fighters show their intro, 1 or 2 only that side.
    void start1v1(FighterMain* p1, FighterMain* p2, int introTeamId = -1);
    /// The announcement only.
    void startNextRound();
    /// True once the round may begin.
    bool render();
    /// Ends the intros at once.
    void skip();

private:
    bool renderStart1v1();
    void showStart();

    GameState* state_;
    Ref<FighterMain> p1_, p2_;
    bool isStart1v1_ = false, isStartNextRound_ = false, uiPlaying_ = false;
    int step_ = 0, holdFrame_ = 0, introTeamId_ = -1;
};
