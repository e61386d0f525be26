#pragma once
#include "mob/sockets/Connection.h"
#include "mob/sockets/events/SocketEvent.h"
#include "platform/core/Signal.h"

/// The guest's end of the reliable channel.
class SocketClient {
public:
    ~SocketClient() { close(); }

    Signal<const SocketEvent&> events;

    /// Takes the place of the connection before.
    void connect(const std::string& host, int port);
    /// Without an event.
    void close();
    /// Dropped unless it is connected.
    void send(const Value& value);
    void sendJSON(const nlohmann::json& message) { send(message.dump()); }

private:
    void poll();

    Ref<Connection> connection_;
    bool isConnected_ = false;
};
