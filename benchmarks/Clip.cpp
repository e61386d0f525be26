// One step of an action clip that holds twenty children, some of which glide, come and go.
#include "Allocations.h"
#include "platform/display/Clip.h"
#include "studio/movie/MovieBuilder.h"
#include <benchmark/benchmark.h>

// The caller gets a clip built in memory, so no movie file is read for this figure.
static Ref<Clip> busyClip()
{
    MovieBuilder movie;
    movie.picture("dot", {0, 0, 4, 4}, 1, [](cairo_t* c) { cairo_paint(c); });
    movie.clip("child", 8).picture("dot");
    ClipBuilder& clip = movie.clip("action", 1000).area("bdmn", {-10, -50, 20, 50});
    // The key numbers run from 100 for the first child to 860 for the last, inside the clip's
    // 1000.
    for (int i = 0; i < 20; ++i) clip.clip("child").at(i, 0).key(100 + 40 * i, {.x = 100.0 + i});
    return Movie::read("busy", movie.finish())->clip("action");
}

static void step(Clip& clip)
{
    // Rewinds at the end, so that a long loop keeps moving; the jump falls into the figures about
    // once in a thousand steps.
    if (clip.currentFrame() == clip.totalFrames()) clip.gotoAndStop(1);
    clip.nextFrame();
}

static void clip_step_ns(benchmark::State& state)
{
    const Ref<Clip> clip = busyClip();
    for (auto _ : state) step(*clip);
}
BENCHMARK(clip_step_ns)->Unit(benchmark::kNanosecond);

static void clip_step_allocations(benchmark::State& state)
{
    const Ref<Clip> clip = busyClip();
    // Read after busyClip, whose own allocations would otherwise count.
    const size_t before = allocations();
    for (auto _ : state) step(*clip);
    state.counters["allocations"] = double(allocations() - before) / double(state.iterations());
}
BENCHMARK(clip_step_allocations)->Iterations(10000);
