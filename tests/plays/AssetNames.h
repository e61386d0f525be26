#pragma once
#include "platform/display/Picture.h"
#include "platform/sound/Sound.h"
#include <map>

/// What the game has loaded by path, told apart by name: a sound or an image itself knows none.
class AssetNames {
public:
    /// Of everything that is loaded now.
    AssetNames();
    /// Empty for what it doesn't know.
    std::string of(const Sound& sound) const;
    std::string of(const Picture& picture) const;

private:
    std::map<const Sound*, std::string> sounds_;
    std::map<Ref<Image>, std::string> images_;
};
