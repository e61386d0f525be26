/*
 * Cuts payloads with a length head off the front of the collected bytes.
 */
#include "mob/sockets/PacketBuffer.h"

std::vector<Bytes> PacketBuffer::getPackets()
{
    std::vector<Bytes> packets;
    ByteReader reader(bytes_);
    size_t rest = bytes_.size();
    while (!jammed_) {
        const size_t length = reader.number<uint16_t>();
        const auto payload = reader.bytes(length);
        jammed_ = length > LONGEST_PAYLOAD;
        if (jammed_ || reader.failed()) break;
        packets.emplace_back(payload.begin(), payload.end());
        rest = reader.left();
    }
    // With a payload of 3 and one byte of the next, 5 of 6 bytes go; jammed, all go.
    bytes_.erase(bytes_.begin(), bytes_.end() - ptrdiff_t(jammed_ ? 0 : rest));
    return packets;
}
