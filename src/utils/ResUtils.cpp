#include "utils/ResUtils.h"
#include "ctrl/AssetManager.h"
#include "pel/loader/countdown.h"

ResUtils& ResUtils::I()
{
    static ResUtils utils;
    return utils;
}

void ResUtils::initalize(std::function<void()> back, std::function<void(const std::string&)> error)
{
    if (initing_) throw std::runtime_error("正在初始化过程中，不能再次初始化！");
    if (!movies_.empty()) return back();
    initing_ = true;
    static constexpr const char* names[]{common_ui, fight, gameover, howtoplay, loading, select, setting, title, win_ui};
    const auto done = countdown(std::size(names), {}, [this, back] {
        initing_ = false;
        back();
    });
    for (const std::string name : names) {
        const std::string path = "assets/ui/" + name + ".mov";
        AssetManager::I().loader().loadSwf(path, [=, this](Movie* movie) { movies_[name] = movie, done(); }, [=] { error(path); });
    }
}

const Movie& ResUtils::movie(const std::string& name) const
{
    if (movies_.empty()) throw std::runtime_error("未进行初始化！");
    const auto found = movies_.find(name);
    if (found == movies_.end()) throw std::runtime_error("The interface movie " + name + " is not there");
    return *found->second;
}

Ref<Clip> ResUtils::createDisplayObject(const std::string& movie, const std::string& itemName) const
{
    return this->movie(movie).clip(itemName);
}

Ref<Picture> ResUtils::createBitmapData(const std::string& movie, const std::string& itemName, double width, double height) const
{
    const Cutout* cutout = this->movie(movie).picture(itemName);
    if (!cutout) throw std::runtime_error("The interface movie " + movie + " has no picture " + itemName);
    auto picture = makeRef<Picture>(*cutout);
    picture->setWidth(width);
    picture->setHeight(height);
    return picture;
}

ItemClass ResUtils::getItemClass(const std::string& movie, const std::string& itemName) const
{
    return [=, this] { return createDisplayObject(movie, itemName); };
}
