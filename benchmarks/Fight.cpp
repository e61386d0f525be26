// The real game, two computer opponents at the highest level.
#include "Allocations.h"
#include "GameConfig.h"
#include "TheGame.h"
#include "platform/Device.h"
#include "platform/files/Files.h"
#include <benchmark/benchmark.h>

namespace {
void startFight(Fight& fight)
{
    Stage::I().frame.add(&fight, present);              // as the player sees it: the loading screen prepares the pictures
    fight.start(GameMode::SINGLE_VS_CPU);
    Stage::I().frame.remove(&fight);
    fight.letComputersFight();
}

Fight& endlessFight()
{
    Fight& fight = theGame();
    if (!fight.match.gameState) {
        startFight(fight);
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

struct Drawing {
    double calls = 0, milliseconds = 0;                 ///< of a frame, on average
    double worstMilliseconds = 0;
};

/// A minute of the fight with all the supers that the two can give, each frame drawn.
Drawing drawFight()
{
    Fight& fight = endlessFight();
    const int frames = 60 * GameConfig::FPS_GAME;
    Drawing drawing;
    for (int frame = 0; frame < frames; ++frame) {
        if (frame % (5 * GameConfig::FPS_GAME) == 0) fight.p1()->qi = fight.p2()->qi = FighterMain::qiMax;
        playFrame(fight);
        const DrawCost cost = measureDrawing();
        drawing.calls += double(cost.calls) / frames;
        drawing.milliseconds += cost.milliseconds / frames;
        drawing.worstMilliseconds = std::max(drawing.worstMilliseconds, cost.milliseconds);
    }
    return drawing;
}

void draw_fight_ms(benchmark::State& state)
{
    for (auto _ : state) state.counters["ms"] = drawFight().milliseconds;
}
BENCHMARK(draw_fight_ms)->Iterations(1);

void draw_fight_worst_ms(benchmark::State& state)
{
    for (auto _ : state) state.counters["ms"] = drawFight().worstMilliseconds;
}
BENCHMARK(draw_fight_worst_ms)->Iterations(1);

/// From curtain to curtain, with banners and rounds that end after ten seconds at the latest.
void draw_match_worst_ms(benchmark::State& state)
{
    Fight& fight = theGame();
    for (auto _ : state) {
        startFight(fight);
        double worst = 0;
        for (int acting = 0; fight.match.gameState; fight.frames(1)) {
            if (fight.match.actionEnable && ++acting % (10 * GameConfig::FPS_GAME) == 0) fight.knockOut(fight.p2());
            worst = std::max(worst, measureDrawing().milliseconds);
        }
        state.counters["ms"] = worst;
    }
}
BENCHMARK(draw_match_worst_ms)->Iterations(1);

void draw_fight_calls(benchmark::State& state)
{
    for (auto _ : state) state.counters["calls"] = drawFight().calls;
}
BENCHMARK(draw_fight_calls)->Iterations(1);

/// The two with the most pixels in their movies.
void memory_fight_mb(benchmark::State& state)
{
    theGame().fighter = "m080", theGame().opponent = "m139";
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
