#pragma once
#include "platform/display/Clip.h"

/// Frame scripts of a hit counter, which is hidden while it rests.
class hits_mc : public ClipScript {
public:
    explicit hits_mc(Clip& clip) : clip_(clip) {}
    void frame(int n) override;

private:
    Clip& clip_;
};
