#pragma once
#include "platform/core/Ref.h"
#include <vector>

class FighterMain;

/// In training, hit points and super-move gauges fill up again by themselves.
class TrainingCtrler {
public:
    ~TrainingCtrler();

    void initlize(const std::vector<FighterMain*>& fighters);
    void render();

private:
    struct Trainee {
        Ref<FighterMain> fighter;
        int hpFrame = 0, qiFrame = 0;       ///< frames until the refill; 0: none is due
    };
    std::vector<Trainee> fighters_;
};
