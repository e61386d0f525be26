#pragma once
#include "platform/display/Clip.h"

/// Frame scripts of the banner: the round's number, the winner's plate, and the end of each announcement.
class startKOmc : public ClipScript {
public:
    explicit startKOmc(Clip& clip) : clip_(clip) {}

    int round = 1;
    bool perfect = false;                   ///< the winner has lost nothing
    double winnerX = 30, winnerY = 90;

    void frame(int n) override;

private:
    Clip& clip_;
};
