/*
 * Plays single sounds from the assets and keeps one background music. Every change of music ends
 * in `BGM(Sound*)`, which alone decides whether to play, stop or wait for the end of a pause.
 * Fight music is loaded as a list first and then chosen from it by id.
 */
#include "ctrl/SoundCtrl.h"
#include "ctrl/AssetManager.h"
#include "pel/utils/PelRandom.h"

SoundCtrl& SoundCtrl::I()
{
    static SoundCtrl ctrl;
    return ctrl;
}

namespace {
void playOnce(Sound* sound, double volume)
{
    if (sound) play(sound, volume);
}
}

void SoundCtrl::playAssetSound(const std::string& name, double volume) { playOnce(AssetManager::I().getSound(name), volume); }

void SoundCtrl::playAssetSoundRandom(const std::vector<std::string>& names)
{
    if (!names.empty()) playAssetSound(PelRandom::getRandomInArray(names));
}

void SoundCtrl::playEffectSound(const std::string& name, double volume)
{
    if (!name.empty()) playOnce(AssetManager::I().getEffectSound(name), volume);
}

void SoundCtrl::BGM(Sound* sound)
{
    // Any new request also cancels a file that is still loading, since its callback finds another
    // path here.
    streaming_.clear();
    if (paused_) waiting_ = sound;
    else if (sound) playMusic(sound);
    else stopMusic();
}

void SoundCtrl::BGM(const std::string& path)
{
    // Stops the old music and clears `streaming_`, so the path can only be set after it.
    BGM(nullptr);
    streaming_ = path;
    AssetManager::I().loader().loadSound(path, [this, path](Sound* sound) {
        if (streaming_ == path) BGM(sound);
    }, {});
}

void SoundCtrl::pauseBGM()
{
    paused_ = true;
    pauseMusic();
}

void SoundCtrl::resumeBGM()
{
    // Must be reset before `BGM(next)`, which would otherwise put the music back into `waiting_`.
    paused_ = false;
    if (const Ref<Sound> next = std::exchange(waiting_, nullptr)) BGM(next);
    else resumeMusic();
}

void SoundCtrl::loadFightBGM(std::vector<FightBGM> music, std::function<void()> success, std::function<void(double)> process)
{
    fightMusic_ = std::move(music);
    fightSounds_.unload();
    std::vector<std::string> urls;
    for (const auto& record : fightMusic_) urls.push_back(record.url);
    fightSounds_.loadSounds(AssetManager::I().loader(), urls, std::move(success), std::move(process));
}

void SoundCtrl::unloadFightBGM()
{
    BGM(nullptr);
    fightSounds_.unload();
}

void SoundCtrl::playFightBGM(const std::string& id)
{
    const auto found = std::find_if(fightMusic_.begin(), fightMusic_.end(), [&id](auto& music) { return music.id == id; });
    // The map's music needs no draw. With a rate of 0.3 a fighter's music plays for draws up to
    // 0.3.
    const bool chosen = found != fightMusic_.end() && (id == "map" || showRandom().next() <= found->rate);
    if (chosen) BGM(fightSounds_.getSound(found->url));
    else if (id != "map") playFightBGM("map");
}
