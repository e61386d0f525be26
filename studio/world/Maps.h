#pragma once
#include "studio/world/MapMaker.h"
#include "studio/world/Scenery.h"

/// A stage to fight on.
struct Map {
    std::string id, name;
    std::string music;                          ///< of content/music/
    double width;
    void (*build)(MapMaker&);
};
/// In the order of the map choice.
const std::vector<Map>& maps();

// ---- the people of all stages

/// Heads along the lower edge of the screen, restless, some with hats.
void addAudience(MapMaker& map, Colour colour, int seed);
/// People who look on from behind: their feet stand at y, one at each x. Darker by `shade` (below 0), so that they stay behind.
void addWatchers(MapMaker& map, MapMaker::Layer layer, const std::vector<double>& places, double y, double shade, int seed);
