#pragma once
#include "platform/net/Value.h"
#include <cstdint>

/// On a connection every payload goes behind a head of two bytes, which holds its length.
struct PacketUtils {
    static Bytes addByteArrayHead(const Bytes& payload)
    {
        Bytes frame = bytesOf(uint16_t(payload.size()));
        appendBytes(frame, payload);
        return frame;
    }
    static Bytes createByteArrayWithHead(const Value& value) { return addByteArrayHead(encode(value)); }
};
