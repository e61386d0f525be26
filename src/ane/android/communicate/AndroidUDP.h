#pragma once
#include "platform/core/Signal.h"
#include <cstddef>
#include <string>
#include <vector>

/// A datagram and its sender.
struct AndroidUDPEvent {
    std::string ip;
    int port;
    std::vector<std::byte> data;
};

/// Small datagrams on the local network, once the communication service has been opened. They arrive between frames,
/// and may get lost.
class AndroidUDP {
public:
    static AndroidUDP& getInstace();

    Signal<const AndroidUDPEvent&> receive;

    /// False when the port is taken. Takes the place of the port listened to before.
    bool listen(int port);
    void unListen();
    /// Longer ones are cut when they arrive.
    void setReceiveBufferLength(int length);
    /// How long the service may wait for one at a time, in milliseconds.
    void setReceiveBufferTimeout(int timeout);

    /// False when it could not be sent.
    bool send(const std::string& ip, int port, const std::vector<std::byte>& data);
    /// To everybody on the local network who listens to the port.
    bool sendBoardcast(int port, const std::vector<std::byte>& data);
    void dispose();

private:
    AndroidUDP();
};
