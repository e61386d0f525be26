/*
 * Turns method calls into named calls of the communication service, and its events back into
 * datagrams. Requests go through call(), and those that can fail compare the answer with DONE.
 * Arrival takes two steps: an event brings the sender's address and port, then the handler fetches
 * the bytes and emits receive.
 */
#include "ane/android/communicate/AndroidUDP.h"
#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "pel/utils/split.h"
#include <cstdlib>

namespace {
ExtensionValue call(const std::string& function, const std::vector<ExtensionValue>& arguments = {})
{
    return AndroidCommunicateANE::getInstance().callFunc(function, arguments);
}
// The service answers int(done), so success compares equal to an int of 1.
const ExtensionValue DONE = 1;
}

AndroidUDP& AndroidUDP::getInstace()
{
    static AndroidUDP udp;
    return udp;
}

AndroidUDP::AndroidUDP()
{
    AndroidCommunicateANE::getInstance().events.add(this, [this](const AndroidCommunicateEvent& event) {
        if (event.type != AndroidCommunicateEvent::UDP_RECEIVE_MESSAGE || event.param.empty()) return;
        const auto sender = split(event.param, ',');
        // For a param of "host,7000" this gives 7000; without a comma the port is 0.
        const int port = sender.size() > 1 ? std::atoi(sender[1].c_str()) : 0;
        // Has to be fetched within the handler, as the next datagram replaces the stored bytes.
        const ExtensionValue data = call("getUdpCacheData");
        if (auto* bytes = std::get_if<std::vector<std::byte>>(&data)) receive({sender[0], port, *bytes});
    });
}

bool AndroidUDP::listen(int port) { return call("udpListen", {port}) == DONE; }
void AndroidUDP::unListen() { call("udpUnListen"); }
void AndroidUDP::setReceiveBufferLength(int length) { call("setUdpReceiveBufferLength", {length}); }
void AndroidUDP::setReceiveBufferTimeout(int timeout) { call("setUdpReceiveTimeout", {timeout}); }

bool AndroidUDP::send(const std::string& ip, int port, const std::vector<std::byte>& data)
{
    return call("udpSend", {ip, port, data}) == DONE;
}

bool AndroidUDP::sendBoardcast(int port, const std::vector<std::byte>& data)
{
    return call("udpSendBoardcast", {port, data}) == DONE;
}

void AndroidUDP::dispose() { call("udpDispose"); }
