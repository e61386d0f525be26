#pragma once
#include "platform/display/Container.h"

class FighterVO;

/// A side's marks for won rounds.
class WinUI {
public:
    WinUI(Container* ui, int team) : ui_(ui), team_(team) {}
    /// Lights the mark of the first or the second win, in the colours of the fighter's series.
    void show(const FighterVO* fighter, int wins);

private:
    Container* ui_;
    int team_;
};
