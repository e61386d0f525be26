/*
 * Asks the sound controller for music in different orders and reads from SDL_mixer what plays,
 * then checks that the game's sounds decode to something loud enough. Both tests use SDL's dummy
 * audio driver and no window, so they need no sound card. The Game sits in an inner block because
 * it has to be gone before closeDevice. In the music test an expectation starts from the state the
 * one before it left, so their order matters.
 */
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "harness/Game.h"
#include "platform/Device.h"
#include "platform/display/Stage.h"
#include <SDL_mixer.h>
#include <fstream>
#include <gtest/gtest.h>
#include <span>

TEST(Music, PlaysWhateverWasAskedForLast)
{
    // SDL picks its driver when audio starts, so this has to come before openDevice.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    openDevice({.window = false});
    {
        Game game;
        game.toTitle();
        auto& sound = SoundCtrl::I();
        Sound *first = AssetManager::I().getSound("select"), *second = AssetManager::I().getSound("op");
        // Mix_PlayingMusic is also true for paused music, so silence is ruled out first.
        const auto heard = [] { return !Mix_PlayingMusic() ? "silence" : Mix_PausedMusic() ? "pause" : "music"; };
        // The fold over the comma runs the steps from left to right and looks at the mixer once,
        // after the last.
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
        EXPECT_EQ(after([] { Stage::I().deactivated(), Stage::I().activated(); }), "music") << "after a look at another window";
        EXPECT_EQ(after(pause, play(nullptr), resume), "music") << "a stop during a pause is not remembered";
        sound.BGM(std::string("assets/bgm/congratulation.mp3"));
        EXPECT_EQ(after([&] { game.run(0.1); }), "music") << "from a file";

        // The music of this fighter is missing, so that silence tells that it was chosen
        const auto fight = [&](double rate, const char* id) {
            // With a third value of 1 the fighter's own entry is taken, with 0 that of the map.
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

TEST(Sounds, CanAllBeHeard)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    openDevice({.window = false});
    {
        Game game;
        game.toTitle();
        int found = 0;
        for (const auto& file : std::filesystem::directory_iterator(PROJECT_FOLDER "/content/sounds")) {
            std::ifstream lines(file.path());
            for (std::string line; std::getline(lines, line);) {
                const std::string name = line.substr(0, line.find(' '));            // none on the lines that make it up
                const Sound* sound = AssetManager::I().getSound(name);
                if (!sound) sound = AssetManager::I().getEffectSound(name);
                if (!sound) continue;                                               // a fighter's voice
                ++found;
                // The 1 lets SDL_mixer close the stream; the chunk still has to be freed here.
                Mix_Chunk* const wave = Mix_LoadWAV_RW(SDL_RWFromConstMem(sound->file().data(), int(sound->file().size())), 1);
                ASSERT_TRUE(wave) << name;
                // alen counts bytes, so half of it is the number of 16-bit samples: 8820 bytes
                // hold 4410. The largest has to pass 2000 of a possible 32767, about 6 percent.
                EXPECT_GT(std::ranges::max(std::span(reinterpret_cast<int16_t*>(wave->abuf), wave->alen / 2)), 2000) << name;
                Mix_FreeChunk(wave);
            }
        }
        EXPECT_GT(found, 30);
    }
    closeDevice();
}
