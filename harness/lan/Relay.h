#pragma once
#include "platform/core/Random.h"
#include "platform/net/Sockets.h"
#include <functional>
#include <map>

inline constexpr const char* LOOPBACK = "127.0.0.1";

/// What a network does to those who use it.
struct Link {
    double delay = 0, jitter = 0;           ///< milliseconds each way; a datagram takes up to `jitter` more, and is overtaken
    double loss = 0, doubling = 0;          ///< shares of the datagrams; a double comes up to a second late
};
inline constexpr Link BAD_LINK{.delay = 10, .jitter = 120, .loss = 0.15, .doubling = 0.15};

/// The network between a host and a guest, on the loopback and on the test's clock. Each takes it for the other.
class Relay {
public:
    Link link;
    size_t bytesCarried = 0;

    /// Where the two have to listen.
    const int hostTcp, hostUdp, guestUdp;
    /// What the guest takes for the host's ports, and the host for the guest's.
    std::unique_ptr<TcpListener> asHostTcp = TcpListener::open(0, LOOPBACK);
    const std::unique_ptr<UdpPort> asHostUdp = UdpPort::open(0, LOOPBACK), asGuestUdp = UdpPort::open(0, LOOPBACK);

    Relay();
    /// Takes what has been sent, and hands on what is due at that time.
    void run(double time);

    /// One way of the connection.
    struct Stream {
        std::shared_ptr<TcpStream> receiver;
        double busyUntil = 0;
    };
    Stream toHost, toGuest;

private:
    void carry(UdpPort& in, UdpPort& out, int port);
    void carry(Stream& back, Stream& on);

    double time_ = 0;
    Random random_;
    std::multimap<double, std::function<void()>> underWay_;
};
