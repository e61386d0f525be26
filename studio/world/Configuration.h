#pragma once
#include "studio/Studio.h"

/// The lists that the game reads first: fighters, the grid to choose from, maps, arcade ladders, sounds to load.
/// Whoever has a movie and stands in content/roster.json is in the game.
std::vector<Product> configurationProducts(const std::string& root);
