#pragma once
#include "platform/core/Signal.h"
#include <cstddef>
#include <memory>
#include <string>
#include <vector>

/// A datagram and its sender.
struct AndroidUDPEvent {
    std::string ip;
    int port;
    std::vector<std::byte> data;
};

/// Small datagrams on the local network. They arrive between frames, and may get lost.
class AndroidUDP {
public:
    static AndroidUDP& getInstace();

    Signal<const AndroidUDPEvent&> receive;

    /// False when the port is taken. Takes the place of the port listened to before.
    bool listen(int port);
    void unListen();
    /// Longer ones are cut when they arrive.
    void setReceiveBufferLength(size_t length) { length_ = length; }

    /// False when it could not be sent.
    bool send(const std::string& ip, int port, const std::vector<std::byte>& data);
    /// To everybody on the local network who listens to the port.
    bool sendBoardcast(int port, const std::vector<std::byte>& data);

private:
    AndroidUDP();
    ~AndroidUDP();
    void poll();

    struct Socket;
    const std::unique_ptr<Socket> socket_;
    size_t length_ = 50;
};
