/*
 * Plays a LAN match between two game processes on a clock turned by hand, and checks that both
 * compute the same frames. frame() steps the host and then the guest; each step moves the relay
 * on, has the device play one display frame, and takes back the fight, the game frame and a hash,
 * which is matched with the other device's hash for the same moment. Whatever waits goes through
 * until(), which calls frame() until a condition holds or the time is up. The road is taken in
 * order: startGame(), toLoading(), toRound(), then fightToTheEnd().
 */
#include "harness/lan/TwoDevices.h"
#include "ctrl/GameRender.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "ctrl/game_ctrls/fightHash.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "data/MapModel.h"
#include "events/GameEvent.h"
#include "fighter/FighterMain.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/views/lan/LANGameState.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"

namespace {
std::string saved(const std::string& config) { return R"({"id": "gax3.01", "config": {)" + config + "}}"; }

void usePorts(OtherGame& device, int tcp, int server, int client)
{
    device.ask([=](Game&) {
        LANGameCtrl::BROADCAST = false;
        LANGameCtrl::PORT_TCP = tcp;
        LANGameCtrl::PORT_UDP_SERVER = server;
        LANGameCtrl::PORT_UDP_CLIENT = client;
    });
}

FighterMain& fighterOf(int side)
{
    const GameRunDataVO& data = GameCtrl::I().gameRunData;
    return *(side == 1 ? data.p1FighterGroup : data.p2FighterGroup).currentFighter;
}

/// Now and then other keys; from afar mostly the one towards the opponent.
void hitKeys(Game& game, int side, Random random)
{
    const bool fighting = GameCtrl::I().actionEnable && GameCtrl::I().gameState;
    if (fighting && random.next() > 0.2) return;
    // far is a double that holds 1 or 0 and serves as a condition. With the own fighter at x 200
    // and the opponent at 300, away is 100: far holds, D gets a chance of 0.8 and A one of 0.05.
    const double away = fighting ? fighterOf(3 - side).x - fighterOf(side).x : 0, far = std::abs(away) > 70;
    const std::pair<int, double> chances[]{{away > 0 ? 'D' : 'A', far ? 0.8 : 0.2}, {away > 0 ? 'A' : 'D', 0.05}, {'W', 0.2},
        {'S', 0.2}, {'J', far ? 0.1 : 0.5}, {'K', 0.12}, {'L', 0.07}, {'U', 0.15}, {'I', 0.1}, {'O', 0.05}};
    for (const auto& [key, chance] : chances) game.setKey(key, fighting && random.next() < chance);
}

bool canPick(Game& game) { return game.screen<SelectFighterStage>() && game.screen<SelectFighterStage>()->twoArePicking(); }
}

TwoDevices::TwoDevices()
    : host(saved(R"("quality": "best", "fighterHP": 0.5, "fightTime": 30)")),
      guest(saved(R"("quality": "low", "keyInputMode": 0, "fightTime": -1)"))
{
    // Members are built in the order host, guest, relay, so the relay's ports exist by now.
    usePorts(host, relay.hostTcp, relay.hostUdp, relay.asGuestUdp->port());
    usePorts(guest, relay.asHostTcp->port(), relay.asHostUdp->port(), relay.guestUdp);
    guest.ask([](Game&) {
        Stage::I().screenWidth = 1920;
        Stage::I().screenHeight = 1080;
        Stage::I().resized();
    });
}

// ---- time

void TwoDevices::frame()
{
    if (everyFrame) everyFrame();
    step(host, 1);
    step(guest, 2);
    ++displayFrames;
}

void TwoDevices::step(OtherGame& device, int side)
{
    // Half a frame for each of the two steps: the devices play 16.7 ms apart, and one frame()
    // makes 33.3 ms. Time passes for the relay even when the device then misses its turn.
    relay.run(time_ += FRAME / 2);
    if (random_.next() < hiccups || (side == 2 && guestIsFrozen)) return;
    struct Seen {
        long fight, frame;
        uint64_t hash;
    };
    const Seen seen = device.ask([side, fights = playersFight, seed = random_.bits()](Game& game) {
        if (fights) hitKeys(game, side, Random(seed));
        Stage::I().advance(FRAME);
        const bool inFight = LANGameCtrl::I().side() != 0 && GameCtrl::I().ui();
        return inFight ? Seen{LANGameCtrl::I().firstFrame(), GameCtrl::I().gameRunData.frames, fightHash()} : Seen{-1};
    });
    relay.run(time_);

    const Moment moment{seen.fight, seen.frame};
    // A device that waits shows the same moment again. Without this return, emplace below would
    // find the device's own hash and count it as a match.
    if (std::exchange(played_[side - 1], moment) == moment) return;
    if (seen.fight < 0) {
        // Seen{-1} leaves the frame at 0, so a device outside a fight stands at {-1, 0}. The two
        // are equal here once both are out; until then the slower one may still need the hashes.
        if (played_[0] == played_[1]) unmatched_.clear();       // frames of this LAN game: the next one counts from 0 again
        return;
    }
    // Whoever gets to a moment first leaves its hash; the second finds it, compares and removes
    // it. So the map holds the moments that just one device has played.
    const auto [other, first] = unmatched_.emplace(moment, seen.hash);
    if (first) return;
    ++framesCompared;
    framesDifferent += other->second != seen.hash;
    unmatched_.erase(other);
}

