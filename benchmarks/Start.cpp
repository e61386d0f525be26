/*
 * Reports what theStart noted when the game was first created, so the loops here measure nothing
 * themselves.
 */
#include "TheGame.h"
#include <benchmark/benchmark.h>

static void start_to_title_ms(benchmark::State& state)
{
    for (auto _ : state) state.counters["ms"] = theStart().milliseconds;
}
BENCHMARK(start_to_title_ms)->Iterations(1);

static void memory_title_mb(benchmark::State& state)
{
    for (auto _ : state) state.counters["MB"] = theStart().megabytes;
}
BENCHMARK(memory_title_mb)->Iterations(1);
