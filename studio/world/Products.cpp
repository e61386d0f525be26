/*
 * Gathers what can be built: a path, the sources it depends on and a function that writes it.
 * Sounds and configuration come first, then the effect movie, then a movie and a picture for each
 * map.
 */
#include "studio/Studio.h"
#include "studio/sound/Sounds.h"
#include "studio/world/Configuration.h"
#include "studio/world/Maps.h"
#include "studio/world/effects/EffectMovie.h"

std::vector<Product> worldProducts(const std::string& root)
{
    std::vector<Product> products = soundProducts(root);
    for (Product& list : configurationProducts(root)) products.push_back(std::move(list));

    const auto with = [](std::vector<std::string> own) {                // whatever draws and packs decides, too
        own.insert(own.end(), {"studio/draw", "studio/movie", "platform/movie/movie.fbs", "platform/movie/Packing.cpp"});
        return own;
    };
    products.push_back({"effect.mov", with({"studio/world/effects", "studio/sound", "content/sounds"}),
        [=](const std::string& path) { makeEffectMovie(root, path); }});

    for (const Map& map : maps()) {
        // The map is captured by copy, so the function stays valid after the loop. Each run builds
        // the stage afresh in its own MapMaker.
        const auto made = [map](void (MapMaker::*write)(const std::string&) const) {
            return [=](const std::string& path) {
                MapMaker maker(map.width);
                map.build(maker);
                (maker.*write)(path);
            };
        };
        // "ring" becomes studio/world/maps/Ring.cpp, so a stage's source must be named after its
        // id, which must not be empty.
        std::string file = map.id;
        file[0] = char(std::toupper(file[0]));
        const std::vector<std::string> sources = with({"studio/world/maps/" + file + ".cpp", "studio/world/Maps.cpp",
            "studio/world/Maps.h", "studio/world/MapMaker.cpp", "studio/world/MapMaker.h", "studio/world/Scenery.cpp",
            "studio/world/Scenery.h"});
        products.push_back({"map/" + map.id + ".mov", sources, made(&MapMaker::write)});
        products.push_back({"map/" + map.id + ".png", sources, made(&MapMaker::writePicture)});
    }
    return products;
}
