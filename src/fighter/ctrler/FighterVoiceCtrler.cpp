/*
 * Holds a set of sounds per voice id and plays a random one on a single channel, so that voices do
 * not overlap.
 */
#include "fighter/ctrler/FighterVoiceCtrler.h"
#include "pel/utils/PelRandom.h"

void FighterVoiceCtrler::destory()
{
    for (auto& sounds : voices_) sounds.clear();
    channel_.stop();
}

void FighterVoiceCtrler::setVoice(int id, std::vector<Ref<Sound>> sounds) { voices_[id] = std::move(sounds); }

void FighterVoiceCtrler::playVoice(int id, double rate)
{
    const auto& sounds = voices_[id];
    // The draw comes last, so an empty set or a busy channel uses up no random number.
    if (sounds.empty() || channel_.playing() || showRandom().next() > rate) return;
    channel_ = play(PelRandom::getRandomInArray(sounds));
}
