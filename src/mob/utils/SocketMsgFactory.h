#pragma once
#include "mob/data/HostVO.h"
#include "platform/net/Value.h"
#include <nlohmann/json.hpp>

/// The messages of the lobby: those of a search are datagrams, the others JSON texts on the connection.
struct SocketMsgFactory {
    static Bytes createFindHostMsg();
    static Bytes createFindHostBackMsg(const HostVO& host);
    /// Nothing for any other message.
    static std::optional<HostVO> readFindHostBackMsg(const Bytes& message);

    static nlohmann::json createJoinMsg();
    static nlohmann::json createJoinSuccMsg();
    static nlohmann::json createJoinFailMsg(const std::string& msg);
    static nlohmann::json createStartGame();

    struct LobbyMessage {
        std::string type, name;
        bool success = false;
    };
    /// What is missing, or of a wrong kind, stays empty.
    static LobbyMessage read(const Value& message);
};
