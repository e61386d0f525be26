// Whole LAN games between two processes.
#include "GameConfig.h"
#include "ctrl/GameRender.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "fighter/FighterMain.h"
#include "harness/lan/Noise.h"
#include "harness/lan/TwoDevices.h"
#include "input/GameInputer.h"
#include "mob/data/LockFramePackets.h"
#include "mob/sockets/PacketUtils.h"
#include "mob/utils/SocketMsgFactory.h"
#include "mob/views/lan/LANGameState.h"
#include "state/LoadingState.h"
#include "state/MenuState.h"
#include "state/SelectFighterStage.h"
#include <gtest/gtest.h>
#include <list>
#include <net/if.h>
#include <sched.h>
#include <sys/ioctl.h>
#include <thread>

namespace {
// These three read the game of the process they run in. Inside a function given to ask() that is
// the device asked, not the test.
GameRunDataVO& match() { return GameCtrl::I().gameRunData; }
FighterMain& p1() { return *match().p1FighterGroup.currentFighter; }
FighterMain& p2() { return *match().p2FighterGroup.currentFighter; }

// As text, so that a single comparison covers all four values and a failure prints them.
std::string settings(Game&)
{
    const ConfigVO& config = GameData::I().config;
    return testing::PrintToString(std::tuple(config.fighterHP, config.fightTime, config.keyInputMode, GameConfig::FPS_GAME));
}

std::string picks(Game&)
{
    const GameData& data = GameData::I();
    return data.p1Select->toString() + data.p2Select->toString() + data.selectMap;
}

// Puts the byte 2 in front of the message. The answers of FullHost and the forged inputs are both
// sent in this form.
Bytes datagramOf(const Bytes& message)
{
    Bytes datagram = bytesOf(uint8_t(2));
    appendBytes(datagram, message);
    return datagram;
}

// Ends the round only on the device that is asked; the other one can learn of it through the link
// alone.
void knockOutSide2(Game&)
{
    p2().die();
    GameCtrl::I().gameEnd(&p1(), &p2());
}

/// Another host in the guest's network, at an address of his own. He is always the first to answer, and refuses everybody,
/// or can't even be reached.
class FullHost {
public:
    // Takes the same ports as the relay's host, which works because the address differs. Without a
    // listener he still answers searches, but a connection to him fails.
    FullHost(const Relay& relay, const std::string& ip, bool reachable = true)
        : guestUdp_(relay.guestUdp), udp_(UdpPort::open(relay.asHostUdp->port(), ip)),
          tcp_(reachable ? TcpListener::open(relay.asHostTcp->port(), ip) : nullptr)
    {
    }
    // To be called on every frame. He sends his answer without waiting for a search, which makes
    // him the first. Then he refuses whoever has connected since the last call; accept() gives
    // null when nobody is left.
    void run()
    {
        udp_->send(LOOPBACK, guestUdp_, datagramOf(SocketMsgFactory::createFindHostBackMsg({})));
        while (auto guest = tcp_ ? tcp_->accept() : nullptr) {
            guest->write(PacketUtils::createByteArrayWithHead(SocketMsgFactory::createJoinFailMsg("full").dump()));
            refused.push_back(std::move(guest));
        }
    }
    // Holds the refused connections, so that they stay open and a test can count how often the
    // guest came.
    std::vector<std::unique_ptr<TcpStream>> refused;

private:
    const int guestUdp_;
    const std::unique_ptr<UdpPort> udp_;
    const std::unique_ptr<TcpListener> tcp_;
};

// The test plays no game itself: it presses keys and asks questions in the two devices, whose
// traffic passes a relay that can delay or lose it. Each test that checks framesDifferent relies
// on the comparison of both games frame by frame.
class Lan : public testing::Test, public TwoDevices {
protected:
    void toFight()
    {
        startGame();
        toLoading();
        toRound();
    }
    // Returns as soon as the text is there. Where a test expects false, the full time passes
    // first, so the number of seconds is also how long the text must stay away.
    bool comesToShow(OtherGame& device, const char* part, double seconds = 5)
    {
        return until([&] { return device.shows(part); }, seconds);
    }
    // The finger stays down for 0.1 seconds, so that the game sees it on a frame of its own, and
    // the pause afterwards leaves time for a change of screens. The values are captured by copy,
    // since the function runs in another process.
    void tap(OtherGame& device, double x, double y)
    {
        for (const auto phase : {TouchEvent::Begin, TouchEvent::End}) {
            device.ask([=](Game&) { Stage::I().touch({phase, 1, x, y}); });
            run(0.1);
        }
        run(1.2);
    }
};

/// A network for this process and those that it starts, with a cable that can be pulled out.
class OwnNetwork {
protected:
    OwnNetwork()
    {
        // A new network namespace starts with its loopback down, and without it the two devices
        // could not even reach each other on this machine.
        if (isOwn) plug(true);
    }
    ~OwnNetwork() { close(cable_); }
    void plug(bool in)
    {
        ifreq loopback{.ifr_ifrn = {"lo"}};
        loopback.ifr_flags = short(in ? IFF_UP : 0);
        ASSERT_EQ(ioctl(cable_, SIOCSIFFLAGS, &loopback), 0);
    }
    // The new user namespace gives the right to make a network without being root. Must stand
    // before cable_: members are made in their order here, and a socket opened earlier would
    // belong to the old network.
    const bool isOwn = unshare(CLONE_NEWUSER | CLONE_NEWNET) == 0;

private:
    const int cable_ = socket(AF_INET, SOCK_DGRAM, 0);
};

// OwnNetwork has to be the first base. It then moves the process into the new network before Lan
// starts the devices, which inherit it.
class LanCable : protected OwnNetwork, public Lan {};
}

