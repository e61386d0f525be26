#pragma once
#include "mob/data/LockFramePackets.h"
#include "platform/core/Signal.h"
#include <map>
#include <vector>

class ILANCtrl;

/// The guest's side of one fight in lock-step: he plays a frame only with the keys that the host has given it.
class LockFrameClientLogic {
public:
    LockFrameClientLogic(ILANCtrl& peer, long firstFrame)
        : peer_(peer), clientFrame_(firstFrame), unheard_{{firstFrame, 0}}
    {
    }

    /// True lets the next frame run, with its keys held down.
    bool render();
    /// A pass without a frame: now and then the host hears where this fight stands.
    void wait();
    void receiveUpdate(const Bytes& bytes);
    void receiveSyncUpdate(const Bytes& bytes);
    /// The last one that was let run.
    long frame() const { return clientFrame_; }

    /// Milliseconds between two updates.
    Signal<double> updateGap;
    /// A snapshot of the host, when this fight has just played the same frame.
    Signal<const InputSync&> snapshotDue;

private:
    void sendInput();
    bool expected(long keyFrame) const;

    ILANCtrl& peer_;
    long clientFrame_;
    std::vector<InputSend> unheard_;                ///< his keys, again and again until the host has them
    std::map<long, InputUpdate> updateCache_;       ///< by their frame
    std::optional<InputSync> snapshot_;             ///< the newest; it is due once
    bool snapshotWaits_ = false;
    std::optional<double> lastUpdateTime_;
    int waitingPasses_ = 0;
};
