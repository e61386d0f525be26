#pragma once
#include "platform/core/Ref.h"
#include <functional>

class Container;
class FighterMain;

/// How a round ended: a winner and a loser, or a draw.
struct RoundResult {
    FighterMain* winner = nullptr;
    FighterMain* loser = nullptr;
    bool drawGame = false;
};

/// What the match drives of the fight interface.
class IGameUI : public RefCounted {
public:
    virtual void destory() = 0;
    /// Shows and hides the bars and gauges.
    virtual void fadIn(bool animate = true) = 0;
    virtual void fadOut(bool animate = true) = 0;
    virtual Container* getUI() = 0;
    /// Every frame of a fight that the player has not paused.
    virtual void render() = 0;
    /// 30 times a second, also while the match logic is frozen.
    virtual void renderAnimate() = 0;
    /// Side 1 is the first side, any other id the second.
    virtual void showHits(int hits, int id) = 0;
    virtual void hideHits(int id) = 0;
    /// Announces the round; the call comes when the announcement has ended.
    virtual void showStart(std::function<void()> finishBack = {}) = 0;
    /// Plays the knock-out or the time-over, then the draw or the winner. The call comes when a draw has been shown,
    /// or as the winner's banner starts.
    virtual void showEnd(std::function<void()> finishBack, const RoundResult& result) = 0;
    virtual void clearStartAndEnd() = 0;
    virtual void pause() = 0;
    virtual void resume() = 0;
};
