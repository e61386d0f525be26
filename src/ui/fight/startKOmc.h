#pragma once
#include "platform/display/Clip.h"

/// Frame scripts of the banner that announces rounds, knock-outs and winners. The fight interface steps it.
class startKOmc : public ClipScript {
public:
    explicit startKOmc(Clip& clip) : clip_(clip) {}

    int round = 1;
    bool perfect = false;
    double winnerX = 30, winnerY = 90;

    void frame(int n) override;

private:
    void showRound();
    void placeWinner();

    Clip& clip_;
};
