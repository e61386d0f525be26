/*
 * Loads the interface movies, checks them against interfaceParts() and then creates clips and
 * pictures from them by name. initalize() has to have called back before getItemClass() or
 * createDisplayObject() is used, as they throw until inited_ is set.
 */
#include "utils/ResUtils.h"
#include "ctrl/AssetManager.h"
#include "platform/core/Log.h"
#include "utils/interfaceParts.h"
#include <ranges>

ResUtils& ResUtils::I()
{
    static ResUtils utils;
    return utils;
}

void ResUtils::initalize(std::function<void()> back, std::function<void(const std::string&)> error)
{
    if (initing_) throw std::runtime_error("正在初始化过程中，不能再次初始化！");
    // Later calls go straight to back(), without loading or checking again.
    if (inited_) return back();
    initing_ = true;
    const auto needed = interfaceParts();
    const auto movies = std::views::keys(needed);
    // The paths are copied into a list of their own, and the callback keeps its own copy of the
    // table, since both locals end with this call.
    movies_.load(AssetManager::I().loader(), {movies.begin(), movies.end()}, [=, this] {
        try {
            for (const auto& [movie, parts] : needed) {
                const Movie& loaded = movies_.getSwf(movie);
                for (const MoviePart& part : parts) part.check(loaded, movie);
            }
        } catch (const std::runtime_error& lack) {
            trace(lack.what());
            // Leaves before inited_ is set, so nothing can be created from movies that lack a
            // part.
            return error(lack.what());
        }
        initing_ = false;
        // Set before back(), which may create clips right away.
        inited_ = true;
        back();
    });
}

Ref<Clip> ResUtils::createDisplayObject(const std::string& movie, const std::string& itemName) const
{
    return getItemClass(movie, itemName)();
}

Ref<Picture> ResUtils::createBitmapData(const std::string& movie, const std::string& itemName, double width, double height) const
{
    const Cutout* cutout = movies_.getSwf(movie).picture(itemName);
    if (!cutout) throw std::runtime_error(movie + " has no picture " + itemName);
    auto picture = makeRef<Picture>(*cutout);
    picture->setWidth(width);
    picture->setHeight(height);
    return picture;
}

ItemClass ResUtils::getItemClass(const std::string& movie, const std::string& itemName) const
{
    if (!inited_) throw std::runtime_error("未进行初始化！");
    return movies_.getClass(itemName, movie);
}
