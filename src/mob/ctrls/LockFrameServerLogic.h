#pragma once
#include "mob/data/LockFramePackets.h"
#include "mob/utils/LANUtils.h"
#include <deque>
#include <map>

class ILANCtrl;

/// The host's side of one fight in lock-step. He alone says which keys count in which frames, and says it again until the
/// guest has played them; he never runs more than a few frames ahead of what he has heard.
class LockFrameServerLogic {
public:
    LockFrameServerLogic(ILANCtrl& peer, long firstFrame)
        : peer_(peer), renderFrame_(firstFrame), clientFrame_(firstFrame - LANUtils::INPUT_GAP)
    {
    }

    /// True lets the next frame run, with its keys held down.
    bool render();
    void receiveInput(const Bytes& bytes);

private:
    void beginKeyBlock();
    void sendAgain();

    ILANCtrl& peer_;
    long renderFrame_, clientFrame_;                ///< the last frame that each is known to have played
    std::map<long, int> early_;                     ///< the guest's keys by their frame, until all before them are there
    std::optional<int> clientK_;                    ///< the guest's last keys; none before he is there
    std::optional<int> gatheredK_;                  ///< all that he has told since the last update, so that no tap is lost
    InputUpdate update_{};                          ///< in force
    std::deque<InputUpdate> unplayed_;              ///< sent, but the guest may lack them
    std::optional<InputSync> snapshot_;             ///< likewise
    int stalledPasses_ = 0;
};
