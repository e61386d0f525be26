/*
 * Sends real datagrams and streams over the loopback network of one Linux machine. The datagram
 * test goes through the game's own communication classes, where arrivals are handed out when the
 * stage advances; the socket tests use the ports and streams directly.
 */
#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "ane/android/communicate/AndroidUDP.h"
#include "platform/display/Stage.h"
#include "platform/net/Sockets.h"
#include <gtest/gtest.h>
#include <linux/filter.h>
#include <netinet/in.h>
#include <thread>
#include <unistd.h>

TEST(Datagrams, ArriveWithTheirSenderAndCutToLength)
{
    // Port 0 lets the system choose a free port. It is closed again at the end of this statement,
    // and listen takes over its number.
    const int port = UdpPort::open(0)->port();
    AndroidCommunicateANE::getInstance().init();
    AndroidUDP& udp = AndroidUDP::getInstace();
    std::string heard;
    udp.receive.add(&heard, [&](const AndroidUDPEvent& datagram) {
        heard += datagram.ip + ":" + std::to_string(datagram.port) + " " + std::to_string(datagram.data.size()) + "\n";
    });
    const auto wait = [] {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        // Listeners are called from here, which is why nothing has been heard before the first
        // wait.
        Stage::I().advance();
    };
    ASSERT_TRUE(udp.listen(port));
    ASSERT_TRUE(udp.listen(port)) << "again";
    EXPECT_TRUE(udp.send("127.0.0.1", port, std::vector<std::byte>(2)));
    EXPECT_TRUE(udp.send("127.0.0.1", port, std::vector<std::byte>(70)));
    EXPECT_FALSE(udp.send("nowhere", port, {}));
    EXPECT_EQ(heard, "");
    wait();
    const std::string sender = "127.0.0.1:" + std::to_string(port);
    // The 70 bytes arrive as 50. The sender's port is the listening one, because both directions
    // use the same socket.
    EXPECT_EQ(heard, sender + " 2\n" + sender + " 50\n");

    udp.unListen();
    udp.send("127.0.0.1", port, std::vector<std::byte>(2));
    wait();
    EXPECT_EQ(std::count(heard.begin(), heard.end(), '\n'), 2);
}

TEST(Sockets, DeliverWhatWasSentWhileTheCableWasOut)
{
    const auto listener = TcpListener::open(0);
    const int peer = socket(AF_INET, SOCK_STREAM, 0);
    const sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(uint16_t(listener->port()))};
    ASSERT_EQ(connect(peer, reinterpret_cast<const sockaddr*>(&address), sizeof address), 0);
    const auto stream = listener->accept();

    // A filter that returns 0 drops every packet, so the peer acknowledges nothing, as if the
    // cable were out.
    sock_filter nothing = BPF_STMT(BPF_RET, 0);
    const sock_fprog cable{1, &nothing};
    setsockopt(peer, SOL_SOCKET, SO_ATTACH_FILTER, &cable, sizeof cable);
    stream->write(Bytes(1));
    // TCP repeats unanswered data at growing intervals. After this long the next attempt may be
    // seconds away, hence the long patience below.
    std::this_thread::sleep_for(std::chrono::milliseconds(9500));
    setsockopt(peer, SOL_SOCKET, SO_DETACH_FILTER, &cable, sizeof cable);

    std::byte heard;
    const timeval patience{12};
    // Twelve seconds at most, so that a byte that never comes fails the test and does not hang it.
    setsockopt(peer, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
    EXPECT_EQ(recv(peer, &heard, 1, 0), 1);
    close(peer);
}

// The tests' one machine has many addresses, as a network has.
TEST(Sockets, ReachEverybodyAndHearOnEveryAddress)
{
    const auto everybody = UdpPort::open(0, "127.255.255.255");         // hears only what is sent to that address
    const auto listener = TcpListener::open(0);
    const auto port = UdpPort::open(0);
    EXPECT_TRUE(port->broadcast(everybody->port(), Bytes(2)));
    EXPECT_TRUE(everybody->send("127.0.0.2", port->port(), Bytes(2)));
    const TcpStream caller("127.0.0.2", listener->port());
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    EXPECT_TRUE(everybody->receive(2));
    EXPECT_TRUE(port->receive(2));
    EXPECT_TRUE(listener->accept());
}
