#pragma once
#include "platform/display/Picture.h"
#include <functional>
#include <map>
#include <string>
#include <vector>

class IAssetLoader;

/// Pictures by path, kept for the whole run.
class BitmapAssetLoader {
public:
    /// Loads them all. One that fails is left out.
    void loadQueue(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> success,
                   std::function<void(double)> process = {});
    /// A new node that shows the picture; null when there is none.
    Ref<Picture> getBitmap(const std::string& id) const;

private:
    std::map<std::string, Ref<Image>> images_;
};
