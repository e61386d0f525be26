#include "studio/Studio.h"
#include "studio/sound/Sounds.h"
#include "studio/world/EffectMovie.h"

std::vector<Product> worldProducts(const std::string& root)
{
    std::vector<Product> products = soundProducts(root);
    products.push_back({"effect.mov", {"studio/draw", "studio/movie", "platform/movie/movie.fbs", "studio/world/EffectMovie.cpp"},
        [=](const std::string& path) { makeEffectMovie(root, path); }});
    return products;
}
