#pragma once
#include "harness/lan/OtherGame.h"
#include "harness/lan/Relay.h"
#include <cstdint>

/// Two real games, each in its own process, with a relay between them, on a clock that the test turns.
/// Their settings and windows are as different as can be. Every frame of a fight that both have played is compared.
class TwoDevices {
public:
    static constexpr double FRAME = 1000.0 / 30;

    /// Both stand at the title.
    TwoDevices();

    OtherGame host, guest;
    Relay relay;
    double hiccups = 0;                     ///< share of the display frames that each device misses
    bool guestIsFrozen = false;
    bool playersFight = false;              ///< they go for each other, with any keys
    bool teams = false;                     ///< three against three are offered, and picked
    std::function<void()> everyFrame;

    long framesCompared = 0, framesDifferent = 0;
    long displayFrames = 0;

    void frame();
    void run(double seconds);
    /// False when it did not hold within so many seconds.
    bool until(const std::function<bool()>& condition, double seconds = 20);
    void press(OtherGame& device, std::initializer_list<int> keys);

    // The road; each step throws when it does not get there.
    void toLobby(OtherGame& device);
    /// A fight of 60 at 100 %, or with `most` of 90 at 200 %.
    void offer(bool most = false);
    void search();
    /// All that, and the start: to the select screen.
    void startGame(bool most = false);
    /// Fighters and map by their place among all that there are. Who completes a team comes from every second place after it.
    void toLoading(int fighter1 = 0, int fighter2 = 1, int map = 0);
    /// Until both take commands.
    void toRound();
    /// Until both are at the select screen again.
    void fightToTheEnd();

    /// Both fighters' gauges fill up every few seconds, so that all their moves are seen.
    void giveGauges();
    bool both(bool (*condition)(Game&)) { return host.ask(condition) && guest.ask(condition); }

private:
    void step(OtherGame& device, int side);
    void reach(const char* what, const std::function<bool()>& condition, double seconds = 20);

    double time_ = 0;
    Random random_{7};
    using Moment = std::pair<long, long>;   ///< which fight, and which of its frames
    std::array<Moment, 2> played_{{{-1, 0}, {-1, 0}}};
    std::map<Moment, uint64_t> unmatched_;
};
