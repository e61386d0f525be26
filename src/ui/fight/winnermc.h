#pragma once
#include "platform/display/Clip.h"

/// Frame scripts of the winner's name plate: a perfect winner gets a longer one.
class winnermc : public ClipScript {
public:
    explicit winnermc(Clip& clip) : clip_(clip) {}
    bool isPerfect = false;
    void frame(int n) override;

private:
    Clip& clip_;
};
