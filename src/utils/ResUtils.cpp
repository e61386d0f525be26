#include "utils/ResUtils.h"
#include "ctrl/AssetManager.h"

ResUtils& ResUtils::I()
{
    static ResUtils utils;
    return utils;
}

void ResUtils::initalize(std::function<void()> back, std::function<void(const std::string&)> error)
{
    if (initing_) throw std::runtime_error("正在初始化过程中，不能再次初始化！");
    if (inited_) return back();
    initing_ = true;
    const std::vector<std::string> movies{common_ui, fight, gameover, howtoplay, loading, select, setting, title, win_ui};
    movies_.load(AssetManager::I().loader(), movies, [=, this] {
        for (const auto& movie : movies)
            if (!movies_.hasSwf(movie)) return error(movie);
        initing_ = false;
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
