#pragma once
#include "mob/sockets/Connection.h"

/// The player who has joined a host.
struct ClientVO {
    std::string ip, name;
    Ref<Connection> socket;
};
