/*
 * Loads a batch of pictures into a map by path, from which getBitmap() makes nodes. Each url
 * reports to one shared countdown whether it loads or fails, so a failure does not hold up the end
 * of the batch.
 */
#include "utils/BitmapAssetLoader.h"
#include "interfaces/IAssetLoader.h"
#include "pel/loader/countdown.h"
#include "platform/core/Log.h"

void BitmapAssetLoader::loadQueue(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> success,
                                  std::function<void(double)> process)
{
    const auto done = countdown(urls.size(), std::move(process), std::move(success));
    for (const auto& url : urls) {
        // Copies the url and the countdown, as the answer may come after loadQueue() has returned;
        // this object has to live until then.
        const auto keep = [=, this](Image* image) {
            // Stored before done(), so the picture can be fetched as soon as the batch reports
            // success.
            images_[url] = image;
            done();
        };
        loader.loadBitmap(url, keep, [=] {
            trace("BitmapAssetLoader.loadFail " + url);
            done();
        });
    }
}

Ref<Picture> BitmapAssetLoader::getBitmap(const std::string& id) const
{
    const auto found = images_.find(id);
    return found == images_.end() ? nullptr : makeRef<Picture>(found->second);
}
