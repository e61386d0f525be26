#include "ane/android/communicate/AndroidCommunicateANE.h"
#include "ane/android/communicate/AndroidUDP.h"
#include "platform/display/Stage.h"
#include <gtest/gtest.h>
#include <thread>

TEST(Datagrams, ArriveWithTheirSenderAndCutToLength)
{
    constexpr int PORT = 17511;
    AndroidCommunicateANE::getInstance().init();
    AndroidUDP& udp = AndroidUDP::getInstace();
    std::string heard;
    udp.receive.add(&heard, [&](const AndroidUDPEvent& datagram) {
        heard += datagram.ip + ":" + std::to_string(datagram.port) + " " + std::to_string(datagram.data.size()) + "\n";
    });
    const auto wait = [] {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        Stage::I().advance();
    };
    ASSERT_TRUE(udp.listen(PORT));
    ASSERT_TRUE(udp.listen(PORT)) << "again";
    EXPECT_TRUE(udp.send("127.0.0.1", PORT, std::vector<std::byte>(2)));
    EXPECT_TRUE(udp.send("127.0.0.1", PORT, std::vector<std::byte>(70)));
    EXPECT_FALSE(udp.send("nowhere", PORT, {}));
    EXPECT_EQ(heard, "");
    wait();
    EXPECT_EQ(heard, "127.0.0.1:17511 2\n127.0.0.1:17511 50\n");

    udp.unListen();
    udp.send("127.0.0.1", PORT, std::vector<std::byte>(2));
    wait();
    EXPECT_EQ(std::count(heard.begin(), heard.end(), '\n'), 2);
}
