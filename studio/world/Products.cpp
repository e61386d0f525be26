#include "studio/Studio.h"
#include "studio/sound/Sounds.h"
#include "studio/world/Configuration.h"
#include "studio/world/EffectMovie.h"
#include "studio/world/Maps.h"
#include <algorithm>

std::vector<Product> worldProducts(const std::string& root)
{
    std::vector<Product> products = soundProducts(root);
    for (Product& list : configurationProducts(root)) products.push_back(std::move(list));
    products.push_back({"effect.mov", {"studio/draw", "studio/movie", "platform/movie/movie.fbs", "studio/world/EffectMovie.cpp"},
        [=](const std::string& path) { makeEffectMovie(root, path); }});
    for (const Map& map : maps()) {
        const auto made = [map](void (MapMaker::*write)(const std::string&) const) {
            return [=](const std::string& path) {
                MapMaker maker(map.width);
                map.build(maker);
                (maker.*write)(path);
            };
        };
        std::string source = map.id;
        source[0] = char(std::toupper(source[0]));
        const std::vector<std::string> sources{"studio/draw", "studio/movie", "platform/movie/movie.fbs", "studio/world/MapMaker.cpp",
            "studio/world/Scenery.cpp", "studio/world/maps/" + source + ".cpp"};
        products.push_back({"map/" + map.id + ".mov", sources, made(&MapMaker::write)});
        products.push_back({"map/" + map.id + ".png", sources, made(&MapMaker::writePicture)});
    }
    return products;
}
