#pragma once
#include "platform/core/Ref.h"

class FighterMain;

/// Closes a round: knock-out or time-over, the winner's pose, and the covering transition; or a draw.
class GameEndCtrl {
public:
    ~GameEndCtrl();

    void initlize(FighterMain* winner, FighterMain* loser);
    void drawGame();
    /// True once the round is over for good.
    bool render();
    /// Shortens the winner's pose.
    void skip();

private:
    bool renderEnd();
    bool renderDraw();
    void showEnd();
    void winnerBonus();

    Ref<FighterMain> winner_, loser_;
    int step_ = 0, holdFrame_ = 0;
    bool isRender_ = false, drawGame_ = false;
};
