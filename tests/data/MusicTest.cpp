#include "Game.h"
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "platform/Device.h"
#include <SDL_mixer.h>
#include <gtest/gtest.h>

TEST(Music, PlaysWhateverWasAskedForLast)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    openDevice({.window = false});
    {
        Game game;
        game.toTitle();
        auto& sound = SoundCtrl::I();
        Sound *first = AssetManager::I().getSound("select"), *second = AssetManager::I().getSound("op");
        const auto heard = [] { return !Mix_PlayingMusic() ? "silence" : Mix_PausedMusic() ? "pause" : "music"; };
        const auto after = [&](auto... steps) {
            (steps(), ...);
            return std::string(heard());
        };
        const auto play = [&](Sound* tune) { return [&sound, tune] { sound.BGM(tune); }; };
        const auto pause = [&] { sound.pauseBGM(); };
        const auto resume = [&] { sound.resumeBGM(); };

        EXPECT_EQ(after(play(first)), "music");
        EXPECT_EQ(after(play(nullptr)), "silence");
        EXPECT_EQ(after(play(first)), "music") << "the same again after a stop";
        EXPECT_EQ(after(pause), "pause");
        EXPECT_EQ(after(play(second)), "pause");
        EXPECT_EQ(after(resume), "music");
        EXPECT_EQ(after(pause, play(second), resume), "music") << "the same again during a pause";
        EXPECT_EQ(after(pause, play(nullptr), resume), "music") << "a stop during a pause is not remembered";
        sound.BGM(std::string("assets/bgm/congratulation.mp3"));
        EXPECT_EQ(after([&] { game.run(0.1); }), "music") << "from a file";
    }
    closeDevice();
}
