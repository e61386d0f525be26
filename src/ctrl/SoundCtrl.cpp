#include "ctrl/SoundCtrl.h"
#include "ctrl/AssetManager.h"
#include "pel/loader/countdown.h"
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
    streaming_.clear();
    if (paused_) waiting_ = sound;
    else if (sound) playMusic(sound);
    else stopMusic();
}

void SoundCtrl::BGM(const std::string& path)
{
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
    paused_ = false;
    if (const Ref<Sound> next = std::exchange(waiting_, nullptr)) BGM(next);
    else resumeMusic();
}

void SoundCtrl::loadFightBGM(std::vector<FightBGM> music, std::function<void()> success, std::function<void(double)> process)
{
    fightMusic_ = std::move(music);
    fightSounds_.unload();
    const auto done = countdown(fightMusic_.size(), std::move(process), std::move(success));
    for (const auto& [id, url, rate] : fightMusic_) {
        const auto add = [this, url = url, done](Sound* sound) { fightSounds_.addSound(url, sound), done(); };
        AssetManager::I().loader().loadSound(url, add, done);
    }
}

void SoundCtrl::playFightBGM(const std::string& id)
{
    const auto found = std::find_if(fightMusic_.begin(), fightMusic_.end(), [&id](auto& music) { return music.id == id; });
    const bool chosen = found != fightMusic_.end() && (id == "map" || showRandom().next() <= found->rate);
    if (chosen) BGM(fightSounds_.getSound(found->url));
    else if (id != "map") playFightBGM("map");
}
