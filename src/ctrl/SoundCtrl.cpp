#include "ctrl/SoundCtrl.h"
#include "ctrl/AssetManager.h"
#include "pel/utils/PelRandom.h"
#include "platform/core/Log.h"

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
    loadNextFightBGM(0, std::move(success), std::move(process));
}

void SoundCtrl::loadNextFightBGM(size_t index, std::function<void()> success, std::function<void(double)> process)
{
    if (process) process(double(index) / double(std::max<size_t>(fightMusic_.size(), 1)));
    if (index == fightMusic_.size()) return success();
    const std::string url = fightMusic_[index].url;
    const auto next = [=, this](Sound* sound) {
        if (sound) fightSounds_.addSound(url, sound);
        else trace("SoundCtrl.loadFightBGM fail! " + url);
        loadNextFightBGM(index + 1, success, process);
    };
    AssetManager::I().loader().loadSound(url, next, [next] { next(nullptr); });
}

void SoundCtrl::playFightBGM(const std::string& id)
{
    const auto found = std::find_if(fightMusic_.begin(), fightMusic_.end(), [&id](auto& music) { return music.id == id; });
    const bool chosen = found != fightMusic_.end() && (id == "map" || showRandom().next() <= found->rate);
    if (chosen) BGM(fightSounds_.getSound(found->url));
    else if (id != "map") playFightBGM("map");
}
