#pragma once
#include "platform/net/Value.h"

/// A datagram that has arrived. It holds bytes, a text, a value, or nothing that is understood.
struct UDPDataVO {
    std::string fromIP;
    int fromPort = 0;
    std::variant<std::monostate, Bytes, std::string, Value> payload;

    /// Each is null when it holds something else.
    const Bytes* getDataByteArray() const { return std::get_if<Bytes>(&payload); }
    const std::string* getDataString() const { return std::get_if<std::string>(&payload); }
    const Value* getDataObject() const { return std::get_if<Value>(&payload); }
};
