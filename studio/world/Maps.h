#pragma once
#include "studio/world/MapMaker.h"
#include "studio/world/Scenery.h"

/// A stage to fight on.
struct Map {
    std::string id, chinese, english;
    std::string music;                          ///< of content/music/
    double width;
    void (*build)(MapMaker&);
};
/// In the order of the map choice.
const std::vector<Map>& maps();

// ---- what many stages have

struct Cloud {
    double start, y, size;                      ///< start: share of its way across the sky
};
void addClouds(MapMaker& map, Colour colour, double alpha, const std::vector<Cloud>& clouds);
/// A loose flock that crosses the distance; each bird starts at a share of the way.
void addBirds(MapMaker& map, Colour colour, double size, double y, const std::vector<double>& birds);

/// Heads along the lower edge of the screen, restless, some with hats.
void addAudience(MapMaker& map, Colour colour, int seed);
/// People who look on from behind: their feet stand at y, one at each x. Darker by `shade` (below 0), so that they stay behind.
void addWatchers(MapMaker& map, MapMaker::Layer layer, const std::vector<double>& places, double y, double shade, int seed);
