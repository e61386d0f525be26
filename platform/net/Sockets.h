#pragma once
#include "platform/net/Bytes.h"
#include <memory>
#include <optional>

// Sockets that never wait and never throw: their owners look after them between frames. Each closes when it ends.

/// To listen at: every address that this machine has.
inline constexpr const char* ANY_ADDRESS = "0.0.0.0";

/// One end of a connection. A peer that has vanished without a word counts as gone after some ten seconds.
class TcpStream {
public:
    enum class State { Connecting, Open, Closed };

    TcpStream(const std::string& ip, int port);
    ~TcpStream();

    State state() const;
    /// Why it is closed; empty when one of the two ends wanted it.
    const std::string& error() const;
    const std::string& remoteAddress() const;

    /// What has arrived, or the first kilobytes of it.
    Bytes read();
    /// A peer that has stopped reading loses the connection.
    void write(std::span<const std::byte> bytes);
    void close();

private:
    friend class TcpListener;
    struct Socket;
    explicit TcpStream(std::unique_ptr<Socket> socket);
    std::unique_ptr<Socket> socket_;
};

class TcpListener {
public:
    /// Null when the port is taken. Port 0 is any free one.
    static std::unique_ptr<TcpListener> open(int port, const std::string& ip = ANY_ADDRESS);
    ~TcpListener();

    int port() const;
    /// The next one who has connected, or null.
    std::unique_ptr<TcpStream> accept();

private:
    TcpListener();
    struct Socket;
    std::unique_ptr<Socket> socket_;
};

class UdpPort {
public:
    struct Datagram {
        std::string ip;
        int port;
        Bytes data;
    };

    /// Null when the port is taken. Port 0 is any free one.
    static std::unique_ptr<UdpPort> open(int port, const std::string& ip = ANY_ADDRESS);
    ~UdpPort();

    int port() const;
    /// False when it did not even leave.
    bool send(const std::string& ip, int port, std::span<const std::byte> data);
    /// To everybody in every network that this machine is in, and to itself.
    bool broadcast(int port, std::span<const std::byte> data);
    /// The next one that has arrived, cut to that length.
    std::optional<Datagram> receive(size_t longest);

private:
    UdpPort();
    struct Socket;
    std::unique_ptr<Socket> socket_;
};
