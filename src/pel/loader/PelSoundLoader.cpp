#include "pel/loader/PelSoundLoader.h"
#include <filesystem>

Sound* PelSoundLoader::getSound(const std::string& pathOrName) const
{
    if (const auto exact = sounds_.find(pathOrName); exact != sounds_.end()) return exact->second;
    for (auto& [path, sound] : sounds_)
        if (std::filesystem::path(path).stem() == pathOrName) return sound;
    return nullptr;
}
