/*
 * Opens and closes the program's one audio device, and keeps apart whether a device is open from
 * whether anybody can hear it. openMixer has to come before needMixer, for it returns at once when
 * any device is open, even the silent one.
 */
#include "platform/sound/Mixer.h"
#include "platform/core/Log.h"
#include "platform/sound/Sound.h"
#include <SDL.h>
#include <SDL_mixer.h>
#include <string>

static constexpr int channels = 32;
static bool open = false, heard = false;

static bool openAudio()
{
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
    open = Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) == 0;
    if (!open) SDL_QuitSubSystem(SDL_INIT_AUDIO);
    return open;
}

void openMixer()
{
    if (open) return;
    heard = openAudio();
    if (heard) {
        Mix_AllocateChannels(channels);
    } else {
        trace(std::string("No sound: ") + SDL_GetError());
    }
}

void needMixer()
{
    if (open) return;
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
    openAudio();
}

void closeMixer()
{
    if (!open) return;
    // The tune is freed while the library's device is still open.
    stopMusic();
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    open = heard = false;
}

bool audible() { return heard; }
