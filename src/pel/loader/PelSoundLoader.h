#pragma once
#include "platform/sound/Sound.h"
#include <functional>
#include <map>
#include <string>
#include <vector>

class IAssetLoader;

/// Sounds by path.
class PelSoundLoader {
public:
    /// Loads them all. One that fails is left out.
    void loadSounds(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> back,
                    std::function<void(double)> process = {});
    /// The same for all files that a list in their folder names.
    void loadPath(IAssetLoader& loader, const std::string& path, const std::string& listXML, std::function<void()> back);
    void addSound(const std::string& path, Sound* sound);
    /// By path, or by file name without folder and ending; null when there is none.
    Sound* getSound(const std::string& pathOrName) const;
    void unload();

private:
    std::map<std::string, Ref<Sound>> byPath_, byName_;
};
