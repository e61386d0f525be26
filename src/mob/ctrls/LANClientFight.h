#pragma once
#include "mob/ctrls/LockFrameClientLogic.h"
#include "mob/data/RoundVerdict.h"

class DelayLabel;

/// One fight on the guest's device, and how it is kept like the host's.
///
/// The same keys give the same fight, so it ends its rounds itself, on the very frame on which the host does; his snapshots
/// and verdicts only confirm it. Should one of them ever differ, it is put in force, and from then on only he ends rounds.
class LANClientFight {
public:
    /// Starts the match on the fight stage.
    LANClientFight(ILANCtrl& peer, DelayLabel& delay);

    /// True lets the next frame run.
    bool render();
    void receive(const Bytes& datagram);
    void receive(const RoundVerdict& verdict);

private:
    void check(const InputSync& snapshot);
    void check(const RoundVerdict& verdict);
    void syncError(bool wait);

    LockFrameClientLogic lockLogic_;
    std::optional<RoundVerdict> verdict_;
    long verdictFrame_ = 0;                 ///< when it is due
    int syncErrors_ = 0;                    ///< in a row
};