TEST_F(Lan, TwoPlayTheSameFightsOverABadLinkAndPart)
{
    // Noted before the game begins, because a LAN game plays with common settings and both must
    // have their own back at the end.
    const std::string hostsOwn = host.ask(settings), guestsOwn = guest.ask(settings);
    relay.link = BAD_LINK;
    startGame(true);
    EXPECT_EQ(host.ask(settings), "(2, 90, 1, 30)");
    EXPECT_EQ(guest.ask(settings), "(2, 90, 1, 30)");

    // The guest has chosen first and must wait for the host. Once both have, the host picks alone,
    // and only then do the second picks follow.
    press(guest, {KEY_LEFT, KEY_ENTER});
    EXPECT_TRUE(comesToShow(guest, "THE OTHER PLAYER IS CHOOSING"));
    press(host, {'D', 'J'});
    ASSERT_TRUE(comesToShow(guest, "THE HOST CHOOSES"));
    run(1);
    press(guest, {'D', 'J'});
    press(host, {'D', 'D', 'J'});
    toRound();
    EXPECT_EQ(host.ask(picks), guest.ask(picks));

    hiccups = 0.05;
    giveGauges();
    // The guest's program is told that it is no longer in front; the fight must reach its end all
    // the same.
    guest.ask([](Game&) { Stage::I().deactivated(); });
    fightToTheEnd();
    EXPECT_EQ(host.ask([](Game&) { return std::max(match().p1Wins, match().p2Wins); }), 2);
    toLoading(2, 3, 4);
    toRound();
    playersFight = true;
    run(20);
    playersFight = false;
    // Guards the next line, which would also hold if no frames had been compared.
    EXPECT_GT(framesCompared, 2000);
    EXPECT_EQ(framesDifferent, 0);
    EXPECT_FALSE(guest.traced("differs"));

    // The fight may have left keys pressed, and a key that is already down gives no new press in
    // the menu.
    for (const int key : {'W', 'A', 'S', 'D', 'J', 'K', 'L', 'U', 'I', 'O'}) guest.setKey(key, false);
    for (const int key : {'U', 'S'}) guest.setKey(key, true);           // he may still hold a blow and his guard
    press(guest, {KEY_ESCAPE, KEY_DOWN, 'J'});
    for (const int key : {'U', 'S'}) guest.setKey(key, false);
    EXPECT_TRUE(guest.at<MenuState>());
    EXPECT_TRUE(comesToShow(host, "PLAYER EXIT"));
    EXPECT_TRUE(host.at<MenuState>());
    EXPECT_EQ(host.ask(settings), hostsOwn);
    EXPECT_EQ(guest.ask(settings), guestsOwn);
    toLobby(guest);                                     // his keys are his own again
}

