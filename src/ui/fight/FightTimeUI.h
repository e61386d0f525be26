#pragma once
#include "utils/MCNumber.h"

/// The round clock, or the mark of a round without a limit.
class FightTimeUI {
public:
    explicit FightTimeUI(Container* ui);
    void render();

private:
    Ref<MCNumber> numMc_;
};
