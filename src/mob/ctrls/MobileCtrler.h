#pragma once
#include "platform/core/Ref.h"

class AdPauseView;

/// Stops the game while something else has the player's attention: another window, or an advert.
class MobileCtrler {
public:
    static MobileCtrler& I();

    /// Another window is in front.
    void pause();
    void resume();

    /// An advert has covered the game, which then waits for a touch.
    void adPause();
    void adResume();
    bool isAdPause() const { return isAdPause_; }

private:
    MobileCtrler();
    ~MobileCtrler();
    /// The one that runs, or that begins meanwhile.
    void holdMatch();
    void releaseMatch();

    bool holdsMatch_ = false;               ///< the match's pause is ours, not the player's
    bool isAdPause_ = false;
    Ref<AdPauseView> adPauseView_;
};