TEST_F(Lan, TheKeyThatStartsTheGamePicksNobody)
{
    toLobby(host);
    toLobby(guest);
    offer();
    search();
    ASSERT_TRUE(comesToShow(guest, "SINGLE VS"));
    run(1);
    // Stays down to the end of the test: the key that starts the game is still held when the
    // choice of fighters opens, and must not count as a choice there.
    host.setKey('J', true);
    ASSERT_TRUE(until([this] { return host.at<SelectFighterStage>(); }));
    run(2);
    EXPECT_TRUE(host.ask([](Game&) { return GameData::I().p1Select->fighter1.empty(); }));
}

TEST_F(Lan, ATeamFightLastsUntilOneSideHasLostAllThree)
{
    relay.link = BAD_LINK;
    teams = true;
    startGame();
    toLoading();
    giveGauges();
    toRound();
    fightToTheEnd();
    for (OtherGame* device : {&host, &guest})
        EXPECT_EQ(device->ask([](Game&) { return std::max(match().p1Wins, match().p2Wins); }), 3);
    EXPECT_EQ(framesDifferent, 0);
}

TEST_F(Lan, ADrawnRoundEndsAlikeOnBoth)
{
    relay.link = BAD_LINK;
    toFight();
    // Long enough for a whole round to run out by the clock. The next line shows that it was a
    // draw: round 2 has begun and nobody has a win.
    ASSERT_TRUE(until([this] { return both([](Game&) { return match().round == 2 && GameCtrl::I().actionEnable; }); }, 200));
    EXPECT_TRUE(both([](Game&) { return match().p1Wins + match().p2Wins == 0; }));
    EXPECT_EQ(framesDifferent, 0);
}

TEST_F(Lan, AFightThatDiffersIsMadeLikeTheHosts)
{
    toFight();
    // Changes only the guest's game. Six seconds later his values must be the host's again: full
    // health, the higher time and the same place.
    guest.ask([](Game&) { p1().hp = 5, p2().x += 40, match().gameTime = 20; });
    run(6);
    // Shows that the comparison notices a difference; the tests that expect 0 depend on this.
    EXPECT_GT(framesDifferent, 0) << "the comparison sees it";
    EXPECT_TRUE(guest.ask([](Game&) { return p1().hp == p1().hpMax && match().gameTime > 50; }));
    EXPECT_NEAR(guest.ask([](Game&) { return p2().x; }), host.ask([](Game&) { return p2().x; }), 1);

    guest.ask(knockOutSide2);
    run(6);
    EXPECT_TRUE(guest.ask([](Game&) { return p2().isAlive && match().p1Wins == 0; })) << "now only the host ends rounds";
    for (int round = 0; round < 2; ++round) {
        toRound();
        host.ask(knockOutSide2);
        run(1);
        // Gives 0 while the guest still sees side 2 alive, so it equals round + 1 only if he has
        // both the knock-out and the win.
        EXPECT_EQ(guest.ask([](Game&) { return p2().isAlive ? 0 : match().p1Wins; }), round + 1);
    }
    EXPECT_TRUE(until([this] { return host.at<SelectFighterStage>() && guest.at<SelectFighterStage>(); }));
}

TEST_F(Lan, NoSnapshotRevivesWhoseRoundIsOverAndFightsThatHavePartedEnd)
{
    toFight();
    // In the test above the guest had been corrected before he ended a round alone, and the
    // knock-out was undone. Here it is the first difference: side 2 stays down, and the games,
    // which now disagree about the round, must end with a message.
    guest.ask(knockOutSide2);
    run(5.5);
    EXPECT_TRUE(guest.ask([](Game&) { return match().round == 1 && !p2().isAlive && p2().hp == 0; }));
    EXPECT_TRUE(comesToShow(guest, "发生异常", 70));
}

TEST_F(Lan, EveryTapCountsOnceOverALinkThatLosesMuch)
{
    static bool isDown;
    static int taps;                                    // each device has its own
    toFight();
    for (OtherGame* device : {&host, &guest})
        device->ask([](Game& game) {
            GameRender::add(&game, [] {
                // Counts only the change from up to down: the frames up, down, down, up, down make
                // 2 taps.
                const bool wasDown = std::exchange(isDown, GameInputer::down(GameInputType::P2));
                taps += isDown && !wasDown;
            });
        });
    relay.link = {.delay = 5, .jitter = 50, .loss = 0.3};
    for (int i = 0; i < 50; ++i) {
        // Even turns use the arrow key and odd ones S. The key is held for i % 4 + 1 frames, so
        // taps of 1 to 4 frames occur, and the shortest must not get lost either.
        const int key = i % 2 ? 'S' : int(KEY_DOWN);       // who is called 2P tries the keys of player 2
        guest.setKey(key, true);
        for (int frames = i % 4; frames >= 0; --frames) frame();
        guest.setKey(key, false);
        // Keeps the taps apart, so that two of them can't melt into one when the link delivers
        // late.
        run(0.9);
    }
    for (OtherGame* device : {&host, &guest}) EXPECT_EQ(device->ask([](Game&) { return taps; }), 50);
}

