#pragma once
#include "platform/display/Clip.h"
#include <functional>

class startKOmc;

/// The banner across the screen that announces rounds, knock-outs and winners. It moves one frame a tick.
class Banner {
public:
    explicit Banner(Clip* ui);

    /// Plays from a label; the call comes once, when the announcement is complete.
    void play(const char* label, double y, std::function<void()> complete = {});
    void showRound(int round, std::function<void()> complete);
    void showWinner(int team, bool perfect);
    void clear();
    /// A frame labelled "stop" holds the banner; "go:" and a label sends it on.
    void renderAnimate();

private:
    Clip* ui_;
    startKOmc* script_;
};
