#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include <asio.hpp>

using asio::ip::udp;
using Bytes = std::vector<std::byte>;

namespace {
/// The communication service of this machine: sockets that never wait.
class DatagramService : public ExtensionContext {
public:
    ~DatagramService() override { unListen(); }

    ExtensionValue call(const std::string& function, const std::vector<ExtensionValue>& arguments) override
    {
        const auto number = [&](size_t place) { return std::get<int>(arguments.at(place)); };
        bool done = false;
        guarded("UDP", [&] {
            if (function == "udpListen") listen(number(0));
            else if (function == "udpUnListen" || function == "udpDispose") unListen();
            else if (function == "setUdpReceiveBufferLength") length_ = size_t(std::max(number(0), 0));
            else if (function == "udpSend")
                send(asio::ip::make_address(std::get<std::string>(arguments.at(0))), number(1), arguments.at(2));
            else if (function == "udpSendBoardcast") send(asio::ip::address_v4::broadcast(), number(0), arguments.at(1));
            done = true;
        });
        if (function == "getUdpCacheData") return received_;
        return int(done);
    }

private:
    udp::socket& open()
    {
        if (socket_.is_open()) return socket_;
        socket_.open(udp::v4());
        socket_.set_option(udp::socket::broadcast(true));
        socket_.non_blocking(true);
        return socket_;
    }
    void listen(int port)
    {
        unListen();
        open().bind({udp::v4(), asio::ip::port_type(port)});
        Stage::I().frame.add(this, [this] { poll(); });
    }
    void unListen()
    {
        Stage::I().frame.remove(this);
        asio::error_code ignored;
        socket_.close(ignored);
    }
    void send(const asio::ip::address& receiver, int port, const ExtensionValue& data)
    {
        open().send_to(asio::buffer(std::get<Bytes>(data)), {receiver, asio::ip::port_type(port)});
    }
    void poll()
    {
        while (socket_.is_open()) {
            received_.resize(length_);
            udp::endpoint sender;
            asio::error_code error;
            const size_t size = socket_.receive_from(asio::buffer(received_), sender, 0, error);
            if (error) return;                          // mostly that there is nothing more
            received_.resize(size);
            status(
                AndroidCommunicateANE::UDP_RECEIVE_MESSAGE, sender.address().to_string() + "," + std::to_string(sender.port()));
        }
    }

    asio::io_context context_;
    udp::socket socket_{context_};
    size_t length_ = 50;
    Bytes received_;
};

const bool offered = [] {
    ExtensionContext::offer(AndroidCommunicateANE::ID, [] { return std::make_unique<DatagramService>(); });
    return true;
}();
}