TEST_F(Lan, TheSlowerIsWaitedForButNotForEver)
{
    startGame();
    toLoading();
    guestIsFrozen = true;
    EXPECT_TRUE(comesToShow(host, "WAITING FOR THE OTHER PLAYER", 10));
    guestIsFrozen = false;
    toRound();

    // From here nothing gets through, so the guest runs out of the host's inputs and has to wait.
    // The pause menu must still open and close.
    relay.link.loss = 1;
    EXPECT_TRUE(comesToShow(guest, "WAITING FOR THE OTHER PLAYER"));
    press(guest, {KEY_ESCAPE});
    EXPECT_TRUE(guest.shows("CONTINUE")) << "the way out needs no peer";
    press(guest, {'J'});
    EXPECT_FALSE(guest.shows("CONTINUE"));
    relay.link.loss = 0;
    run(1);
    EXPECT_FALSE(guest.shows("WAITING"));

    // Frozen for longer this time: the host gives up, and the guest finds out once he wakes.
    guestIsFrozen = true;
    EXPECT_TRUE(comesToShow(host, "DISCONNECT", 12));
    guestIsFrozen = false;
    EXPECT_TRUE(comesToShow(guest, "与主机断开连接"));
    EXPECT_EQ(framesDifferent, 0);
}

TEST_F(LanCable, MayBeOutForSecondsButNotForLong)
{
    if (!isOwn) GTEST_SKIP() << "this system gives nobody a network of his own";
    using namespace std::chrono_literals;
    toFight();
    std::this_thread::sleep_for(1s);                    // the connection goes by the system's clock, and has been silent
    // The outage is measured by the system's clock, because run() counts the time of the game,
    // which need not pass at the same speed.
    const auto start = std::chrono::steady_clock::now();
    plug(false);
    run(5);
    std::this_thread::sleep_until(start + 9200ms);
    plug(true);
    // The cable was out for 9.2 seconds; this leaves 2.3 more for the connection to recover before
    // frames are counted.
    std::this_thread::sleep_until(start + 11500ms);
    const long frames = framesCompared;
    run(5);
    // Five seconds at 30 frames each are 150, so more than 100 means that the fight really goes
    // on.
    EXPECT_GT(framesCompared, frames + 100);
    EXPECT_EQ(framesDifferent, 0);

    plug(false);
    EXPECT_TRUE(comesToShow(host, "DISCONNECT", 13));
    // Both lost the cable at the same moment, so when the host has given up the guest needs at
    // most a second more.
    EXPECT_TRUE(comesToShow(guest, "DISCONNECT", 1));
}

TEST_F(Lan, WhoIsLeftBehindACurtainStaysAtTheTitle)
{
    startGame();
    toLoading();
    press(host, {KEY_ESCAPE, 'S'});
    // The host's menu is already open; the last key is held back until the guest's input is
    // switched off, so that the host leaves in the middle of the guest's change of screens.
    ASSERT_TRUE(until([this] { return guest.ask([](Game&) { return !GameInputer::enabled; }); })) << "the curtain closes";
    press(host, {'J'});
    run(5);
    EXPECT_TRUE(host.at<MenuState>());
    EXPECT_TRUE(guest.at<MenuState>());
    EXPECT_TRUE(guest.shows("DISCONNECT"));
}

TEST_F(Lan, AFightThatOneCannotLoadLeadsBothBack)
{
    startGame();
    // Only in the guest's process, so the host can load what the guest can't. It must happen
    // before toLoading(), which starts the loading.
    guest.ask([](Game&) { FighterModel::I().getAllFighters().begin()->second->fileUrl = "assets/gone.mov"; });
    toLoading();
    EXPECT_TRUE(comesToShow(host, "PLAYER EXIT"));
    EXPECT_TRUE(guest.shows("LOADING FAILED"));
    press(guest, {'J'});
    EXPECT_TRUE(guest.at<MenuState>());
}

