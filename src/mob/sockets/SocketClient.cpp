/*
 * Polls one connection each frame and tells its course as events: connected once, then payloads,
 * then the end.
 */
#include "mob/sockets/SocketClient.h"
#include "platform/display/Stage.h"

void SocketClient::connect(const std::string& host, int port)
{
    close();
    connection_ = makeRef<Connection>(std::make_unique<TcpStream>(host, port));
    Stage::I().frame.add(this, [this] { poll(); });
}

void SocketClient::close()
{
    Stage::I().frame.remove(this);
    connection_ = nullptr;
    isConnected_ = false;
}

void SocketClient::send(const Value& value)
{
    if (isConnected_) connection_->send(value);
}

void SocketClient::poll()
{
    const Ref<Connection> polled = connection_;         // whoever hears of an event may close it
    if (polled->stream->state() == TcpStream::State::Connecting) return;
    if (!polled->closed() && !std::exchange(isConnected_, true)) events({SocketEvent::CLIENT_CONNECT});
    // Read before the end is looked at, so the last payloads come ahead of CLOSE; they stop once a
    // handler has closed or replaced the connection.
    for (Bytes& payload : polled->receive())
        if (connection_ == polled) events({.type = SocketEvent::RECEIVE_DATA, .data = std::move(payload)});
    if (connection_ != polled || !polled->closed()) return;
    // Before the event, so that a handler may connect anew without losing the new connection.
    close();
    const std::string& error = polled->stream->error();
    events({.type = error.empty() ? SocketEvent::CLOSE : SocketEvent::ERROR, .error = error});
}
