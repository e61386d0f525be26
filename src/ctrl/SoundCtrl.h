#pragma once
#include "pel/loader/PelSoundLoader.h"
#include "platform/sound/Sound.h"
#include <string>
#include <vector>

/// Everything that is heard goes through here.
class SoundCtrl {
public:
    static SoundCtrl& I();

    /// A sound loaded at start-up, by file name without folder and ending.
    void playAssetSound(const std::string& name, double volume = 1);
    void playAssetSoundRandom(const std::vector<std::string>& names);
    /// A sound of the effect movie.
    void playEffectSound(const std::string& name, double volume = 1);
    /// A sound of the program itself, such as "snd_ko".
    void playSwcSound(const std::string& name) { playAssetSound(name); }
    void sndSelect() { playSwcSound("snd_menu1"); }
    void sndConfrim() { playSwcSound("snd_menu2"); }

    /// The background music, round and round; null stops it, and the same one again goes on unchanged.
    void BGM(Sound* sound);
    /// The same from a file.
    void BGM(const std::string& path);
    void pauseBGM();
    void resumeBGM();

    struct FightBGM {
        std::string id;             ///< a fighter's, or "map"
        std::string url;
        double rate = 1;            ///< the chance that this fighter's music is chosen, 0 to 1
    };
    /// Loads the music of a fight. A file that fails is skipped.
    void loadFightBGM(std::vector<FightBGM> music, std::function<void()> success, std::function<void(double)> process = {});
    void unloadFightBGM();
    /// By its chance the music of this fighter, otherwise that of the map.
    void playFightBGM(const std::string& id);

private:
    bool paused_ = false;
    Ref<Sound> waiting_;                    ///< music asked for while paused
    std::string streaming_;                 ///< the file that will play once it has loaded
    std::vector<FightBGM> fightMusic_;
    PelSoundLoader fightSounds_;
};
