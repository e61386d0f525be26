/*
 * Packs an offer into three bytes, in the order mode, time and hit point factor, and reads it back
 * in the same order; `ip` does not travel.
 */
#include "mob/data/HostVO.h"

Bytes HostVO::toByteArray() const { return bytesOf(int8_t(gameMode), int8_t(gameTime), int8_t(hp)); }

std::optional<HostVO> HostVO::readByteArray(ByteReader& reader)
{
    const HostVO host{.gameMode = reader.number<int8_t>(), .gameTime = reader.number<int8_t>(), .hp = reader.number<int8_t>()};
    // For example 2, 90, 1 passes, while a time of 75 gives nothing.
    const bool sound = (host.gameMode == TEAM || host.gameMode == SINGLE) && (host.gameTime == 60 || host.gameTime == 90) &&
        (host.hp == 1 || host.hp == 2);
    return reader.done() && sound ? std::optional(host) : std::nullopt;
}

std::string HostVO::getGameModeStr() const { return gameMode == TEAM ? "TEAM VS - 小队对战" : "SINGLE VS - 单人对战"; }
