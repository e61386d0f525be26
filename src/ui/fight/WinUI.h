#pragma once
#include "platform/display/Container.h"

class FighterVO;

/// A side's marks for won rounds.
class WinUI {
public:
    WinUI(Container* ui, int team);
    void show(const FighterVO* fighter, int wins);

private:
    Container* ui_;
    int team_;
};
