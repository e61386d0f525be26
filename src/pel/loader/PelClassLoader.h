#pragma once
#include "platform/display/Clip.h"

class IAssetLoader;

/// A symbol of a movie: each call makes a new clip of it.
using ItemClass = std::function<Ref<Clip>()>;

/// Movies by path, and the symbols in them.
class PelClassLoader {
public:
    /// Loads them all. One that fails is left out.
    void load(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> back,
              std::function<void(double)> process = {});
    void addSwf(const std::string& id, Movie* swf) { swfs_[id] = swf; }

    /// All three throw std::runtime_error for what is not there.
    const Movie& getSwf(const std::string& id) const;
    ItemClass getClass(const std::string& className, const std::string& swf) const;
    Ref<Clip> newClip(const std::string& className, const std::string& swf) const;

private:
    const Movie& getSwfWith(const std::string& className, const std::string& swf) const;

    std::unordered_map<std::string, Ref<Movie>> swfs_;
};