TEST_F(Lan, TheLobbyTellsWhatGoesWrong)
{
    toLobby(host);
    toLobby(guest);
    // Holds the port that the host needs. Setting it to null below closes it, and the second offer
    // succeeds.
    auto squatter = TcpListener::open(relay.hostTcp);
    offer();
    EXPECT_TRUE(host.shows("THE PORT IS TAKEN"));
    squatter = nullptr;
    offer();

    TcpStream first(LOOPBACK, relay.hostTcp);
    run(0.1);
    // A bare connection that sends the message of a guest takes the only place, so the real guest
    // finds the game full.
    first.write(PacketUtils::createByteArrayWithHead(SocketMsgFactory::createJoinMsg().dump()));
    search();
    EXPECT_TRUE(comesToShow(guest, "THAT GAME IS FULL"));
    first.close();
    EXPECT_TRUE(comesToShow(host, "THE CHALLENGER HAS LEFT"));
    EXPECT_TRUE(comesToShow(guest, "SINGLE VS")) << "he has searched on, and the place is free";

    run(1);
    press(host, {KEY_ESCAPE});
    EXPECT_TRUE(comesToShow(guest, "THE HOST HAS LEFT"));
    run(1);
    search();
    EXPECT_FALSE(comesToShow(guest, "SINGLE VS")) << "the offer is closed";

    relay.asHostTcp = TcpListener::open(0);             // the host answers searches, but lets nobody in
    offer();
    EXPECT_TRUE(comesToShow(guest, "CANNOT BE REACHED", 10));
    run(1);
    press(guest, {KEY_ESCAPE});
    run(1);
    press(guest, {KEY_ESCAPE});
    run(1);
    EXPECT_TRUE(guest.at<MenuState>());
}

TEST_F(Lan, HostsWhoLetNobodyInDoNotHideAFreeOne)
{
    FullHost full[]{{relay, "127.0.0.2"}, {relay, "127.0.0.3"}}, unreachable(relay, "127.0.0.4", false);
    everyFrame = [&] {
        unreachable.run();
        for (FullHost& other : full) other.run();
    };
    // Delays the real host's answer, so that the guest hears the hosts who refuse him first.
    relay.link.delay = 100;
    toLobby(host);
    toLobby(guest);
    offer();
    search();
    EXPECT_TRUE(comesToShow(guest, "SINGLE VS", 10));
    // Exactly one visit each: having been refused, the guest doesn't try the same host again while
    // he searches on.
    for (const FullHost& other : full) EXPECT_EQ(other.refused.size(), 1);
}

TEST_F(Lan, ConnectionsThatNeverJoinDoNotCloseTheLobby)
{
    toLobby(host);
    toLobby(guest);
    offer();
    std::list<TcpStream> silent;
    // These connect but send no join message, so none of them may take the guest's place.
    for (int i = 0; i < 16; ++i) silent.emplace_back(LOOPBACK, relay.hostTcp);
    const auto stillOpen = [&] {
        // A stream learns that the other end has closed it only by reading, so its state is
        // brought up to date before the count.
        for (TcpStream& stream : silent) stream.read();
        return std::ranges::count(silent, TcpStream::State::Open, &TcpStream::state);
    };
    run(4);
    EXPECT_EQ(stillOpen(), 16);
    search();
    EXPECT_TRUE(comesToShow(guest, "SINGLE VS"));
    // Once a guest has joined, the host drops those who never did. The wait below shows that the
    // guest himself is not dropped with them.
    EXPECT_EQ(stillOpen(), 0);
    EXPECT_FALSE(comesToShow(guest, "THE HOST HAS LEFT", 10)) << "who has joined may stay";
}

TEST_F(Lan, AFingerHostsATeamFightAndAControllerLeavesIt)
{
    toLobby(host);
    toLobby(guest);
    tap(host, 220, 250);
    tap(host, 520, 370);                                // 200 %
    tap(host, 280, 456);
    search();
    ASSERT_TRUE(comesToShow(guest, "TEAM VS - 小队对战   TIME 60   HP 200%"));
    run(1);
    tap(host, 400, 404);
    // Presses a control and lets it go, with time between for the game to see both. The guest must
    // have been told of the pad first, as the line after this function does.
    const auto push = [this](int control) {
        for (const double value : {1, 0}) {
            guest.ask([=](Game&) { Stage::I().controller({ControllerEvent::Control, "pad", control, value}); });
            run(0.5);
        }
    };
    guest.ask([](Game&) { Stage::I().controller({ControllerEvent::Added, "pad"}); });
    for (int pick = 0; pick < 3; ++pick) push(4);
    run(1);
    EXPECT_EQ(host.ask([](Game&) { return GameData::I().p2Select->getSelectFighters().size(); }), 3);

    for (const int control : {12, 17, 4}) push(control);                        // back, down, confirm
    EXPECT_TRUE(guest.at<MenuState>());
    EXPECT_TRUE(comesToShow(host, "PLAYER EXIT"));
}

