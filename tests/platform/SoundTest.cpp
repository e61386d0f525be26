/*
 * Plays half a second of generated silence, first with no device open, where the stage's clock
 * alone moves it on, then through SDL's dummy audio driver in real time. The first test steps the
 * clock by hand; the second has to sleep, because the mixer runs by itself.
 */
#include "platform/Device.h"
#include "platform/display/Stage.h"
#include "platform/sound/Sound.h"
#include <SDL_mixer.h>
#include <cstring>
#include <gtest/gtest.h>
#include <thread>

/// Half a second of silence as a WAV file.
static Ref<Sound> halfSecond()
{
    struct {
        char riff[4] = {'R', 'I', 'F', 'F'};
        // 36 bytes of header follow this field, then 8000 of samples. At 16000 bytes a second
        // these last half a second. Each field falls on its natural boundary, so the struct has no
        // gaps and can be copied as it stands.
        uint32_t size = 36 + 8000;
        char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        uint32_t formatSize = 16;
        uint16_t pcm = 1, channels = 1;
        uint32_t rate = 8000, bytesASecond = 16000;
        uint16_t frame = 2, bits = 16;
        char data[4] = {'d', 'a', 't', 'a'};
        uint32_t dataSize = 8000;
        char samples[8000] = {};
    } wave;
    std::vector<std::byte> file(sizeof wave);
    std::memcpy(file.data(), &wave, sizeof wave);
    return makeRef<Sound>(std::move(file));
}

// A fighter's next cry waits for the end of the last one: the same on a machine without sound.
TEST(Sound, PlaysOnTheGamesClock)
{
    const auto sound = halfSecond();
    EXPECT_NEAR(sound->length(), 500, 1);
    Channel channel = play(sound);
    Stage::I().advance(400);
    EXPECT_TRUE(channel.playing());
    EXPECT_NEAR(channel.position(), 400, 1);
    // 400 + 150 is past the end, yet the position stops at the length.
    Stage::I().advance(150);
    EXPECT_FALSE(channel.playing());
    EXPECT_NEAR(channel.position(), 500, 1);

    channel = play(sound);
    channel.stop();
    EXPECT_FALSE(channel.playing());
    EXPECT_FALSE(play(nullptr).playing());
    // A hundred zero bytes are no sound: the length is 0 and nothing is thrown.
    EXPECT_EQ(makeRef<Sound>(std::vector<std::byte>(100))->length(), 0);
}

TEST(Sound, ReachesTheMachineAndMusicGoesRoundAndRound)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    openDevice({.window = false});
    const auto sound = halfSecond();
    play(sound, 0.5);
    EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);
    playMusic(sound);
    EXPECT_EQ(Mix_VolumeMusic(-1), MIX_MAX_VOLUME);
    // Longer than the 500 ms of the sound, so music that still plays must have begun again.
    std::this_thread::sleep_for(std::chrono::milliseconds(800));
    EXPECT_TRUE(Mix_PlayingMusic());
    closeDevice();
}
