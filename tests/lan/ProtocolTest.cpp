// What travels between two devices, byte by byte.
#include "harness/Pad.h"
#include "mob/ctrls/ILANCtrl.h"
#include "mob/ctrls/LockFrameClientLogic.h"
#include "mob/ctrls/LockFrameServerLogic.h"
#include "mob/input/InputManager.h"
#include "mob/sockets/PacketBuffer.h"
#include "mob/sockets/PacketUtils.h"
#include "mob/utils/SocketMsgFactory.h"
#include "mob/views/lan/DelayLabel.h"
#include <gtest/gtest.h>
#include <set>

namespace {
Bytes bytes(std::initializer_list<uint8_t> values)
{
    Bytes all;
    for (const uint8_t value : values) append(all, value);
    return all;
}
}

TEST(LanProtocol, PayloadsComeOutWholeWhereverTheStreamIsCut)
{
    // The sizes matter: an empty payload still has to come out as a packet, and 300 does not fit
    // into a length of one byte.
    const std::vector<Bytes> payloads{bytes({1, 2, 3}), {}, Bytes(300, std::byte(9))};
    Bytes stream;
    for (const Bytes& payload : payloads) appendBytes(stream, PacketUtils::addByteArrayHead(payload));
    // Each cut delivers the stream in two parts, and packets are taken out after each. One that
    // the first part completed must not come again, and the start of a torn one must wait in the
    // buffer for its rest.
    for (auto cut = stream.begin(); cut != stream.end(); ++cut) {
        PacketBuffer buffer;
        std::vector<Bytes> heard;
        for (const Bytes& part : {Bytes(stream.begin(), cut), Bytes(cut, stream.end())}) {
            buffer.push(part);
            for (const Bytes& payload : buffer.getPackets()) heard.push_back(payload);
        }
        ASSERT_EQ(heard, payloads) << cut - stream.begin();
    }

    PacketBuffer buffer;
    // The head 0, 1 announces one byte, the 7. The next head, 0x80, 0, reads as 32768 in the same
    // way and is refused: the packet before it still comes out, and the buffer reports that it is
    // jammed.
    buffer.push(bytes({0, 1, 7, 0x80, 0, 1, 2}));
    EXPECT_EQ(buffer.getPackets(), std::vector(1, bytes({7})));
    EXPECT_TRUE(buffer.jammed());
}

TEST(LanProtocol, OnlyAWholeValueIsOne)
{
    using List = Value::List;
    const Value value = List{"选择", -70000, true, false, {}, List{"m009", {}}};
    Bytes code = encode(value);
    EXPECT_TRUE(decode(code) == value);
    for (size_t length = 0; length < code.size(); ++length) EXPECT_FALSE(decode(std::span(code).first(length))) << length;
    code.emplace_back();
    EXPECT_FALSE(decode(code));
    EXPECT_FALSE(decode(encode(List{1, value}))) << "too deep";
    EXPECT_FALSE(decode(bytes({99})));
    for (const char* text : {"JOIN", "[1]", "{\"type\": 5, \"name\": []}", "{\"type\": \"JOIN\""})
        EXPECT_EQ(SocketMsgFactory::read(text).type, "") << text;
}

