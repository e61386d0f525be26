/*
 * Joins a TCP stream to a PacketBuffer: send puts a head before each value, and receive, called
 * again and again, gives the payloads that have become whole.
 */
#pragma once
#include "mob/sockets/PacketBuffer.h"
#include "mob/sockets/PacketUtils.h"
#include "platform/core/Ref.h"
#include "platform/net/Sockets.h"
#include <nlohmann/json.hpp>

/// A stream that carries whole payloads.
class Connection : public RefCounted {
public:
    explicit Connection(std::unique_ptr<TcpStream> stream) : stream(std::move(stream)) {}
    const std::unique_ptr<TcpStream> stream;

    /// Dropped unless the connection is open.
    void send(const Value& value) { stream->write(PacketUtils::createByteArrayWithHead(value)); }
    /// As a text.
    void sendJson(const nlohmann::json& message) { send(message.dump()); }
    std::vector<Bytes> receive()
    {
        buffer_.push(stream->read());
        auto packets = buffer_.getPackets();
        // After the packets are taken, so those before the overlong one are still returned; the
        // buffer yields nothing more after it.
        if (buffer_.jammed()) stream->close();
        return packets;
    }
    bool closed() const { return stream->state() == TcpStream::State::Closed; }

private:
    PacketBuffer buffer_;
};
