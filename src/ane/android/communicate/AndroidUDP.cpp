#include "ane/android/communicate/AndroidUDP.h"
#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include <asio.hpp>

using asio::ip::udp;

struct AndroidUDP::Socket {
    asio::io_context context;
    udp::socket port{context};

    udp::socket& open()
    {
        if (port.is_open()) return port;
        port.open(udp::v4());
        port.set_option(udp::socket::broadcast(true));
        port.non_blocking(true);
        return port;
    }
};

AndroidUDP::AndroidUDP() : socket_(std::make_unique<Socket>()) {}
AndroidUDP::~AndroidUDP() = default;

AndroidUDP& AndroidUDP::getInstace()
{
    static AndroidUDP udp;
    return udp;
}

bool AndroidUDP::listen(int port)
{
    unListen();
    bool listens = false;
    guarded("UDP", [&] {
        socket_->open().bind({udp::v4(), asio::ip::port_type(port)});
        Stage::I().frame.add(this, [this] { poll(); });
        listens = true;
    });
    if (!listens) unListen();
    return listens;
}

void AndroidUDP::unListen()
{
    Stage::I().frame.remove(this);
    asio::error_code ignored;
    socket_->port.close(ignored);
}

void AndroidUDP::poll()
{
    while (socket_->port.is_open()) {
        AndroidUDPEvent datagram;
        datagram.data.resize(length_);
        udp::endpoint sender;
        asio::error_code error;
        const size_t size = socket_->port.receive_from(asio::buffer(datagram.data), sender, 0, error);
        if (error) return;                          // mostly that there is nothing more
        datagram.data.resize(size);
        datagram.ip = sender.address().to_string();
        datagram.port = sender.port();
        receive(datagram);
    }
}

bool AndroidUDP::send(const std::string& ip, int port, const std::vector<std::byte>& data)
{
    bool sent = false;
    guarded("UDP", [&] {
        socket_->open().send_to(asio::buffer(data), {asio::ip::make_address(ip), asio::ip::port_type(port)});
        sent = true;
    });
    return sent;
}

bool AndroidUDP::sendBoardcast(int port, const std::vector<std::byte>& data)
{
    return send(asio::ip::address_v4::broadcast().to_string(), port, data);
}
