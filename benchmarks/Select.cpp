/*
 * Times how long the crowded select screen takes to draw; the cast is filled in before the screen
 * is opened, and the loop itself only draws.
 */
#include "TheGame.h"
#include "harness/Cast.h"
#include "platform/Device.h"
#include <benchmark/benchmark.h>

/// The select screen with the whole cast.
static void draw_select_ms(benchmark::State& state)
{
    Game& game = theGame().game;
    showCast(crowd(215));
    GameMode::currentMode = GameMode::SINGLE_ACRADE;
    MainGame::I().goSelect();
    game.run(2);
    // Manual time is given in seconds.
    for (auto _ : state) state.SetIterationTime(measureDrawing().milliseconds / 1000);
}
BENCHMARK(draw_select_ms)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(100);
