/*
 * Wraps Asio's TCP and UDP sockets for owners that look in now and then instead of waiting. Each
 * object has a context of its own, and no thread runs it: an attempt to connect gets on only when
 * state is called, which read and write do first. Once a stream is open, bytes go straight to and
 * from the system's buffers, and a failure closes it, unless there was just nothing to read.
 * Listeners and datagram ports are made by open and answer with null, false or nothing when a call
 * fails.
 */
#include "platform/net/Sockets.h"
#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>
#include <asio/ip/udp.hpp>
#include <ifaddrs.h>
#include <netinet/tcp.h>

using asio::ip::tcp;
using asio::ip::udp;

// ---- connections

struct TcpStream::Socket {
    // Stands before the socket that uses it, so it is made first and destroyed last.
    asio::io_context context;
    tcp::socket stream{context};
    State state = State::Connecting;
    std::string remoteAddress, error;

    // Both ways to a connection end here, connecting and accepting. The steps share one failure,
    // and each runs only if those before it went well, so the stream counts as open only once its
    // address is known and it no longer blocks.
    void opened(asio::error_code failure)
    {
        if (!failure) remoteAddress = stream.remote_endpoint(failure).address().to_string();
        if (!failure) stream.non_blocking(true, failure);
        if (failure) return close(failure);
        state = State::Open;
        const auto set = [this](int level, int option, int value) {
            setsockopt(stream.native_handle(), level, option, &value, sizeof value);
        };
        set(IPPROTO_TCP, TCP_NODELAY, 1);
        set(SOL_SOCKET, SO_KEEPALIVE, 1);
        set(IPPROTO_TCP, TCP_KEEPIDLE, 1);                  // seconds; a bad link loses several signs of life in a row
        set(IPPROTO_TCP, TCP_KEEPINTVL, 1);
        // Milliseconds. The gaps between repeats double: what was sent into 10 s without a cable may arrive only after 20
        set(IPPROTO_TCP, TCP_USER_TIMEOUT, 20'000);
    }
    void close(asio::error_code failure)
    {
        // The first reason stays: a later close changes neither the state nor the error.
        if (state == State::Closed) return;
        state = State::Closed;
        // The end of the stream is the peer's regular goodbye, and an empty failure is our own
        // wish; neither leaves a message.
        if (failure && failure != asio::error::eof) error = failure.message();
        // Here failure only takes the result, which keeps the call from throwing.
        stream.close(failure);
    }
};

TcpStream::TcpStream(std::unique_ptr<Socket> socket) : socket_(std::move(socket)) {}
TcpStream::~TcpStream() = default;

TcpStream::TcpStream(const std::string& ip, int port) : socket_(std::make_unique<Socket>())
{
    asio::error_code failure;
    const tcp::endpoint peer(asio::ip::make_address(ip, failure), asio::ip::port_type(port));
    // The handler runs only while this object's context is polled in state, so the object is still
    // there. An address that cannot be read closes the stream at once.
    if (failure) socket_->close(failure);
    else socket_->stream.async_connect(peer, [this](asio::error_code result) { socket_->opened(result); });
}

TcpStream::State TcpStream::state() const
{
    // Connecting is the only thing left to the context, so there is nothing to poll for
    // afterwards.
    if (socket_->state == State::Connecting) socket_->context.poll();
    return socket_->state;
}

const std::string& TcpStream::error() const { return socket_->error; }
const std::string& TcpStream::remoteAddress() const { return socket_->remoteAddress; }
void TcpStream::close() { socket_->close({}); }

Bytes TcpStream::read()
{
    if (state() != State::Open) return {};
    std::array<std::byte, 16384> buffer;
    asio::error_code failure;
    const size_t size = socket_->stream.read_some(asio::buffer(buffer), failure);
    // would_block only means that nothing has come yet; size is 0 then and the result is empty.
    if (failure && failure != asio::error::would_block) socket_->close(failure);
    return {buffer.begin(), buffer.begin() + size};
}

void TcpStream::write(std::span<const std::byte> bytes)
{
    if (state() != State::Open) return;
    asio::error_code failure;
    const size_t size = socket_->stream.write_some(asio::buffer(bytes.data(), bytes.size()), failure);
    // What the system does not take at once is not kept for later. If it takes 600 of 1000 bytes,
    // the peer would miss the middle of the stream, so the connection ends. A short write need not
    // come with a failure, hence the substitute.
    if (size < bytes.size()) socket_->close(failure ? failure : asio::error::no_buffer_space);
}

struct TcpListener::Socket {
    asio::io_context context;
    tcp::acceptor acceptor{context};
};

TcpListener::TcpListener() : socket_(std::make_unique<Socket>()) {}
TcpListener::~TcpListener() = default;

std::unique_ptr<TcpListener> TcpListener::open(int port, const std::string& ip)
{
    try {
        // The constructor is private, which keeps make_unique from reaching it.
        std::unique_ptr<TcpListener> listener(new TcpListener);
        Socket& socket = *listener->socket_;
        // Binds and listens in one step and throws if either fails. An address that cannot be read
        // throws as well and also ends in null.
        socket.acceptor = tcp::acceptor(socket.context, {asio::ip::make_address(ip), asio::ip::port_type(port)});
        socket.acceptor.non_blocking(true);
        return listener;
    } catch (const std::system_error&) {
        return nullptr;
    }
}

// Asks the socket, so after opening port 0 this is the port that the system has picked.
int TcpListener::port() const { return socket_->acceptor.local_endpoint().port(); }

std::unique_ptr<TcpStream> TcpListener::accept()
{
    asio::error_code failure;
    tcp::socket arrived = socket_->acceptor.accept(failure);
    // The acceptor does not block, so having nobody waiting is a failure too.
    if (failure) return nullptr;
    auto socket = std::make_unique<TcpStream::Socket>();
    // The arrived socket belongs to the listener's context. Its handle moves into one of the
    // stream's own, so the stream can outlive the listener.
    socket->stream.assign(tcp::v4(), arrived.release(), failure);
    // If the move failed, the caller gets a stream that is already closed and tells why.
    socket->opened(failure);
    return std::unique_ptr<TcpStream>(new TcpStream(std::move(socket)));
}

// ---- datagrams

struct UdpPort::Socket {
    asio::io_context context;
    udp::socket datagrams{context};
};

UdpPort::UdpPort() : socket_(std::make_unique<Socket>()) {}
UdpPort::~UdpPort() = default;

std::unique_ptr<UdpPort> UdpPort::open(int port, const std::string& ip)
{
    try {
        std::unique_ptr<UdpPort> opened(new UdpPort);
        Socket& socket = *opened->socket_;
        socket.datagrams = udp::socket(socket.context, udp::endpoint(asio::ip::make_address(ip), asio::ip::port_type(port)));
        // Without this option the system refuses to send to broadcast addresses.
        socket.datagrams.set_option(udp::socket::broadcast(true));
        socket.datagrams.non_blocking(true);
        return opened;
    } catch (const std::system_error&) {
        return nullptr;
    }
}

int UdpPort::port() const { return socket_->datagrams.local_endpoint().port(); }

bool UdpPort::send(const std::string& ip, int port, std::span<const std::byte> data)
{
    asio::error_code failure;
    const udp::endpoint receiver(asio::ip::make_address(ip, failure), asio::ip::port_type(port));
    if (!failure) socket_->datagrams.send_to(asio::buffer(data.data(), data.size()), receiver, 0, failure);
    return !failure;
}

bool UdpPort::broadcast(int port, std::span<const std::byte> data)
{
    // One for each network: the address that means everybody leaves only towards a router, and a bare cable has none
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return false;
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> owner(first, freeifaddrs);
    // Gives the host's byte order, which address_v4 expects of a number.
    const auto bits = [](const sockaddr* of) { return ntohl(reinterpret_cast<const sockaddr_in*>(of)->sin_addr.s_addr); };
    bool sent = false;
    for (const ifaddrs* network = first; network; network = network->ifa_next) {
        // Some interfaces have no address, and the cast in bits holds for IPv4 only.
        if (!network->ifa_addr || !network->ifa_netmask || network->ifa_addr->sa_family != AF_INET) continue;
        // Sets the bits that the mask leaves free: a last byte of 7 under a mask byte of 0 becomes
        // 255. The send stands on the right of |=, which does not short-circuit, so each network
        // gets its copy even after one has worked.
        sent |= send(asio::ip::address_v4(bits(network->ifa_addr) | ~bits(network->ifa_netmask)).to_string(), port, data);
    }
    return sent;
}

std::optional<UdpPort::Datagram> UdpPort::receive(size_t longest)
{
    Bytes data(longest);
    udp::endpoint sender;
    asio::error_code failure;
    // The rest of a longer datagram is lost; the next call gets the next datagram.
    data.resize(socket_->datagrams.receive_from(asio::buffer(data), sender, 0, failure));
    if (failure) return {};                                 // mostly that there is nothing more
    return Datagram{sender.address().to_string(), sender.port(), std::move(data)};
}
