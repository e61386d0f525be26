#pragma once
#include "utils/MCNumber.h"

/// The arcade score in ten digits.
class FightScoreUI {
public:
    explicit FightScoreUI(Container* ui);
    void setScore(int score) { nummc_->setNumber(score); }

private:
    Ref<MCNumber> nummc_;
};
