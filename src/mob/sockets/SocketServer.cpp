/*
 * Accepts clients and reads them all once a frame, telling each step through events, whose
 * handlers may call close at any moment.
 */
#include "mob/sockets/SocketServer.h"
#include "platform/display/Stage.h"

bool SocketServer::bind(int port)
{
    close();
    listener_ = TcpListener::open(port);
    if (listener_) Stage::I().frame.add(this, [this] { poll(); });
    return bool(listener_);
}

void SocketServer::close()
{
    Stage::I().frame.remove(this);
    for (const auto& client : std::exchange(clients_, {})) client->stream->close();
    listener_ = nullptr;
}

void SocketServer::poll()
{
    while (listener_ && clients_.size() < MOST_CLIENTS) {
        auto stream = listener_->accept();
        if (!stream) break;
        clients_.push_back(makeRef<Connection>(std::move(stream)));
        events({SocketEvent::CLIENT_CONNECT, clients_.back()});
    }
    // A copy, since the polled client may be erased from clients_.
    for (const auto& client : std::vector(clients_)) poll(client);
}

void SocketServer::poll(const Ref<Connection>& client)
{
    for (Bytes& payload : client->receive())
        if (listener_) events({SocketEvent::RECEIVE_DATA, client, std::move(payload)});
    // After close the list is empty, erase finds nothing, and no event is sent.
    if (client->closed() && std::erase(clients_, client)) events({SocketEvent::CLIENT_DIS_CONNECT, client});
}
