#pragma once
#include "platform/core/Ref.h"
#include <cstddef>
#include <functional>
#include <string>
#include <vector>

class Channel;
struct Mix_Chunk;

/// A sound as its file holds it (WAV, Ogg Vorbis or MP3); decoded when it first plays.
class Sound : public RefCounted {
public:
    explicit Sound(std::vector<std::byte> file);
    /// Milliseconds; 0 when the file is no sound.
    double length() const;
    const std::vector<std::byte>& file() const { return file_; }

private:
    friend Channel play(Sound* sound, double volume);
    ~Sound() override;
    Mix_Chunk* decoded() const;

    const std::vector<std::byte> file_;
    mutable double length_ = -1;            ///< -1: not yet measured
    mutable Mix_Chunk* decoded_ = nullptr;
};

/// One sound that plays, or did. Its position runs on the game's clock, also on a device without sound.
class Channel {
public:
    bool playing() const;
    double position() const;            ///< milliseconds; the sound's length once it has ended
    void stop();

private:
    friend Channel play(Sound* sound, double volume);
    double start_ = 0, length_ = 0;
    int device_ = -1;                   ///< the machine's channel; -1 when it is silent
    unsigned serial_ = 0;               ///< which of the sounds that the machine's channel has played
};

/// From the start, once; silent when no channel is free.
Channel play(Sound* sound, double volume = 1);

/// Tells of every sound and tune that begins, also on a device without sound (tests listen).
void soundsTo(std::function<void(const Sound&)> listener);

/// The music: one tune at a time, round and round. Asking for the tune that plays changes nothing; a paused one goes on.
void playMusic(Sound* sound, double volume = 1);
void pauseMusic();
void resumeMusic();
void stopMusic();
/// One factor on everything heard.
void setMasterVolume(double volume);
double masterVolume();
