#pragma once
#include "platform/net/Value.h"

/// The host's or the guest's part in a LAN game.
class ILANCtrl {
public:
    /// Asked once a display frame: whether the game may run the next one.
    virtual bool renderGame() = 0;
    virtual void sendTCP(const Value& message) = 0;
    virtual void sendUDP(const Bytes& message) = 0;
    /// Leaves the network.
    virtual void dispose() = 0;

protected:
    ~ILANCtrl() = default;
};