TEST(LanProtocol, DatagramsHaveTheirLayoutAndNothingElsePasses)
{
    EXPECT_EQ(SocketMsgFactory::createFindHostBackMsg({.gameTime = 90, .hp = 2}), bytes({21, 1, 90, 2}));
    for (const Bytes& bad : {bytes({21, 3, 90, 2}), bytes({21, 1, 0, 2}), bytes({21, 1, 90, 200}), bytes({21, 1, 90})})
        EXPECT_FALSE(SocketMsgFactory::readFindHostBackMsg(bad));

    // Numbers go out with the high byte first: 258 is 1 * 256 + 2, and 544 is 2 * 256 + 32.
    EXPECT_EQ((InputSend{258, 544}.toBytes()), bytes({8, 1, 2, 2, 32}));
    EXPECT_EQ((InputUpdate{3, 1, 544}.toBytes()), bytes({9, 0, 3, 0, 1, 2, 32}));
    for (const Bytes& bad : {bytes({8, 0, 0, 4, 0}), bytes({8, 0, 0, 0}), bytes({8, 0, 0, 0, 0, 0}), bytes({9, 0, 0, 0, 0})})
        EXPECT_FALSE(InputSend::read(bad, 0));

    // 70050 is more than two bytes can hold. read() is given the nearby 70048 beside the message
    // and has to return the full number.
    InputSync snapshot{70'050, 2, 59, {{{1000, 300, -5, 400}, {0, 0, 900, -20}}}};
    EXPECT_EQ(snapshot.toBytes().size(), 21);
    EXPECT_EQ(InputSync::read(snapshot.toBytes(), 70'048), snapshot);
    snapshot.sides[1].qi = 301;
    EXPECT_FALSE(InputSync::read(snapshot.toBytes(), 70'048));
}

TEST(LanProtocol, OfTwoOppositeWaysTheOneCountsThatWasMeant)
{
    using K = GameInputAction;
    using Keys = std::set<K>;
    // Each row is three frames that travel in one message. In the first the later direction wins,
    // left over right. In the second down, held together with attack, wins over the later up.
    const Keys held[][3]{{{K::right}, {K::left, K::dash}, {}}, {{K::down, K::attack}, {K::up}, {K::up}}};
    const Keys meant[]{{K::left, K::dash}, {K::down, K::attack}};
    for (int i : {0, 1}) {
        const auto pad = makeRef<Pad>();
        GameSocketInput side;
        side.setInputers({pad});
        side.setEnabled(true);
        for (const Keys& now : held[i]) {
            pad->held = now;
            side.renderInput();
        }
        side.setSocketData(side.getSocketData());
        for (const K key : {K::left, K::right, K::up, K::down, K::attack, K::dash})
            EXPECT_EQ(side.isDown(key), meant[i].contains(key)) << i << " " << int(key);
    }
}

/// Whether the guest's link loses each datagram with a key, the first time.
class LanTaps : public testing::TestWithParam<bool> {};

TEST_P(LanTaps, ReachBothOnceAndInTheSameFramesAlsoWhereSixteenBitsEnd)
{
    struct Wire : ILANCtrl {
        std::vector<Bytes> sent;
        bool losesTaps = false;
        std::set<Bytes> lost;
        void sendUDP(const Bytes& message) override
        {
            // The last byte is the low part of the keys. insert() succeeds only for a message not
            // seen before, which is then lost, while its repetition passes. It is asked last, so
            // that messages without a key are not recorded.
            if (!losesTaps || message.back() == std::byte{0} || !lost.insert(message).second) sent.push_back(message);
        }
        void sendTCP(const Value&) override {}
        bool renderGame() override { return true; }
        void dispose() override {}
        /// The last few again, newest first.
        std::vector<Bytes> arriving() const { return {sent.rbegin(), sent.rbegin() + std::min<ptrdiff_t>(std::ssize(sent), 12)}; }
    } toGuest, toHost;
    toHost.losesTaps = GetParam();
    const auto pad = makeRef<Pad>();
    GameSocketInput &side1 = InputManager::I().socketInput(1), &side2 = InputManager::I().socketInput(2);
    for (GameSocketInput* side : {&side1, &side2}) {
        side->setInputers({pad});
        side->setEnabled(true);
    }
    // 65536 lies 136 further on, well within the 350 rounds below, so numbers sent in two bytes
    // start again from 0 during the test.
    LockFrameServerLogic host(toGuest, 65'400);
    LockFrameClientLogic guest(toHost, 65'400);
    EXPECT_FALSE(host.render()) << "he waits for the guest";

    std::string onHost, onGuest;
    // Both devices run in this process and are read through the same two inputs, so keys() has to
    // follow directly on the render() whose result it records. '3' means that both sides strike.
    const auto keys = [&] { return char('0' + side1.attack() + 2 * side2.attack()); };
    constexpr int TAPS = 20, GAP = 17;
    for (int frame = 0; frame < TAPS * GAP + 10; ++frame) {
        pad->held.clear();
        if (frame % GAP == GAP - 1) pad->held.insert(GameInputAction::attack);
        for (const Bytes& message : toHost.arriving()) host.receiveInput(message);
        if (host.render()) onHost += keys();
        for (const Bytes& message : toGuest.arriving()) guest.receiveUpdate(message);
        if (guest.render()) onGuest += keys();
    }
    // With losses one frame for each tap may be held up: 20 * 16 = 320 frames instead of 340.
    const size_t frames = TAPS * (GAP - (toHost.losesTaps ? 1 : 0));
    EXPECT_GE(onHost.size(), frames) << "a good link holds nobody up, and a loss hardly";
    EXPECT_EQ(onHost.substr(0, frames), onGuest.substr(0, frames));
    for (const int side : {1, 2}) {
        int taps = 0;
        // '0' has its two lowest bits clear, so the side serves as a mask: '2' and '3' contain
        // side 2. Only the change from up to down counts, so a tap is one however many frames it
        // spans.
        for (size_t i = 1; i < onHost.size(); ++i) taps += (onHost[i] & side) && !(onHost[i - 1] & side);
        EXPECT_EQ(taps, TAPS) << side;
    }
}

INSTANTIATE_TEST_SUITE_P(Links, LanTaps, testing::Bool());

TEST(LanProtocol, TheDelayShowsInThreeColours)
{
    const auto label = makeRef<DelayLabel>();
    for (const auto& [gap, text, colour] :
        {std::tuple(100, "0 ms", 0x00ff00), {450, "250 ms", 0xffff00}, {800, "600 ms", 0xff0000}}) {
        // The delay is the gap less 200 and not below 0: 450 shows 250, and 100 shows 0.
        for (int i = 0; i < 10; ++i) label->updateDelay(gap);
        EXPECT_EQ(label->text(), text);
        EXPECT_EQ(label->format().colour, colour);
    }
}
