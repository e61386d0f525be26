/*
 * Answers the function names that AndroidUDP calls by working a UDP socket. While listening, a
 * frame callback polls the socket, stores the bytes of a datagram and raises a status event that
 * names the sender. The listener picks up the bytes with getUdpCacheData while that event is being
 * handled.
 */
#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include "platform/net/Sockets.h"

namespace {
/// The communication service of this machine.
class DatagramService : public ExtensionContext {
public:
    ~DatagramService() override { unListen(); }

    // Commands other than listening and sending answer 0 even when they succeed, and so do unknown
    // names.
    ExtensionValue call(const std::string& function, const std::vector<ExtensionValue>& arguments) override
    {
        const auto number = [&](size_t place) { return std::get<int>(arguments.at(place)); };
        const auto data = [&](size_t place) { return std::get<Bytes>(arguments.at(place)); };
        bool done = false;
        guarded("UDP", [&] {
            if (function == "udpListen") done = listen(number(0));
            else if (function == "udpUnListen" || function == "udpDispose") unListen();
            else if (function == "setUdpReceiveBufferLength") length_ = size_t(std::max(number(0), 0));
            else if (function == "udpSend")
                done = open() && socket_->send(std::get<std::string>(arguments.at(0)), number(1), data(2));
            else if (function == "udpSendBoardcast") done = open() && socket_->broadcast(number(0), data(1));
        });
        if (function == "getUdpCacheData") return received_;
        return int(done);
    }

private:
    static constexpr int MOST_A_FRAME = 256;            ///< a flood does not stop the game

    bool listen(int port)
    {
        // The old socket goes first, or listening to the same port again would find it taken by
        // this very object. If opening then fails, neither socket nor frame callback is left.
        unListen();
        socket_ = UdpPort::open(port);
        if (socket_) Stage::I().frame.add(this, [this] { poll(); });
        return bool(socket_);
    }
    void unListen()
    {
        Stage::I().frame.remove(this);
        socket_ = nullptr;
    }
    // Lets a sender work without listening: port 0 leaves the choice to the system. Nothing polls
    // such a socket, because the frame callback is added in listen.
    bool open()
    {
        if (!socket_) socket_ = UdpPort::open(0);
        return bool(socket_);
    }
    void poll()
    {
        // The socket is tested on each round, because a receiver may call unListen from within
        // status.
        for (int i = 0; i < MOST_A_FRAME && socket_; ++i) {
            auto datagram = socket_->receive(length_);
            if (!datagram) return;
            received_ = std::move(datagram->data);
            status(AndroidCommunicateEvent::UDP_RECEIVE_MESSAGE, datagram->ip + "," + std::to_string(datagram->port));
        }
    }

    std::unique_ptr<UdpPort> socket_;
    size_t length_ = 50;
    Bytes received_;
};

// The variable exists for its initialiser, which registers the factory at program start.
const bool offered = [] {
    ExtensionContext::offer(AndroidCommunicateANE::ID, [] { return std::make_unique<DatagramService>(); });
    return true;
}();
}
