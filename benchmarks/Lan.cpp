// Two real games in two processes, with a relay between them.
#include "data/FighterModel.h"
#include "harness/lan/Noise.h"
#include "harness/lan/TwoDevices.h"
#include "input/GameInputer.h"
#include <benchmark/benchmark.h>
#include <cstdio>
#include <malloc.h>

namespace {
// Marks the run as failed, for example with "3 of 1000 frames differ". Figures then prints that
// line in place of the counters.
void failIfFramesDiffer(benchmark::State& state, const TwoDevices& two)
{
    if (two.framesDifferent == 0) return;
    const std::string share = std::to_string(two.framesDifferent) + " of " + std::to_string(two.framesCompared);
    state.SkipWithError((share + " frames differ").c_str());
}

/// Every fighter that there is, in whole fights, over a bad link between devices that stumble.
void lan_frames(benchmark::State& state)
{
    for (auto _ : state) {
        TwoDevices two;
        two.relay.link = BAD_LINK;
        two.startGame();
        two.giveGauges();
        two.hiccups = 0.05;
        // The list belongs to the host's process, so it is counted there and only the number comes
        // back.
        const int fighters = two.host.ask([](Game&) { return int(FighterModel::I().getAllFighters().size()); });
        // Goes on until both hold: each fighter has had a turn and 100,000 frames are compared.
        // Nine fighters need five fights, the last of which pairs 8 with 0.
        for (int fight = 0; 2 * fight < fighters || two.framesCompared < 100'000; ++fight) {
            const long before = two.framesDifferent;
            // The numbers grow past the cast and are meant modulo its size. Adding first /
            // fighters changes the partners on the next pass: with ten fighters, fight 0 pairs 0
            // and 1, while fight 5 gives 10 and 12, which are 0 and 2.
            const int first = 2 * fight, second = first + 1 + first / fighters;
            two.toLoading(first, second, fight);
            two.fightToTheEnd();
            if (two.framesDifferent > before)
                std::fprintf(stderr, "Fighters %d and %d differ\n", first % fighters, second % fighters);
        }
        state.counters["lan_frames_compared frames"] = double(two.framesCompared);
        state.counters["lan_frames_different frames"] = double(two.framesDifferent);
        failIfFramesDiffer(state, two);
    }
}
BENCHMARK(lan_frames)->Iterations(1);

/// Display frames that pass before the player's own fighter is told of a key; alone at a device it is none.
double inputDelay(TwoDevices& two, OtherGame& device, GameInputType side)
{
    constexpr int PRESSES = 60;
    long frames = 0;
    for (int press = 0; press < PRESSES; ++press) {
        // Pauses of 12 to 18 frames spread the presses over different moments. The last release
        // has to arrive within them, or the next press would seem to be there at once.
        for (int wait = 0; wait < 12 + press % 7; ++wait) two.frame();
        device.setKey('W', true);
        const long start = two.displayFrames;
        two.until([&] { return device.ask([side](Game&) { return GameInputer::up(side); }); });
        frames += two.displayFrames - start;
        device.setKey('W', false);
    }
    return double(frames) / PRESSES;
}

/// On a link of 20 ms each way.
void lan_link(benchmark::State& state)
{
    for (auto _ : state) {
        TwoDevices two;
        two.relay.link.delay = 20;
        two.startGame(true);
        two.toLoading();
        two.toRound();
        // Noted once the round is reached, so that start and loading stay out of the rates below.
        const double bytes = double(two.relay.bytesCarried), shown = double(two.displayFrames);
        const double played = double(two.framesCompared);
        state.counters["lan_input_delay_frames frames"] = inputDelay(two, two.guest, GameInputType::P2);
        state.counters["lan_host_input_delay_frames frames"] = inputDelay(two, two.host, GameInputType::P1);
        // The game's time, not the wall clock's: display frames shown during both delay
        // measurements, times FRAME in milliseconds. The rates therefore have to be worked out
        // after those two calls.
        const double seconds = (double(two.displayFrames) - shown) * TwoDevices::FRAME / 1000;
        state.counters["lan_bytes_per_second bytes/s"] = (double(two.relay.bytesCarried) - bytes) / seconds;
        state.counters["lan_frames_per_second frames/s"] = (double(two.framesCompared) - played) / seconds;
        failIfFramesDiffer(state, two);
    }
}
BENCHMARK(lan_link)->Iterations(1);

/// A million packets of noise into a fight in which nothing else happens.
void lan_noise(benchmark::State& state)
{
    for (auto _ : state) {
        TwoDevices two;
        Noise noise(two.relay);
        const auto memory = [&two] {
            // mallinfo2 knows only the heap of the process that calls it, so each device is asked
            // for its own and the two are added.
            const auto inUse = [](Game&) { return double(mallinfo2().uordblks); };
            return two.host.ask(inUse) + two.guest.ask(inUse);
        };
        const auto toNextRound = [&two] {
            two.run(65);
            two.toRound();
        };
        two.startGame();
        two.toLoading();
        two.toRound();
        // One pass without noise comes first, so that what the game allocates in it does not count
        // as gained.
        toNextRound();
        const double before = memory();
        two.everyFrame = [&] { noise.burst(); };
        while (noise.packets < 1'000'000) toNextRound();
        // The loop looks at the count only between rounds, so this can be more than a million.
        state.counters["lan_noise_packets packets"] = double(noise.packets);
        state.counters["lan_noise_frames_different frames"] = double(two.framesDifferent);
        state.counters["lan_noise_memory_gained bytes"] = memory() - before;
        failIfFramesDiffer(state, two);
    }
}
BENCHMARK(lan_noise)->Iterations(1);
}