TEST_F(Lan, AFingerStartsASuperMoveAndLeavesAFight)
{
    toFight();
    tap(guest, 400, 300);                               // brings the pad
    // A frame that both have yet to reach. Each fills the gauge when its own game gets there; set
    // directly through ask(), the value would arrive on different frames and the games would part.
    const long soon = host.ask([](Game&) { return GameCtrl::I().gameRunData.frames; }) + 30;
    for (OtherGame* device : {&host, &guest})
        device->ask([soon](Game& game) {
            GameRender::add(&game, [soon] {
                if (GameCtrl::I().gameRunData.frames == soon) p2().qi = 100;
            });
        });
    run(2);
    tap(guest, 1830, 576);                              // shows while his own gauge is full
    // The super move has used up some of the gauge, so the tap did start it.
    EXPECT_LT(guest.ask([](Game&) { return p2().qi; }), 100);
    run(5);
    relay.link.loss = 1;
    EXPECT_TRUE(comesToShow(guest, "WAITING"));
    tap(guest, 960, 990);                               // pause
    tap(guest, 198, 1008);                              // down
    tap(guest, 1596, 891);                              // attack
    EXPECT_TRUE(guest.at<MenuState>()) << "the way out needs no peer";
    EXPECT_EQ(framesDifferent, 0);
}

TEST_F(Lan, NoiseAndForgeriesChangeNothing)
{
    Noise noise(relay);
    everyFrame = [&] {
        // Goes on in the background of the whole game, from the lobby to the fight.
        if (displayFrames % 20 == 0) noise.burst();
    };
    startGame();
    using List = Value::List;
    const std::string before = host.ask(picks);
    // These come over the real connection and in the right frame, so only their content can give
    // them away: a fighter that does not exist, a number where a list belongs, or values that are
    // left out. They go to both sides.
    for (const List& lie : {List{"SELECT", 1, List{"nobody", {}, {}}}, List{"SELECT", 1, List{"m009", "m001", {}}},
             List{"SELECT", 1, 7}, List{"SELECT", 1}, List{"SELECT", 2}, List{"SELECT", 5}, List{"SYNC", 4},
             List{"SELECT", 3, "m009", {}, {}, {}, "m009", {}, {}, {}, "nowhere"}, List{"SYNC", 7, 1, true, false, 0, 0}})
        for (auto* peer : {&relay.toHost, &relay.toGuest}) peer->receiver->write(PacketUtils::createByteArrayWithHead(lie));
    run(2);
    EXPECT_EQ(host.ask(picks), before);
    EXPECT_EQ(guest.ask(picks), before);
    toLoading();
    toRound();

    const auto stranger = UdpPort::open(0);
    const auto forge = [&](int port, const Bytes& message) { stranger->send(LOOPBACK, port, datagramOf(message)); };
    const double place = host.ask([](Game&) { return p2().x; });
    for (int i = 0; i < 300; ++i, frame()) {
        // The next multiple of 3 after the current frame: 100 / 3 * 3 + 3 = 99 + 3 = 102. The
        // forged input thus names a frame that is still to come and is not simply too late.
        const long next = host.ask([](Game&) { return GameCtrl::I().gameRunData.frames; }) / 3 * 3 + 3;
        forge(relay.hostUdp, InputSend{next, 128}.toBytes());
        forge(relay.guestUdp, InputUpdate{next, 64, 128}.toBytes());
    }
    // No key was pressed, so a step of side 2 could only come from a forged input.
    EXPECT_EQ(host.ask([](Game&) { return p2().x; }), place);
    // The fight must have gone on under the flood; a halted one would show no difference either.
    EXPECT_GT(framesCompared, 300);
    EXPECT_EQ(framesDifferent, 0);
}
