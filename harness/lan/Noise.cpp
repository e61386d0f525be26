/*
 * Floods both devices behind a relay with random input. Each burst sends datagrams from an
 * unrelated port and from the relay's ports, which each device takes for its partner, then writes
 * one block of stream parts to the host's TCP port. That connection is kept between bursts and
 * replaced once it is closed.
 */
#include "harness/lan/Noise.h"
#include "mob/sockets/PacketUtils.h"

void Noise::burst()
{
    if (!stream_ || stream_->state() == TcpStream::State::Closed) stream_ = std::make_unique<TcpStream>(LOOPBACK, relay_.hostTcp);
    Bytes streamed;
    // Four datagrams and one stream part a round make 5 packets, so a burst adds 250.
    for (int i = 0; i < 50; ++i, packets += 5) {
        for (UdpPort* sender : {stranger_.get(), relay_.asGuestUdp.get()}) sender->send(LOOPBACK, relay_.hostUdp, datagram());
        for (UdpPort* sender : {stranger_.get(), relay_.asHostUdp.get()}) sender->send(LOOPBACK, relay_.guestUdp, datagram());
        appendBytes(streamed, streamPart());
    }
    stream_->write(streamed);
    stream_->read();
}

Bytes Noise::junk(Bytes start, size_t longest)
{
    const uint64_t mask = random_.next() < 0.5 ? 255 : 7;                       // small bytes are tags and short lengths
    for (size_t count = random_.bits() % (longest + 1); count > 0; --count) append(start, uint8_t(random_.bits() & mask));
    return start;
}

Bytes Noise::datagram()
{
    constexpr uint8_t KINDS[]{8, 9, 10, 20, 21};
    if (random_.next() < 0.3) return junk({}, 70);
    const uint8_t kind = KINDS[random_.bits() % std::size(KINDS)];
    // Of 64 random bits the shift leaves 14, so the number lies between 0x4000 and 0x7FFF.
    return junk(bytesOf(uint8_t(2), kind, uint16_t(0x4000 | random_.bits() >> 50)), 24);   // a frame that is far off
}

Bytes Noise::streamPart()
{
    const double kind = random_.next();
    // This kind goes out without a length head; with 50 parts a burst, about one burst in ten has
    // one.
    if (kind < 0.002) return junk({}, 60);
    if (kind < 0.7) return PacketUtils::addByteArrayHead(junk({}, 40));
    const Bytes letters = junk(bytesOf('{', '"'), 30);
    return PacketUtils::createByteArrayWithHead(ByteReader(letters).text(letters.size()));
}
