/*
 * Plays one tune at a time and remembers it even where nothing can be heard, so that asking for
 * the same tune again only sets its volume and resumes it.
 */
#include "platform/core/Log.h"
#include "platform/sound/Mixer.h"
#include "platform/sound/Sound.h"
#include <SDL_mixer.h>
#include <algorithm>

namespace {
Ref<Sound> tune;                    // the machine reads from it while it plays
Mix_Music* music = nullptr;
double tuneVolume = 1, master = 1;

int inSteps(double volume) { return int(std::clamp(volume, 0.0, 1.0) * MIX_MAX_VOLUME); }

void setVolumes()
{
    if (!audible()) return;
    Mix_MasterVolume(inSteps(master));
    // Mix_MasterVolume acts on the channels and not on music, so the factor is multiplied in here:
    // a tune at 0.5 under a master of 0.5 gets 0.25 * 128 = 32.
    Mix_VolumeMusic(inSteps(tuneVolume * master));
}
}

void playMusic(Sound* sound, double volume)
{
    tuneVolume = volume;
    setVolumes();
    if (sound == tune) return resumeMusic();
    stopMusic();
    tune = sound;
    if (!sound) return;
    tellOf(*sound);
    if (!audible()) return;
    music = Mix_LoadMUS_RW(SDL_RWFromConstMem(sound->file().data(), int(sound->file().size())), 1);
    if (!music || Mix_PlayMusic(music, -1) != 0) trace(std::string("No music: ") + Mix_GetError());
}

void pauseMusic() { if (music) Mix_PauseMusic(); }
void resumeMusic() { if (music) Mix_ResumeMusic(); }

void stopMusic()
{
    // Freed before `tune` is let go, because the music reads straight from that sound's bytes.
    if (music) Mix_FreeMusic(std::exchange(music, nullptr));
    tune = nullptr;
}

void setMasterVolume(double volume)
{
    master = volume;
    setVolumes();
}

double masterVolume() { return master; }
