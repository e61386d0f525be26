/*
 * Plays short sounds on the library's channels, while their length and position follow deviceTime,
 * so that a Channel behaves alike with and without a device. play tells the listener, measures the
 * sound and only then asks for a free channel.
 */
#include "platform/sound/Sound.h"
#include "platform/core/Log.h"
#include "platform/sound/Mixer.h"
#include "platform/time/Timer.h"
#include <SDL_mixer.h>
#include <algorithm>
#include <array>

// Indexed by the channel's number, so it must stay at least as large as the 32 channels that
// openMixer allocates.
static std::array<unsigned, 64> serials;            // of the sound that each of the machine's channels played last

static std::function<void(const Sound&)> listener;

void soundsTo(std::function<void(const Sound&)> newListener) { listener = std::move(newListener); }

void tellOf(const Sound& sound)
{
    if (listener) listener(sound);
}

static SDL_RWops* reader(const std::vector<std::byte>& file) { return SDL_RWFromConstMem(file.data(), int(file.size())); }

Sound::Sound(std::vector<std::byte> file) : file_(std::move(file)) {}

Sound::~Sound()
{
    if (decoded_) Mix_FreeChunk(decoded_);
}

double Sound::length() const
{
    if (length_ < 0) {
        // Set first, so that a file which cannot be read counts as 0 and is not measured again.
        length_ = 0;
        needMixer();
        if (Mix_Music* music = Mix_LoadMUS_RW(reader(file_), 1)) {
            // The library answers in seconds, and with a negative number on failure: 1.5 becomes
            // 1500, -1 becomes 0.
            length_ = std::max(0.0, Mix_MusicDuration(music) * 1000);
            Mix_FreeMusic(music);
        }
    }
    return length_;
}

Mix_Chunk* Sound::decoded() const
{
    if (!decoded_) decoded_ = Mix_LoadWAV_RW(reader(file_), 1);
    return decoded_;
}

Channel play(Sound* sound, double volume)
{
    Channel channel;
    if (!sound) return channel;
    tellOf(*sound);
    channel.start_ = deviceTime();
    channel.length_ = sound->length();
    if (!audible() || !sound->decoded()) return channel;
    channel.device_ = Mix_PlayChannel(-1, sound->decoded(), 0);
    if (channel.device_ >= 0) {
        Mix_Volume(channel.device_, int(std::clamp(volume, 0.0, 1.0) * MIX_MAX_VOLUME));
        channel.serial_ = ++serials[channel.device_];
    }
    return channel;
}

bool Channel::playing() const { return deviceTime() < start_ + length_; }

double Channel::position() const { return std::min(deviceTime() - start_, length_); }

void Channel::stop()
{
    // If this sound was the channel's 7th and an 8th has begun there since, the serials differ and
    // the newer sound plays on.
    if (device_ >= 0 && serials[device_] == serial_) Mix_HaltChannel(device_);
    // Stopped 400 ms into a sound of 1000, the length shrinks to 400 and position() stays there.
    length_ = std::min(length_, deviceTime() - start_);
}
