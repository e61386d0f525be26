#pragma once
#include "harness/lan/Relay.h"

/// Random bytes for all three ports of two devices: from strangers, and as datagrams also from what each takes for the other.
/// Most begin like a real message, to get as far in as they can.
class Noise {
public:
    explicit Noise(Relay& relay) : relay_(relay) {}

    /// As many as a device takes in one frame.
    void burst();
    long packets = 0;

private:
    Bytes junk(Bytes start, size_t longest);
    Bytes datagram();
    Bytes streamPart();

    Relay& relay_;
    Random random_{11};
    const std::unique_ptr<UdpPort> stranger_ = UdpPort::open(0);
    std::unique_ptr<TcpStream> stream_;
};
