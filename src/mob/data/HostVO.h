#pragma once
#include "platform/net/Bytes.h"
#include <optional>

/// The game that a host offers.
struct HostVO {
    enum { TEAM = 1, SINGLE };

    std::string ip;                         ///< known to who has found him
    int gameMode = TEAM;
    int gameTime = 60;                      ///< the round clock
    int hp = 1;                             ///< factor on the hit points

    Bytes toByteArray() const;
    /// Nothing, unless all that is left is an offer that a host can make.
    static std::optional<HostVO> readByteArray(ByteReader& reader);
    std::string getGameModeStr() const;
};
