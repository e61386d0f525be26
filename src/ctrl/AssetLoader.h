/*
 * Implements IAssetLoader with callbacks: a load ends in back with the asset or in fail without
 * one, and a Process hears a single 1 just before back.
 */
#pragma once
#include "interfaces/IAssetLoader.h"

/// Reads the files that come with the game.
class AssetLoader : public IAssetLoader {
public:
    void loadXML(const std::string& url, std::function<void(const pugi::xml_node&)> back, Fail fail) override;
    void loadSwf(const std::string& url, std::function<void(Movie*)> back, Fail fail, Process process) override;
    void loadSound(const std::string& url, std::function<void(Sound*)> back, Fail fail, Process process) override;
    void loadBitmap(const std::string& url, std::function<void(Image*)> back, Fail fail, Process process) override;
};
