#pragma once
#include "platform/net/Bytes.h"
#include <array>
#include <cstdint>
#include <optional>

// The three datagrams of a fight. Only the low 16 bits of a frame's number travel: the reader takes the frame that lies
// nearest to one he knows. Reading gives nothing unless kind, length and every field are right.

/// Guest to host: how far he has come, and what he has pressed since he last told.
struct InputSend {
    long frame;
    int keys;

    Bytes toBytes() const;
    static std::optional<InputSend> read(const Bytes& bytes, long nearFrame);
};

/// Host to guest: what both press in the LOCK_KEYFRAME frames after this one. Once sent, it never changes.
struct InputUpdate {
    long frame;
    int serverKeys, clientKeys;

    Bytes toBytes() const;
    static std::optional<InputUpdate> read(const Bytes& bytes, long nearFrame);
    /// Holds the keys down for the two fighters.
    void press() const;
};

/// Host to guest: how the fight stands after this frame.
struct InputSync {
    struct Side {
        int16_t hp, qi, x, y;
        bool operator==(const Side&) const = default;
    };
    long frame;
    int8_t round, gameTime;
    std::array<Side, 2> sides;
    bool operator==(const InputSync&) const = default;

    Bytes toBytes() const;
    static std::optional<InputSync> read(const Bytes& bytes, long nearFrame);
    /// Of the running fight.
    static InputSync take(long frame);
    /// Makes the running fight stand so.
    void apply() const;
};
