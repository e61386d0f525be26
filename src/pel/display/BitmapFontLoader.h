#pragma once
#include "pel/display/BitmapFont.h"
#include <functional>
#include <memory>

class IAssetLoader;

/// Bitmap fonts by the name that their descriptors give them.
class BitmapFontLoader {
public:
    /// Reads a descriptor and the picture of its letters, which lies beside it. `fail` names the file that is missing or broken.
    void loadFont(IAssetLoader& loader, const std::string& url, std::function<void()> back,
                  std::function<void(const std::string&)> fail = {});
    /// Loads them all. One that fails is left out.
    void loadFonts(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> back,
                   std::function<void(double)> process = {});
    void addFont(const pugi::xml_node& descriptor, Image* page);
    /// Null when there is none.
    BitmapFont* getFont(const std::string& id) const;
    void clear() { fonts_.clear(); }

private:
    std::map<std::string, std::unique_ptr<BitmapFont>> fonts_;
};
