#pragma once
#include "mob/sockets/Connection.h"
#include "mob/sockets/events/SocketEvent.h"
#include "platform/core/Signal.h"

/// The host's end of the reliable channel.
class SocketServer {
public:
    ~SocketServer() { close(); }

    Signal<const SocketEvent&> events;

    /// False when the port is taken.
    bool bind(int port);
    /// Ends all connections, without events.
    void close();

private:
    static constexpr size_t MOST_CLIENTS = 16;

    void poll();
    void poll(const Ref<Connection>& client);

    std::unique_ptr<TcpListener> listener_;
    std::vector<Ref<Connection>> clients_;
};
