#pragma once
#include "platform/net/Value.h"

/// How a round has ended on the host, whose word holds.
struct RoundVerdict {
    int round;
    bool timeOut, draw;
    int hp1, hp2;                           ///< side 1 has won only when it has more

    /// Of the round that is ending on this device.
    static RoundVerdict take();
    bool sameResult(const RoundVerdict& other) const;
    /// Ends the running round so.
    void apply() const;

    Value toMessage() const;
    /// From what follows the message's kind; nothing unless every field is right.
    static std::optional<RoundVerdict> read(std::span<const Value> fields);
};
