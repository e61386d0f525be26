#pragma once
#include "platform/net/Value.h"
#include <cstdint>

// The kinds of messages between a host and his guest.

struct MsgType {
    /// The "type" of a JSON text on the connection.
    static constexpr const char *JOIN = "JOIN", *JOIN_BACK = "JOIN_BACK", *START_GAME = "START_GAME";
    /// The first byte of a datagram's message.
    static constexpr uint8_t FIND_HOST = 20, FIND_HOST_BACK = 21, INPUT_SEND = 8, INPUT_UPDATE = 9, INPUT_SYNC = 10;
};

/// Lists on the connection that lead through a fight; only the host sends them.
struct LanSyncType {
    static constexpr const char* KEY = "SYNC";
    static constexpr int GAME_START = 3, GAME_FINISH = 4, ROUND_FINISH = 7;
};

/// Lists on the connection that lead up to a fight.
struct SelectFighterDataType {
    static constexpr const char* KEY = "SELECT";
    static constexpr int SELECT = 1;                ///< the sender's picks
    static constexpr int NEXT_STEP = 2;             ///< on to the maps
    static constexpr int FIGHTER_FINISH = 3;        ///< both sides' picks and the map: load them
    static constexpr int INDEX = 4;                 ///< the sender has loaded
    static constexpr int INDEX_FINISH = 5;          ///< both have: on to the fight
};

/// A list that begins with a key and a kind. It looks into the message, and does not outlive it.
struct ListMessage {
    int kind;
    std::span<const Value> fields;

    static std::optional<ListMessage> read(const Value& message, const char* key)
    {
        const auto list = message.elements();
        if (list.size() < 2 || list[0] != Value(key) || !list[1].as<int>()) return {};
        return ListMessage{*list[1].as<int>(), list.subspan(2)};
    }
};
