#pragma once
#include "platform/net/Value.h"

class Connection;

/// What happens on a connection. It is told between frames.
struct SocketEvent {
    enum Type {
        CLIENT_CONNECT,                     ///< server: somebody has connected; client: the connection is up
        CLIENT_DIS_CONNECT,                 ///< server: a connection has ended
        RECEIVE_DATA,
        CLOSE,                              ///< client: the server has closed the connection
        ERROR,                              ///< client: it could not be made, or it broke
    };
    Type type;
    Connection* clientSocket = nullptr;     ///< on the server
    Bytes data;                             ///< one whole payload
    std::string error;

    /// Nothing for a payload that is no value.
    Value getDataObject() const { return decode(data).value_or(Value()); }
};
