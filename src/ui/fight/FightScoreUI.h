#pragma once
#include "pel/display/MCNumber.h"

/// The arcade score in ten digits.
class FightScoreUI {
public:
    explicit FightScoreUI(Container* ui);
    void setScore(int score);

private:
    Ref<MCNumber> nummc_;
};