void TwoDevices::run(double seconds)
{
    until([] { return false; }, seconds);
}

bool TwoDevices::until(const std::function<bool()>& condition, double seconds)
{
    // The condition is tested before the time, so one that already holds costs no frame, and one
    // that comes true in the last frame still counts. For 0.15 seconds the limit is 150 ms, passed
    // by the fifth frame at 166.7.
    for (const double end = time_ + seconds * 1000; !condition(); frame())
        if (time_ >= end) return false;
    return true;
}

void TwoDevices::reach(const char* what, const std::function<bool()>& condition, double seconds)
{
    if (!until(condition, seconds)) throw std::runtime_error(std::string("The two did not get to ") + what);
}

void TwoDevices::press(OtherGame& device, std::initializer_list<int> keys)
{
    for (const int key : keys)
        for (const bool down : {true, false}) {
            device.setKey(key, down);
            run(0.15);
        }
}

// ---- the road

void TwoDevices::toLobby(OtherGame& device)
{
    press(device, {'J'});
    run(0.5);
    press(device, {'S', 'S', 'S', 'J'});
    reach("the lobby", [&] { return device.at<LANGameState>(); });
    run(0.6);
}

void TwoDevices::offer(bool most)
{
    press(host, {'J'});
    run(0.7);
    press(host, {teams ? 'A' : 'D', 'S', most ? 'D' : 'A', 'S', most ? 'D' : 'A', 'S', 'J'});
    run(1);
}

void TwoDevices::search()
{
    press(guest, {'D', 'J'});
    run(1);
}

void TwoDevices::startGame(bool most)
{
    toLobby(host);
    toLobby(guest);
    offer(most);
    search();
    reach("meet", [this] { return guest.shows(teams ? "TEAM VS" : "SINGLE VS"); });
    run(1);
    press(host, {'J'});
    reach("the select screen", [this] { return both(canPick); });
}

void TwoDevices::toLoading(int fighter1, int fighter2, int map)
{
    const auto pick = [this](OtherGame& device, int side, int place) {
        device.ask([side, place, count = teams ? 3 : 1](Game& game) {
            const auto& all = FighterModel::I().getAllFighters();
            std::vector<std::string> picks(3);
            for (int i = 0; i < count; ++i) picks[i] = std::next(all.begin(), (place + 2 * i) % all.size())->first;
            game.screen<SelectFighterStage>()->setSelect(side, picks);
            GameEvent::dispatchEvent(GameEvent::SELECT_FIGHTER_STEP, picks);
        });
    };
    pick(host, 1, fighter1);
    pick(guest, 2, fighter2);
    reach("the maps", [this] { return guest.shows("THE HOST CHOOSES"); });
    run(1);
    // The cursor is taken to start on the first map: with 5 maps, map 7 becomes 2, and D is
    // pressed twice.
    for (map %= host.ask([](Game&) { return int(MapModel::I().getAllMaps().size()); }); map > 0; --map) press(host, {'D'});
    press(host, {'J'});
    reach("the loading screen", [this] { return host.at<LoadingState>() && guest.at<LoadingState>(); });
}

void TwoDevices::toRound()
{
    reach("a round", [this] { return both([](Game&) { return GameCtrl::I().gameState && GameCtrl::I().actionEnable; }); }, 60);
}

void TwoDevices::fightToTheEnd()
{
    playersFight = true;
    // Ends at once if both are still at the select screen, so toLoading() has to come first. 1800
    // runs of one second are half an hour on the test's clock.
    for (int seconds = 0; !both(canPick); ++seconds) {
        if (seconds == 1800) throw std::runtime_error("The fight does not end");
        run(1);
    }
    playersFight = false;
}

void TwoDevices::giveGauges()
{
    for (OtherGame* device : {&host, &guest})
        device->ask([](Game& game) {
            GameRender::add(&game, [] {
                const GameCtrl& match = GameCtrl::I();
                // Counted in game frames, not display frames, so both processes fill the gauges in
                // the same frame and their hashes can stay equal.
                if (match.ui() && match.gameRunData.frames % 200 == 0) fighterOf(1).qi = fighterOf(2).qi = FighterMain::qiMax;
            });
        });
}
