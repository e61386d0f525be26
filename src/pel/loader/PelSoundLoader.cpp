/*
 * Loads sounds in a batch and files each one under its full path and under its bare file name.
 * Successes and failures feed the same countdown, so `back` comes after the last answer of either
 * kind. `loadPath` only builds the urls from a list and passes them on.
 */
#include "pel/loader/PelSoundLoader.h"
#include "interfaces/IAssetLoader.h"
#include "pel/loader/countdown.h"
#include "platform/core/Log.h"
#include <filesystem>
#include <pugixml.hpp>

void PelSoundLoader::loadSounds(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> back,
                                std::function<void(double)> process)
{
    const auto done = countdown(urls.size(), std::move(process), std::move(back));
    for (const auto& url : urls) {
        // The loader is held by reference, so it has to live until the last sound has answered.
        const auto add = [=, this, &loader](Sound* sound) {
            addSound(url, sound);
            loader.dispose(url);
            done();
        };
        loader.loadSound(url, add, [=] {
            trace("加载声音失败 : " + url);
            done();
        });
    }
}

void PelSoundLoader::loadPath(IAssetLoader& loader, const std::string& path, const std::string& listXML,
                              std::function<void()> back)
{
    loader.loadXML(path + "/" + listXML, [=, this, &loader](const pugi::xml_node& list) {
        std::vector<std::string> urls;
        for (auto& item : list.children()) urls.push_back(path + "/" + item.child_value());
        loadSounds(loader, urls, back);
    }, {});
}

void PelSoundLoader::addSound(const std::string& path, Sound* sound)
{
    // "snd/hit.mp3" is found by that path and as "hit". Of two files with the same name in
    // different folders, the later one takes the short name, and both stay reachable by path.
    byPath_[path] = byName_[std::filesystem::path(path).stem()] = sound;
}

Sound* PelSoundLoader::getSound(const std::string& pathOrName) const
{
    for (const auto* sounds : {&byPath_, &byName_})
        if (const auto found = sounds->find(pathOrName); found != sounds->end()) return found->second;
    return nullptr;
}

void PelSoundLoader::unload()
{
    byPath_.clear();
    byName_.clear();
}
