// The real game, two computer opponents at the highest level, without end.
#include "Allocations.h"
#include "TheGame.h"
#include "platform/Device.h"
#include "platform/files/Files.h"
#include <benchmark/benchmark.h>

namespace {
Fight& endlessFight()
{
    Fight& fight = theGame();
    if (!fight.match.gameState) {
        fight.start(GameMode::SINGLE_VS_CPU);
        fight.letComputersFight();
        fight.toRound();
    }
    return fight;
}

void playFrame(Fight& fight)
{
    fight.match.gameRunData.gameTimeMax = -1;
    fight.p1()->hp = fight.p2()->hp = 1000;
    fight.frames(1);
}

void fight_frames_per_second(benchmark::State& state)
{
    Fight& fight = endlessFight();
    for (auto _ : state) playFrame(fight);
    state.counters["frames/s"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
}
BENCHMARK(fight_frames_per_second)->Iterations(100000);

void fight_allocations_per_frame(benchmark::State& state)
{
    Fight& fight = endlessFight();
    const size_t before = allocations();
    for (auto _ : state) playFrame(fight);
    state.counters["allocations"] = double(allocations() - before) / double(state.iterations());
}
BENCHMARK(fight_allocations_per_frame)->Iterations(10000);

/// Over half a minute of the fight, each frame drawn.
DrawCost drawFight()
{
    Fight& fight = endlessFight();
    DrawCost sum{};
    constexpr int PICTURES = 100;
    for (int i = 0; i < PICTURES; ++i) {
        for (int frame = 0; frame < 9; ++frame) playFrame(fight);
        const DrawCost cost = measureDrawing();
        sum.calls += cost.calls;
        sum.milliseconds += cost.milliseconds;
    }
    return {sum.calls / PICTURES, sum.milliseconds / PICTURES};
}

void draw_fight_ms(benchmark::State& state)
{
    for (auto _ : state) state.counters["ms"] = drawFight().milliseconds;
}
BENCHMARK(draw_fight_ms)->Iterations(1);

void draw_fight_calls(benchmark::State& state)
{
    for (auto _ : state) state.counters["calls"] = drawFight().calls;
}
BENCHMARK(draw_fight_calls)->Iterations(1);

void memory_fight_mb(benchmark::State& state)
{
    for (auto _ : state) {
        drawFight();
        state.counters["MB"] = megabytes();
    }
}
BENCHMARK(memory_fight_mb)->Iterations(1);

/// From the file to the fighter who can act, without the memory that the game has of a movie in use.
void load_fighter_ms(benchmark::State& state)
{
    for (auto _ : state) {
        const auto movie = Movie::read("M009", readFile(programFolder() / "assets/fighter/M009.mov"));
        const auto fighter = makeRef<FighterMain>(movie->clip("root"));
        fighter->initlize();
        fighter->destory();
    }
}
BENCHMARK(load_fighter_ms)->Unit(benchmark::kMillisecond)->Iterations(20);
}
