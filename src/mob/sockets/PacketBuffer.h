#pragma once
#include "platform/net/Bytes.h"

/// Cuts the bytes of one connection back into payloads, however they were split or joined on their way.
class PacketBuffer {
public:
    static constexpr size_t LONGEST_PAYLOAD = 1024;

    void push(const Bytes& bytes) { appendBytes(bytes_, bytes); }
    /// The payloads that are whole by now, oldest first; the rest stays.
    std::vector<Bytes> getPackets();
    /// A payload was announced that is longer than any of ours: nothing comes out any more.
    bool jammed() const { return jammed_; }

private:
    Bytes bytes_;
    bool jammed_ = false;
};
