#pragma once
#include "platform/display/Clip.h"

/// Frame scripts of the winner's plate: for a perfect winner it plays on to its end.
class winnermc : public ClipScript {
public:
    explicit winnermc(Clip& clip) : clip_(clip) {}
    bool isPerfect = false;
    void frame(int n) override;

private:
    Clip& clip_;
};
