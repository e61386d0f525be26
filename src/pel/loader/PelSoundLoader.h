#pragma once
#include "platform/sound/Sound.h"
#include <functional>
#include <map>
#include <string>
#include <vector>

/// Sounds by path.
class PelSoundLoader {
public:
    void addSound(const std::string& path, Sound* sound) { sounds_[path] = sound; }
    /// By path, or by file name without folder and ending; null when there is none.
    Sound* getSound(const std::string& pathOrName) const;
    void unload() { sounds_.clear(); }

private:
    std::map<std::string, Ref<Sound>> sounds_;
};
