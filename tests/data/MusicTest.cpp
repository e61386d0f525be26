#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "harness/Game.h"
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

        // The music of this fighter is missing, so that silence tells that it was chosen
        const auto fight = [&](double rate, const char* id) {
            sound.loadFightBGM({{"m001", "nothing", rate}, {"map", "assets/bgm/op.ogg", 1}}, [] {});
            game.run(0.1);
            sound.playFightBGM(id);
        };
        EXPECT_EQ(after([&] { fight(1, "m001"); }), "silence");
        EXPECT_EQ(after([&] { fight(0, "m001"); }), "music") << "that of the map instead";
        EXPECT_EQ(after([&] { fight(1, "m002"); }), "music") << "a fighter without any";
        EXPECT_EQ(after([&] { sound.unloadFightBGM(); }), "silence");
    }
    closeDevice();
}
