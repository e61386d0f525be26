#include "platform/display/Stage.h"
#include "platform/core/Guard.h"
#include "platform/display/Clip.h"
#include "platform/files/Loader.h"
#include "platform/time/Clock.h"

Stage& Stage::I()
{
    static const auto& stage = *new Ref<Stage>(new Stage);      // outlives all who take leave of it when the program ends
    return *stage;
}

void playClips(const Node& node)
{
    static std::vector<Ref<Clip>> clips;            // keeps its memory from frame to frame
    const size_t first = clips.size();
    node.collectPlaying(clips);
    for (size_t i = first; i < clips.size(); ++i) {
        const Ref<Clip> clip = clips[i];
        if (clip->playing() && clip->parent()) clip->playOn();
    }
    clips.resize(first);
}

void Stage::advance(double milliseconds)
{
    advanceClock(milliseconds);
    runTimers();
    deliverLoads();
    playClips(*this);
    frame.each([](const auto& listener) { guarded("Frame listener", listener); });
    runTweens();
}
