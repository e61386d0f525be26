/*
 * Puts a tag byte before each message it sends and takes it off again on arrival, on top of the
 * one AndroidUDP that all sockets share. listen hooks this socket to the receive signal, and from
 * there a datagram goes through read to the data handlers.
 */
#include "mob/sockets/udp/UDPSocket.h"
#include "ane/android/communicate/AndroidUDP.h"
#include <stdexcept>
#include <utility>

namespace {
/// The first byte of a datagram.
enum Tag : uint8_t { STRING = 1, BYTEARRAY, OBJECT };

Bytes datagramOf(const Bytes& message)
{
    Bytes datagram = bytesOf(BYTEARRAY);
    appendBytes(datagram, message);
    // The tag counts: a message of 49 bytes makes 50 and fits, one of 50 throws.
    if (datagram.size() > UDPSocket::BUFFER_LENGTH) throw std::length_error("byteArray.length is over buffer length!");
    return datagram;
}

UDPDataVO read(const AndroidUDPEvent& datagram)
{
    UDPDataVO data{datagram.ip, datagram.port};
    ByteReader reader(datagram.data);
    switch (reader.number<uint8_t>()) {
    case STRING: data.payload.emplace<std::string>(reader.text(reader.left())); break;
    case BYTEARRAY: data.payload.emplace<Bytes>(datagram.data.begin() + 1, datagram.data.end()); break;
    case OBJECT:
        if (auto value = decode(reader.bytes(reader.left()))) data.payload.emplace<Value>(std::move(*value));
        break;
    // An unknown tag, like an object that cannot be decoded, leaves the payload empty, but the
    // datagram is still handed on.
    default: break;
    }
    return data;
}
}

bool UDPSocket::listen(int port)
{
    AndroidUDP& udp = AndroidUDP::getInstace();
    unListen();
    udp.setReceiveBufferLength(BUFFER_LENGTH);
    udp.setReceiveBufferTimeout(RECEIVE_TIME_OUT);
    listening_ = udp.listen(port);
    if (!listening_) return false;
    udp.receive.add(this, [this](const AndroidUDPEvent& datagram) {
        if (!datagram.data.empty()) dataHandlers_(read(datagram));
    });
    return true;
}

void UDPSocket::unListen()
{
    // A socket that does not listen must not stop the shared one, which another may be using.
    if (!std::exchange(listening_, false)) return;
    AndroidUDP::getInstace().receive.remove(this);
    AndroidUDP::getInstace().unListen();
}

bool UDPSocket::send(const std::string& ip, int port, const Bytes& message)
{
    return AndroidUDP::getInstace().send(ip, port, datagramOf(message));
}

bool UDPSocket::sendBroadcast(int port, const Bytes& message)
{
    return AndroidUDP::getInstace().sendBoardcast(port, datagramOf(message));
}
