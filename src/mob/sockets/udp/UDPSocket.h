#pragma once
#include "mob/sockets/udp/UDPDataVO.h"
#include "platform/core/Signal.h"

/// The quick channel: small messages that may get lost, come twice, or overtake each other. One socket listens at a time.
class UDPSocket {
public:
    static constexpr size_t BUFFER_LENGTH = 50;         ///< of a datagram, its tag included
    static constexpr int RECEIVE_TIME_OUT = 10;

    ~UDPSocket() { unListen(); }

    /// One that is added twice is called once.
    void addDataHandler(const void* owner, std::function<void(const UDPDataVO&)> handler)
    {
        dataHandlers_.add(owner, std::move(handler));
    }
    /// False when the port is taken.
    bool listen(int port);
    void unListen();
    /// False when it did not even leave. Throw std::length_error for a message that does not fit.
    bool send(const std::string& ip, int port, const Bytes& message);
    bool sendBroadcast(int port, const Bytes& message);

private:
    Signal<const UDPDataVO&> dataHandlers_;
    bool listening_ = false;
};
