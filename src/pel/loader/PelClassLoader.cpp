/*
 * Keeps loaded movies under their urls and hands out clips of the symbols in them. Every lookup
 * goes through `getSwf`, so a movie has to be loaded or added before its symbols are asked for.
 */
#include "pel/loader/PelClassLoader.h"
#include "interfaces/IAssetLoader.h"
#include "pel/loader/countdown.h"

void PelClassLoader::load(IAssetLoader& loader, const std::vector<std::string>& urls, std::function<void()> back,
                          std::function<void(double)> process)
{
    const auto done = countdown(urls.size(), std::move(process), std::move(back));
    // The movie is stored before `done` runs, since the last `done` calls `back`, which may ask
    // for it at once. A failure counts down too, or `back` would not come.
    for (const auto& url : urls) loader.loadSwf(url, [=, this](Movie* swf) { addSwf(url, swf), done(); }, done);
}

const Movie& PelClassLoader::getSwf(const std::string& id) const
{
    const auto found = swfs_.find(id);
    if (found == swfs_.end()) throw std::runtime_error(id + "未加载!");
    return *found->second;
}

const Movie& PelClassLoader::getSwfWith(const std::string& className, const std::string& swf) const
{
    const Movie& movie = getSwf(swf);
    if (!movie.symbol(className)) throw std::runtime_error("在 " + swf + " 中找不到 " + className + " 的定义!");
    return movie;
}

ItemClass PelClassLoader::getClass(const std::string& className, const std::string& swf) const
{
    // Movie and symbol are checked now, not at the first call. The Ref keeps the movie alive for
    // as long as the function exists.
    return [movie = Ref<const Movie>(&getSwfWith(className, swf)), className] { return movie->clip(className); };
}

Ref<Clip> PelClassLoader::newClip(const std::string& className, const std::string& swf) const
{
    return getSwfWith(className, swf).clip(className);
}
