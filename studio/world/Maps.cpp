/*
 * Keeps the table of stages and paints the moving extras that stages share. Each table row carries
 * a build function, which fills the MapMaker it is given. The add functions work in two steps:
 * they first register a drawing under a name with thing() or film(), then place it by that name
 * with move() or put(), so both steps must spell the name alike.
 */
#include "studio/world/Maps.h"
#include <cmath>

void ring(MapMaker&);
void pier(MapMaker&);
void bazaar(MapMaker&);
void terraces(MapMaker&);
void foundry(MapMaker&);
void lake(MapMaker&);
void frost(MapMaker&);
void roots(MapMaker&);
void rooftop(MapMaker&);
void belfry(MapMaker&);

const std::vector<Map>& maps()
{
    static const std::vector<Map> all{
        {"ring", "百钟擂台", "RING OF A HUNDRED BELLS", "fight_laststand", 1300, ring},
        {"pier", "潮钟栈桥", "TIDE BELL PIER", "fight_storm", 1200, pier},
        {"bazaar", "余烬夜市", "EMBER NIGHT MARKET", "fight_festival", 1200, bazaar},
        {"terraces", "落瓣茶田", "PETAL TEA FIELDS", "fight_temple", 1200, terraces},
        {"foundry", "琉璃熔坊", "GLASS FOUNDRY", "fight_machine", 1200, foundry},
        {"lake", "月苇湖", "MOON REED LAKE", "fight_night", 1100, lake},
        {"frost", "冰灯关", "ICE LANTERN PASS", "fight_winter", 1200, frost},
        {"roots", "根须书院", "LIBRARY OF ROOTS", "fight_shadow", 1200, roots},
        {"rooftop", "天轨屋顶", "SKY TRAIN ROOFS", "fight_road", 1200, rooftop},
        {"belfry", "巨钟阁楼", "GREAT BELL LOFT", "fight_temple", 1000, belfry},
    };
    return all;
}

void addClouds(MapMaker& map, Colour colour, double alpha, const std::vector<Cloud>& clouds)
{
    map.thing("cloud", {-170, -90, 340, 95}, [=](cairo_t* c) { cloud(c, 0, 0, 300, colour, 2); }, 1);
    // The path runs 200 past either side: at width 1200 x goes from -200 to 1400. The drawing
    // reaches 170 from its middle, so up to size 1.17 a cloud is out of view when it starts over.
    for (const auto& [start, y, size] : clouds)
        map.move(MapMaker::Far, "cloud", 5600, [&, y = y, size = size](double way) {
            return Place{.x = way * (map.width + 400) - 200, .y = y, .scaleX = size, .scaleY = size, .alpha = alpha};
        }, 1, start);
}

void addBirds(MapMaker& map, Colour colour, double size, double y, const std::vector<double>& birds)
{
    map.film("bird", {-size * .7, -size * .7, size * 1.4, size * 1.3}, 8, 2,
        [=](cairo_t* c, double phase) { bird(c, 0, 0, size, colour, phase); });
    for (const double start : birds)
        map.move(MapMaker::Far, "bird", 1500, [&](double way) {
            // The first sine depends on start alone and gives a bird its own height; the second
            // lets it rise and sink nearly twice on its way.
            return Place{.x = way * (map.width + 100) - 50, .y = y + 30 * std::sin(start * 90) + 24 * std::sin(way * 12)};
        }, 40, start);
}

void addAudience(MapMaker& map, Colour colour, int seed)
{
    constexpr int groups = 8;
    const double part = map.width / groups;
    // At width 1200 a group spans 150, but its picture is 182 wide, so neighbours overlap and
    // leave no gap.
    for (int i = 0; i < groups; ++i) {
        const std::string name = "heads" + std::to_string(i);
        map.thing(
            name, {-16, 560, part + 32, 56},
            [=](cairo_t* c) { heads(c, -8, part + 10, 596, tone(colour, i % 2 ? .12 : -.1), seed + i); }, 1.6);
    }
    for (const int first : {1, 0})                          // every other group stands behind its neighbours
        for (int i = first; i < groups; i += 2)
            map.move(MapMaker::Near, "heads" + std::to_string(i), 70 + 17 * (i % 4), [=](double t) {
                return Place{.x = i * part, .y = 2.2 * std::abs(std::sin(2 * M_PI * t)) - (first ? 2 : 0)};
            });
}

void addWatchers(MapMaker& map, MapMaker::Layer layer, const std::vector<double>& places, double y, double shade, int seed)
{
    constexpr int kinds = 8;
    // The shade is part of the name, so -.5 gives "watcher50." and a second row with another shade
    // gets its own films.
    const std::string kind = "watcher" + std::to_string(int(-shade * 100)) + ".";
    for (int i = 0; i < kinds; ++i)
        map.film(kind + std::to_string(i), {-15, -60, 30, 61}, 6, 4 + i % 3,
            [=](cairo_t* c, double phase) { watcher(c, 0, 0, i, shade, phase); });
    // 3 and 8 share no factor, so eight places in a row show eight looks: seed 1 gives 1, 4, 7, 2,
    // 5, 0, 3, 6. The seed must not be negative, or the remainder names no film.
    for (size_t i = 0; i < places.size(); ++i)
        map.put(
            layer, kind + std::to_string((int(i) * 3 + seed) % kinds), {.x = places[i], .y = y + 2 * scatter(int(i), seed + 1)});
}
